namespace Vantor.Game;

/// <summary>
/// The colour of the fire in a raid lord's effects. The lords share them, painted as pale fire, which takes the colour of what burns in each.
/// </summary>
public sealed partial class EnemyActor
{
    /// <summary>The colour of the fire of a lord who has none of his own.</summary>
    static readonly Color embers = new(1, 0.55f, 0.22f);

    /// <summary>The number of the model that the lords of raids share.</summary>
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
