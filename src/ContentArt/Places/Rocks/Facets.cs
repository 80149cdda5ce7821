namespace Vantor.ContentArt.Places;

/// <summary>The brightness of chiselled rock: slanted upright faces, lit from above, with clefts between them.</summary>
readonly struct Facets(int seed)
{
    readonly RepeatingNoise noise = new(seed);

    /// <summary>The brightness at a place, about -1 to 1. The picture repeats itself on all sides.</summary>
    public float At(float x, float y) =>
        0.70f * Faces(x, y, columns: 5, rows: 3) + 0.40f * Faces(x, y, columns: 13, rows: 7) + 0.16f * noise.Stretched(x, y, 60, 24);

    float Faces(float x, float y, int columns, int rows)
    {
        var across = (x + 0.22f / columns * noise.At(x, y, 9)) * columns;
        var down = (y + 0.22f / rows * noise.At(y, x, 7)) * rows;
        var (left, top) = ((int)MathF.Floor(across), (int)MathF.Floor(down));
        var (nearest, next, face, slant) = (9f, 9f, 0, 0f);
        for (var row = top - 1; row <= top + 1; row++)
            for (var column = left - 1; column <= left + 1; column++)
            {
                var number = (column % columns + columns) % columns + (row % rows + rows) % rows * 64;
                var (toX, toY) = (across - column - 0.5f - 0.42f * noise.Chance(number, 1), down - row - 0.5f - 0.42f * noise.Chance(number, 2));
                var away = toX * toX + toY * toY;
                if (away < nearest) (next, nearest, face, slant) = (nearest, away, number, 0.5f * toX * noise.Chance(number, 4) - 0.9f * toY);
                else next = Math.Min(next, away);
            }
        var toCleft = MathF.Sqrt(next) - MathF.Sqrt(nearest);
        var cleft = Math.Clamp(0.35f + 1.1f * noise.At(x, y, 5), 0, 1);                 // some faces meet without one
        return 0.55f * noise.Chance(face, 3) + 0.8f * slant - cleft * Ease.Step(0.10f, 0, toCleft);
    }
}
