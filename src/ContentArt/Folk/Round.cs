namespace Vantor.ContentArt.Folk;

/// <summary>Somebody's way from spot to spot and back to the first one, as a clip.</summary>
static class Round
{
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
