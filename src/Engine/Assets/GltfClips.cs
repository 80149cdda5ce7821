/*
 * Turns the animation channels of a glTF model into the curves of a motion clip. Reading a file
 * opens the model and converts its first animation; Make does the same for an animation that is
 * already open. Each channel passes through CurveOf, which picks the conversion for its property,
 * and Read, which brings its keys to stepped or straight blending. Rotations may then get extra
 * keys, so that straight blending stays close to an even turn.
 */
using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;
using SharpGLTF.Schema2;

namespace Vantor.Engine;

/// <summary>
/// Makes clips from the animations of a model file. Wrap mode and events stand in an animation's extras:
/// {"wrap": "loop", "events": [{"at": 0.4, "call": "Step", "with": "left"}]}.
/// </summary>
static class GltfClips
{
    /// <summary>
    /// Rate at which cubic curves are sampled; other curves keep their own key times.
    /// </summary>
    const float FramesPerSecond = 30;

    /// <summary>The widest turn between two keys, in radians, at which blending straight looks like turning evenly.</summary>
    const float WidestTurn = 20 * MathF.PI / 180;

    /// <summary>The first animation of a file that holds a clip.</summary>
    public static MotionClip Read(AssetFile file)
    {
        var model = GltfSource.Open(file);
        if (model.LogicalAnimations.Count == 0) throw new InvalidDataException("The file has no animation");
        return Make(model.LogicalAnimations[0], file.ObjectName);
    }

    public static MotionClip Make(Animation animation, string name)
    {
        var root = GltfSource.SingleRoot(animation.LogicalParent);
        var clip = new MotionClip { Name = name, Length = animation.Duration };
        // Channels for which CurveOf gives null, such as morph weights, are left out. Paths repeat
        // across curves and clips, so interning lets equal ones share one string.
        foreach (var channel in animation.Channels)
            if (CurveOf(channel) is var (value, ease, keys))
                clip.Curves.Add(new() { Path = string.Intern(PathTo(channel.TargetNode, root)), Value = value, Ease = ease, Keys = keys });

        if (animation.Extras is not JsonObject extras) return clip;
        // A missing or unknown wrap gives Once. Without an extras object this line isn't reached,
        // and the clip keeps its own default.
        clip.Wrap = Enum.TryParse<ClipWrap>((string?)extras["wrap"], ignoreCase: true, out var wrap) ? wrap : ClipWrap.Once;
        // An event must have "at" and "call", or reading fails; "with" may be missing and is kept
        // as text, so 3 becomes "3".
        foreach (var happening in extras["events"]?.AsArray() ?? [])
            clip.Events.Add(new() { At = (float)happening!["at"]!, Call = (string)happening["call"]!, With = happening["with"]?.ToString() ?? "" });
        return clip;
    }

    /// <summary>
    /// Names from below the root down to the node, such as "Hips/Spine"; the root itself is "".
    /// With no root, the path begins at the topmost ancestor.
    /// </summary>
    static string PathTo(Node node, Node? root)
    {
        if (node == root) return "";
        return node.VisualParent is { } parent && parent != root ? $"{PathTo(parent, root)}/{node.Name}" : node.Name;
    }

    /// <summary>
    /// Positions and rotations are mirrored, scales are not. Stepped rotations skip Evened, as keys
    /// in between would break the hold.
    /// </summary>
    static (string Value, ClipEase Ease, ClipKeys Keys)? CurveOf(AnimationChannel channel) => channel.TargetNodePath switch
    {
        PropertyPath.translation => Read("At", channel.GetTranslationSampler(), static value => new(GltfSource.Mirror(value), 0)),
        PropertyPath.scale => Read("Scale", channel.GetScaleSampler(), static value => new(value, 0)),
        PropertyPath.rotation when Read("Rotation", channel.GetRotationSampler(), static value => Unsafe.BitCast<Quaternion,
            Vector4>(GltfSource.Mirror(value))) is var (value, ease, keys) =>
            (value, ease, (ease == ClipEase.Straight ? Evened(keys) : keys).AsTurns()),
        _ => null,
    };

    static (string, ClipEase, ClipKeys) Read<T>(string value, IAnimationSampler<T> sampler, Func<T, Vector4> convert)
    {
        if (sampler.InterpolationMode != AnimationInterpolationMode.CUBICSPLINE)
        {
            var keys = sampler.GetLinearKeys().ToArray();
            var ease = sampler.InterpolationMode == AnimationInterpolationMode.STEP ? ClipEase.Step : ClipEase.Straight;
            return (value, ease, Shortened([.. keys.Select(static key => key.Key)], [.. keys.Select(key => convert(key.Value))]));
        }
        // Straight blending can't follow a cubic curve, so it is sampled. A curve of 0.51 seconds
        // gives 17 keys: 16 at full frames and the last held back to the end.
        var (start, end) = (sampler.GetCubicKeys().First().Key, sampler.GetCubicKeys().Last().Key);
        var curve = sampler.CreateCurveSampler();
        var times = Enumerable.Range(0, (int)MathF.Ceiling((end - start) * FramesPerSecond) + 1)
            .Select(frame => Math.Min(start + frame / FramesPerSecond, end)).ToArray();
        return (value, ClipEase.Straight, Shortened(times, [.. times.Select(time => convert(curve.GetPoint(time)))]));
    }

    /// <summary>Adds keys wherever a turn is so wide that blending its ends would hurry in the middle.</summary>
    static ClipKeys Evened(ClipKeys keys)
    {
        var (times, values) = (new List<float>(), new List<Vector4>());
        for (var i = 0; i < keys.Times.Length; i++)
        {
            if (i > 0)
            {
                var (from, to) = (Unsafe.BitCast<Vector4, Quaternion>(keys.Values[i - 1]), Unsafe.BitCast<Vector4, Quaternion>(keys.Values[i]));
                // A quaternion and its negative are the same rotation, hence Abs. Min keeps a dot
                // product rounded above 1 from making Acos return NaN.
                var turn = 2 * MathF.Acos(Math.Min(MathF.Abs(Quaternion.Dot(from, to)), 1));
                // A turn of 90 degrees gives 5 parts, so 4 keys are added, 18 degrees apart. Up to
                // 20 degrees none is added.
                var parts = (int)MathF.Ceiling(turn / WidestTurn);
                for (var part = 1; part < parts; part++)
                {
                    var share = (float)part / parts;
                    times.Add(Geometry.Lerp(keys.Times[i - 1], keys.Times[i], share));
                    values.Add(Unsafe.BitCast<Quaternion, Vector4>(Quaternion.Slerp(from, to, share)));
                }
            }
            times.Add(keys.Times[i]);
            values.Add(keys.Values[i]);
        }
        return new([.. times], [.. values]);
    }

    /// <summary>The keys of a value, or one of them if it never changes.</summary>
    static ClipKeys Shortened(float[] times, Vector4[] values) =>
        values.Length > 1 && Array.TrueForAll(values, value => value == values[0]) ? new([times[0]], [values[0]]) : new(times, values);
}
