using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>
/// Hands the window what the player does one by one. Raylib only tells what has changed since it was last asked: not in which order, nor that a button
/// went down and up again, nor more than 16 keys. So what the X server says of keyboard and mouse is held back as it comes in.
/// </summary>
static unsafe partial class WindowMessages
{
    static readonly Queue<WindowMessage> heldBack = [];
    static WindowMessage? told;                                  // to the input program, which thinks about it
    static nint? connection;                                     // the one that the window draws through; 0 where there is none
    static delegate* unmanaged[Cdecl]<nint, WindowMessage*, nint, int> read;      // the connection's own reader, the same for all kinds

    /// <summary>Whether one is held back that need not wait.</summary>
    public static bool AreReady => !InputProgram.IsThinking && heldBack.TryPeek(out var first) && !MustWait(first);

    /// <summary>Lets the window have the next one, unless the player's input program takes it.</summary>
    public static void PassNext()
    {
        connection ??= Connect();
        InputProgram.Listen();
        if (told is null && AreReady)
        {
            told = heldBack.Dequeue();
            InputProgram.Tell(told.Value);
            InputProgram.Listen();
        }
        else if (told is null && heldBack.Count == 0) HeldKeys.CatchUp(connection.Value);
        if (InputProgram.IsThinking || told is not { } message) return;
        told = null;
        if (InputProgram.LeavesMessage) Pass(message);
    }

    /// <summary>Lets the window have a key that nobody holds any longer.</summary>
    public static void Press(WindowMessage key)
    {
        Pass(key with { Kind = WindowMessage.KeyRelease });      // read in reverse order
        Pass(key);
    }

    /// <summary>Lets the window have a message next, before all others.</summary>
    public static void Pass(WindowMessage message)
    {
        message.Connection = connection!.Value;
        message.Time = 0;                                        // else two presses in the same millisecond are one to the window
        _ = PutBackEvent(connection.Value, &message);
    }

    /// <summary>Whether only the next frame will show for which text a key is, or whether for any.</summary>
    static bool MustWait(in WindowMessage message) => message.Kind == WindowMessage.KeyPress && Input.MayLeadElsewhere;

    static nint Connect()
    {
        if (!OperatingSystem.IsLinux()) return 0;
        try
        {
            var display = CurrentDisplay();
            for (var kind = WindowMessage.KeyPress; display != 0 && kind <= WindowMessage.FocusOut; kind++) read = SetReader(display, kind, &HoldBack);
            return display;
        }
        catch (DllNotFoundException) { return 0; }
    }

    /// <returns>0: the window does not hear of it yet.</returns>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int HoldBack(nint display, WindowMessage* message, nint sent)
    {
        if (read(display, message, sent) == 0) return 0;
        heldBack.Enqueue(*message);
        HeldKeys.Notice(*message);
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
