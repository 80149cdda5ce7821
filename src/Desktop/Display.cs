using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>Finds out whether a window can open at all: without a display Raylib crashes.</summary>
public static partial class Display
{
    /// <summary>The connection stays open: a bare X server starts anew when its last client leaves.</summary>
    public static bool IsReachable
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return true;
            try { return Open(null) != 0; }
            catch (DllNotFoundException) { return false; }
        }
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(string? name);
}
