namespace Vantor.Game;

/// <summary>
/// The blows of a monster. Each client watches whether they reach its own player, and reports that to the server: once for a blow, and a report that
/// does not go out is lost.
/// </summary>
public sealed partial class EnemyActor
{
    int mNorAtkTotHitNum = -1;                                           // not known yet
    int[] mNorAtkHitFrames = new int[4];

    /// <summary>How strong the skill is: 1, 2, or 3 for any other.</summary>
    int Grade => ActionInfo.mSkillIndex is 1 or 2 ? ActionInfo.mSkillIndex : 3;

    /// <summary>The player, if he can be hit. Game masters cannot.</summary>
    static PlayerActor? Prey => InGameManager.Instance?.Players[0] is { IsRidazEv: false } player ? player : null;

    /// <summary>Goes on with a plain attack, in whose frames some monsters shoot.</summary>
    void Attack()
    {
        if (IsMotionOver)
        {
            CHANGE_ACTION(Resting, MonsterInfo.mIndex != Catapult, false, false);
            return;
        }
        FaceTarget();
        if (mNorAtkTotHitNum < 0) Tables.GetMonsterHitInfo(MonsterInfo.mIndex, out mNorAtkTotHitNum, ref mNorAtkHitFrames);
        if (!IsLanding(mNorAtkHitFrames) || Prey is not { } player) return;
        switch (Tables.GetMonsterAttackType(MonsterInfo.mIndex))
        {
            case 1 or 2: break;                                          // harmless
            case 3 or 4: InGameManager.Instance?.CREATE_BULLET_OBJECT(ClientIndex, Sort, ObjectIndex, UniqueNumber, ActionInfo); break;
            default:
                if (Reaches(player, GetCoord1(), Tables.GetMonsterAttackRadius(MonsterInfo.mIndex))) Report(player, ActionInfo.mSkillIndex);
                break;
        }
    }

    /// <summary>Goes on with the blow of a raid boss, after which he stands at once.</summary>
    void AttackProcess()
    {
        if (!Blow.OfActions.ContainsKey(ActionInfo.mIndex)) return;
        if (IsMotionOver) CHANGE_ACTION(Resting, false, false, false);
        else Strike();
    }

    /// <returns>Whether the blow lands just now, whomever it hits: its effects and sounds begin.</returns>
    bool Strike()
    {
        var blow = Blow.OfActions[ActionInfo.mIndex];
        if (!IsLanding(blow.Frames)) return false;
        BreakGround(blow);
        if (Prey is { } player && (!blow.IsAimed || IsMeant(player)) && Reaches(player, GetCoord1(), blow.ReachOf(Grade))) Report(player);
        return true;
    }

    void StrikeWithSkill()
    {
        if (RestIfOver()) return;
        Keep(ActionInfo.mIndex + (Grade - 1) * 3);
        if (Strike()) Sound(ActionInfo.mIndex);
    }

    /// <summary>Whether a blow has just begun to land. It does so once, however many frames that takes.</summary>
    bool IsLanding(int[] frames)
    {
        var isInside = false;
        foreach (var frame in frames) isInside |= frame >= 1 && IsAt(frame);
        var isNew = isInside && !mHIT_STATE;
        mHIT_STATE = isInside;
        return isNew;
    }

    /// <summary>Whether what the monster does now is aimed at a player.</summary>
    public bool IsMeant(PlayerActor player) => ActionInfo.mTargetObjectSort == ObjectSort.Player
        && player.Matches(ActionInfo.mTargetObjectServerIndex, ActionInfo.mTargetObjectUniqueNumber);

    static bool Reaches(PlayerActor player, Vector3 from, float reach) => Vector3.DistanceSquared(player.GetCoord1(), from) < reach * reach;

    void Report(PlayerActor player, int skill = 0)
    {
        const int isHit = 2;
        if (ActionInfo.mIndex is 747 or 769) Log.Detail(" 전체 점혈 발동");
        var place = player.GetCoord1();
        Network.T_HIT(isHit, place.X, place.Y, place.Z, Sort, ObjectIndex, UniqueNumber, ActionInfo.mIndex, skill);
    }
}
