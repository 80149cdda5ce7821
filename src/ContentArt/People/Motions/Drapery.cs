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

    /// <summary>Metres per second of the strongest wind that cloth feels, so that a cape never flies level, however fast somebody runs.</summary>
    const float StrongestWind = 2.2f;

    /// <summary>Metres of height below which the hips of a body without ground below it are a swimmer's, whose skirt the water carries.</summary>
    const float Afloat = 0.4f;

    /// <summary>Metres of height above which such hips can be a rider's, too.</summary>
    const float Seated = -0.05f;

    /// <summary>Degrees by which each length of a level cape turns over against the one above, as the wind never comes straight from ahead.</summary>
    const float Turnover = 20;

    /// <param name="Stiffness">How strongly the cloth keeps its place against the body, from 0 to 1 each step.</param>
    /// <param name="Outwards">The direction out of the body, in the parent's space; zero where nothing is in the way.</param>
    /// <param name="LeastFall">How steeply the cloth hangs at least, from 0 for cloth that may fly level to 1.</param>
    sealed record Chain(int[] Bones, Vector3 Tip, float Stiffness, float Drag, Vector3 Outwards, float LeastFall)
    {
        /// <summary>The ends of all bones now, and one step ago.</summary>
        public Vector3[] Now = new Vector3[Bones.Length], Before = new Vector3[Bones.Length];
        public bool HasBegun;
    }

    readonly Rig rig;
    readonly Puppet puppet;
    readonly List<Chain> chains = [];
    readonly Chain cape, hair;
    readonly Fabric skirt;
    readonly (string Side, Fabric Cloth)[] sleeves;

    /// <summary>The upper bone of the sash's ends behind the body.</summary>
    readonly int ribbons;

    /// <summary>Metres from the middle of the body to hair, capes and sashes.</summary>
    readonly float depth;

    /// <summary>The acceleration of falling cloth. Giants move as if the world were small, so theirs must be greater.</summary>
    readonly float gravity;

    public Drapery(Figure figure, Puppet puppet, float size = 1)
    {
        (rig, this.puppet, gravity) = (figure.Rig, puppet, Gravity * size * size);
        ribbons = rig["Sash Back 1"];
        depth = figure.Front(0, 1.30f, 0.040f).Z;
        cape = Add(["Cape 1", "Cape 2", "Cape 3"], new(0, -0.40f, -0.02f), 0.010f, 3.2f, -Vector3.UnitZ, leastFall: 0.35f);
        hair = Add(["Hair 1", "Hair 2"], new(0, -0.25f, -0.01f), 0.008f, 3.0f, -Vector3.UnitZ, leastFall: 0.30f);
        Add(["Locks"], new(0, -0.20f, 0), 0.026f, 3.0f, default, leastFall: 0.55f);
        Add(["Sash"], new(0, -0.60f, 0.02f), 0.01f, 2.5f, Vector3.UnitZ, leastFall: 0.80f);
        Add(["Sash Back 1", "Sash Back 2"], new(0, -0.28f, -0.085f), 0.006f, 2.6f, -Vector3.UnitZ, leastFall: 0.25f);

        Limb[] legs =
        [
            new("L Thigh", "R Thigh", 0.13f), .. Both("Thigh", "Calf", 0.10f), .. Both("Calf", "Foot", 0.085f), .. Both("Foot", "Toe", 0.08f),
            new("L Thigh", "L Calf", 0.04f, IsBetween: true), new("L Calf", "L Foot", 0.04f, IsBetween: true),
        ];
        skirt = new(puppet, [.. Enumerable.Range(0, Figure.Panels)
            .Select(static panel => Enumerable.Range(0, Figure.Lengths).Select(length => Figure.Skirt(panel, length)).ToArray())],
            panel => figure.BelowBelt((float)panel / Figure.Panels, 0.09f, 0.016f) - rig.Joint(Figure.Skirt(panel, Figure.Lengths - 1)),
            isClosed: true,
            stiffness: 40, drag: 3, narrowest: 0.1f, loose: Figure.Panels / 2, legs);
        sleeves = [Sleeve("L"), Sleeve("R")];

        static Limb[] Both(string from, string to, float thick) => [new("L " + from, "L " + to, thick), new("R " + from, "R " + to, thick)];

        (string, Fabric) Sleeve(string side) =>
            (side, new(puppet, [[$"{side} Sleeve 1", $"{side} Sleeve 2"], [$"{side} Sleeve End 1", $"{side} Sleeve End 2"]],
                _ => rig.Joint($"{side} Sleeve 2") - rig.Joint($"{side} Sleeve 1"), isClosed: false, stiffness: 16, drag: 3,
                narrowest: 0.7f, loose: -1, new($"{side} UpperArm", $"{side} Forearm", 0.06f), new($"{side} Forearm", $"{side} Fingers 1", 0.07f),
            new("Pelvis", "Neck", 0.15f), new($"{side} Thigh", $"{side} Calf", 0.12f)));
    }

    Chain Add(string[] bones, Vector3 tip, float stiffness, float drag, Vector3 outwards, float leastFall = 0)
    {
        chains.Add(new([.. bones.Select(bone => rig[bone])], tip, stiffness, drag, outwards,
            gravity > Gravity ? Math.Max(leastFall, 0.55f) : leastFall));
        return chains[^1];
    }

    /// <summary>Forgets how the cloth moved, because another motion begins.</summary>
    public void Reset()
    {
        chains.ForEach(static chain => chain.HasBegun = false);
        skirt.Reset();
        foreach (var (_, cloth) in sleeves) cloth.Reset();
    }

    /// <summary>Moves the cloth on by one frame, in which the body took its next pose.</summary>
    public void Swing(Vector3 wind)
    {
        // There is no ground below swimmers and riders.
        var isGrounded = Math.Min(puppet.Joints[rig["L Foot"]].Y, puppet.Joints[rig["R Foot"]].Y) > 0;
        var ground = isGrounded ? 0.01f : float.NegativeInfinity;
        var breeze = wind * Math.Min(StrongestWind / Math.Max(wind.Length(), 0.01f), 1);
        var isSwimming = !isGrounded && puppet.Joints[0].Y < Afloat;
        skirt.Swing(breeze, gravity, ground, isSwimming ? 8 : 1, isOnBack: isSwimming && puppet.Joints[0].Y > Seated);
        foreach (var (side, cloth) in sleeves)
        {
            Slide(side);
            cloth.Swing(breeze, gravity, ground);
        }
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
                    if (chain.Outwards != default) next = at + (Outside(chain, i, next) - at).Normalized() * length;
                    if (chain.LeastFall > 0) next = Hanging(chain, at, next, length);
                    if (next.Y < ground) next = Lying(chain, at, next, ground, length);
                    (chain.Before[i], chain.Now[i]) = (chain.Now[i], next);
                }
                var turn = Marionette.Shortest(puppet.Turns[parent].Rotate(rest), chain.Now[i] - at) * puppet.Turns[parent];
                puppet.Set(bone, ReferenceEquals(chain, cape) && i > 0 ? TurnedOver(turn, (chain.Now[i] - at) / length) : turn);
            }
            chain.HasBegun = true;
        }
    }

    static Quaternion TurnedOver(Quaternion turn, Vector3 way) =>
        Quaternion.CreateFromAxisAngle(way, Turnover * Marionette.Degrees * Math.Clamp(1.6f * (way.Y + 0.9f), 0, 1)) * turn;

    /// <summary>Turns a sleeve around its arm until its longer side is below, and lets it slide down a raised arm.</summary>
    void Slide(string side)
    {
        var (sleeve, end, forearm) = (rig[side + " Sleeve"], rig[side + " Sleeve End"], rig[side + " Forearm"]);
        var mirror = new Vector3(side == "L" ? 1 : -1, 1, 1);
        var arm = puppet.Joints[rig[side + " Hand"]] - puppet.Joints[forearm];
        var (above, palm) = (rig[side + " UpperArm"], Figure.PalmDirection * mirror);
        var raised = Math.Clamp(arm.Normalized().Y * 1.2f - 0.1f, 0, 1);

        // On an upright arm no side is below: the sleeve keeps the side it has on the upper arm, or it would wring at the elbow.
        var upper = (puppet.Joints[forearm] - puppet.Joints[above]).Normalized();
        var aroundElbow = Marionette.Shortest(upper, arm).Rotate(0.6f * puppet.Turns[above].Rotate(palm) - Vector3.UnitY);
        var below = Vector3.Lerp(0.4f * upper - Vector3.UnitY, aroundElbow, raised);
        puppet.Lay(sleeve, Figure.ArmDirection * mirror, palm, arm, below);
        puppet.Joints[end] -= arm * (0.5f * raised);
        puppet.Joints[rig[side + " Sleeve End 1"]] = puppet.Joints[end];
    }

    /// <summary>
    /// The end of a bone that hangs steeply enough: giants' clothes and a sash's ends are too heavy to fly level, and hair never stands on end.
    /// </summary>
    Vector3 Hanging(Chain chain, Vector3 at, Vector3 next, float length)
    {
        // Cloth may lie on the back of somebody who swims or has fallen.
        var least = chain.LeastFall * Math.Max(puppet.Turns[rig.Parent(chain.Bones[0])].Rotate(Vector3.UnitY).Y, 0);
        var way = (next - at) / length;
        if (way.Y < -least) return next;
        var aside = (way with { Y = 0 }).Normalized() * MathF.Sqrt(1 - least * least);
        return at + (aside - Vector3.UnitY * least) * length;
    }

    Vector3 Rest(Chain chain, int place) =>
        place + 1 < chain.Bones.Length ? rig.Joint(chain.Bones[place + 1]) - rig.Joint(chain.Bones[place]) : chain.Tip;

    /// <summary>The end of a bone moved out of the body: out of the back and over the skirt, which has swung before, or out of the belly.</summary>
    Vector3 Outside(Chain chain, int place, Vector3 next)
    {
        var (behind, end) = (chain.Outwards.Z < 0, rig.Joint(chain.Bones[place]) + Rest(chain, place));
        if (chain.Bones[0] != ribbons)
        {
            if (behind) next = Before(rig["Chest"]);
            if (!behind || end.Y < rig.Joint("Pelvis").Y) next = Before(rig["Pelvis"]);
        }
        if (ReferenceEquals(chain, hair)) next = OverCape(end, next);
        var (belt, knee) = (rig.Joint(Figure.Skirt(0, 0)).Y, rig.Joint(Figure.Skirt(0, 1)).Y);
        return behind && end.Y < belt ? OverSkirt((belt - end.Y) / (belt - knee)) : next;

        Vector3 OverSkirt(float down)
        {
            var outwards = puppet.Turns[rig["Pelvis"]].Rotate(-Vector3.UnitZ) with { Y = 0 };
            return next + outwards * Math.Clamp(0.06f - Vector3.Dot(next - skirt.At(0, down), outwards), 0, 0.08f);
        }

        // A cape is cut to lie over the skirts below it.
        Vector3 Before(int trunk)
        {
            var outwards = puppet.Turns[trunk].Rotate(chain.Outwards);
            var least = Math.Max(depth, MathF.Abs((end - rig.Joint(trunk)).Z));
            return next + outwards * Math.Max(least - Vector3.Dot(next - puppet.Joints[trunk], outwards), 0);
        }
    }

    /// <summary>The end of hair moved out over the cape below it, which has swung before.</summary>
    /// <param name="end">The end of the hair while the body rests.</param>
    Vector3 OverCape(Vector3 end, Vector3 next)
    {
        var length = Array.FindLastIndex(cape.Bones, bone => rig.Joint(bone).Y > end.Y);
        if (length < 0) return next;
        var (top, chest) = (rig.Joint(cape.Bones[length]), rig["Chest"]);
        var down = Math.Min((end.Y - top.Y) / Rest(cape, length).Y, 1);
        var outwards = puppet.Turns[chest].Rotate(-Vector3.UnitZ);
        var flown = Out(top + Rest(cape, length) * down, Vector3.Lerp(puppet.Joints[cape.Bones[length]], cape.Now[length], down));
        return next + outwards * Math.Max(flown - Out(end, next), 0);

        // Metres out from the place that hair would have as a part of the chest.
        float Out(Vector3 rest, Vector3 now) =>
            Vector3.Dot(now - puppet.Joints[chest] - puppet.Turns[chest].Rotate(rest - rig.Joint(chest)), outwards);
    }

    /// <summary>The end of cloth that is longer than the way down and so lies on the ground, away from the body.</summary>
    Vector3 Lying(Chain chain, Vector3 at, Vector3 next, float ground, float length)
    {
        var flat = puppet.Turns[rig.Parent(chain.Bones[0])].Rotate(chain.Outwards) * 0.6f + (next - at) / length;
        flat.Y = 0;
        var deep = Math.Clamp(at.Y - ground, 0, length);
        return at + flat.Normalized() * MathF.Sqrt(length * length - deep * deep) - Vector3.UnitY * deep;
    }
}
