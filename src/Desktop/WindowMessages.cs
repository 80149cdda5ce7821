using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>
/// Hands what the player does to the window one by one. Raylib tells what has changed since it was last asked, but not in which order, nor that a
/// button went down and up again, nor more than 16 keys. The X server's messages about it wait until they are taken, and can be held back.
/// </summary>
static unsafe partial class WindowMessages
{
    const int KeyPress = 2, FocusOut = 10;                       // what lies between them comes from keyboard and mouse, too

    [InlineArray(24)]
    struct Message
    {
        long part;
    }

    static readonly Queue<Message> heldBack = [];
    static nint? connection;                                     // the one that the window draws through; 0 where there is none

    /// <summary>Lets the window take the next message, and no other about keyboard or mouse.</summary>
    /// <returns>Whether more are held back.</returns>
    public static bool PassNext()
    {
        if ((connection ??= FindConnection()) is not (not 0 and var display)) return false;
        while (CheckIfEvent(display, out var message, &IsOfPlayer, 0) != 0) heldBack.Enqueue(message);
        if (heldBack.TryDequeue(out var next)) _ = PutBackEvent(display, next);
        return heldBack.Count > 0;
    }

    static nint FindConnection()
    {
        if (!OperatingSystem.IsLinux()) return 0;
        try { return CurrentDisplay(); }
        catch (DllNotFoundException) { return 0; }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int IsOfPlayer(nint display, int* type, nint argument) => *type is >= KeyPress and <= FocusOut ? 1 : 0;

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    private static partial nint CurrentDisplay();

    [LibraryImport("libX11.so.6", EntryPoint = "XCheckIfEvent")]
    private static partial int CheckIfEvent(nint display, out Message taken, delegate* unmanaged[Cdecl]<nint, int*, nint, int> isWanted, nint argument);

    [LibraryImport("libX11.so.6", EntryPoint = "XPutBackEvent")]
    private static partial int PutBackEvent(nint display, in Message message);
}
