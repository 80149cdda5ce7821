using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>Writes what the window shows into a PNG file, with the smooth edges that the screen has.</summary>
static class WindowPicture
{
    /// <summary>To be called when everything of the frame was drawn.</summary>
    public static unsafe void Write(string file)
    {
        Rlgl.DrawRenderBatchActive();
        using var copy = new PictureTarget(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        copy.Take(null);

        var image = Raylib.LoadImageFromTexture(copy.Content);
        Raylib.ImageFlipVertical(&image);
        Raylib.ImageFormat(&image, PixelFormat.UncompressedR8G8B8);
        Raylib.ExportImage(image, Path.GetFullPath(file));
        Raylib.UnloadImage(image);
    }
}
