namespace Vantor.Engine;

/// <summary>The program as the system sees it: its window, its attention, its end.</summary>
public sealed class Application
{
    /// <summary>
    /// The part of the screen that is always there, in logical pixels; the window only scales them. A wider one has room
    /// at the sides, a higher one above and below.
    /// </summary>
    public const int LogicalWidth = 1280, LogicalHeight = 720;

    public bool IsQuitting { get; private set; }

    public bool HasFocus { get; private set; } = true;

    public string Version { get; init; } = "1.0";

    /// <summary>Width and height of the screen in logical pixels. One of them is seldom a whole number.</summary>
    public Vector2 ScreenSize { get; private set; } = new(LogicalWidth, LogicalHeight);

    /// <summary>What the window does with the mouse's arrow.</summary>
    public CursorMode Cursor { get; set; }

    /// <summary>Opens an address in the system's browser. The window puts its way of doing so here.</summary>
    public Action<Uri> OpenAddress { get; set; } = static _ => { };

    /// <summary>What happens when nothing opens an address. Whoever asks for one puts it here first.</summary>
    public Action AddressFailed { get; set; } = static () => { };

    /// <summary>Has the system keep the screen lit although nobody touches anything. The window puts its way of doing so here.</summary>
    public Action KeepScreenLit { get; set; } = static () => { };

    /// <summary>Ends the program after this frame.</summary>
    public void Quit() => IsQuitting = true;

    /// <summary>Takes the window's size in real pixels.</summary>
    public void Resize(int width, int height)
    {
        var size = Vector2.Max(new(width, height), Vector2.One);
        Glyphs.Scale = Math.Min(size.X / LogicalWidth, size.Y / LogicalHeight);
        ScreenSize = size / Glyphs.Scale;
    }

    /// <summary>Notes that the player has turned to the window or away from it.</summary>
    public void SetFocus(bool hasFocus)
    {
        if (HasFocus == hasFocus) return;
        HasFocus = hasFocus;
        Runtime.Current.Steps.TellFocus(hasFocus);
        if (!hasFocus) Preferences.Save();         // a phone may end the program without another word
    }
}
