using Vantor.Engine;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// Cloth that is wider than the way it flies, and so lies in folds: few and fine where it is held, deep towards the hem. Its places are shares:
/// across from -1 to 1, and along from where it is held to the hem.
/// </summary>
sealed class WindblownCloth
{
    /// <summary>Metres of cloth across, where it is held and at the hem, and along.</summary>
    public required float Held, Hem, Length;

    /// <summary>The place of each point if the cloth had no folds.</summary>
    public required Func<float, float, Vector3> Way;

    const int Columns = 72, Rows = 40, Rounds = 420, Relaxations = 5;

    /// <summary>The share of the way back to its place that the wind moves a point in each round, and the share of its speed that it keeps.</summary>
    const float Lead = 0.012f, Swing = 0.94f;

    /// <summary>How much the cloth resists being bent, from 0 to 1: silk lies in small folds, wool in broad ones.</summary>
    const float Stiffness = 0.30f;

    public Vector3[][] Fly()
    {
        var (now, before, ways) = (new Vector3[Count], new Vector3[Count], new Vector3[Count]);
        for (var row = 0; row <= Rows; row++)
            for (var column = 0; column <= Columns; column++)
            {
                var (across, along) = (2f * column / Columns - 1, (float)row / Rows);
                var at = Way(across, along);
                var out_ = Vector3.Cross(Way(across + 0.01f, along) - at, Way(across, along + 0.01f) - at).Normalized();
                ways[At(row, column)] = at;
                now[At(row, column)] = before[At(row, column)] = at + out_ * Gust(across, along);
            }

        for (var round = 0; round < Rounds; round++)
        {
            for (var i = Columns + 1; i < Count; i++)
            {
                var speed = (now[i] - before[i]) * Swing;
                before[i] = now[i];
                now[i] += speed + (ways[i] - now[i]) * Lead;
            }
            for (var again = 0; again < Relaxations; again++) Relax(now);
        }
        return [.. Enumerable.Range(0, Rows + 1).Select(row => now[At(row, 0)..At(row + 1, 0)])];
    }

    static int Count => (Rows + 1) * (Columns + 1);
    static int At(int row, int column) => row * (Columns + 1) + column;

    /// <summary>Metres by which the wind moves a place to begin the folds.</summary>
    float Gust(float across, float along)
    {
        var at = across * 10 + 1.6f * MathF.Sin(across * 2.3f + 1) + 1.3f * along;
        return 0.05f * MathF.Sqrt(along) * (MathF.Sin(at) + 0.5f * MathF.Sin(1.9f * at + 2 + 2 * along) + 0.3f * MathF.Sin(across * 23 + 5 * along));
    }

    /// <summary>Moves points until threads are as long as they were, along, across and aslant; over a short way they resist being bent.</summary>
    void Relax(Vector3[] now)
    {
        for (var row = 0; row <= Rows; row++)
        {
            for (var column = 0; column <= Columns; column++)
            {
                var (here, across) = (At(row, column), 2f * column / Columns - 1);
                // Folds get different shares of the cloth, and its corners are cut round.
                var wide = float.Lerp(Held, Hem * (1 + 0.42f * MathF.Sin(5.2f * across + 0.7f)), (float)row / Rows) / Columns;
                var down = Length * (1 - 0.16f * across * across * across * across) / Rows;
                var aslant = MathF.Sqrt(wide * wide + down * down);
                if (column < Columns && row > 0) Tie(here, here + 1, wide, 1);
                if (column + 3 <= Columns && row > 0) Spread(here, here + 3, wide * 3 * 0.95f);
                if (row == Rows) continue;
                Tie(here, At(row + 1, column), down, 1);
                if (column < Columns) Tie(here, At(row + 1, column + 1), aslant, 0.25f);
                if (column > 0) Tie(here, At(row + 1, column - 1), aslant, 0.25f);
                if (row + 4 <= Rows) Spread(here, At(row + 4, column), down * 4 * 0.96f);
            }
        }

        void Spread(int one, int other, float least)
        {
            if (Vector3.DistanceSquared(now[one], now[other]) < least * least) Tie(one, other, least, Stiffness);
        }

        void Tie(int one, int other, float length, float share)
        {
            var way = now[other] - now[one];
            var far = way.Length();
            way *= share * (far - length) / Math.Max(far, 1e-5f);
            var isHeld = one <= Columns;
            if (!isHeld) now[one] += way / 2;
            now[other] -= isHeld ? way : way / 2;
        }
    }
}
