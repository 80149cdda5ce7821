using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>
/// A hand with a thumb and four fingers, slightly bent as a resting hand is. It is built in axes of its own: along the
/// fingers, towards the thumb, out of the palm.
/// </summary>
static class Hand
{
    /// <summary>Where each finger begins along the knuckles, how far ahead its tip spreads, its length, and the bones it bends with.</summary>
    static readonly (float Knuckle, float Ahead, float Spread, float Length, string Bone)[] fingers =
    [
        (0.090f, 0.0290f, 0.0030f, 0.069f, "Index"), (0.093f, 0.0095f, 0.0010f, 0.076f, "Fingers"),
        (0.090f, -0.0100f, -0.0010f, 0.071f, "Fingers"), (0.083f, -0.0280f, -0.0030f, 0.058f, "Fingers"),
    ];

    public static MeshSketch Both(Figure figure, Pattern pattern, Engine.Color dye) =>
        Left(figure).Double(figure.Rig).Wear(pattern, dye);

    static MeshSketch Left(Figure figure)
    {
        var hand = MeshSketch.Loft(
        [
            Section(-0.022f, 0, 0.0258f, 0.0240f, 0), Section(0.010f, 0.001f, 0.0265f, 0.0185f, 0.003f),
            Section(0.046f, 0.001f, 0.0360f, 0.0145f, 0.006f), Section(0.080f, 0, 0.0395f, 0.0125f, 0.002f),
            Section(0.098f, 0, 0.0360f, 0.0075f, 0),
        ], startCap: false).Smooth(75)
            .Bind(point => BoneShares.Between(figure.Rig["L Forearm"], figure.Rig["L Hand"], (point.X + 0.024f) / 0.034f));

        foreach (var (knuckle, ahead, spread, length, bone) in fingers)
            hand.Add(Digit(figure, bone, 0.0107f, [new(knuckle - 0.030f, ahead * 0.9f, 0), new(knuckle + length * 0.10f, ahead, -0.001f),
                new(knuckle + length * 0.56f, ahead + spread * 0.5f, 0.005f), new(knuckle + length * 0.87f, ahead + spread, 0.017f)]));
        hand.Add(Digit(figure, "Thumb", 0.0128f, [new(0.006f, 0.010f, 0.004f), new(0.034f, 0.034f, 0.008f),
            new(0.060f, 0.049f, 0.012f), new(0.081f, 0.056f, 0.017f)]));
        return hand.Transform(Matrix4x4.CreateScale(figure.HandScale) * Frame(figure));
    }

    /// <summary>From a hand's own axes to the resting left hand.</summary>
    static Matrix4x4 Frame(Figure figure)
    {
        var (along, ahead, inwards, wrist) = (Figure.ArmDirection, Vector3.UnitZ, Figure.PalmDirection,
            figure.Rig.Joint("L Hand"));
        return new(along.X, along.Y, along.Z, 0, ahead.X, ahead.Y, ahead.Z, 0, inwards.X, inwards.Y, inwards.Z, 0,
            wrist.X, wrist.Y, wrist.Z, 1);
    }

    /// <summary>A cut through the palm; the ball of the thumb stands out of it.</summary>
    static Vector3[] Section(float along, float ahead, float wide, float thick, float ball) =>
    [
        .. Enumerable.Range(0, 8).Select(point =>
        {
            var (sin, cos) = MathF.SinCos((point + 0.5f) * 2 * MathF.PI / 8);
            return new Vector3(along, ahead + cos * wide, sin * thick + (sin > 0 && cos > 0 ? ball : 0));
        }),
    ];

    /// <summary>How thick a finger is within the palm, at its knuckle, its middle joint, where the tip begins to round, and at its end.</summary>
    static readonly float[] outline = [0.55f, 1.03f, 0.98f, 0.88f, 0.42f];

    /// <summary>A finger from within the palm over its knuckle and its middle joint to the tip, where it is round.</summary>
    static MeshSketch Digit(Figure figure, string bone, float thick, Vector3[] path)
    {
        var (hand, first, second) = (figure.Rig["L Hand"], figure.Rig[$"L {bone} 1"], figure.Rig[$"L {bone} 2"]);
        var end = path[^1] + Vector3.Normalize(path[^1] - path[^2]) * thick * 0.6f;
        return MeshSketch.Tube([.. path, end], share => new(thick * outline[(int)MathF.Round(share * path.Length)]), 6, up: Vector3.UnitZ).Smooth(100)
            .Bind(point => point.X > path[1].X + 0.010f ? BoneShares.Between(first, second, (point.X - path[2].X) / 0.012f + 0.5f)
                : BoneShares.Between(hand, first, (point.X - path[1].X) / 0.012f + 0.6f));
    }
}
