namespace Vantor.Engine;

/// <summary>Moves its object within its parent.</summary>
public sealed class PositionTween : Tween
{
    public Vector3 From, To;

    protected override void Apply(float share) => Object.LocalPosition = Vector3.Lerp(From, To, share);
}
