using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Water that falls over a rock towards +z: broad curtains that leave a lip, strike a ledge, run over it and fall on. The opacity of its
/// corners tells how much water there is, their red how white it is.
/// </summary>
/// <param name="pool">The height of the water into which it all falls.</param>
sealed class Cascade(RayTree rock, float pool)
{
    static readonly Color stream = new(0.46f, 0.68f, 0.80f), foam = new(0.98f, 1, 1);

    const float Farthest = 60;

    readonly MeshSketch water = new();
    readonly Noise noise = new(7);

    /// <summary>Lets a curtain fall from a ledge.</summary>
    /// <param name="aside">Metres from the middle to its own, at the lip.</param>
    /// <param name="wide">Metres at the lip; it spreads on its way down.</param>
    /// <param name="from">The height of the lip.</param>
    /// <param name="to">Where it strikes; below the pool it ends in it.</param>
    /// <param name="run">Metres that it has run over the ledge before.</param>
    public Cascade Add(float aside, float wide, float from, float to, float run)
    {
        const int Rows = 9, Ahead = 2;
        var (columns, floor) = (Math.Max((int)(wide / 0.9f), 3), Math.Max(to, pool));
        var lips = Enumerable.Range(0, columns + 1).Select(column => Reach(Side(column, 0), from - 0.7f)).ToArray();
        for (var pass = 0; pass < 2; pass++)                                     // water does not follow each corner of the stone
            for (var i = 1; i < columns; i++) lips[i] = Math.Max(lips[i], (lips[i - 1] + lips[i + 1]) / 2);
        for (var row = -Ahead; row <= Rows; row++)
            for (var column = 0; column < columns; column++)
                water.Quad(Spot(row + 1, column), Spot(row + 1, column + 1), Spot(row, column + 1), Spot(row, column));
        return this;

        float Side(int column, float fallen) => aside + wide * (1 + 0.34f * fallen) * ((float)column / columns - 0.5f);

        // From behind the lip, over it, down, and on the last row out over what it struck.
        Corner Spot(int row, int column)
        {
            var share = Math.Clamp(row / (float)Rows, 0, 1);
            var fallen = share * share;
            var side = Side(column, fallen);
            var height = row > 0 ? Ease.Mix(from, floor, fallen) : from + 0.12f;
            var away = lips[column] + 0.25f + 2.4f * share + (row < 0 ? run * row / Ahead : 0) + (row > Rows ? 2.6f : 0);
            if (row is > 0 and < Rows) away = Math.Max(away, Math.Max(Reach(side, height), Reach(side, height + 0.7f)) + 0.8f);
            var edge = 1 - MathF.Abs(2f * column / columns - 1);
            var parts = noise.At(side * 0.55f + 0.2f * aside, height / 13);              // it hangs in folds, with thin water between them
            var torn = edge + 0.22f * noise.At(side * 0.8f, height / 4);
            var much = Ease.Step(0, 0.55f, torn) * (1.05f - 0.35f * fallen + 0.5f * Math.Min(parts, 0));
            if (row < -Ahead + 1 || row > Rows) much = 0;
            var white = Math.Clamp(Math.Max(Ease.Step(0.5f, 1, fallen), 0.5f * Ease.Step(0.12f, 0, fallen)) + 1.1f * parts, 0, 1);
            return new(new(side, height + (row > Rows ? 0.1f : 0), away))
            {
                TexCoord = new(side / 9, (from - height + away) / 16), Color = Color.Lerp(stream, foam, white).WithAlpha(much),
            };
        }
    }

    float Reach(float side, float height)
    {
        var (near, far) = (-10f, Farthest);
        for (var step = 0; step < 11; step++)
            if (rock.IsBlocked(new(side, height, Farthest), -Vector3.UnitZ, Farthest - (near + far) / 2)) near = (near + far) / 2;
            else far = (near + far) / 2;
        return far;
    }

    public MeshSketch Make(Surface fall) => water.Smooth(80).Cover(fall);
}
