namespace Vantor.Engine;

/// <summary>The side of the input that windows and tests report to.</summary>
public sealed partial class InputState
{
    enum Report { MouseMoved, MouseButton, Wheel, KeyChanged, KeyRepeated, Typed, Composed, TouchBegan, TouchMoved, TouchEnded }

    readonly record struct Reported(Report What, int Number, Vector2 Position, bool IsOn, string Text);

    static readonly Key[] editing = [Key.Enter, Key.Escape, Key.Backspace, Key.Delete, Key.Tab, Key.Home, Key.End, Key.Left, Key.Right];

    readonly Queue<Reported> reports = new();

    public void MoveMouse(Vector2 position) => reports.Enqueue(new(Report.MouseMoved, MouseFinger, position, false, ""));

    /// <summary>Notes that a mouse button went down or up. The left one also puts a finger down where the mouse is.</summary>
    public void SetMouseButton(int button, bool isDown) => reports.Enqueue(new(Report.MouseButton, button, default, isDown, ""));

    public void TurnWheel(float steps) => reports.Enqueue(new(Report.Wheel, 0, new(steps, 0), false, ""));

    public void SetKey(Key key, bool isDown) => reports.Enqueue(new(Report.KeyChanged, (int)key, default, isDown, ""));

    /// <summary>
    /// Notes that a key was held for so long that it counts once more. That does not pile up while frames are slow: it would go on after it was let go.
    /// </summary>
    public void RepeatKey(Key key) => reports.Enqueue(new(Report.KeyRepeated, (int)key, default, true, ""));

    public void Type(string text) => reports.Enqueue(new(Report.Typed, 0, default, false, text));

    public void Compose(string text) => reports.Enqueue(new(Report.Composed, 0, default, false, text));

    public void BeginTouch(int finger, Vector2 position) => reports.Enqueue(new(Report.TouchBegan, finger, position, false, ""));

    public void MoveTouch(int finger, Vector2 position) => reports.Enqueue(new(Report.TouchMoved, finger, position, false, ""));

    public void EndTouch(int finger, bool isCancelled = false) =>
        reports.Enqueue(new(Report.TouchEnded, finger, default, isCancelled, ""));

    /// <summary>Whether the next frame may lead the player to another text, or out of one. Until then nobody knows for whom further keys are.</summary>
    public bool MayLeadElsewhere
    {
        get
        {
            foreach (var report in reports)
                if (LeadsElsewhere(report)) return true;
            return false;
        }
    }

    static bool LeadsElsewhere(in Reported report) => report.What switch
    {
        Report.TouchBegan or Report.TouchEnded => true,
        Report.MouseButton => report.Number == 0,
        Report.KeyChanged => report.IsOn && (Key)report.Number is Key.Enter or Key.Escape or Key.Tab,
        _ => false,
    };

    /// <summary>
    /// Takes what was reported since the last frame, as far as one frame can show it. A finger that comes down neither moves on nor lifts in the same
    /// one: the program would miss a quick tap, or where it was. Widgets get their touches first, then texts their letters, and last one key that edits:
    /// what came in another order waits for the next frame, as by then it may be for another text.
    /// </summary>
    void TakeReports()
    {
        while (reports.TryPeek(out var report))
        {
            if (Waits(report))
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

    bool Waits(in Reported report) => report.What switch
    {
        Report.MouseButton => HasWritten || (report.IsOn ? mouseReleased : mousePressed)[report.Number],
        Report.TouchBegan => HasWritten || TouchOf(report.Number) >= 0,
        Report.MouseMoved or Report.TouchMoved => HasTouchedWith(report.Number),
        Report.TouchEnded => HasWritten || HasTouchedWith(report.Number),
        Report.KeyChanged or Report.Typed or Report.Composed => HasTouched || HasEdited,
        _ => false,
    };

    bool HasTouched => touches.Exists(IsChange);

    bool HasTouchedWith(int finger) => TouchOf(finger) is >= 0 and var i && IsChange(touches[i]);

    static bool IsChange(Touch touch) => touch.Phase is not (TouchPhase.Moved or TouchPhase.Stationary);

    bool HasWritten => TypedText != "" || HasEdited;

    bool HasEdited => Array.Exists(editing, WasTypingKeyPressed);

    void Take(in Reported report)
    {
        switch (report.What)
        {
            case Report.MouseMoved:
                MouseMovement += report.Position - MousePosition;
                if (IsMouseTurning) turn += report.Position - MousePosition;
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
                if (IsTyping) TypedText += report.Text;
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
