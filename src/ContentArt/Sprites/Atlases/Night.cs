using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>The dark ink of windows, buttons and veils.</summary>
static class Night
{
    public static readonly SKColor Deep = new(0xFF0B1016);
    public static readonly SKColor Ground = new(0xFF141C25);
    public static readonly SKColor Raised = new(0xFF263340);
}
