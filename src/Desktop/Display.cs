using System.Runtime.InteropServices;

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

    /// <summary>Whether a graphics card draws. Without one the processor does, and has no time to spare for smooth edges.</summary>
    public static bool HasGraphicsCard =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/nvidia0");

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(string? name);
}
