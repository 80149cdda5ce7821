using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>
/// The seven ways to wear one's hair. All grow from the same hairline; what is tied up or hangs down differs. The first one shows which
/// people somebody is of.
/// </summary>
sealed partial class Hair(Figure figure, Head head)
{
    /// <summary>The colours of hair for each people: black and brown by the lakes, blue in the marsh, red at the forges.</summary>
    static readonly Color[][] colors =
    [
        Dyed("1C1B22", "211D20", "3A2822", "2A2224", "242126", "32261F", "DCD8D2"),
        Dyed("2B2530", "322B36", "46364A", "3A3038", "2C282E", "5A4E5E", "D6D3DC"),
        Dyed("43231A", "33251F", "54301F", "40261D", "30262A", "4A2C20", "E2D6C6"),
    ];

    readonly (int Head, int Upper, int Lower, int Front) bones =
        (figure.Rig["Head"], figure.Rig["Hair 1"], figure.Rig["Hair 2"], figure.Rig["Locks"]);

    /// <summary>The hair's colour of each style, from the first one on; beards have it too.</summary>
    public static IReadOnlyList<Color> Colors(int tribe) => colors[tribe - 1];

    static Color[] Dyed(params string[] dyes) => [.. dyes.Select(Dyes.Hex)];

    /// <summary>The hair's colour; null for the style's own.</summary>
    public Color? Color { get; init; }

    /// <summary>Whether a band holds the young hero's knot instead of a crown, as working people wear it.</summary>
    public bool IsHumble { get; init; }

    public MeshSketch Make(int style, Dyes dyes) => figure.IsWoman ? OfWoman(style, dyes) : OfMan(style, dyes);

    /// <summary>The hair under a crown that is headwear of its own: half of it tied, the rest long.</summary>
    public MeshSketch Crowned() => Colored(2, Held(figure.IsWoman ? Loose(0.60f, tied: Gathered)
        : Combed(0.93f, 0, 0.017f).Add(Sideburns()).Add(Fall(0.41f)), static degrees =>
        Band(degrees) + 0.035f, pressed: figure.IsWoman ? 0.52f : 0.12f)
        .Add(Bangs(0, figure.IsWoman ? 0.10f : 0.06f)).Add(figure.IsWoman ? Feathers(0, open: 12, top: 0.755f) : new())
        .Add(Knot(0.94f, 0, 0.030f)));

    MeshSketch OfMan(int style, Dyes dyes) => style switch
    {
        1 when head.Tribe == 2 => Tossed(dyes),
        1 when head.Tribe == 3 => Blazing(dyes),
        // A high knot in a small crown, and long hair below it.
        1 => Colored(1, Combed(0.9995f, 0, 0.016f).Add(Sideburns()).Add(Fall(0.43f)).Add(Knot(0.9995f, 0, 0.031f)).Add(Bangs(0.022f, 0.11f)))
            .Add(IsHumble ? Tie(0.9995f, 0, 0.030f, dyes) : Crown(0.9995f, dyes, size: 1.4f)).Add(Ribbons(0.985f, 0.30f, 0.095f, dyes)),
        // Half tied under a small crown, the rest falls down the back.
        2 => Colored(2, Combed(0.90f, 0, 0.015f).Add(Sideburns()).Add(Fall(0.41f)).Add(Knot(0.93f, 0, 0.030f)).Add(Bangs(0.014f, 0.05f)))
            .Add(Crown(0.925f, dyes)).Add(Bow(dyes)),
        // A tail high on the back of the head, and two strands that escaped it.
        3 => Colored(3, Combed(0.86f, 0, 0.015f).Add(Sideburns()).Add(Tail(0.86f, 0.52f, 0.034f)).Add(Fringe(0.86f)))
            .Add(Ring(0.86f, dyes)).Add(Ribbons(0.85f, 0.28f, 0.105f, dyes)),
        // Every hair in its place under a golden pin.
        4 => Colored(4, Combed(0.95f, 0, 0.014f).Add(Sideburns()).Add(Knot(0.97f, 0, 0.031f))).Add(Crown(0.965f, dyes)),
        // Loose and long.
        5 => Colored(5, Loose(0.42f).Add(Forelocks(0.14f))),
        // Rough and short, as a whorl lets it grow.
        6 => Colored(6, Cropped()),
        // An old master's white hair, half of it tied.
        _ => Colored(7, Combed(0.93f, 0, 0.014f).Add(Sideburns()).Add(Fall(0.39f)).Add(Knot(0.95f, 0, 0.030f)).Add(Forelocks(0.10f, 0.8f)))
            .Add(Tie(0.935f, 0, 0.023f, dyes)).Add(Bow(dyes)),
    };

    MeshSketch OfWoman(int style, Dyes dyes) => style switch
    {
        1 when head.Tribe == 2 => Swept(0.46f).Add(Blossom(0.72f, 268, dyes)),
        1 when head.Tribe == 3 => Blazing(dyes),
        // Two loops, and long hair below them.
        1 => Colored(1, Loose(0.46f, parting: 15).Add(Loop(0.95f, 48, 0.100f, 26, facing: 66).Double()).Add(Crescent(15)).Add(Feathers(15, 12)))
            .Add(Blossom(0.800f, 231, dyes, size: 1.3f)),
        // Half tied, the rest falls down the back.
        2 => Colored(2, Combed(0.92f, 0, 0.017f).Add(Fall(0.43f)).Add(Loop(0.95f, 12, 0.046f, 14).Double()).Add(Curtain(0)).Add(Feathers(0, 15)))
            .Add(Crown(0.93f, dyes)).Add(Bow(dyes)),
        // A tail high on the back of the head.
        3 => Colored(3, Combed(0.88f, 0, 0.016f).Add(Tail(0.88f, 0.58f, 0.034f)).Add(Curtain(20)).Add(Feathers(20)).Add(Forelocks(0.10f)))
            .Add(Ring(0.88f, dyes)).Add(Ribbons(0.87f, 0.30f, 0.105f, dyes)),
        // A cloud of hair under a golden comb.
        4 => Colored(4, Combed(0.95f, 0, 0.030f).Add(Knot(0.93f, 0, 0.046f)).Add(Loop(0.97f, 40, 0.060f, 26).Double()).Add(Temples())
            .Add(Feathers(-24, 20)).Add(Forelocks(0.05f))).Add(Crown(0.99f, dyes)).Add(Blossom(0.80f, 300, dyes)),
        // Loose, with a blossom behind the ear.
        5 => Colored(5, Loose(0.45f, parting: -18).Add(Curtain(-18)).Add(Feathers(-18)).Add(Forelocks(0.13f))).Add(Blossom(0.70f, 262, dyes)),
        // A braid over the shoulder.
        6 => Colored(6, Parted().Add(Braid()).Add(Curtain(8)).Add(Feathers(8)).Add(Forelocks(0.05f))),
        // Silver hair of an old woman.
        _ => Colored(7, Loose(0.43f).Add(Knot(0.95f, 0, 0.030f)).Add(Curtain(0)).Add(Feathers(0, 15)).Add(Forelocks(0.12f))).Add(Crown(0.935f, dyes)),
    };

    /// <summary>The hair under a hat: it lies flat, and is tied in the nape.</summary>
    public MeshSketch Covered(bool isLong) => isLong ? Colored(5, Scalp(0.008f).Add(Fall(0.39f, from: 0.60f)).Add(Forelocks(0.10f)))
        : Colored(4, Scalp(0.008f));

    MeshSketch Colored(int style, MeshSketch hair) => Strand.Dye(hair, Color ?? Colors(head.Tribe)[style - 1], Middle);
}
