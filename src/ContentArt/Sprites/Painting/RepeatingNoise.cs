namespace Vantor.ContentArt;

/// <summary>Smooth noise over a square picture, from -1 to 1, that goes on without a seam where the picture repeats.</summary>
readonly struct RepeatingNoise(int seed)
{
    /// <param name="x">The share across the picture; y is that down.</param>
    /// <param name="waves">The number of waves that fit into the picture.</param>
    public float At(float x, float y, int waves) => Stretched(x, y, waves, waves);

    public float Cloud(float x, float y, int waves) =>
        At(x, y, waves) * 0.55f + At(x, y, waves * 2) * 0.3f + At(x, y, waves * 4) * 0.15f;

    public float Stretched(float x, float y, int wavesAcross, int wavesDown)
    {
        var (u, v) = (x * wavesAcross, y * wavesDown);
        var (column, row) = ((int)MathF.Floor(u), (int)MathF.Floor(v));
        var (across, down) = (Ease.Step(0, 1, u - column), Ease.Step(0, 1, v - row));
        var noise = this;
        return Ease.Mix(
            Ease.Mix(Knot(column, row), Knot(column + 1, row), across),
            Ease.Mix(Knot(column, row + 1), Knot(column + 1, row + 1), across), down);

        float Knot(int column, int row) =>
            noise.Chance(Turn(column, wavesAcross) + wavesAcross * 31, Turn(row, wavesDown));
    }

    static int Turn(int number, int count) => (number % count + count) % count;

    /// <summary>A number from -1 to 1 that depends on the two places only.</summary>
    public float Chance(int a, int b)
    {
        var hash = (uint)(a * 374761393 + b * 668265263 + seed * 1274126177);
        hash = (hash ^ hash >> 13) * 1274126177;
        return ((hash ^ hash >> 16) & 0xFFFF) / 32767.5f - 1;
    }
}
