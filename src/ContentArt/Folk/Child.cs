using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Folk;

/// <summary>Makes a child of a grown figure: a large round head, and legs that are short even for its size.</summary>
static class Child
{
    /// <summary>The height of a child of six against that of a grown man.</summary>
    public const float Size = 0.66f;

    const float HeadSize = 1.24f, Legs = 0.80f, Neck = 0.45f;

    /// <summary>The heights in metres between which legs are shortened. Hands hang above them while a figure rests.</summary>
    const float Ankle = 0.10f, Hip = 0.86f;

    static readonly Figure boy = Shortened(Figure.Man), girl = Shortened(Figure.Woman);

    public static Figure Of(Figure grown) => grown.IsWoman ? girl : boy;

    static Figure Shortened(Figure grown) => new(grown, grown.HandScale, (_, joint) => Shorten(grown, joint));

    static Vector3 Shorten(Figure grown, Vector3 place)
    {
        var (neck, head) = (grown.Rig.Joint("Neck").Y, grown.Rig.Joint("Head").Y);
        return place with { Y = place.Y - (1 - Legs) * (Math.Clamp(place.Y, Ankle, Hip) - Ankle)
            - (1 - Neck) * (Math.Clamp(place.Y, neck, head) - neck) };
    }

    /// <summary>Gives somebody dressed the measures of a child.</summary>
    public static void Shape(MeshSketch body, Figure figure, Head head)
    {
        RoundFace(body, figure, head);
        GrowHead(body, figure.Rig);
        foreach (ref var corner in body.Corners) corner.Position = Shorten(figure, corner.Position);
    }

    /// <summary>Makes a face short and round, with large eyes and a small nose.</summary>
    static void RoundFace(MeshSketch body, Figure figure, Head head)
    {
        var (bone, eye) = (figure.Rig["Head"], FaceLook.EyePlace);
        var millimetre = head.Scale / 1000;
        foreach (ref var corner in body.Corners)
        {
            var share = corner.Bones.All.Sum(entry => entry.Bone == bone || figure.Rig.Parent(entry.Bone) == bone ? entry.Weight : 0);
            if (share == 0) continue;
            var before = (corner.Position - head.Chin) / millimetre;
            var (side, ahead, after) = (before.X < 0 ? -1 : 1, Ease.Step(20, 55, before.Z), before);
            var toEye = new Vector2(MathF.Abs(before.X), before.Y) - eye;
            var wide = new Vector2(0.05f, 0.10f) * toEye * Ease.Step(34, 12, toEye.Length()) * ahead;
            after += new Vector3(side * wide.X, wide.Y, 0);
            after.Z -= 8 * Ease.Step(26, 4, Vector2.Distance(new(before.X, before.Y), new(0, 62))) * ahead;
            var cheek = Ease.Step(34, 6, Vector2.Distance(new(MathF.Abs(before.X), before.Y), new(42, 46)));
            after += new Vector3(side * 9, 0, 2) * cheek * ahead;
            // The brow is raised in wonder; more at the nose would be grief.
            var brow = Ease.Step(4, 14, toEye.Y) * Ease.Step(44, 24, toEye.Y) * ahead;
            after.Y += brow * (5 + 2 * Ease.Step(46, 10, MathF.Abs(before.X)))
                + 4 * Ease.Step(16, 4, Vector2.Distance(new(MathF.Abs(before.X), before.Y), new(14, 92))) * ahead;
            // The corners of the mouth smile.
            after.Y += 4 * Ease.Step(13, 3, Vector2.Distance(new(MathF.Abs(before.X), before.Y), new(20, 35))) * ahead;
            after.Y += 0.25f * Math.Clamp(eye.Y - before.Y, 0, eye.Y) * Ease.Step(-50, 0, before.Y);
            corner.Position += (after - before) * millimetre * share;
        }
    }

    static void GrowHead(MeshSketch body, Rig rig)
    {
        var head = rig["Head"];
        var middle = rig.Joint(head);
        foreach (ref var corner in body.Corners)
        {
            var share = corner.Bones.All.Sum(entry => IsOfHead(entry.Bone) ? entry.Weight : 0);
            corner.Position = middle + (corner.Position - middle) * (1 + (HeadSize - 1) * share);
        }

        bool IsOfHead(int bone) => bone == head || bone > 0 && IsOfHead(rig.Parent(bone));
    }
}
