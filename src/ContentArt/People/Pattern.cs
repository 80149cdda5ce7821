using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>The fields of the one picture that all parts of a people are painted with; vertex colours dye them.</summary>
enum Pattern
{
    Plain, Weave, Brocade, Hem, Plates, Leather, Metal, Hair, Straw, Wood, Fur, Jade,
}

/// <summary>Where each pattern and each face lies in the picture.</summary>
static class PatternExtensions
{
    public const int PictureSize = 1024;
    public const int FaceWidth = 320, FaceHeight = 420;
    public const int Width = 256, Height = 200;

    /// <summary>Pixels at a field's edge that no triangle uses, so that neighbours do not bleed in from afar.</summary>
    const float Margin = 6;

    public static (int X, int Y) Corner(this Pattern pattern) =>
        ((int)pattern % 4 * Width, FaceHeight + (int)pattern / 4 * Height);

    /// <summary>Dyes a sketch and lays its texture places, 0 to 1, into a pattern's field.</summary>
    public static MeshSketch Wear(this MeshSketch sketch, Pattern pattern, Engine.Color dye)
    {
        var (x, y) = pattern.Corner();
        return sketch.Paint(dye).Texture(corner => new Vector2(
            x + Margin + Math.Clamp(corner.TexCoord.X, 0, 1) * (Width - 2 * Margin),
            y + Margin + Math.Clamp(corner.TexCoord.Y, 0, 1) * (Height - 2 * Margin)) / PictureSize);
    }
}
