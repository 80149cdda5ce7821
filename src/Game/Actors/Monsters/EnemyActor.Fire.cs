namespace Vantor.Game;

/// <summary>Lords of raids share their effects, painted as pale fire. It takes the colour of what burns in each of them.</summary>
public sealed partial class EnemyActor
{
    /// <summary>Of whoever has none of his own.</summary>
    static readonly Color embers = new(1, 0.55f, 0.22f);

    /// <summary>The number of their model.</summary>
    public const int Lords = 6;

    public SceneObject? InOwnFire(SceneObject? effect)
    {
        if (effect is null) return null;
        var fire = ModelNumber == Lords
            && Array.Find(mRenderers, static part => part is SkinnedRenderer) is { Materials: [{ } material, ..] } ? material.Color : embers;
        foreach (var particles in effect.GetAllBelow<ParticleSystem>()) particles.StartColor *= fire;
        foreach (var arc in effect.GetAllBelow<ArcRenderer>()) (arc.StartColor, arc.EndColor) = (arc.StartColor * fire, arc.EndColor * fire);
        return effect;
    }
}
