namespace Vantor.Engine;

/// <summary>A letter as a font draws it, with its width as a share of the font size.</summary>
/// <param name="index">The font's own number of the picture; 0 stands for letters that it does not have.</param>
sealed class Glyph(FontFace face, int letter, ushort index, float advance)
{
    public FontFace Face => face;
    public int Letter => letter;
    public ushort Index => index;
    public float Advance => advance;
}
