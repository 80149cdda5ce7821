using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>
/// Raylib tells which mouse buttons are down, but not that one went down and up again before it was asked, as when a touchpad is
/// tapped. The X server's messages about it are still waiting then, and can be read without taking them away.
/// </summary>
static unsafe partial class MouseMessages
{
    /// <param name="Button">0 left, 1 right, 2 middle.</param>
    /// <param name="Place">In the window's pixels, from its upper left corner.</param>
    /// <param name="KeysBefore">How many keys went down before it.</param>
    public readonly record struct Change(int Button, bool IsDown, Vector2 Place, int KeysBefore);

    const int KeyPress = 2, Press = 4, Release = 5;
    const int Type = 0, X = 16, Y = 17, Number = 21;             // places in a message, in whole numbers

    static readonly List<Change> changes = [];
    static int keys;
    static nint? connection;                                     // the one that the window draws through; 0 where there is none

    /// <summary>What the window will take next. Others may come in between.</summary>
    public static List<Change> Waiting()
    {
        changes.Clear();
        keys = 0;
        if ((connection ??= FindConnection()) is not (not 0 and var display)) return changes;
        var taken = stackalloc long[24];
        _ = CheckIfEvent(display, taken, &Note, 0);
        return changes;
    }

    static nint FindConnection()
    {
        if (!OperatingSystem.IsLinux()) return 0;
        try { return CurrentDisplay(); }
        catch (DllNotFoundException) { return 0; }
    }

    /// <returns>0, which leaves the message where it is.</returns>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Note(nint display, int* message, nint argument)
    {
        if (message[Type] == KeyPress) keys++;
        if (message[Type] is Press or Release && message[Number] is >= 1 and <= 3)
            changes.Add(new(message[Number] switch { 1 => 0, 2 => 2, _ => 1 }, message[Type] == Press, new(message[X], message[Y]), keys));
        return 0;
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    private static partial nint CurrentDisplay();

    [LibraryImport("libX11.so.6", EntryPoint = "XCheckIfEvent")]
    private static partial int CheckIfEvent(nint display, long* taken, delegate* unmanaged[Cdecl]<nint, int*, nint, int> isWanted, nint argument);
}
