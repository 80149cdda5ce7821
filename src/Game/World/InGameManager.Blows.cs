namespace Vantor.Game;

/// <summary>
/// What is seen of a blow where it lands: the struck body gives way, sparks and dust fly, and who is struck by
/// the player halts with him for an instant. None of it changes what happens.
/// </summary>
public sealed partial class InGameManager
{
    double lastBlow = double.NegativeInfinity, firstBlow;

    /// <summary>The side from which the next blade comes: from one, and then from the other.</summary>
    int side = 1;

    /// <summary>The light in which the player stands while he fights.</summary>
    SceneObject? ownLight;

    /// <summary>Seconds after the last blow for which a fight still lasts.</summary>
    const float FightLasts = 5;

    /// <summary>Whether the player has struck or was struck a moment ago. Between two opponents there is no peace.</summary>
    public bool IsFighting => Clock.Time - lastBlow < FightLasts;

    /// <summary>
    /// How much the player's own character stands out from those he fights, from 0 to 1. It comes with the first blow and goes some time after the
    /// last.
    /// </summary>
    public float Spotlight
    {
        get
        {
            const float comes = 0.5f, goes = 1.5f;                       // seconds
            return (float)Math.Clamp(Math.Min((Clock.Time - firstBlow) / comes, (FightLasts - Clock.Time + lastBlow) / goes), 0, 1);
        }
    }

    /// <summary>Lights the ground around the player in the colour of his people while he fights. To be called in each frame.</summary>
    void LightFighter()
    {
        if (!IsFighting || Players[0] is not { mValidState: true } own)
        {
            ownLight.LetGo();
            ownLight = null;
            return;
        }
        if (!ownLight.Exists())
        {
            ownLight = AssetLoad.CreateOwnEffect($"Fighter {own.AvatarInfo.GetTribe0()}") ?? new("No light");
            VynGlue.AttachChild(ownLight, own.Object);
        }
        if (own.Hips is { } hips) ownLight.Position = hips.Position with { Y = own.Object.Position.Y };           // blows lead him on
    }

    /// <param name="mostLife">Of the victim. What takes a fifth of it is as heavy as a critical blow, and so are the player's own skills.</param>
    public void ShowBlow(WorldActor? attacker, WorldActor victim, int damage, int mostLife, bool isCritical)
    {
        const float earshotSquared = 900, heavy = 1.7f, suffered = 0.25f;       // squared metres; forces: the player's own character hardly gives way
        if (damage < 1 || Players[0] is not { mValidState: true } own) return;
        if (Vector3.DistanceSquared(victim.GetCoord1(), own.GetCoord1()) > earshotSquared) return;
        (attacker as PlayerActor)?.RememberBlow();
        (victim as PlayerActor)?.RememberBlow();
        if (attacker == own || victim == own)
        {
            if (!IsFighting) firstBlow = Clock.Time;
            lastBlow = Clock.Time;
        }
        var isHeavy = isCritical || 5L * damage >= mostLife || attacker == own && own.ActionInfo.mSkillIndex > 0;
        var way = ((victim.Object.Position - (attacker ?? victim).Object.Position) with { Y = 0 }).Normalized();
        if (way == default) way = -Geometry.Way(victim.ActionInfo.mFront);
        victim.GiveWay(way, isHeavy || EndsChain(attacker) ? heavy : victim == own ? suffered : 1);
        if (attacker == own || victim == own || isHeavy && OptionData.Instance.OptionSetting.GetEnableEffect())
            ShowImpact(attacker, victim, way, isHeavy);
        if (attacker != own) return;
        Halt(own, victim, isHeavy);
        Startle(own, victim, isHeavy);
    }

    /// <summary>
    /// Shows the wind of a blow. Whoever stands beside the player or his victim bends away from a heavy one. A plain one makes some of them leap
    /// back.
    /// </summary>
    void Startle(PlayerActor own, WorldActor victim, bool isHeavy)
    {
        const float near = 4.5f, shyness = 0.5f;                         // metres; how many leap
        foreach (var other in Enemys)
            if (other is { mValidState: true } && other != victim && (IsNear(other, victim) || IsNear(other, own)))
                if (isHeavy) other.FeelWind((other.Object.Position - own.Object.Position) with { Y = 0 });
                else if (Chance.Between(0, 1) < shyness) other.Shy();

        static bool IsNear(EnemyActor other, WorldActor one) => Vector3.DistanceSquared(other.GetCoord1(), one.GetCoord1()) < near * near;
    }

    /// <summary>Stops the blade in what it meets, but only the player's own: in a pack, he would stand still all the time.</summary>
    static void Halt(PlayerActor own, WorldActor victim, bool isHeavy)
    {
        var seconds = isHeavy ? 0.17f : 0.1f;
        own.Halt(seconds);
        own.Shine();
        victim.Halt(seconds);
    }

    /// <summary>
    /// Shows what flies off a blow. It lies behind the body that is struck, as the eye sees it, so that he stands out before the light and the sparks
    /// fly on beyond him; and under his feet. On giants and walls it is greater and lies before them.
    /// </summary>
    void ShowImpact(WorldActor? attacker, WorldActor victim, Vector3 way, bool isHeavy)
    {
        const float secondsSeen = 0.8f, ownSize = 0.4f, man = 2.4f, greatest = 1.9f, giant = 4, lastOfChain = 1.3f;
        const float before = 0.4f, behind = 1.3f;                        // metres towards the eye and away from it
        var isBuilding = victim is EnemyActor { IsBuilding: true };
        var people = attacker is PlayerActor fighter ? $" {fighter.AvatarInfo.GetTribe0()}" : "";
        var sort = attacker == Players[0] && IsGreatArtShining() ? "GreatBlow" : isHeavy ? "HeavyBlow" : "Blow";
        if (AssetLoad.CreateOwnEffect(isBuilding ? "BlowOnStone" : sort + people) is not { } effect) return;
        var size = victim is PlayerActor { IsLocal: true } ? ownSize : Math.Clamp(victim.ObjectHeight / man, 1, greatest);
        if (EndsChain(attacker)) size *= lastOfChain;
        var place = victim.Heart;
        if (WorldCam.Exists())
            place += (WorldCam.Object.Position - place).Normalized() * (isBuilding || victim.ObjectHeight > man ? before * size : -behind);
        effect.SetLocal(place, Geometry.Look(way), effect.LocalScale * size);
        if (effect.Find("Cut") is { } cut) Slant(cut, way);
        effect.Destroy(secondsSeen);
        if (isBuilding || victim == Players[0] && !isHeavy) return;      // many strike at him at once: their dust would hide him
        victim.ShowDust(isHeavy && victim.ObjectHeight > giant ? "GiantStaggers"
            : S04_UTILITY_OBJECT.Instance.IsOnGrass(victim.Object.Position) ? "FeetPlough" : "FeetSlide", way: way);
    }

    /// <summary>
    /// Whether a blow ends a chain: the third plain one of the player's own, with any of his weapons, is the one for which he swings widest.
    /// </summary>
    bool EndsChain(WorldActor? attacker) => attacker is PlayerActor { ActionInfo.mIndex: var action } && attacker == Players[0]
        && ActionKind.IsBlow(action) && (action - ActionKind.FirstBlow) % 4 == 2;

    /// <summary>Turns a cut so that it lies across the way of the blow, as the player sees it, and bulges after the blade.</summary>
    void Slant(SceneObject cut, Vector3 way)
    {
        const float slant = 34, steepness = 0.6f;                        // degrees; how much higher than wide a way into the picture looks
        if (!WorldCam.Exists()) return;
        side = -side;
        var eye = WorldCam.Object;
        var (across, up) = (Vector3.Dot(way, eye.Right), steepness * Vector3.Dot(way, eye.Forward));
        var (sin, cos) = MathF.SinCos(side * slant * MathF.PI / 180);
        cut.Rotation = Geometry.Look(eye.Right * (-up * cos - across * sin) + eye.Up * (across * cos - up * sin));
    }

    static bool IsGreatArtShining()
    {
        foreach (var light in Stage.PassingLights)
            if (light is { Outshines: > 0, Strength: > 0 }) return true;
        return false;
    }
}
