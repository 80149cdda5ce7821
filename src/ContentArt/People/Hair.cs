using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>The seven ways to wear one's hair. All grow from the same hairline; what is tied up or hangs down differs.</summary>
sealed class Hair(Figure figure, Head head)
{
    static readonly Color[] colors =
        [.. new[] { "2A211E", "231D1F", "3A2A22", "2B2422", "1F1C20", "4A3528", "6E6660" }.Select(Dyes.Hex)];

    readonly (int Head, int Upper, int Lower) bones = (figure.Rig["Head"], figure.Rig["Hair 1"], figure.Rig["Hair 2"]);

    public static Color ColorOf(int style) => colors[style - 1];

    public MeshSketch Make(int style, Dyes dyes)
    {
        var ribbon = new MeshSketch();
        var hair = Scalp(style is 3 or 6 ? 0.014f : 0.010f);
        var isWoman = figure.IsWoman;
        switch (style)
        {
            case 1:                                                  // a knot on the crown; women wear two
                if (isWoman) hair.Add(Knot(0.92f, 62, 0.034f)).Add(Knot(0.92f, 298, 0.034f)).Add(Locks(0.20f));
                else hair.Add(Knot(1, 0, 0.034f)).Add(Locks(0.05f));
                ribbon = isWoman ? Tie(0.90f, 62, 0.024f).Double() : Tie(0.985f, 0, 0.022f);
                break;
            case 2:                                                  // half tied, the rest falls down the back
                hair.Add(Fall(0.085f, 0.50f)).Add(Knot(0.93f, 0, 0.027f)).Add(Locks(isWoman ? 0.24f : 0.14f));
                ribbon = Tie(0.92f, 0, 0.020f);
                break;
            case 3:                                                  // a tail high on the back of the head
                hair.Add(Tail(0.86f, 0.46f, 0.036f)).Add(Locks(0.10f));
                ribbon = Tie(0.86f, 0, 0.026f);
                break;
            case 4:                                                  // pinned up with a crown
                hair.Add(Knot(0.97f, 0, isWoman ? 0.046f : 0.032f));
                if (isWoman) hair.Add(Knot(0.80f, 0, 0.040f)).Add(Locks(0.22f));
                ribbon = Pin(0.99f);
                break;
            case 5:                                                  // loose and long
                hair.Add(Fall(0.098f, 0.62f)).Add(Locks(0.28f));
                break;
            case 6:                                                  // rough and short; women wear a braid over the shoulder
                if (isWoman) hair.Add(Braid());
                else hair.Add(Spikes());
                break;
            default:                                                 // old masters' white hair, tied low
                hair.Add(Tail(0.40f, 0.36f, 0.030f)).Add(Knot(0.98f, 0, 0.028f)).Add(Locks(0.18f));
                ribbon = Tie(0.97f, 0, 0.022f);
                break;
        }
        return hair.Wear(Pattern.Hair, ColorOf(style)).Paint(Gloss).Add(ribbon);

        MeshSketch Tie(float height, float degrees, float radius) =>
            MeshSketch.Cylinder(radius, 0.012f, 7).Move(0, -0.006f, 0).Transform(Upright(height, degrees, 0.014f))
                .Bind(bones.Head).Wear(Pattern.Weave, dyes.Tribe);

        MeshSketch Pin(float height) => MeshSketch.Lathe([new(0.030f, 0), new(0.024f, 0.014f), new(0.033f, 0.040f)], 7)
            .Add(MeshSketch.Tube([new(-0.085f, 0.020f, 0), new(0.085f, 0.020f, 0)], 0.0035f, 4))
            .Transform(Upright(height, 0, 0.004f)).Bind(bones.Head).Wear(Pattern.Metal, dyes[Dye.Gold]);
    }

    /// <summary>Well kept hair shines where it bends away from the sky.</summary>
    static Color Gloss(Corner corner)
    {
        var bend = (corner.Normal.Y - 0.42f) / 0.20f;
        var shine = 1 + 0.9f * MathF.Exp(-bend * bend);
        return new(corner.Color.R * shine, corner.Color.G * shine, corner.Color.B * shine);
    }

    /// <summary>How far down the hair grows, as a share of the head, at degrees from the back of the head.</summary>
    static float Hairline(float degrees)
    {
        var side = 180 - MathF.Abs(degrees - 180);
        ReadOnlySpan<(float Degrees, float Height)> line = [(0, 0.14f), (40, 0.18f), (66, 0.36f), (80, 0.56f), (92, 0.53f), (102, 0.43f),
            (108, 0.50f), (118, 0.66f), (132, 0.775f), (150, 0.825f), (168, 0.825f), (180, 0.805f)];
        for (var i = 1; i < line.Length; i++)
            if (side <= line[i].Degrees)
                return line[i - 1].Height
                    + (side - line[i - 1].Degrees) / (line[i].Degrees - line[i - 1].Degrees) * (line[i].Height - line[i - 1].Height);
        return line[^1].Height;
    }

    /// <summary>The hair that lies on the skull, combed back from a hairline that it leaves without an edge.</summary>
    MeshSketch Scalp(float thick)
    {
        float[] half = [24, 48, 70, 86, 98, 105, 114, 126, 140, 154, 168];
        float[] columns = [0, .. half, 180, .. half.Reverse().Select(degrees => 360 - degrees)];
        var rings = new List<Vector3[]>();
        foreach (var (share, above) in new[] { (0f, -0.05f), (0.05f, 0.55f), (0.20f, 0.95f), (0.46f, 1.1f), (0.70f, 1.2f), (0.87f, 1.2f),
            (0.96f, 1.2f), (1f, 1.2f) })
            rings.Add([.. columns.Select((degrees, column) =>
            {
                var from = Hairline(degrees);
                var strand = (column & 1) * 0.0016f * share * (1 - share) * 4;
                var front = Math.Clamp(-MathF.Cos(degrees * MathF.PI / 180), 0, 1) * (1 - share);
                return head.Skull(from + (1 - from) * share, degrees, thick * above * (1 - 0.5f * front) + strand);
            })]);
        return MeshSketch.Loft(rings, startCap: false).Smooth(85).Bind(bones.Head);
    }

    /// <summary>Stands things upright on a place of the skull.</summary>
    Matrix4x4 Upright(float height, float degrees, float above)
    {
        var place = head.Skull(height, degrees, above);
        var up = Vector3.Normalize(place - head.Chin - new Vector3(0, 0.12f, 0));
        var turn = Geometry.Look(Vector3.Cross(up, Vector3.UnitX), up);
        return Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(place);
    }

    MeshSketch Knot(float height, float degrees, float radius) => MeshSketch.Sphere(radius, 8, 5).Scale(1, 0.9f, 1)
        .Move(0, radius * 0.62f, 0)
        .Transform(Upright(height, degrees, 0.010f)).Bind(bones.Head);

    /// <summary>Two strands that part over the forehead and fall before the ears.</summary>
    MeshSketch Locks(float length)
    {
        var temple = head.Skull(0.48f, 250, 0.011f);
        Vector3[] path = [head.Skull(0.88f, 187, 0.004f), head.Skull(0.83f, 209, 0.008f), head.Skull(0.70f, 234, 0.010f), temple,
            temple + new Vector3(0.004f, -0.5f * length, 0.006f), temple + new Vector3(-0.003f, -length, 0.012f)];
        return MeshSketch.Tube(Tailor.Curve(path, 2),
            share => new Vector2(0.013f, 0.0035f) * (share < 0.5f ? 0.55f + 0.9f * share : 1.9f * (1.02f - share)), 4, up: Vector3.UnitZ)
            .Smooth(85).Double().Bind(bones.Head);
    }

    /// <summary>Hair that falls down the back as one sheet.</summary>
    MeshSketch Fall(float wide, float length)
    {
        var root = head.Skull(0.45f, 0, -0.012f);
        return Swinging(MeshSketch.Tube(Tailor.Curve([root + new Vector3(0, 0.07f, 0.022f), root + new Vector3(0, -0.01f, 0.002f),
            root + new Vector3(0, -0.16f, -0.022f), root + new Vector3(0, -0.62f * length, -0.046f),
            root + new Vector3(0, -length, -0.044f)], 2),
            share => new(wide * (share < 0.25f ? 0.62f + 0.9f * share : 0.86f - 0.50f * (share - 0.25f) * (share - 0.25f) / 0.56f),
                0.030f * (1 - 0.78f * share)), 10, up: Vector3.UnitZ).Smooth(85));
    }

    MeshSketch Tail(float height, float length, float thick)
    {
        var root = head.Skull(height, 0, 0);
        return Swinging(MeshSketch.Tube(Tailor.Curve([root, root + new Vector3(0, 0.022f, -0.045f),
            root + new Vector3(0, -0.08f, -0.085f), root + new Vector3(0, -0.6f * length, -0.090f),
            root + new Vector3(0, -length, -0.075f)], 2),
            share => new(thick * (share < 0.1f ? 0.55f + 4 * share : 1.08f * MathF.Pow(1.02f - share, 0.7f))), 7).Smooth(85));
    }

    MeshSketch Braid()
    {
        var root = head.Skull(0.25f, 320, -0.004f);
        Vector3[] path = [root, root + new Vector3(0.030f, -0.09f, 0.030f), root + new Vector3(0.022f, -0.17f, 0.135f),
            root + new Vector3(0.014f, -0.28f, 0.185f), root + new Vector3(0.012f, -0.40f, 0.185f)];
        return MeshSketch.Tube(Tailor.Curve(path, 3),
            share => new(0.021f * (1 - 0.55f * share) * (1 + 0.22f * MathF.Sin(share * 44))), 5)
            .Bind(point => BoneShares.Between(bones.Head, figure.Rig["Chest"], (root.Y - point.Y) / 0.14f));
    }

    MeshSketch Spikes()
    {
        var spikes = new MeshSketch();
        foreach (var (height, degrees, length) in new[] { (0.86f, 20f, 0.075f), (0.86f, 340f, 0.070f),
            (0.62f, 0f, 0.070f), (0.97f, 200f, 0.060f), (0.93f, 150f, 0.055f), (0.74f, 70f, 0.055f),
            (0.74f, 290f, 0.055f), (0.35f, 25f, 0.060f), (0.35f, 335f, 0.060f) })
            spikes.Add(MeshSketch.Cone(0.034f, length, 5).Turn(Vector3.UnitX, -28).Transform(Upright(height, degrees, -0.004f)));
        return spikes.Bind(bones.Head);
    }

    MeshSketch Swinging(MeshSketch hair)
    {
        var (upper, lower) = (figure.Rig.Joint("Hair 1").Y, figure.Rig.Joint("Hair 2").Y);
        return hair.Bind(point => point.Y > upper ? BoneShares.Of(bones.Head)
            : point.Y > lower ? BoneShares.Between(bones.Upper, bones.Lower,
                0.5f * (upper - point.Y) / (upper - lower)) : BoneShares.Between(bones.Upper, bones.Lower,
                0.5f + (lower - point.Y) * 4));
    }
}
