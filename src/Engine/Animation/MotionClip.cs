using System.Runtime.CompilerServices;

namespace Vantor.Engine;

/// <summary>How a clip goes on when it reaches its end, in either direction.</summary>
public enum ClipWrap
{
    /// <summary>Ends; the last pose stays.</summary>
    Once,

    Loop,

    /// <summary>Turns round and runs back.</summary>
    PingPong,

    /// <summary>Keeps the last pose while its time runs on, past the end or below the beginning.</summary>
    Hold,
}

/// <summary>
/// A motion of a model or of an interface: how values of some objects change with time. Everyone who plays it shares it.
/// </summary>
public sealed class MotionClip : Asset
{
    float length;

    /// <summary>Length in seconds. Without one of its own, a clip ends with its last key.</summary>
    public float Length
    {
        get => length > 0 ? length : length = Curves.Select(static curve => curve.Keys.End).DefaultIfEmpty().Max();
        set => length = value;
    }

    public ClipWrap Wrap { get; set; }

    public List<ClipCurve> Curves { get; set; } = [];

    public List<ClipEvent> Events { get; set; } = [];

    /// <summary>The curves of each object that the clip moves, in the order of their first ones.</summary>
    internal ClipTrack[] Tracks =>
        field ??= [.. Curves.GroupBy(static curve => curve.Path).Select(static curves => new ClipTrack(curves.Key, curves))];

    /// <summary>The motion under another name.</summary>
    public MotionClip Named(string name) => name == Name ? this
        : new() { Name = name, Length = Length, Wrap = Wrap, Curves = Curves, Events = Events };
}

/// <summary>One value of one object over the time of a clip.</summary>
[LayoutData]
public sealed class ClipCurve
{
    /// <summary>The way from the object that plays the clip: "Top/Icon". Empty for that object itself.</summary>
    public string Path = "";

    /// <summary>
    /// What changes: "At", "Turn" (angles), "Rotation" (a quaternion), "Scale" or "Active" of the object, or a number,
    /// vector or colour (four numbers up to 1) of a component, such as "Sprite.Alpha".
    /// </summary>
    public string Value = "";

    public ClipKeys Keys = ClipKeys.None;

    public ClipEase Ease;

    /// <summary>Whether there is such a value below an object that would play the clip.</summary>
    internal bool Fits(SceneObject player) => (Path == "" ? player : player.Child(Path)) is { } target
        && (Value is "At" or "Turn" or "Rotation" or "Scale" or "Active" || ClipMember.Find(target, Value) is not null);

    /// <param name="key">Where the last search ended; the next one begins there.</param>
    internal Vector4 At(float time, ref int key) =>
        Keys.Around(time, ref key, out var from, out var to) is var share and > 0 ? Vector4.Lerp(from, to, Eased(share)) : from;

    internal Quaternion RotationAt(float time, ref int key)
    {
        var share = Keys.Around(time, ref key, out var from, out var to);
        var start = Unsafe.BitCast<Vector4, Quaternion>(from);
        return share > 0 ? Quaternion.Lerp(start, Unsafe.BitCast<Vector4, Quaternion>(to), Eased(share)) : start;
    }

    float Eased(float share) => Ease switch
    {
        ClipEase.Straight => share,
        ClipEase.Smooth => share * share * (3 - 2 * share),
        _ => 0,
    };
}

/// <summary>The way from one key to the next.</summary>
public enum ClipEase
{
    Straight,

    /// <summary>Leaves a key slowly and arrives slowly at the next.</summary>
    Smooth,

    /// <summary>Stays until the next key and jumps there.</summary>
    Step,
}

/// <summary>A method that a clip calls as it passes a moment.</summary>
[LayoutData]
public sealed class ClipEvent
{
    /// <summary>Seconds from the beginning.</summary>
    public float At;

    /// <summary>A method of some component on the object that plays the clip, with one argument or none.</summary>
    public string Call = "";

    /// <summary>The argument, for a method that takes one: a text, a number, True or False.</summary>
    public string With = "";
}
