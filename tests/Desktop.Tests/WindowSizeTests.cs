/*
 * Checks that WindowSize.On picks a 16:9 window that fits the screen and grows with its density.
 */
namespace Vantor.Desktop.Tests;

public sealed class WindowSizeTests
{
    [Theory]
    [InlineData(1920, 1080, 1, 1280, 720)]
    [InlineData(3840, 2160, 2, 2560, 1440)]
    [InlineData(1366, 768, 1, 1223, 688)]                      // title and panels stay in reach
    [InlineData(1080, 1920, 1, 1080, 607)]
    public void The_window_suits_the_screen(int screenWidth, int screenHeight, float density, int width, int height)
    {
        var size = WindowSize.On(new(screenWidth, screenHeight), density);
        // The casts cut off fractions: 1080 * 9 / 16 is 607.5 and counts as 607.
        Assert.Equal((width, height), ((int)size.X, (int)size.Y));
    }
}
