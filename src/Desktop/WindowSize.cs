using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>How large the window opens.</summary>
static class WindowSize
{
    static readonly Vector2 usual = new(Application.LogicalWidth, Application.LogicalHeight);

    /// <summary>Height of the window's title and the desktop's panels, on a screen with large pixels.</summary>
    const float Bars = 80;

    /// <summary>Gives the window the size that suits the screen. Where that has no room for the usual one, it fills what the desktop leaves free.</summary>
    public static void Suit()
    {
        var number = Raylib.GetCurrentMonitor();
        var screen = new Vector2(Raylib.GetMonitorWidth(number), Raylib.GetMonitorHeight(number));
        var density = OperatingSystem.IsMacOS() ? 1 : Math.Max(Raylib.GetWindowScaleDPI().X, 1);       // there, sizes do not count fine pixels
        var size = On(screen, density);
        var place = Raylib.GetMonitorPosition(number) + (screen - size) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)place.X, (int)place.Y);
        if (size.Y < usual.Y * density) Raylib.MaximizeWindow();
    }

    /// <summary>The window's size on a screen.</summary>
    /// <param name="screen">Its width and height in pixels.</param>
    /// <param name="density">How many of its pixels stand for one that is as large as usual.</param>
    public static Vector2 On(Vector2 screen, float density)
    {
        var room = (screen - new Vector2(0, Bars * density)) / usual;
        return usual * Math.Min(density, Math.Min(room.X, room.Y));
    }
}
