using System.Diagnostics;
using System.Runtime.InteropServices;
using Tmds.DBus.Protocol;

namespace Vantor.Desktop;

/// <summary>Keeps the screen lit until the program ends: a character that hunts by itself needs no key.</summary>
static partial class ScreenLight
{
    const uint UntilFurtherNotice = 0x80000000, DisplayNeeded = 2;

    static DBusConnection? desktop;

    /// <summary>Tells the system once, from the window's thread.</summary>
    public static void Keep()
    {
        if (OperatingSystem.IsWindows()) _ = SetThreadExecutionState(UntilFurtherNotice | DisplayNeeded);
        else if (OperatingSystem.IsMacOS()) Process.Start("caffeinate", ["-d", "-w", $"{Environment.ProcessId}"])?.Dispose();
        else if (OperatingSystem.IsLinux() && DBusAddress.Session is { } address) _ = AskDesktop(address);
    }

    /// <summary>
    /// Asks a Linux desktop to keep the screen lit, which it does for as long as the connection lasts. One without such a service sleeps.
    /// </summary>
    static async Task AskDesktop(string address)
    {
        try
        {
            desktop = new(address);
            await desktop.ConnectAsync();
            await desktop.CallMethodAsync(Request(desktop));
        }
        catch (Exception e) when (e is DBusExceptionBase or IOException) { Log.Detail($"The screen may go dark: {e.Message}"); }
    }

    static MessageBuffer Request(DBusConnection desktop)
    {
        const string service = "org.freedesktop.ScreenSaver";
        using var writer = desktop.GetMessageWriter();
        writer.WriteMethodCallHeader(service, "/org/freedesktop/ScreenSaver", service, "Inhibit", "ss");
        writer.WriteString("Vantor");
        writer.WriteString("A game is played");
        return writer.CreateMessage();
    }

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(uint state);
}
