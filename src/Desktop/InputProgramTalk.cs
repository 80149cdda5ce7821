using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using static Vantor.Desktop.InputProgramCalls;
using static Vantor.Desktop.WindowMessage;

namespace Vantor.Desktop;

/// <summary>
/// A talk with the player's input program. It has a thread of its own, as Xlib waits for answers without end, even for those of a program that was killed
/// meanwhile; and a connection of its own, where the window does not read along.
/// </summary>
sealed unsafe class InputProgramTalk
{
    /// <summary>
    /// A key that no keyboard has. Programs say nothing when they take a key, but they hand back this one, whatever they gather. By then they have
    /// dealt with all before it.
    /// </summary>
    const int Mark = 8;

    const int RetryPause = 1000;                                 // milliseconds

    static readonly Listener* listeners = MakeListeners();
    [ThreadStatic] static InputProgramTalk? own;

    readonly nint window;
    readonly BlockingCollection<Action> wishes = [];
    readonly BlockingCollection<InputAnswer> answers = [];
    readonly List<Rune> gathered = [];
    nint connection, context;                                    // 0 while there is none
    long triedAt = -RetryPause;
    bool showsInText, hasGathered, isMarkBack;
    int enter;                                                   // the key that has the program write what it gathers: that of the keypad, which is rare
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
        const int pause = 20;                                    // milliseconds: the player may choose a letter in the program's own window
        own = this;
        const nint keypadEnter = 0xFF8D;
        connection = Connect();
        if (connection != 0) enter = KeyOf(connection, keypadEnter);
        while (connection != 0 && !isOver)
        {
            if (wishes.TryTake(out var wish, pause)) wish();
            HearAll();
        }
    }

    /// <summary>Begins to talk as soon as there is a program. It may be started, or started anew, while the game runs.</summary>
    bool IsOpen()
    {
        if (context != 0 || Environment.TickCount64 - triedAt < RetryPause) return context != 0;
        triedAt = Environment.TickCount64;
        if (Marshal.PtrToStringUTF8(Choose("")) is null or "" or "@im=none" or "@im=local") return false;       // the window joins accents by itself
        var program = Open(connection);
        if (program == 0) return false;

        _ = SetProgramValue(program, "destroyCallback", listeners + 4);
        var hearing = MakeList(0, Lasting("preeditStartCallback"u8), listeners, Lasting("preeditDoneCallback"u8), listeners + 1,
            Lasting("preeditDrawCallback"u8), listeners + 2, Lasting("preeditCaretCallback"u8), listeners + 3);
        context = Begin(program, "inputStyle", InText, "clientWindow", window, "focusWindow", window, "preeditAttributes", hearing);
        showsInText = context != 0;
        if (!showsInText) context = Begin(program, "inputStyle", InOwnWindow, "clientWindow", window, "focusWindow", window);
        _ = Free(hearing);
        if (context == 0) return false;
        InputProgramCalls.Focus(context);
        SetPlace();
        return true;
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
        asked = 0;
    }

    void PressEnter()
    {
        if (Pass(new() { Kind = KeyPress, Window = window, Key = enter })) AwaitAnswer(enter);
        asked = 0;
    }

    /// <summary>
    /// Waits until the program has dealt with a key. It has when the mark is back, but for some that send letters, and keys after them, later than that.
    /// Those show what they gather.
    /// </summary>
    void AwaitAnswer(int key)
    {
        const int patience = 100;                                // milliseconds; few keys change nothing
        (asked, hasGathered) = (key, false);
        AwaitMark();
        for (var since = Stopwatch.StartNew(); showsInText && asked != 0 && !hasGathered && since.ElapsedMilliseconds < patience; HearAll()) Thread.Sleep(1);
    }

    void Reset()
    {
        NativeMemory.Free(InputProgramCalls.Reset(context));
        AwaitMark();
        Gather([]);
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

    void Write(WindowMessage letters)
    {
        const int most = 4096;
        var text = stackalloc byte[most];
        var length = context == 0 ? 0 : LettersOf(context, &letters, text, most, out _, out _);
        if (length > 0) answers.Add(new(InputAnswerKind.Letters, Encoding.UTF8.GetString(text, Math.Min(length, most))));
    }

    void Gather(IEnumerable<Rune> letters, int from = 0, int replaced = int.MaxValue)
    {
        from = Math.Clamp(from, 0, gathered.Count);
        gathered.RemoveRange(from, Math.Clamp(replaced, 0, gathered.Count - from));
        gathered.InsertRange(from, letters);
        hasGathered |= gathered.Count > 0;
        answers.Add(new(InputAnswerKind.Gathered, string.Concat(gathered)));
    }

    // What the program calls. It does so in the thread that reads its messages.

    static Listener* MakeListeners()
    {
        var made = (Listener*)NativeMemory.AllocZeroed(5, (nuint)sizeof(Listener));
        made[0] = new(0, (nint)(delegate* unmanaged[Cdecl]<nint, nint, nint, int>)&BeginGathering);
        made[1] = new(0, (nint)(delegate* unmanaged[Cdecl]<nint, nint, nint, int>)&EndGathering);
        made[2] = new(0, (nint)(delegate* unmanaged[Cdecl]<nint, nint, Change*, int>)&Redraw);
        made[3] = made[0];                                       // of the caret, which stays at the end
        made[4] = new(0, (nint)(delegate* unmanaged[Cdecl]<nint, nint, nint, int>)&Lose);
        return made;
    }

    /// <summary>Where a text of the program itself lies: a list keeps only that.</summary>
    static byte* Lasting(ReadOnlySpan<byte> text) => (byte*)Unsafe.AsPointer(ref MemoryMarshal.GetReference(text));

    /// <returns>-1: it may gather as many letters as it likes.</returns>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int BeginGathering(nint context, nint data, nint nothing) => -1;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int EndGathering(nint context, nint data, nint nothing)
    {
        own!.Gather([]);
        return 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Redraw(nint context, nint data, Change* change)
    {
        if (change->New == 0) own!.Gather([], change->From, change->Length);
        else if (TextOf(*(Letters*)change->New) is { } text) own!.Gather(text.EnumerateRunes(), change->From, change->Length);
        return 0;
    }

    /// <returns>Null if only the look of the letters changes.</returns>
    static string? TextOf(in Letters letters) => letters.AreWide != 0 && letters.Text != 0
        ? Encoding.UTF32.GetString((byte*)letters.Text, letters.Count * 4)
        : Marshal.PtrToStringUTF8(letters.Text);

    /// <summary>The program has ended. What the player saw of its letters is written; all else that belongs to it is freed by now.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Lose(nint program, nint data, nint nothing)
    {
        var rest = string.Concat(own!.gathered);
        own.context = 0;
        own.Gather([]);
        if (rest != "") own.answers.Add(new(InputAnswerKind.Letters, rest));
        return 0;
    }
}
