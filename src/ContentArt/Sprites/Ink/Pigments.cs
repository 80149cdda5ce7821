using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>The few colours of a painting in ink.</summary>
/// <param name="Paper">Bare, as light and mist are left.</param>
/// <param name="Summit">Mineral colour on the heights, and <paramref name="Slope"/> below them.</param>
/// <param name="Sky">Washed over the upper edge; <paramref name="Glow"/> lies around the sun or the moon.</param>
/// <param name="Needles">Of the pines on cliffs; 0 where none grow.</param>
/// <param name="Light">What falls on people, and <paramref name="Shade"/> where it does not.</param>
sealed record Pigments(uint Paper, uint Ink, uint Summit, uint Slope, uint Sky, uint Glow, uint Disc, uint Needles = 0,
    uint Light = 0xF6EFDF, uint Shade = 0x6E7690)
{
    public static Vector3 Wash(uint color) => new Vector3((color >> 16) & 255, (color >> 8) & 255, color & 255) / 255;

    public static SKColor Brush(uint color) => new(0xFF000000 | color);
}
