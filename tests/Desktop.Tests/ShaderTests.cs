using Raylib_cs;

namespace Vantor.Desktop.Tests;

[Collection(OwnWindow)]
public class ShaderTests
{
    /// <summary>A process has only one window: tests that open it themselves wait for each other.</summary>
    public const string OwnWindow = "Own window";

    /// <summary>Pictures are always fine: they never show that the plain ones are broken.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_look_can_be_drawn_with_a_graphics_card_and_without(bool isFine)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitWindow(64, 64, "Shaders");
        try
        {
            using var shaders = new WorldShaders(isFine);
            foreach (var look in WorldLook.All) Assert.NotNull(shaders.Get("surface.vert", look.Fragments, look.Option));
        }
        finally
        {
            Raylib.CloseWindow();
        }
    }
}
