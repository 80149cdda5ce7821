using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>What the X server says of keyboard and mouse, as far as it is read here.</summary>
[StructLayout(LayoutKind.Explicit, Size = 192)]
struct WindowMessage
{
    public const int KeyPress = 2, KeyRelease = 3, ButtonPress = 4, FocusOut = 10;       // kinds; those between them are of keyboard and mouse, too

    [FieldOffset(0)] public int Kind;
    [FieldOffset(24)] public nint Connection;
    [FieldOffset(32)] public nint Window;
    [FieldOffset(56)] public long Time;                        // milliseconds
    [FieldOffset(80)] public int Buttons;                      // that are held, as bits: Shift, Alt and the like
    [FieldOffset(84)] public int Key;                          // 0 for letters that are made of several keys
}
