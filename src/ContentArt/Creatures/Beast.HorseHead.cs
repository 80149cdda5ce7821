/*
 * Shapes and colours the heads of horses, with nearly all places given in lengths of the head.
 * HorseHead adds the skull to the clay of the whole body, through Bone and Hollow, while HorseJaw,
 * HorseEyes and HorseEars return meshes of their own, bound to their bones. HorseEars needs a clay
 * that already holds the skull, because it seeks the skin there to set the ears on. HorseFace is
 * called for single points of the finished skin and finds eyes and nostrils by fixed places, which
 * have to agree with the hollows pressed in HorseHead.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>The heads of horses.</summary>
sealed partial class Beast
{
    void HorseHead(Clay clay)
    {
        var mask = breed.Coat.Mask ?? breed.Coat.Side;
        // The middle sinks as the radius shrinks, so the lower edge stays nearly level while the
        // bridge of the nose slopes: at 0.28 the cut reaches from 0.142 down to -0.142, at 0.85
        // from 0.048 down to -0.140.
        Bow(clay, mask, 0.84f, 0.006f, Part(-0.020f, 0.08f, 0.105f), Part(0, 0.28f, 0.142f), Part(-0.008f, 0.48f, 0.124f),
            Part(-0.026f, 0.68f, 0.102f), Part(-0.046f, 0.85f, 0.094f), Part(-0.064f, 0.93f, 0.072f));
        Bone(clay, "Head", mask, new(0.104f, -0.145f, 0.27f), 0.158f, new(0.094f, -0.105f, 0.42f), 0.110f, 0.40f, 0.025f);       // cheek
        Bone(clay, "Head", mask, new(0.088f, 0.082f, 0.32f), 0.056f, new(0.105f, 0.050f, 0.44f), 0.040f);                        // brow
        Bone(clay, "Head", mask, new(0.102f, -0.010f, 0.40f), 0.036f, new(0.078f, -0.035f, 0.64f), 0.018f); // the ridge below the eye
        Bone(clay, "Head", Muzzle, new(0.064f, 0.004f, 0.895f), 0.048f, new(0.066f, -0.052f, 0.930f), 0.046f, flow: 0.05f);      // nostril
        Hollow(clay, new(0.112f, 0.010f, 0.925f), 0.028f, new(0.100f, -0.036f, 0.965f), 0.040f, 0.022f);
        Hollow(clay, new(0.092f, -0.116f, 0.78f), 0.010f, new(0.064f, -0.108f, 0.99f), 0.012f, 0.03f);                           // mouth
        Hollow(clay, new(0.148f, 0.038f, 0.385f), 0.034f, new(0.148f, 0.034f, 0.40f), 0.034f, 0.03f);                            // eye
        Hollow(clay, new(0.120f, 0.150f, 0.23f), 0.034f, new(0.125f, 0.140f, 0.26f), 0.034f, 0.08f);                             // temple
    }

    (string Bone, Vector3 At, float Radius) Part(float up, float ahead, float radius) =>
        ("Head", InHead(0, up, ahead), radius * breed.Head);

    /// <summary>
    /// Shared by the nostrils and the lower lip, so that both halves of the mouth match.
    /// </summary>
    Color Muzzle => Color.Lerp(breed.Coat.Side, breed.Coat.Nose, 0.7f);

    /// <summary>The colour of a place on the face: dark around the eyes and on the muzzle, where no hair grows.</summary>
    Color HorseFace(Color color, Vector3 point)
    {
        // Folding the point onto positive sides lets one eye and one nostril stand for both.
        var at = Vector3.Abs(Vector3.Transform(point, toHead));
        // Points beyond the head, such as those of the trunk, keep their colour.
        if (at.Z > 1.1f || at.Y > 0.3f) return color;
        // These centres lie at the hollows for eye and nostril in HorseHead; move them together.
        var (eye, nostril) = (Vector3.Distance(at, new(0.14f, 0.037f, 0.391f)), Vector3.Distance(at, new(0.100f, 0.014f, 0.945f)));
        // The strongest of the three wins, so they never add up. Around the eye the dark is full
        // up to 0.031 and gone at 0.072, around the nostril 0.024 and 0.064; the muzzle darkens
        // from 0.74 on, up to 0.6 at 0.90.
        var bare = Math.Max(Math.Clamp(1.5f - eye / 0.048f, 0, 0.85f),
            Math.Max(Math.Clamp(1.6f - nostril / 0.040f, 0, 1), 0.6f * Math.Clamp((at.Z - 0.74f) / 0.16f, 0, 1)));
        // The unfolded height is needed here, because the mark belongs on the upper side of the
        // face alone.
        if (breed.Coat.Marks == Marks.Blaze && Vector3.Transform(point, toHead).Y > 0)
        {
            // From a star between the eyes a stripe runs down to the nostrils.
            var half = 0.020f + 0.042f * Math.Clamp(1 - MathF.Abs(at.Z - 0.34f) / 0.12f, 0, 1);
            // Fades in from 0.20 to 0.24 and out from 0.80 to 0.86. Sideways the mark is full up
            // to 0.8 of its half width and gone at 1.8.
            var within = Math.Clamp((at.Z - 0.20f) / 0.04f, 0, 1) * Math.Clamp((0.86f - at.Z) / 0.06f, 0, 1);
            color = Color.Lerp(color, breed.Coat.Mark, within * Math.Clamp(1.8f - at.X / half, 0, 1));
        }
        // Bare skin goes on last, so that it also covers the mark.
        return Color.Lerp(color, breed.Coat.Nose, bare);
    }

    /// <summary>A part of the skull, in lengths of the head.</summary>
    void Bone(Clay clay, string bone, Color color, Vector3 from, float radius, Vector3 to, float end, float flat = 1, float flow = 0.06f) =>
        Lump(clay, bone, color, InHead(from.X, from.Y, from.Z), radius * breed.Head, InHead(to.X, to.Y, to.Z), end * breed.Head,
            new(flat, 1, 1), flow * breed.Head);

    /// <summary>A hollow in the skull, in lengths of the head.</summary>
    void Hollow(Clay clay, Vector3 from, float radius, Vector3 to, float end, float flow) =>
        clay.Press(Vector3.Transform(from, HeadFrame), radius * breed.Head * H, Vector3.Transform(to, HeadFrame), end * breed.Head * H,
            flow * breed.Head * H);

    /// <summary>The lower jaw with its lip, which is a mesh of its own because it opens by its own bone.</summary>
    MeshSketch HorseJaw(int triangles)
    {
        // A clay of its own keeps the jaw from flowing together with the skull.
        var clay = new Clay(Rig) { Flow = 0.03f * H };
        Bone(clay, "Jaw", breed.Coat.Side, new(0.040f, -0.108f, 0.38f), 0.086f, new(0.022f, -0.084f, 0.80f), 0.062f, 0.90f, 0.07f);
        Bone(clay, "Jaw", Muzzle, new(0, -0.132f, 0.85f), 0.044f, new(0, -0.116f, 0.93f), 0.034f, 1.2f, 0.03f);
        var upwards = Vector3.TransformNormal(Vector3.UnitY, HeadFrame).Normalized();
        // Faces within about 26 degrees of the head's upward direction are the inside of the
        // mouth.
        return clay.Skin(triangles).Paint(corner => Vector3.Dot(corner.Normal, upwards) > 0.9f ? breed.Coat.Mouth : corner.Color);
    }

    MeshSketch HorseEyes(float size, Vector3 at)
    {
        const float Wet = 0.85f;
        // The glint's centre lies 0.97 of the radius from the eye's middle, so that the small
        // white ball stands out of the surface by about 0.17 of it.
        var eye = MeshSketch.Sphere(size, 9, 6).Paint(breed.Coat.Eye.WithAlpha(1 - Wet))
            .Add(MeshSketch.Sphere(size * 0.20f, 5, 3).Move(new Vector3(0.80f, 0.46f, 0.30f) * size).Paint(Color.White));
        return eye.Move(at).Transform(HeadFrame).Double().Bind(Rig["Head"]);
    }

    MeshSketch HorseEars(Clay clay)
    {
        var (high, coat) = (breed.Ear.High, breed.Coat);
        (float Share, float Wide)[] profile = [(0, 0.62f), (0.18f, 0.92f), (0.42f, 1), (0.66f, 0.78f), (0.86f, 0.40f), (1, 0.03f)];
        var shape = MeshSketch.Loft([.. profile.Select(ring =>
        {
            // The bend grows with the square of the height: 0.04 of the ear's length halfway up,
            // 0.16 at the tip, so the root stays upright.
            var (half, height, bent) = (breed.Ear.Wide / 2 * ring.Wide, high * ring.Share, 0.16f * high * ring.Share * ring.Share);
            // Six points make a trough open to the front: three for the inner wall, three for the
            // outer one behind it. Keep their order the same in every ring, as the loft joins
            // them.
            return new Vector3[]
            {
                new(-half - bent, height, half * 0.55f), new(-half * 0.35f - bent, height, -half * 0.35f),
                    new(half * 0.35f - bent, height, -half * 0.35f),
                new(half - bent, height, half * 0.55f), new(half * 0.62f - bent, height, -half * 0.62f),
                    new(-half * 0.62f - bent, height, -half * 0.62f),
            };
        })], startCap: false).Smooth(50);
        // Must come before the turns: it tells the inside by normals that face ahead, and the tip
        // by height, while the ear still stands upright.
        shape.Paint(corner => Color.Lerp(corner.Normal.Z > 0.2f ? coat.Mouth : coat.Side, coat.Nose,
            corner.Position.Y > high * 0.8f ? 0.5f : 0.1f));
        // Touch works at full size, so its answer goes back into lengths of the head below, where
        // the ear is sunk by 0.022 to hide its open root.
        var (at, _) = clay.Touch(Vector3.Transform(new(0.066f, 0.20f, 0.07f), HeadFrame));
        // The turns come before the move, so that the ear swings about its own root.
        return shape.Turn(Vector3.UnitX, -20).Turn(Vector3.UnitY, 20).Turn(Vector3.UnitZ, -12)
            .Move(Vector3.Transform(at, toHead) - new Vector3(0, 0.022f, 0))
            .Double().Transform(HeadFrame).Bind(Rig["Head"]);
    }
}
