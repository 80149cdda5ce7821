using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>The stick moves the player's own character: pushed up, it leads away from the camera.</summary>
public sealed partial class PlayerActor
{
    /// <summary>Metres a second that the character runs, rides or swims.</summary>
    float SpeedOf(int move)
    {
        var equipment = Tables.GetEquipMoveSpeed(ref AvatarInfo);
        return move switch
        {
            Rides => (equipment + 1) * 13,
            Swims => (equipment + 1) * 2.5f,
            Sprints => Tables.GetRunSpeed(RunSkill, GetSkillGrade(RunSkill)) * WithBuff(),
            _ => WithBuff() * 5,
        };

        float WithBuff() => 1 + AvatarInfo.mSkillBuffInfo[SpeedRow, 0] * 0.01f + equipment;
    }

    int RunSkill => Tables.GetRunSkillIndex(Tribe);

    /// <summary>Whether the player wants to run fast, and has the mana for it.</summary>
    bool IsFastRunPossible => InGameManager.Instance is { mFAST_RUN_STATE: true }
        && AvatarInfo.mManaInfo[1] >= Tables.GetManaSize(RunSkill, GetSkillGrade(RunSkill));

    /// <summary>Sets off when the player pushes the stick.</summary>
    /// <returns>Whether the character moves now.</returns>
    public bool INPUT_FOR_STOP()
    {
        if (!IsLocal || !IsAlive || MoveController.Instance is not { mMOVE_TOUCH_STATE: true } stick) return false;
        if (IsRidazEvButIsInvisible()) Climb(stick);
        return stick.mMOVE_TOUCH_ANGLE >= 0 && FirstMove is not 0 and var move && Begin(MoveAlong(stick, move), isLoud: move is Sprints or Rides);
    }

    /// <summary>How the character gets under way from what it does now; 0 when it cannot.</summary>
    int FirstMove => ActionInfo.mIndex switch
    {
        SitsMounted when IsRiding && AvatarInfo.mEquipInfo[EquipSlot.Animal].Get_AnimalHungerPercent() > 0 => Rides,
        _ when IsRiding => 0,
        TreadsWater => Swims,
        _ when IsFastRunPossible => Sprints,
        Stands or StandsAsExpert or StandsAsMaster or StaysKneeling or Sits or ShortJumpLands => Runs,
        >= StandsArmed and < Runs => ActionInfo.mIndex - StandsArmed + RunsArmed,
        _ => Runs + AvatarInfo.mWeapon,
    };

    G_ACTION_INFO MoveAlong(MoveController stick, int move) =>
        Wish(move, SpeedOf(move)) with { mFront = FacingOf(stick), mSkillIndex = move == Sprints ? RunSkill : 0 };

    /// <summary>The way of the stick in whole degrees, so that a trembling finger is no news for the server.</summary>
    static int FacingOf(MoveController stick) =>
        (int)((InGameManager.Instance?.MainCamObj?._angle.X ?? 0) - (stick.mMOVE_TOUCH_ANGLE - 90));

    /// <summary>Steers whoever is under way, and stops when the player lets go of the stick.</summary>
    /// <returns>Whether the server was told something new.</returns>
    public bool INPUT_FOR_MOVE()
    {
        if (!IsLocal || !IsAlive || MoveController.Instance is not { } stick) return false;
        if (!stick.mMOVE_TOUCH_STATE || stick.mMOVE_TOUCH_ANGLE < 0 && !IsRidazEvButIsInvisible()) return Stop();
        S01_GLOBAL_OBJECT.Instance.GiveUpWay();
        mSecondsToShore = 0;
        if (IsRidazEvButIsInvisible())
        {
            Fly(stick);
            return false;
        }
        var (now, move) = (ActionInfo.mIndex, NextMove);
        if (move == now && FacingOf(stick) == (int)ActionInfo.mFront) return false;
        return Begin(MoveAlong(stick, move), isLoud: move == Sprints && now != Sprints, hasEffect: move != now);
    }

    /// <summary>The move that follows from the present one: a run becomes a fast one, or a plain one again, while it lasts.</summary>
    int NextMove => ActionInfo.mIndex switch
    {
        Rides or Swims => ActionInfo.mIndex,
        _ when IsFastRunPossible => Sprints,
        Sprints => Runs + AvatarInfo.mWeapon,
        _ => ActionInfo.mIndex,
    };

    bool Stop()
    {
        var isSwimming = ActionInfo.mIndex == Swims;
        if (isSwimming && IsGoingAshore) return false;
        if (!isSwimming && (S01_GLOBAL_OBJECT.Instance.mAUTO_MOVE_STATE || ActionInfo.mTargetObjectSort != ObjectSort.None)) return false;
        var rest = ActionInfo.mIndex switch
        {
            Swims => TreadsWater,
            _ when IsRiding => SitsMounted,
            Runs => LevelIdle,
            >= RunsArmed and < Draws => ActionInfo.mIndex - RunsArmed + StandsArmed,
            _ => WeaponIdle,
        };
        if (!GoOnWith(Wish(rest, 0), hasEffect: isSwimming)) return false;
        mAUTO_HUNT_POST_COORD = GetCoord1();
        return true;
    }

    /// <summary>Ends the automatic walk, as whoever takes the stick means to go his own way.</summary>
    public void CHECK_AUTO_MOVE_STOP()
    {
        if (!IsLocal || MoveController.Instance is not { mMOVE_TOUCH_STATE: true }) return;
        S01_GLOBAL_OBJECT.Instance.GiveUpWay();
        ForgetTarget(andSkill: false);
    }

    /// <summary>Moves an invisible game master through the air, of which nobody is told.</summary>
    void Fly(MoveController stick)
    {
        Climb(stick);
        if (stick.mMOVE_TOUCH_ANGLE < 0) return;
        ActionInfo.mFront = FacingOf(stick);
        MoveTo(GetCoord1() + Forward * (stick.mYJ_MOVE_SPEED * Clock.FrameTime));
    }

    void Climb(MoveController stick) =>
        MoveTo(GetCoord1() + Vector3.UnitY * (stick.mMOVE_TOUCH_UP * 0.5f * stick.mYJ_MOVE_SPEED * Clock.FrameTime));
}
