using Raylib_cs;

namespace Vantor.Desktop.Tests;

[Collection(ShaderTests.OwnWindow)]
public sealed class CanvasTests : IDisposable
{
    const int Side = 64;

    public CanvasTests()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitWindow(Side, Side, "Canvas");
    }

    public void Dispose()
    {
        Canvas.Dispose();
        Canvas.IsLarge = Canvas.IsSmall = false;
        Raylib.CloseWindow();
    }

    /// <summary>Pictures of the game are taken from a larger canvas: they never show what players with a slow card see.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void After_a_small_picture_was_painted_the_world_fills_the_window_again(bool isLarge, bool isSmall)
    {
        (Canvas.IsLarge, Canvas.IsSmall) = (isLarge, isSmall);
        Canvas.Begin();
        using var small = new PictureTarget(Side / 4, Side / 4);
        small.Begin();
        Canvas.Resume();
        Raylib.DrawRectangle(0, 0, Side, Side, Raylib_cs.Color.Red);
        Canvas.Show();

        var seen = Raylib.LoadImageFromScreen();
        var corner = Raylib.GetImageColor(seen, Side - 2, 1);
        Raylib.UnloadImage(seen);
        Assert.Equal(Raylib_cs.Color.Red, corner);
    }

    /// <summary>However few pictures there are in a second, nobody plays for long with them.</summary>
    [Theory]
    [InlineData(30, false)]
    [InlineData(13, true)]
    [InlineData(4, true)]
    public void Frames_that_come_late_for_five_seconds_make_the_canvas_smaller(int inSecond, bool isSmaller)
    {
        Canvas.IsLarge = true;
        for (var i = 0; i < 5 * inSecond; i++) Canvas.Notice(1.0 / inSecond);
        Assert.Equal(isSmaller, !Canvas.IsLarge);
        Assert.Equal(isSmaller && !Display.HasGraphicsCard, Canvas.IsSmall);
    }
}
