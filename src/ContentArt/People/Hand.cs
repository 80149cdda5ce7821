using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>A hand with a thumb and four fingers, slightly bent as a resting hand is.</summary>
static class Hand
{
    /// <summary>Where each finger begins along the knuckles, its length and the bones it bends with.</summary>
    static readonly (float Ahead, float Length, string Bone)[] fingers =
        [(0.0300f, 0.072f, "Index"), (0.0100f, 0.080f, "Fingers"), (-0.0100f, 0.074f, "Fingers"), (-0.0290f, 0.058f, "Fingers")];

    public static MeshSketch Both(Figure figure, Pattern pattern, Engine.Color dye) =>
        Left(figure).Double(figure.Rig).Wear(pattern, dye);

    static MeshSketch Left(Figure figure)
    {
        var palm = MeshSketch.Loft(
        [
            Section(-0.012f, 0, 0.0235f, 0.0185f, 8), Section(0.012f, 0, 0.027f, 0.0175f, 8),
            Section(0.058f, 0.001f, 0.040f, 0.0155f, 8), Section(0.096f, 0, 0.039f, 0.0125f, 8),
        ], startCap: false).Bind(figure.Rig["L Hand"]);

        foreach (var (ahead, length, bone) in fingers)
        {
            var (first, second) = (figure.Rig[$"L {bone} 1"], figure.Rig[$"L {bone} 2"]);
            palm.Add(Digit(new(0.086f, ahead, 0), new(0.96f, 0, 0.20f), new(0.80f, 0, 0.55f), length, 0.0098f)
                .Bind(point => BoneShares.Between(first, second, (point.X - 0.086f) / length > 0.5f ? 1 : 0)));
        }
        var (thumb, tip) = (figure.Rig["L Thumb 1"], figure.Rig["L Thumb 2"]);
        palm.Add(Digit(new(0.022f, 0.022f, 0.004f), new(0.72f, 0.62f, 0.26f), new(0.90f, 0.30f, 0.28f), 0.072f, 0.0125f)
            .Bind(point => BoneShares.Of(point.X > 0.062f ? tip : thumb)));

        var wrist = Matrix4x4.CreateScale(figure.HandScale) * Frame(figure);
        return palm.Smooth(65).Transform(wrist);
    }

    /// <summary>From a hand's own axes (along the fingers, towards the thumb, out of the palm) to the resting left hand.</summary>
    static Matrix4x4 Frame(Figure figure)
    {
        var (along, ahead, inwards, wrist) = (Figure.ArmDirection, Vector3.UnitZ, Figure.PalmDirection,
            figure.Rig.Joint("L Hand"));
        return new(along.X, along.Y, along.Z, 0, ahead.X, ahead.Y, ahead.Z, 0, inwards.X, inwards.Y, inwards.Z, 0,
            wrist.X, wrist.Y, wrist.Z, 1);
    }

    static Vector3[] Section(float along, float ahead, float wide, float thick, int points) =>
    [
        .. Enumerable.Range(0, points).Select(point =>
        {
            var (sin, cos) = MathF.SinCos((point + 0.5f) * 2 * MathF.PI / points);
            return new Vector3(along, ahead + cos * wide, sin * thick);
        }),
    ];

    /// <summary>A finger of two joints, each with its own direction.</summary>
    static MeshSketch Digit(Vector3 root, Vector3 first, Vector3 second, float length, float thick)
    {
        var middle = root + Vector3.Normalize(first) * length * 0.5f;
        var end = middle + Vector3.Normalize(second) * length * 0.5f;
        return MeshSketch.Tube([root, middle, end], share => new(thick * (1 - share * 0.32f)), 4, up: Vector3.UnitZ);
    }
}
