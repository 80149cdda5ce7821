using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>The dyes of clothes; the colours of the first four depend on who wears them.</summary>
enum Dye
{
    Tribe, Deep, Light, Accent,
    White, Hemp, Black, Leather, Fur, Steel, Iron, Gold, Jade, Straw, Wood, Red, Indigo,
}

/// <summary>The cloth colours of one people.</summary>
sealed record Dyes(Color Tribe, Color Deep, Color Light, Color Accent)
{
    public const int Outcasts = 4;

    /// <summary>The colour into which silk runs out at sleeves and hem.</summary>
    public Color Dip { get; init; } = Tribe;

    public static Dyes Of(int tribe) => tribe switch
    {
        1 => new(Hex("4579BC"), Hex("35588F"), Hex("A9CBEC"), Hex("C9A24E")) { Dip = Hex("2E6FC4") },
        2 => new(Hex("7A57AC"), Hex("5A427F"), Hex("B9A4DC"), Hex("DDA9C4")) { Dip = Hex("C585C4") },
        3 => new(Hex("AC3C31"), Hex("80332E"), Hex("DDBFAE"), Hex("B98A3E")) { Dip = Hex("D8702C") },
        _ => new(Hex("7A6A58"), Hex("41382F"), Hex("B5A68F"), Hex("7F8A5C")),
    };

    public Color this[Dye dye] => dye switch
    {
        Dye.Tribe => Tribe,
        Dye.Deep => Deep,
        Dye.Light => Light,
        Dye.Accent => Accent,
        Dye.White => Hex("F6F5F4"),
        Dye.Hemp => Hex("B7A27E"),
        Dye.Black => Color.Lerp(Hex("4A4443"), Deep, 0.30f),                  // black and leather have a little of the people's own colour
        Dye.Leather => Color.Lerp(Hex("6A4630"), Deep, 0.35f),
        Dye.Fur => Hex("A87E58"),
        Dye.Steel => Hex("C3CBD2"),
        Dye.Iron => Hex("757C83"),
        Dye.Gold => Hex("D3A548"),
        Dye.Jade => Hex("7DB894"),
        Dye.Straw => Hex("CDAE6C"),
        Dye.Wood => Hex("6E4A32"),
        Dye.Red => Hex("A03A2E"),
        Dye.Indigo => Hex("3A4A86"),
        _ => throw new ArgumentOutOfRangeException(nameof(dye)),
    };

    public static Color Hex(string text) =>
        Color.TryParse(text, out var color) ? color : throw new ArgumentException($"\"{text}\" is no colour");
}
