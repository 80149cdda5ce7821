/*
 * Turns a small colour picture into a painting by repeating one round for each brush width. Paint
 * blurs the picture to suit the brush, has Strokes compare that with the canvas, stamps the chosen
 * marks in one atlas call and reads the canvas back for the next round. Widths should therefore
 * run from broad to fine. Random numbers come from fixed seeds, so the order of draws shapes the
 * result, and a second Paint on the same instance continues the sequence.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>
/// Paints what is seen in strokes of a bristle brush, from broad to fine. They run along the forms, and the fine ones only
/// go where broad ones missed something.
/// </summary>
/// <param name="seen">Its colours, row by row. It may be smaller than the canvas: strokes hide the difference.</param>
sealed class BrushWork(Vector3[] seen, int seenWidth, int seenHeight, int width, int height)
{
    /// <summary>The marks of a brush, in pixels.</summary>
    const int Long = 96, Broad = 28, Marks = 6;

    /// <summary>
    /// Seen pixels for each canvas pixel, taken from the widths but used for heights too, so both
    /// pictures need the same proportions. From 480 to 960 wide it is 0.5, and a stroke at x = 300
    /// looks at column 150.
    /// </summary>
    readonly float scale = (float)seenWidth / width;
    readonly Random chance = new(1);

    /// <param name="brushes">Their widths as shares of the canvas's height.</param>
    public InkPainting Paint(ReadOnlySpan<float> brushes)
    {
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        using var marks = Bristles();
        var painted = new byte[info.BytesSize];
        surface.Canvas.Clear(SKColors.Gray);
        foreach (var brush in brushes)
        {
            var isFirst = brush == brushes[0];
            // A brush of 0.1 on 450 seen rows gives a reach of 15, a mean over 31 pixels each way.
            // Detail finer than the brush is gone before strokes are judged.
            var soft = Blurred(Math.Max(1, (int)(brush * seenHeight * 0.35f)));
            // No distance is below -1, so the first brush covers everything, whatever the canvas
            // holds. ToArray finishes the comparison before anything is drawn; shuffling then
            // keeps later rows from always overlapping earlier ones.
            var strokes = Strokes(soft, painted, brush * height, worth: isFirst ? -1 : 0.045f).ToArray();
            chance.Shuffle(strokes);
            surface.Canvas.DrawAtlas(marks, Array.ConvertAll(strokes, static stroke => stroke.Mark),
                Array.ConvertAll(strokes, static stroke => stroke.Place), Array.ConvertAll(strokes, static stroke => stroke.Color),
                SKBlendMode.Modulate, new SKSamplingOptions(SKFilterMode.Linear), new SKPaint());
            surface.ReadPixels(info, Marshal.UnsafeAddrOfPinnedArrayElement(painted, 0), info.RowBytes, 0, 0);
        }
        var painting = new InkPainting(width, height);
        painting.Wash(0, 0, width, height, (x, y) => (Painted(painted, y * width + x), 1));
        return painting;
    }

    static Vector3 Painted(byte[] pixels, int place) => new Vector3(pixels[place * 4], pixels[place * 4 + 1], pixels[place * 4 + 2]) / 255;

    /// <param name="worth">How wrong a colour must be for another stroke.</param>
    IEnumerable<(SKRect Mark, SKRotationScaleMatrix Place, SKColor Color)> Strokes(Vector3[] soft, byte[] painted, float brush, float worth)
    {
        var reach = Math.Max(1, (int)(brush * scale * 0.4f));
        // Steps are shorter than a brush, so neighbours overlap despite their random shift. The
        // brush must be above 0, or the loops would never advance.
        for (var row = 0f; row < height; row += brush * 0.5f)
            for (var column = 0f; column < width; column += brush * 0.9f)
            {
                var x = Math.Min(column + brush * chance.NextSingle(), width - 1);
                var y = Math.Min(row + brush * chance.NextSingle(), height - 1);
                var (seenX, seenY) = (Math.Min((int)(x * scale), seenWidth - 1), Math.Min((int)(y * scale), seenHeight - 1));
                var color = soft[seenY * seenWidth + seenX];
                // The threshold is a distance in RGB from 0 to 1: at 0.045, a single channel that
                // is 11 of 255 off is left alone, 12 is painted over.
                if ((color - Painted(painted, (int)y * width + (int)x)).Length() < worth) continue;

                // A 56 pixel brush gives 1.6 to 2.6, so its marks are about 45 to 73 pixels broad.
                var size = brush / Broad * (0.8f + 0.5f * chance.NextSingle());
                var way = Way(soft, seenX, seenY, reach) + 0.18f * (chance.NextSingle() - 0.5f);
                // Clamped before the cast to bytes, as a brightened white would exceed 255.
                color = Vector3.Clamp(color * (1 + 0.05f * (chance.NextSingle() - 0.5f)), Vector3.Zero, Vector3.One) * 255;
                yield return (SKRect.Create(0, chance.Next(Marks) * Broad, Long, Broad),
                    SKRotationScaleMatrix.Create(size, way, x, y, Long / 2f, Broad / 2f), new((byte)color.X, (byte)color.Y, (byte)color.Z));
            }
    }

    /// <summary>Along the forms: across the way in which colours change most.</summary>
    float Way(Vector3[] soft, int x, int y, int reach)
    {
        // Sums of products rather than of the differences themselves, so that opposite slopes, as
        // on both sides of a thin line, add up instead of cancelling.
        var (xx, yy, xy) = (0f, 0f, 0f);
        for (var down = -1; down <= 1; down++)
            for (var aside = -1; aside <= 1; aside++)
            {
                // Keeps both neighbours inside the picture. Math.Clamp throws if the picture is
                // not wider than twice the reach, and likewise for its height.
                var px = Math.Clamp(x + aside * reach, reach, seenWidth - 1 - reach);
                var py = Math.Clamp(y + down * reach, reach, seenHeight - 1 - reach);
                var across = soft[py * seenWidth + px + reach] - soft[py * seenWidth + px - reach];
                var along = soft[(py + reach) * seenWidth + px] - soft[(py - reach) * seenWidth + px];
                (xx, yy, xy) = (xx + Vector3.Dot(across, across), yy + Vector3.Dot(along, along), xy + Vector3.Dot(across, along));
            }
        // Nearly even areas have no clear direction and get level strokes. At an upright edge only
        // xx grows, the arctangent is 0, and the quarter turn sets the stroke upright along the
        // edge.
        return xx + yy < 2e-4f ? 0 : 0.5f * MathF.Atan2(2 * xy, xx - yy) + MathF.PI / 2;
    }

    /// <summary>White marks, one below the other: hairs that begin and end where they like.</summary>
    static SKImage Bristles()
    {
        var (chance, noise) = (new Random(4), new Noise(4));
        using var marks = new SKBitmap(Long, Broad * Marks, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        for (var y = 0; y < marks.Height; y++)
        {
            var side = 2f * (y % Broad + 0.5f) / Broad - 1;
            // Each pixel row is a hair with its own ends, drawn in further towards the sides of
            // the mark, which rounds it. The latest start is 29% and the earliest end 63%, so they
            // never cross.
            var first = Long * (0.03f + 0.14f * chance.NextSingle() + 0.12f * side * side);
            var last = Long * (0.97f - 0.22f * chance.NextSingle() - 0.12f * side * side);
            for (var x = 0; x < Long; x++)
            {
                var ends = Math.Clamp(Math.Min(x - first, last - x) / 7, 0, 1) * Math.Clamp((1 - MathF.Abs(side)) * 5, 0, 1);
                marks.SetPixel(x, y, SKColors.White.Faded(ends * Math.Clamp(0.85f + 0.5f * noise.At(x / 40f, y * 0.6f), 0, 1)));
            }
        }
        return SKImage.FromBitmap(marks);
    }

    /// <summary>
    /// Rows first, then columns of that result: together a square mean, at a cost per pixel that
    /// does not grow with the reach.
    /// </summary>
    Vector3[] Blurred(int reach) =>
        Averaged(Averaged(seen, reach, seenWidth, seenHeight, 1, seenWidth), reach, seenHeight, seenWidth, seenWidth, 1);

    /// <summary>The mean of the points around each one, along lines.</summary>
    static Vector3[] Averaged(Vector3[] picture, int reach, int length, int lines, int step, int lineStep)
    {
        var result = new Vector3[picture.Length];
        Parallel.For(0, lines, line =>
        {
            var (start, sum) = (line * lineStep, Vector3.Zero);
            // The window's sum slides along, with end points repeated beyond the edges. For 3, 6,
            // 9 and a reach of 1 the sums are 12, 18, 24 and the means 4, 6, 8. Results go to a
            // new array because points already passed are still subtracted.
            for (var i = -reach; i <= reach; i++) sum += picture[start + Math.Clamp(i, 0, length - 1) * step];
            for (var i = 0; i < length; i++)
            {
                result[start + i * step] = sum / (2 * reach + 1);
                sum += picture[start + Math.Min(i + reach + 1, length - 1) * step] - picture[start + Math.Max(i - reach, 0) * step];
            }
        });
        return result;
    }
}
