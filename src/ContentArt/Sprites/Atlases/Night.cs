using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>The dark ink that windows, buttons and veils are made of.</summary>
static class Night
{
    public static readonly SKColor Deep = new(0xFF0B1016);
    public static readonly SKColor Ground = new(0xFF141C25);
    public static readonly SKColor Raised = new(0xFF263340);
}
