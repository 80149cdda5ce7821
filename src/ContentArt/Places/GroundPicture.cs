using System.Runtime.InteropServices;
using SkiaSharp;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A picture of a whole place from above, north at the top.</summary>
sealed class GroundPicture
{
    readonly Land land;
    readonly int size;
    readonly uint[] pixels;

    public GroundPicture(Land land, int size, Func<Vector2, Color> color)
    {
        (this.land, this.size, pixels) = (land, size, new uint[size * size]);
        Tiles.ForEach(size, size, (x, y) =>
        {
            var share = new Vector2(x + 0.5f, size - y - 0.5f) / size;
            pixels[y * size + x] = color(land.Min + (land.Max - land.Min) * share).Packed;
        });
    }

    /// <summary>The colour of the pixel at a point; beyond the picture that of its edge.</summary>
    public Vector3 At(Vector2 point)
    {
        var place = Vector2.Clamp((point - land.Min) / (land.Max - land.Min) * size, Vector2.Zero, new(size - 1));
        var pixel = pixels[(size - 1 - (int)place.Y) * size + (int)place.X];
        return new Vector3(pixel & 0xFF, pixel >> 8 & 0xFF, pixel >> 16 & 0xFF) / 255;
    }

    public byte[] Png()
    {
        using var picture = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        MemoryMarshal.AsBytes(pixels.AsSpan()).CopyTo(picture.GetPixelSpan());
        return picture.ToPng();
    }
}
