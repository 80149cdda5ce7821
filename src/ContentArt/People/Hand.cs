using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>
/// A hand with a thumb and four fingers, slightly bent as a resting hand is. It is built in axes of its own: along the
/// fingers, towards the thumb, out of the palm.
/// </summary>
static class Hand
{
    /// <summary>
    /// The measures of each finger in metres: its root along the knuckles and across them, its length, its thickness, and how far its tip hangs into
    /// the palm at rest; last, its share in the forefinger's bones instead of the others'.
    /// </summary>
    static readonly (float Knuckle, float Ahead, float Length, float Thick, float Hang, float Index)[] fingers =
    [
        (0.092f, 0.0214f, 0.087f, 0.0078f, 0.026f, 1), (0.095f, 0.0071f, 0.098f, 0.0080f, 0.031f, 0.55f),
        (0.093f, -0.0071f, 0.091f, 0.0077f, 0.036f, 0.2f), (0.087f, -0.0204f, 0.072f, 0.0068f, 0.038f, 0),
    ];

    /// <summary>Metres along the hand at which it begins to bend with the fingers: a fist is round there.</summary>
    const float Knuckles = 0.084f;

    public static MeshSketch Both(Figure figure, Pattern pattern, Engine.Color dye) =>
        Left(figure).Double(figure.Rig).WearFolded(pattern, dye);

    static MeshSketch Left(Figure figure)
    {
        var hand = MeshSketch.Loft(
        [
            Section(-0.022f, 0, 0.0215f, 0.0190f, 0), Section(0.010f, 0.001f, 0.0235f, 0.0165f, 0.002f),
            Section(0.044f, 0.001f, 0.0295f, 0.0150f, 0.006f), Section(0.078f, 0, 0.0315f, 0.0128f, 0.002f),
            Section(0.095f, 0, 0.0270f, 0.0080f, 0), Section(0.103f, 0, 0.0210f, 0.0028f, 0),
        ], startCap: false).Smooth(75)
            .Bind(point => point.X < Knuckles ? BoneShares.Between(figure.Rig["L Forearm"], figure.Rig["L Hand"], (point.X + 0.024f) / 0.034f)
                : BoneShares.Between(figure.Rig["L Hand"], figure.Rig[point.Y > 0.010f ? "L Index 1" : "L Fingers 1"], (point.X - Knuckles) / 0.024f))
            .Paint(static corner => Flushed(0.35f * Math.Clamp((corner.Position.X - 0.070f) / 0.030f, 0, 1)));

        foreach (var (i, (knuckle, ahead, length, thick, hang, index)) in fingers.Index())
        {
            var finger = Digit(figure, [("Index", index), ("Fingers", 1 - index)], thick,
            [
                new(knuckle - 0.024f, ahead * 0.92f, 0.001f), new(knuckle - 0.007f, ahead * 0.97f, 0), new(knuckle + 0.002f, ahead, -0.001f),
                new(knuckle + Bend + 0.002f, ahead, 0.05f * hang), new(MiddleJoint - Bend, ahead * 1.01f, 0.20f * hang),
                new(MiddleJoint, ahead * 1.01f, 0.27f * hang), new(MiddleJoint + Bend, ahead, 0.38f * hang),
                new(knuckle + length * 0.84f, ahead * 0.97f, 0.74f * hang), new(knuckle + length, ahead * 0.95f, hang),
            ]);
            hand.Add(i % 2 == 0 ? finger : finger.Fine());                   // every second finger is left out from afar
        }
        hand.Add(Digit(figure, [("Thumb", 1)], 0.0092f,
            [new(0.002f, 0.008f, 0.005f), new(0.016f, 0.018f, 0.008f), new(0.025f, 0.024f, 0.009f), new(0.035f, 0.030f, 0.010f),
                new(0.050f, 0.039f, 0.012f), new(0.058f, 0.043f, 0.013f), new(0.067f, 0.046f, 0.014f), new(0.086f, 0.050f, 0.015f),
                new(0.100f, 0.050f, 0.014f)]).Fine());
        return hand.Transform(Matrix4x4.CreateScale(figure.HandScale) * Frame(figure));
    }

    /// <summary>The frame from a hand's own axes to the resting left hand.</summary>
    static Matrix4x4 Frame(Figure figure)
    {
        var (along, ahead, inwards, wrist) = (Figure.ArmDirection, Vector3.UnitZ, Figure.PalmDirection,
            figure.Rig.Joint("L Hand"));
        return new(along.X, along.Y, along.Z, 0, ahead.X, ahead.Y, ahead.Z, 0, inwards.X, inwards.Y, inwards.Z, 0,
            wrist.X, wrist.Y, wrist.Z, 1);
    }

    /// <summary>A cut through the palm, out of which the ball of the thumb stands.</summary>
    static Vector3[] Section(float along, float ahead, float wide, float thick, float ball) =>
    [
        .. Enumerable.Range(0, 8).Select(point =>
        {
            var (sin, cos) = MathF.SinCos((point + 0.5f) * 2 * MathF.PI / 8);
            return new Vector3(along, ahead + cos * wide, sin * thick + (sin > 0 && cos > 0 ? ball : 0));
        }),
    ];

    /// <summary>Metres along the hand to the fingers' middle joints, and how far a joint's skin reaches to either side.</summary>
    const float MiddleJoint = 0.134f, Bend = 0.009f;

    /// <summary>A finger's thickness at each point of its path, as a share, and its shares in the first and the second bone there.</summary>
    static readonly (float Thick, float First, float Second)[] outline =
        [(0.70f, 0, 0), (1.10f, 0.1f, 0), (1.20f, 0.5f, 0), (1.04f, 0.95f, 0), (0.97f, 1, 0.05f), (1.09f, 1, 0.5f), (0.92f, 1, 0.95f),
            (0.76f, 1, 1), (0.30f, 1, 1)];

    /// <summary>The colour of skin through which blood shines, up to 1, as between the fingers and over their joints.</summary>
    static Engine.Color Flushed(float share) => new(1 - 0.12f * share, 1 - 0.36f * share, 1 - 0.38f * share);

    /// <summary>A finger from within the palm over its knuckle and its middle joint to the tip, where it is round.</summary>
    /// <param name="bones">The bones that it bends with, and their shares.</param>
    static MeshSketch Digit(Figure figure, (string Name, float Share)[] bones, float thick, Vector3[] path)
    {
        return MeshSketch.Tube(path, share => new(thick * outline[(int)MathF.Round(share * (path.Length - 1))].Thick), 8, up: Vector3.UnitZ)
            .Smooth(100).Bind(point =>
        {
            var (_, fromHand, bent) = outline[Nearest(point)];
            var first = Math.Max(fromHand - bent, 0);
            return BoneShares.Of([(figure.Rig["L Hand"], 1 - fromHand), .. bones.Select(bone => (figure.Rig[$"L {bone.Name} 1"], bone.Share * first)),
                .. bones.Select(bone => (figure.Rig[$"L {bone.Name} 2"], bone.Share * bent))]);
        }).Paint(corner =>
        {
            var (place, beside) = (Nearest(corner.Position), corner.Normal.Y * corner.Normal.Y);
            var isNail = place >= path.Length - 2 && corner.Normal.Z < -0.6f;
            var joint = place is 2 or 5 ? 0.34f : place >= path.Length - 2 ? 0.42f : 0.08f;
            return isNail ? Flushed(0) : Flushed(joint + 0.62f * beside * (place < path.Length - 1 ? 1 : 0.3f));
        });

        int Nearest(Vector3 point)
        {
            var nearest = 0;
            for (var i = 1; i < path.Length; i++)
                if (Vector3.DistanceSquared(point, path[i]) < Vector3.DistanceSquared(point, path[nearest])) nearest = i;
            return nearest;
        }
    }
}
