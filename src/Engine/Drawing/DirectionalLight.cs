namespace Vantor.Engine;

/// <summary>The scene's sun or moon. It shines along its object's forward direction.</summary>
public sealed class DirectionalLight : Component
{
    public Color Color = Color.FromBytes(255, 244, 222);

    public float Intensity = 0.62f;

    public bool CastsShadows = true;

    protected override void Enabled() => Stage.Add(this);

    protected override void Disabled() => Stage.Remove(this);
}
