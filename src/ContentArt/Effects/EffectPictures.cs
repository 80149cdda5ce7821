using System.Runtime.InteropServices;
using SkiaSharp;
using Vantor.ContentArt.Places;

namespace Vantor.ContentArt.Effects;

/// <summary>
/// The pictures that effects are made of, without colour: effects bring their own. Each comes with two materials, one
/// that covers as ink does and one that shines, named "Splash.mat" and "SplashGlow.mat".
/// </summary>
public sealed class EffectPictures : Recipe
{
    /// <summary>They lie in the bundle that is always there, since effects of all bundles use them.</summary>
    const string Folder = "Effects/";

    public override IEnumerable<string> Sources => ["src/ContentArt/Effects", "src/ContentArt/Sprites/Painting", "src/ContentArt/Places/Ease.cs"];

    public override void Make(ContentOutput output) => Parallel.ForEach(Brushwork.All, picture =>
    {
        var (name, size, variants, paint) = picture;
        output.Add(ContentOutput.Resources, $"{Folder}{name}.png", Paint(size, variants, paint));
        foreach (var (ending, shader) in new[] { ("", "Alpha"), ("Glow", "Additive") })
            output.Add(ContentOutput.Resources, $"{Folder}{name}{ending}.mat.xml", $"""<Material Shader="{shader}" MainTexture="{name}.png" IsTwoSided="True"/>""");
    });

    /// <summary>Several variants stand side by side.</summary>
    internal static byte[] Paint(int size, int variants, Func<float, float, int, Dab> paint)
    {
        var width = size * variants;
        var pixels = new byte[width * size * 4];
        for (var y = 0; y < size; y++)
            for (var x = 0; x < width; x++)
            {
                var (across, down) = ((x % size + 0.5f) / size * 2 - 1, (y + 0.5f) / size * 2 - 1);
                var dab = paint(across, -down, x / size);
                var edge = Ease.Step(1, 0.93f, Math.Max(MathF.Abs(across), MathF.Abs(down)));     // nothing is cut off straight
                var i = (y * width + x) * 4;
                pixels[i] = pixels[i + 1] = pixels[i + 2] = (byte)(Math.Clamp(dab.Light, 0, 1) * 255);
                pixels[i + 3] = (byte)(Math.Clamp(dab.Cover, 0, 1) * edge * 255);
            }
        using var picture = new SKBitmap(new SKImageInfo(width, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        Marshal.Copy(pixels, 0, picture.GetPixels(), pixels.Length);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
