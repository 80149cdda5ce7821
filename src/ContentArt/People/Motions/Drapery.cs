using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>
/// Lets hair, capes, skirts, sleeves and sashes swing after the body: chains of weights on strings that feel wind, keep
/// some of their shape and stay outside the legs and the back.
/// </summary>
sealed class Drapery
{
    const float Step = 1f / (Motion.FramesPerSecond * Substeps);
    const int Substeps = 4;
    const float Gravity = 9.8f;

    /// <param name="Stiffness">How strongly the cloth keeps its place against the body, from 0 to 1 each step.</param>
    /// <param name="Outwards">In the parent's space, the way that leads out of the body; zero where nothing is in the way.</param>
    /// <param name="LeastFall">How steeply it hangs at least, from 0 for cloth that may fly level to 1.</param>
    /// <param name="Leg">The side of the leg that a skirt's panel hangs over.</param>
    sealed record Chain(int[] Bones, Vector3 Tip, float Stiffness, float Drag, Vector3 Outwards, string? Leg, float LeastFall)
    {
        /// <summary>Where each bone ends now and ended one step ago.</summary>
        public Vector3[] Now = new Vector3[Bones.Length], Before = new Vector3[Bones.Length];
        public bool HasBegun;
    }

    readonly Rig rig;
    readonly Puppet puppet;
    readonly List<Chain> chains = [];

    /// <summary>The upper bone of a sash's ends behind.</summary>
    readonly int ribbons;

    /// <summary>How far hair, capes and sashes lie from the middle of the body.</summary>
    readonly float depth;

    /// <summary>What pulls it down. Giants move as if the world were small: their cloth must be as much heavier.</summary>
    readonly float gravity;

    public Drapery(Figure figure, Puppet puppet, float size = 1)
    {
        (rig, this.puppet, gravity) = (figure.Rig, puppet, Gravity * size * size);
        ribbons = rig["Sash Back 1"];
        depth = figure.Front(0, 1.30f, 0.040f).Z;
        Add(["Hair 1", "Hair 2"], new(0, -0.25f, -0.01f), 0.012f, 2.2f, -Vector3.UnitZ, leastFall: 0.30f);
        Add(["Locks"], new(0, -0.20f, 0), 0.035f, 2.6f, default, leastFall: 0.55f);
        Add(["Cape 1", "Cape 2", "Cape 3"], new(0, -0.40f, -0.02f), 0.010f, 3.2f, -Vector3.UnitZ);
        Add(["Sash"], new(0, -0.3f, 0.01f), 0.01f, 2.5f, Vector3.UnitZ, leastFall: 0.80f);
        foreach (var side in new[] { "L", "R" })
            foreach (var (panel, outwards) in new[] { ("Front", Vector3.UnitZ), ("Back", -Vector3.UnitZ) })
                Add([$"{side} Skirt {panel} 1", $"{side} Skirt {panel} 2"],
                    new Vector3(0, -0.38f, 0) + outwards * 0.025f, 0.02f, 4f, outwards, side);
        Add(["Sash Back 1", "Sash Back 2"], new(0, -0.28f, -0.085f), 0.006f, 2.6f, -Vector3.UnitZ, leastFall: 0.25f);
        Add(["L Sleeve"], -Vector3.Cross(Vector3.UnitZ, Figure.ArmDirection) * 0.16f, 0.012f, 2.4f, default, leastFall: 0.45f);
        Add(["R Sleeve"], -Vector3.Cross(Vector3.UnitZ, Figure.ArmDirection) * new Vector3(-0.16f, 0.16f, 0.16f),
            0.012f, 2.4f, default, leastFall: 0.45f);
    }

    void Add(string[] bones, Vector3 tip, float stiffness, float drag, Vector3 outwards, string? leg = null, float leastFall = 0) =>
        chains.Add(new([.. bones.Select(bone => rig[bone])], tip, stiffness, drag, outwards, leg, gravity > Gravity ? Math.Max(leastFall, 0.55f) : leastFall));

    /// <summary>Forgets how the cloth moved: another motion begins.</summary>
    public void Reset() => chains.ForEach(chain => chain.HasBegun = false);

    /// <summary>Goes on by one frame, in which the body took its next pose.</summary>
    public void Swing(Vector3 wind)
    {
        // Below swimmers and riders there is none.
        var isGrounded = Math.Min(puppet.Joints[rig["L Foot"]].Y, puppet.Joints[rig["R Foot"]].Y) > 0;
        var ground = isGrounded ? 0.01f : float.NegativeInfinity;
        foreach (var chain in chains)
        {
            var parent = rig.Parent(chain.Bones[0]);
            for (var i = 0; i < chain.Bones.Length; i++)
            {
                var bone = chain.Bones[i];
                var rest = Rest(chain, i);
                var length = rest.Length();
                var at = puppet.Joints[bone];
                var wished = at + puppet.Turns[parent].Rotate(rest);
                if (!chain.HasBegun) chain.Now[i] = chain.Before[i] = wished;
                for (var step = 0; step < Substeps; step++)
                {
                    var speed = (chain.Now[i] - chain.Before[i]) / Step;
                    speed += ((wind - speed) * chain.Drag - Vector3.UnitY * gravity) * Step;
                    var next = chain.Now[i] + speed * Step;
                    next = Vector3.Lerp(next, wished, chain.Stiffness);
                    next = at + (next - at).Normalized() * length;
                    if (chain.Outwards != default) next = at + (Outside(chain, i, at, next) - at).Normalized() * length;
                    if (chain.LeastFall > 0) next = Hanging(chain, at, next, length);
                    if (next.Y < ground) next = Lying(chain, at, next, ground, length);
                    (chain.Before[i], chain.Now[i]) = (chain.Now[i], next);
                }
                puppet.Set(bone, Marionette.Shortest(puppet.Turns[parent].Rotate(rest), chain.Now[i] - at) * puppet.Turns[parent]);
            }
            chain.HasBegun = true;
        }
    }

    /// <summary>What giants wear is too heavy to fly level, and so are a sash's ends. Hair flies in a turn, but never stands on end.</summary>
    Vector3 Hanging(Chain chain, Vector3 at, Vector3 next, float length)
    {
        // It lies on the back of whoever swims or has fallen.
        var least = chain.LeastFall * Math.Max(puppet.Turns[rig.Parent(chain.Bones[0])].Rotate(Vector3.UnitY).Y, 0);
        var way = (next - at) / length;
        if (way.Y < -least) return next;
        var aside = (way with { Y = 0 }).Normalized() * MathF.Sqrt(1 - least * least);
        return at + (aside - Vector3.UnitY * least) * length;
    }

    Vector3 Rest(Chain chain, int place) =>
        place + 1 < chain.Bones.Length ? rig.Joint(chain.Bones[place + 1]) - rig.Joint(chain.Bones[place]) : chain.Tip;

    /// <summary>Keeps a weight from sinking into the trunk; a skirt's panel lies on the thigh and the calf below it.</summary>
    Vector3 Outside(Chain chain, int place, Vector3 at, Vector3 next)
    {
        var frame = puppet.Turns[rig.Parent(chain.Bones[0])];
        var outwards = frame.Rotate(chain.Outwards);
        var way = next - at;
        if (chain.Bones[0] == ribbons) return OverSkirt(place, outwards, next);
        if (chain.Leg is null) return BeforeBack(chain, place, next);

        var (down, aside) = (-frame.Rotate(Vector3.UnitY), frame.Rotate(Vector3.UnitX));
        var (from, to, thick) = place == 0 ? (" Thigh", " Calf", 0.124f) : (" Calf", " Foot", chain.Outwards.Z > 0 ? 0.110f : 0.190f);      // heels kick
        var joint = puppet.Joints[rig[chain.Leg + to]];
        var bone = joint - puppet.Joints[rig[chain.Leg + from]];
        way += aside * (Vector3.Dot(bone - way, aside) * 0.9f);

        // It lies on the leg where that stands out farthest: over the knee, or over the ankle. A leg that points aside lifts nothing.
        Vector2 Flat(Vector3 way) => new(Vector3.Dot(way, outwards), Vector3.Dot(way, down));
        var along = Flat(bone);
        var top = Flat(joint - at) + new Vector2(along.Y, -along.X) * (thick / Math.Max(along.Length(), 0.01f));
        var ahead = Math.Clamp(along.Length() / bone.Length() * 2 - 0.8f, 0, 1);
        var least = Math.Clamp(MathF.Atan2(top.X, top.Y), -1.2f, chain.Outwards.Z > 0 ? 1.45f + 0.3f * ahead : 1.3f) * ahead;

        // Below a bent knee it falls from the knee, not behind it.
        if (place == 1 && chain.Outwards.Z > 0)
        {
            var knee = Flat(puppet.Joints[rig[chain.Leg + from]] - at);
            if (knee.Y > 0.04f) least = Math.Max(least, MathF.Atan2(knee.X + 0.105f, knee.Y));
        }

        // Over a thigh that is lifted high, cloth bunches up at the hip; over the legs of whoever sits on the ground it lies flat.
        if (place == 0) least += 0.12f * Math.Clamp(at.Y * 4 - 1, 0, 1) * MathF.Sin(least) * MathF.Sin(least);
        var angle = MathF.Atan2(Vector3.Dot(way, outwards), Vector3.Dot(way, down));

        // Its weight keeps a panel near the leg that kicks it, and lets it fall straight from a bent knee; only behind, the wind may lift it.
        var wished = Math.Clamp(angle, least, Math.Max(least, -0.15f) + (chain.Outwards.Z > 0 ? 0.22f : 0.75f));
        if (wished == angle) return at + way;
        var (sin, cos) = MathF.SinCos(wished);
        var flat = MathF.Sqrt(Math.Max(way.LengthSquared() - MathF.Pow(Vector3.Dot(way, aside), 2), 1e-6f));
        return at + aside * Vector3.Dot(way, aside) + (outwards * sin + down * cos) * flat;
    }

    /// <summary>The ribbons of a sash fly over the skirt, which has swung before them.</summary>
    Vector3 OverSkirt(int place, Vector3 outwards, Vector3 next)
    {
        var skirt = Vector3.Zero;
        foreach (var chain in chains)
            if (chain.Leg is not null && chain.Outwards.Z < 0) skirt += chain.Now[place] / 2;
        return next + outwards * Math.Max((place == 0 ? 0.050f : 0.108f) - Vector3.Dot(next - skirt, outwards), 0);
    }

    /// <summary>What hangs behind stays out of the back, however the body leans; what hangs before, out of the belly.</summary>
    Vector3 BeforeBack(Chain chain, int place, Vector3 next)
    {
        var (behind, end) = (chain.Outwards.Z < 0, rig.Joint(chain.Bones[place]) + Rest(chain, place));
        if (behind) next = Before(rig["Chest"]);
        return !behind || end.Y < rig.Joint("Pelvis").Y ? Before(rig["Pelvis"]) : next;

        // A cape is cut to lie over the skirts below it.
        Vector3 Before(int trunk)
        {
            var outwards = puppet.Turns[trunk].Rotate(chain.Outwards);
            var least = Math.Max(depth, MathF.Abs((end - rig.Joint(trunk)).Z));
            return next + outwards * Math.Max(least - Vector3.Dot(next - puppet.Joints[trunk], outwards), 0);
        }
    }

    /// <summary>Cloth that is longer than the way down lies on the ground, away from the body.</summary>
    Vector3 Lying(Chain chain, Vector3 at, Vector3 next, float ground, float length)
    {
        var flat = puppet.Turns[rig.Parent(chain.Bones[0])].Rotate(chain.Outwards) * 0.6f + (next - at) / length;
        flat.Y = 0;
        var deep = Math.Clamp(at.Y - ground, 0, length);
        return at + flat.Normalized() * MathF.Sqrt(length * length - deep * deep) - Vector3.UnitY * deep;
    }
}
