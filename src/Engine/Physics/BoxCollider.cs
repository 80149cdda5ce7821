namespace Vantor.Engine;

/// <summary>
/// A box on its object that touches, rays and bodies meet. On a widget it takes the touches, with or without a handler
/// for them: covers and blockers are nothing but such boxes.
/// </summary>
public sealed class BoxCollider : Component
{
    /// <summary>Relative to the object, in its own units.</summary>
    public Vector3 Center;

    public Vector3 Size = Vector3.One;

    protected override void Enabled() => Panels.Reorder(this);

    protected override void Disabled() => Panels.Reorder(this);
}
