using Vantor.Engine;
using static Vantor.ContentArt.People.Dyes;

namespace Vantor.ContentArt.Creatures;

enum Marks { None, Stripes, Dapples, Blaze, Plates, Skull }

/// <summary>The colours of fur, skin and horn.</summary>
sealed record Coat
{
    public Color Back = Hex("3C4149"), Side = Hex("777B80"), Belly = Hex("D3CDBF"), Feet = Hex("A9A498"),
        Hair = Hex("8C9096"), Tip = Hex("3C4149");
    /// <summary>The face, where it is not like the sides.</summary>
    public Color? Mask;

    public Color Nose = Hex("1B1818"), Eye = Hex("E8A531"), Mouth = Hex("7A2A28"), Claw = Hex("2B2624");

    /// <summary>The colours of antlers, from the root to the tips.</summary>
    public Color Horn = Hex("5B4733"), HornTip = Hex("C9B68C");

    public Hide Hide;
    public Marks Marks;
    public Color Mark = Hex("2B2E34");
}
