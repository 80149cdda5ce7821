/*
 * Gives the animal its colours in two ways. Fur computes a colour for each corner of the skin from
 * its place and normal, and sends wild beasts without scales on to Features or BareSkull for the
 * face. Markings instead makes thin shapes over the clay, so the clay must be complete before it
 * is called. Most of these follow rays that start inside the trunk or head and point outwards,
 * built by FromTrunk and FromHead. Marks laid on one side only are mirrored with Double.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

sealed partial class Beast
{
    static readonly Noise patches = new(23);

    /// <summary>The colour of a place on the fur: darker along the back, paler below, in patches that no two places share.</summary>
    Color Fur(Color color, Vector3 at, Vector3 outwards)
    {
        var coat = breed.Coat;
        if (breed.IsWild)
        {
            // In shares of the height, so patches grow with the animal. The last term darkens the
            // legs: nothing at 0.34 and above, 0.19 at half that height, 0.38 at the ground.
            var spot = at / H;
            var light = 1 + 0.34f * patches.Cloud(spot.X * 3 + spot.Z * 2.6f + 7, spot.Y * 3.2f - spot.Z * 0.8f, 3)
                - 0.38f * Math.Clamp(1 - spot.Y / 0.34f, 0, 1);
            color *= new Color(light, light, light);
        }
        // Mostly the direction of the surface, helped a little by height: a level surface at the
        // withers gives 1.125. The back's colour starts just above 0.06 and is full from about
        // 0.69, while the belly's starts only below -0.37, so the flanks between keep their own.
        var up = outwards.Y + (at.Y / H - 0.75f) * 0.5f;
        color *= Color.Lerp(Color.White, Against(coat.Back), Math.Clamp(up * 1.6f - 0.1f, 0, 1));
        color *= Color.Lerp(Color.White, Against(coat.Belly), Math.Clamp(-up * 1.5f - 0.55f, 0, 1));
        // Tame and scaled animals are finished here; the painted faces below are for the rest.
        if (!breed.IsWild || coat.Hide == Hide.Scales) return color;
        return coat.Marks == Marks.Skull ? BareSkull(color, at) : Features(color, at);

        // The factor that turns the side's colour into the other one. With a side of 0.5 and a
        // back of 0.3 it is 0.6, so feet of 0.4 become 0.24 and keep their difference. No channel
        // of the side's colour may be zero, since it is the divisor.
        Color Against(Color other) => new(other.R / coat.Side.R, other.G / coat.Side.G, other.B / coat.Side.B);
    }

    /// <summary>
    /// The colour of a place on the face, which is read from afar by its light and dark: pale brows, cheeks and lips around dark lids.
    /// </summary>
    Color Features(Color color, Vector3 at)
    {
        var (face, spot) = (breed.Face, Vector3.Transform(at, toHead));
        // Places behind the face or far below it keep the colour of the fur; the measures that
        // follow hold only in the frame of the head.
        if (spot.Z < 0.08f || spot.Y < -0.4f) return color;
        // The sign of X is dropped, so both halves of the face match. The droop of the muzzle is
        // added back towards its tip, so that heights can be compared as if the face were
        // straight.
        var (x, y, z) = (MathF.Abs(spot.X), spot.Y + face.Droop * Rise(0.35f, 0.9f, spot.Z), spot.Z);
        var (eyeX, eyeZ) = (face.Skull * 0.62f, face.Stop - 0.01f);
        var (pale, dark) = (Color.Lerp(breed.Coat.Belly, Color.White, 0.4f),
            Color.Lerp(breed.Coat.Back, breed.Coat.Nose, 0.6f) * new Color(0.75f, 0.75f, 0.75f));

        // The edges may also be given in falling order: here 0.03 yields 0, -0.01 yields 0.5 and
        // -0.05 yields 1, so the lips grow paler downwards.
        var lips = Rise(0.03f, -0.05f, y) * Rise(face.Stop - 0.12f, face.Stop + 0.05f, z);
        var cheek = Near(0.20f, -0.08f, 0.25f, 0.15f);
        var brow = Near(eyeX * 0.62f, 0.150f, eyeZ - 0.01f, 0.075f);
        // The strongest of the three counts, not their sum, so overlapping areas never pass 0.95.
        // The dark parts are laid on afterwards, which keeps the lids dark where a brow reaches
        // them.
        color = Color.Lerp(color, pale, 0.95f * Math.Max(Math.Max(lips, cheek), brow));
        var bridge = Rise(0.085f, 0.035f, x) * Rise(0.02f, 0.06f, y) * Rise(0.18f, 0.40f, z);
        var tears = Near(eyeX * 0.72f, 0.015f, eyeZ + 0.08f, 0.055f);
        return Color.Lerp(color, dark, 0.85f * Math.Max(bridge, Math.Max(Near(eyeX, 0.040f, eyeZ, 0.070f), tears)));

        // Is 1 within 55 percent of the size and fades to 0 at the full size: for the lid's 0.070
        // it is full up to 0.0385.
        float Near(float left, float up, float ahead, float size) => Rise(size, size * 0.55f,
            Vector3.Distance(new(x, y, z), new(left, up, ahead)));

        // 0 up to the first edge, 1 from the second one on.
        static float Rise(float from, float to, float value) => Math.Clamp((value - from) / (to - from), 0, 1);
    }

    /// <summary>The colour of a place on a face like old bone, with the teeth drawn on: it is seen from farther than any other face.</summary>
    Color BareSkull(Color color, Vector3 at)
    {
        var (face, spot) = (breed.Face, Vector3.Transform(at, toHead));
        if (spot.Z < 0.02f || spot.Y < -0.4f) return color;
        var (x, y, z) = (MathF.Abs(spot.X), spot.Y + face.Droop * Ease.Step(0.35f, 0.9f, spot.Z), spot.Z);

        // Half the height is added to Z, so the edge of the bone slants: it reaches farther back
        // on the crown than at the jaw. Below -0.17 nothing is bone.
        var isBone = Ease.Step(0.10f, 0.24f, z + 0.5f * y) * Ease.Step(-0.17f, -0.11f, y);
        color = Color.Lerp(color, Dyes.Hex("F6EEDC"), isBone);
        // Height is stretched by 1.15 before measuring, which makes the socket a little lower than
        // it is wide.
        var socket = 1 - Ease.Step(face.Skull * 0.56f, face.Skull * 0.82f,
            Vector3.Distance(new(x, y * 1.15f, z), new(face.Skull * 0.62f, 0.045f, face.Stop - 0.005f)));
        var nose = Ease.Step(face.Reach - 0.16f, face.Reach - 0.10f, z) * Ease.Step(-0.03f, 0.01f, y);
        var seam = (1 - Ease.Step(0.008f, 0.030f, x)) * Ease.Step(0.02f, 0.06f, y) * 0.55f;
        // Cheek and seam are held to 0.8 and 0.55, so they stay weaker than sockets and nose when
        // the strongest is taken below.
        var cheek = (1 - Ease.Step(0.035f, 0.065f, Vector3.Distance(new(x, y, z), new(0.15f, -0.055f, face.Stop + 0.06f)))) * 0.8f;
        return Color.Lerp(color, Dyes.Hex("17121A"), Math.Max(Math.Max(socket, nose), Math.Max(seam, cheek)));
    }

    /// <summary>Thin shapes that are drawn on the fur.</summary>
    MeshSketch Markings(Clay clay) => breed.Coat.Marks switch
    {
        Marks.Stripes => Stripes(clay),
        Marks.Dapples => Dapples(clay),
        Marks.Blaze when !IsHorse => Blaze(clay),
        Marks.Plates => Plates(clay),
        _ => new(),
    };

    /// <summary>A ray from the middle of the trunk outwards, by degrees from straight up over the left side.</summary>
    public (Vector3 Inside, Vector3 Way) FromTrunk(float z, float degrees)
    {
        // The middle of the trunk at chest and loin. A Z of half the breed's length gives the
        // front height and minus half gives the back one. The start is in rig units; the direction
        // has length 1 and no part along the body, with 0 degrees up and 90 to the left.
        var (front, back) = (1 - breed.Chest * 0.5f, breed.Rump - breed.Loin * 0.5f);
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return (new Vector3(0, Geometry.Lerp(back, front, 0.5f + z / breed.Long), z) * H, new(sin, cos, 0));
    }

    /// <summary>A ray from the middle of the skull outwards, in the directions of the head.</summary>
    public (Vector3 Inside, Vector3 Way) FromHead(float left, float up, float ahead, float from = 0.30f) =>
        (Vector3.Transform(new(0, -0.02f, from), HeadFrame), Vector3.TransformNormal(new(left, up, ahead), HeadFrame));

    /// <summary>A stroke of a brush: thin at its ends.</summary>
    MeshSketch Stroke(Clay clay, int steps, float width, Func<float, (Vector3, Vector3)> ray) => clay.Band(
        [.. Enumerable.Range(0, steps + 1).Select(step => ray((float)step / steps))],
        share => width * H * (0.04f + 0.96f * MathF.Sin(MathF.PI * MathF.Pow(share, 0.75f))), 0.006f * H);

    MeshSketch Stripes(Clay clay)
    {
        var marks = new MeshSketch();
        const int Count = 9;
        for (var i = 0; i < Count; i++)
        {
            var z = Geometry.Lerp(hips * 1.12f, shoulders * 1.0f, (float)i / (Count - 1));
            var lean = 0.05f * MathF.Sin(i * 2.1f);
            // Long and short stripes alternate, ending at 107 and 81 degrees. Beside each short
            // one a second stroke rises from the belly, from 138 to 94 degrees, a little farther
            // forward.
            var end = i % 2 == 0 ? 104 : 78;
            marks.Add(Stroke(clay, 5, 0.052f, share => FromTrunk(z + lean * share, 3 + end * share)));
            if (i % 2 == 1 && i < Count - 1) marks.Add(Stroke(clay, 3, 0.036f,
                share => FromTrunk(z + 0.05f + lean * share, 138 - 44 * share)));
        }
        foreach (var (upper, lower, from) in new[] { ("L Forearm", "L Fore Foot", 0.10f),
            ("L Thigh", "L Shank", 0.30f), ("L Shank", "L Hind Foot", 0.25f) })
            for (var i = 0; i < 3; i++)
            {
                // Three bands for each part of the leg, 0.26 of its length apart. They sweep from
                // 20 to 160 degrees, so they cross the outer side from front to back.
                var at = Vector3.Lerp(Joint(upper), Joint(lower), from + i * 0.26f) * H;
                marks.Add(Stroke(clay, 4, 0.036f, share => (at + new Vector3(0, 0.02f * share * H, 0),
                    Level(140 * share + 20))));
            }
        // The first number also tells the two kinds apart: below 0.5 the stroke runs over the
        // crown, sideways and back; otherwise it runs down the cheek and forward, and the last
        // number is not used.
        foreach (var (side, up, ahead, turn) in new[] { (0.10f, 1f, 0.15f, 0.5f), (0.12f, 1f, 0.45f, 0.45f),
            (0.14f, 1f, 0.75f, 0.35f), (1f, 0.10f, -0.25f, 0.1f), (1f, -0.25f, 0.02f, 0.1f) })
            marks.Add(Stroke(clay, 3, 0.022f, share => side < 0.5f
                ? FromHead(side + turn * share * 1.3f, up, ahead - 0.25f * share) : FromHead(side, up - 0.35f * share,
                    ahead + 0.35f * share)));
        // Doubled before the tail is reached, because the tail's rings already go all the way
        // round.
        marks.Double(Rig);
        for (var i = 0; i < 6; i++)
        {
            // Whole-number division gives 0, 0, 1, 1, 2, 2, so each of the three stretches between
            // joints gets two rings, at 0.3 and 0.8 of its length.
            var (from, to) = (Joint($"Tail {1 + i * 3 / 6}"), Joint($"Tail {2 + i * 3 / 6}"));
            var at = Vector3.Lerp(from, to, i % 2 * 0.5f + 0.3f) * H;
            var along = (to - from).Normalized();
            var up = Vector3.Cross(along, Vector3.UnitX);
            // Eight rays at steps of a seventh of a circle: the last falls on the first and closes
            // the ring.
            marks.Add(clay.Band([.. Enumerable.Range(0, 8).Select(step => (at, Round(up, step * 360f / 7)))],
                _ => 0.042f * H, 0.004f * H));
        }
        return marks.Paint(breed.Coat.Mark);

        static Vector3 Level(float degrees)
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            return new(sin, 0, cos);
        }

        static Vector3 Round(Vector3 up, float degrees)
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            return up * cos + Vector3.UnitX * sin;
        }
    }

    /// <summary>Pale spots along the back and over the flanks, as fawns have them; all differ in size.</summary>
    MeshSketch Dapples(Clay clay)
    {
        const int Rows = 4, Corners = 7;
        var marks = new MeshSketch();
        for (var row = 0; row < Rows; row++)
            for (var i = 0; i < 9 - row; i++)
            {
                // Feeds Stray, with 40 and 80 added for angle and size. It is at most 33, so the
                // three ranges don't meet and each spot varies independently in place, angle and
                // size.
                var number = row * 9 + i;
                var (inside, way) = FromTrunk(Geometry.Lerp(hips * 1.10f, shoulders * 0.55f, (i + row * 0.5f + 0.3f * MeshSketch.Stray(number)) / 8),
                    16 + row * 20 + 7 * MeshSketch.Stray(number + 40));
                var size = (0.0125f - row * 0.0015f) * (1 + 0.3f * MeshSketch.Stray(number + 80)) * H;
                var ring = new Vector3[Corners];
                for (var corner = 0; corner < Corners; corner++)
                {
                    var (sin, cos) = MathF.SinCos(corner * MathF.Tau / Corners);
                    // Each corner is set on the surface by itself, so the spot bends with the
                    // body. It is 1.4 times as long as it is high and lies slightly above the
                    // skin.
                    ring[corner] = clay.Above(inside + Vector3.UnitZ * (cos * size * 1.4f) + Vector3.Cross(way, Vector3.UnitZ)
                        * (sin * size), way, 0.003f * H);
                }
                // Lower rows blend more into the flank: 15 percent of the side's colour in the
                // first and 51 in the last.
                marks.Add(MeshSketch.Cap(ring).Bind(clay.BonesAt).Paint(Color.Lerp(breed.Coat.Mark, breed.Coat.Side, 0.15f + 0.12f * row)));
            }
        return marks.Double(Rig);
    }

    /// <summary>
    /// The width follows the length of the head, 0.062 at 0.45. The start of the ray slides forward
    /// from 0.32 to 0.84, so the stroke runs down the face and not around the skull.
    /// </summary>
    MeshSketch Blaze(Clay clay) => Stroke(clay, 6, 0.062f * breed.Head / 0.45f,
        share => FromHead(0, 1, 0.05f, 0.32f + 0.52f * share)).Paint(breed.Coat.Mark);

    MeshSketch Plates(Clay clay)
    {
        var plates = new MeshSketch();
        var (neck, head) = (Joint("Neck 1"), Joint("Head"));
        // At right angles to the neck on the side of the throat, where the plates lie. The rays
        // spread evenly to both sides of it, so no doubling is needed.
        var front = Vector3.Cross(Vector3.UnitX, (head - neck).Normalized());
        const int Count = 8;
        var spacing = Vector3.Distance(head, neck) / Count;
        for (var i = 0; i < Count; i++)
        {
            var middle = Vector3.Lerp(head, neck, 0.06f + 0.86f * i / Count) * H;
            var rays = Enumerable.Range(-2, 5).Select(step => (middle, front + Vector3.UnitX * step * 0.34f));
            // In its middle a plate is 1.2 times as wide as the spacing and so overlaps its
            // neighbours. Every other one lies at 0.012 of the height and not 0.008, which keeps
            // the overlapping faces apart.
            plates.Add(clay.Band([.. rays], at => spacing * 1.2f * H * (0.5f + 0.5f * MathF.Sin(at * MathF.PI)),
                (0.008f + i % 2 * 0.004f) * H)
                .Paint(Color.Lerp(breed.Coat.Belly, breed.Coat.Side, i % 2 * 0.25f)));
        }
        return plates;
    }
}
