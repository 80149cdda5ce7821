using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vantor.Desktop.Tests;

/// <summary>Types and clicks faster than anybody can: the window hears of all at the same moment.</summary>
static unsafe partial class QuickHands
{
    /// <summary>Keys that write no letter, for use among those that do.</summary>
    public const char Enter = '\uFF0D', Backspace = '\uFF08';

    /// <summary>For the window of a test. That of another process, which may be open on the same screen, has another width.</summary>
    public static readonly int OwnWidth = 100 + Environment.ProcessId % 500;

    enum Message { KeyPress = 2, KeyRelease, ButtonPress, ButtonRelease, MouseMoved, FocusOut = 10, ForPrograms = 33 }

    /// <summary>The connection to the screen. It stays open: a bare X server starts anew when its last client leaves.</summary>
    static readonly nint display = Connect();

    static nint Connect()
    {
        _ = SetErrorHandler(&Ignore);                        // a window may close at any moment
        return Open(null);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Ignore(nint display, void* mistake) => 0;

    /// <param name="width">Of the window that is meant. Other tests may have theirs on the same screen.</param>
    /// <param name="x">In its pixels, from the upper left corner.</param>
    /// <param name="before">Small letters and other keys that are typed before the click.</param>
    /// <param name="after">Typed after it.</param>
    public static void Click(int width, int x, int y, string before = "", string after = "") => Tell(width, window =>
    {
        Type(window, before);
        const int left = 1;
        foreach (var message in (ReadOnlySpan<Message>)[Message.MouseMoved, Message.ButtonPress, Message.ButtonRelease])
            Send(window, message, left, x, y);
        Type(window, after);
    });

    /// <summary>Presses a key, and lets go of it while the desktop has the keyboard for itself.</summary>
    public static void PressAndLeave(int width, char letter) => Tell(width, window =>
    {
        Send(window, Message.KeyPress, KeyOf(display, letter));
        Send(window, Message.FocusOut, 0, isTaken: true);
    });

    /// <summary>Touches the cross in the window's frame.</summary>
    public static void Close(int width) => Tell(width, static window =>
    {
        var message = stackalloc nint[24];
        (message[0], message[4], message[5], message[6]) = ((int)Message.ForPrograms, window, AtomOf(display, "WM_PROTOCOLS"), 32);
        message[7] = AtomOf(display, "WM_DELETE_WINDOW");
        _ = SendEvent(display, window, 0, mask: 0, (int*)message);
    });

    /// <summary>Whether an input program of that name is ready.</summary>
    public static bool IsReady(string inputProgram) => OwnerOf(display, AtomOf(display, "@server=" + inputProgram)) != 0;

    static void Tell(int width, Action<nint> tell)
    {
        if (display == 0 || QueryTree(display, RootOf(display), out _, out _, out var windows, out var count) == 0 || windows == null) return;
        for (var i = 0; i < count; i++)
            if (GeometryOf(display, windows[i], out _, out _, out _, out var found, out _, out _, out _) != 0 && found == width) tell(windows[i]);
        _ = Free(windows);
        _ = Deliver(display, discards: 0);
    }

    static void Type(nint window, string letters)
    {
        foreach (var letter in letters)
        {
            Send(window, Message.KeyPress, KeyOf(display, letter));
            Send(window, Message.KeyRelease, KeyOf(display, letter));
        }
    }

    static void Send(nint window, Message what, int number, int x = 0, int y = 0, bool isTaken = false)
    {
        var message = stackalloc int[48];
        (message[0], message[16], message[17], message[21]) = ((int)what, x, y, number);
        *(nint*)(message + 8) = window;
        message[10] = isTaken ? 1 : 0;
        _ = SendEvent(display, window, 0, mask: 0, message);                         // no mask: to whoever made the window
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(string? name);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    private static partial nint SetErrorHandler(delegate* unmanaged[Cdecl]<nint, void*, int> handler);

    [LibraryImport("libX11.so.6", EntryPoint = "XSync")]
    private static partial int Deliver(nint display, int discards);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint RootOf(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryTree")]
    private static partial int QueryTree(nint display, nint window, out nint root, out nint parent, out nint* children, out int count);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetGeometry")]
    private static partial int GeometryOf(
        nint display, nint window, out nint root, out int x, out int y, out int width, out int height, out int border, out int depth);

    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint AtomOf(nint display, string name, int isKnown = 0);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetSelectionOwner")]
    private static partial nint OwnerOf(nint display, nint selection);

    [LibraryImport("libX11.so.6", EntryPoint = "XKeysymToKeycode")]
    private static partial byte KeyOf(nint display, nint letter);

    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")]
    private static partial int SendEvent(nint display, nint window, int propagates, nint mask, int* message);

    [LibraryImport("libX11.so.6", EntryPoint = "XFree")]
    private static partial int Free(void* data);
}
