using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>
/// Hands the window what the player does one by one. Raylib only tells what has changed since it was last asked: not in which order, nor that a button
/// went down and up again, nor more than 16 keys. So what the X server says of keyboard and mouse is held back as it comes in.
/// </summary>
static unsafe partial class WindowMessages
{
    const int KeyPress = 2, FocusOut = 10;                       // kinds of messages; those between them are of keyboard and mouse, too

    [InlineArray(24)]
    struct Message
    {
        long part;
    }

    static readonly Queue<Message> heldBack = [];
    static nint? connection;                                     // the one that the window draws through; 0 where there is none
    static delegate* unmanaged[Cdecl]<nint, Message*, nint, int> read;      // the connection's own reader, the same for all kinds

    public static bool AreHeldBack => heldBack.Count > 0;

    /// <summary>Lets the window have the next one.</summary>
    public static void PassNext()
    {
        connection ??= Connect();
        if (heldBack.TryDequeue(out var message)) _ = PutBackEvent(connection.Value, &message);
        else HeldKeys.CatchUp(connection.Value);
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
    static int HoldBack(nint display, Message* message, nint sent)
    {
        if (read(display, message, sent) == 0) return 0;
        heldBack.Enqueue(*message);
        HeldKeys.Notice(message);
        return 0;
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    private static partial nint CurrentDisplay();

    [LibraryImport("libX11.so.6", EntryPoint = "XESetWireToEvent")]
    private static partial delegate* unmanaged[Cdecl]<nint, Message*, nint, int> SetReader(
        nint display, int kind, delegate* unmanaged[Cdecl]<nint, Message*, nint, int> reader);

    [LibraryImport("libX11.so.6", EntryPoint = "XPutBackEvent")]
    private static partial int PutBackEvent(nint display, Message* message);
}
