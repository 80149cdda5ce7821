using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Pictures as bundles hold them: WebP, which takes a fourth of a PNG's room.</summary>
static class PackedPicture
{
    /// <summary>Percent of WebP's quality: photographs and cloth look the same, while sharp borders between strong colours are smeared.</summary>
    const int Quality = 95;

    /// <summary>The mean difference of a square's colours that nobody sees, of 255.</summary>
    const float Unseen = 9;

    const int Square = 16;

    /// <returns>Null if it is no picture, or takes less room as it is.</returns>
    public static byte[]? Of(ReadOnlySpan<byte> png)
    {
        using var data = SKData.CreateCopy(png);
        using var codec = SKCodec.Create(data);
        if (codec is null) return null;
        using var picture = SKBitmap.Decode(codec, codec.Info.WithColorType(SKColorType.Rgba8888).WithAlphaType(SKAlphaType.Unpremul));
        if (picture is null) return null;
        KeepClearColors(picture.GetPixelSpan());
        using var pixels = picture.PeekPixels();
        using var small = pixels.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, Quality))!;
        using var packed = IsSeen(picture, small) ? pixels.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 40)) : null;
        var best = packed ?? small;
        return best.Size < png.Length ? best.ToArray() : null;
    }

    /// <summary>Makes clear pixels a little opaque, since they may have a colour that counts and WebP drops it otherwise.</summary>
    static void KeepClearColors(Span<byte> pixels)
    {
        for (var i = 0; i < pixels.Length; i += 4)
            if (pixels[i + 3] == 0 && (pixels[i] | pixels[i + 1] | pixels[i + 2]) != 0) pixels[i + 3] = 1;
    }

    /// <summary>Whether the packed picture looks different: in more than one square of a hundred the colours strayed too far.</summary>
    static bool IsSeen(SKBitmap picture, SKData packed)
    {
        using var unpacked = SKBitmap.Decode(packed, picture.Info);
        var before = picture.GetPixelSpan();
        var after = unpacked.GetPixelSpan();
        var (wide, high, squares, strayed) = (picture.Width, picture.Height, 0, 0);          // Skia takes long to tell how large a picture is
        for (var top = 0; top < high; top += Square)
            for (var left = 0; left < wide; left += Square)
            {
                var (width, height, sum) = (Math.Min(Square, wide - left), Math.Min(Square, high - top), 0L);
                for (var y = top; y < top + height; y++)
                    sum += Difference(before.Slice((y * wide + left) * 4, width * 4), after.Slice((y * wide + left) * 4, width * 4));
                squares++;
                if (sum > Unseen * Unseen * width * height * 3) strayed++;
            }
        return strayed * 100 > squares;
    }

    /// <summary>The sum of the squared differences between two rows of pixels, without their opacity.</summary>
    static int Difference(ReadOnlySpan<byte> before, ReadOnlySpan<byte> after)
    {
        var sum = 0;
        for (var i = 0; i + 3 < before.Length && i + 3 < after.Length; i += 4)
        {
            var (red, green, blue) = (before[i] - after[i], before[i + 1] - after[i + 1], before[i + 2] - after[i + 2]);
            sum += red * red + green * green + blue * blue;
        }
        return sum;
    }
}
