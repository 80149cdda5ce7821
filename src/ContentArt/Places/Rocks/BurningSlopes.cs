using System.Runtime.InteropServices;
using SkiaSharp;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The shape and the picture of a burning mountain: gullies in its ash, and molten rock that runs down through them. All is measured in the
/// mountain's radius.
/// </summary>
sealed class BurningSlopes
{
    public const string Picture = "BurningSlopes.png";

    /// <summary>The distance from the middle to the crater's rim.</summary>
    public const float Rim = 0.14f;

    const int Size = 768;

    /// <summary>The distance from the middle to the picture's edge, a little beyond the mountain's foot.</summary>
    const float Reach = 1.03f;

    /// <summary>The height of the mountain for which the picture's light is reckoned; each land makes its own a little higher or lower.</summary>
    const float High = 0.84f;

    static readonly Lazy<BurningSlopes> all = new(static () => new());

    /// <summary>The direction towards the sun.</summary>
    static readonly Vector3 evening = Vector3.Normalize(new(-0.62f, 0.55f, 0.56f));

    /// <summary>The streams of molten rock that leave the crater: their direction in radians, and their length.</summary>
    static readonly (float Turn, float Length)[] outlets =
        [(0.15f, 0.90f), (0.85f, 0.42f), (1.5f, 0.74f), (2.3f, 0.92f), (3.0f, 0.50f), (3.65f, 0.86f), (4.4f, 0.62f), (5.0f, 0.94f), (5.7f, 0.52f)];

    readonly Noise noise = new(31);
    readonly Random chance = new(5);
    readonly float[] heights = new float[Size * Size], heat = new float[Size * Size], washed = new float[Size * Size];

    BurningSlopes()
    {
        for (var i = 0; i < heights.Length; i++) heights[i] = Raised(Spot(i % Size), Spot(i / Size));
        for (var drop = 0; drop < 130_000; drop++) Rain();
        foreach (var (turn, length) in outlets)
            for (var thread = 0; thread < 70; thread++)
                Flow(turn + 0.26f * (chance.NextSingle() - 0.5f), length * (0.35f + 0.65f * chance.NextSingle()));
    }

    /// <summary>The height of the mountain at a place, from 0 at its foot to about 1.</summary>
    public static float HeightAt(float x, float z) => all.Value.At(all.Value.heights, Cell(x), Cell(z));

    /// <summary>The place in the picture, as shares of it, for a place on the mountain.</summary>
    public static Vector2 On(float x, float z) => new Vector2(x, z) / (2 * Reach) + new Vector2(0.5f);

    public static byte[] Paint() => all.Value.Painted();

    static float Spot(int cell) => ((cell + 0.5f) / Size * 2 - 1) * Reach;

    static float Cell(float spot) => (spot / Reach + 1) / 2 * Size - 0.5f;

    /// <summary>The height before any rain fell: a leaning cone, the wall of an older crater, and a small cone on its side.</summary>
    float Raised(float x, float z)
    {
        var (away, turn) = (MathF.Sqrt(x * x + z * z), MathF.Atan2(x, z));
        var (sin, cos) = MathF.SinCos(turn);
        var bent = away * (1 + 0.20f * noise.At(cos * 0.9f + 3, sin * 0.9f) + 0.10f * noise.At(cos * 2.6f, sin * 2.6f));
        var cone = 1 - MathF.Pow(Math.Max(bent - Rim, 0) / (1 - Rim), 0.72f);
        var wall = 0.07f * Ease.Step(0.33f, 0.39f, bent) * Ease.Step(0.60f, 0.40f, bent)
            * Ease.Step(-0.15f, 0.25f, noise.At(cos * 1.4f + 20, sin * 1.4f));
        var young = 0.11f * Math.Max(1 - Vector2.Distance(new(x, z), new(-0.44f, 0.34f)) / 0.15f, 0);
        (sin, cos) = MathF.SinCos(turn + 0.5f * noise.At(x * 2.6f, z * 2.6f));
        var ribs = 0.13f * (0.3f - MathF.Abs(noise.At(cos * 3.1f + 40, sin * 3.1f + 0.8f * away)))
            + 0.06f * (0.3f - MathF.Abs(noise.At(cos * 7.3f, sin * 7.3f + 1.6f * away)));
        // no piece of the rim is as high as the next
        var broken = 0.15f * noise.At(cos * 1.3f + 8, sin * 1.3f) + 0.05f * noise.At(cos * 3.1f, sin * 3.1f);
        var top = cone + wall + young + ribs * Ease.Step(Rim, 0.36f, bent) * Ease.Step(1.05f, 0.7f, away) + broken * Ease.Step(0.40f, Rim, bent);
        return top + 0.03f * noise.Cloud(x * 7, z * 7, 4) - 0.16f * Ease.Step(Rim, 0.06f, bent);
    }

    /// <summary>Lets a drop run down, which carries ash away where it is quick and leaves it where it slows down.</summary>
    void Rain()
    {
        var (x, y) = (1 + chance.NextSingle() * (Size - 4), 1 + chance.NextSingle() * (Size - 4));
        var (ahead, speed, water, carried) = (Vector2.Zero, 1f, 1f, 0f);
        for (var step = 0; step < 90; step++)
        {
            var (height, slope) = (At(heights, x, y), Slope(x, y));
            ahead = 0.15f * ahead - 0.85f * slope;
            if (ahead.Length() < 1e-7f) return;
            ahead = Vector2.Normalize(ahead);
            var (nextX, nextY) = (x + ahead.X, y + ahead.Y);
            if (nextX < 2 || nextY < 2 || nextX > Size - 4 || nextY > Size - 4) return;

            var fallen = height - At(heights, nextX, nextY);
            var room = Math.Max(fallen, 0.0003f) * speed * water * 5;
            var moved = fallen < 0 ? Math.Min(-fallen, carried) : carried > room ? (carried - room) * 0.25f
                : -Math.Min((room - carried) * 0.28f, fallen);
            Lay(x, y, moved, wide: moved > 0 ? 1 : 2);
            washed[(int)y * Size + (int)x] += water;
            carried -= moved;
            speed = Math.Min(MathF.Sqrt(Math.Max(speed * speed + fallen * 60, 0.01f)), 3);
            water *= 0.982f;
            (x, y) = (nextX, nextY);
        }
    }

    void Lay(float x, float y, float much, int wide)
    {
        var (column, row, whole) = ((int)(x + 0.5f), (int)(y + 0.5f), 0f);
        for (var pass = 0; pass < 2; pass++)
            for (var i = -wide; i <= wide; i++)
                for (var j = -wide; j <= wide; j++)
                {
                    var share = Math.Max(wide + 0.5f - MathF.Sqrt(i * i + j * j), 0);
                    if (pass == 0) whole += share;
                    else heights[Math.Clamp(row + j, 0, Size - 1) * Size + Math.Clamp(column + i, 0, Size - 1)] += much * share / whole;
                }
    }

    /// <summary>Lets a thread of molten rock run down, which grows thin and cold.</summary>
    void Flow(float turn, float length)
    {
        var (sin, cos) = MathF.SinCos(turn);
        var (x, y, ahead) = (Cell(sin * Rim * 0.8f), Cell(cos * Rim * 0.8f), new Vector2(sin, cos));
        var steps = (int)(length * Size / 2 / Reach * 1.15f);
        for (var step = 0; step < steps; step++)
        {
            var (share, slope) = ((float)step / steps, Slope(x, y));
            var down = slope.Length() > 1e-6f ? -Vector2.Normalize(slope) : ahead;
            if (step < 14) down = new(sin, cos);                                     // over the rim
            ahead = Vector2.Normalize(0.7f * ahead + 0.5f * down + 0.42f * new Vector2(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f));
            (x, y) = (x + ahead.X, y + ahead.Y);
            if (x < 4 || y < 4 || x > Size - 5 || y > Size - 5) return;

            const int Wide = 2;
            for (var i = -Wide; i <= Wide; i++)
                for (var j = -Wide; j <= Wide; j++)
                {
                    var near = Math.Max(1 - MathF.Sqrt(i * i + j * j) / (Wide + 0.5f), 0);
                    heat[((int)y + j) * Size + (int)x + i] += 0.085f * near * (1 - share * share);
                }
        }
    }

    Vector2 Slope(float x, float y) => new(At(heights, x + 0.5f, y) - At(heights, x - 0.5f, y), At(heights, x, y + 0.5f) - At(heights, x, y - 0.5f));

    float At(float[] field, float x, float y)
    {
        (x, y) = (Math.Clamp(x, 0, Size - 1.001f), Math.Clamp(y, 0, Size - 1.001f));
        var (column, row) = ((int)x, (int)y);
        var (right, down, i) = (x - column, y - row, row * Size + column);
        return Ease.Mix(Ease.Mix(field[i], field[i + 1], right), Ease.Mix(field[i + Size], field[i + Size + 1], right), down);
    }

    byte[] Painted()
    {
        var (around, far, ground, gullies) = (Spread(heat, 7), Spread(heat, 26), Spread(heights, 9), Spread(washed, 1));
        using var picture = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        for (var i = 0; i < pixels.Length; i++)
        {
            var (column, row) = (i % Size, i / Size);
            var (x, z) = (Spot(column), Spot(row));
            var (slope, height, away) = (Slope(column, row) * High * (Size / 2 / Reach), heights[i], MathF.Sqrt(x * x + z * z));
            var normal = Vector3.Normalize(new(-slope.X, 1, -slope.Y));
            var grain = noise.Cloud(x * 22, z * 22, 3);
            var ash = Color.Lerp(new(0.20f, 0.15f, 0.19f), new(0.47f, 0.35f, 0.36f),
                Math.Clamp(0.55f + 0.25f * grain + 20 * (height - ground[i]) - 0.016f * gullies[i], 0, 1));
            // cinders around the crater
            ash = Color.Lerp(ash, new(0.36f, 0.13f, 0.11f), 0.7f * Ease.Step(0.30f, 0.10f, away + 0.08f * grain));
            var light = (0.34f + 0.95f * Math.Max(Vector3.Dot(normal, evening), 0)) * Math.Clamp(1 + 34 * (height - ground[i]), 0.35f, 1.35f);
            var color = new Vector3(ash.R, ash.G, ash.B) * new Vector3(light, 0.92f * light, 0.98f * light);

            var crater = Ease.Step(Rim * 0.95f, Rim * 0.55f, away);
            color += new Vector3(0.95f, 0.20f, 0.04f)
                * (0.42f * Math.Min(1.1f * around[i], 1) + 0.30f * Math.Min(1.6f * far[i], 1)) * (0.6f + 0.5f * grain);
            var hot = Math.Max(1.5f * (1 - MathF.Exp(-0.55f * heat[i])) * (0.9f + 0.9f * grain) * Ease.Step(0.9f, 0.15f, away), 1.2f * crater);
            color = Vector3.Lerp(color, new(0.94f, 0.20f, 0.02f), Ease.Step(0.10f, 0.32f, hot));
            color = Vector3.Lerp(color, new(1, 0.56f, 0.12f), Ease.Step(0.5f, 1.05f, hot));
            color = Vector3.Lerp(color, new(1, 0.86f, 0.50f), Ease.Step(1.1f, 1.7f, hot));
            color = Vector3.Clamp(color, Vector3.Zero, Vector3.One) * 255;
            pixels[i] = 0xFF000000 | (uint)color.Z << 16 | (uint)color.Y << 8 | (uint)color.X;
        }
        return picture.ToPng();
    }

    /// <summary>The mean of the cells around each cell.</summary>
    static float[] Spread(float[] field, int reach)
    {
        var (from, to) = ((float[])field.Clone(), new float[field.Length]);
        for (var pass = 0; pass < 4; pass++, (from, to) = (to, from))
        {
            var (step, line) = pass % 2 == 0 ? (1, Size) : (Size, 1);
            for (var start = 0; start < Size; start++)
            {
                var sum = 0f;
                for (var i = -reach; i < Size; i++)
                {
                    sum += from[start * line + Math.Min(i + reach, Size - 1) * step] - (i > reach ? from[start * line + (i - reach - 1) * step] : 0);
                    if (i >= 0) to[start * line + i * step] = sum / (2 * reach + 1);
                }
            }
        }
        return from;
    }
}
