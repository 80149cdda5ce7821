using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static Vantor.Desktop.InputProgramCalls;
using static Vantor.Desktop.WindowMessage;

namespace Vantor.Desktop;

/// <summary>
/// A talk with the player's input program. It has a thread of its own, as Xlib waits for answers without end, even for those of a program that was
/// killed meanwhile; and a connection of its own, where the window does not read along.
/// </summary>
sealed unsafe partial class InputProgramTalk
{
    /// <summary>
    /// A key that no keyboard has. Programs say nothing when they take a key, but they hand back this one, whatever they gather. By then they have
    /// dealt with all before it.
    /// </summary>
    const int Mark = 8;

    const int RetryPause = 1000;                                 // milliseconds

    readonly nint window;
    readonly BlockingCollection<Action> wishes = [];
    readonly BlockingCollection<InputAnswer> answers = [];
    nint connection, context;                                    // 0 while there is none
    long triedAt = -RetryPause;
    bool showsInText, isMarkBack;
    int enter;                                                   // that of the keypad, which is rare: what comes back late was pressed here
    int asked;                                                   // the key that it thinks about; 0 when it has given it back
    (short X, short Y) shownAt;
    volatile bool isOver;

    public InputProgramTalk(nint window)
    {
        this.window = window;
        new Thread(Run) { IsBackground = true, Name = "Input program" }.Start();
    }

    // What the window's thread asks for. Questions are answered in their order, each with "done" at its end.

    public void Press(WindowMessage key) => wishes.Add(() => Answer(() => TakeKey(key)));

    /// <summary>Writes what is gathered: all programs do so on Enter.</summary>
    public void Finish() => wishes.Add(() => Answer(PressEnter));

    public void Forget() => wishes.Add(() => Answer(Reset));

    /// <summary>Some programs wait for Shift or another key to be let go.</summary>
    public void Release(WindowMessage key) => wishes.Add(() => _ = Pass(key));

    public void Focus() => wishes.Add(() => { if (IsOpen()) InputProgramCalls.Focus(context); });

    public void Unfocus() => wishes.Add(() => { if (context != 0) InputProgramCalls.Unfocus(context); });

    /// <param name="caret">In the window's pixels, from the upper left corner: there the program opens its lists.</param>
    public void ShowAt(Vector2 caret)
    {
        var place = ((short)caret.X, (short)caret.Y);
        if (place == shownAt) return;
        shownAt = place;
        wishes.Add(SetPlace);
    }

    /// <summary>Whether the thread that asks is one of a talk.</summary>
    public static bool IsHere => own is not null;

    /// <param name="patience">In milliseconds.</param>
    public bool TryHear(out InputAnswer answer, int patience) => answers.TryTake(out answer, patience);

    /// <summary>Leaves a program that hangs.</summary>
    /// <returns>A new talk, which answers once when the program does.</returns>
    public InputProgramTalk BeginAnew()
    {
        isOver = true;
        var next = new InputProgramTalk(window);
        next.Forget();
        return next;
    }

    // What goes on in the talk's own thread.

    void Run()
    {
        const nint keypadEnter = 0xFF8D;
        const int pause = 20;                                    // milliseconds: the player may choose a letter in the program's own window
        own = this;
        connection = Connect();
        if (connection == 0) return;
        enter = KeyOf(connection, keypadEnter);
        while (!isOver)
        {
            if (wishes.TryTake(out var wish, context == 0 ? Timeout.Infinite : pause)) wish();
            HearAll();
        }
        _ = Disconnect(connection);
    }

    /// <summary>Begins to talk as soon as there is a program. It may be started, or started anew, while the game runs.</summary>
    bool IsOpen()
    {
        if (context != 0 || Environment.TickCount64 - triedAt < RetryPause) return context != 0;
        triedAt = Environment.TickCount64;
        var program = Choose(InputProgramSettings.Chosen) == 0 ? 0 : Open(connection);
        if (program == 0) return false;

        _ = SetProgramValue(program, "destroyCallback", listeners + 4);
        var hearing = MakeList(0, Lasting("preeditStartCallback"u8), listeners, Lasting("preeditDoneCallback"u8), listeners + 1,
            Lasting("preeditDrawCallback"u8), listeners + 2, Lasting("preeditCaretCallback"u8), listeners + 3);
        context = Begin(program, "inputStyle", InText, "clientWindow", window, "focusWindow", window, "preeditAttributes", hearing);
        if (context == 0) context = Begin(program, "inputStyle", InOwnWindow, "clientWindow", window, "focusWindow", window);
        _ = Free(hearing);
        if (context == 0) return false;
        showsInText = CanShowInText(program);
        InputProgramCalls.Focus(context);
        SetPlace();
        return true;
    }

    /// <summary>Some begin a talk in that manner although they do not know it.</summary>
    static bool CanShowInText(nint program)
    {
        _ = GetManners(program, "queryInputStyle", out var manners);
        if (manners == null) return false;
        var canShow = new ReadOnlySpan<nint>((void*)manners->First, manners->Count).Contains(InText);
        _ = Free(manners);
        return canShow;
    }

    void SetPlace()
    {
        if (context == 0) return;
        var place = shownAt;
        var list = MakeList(0, Lasting("spotLocation"u8), &place);
        _ = SetValue(context, "preeditAttributes", list);
        _ = Free(list);
    }

    void Answer(Action question)
    {
        if (IsOpen()) question();
        answers.Add(new(InputAnswerKind.Done));
    }

    void TakeKey(WindowMessage key)
    {
        if (!Pass(key)) return;
        AwaitAnswer(key.Key);
        if (asked != 0 && context != 0) answers.Add(new(InputAnswerKind.TakesKey));
        (asked, seen) = (0, string.Concat(gathered));
    }

    void PressEnter()
    {
        if (Pass(new() { Kind = KeyPress, Window = window, Key = enter })) AwaitAnswer(enter);
        asked = 0;
        if (gathered.Count == 0) Say(seen);                      // some drop it when the player goes to another window
    }

    /// <summary>
    /// Waits until the program has dealt with a key. It has when the mark is back, but for some that send letters, and keys after them, later than
    /// that. Those show what they gather.
    /// </summary>
    void AwaitAnswer(int key)
    {
        const int patience = 100;                                // milliseconds; few keys change nothing
        (asked, hasGathered) = (key, false);
        AwaitMark();
        if (!showsInText) return;
        for (var since = Stopwatch.StartNew(); asked != 0 && !hasGathered && since.ElapsedMilliseconds < patience; HearAll()) Thread.Sleep(1);
    }

    void Reset()
    {
        _ = Free(InputProgramCalls.Reset(context));
        AwaitMark();
        Gather([]);
        seen = "";
    }

    /// <returns>Whether the program looks at it.</returns>
    bool Pass(WindowMessage message)
    {
        message.Connection = connection;
        return context != 0 && Filter(&message) != 0;
    }

    /// <summary>Waits until the program has dealt with all that it was told.</summary>
    void AwaitMark()
    {
        isMarkBack = !Pass(new() { Kind = KeyRelease, Window = window, Key = Mark });
        if (isMarkBack) SetPlace();                              // it wants no keys at the moment, but Xlib waits for it here
        while (!isMarkBack && context != 0) HearNext();
        HearAll();
    }

    void HearAll()
    {
        while (CountMessages(connection) > 0) HearNext();
    }

    void HearNext()
    {
        WindowMessage message;
        _ = Read(connection, &message);
        if (Filter(&message) != 0) return;
        if (message.Kind == KeyRelease) isMarkBack |= message.Key == Mark;
        if (message.Kind != KeyPress) return;
        if (message.Key == 0) Write(message);
        else if (message.Key == asked) asked = 0;
        else if (message.Key != enter) answers.Add(new(InputAnswerKind.LateKey, "", message));
    }
}
