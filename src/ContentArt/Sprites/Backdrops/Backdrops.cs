/*
 * Makes background pictures from the images in content/paintings and adds each to the output under
 * a folder and a name. Make goes through them group by group; its local Develop decodes a JPEG and
 * passes the bitmap to a function that returns PNG bytes, InkWash.Develop for the title and Shaded
 * for loading, views and home. Shaded paints through Draw, which works on a copy of the photo. The
 * land pictures are copied byte for byte, and sun and moon need no photo.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>
/// Develops the pictures behind title, loading and windows. They are photographs of the game's own scenes, which tools/paintings takes, so that
/// building the content needs no screen.
/// </summary>
sealed class Backdrops : Recipe
{
    const string Paintings = "content/paintings";

    /// <summary>The photographs behind the title's first steps, with their numbers by the hour of the day.</summary>
    static readonly (string Painting, int[] Numbers)[] title = [("SignIn", [1, 4]), ("LoadingCanyon", [3, 5])];

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Sprites/Backdrops", "src/ContentArt/Sprites/Painting/*", "src/ContentArt/Sprites/Atlases/Calligraphy.cs", Paintings];

    public override void Make(ContentOutput output)
    {
        foreach (var (painting, numbers) in title)
        {
            // Developed once and added under each number, so SignIn becomes both BACKGROUND_001
            // and BACKGROUND_004.
            var washed = Develop(painting, InkWash.Develop);
            foreach (var number in numbers) output.Add(ContentOutput.Resources, $"03_2DUI_IMAGE/M00_COMMON/BACKGROUND_{number:000}.png", washed);
        }
        // LoadingCanyon matches as well, so it goes out a second time, shaded and under its own
        // name.
        foreach (var file in Directory.EnumerateFiles(Path.Combine(output.Repository, Paintings), "Loading*.jpg"))
            output.Add(ContentOutput.Resources, Path.ChangeExtension(Path.GetFileName(file), ".png"),
                Develop(Path.GetFileNameWithoutExtension(file), Shaded));
        foreach (var file in Directory.EnumerateFiles(Path.Combine(output.Repository, Paintings), "View*.jpg"))
            output.Add("uiprefab", Path.ChangeExtension(Path.GetFileName(file), ".png"), Develop(Path.GetFileNameWithoutExtension(file), Shaded));
        for (var people = 1; people <= 3; people++) output.Add("uiprefab", $"Home{people}.png", Develop($"Home{people}", Shaded));
        foreach (var (land, name) in new[] { ("Land1", "Backdrop"), ("Land2", "BackdropNight"), ("Land3", "BackdropCalm") })
            output.Add(ContentOutput.Resources, name + ".png", File.ReadAllBytes(Path.Combine(output.Repository, Paintings, land + ".png")));
        output.Add(ContentOutput.Resources, "RedSun.png", RedSun.Paint(768));
        output.Add(ContentOutput.Resources, "PaleMoon.png", PaleMoon.Paint(768));

        byte[] Develop(string painting, Func<SKBitmap, byte[]> how)
        {
            var path = Path.Combine(output.Repository, Paintings, painting + ".jpg");
            using var codec = SKCodec.Create(path) ?? throw new ContentError($"{path} is no picture");
            using var photo = new SKBitmap(codec.Info);
            // Anything but Success counts as damaged, a picture cut short too. The bitmap is
            // released on return, so the function given has to finish its bytes before that.
            return codec.GetPixels(photo.Info, photo.GetPixels()) == SKCodecResult.Success
                ? how(photo) : throw new ContentError($"{path} is damaged");
        }
    }

    /// <summary>Darkens the corners, so that the eye stays with the people.</summary>
    static byte[] Shaded(SKBitmap photo) => Draw(photo, canvas =>
    {
        // The shade starts at 0.62 of a radius that is itself 0.62 of the width: in a photo 1000
        // wide it begins 384 from the centre and is full at 620, and Clamp holds it beyond.
        var shade = SKShader.CreateRadialGradient(new(photo.Width / 2f, photo.Height * 0.46f), photo.Width * 0.62f,
            [SKColors.Transparent, Palette.Ink.Faded(0.34f)], [0.62f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, photo.Width, photo.Height, new SKPaint { Shader = shade });
    });

    /// <summary>Draws something over a photograph.</summary>
    static byte[] Draw(SKBitmap photo, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(photo.Width, photo.Height, SKColorType.Rgb888x, SKAlphaType.Opaque));
        surface.Canvas.DrawBitmap(photo, 0, 0, SKSamplingOptions.Default);
        draw(surface.Canvas);
        using var developed = surface.Snapshot();
        return developed.ToPng();
    }
}
