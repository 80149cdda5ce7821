using Vantor.ContentBuilder.Modelling;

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
        var way = new SmoothKeys([.. keys.Select(key => (key.Frame, Pose.Numbers(ref key.Pose).ToArray()))], isLoop);
        return new(keys[^1].Frame / FramesPerSecond, time => Between(keys, way, time * FramesPerSecond)) { Wrap = wrap };
    }

    static Pose Between((float Frame, Pose Pose)[] keys, SmoothKeys way, float frame)
    {
        var (key, share) = way.At(frame);
        var pose = keys[key].Pose;
        way.Read(key, share, Pose.Numbers(ref pose));
        Step(ref pose.LeftLeg, keys[key].Pose.LeftLeg, keys[key + 1].Pose.LeftLeg, share);
        Step(ref pose.RightLeg, keys[key].Pose.RightLeg, keys[key + 1].Pose.RightLeg, share);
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
    public Motion Then(Motion next) =>
        next with { Length = Length + next.Length, At = time => time < Length ? At(time) : next.At(time - Length) };
}
