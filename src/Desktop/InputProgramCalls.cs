using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>What Xlib and the C library offer to those who talk with an input program. A list of values ends with 0.</summary>
static unsafe partial class InputProgramCalls
{
    /// <summary>Where a program shows what it gathers.</summary>
    public const nint InText = 0x402, InOwnWindow = 0x408;

    public readonly record struct Manners(ushort Count, nint First);

    /// <summary>A function that the program calls, with data that nobody needs here.</summary>
    public readonly record struct Listener(nint Data, nint Function);

    /// <summary>A change of what it gathers, in letters.</summary>
    public readonly record struct Change(int Caret, int From, int Length, nint New);

    public readonly record struct Letters(ushort Count, nint Look, int AreWide, nint Text);

    const string C = "libc", X = "libX11.so.6";

    [LibraryImport(C, EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetVariable(string name, string value, int replaces = 1);

    /// <returns>0 if the system has no such language.</returns>
    [LibraryImport(C, EntryPoint = "setlocale", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint SetLanguage(int sort, string name);

    [LibraryImport(C, EntryPoint = "nl_langinfo")]
    public static partial nint LanguageValue(int which);

    [LibraryImport(X, EntryPoint = "XInitThreads")]
    public static partial int AllowThreads();

    [LibraryImport(X, EntryPoint = "XSetErrorHandler")]
    public static partial delegate* unmanaged[Cdecl]<nint, void*, int> SetErrorHandler(delegate* unmanaged[Cdecl]<nint, void*, int> handler);

    [LibraryImport(X, EntryPoint = "XSetIOErrorHandler")]
    public static partial delegate* unmanaged[Cdecl]<nint, int> SetLossHandler(delegate* unmanaged[Cdecl]<nint, int> handler);

    [LibraryImport(X, EntryPoint = "XOpenDisplay")]
    public static partial nint Connect(nint name = 0);

    [LibraryImport(X, EntryPoint = "XCloseDisplay")]
    public static partial int Disconnect(nint connection);

    [LibraryImport(X, EntryPoint = "XPending")]
    public static partial int CountMessages(nint connection);

    /// <summary>Waits for the next message.</summary>
    [LibraryImport(X, EntryPoint = "XNextEvent")]
    public static partial int Read(nint connection, WindowMessage* message);

    /// <summary>Makes the program that is named there the one to open.</summary>
    /// <returns>0 if that is no name.</returns>
    [LibraryImport(X, EntryPoint = "XSetLocaleModifiers", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint Choose(string name);

    [LibraryImport(X, EntryPoint = "XOpenIM")]
    public static partial nint Open(nint connection, nint settings = 0, nint name = 0, nint kind = 0);

    [LibraryImport(X, EntryPoint = "XGetIMValues", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint GetManners(nint program, string name, out Manners* manners, nint end = 0);

    [LibraryImport(X, EntryPoint = "XSetIMValues", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint SetProgramValue(nint program, string name, void* value, nint end = 0);

    [LibraryImport(X, EntryPoint = "XCreateIC", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint Begin(nint program, string name1, nint value1, string name2, nint value2, string name3, nint value3,
        string? name4 = null, void* value4 = null, nint end = 0);

    [LibraryImport(X, EntryPoint = "XSetICValues", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint SetValue(nint context, string name, void* value, nint end = 0);

    [LibraryImport(X, EntryPoint = "XSetICFocus")]
    public static partial void Focus(nint context);

    [LibraryImport(X, EntryPoint = "XUnsetICFocus")]
    public static partial void Unfocus(nint context);

    /// <returns>What it held, for <see cref="Free"/>.</returns>
    [LibraryImport(X, EntryPoint = "Xutf8ResetIC")]
    public static partial void* Reset(nint context);

    /// <summary>Hands a message to the program, if it is one for it.</summary>
    /// <returns>0 if it is not.</returns>
    [LibraryImport(X, EntryPoint = "XFilterEvent")]
    public static partial int Filter(WindowMessage* message, nint window = 0);

    [LibraryImport(X, EntryPoint = "Xutf8LookupString")]
    public static partial int LettersOf(nint context, WindowMessage* message, byte* text, int most, out nint symbol, out int kind);

    [LibraryImport(X, EntryPoint = "XKeysymToKeycode")]
    public static partial byte KeyOf(nint connection, nint symbol);

    /// <summary>Makes a list of values. It keeps only where names and values lie.</summary>
    [LibraryImport(X, EntryPoint = "XVaCreateNestedList")]
    public static partial void* MakeList(int unused, byte* name, void* value, nint end = 0);

    [LibraryImport(X, EntryPoint = "XVaCreateNestedList")]
    public static partial void* MakeList(int unused, byte* name1, Listener* value1, byte* name2, Listener* value2, byte* name3, Listener* value3,
        byte* name4, Listener* value4, nint end = 0);

    [LibraryImport(X, EntryPoint = "XFree")]
    public static partial int Free(void* data);
}
