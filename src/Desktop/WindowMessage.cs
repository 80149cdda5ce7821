using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>What the X server says of keyboard and mouse, as far as it is read here.</summary>
[StructLayout(LayoutKind.Explicit, Size = 192)]
struct WindowMessage
{
    public const int KeyPress = 2, KeyRelease = 3, ButtonPress = 4, FocusIn = 9, FocusOut = 10;      // kinds; others between them are of the mouse

    [FieldOffset(0)] public int Kind;
    [FieldOffset(24)] public nint Connection;
    [FieldOffset(32)] public nint Window;
    [FieldOffset(56)] public long Time;                        // milliseconds; 0 for unknown
    [FieldOffset(84)] public int Key;                          // 0 for letters that an input program has written
}
