using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>
/// Develops the pictures behind title, loading and windows. They are photographs of the game's own scenes, which tools/paintings takes:
/// so whoever builds the content needs no screen.
/// </summary>
sealed class Backdrops : Recipe
{
    const string Paintings = "content/paintings", Lands = "content/art/uiprefab";

    /// <summary>What is behind the title's first steps, by the hour of the day.</summary>
    static readonly (string Painting, int Number)[] title = [("SignIn", 1), ("LoadingLanterns", 3), ("SignIn", 4), ("LoadingCanyon", 5)];

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Sprites/Backdrops", "src/ContentArt/Sprites/Painting/*", Paintings, Lands];

    public override void Make(ContentOutput output)
    {
        var developed = new Dictionary<string, byte[]>();                  // some are shown in several places
        foreach (var (painting, number) in title) Add(painting, $"03_2DUI_IMAGE/M00_COMMON/BACKGROUND_{number:000}.png");
        foreach (var file in Directory.EnumerateFiles(Path.Combine(output.Repository, Paintings), "Loading*.jpg"))
            Add(Path.GetFileNameWithoutExtension(file), Path.ChangeExtension(Path.GetFileName(file), ".png"));
        foreach (var (land, name) in new[] { ("Land1", "Backdrop"), ("Land2", "BackdropNight"), ("Land3", "BackdropCalm") })
            output.Add(ContentOutput.Resources, name + ".png", File.ReadAllBytes(Path.Combine(output.Repository, Lands, land + ".png")));
        output.Add(ContentOutput.Resources, "Mist.png", DriftingMist.Paint(1200, 150));

        void Add(string painting, string file)
        {
            if (!developed.TryGetValue(painting, out var picture))
                developed[painting] = picture = Develop(Path.Combine(output.Repository, Paintings, painting + ".jpg"));
            output.Add(ContentOutput.Resources, file, picture);
        }
    }

    /// <summary>Corners lie in shade, so that the eye stays with the people.</summary>
    static byte[] Develop(string path)
    {
        using var codec = SKCodec.Create(path) ?? throw new ContentError($"{path} is no picture");
        using var photo = new SKBitmap(codec.Info);
        if (codec.GetPixels(photo.Info, photo.GetPixels()) != SKCodecResult.Success) throw new ContentError($"{path} is damaged");
        using var surface = SKSurface.Create(new SKImageInfo(photo.Width, photo.Height, SKColorType.Rgb888x, SKAlphaType.Opaque));
        surface.Canvas.DrawBitmap(photo, 0, 0, SKSamplingOptions.Default);
        using var shade = SKShader.CreateRadialGradient(new(photo.Width / 2f, photo.Height * 0.46f), photo.Width * 0.62f,
            [SKColors.Transparent, Palette.Ink.Faded(0.34f)], [0.62f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade };
        surface.Canvas.DrawRect(0, 0, photo.Width, photo.Height, paint);
        using var developed = surface.Snapshot();
        return developed.ToPng();
    }
}
