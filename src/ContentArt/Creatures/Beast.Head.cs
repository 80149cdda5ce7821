/*
 * Builds a beast's head from the breed's measures: Skull and Snout press lumps into clay they are
 * given, Jaw skins clay of its own, and the other parts are small meshes bound to the head's or
 * the jaw's bone. Places are written in a space where the head is one long; HeadFrame carries them
 * to the model and toHead brings them back. InHead also divides by H for Lump, while Touch takes
 * the model's measures. Nose, eyes and ears sit where Touch finds the surface, so the skull must
 * be in the clay first.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

sealed partial class Beast
{
    static readonly Color tooth = Dyes.Hex("F4ECD8"), tongue = Dyes.Hex("D8625A");

    /// <summary>
    /// From a space in which the head is one long, its back at the origin and its nose at z 1, to the model.
    /// </summary>
    public Matrix4x4 HeadFrame { get; }

    /// <summary>
    /// Ears takes a point through this and then through HeadFrame, so the two must stay each
    /// other's inverse.
    /// </summary>
    readonly Matrix4x4 toHead;

    /// <summary>A point of the head, in the measures of the breed.</summary>
    Vector3 InHead(float left, float up, float ahead) => Vector3.Transform(new(left, up, ahead), HeadFrame) / H;

    void Skull(Clay clay)
    {
        var (coat, face, size) = (breed.Coat, breed.Face, breed.Head);
        var mask = coat.Mask ?? coat.Side;
        Lump(clay, "Head", mask, InHead(0, 0, 0.20f), face.Skull * size, InHead(0, 0.01f, 0.36f),
            face.Skull * 0.92f * size, new(0.95f, 0.88f, 1), flow: 0.03f);
        Lump(clay, "Head", coat.Belly, InHead(0.10f, -0.10f, 0.24f), face.Cheeks * size, InHead(0.07f, -0.10f, 0.42f),
            face.Cheeks * 0.75f * size, flow: 0.03f);
        // Brows: a hunter frowns.
        var (brow, frown) = face.IsFierce && breed.IsWild ? (0.084f, 0.122f) : (0.055f, 0.075f);
        Lump(clay, "Head", mask, InHead(face.Skull * 0.52f, frown, face.Stop - 0.10f), brow * size,
            InHead(face.Skull * 0.20f, 0.050f, face.Stop + 0.06f), 0.040f * size, flow: 0.015f);
        Lump(clay, "Head", mask, InHead(0, -face.Droop * 0.3f, face.Stop), face.MuzzleRoot * size,
            InHead(0, -face.Droop, MuzzleTip), face.MuzzleEnd * size, new(face.MuzzleWide, 0.92f, 1), flow: 0.02f);
        if (breed.Growth == Growth.DragonHorns) Snout(clay);
        // Snout has run by now, so a head with dragon horns keeps its snout but gets no lips, and
        // neither does a face that reaches beyond 0.9.
        if (face.Reach > 0.9f || breed.Growth == Growth.DragonHorns) return;

        // Short faces have full lips beside the nose.
        Lump(clay, "Head", coat.Belly, InHead(face.MuzzleEnd * 0.48f, -face.Droop - 0.045f, MuzzleTip + 0.015f),
            face.MuzzleEnd * 0.66f * size, InHead(face.MuzzleEnd * 0.55f, -face.Droop - 0.05f, MuzzleTip - 0.06f),
            face.MuzzleEnd * 0.62f * size, flow: 0.008f);
    }

    void Snout(Clay clay)
    {
        var (coat, face, size) = (breed.Coat, breed.Face, breed.Head);
        var (mask, end) = (coat.Mask ?? coat.Side, face.MuzzleEnd);
        Lump(clay, "Head", coat.Belly, InHead(end * 0.62f, -face.Droop + end * 0.62f, MuzzleTip + end * 0.45f), end * 0.46f * size,
            InHead(end * 0.95f, -face.Droop + end * 0.50f, MuzzleTip - end * 0.35f), end * 0.34f * size, flow: 0.012f);
        Lump(clay, "Head", mask, InHead(end * 0.95f, -face.Droop - end * 0.30f, MuzzleTip), end * 0.42f * size,
            InHead(face.Skull * 0.78f, -face.Droop - 0.02f, face.Stop), end * 0.40f * size, flow: 0.012f);
        Lump(clay, "Head", coat.Belly, InHead(face.Skull * 0.34f, 0.150f, face.Stop + 0.03f), 0.052f * size,
            InHead(face.Skull * 1.02f, 0.215f, face.Stop - 0.17f), 0.040f * size, flow: 0.012f);
        Lump(clay, "Head", mask, InHead(0, 0.06f, face.Stop + 0.02f), 0.060f * size,
            InHead(0, -face.Droop + end * 0.75f, MuzzleTip - 0.04f), 0.045f * size, flow: 0.02f);
    }

    /// <summary>
    /// The centre of the muzzle's last ball, drawn back by its radius so that the ball ends 0.03
    /// short of Reach: with Reach 0.9 and MuzzleEnd 0.12 it is 0.75, and the ball ends at 0.87.
    /// </summary>
    float MuzzleTip => breed.Face.Reach - 0.03f - breed.Face.MuzzleEnd;

    /// <summary>The lower jaw, which is a mesh of its own because it opens by its own bone.</summary>
    MeshSketch Jaw()
    {
        var (coat, face, size) = (breed.Coat, breed.Face, breed.Head);
        var clay = new Clay(Rig) { Flow = 0.03f * H };
        // With Droop 0.05 and MuzzleEnd 0.1 the jaw's tip is centred at -0.122 with radius 0.05,
        // so its top is at -0.072; the height handed to Tongue, -0.0795, is just under that.
        var down = -face.Droop - face.MuzzleEnd * 0.72f;
        var thick = face.MuzzleEnd * 0.50f;
        Lump(clay, "Jaw", coat.Belly, InHead(0.065f, -0.13f, 0.34f), 0.070f * size,
            InHead(face.MuzzleEnd * 0.30f, down, MuzzleTip - 0.02f), thick * size);
        // Faces that point up become the inside of the mouth. The tongue is added after this
        // paint, or its top would take the same colour.
        var jaw = clay.Skin(120).Paint(corner => corner.Normal.Y > 0.35f ? coat.Mouth : Color.Lerp(coat.Belly, coat.Side, 0.25f));
        return breed.IsWild ? jaw.Add(Tongue(down + thick * 0.85f)) : jaw;
    }

    MeshSketch Tongue(float height)
    {
        // Measured in head units without the size factor, because HeadFrame scales the whole tube.
        // Its width falls from 1.05 of this at the root through 0.9 halfway to 0.45 at the tip.
        var wide = breed.Face.MuzzleEnd * 0.42f;
        return MeshSketch.Tube([new(0, height - 0.02f, 0.38f), new(0, height + 0.015f, 0.55f), new(0, height + 0.01f, MuzzleTip - 0.06f),
            new(0, height - 0.015f, MuzzleTip + 0.02f)],
            share => new Vector2(wide, wide * 0.35f) * (1.05f - 0.6f * share * share), 6, up: Vector3.UnitY).Smooth(80)
            .Paint(Color.Lerp(breed.Coat.Mouth, tongue, 0.8f)).Transform(HeadFrame).Bind(Rig["Jaw"]).Fine();
    }

    /// <summary>Whether a corner lies on the underside of the muzzle, which shows when the jaw opens.</summary>
    bool IsInMouth(in Corner corner)
    {
        if (!breed.IsWild || corner.Normal.Y > -0.45f) return false;
        var at = Vector3.Transform(corner.Position, toHead);
        return at.Z > 0.42f && MathF.Abs(at.X) < breed.Face.MuzzleEnd * breed.Face.MuzzleWide * 0.9f && at.Y < -breed.Face.Droop * 0.5f;
    }

    /// <summary>Four fangs, of which the upper ones grow down; animals that people fight have the teeth behind them as well.</summary>
    MeshSketch Teeth(int up)
    {
        var face = breed.Face;
        if (face.Fangs <= 0) return new();
        var lips = -face.Droop - face.MuzzleEnd * (up > 0 ? 0.62f : 0.80f);
        // The lower fangs stand further in and 0.03 further ahead than the upper ones, so the two
        // pairs do not share one place when the jaw is shut.
        var (aside, ahead) = (face.MuzzleEnd * face.MuzzleWide * (up > 0 ? 0.74f : 0.50f), MuzzleTip - (up > 0 ? 0.01f : -0.02f));
        var teeth = Tooth(1, 0, 0);
        if (breed.IsWild)
        {
            for (var i = 1; i <= 4; i++) teeth.Add(Tooth(0.50f, 0.012f * i, -0.055f * i).Fine());
            teeth.Add(Tooth(0.42f, -aside * 0.62f, face.MuzzleEnd * 0.5f).Fine());
        }
        return teeth.Double().Paint(tooth).Transform(HeadFrame).Bind(Rig[up > 0 ? "Head" : "Jaw"]);

        // The row's sign is also a scale here: 1 turns the cone's point down, -1 leaves it up, and
        // any other size would stretch the tooth.
        MeshSketch Tooth(float size, float outwards, float on) =>
            MeshSketch.Cone(face.Fangs * 0.24f * size, face.Fangs * size, 4).Scale(1, -up, 1).Move(aside + outwards, lips, ahead + on);
    }

    MeshSketch Nose(Clay clay)
    {
        var face = breed.Face;
        if (breed.Growth == Growth.DragonHorns) return Nostrils(clay);
        if (IsRunner) return new();
        var (at, outwards) = clay.Touch(Vector3.Transform(new(0, -face.Droop + face.MuzzleEnd * 0.45f,
            face.Reach + 0.05f), HeadFrame));
        // Either shape has y pointing out of the face, and the shine is painted before Upright
        // turns it, so it follows the nose and not the sky. It starts at a normal y of 0.5 and is
        // full near 0.95. The disc's holes are known by the mouth's colour and left alone.
        var nose = face.IsDisc
            ? MeshSketch.Lathe([new(0.95f, -0.6f), new(1, 0.1f), new(0.85f, 0.28f), new(0, 0.22f)], 9)
            .Scale(1, 1, 0.85f)
                .Add(MeshSketch.Lathe([new(0.20f, 0), new(0, 0.04f)], 5).Move(0.34f, 0.22f, 0).Double()
                    .Paint(breed.Coat.Mouth))
            : MeshSketch.Sphere(1, 7, 4).Scale(1.15f, 0.6f, 0.8f);
        // The nose is wet.
        nose.Paint(corner => corner.Color == breed.Coat.Mouth
            ? corner.Color : Color.Lerp(breed.Coat.Nose, Color.White, 0.45f * Math.Clamp(corner.Normal.Y * 2.2f - 1.1f, 0, 1)));
        return nose.Scale(face.Nose * breed.Head * H).Transform(Upright(at, outwards, Vector3.UnitY)).Bind(Rig["Head"]);
    }

    MeshSketch Nostrils(Clay clay)
    {
        var end = breed.Face.MuzzleEnd;
        var (at, outwards) = clay.Touch(Vector3.Transform(new(end * 0.60f, -breed.Face.Droop + end * 0.45f, breed.Face.Reach + 0.1f), HeadFrame));
        return MeshSketch.Sphere(1, 8, 4).Scale(0.7f, 0.25f, 1.1f).Scale(end * 0.24f * breed.Head * H)
            .Transform(Upright(at, outwards, Vector3.UnitY)).Double().Paint(breed.Coat.Nose).Bind(Rig["Head"]);
    }

    MeshSketch Eyes(Clay clay)
    {
        var face = breed.Face;
        var (at, outwards) = clay.Touch(Vector3.Transform(new(face.Skull * 0.62f, 0.050f, face.Stop - 0.01f), HeadFrame));
        // Upright keeps only the part of this look that runs along the surface, so a fiercer dip
        // turns the eye about its outward axis without tipping it.
        var ahead = Vector3.TransformNormal(new(0, face.IsFierce ? breed.IsWild ? -0.50f : -0.32f : -0.10f, 1), HeadFrame).Normalized();
        // The eyes of hunters look ahead.
        if (breed.IsWild) outwards = (outwards + 0.45f * Vector3.TransformNormal(Vector3.UnitZ, HeadFrame).Normalized()).Normalized();
        return Eye.Of(breed.Coat.Eye, face.IsFierce, isFine: breed.IsWild).Scale(face.Eye * breed.Head * H)
            .Transform(Upright(at, outwards, ahead)).Double().Bind(Rig["Head"]);
    }

    /// <summary>A frame for things on a surface: their y points out of it, their z along it.</summary>
    public static Matrix4x4 Upright(Vector3 at, Vector3 up, Vector3 ahead)
    {
        // The up vector must have length one and must not be parallel to ahead, or there is no
        // side to find. The two need not be square: up (0, 1, 0) with ahead (0, 1, 1) gives side
        // (1, 0, 0) and along (0, 0, 1).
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
            // A round ear goes from 0.85 of the half width to 0.99 at share 0.4 and 0.40 at the
            // top. A pointed one narrows to about 0.05, as 1.01 instead of 1 keeps the last ring
            // from shrinking to a line.
            var half = ear.Wide / 2 * (ear.IsRound ? 0.85f + 0.9f * share - 1.35f * share * share
                : MathF.Pow(1.01f - share, 0.8f) * (1 + share * 0.9f));
            var height = ear.High * share;
            rings.Add([new(-half, height, half * 0.25f), new(0, height, -half * 0.45f),
                new(half, height, half * 0.25f), new(0, height, -half * 0.95f)]);
        }
        var shape = MeshSketch.Loft(rings, startCap: false, endCap: true).Smooth(40);
        // The hollow side is told by its normal, which holds only while the ear still faces z, so
        // the paint must come before the turns below.
        shape.Paint(corner => corner.Normal.Z > 0.2f ? Color.Lerp(coat.Belly, coat.Mouth, 0.35f)
            * (breed.IsWild ? new Color(0.62f, 0.58f, 0.56f) : Color.White) : Color.Lerp(coat.Side, coat.Back, 0.6f));
        // Planted in the skull, wherever its surface is.
        var (at, _) = clay.Touch(Vector3.Transform(new(breed.Face.Skull * 0.60f, breed.Face.Skull, 0.17f), HeadFrame));
        // The ear is still in head units, so the touched point is brought back to them before
        // HeadFrame scales everything. Sinking it by 0.12 of its height hides the open foot in the
        // skull.
        return shape.Turn(Vector3.UnitX, -ear.Back - breed.Face.Bow * 0.3f).Turn(Vector3.UnitY, 28)
            .Turn(Vector3.UnitZ, -ear.Out)
            .Move(Vector3.Transform(at, toHead) - new Vector3(0, ear.High * 0.12f, 0)).Double().Transform(HeadFrame)
            .Bind(Rig["Head"]);
    }
}
