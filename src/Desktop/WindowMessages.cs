using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static Vantor.Desktop.WindowMessage;

namespace Vantor.Desktop;

/// <summary>
/// Hands the window what the player does one by one. Raylib only tells what has changed since it was last asked: not in which order, nor that a button
/// went down and up again, nor more than 16 keys. So what the X server says of keyboard and mouse is held back as it comes in.
/// </summary>
static unsafe partial class WindowMessages
{
    static readonly Queue<WindowMessage> heldBack = [];
    static readonly HashSet<int> heldKeys = [];
    static long time;                                            // of the last press
    static nint? connection;                                     // the one that the window draws through; 0 where there is none
    static delegate* unmanaged[Cdecl]<nint, WindowMessage*, nint, int> read;      // the connection's own reader, the same for all kinds

    public static bool AreHeldBack => heldBack.Count > 0 || InputProgram.HasAnswered;

    /// <summary>Lets the window have the next one. What is typed into a text goes to the player's input program first.</summary>
    public static void PassNext()
    {
        connection ??= Connect();
        if (InputProgram.TryHear(out var key)) Pass(key with { Time = ++time });       // the window ignores presses that are older than the last one
        else if (heldBack.TryDequeue(out var message) && !IsKept(message)) Pass(message);
    }

    static bool IsKept(in WindowMessage message)
    {
        if (message.Kind == KeyPress)
        {
            heldKeys.Add(message.Key);
            time = message.Time;
        }
        if (message.Kind == KeyRelease) heldKeys.Remove(message.Key);
        if (message.Kind == ButtonPress) InputProgram.Finish();
        return message.Kind is KeyPress or KeyRelease && InputProgram.Takes(message) && message.Kind == KeyPress;
    }

    /// <summary>The window hears of a release at once. So if a key comes back from the input program later than that, it is released again.</summary>
    static void Pass(WindowMessage message)
    {
        message.Connection = connection!.Value;
        if (message.Kind == KeyPress && !heldKeys.Contains(message.Key))
        {
            var release = message with { Kind = KeyRelease };
            _ = PutBackEvent(connection.Value, &release);
        }
        _ = PutBackEvent(connection.Value, &message);
    }

    static nint Connect()
    {
        if (!OperatingSystem.IsLinux()) return 0;
        try
        {
            var display = CurrentDisplay();
            for (var kind = KeyPress; display != 0 && kind <= FocusOut; kind++) read = SetReader(display, kind, &HoldBack);
            return display;
        }
        catch (DllNotFoundException) { return 0; }
    }

    /// <returns>0: the window does not hear of it yet.</returns>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int HoldBack(nint display, WindowMessage* message, nint sent)
    {
        if (read(display, message, sent) != 0) heldBack.Enqueue(*message);
        return 0;
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    private static partial nint CurrentDisplay();

    [LibraryImport("libX11.so.6", EntryPoint = "XESetWireToEvent")]
    private static partial delegate* unmanaged[Cdecl]<nint, WindowMessage*, nint, int> SetReader(
        nint display, int kind, delegate* unmanaged[Cdecl]<nint, WindowMessage*, nint, int> reader);

    [LibraryImport("libX11.so.6", EntryPoint = "XPutBackEvent")]
    private static partial int PutBackEvent(nint display, WindowMessage* message);
}
