using static Vantor.Game.MonsterNumber;

namespace Vantor.Game;

/// <summary>
/// Raid bosses turn at half their life, strengthen each other when they are brothers, vanish, turn into something else, strike
/// places that the server names, and charge along a course that they mark.
/// </summary>
public sealed partial class EnemyActor
{
    const float StepOfCourse = 10, NearEnough = 5;

    bool isRaidBossPhaseSecond, isRaidBossBrotherHoodSkillActivated;

    /// <summary>The marks of the course on which a boss charges, whether they are laid out, and the way on from the last one.</summary>
    readonly List<Vector3> mBossChargingPos = [];
    bool mIsCalculatingChargingPos;

    Vector3 mChargingCourseVDir;

    /// <summary>How many places will be struck. The server may say anything.</summary>
    static int PlaceCount => Math.Clamp(Network.mCoordInfoNum, 0, Network.mCoordInfo.GetLength(0));

    /// <summary>Whether the boss has turned at half his life.</summary>
    public bool GetPhase() => isRaidBossPhaseSecond;

    /// <summary>A place that is struck, or the nearest in the list; his own when it is empty.</summary>
    public Vector3 GetRaidBossMultiAtkAREA_EFFECT(int index) =>
        PlaceCount == 0 ? GetCoord1() : PlaceAt(Math.Clamp(index, 0, PlaceCount - 1));

    static Vector3 PlaceAt(int row) => new(Network.mCoordInfo[row, 0], Network.mCoordInfo[row, 1], Network.mCoordInfo[row, 2]);

    /// <summary>A mark of the course, or the nearest in the list; his own place when it is empty.</summary>
    public Vector3 GetRaidBossChargingPATH_EFFECT(int index) =>
        mBossChargingPos.Count == 0 ? GetCoord1() : mBossChargingPos[Math.Clamp(index, 0, mBossChargingPos.Count - 1)];

    /// <summary>The way on from the last mark of the course.</summary>
    public Vector3 GetPathAngle() => mChargingCourseVDir;

    void ChangePhase()
    {
        if (isRaidBossPhaseSecond)
        {
            SetPhase_1();
            return;
        }
        if (PhaseEffect is not 0 and var effect) StartEffect(15, effect, tPriority: 2);
        isRaidBossPhaseSecond = true;
    }

    /// <summary>Turns the boss back into his first phase.</summary>
    public void SetPhase_1()
    {
        if (!isRaidBossPhaseSecond) return;
        if (PhaseEffect is not 0 and var effect)
        {
            EndBossEffect(901);
            EndBossEffect(effect);
        }
        isRaidBossPhaseSecond = false;
    }

    int PhaseEffect => IsBigBrother(MonsterInfo.mIndex) ? 903 : IsLittleBrother(MonsterInfo.mIndex) ? 4 : 0;

    /// <summary>Shows whether the boss is stronger, as brothers who have turned are beside each other.</summary>
    public void SetRaidBossBrotherhoodSkillActive(bool isActive)
    {
        const int skill = 901, soundsOfBrothers = 93;
        if (isActive == isRaidBossBrotherHoodSkillActivated || !isRaidBossPhaseSecond) return;
        if (!UtilitySetting.IsBrotherHoodRaidZone(S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER) || !Tables.CHECK_BOSS_MONSTER(MonsterInfo.mIndex)) return;
        isRaidBossBrotherHoodSkillActivated = isActive;
        var isHigh = MonsterInfo.mIndex is MasterOfArts or FirstGuardian;
        if (!isActive) EndBossEffect(skill);
        else
        {
            StartEffect(isHigh ? 3 : 15, skill, tPriority: 2);
            Sound(skill, isHigh ? soundsOfBrothers : ModelNumber);
        }
    }

    /// <summary>Sees to it that an effect runs as long as the action does.</summary>
    void Keep(int tSortValue_1, int tSortValue_2 = 0) => StartEffect(tSortValue_1, tSortValue_2, tPriority: 2, tAllowDuplicate: false);

    void EndBossEffect(int tSortValue_2) =>
        InGameManager.Instance?.DELETE_EFFECT_OBJECT_RAIDBOSS_EFFECT(15, tSortValue_2, Sort, ObjectIndex, UniqueNumber);

    /// <summary>Burns circles into the ground where the next attack will strike.</summary>
    void MarkPlaces()
    {
        Keep(556);
        for (var place = 0; place < PlaceCount; place++) Keep(551 + Grade, place);
    }

    /// <summary>Strikes all marked places. One strike hits the player once, however many of them he stands in.</summary>
    void StrikePlaces()
    {
        var blow = Blow.OfActions[ActionInfo.mIndex];
        if (!IsLanding(blow.Frames)) return;
        Sound(552);
        for (var place = 0; place < PlaceCount; place++)
        {
            Keep(555, place);
            Sound(554);
            if (Prey is not { } player || !Reaches(player, GetRaidBossMultiAtkAREA_EFFECT(place), blow.ReachOf(Grade))) continue;
            Report(player);
            return;
        }
    }

    /// <summary>Comes back out of nothing, and shakes the whole arena.</summary>
    void ReturnWithStrike()
    {
        if (IsMotionOver)
        {
            Sound(562);
            ShowBody(true);
            Rest();
            return;
        }
        Keep(902);
        if (Frame >= 89) ShowBody(true);
        if (Strike()) Keep(562);
    }

    /// <summary>Marks the way of a charge: to the first place that the server named last, and on from each to the next.</summary>
    void setChargingCoursePathEffect()
    {
        if (mIsCalculatingChargingPos) return;
        mIsCalculatingChargingPos = true;
        mBossChargingPos.Clear();
        MarkCourse(GetCoord1(), PlaceAt(0));
        for (var place = 0; place < PlaceCount; place++) MarkCourse(GetRaidBossMultiAtkAREA_EFFECT(place), GetRaidBossMultiAtkAREA_EFFECT(place + 1));
    }

    void MarkCourse(Vector3 from, Vector3 to)
    {
        const int most = 30;
        mChargingCourseVDir = (to - from).Normalized();
        for (var i = 0; i < most && Vector3.DistanceSquared(from, to) >= NearEnough * NearEnough; i++)
        {
            from += mChargingCourseVDir * StepOfCourse;
            mBossChargingPos.Add(from);
            Keep(567, mBossChargingPos.Count - 1);
        }
    }

    /// <summary>Runs over whoever is in the way, once in each repetition of the motion.</summary>
    /// <param name="repeatsAfter">Seconds.</param>
    void Charge(float tTime, float reach, float repeatsAfter)
    {
        if (repeatsAfter > 0 && mTimeForMotion >= repeatsAfter)          // without a motion, nothing repeats
        {
            mTimeForMotion = 0;
            mHIT_STATE = false;
        }
        if (!mHIT_STATE && InGameManager.Instance?.Players[0] is { } player && Reaches(player, GetCoord1(), reach))
        {
            mHIT_STATE = true;
            if (!player.IsRidazEv) Report(player);
        }
        if (GoOn(tTime)) Rest();
    }

    /// <summary>Shows what the boss has turned into, in the motion of the action.</summary>
    /// <param name="until">The frame from which on that motion is left alone.</param>
    void Transform(int until = int.MaxValue)
    {
        ShowBody(false, isSecond: true);
        if (Frame < until) PlaySubAnimation(true, SecondModel, ActionInfo.mIndex);
    }

    /// <summary>Strikes in three turns, each of which spares a tribe, whose people must protect the others.</summary>
    void StrikeOtherTribes(int spared)
    {
        isRaidBossPhaseSecond = true;
        if (UtilitySetting.CurrentAvatar.GetTribe_Look() != spared) AttackProcess();
        AnnounceSpecialSkill(false);
    }

    static void AnnounceSpecialSkill(bool isComing) => BroadCastMessenger<bool>.Broadcast(BCMsgID.SERVER_R_HIGH_RAID_BOSS_SPECIAL_SKILL, isComing);
}
