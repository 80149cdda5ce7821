namespace Vantor.Game;

/// <summary>
/// What each action does in a frame. Most play a motion and go on to the next action; the player's own character asks for that
/// first, and asks again in each frame until the request goes out.
/// </summary>
public sealed partial class PlayerActor
{
    int WeaponIdle => AvatarInfo.mWeapon + 2;

    public bool IsAlive => AvatarInfo.mLifeInfo[1] > 0;

    int LevelIdle => AvatarInfo.mLevel switch { <= 112 => 2, <= 145 => 100, _ => 101 };

    /// <summary>An action that is missing here waits for the server or for a command.</summary>
    void Act(float tTime)
    {
        switch (ActionInfo.mIndex)
        {
            case Appearing: if (PlayThen(LevelIdle)) mAUTO_HUNT_POST_COORD = GetCoord1(); break;

            case 2 or 100 or 101: Idle(boredAfter: 10, AvatarInfo.mWeapon + 9); break;
            case 3 or 4 or 5: Idle(boredAfter: 30, AvatarInfo.mWeapon + 12); break;
            case RidingIdle: Idle(boredAfter: float.PositiveInfinity, 0); break;
            case 10 or 11 or 12: PlayThen(WeaponIdle); break;
            case 13 or 14 or 15: PlayThen(LevelIdle); break;
            case 35 or 43 or 49: INPUT_FOR_STOP(); break;
            case Swimming: if (!INPUT_FOR_STOP()) GoAshore(); break;

            case 6 or 7 or 8 or 9 or FastRun or 104: Run(tTime); break;
            case SwimmingAhead: SwimAhead(tTime); break;

            case 16 or 20 or 24: Strike(1, WeaponIdle); break;
            case 17 or 21 or 25: Strike(2, WeaponIdle); break;
            case 18 or 22 or 26: Strike(3, WeaponIdle); break;
            case 105: Strike(1, RidingIdle); break;
            case 39: Reach(); break;
            case 56: UseSkillOn(atFrame: 16, mustBeAttackable: true); break;                 // hold fast
            case 57: UseSkillOn(atFrame: 14, mustBeAttackable: false); break;                // set free

            case 28 or 29 or 30: if (PlayThen(WeaponIdle)) ForgetTarget(); break;
            case 31: Slide(tTime); if (ActionInfo.mSpeed <= 0 && PlayThen(WeaponIdle)) ForgetTarget(); break;
            case 32 or LockedMounted: BeHeld(); break;
            case Dead or DeadMounted: WatchFall(); Slide(tTime); break;

            case 34: PlayThen(35, isLoud: true); break;
            case 36: if (IsMotionOver && IsLocal && !mHIT_STATE) mHIT_STATE = Report(36); break;
            case 37 or 38: if (IsMotionOver && (!IsLocal || Request(34))) Enter(LevelIdle); break;
            case 40: if (IsMotionOver && (!IsLocal || (Chance.Whole(1, 6) == 1 ? Request(41) : Report(LevelIdle)))) Enter(LevelIdle); break;
            case 41 or 44 or 45 or 47: PlayThen(LevelIdle); break;
            case 42: PlayThen(43, isLoud: true); break;
            case 46: if (IsMotionOver) ActionInfo.mSkillIndex = 0; PlayThen(WeaponIdle); break;
            case 48: PlayThen(49, isLoud: true); break;
            case 58: BeginPartySkill(); break;
            case PartyStance: HoldPartyStance(); break;
            case PartySkill: UsePartySkill(); break;

            case >= 61 and <= 65: UseSkillOnSelf(WeaponIdle); break;
            case 68 or 73 or 78 or 83 or 88 or 93: StrikeWithSkill(WeaponIdle, isAround: true); break;
            case >= 66 and <= 85: StrikeWithSkill(WeaponIdle); break;
            case >= 86 and <= 95: Shoot(WeaponIdle); break;
            case >= 117 and <= 121: UseSkillOnSelf(RidingIdle); break;
            case 106 or 123: StrikeWithSkill(RidingIdle); break;
            case 124 or 125: Shoot(RidingIdle); break;

            case LongJumpStarts: if (IsMotionOver) TakeOff(ActionInfo.mSpeed * 0.5f + 50, 52); break;
            case 52: Rise(tTime, top: 53, blocked: LongJumpFalls); break;
            case 53: if (IsMotionOver) Enter(LongJumpFalls, isLoud: true); break;
            case LongJumpFalls: Fall(tTime, LongJumpLands); break;
            case LongJumpLands or ShortJumpLands: if (IsMotionOver || !INPUT_FOR_STOP()) PlayThen(WeaponIdle); break;
            case 96: if (IsMotionOver) TakeOff(25, 97); break;
            case 97: Rise(tTime, top: 98, blocked: 98); break;
            case 98: Fall(tTime, ShortJumpLands); break;

            case AppearingMounted: PlayThen(RidingIdle, isLoud: true); break;
            case 116: SitUp(); break;
            case Teleport: ArriveByTeleport(); break;
            case TeleportMounted: ArriveMounted(); break;
            case 113: if (IsMotionOver) CHANGE_ACTION(114, true, false, true, false, 0); break;
            case 114: HoldCastle(); break;
        }
    }

    /// <summary>Goes on to the next action once the motion is over and the server may know.</summary>
    /// <param name="isLoud">With the effect and the sound of the next motion.</param>
    /// <returns>Whether the next action has begun.</returns>
    bool PlayThen(int next, bool isLoud = false)
    {
        if (!IsMotionOver || IsLocal && !Report(next)) return false;
        Enter(next, isLoud);
        return true;
    }

    void Enter(int tActionIndex, bool isLoud = false) => CHANGE_ACTION(tActionIndex, false, false, isLoud, isLoud, 0);

    /// <summary>Tells the server that the character goes on by itself.</summary>
    /// <returns>Whether the message went out. It does not while an answer is awaited.</returns>
    bool Report(int tActionIndex)
    {
        var place = GetCoord1();
        return Network.T_G_ACTION_INFO_2(tActionIndex, ActionInfo.mFront, place.X, place.Y, place.Z);
    }

    /// <summary>Asks the server for something that the player chose. Its answer begins the action.</summary>
    bool Request(int tActionIndex, float tSpeed = 0) => Request(Wish(tActionIndex, tSpeed));

    /// <summary>An action here and now, without skill and target. It shares the present one's places.</summary>
    G_ACTION_INFO Wish(int tActionIndex, float tSpeed) => ActionInfo with
    {
        mIndex = tActionIndex,
        mSpeed = tSpeed,
        mSkillIndex = 0,
        mTargetObjectSort = ObjectSort.None,
        mTargetObjectServerIndex = 0,
        mTargetObjectUniqueNumber = 0,
    };

    /// <summary>Asks for a move and begins it at once, for moves cannot wait. If the request does not go out, nothing changes.</summary>
    /// <param name="isLoud">With the sound of the motion.</param>
    bool Begin(in G_ACTION_INFO wish, bool isLoud, bool hasEffect = true)
    {
        if (!Request(wish)) return false;
        ActionInfo.Assign(wish);
        CHANGE_ACTION(wish.mIndex, false, false, hasEffect, isLoud, 0);
        S01_GLOBAL_OBJECT.Instance.GiveUpWay();
        return true;
    }

    static bool Request(in G_ACTION_INFO wish)
    {
        var (here, there) = (wish.mCoord_1, wish.mCoord_2);
        return Network.T_G_ACTION_INFO_1(wish.mIndex, wish.mFront, here[0], here[1], here[2], there[0], there[1], there[2],
            wish.mSpeed, wish.mSkillIndex, wish.mTargetObjectSort, wish.mTargetObjectServerIndex, wish.mTargetObjectUniqueNumber);
    }

    /// <summary>The server forgets for the others.</summary>
    void ForgetTarget(bool andSkill = true)
    {
        if (!IsLocal) return;
        ref var action = ref ActionInfo;
        action.mTargetObjectSort = action.mTargetObjectServerIndex = action.mTargetObjectUniqueNumber = 0;
        if (andSkill) action.mSkillIndex = 0;
    }

    /// <summary>Waits for the player. Who is left alone for some seconds plays with his weapon; the unarmed have nothing to play with.</summary>
    void Idle(float boredAfter, int pastime)
    {
        if (!IsLocal || ChangeSwimIDLEState() || INPUT_FOR_STOP()) return;
        PROCESS_FOR_IDLE();
        if (mTimeForMotion > boredAfter && AvatarInfo.mWeapon > 0) Request(pastime, ActionInfo.mSpeed);
    }

    void Run(float tTime)
    {
        if (!IsLocal && !IsRidazEvButIsInvisible())
        {
            NoneSyncOtherAvatarMove(tTime);
            return;
        }
        if (ChangeSwimMOVEState()) return;
        CHECK_AUTO_MOVE_STOP();
        PROCESS_FOR_RUN(tTime);
        INPUT_FOR_MOVE();
    }

    /// <summary>Others run on until the next message about them.</summary>
    public void NoneSyncOtherAvatarMove(float tTime)
    {
        if (!IsLocal) RunAhead(tTime);
    }

    /// <summary>Held by a skill, until the server says that the character stands free.</summary>
    void BeHeld()
    {
        if (!IsHeld) MarkHeld(isFree: false);
    }

    void BeginPartySkill()
    {
        if (!IsMotionOver) return;
        if (IsLocal)
        {
            StopAutoCombat();
            S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(418);        // again while the request waits
        }
        PlayThen(PartyStance, isLoud: true);
    }

    /// <summary>Leaves the stance when the party that it was for is left.</summary>
    public void SetChangeWEAPONIDLE()
    {
        if (IsLocal && Request(WeaponIdle, ActionInfo.mSpeed)) CHANGE_ACTION(WeaponIdle, true, false, false, false, 0);
    }
}
