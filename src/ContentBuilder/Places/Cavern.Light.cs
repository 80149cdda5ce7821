using Vantor.ContentBuilder.Modelling;
using Vantor.Engine;

namespace Vantor.ContentBuilder.Places;

/// <summary>Day that falls through the shafts, and what shines by itself.</summary>
sealed partial class Cavern
{
    /// <param name="Strength">How much brighter than the sky over a meadow.</param>
    /// <param name="Reach">Metres at which nothing of it arrives any more.</param>
    /// <param name="Halo">Metres from the middle to the edge of the glow in the air.</param>
    readonly record struct Glow(Color Color, float Strength, float Reach, float Halo);

    static readonly Surface beam =
        new("Beam") { Shader = "Additive", Texture = "Glow.png", IsSeeThrough = true, IsTwoSided = true };

    readonly Dictionary<string, (Vector3 At, Glow Glow)> lights = [];

    /// <summary>Gives a model its light.</summary>
    void Light(string model, Vector3 at, Glow glow)
    {
        lights[model] = (at, glow);
        var (halo, up) = (new MeshSketch(), new Vector3(0, glow.Halo, 0));
        foreach (var side in new[] { new Vector3(glow.Halo, 0, 0), new(0, 0, glow.Halo) })
            halo.Quad(at - side - up, at + side - up, at + side + up, at - side + up);
        halo.Paint(glow.Color.WithAlpha(Math.Min(0.6f, 0.8f / glow.Halo))).Cover(beam);
        place.Models[model].Add([new ModelNode("Glow") { Mesh = halo }.WithoutShadow()]);
    }

    /// <summary>Puts a model that shines on the ground.</summary>
    void Shine(string model, Vector2 point, float yaw = 0, float scale = 1)
    {
        Stand(model, point, yaw, scale);
        LightLast();
    }

    /// <summary>Puts a model that shines into the air.</summary>
    void Hang(string model, Vector3 at)
    {
        place.Put(model, at);
        LightLast();
    }

    void LightLast()
    {
        var thing = place.Things[^1];
        var (at, (color, strength, reach, _)) = lights[thing.Model];
        lamps.Add(Vector3.Transform(at, Place.PlaceOf(thing)),
            new(color.R * strength, color.G * strength, color.B * strength), reach * MathF.Sqrt(thing.Scale));
    }

    /// <summary>The higher the darker, and brighter where a shaft is near.</summary>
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
        var floor = Color.Lerp(new(0.50f, 0.57f, 0.60f), new(0.70f, 0.73f, 0.68f), day * 0.8f);
        return Color.Lerp(floor, new(0.16f, 0.20f, 0.22f), Ease.Step(0, 26, point.Y - Floor(spot)));
    }

    /// <summary>
    /// Under a thing the ground is dark: it takes the light of the floor beside it, where that is farthest from rock
    /// and river.
    /// </summary>
    Vector2 LightBeside(Place.Thing thing)
    {
        var size = place.Models[thing.Model].Mesh!.Bounds.Size * thing.Scale;
        var away = Math.Min(Math.Max(size.X, size.Z) / 2, 10) + 1.2f;
        var spot = Enumerable.Range(0, 12).Select(static direction => MathF.SinCos(direction * MathF.Tau / 12))
            .Select(way => new Vector2(thing.At.X + way.Sin * away, thing.At.Z + way.Cos * away))
            .MinBy(point => Math.Max(ToHalls(point), -ToRiver(point)));
        var share = (spot - min) / (max - min);
        return new(share.X, 1 - share.Y);
    }
}
