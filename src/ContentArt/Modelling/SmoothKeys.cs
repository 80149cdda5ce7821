namespace Vantor.ContentArt.Modelling;

/// <summary>
/// Rows of numbers at given frames, and a smooth way through them. It stays within what the rows say: it slows down
/// where the way turns and never overshoots.
/// </summary>
public sealed class SmoothKeys
{
    readonly (float Frame, float[] Row)[] keys;
    readonly float[][] slopes;

    /// <param name="isLoop">Whether the last row, which equals the first, goes over into the second.</param>
    public SmoothKeys((float Frame, float[] Row)[] keys, bool isLoop)
    {
        this.keys = keys;
        slopes = [.. Enumerable.Range(0, keys.Length).Select(place => Slopes(place, isLoop))];
    }

    /// <summary>How fast every number changes at a key: not at all where it turns back.</summary>
    float[] Slopes(int place, bool isLoop)
    {
        var (last, here, next) = (keys[Math.Max(place - 1, 0)], keys[place],
            keys[Math.Min(place + 1, keys.Length - 1)]);
        if (isLoop && place == 0) last = keys[^2] with { Frame = keys[^2].Frame - keys[^1].Frame };
        if (isLoop && place == keys.Length - 1) next = keys[1] with { Frame = keys[1].Frame + keys[^1].Frame };
        var changes = new float[here.Row.Length];
        var (before, after) = (here.Frame - last.Frame, next.Frame - here.Frame);
        if (before <= 0 || after <= 0) return changes;
        for (var n = 0; n < changes.Length; n++)
        {
            var (rise, fall) = ((here.Row[n] - last.Row[n]) / before, (next.Row[n] - here.Row[n]) / after);
            if (rise * fall > 0)
                changes[n] = 3 * (before + after) / ((2 * after + before) / rise + (after + 2 * before) / fall);
        }
        return changes;
    }

    /// <summary>The place of the key before a frame, and how far the frame is from it to the next one.</summary>
    public (int Key, float Share) At(float frame)
    {
        if (frame >= keys[^1].Frame) return (keys.Length - 2, 1);
        var next = Math.Clamp(Array.FindIndex(keys, key => key.Frame > frame), 1, keys.Length - 1);
        return (next - 1, Math.Clamp((frame - keys[next - 1].Frame) / (keys[next].Frame - keys[next - 1].Frame), 0, 1));
    }

    /// <summary>Writes the numbers at a share of the way from one key to the next.</summary>
    public void Read(int key, float t, Span<float> row)
    {
        var (a, b, span) = (keys[key].Row, keys[key + 1].Row, keys[key + 1].Frame - keys[key].Frame);
        for (var n = 0; n < row.Length; n++)
            row[n] = a[n] * (1 + 2 * t) * (1 - t) * (1 - t) + b[n] * t * t * (3 - 2 * t)
                + span * (slopes[key][n] * t * (1 - t) * (1 - t) + slopes[key + 1][n] * t * t * (t - 1));
    }
}
