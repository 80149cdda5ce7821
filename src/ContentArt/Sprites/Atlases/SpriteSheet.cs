using System.Runtime.InteropServices;
using System.Xml.Linq;
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>
/// Draws sprites and packs them into one picture, each with a margin that keeps its neighbours out of it.
/// </summary>
sealed class SpriteSheet
{
    /// <summary>The sources of the drawings, of the people whose heads they show, and of letters.</summary>
    internal static readonly string[] Code =
    [
        "src/ContentArt/Sprites/Atlases", "src/ContentArt/Sprites/Photos", "src/ContentArt/Sprites/Painting",
            "src/ContentArt/People", "src/ContentArt/Modelling",
        "src/Engine/Text/FontFace.cs", "src/Engine/Text/FontFamily.cs",
        "src/Engine/Text/FontFiles.cs", "src/Engine/Text/Glyph.cs",
    ];

    /// <summary>Pixels for one widget unit.</summary>
    public const int Scale = 2;

    const int Margin = 2;

    readonly List<(SpriteRow Row, SKBitmap Picture)> sprites;
    readonly Dictionary<SpriteRow, SKPointI> places = [];
    int width = 256, height;

    /// <param name="things">Takes pictures of things in the world; without it only drawings are known.</param>
    public SpriteSheet(IReadOnlyList<SpriteRow> rows, ThingPictures? things = null)
    {
        // A parallel query would wait for threads of its own, which the build's limited pool may never have.
        var pictures = new SKBitmap[rows.Count];
        Parallel.For(0, rows.Count, i => pictures[i] = Draw(rows[i], things));
        sprites = [.. rows.Zip(pictures)];
        Arrange();
    }

    public IEnumerable<(SpriteRow Row, SKBitmap Picture, SKRectI Area)> Sprites => sprites.Select(sprite =>
        (sprite.Row, sprite.Picture, SKRectI.Create(places[sprite.Row], sprite.Picture.Info.Size)));

    static SKBitmap Draw(SpriteRow row, ThingPictures? things)
    {
        var draw = things?.Find(row) ?? Drawings.Find(row);
        var info = new SKImageInfo(
            row.Size.Width * Scale, row.Size.Height * Scale, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Clear(SKColors.Transparent);
        surface.Canvas.Scale(Scale);
        draw(new Sketch(surface.Canvas, row.Size.Width, row.Size.Height), row);
        surface.Canvas.RestoreToCount(1);

        var picture = new SKBitmap(info.WithAlphaType(SKAlphaType.Unpremul));
        surface.ReadPixels(picture.Info, picture.GetPixels(), picture.RowBytes, 0, 0);
        TintClearNeighbours(MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan()), info.Width, info.Height);
        return picture;
    }

    /// <summary>Gives clear pixels beside visible ones their colour: smoothing would draw a black seam otherwise.</summary>
    static void TintClearNeighbours(Span<uint> pixels, int width, int height)
    {
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                if (pixels[y * width + x] >> 24 != 0) continue;
                uint strongest = 0;
                for (var j = Math.Max(0, y - 1); j <= Math.Min(height - 1, y + 1); j++)
                    for (var i = Math.Max(0, x - 1); i <= Math.Min(width - 1, x + 1); i++)
                        strongest = Math.Max(strongest, pixels[j * width + i]);
                if (strongest >> 24 != 0) pixels[y * width + x] = strongest & 0xFFFFFF;
            }
    }

    /// <summary>
    /// Fills shelves from the tallest sprite to the lowest. The sheet gets about one to two times as high as wide.
    /// </summary>
    void Arrange()
    {
        var area = sprites.Sum(sprite => (sprite.Picture.Width + 2 * Margin) * (sprite.Picture.Height + 2 * Margin));
        var widest = sprites.Max(sprite => sprite.Picture.Width + 2 * Margin);
        while (width < widest || width * width * 1.7f < area) width *= 2;

        int x = 0, shelf = 0;
        foreach (var (row, picture) in sprites.OrderByDescending(sprite => sprite.Picture.Height))
        {
            if (x + picture.Width + 2 * Margin > width) (x, shelf) = (0, height);
            places[row] = new(x + Margin, shelf + Margin);
            x += picture.Width + 2 * Margin;
            height = Math.Max(height, shelf + picture.Height + 2 * Margin);
        }
    }

    public byte[] Png()
    {
        using var sheet = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = MemoryMarshal.Cast<byte, uint>(sheet.GetPixelSpan());
        foreach (var (row, picture) in sprites) Paste(picture, places[row], pixels);
        return sheet.ToPng();
    }

    /// <summary>
    /// Copies a sprite and repeats its edge in the margin: smoothing reads half a pixel beyond the sprite.
    /// </summary>
    void Paste(SKBitmap picture, SKPointI place, Span<uint> sheet)
    {
        var source = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        var (wide, high) = (picture.Width, picture.Height);
        for (var y = -Margin; y < high + Margin; y++)
        {
            var from = source.Slice(Math.Clamp(y, 0, high - 1) * wide, wide);
            var to = sheet.Slice((place.Y + y) * width + place.X - Margin, wide + 2 * Margin);
            to[..Margin].Fill(from[0]);
            from.CopyTo(to[Margin..]);
            to[^Margin..].Fill(from[^1]);
        }
    }

    public string Layout(string name) => new XElement("Atlas",
        new XAttribute("Name", name),
        new XAttribute("Texture", name + ".png"),
        new XAttribute("PixelScale", Scale),
        new XElement("Atlas.Sprites", Sprites.Select(sprite => Describe(sprite.Row, sprite.Area)))).ToString();

    static XElement Describe(SpriteRow row, SKRectI area)
    {
        var sprite = new XElement("AtlasSprite",
            new XAttribute("Name", row.Name),
            new XAttribute("X", area.Left),
            new XAttribute("Y", area.Top),
            new XAttribute("Width", area.Width),
            new XAttribute("Height", area.Height));
        if (row.Borders != default)
            sprite.Add(
                new XAttribute("Left", row.Borders.Left * Scale),
                new XAttribute("Right", row.Borders.Right * Scale),
                new XAttribute("Top", row.Borders.Top * Scale),
                new XAttribute("Bottom", row.Borders.Bottom * Scale));
        return sprite;
    }
}
