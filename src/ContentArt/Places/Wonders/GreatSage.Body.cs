using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The great sage's body in its robe, with crossed legs, one hand raised, and the other on his knee.</summary>
static partial class GreatSage
{
    /// <summary>A part of an arm or a finger, from one joint to the next.</summary>
    readonly record struct Bone(Vector3 From, float Thick, Vector3 To, float End);

    /// <summary>The places where his hands come out of their sleeves.</summary>
    static readonly Vector3 greeting = new(-0.305f, 0.465f, 0.190f), resting = new(0.318f, 0.222f, 0.226f);

    static readonly Bone[][] sleeves =
    [
        [new(new(-0.250f, 0.610f, -0.030f), 0.090f, new(-0.350f, 0.355f, 0.040f), 0.084f),
            new(new(-0.340f, 0.335f, 0.085f), 0.078f, greeting, 0.046f),
            new(new(-0.325f, 0.370f, 0.130f), 0.060f, new(-0.365f, 0.170f, 0.165f), 0.078f)],
        [new(new(0.250f, 0.610f, -0.030f), 0.090f, new(0.348f, 0.350f, 0.030f), 0.084f), new(new(0.348f, 0.340f, 0.040f), 0.080f, resting, 0.048f),
            new(new(0.345f, 0.300f, 0.070f), 0.062f, new(0.395f, 0.170f, 0.130f), 0.080f)],
    ];

    static MeshSketch Body(bool isFine)
    {
        var form = new Clay(new Rig().Add("Stone", null, default)) { Flow = 0.05f };
        void Add(Vector3 from, float radius, Vector3 to, float end, Vector3? squash = null, float? flow = null) =>
            form.Add("Stone", stone, from, radius, to, end, squash, flow);
        Add(new(0, 0.16f, -0.03f), 0.20f, new(0, 0.34f, -0.03f), 0.165f, new(1.15f, 1, 0.85f));
        Add(new(0, 0.36f, -0.03f), 0.165f, new(0, 0.58f, -0.035f), 0.185f, new(1.12f, 1, 0.80f), 0.08f);
        Add(new(0.085f, 0.555f, 0.035f), 0.085f, new(0.085f, 0.53f, 0.035f), 0.085f, flow: 0.06f);
        Add(new(0.035f, 0.705f, -0.035f), 0.075f, new(0.245f, 0.625f, -0.03f), 0.092f);
        Add(new(0.13f, 0.11f, 0.02f), 0.115f, new(0.425f, 0.095f, 0.17f), 0.105f);
        Add(new(0.425f, 0.085f, 0.19f), 0.092f, new(0.03f, 0.085f, 0.345f), 0.080f, flow: 0.03f);
        Add(new(0, 0.69f, -0.012f), 0.086f, new(0, 0.80f, 0), 0.073f, flow: 0.05f);
        return new Carving(at => Dressed(at, sleeves.Aggregate(form.Distance(at), (depth, arm) => Carving.Joined(depth, Math.Max(ToBones(at, arm,
            0.03f), AfterCuff(at)), 0.025f))),
            new(new(-0.56f, -0.03f, -0.14f), new(0.56f, 0.82f, 0.46f)), isFine ? 0.0055f : 0.0088f)
            .Skin(isFine ? 200_000 : 11_000, edgeAngle: 50).Paint(static corner =>
            {
                var at = corner.Position;
                // it has faded where rain comes
                var color = Color.Lerp(cinnabar, stone, Ease.Step(-0.30f, 0.35f, Robe(at) > 0.03f ? Fold(at) : 1));
                return Color.Lerp(Color.Lerp(color, leaf, Math.Max(Ease.Step(0.03f, 0.026f, Robe(at)), Cuff(at))), groove,
                    Ease.Step(-0.006f, 0, AfterCuff(at)));
            });
    }

    /// <summary>How much a point belongs to the golden hem of a sleeve, from 0 to 1.</summary>
    static float Cuff(Vector3 at) => Ease.Step(-0.030f, -0.026f, AfterCuff(at));

    /// <summary>The distance of a point beyond the end of the nearer sleeve.</summary>
    static float AfterCuff(Vector3 at)
    {
        var (end, sleeve) = at.X < 0 ? (greeting, sleeves[0][1]) : (resting, sleeves[1][1]);
        return Vector3.Distance(at, end) > 0.062f ? -1 : Vector3.Dot(at - end, Vector3.Normalize(end - sleeve.From));
    }

    /// <summary>The depth of a point below the robe's surface, which covers all but throat and breast, and has a raised hem.</summary>
    static float Dressed(Vector3 at, float depth)
    {
        var robe = Robe(at);
        var bow = at.Y - 2.2f * at.X * at.X;                                     // three folds lie around his neck
        var throat = (Ridge((bow - 0.708f) / 0.004f) + Ridge((bow - 0.733f) / 0.004f) + Ridge((bow - 0.757f) / 0.004f))
            * Ease.Step(0.095f, 0.070f, MathF.Abs(at.X));
        return depth - 0.010f * Ease.Step(0, 0.006f, robe) - 0.006f * Ease.Band(robe / 0.03f, 0.1f, 0.9f) - 0.005f * Cuff(at)
            + 0.019f * Ease.Step(0.03f, 0.05f, robe) * (1 - Fold(at)) * (1 - Cuff(at)) + 0.008f * throat * Ease.Step(0, -0.02f, robe);
    }

    /// <summary>The distance of a point within the robe's hem, which hangs around his neck like a chain.</summary>
    static float Robe(Vector3 at) => at.Z < -0.08f ? 1 : (0.545f + 11 * at.X * at.X - at.Y) / MathF.Sqrt(1 + 484 * at.X * at.X);

    /// <summary>
    /// How high a point is in the robe's folds, from 0 in their grooves to 1 on their edges. They hang in bows before his breast, fall from his arms,
    /// and are gone over his knees.
    /// </summary>
    static float Fold(Vector3 at)
    {
        var aside = MathF.Abs(at.X);
        var onArm = Ease.Step(0.21f, 0.25f, aside - 0.10f * Ease.Step(0.5f, 0.25f, at.Y)) * Ease.Step(0.19f, 0.24f, at.Y);
        var lies = Geometry.Lerp(17
            * (at.Y - Geometry.Lerp(4.4f, 9, Ease.Step(0.20f, 0.34f, at.Y)) * at.X * at.X / (1 + 6 * at.X * at.X) - 0.20f * at.Z
                + 0.10f * at.X), 16 * (aside + 0.42f * at.Y - 0.55f * at.Z), onArm)
            + 0.30f * noise.At(at.X * 5, at.Y * 5);
        var share = lies - MathF.Floor(lies);
        var strength = Ease.Step(0.66f, 0.50f, at.Y) * Ease.Step(0.04f, 0.12f, Robe(at)) * Geometry.Lerp(Ease.Step(0.50f, 0.34f, aside), 1, onArm)
            * Ease.Step(0.35f, 0.85f, MathF.Abs(2 * onArm - 1));
        var crest = MathF.Floor(lies) % 2 == 0 ? 1 : 0.66f;                     // a deep fold, and a flat one
        return 1 - strength * (1 - crest * Ease.Step(0, 0.20f, share) * (1 - 0.62f * share) * Ease.Step(1, 0.90f, share));
    }

    static MeshSketch Hands(bool isFine)
    {
        var greets = Hand(isFine, static (along, ahead) => new(along, ahead + 1.6f * Square(Math.Max(along - 0.14f, 0)) + 0.10f * along));
        var rests = Hand(isFine, static (along, ahead) =>                         // over the knee, and down before it
        {
            const float Bends = 9, Down = 1.6f;
            var turn = Math.Clamp(along * Bends, 0, Down);
            var (sin, cos) = MathF.SinCos(turn);
            var on = new Vector2(cos - 1, sin) / Bends + new Vector2(-sin, cos) * (along - turn / Bends);
            return on - new Vector2(cos, sin) * ahead;
        });
        return greets.Scale(1.25f).Turn(Vector3.UnitZ, 3).Move(greeting + new Vector3(0, -0.010f,
            0.014f)).Add(rests.Scale(1.2f).Mirror().Move(resting));
    }

    /// <summary>A right hand with slender fingers, seen from its palm.</summary>
    /// <param name="bend">Turns lengths from the wrist along the hand and out of its palm into heights and lengths ahead.</param>
    static MeshSketch Hand(bool isFine, Func<float, float, Vector2> bend)
    {
        (float Root, float Along, float Long, float Lean)[] fingers = [(-0.041f, 0.104f, 0.076f, -0.13f), (-0.0145f, 0.115f, 0.100f, -0.035f),
            (0.0135f, 0.118f, 0.110f, 0.03f), (0.041f, 0.112f, 0.096f, 0.10f)];
        var bones = new List<Bone[]>();
        var palm = new List<Bone>();
        foreach (var (root, along, long_, lean) in fingers)
        {
            palm.Add(new(new(0.55f * root, 0, 0), 0.021f, new(root, along, 0), 0.0165f));
            Vector3 Joint(float share) => new(root + lean * share * long_, along + share * long_, 0.004f * MathF.Sin(MathF.PI * share));
            bones.Add([new(Joint(-0.1f), 0.0138f, Joint(0.42f), 0.0126f), new(Joint(0.42f), 0.0126f, Joint(0.74f), 0.0110f),
                new(Joint(0.74f), 0.0110f, Joint(1), 0.0080f)]);
        }
        palm.Add(new(new(0.026f, 0.020f, 0.010f), 0.024f, new(0.046f, 0.052f, 0.014f), 0.020f));
        bones.Add([new(new(0.040f, 0.036f, 0.012f), 0.0180f, new(0.068f, 0.082f, 0.016f), 0.0145f),
            new(new(0.068f, 0.082f, 0.016f), 0.0145f, new(0.080f, 0.128f, 0.014f), 0.0090f)]);
        bones.Add([.. palm]);
        return new Carving(at =>
            bones.Aggregate(float.PositiveInfinity,
                (depth, part) => Carving.Joined(depth, ToBones(at, part, part.Length > 3 ? 0.012f : 0.001f), 0.004f)),
            new(new(-0.10f, -0.03f, -0.04f), new(0.12f, 0.26f, 0.05f)), isFine ? 0.0022f : 0.0046f)
            .Skin(isFine ? 40_000 : 1900, edgeAngle: 60).Bend(at => new(at.X, bend(at.Y, at.Z).X, bend(at.Y, at.Z).Y)).Smooth(60).Paint(leaf);
    }

    /// <param name="by">The distance over which bones run into each other.</param>
    static float ToBones(Vector3 at, IEnumerable<Bone> bones, float by)
    {
        var depth = float.PositiveInfinity;
        foreach (var (from, thick, to, end) in bones) depth = Carving.Joined(depth, Carving.ToLimb(at, from, thick, to, end), by);
        return depth;
    }
}
