namespace Vantor.Game;

/// <summary>
/// What is seen of a blow where it lands: the struck body gives way, sparks and dust fly, and who is struck by
/// the player halts with him for an instant. None of it changes what happens.
/// </summary>
public sealed partial class InGameManager
{
    float lastBlow = float.NegativeInfinity;

    /// <summary>Whether the player has struck or was struck a moment ago. Between two opponents there is no peace.</summary>
    public bool IsFighting => Clock.Time - lastBlow < 5;                 // seconds

    /// <param name="mostLife">Of the victim. What takes a fifth of it is as heavy as a critical blow, and so are the player's own skills.</param>
    public void ShowBlow(WorldActor? attacker, WorldActor victim, int damage, int mostLife, bool isCritical)
    {
        const float earshotSquared = 900, heavy = 1.7f, suffered = 0.7f;
        if (damage < 1 || Players[0] is not { mValidState: true } own) return;
        if (Vector3.DistanceSquared(victim.GetCoord1(), own.GetCoord1()) > earshotSquared) return;
        if (attacker == own || victim == own) lastBlow = Clock.Time;
        var isHeavy = isCritical || 5L * damage >= mostLife || attacker == own && own.ActionInfo.mSkillIndex > 0;
        var way = ((victim.GetCoord1() - (attacker ?? victim).GetCoord1()) with { Y = 0 }).Normalized();
        if (way == default) way = -Geometry.Way(victim.ActionInfo.mFront);
        victim.GiveWay(way, isHeavy ? heavy : victim == own ? suffered : 1);
        if (attacker == own || victim == own || isHeavy && OptionData.Instance.OptionSetting.GetEnableEffect())
            ShowImpact(attacker, victim, way, isHeavy);
        if (attacker != own) return;
        Halt(own, victim, isHeavy);
        Startle(own, victim, isHeavy);
    }

    /// <summary>
    /// Whoever stands beside the player or his victim feels the wind of a heavy blow, and bends away from it. A plain one makes some of them
    /// leap back.
    /// </summary>
    void Startle(PlayerActor own, WorldActor victim, bool isHeavy)
    {
        const float near = 4.5f, shyness = 0.5f;                         // metres; how many leap
        foreach (var other in Enemys)
            if (other is { mValidState: true } && other != victim && (IsNear(other, victim) || IsNear(other, own)))
                if (isHeavy) other.FeelWind((other.GetCoord1() - own.GetCoord1()) with { Y = 0 });
                else if (Chance.Between(0, 1) < shyness) other.Shy();

        static bool IsNear(EnemyActor other, WorldActor one) => Vector3.DistanceSquared(other.GetCoord1(), one.GetCoord1()) < near * near;
    }

    /// <summary>The blade stops in what it meets. Only the player's own does: in a pack, he would stand still all the time.</summary>
    static void Halt(PlayerActor own, WorldActor victim, bool isHeavy)
    {
        var seconds = isHeavy ? 0.13f : 0.07f;
        own.Halt(seconds);
        own.Shine();
        victim.Halt(seconds);
    }

    /// <summary>
    /// On the body that is struck, in the colours of who strikes, and under its feet. On a giant it is greater, on the player's own
    /// character it hides nothing.
    /// </summary>
    void ShowImpact(WorldActor? attacker, WorldActor victim, Vector3 way, bool isHeavy)
    {
        // Metres before the body, towards the eye.
        const float secondsSeen = 0.8f, ownSize = 0.4f, man = 2.4f, greatest = 1.9f, before = 0.4f, giant = 4;
        var isBuilding = victim is EnemyActor monster
            && (monster.Check_Door() || monster.Check_Wall() || CastlePlan.IsKeep(monster.MonsterInfo.mIndex));
        var people = attacker is PlayerActor fighter ? $" {fighter.AvatarInfo.GetTribe0()}" : "";
        var sort = attacker == Players[0] && IsGreatArtShining() ? "GreatBlow" : isHeavy ? "HeavyBlow" : "Blow";
        if (AssetLoad.CreateCommonNameEffect(isBuilding ? "BlowOnStone" : sort + people) is not { } effect) return;
        var size = victim is PlayerActor { IsLocal: true } ? ownSize : Math.Clamp(victim.ObjectHeight / man, 1, greatest);
        var place = victim.Heart;
        if (WorldCam.Exists()) place += (WorldCam.Object.Position - place).Normalized() * (before * size);
        effect.SetLocal(place, Geometry.Look(way), effect.LocalScale * size);
        effect.Destroy(secondsSeen);
        if (isBuilding) return;
        victim.ShowDust(isHeavy && victim.ObjectHeight > giant ? "GiantStaggers"
            : S04_UTILITY_OBJECT.Instance.IsOnGrass(victim.Object.Position) ? "FeetPlough" : "FeetSlide", way: way);
    }

    static bool IsGreatArtShining()
    {
        foreach (var light in Stage.PassingLights)
            if (light is { Outshines: > 0, Strength: > 0 }) return true;
        return false;
    }
}
