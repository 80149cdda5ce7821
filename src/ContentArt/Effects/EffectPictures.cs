using System.Runtime.InteropServices;
using SkiaSharp;
using Vantor.ContentArt.Places;

namespace Vantor.ContentArt.Effects;

/// <summary>
/// The pictures that effects are made of, without colour: effects bring their own. Red says how light that is, and from a
/// half on how hot; green how much of it shines, blue how it dissolves. Each comes with two materials, one that covers as
/// ink does and one that only shines, named "Splash.mat" and "SplashGlow.mat".
/// </summary>
public sealed class EffectPictures : Recipe
{
    /// <summary>The folder of the pictures. They lie in the bundle that is always there, since effects of all bundles use them.</summary>
    const string Folder = "Effects/";

    public override IEnumerable<string> Sources => ["src/ContentArt/Effects", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output) => Parallel.ForEach(Brushwork.All, picture =>
    {
        output.Add(ContentOutput.Resources, $"{Folder}{picture.Name}.png", Paint(picture));
        foreach (var (ending, shader) in new[] { ("", picture.Shader), ("Glow", "Glow") })
            output.Add(ContentOutput.Resources, $"{Folder}{picture.Name}{ending}.mat.xml",
                $"""<Material Shader="{shader}" MainTexture="{picture.Name}.png" IsTwoSided="True"/>""");
    });

    static byte[] Paint(Picture picture)
    {
        var (height, length) = (picture.Size, picture.Size * picture.Length);
        var width = length * picture.Variants;
        var pixels = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var (across, down) = ((x % length + 0.5f) / length * 2 - 1, (y + 0.5f) / height * 2 - 1);
                var dab = picture.Paint(across, -down, x / length);
                // Fades out before the picture's edge, so that nothing is cut off straight.
                var edge = Ease.Step(1, 0.93f, Math.Max(MathF.Abs(across), MathF.Abs(down)));
                var heat = Math.Clamp(dab.Heat, 0, 1);
                var i = (y * width + x) * 4;
                pixels[i] = (byte)(Math.Clamp(dab.Light, 0, 1) * (1 + heat) / 2 * 255);
                pixels[i + 1] = (byte)(heat * picture.Shines * 255);
                pixels[i + 2] = (byte)(picture.Dissolves * 255);
                pixels[i + 3] = (byte)(Math.Clamp(dab.Cover, 0, 1) * edge * 255);
            }
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        Marshal.Copy(pixels, 0, bitmap.GetPixels(), pixels.Length);
        return bitmap.ToPng();
    }
}
