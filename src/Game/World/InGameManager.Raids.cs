/*
 * Looks both brothers up by slot at each use, so a missing one is simply null, and sets their
 * phase and shared skill from that.
 */
namespace Vantor.Game;

/// <summary>The two brothers of a raid: one alone loses heart, two beside each other are stronger.</summary>
public sealed partial class InGameManager
{
    EnemyActor? BigBrother => Enemys.ElementAtOrDefault(raidBossBigBrotherClinetIndex);

    EnemyActor? LittleBrother => Enemys.ElementAtOrDefault(raidBossLittleBrotherClinetIndex);

    void checkRaidBossPhase()
    {
        if (BigBrother is null) LittleBrother?.SetPhase_1();
        else if (LittleBrother is null) BigBrother.SetPhase_1();
    }

    void checkRaidBossBrotherHoodSkillActive()
    {
        const float bounds = UtilitySetting.RAID_BOSS_BROTHER_SKILL_BOUNDS;
        var (big, little) = (BigBrother, LittleBrother);
        // Compares squares, which spares a root. A missing brother counts as apart, so the one
        // left loses the skill.
        var areTogether = big is not null && little is not null && Vector3.DistanceSquared(big.GetCoord1(), little.GetCoord1()) < bounds * bounds;
        little?.SetRaidBossBrotherhoodSkillActive(areTogether);
        big?.SetRaidBossBrotherhoodSkillActive(areTogether);
    }
}
