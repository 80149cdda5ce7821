using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>The colours of the game's look. All drawings take theirs from here or from their own table row.</summary>
static class Palette
{
    public static readonly SKColor Ink = new(0xFF140D0A);
    public static readonly SKColor Lacquer = new(0xFF2B1D16);
    public static readonly SKColor Wood = new(0xFF5A3D2B);

    public static readonly SKColor Paper = new(0xFFEADBB8);
    public static readonly SKColor DarkPaper = new(0xFFD9C49A);
    public static readonly SKColor PaperInk = new(0xFF2B2018);

    public static readonly SKColor DarkBrass = new(0xFF6B4F26);
    public static readonly SKColor Brass = new(0xFFB08D4C);
    public static readonly SKColor LightBrass = new(0xFFE2C886);

    public static readonly SKColor Vermilion = new(0xFFC8502A);
    public static readonly SKColor LightVermilion = new(0xFFE07A3C);

    public static SKColor Lighter(this SKColor color, float amount) => color.Mixed(SKColors.White, amount);

    public static SKColor Darker(this SKColor color, float amount) => color.Mixed(Ink, amount);

    /// <param name="amount">0 keeps this colour, 1 gives the other; the opacity stays this colour's.</param>
    public static SKColor Mixed(this SKColor color, SKColor other, float amount) => new(
        Mixed(color.Red, other.Red, amount),
        Mixed(color.Green, other.Green, amount),
        Mixed(color.Blue, other.Blue, amount),
        color.Alpha);

    public static SKColor Faded(this SKColor color, float opacity) =>
        color.WithAlpha((byte)Math.Clamp(color.Alpha * opacity, 0, 255));

    /// <summary>The colour with its hue turned by degrees and its strength and brightness multiplied.</summary>
    public static SKColor Tuned(this SKColor color, float turn, float strength = 1, float brightness = 1)
    {
        color.ToHsv(out var hue, out var saturation, out var value);
        return SKColor.FromHsv(
            ((hue + turn) % 360 + 360) % 360,
            Math.Clamp(saturation * strength, 0, 100),
            Math.Clamp(value * brightness, 0, 100),
            color.Alpha);
    }

    static byte Mixed(byte from, byte to, float amount) => (byte)Math.Clamp(from + (to - from) * amount + 0.5f, 0, 255);
}
