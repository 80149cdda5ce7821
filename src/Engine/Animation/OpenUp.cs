namespace Vantor.Engine;

/// <summary>Lets what hangs on the object open as a bud does, turning a little, and fade in the end.</summary>
public sealed class OpenUp : Apparition
{
    public float Seconds = 0.4f, Stays = 1.3f;

    /// <summary>How narrow and how tall a bud is against its flower, and the degrees by which it turns while it opens.</summary>
    const float Narrow = 0.12f, Tall = 2.2f, Turning = 50;

    /// <summary>Seconds in which the flower fades.</summary>
    const float Waning = 0.45f;

    List<MeshRenderer> flowers = [];

    protected override void Enabled()
    {
        if (flowers.Count == 0) flowers = Object.GetAllBelow<MeshRenderer>();
        base.Enabled();
    }

    protected override void Move(float passed)
    {
        var closed = MathF.Pow(1 - Math.Clamp(passed / Seconds, 0, 1), 3);
        var presence = Math.Clamp((Stays - passed) / Waning, 0, 1);
        for (var i = 0; i < Object.Children.Count; i++)
        {
            var flower = Object.Children[i];
            flower.IsActive = passed > 0 && presence > 0;
            flower.LocalScale = new(1 - (1 - Narrow) * closed, 1 + (Tall - 1) * closed, 1 - (1 - Narrow) * closed);
            flower.LocalAngles = new(0, Turning * closed, 0);
        }
        foreach (var flower in flowers) flower.OwnMaterial?.Color = Color.White.WithAlpha(presence);
    }
}
