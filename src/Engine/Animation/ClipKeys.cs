using System.Globalization;

namespace Vantor.Engine;

/// <summary>Moments in ascending order and the values at them, with up to four numbers each.</summary>
public sealed class ClipKeys(float[] times, Vector4[] values)
{
    public static readonly ClipKeys None = new([], []);

    /// <summary>The values in half the memory, if they are turns: the motions of all people have millions. Null otherwise.</summary>
    PackedTurn[]? Turns { get; init; }

    public float[] Times => times;

    public Vector4[] Values => Turns is null ? values : Array.ConvertAll(Turns, static turn => turn.Value);

    Vector4 ValueOf(int key) => Turns is null ? values[key] : Turns[key].Value;

    /// <summary>These keys in half the memory. Their values must be turns.</summary>
    internal ClipKeys AsTurns() => new(times, []) { Turns = Array.ConvertAll(values, static value => new PackedTurn(value)) };

    public float End => times.Length > 0 ? times[^1] : 0;

    /// <summary>How many numbers the values were written with.</summary>
    int written = 4;

    /// <summary>The values as scales: one number is for all axes, two leave the depth as it is.</summary>
    internal ClipKeys AsScales() => written switch
    {
        1 => new(times, Array.ConvertAll(values, static value => new Vector4(value.X))),
        2 => new(times, Array.ConvertAll(values, static value => value with { Z = 1 })),
        _ => this,
    };

    /// <summary>Finds the two keys between which a moment lies.</summary>
    /// <param name="key">Where to begin looking; then the earlier of both.</param>
    /// <returns>The share of the way from one to the other; 0 before the first and after the last key.</returns>
    internal float Around(float time, ref int key, out Vector4 from, out Vector4 to)
    {
        from = to = default;
        if (times.Length == 0) return 0;
        var last = times.Length - 1;
        var i = key;
        while (i > 0 && times[i] > time) i--;
        while (i < last && times[i + 1] <= time) i++;
        key = i;
        from = ValueOf(i);
        if (i == last || times[i] >= time) return 0;
        to = ValueOf(i + 1);
        return (time - times[i]) / (times[i + 1] - times[i]);
    }

    /// <summary>Reads "0: 1, 0.5: 0": a second, a colon, and the numbers of the value with spaces between them.</summary>
    public static ClipKeys? Parse(string text)
    {
        var keys = text.Split(',', StringSplitOptions.RemoveEmptyEntries);
        var (times, values, written) = (new float[keys.Length], new Vector4[keys.Length], 0);
        for (var i = 0; i < keys.Length; i++)
        {
            var parts = keys[i].Split(':');
            if (parts.Length != 2 || !TryRead(parts[0], out times[i]) || i > 0 && times[i] < times[i - 1]) return null;
            var numbers = parts[1].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (numbers.Length is < 1 or > 4) return null;
            written = Math.Max(written, numbers.Length);
            for (var n = 0; n < numbers.Length; n++)
            {
                if (!TryRead(numbers[n], out var number)) return null;
                values[i][n] = number;
            }
        }
        return keys.Length > 0 ? new(times, values) { written = written } : null;
    }

    static bool TryRead(string text, out float number) => 
        float.TryParse(text, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);
}
