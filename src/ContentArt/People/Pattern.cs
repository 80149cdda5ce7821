using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>
/// The fields of the one picture that all parts of a people are painted with; vertex colours dye them. Those from
/// <see cref="Bodice"/> on are made for one piece each: clothes with their folds, then parts of armour and weapons.
/// </summary>
enum Pattern
{
    Plain, Weave, Brocade, Hem, Plates, Leather, Metal, Hair, Straw, Wood, Fur, Jade,
    Bodice, Sleeve, Skirt, Trousers, RichBodice, RichSleeve, RichSkirt, Sash,
    Lames, Bracer, Grip, Blade,
}

/// <summary>Where each pattern and each face lies in the picture.</summary>
static class PatternExtensions
{
    public const int PictureWidth = 1024, PictureHeight = 1792;
    public const int FaceWidth = 320, FaceHeight = 420;
    public const int Width = 256;

    public static readonly Vector2 PictureSize = new(PictureWidth, PictureHeight);

    /// <summary>Pixels at a field's edge that no triangle uses, so that neighbours do not bleed in from afar.</summary>
    const float Margin = 6;

    const int Columns = PictureWidth / Width, LowHeight = 200, PieceHeight = 256;

    public static int Height(this Pattern pattern) => pattern < Pattern.Bodice ? LowHeight : PieceHeight;

    public static (int X, int Y) Corner(this Pattern pattern)
    {
        var row = (int)pattern / Columns;
        var pieces = (int)Pattern.Bodice / Columns;
        return ((int)pattern % Columns * Width, FaceHeight + Math.Min(row, pieces) * LowHeight + Math.Max(row - pieces, 0) * PieceHeight);
    }

    /// <summary>Dyes a sketch and lays its texture places, 0 to 1, into a pattern's field.</summary>
    public static MeshSketch Wear(this MeshSketch sketch, Pattern pattern, Engine.Color dye)
    {
        var (x, y) = pattern.Corner();
        var height = pattern.Height();
        return sketch.Paint(dye).Texture(corner => new Vector2(
            x + Margin + Math.Clamp(corner.TexCoord.X, 0, 1) * (Width - 2 * Margin),
            y + Margin + Math.Clamp(corner.TexCoord.Y, 0, 1) * (height - 2 * Margin)) / PictureSize);
    }
}
