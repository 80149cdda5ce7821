using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Water that falls over a rock towards +z: it leaps off each lip, runs over the ledges below, and spreads in a pool. The opacity of its corners
/// tells how much water there is, their red how white it is.
/// </summary>
/// <param name="pool">The height of the water into which it all falls.</param>
sealed class Cascade(RayTree rock, float pool)
{
    const float Farthest = 60;

    /// <summary>Metres between the strands of a sheet, and metres of the fall from one row of corners to the next.</summary>
    const float Strand = 1.1f, Drop = 1.7f;

    /// <summary>Metres that foam drifts out over the pool.</summary>
    const float Drift = 17;

    static readonly Color stream = new(0.30f, 0.68f, 0.80f), foam = new(1, 1, 1);

    readonly MeshSketch water = new();
    readonly Noise noise = new(7);

    /// <summary>A spot on the way of one strand.</summary>
    /// <param name="Fallen">Metres since the water last touched the rock.</param>
    /// <param name="Way">Metres that the water has come.</param>
    readonly record struct Drops(Vector3 At, float Fallen, float Way, float Much);

    /// <summary>Lets water out at a height.</summary>
    /// <param name="aside">Metres from the rock's middle to that of the sheet.</param>
    /// <param name="wide">Metres of the sheet at the first lip; it spreads on its way down.</param>
    public Cascade Fall(float aside, float wide, float from)
    {
        var columns = Math.Max((int)MathF.Round(wide / Strand), 2);
        var strands = Enumerable.Range(0, columns + 1).Select(column => Strands(aside, wide, from, 2f * column / columns - 1)).ToArray();
        for (var row = 0; row + 1 < strands[0].Count; row++)
            for (var column = 0; column < columns; column++)
                water.Quad(Corner(row + 1, column), Corner(row + 1, column + 1), Corner(row, column + 1), Corner(row, column));
        return this;

        Corner Corner(int row, int column)
        {
            var drops = strands[column][row];
            var parts = noise.At(drops.At.X * 0.45f + aside, drops.Way / 17);        // it hangs in folds, with thin water between them
            var white = Math.Clamp(0.35f + drops.Fallen / 16 + 0.9f * parts, 0, 1);
            return new(drops.At)
            {
                TexCoord = new(drops.At.X / 9, drops.Way / 16), Color = Color.Lerp(stream, foam, white).WithAlpha(drops.Much),
            };
        }
    }

    /// <summary>The way of the water at one side of a sheet, from -1 to 1.</summary>
    List<Drops> Strands(float aside, float wide, float from, float side)
    {
        var (way, fallen, away, strands) = (0f, 0f, Reach(aside + side * wide / 2, from - 1), new List<Drops>());
        for (var run = 2; run > 0; run--)                                        // behind the lip
            strands.Add(new(new(aside + side * wide / 2, from + 0.3f, away - 2.5f * run), 0, -2.5f * run, run == 2 ? 0 : 1 - side * side));
        for (var height = from; height > pool; height -= Drop)
        {
            var spread = 1 + 0.5f * (from - height) / from + 0.22f * noise.At(height / 9, aside);
            var x = aside + side * wide / 2 * spread + 1.1f * noise.At(height / 13 + 5, aside);
            var wall = Math.Max(Reach(x, height), Reach(x, height - Drop)) + 0.35f;
            var strikes = wall > away + 0.5f;
            fallen = strikes ? 0 : fallen + Drop;
            var next = Math.Max(wall, away + 0.10f);
            way += Drop + next - away;
            away = next;
            var torn = 1 - MathF.Abs(side) + 0.45f * noise.At(x * 0.9f, height / 5);
            strands.Add(new(new(x, height, away), fallen, way, Ease.Step(0, 0.5f, torn) * (1 - 0.012f * fallen)));
        }
        for (var drift = 0; drift <= 4; drift++)                                 // foam
        {
            var share = drift / 4f;
            var x = aside + side * (wide * 0.75f + 9 * share);
            strands.Add(new(new(x, pool + 0.12f, away + 0.4f + Drift * share), 20, way + 0.7f * Drift * share,
                0.9f * (1 - share) * (1 - 0.6f * side * side * share)));
        }
        return strands;
    }

    float Reach(float side, float height)
    {
        var (near, far) = (-20f, Farthest);
        for (var step = 0; step < 11; step++)
            if (rock.IsBlocked(new(side, height, Farthest), -Vector3.UnitZ, Farthest - (near + far) / 2)) near = (near + far) / 2;
            else far = (near + far) / 2;
        return far;
    }

    public MeshSketch Make(Surface fall) => water.Smooth(80).Cover(fall);
}
