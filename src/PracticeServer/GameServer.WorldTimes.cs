namespace Vantor.PracticeServer;

/// <summary>Whatever goes on in the world ends by itself, and everybody sees how long it still takes.</summary>
public sealed partial class GameServer
{
    internal const int Over = 0, Announced = 1, Begun = 2;        // states of battles and wars; the monster stone is fought for at once
    const int Minute = 60;

    float sinceSecond;
    int second;

    void StepWorld(float seconds)
    {
        if ((sinceSecond += seconds) < 1) return;
        sinceSecond -= 1;
        Unfailing.Do(StepCalendar);
        Unfailing.Do(StepMonsterStone);
        Unfailing.Do(StepTribeStones);
        Unfailing.Do(StepFord);
        Unfailing.Do(StepLevelBattles);
        Unfailing.Do(StepHunts);
        Unfailing.Do(StepCastles);
        if (++second % Minute != 0) return;
        AnnounceLevelBattles();
        AnnounceFord();
        AnnounceTribeStones();
        CloseForest();
        if (ImproveEventTime == 0) return;
        ImproveEventTime--;
        TellLuckOfSmiths();
    }

    /// <summary>Whether those of a people may be in the forest of the soul animals now.</summary>
    internal bool IsForestOpenTo(int tribe) => UtilitySetting.OpeningOfForest(time.GetLocalNow().DateTime,
        isForHolder: world.mMonsterStone == tribe && world.mMonsterStoneWarRewardTime >= KoreanNow) > 0;

    /// <summary>Clients lead their players out as soon as it closes. Who is still there is sent home.</summary>
    void CloseForest()
    {
        foreach (var player in Players.Where(static player => player.Zone.Number == ZoneNumber.ForestOfAnimals).ToList())
            if (!IsForestOpenTo(player.Info.mTribe[0])) player.GoHome();
    }

    /// <summary>Counts down the war for the monster stone. Whoever holds it in the end, or holds it long enough before, has it.</summary>
    void StepMonsterStone()
    {
        const int timeGoesOn = 31, endsWithoutHolder = 34, endsWithHolder = 35;
        if (world.mMonsterStoneWarState != Announced) return;
        world.mMonsterStoneWarTime_1--;
        if (world.mMonsterStone != 0) world.mMonsterStoneWarTime_2--;
        if (world.mMonsterStoneWarTime_1 > 0 && world.mMonsterStoneWarTime_2 > 0) TellWorld(timeGoesOn);
        else
        {
            (world.mMonsterStoneWarState, world.mMonsterStoneWarRewardTime) = (Over, KoreanNow + RewardTime);
            TellWorld(world.mMonsterStone == 0 ? endsWithoutHolder : endsWithHolder);
        }
    }

    void StepTribeStones()
    {
        const int timeGoesOn = 39, ends = 41;
        if (world.mTribeStoneWarState != Begun) return;
        if (--world.mTribeStoneWarTime_2 > 0) TellWorld(timeGoesOn);
        else
        {
            (world.mTribeStoneWarState, world.mTribeStoneWarRewardTime) = (Over, KoreanNow + RewardTime);
            TellWorld(ends);
        }
    }

    /// <summary>Announces the battles of levels. Their gates stand open for some minutes; then the battle begins.</summary>
    void AnnounceLevelBattles()
    {
        const int timeGoesOn = 2, begins = 3;
        for (var battle = 0; battle < world.mTribeLevelBattleTime.Length; battle++)
        {
            if (world.mTribeLevelBattleState[battle] != Announced) continue;
            if (--world.mTribeLevelBattleTime[battle] <= 0) world.mTribeLevelBattleState[battle] = Begun;
            foreach (var player in Players.ToList()) player.TellBattle(world.mTribeLevelBattleTime[battle] > 0 ? timeGoesOn : begins, battle);
        }
    }

    /// <summary>Counts down the battles of levels. The people with the most points wins.</summary>
    void StepLevelBattles()
    {
        const int timeGoesOn = 4, ends = 6, lasts = 10 * Minute, teams = 4;
        for (var battle = 0; battle < world.mTribeLevelBattleState.Length; battle++)
        {
            if (world.mTribeLevelBattleState[battle] != Begun) continue;
            ref var left = ref world.mTribeLevelBattleRemainTime[battle];
            if (left == 0)
            {
                left = lasts;
                for (var team = 0; team < teams; team++) world.mTribeLevelBattlePoint[battle, team] = 0;
            }
            else if (--left > 0) TellBattle(timeGoesOn, battle, left);
            else
            {
                var winner = Enumerable.Range(1, teams).MaxBy(team => world.mTribeLevelBattlePoint[battle, team - 1]);
                (world.mTribeLevelBattleState[battle], world.mTribeLevelBattleWinTribe[battle], world.mTribeLevelBattleWinTime[battle]) =
                    (Over, winner, Now);
                TellBattle(ends, battle, winner);
            }
        }
    }

    void TellBattle(int sort, int battle, int value)
    {
        foreach (var player in Players.ToList()) player.TellBattle(sort, battle, value);
    }

    void AnnounceFord()
    {
        const int isNear = 8, begins = 9;
        if (world.mTribeOccupationBattleState != Announced) return;
        if (--world.mTribeOccupationBattleTime > 0) TellWorld(isNear, world.mTribeOccupationBattleTime);
        else
        {
            world.mTribeOccupationBattleState = Begun;
            TellWorld(begins);
        }
    }

    void StepFord()
    {
        const int timeGoesOn = 11, isOver = 12, lasts = 30 * Minute;
        if (world.mTribeOccupationBattleState != Begun) return;
        ref var left = ref world.mTribeOccupationBattleRemainTime;
        if (left == 0) left = lasts;
        else if (--left > 0) TellWorld(timeGoesOn, left);
        else
        {
            world.mTribeOccupationBattleState = Over;
            TellWorld(isOver);
        }
    }

    /// <summary>Ends the battle for the dragon. Whoever holds its place has held it long enough.</summary>
    internal void EndFordBattle()
    {
        const int isWon = 16;
        (world.mTribeOccupationBattleWinTribe, world.mTribeOccupationBattleWinGuildName, world.mTribeOccupationBattleWinAvatarName) =
            (world.mTribeOccupationBattleOccupatioTribe, world.mTribeOccupationBattleOccupatioGuildName,
                world.mTribeOccupationBattleOccupatioAvatarName);
        (world.mTribeOccupationBattleState, world.mTribeOccupationBattleRemainTime, world.mTribeOccupationBattleRewardTime) =
            (Over, 0, Now + RewardTime);
        TellWorld(isWon);
    }

    /// <summary>Seconds for which the winners enjoy their reward.</summary>
    internal const int RewardTime = 2 * 60 * Minute;

    void TellWorld(int sort, int value = 0)
    {
        foreach (var player in Players.ToList()) player.TellWorld(sort, value);
    }
}
