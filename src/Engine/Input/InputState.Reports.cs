namespace Vantor.Engine;

/// <summary>The side of the input that windows and tests report to.</summary>
public sealed partial class InputState
{
    enum Report { MouseMoved, MouseButton, Wheel, KeyChanged, KeyRepeated, Typed, Composed, TouchBegan, TouchMoved, TouchEnded }

    readonly record struct Reported(Report What, int Number, Vector2 Position, bool IsOn, string Text);

    static readonly Key[] editing = [Key.Enter, Key.Backspace, Key.Delete, Key.Tab, Key.Home, Key.End, Key.Left, Key.Right];

    readonly Queue<Reported> reports = new();

    public void MoveMouse(Vector2 position) => reports.Enqueue(new(Report.MouseMoved, 0, position, false, ""));

    /// <summary>Notes that a mouse button went down or up. The left one also puts a finger down where the mouse is.</summary>
    public void SetMouseButton(int button, bool isDown) => reports.Enqueue(new(Report.MouseButton, button, default, isDown, ""));

    public void TurnWheel(float steps) => reports.Enqueue(new(Report.Wheel, 0, new(steps, 0), false, ""));

    public void SetKey(Key key, bool isDown) => reports.Enqueue(new(Report.KeyChanged, (int)key, default, isDown, ""));

    /// <summary>Notes that a key was held for so long that it counts once more.</summary>
    public void RepeatKey(Key key) => reports.Enqueue(new(Report.KeyRepeated, (int)key, default, true, ""));

    public void Type(string text) => reports.Enqueue(new(Report.Typed, 0, default, false, text));

    public void Compose(string text) => reports.Enqueue(new(Report.Composed, 0, default, false, text));

    public void BeginTouch(int finger, Vector2 position) => reports.Enqueue(new(Report.TouchBegan, finger, position, false, ""));

    public void MoveTouch(int finger, Vector2 position) => reports.Enqueue(new(Report.TouchMoved, finger, position, false, ""));

    public void EndTouch(int finger, bool isCancelled = false) =>
        reports.Enqueue(new(Report.TouchEnded, finger, default, isCancelled, ""));

    /// <summary>
    /// Takes what was reported since the last frame. A press and its release that come within one frame are spread over two: the program would miss a
    /// quick tap. So is what is typed after a key that edits: in a frame, texts take letters first, and then one such key.
    /// </summary>
    void TakeReports()
    {
        while (reports.TryPeek(out var report))
        {
            if (UndoesThisFrame(report))
            {
                if (report.What == Report.TouchBegan) EndLost(report.Number);
                return;
            }
            reports.Dequeue();
            Take(report);
        }
    }

    /// <summary>Ends a touch whose finger came down again although nobody told that it was lifted; the new touch begins in the next frame.</summary>
    void EndLost(int finger)
    {
        if (TouchOf(finger) is >= 0 and var i && touches[i] is { IsDown: true, Phase: not TouchPhase.Began }) End(finger, TouchPhase.Cancelled);
    }

    bool UndoesThisFrame(in Reported report) => report.What switch
    {
        Report.MouseButton => report.IsOn ? mouseReleased[report.Number] || HasWritten : mousePressed[report.Number],
        Report.TouchEnded => TouchOf(report.Number) is >= 0 and var i && touches[i].Phase == TouchPhase.Began,
        Report.TouchBegan => TouchOf(report.Number) >= 0 || HasWritten,
        Report.KeyChanged or Report.KeyRepeated => report.IsOn && editing.Contains((Key)report.Number) && HasEdited,
        Report.Typed => HasEdited,
        _ => false,
    };

    /// <summary>Whether the player has changed a text in this frame. Widgets get their touches first, and the next one may select another text.</summary>
    bool HasWritten => IsTyping && (TypedText != "" || HasEdited);

    bool HasEdited => Array.Exists(editing, WasTypingKeyPressed);

    void Take(in Reported report)
    {
        switch (report.What)
        {
            case Report.MouseMoved:
                MouseMovement += report.Position - MousePosition;
                MousePosition = report.Position;
                Move(MouseFinger, report.Position);
                break;
            case Report.MouseButton:
                SetButton(report.Number, report.IsOn);
                break;
            case Report.Wheel:
                wheel += report.Position.X;
                break;
            case Report.KeyChanged:
                keyDown[report.Number] = report.IsOn;
                keyPressed[report.Number] |= report.IsOn;
                break;
            case Report.KeyRepeated:
                keyRepeated[report.Number] = true;
                break;
            case Report.Typed:
                TypedText += report.Text;
                Composition = "";
                break;
            case Report.Composed:
                Composition = report.Text;
                break;
            case Report.TouchBegan:
                touches.Add(new(report.Number, report.Position, Vector2.Zero, TouchPhase.Began));
                break;
            case Report.TouchMoved:
                Move(report.Number, report.Position);
                break;
            case Report.TouchEnded:
                End(report.Number, report.IsOn ? TouchPhase.Cancelled : TouchPhase.Ended);
                break;
        }
    }

    void SetButton(int button, bool isDown)
    {
        if (mouseDown[button] == isDown) return;
        mouseDown[button] = isDown;
        (isDown ? mousePressed : mouseReleased)[button] = true;
        if (button != 0) return;
        if (isDown) touches.Add(new(MouseFinger, MousePosition, Vector2.Zero, TouchPhase.Began));
        else End(MouseFinger, TouchPhase.Ended);
    }

    void Move(int finger, Vector2 position)
    {
        if (TouchOf(finger) is not (>= 0 and var i) || !touches[i].IsDown) return;
        var touch = touches[i];
        var movement = touch.Movement + position - touch.Position;
        var phase = touch.Phase == TouchPhase.Stationary && movement != Vector2.Zero ? TouchPhase.Moved : touch.Phase;
        touches[i] = touch with { Position = position, Movement = movement, Phase = phase };
    }

    void End(int finger, TouchPhase phase)
    {
        if (TouchOf(finger) is >= 0 and var i) touches[i] = touches[i] with { Phase = phase };
    }

    int TouchOf(int finger) => touches.FindIndex(touch => touch.Finger == finger);
}
