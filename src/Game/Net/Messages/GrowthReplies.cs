/*
 * Declares what the server reports about experience, stat and skill points, level, death and
 * recovery. Messages without Frees bring new values unasked, while the answers free the Item lock,
 * and those to spent points and recovery settings also end the wait shown to the player.
 */
namespace Vantor.Game;

// How the player's character grows, falls and rises again.

[Reply(22, "R_EXPERIENCE_INFO")]
public partial struct ExperienceMessage
{
    /// <summary>
    /// To be stored as it comes: if 1,000 was known and 1,200 arrives, the gain is 200 and the new
    /// value 1,200.
    /// </summary>
    public int Experience;                       // totals, like all here
    public int PetExperience, AnimalImprove, AnimalHunger, AnimalExperience;
    public int Penalty;
}

[Reply(23, "R_OBJECT_PET_EXPERIENCE_INFO")]
public partial struct ObjectPetExperienceMessage
{
    public int ObjectSort, ObjectIndex, UniqueNumber, Experience;
}

[Reply(24, "R_STAT_POINT")] public partial struct StatPointMessage { public int FreePoints, Vitality, Ki, Strength, Wisdom; }
[Reply(25, "R_SKILL_POINT")] public partial struct SkillPointMessage { public int FreePoints; }
[Reply(26, "R_OBJECT_LEVEL_INFO")] public partial struct ObjectLevelMessage { public int ObjectSort, ObjectIndex, UniqueNumber, Level; }

/// <summary>The character died and can be revived after so many seconds.</summary>
[Reply(27, "R_REVIVE_TIME")] public partial struct ReviveTimeMessage { public int Time; }

[Reply(28, "R_USE_STAT_POINT_OK", Frees = Locks.Item, EndsWait = true)]
public partial struct UseStatPointAnswer
{
    /// <summary>
    /// Has no FreePoints, unlike StatPointMessage, so the points left over cannot be read from this
    /// answer.
    /// </summary>
    public int Result, Vitality, Ki, Strength, Wisdom;
}

/// <summary>A row of the list of skills.</summary>
[Reply(29, "R_SKILL_INFO")] public partial struct SkillMessage { public int FreePoints, Row, Skill, Grade; }

[Reply(30, "R_USE_SKILL_POINT_OK", Frees = Locks.Item, EndsWait = true)]
public partial struct UseSkillPointAnswer { public int Result, Skill; }

[Reply(32, "R_OUTLAW_STATE_OK", Frees = Locks.Item, Unused = 1)] public partial struct OutlawStateAnswer { public int Result; }

[Reply(33, "R_AUTO_RECOVERY_RATIO_OK", Frees = Locks.Item, EndsWait = true)]
public partial struct AutoRecoveryRatioAnswer
{
    public int Result;
    public int Life;                             // percent
    public int Mana;
}
