using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using static Vantor.Desktop.WindowMessage;

namespace Vantor.Desktop;

/// <summary>
/// The player's input program, which makes letters of several keys, as Korean and Chinese need it. It hears of keys only while a text is selected:
/// else it would gather those by which he runs. It answers over a connection of its own, where the window does not read along.
/// </summary>
static unsafe partial class InputProgram
{
    const int Patience = 50;                                     // milliseconds
    const nint InText = 0x402, Elsewhere = 0x408;                // where it shows what it has gathered so far

    /// <summary>A change of what it has gathered.</summary>
    readonly record struct Change(int Caret, int From, int Length, nint New);

    readonly record struct Letters(ushort Count, nint Look, int AreWide, nint Text);

    static readonly StringBuilder gathered = new();
    static readonly Queue<WindowMessage> answers = [];
    static readonly nint* callbacks = MakeCallbacks();         // pairs of data, of which there is none, and function
    static nint connection;
    static nint talk;                                            // 0 while there is none
    static bool isListening, showsInText;
    static (short X, short Y) shownAt;

    /// <summary>Opens the window so that it does not ask the input program by itself.</summary>
    public static void OpenWithout(Action openWindow)
    {
        const string choice = "XMODIFIERS";
        var isLinux = OperatingSystem.IsLinux();
        if (isLinux) _ = SetVariable(choice, "@im=none", replaces: 1);
        openWindow();
        if (isLinux) _ = Environment.GetEnvironmentVariable(choice) is { } own ? SetVariable(choice, own, replaces: 1) : RemoveVariable(choice);
    }

    /// <summary>Whether letters come from here, and not from the window.</summary>
    public static bool Writes => isListening;

    public static bool HasAnswered => answers.Count > 0 || connection != 0 && Pending(connection) > 0;

    /// <summary>Lets the program have a key, if the player types into a text.</summary>
    /// <returns>Whether it has it. What it does not need comes back by <see cref="TryHear"/>.</returns>
    public static bool Takes(WindowMessage key)
    {
        Listen(TextInput.Selected is { IsMasked: false }, key.Window);                 // passwords are typed as the keys say
        if (!isListening) return false;
        key.Connection = connection;
        var isKept = Filter(&key, 0) != 0;
        if (key.Kind != KeyPress) return true;
        if (isKept) AwaitAnswer();
        else answers.Enqueue(key);
        return true;
    }

    /// <summary>What the player does next must not overtake a letter. Some keys need no answer.</summary>
    static void AwaitAnswer()
    {
        for (var since = Stopwatch.StartNew(); !HasAnswered && since.ElapsedMilliseconds < Patience;) Thread.Sleep(1);
    }

    /// <summary>Tells it where it may show what it suggests, in the window's pixels from the upper left corner.</summary>
    public static void ShowAt(Vector2 caret)
    {
        var place = ((short)caret.X, (short)caret.Y);
        if (!isListening || place == shownAt) return;
        shownAt = place;
        var list = MakeList(0, Lasting("spotLocation"u8), &place, 0);
        _ = SetPlace(talk, "preeditAttributes", list, 0);
        _ = Free(list);
    }

    /// <summary>Takes one answer: letters, or a key that the program does not need.</summary>
    /// <returns>Whether it is a key that the window may have.</returns>
    public static bool TryHear(out WindowMessage key)
    {
        Collect();
        if (!answers.TryDequeue(out key)) return false;
        Write(key);
        return key.Key != 0;
    }

    /// <summary>Writes what is gathered so far, as the player is about to go elsewhere.</summary>
    public static void Finish()
    {
        if (!isListening) return;
        isListening = false;
        var rest = gathered.ToString();
        UnsetFocus(talk);                                 // then most programs hand it over by themselves
        NativeMemory.Free(Reset(talk));
        if (!showsInText || rest != "") AwaitAnswer();
        Collect();
        if (answers.Count == 0 && rest != "") Input.Type(rest);
        while (answers.TryDequeue(out var letters)) Write(letters);
        Clear();
    }

    /// <summary>Begins to listen as soon as a text is selected, and forgets what is gathered when that ends.</summary>
    static void Listen(bool listens, nint window)
    {
        if (listens == isListening) return;
        if (listens && talk == 0) talk = Open(window);           // it may have been started meanwhile
        if (talk == 0) return;
        isListening = listens;
        if (listens)
        {
            SetFocus(talk);
            return;
        }
        UnsetFocus(talk);
        NativeMemory.Free(Reset(talk));
        Collect();
        answers.Clear();
        Clear();
    }

    static void Clear()
    {
        gathered.Clear();
        Input.Compose("");
    }

    static void Collect()
    {
        while (connection != 0 && Pending(connection) > 0)
        {
            WindowMessage answer;
            _ = Next(connection, &answer);
            if (Filter(&answer, 0) == 0 && answer.Kind == KeyPress) answers.Enqueue(answer);
        }
    }

    static void Write(WindowMessage key)
    {
        const int alt = 8;
        if (key.Key != 0 && (key.Buttons & alt) != 0) return;
        const int most = 1024;
        var text = stackalloc byte[most];
        if (talk == 0) return;
        var length = LettersOf(talk, &key, text, most, out _, out var kind);
        const int letters = 2, both = 4;
        if (kind is not (letters or both) || length <= 0) return;
        var typed = Encoding.UTF8.GetString(text, Math.Min(length, most));
        if (typed.Any(char.IsControl)) return;
        Input.Type(typed);
        Input.Compose(gathered.ToString());                      // the program may already have begun the next letter
    }

    static nint Open(nint window)
    {
        try
        {
            if (!OperatingSystem.IsLinux() || window == 0) return 0;
            if (connection == 0) connection = Connect(null);
            if (connection == 0) return 0;
            _ = Choose("");
            var program = OpenProgram(connection, 0, 0, 0);
            if (program == 0) return 0;
            _ = SetValue(program, "destroyCallback", callbacks + 8, 0);
            var hearing = MakeList(0, Lasting("preeditStartCallback"u8), callbacks, Lasting("preeditDoneCallback"u8), callbacks + 2,
                Lasting("preeditDrawCallback"u8), callbacks + 4, Lasting("preeditCaretCallback"u8), callbacks + 6, 0);
            var talk = Begin(program, "inputStyle", InText, "clientWindow", window, "focusWindow", window, "preeditAttributes", hearing, 0);
            (showsInText, shownAt) = (talk != 0, default);
            return showsInText ? talk : Begin(program, "inputStyle", Elsewhere, "clientWindow", window, "focusWindow", window, null, 0, 0);
        }
        catch (DllNotFoundException) { return 0; }
    }

    /// <summary>Where a text of the program itself lies: a list keeps only that.</summary>
    static byte* Lasting(ReadOnlySpan<byte> text) => (byte*)Unsafe.AsPointer(ref MemoryMarshal.GetReference(text));

    static nint* MakeCallbacks()
    {
        var made = (nint*)NativeMemory.AllocZeroed(10, (nuint)sizeof(nint));
        made[1] = (nint)(delegate* unmanaged[Cdecl]<nint, nint, Change*, int>)&Ignore;
        made[3] = (nint)(delegate* unmanaged[Cdecl]<nint, nint, Change*, int>)&Empty;
        made[5] = (nint)(delegate* unmanaged[Cdecl]<nint, nint, Change*, int>)&Redraw;
        made[7] = made[1];
        made[9] = (nint)(delegate* unmanaged[Cdecl]<nint, nint, Change*, int>)&Lose;
        return made;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Ignore(nint talk, nint data, Change* change) => -1;            // for the first one: as many letters as it likes

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Empty(nint talk, nint data, Change* change)
    {
        Clear();
        return 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Redraw(nint talk, nint data, Change* change)
    {
        var from = Math.Clamp(change->From, 0, gathered.Length);
        gathered.Remove(from, Math.Clamp(change->Length, 0, gathered.Length - from));
        if (change->New != 0) gathered.Insert(from, TextOf(*(Letters*)change->New));
        Input.Compose(gathered.ToString());
        return 0;
    }

    /// <summary>The program has ended. All that belongs to it is freed by now.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Lose(nint program, nint data, Change* nothing)
    {
        (talk, isListening) = (0, false);
        Clear();
        return 0;
    }

    static string TextOf(in Letters letters) => letters.AreWide != 0
        ? Encoding.UTF32.GetString((byte*)letters.Text, letters.Count * 4)
        : Marshal.PtrToStringUTF8(letters.Text) ?? "";

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int replaces);

    [LibraryImport("libc", EntryPoint = "unsetenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int RemoveVariable(string name);

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Connect(string? name);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetLocaleModifiers", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Choose(string program);

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenIM")]
    private static partial nint OpenProgram(nint connection, nint settings, nint name, nint kind);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetIMValues", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint SetValue(nint program, string name, nint* value, nint end);

    [LibraryImport("libX11.so.6", EntryPoint = "XVaCreateNestedList")]
    private static partial nint MakeList(int unused, byte* name1, nint* value1, byte* name2, nint* value2,
        byte* name3, nint* value3, byte* name4, nint* value4, nint end);

    [LibraryImport("libX11.so.6", EntryPoint = "XVaCreateNestedList")]
    private static partial nint MakeList(int unused, byte* name, void* value, nint end);

    [LibraryImport("libX11.so.6", EntryPoint = "XFree")]
    private static partial int Free(nint list);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetICValues", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint SetPlace(nint talk, string name, nint value, nint end);

    [LibraryImport("libX11.so.6", EntryPoint = "XCreateIC", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Begin(nint program, string name1, nint value1, string name2, nint value2, string name3, nint value3,
        string? name4, nint value4, nint end);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetICFocus")]
    private static partial void SetFocus(nint talk);

    [LibraryImport("libX11.so.6", EntryPoint = "XUnsetICFocus")]
    private static partial void UnsetFocus(nint talk);

    [LibraryImport("libX11.so.6", EntryPoint = "Xutf8ResetIC")]
    private static partial void* Reset(nint talk);

    [LibraryImport("libX11.so.6", EntryPoint = "XFilterEvent")]
    private static partial int Filter(WindowMessage* message, nint window);

    [LibraryImport("libX11.so.6", EntryPoint = "Xutf8LookupString")]
    private static partial int LettersOf(nint talk, WindowMessage* key, byte* text, int most, out nint symbol, out int kind);

    [LibraryImport("libX11.so.6", EntryPoint = "XPending")]
    private static partial int Pending(nint connection);

    [LibraryImport("libX11.so.6", EntryPoint = "XNextEvent")]
    private static partial int Next(nint connection, WindowMessage* message);
}
