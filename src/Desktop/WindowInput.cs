using System.Text;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>Reports mouse, keys, touches and typed text to the engine, in its logical pixels.</summary>
public sealed class WindowInput
{
    /// <summary>In phone mode this key puts a second finger opposite the mouse, for pinching.</summary>
    const KeyboardKey SecondFingerKey = KeyboardKey.LeftControl;
    const int SecondFinger = 1;

    static readonly (KeyboardKey Physical, Key Key)[] keys =
        [.. Enum.GetValues<Key>().SelectMany(PhysicalKeys, static (key, physical) => (physical, key))];

    readonly InputProgram program = new();
    readonly WindowMessages messages;
    readonly bool[] isButtonDown = new bool[3];
    readonly List<KeyboardKey> pressed = [];
    readonly Queue<int> letters = [];
    Vector2 mouse;
    bool isSecondFingerDown;
    CursorMode cursor;

    public WindowInput() => messages = new(program);

    /// <summary>Whether the player has closed the window. The window itself says so only until it is asked for the next messages.</summary>
    public bool IsClosed { get; private set; }

    /// <summary>The keys of the keyboard that count as one of the program's. Most have the same name.</summary>
    static KeyboardKey[] PhysicalKeys(Key key) => key switch
    {
        Key.None => [],
        Key.Shift => [KeyboardKey.LeftShift, KeyboardKey.RightShift],
        Key.Enter => [KeyboardKey.Enter, KeyboardKey.KpEnter],
        >= Key.Digit0 and <= Key.Digit9 => [KeyboardKey.Zero + (key - Key.Digit0)],
        >= Key.Keypad0 and <= Key.Keypad9 => [KeyboardKey.Kp0 + (key - Key.Keypad0)],
        _ => [Enum.Parse<KeyboardKey>(key.ToString())],
    };

    /// <summary>Asks the window what happened since it was last asked.</summary>
    public void Report()
    {
        program.Follow(TextInput.Selected);
        do ReportNext();
        while (messages.AreReady);
    }

    void ReportNext()
    {
        messages.PassNext();
        Raylib.PollInputEvents();
        IsClosed |= Raylib.WindowShouldClose();
        if (cursor != App.Cursor) SetCursor(App.Cursor);
        ReportMouse();
        ReportTyping();
        foreach (var (physical, key) in keys)
        {
            if (Raylib.IsKeyPressedRepeat(physical)) Input.RepeatKey(key);
            if (Raylib.IsKeyReleased(physical)) Input.SetKey(key, false);
        }
    }

    /// <summary>
    /// Hands over keys and letters in the order in which they were typed. The window has a list of each: a key that writes brought one letter, but
    /// for accents, which come first and wait for theirs.
    /// </summary>
    void ReportTyping()
    {
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed()) pressed.Add((KeyboardKey)key);
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed()) letters.Enqueue(letter);
        var accents = pressed.Count(Writes) - letters.Count;
        foreach (var key in pressed)
        {
            ReportPress(key);
            if (Writes(key) && --accents < 0) ReportLetter();
        }
        while (letters.Count > 0) ReportLetter();                          // held keys write on
        pressed.Clear();
    }

    static bool Writes(KeyboardKey key) =>
        key is < KeyboardKey.Escape or >= KeyboardKey.Kp0 and <= KeyboardKey.KpEqual and not KeyboardKey.KpEnter;

    void ReportLetter()
    {
        if (!letters.TryDequeue(out var typed)) return;
        if (Rune.TryCreate(typed, out var letter)) Input.Type(letter.ToString());      // some keyboards report halves
    }

    /// <summary>Hands over a key press. Quick typists let go within the frame, and then there is no release to wait for.</summary>
    static void ReportPress(KeyboardKey pressed)
    {
        foreach (var (physical, key) in keys)
        {
            if (physical != pressed) continue;
            Input.SetKey(key, true);
            if (!Raylib.IsKeyDown(physical)) Input.SetKey(key, false);
        }
    }

    void SetCursor(CursorMode mode)
    {
        if (cursor == CursorMode.Locked) Raylib.EnableCursor();
        if (mode == CursorMode.Locked) Raylib.DisableCursor();
        else if (mode == CursorMode.Hidden) Raylib.HideCursor();
        else Raylib.ShowCursor();
        cursor = mode;
    }

    void ReportMouse()
    {
        MoveMouse(Raylib.GetMousePosition());
        for (var button = 0; button < isButtonDown.Length; button++) SetButton(button, Raylib.IsMouseButtonDown((MouseButton)button));
        if (Raylib.GetMouseWheelMove() is var steps && steps != 0) Input.TurnWheel(steps);
        if (Input.IsPhone) ReportSecondFinger();
    }

    void SetButton(int button, bool isDown)
    {
        if (isButtonDown[button] != isDown) Input.SetMouseButton(button, isButtonDown[button] = isDown);
    }

    /// <summary>Reports where the mouse is. The engine counts from the lower left corner, the window from the upper left one.</summary>
    void MoveMouse(Vector2 place)
    {
        var position = place * (App.ScreenSize.Y / Math.Max(Raylib.GetScreenHeight(), 1));
        position.Y = App.ScreenSize.Y - position.Y;
        if (position != mouse) Input.MoveMouse(mouse = position);
    }

    /// <summary>Where a place of the engine is in the window, in its pixels from the upper left corner.</summary>
    internal static Vector2 ToWindow(Vector2 position) =>
        (position with { Y = App.ScreenSize.Y - position.Y }) * (Raylib.GetScreenHeight() / App.ScreenSize.Y);

    /// <summary>Reports the second finger. It mirrors the mouse through the middle of the screen, so that one hand can pinch.</summary>
    void ReportSecondFinger()
    {
        var isDown = Raylib.IsKeyDown(SecondFingerKey);
        var position = App.ScreenSize - mouse;
        if (isDown && !isSecondFingerDown) Input.BeginTouch(SecondFinger, position);
        else if (isDown) Input.MoveTouch(SecondFinger, position);
        else if (isSecondFingerDown) Input.EndTouch(SecondFinger);
        isSecondFingerDown = isDown;
    }
}
