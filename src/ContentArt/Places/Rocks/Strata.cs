namespace Vantor.ContentArt.Places;

/// <summary>The brightness of rock in beds: ledges above each other, broken into blocks by clefts.</summary>
readonly struct Strata(int seed)
{
    readonly RepeatingNoise noise = new(seed);

    /// <summary>The brightness at a place, about -1 to 1. The picture repeats itself on all sides.</summary>
    public float At(float x, float y) =>
        0.62f * Beds(x, y, rows: 7, columns: 2) + 0.50f * Beds(x, y, rows: 19, columns: 5)
        + 0.24f * Beds(x, y, rows: 47, columns: 11)
        + 0.14f * noise.Stretched(x, y, 40, 13) + 0.10f * noise.At(x, y, 90);

    float Beds(float x, float y, int rows, int columns)
    {
        var bent = y + 0.35f / rows * noise.Stretched(x, y, 3, 5) + 0.6f / rows * noise.Stretched(0, y, 1, rows / 2);
        var row = MathF.Floor(bent * rows);
        var down = bent * rows - row;
        var bed = ((int)row % rows + rows) % rows;

        var along = x * columns + columns * noise.Chance(bed, 1) + 0.14f * noise.At(x, y, 9);
        var column = MathF.Floor(along);
        var across = along - column;
        var block = ((int)column % columns + columns) % columns;

        // Blocks are bright at their upper edge, with shade below it; clefts end before the next bed.
        var broken = 0.5f + 0.5f * noise.Stretched(x, y, 9, rows);
        var cleft = Math.Clamp(1 - Math.Min(across, 1 - across) * 104 / columns, 0, 1)
            * (noise.Chance(block, bed + 50) > 0 ? 1 : 0.2f);
        return 0.75f * noise.Chance(block, bed) * (0.6f + 0.4f * noise.Chance(bed, 9))
            + broken * (0.5f * Ease.Step(0.25f, 0.05f, down) - 1.3f * Ease.Step(0.78f, 1, down) - 0.8f * cleft);
    }
}
