namespace Vantor.PracticeServer;

/// <summary>The missions of those who have finished the story: a new one each day, and those on the way of the vagabonds.</summary>
sealed partial class Player
{
    const int LastStep = 19, LevelOfMissions = 113, LevelOfVagabonds = 146, Driftmoor = 100;

    QuestProgress Mission => new(Info.mDayQuestInfo);

    QuestProgress Way => new(Info.mDeclareQuestInfo);

    bool IsStoryOver => Info.mLevel >= LevelOfMissions && Story is { Number: LastStep, IsRunning: false };

    public void Handle(in DayQuestRequest request)
    {
        if (!IsStoryOver) return;
        switch (request.Work)
        {
            case 1: StartMission(); break;
            case 2: CompleteMission(); break;
            case 3: BeginWay(); break;
            case 4: GoOnOnWay(); break;
            case 5: BecomeVagabond(); break;
        }
    }

    /// <summary>Brings another mission at midnight. Whoever has fulfilled the last one first takes its rewards.</summary>
    void RenewMission()
    {
        if (Mission.Time == Server.Today || !IsStoryOver || IsCleared(Mission, Tables.mDAILY_MISSION_INFO[Mission.Number])) return;
        var fitting = Tables.mDAILY_MISSION_INFO.Rows.ToArray().Where(IsFitting).TakeLast(3).ToArray();
        if (fitting.Length == 0) return;
        var next = fitting[Server.Today % fitting.Length];
        Mission.Set(next.mIndex, type: next.mType, time: Server.Today);
        TellMission(MissionNews.IsNew);
    }

    bool IsFitting(DAILY_MISSION_DATA mission) =>
        Info.mLevel >= mission.mMinLevel && Info.mLevel <= mission.mMaxLevel && (mission.mTribe == 0 || mission.mTribe == Info.mTribe[0]);

    void StartMission()
    {
        if (Mission.State != QuestProgress.Waiting || !Tables.mDAILY_MISSION_INFO.Has(Mission.Number)) return;
        Mission.State = QuestProgress.Running;
        TellMission(MissionNews.Started);
    }

    void CompleteMission()
    {
        ref readonly var mission = ref Tables.mDAILY_MISSION_INFO[Mission.Number];
        if (!IsCleared(Mission, mission) || !HasRoomFor(mission.mReward)) return;
        Mission.State = QuestProgress.Over;
        Reward(mission.mReward, amountPlace: 2);
        TellMission(MissionNews.Completed);
    }

    static bool IsCleared(QuestProgress progress, in DAILY_MISSION_DATA mission) =>
        progress.IsRunning && mission.mIndex != 0 && progress.Count >= mission.mSolution[1];

    void CountForMission(int monster)
    {
        if (Counts(Mission, Tables.mDAILY_MISSION_INFO[Mission.Number], monster)) TellMission(MissionNews.Counted);
    }

    void CountForWay(int monster)
    {
        if (Counts(Way, Tables.mDECLARE_QUEST_INFO[Way.Number], monster)) TellWay(MissionNews.WayCounted);
    }

    static bool Counts(QuestProgress progress, in DAILY_MISSION_DATA mission, int monster)
    {
        if (!progress.IsRunning || mission.mSolution[0] != monster || progress.Count >= mission.mSolution[1]) return false;
        progress.Count++;
        return true;
    }

    void BeginWay()
    {
        if (Way.State != QuestProgress.Waiting || !IsOldEnough || !IsWayOpen) return;
        ref readonly var first = ref Tables.mDECLARE_QUEST_INFO[1];
        Way.Set(first.mIndex, QuestProgress.Running, first.mType);
        TellWay(MissionNews.WayBegun);
    }

    bool IsOldEnough => Info.mLevel >= LevelOfVagabonds && !Info.CheckVagabond();

    bool IsWayOpen => Info.mTribe[0] switch { 1 => Server.Vagabonds.Tribe1, 2 => Server.Vagabonds.Tribe2, _ => Server.Vagabonds.Tribe3 } > 0;

    void GoOnOnWay()
    {
        ref readonly var mission = ref Tables.mDECLARE_QUEST_INFO[Way.Number];
        if (!IsCleared(Way, mission) || !HasRoomFor(mission.mReward)) return;
        var next = mission.mNextMission;
        if (next != 0) Way.Set(next, QuestProgress.Running, Tables.mDECLARE_QUEST_INFO[next].mType);
        else Way.State = QuestProgress.Over;
        Reward(mission.mReward, amountPlace: 2);
        TellWay(next != 0 ? MissionNews.NextOnWay : MissionNews.WayEnded);
    }

    /// <summary>
    /// Makes the character a vagabond. Whoever leaves his people leaves everybody. The client learns of its new tribe when it comes into a zone.
    /// </summary>
    void BecomeVagabond()
    {
        if (Way.State != QuestProgress.Over || !IsOldEnough || !IsAlone) return;
        (Info.mTribe[1], Way.Time) = (1, Server.Now);
        TellWay(MissionNews.WayEnded);
        Leave(Driftmoor, Towns.Arrival(Driftmoor));
    }

    /// <summary>Tells a new vagabond what his oath means, as soon as he has arrived.</summary>
    void GreetNewVagabond()
    {
        const int secondsOfJourney = 60;
        if (Info.CheckVagabond() && Server.Now - Way.Time < secondsOfJourney) HearNotice(VynStringTable.Get(12205));
    }

    bool IsAlone => Info.mPartyName == "" && Info.mGuildName == "" && Info.mGuildNameForPermit == ""
        && Info.mFriendInfo.All(static friend => friend == "");

    /// <summary>
    /// What a writ does: after some days a vagabond can return to the people that he was born into, as alone as he left it. The way from there begins
    /// anew.
    /// </summary>
    Action? WorkOfWrit()
    {
        const int daysAway = 8, secondsOfDay = 24 * 60 * 60;
        if (!Info.CheckVagabond() || !IsAlone || Server.Now - Way.Time < daysAway * secondsOfDay) return null;
        return () =>
        {
            Info.mTribe[1] = 0;
            Array.Clear(Info.mDeclareQuestInfo);
            var home = UtilitySetting.GetHomeTownZoneNumber(Info.GetTribe_Look());
            Leave(home, Towns.Arrival(home));                            // also from there, or his client would not learn of it
        };
    }

    void TellMission(int news) => Tell(new DayQuestMessage { Work = news, Quest = Info.mDayQuestInfo });

    void TellWay(int news) => Tell(new DayQuestMessage { Work = news, Quest = Info.mDeclareQuestInfo });
}
