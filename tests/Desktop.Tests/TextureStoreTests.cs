/*
 * Checks that TextureStore keeps the full detail of a large picture, and how long it keeps one
 * that nobody asks for. Each test encodes its own PNG and hands it to a new store, which needs the
 * window opened in the constructor for its graphics context. The stores are disposed at the end of
 * each test, before Dispose closes that window.
 */
using Raylib_cs;
using SkiaSharp;

namespace Vantor.Desktop.Tests;

[Collection(ShaderTests.OwnWindow)]
public sealed class TextureStoreTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vantor-pictures-").FullName;
    readonly Runtime runtime;

    public TextureStoreTests()
    {
        runtime = new(new() { DataFolder = folder });
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitWindow(64, 64, "Pictures");
    }

    public void Dispose()
    {
        Raylib.CloseWindow();
        runtime.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Whoever_looks_closely_at_a_large_picture_sees_each_of_its_pixels()
    {
        const int width = 2048, height = 1024;
        using var stripes = new SKBitmap(width, height);
        stripes.Erase(SKColors.White);
        using (var canvas = new SKCanvas(stripes))
            for (var x = 0; x < width; x += 2) canvas.DrawRect(x, 0, 1, height, new() { Color = SKColors.Black });
        var picture = new Texture(stripes.Encode(SKEncodedImageFormat.Png, 100).ToArray()) { Fineness = 2 };

        using var pictures = new TextureStore();
        // The first Get asks for the picture, Complete waits until it is there, and only the Get
        // below supplies the id that is drawn.
        pictures.Get(picture);
        pictures.Complete(picture, mustWait: true);
        Raylib.DrawTexture(new() { Id = pictures.Get(picture), Width = width, Height = height, Mipmaps = 1 }, 0, 0, Raylib_cs.Color.White);
        // Raylib collects what is drawn in a batch; without this the screen would be read before
        // the picture is on it.
        Rlgl.DrawRenderBatchActive();

        var seen = Raylib.LoadImageFromScreen();
        var (dark, bright) = (Raylib.GetImageColor(seen, 10, 10), Raylib.GetImageColor(seen, 11, 10));
        Raylib.UnloadImage(seen);
        Assert.Equal((0, 255), (dark.R, bright.R));
    }

    [Fact]
    public void Pictures_that_nobody_wanted_in_the_last_worlds_are_let_go_of_and_come_back()
    {
        using var drawing = new SKBitmap(256, 256);
        var picture = new Texture(drawing.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        using var pictures = new TextureStore();
        pictures.Get(picture);
        Leave(2);
        Assert.True(pictures.IsHere(picture));                               // so it is wanted in the third world, too
        Leave(2);
        Assert.True(pictures.IsHere(picture));
        // Three worlds without a question in between are too many, while two were not.
        Leave(3);
        Assert.False(pictures.IsHere(picture));
        Assert.NotEqual(0u, pictures.Get(picture));

        void Leave(int worlds)
        {
            for (var i = 0; i < worlds; i++) pictures.LeaveWorld();
        }
    }
}
