namespace Vantor.Engine;

/// <summary>Lets what hangs on the object fall out of the sky along its own axis up, stick quivering in the ground, and wane.</summary>
public sealed class FallDown : Apparition
{
    public float Height = 14, Stays = 0.9f;

    /// <summary>Metres per second of the fall, and seconds in which it wanes.</summary>
    const float Speed = 36, Waning = 0.22f;

    protected override void Move(float passed)
    {
        var stuck = passed - Height / Speed;
        var quiver = stuck > 0 ? 2.4f * MathF.Sin(stuck * 70) * MathF.Exp(-stuck * 9) : 0;
        var width = Math.Clamp((Stays - stuck) / Waning, 0, 1);
        for (var i = 0; i < Object.Children.Count; i++)
        {
            var body = Object.Children[i];
            body.IsActive = passed > 0 && width > 0;
            body.LocalPosition = new(0, Math.Max(-stuck * Speed, 0), 0);
            body.LocalAngles = new(quiver, 0, 0);
            body.LocalScale = new(width, 1, width);
        }
    }
}
