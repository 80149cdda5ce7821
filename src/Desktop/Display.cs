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

    static bool IsDrawnByProcessor() =>
        OperatingSystem.IsLinux() && AskRenderer() is { } name && (name.Contains("llvmpipe") || name.Contains("softpipe"));

    /// <summary>What the graphics library calls what it draws with. Asked here, as the library's wrapper has no call for it.</summary>
    static unsafe string? AskRenderer()
    {
        const int rendererName = 0x1F01;
        var library = NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null);
        var ask = *(delegate* unmanaged<int, nint>*)NativeLibrary.GetExport(library, "glad_glGetString");
        return Marshal.PtrToStringUTF8(ask(rendererName));
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(string? name);
}
