namespace Vantor.Game;

/// <summary>
/// What is seen of a blow where it lands: the struck body gives way, sparks and dust fly, and in the player's own fights both
/// bodies halt for an instant. None of it changes what happens.
/// </summary>
public sealed partial class InGameManager
{
    /// <param name="mostLife">Of the victim. What takes a fifth of it is as heavy as a critical blow.</param>
    public void ShowBlow(WorldActor? attacker, WorldActor victim, int damage, int mostLife, bool isCritical)
    {
        const float earshotSquared = 900, heavy = 1.7f;
        var isHeavy = isCritical || 5L * damage >= mostLife;
        if (damage < 1 || Players[0] is not { mValidState: true } own) return;
        if (Vector3.DistanceSquared(victim.GetCoord1(), own.GetCoord1()) > earshotSquared) return;
        var way = ((victim.GetCoord1() - (attacker ?? victim).GetCoord1()) with { Y = 0 }).Normalized();
        if (way == default) way = -Geometry.Way(victim.ActionInfo.mFront);
        victim.GiveWay(way, isHeavy ? heavy : 1);

        var isOwn = attacker == own || victim == own;
        if (isOwn || OptionData.Instance.OptionSetting.GetEnableEffect()) ShowImpact(victim, way, isHeavy);
        if (!isOwn) return;
        var halt = isHeavy ? 0.1f : 0.05f;                            // seconds
        victim.Halt(halt);
        if (attacker == own) own.Halt(halt);
        if (isHeavy) MainCamObj.OrNull()?.CameraShake(0.05f, 0);
    }

    /// <summary>On the side from which the blow came.</summary>
    static void ShowImpact(WorldActor victim, Vector3 way, bool isHeavy)
    {
        const float secondsSeen = 1.2f;
        var isBuilding = victim is EnemyActor monster && (monster.Check_Door() || monster.Check_Wall() || CastlePlan.IsKeep(monster.MonsterInfo.mIndex));
        if (AssetLoad.CreateCommonNameEffect(isBuilding ? "BlowOnStone" : isHeavy ? "HeavyBlow" : "Blow") is not { } effect) return;
        var place = victim.GetCoord1() + Vector3.UnitY * Math.Min(0.6f * victim.ObjectHeight, 1.6f) - way * (0.7f * victim.ObjectRadius);
        effect.SetLocal(place, Geometry.Look(way), Vector3.One);
        effect.Destroy(secondsSeen);
    }
}
