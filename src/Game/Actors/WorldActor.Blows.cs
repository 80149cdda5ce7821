namespace Vantor.Game;

/// <summary>Whoever strikes or is struck shows it.</summary>
public abstract partial class WorldActor
{
    /// <summary>What moves the body, and what is seen of it. Things that lie about have neither.</summary>
    protected virtual (ClipPlayer? Motions, SceneObject? Skin) Body => default;

    /// <summary>The body bends away from a blow. Giants hardly do.</summary>
    /// <param name="force">1 is a plain blow.</param>
    public void GiveWay(Vector3 way, float force)
    {
        const float man = 1.8f;                                          // metres
        if (Body is ({ IsDestroyed: false } motions, var skin))
            Object.GetOrAdd<Recoil>().Take(motions, skin, way, force * Math.Min(1, man / Math.Max(ObjectHeight, 0.1f)));
    }

    /// <summary>The body stops for some seconds, as a blade does in what it meets.</summary>
    public void Halt(float seconds)
    {
        if (Body.Motions is { IsDestroyed: false } motions) Object.GetOrAdd<Recoil>().Halt(motions, seconds);
    }
}
