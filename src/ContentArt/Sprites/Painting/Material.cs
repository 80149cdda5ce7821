using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>The way in which a surface answers light.</summary>
/// <param name="Shine">How much it shines: 0 is cloth, 1 polished metal.</param>
/// <param name="Sharpness">How small the shine is: 8 for horn or skin, 60 for glass.</param>
/// <param name="Grain">Unevenness of the colour: 0 none, 0.1 leather.</param>
readonly record struct Material(SKColor Color, float Shine = 0.2f, float Sharpness = 12, float Grain = 0.02f)
{
    public static Material Cloth(SKColor color) => new(color, 0.06f, 6, 0.05f);
    public static Material Leather(SKColor color) => new(color, 0.22f, 10, 0.07f);
    public static Material Metal(SKColor color) => new(color, 0.85f, 22, 0.015f);
    public static Material Wood(SKColor color) => new(color, 0.18f, 14, 0.08f);
    public static Material Gem(SKColor color) => new(color, 1, 40, 0);
    public static Material Paper(SKColor color) => new(color, 0, 1, 0.035f);

    public static readonly Material Brass = Metal(Palette.Brass);
    public static readonly Material Gold = Metal(new(0xFFDDA83A));
    public static readonly Material Steel = Metal(new(0xFFA9B2BA));
    public static readonly Material Iron = Metal(new(0xFF6F757C));
}
