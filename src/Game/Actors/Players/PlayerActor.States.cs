using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>
/// What each action does in a frame. Most play a motion and go on to the next action; the player's own character asks for that
/// first, and asks again in each frame until the request goes out.
/// </summary>
public sealed partial class PlayerActor
{
    int WeaponIdle => Stands + AvatarInfo.mWeapon;

    public bool IsAlive => AvatarInfo.mLifeInfo[1] > 0;

    /// <summary>The action for the weapon in hand.</summary>
    /// <param name="first">That for the first weapon.</param>
    int OfWeapon(int first) => first + AvatarInfo.mWeapon - 1;

    int LevelIdle => AvatarInfo.mLevel switch { <= 112 => Stands, <= 145 => StandsAsExpert, _ => StandsAsMaster };

    /// <summary>Does what the present action is about in a frame. One that is missing here waits for the server or for a command.</summary>
    void Act(float tTime)
    {
        switch (ActionInfo.mIndex)
        {
            case Appears: if (PlayThen(LevelIdle)) mAUTO_HUNT_POST_COORD = GetCoord1(); break;

            case Stands or StandsAsExpert or StandsAsMaster: Idle(boredAfter: 10, OfWeapon(Draws)); break;
            case >= StandsArmed and < Runs: Idle(boredAfter: 30, OfWeapon(Sheathes)); break;
            case SitsMounted: Idle(boredAfter: float.PositiveInfinity, 0); break;
            case >= Draws and < Sheathes: PlayThen(WeaponIdle); break;
            case >= Sheathes and < FirstBlow: PlayThen(LevelIdle); break;
            case StaysKneeling or Sits or Meditates: if (!INPUT_FOR_STOP() && IsLocal && Global.mAUTO_MOVE_STATE) Rest(); break;
            case TreadsWater: if (!INPUT_FOR_STOP()) GoAshore(); break;

            case >= Runs and < Draws or Sprints or Rides: Run(tTime); break;
            case Swims: SwimAhead(tTime); break;

            case var blow when IsBlow(blow): Strike((blow - FirstBlow) % 4 + 1, WeaponIdle); break;
            case StrikesMounted: Strike(1, SitsMounted); break;
            case Reaches: Reach(); break;
            case HoldsFast: UseSkillOn(atFrame: 16, mustBeAttackable: true); break;
            case SetsFree: UseSkillOn(atFrame: 14, mustBeAttackable: false); break;

            case >= Blocks and < Thrown: if (PlayThen(WeaponIdle)) ForgetTarget(); break;
            case Thrown: Slide(tTime); if (ActionInfo.mSpeed <= 0 && PlayThen(WeaponIdle)) ForgetTarget(); break;
            case Held or HeldMounted: BeHeld(); break;
            case Dies or DiesMounted: WatchFall(); Slide(tTime); break;

            case Kneels: PlayThen(StaysKneeling, isLoud: true); break;
            case Tinkers: if (IsMotionOver && IsLocal && !mHIT_STATE) mHIT_STATE = Report(Tinkers); break;
            case Succeeds or Fails: if (IsMotionOver && (!IsLocal || Request(Kneels))) Enter(LevelIdle); break;
            case Drinks: if (IsMotionOver && (!IsLocal || EndDrink())) Enter(LevelIdle); break;
            case IsRefreshed or StandsUp or Greets or Cheers: PlayThen(LevelIdle); break;
            case SitsDown: PlayThen(Sits, isLoud: true); break;
            case SignsCharge: if (IsMotionOver) ActionInfo.mSkillIndex = 0; PlayThen(WeaponIdle); break;
            case BeginsMeditation: PlayThen(Meditates, isLoud: true); break;
            case CallsParty: BeginPartySkill(); break;
            case PartyStance: HoldPartyStance(); break;
            case PartySkill: UsePartySkill(); break;

            case >= RaisesDamage and < FirstAttackSkill: UseSkillOnSelf(WeaponIdle); break;
            case var skill when IsAttackSkill(skill): UseAttackSkill(skill - FirstAttackSkill); break;
            case >= RaisesDamageMounted and < TeleportsMounted: UseSkillOnSelf(SitsMounted); break;
            case FirstSkillMounted or SecondSkillMounted: StrikeWithSkill(SitsMounted); break;
            case FirstShotMounted or SecondShotMounted: Shoot(SitsMounted); break;

            case LongJumpStarts: if (IsMotionOver) TakeOff(ActionInfo.mSpeed * 0.5f + 50, LongJumpRises); break;
            case LongJumpRises: Rise(tTime, top: LongJumpFloats, blocked: LongJumpFalls); break;
            case LongJumpFloats: if (IsMotionOver) Enter(LongJumpFalls, isLoud: true); break;
            case LongJumpFalls: Fall(tTime, LongJumpLands); break;
            case LongJumpLands or ShortJumpLands: if (IsMotionOver || !INPUT_FOR_STOP()) PlayThen(WeaponIdle); break;
            case ShortJumpStarts: if (IsMotionOver) TakeOff(25, ShortJumpRises); break;
            case ShortJumpRises: Rise(tTime, top: ShortJumpFalls, blocked: ShortJumpFalls); break;
            case ShortJumpFalls: Fall(tTime, ShortJumpLands); break;

            case AppearsMounted: PlayThen(SitsMounted, isLoud: true); break;
            case SitsUp: SitUp(); break;
            case Teleports: ArriveByTeleport(); break;
            case TeleportsMounted: ArriveMounted(); break;
            case StepsBeforeSeat: if (IsMotionOver) CHANGE_ACTION(StandsBeforeSeat, true, false, true, false, 0); break;
            case StandsBeforeSeat: HoldCastle(); break;
        }
    }

    /// <summary>Now and then a drink refreshes whoever had it.</summary>
    /// <returns>Whether the server was told how he goes on.</returns>
    bool EndDrink() => Chance.Whole(1, 6) == 1 ? Request(IsRefreshed) : Report(LevelIdle);

    /// <param name="number">From 0, ten for each weapon. The third and the eighth strike all around; the third weapon shoots.</param>
    void UseAttackSkill(int number)
    {
        if (number % 5 == 2) StrikeWithSkill(WeaponIdle, isAround: true);
        else if (number < 20) StrikeWithSkill(WeaponIdle);
        else Shoot(WeaponIdle);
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

    /// <summary>Forgets the target of the player's own character; the server does so for the others.</summary>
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
        if (!IsGrazingWater && ChangeSwimMOVEState()) return;
        CHECK_AUTO_MOVE_STOP();
        PROCESS_FOR_RUN(tTime);
        INPUT_FOR_MOVE();
    }

    /// <summary>Lets others run on until the next message about them.</summary>
    public void NoneSyncOtherAvatarMove(float tTime)
    {
        if (!IsLocal) RunAhead(tTime);
    }

    /// <summary>Waits while a skill holds the character, until the server says that he stands free.</summary>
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
