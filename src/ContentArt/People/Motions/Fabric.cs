using System.Runtime.InteropServices;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>A part of the body that cloth lies on, from one joint to another, and the metres from there to its skin.</summary>
/// <param name="IsBetween">Whether it is the middle between this limb and the one on the other side, which cloth around both never crosses.</param>
readonly record struct Limb(string From, string To, float Thick, bool IsBetween = false);

/// <summary>
/// Cloth that hangs in panels side by side, each a chain of bones. Weights at the bones' ends fall and feel the wind, are tied to their neighbours,
/// and never sink into the limbs below.
/// </summary>
sealed class Fabric
{
    /// <summary>The number of steps in a frame and in a first pose, and of the rounds in each step that put the cloth in order.</summary>
    const int Substeps = 6, Settling = 150, Rounds = 3;

    const float Step = 1f / (Motion.FramesPerSecond * Substeps);

    /// <summary>How wide the folds let cloth be drawn apart, in widths of the cloth.</summary>
    const float Widest = 2.2f;

    /// <summary>
    /// Metres from the middle between the legs to the loose cloth before them, and of a long stride. A leg a little ahead pushes the cloth on; one as
    /// far ahead as a stride has come out beside it.
    /// </summary>
    const float AheadOfLegs = 0.135f, Stride = 0.26f;

    /// <summary>How steeply loose cloth hangs at least while the body is upright, up to 1, so that no knee throws it up.</summary>
    const float LeastFall = 0.80f;

    /// <summary>Metres per second of the fastest cloth: it is too light to be hurled about.</summary>
    const float Fastest = 2.5f;

    /// <summary>The share of the body's motion that cloth makes at once.</summary>
    const float Carried = 0.7f;

    /// <summary>A place between four weights that must stay outside some limbs, and how far each weight goes when it is pushed.</summary>
    readonly record struct Spot((int A, int B, int C, int D) Weights, Vector4 Shares, Vector4 Pushed, Contact[] Contacts);

    /// <summary>How near to a limb a place may come, in metres, and the side of the limb on which it belongs.</summary>
    readonly record struct Contact(int Limb, float Least, Vector3 Side, bool IsLoose);

    /// <summary>The place of a limb in one step, and its turn against the body since both were at rest.</summary>
    readonly record struct Stretch(Vector3 From, Vector3 To, Quaternion Turn);

    /// <summary>Metres from a rider's hips down to the middle of the animal below him, and from there to the blanket on its back.</summary>
    const float Barrel = 0.46f, BarrelWide = 0.38f;

    readonly Puppet puppet;
    readonly Limb[] limbs;
    readonly int[][] bones;
    readonly int parent;
    readonly int lengths;
    readonly bool isClosed;
    readonly int loose;
    readonly float stiffness;
    readonly float drag;
    readonly float narrowest;
    readonly List<Spot> spots = [];
    readonly Stretch[] stretches;

    /// <summary>The direction of each limb while the body rests.</summary>
    readonly Vector3[] alongs;

    /// <summary>All weights, panel by panel from the root down: while the body rests, now, and one step ago.</summary>
    readonly Vector3[] rest, now, before;

    /// <summary>The places of the last frame: the panels' roots, the limbs below them, and the bone that all belong to.</summary>
    readonly Vector3[] roots;
    readonly (Vector3 From, Vector3 To)[] limbsBefore;
    (Vector3 At, Quaternion Turn) frameBefore;

    readonly (Vector3 From, Vector3 To)[] limbsNow;
    bool hasBegun;

    /// <param name="panels">The bones of each panel, from the root down.</param>
    /// <param name="tip">The end of each panel's last bone, seen from its joint.</param>
    /// <param name="stiffness">How strongly the cloth keeps its shape: its acceleration per metre away from there, by the second squared.</param>
    /// <param name="narrowest">The share of its width that the cloth keeps when it is pushed together.</param>
    /// <param name="loose">The panel between the legs, with slits beside it that let them step out; -1 for cloth without.</param>
    public Fabric(Puppet puppet, string[][] panels, Func<int, Vector3> tip, bool isClosed, float stiffness, float drag, float narrowest,
        int loose, params Limb[] limbs)
    {
        var rig = puppet.Rig;
        (this.puppet, this.limbs, this.isClosed, this.stiffness, this.drag, this.narrowest, this.loose) =
            (puppet, limbs, isClosed, stiffness * Step * Step, drag, narrowest, loose);
        alongs = [.. limbs.Select(limb => Ends(limb, rig.Joint)).Select(static ends => (ends.To - ends.From).Normalized())];
        bones = [.. panels.Select(panel => panel.Select(bone => rig[bone]).ToArray())];
        (parent, lengths) = (rig.Parent(bones[0][0]), panels[0].Length);
        rest = [.. bones.SelectMany((panel, i) => panel.Select(rig.Joint).Append(rig.Joint(panel[^1]) + tip(i)))];
        (now, before, roots) = (new Vector3[rest.Length], new Vector3[rest.Length], new Vector3[bones.Length]);
        (limbsBefore, limbsNow, stretches) =
            (new (Vector3, Vector3)[limbs.Length], new (Vector3, Vector3)[limbs.Length], new Stretch[limbs.Length]);
        for (var panel = 0; panel < bones.Length; panel++)
            for (var length = 0; length < lengths; length++)
                foreach (var (across, down) in new[] { (0, 0.5f), (0, 1), (0.5f, 0.5f), (0.5f, 1) })
                    if (across == 0 || !IsSlit(panel) && (isClosed || panel + 1 < bones.Length)) AddSpot(panel, length, across, down);
    }

    /// <summary>Whether the cloth is open between a panel and the next one.</summary>
    bool IsSlit(int panel) => loose >= 0 && (panel == loose || panel == loose - 1);

    int Weight(int panel, int length) => panel % bones.Length * (lengths + 1) + length;

    /// <summary>Whether a weight is the root by which its panel hangs on the body.</summary>
    bool IsRoot(int weight) => weight % (lengths + 1) == 0;

    void AddSpot(int panel, int length, float across, float down)
    {
        int[] weights = [Weight(panel, length), Weight(panel + 1, length), Weight(panel, length + 1), Weight(panel + 1, length + 1)];
        float[] shares = [(1 - across) * (1 - down), across * (1 - down), (1 - across) * down, across * down];
        var (place, free, contacts) = (Vector3.Zero, 0f, new List<Contact>());
        for (var i = 0; i < 4; i++) place += rest[weights[i]] * shares[i];
        for (var i = 0; i < 4; i++)
            if (!IsRoot(weights[i])) free += shares[i] * shares[i];
        for (var limb = 0; limb < limbs.Length; limb++)
        {
            var (from, to) = Ends(limbs[limb], puppet.Rig.Joint);
            var (nearest, isBetween) = (Nearest(place, from, to), limbs[limb].IsBetween);
            if (isBetween && (nearest == from || nearest == to)) continue;

            // Cloth on one side never touches the leg on the other, and loose cloth follows neither.
            if (panel == loose ? !isBetween : place.X * (from.X + to.X) < -0.001f) continue;
            var (off, along) = (place - nearest, (to - from).Normalized());

            // Cloth is not pushed away from where it lies while the body rests.
            var thick = panel == loose ? AheadOfLegs : limbs[limb].Thick;
            contacts.Add(new(limb, Math.Min(off.Length(), thick), (off - along * Vector3.Dot(off, along)).Normalized(), panel == loose));
        }
        spots.Add(new((weights[0], weights[1], weights[2], weights[3]), new(shares),
            new([.. shares.Select((share, i) => IsRoot(weights[i]) ? 0 : share / free)]), [.. contacts]));
    }

    static Vector3 Nearest(Vector3 point, Vector3 from, Vector3 to) =>
        from + (to - from) * Math.Clamp(Vector3.Dot(point - from, to - from) / (to - from).LengthSquared(), 0, 1);

    public void Reset() => hasBegun = false;

    /// <summary>A point of a panel, so many of its lengths below its root.</summary>
    public Vector3 At(int panel, float down) => Vector3.Lerp(now[Weight(panel, (int)down)], now[Weight(panel, (int)down + 1)], down % 1);

    /// <param name="firmness">How many times stronger than elsewhere the cloth keeps its shape: more in water.</param>
    /// <param name="isOnBack">Whether the cloth falls over the animal below a rider.</param>
    public void Swing(Vector3 wind, float gravity, float ground, float firmness = 1, bool isOnBack = false)
    {
        if (!hasBegun) Begin();
        for (var i = 0; i < limbs.Length; i++) limbsNow[i] = Ends(limbs[i], Joint);
        var (from, to, steps) = (frameBefore, Frame(), hasBegun ? Substeps : Settling);
        for (var step = 1; step <= steps; step++)
        {
            var share = (float)step / steps;
            var frame = (At: Vector3.Lerp(from.At, to.At, share), Turn: Quaternion.Slerp(from.Turn, to.Turn, share));
            Carry(frame);
            for (var panel = 0; panel < bones.Length; panel++)
                now[Weight(panel, 0)] = Vector3.Lerp(roots[panel], puppet.Joints[bones[panel][0]], share);
            for (var i = 0; i < now.Length; i++)
            {
                if (IsRoot(i)) continue;
                var speed = (now[i] - before[i]) / Step;
                speed *= Math.Min(Fastest / Math.Max(speed.Length(), 0.01f), 1);
                speed += ((wind - speed) * drag - Vector3.UnitY * gravity) * Step;
                before[i] = now[i];
                now[i] = Vector3.Lerp(now[i] + speed * Step, Wished(frame, i), stiffness * firmness);
            }
            for (var limb = 0; limb < limbs.Length; limb++) stretches[limb] = StretchOf(limb, share);
            for (var round = 0; round < Rounds; round++)
            {
                Tie();
                foreach (ref readonly var spot in CollectionsMarshal.AsSpan(spots)) KeepOut(spot);
                if (isOnBack) KeepOverBarrel();
            }
            Straighten(ground);
        }
        Remember();
        hasBegun = true;
        TurnBones();
    }

    (Vector3 At, Quaternion Turn) Frame() => (puppet.Joints[parent], puppet.Turns[parent]);

    Vector3 Wished((Vector3 At, Quaternion Turn) frame, int weight) => frame.At + frame.Turn.Rotate(rest[weight] - puppet.Rig.Joint(parent));

    /// <summary>Leads the cloth slowly from the body at rest into the first pose, or the legs would stand in it.</summary>
    void Begin()
    {
        var rig = puppet.Rig;
        frameBefore = (rig.Joint(parent), Quaternion.Identity);
        for (var i = 0; i < limbs.Length; i++) limbsBefore[i] = Ends(limbs[i], rig.Joint);
        for (var i = 0; i < bones.Length; i++) roots[i] = rig.Joint(bones[i][0]);
        rest.CopyTo(now, 0);
        rest.CopyTo(before, 0);
    }

    void Remember()
    {
        frameBefore = Frame();
        limbsNow.CopyTo(limbsBefore, 0);
        for (var i = 0; i < bones.Length; i++) roots[i] = puppet.Joints[bones[i][0]];
    }

    /// <summary>Moves the cloth along with the body, which would turn and leap out of it otherwise.</summary>
    void Carry((Vector3 At, Quaternion Turn) frame)
    {
        var turn = frame.Turn * Quaternion.Inverse(frameBefore.Turn);
        for (var i = 0; i < now.Length; i++)
        {
            var way = (frame.At + turn.Rotate(now[i] - frameBefore.At) - now[i]) * Carried;
            now[i] += way;
            before[i] += way;
        }
        frameBefore = frame;
    }

    Vector3 Joint(string bone) => puppet.Joints[puppet.Rig[bone]];

    static (Vector3 From, Vector3 To) Ends(in Limb limb, Func<string, Vector3> joint)
    {
        var (from, to) = (joint(limb.From), joint(limb.To));
        return limb.IsBetween ? ((from + joint("R" + limb.From[1..])) / 2, (to + joint("R" + limb.To[1..])) / 2) : (from, to);
    }

    /// <summary>Keeps the distances between neighbouring weights.</summary>
    void Tie()
    {
        for (var panel = 0; panel < bones.Length - (isClosed ? 0 : 1); panel++)
            for (var length = 1; length <= lengths; length++)
            {
                var (a, b) = (Weight(panel, length), Weight(panel + 1, length));
                var (way, wide) = (now[b] - now[a], Vector3.Distance(rest[a], rest[b]));
                var far = way.Length();
                var wished = Math.Max(IsSlit(panel) ? far : Math.Min(far, wide * Widest), wide * narrowest);
                if (far == wished || far == 0) continue;
                way *= (1 - wished / far) / 2;
                now[a] += way;
                now[b] -= way;
            }
    }

    Stretch StretchOf(int limb, float share)
    {
        var (before, after) = (limbsBefore[limb], limbsNow[limb]);
        var (from, to) = (Vector3.Lerp(before.From, after.From, share), Vector3.Lerp(before.To, after.To, share));
        return new(from, to, Marionette.Shortest(alongs[limb], Quaternion.Inverse(frameBefore.Turn).Rotate(to - from)));
    }

    Vector3 PlaceOf(in Spot spot) => now[spot.Weights.A] * spot.Shares.X + now[spot.Weights.B] * spot.Shares.Y
        + now[spot.Weights.C] * spot.Shares.Z + now[spot.Weights.D] * spot.Shares.W;

    void KeepOut(in Spot spot)
    {
        var place = PlaceOf(spot);
        foreach (ref readonly var contact in spot.Contacts.AsSpan())
        {
            ref readonly var stretch = ref stretches[contact.Limb];
            var (off, isBetween) = (place - Nearest(place, stretch.From, stretch.To), limbs[contact.Limb].IsBetween);
            if (!isBetween && off.LengthSquared() >= contact.Least * contact.Least) continue;

            // Cloth that has sunk into a limb comes out on the side where it belongs.
            var side = frameBefore.Turn.Rotate(stretch.Turn.Rotate(contact.Side));
            var beside = Vector3.Dot(off, side);
            var ahead = contact.IsLoose ? MathF.Abs(Vector3.Dot(Joint(limbs[contact.Limb].To) - limbsNow[contact.Limb].To, side)) : 0;
            var least = contact.Least + Math.Max(Math.Min(ahead, Stride - ahead), 0);
            var push = isBetween ? side * (Math.Max(least - beside, 0) / 2)
                : (off + side * (2 * Math.Max(0.01f - beside, 0))).Normalized() * contact.Least - off;
            if (push == Vector3.Zero) continue;
            now[spot.Weights.A] += push * spot.Pushed.X;
            now[spot.Weights.B] += push * spot.Pushed.Y;
            now[spot.Weights.C] += push * spot.Pushed.Z;
            now[spot.Weights.D] += push * spot.Pushed.W;
            place = PlaceOf(spot);
        }
    }

    void KeepOverBarrel()
    {
        var middle = frameBefore.At - Vector3.UnitY * Barrel;
        for (var i = 0; i < now.Length; i++)
        {
            var off = (now[i] - middle) with { Z = 0 };
            if (!IsRoot(i) && off.Length() < BarrelWide) now[i] += off.Normalized() * BarrelWide - off;
        }
    }

    /// <summary>Gives every bone its own length again, and lays cloth that is longer than the way down on the ground.</summary>
    void Straighten(float ground)
    {
        var least = LeastFall * Math.Max(frameBefore.Turn.Rotate(Vector3.UnitY).Y, 0);
        for (var i = 1; i < now.Length; i++)
        {
            if (IsRoot(i)) continue;
            var (above, length) = (now[i - 1], Vector3.Distance(rest[i], rest[i - 1]));
            var way = (now[i] - above).Normalized();
            if (i / (lengths + 1) == loose && way.Y > -least)
                way = (way with { Y = 0 }).Normalized() * MathF.Sqrt(1 - least * least) - Vector3.UnitY * least;
            now[i] = above + way * length;
            if (now[i].Y >= ground) continue;
            var deep = Math.Clamp(above.Y - ground, 0, length);
            var aside = ((now[i] - above) with { Y = 0 }).Normalized();
            now[i] = above + aside * MathF.Sqrt(length * length - deep * deep) - Vector3.UnitY * deep;
        }
    }

    /// <summary>Turns each bone along its length, facing as the panels beside it lie.</summary>
    void TurnBones()
    {
        for (var panel = 0; panel < bones.Length; panel++)
            for (var length = 0; length < lengths; length++)
            {
                var (from, to) = (Weight(panel, length), Weight(panel, length + 1));
                puppet.Lay(bones[panel][length], rest[to] - rest[from], Across(rest, panel, length), now[to] - now[from], Across(now, panel, length));
            }
    }

    Vector3 Across(Vector3[] weights, int panel, int length)
    {
        var (left, right) = isClosed ? (panel + bones.Length - 1, panel + 1) : (Math.Max(panel - 1, 0), Math.Min(panel + 1, bones.Length - 1));
        return weights[Weight(right, length)] + weights[Weight(right, length + 1)] - weights[Weight(left, length)]
            - weights[Weight(left, length + 1)];
    }
}
