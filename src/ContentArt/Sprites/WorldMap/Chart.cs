namespace Vantor.ContentArt;

/// <summary>A value that changes softly from place to place, measured every few units of the map and blended between them.</summary>
sealed class Chart
{
    const float Step = 2;

    readonly float left, bottom;
    readonly int columns, rows;
    readonly float[] values;

    /// <param name="width">Units of the map's width; its middle is the origin.</param>
    public Chart(float width, float height, Func<Vector2, float> measure)
    {
        (left, bottom) = (-width / 2, -height / 2);
        (columns, rows) = ((int)(width / Step) + 2, (int)(height / Step) + 2);
        values = new float[columns * rows];
        Parallel.For(0, rows, y =>
        {
            for (var x = 0; x < columns; x++) values[y * columns + x] = measure(new Vector2(left, bottom) + new Vector2(x, y) * Step);
        });
    }

    public float this[Vector2 place]
    {
        get
        {
            var (x, y) = (Math.Clamp((place.X - left) / Step, 0, columns - 1.01f), Math.Clamp((place.Y - bottom) / Step, 0, rows - 1.01f));
            var (column, row) = ((int)x, (int)y);
            var i = row * columns + column;
            return Ease.Mix(Across(i), Across(i + columns), y - row);

            float Across(int first) => Ease.Mix(values[first], values[first + 1], x - column);
        }
    }
}
