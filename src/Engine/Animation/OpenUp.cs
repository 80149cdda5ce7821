namespace Vantor.Engine;

/// <summary>Lets what hangs on the object open as a bud does, turning a little, and sink into the ground in the end.</summary>
public sealed class OpenUp : Apparition
{
    public float Seconds = 0.4f, Stays = 1.3f;

    /// <summary>How narrow and how tall a bud is against its flower, and the degrees by which it turns while it opens.</summary>
    const float Narrow = 0.12f, Tall = 2.2f, Turning = 50;

    /// <summary>Seconds in which the flower sinks.</summary>
    const float Waning = 0.45f;

    protected override void Move(float passed)
    {
        var closed = MathF.Pow(1 - Math.Clamp(passed / Seconds, 0, 1), 3);
        var presence = Math.Clamp((Stays - passed) / Waning, 0, 1);
        for (var i = 0; i < Object.Children.Count; i++)
        {
            var flower = Object.Children[i];
            flower.IsActive = passed > 0 && presence > 0;
            flower.LocalScale = new(1 - (1 - Narrow) * closed, presence * (1 + (Tall - 1) * closed), 1 - (1 - Narrow) * closed);
            flower.LocalAngles = new(0, Turning * closed, 0);
        }
    }
}
