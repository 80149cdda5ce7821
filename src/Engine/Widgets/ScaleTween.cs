/*
 * Sets the object's local scale to a linear blend of two per-axis factors.
 */
namespace Vantor.Engine;

/// <summary>Grows or shrinks its object.</summary>
public sealed class ScaleTween : Tween
{
    public Vector3 From = Vector3.One, To = Vector3.One;

    protected override void Apply(float share) => Object.LocalScale = Vector3.Lerp(From, To, share);
}
