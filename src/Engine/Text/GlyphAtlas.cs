using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vantor.Engine;

/// <summary>
/// The texture that all text is drawn from. Letters are painted when they are first needed, pixel for pixel as the
/// screen shows them, so text is sharp in every window size.
/// </summary>
public sealed class GlyphAtlas
{
    const int SmallestSize = 1024, LargestSize = 4096;

    /// <summary>The picture of a letter: its place on the texture, and on the screen in pixels from the pen, y down.</summary>
    internal readonly record struct Picture(Vector4 Texture, SKRectI Area);

    /// <summary>A row of the texture: letters of similar height stand in it side by side.</summary>
    sealed class Shelf
    {
        public int Top, Height, Used;
    }

    readonly Dictionary<GlyphLook, Picture> pictures = [];
    readonly List<Shelf> shelves = [];
    readonly GlyphPainter painter = new();
    Texture? texture;
    int size = SmallestSize;
    float scale = 1;
    bool areLabelsOutdated;

    /// <summary>Real pixels for one logical pixel. The window sets it.</summary>
    public float Scale
    {
        get => scale;
        set
        {
            if (scale == value) return;
            scale = value;
            Restart();
        }
    }

    /// <summary>The texture of all letters. It is white everywhere: the opacity draws them, and whoever uses them gives the colour.</summary>
    public Texture Texture => texture ??= NewTexture();

    /// <summary>An opaque place on the texture, for lines and areas beside letters.</summary>
    internal Vector2 Solid => new(1f / size);

    /// <summary>
    /// Into how many places within a pixel the pen can be put. Small letters need them, or the gaps in a word would
    /// look uneven; the many letters of Korean and Chinese make do with half of them.
    /// </summary>
    internal static int Shifts(Glyph glyph, float pixels)
    {
        var shifts = pixels < 24 ? 4 : pixels < 48 ? 2 : 1;
        return glyph.Letter < 0x1100 ? shifts : (shifts + 1) / 2;
    }

    internal Picture Get(in GlyphLook look)
    {
        if (!pictures.TryGetValue(look, out var picture)) pictures[look] = picture = Add(look);
        return picture;
    }

    Picture Add(in GlyphLook look)
    {
        var pixels = painter.Paint(look, out var area, out var rowBytes);
        if (area.IsEmpty || area.Width >= LargestSize || area.Height >= LargestSize) return default;

        int x, y;
        while (!FindPlace(area.Width, area.Height, out x, out y))
        {
            size = Math.Min(size * 2, LargestSize);
            Restart();
        }
        for (var row = 0; row < area.Height; row++)
        {
            var target = Texture.Pixels.AsSpan(((y + row) * size + x) * 4);
            for (var column = 0; column < area.Width; column++) target[column * 4 + 3] = pixels[row * rowBytes + column];
        }
        Texture.Changed(y, area.Height);
        return new(new Vector4(x, y + area.Height, x + area.Width, y) / size, area);
    }

    /// <summary>Puts a picture into the lowest shelf that it nearly fills, or onto a new one.</summary>
    bool FindPlace(int width, int height, out int x, out int y)
    {
        Shelf? best = null;
        foreach (var shelf in shelves)
            if (shelf.Height >= height && shelf.Used + width <= size && (best is null || shelf.Height < best.Height)) best = shelf;

        var top = shelves.Count == 0 ? SolidSize : shelves[^1].Top + shelves[^1].Height;
        var isWasteful = best is null || best.Height > height + height / 4 + 2;
        if (isWasteful && top + height <= size) shelves.Add(best = new() { Top = top, Height = height });
        (x, y) = (best?.Used ?? 0, best?.Top ?? 0);
        if (best is null) return false;
        best.Used += width;
        return true;
    }

    const int SolidSize = 2;
    const uint ClearWhite = 0x00FFFFFF;

    /// <summary>
    /// Begins anew on another texture. What is drawn already keeps the old one until its label moves here.
    /// </summary>
    void Restart()
    {
        pictures.Clear();
        shelves.Clear();
        texture = null;
        areLabelsOutdated = true;
    }

    Texture NewTexture()
    {
        var made = new Texture(size, size) { Name = "Letters" };
        var pixels = MemoryMarshal.Cast<byte, uint>(made.Pixels.AsSpan());
        pixels.Fill(ClearWhite);
        for (var y = 0; y < SolidSize; y++) pixels.Slice(y * size, SolidSize).Fill(uint.MaxValue);
        made.Changed();
        if (!FontFamily.Of(FontStyle.Regular).HasKorean)
            Log.Warning("The system has no Korean font, so Korean texts show boxes; on Debian install fonts-noto-cjk");
        return made;
    }

    /// <summary>Called each frame before drawing: after a new beginning all text must be drawn from the new texture.</summary>
    internal void MoveLabels()
    {
        if (!areLabelsOutdated) return;
        areLabelsOutdated = false;
        foreach (var root in Scenes.AllRoots())
            foreach (var label in root.GetAllBelow<Label>()) label.Redraw();
    }
}
