using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// Moves a four-legged animal's bones into a stance: feet reach for their places, knees and elbows bend as they must.
/// </summary>
sealed class BeastPuppet(Beast beast) : Marionette(beast.Rig)
{
    public Beast Beast => beast;

    /// <summary>The turns of the tail's parts, which follow the body late.</summary>
    readonly Quaternion[] tail = new Quaternion[4];

    bool hasTail;

    public void Take(in Stance stance)
    {
        var height = beast.Height;
        var trunk = Turn(stance.Turn);
        var chest = trunk * Turn(stance.Bend);
        Joints[0] = Rig.Joint(0) + stance.Trunk * height;
        Set("Trunk", trunk);
        Set("Spine", Quaternion.Slerp(trunk, chest, 0.4f));
        Set("Chest", chest);

        var neck = chest * Turn(stance.Neck);
        Set("Neck 1", Quaternion.Slerp(chest, neck, 0.6f));
        Set("Neck 2", neck);
        Set("Head", neck * Turn(stance.Head));
        Set("Jaw", neck * Turn(stance.Head + new Vector3(stance.Jaw, 0, 0)));

        Fore("L", 1, stance.LeftFore, trunk, chest);
        Fore("R", -1, stance.RightFore, trunk, chest);
        Hind("L", 1, stance.LeftHind, trunk);
        Hind("R", -1, stance.RightHind, trunk);
        Wag(stance, trunk);
    }

    void Fore(string side, float aside, in Paw paw, Quaternion trunk, Quaternion chest)
    {
        var (toes, turn, wrist) = Foot($"{side} Fore Toes", $"{side} Fore Foot", aside, paw, trunk);
        Set($"{side} Shoulder", chest * Turn(new(Math.Clamp(-paw.At.Z * 28, -22, 22), 0, 0)));
        Reach($"{side} Arm", $"{side} Forearm", $"{side} Fore Foot", wrist, turn.Rotate(-Vector3.UnitZ),
            -Vector3.UnitX);
        Plant($"{side} Fore Foot", $"{side} Fore Toes", paw, turn, toes);
    }

    void Hind(string side, float aside, in Paw paw, Quaternion trunk)
    {
        var (toes, turn, hock) = Foot($"{side} Hind Toes", $"{side} Hind Foot", aside, paw, trunk);
        Reach($"{side} Thigh", $"{side} Shank", $"{side} Hind Foot", hock, turn.Rotate(Vector3.UnitZ), Vector3.UnitX);
        Plant($"{side} Hind Foot", $"{side} Hind Toes", paw, turn, toes);
    }

    /// <summary>The place of the toes, the slope of the ground below them, and where the joint above the foot must be.</summary>
    (Vector3 Toes, Quaternion Turn, Vector3 Above) Foot(string toes, string foot, float aside, in Paw paw,
        Quaternion trunk)
    {
        var rest = Rig.Joint(toes);
        var at = rest + new Vector3(paw.At.X * aside, paw.At.Y, paw.At.Z) * beast.Height;
        var carried = Joints[0] + trunk.Rotate(at - Rig.Joint(0));
        var turn = Quaternion.Slerp(Quaternion.Identity, trunk, paw.Carried);
        at = Vector3.Lerp(at, carried, paw.Carried);
        return (at, turn, at + (turn * Folded(paw.Fold)).Rotate(Rig.Joint(foot) - rest));
    }

    void Plant(string foot, string toes, in Paw paw, Quaternion turn, Vector3 at)
    {
        // The foot points at its toes even where the leg is too short to reach them.
        var hangs = Math.Clamp(paw.At.Y * 14 + paw.Carried, 0, 1);
        Set(foot, Between(Rig.Joint(toes) - Rig.Joint(foot), Vector3.UnitX, at - Joints[Rig[foot]],
            turn.Rotate(Vector3.UnitX)));
        Set(toes, turn * Folded(paw.Fold * hangs * 1.2f));
    }

    static Quaternion Folded(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitX, degrees * Degrees);

    /// <summary>Turns the parts of the tail, each of which goes on from the one before, and all of them late.</summary>
    void Wag(in Stance stance, Quaternion trunk)
    {
        var before = trunk;
        for (var part = 0; part < tail.Length; part++)
        {
            var wished = before * Turn(new Vector3(stance.TailRise, -stance.TailSide, 0) / tail.Length);
            tail[part] = hasTail ? Quaternion.Slerp(tail[part], wished, 0.55f - part * 0.07f) : wished;
            Set($"Tail {part + 1}", tail[part]);
            before = tail[part];
        }
        hasTail = true;
    }

    public void Forget() => hasTail = false;
}
