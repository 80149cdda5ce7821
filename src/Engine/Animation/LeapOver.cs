namespace Vantor.Engine;

/// <summary>
/// Leads what hangs on the object around its axis ahead, from under the ground over whoever stands there and down again. In the
/// middle it lingers, so that it is seen; before and afterwards it is hidden.
/// </summary>
public sealed class LeapOver : Apparition
{
    public float Seconds = 1.6f;

    /// <summary>Degrees at which it begins and ends; between them, at 0, it is as it was made.</summary>
    public Vector2 Angles = new(154, -223);

    /// <summary>How fast it is in the middle, against an even pace.</summary>
    const float Lingering = 0.12f;

    protected override void Move(float passed)
    {
        var share = passed / Seconds;
        var away = share * 2 - 1;
        Object.LocalAngles = new(0, 0, (away < 0 ? Angles.X : Angles.Y) * MathF.Abs(away) * float.Lerp(away * away, 1, Lingering));
        for (var i = 0; i < Object.Children.Count; i++) Object.Children[i].IsActive = share is > 0 and < 1;
    }
}
