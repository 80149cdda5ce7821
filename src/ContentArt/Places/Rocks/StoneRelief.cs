using SkiaSharp;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A wall of rock by how far each place stands out, lit from the upper left. It goes on beyond its edges.</summary>
sealed class StoneRelief
{
    /// <summary>Pixels from a place to others that may throw a shadow on it, in rings of eight.</summary>
    static readonly (int X, int Y)[] around =
    [
        .. new[] { 5, 14, 34 }.SelectMany(static reach => Enumerable.Range(0, 8).Select(i => MathF.SinCos(i * MathF.Tau / 8))
            .Select(turn => ((int)(turn.Sin * reach), (int)(turn.Cos * reach)))),
    ];

    readonly float[,] heights;
    readonly int wide, high;

    /// <param name="stands">How far a place stands out, about 0 to 2, by its shares across and down.</param>
    public StoneRelief(int wide, int high, Func<float, float, float> stands)
    {
        (this.wide, this.high, heights) = (wide, high, new float[wide, high]);
        Parallel.For(0, high, y =>
        {
            for (var x = 0; x < wide; x++) heights[x, y] = stands(x / (float)wide, y / (float)high);
        });
    }

    public float At(int x, int y) => heights[(x % wide + wide) % wide, (y % high + high) % high];

    /// <param name="color">The colour of a place, by its shares across and down and by its light, from 0 to 1.</param>
    public SKBitmap Paint(Func<float, float, float, Color> color)
    {
        var picture = new SKBitmap(new SKImageInfo(wide, high, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        Parallel.For(0, high, y =>
        {
            var row = picture.Colors().Slice(y * wide, wide);
            for (var x = 0; x < wide; x++)
            {
                var seen = color(x / (float)wide, y / (float)high, Light(x, y));
                row[x] = new(Share(seen.R), Share(seen.G), Share(seen.B));
            }
        });
        return picture;

        static byte Share(float part) => (byte)(255 * Math.Clamp(part, 0, 1));
    }

    float Light(int x, int y)
    {
        var here = At(x, y);
        var (across, down) = (At(x + 2, y) - At(x - 2, y), At(x, y + 2) - At(x, y - 2));
        var hidden = 0f;                                                      // by what stands out around it
        foreach (var (aside, below) in around) hidden += Math.Max(At(x + aside, y + below) - here, 0) / around.Length;
        var lit = 0.55f + 1.5f * Math.Clamp(down, -0.25f, 0.3f) - 0.45f * Math.Clamp(across, -0.3f, 0.3f) + 0.16f * (here - 0.9f);
        return Math.Clamp(lit, 0, 1) * Math.Clamp(1.08f - 1.9f * hidden, 0.12f, 1);
    }
}
