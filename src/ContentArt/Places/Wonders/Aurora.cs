using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Northern lights: curtains that hang in folds beyond the mountains.</summary>
static class Aurora
{
    static readonly Surface light = Grotto.Shining with { Name = "Aurora", Shader = "Additive", IsSeeThrough = true, IsTwoSided = true };

    /// <summary>The colours of a curtain at shares of its height; their opacity is the brightness.</summary>
    static readonly (float Up, Color Color)[] rows =
    [
        (0, new(0.30f, 1, 0.62f, 0)), (0.07f, new(0.42f, 1, 0.50f, 1)), (0.24f, new(0.22f, 0.86f, 0.56f, 0.60f)),
        (0.55f, new(0.62f, 0.34f, 0.92f, 0.44f)), (1, new(0.96f, 0.26f, 0.62f, 0)),
    ];

    /// <param name="toward">The direction of their middle, in degrees from north.</param>
    public static MeshSketch Make(float toward) =>
        Curtain(3, toward, 84, away: 430, low: 150, high: 270).Add(Curtain(17, toward - 14, 60, away: 470, low: 225, high: 250))
            .Add(Curtain(29, toward + 20, 40, away: 400, low: 115, high: 170)).Cover(light);

    /// <param name="wide">Degrees from the curtain's middle to its ends.</param>
    static MeshSketch Curtain(int seed, float toward, float wide, float away, float low, float high)
    {
        const int Columns = 180;
        var (curtain, noise) = (new MeshSketch(), new Noise(seed));
        for (var column = 0; column < Columns; column++)
            for (var row = 0; row + 1 < rows.Length; row++)
                curtain.Quad(Spot(column, row), Spot(column + 1, row), Spot(column + 1, row + 1), Spot(column, row + 1));
        return curtain;

        Corner Spot(int column, int row)
        {
            var side = 2f * column / Columns - 1;
            var way = Foot(side + 0.01f) - Foot(side - 0.01f);
            var faced = MathF.Abs(Vector3.Cross(Vector3.Normalize(way), Vector3.Normalize(Foot(side))).Y);   // folds seen from their edge would blaze
            var (folds, rays) = (noise.Cloud(side * 5, 1, 2), 0.5f + 0.9f * noise.Cloud(side * 34, 7, 2));
            var (up, color) = rows[row];
            var at = Foot(side);
            var height = low + 50 * folds + high * up * (0.7f + 0.6f * Math.Clamp(rays, 0, 1));
            return new(at with { Y = height })
            {
                Normal = Vector3.UnitY, TexCoord = StuffStrips.Plain,
                Color = color.WithAlpha(color.A * Math.Clamp(0.25f + rays, 0.1f, 1) * (1 - side * side) * Ease.Step(0.1f, 0.6f, faced)),
            };
        }

        Vector3 Foot(float side)
        {
            var (sin, cos) = MathF.SinCos((toward + wide * (side + 0.022f * noise.At(side * 9, 4))) * MathF.PI / 180);
            return new Vector3(sin, 0, cos) * (away + 0.6f * wide * noise.Cloud(side * 5, 1, 2));
        }
    }
}
