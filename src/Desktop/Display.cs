using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>Finds out whether a window can open at all: without a display Raylib ends the process with a crash.</summary>
static partial class Display
{
    public static bool IsReachable
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return true;
            try
            {
                var display = Open(null);
                if (display == 0) return false;
                _ = Close(display);
                return true;
            }
            catch (DllNotFoundException)
            {
                return false;
            }
        }
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(string? name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int Close(nint display);
}
