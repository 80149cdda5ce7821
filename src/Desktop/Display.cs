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
    /// Whether a graphics card draws. Without one the processor does, and has no time to spare for smooth edges. Many a remote desktop and
    /// virtual machine has a card that it does not draw with, which shows as soon as there is a window.
    /// </summary>
    public static bool HasGraphicsCard =>
        !OperatingSystem.IsLinux() || (Directory.Exists("/dev/dri") || File.Exists("/dev/nvidia0")) && !IsDrawnByProcessor;

    static bool IsDrawnByProcessor =>
        (renderer ??= Raylib.IsWindowReady() ? AskRenderer() : null) is { } name && (name.Contains("llvmpipe") || name.Contains("softpipe"));

    /// <summary>What the graphics library calls what it draws with; null until there is a window.</summary>
    static string? renderer;

    // Asked here, as the library's wrapper has no call for it.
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
