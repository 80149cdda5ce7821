using System.ComponentModel;
using System.Diagnostics;

namespace Vantor.Desktop;

/// <summary>Opens pages with whatever the system has for them, and says when it has nothing.</summary>
static class Browser
{
    // What Linux's openers answer when there is no browser, or none that works.
    const int NotFound = 3, Failed = 4;

    public static void Open(Uri address)
    {
        try
        {
            if (Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true }) is not { } opener) return;
            opener.Exited += (_, _) =>
            {
                if (opener.ExitCode is NotFound or Failed) Inbox.Post(App.AddressFailed);
                opener.Dispose();
            };
            opener.EnableRaisingEvents = true;
        }
        catch (Win32Exception) { App.AddressFailed(); }
    }
}
