namespace Vantor.ContentArt;

/// <summary>Heights of a land as they are seen from the south: high ground hides the land behind it, and throws a shadow to the east.</summary>
sealed class MapRelief
{
    /// <summary>Units up the picture for one unit of height.</summary>
    const float Tilt = 0.8f;

    static readonly Vector3 sun = Vector3.Normalize(new(-0.74f, 0.24f, 0.64f));          // to the east, to the south, upwards

    readonly int width, height;
    readonly float[] heights;
    readonly int[] rows;
    readonly float highest;

    /// <param name="scale">Pixels of a unit, in which heights are measured.</param>
    public MapRelief(int width, int height, float scale, Func<int, int, float> heightAt)
    {
        (this.width, this.height) = (width, height);
        (heights, rows) = (new float[width * height], new int[width * height]);
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++) heights[y * width + x] = heightAt(x, y) * scale;
        });
        highest = heights.Max();
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++) rows[y * width + x] = SeenAt(x, y);
        });
    }

    int SeenAt(int x, int y)
    {
        var row = Math.Min(height - 1, y + (int)(highest * Tilt));
        while (row > y && row - heights[row * width + x] * Tilt > y) row--;
        return row;
    }

    /// <summary>The row of the ground that is seen at a pixel.</summary>
    public int Row(int x, int y) => rows[y * width + x];

    /// <summary>How much of a line a pen would draw at a pixel for a ridge, from 0, where the land goes on evenly, to 1.</summary>
    public float Ridge(int x, int y) =>
        y + 1 >= height ? 0 : Ease.Step(4, 16, rows[(y + 1) * width + x] - rows[y * width + x]);

    /// <summary>The light on the ground, about 1 where it is level.</summary>
    public float Light(int x, int row)
    {
        var normal = Vector3.Normalize(new(At(x - 1, row) - At(x + 1, row), At(x, row - 1) - At(x, row + 1), 2));
        var light = Math.Max(0, Vector3.Dot(normal, sun)) / sun.Z;
        var (here, open) = (At(x, row), 1f);
        for (var step = 2; step < 90 && open > 0; step += 2)
        {
            var ray = here + step * sun.Z;
            if (ray > highest) break;
            open = Math.Min(open, 1 - (At(x + (int)(step * sun.X), row + (int)(step * sun.Y)) - ray) / (2 + step * 0.12f));
        }
        return 0.42f + 0.58f * light * Math.Clamp(open, 0.15f, 1);
    }

    float At(int x, int row) => heights[Math.Clamp(row, 0, height - 1) * width + Math.Clamp(x, 0, width - 1)];
}
