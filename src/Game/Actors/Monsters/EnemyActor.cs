using static Vantor.Game.MonsterNumber;

namespace Vantor.Game;

/// <summary>
/// A monster in the world. Between two messages it goes on by itself: it walks, strikes and returns to rest. Doors, walls and
/// keeps of a besieged castle are monsters too.
/// </summary>
public sealed partial class EnemyActor : CreatureActor, IShows<G_OBJECT_FOR_MONSTER>
{
    const int Catapult = 371;

    public G_OBJECT_FOR_MONSTER MonsterInfo;

    public override int Sort => ObjectSort.Monster;

    public override ref G_ACTION_INFO ActionInfo => ref MonsterInfo.mG_ACTION_INFO;

    /// <summary>Seconds since its motion began.</summary>
    public float GetMotionTime => mTimeForMotion;

    /// <summary>Makes the actor ready for its first monster.</summary>
    public bool Initialize()
    {
        MonsterInfo = default;
        MonsterInfo.Initialize();
        mShadowHideFlag = 0;
        Release();
        return true;
    }

    /// <summary>Shows a monster that has come into view.</summary>
    public void Set(int tClientIndex, int tObjectIndex, int tUniqueNumber, in G_OBJECT_FOR_MONSTER tG_OBJECT_FOR_MONSTER)
    {
        Bind(tClientIndex, tObjectIndex, tUniqueNumber);
        ForgetLastLife();
        SetMonsterInfo(tG_OBJECT_FOR_MONSTER);
        ref var action = ref ActionInfo;
        StandWhereBuilt(ref action);
        if (action.mIndex == Dying) action.mSpeed = 0;                   // who died before lies still
        if (MonsterInfo.mIndex is >= BanditKing and <= MountainKing && action.mIndex == Appearing) StartEffect(17, 0);         // a portal
        InitShadowFlag();
        try
        {
            ShowModel();
            if (MonsterInfo.mItemSummonAvatarName != "") MakePlate();
        }
        catch (Exception e)
        {
            Log.Failure(e, $"Showing monster {MonsterInfo.mIndex}");
        }
        if (MonsterInfo.mIndex is >= LakeSerpent and <= ArenaKing && action.mIndex == Appearing) Awake();
        PLAY_MOTION(false, false, false);
        if (UtilitySetting.Check_SiegeZone() && (Check_Door() || Check_Wall())) SetEnemyMesh(IsBattered);
    }

    /// <summary>Takes what the server says that the monster is. In sieges, the server learns from it where the monster stands.</summary>
    public void SetMonsterInfo(in G_OBJECT_FOR_MONSTER tG_OBJECT_FOR_MONSTER)
    {
        MonsterInfo.Assign(tG_OBJECT_FOR_MONSTER);
        if (UtilitySetting.Check_SiegeZone()) StandWhereBuilt(ref ActionInfo);
        ObjectRadius = Tables.GetMonsterObjectRadius(MonsterInfo.mIndex);
        ObjectHeight = Tables.GetMonsterObjectHeight(MonsterInfo.mIndex);
    }

    public void Renew(in G_OBJECT_FOR_MONSTER record)
    {
        SetMonsterInfo(record);
        R_G_ACTION_INFO_OK(ActionInfo);
    }

    public override void R_G_ACTION_INFO_OK(in G_ACTION_INFO tG_ACTION_INFO)
    {
        if (tG_ACTION_INFO.mIndex == Dying && Check_Wall()) EndGlow();
        ActionInfo.Assign(tG_ACTION_INFO);
        PLAY_MOTION(false, true, true);
        ForetellBlow();
    }

    /// <summary>Frees the actor. Its model waits a while for the same monster to return.</summary>
    public override void Off()
    {
        if (UtilitySetting.IsLowLevelRaidBoss(MonsterInfo.mIndex))
            foreach (var effect in (ReadOnlySpan<int>)[901, 903, 4]) EndBossEffect(effect);
        UIInGame.Instance?.UIMiniMap?.ResetEnemyPoint(ClientIndex);
        var hasFallen = ActionInfo.mIndex == Dying;
        if (hasFallen && mObject.Exists()) ShowDust("BodyFades");
        ForgetLastLife();
        PutModelAway();
        ObjectRadius = ObjectHeight = 0;
        mTimeForMotion = mTotalMotionTimeLength = 0;
        DestroyPlate();
        Release();
        if (hasFallen && MonsterInfo.mIndex == GreatSoul) BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_ANIMAL_SOUL_BOSS_DIE);
    }

    public bool IsAlive => MonsterInfo.mLifeInfo[1] > 0;

    public bool Check_Door() => CastlePlan.IsGate(MonsterInfo.mIndex);

    public bool Check_Wall() => CastlePlan.IsWall(MonsterInfo.mIndex);

    /// <summary>Whether the monster is a part of a castle.</summary>
    public bool IsBuilding => Check_Door() || Check_Wall() || CastlePlan.IsKeep(MonsterInfo.mIndex);

    /// <summary>Whether a gate is in the way of a tap; an open one, or one that is just opening, is not.</summary>
    public bool CheckDoorCanInteract() => !(Check_Door() && ActionInfo.mIndex is Resting or Walking);

    protected override void Created() => MonsterInfo.Initialize();

    void ForgetLastLife()
    {
        isDieEffectInitiated = idleEffectAniInit = false;
        isRaidBossPhaseSecond = isRaidBossBrotherHoodSkillActivated = false;
        raidBossJumpAttackDestinationPos = mChargingCourseVDir = default;
        mNorAtkTotHitNum = -1;
        written = default;
        mBossChargingPos.Clear();
        Seen.Forget();
        reeling = fall = 0;
    }

    /// <summary>Stands a part of a castle where it was built: walls rise from the ground, and gates all face the same way.</summary>
    void StandWhereBuilt(ref G_ACTION_INFO action)
    {
        if (Check_Wall()) action.mCoord_1[1] = 0;
        else if (Check_Door()) action.mFront = 0;
    }
}
