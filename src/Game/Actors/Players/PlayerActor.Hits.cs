namespace Vantor.Game;

/// <summary>
/// When a blow lands. The player's own program decides that, by the frame of the motion, and the server works out the damage.
/// </summary>
public sealed partial class PlayerActor
{
    /// <summary>How many blows a skill lands at most, on however many.</summary>
    public const int MostHitAround = 5;

    // Frames of each tribe's three weapons in which the three motions of a plain blow land.
    static readonly int[][][] blows =
    [
        [[11], [14, 29], [13, 38, 53]], [[9], [12, 30], [24, 37, 56]], [[13], [13, 37], [13, 37, 52]],
        [[12], [17, 28], [14, 27, 39]], [[17], [23, 38], [21, 29, 40]], [[10], [16, 26], [15, 24, 47]],
        [[17], [13, 24], [24, 38, 49]], [[14], [13, 33], [20, 37, 58]], [[13], [13, 30], [13, 31, 49]],
    ];

    /// <summary>The frames on which the blows of a skill land, by its number; a skill that is missing hits nobody.</summary>
    static readonly Dictionary<int, int[]> skillBlows = SkillBlows();

    static Dictionary<int, int[]> SkillBlows()
    {
        var frames = new Dictionary<int, int[]>
        {
            [9] = [14, 21, 31], [13] = [12, 20, 34], [17] = [13, 17, 29], [28] = [14, 24, 30], [32] = [6, 13, 26], [36] = [8, 18, 24],
            [47] = [13, 19, 33], [51] = [12, 22, 34], [55] = [12, 19, 25], [59] = [10, 22, 30], [61] = [13, 23, 30], [63] = [9, 18, 27],
            [65] = [17, 25, 31], [67] = [9, 17, 32], [69] = [3, 7, 29], [71] = [13, 22, 32], [73] = [15, 21, 36], [75] = [7, 17, 26],
            [86] = [7, 23, 47], [88] = [23, 30, 46], [90] = [12, 23, 41], [92] = [9, 23, 44], [94] = [10, 31, 42], [96] = [13, 27, 40],
            [98] = [13, 30, 42], [100] = [11, 22, 50], [102] = [14, 30, 42], [122] = [5, 24, 37], [124] = [20, 27, 38], [126] = [15, 23, 31],
            [128] = [8, 16, 39], [130] = [8, 17, 35], [132] = [17, 24, 30], [134] = [5, 19, 36], [136] = [6, 24, 41], [138] = [12, 19, 30],
        };
        Once(8, 58, 66, 70);
        Once(9, 8, 31, 46);
        Once(10, 12, 16, 27, 35, 50, 54, 60, 64, 72);
        Once(12, 62, 68, 74, 125, 131, 137);
        Once(14, 85, 93, 97, 121, 129, 133);
        Once(15, 123, 127, 135);
        Once(17, 18, 37, 56, 87, 89, 91, 95, 99, 101);
        Once(21, 10, 14, 29, 33, 48, 52);
        Once(24, 114, 117, 120);
        Once(28, 112, 116, 118);
        Once(29, 113, 115, 119);
        return frames;

        void Once(int frame, params ReadOnlySpan<int> skills)
        {
            foreach (var skill in skills) frames.Add(skill, [frame]);
        }
    }

    /// <param name="tNormalAttackSort">Which of the weapon's three motions, from 1.</param>
    public void PROCESS_FOR_NORMAL_ATTACK_HIT(int tNormalAttackSort)
    {
        if (IsLocal && Lands(CHECK_NORMAL_ATTACK_HIT_FRAME(tNormalAttackSort))) ReportHit(skill: 0);
    }

    /// <param name="tCheckBulletExist">Something flies to the target and tells itself whom it hits.</param>
    /// <param name="tCheckRegionAttack">It hits everybody around.</param>
    public void PROCESS_FOR_SKILL_ATTACK_HIT(int tSkillIndex, bool tCheckBulletExist, bool tCheckRegionAttack)
    {
        if (!Lands(CHECK_SKILL_ATTACK_HIT_FRAME(tSkillIndex))) return;
        if (tCheckBulletExist) InGameManager.Instance?.CREATE_BULLET_OBJECT(ClientIndex, Sort, ObjectIndex, UniqueNumber, ActionInfo);
        else if (tCheckRegionAttack) HitAround(tSkillIndex);
        else ReportHit(tSkillIndex);
    }

    /// <summary>Whether a blow lands now: it counts once, in the first frame in which it can.</summary>
    bool Lands(bool isHitFrame)
    {
        var lands = isHitFrame && !mHIT_STATE;
        mHIT_STATE = isHitFrame;
        return lands;
    }

    public bool CHECK_NORMAL_ATTACK_HIT_FRAME(int tNormalAttackSort) => IsAtOneOf(FramesOfBlow(Tribe, AvatarInfo.mWeapon, tNormalAttackSort));

    /// <summary>The frames in which one of a weapon's three motions lands.</summary>
    internal static int[] FramesOfBlow(int tribe, int weapon, int normalAttackSort) =>
        blows[3 * Third(tribe) + Third(weapon)][normalAttackSort - 1];

    public bool CHECK_SKILL_ATTACK_HIT_FRAME(int tSkillIndex) => skillBlows.TryGetValue(tSkillIndex, out var frames) && IsAtOneOf(frames);

    /// <summary>The place of a number in a list of three: everything that is neither the first nor the second counts as the third.</summary>
    static int Third(int number) => number is 1 or 2 ? number - 1 : 2;

    /// <summary>Whether a blow can land now. A single one has more time than one of several.</summary>
    bool IsAtOneOf(int[] frames)
    {
        var longer = frames.Length == 1 ? 5 : 1;
        foreach (var frame in frames)
            if (IsAt(frame, longer)) return true;
        return false;
    }

    /// <summary>Hits whoever is around: first the one whom the player means, then those who are near.</summary>
    void HitAround(int skill)
    {
        if (InGameManager.Instance is not { } world) return;
        var reach = Tables.GetAttackRadius(Tribe, AvatarInfo.mWeapon, skill);
        var meant = world.Target;
        var left = MostHitAround;
        Hit(meant);
        HitAll(world.Players);
        HitAll(world.Enemys);
        HitAll(world.Npcs);

        void HitAll(ReadOnlySpan<WorldActor?> pool)
        {
            foreach (var other in pool)
            {
                if (left == 0) return;
                if (other != meant) Hit(other);
            }
        }

        void Hit(WorldActor? other)
        {
            if (other is null || !CanBeHit(other) || !IsWithin(reach, other)
                || !world.CHECK_ATTACK_TARGET_POSSIBLE(other.Sort, other.ObjectIndex, other.UniqueNumber, 1)) return;
            ReportHit(other.Sort, other.ObjectIndex, other.UniqueNumber, skill);
            left--;
        }
    }

    static bool CanBeHit(WorldActor other) => other.mValidState && other switch
    {
        PlayerActor player => !player.IsLocal && player.AvatarInfo.mGMState == 0 && player.AvatarInfo.mLifeInfo[1] > 0,
        EnemyActor monster => monster.MonsterInfo.mLifeInfo[1] > 0 && UtilitySetting.CheckAttackTypeInSummonMonster(monster.MonsterInfo),
        NPCActor => true,
        _ => false,
    };

    bool IsWithin(float reach, WorldActor other)
    {
        reach += other.ObjectRadius;
        return Vector3.DistanceSquared(GetCoord1(), other.GetCoord1()) <= reach * reach;
    }

    /// <summary>Tells the server that the blow has landed on whom it was meant for.</summary>
    bool ReportHit(int skill)
    {
        ref var action = ref ActionInfo;
        return ReportHit(action.mTargetObjectSort, action.mTargetObjectServerIndex, action.mTargetObjectUniqueNumber, skill);
    }

    bool ReportHit(int sort, int index, int unique, int skill)
    {
        var place = GetCoord1();
        return Network.T_HIT(1, place.X, place.Y, place.Z, sort, index, unique, ActionInfo.mIndex, skill);
    }
}
