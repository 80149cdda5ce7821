using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The daylight that falls through the shafts.</summary>
sealed partial class Cavern
{
    /// <summary>The light at a point: darker the higher it is, and brighter near a shaft.</summary>
    protected override Color SkyLight(Vector3 point)
    {
        var spot = new Vector2(point.X, point.Z);
        if (toRock.At(spot) > 9) return Color.Black;

        var day = 0f;
        foreach (var (middle, radius) in shafts)
        {
            var away = Math.Max(Vector2.Distance(spot, middle) / radius - 1, 0);
            day = Math.Max(day, Math.Min(radius / 8, 1) / (1 + away * away));
        }
        var floor = Color.Lerp(new(0.40f, 0.53f, 0.63f), new(0.74f, 0.75f, 0.66f), day * 0.8f);
        return Color.Lerp(floor, new(0.16f, 0.20f, 0.22f), Ease.Step(0, 26, point.Y - Floor(spot)));
    }

    /// <summary>The spot on the light map for a thing: the brightest one beside it, as far as possible from rock and river.</summary>
    Vector2? LightBeside(Place.Thing thing) =>
        LightBeside(thing, point => Math.Max(ToHalls(point), -ToRiver(point)));
}
