using System.Runtime.InteropServices;

namespace Vantor.ContentArt.Modelling;

/// <summary>What a body does at one moment, as numbers that can be blended one by one.</summary>
interface IPose<TPose> where TPose : unmanaged
{
    /// <summary>Corrects a blended pose on the way from one to another: feet that stand elsewhere are lifted.</summary>
    static abstract void Travel(ref TPose pose, in TPose from, in TPose to, float share);
}

/// <summary>A motion before it is drawn for a body: how long it is, and the pose at each moment.</summary>
sealed record Motion<TPose>(float Length, Func<float, TPose> At) where TPose : unmanaged, IPose<TPose>
{
    public const int FramesPerSecond = 30;

    public string Wrap { get; init; } = "once";

    /// <summary>
    /// Metres per second that the world passes by; cloth feels the wind and the feet keep their places.
    /// </summary>
    public float Speed { get; init; }

    /// <summary>The wind that cloth feels, in metres per second, where it differs from the speed over the ground: falling, being thrown.</summary>
    public Vector3 Wind { get; init; }

    /// <summary>
    /// A motion through poses at given frames. It stays within what the poses say: it slows down where the way turns
    /// and never overshoots. A loop's last pose must equal the first.
    /// </summary>
    public static Motion<TPose> Keys(params (float Frame, TPose Pose)[] keys) => Keys("once", keys);

    public static Motion<TPose> Loop(params (float Frame, TPose Pose)[] keys) => Keys("loop", keys);

    public static Motion<TPose> Hold(params (float Frame, TPose Pose)[] keys) => Keys("hold", keys);

    static Motion<TPose> Keys(string wrap, (float Frame, TPose Pose)[] keys)
    {
        var isLoop = wrap == "loop";
        if (isLoop && !keys[0].Pose.Equals(keys[^1].Pose)) throw new ArgumentException("A loop must end as it begins");
        var way = new SmoothKeys([.. keys.Select(key => (key.Frame, Numbers(ref key.Pose).ToArray()))], isLoop);
        return new(keys[^1].Frame / FramesPerSecond,
            time => Between(keys, way, time * FramesPerSecond)) { Wrap = wrap };
    }

    static TPose Between((float Frame, TPose Pose)[] keys, SmoothKeys way, float frame)
    {
        var (key, share) = way.At(frame);
        var pose = keys[key].Pose;
        way.Read(key, share, Numbers(ref pose));
        TPose.Travel(ref pose, keys[key].Pose, keys[key + 1].Pose, share);
        return pose;
    }

    /// <summary>All numbers of a pose in one row, for blending.</summary>
    public static Span<float> Numbers(ref TPose pose) => MemoryMarshal.Cast<TPose, float>(new Span<TPose>(ref pose));

    public Motion<TPose> Slower(float factor) => this with { Length = Length * factor, At = time => At(time / factor) };

    /// <summary>The motion with a change laid over each of its poses.</summary>
    public Motion<TPose> With(Func<float, TPose, TPose> change) => this with { At = time => change(time, At(time)) };

    public Motion<TPose> Backwards() => this with { At = time => At(Length - time) };

    /// <summary>One motion after the other; the second should begin as the first ends.</summary>
    public Motion<TPose> Then(Motion<TPose> next) =>
        next with { Length = Length + next.Length, At = time => time < Length ? At(time) : next.At(time - Length) };
}
