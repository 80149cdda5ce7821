global using BeastMotion = Vantor.ContentArt.Modelling.Motion<Vantor.ContentArt.Creatures.Stance>;
using System.Runtime.InteropServices;
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// What a four-legged animal does at one moment. Places are shares of its height and start from standing still; turns
/// are degrees: forward bow, turn to the left, lean to the left.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
record struct Stance() : IPose<Stance>
{
    public Vector3 Trunk;
    public Vector3 Turn;

    /// <summary>Degrees by which the chest is turned against the hips, the neck against the chest, the head against the neck.</summary>
    public Vector3 Bend, Neck, Head;

    /// <summary>Degrees that the jaw is open, and that the tail rises and swings to the left.</summary>
    public float Jaw, TailRise, TailSide;

    public Paw LeftFore, RightFore, LeftHind, RightHind;

    public static void Travel(ref Stance pose, in Stance from, in Stance to, float share)
    {
        Step(ref pose.LeftFore, from.LeftFore, to.LeftFore, share);
        Step(ref pose.RightFore, from.RightFore, to.RightFore, share);
        Step(ref pose.LeftHind, from.LeftHind, to.LeftHind, share);
        Step(ref pose.RightHind, from.RightHind, to.RightHind, share);
    }

    static void Step(ref Paw paw, in Paw from, in Paw to, float share)
    {
        var way = Vector3.Distance(from.At, to.At);
        if (way < 0.02f || from.At.Y > 0.01f || to.At.Y > 0.01f || from.Carried + to.Carried > 0) return;
        paw.At.Y += Math.Min(way * 0.3f, 0.10f) * MathF.Sin(share * MathF.PI);
    }
}

/// <summary>A foot in the space of the ground; sideways counts outwards.</summary>
record struct Paw
{
    public Vector3 At;

    /// <summary>Degrees by which the foot folds: the heel comes ahead over the toes.</summary>
    public float Fold;

    /// <summary>How much a foot is carried: 0 stands on the ground, 1 goes along with the trunk, however that turns.</summary>
    public float Carried;
}
