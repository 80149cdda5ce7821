using System.Xml.Linq;
using Vantor.ContentBuilder.People;
using Vantor.Engine;

namespace Vantor.ContentBuilder.Effects;

/// <summary>The way of a weapon through a motion, as a clip for objects that draw its trace.</summary>
static class BladeTrace
{
    /// <summary>Metres per second at which a blade begins to leave a trace, and at which it leaves all of it.</summary>
    const float Slow = 4, Fast = 11;

    /// <summary>The objects that the clip moves, one for each blade.</summary>
    public static string[] SidesOf(WeaponKind kind) => kind is WeaponKind.TwinBlades or WeaponKind.Gauntlets ? ["R", "L"] : ["R"];

    /// <param name="middle">How far above the fist the blade's middle is.</param>
    public static XElement Of(Motion motion, WeaponKind kind, float middle)
    {
        var clip = new XElement(nameof(MotionClip), new XAttribute(nameof(MotionClip.Wrap), ClipWrap.Once));
        var puppet = new Puppet(Figure.Man);
        var weapon = new Weapon(Figure.Man, tribe: 1, kind: 1);
        var frames = (int)MathF.Round(motion.Length * Motion.FramesPerSecond);
        foreach (var side in SidesOf(kind))
        {
            Matrix4x4.Decompose(weapon.InHand(side), out _, out var rest, out _);
            var bone = puppet.Rig[$"{side} Weapon"];
            var (places, turns) = (new Vector3[frames + 1], new Quaternion[frames + 1]);
            for (var frame = 0; frame <= frames; frame++)
            {
                puppet.Take(motion.At((float)frame / Motion.FramesPerSecond));
                var turn = Quaternion.Normalize(puppet.Turns[bone] * rest);
                var place = puppet.Joints[bone] + turn.Rotate(new(0, middle, 0));
                (places[frame], turns[frame]) = (GltfSource.Mirror(place), GltfSource.Mirror(turn));
                if (frame > 0 && Quaternion.Dot(turns[frame], turns[frame - 1]) < 0) turns[frame] = -turns[frame];
            }
            clip.Add(Curve(side, "At", places, static place => [place.X, place.Y, place.Z]));
            clip.Add(Curve(side, "Rotation", turns, static turn => [turn.X, turn.Y, turn.Z, turn.W]));
            clip.Add(Curve(side, "Scale", Widths(places), static width => [1, width, 1]));
        }
        return clip;
    }

    /// <summary>The faster, the wider: a brush that is pressed down during the blow.</summary>
    static float[] Widths(Vector3[] places)
    {
        var widths = new float[places.Length];
        for (var i = 1; i < places.Length - 1; i++)
        {
            var speed = Vector3.Distance(places[i + 1], places[i - 1]) * Motion.FramesPerSecond / 2;
            widths[i] = Places.Ease.Step(Slow, Fast, speed);
        }
        return widths;
    }

    static XElement Curve<T>(string side, string value, T[] keys, Func<T, float[]> numbers) => new(nameof(ClipCurve),
        new XAttribute(nameof(ClipCurve.Path), side), new XAttribute(nameof(ClipCurve.Value), value),
        new XAttribute(nameof(ClipCurve.Keys), string.Join(", ", keys.Select((key, frame) =>
            $"{FighterEffects.Text((float)frame / Motion.FramesPerSecond)}: {string.Join(' ', numbers(key).Select(FighterEffects.Text))}"))));
}
