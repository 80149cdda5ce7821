using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>The long jump goes where the camera looks. Pressed again in the air, it ends straight below.</summary>
public sealed partial class PlayerActor
{
    bool JumpFar(int skill, bool says)
    {
        const int notInWar = 10035, notInBattle = 10036, notHere = 10037;
        if (InGameManager.Instance is not { isCoolTimeLJump: false } world || ActionInfo.mIndex == LongJumpLands) return false;
        if (ActionInfo.mIndex is LongJumpRises or LongJumpFloats or LongJumpFalls) return CheckSkillExist(skill) && Dive();
        if (IsRiding) return says && Refuse(NotWhileRiding);
        if (ActionInfo.mIndex is not (TreadsWater or Swims) && !CHECK_ACTION_COMMAND_POSSIBLE(true)) return false;

        var global = S01_GLOBAL_OBJECT.Instance;
        if (global.CheckTribeWarZone()) return says && Refuse(notInWar);
        if (global.IsDragonBattleNear) return says && Refuse(notInBattle);
        if (UtilitySetting.IsOpenRaidZone(global.mZONE_NUMBER)) return says && Refuse(notHere);
        if (UtilitySetting.Check_SiegeZone()) return says && Refuse(AtCastle);
        if (!CheckSkillExist(skill) || !HasMana(skill, says)) return false;

        var speed = Tables.GetRunSpeed(RunSkill, GetSkillGrade(RunSkill)) * (1 + Tables.GetEquipMoveSpeed(ref AvatarInfo));
        var wish = Wish(LongJumpStarts, speed) with { mFront = world.MainCamObj?._angle.X ?? ActionInfo.mFront,
            mCoord_2 = ActionInfo.mCoord_1, mSkillIndex = skill };
        if (!Request(wish)) return false;
        ShowUse(skill);
        StandStill();
        return true;
    }

    bool Dive()
    {
        if (!Begin(Wish(LongJumpFalls, 0) with { mCoord_2 = ActionInfo.mCoord_1 }, isLoud: true)) return false;
        mJumpPresentSpeed = 50;
        return true;
    }

    /// <summary>Asks for the same land on another channel. Whoever leaves in the middle of a jump has to wait for the next one there.</summary>
    /// <returns>Whether the request is on its way.</returns>
    public bool ChangeChannel(int toZoneIndex)
    {
        if (!IsLocal || !Network.T_ZONE_1(ZoneMove.ToChannel, toZoneIndex, 0)) return false;
        if (IsLJumping()) InGameManager.Instance?.OnLJumpCoolTime(ClientIndex);
        return true;
    }
}
