using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>
/// The fields of the one picture that all parts of a people are painted with; vertex colours dye them. Those from
/// <see cref="Bodice"/> on are made for one piece each: clothes with their folds, then parts of armour and weapons. What
/// <see cref="Embroidery"/> sews onto them keeps its own colours.
/// </summary>
enum Pattern
{
    Plain, Weave, Brocade, Grip, Plates, Leather, Metal, Hair, Straw, Wood, Fur, Jade,
    Bodice, Sleeve, Skirt, Trousers, RichBodice, RichSleeve, RichSkirt, Sash,
    Lames, Bracer, Blade, Vest,
    Hem, Strands,
    Mantle, Panel, Train,
    Girdle,
}

/// <summary>The places of patterns and faces in the picture.</summary>
static class PatternExtensions
{
    public const int PictureWidth = 1024, PictureHeight = 2896;
    public const int Faces = 3, FaceWidth = 320, FaceHeight = 420;

    public static readonly Vector2 PictureSize = new(PictureWidth, PictureHeight);

    static readonly Pattern[] all = Enum.GetValues<Pattern>();

    /// <summary>Pixels at a field's edge that no triangle uses, so that neighbours do not bleed in from afar.</summary>
    const float Margin = 6;

    /// <summary>
    /// The corner and the size of a pattern's field, in pixels. Breast and sleeves are seen from nearest, so their embroidery is painted twice as
    /// finely.
    /// </summary>
    public static (int X, int Y, int Width, int Height) Field(this Pattern pattern)
    {
        const int Columns = 4, Width = PictureWidth / Columns, Low = 200, High = 256;
        const int Pieces = FaceHeight + (int)Pattern.Bodice / Columns * Low, Hems = Pieces + (Pattern.Hem - Pattern.Bodice) / Columns * High,
            Mantles = Hems + 84, Long = 2 * High, Ornate = Mantles + Long;
        var x = (int)pattern % Columns * Width;
        return pattern switch
        {
            Pattern.Hem => (0, Hems, PictureWidth, Mantles - Hems),
            Pattern.Strands => (Faces * FaceWidth, 0, PictureWidth - Faces * FaceWidth, FaceHeight),
            Pattern.Mantle => (0, Mantles, 2 * Width, Long),
            Pattern.Panel or Pattern.Train => (pattern == Pattern.Panel ? 2 * Width : 3 * Width, Mantles, Width, Long),
            Pattern.RichBodice or Pattern.RichSleeve => (pattern == Pattern.RichBodice ? 0 : 2 * Width, Ornate, 2 * Width, Long),
            Pattern.Girdle => (0, Pieces + High, Width, High),
            >= Pattern.Bodice => (x, Pieces + (pattern - Pattern.Bodice) / Columns * High, Width, High),
            _ => (x, FaceHeight + (int)pattern / Columns * Low, Width, Low),
        };
    }

    /// <summary>The pattern whose field holds a place in the picture; null where the faces are.</summary>
    public static Pattern? At(Vector2 place)
    {
        var (x, y) = ((int)(place.X * PictureWidth), (int)(place.Y * PictureHeight));
        foreach (var pattern in all)
            if (pattern.Field() is var field && x >= field.X && x < field.X + field.Width && y >= field.Y && y < field.Y + field.Height)
                return pattern;
        return null;
    }

    /// <summary>How a piece gleams: 0 is matt, the middle has a band of light as silk and hair do, and 1 mirrors all around it.</summary>
    static float Polish(this Pattern pattern) => pattern switch
    {
        Pattern.Metal or Pattern.Blade => 1,
        Pattern.Plates or Pattern.Lames => 0.85f,
        Pattern.Jade => 0.7f,
        Pattern.Hair or Pattern.Strands => 0.35f,
        Pattern.Brocade or Pattern.RichBodice or Pattern.RichSleeve or Pattern.RichSkirt or Pattern.Sash
            or Pattern.Mantle or Pattern.Panel or Pattern.Train or Pattern.Girdle => 0.12f,
        Pattern.Leather or Pattern.Bracer or Pattern.Vest => 0.10f,
        _ => 0,
    };

    /// <summary>Dyes a sketch and lays its texture places, 0 to 1, into a pattern's field.</summary>
    public static MeshSketch Wear(this MeshSketch sketch, Pattern pattern, Engine.Color dye) =>
        sketch.Paint(dye.WithAlpha(dye.A * (1 - pattern.Polish()))).Texture(corner => pattern.Place(corner.TexCoord.X, corner.TexCoord.Y));

    /// <summary>The place in the whole picture, as shares of it, for shares across and down a pattern's field.</summary>
    public static Vector2 Place(this Pattern pattern, float across, float down)
    {
        var (x, y, width, height) = pattern.Field();
        var inside = new Vector2(Math.Clamp(across, 0, 1) * (width - 2 * Margin), Math.Clamp(down, 0, 1) * (height - 2 * Margin));
        return (new Vector2(x + Margin, y + Margin) + inside) / PictureSize;
    }

    /// <summary>Dyes cloth that is darker where its folds are deep.</summary>
    /// <param name="dipped">The colour into which the hem was dipped; both run into each other.</param>
    public static MeshSketch WearFolded(this MeshSketch sketch, Pattern pattern, Engine.Color dye, Engine.Color? dipped = null)
    {
        var folds = sketch.Corners.ToArray();
        sketch.Wear(pattern, dye);
        foreach (var (i, folded) in folds.Index())
        {
            ref var color = ref sketch.Corners[i].Color;
            var depth = Math.Clamp(1 - folded.TexCoord.Y * 1.5f, 0, 1);
            if (dipped is { } low) color = Engine.Color.Lerp(color, low.WithAlpha(color.A), depth * depth * (3 - 2 * depth));
            color *= folded.Color;
        }
        return sketch;
    }
}
