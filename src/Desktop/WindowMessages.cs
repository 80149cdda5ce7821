using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>
/// Hands the window what the player does one by one. Raylib only tells what has changed since it was last asked: not in which order, nor that a button
/// went down and up again, nor more than 16 keys. So what the X server says of keyboard and mouse is held back as it comes in.
/// </summary>
sealed unsafe partial class WindowMessages(InputProgram program)
{
    static WindowMessages? open;                                 // there is one window at a time
    static delegate* unmanaged[Cdecl]<nint, WindowMessage*, nint, int> read;      // the connection's own reader, the same for all kinds

    readonly Queue<WindowMessage> heldBack = [];
    readonly HeldKeys keys = new();
    WindowMessage? told;                                         // to the player's input program, which thinks about it
    nint? connection;                                            // the one that the window draws through; 0 where there is none

    /// <summary>Whether one is held back that need not wait.</summary>
    public bool AreReady => !program.IsThinking && heldBack.TryPeek(out var first) && !MustWait(first);

    /// <summary>Lets the window have the next one, unless the input program takes it.</summary>
    public void PassNext()
    {
        connection ??= Connect();
        program.Listen();
        if (program.LateKeys.TryDequeue(out var late))
        {
            Pass(late with { Kind = WindowMessage.KeyRelease });           // which the window reads after the other: nobody holds the key any longer
            Pass(late);
            return;
        }
        if (told is null && heldBack.Count == 0 && keys.MustAsk)
            foreach (var missed in keys.Missed(connection.Value))
                if (missed.Kind == WindowMessage.KeyRelease || TextInput.Selected is null) heldBack.Enqueue(missed);      // else it would write
        if (told is null && AreReady)
        {
            told = heldBack.Dequeue();
            program.Tell(told.Value);
            program.Listen();
        }
        if (program.IsThinking || told is not { } message) return;
        told = null;
        if (program.LeavesMessage) Pass(message);
    }

    /// <summary>Whether only the next frame shows for which text a key is, if for any.</summary>
    static bool MustWait(in WindowMessage message) => message.Kind == WindowMessage.KeyPress && Input.MayLeadElsewhere;

    void Pass(WindowMessage message)
    {
        message.Connection = connection!.Value;
        message.Time = 0;                                        // else two presses in the same millisecond are one to the window
        _ = PutBackEvent(connection.Value, &message);
    }

    nint Connect()
    {
        if (!OperatingSystem.IsLinux()) return 0;
        try
        {
            open = this;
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
        open!.heldBack.Enqueue(*message);
        open.keys.Notice(*message);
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
