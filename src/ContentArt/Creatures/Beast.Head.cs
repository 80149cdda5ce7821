using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

sealed partial class Beast
{
    static readonly Color tooth = Dyes.Hex("E8DFC8");

    /// <summary>
    /// From a space in which the head is one long, its back at the origin and its nose at z 1, to the model.
    /// </summary>
    Matrix4x4 HeadFrame { get; }

    /// <summary>A point of the head, in the measures of the breed.</summary>
    Vector3 InHead(float left, float up, float ahead) => Vector3.Transform(new(left, up, ahead), HeadFrame) / H;

    void Skull(Clay clay)
    {
        var (coat, face, size) = (breed.Coat, breed.Face, breed.Head);
        Lump(clay, "Head", coat.Side, InHead(0, 0, 0.20f), face.Skull * size, InHead(0, 0.01f, 0.36f),
            face.Skull * 0.92f * size, new(0.95f, 0.88f, 1), flow: 0.03f);
        Lump(clay, "Head", coat.Belly, InHead(0.10f, -0.10f, 0.24f), face.Cheeks * size, InHead(0.07f, -0.10f, 0.42f),
            face.Cheeks * 0.75f * size, flow: 0.03f);
        Lump(clay, "Head", coat.Side, InHead(face.Skull * 0.42f, 0.075f, face.Stop - 0.07f), 0.055f * size,
            InHead(face.Skull * 0.26f, 0.050f, face.Stop + 0.05f), 0.040f * size, flow: 0.015f);
        Lump(clay, "Head", coat.Side, InHead(0, -face.Droop * 0.3f, face.Stop), face.MuzzleRoot * size,
            InHead(0, -face.Droop, MuzzleTip), face.MuzzleEnd * size, new(face.MuzzleWide, 0.92f, 1), flow: 0.02f);
        if (face.Reach > 0.9f) return;

        // Short faces have full lips beside the nose.
        Lump(clay, "Head", coat.Belly, InHead(face.MuzzleEnd * 0.48f, -face.Droop - 0.045f, MuzzleTip + 0.015f),
            face.MuzzleEnd * 0.66f * size, InHead(face.MuzzleEnd * 0.55f, -face.Droop - 0.05f, MuzzleTip - 0.06f),
            face.MuzzleEnd * 0.62f * size, flow: 0.008f);
    }

    float MuzzleTip => breed.Face.Reach - 0.03f - breed.Face.MuzzleEnd;

    /// <summary>The lower jaw opens by a bone of its own, so it is a piece of its own.</summary>
    MeshSketch Jaw()
    {
        var (coat, face, size) = (breed.Coat, breed.Face, breed.Head);
        var clay = new Clay(Rig) { Flow = 0.03f * H };
        var down = -face.Droop - face.MuzzleEnd * 0.72f;
        var thick = face.MuzzleEnd * 0.50f;
        Lump(clay, "Jaw", coat.Belly, InHead(0.065f, -0.13f, 0.34f), 0.070f * size,
            InHead(face.MuzzleEnd * 0.30f, down, MuzzleTip - 0.02f), thick * size);
        return clay.Skin(120).Paint(corner => corner.Normal.Y > 0.35f ? coat.Mouth : Color.Lerp(coat.Belly, coat.Side,
            0.25f));
    }

    /// <summary>Four fangs, of which the upper ones grow down.</summary>
    MeshSketch Teeth(int up)
    {
        var face = breed.Face;
        if (face.Fangs <= 0) return new();
        var lips = -face.Droop - face.MuzzleEnd * (up > 0 ? 0.62f : 0.80f);
        return MeshSketch.Cone(face.Fangs * 0.22f, face.Fangs, 4).Scale(1, -up, 1)
            .Move(face.MuzzleEnd * face.MuzzleWide * (up > 0 ? 0.74f : 0.50f), lips,
                MuzzleTip - (up > 0 ? 0.01f : -0.02f)).Double()
            .Paint(tooth).Transform(HeadFrame).Bind(Rig[up > 0 ? "Head" : "Jaw"]);
    }

    MeshSketch Nose(Clay clay)
    {
        var face = breed.Face;
        var (at, outwards) = clay.Touch(Vector3.Transform(new(0, -face.Droop + face.MuzzleEnd * 0.45f,
            face.Reach + 0.05f), HeadFrame));
        var nose = face.IsDisc
            ? MeshSketch.Lathe([new(0.95f, -0.6f), new(1, 0.1f), new(0.85f, 0.28f), new(0, 0.22f)], 9)
            .Scale(1, 1, 0.85f)
                .Add(MeshSketch.Lathe([new(0.20f, 0), new(0, 0.04f)], 5).Move(0.34f, 0.22f, 0).Double()
                    .Paint(breed.Coat.Mouth))
            : MeshSketch.Sphere(1, 7, 4).Scale(1.15f, 0.6f, 0.8f);
        nose.Paint(corner => corner.Color == breed.Coat.Mouth ? corner.Color : Color.Lerp(breed.Coat.Nose, Color.White, 0.45f * Math.Clamp(corner.Normal.Y * 2.2f - 1.1f, 0, 1)));          // it is wet
        return nose.Scale(face.Nose * breed.Head * H).Transform(Upright(at, outwards, Vector3.UnitY)).Bind(Rig["Head"]);
    }

    MeshSketch Eyes(Clay clay)
    {
        var face = breed.Face;
        var (at, outwards) = clay.Touch(Vector3.Transform(new(face.Skull * 0.62f, 0.050f, face.Stop - 0.01f), HeadFrame));
        var ahead = Vector3.TransformNormal(new(0, face.IsFierce ? -0.32f : -0.10f, 1), HeadFrame).Normalized();
        return Eye.Of(breed.Coat.Eye, face.IsFierce).Scale(face.Eye * breed.Head * H).Transform(Upright(at, outwards, ahead)).Double().Bind(Rig["Head"]);
    }

    /// <summary>Puts things on a surface: what was up points out of it, what was ahead along it.</summary>
    public static Matrix4x4 Upright(Vector3 at, Vector3 up, Vector3 ahead)
    {
        var side = Vector3.Cross(up, ahead).Normalized();
        var along = Vector3.Cross(side, up);
        return new(side.X, side.Y, side.Z, 0, up.X, up.Y, up.Z, 0, along.X, along.Y, along.Z, 0, at.X, at.Y, at.Z, 1);
    }

    MeshSketch Ears(Clay clay)
    {
        var (ear, coat) = (breed.Ear, breed.Coat);
        var rings = new List<Vector3[]>();
        foreach (var share in new[] { 0f, 0.4f, 0.75f, 1f })
        {
            var half = ear.Wide / 2 * (ear.IsRound ? 0.85f + 0.9f * share - 1.35f * share * share
                : MathF.Pow(1.01f - share, 0.8f) * (1 + share * 0.9f));
            var height = ear.High * share;
            rings.Add([new(-half, height, half * 0.25f), new(0, height, -half * 0.45f),
                new(half, height, half * 0.25f), new(0, height, -half * 0.95f)]);
        }
        rings.Reverse();
        var shape = MeshSketch.Loft(rings, startCap: true, endCap: false).Smooth(40);
        shape.Paint(corner => corner.Normal.Z > 0.2f ? Color.Lerp(coat.Belly, coat.Mouth, 0.35f) : coat.Back);
        // Planted in the skull, wherever its surface is.
        var (at, _) = clay.Touch(Vector3.Transform(new(breed.Face.Skull * 0.60f, breed.Face.Skull, 0.17f), HeadFrame));
        Matrix4x4.Invert(HeadFrame, out var toHead);
        return shape.Turn(Vector3.UnitX, -ear.Back - breed.Face.Bow * 0.3f).Turn(Vector3.UnitY, 28)
            .Turn(Vector3.UnitZ, -ear.Out)
            .Move(Vector3.Transform(at, toHead) - new Vector3(0, ear.High * 0.12f, 0)).Double().Transform(HeadFrame)
            .Bind(Rig["Head"]);
    }
}
