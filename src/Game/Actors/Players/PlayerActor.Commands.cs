using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>What the player can tell his character to do.</summary>
public sealed partial class PlayerActor
{
    /// <summary>Strikes the target, or first runs there.</summary>
    /// <param name="tCheckMessageState">Whether the player is told why not.</param>
    /// <param name="tCheckPresentTarget">At whom the character aims already, instead of whom the player means.</param>
    public bool DO_NORMAL_ATTACK(bool tCheckMessageState, bool tCheckPresentTarget)
    {
        if (!CHECK_ACTION_COMMAND_POSSIBLE(false) || InGameManager.Instance is not { } world) return false;
        var (sort, index, unique) = AimOf(world, tCheckPresentTarget);
        if (!world.CHECK_ATTACK_TARGET_POSSIBLE(sort, index, unique, 0))
            return tCheckMessageState && sort != ObjectSort.Item && Refuse(NotAttackable);
        var target = world.Find(sort, index, unique)!;
        if (!IsWayFree(target)) return tCheckMessageState && Refuse(Blocked);
        if (!IsFairGame(target)) return false;
        if (!IsInReach(target, skill: 0)) return GoAndStrike(target, skill: 0, isPressed: tCheckMessageState, hasEffect: true);
        ReportFall();
        if (!Request(AimedAt(target, DrawBlow()))) return false;
        StandStill();
        return true;
    }

    /// <summary>Whether an attack on everybody around would meet enough monsters.</summary>
    public bool REGION_ATTACK_POSSIBLE_FOR_AUTO_HUNT(float tAttackRadius, int tLimitAttackObjectNum)
    {
        const int neutral = 10;
        if (!IsLocal || !IsAlive || InGameManager.Instance is not { } world) return false;
        var count = 0;
        foreach (var monster in world.Enemys)
        {
            if (count >= tLimitAttackObjectNum) break;
            if (monster is not { mValidState: true, IsAlive: true } || IsInDuel) continue;
            var kind = monster.MonsterInfo.mIndex;
            if (Tables.CHECK_GUARD_MONSTER(kind) && AvatarInfo.mOutlawState == 0 && Tables.GetMonsterMainType(kind) != neutral) continue;
            var reach = tAttackRadius + monster.ObjectRadius;
            if (Vector3.DistanceSquared(GetCoord1(), monster.GetCoord1()) <= reach * reach) count++;
        }
        return count >= tLimitAttackObjectNum;
    }

    /// <summary>Whether what the character does now can be broken off for something else.</summary>
    /// <param name="tCheckDoSkill">Skills, jumps and greetings can also cut a blow short; another blow cannot.</param>
    public bool CHECK_ACTION_COMMAND_POSSIBLE(bool tCheckDoSkill) => IsLocal && IsAlive && ActionInfo.mIndex switch
    {
        >= Blocks and < Thrown or StaysKneeling or Sits or Meditates or PartyStance => true,
        LongJumpLands or ShortJumpLands or SitsMounted or Rides => true,
        FirstSkillMounted => tCheckDoSkill,
        var action when IsBlow(action) => tCheckDoSkill,
        var action => IsStanding(action) || IsRunning(action),
    };

    public bool DO_S_JUMP() => Do(ShortJumpStarts, IsRunning(ActionInfo.mIndex) ? SpeedOf(Runs) : 0);

    public bool DO_SITDOWN_AND_STAND() => Do(ActionInfo.mIndex == Sits ? StandsUp : SitsDown);

    public bool DO_GREET() => Do(Greets);
    public bool DO_CHARGESIGN() => Do(SignsCharge);
    public bool DO_CHEER() => Do(Cheers);
    public bool DO_DRINK() => Do(Drinks);

    bool Do(int action, float speed = 0)
    {
        if (IsRiding || !CHECK_ACTION_COMMAND_POSSIBLE(true) || !Request(Wish(action, speed) with { mCoord_2 = ActionInfo.mCoord_1 })) return false;
        StandStill();
        return true;
    }

    /// <summary>
    /// Ends run and way before what the player has asked for, which begins with the server's answer. A way that he chooses after this waits for him.
    /// </summary>
    void StandStill()
    {
        Global.GiveUpWay();
        if (CHECK_MOVE_ACTION_STATE()) Enter(Stance);
    }

    /// <summary>Whether a roll of the dice is under way.</summary>
    public bool rollDice;

    public bool DO_DICE()
    {
        const int notNow = 10827, oneAfterTheOther = 12047;
        if (!IsLocal || !IsAlive) return false;
        if (ActionInfo.mIndex is >= LongJumpStarts and <= LongJumpLands or >= CallsParty and <= PartySkill or TreadsWater or Swims or Works
            || IsShortJump(ActionInfo.mIndex) || IsBeforeSeat(ActionInfo.mIndex)) return Refuse(notNow);
        if (rollDice) return Refuse(oneAfterTheOther);
        if (IsRiding) return false;
        if (!Network.T_MINI_GAME_DICE()) return true;
        rollDice = true;
        CallAfter(5.5f, CanRoll);
        return true;
    }

    public void CanRoll() => rollDice = false;

    static bool Refuse([TextId] int reason)
    {
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(reason);
        return false;
    }
}
