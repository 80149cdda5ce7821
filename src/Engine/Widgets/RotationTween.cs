namespace Vantor.Engine;

/// <summary>Turns its object. The ends are angles in degrees, so that it can turn further than once around.</summary>
public sealed class RotationTween : Tween
{
    public Vector3 From, To;

    protected override void Apply(float share) => Object.LocalAngles = Vector3.Lerp(From, To, share);
}
