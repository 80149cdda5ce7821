using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>What there is to draw on. Without a display Raylib would crash.</summary>
public static partial class Display
{
    /// <summary>Whether there is a display. The connection to it stays open: a bare X server starts anew when its last client leaves.</summary>
    public static bool IsReachable
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return true;
            try { return Open(null) != 0; }
            catch (DllNotFoundException) { return false; }
        }
    }

    /// <summary>
    /// Whether a graphics card draws. Without one the processor does, and has no time to spare for smooth edges. Only the window knows: many a
    /// remote desktop and virtual machine has a card that it does not draw with.
    /// </summary>
    public static bool HasGraphicsCard => hasCard ??= Raylib.IsWindowReady() ? !IsDrawnByProcessor()
        : throw new InvalidOperationException("Who draws is known once there is a window");

    static bool? hasCard;

    static bool IsDrawnByProcessor()
    {
        const int renderer = 0x1F01;
        return OperatingSystem.IsLinux() && Marshal.PtrToStringUTF8(Ask(renderer)) is { } name
            && (name.Contains("llvmpipe") || name.Contains("softpipe"));
    }

    /// <summary>
    /// Where the processor draws, hands what was drawn so far to its other threads: they fill it with pixels while this one goes on drawing. Otherwise
    /// they would begin when it ends.
    /// </summary>
    public static void HandOver()
    {
        if (!HasGraphicsCard) Flush();
    }

    // Asked here, as the library's wrapper has no calls for them.
    [LibraryImport("libGL.so.1", EntryPoint = "glGetString")]
    private static partial nint Ask(int what);

    [LibraryImport("libGL.so.1", EntryPoint = "glFlush")]
    private static partial void Flush();

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(string? name);
}
