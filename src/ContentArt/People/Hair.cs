using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>The seven ways to wear one's hair. All grow from the same hairline; what is tied up or hangs down differs.</summary>
sealed partial class Hair(Figure figure, Head head)
{
    static readonly Color[] colors =
        [.. new[] { "46363A", "30323F", "6A4630", "3E3036", "2A2C38", "824E32", "DCD8D2" }.Select(Dyes.Hex)];

    readonly (int Head, int Upper, int Lower, int Front) bones = (figure.Rig["Head"], figure.Rig["Hair 1"], figure.Rig["Hair 2"], figure.Rig["Locks"]);

    /// <summary>The colour of each way to wear it, from the first one on; beards have it too.</summary>
    public static IReadOnlyList<Color> Colors => colors;

    /// <summary>What colour it has instead of the style's own.</summary>
    public Color? Color { get; init; }

    public MeshSketch Make(int style, Dyes dyes) => figure.IsWoman ? OfWoman(style, dyes) : OfMan(style, dyes);

    MeshSketch OfMan(int style, Dyes dyes) => style switch
    {
        // A knot on the crown, and two strands that escaped it.
        1 => Colored(1, Combed(0.95f, 15).Add(Knot(0.97f, 15, 0.031f)).Add(Strands(34, 0.05f, 0.009f)).Add(Wisps())).Add(Tie(0.955f, 15, 0.024f, dyes)),
        // Half tied, the rest falls down the back.
        2 => Colored(2, Combed(0.90f, 0).Add(Fall(0.080f, 0.50f)).Add(Knot(0.92f, 0, 0.026f)).Add(Strands(27, 0.21f, 0.015f)))
            .Add(Tie(0.905f, 0, 0.021f, dyes)),
        // A tail high on the back of the head, and a fringe that the wind has parted.
        3 => Colored(3, Combed(0.86f, 0).Add(Tail(0.86f, 0.46f, 0.036f)).Add(Fringe(0.62f)).Add(Strands(30, 0.06f, 0.013f))).Add(Tie(0.86f, 0, 0.028f, dyes)),
        // Every hair in its place under a golden pin.
        4 => Colored(4, Combed(0.97f, 10).Add(Knot(0.985f, 10, 0.027f)).Add(Wisps())).Add(Pin(0.985f, 10, dyes)),
        // Loose and long.
        5 => Colored(5, Parted().Add(Fall(0.094f, 0.60f)).Add(Strands(26, 0.26f, 0.017f)).Add(Strands(40, 0.20f, 0.016f))),
        // Rough and short.
        6 => Colored(6, Combed(0.90f, 0).Add(Tufts()).Add(Fringe(0.66f))),
        // An old master's white hair, tied low.
        _ => Colored(7, Combed(0.93f, 0).Add(Tail(0.45f, 0.40f, 0.030f)).Add(Knot(0.95f, 0, 0.026f)).Add(Strands(28, 0.22f, 0.014f))).Add(Tie(0.935f, 0, 0.021f, dyes)),
    };

    MeshSketch OfWoman(int style, Dyes dyes) => style switch
    {
        1 => Colored(1, Parted().Add(Knot(0.90f, 62, 0.036f).Double()).Add(Fringe(0.60f)).Add(Strands(36, 0.20f, 0.014f))).Add(Tie(0.885f, 62, 0.027f, dyes).Double()),
        2 => Colored(2, Parted().Add(Fall(0.084f, 0.50f)).Add(Knot(0.92f, 0, 0.030f)).Add(Strands(27, 0.24f, 0.016f)))
            .Add(Tie(0.905f, 0, 0.023f, dyes)),
        3 => Colored(3, Combed(0.88f, 0).Add(Tail(0.88f, 0.50f, 0.036f)).Add(Fringe(0.60f)).Add(Strands(34, 0.15f, 0.014f))).Add(Tie(0.88f, 0, 0.028f, dyes)),
        4 => Colored(4, Combed(0.96f, 0).Add(Knot(0.95f, 0, 0.046f)).Add(Knot(0.80f, 30, 0.036f).Double()).Add(Strands(34, 0.18f, 0.012f)).Add(Wisps())).Add(Pin(0.985f, 0, dyes)),
        5 => Colored(5, Parted().Add(Fall(0.096f, 0.62f)).Add(Strands(26, 0.27f, 0.018f)).Add(Strands(40, 0.24f, 0.017f))),
        6 => Colored(6, Parted().Add(Braid()).Add(Fringe(0.60f)).Add(Strands(36, 0.10f, 0.014f))),
        _ => Colored(7, Parted().Add(Tail(0.45f, 0.44f, 0.032f)).Add(Knot(0.95f, 0, 0.026f)).Add(Strands(28, 0.22f, 0.016f)))
            .Add(Tie(0.935f, 0, 0.021f, dyes)),
    };

    /// <summary>What a hat leaves to be seen: it lies flat, and is tied in the nape.</summary>
    public MeshSketch Covered(bool isLong) => isLong ? Colored(5, Scalp(0.008f).Add(Tail(0.30f, 0.38f, 0.030f)).Add(Temple(0.16f, 0.013f)))
        : Colored(4, Scalp(0.008f).Add(Temple(0.05f, 0.010f)));

    MeshSketch Colored(int style, MeshSketch hair) => Strand.Dye(hair, Color ?? colors[style - 1]);

    MeshSketch Knot(float height, float degrees, float radius)
    {
        var knot = MeshSketch.Sphere(radius, 9, 5).Scale(1, 0.9f, 1);
        // It is wound: a bulge runs around it like the thread of a screw.
        knot.Bend(point => point * (1 + 0.07f * MathF.Sin(2 * MathF.Atan2(point.X, point.Z) + point.Y / radius * 4)));
        return knot.Smooth(85).Move(0, radius * 0.62f, 0).Transform(Upright(height, degrees, 0.010f)).Bind(bones.Head);
    }

    MeshSketch Tie(float height, float degrees, float radius, Dyes dyes) =>
        MeshSketch.Cylinder(radius, 0.012f, 9).Move(0, -0.004f, 0).Transform(Upright(height, degrees, 0.014f))
            .Bind(bones.Head).Wear(Pattern.Weave, dyes.Tribe);

    MeshSketch Pin(float height, float degrees, Dyes dyes) => MeshSketch.Lathe([new(0.029f, 0), new(0.024f, 0.014f), new(0.032f, 0.038f)], 9)
        .Add(MeshSketch.Tube([new(-0.085f, 0.020f, 0), new(0.085f, 0.020f, 0)], 0.0035f, 4))
        .Transform(Upright(height, degrees, 0.008f)).Bind(bones.Head).Wear(Pattern.Metal, dyes[Dye.Gold]);

    /// <summary>Stands things upright on a place of the skull.</summary>
    Matrix4x4 Upright(float height, float degrees, float above)
    {
        var place = head.Skull(height, degrees, above);
        var up = Vector3.Normalize(place - head.Chin - new Vector3(0, 0.12f, 0));
        var turn = Geometry.Look(Vector3.Cross(up, Vector3.UnitX), up);
        return Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(place);
    }
}
