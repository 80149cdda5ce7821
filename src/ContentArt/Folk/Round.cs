namespace Vantor.ContentArt.Folk;

/// <summary>Keys for somebody's way from spot to spot.</summary>
static class Round
{
    /// <summary>A way that halts at each spot and comes back to the first one.</summary>
    /// <param name="speed">Metres per second.</param>
    /// <param name="rest">Seconds at each spot; the last half is for turning to the next one.</param>
    /// <returns>The keys of the places and of the turns, and when each spot is reached.</returns>
    public static (string Places, string Turns, float[] Arrivals) Keys(Vector2[] spots, float speed, float rest)
    {
        var (places, turns, arrivals) = (new List<string>(), new List<string>(), new float[spots.Length]);
        var (time, yaw) = (0f, Yaw(spots[0], spots[1]));
        for (var i = 0; i < spots.Length; i++)
        {
            var (here, next) = (spots[i], spots[(i + 1) % spots.Length]);
            Stand(here);
            time = arrivals[i] = time + Vector2.Distance(here, next) / speed;
            Stand(next);
            time += rest / 2;
            Stand(next);
            time += rest / 2;
            yaw += MathF.IEEERemainder(Yaw(next, spots[(i + 2) % spots.Length]) - yaw, 360);
        }
        Stand(spots[0]);
        return (string.Join(", ", places), string.Join(", ", turns), arrivals);

        void Stand(Vector2 spot)
        {
            places.Add(FormattableString.Invariant($"{time:0.###}: {spot.X:0.##} 0 {spot.Y:0.##}"));
            turns.Add(FormattableString.Invariant($"{time:0.###}: 0 {yaw:0.#} 0"));
        }
    }

    /// <summary>A way without halts, so that no foot slides, which bends around each spot.</summary>
    /// <param name="isClosed">Whether the last spot leads to the first one. Otherwise the walker begins anew once he has arrived.</param>
    /// <param name="start">The share of the way that lies behind him in the beginning.</param>
    /// <param name="height">Metres of the ground above the town's, where it is not level.</param>
    public static (string Places, string Turns) Walk(Vector2[] spots, bool isClosed, float speed, float start, Func<Vector2, float>? height = null)
    {
        var way = Bend(spots, isClosed);
        var lengths = new float[way.Count];
        var yaws = new float[way.Count];
        yaws[0] = Yaw(way[0], way[1]);
        for (var i = 1; i < way.Count; i++)
        {
            lengths[i] = lengths[i - 1] + Vector2.Distance(way[i - 1], way[i]);
            var next = i + 1 < way.Count ? Yaw(way[i], way[i + 1]) : isClosed ? yaws[0] : yaws[i - 1];
            yaws[i] = yaws[i - 1] + MathF.IEEERemainder(next - yaws[i - 1], 360);
        }
        var (whole, begun) = (lengths[^1], start * lengths[^1]);
        var (places, turns) = (new List<string>(), new List<string>());
        var first = Array.FindIndex(lengths, length => length > begun);
        var share = (begun - lengths[first - 1]) / (lengths[first] - lengths[first - 1]);
        var (from, yaw) = (Vector2.Lerp(way[first - 1], way[first], share), yaws[first - 1] + (yaws[first] - yaws[first - 1]) * share);
        Pass(0, from, yaw);
        for (var i = first; i < way.Count; i++) Pass(lengths[i] - begun, way[i], yaws[i]);
        var turned = isClosed ? yaws[^1] - yaws[0] : 0;
        for (var i = 0; i < first; i++) Pass(whole - begun + lengths[i] + 0.001f, way[i], yaws[i] + turned);
        Pass(whole + 0.002f, from, yaw + turned);
        return (string.Join(", ", places), string.Join(", ", turns));

        void Pass(float length, Vector2 spot, float yaw)
        {
            places.Add(FormattableString.Invariant($"{length / speed:0.####}: {spot.X:0.##} {height?.Invoke(spot) ?? 0:0.##} {spot.Y:0.##}"));
            turns.Add(FormattableString.Invariant($"{length / speed:0.####}: 0 {yaw:0.#} 0"));
        }
    }

    /// <summary>Metres from the first spot to the last one, or once around.</summary>
    public static float Length(Vector2[] spots, bool isClosed)
    {
        var way = Bend(spots, isClosed);
        return way.Zip(way.Skip(1), Vector2.Distance).Sum();
    }

    /// <summary>Rounds off all corners.</summary>
    static List<Vector2> Bend(Vector2[] spots, bool isClosed)
    {
        const float widest = 2.2f;
        const int steps = 7;
        var way = new List<Vector2>();
        for (var i = 0; i < spots.Length; i++)
        {
            var (last, here, next) = (spots[(i + spots.Length - 1) % spots.Length], spots[i], spots[(i + 1) % spots.Length]);
            if (!isClosed && (i == 0 || i == spots.Length - 1)) way.Add(here);
            else
                for (var step = 0; step <= steps; step++)
                {
                    var share = (float)step / steps;
                    way.Add(Vector2.Lerp(Vector2.Lerp(Towards(last), here, share), Vector2.Lerp(here, Towards(next), share), share));
                }

            Vector2 Towards(Vector2 other) => here + (other - here) * Math.Min(0.48f, widest / Vector2.Distance(here, other));
        }
        if (isClosed) way.Add(way[0]);
        return way;
    }

    static float Yaw(Vector2 from, Vector2 to) => MathF.Atan2(to.X - from.X, to.Y - from.Y) * 180 / MathF.PI;

    public static string Clip(params ReadOnlySpan<(string Path, string Value, string Keys)> curves)
    {
        var clip = new System.Text.StringBuilder("<MotionClip Wrap=\"Loop\">\n  <MotionClip.Curves>\n");
        foreach (var (path, value, keys) in curves)
            clip.Append(System.Globalization.CultureInfo.InvariantCulture,
                $"    <ClipCurve Path=\"{path}\" Value=\"{value}\" Keys=\"{keys}\"/>\n");
        return clip.Append("  </MotionClip.Curves>\n</MotionClip>\n").ToString();
    }
}
