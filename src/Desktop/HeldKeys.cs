using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>
/// The keys that the player holds. While the desktop has the keyboard for itself, to change windows or to lock the screen, the window does not hear that
/// one is let go: he would run on for ever. And when it has the keyboard again, it does not know which ones are still held.
/// </summary>
sealed unsafe partial class HeldKeys
{
    const int Keys = 256;

    readonly Dictionary<int, WindowMessage> presses = [];
    bool isAway, isBack;

    /// <summary>Takes notice of what the X server says.</summary>
    public void Notice(in WindowMessage message)
    {
        if (message.Kind == WindowMessage.KeyPress) presses[message.Key] = message;
        else if (message.Kind == WindowMessage.KeyRelease) presses.Remove(message.Key);
        else if (message.Kind == WindowMessage.FocusIn) (isAway, isBack) = (false, true);
        else if (message.Kind == WindowMessage.FocusOut) (isAway, isBack) = (true, false);
    }

    /// <summary>Whether the window may have missed something.</summary>
    public bool MustAsk => isBack || isAway && presses.Count > 0;

    /// <summary>Asks the X server what the window has missed. It must have heard of everything else.</summary>
    /// <param name="connection">The one that the window draws through.</param>
    public WindowMessage[] Missed(nint connection)
    {
        var known = presses.ToArray();
        var held = stackalloc byte[Keys / 8];
        _ = AskForKeys(connection, held);
        var missed = known.Where(press => isBack || !IsHeld(press.Key))
            .Select(press => press.Value with { Kind = IsHeld(press.Key) ? WindowMessage.KeyPress : WindowMessage.KeyRelease }).ToArray();
        foreach (var message in missed)
            if (message.Kind == WindowMessage.KeyRelease) presses.Remove(message.Key);
        isBack = false;
        return missed;

        bool IsHeld(int key) => (held[key / 8] >> key % 8 & 1) != 0;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryKeymap")]
    private static partial int AskForKeys(nint connection, byte* held);
}
