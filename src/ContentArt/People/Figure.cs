using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>
/// The measures of a man or a woman: the joints, and the outline of the trunk that every garment follows. A figure rests
/// with its arms held away from its sides.
/// </summary>
public sealed partial class Figure
{
    /// <summary>One horizontal cut through the trunk; a depth is measured from the middle line.</summary>
    readonly record struct Cut(float Height, float HalfWidth, float Front, float Back, float Middle);

    /// <summary>The direction of the resting left arm, and the one that its palm faces.</summary>
    public static readonly Vector3 ArmDirection = Vector3.Normalize(new(0.72f, -0.69f, 0));
    public static readonly Vector3 PalmDirection = Vector3.Cross(ArmDirection, Vector3.UnitZ);

    /// <summary>The direction of a weapon in the resting left fist: past the thumb, leaning ahead as a straight wrist holds it.</summary>
    public static readonly Vector3 GripDirection = Vector3.Normalize(Vector3.UnitZ * 0.92f + ArmDirection * 0.39f);

    public static readonly Figure Man = new(isWoman: false);
    public static readonly Figure Woman = new(isWoman: true);

    readonly Cut[] trunk;

    public bool IsWoman { get; }

    /// <summary>The number of a skirt's panels all around, from the spine over the right side, and of the lengths in each.</summary>
    public const int Panels = 8, Lengths = 3;

    /// <summary>The number of the gender in the names of files.</summary>
    public int Gender => IsWoman ? 2 : 1;

    public Rig Rig { get; } = new();

    public float HandScale { get; }

    public float UpperArm { get; }
    public float Forearm { get; }
    public float Thigh { get; }
    public float Calf { get; }

    Figure(bool isWoman)
    {
        (IsWoman, HandScale) = (isWoman, isWoman ? 0.90f : 1);
        var shoulder = isWoman ? new Vector3(0.156f, 1.353f, -0.012f) : new Vector3(0.203f, 1.446f, -0.015f);
        var hip = isWoman ? new Vector3(0.086f, 0.880f, 0) : new Vector3(0.092f, 0.925f, 0);
        (UpperArm, Forearm) = isWoman ? (0.262f, 0.232f) : (0.288f, 0.256f);
        (Thigh, Calf) = isWoman ? (0.405f, 0.395f) : (0.430f, 0.415f);
        float up(float man, float woman) => isWoman ? woman : man;

        trunk = isWoman
            ? [
                new(0.800f, 0.160f, 0.105f, 0.118f, 0), new(0.880f, 0.168f, 0.108f, 0.124f, 0),
                new(0.960f, 0.140f, 0.097f, 0.096f, 0),
                new(1.040f, 0.081f, 0.068f, 0.063f, 0), new(1.120f, 0.095f, 0.084f, 0.075f, -0.004f),
                new(1.200f, 0.130f, 0.124f, 0.091f, -0.008f),
                new(1.260f, 0.147f, 0.126f, 0.098f, -0.010f), new(1.320f, 0.149f, 0.100f, 0.094f, -0.012f),
                new(1.376f, 0.132f, 0.068f, 0.076f, -0.016f), new(1.398f, 0.094f, 0.058f, 0.067f, -0.018f),
                new(1.417f, 0.064f, 0.051f, 0.058f, -0.018f), new(1.440f, 0.048f, 0.046f, 0.049f, -0.014f),
            ]
            : [
                new(0.840f, 0.148f, 0.110f, 0.114f, 0), new(0.920f, 0.150f, 0.111f, 0.116f, 0),
                new(1.010f, 0.146f, 0.106f, 0.100f, 0),
                new(1.100f, 0.139f, 0.100f, 0.088f, 0), new(1.200f, 0.160f, 0.114f, 0.100f, -0.005f),
                new(1.290f, 0.203f, 0.146f, 0.122f, -0.010f),
                new(1.360f, 0.220f, 0.145f, 0.126f, -0.012f), new(1.420f, 0.220f, 0.118f, 0.116f, -0.016f),
                new(1.470f, 0.192f, 0.083f, 0.090f, -0.020f), new(1.496f, 0.136f, 0.071f, 0.080f, -0.022f),
                new(1.519f, 0.087f, 0.061f, 0.066f, -0.020f), new(1.545f, 0.066f, 0.058f, 0.059f, -0.014f),
            ];

        Rig.Add("Bip01", null, new(0, up(0.970f, 0.920f), 0))
            .Add("Pelvis", "Bip01", new(0, up(0.970f, 0.920f), 0))
            .Add("Spine", "Bip01", new(0, up(1.070f, 1.015f), -0.005f))
            .Add("Chest", "Spine", new(0, up(1.230f, 1.160f), -0.015f))
            .Add("Neck", "Chest", new(0, up(1.490f, 1.395f), -0.022f))
            .Add("Head", "Neck", new(0, up(1.560f, 1.463f), -0.005f))
            .Add("Lids", "Head", new(0, up(1.6245f, 1.5340f), 0.032f))
            .Add("Brows", "Head", new(0, up(1.659f, 1.565f), 0))
            .Add("Lips", "Head", new(0, up(1.575f, 1.484f), 0))
            .Add("Jaw", "Head", new(0, up(1.607f, 1.514f), 0.005f))
            .Add("Locks", "Head", new(0, up(1.685f, 1.583f), 0.075f))
            .Add("Hair 1", "Head", new(0, up(1.675f, 1.573f), -0.105f))
            .Add("Hair 2", "Hair 1", new(0, up(1.520f, 1.400f), -0.135f))
            .Add("Cape 1", "Chest", new(0, up(1.440f, 1.345f), -0.110f))
            .Add("Cape 2", "Cape 1", new(0, up(1.120f, 1.050f), -0.170f))
            .Add("Cape 3", "Cape 2", new(0, up(0.760f, 0.710f), -0.200f));
        Rig.Add("Sash", "Pelvis", new(up(0.08f, 0.07f), up(1.085f, 1.029f), 0.12f))
            .Add("Sash Back 1", "Pelvis", new(0, up(1.085f, 1.029f), -0.125f))
            .Add("Sash Back 2", "Sash Back 1", new(0, up(0.760f, 0.721f), -0.195f));

        for (var panel = 0; panel < Panels; panel++)
            for (var length = 0; length < Lengths; length++)
                Rig.Add(Skirt(panel, length), length == 0 ? "Pelvis" : Skirt(panel, length - 1),
                    BelowBelt((float)panel / Panels, 1 - 0.30f * length, 0.016f));

        foreach (var (side, x) in new[] { ("L", 1f), ("R", -1f) })
        {
            Vector3 At(Vector3 left) => new(left.X * x, left.Y, left.Z);
            var elbow = shoulder + ArmDirection * UpperArm;
            var wrist = elbow + ArmDirection * Forearm;
            var knee = hip + new Vector3(0.006f, -Thigh, 0.012f);
            var ankle = knee + new Vector3(0.004f, -Calf, -0.030f);

            Rig.Add($"{side} Thigh", "Pelvis", At(hip))
                .Add($"{side} Calf", $"{side} Thigh", At(knee))
                .Add($"{side} Foot", $"{side} Calf", At(ankle))
                .Add($"{side} Toe", $"{side} Foot", At(new(ankle.X + 0.008f, 0.022f, ankle.Z + up(0.150f, 0.135f))))
                .Add($"{side} Clavicle", "Chest", At(new(0.025f, shoulder.Y + 0.015f, 0.02f)))
                .Add($"{side} UpperArm", $"{side} Clavicle", At(shoulder))
                .Add($"{side} Forearm", $"{side} UpperArm", At(elbow))
                .Add($"{side} Hand", $"{side} Forearm", At(wrist))
                .Add($"{side} Sleeve", $"{side} Forearm", At(elbow))
                .Add($"{side} Sleeve End", $"{side} Sleeve", At(wrist));
            foreach (var (end, place) in new[] { ("", elbow), (" End", wrist) })
                Rig.Add($"{side} Sleeve{end} 1", $"{side} Sleeve{end}", At(place))
                    .Add($"{side} Sleeve{end} 2", $"{side} Sleeve{end} 1", At(place + PalmDirection * 0.18f));

            // The palm looks at the thigh, so the thumb lies ahead and the fingers follow the arm.
            Vector3 Palm(float along, float ahead, float inwards = 0) =>
                At(wrist + (ArmDirection * along + Vector3.UnitZ * ahead + PalmDirection * inwards) * HandScale);
            Rig.Add($"{side} Thumb 1", $"{side} Hand", Palm(0.025f, 0.028f))
                .Add($"{side} Thumb 2", $"{side} Thumb 1", Palm(0.058f, 0.052f))
                .Add($"{side} Index 1", $"{side} Hand", Palm(0.092f, 0.028f))
                .Add($"{side} Index 2", $"{side} Index 1", Palm(0.134f, 0.030f))
                .Add($"{side} Fingers 1", $"{side} Hand", Palm(0.090f, -0.010f))
                .Add($"{side} Fingers 2", $"{side} Fingers 1", Palm(0.132f, -0.012f))
                .Add($"{side} Weapon", $"{side} Hand", Palm(0.078f, 0, 0.026f));
        }
    }

    /// <summary>A body like another one whose joints lie elsewhere. Its arms must rest in the same direction.</summary>
    internal Figure(Figure like, float handScale, Func<string, Vector3, Vector3> place)
    {
        (IsWoman, HandScale, trunk) = (like.IsWoman, handScale, like.trunk);
        for (var bone = 0; bone < like.Rig.Count; bone++)
            Rig.Add(like.Rig.Name(bone), like.Rig.Parent(bone) is >= 0 and var above ? like.Rig.Name(above) : null,
                place(like.Rig.Name(bone), like.Rig.Joint(bone)));
        (UpperArm, Forearm) = (Long("L UpperArm", "L Forearm"), Long("L Forearm", "L Hand"));
        (Thigh, Calf) = (Long("L Thigh", "L Calf"), Long("L Calf", "L Foot"));

        float Long(string from, string to) => Vector3.Distance(Rig.Joint(from), Rig.Joint(to));
    }

    /// <summary>The bone of a skirt's panel, its lengths counted down from the belt.</summary>
    public static string Skirt(int panel, int length) => $"Skirt {panel + 1} {length + 1}";

    /// <summary>The man's height in metres down to which cloth lies on the hips; from there it falls freely.</summary>
    public const float Hips = 0.93f;

    /// <summary>
    /// A place over a skirt that falls from the hips: slim down to the knees, wide only near the ground, and trailing a little behind.
    /// </summary>
    public Vector3 BelowBelt(float round, float height, float above)
    {
        var fall = Math.Max(Hips - height, 0);
        var behind = 0.5f + 0.5f * MathF.Cos(round * 2 * MathF.PI);
        var spread = (0.070f * fall + (0.080f + 0.080f * behind) * MathF.Pow(fall, 2.4f)) * Fullness;
        return Trunk(round, Math.Max(height, Hips), above + spread) with { Y = Height(height) };
    }

    /// <summary>How much a skirt spreads, against a woman's: men's robes fall straighter.</summary>
    public float Fullness => IsWoman ? 1 : 0.72f;

    /// <summary>The height in metres of a part of the body that is given for the man; the woman's is found between the same joints.</summary>
    public float Height(float ofMan)
    {
        if (!IsWoman) return ofMan;
        ReadOnlySpan<(float Man, float Woman)> marks =
            [(0, 0), (0.5f, 0.475f), (0.925f, 0.88f), (0.97f, 0.92f), (1.07f, 1.015f), (1.23f, 1.16f),
                (1.435f, 1.345f), (1.49f, 1.395f), (1.8f, 1.69f)];
        for (var i = 1; i < marks.Length; i++)
            if (ofMan <= marks[i].Man)
                return marks[i - 1].Woman
                    + (ofMan - marks[i - 1].Man) * (marks[i].Woman - marks[i - 1].Woman) / (marks[i].Man - marks[i - 1].Man);
        return ofMan * 0.94f;
    }

    /// <summary>
    /// A point over the trunk's skin. <paramref name="round"/> runs from 0 at the spine over the right side and 0.5 at the
    /// front to the left side; the height is the man's.
    /// </summary>
    public Vector3 Trunk(float round, float height, float above = 0)
    {
        height = Height(height);
        var cut = At(height);
        var (sin, cos) = MathF.SinCos(round * 2 * MathF.PI);
        var depth = (cos > 0 ? cut.Back : cut.Front) + above;
        var width = cut.HalfWidth + above;

        // The outline is between an ellipse and a box: a chest is flatter than an egg.
        var fullness = MathF.Pow(MathF.Pow(MathF.Abs(sin), 2.5f) + MathF.Pow(MathF.Abs(cos), 2.5f), -1 / 2.5f);
        return new(-sin * width * fullness, height, cut.Middle - cos * depth * fullness);
    }

    /// <summary>The point over the chest or the back that lies at a distance from the middle line.</summary>
    public Vector3 Front(float x, float height, float above, bool isBack = false)
    {
        height = Height(height);
        var cut = At(height);
        var share = Math.Min(MathF.Abs(x) / (cut.HalfWidth + above), 1);
        var depth = MathF.Pow(1 - MathF.Pow(share, 2.5f), 1 / 2.5f);
        return new(x, height, cut.Middle + (isBack ? -cut.Back - above : cut.Front + above) * depth);
    }

    public Vector3[] TrunkRing(float height, float above, int points) =>
        [.. Enumerable.Range(0, points).Select(point => Trunk((float)point / points, height, above))];

    Cut At(float height)
    {
        var next = Math.Clamp(Array.FindIndex(trunk, cut => cut.Height > height), 0, trunk.Length - 1);
        if (height >= trunk[^1].Height) return trunk[^1];
        if (next == 0) return trunk[0];
        var (a, b) = (trunk[next - 1], trunk[next]);
        var share = (height - a.Height) / (b.Height - a.Height);
        share = share * share * (3 - 2 * share) * 0.5f + share * 0.5f;
        return new(height, Mix(a.HalfWidth, b.HalfWidth), Mix(a.Front, b.Front), Mix(a.Back, b.Back), Mix(a.Middle, b.Middle));

        float Mix(float from, float to) => from + (to - from) * share;
    }
}
