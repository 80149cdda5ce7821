using System.Text;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>Reports mouse, keys, touches and typed text to the engine, in its logical pixels.</summary>
public sealed class WindowInput
{
    /// <summary>In phone mode this key puts a second finger where the mouse is, for pinching.</summary>
    const KeyboardKey SecondFingerKey = KeyboardKey.LeftControl;
    const int SecondFinger = 1;

    static readonly (KeyboardKey Physical, Key Key)[] keys =
    [
        (KeyboardKey.A, Key.A), (KeyboardKey.D, Key.D), (KeyboardKey.E, Key.E),
        (KeyboardKey.L, Key.L), (KeyboardKey.Q, Key.Q), (KeyboardKey.S, Key.S), (KeyboardKey.W, Key.W),
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Space, Key.Space), (KeyboardKey.LeftShift, Key.Shift),
        (KeyboardKey.RightShift, Key.Shift), (KeyboardKey.Enter, Key.Enter),
        (KeyboardKey.KpEnter, Key.Enter), (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete),
        (KeyboardKey.Tab, Key.Tab), (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End),
        (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.Up, Key.Up),
        (KeyboardKey.Down, Key.Down), (KeyboardKey.PageUp, Key.PageUp), (KeyboardKey.PageDown, Key.PageDown),
        (KeyboardKey.Zero, Key.Digit0), (KeyboardKey.One, Key.Digit1), (KeyboardKey.Two, Key.Digit2),
        (KeyboardKey.Three, Key.Digit3), (KeyboardKey.Four, Key.Digit4), (KeyboardKey.Five, Key.Digit5),
        (KeyboardKey.Six, Key.Digit6), (KeyboardKey.Seven, Key.Digit7), (KeyboardKey.Eight, Key.Digit8),
        (KeyboardKey.Nine, Key.Digit9),
        (KeyboardKey.Kp0, Key.Keypad0), (KeyboardKey.Kp1, Key.Keypad1), (KeyboardKey.Kp2, Key.Keypad2),
        (KeyboardKey.Kp3, Key.Keypad3), (KeyboardKey.Kp4, Key.Keypad4), (KeyboardKey.Kp5, Key.Keypad5),
        (KeyboardKey.Kp6, Key.Keypad6), (KeyboardKey.Kp7, Key.Keypad7), (KeyboardKey.Kp8, Key.Keypad8),
        (KeyboardKey.Kp9, Key.Keypad9),
    ];

    readonly bool[] isButtonDown = new bool[3];
    Vector2 mouse;
    bool isSecondFingerDown;
    CursorMode cursor;

    /// <summary>Asks the window what happened since it was last asked.</summary>
    public void Report()
    {
        var clicks = MouseMessages.Waiting();
        Raylib.PollInputEvents();
        if (cursor != App.Cursor) SetCursor(App.Cursor);
        ReportMouse(clicks);
        for (var pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed()) ReportPress((KeyboardKey)pressed);
        foreach (var (physical, key) in keys)
        {
            if (Raylib.IsKeyPressedRepeat(physical)) Input.SetKey(key, true);
            if (Raylib.IsKeyReleased(physical)) Input.SetKey(key, false);
        }
        for (var character = Raylib.GetCharPressed(); character != 0; character = Raylib.GetCharPressed())
            if (Rune.TryCreate(character, out var letter)) Input.Type(letter.ToString());      // some keyboards report halves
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

    void ReportMouse(List<MouseMessages.Change> clicks)
    {
        foreach (var click in clicks)
        {
            if (cursor != CursorMode.Locked) MoveMouse(click.Place);         // a locked one stands still and reports its way alone
            SetButton(click.Button, click.IsDown);
        }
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
