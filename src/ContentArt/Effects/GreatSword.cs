using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.ContentArt.Places;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>A sword of light that great arts let fall. It is one long and stands in the ground on its point; transparent colours are hot.</summary>
sealed class GreatSword(Color blade, Color edge, Color gold)
{
    public static readonly GreatSword
        Water = new(Dyes.Hex("1E6CE8"), Dyes.Hex("8CDCFF"), Dyes.Hex("FFD27A")),
        Night = new(Dyes.Hex("5A22C8"), Dyes.Hex("D49CFF"), Dyes.Hex("F0B45C"));

    /// <summary>How deep it stands in the ground, and where the guard begins.</summary>
    const float Depth = 0.12f, Guard = 0.66f;

    public MeshSketch Make()
    {
        var sword = Blade();
        sword.Add(Part([(Guard - 0.02f, 0.020f, 0.020f), (Guard + 0.01f, 0.052f, 0.026f), (Guard + 0.035f, 0.030f, 0.022f)]).Paint(gold));
        foreach (var side in new[] { -1, 1 })
            sword.Add(MeshSketch.Tube([new(side * 0.02f, Guard + 0.015f, 0), new(side * 0.060f, Guard + 0.015f, 0), new(side * 0.088f, Guard - 0.020f, 0), new(side * 0.074f, Guard - 0.062f, 0)],
                static share => new(0.018f * (1.15f - share)), 6).Smooth(80).Paint(gold));
        sword.Add(Part([(Guard + 0.03f, 0.015f, 0.015f), (Guard + 0.10f, 0.019f, 0.019f), (Guard + 0.19f, 0.014f, 0.014f)]).Paint(blade * new Color(0.5f, 0.5f, 0.6f)))
            .Add(MeshSketch.Sphere(0.024f, 8, 6).Move(0, Guard + 0.205f, 0).Paint(gold));
        return sword.Texture(static corner => new(-0.1f - corner.Position.Y * 0.24f, 0));
    }

    /// <summary>Bright edges, dark flats and a groove in which light runs; the nearer to its point, the hotter.</summary>
    MeshSketch Blade()
    {
        (float Aside, float Thick, Color Color)[] half =
        [
            (1, 0, edge.WithAlpha(0)), (0.86f, 0.30f, edge.WithAlpha(0.7f)), (0.74f, 0.50f, blade), (0.22f, 1, blade),
            (0.12f, 0.60f, edge.WithAlpha(0.3f)), (-0.12f, 0.60f, edge.WithAlpha(0.3f)),
            (-0.22f, 1, blade), (-0.74f, 0.50f, blade), (-0.86f, 0.30f, edge.WithAlpha(0.7f)), (-1, 0, edge.WithAlpha(0)),
        ];
        (float Aside, float Thick, Color Color)[] around =
            [.. half, .. half[1..^1].Reverse().Select(static point => point with { Thick = -point.Thick })];
        (float Height, float Wide)[] rings = [(-Depth, 0.002f), (-0.02f, 0.030f), (0.10f, 0.036f), (0.50f, 0.040f), (Guard, 0.046f)];
        return MeshSketch.Loft([.. rings.Select(ring =>
                around.Select(point => new Vector3(point.Aside * ring.Wide, ring.Height, -point.Thick * 0.32f * ring.Wide)).ToArray())])
            .Smooth(20).Paint(corner => Color.Lerp(around[(int)MathF.Round(corner.TexCoord.X * around.Length) % around.Length].Color,
                edge.WithAlpha(0.5f), 0.7f * Ease.Step(0.36f, 0, corner.Position.Y)));
    }

    /// <summary>Round a middle that runs upwards, so wide and so thick at each height.</summary>
    static MeshSketch Part((float Height, float Wide, float Thick)[] rings) =>
        MeshSketch.Loft([.. rings.Select(ring => Enumerable.Range(0, 8).Select(corner =>
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.Tau / 8);
            return new Vector3(cos * ring.Wide, ring.Height, -sin * ring.Thick);
        }).ToArray())]).Smooth(80);
}
