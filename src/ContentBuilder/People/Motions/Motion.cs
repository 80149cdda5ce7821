namespace Vantor.ContentBuilder.People;

/// <summary>A motion before it is drawn for a figure: how long it is, and the pose at each moment.</summary>
sealed record Motion(float Length, Func<float, Pose> At)
{
    public const int FramesPerSecond = 30;

    public string Wrap { get; init; } = "once";

    /// <summary>Metres per second that the world passes by; cloth feels the wind and the feet keep their places.</summary>
    public float Speed { get; init; }

    /// <summary>The wind that cloth feels, when it differs from the way over the ground: falling, being thrown.</summary>
    public Vector3 Wind { get; init; }

    /// <summary>
    /// A motion through poses at given frames. It stays within what the poses say: it slows down where the way turns and
    /// never overshoots. A loop's last pose must equal the first.
    /// </summary>
    public static Motion Keys(params (float Frame, Pose Pose)[] keys) => Keys("once", keys);

    public static Motion Loop(params (float Frame, Pose Pose)[] keys) => Keys("loop", keys);

    public static Motion Hold(params (float Frame, Pose Pose)[] keys) => Keys("hold", keys);

    static Motion Keys(string wrap, (float Frame, Pose Pose)[] keys)
    {
        var isLoop = wrap == "loop";
        if (isLoop && keys[0].Pose != keys[^1].Pose) throw new ArgumentException("A loop must end as it begins");
        var slopes = Slopes(keys, isLoop);
        return new(keys[^1].Frame / FramesPerSecond, time => Between(keys, slopes, time * FramesPerSecond)) { Wrap = wrap };
    }

    /// <summary>How fast every number of a pose changes at each key: not at all where it turns back.</summary>
    static float[][] Slopes((float Frame, Pose Pose)[] keys, bool isLoop)
    {
        var slopes = new float[keys.Length][];
        for (var i = 0; i < keys.Length; i++)
        {
            var (last, here, next) = (keys[Math.Max(i - 1, 0)], keys[i], keys[Math.Min(i + 1, keys.Length - 1)]);
            if (isLoop && i == 0) last = keys[^2] with { Frame = keys[^2].Frame - keys[^1].Frame };
            if (isLoop && i == keys.Length - 1) next = keys[1] with { Frame = keys[1].Frame + keys[^1].Frame };
            var a = Pose.Numbers(ref last.Pose);
            var b = Pose.Numbers(ref here.Pose);
            var c = Pose.Numbers(ref next.Pose);
            slopes[i] = new float[b.Length];
            var (before, after) = (here.Frame - last.Frame, next.Frame - here.Frame);
            if (before <= 0 || after <= 0) continue;
            for (var n = 0; n < b.Length; n++)
            {
                var (rise, fall) = ((b[n] - a[n]) / before, (c[n] - b[n]) / after);
                if (rise * fall > 0) slopes[i][n] = 3 * (before + after) / ((2 * after + before) / rise + (after + 2 * before) / fall);
            }
        }
        return slopes;
    }

    static Pose Between((float Frame, Pose Pose)[] keys, float[][] slopes, float frame)
    {
        var next = Math.Clamp(Array.FindIndex(keys, key => key.Frame > frame), 1, keys.Length - 1);
        if (frame >= keys[^1].Frame) return keys[^1].Pose;
        var (from, to) = (keys[next - 1], keys[next]);
        var span = to.Frame - from.Frame;
        var t = Math.Clamp((frame - from.Frame) / span, 0, 1);
        var pose = from.Pose;
        var a = Pose.Numbers(ref pose);
        var b = Pose.Numbers(ref to.Pose);
        for (var n = 0; n < a.Length; n++)
            a[n] = a[n] * (1 + 2 * t) * (1 - t) * (1 - t) + b[n] * t * t * (3 - 2 * t)
                + span * (slopes[next - 1][n] * t * (1 - t) * (1 - t) + slopes[next][n] * t * t * (t - 1));
        Step(ref pose.LeftLeg, from.Pose.LeftLeg, to.Pose.LeftLeg, t);
        Step(ref pose.RightLeg, from.Pose.RightLeg, to.Pose.RightLeg, t);
        return pose;
    }

    /// <summary>A foot that stands elsewhere at the next key is lifted on its way.</summary>
    static void Step(ref Leg leg, in Leg from, in Leg to, float share)
    {
        var way = Vector3.Distance(from.Foot, to.Foot);
        if (way < 0.03f || from.Foot.Y > 0.01f || to.Foot.Y > 0.01f) return;
        var lift = MathF.Sin(share * MathF.PI);
        leg.Foot.Y += Math.Min(way * 0.25f, 0.09f) * lift;
        leg.Heel += 14 * lift * (1 - share);
    }

    /// <summary>The same motion with something laid over it.</summary>
    public Motion With(Func<float, Pose, Pose> change) => this with { At = time => change(time, At(time)) };

    public Motion Backwards() => this with { At = time => At(Length - time) };

    /// <summary>One motion after the other; the second should begin as the first ends.</summary>
    public Motion Then(Motion next) => next with { Length = Length + next.Length, At = time => time < Length ? At(time) : next.At(time - Length) };
}
