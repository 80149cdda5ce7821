using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>
/// The keys that the player holds. While the desktop has the keyboard for itself, to change windows or to lock the screen, the window does not hear that
/// one is let go: he would run on for ever. And when it has the keyboard again, it does not know which ones are still held.
/// </summary>
static unsafe partial class HeldKeys
{
    const int Keys = 256;

    static readonly Dictionary<int, WindowMessage> presses = [];
    static bool isAway, isBack;

    /// <summary>Takes notice of what the X server says.</summary>
    public static void Notice(in WindowMessage message)
    {
        if (message.Kind == WindowMessage.KeyPress) presses[message.Key] = message;
        else if (message.Kind == WindowMessage.KeyRelease) presses.Remove(message.Key);
        else if (message.Kind is WindowMessage.FocusIn or WindowMessage.FocusOut) isAway = !(isBack = message.Kind == WindowMessage.FocusIn);
    }

    /// <summary>Tells the window what it missed, once it has heard of everything else.</summary>
    /// <param name="connection">The one that the window draws through.</param>
    public static void CatchUp(nint connection)
    {
        if (!isBack && (!isAway || presses.Count == 0)) return;
        var mustPress = isBack;
        isBack = false;
        var held = stackalloc byte[Keys / 8];
        _ = AskForKeys(connection, held);                        // whatever was said before the answer is noticed by now
        foreach (var (key, press) in presses)
        {
            var isHeld = (held[key / 8] >> key % 8 & 1) != 0;
            if (!isHeld) presses.Remove(key);
            if (!isHeld || mustPress) WindowMessages.Pass(press with { Kind = isHeld ? WindowMessage.KeyPress : WindowMessage.KeyRelease });
        }
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryKeymap")]
    private static partial int AskForKeys(nint connection, byte* held);
}
