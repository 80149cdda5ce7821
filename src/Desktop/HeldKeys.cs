using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>
/// The keys that the player holds. While the desktop has the keyboard for itself, to change windows or to lock the screen, the window does not hear that
/// one is let go: he would run on for ever. And when it has the keyboard again, it does not know which ones are still held.
/// </summary>
static unsafe partial class HeldKeys
{
    /// <summary>What the X server says of a key or of who has the keyboard.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    struct Message
    {
        public const int KeyPress = 2, KeyRelease = 3, FocusIn = 9, FocusOut = 10;

        [FieldOffset(0)] public int Kind;
        [FieldOffset(56)] public long Time;
        [FieldOffset(84)] public int Key;
    }

    const int Keys = 256;

    static readonly Dictionary<int, Message> presses = [];       // the last one of each key that is held
    static long time;                                            // of the last press: the window ignores older ones
    static bool isAway, isBack;

    /// <summary>Takes notice of what the X server says.</summary>
    public static void Notice(void* said)
    {
        var message = (Message*)said;
        if (message->Kind == Message.KeyPress) time = (presses[message->Key] = *message).Time;
        else if (message->Kind == Message.KeyRelease) presses.Remove(message->Key);
        else if (message->Kind is Message.FocusIn or Message.FocusOut) isAway = !(isBack = message->Kind == Message.FocusIn);
    }

    /// <summary>Tells the window what it missed. It must have heard of everything else, as this comes last.</summary>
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
            if (isHeld && !mustPress) continue;
            var message = press with { Kind = isHeld ? Message.KeyPress : Message.KeyRelease, Time = ++time };
            if (!isHeld) presses.Remove(key);
            _ = PutBackEvent(connection, &message);
        }
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryKeymap")]
    private static partial int AskForKeys(nint connection, byte* held);

    [LibraryImport("libX11.so.6", EntryPoint = "XPutBackEvent")]
    private static partial int PutBackEvent(nint connection, Message* message);
}
