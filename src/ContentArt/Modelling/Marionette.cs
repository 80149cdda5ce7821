using Vantor.Engine;

namespace Vantor.ContentArt.Modelling;

/// <summary>The bones of a rig in motion: where each stands and how it is turned, in the model's space.</summary>
public class Marionette
{
    public const float Degrees = MathF.PI / 180;

    /// <summary>The bones below each bone, parents first.</summary>
    readonly int[][] descendants;

    public Rig Rig { get; }

    /// <summary>Places and turns of all bones, in the rig's order.</summary>
    public Vector3[] Joints { get; }
    public Quaternion[] Turns { get; }

    public Marionette(Rig rig)
    {
        Rig = rig;
        Joints = [.. Enumerable.Range(0, rig.Count).Select(rig.Joint)];
        Turns = [.. Enumerable.Repeat(Quaternion.Identity, rig.Count)];
        descendants = [.. Enumerable.Range(0, rig.Count)
            .Select(bone => Enumerable.Range(0, rig.Count).Where(other => IsBelow(other, bone)).ToArray())];
    }

    bool IsBelow(int bone, int other)
    {
        for (var above = Rig.Parent(bone); above >= 0; above = Rig.Parent(above))
            if (above == other) return true;
        return false;
    }

    public void Set(string name, Quaternion turn) => Set(Rig[name], turn);

    /// <summary>Turns a bone. The bones below it move along and turn alike until they are set themselves.</summary>
    public void Set(int bone, Quaternion turn)
    {
        Turns[bone] = turn;
        if (Rig.Parent(bone) is >= 0 and var above)
            Joints[bone] = Joints[above] + Turns[above].Rotate(Rig.Joint(bone) - Rig.Joint(above));
        foreach (var below in descendants[bone])
        {
            var parent = Rig.Parent(below);
            Turns[below] = turn;
            Joints[below] = Joints[parent] + turn.Rotate(Rig.Joint(below) - Rig.Joint(parent));
        }
    }

    /// <summary>The turn for three angles in degrees: forward bow, turn to the left, lean to the left.</summary>
    public static Quaternion Turn(Vector3 turn) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn.Y * Degrees)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitX, turn.X * Degrees)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -turn.Z * Degrees);

    /// <summary>
    /// Bends two bones so that the third stands at a place, with the joint between them towards a side. The hinge is the axis about which that joint
    /// bends while at rest.
    /// </summary>
    protected void Reach(string upper, string lower, string end, Vector3 target, Vector3 towards, Vector3 hinge)
    {
        var (a, b, c) = (Rig[upper], Rig[lower], Rig[end]);
        var (first, second) = (Rig.Joint(b) - Rig.Joint(a), Rig.Joint(c) - Rig.Joint(b));
        var (longFirst, longSecond) = (first.Length(), second.Length());
        var way = target - Joints[a];
        var distance = Math.Clamp(
            way.Length(), MathF.Abs(longFirst - longSecond) + 0.02f, (longFirst + longSecond) * 0.9985f);
        var along = way.Normalized();
        var axis = Vector3.Cross(towards, along).Normalized();
        var side = Vector3.Cross(along, axis);

        var cos = Math.Clamp(
            (longFirst * longFirst + distance * distance - longSecond * longSecond) / (2 * longFirst * distance), -1,
                1);
        var middle = along * (cos * longFirst) + side * (MathF.Sqrt(1 - cos * cos) * longFirst);
        Set(a, Between(first, hinge, middle, axis));
        Set(b, Between(second, hinge, along * distance - middle, axis));
    }

    /// <summary>The turn that lays one direction upon another, and a second one as near as possible.</summary>
    protected static Quaternion Between(Vector3 from, Vector3 fromSide, Vector3 to, Vector3 toSide) =>
        Quaternion.Normalize(Frame(to, toSide) * Quaternion.Inverse(Frame(from, fromSide)));

    /// <summary>The shortest turn from one direction to another.</summary>
    public static Quaternion Shortest(Vector3 from, Vector3 to)
    {
        var (a, b) = (from.Normalized(), to.Normalized());
        var dot = Vector3.Dot(a, b);
        if (dot < -0.9999f) return Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI);
        return Quaternion.Normalize(new(Vector3.Cross(a, b), 1 + dot));
    }

    static Quaternion Frame(Vector3 along, Vector3 side)
    {
        var z = along.Normalized();
        var x = (side - z * Vector3.Dot(side, z)).Normalized();
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0,
            0, 0, 0, 1));
    }

    /// <summary>The turns and places of all bones within their parents.</summary>
    public BonePoses Pose()
    {
        var (turns, places) = (new Quaternion[Rig.Count], new Vector3[Rig.Count]);
        for (var bone = 0; bone < Rig.Count; bone++)
        {
            var parent = Rig.Parent(bone);
            var toParent = parent < 0 ? Quaternion.Identity : Quaternion.Inverse(Turns[parent]);
            turns[bone] = Quaternion.Normalize(toParent * Turns[bone]);
            places[bone] = parent < 0 ? Joints[bone] : toParent.Rotate(Joints[bone] - Joints[parent]);
        }
        return new(turns, places);
    }
}
