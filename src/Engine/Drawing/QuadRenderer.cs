namespace Vantor.Engine;

/// <summary>Draws flat rectangles that are made anew for each view: particles, trails, pictures in the world.</summary>
public abstract class QuadRenderer : Renderer
{
    /// <summary>Seconds in which everything has faded after <see cref="Cease"/>.</summary>
    public const float Farewell = 0.9f;

    /// <summary>From 1 down to 0: what is weaker is paler and thinner, and its strokes vanish sooner.</summary>
    public float Strength = 1;

    double ceased = double.PositiveInfinity;

    protected QuadRenderer() => CastsShadow = ReceivesShadow = false;

    /// <summary>The picture on the rectangles; without one they are plain, with soft edges.</summary>
    public virtual Texture? Texture => Material?.MainTexture;

    /// <summary>Lets nothing new appear from now on, and what is there fade.</summary>
    public void Cease() => ceased = Math.Min(ceased, Clock.Time);

    protected bool HasCeased => Clock.Time > ceased;

    /// <summary>The last moment at which something new may appear.</summary>
    protected double LastMoment => Math.Min(Clock.Time, ceased);

    /// <summary>How much is still to be seen, from 1 down to 0.</summary>
    protected float Presence => HasCeased ? Strength * Math.Max(1 - (float)(Clock.Time - ceased) / Farewell, 0) : Strength;

    protected override void Enabled()
    {
        ceased = double.PositiveInfinity;
        base.Enabled();
    }

    /// <summary>Adds the rectangles, with positions as seen from the camera's place but not turned with it.</summary>
    public abstract void Fill(QuadGeometry geometry, Camera camera);
}
