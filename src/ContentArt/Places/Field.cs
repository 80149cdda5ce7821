namespace Vantor.ContentArt.Places;

/// <summary>
/// Numbers that change softly over a map, known at the knots of a fine net. The map is seen from above: x to the east
/// and, as the second coordinate, z to the north.
/// </summary>
class Field(Vector2 min, Vector2 max)
{
    /// <summary>The squares of the net along each side: a power of two, so that it can be halved over and over.</summary>
    public const int Size = 512;

    readonly float[] values = new float[(Size + 1) * (Size + 1)];

    public Vector2 Min => min;
    public Vector2 Max => max;

    Vector2 Spacing => (max - min) / Size;

    public float this[int column, int row] => values[row * (Size + 1) + column];

    public Vector2 Knot(int column, int row) => min + Spacing * new Vector2(column, row);

    /// <summary>Gives every knot a new value, made of its place and the value it had.</summary>
    public void Shape(Func<Vector2, float, float> value) => Parallel.For(0, Size + 1, row =>
    {
        for (var column = 0; column <= Size; column++)
        {
            ref var here = ref values[row * (Size + 1) + column];
            here = value(Knot(column, row), here);
        }
    });

    public float At(Vector2 point)
    {
        var place = Vector2.Clamp((point - min) / Spacing, Vector2.Zero, new(Size - 0.001f));
        var (column, row) = ((int)place.X, (int)place.Y);
        var (x, z) = (place.X - column, place.Y - row);
        return (this[column, row] * (1 - x) + this[column + 1, row] * x) * (1 - z)
            + (this[column, row + 1] * (1 - x) + this[column + 1, row + 1] * x) * z;
    }
}
