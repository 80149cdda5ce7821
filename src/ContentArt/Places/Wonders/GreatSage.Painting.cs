using System.Runtime.InteropServices;
using SkiaSharp;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The picture on the great sage, as he is seen from his front. It shows finer cuts than his model has, and the traces of a thousand years.
/// </summary>
static partial class GreatSage
{
    public const string Picture = "Sage.png";

    /// <summary>Metres that the picture shows, and its pixels along a side.</summary>
    const float Shown = 62;
    const int Pixels = 1536;

    /// <summary>The opacity of a colour that stands for gold leaf.</summary>
    const float Gilded = 0;

    static readonly Surface surface = new("Sage") { Texture = Picture };

    static readonly Color
        stone = new(0.80f, 0.62f, 0.44f), redBed = new(0.60f, 0.37f, 0.25f), paleBed = new(0.94f, 0.80f, 0.60f),
        groove = new(0.22f, 0.13f, 0.10f), edge = new(1, 0.88f, 0.68f), soot = new(0.33f, 0.25f, 0.22f),
        moss = new(0.40f, 0.46f, 0.24f), bronze = new(0.52f, 0.27f, 0.10f), cinnabar = new(0.50f, 0.20f, 0.15f), glint = new(1, 0.95f, 0.72f);

    /// <summary>A point of the statue at a pixel of the picture.</summary>
    record struct Chip(float Z, Vector3 Normal, Color Color);

    static MeshSketch Pictured(MeshSketch statue)
    {
        for (var i = 0; i < statue.Corners.Length; i += 3)
        {
            var triangle = statue.Corners.Slice(i, 3);
            var isHidden = IsBehindHand((triangle[0].Position + triangle[1].Position + triangle[2].Position) / 3);
            foreach (ref var corner in triangle)
                corner.TexCoord = Spot(isHidden ? corner.Position * new Vector3(-1, 1, 1) : corner.Position) / Pixels;
        }
        return statue.Cover(surface).Paint(Color.White);
    }

    /// <summary>Whether a point of his arm lies behind the raised hand, which the picture shows in its place. His other arm looks alike.</summary>
    static bool IsBehindHand(Vector3 at) => (at - new Vector3(0, Seat, -Back)) / Size is { X: < -0.19f, Y: > 0.40f and < 0.74f, Z: < 0.125f };

    static Vector2 Spot(Vector3 at) => new Vector2(at.X / Shown + 0.5f, 1 - (at.Y + 1) / Shown) * Pixels;

    public static byte[] Paint()
    {
        var chips = SeenFromFront(Statue(isFine: true));
        var colors = new int[Pixels * Pixels];
        Parallel.For(0, Pixels, y =>
        {
            for (var x = 0; x < Pixels; x++) colors[y * Pixels + x] = (int)Weathered(chips, x, y).Packed;
        });
        using var picture = new SKBitmap(new SKImageInfo(Pixels, Pixels, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        Marshal.Copy(colors, 0, picture.GetPixels(), colors.Length);
        return picture.ToPng();
    }

    static Chip[] SeenFromFront(MeshSketch statue)
    {
        var chips = new Chip[Pixels * Pixels];
        Array.Fill(chips, new(-99, Vector3.UnitZ, stone));
        var corners = statue.Corners;
        for (var i = 0; i < corners.Length; i += 3)
        {
            var (a, b, c) = (corners[i], corners[i + 1], corners[i + 2]);
            var (from, toB, toC) = (Spot(a.Position), Spot(b.Position) - Spot(a.Position), Spot(c.Position) - Spot(a.Position));
            var area = toB.X * toC.Y - toB.Y * toC.X;
            if (MathF.Abs(area) < 1e-6f) continue;
            var low = Vector2.Max(from + Vector2.Min(Vector2.Min(toB, toC), default), default);
            var high = Vector2.Min(from + Vector2.Max(Vector2.Max(toB, toC), default), new(Pixels - 1));
            for (var y = (int)low.Y; y <= high.Y; y++)
                for (var x = (int)low.X; x <= high.X; x++)
                {
                    var off = new Vector2(x + 0.5f, y + 0.5f) - from;
                    var (atB, atC) = ((off.X * toC.Y - off.Y * toC.X) / area, (toB.X * off.Y - toB.Y * off.X) / area);
                    if (atB < -0.01f || atC < -0.01f || atB + atC > 1.01f) continue;
                    var z = a.Position.Z + atB * (b.Position.Z - a.Position.Z) + atC * (c.Position.Z - a.Position.Z);
                    if (z <= chips[y * Pixels + x].Z) continue;
                    chips[y * Pixels + x] = new(z, Vector3.Normalize(a.Normal + atB * (b.Normal - a.Normal) + atC * (c.Normal - a.Normal)),
                        Color.Lerp(Color.Lerp(a.Color, b.Color, atB), c.Color, atC));
                }
        }
        return chips;
    }

    /// <summary>The colour of a place with the cliff's beds: red and pale ones, with thin dark seams between them.</summary>
    static Color Bedded(Color color, float across, float up)
    {
        var height = up + 0.05f * across + 1.6f * noise.Cloud(across / 22, up / 22, 2);
        var bed = noise.Cloud(across / 60 + 7, height / 2.1f, 3);
        var seam = Ridge(noise.Cloud(across / 40 + 80, height / 3.2f, 2) / 0.035f) * Ease.Step(-0.25f, 0.15f,
            noise.Cloud(across / 6, up / 3 + 60, 2));
        color *= Color.Lerp(Color.White, Over(redBed, stone), Ease.Step(0, 0.55f, bed));
        color = Color.Lerp(color, color * Over(paleBed, stone), Ease.Step(0, -0.50f, bed));
        return Color.Lerp(color, groove, 0.28f * seam);

        static Color Over(Color bed, Color whole) => new(bed.R / whole.R, bed.G / whole.G, bed.B / whole.B);
    }

    /// <summary>
    /// The colour of a pixel after a thousand years: dark grooves, pale edges, streaks of soot and rain, moss, cracks, and rests of gold leaf.
    /// </summary>
    static Color Weathered(Chip[] chips, int x, int y)
    {
        var chip = chips[y * Pixels + x];
        if (chip.Z < -90) return stone;
        var (across, up) = (x * Shown / Pixels, (Pixels - y) * Shown / Pixels);
        var (near, wide, far) = (Hollow(chips, x, y, chip.Z, 4), Hollow(chips, x, y, chip.Z, 17), Hollow(chips, x, y, chip.Z, 60));
        var sheltered = Ease.Step(37, 43, up);
        var worn = noise.Cloud(across / 3.4f + 20, up / 5 + 40, 4) + 0.5f * near + 0.25f * chip.Normal.Y - 0.5f * sheltered;
        var gilded = 0.80f * (1 - chip.Color.A) * Ease.Step(0.20f, -0.25f, worn);
        var color = Bedded(Color.Lerp(chip.Color.A < 0.5f ? stone : chip.Color, Gleaming(chip), gilded), across, up);
        var rain = noise.Cloud(across / 1.7f, up / 22, 3) + 0.5f * noise.Cloud(across / 5 + 9, up / 12, 2) - 0.35f * sheltered;
        color = Color.Lerp(color, soot, (0.40f - 0.10f * gilded) * Ease.Step(0.10f, 0.75f, rain));
        var grown = chip.Normal.Y + 0.9f * noise.Cloud(across / 2.2f + 30, up / 2.2f, 4) - sheltered;
        color = Color.Lerp(color, moss, 0.7f * (1 - gilded) * Ease.Step(0.72f, 1, grown));
        color = Color.Lerp(color, Color.Lerp(groove, bronze, 0.6f * gilded),
            Math.Clamp(1.15f * Math.Max(near, 0) + 0.85f * Math.Max(wide, 0) + 0.95f * Math.Max(far, 0)
                + 0.42f * Ease.Step(0.05f, -0.75f, chip.Normal.Y), 0, 0.92f));
        color = Color.Lerp(color, Color.Lerp(edge, glint, gilded), Math.Clamp(-0.9f * near, 0, 0.55f));
        var split = MathF.Abs(noise.Cloud(across / 15 + 50, up / 24, 4)) / 0.007f
            + 9 * Ease.Step(0.12f, -0.05f, noise.Cloud(across / 13, up / 13 + 70, 2)) + 6 * sheltered;
        return Color.Lerp(color, groove, 0.6f * Ease.Step(1, 0.2f, split)).WithAlpha(1);
    }

    /// <summary>The colour of gold, which mirrors the bright sky above the gorge and the dark ground before it.</summary>
    static Color Gleaming(in Chip chip)
    {
        var sky = Ease.Step(-1.05f, 0.10f, chip.Normal.Y - 0.25f * chip.Normal.X);
        var sun = MathF.Pow(Math.Max(0, Vector3.Dot(chip.Normal, Vector3.Normalize(new(-0.34f, 0.50f, 0.80f)))), 14);
        return Color.Lerp(Color.Lerp(bronze, chip.Color, sky), glint, 0.35f * sun);
    }

    /// <summary>How far the stone around a point stands before it, in shares of its distance; below 0 the point itself stands out.</summary>
    static float Hollow(Chip[] chips, int x, int y, float z, int away)
    {
        const int Ways = 12;
        var sum = 0f;
        for (var way = 0; way < Ways; way++)
        {
            var ((sin, cos), far) = (MathF.SinCos(way * MathF.Tau / Ways), away * (way % 2 == 0 ? 1 : 0.55f));
            var (thereX, thereY) = (Math.Clamp(x + (int)MathF.Round(far * cos), 0, Pixels - 1),
                Math.Clamp(y + (int)MathF.Round(far * sin), 0, Pixels - 1));
            sum += Math.Clamp((chips[thereY * Pixels + thereX].Z - z) / (far * Shown / Pixels), -1.2f, 1.2f);
        }
        return sum / Ways;
    }
}
