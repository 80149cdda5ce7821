/*
 * Builds what a warlord wears on his head: a mask of porcelain or of bronze, and a helmet, each
 * measured from the chin and bound to the bone Head. Porcelain and Devil mould lumps of clay, skin
 * them into a mesh, and then ask the same clay where its surface lies, so that eyes and painted
 * strokes sit on it. Both return two meshes, because the caller draws the mask with lit surfaces
 * and puts the gaze among the embers, which are unlit. Helmet needs no clay: it bends plates by
 * formulas over u and v and adds a crest of tubes.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>Masks of porcelain and bronze, and a helmet with a neck guard like a fan.</summary>
sealed partial class Warlord
{
    /// <summary>
    /// The origin of the measures below. They are those of a man; Model fits the finished meshes to
    /// the look's bulk afterwards, so nothing here may scale by it.
    /// </summary>
    Vector3 Chin => character.Head.Chin;

    static readonly Color ink = Dyes.Hex("1C1418"), ivory = Dyes.Hex("FFF6E0");

    /// <summary>A lady's smooth mask with war paint on it, and the glow in its eyes.</summary>
    (MeshSketch Mask, MeshSketch Gaze) Porcelain()
    {
        var white = Dyes.Hex("F6EEF4");
        var clay = new Clay(character.Figure.Rig) { Flow = 0.030f }
            .Add("Head", white, Chin + new Vector3(0, 0.128f, 0.008f), 0.088f, Chin + new Vector3(0, 0.080f, 0.026f), 0.074f)
            .Add("Head", white, Chin + new Vector3(0, 0.050f, 0.038f), 0.057f, Chin + new Vector3(0, -0.004f, 0.054f), 0.038f)
            .Add("Head", white, Chin + new Vector3(0, 0.120f, 0.094f), 0.006f, Chin + new Vector3(0, 0.074f, 0.106f), 0.010f, flow: 0.014f);
        var mask = clay.Skin(3000);
        // This has to come before the war paint is added: it sets the alpha of all corners in the
        // mesh, and the ink would lose its own.
        mask.Paint(static corner => corner.Color.WithAlpha(0.45f));
        mask.Add(Paint());
        // The eyes burn in dark hollows.
        mask.Add(Almond(0.040f, 0.0260f, 0.010f).Paint(ink));
        var head = character.Figure.Rig["Head"];
        // The burning almond is smaller than its dark hollow (0.033 by 0.0125 against 0.040 by
        // 0.026) but deeper, 0.016 against 0.010. Both share one centre, so the fire comes through
        // the middle and a dark rim is left around it.
        return (mask.Texture(static _ => plain).Bind(head), Almond(0.033f, 0.0125f, 0.016f).Paint(Hot)
            .Add(Mouth(0.0065f, 0.007f).Paint(ember)).Bind(head));

        MeshSketch Almond(float wide, float high, float deep) =>
            MeshSketch.Sphere(1, 12, 6).Scale(wide, high, deep).Turn(Vector3.UnitZ, 26).Turn(Vector3.UnitY, 24).Move(On(0.042f, 0.104f))
                .Double();

        // Brows like two strokes of a sword, black tears, and a mouth in which something burns.
        MeshSketch Paint() => Stroke(0.0110f, (0.010f, 0.118f), (0.040f, 0.142f), (0.068f, 0.162f))
            .Add(Stroke(0.0090f, (0.040f, 0.092f), (0.044f, 0.058f), (0.036f, 0.012f)))
            .Double().Add(Mouth(0.0105f, 0)).Paint(ink);

        // Used twice on the same path. The ink reaches about 0.0107 before the path; the thinner
        // ember, lifted by 0.007, reaches about 0.0136, and so shows as a bright line within the
        // black one.
        MeshSketch Mouth(float thick, float lift) => Stroke(thick, (0, 0.030f), (0.022f, 0.027f), (0.042f, 0.012f)).Double()
            .Move(0, 0, lift);

        // The points give only x and y; On finds the depth. The radius falls with the square of
        // the way, from 1.02 of the thickness to 0.17, so a stroke stays full for long and ends in
        // a point without closing to zero.
        MeshSketch Stroke(float thick, params (float X, float Y)[] way) =>
            MeshSketch.Tube(Tailor.Curve([.. way.Select(point => On(point.X, point.Y))], 2),
                share => new(thick * (1.02f - 0.85f * share * share)), 6).Smooth(70);

        // Looks along z for the clay's surface at this x and y, with no lift above it. Strokes and
        // eyes therefore follow when the clay is changed.
        Vector3 On(float x, float y) => clay.Above(Chin + new Vector3(x, y, 0.020f), Vector3.UnitZ, 0);
    }

    /// <summary>A devil's mask of bronze, and the glow in its eyes and throat.</summary>
    (MeshSketch Mask, MeshSketch Gaze) Devil(Color bronze)
    {
        var dark = bronze * new Color(0.16f, 0.13f, 0.14f);
        var clay = new Clay(character.Figure.Rig) { Flow = 0.012f };
        Add(dark, new(0, 0.160f, -0.012f), 0.106f, new(0, 0.060f, 0.006f), 0.084f, 0.03f);
        Add(dark, new(0.046f, 0.108f, 0.074f), 0.030f, new(0.072f, 0.118f, 0.052f), 0.028f);

        // Two brows meet in a fold over the nose, and each ends in a tongue at the temple.
        Add(bronze, new(0.010f, 0.126f, 0.124f), 0.018f, new(0.070f, 0.156f, 0.100f), 0.022f, 0.004f);
        // Starts with the point and radius at which the brow before it ends. The two must be
        // changed together, or the brow breaks at the temple.
        Add(bronze, new(0.070f, 0.156f, 0.100f), 0.022f, new(0.134f, 0.222f, 0.050f), 0.004f, 0.008f);
        Add(bronze, new(0, 0.190f, 0.080f), 0.036f, new(0, 0.136f, 0.108f), 0.018f);
        Add(bronze, new(0.012f, 0.160f, 0.118f), 0.008f, new(0.062f, 0.196f, 0.092f), 0.007f, 0.003f);

        // The nose is short and broad, and anger has pushed its skin together.
        Add(bronze, new(0, 0.124f, 0.114f), 0.015f, new(0, 0.078f, 0.142f), 0.020f, 0.006f);
        Add(bronze, new(0.022f, 0.072f, 0.124f), 0.015f, new(0.026f, 0.078f, 0.112f), 0.013f, 0.004f);
        // Three wrinkles, each set further back as the nose slopes: their inner ends lie at z
        // 0.134, 0.1298 and 0.1256.
        foreach (var height in new[] { 0.094f, 0.108f, 0.122f })
            Add(bronze, new(0, height, 0.134f - (height - 0.094f) * 0.3f), 0.0065f, new(0.026f, height + 0.010f, 0.112f), 0.0055f, 0.002f);

        // High cheeks, and folds around the mouth, one outside the other.
        Add(bronze, new(0.052f, 0.080f, 0.096f), 0.023f, new(0.100f, 0.098f, 0.040f), 0.026f, 0.006f);
        Add(bronze, new(0.032f, 0.070f, 0.116f), 0.011f, new(0.076f, 0.026f, 0.086f), 0.012f, 0.003f);
        Add(bronze, new(0.076f, 0.026f, 0.086f), 0.012f, new(0.064f, -0.052f, 0.074f), 0.010f, 0.003f);
        Add(bronze, new(0.070f, 0.062f, 0.084f), 0.009f, new(0.094f, 0.000f, 0.052f), 0.010f, 0.003f);
        Add(bronze, new(0.086f, 0.060f, 0.030f), 0.030f, new(0.064f, -0.040f, 0.046f), 0.030f);

        // Lips drawn back from the teeth, and a chin that ends in a beard of bronze.
        Add(bronze, new(0, 0.050f, 0.120f), 0.012f, new(0.040f, 0.040f, 0.104f), 0.010f, 0.005f);
        // The lips are a chain around the open mouth: each piece shares an end and its radius with
        // a neighbour, down to the lower lip, which meets the last one at (0.040, -0.040). Moving
        // one joint means moving it in both pieces.
        Add(bronze, new(0.040f, 0.040f, 0.104f), 0.010f, new(0.060f, 0.000f, 0.086f), 0.009f, 0.005f);
        Add(bronze, new(0.060f, 0.000f, 0.086f), 0.009f, new(0.040f, -0.040f, 0.092f), 0.010f, 0.005f);
        Add(bronze, new(0, -0.046f, 0.106f), 0.013f, new(0.040f, -0.040f, 0.092f), 0.010f, 0.005f);
        Add(bronze, new(0.014f, -0.070f, 0.088f), 0.028f, new(0, -0.080f, 0.084f), 0.026f);
        // Roots are drawn in to 0.8 of the distance from the middle and tips spread to 1.3, so the
        // points fan out. The outermost goes from x 0.040 to 0.065.
        foreach (var (aside, low) in new[] { (0f, -0.165f), (0.026f, -0.140f), (0.050f, -0.110f) })
            Add(bronze, new(aside * 0.8f, -0.074f, 0.102f - aside * 0.5f), 0.014f, new(aside * 1.3f, low, 0.108f - aside * 0.5f), 0.003f, 0.004f);

        var teeth = new MeshSketch();
        foreach (var (x, upper, lower) in new[]
            { (0.007f, 0.020f, 0.016f), (0.020f, 0.022f, 0.018f), (0.034f, 0.050f, 0.020f), (0.046f, 0.020f, 0.014f) })
        {
            // The rows bend back with the jaw: z is about 0.1096 at the first tooth and 0.093 at
            // the last. The roots of both rows also draw together towards the corner. Only the
            // third tooth is longer than 0.03, which makes it the thicker fang.
            var z = 0.110f - 8 * x * x;
            teeth.Add(Tooth(new(x, 0.040f - 3 * x * x, z), new(0.002f, -upper, 0.004f), upper > 0.03f ? 0.0095f : 0.0070f))
                .Add(Tooth(new(x * 0.95f, -0.038f + 2 * x * x, z - 0.006f), new(0, lower, 0.003f), 0.0068f));
        }
        // A tusk that rises from the corner of the mouth, outwards and up past the lip. The 1.03
        // leaves a radius of 0.0003 at its tip instead of zero.
        teeth.Add(MeshSketch.Tube(Tailor.Curve([Chin + new Vector3(0.046f, -0.040f, 0.078f), Chin + new Vector3(0.066f, -0.012f, 0.118f),
            Chin + new Vector3(0.072f, 0.058f, 0.122f)], 3), static share => new(0.0115f * (1.03f - share * share)), 8));
        // Found once on the clay and used for the hollows and the fire alike, so that they keep
        // one centre.
        var eye = clay.Above(Chin + new Vector3(0.047f, 0.114f, 0.020f), Vector3.UnitZ, 0.002f);
        var hollows = Eyes(0.049f, 0.0235f, 0.0095f).Paint(ink).Texture(static _ => plain);
        var throat = Chin + new Vector3(0, -0.004f, 0.070f);
        // The throat is hottest a little below its middle. Depth does not count: the colour is Hot
        // up to 0.015 from that point, then darkens evenly until 0.048, where it is a dull ember.
        var gaze = Eyes(0.036f, 0.0115f, 0.0155f).Paint(Hot)
            .Add(MeshSketch.Sphere(1, 16, 10).Scale(0.054f, 0.040f, 0.028f).Move(throat).Paint(corner =>
                Color.Lerp(Hot, ember * new Color(0.45f, 0.22f, 0.20f), Math.Clamp(Vector2.Distance(new(corner.Position.X, corner.Position.Y),
                    new(throat.X, throat.Y - 0.008f)) * 30 - 0.45f, 0, 1))));
        var head = character.Figure.Rig["Head"];
        // Alpha is set while the mesh holds only bronze. Teeth and hollows join afterwards and
        // keep theirs, and get one texture point for all corners, so no pattern runs over them.
        var mask = Chase(clay, clay.Skin(11000)).Paint(static corner => corner.Color.WithAlpha(0.10f));
        return (mask.Add(teeth.Double().Paint(ivory).Texture(static _ => plain)).Add(hollows).Bind(head), gaze.Bind(head));

        MeshSketch Eyes(float wide, float high, float deep) =>
            MeshSketch.Sphere(1, 14, 8).Scale(wide, high, deep).Turn(Vector3.UnitZ, 26).Turn(Vector3.UnitY, 24).Move(eye).Double();

        void Add(Color color, Vector3 from, float radius, Vector3 to, float endRadius, float flow = 0.012f) =>
            clay.Add("Head", color, Chin + from, radius, Chin + to, endRadius, flow: flow);
    }

    MeshSketch Helmet()
    {
        var middle = Chin + new Vector3(0, 0.18f, -0.01f);
        (float Height, float Radius)[] bowl = [(0.150f, 0.124f), (0.215f, 0.122f), (0.280f, 0.092f), (0.318f, 0.040f), (0.330f, 0.004f)];
        var helmet = Armourer.Forge(look.Metal, middle, 16, 7, (u, v) =>
        {
            // At u = 0 the cosine is 1 and the point lies at the back, at u = 0.5 on the brow. The
            // ridge follows the middle line at both; it widens the rim at the bottom and passes
            // over into height towards the top.
            var ((height, radius), (sin, cos)) = (Profile(bowl, v), MathF.SinCos(u * MathF.Tau));
            var ridge = 0.014f * Near(MathF.Abs(cos), 1, 0.15f);
            return Chin + new Vector3(sin * radius * 0.96f, height + ridge * v, -0.014f - cos * (radius + ridge * (1 - v)));
        }, isRing: true);
        foreach (var row in new[] { 2, 1, 0 })
            helmet.Add(Armourer.Forge(row == 1 ? look.Metal : look.Lacquer, middle, 12, 1, (u, v) =>
            {
                // A row is centred on the nape and open before the face: the lowest spans 100
                // degrees to each side, the highest 112.
                var (sin, cos) = MathF.SinCos((2 * u - 1) * (112 - 6 * row) / 180 * MathF.PI);
                // Rows flare downwards and overlap like tiles. The middle row's top edge is at
                // height 0.128 with width 0.152; there the row above is already 0.159 wide, and so
                // covers it from outside.
                var wide = 0.126f + 0.026f * row + 0.050f * (1 - v);
                return Chin + new Vector3(sin * wide, 0.104f - 0.046f * row + 0.070f * v, -0.004f - cos * wide * 0.95f);
            }));
        helmet.Add(Armourer.Forge(look.Metal, middle, 10, 2, (u, v) =>
        {
            // The brow plate reaches 1.30 radians, about 74 degrees, to each side of the face. In
            // the middle its lower edge dips to 0.160 and its upper one rises to 0.258.
            var (sin, cos) = MathF.SinCos((2 * u - 1) * 1.30f);
            var wide = 0.148f - 0.024f * v;
            return Chin + new Vector3(sin * wide * 0.94f, 0.178f + 0.050f * v + 0.030f * cos * v - 0.018f * cos * (1 - v), cos * wide - 0.006f);
        }));

        // A crest of three flames stands on the brow.
        foreach (var (lean, high) in new[] { (0f, 0.150f), (0.55f, 0.105f), (-0.55f, 0.105f) })
        {
            var (root, way) = (Chin + new Vector3(0.012f * lean, 0.205f, 0.136f), new Vector3(lean, 1, 0.10f));
            // Changing only the sideways share bends the flame: a leaning one of height 0.105 is
            // about 0.048 aside at three quarters of its height, but 0.043 at its tip, so it curls
            // back.
            Vector3[] flame = [root, root + way * high * 0.4f, root + (way with { X = 1.1f * lean }) * high * 0.75f,
                root + (way with { X = 0.75f * lean }) * high];
            // The product makes the shape of a flame: about half the width at the root, 0.86 at
            // two fifths of the way, and 0.05 at the tip.
            helmet.Add(MeshSketch.Tube(Tailor.Curve(flame, 3), static share => new Vector2(0.022f, 0.008f) * (0.5f + 2.2f * share) * (1.02f - share),
                6, up: Vector3.UnitZ).Wear(Pattern.Metal, look.Trim));
        }
        return helmet.Bind(character.Figure.Rig["Head"]);
    }
}
