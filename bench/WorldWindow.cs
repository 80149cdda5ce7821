using Raylib_cs;
using Vantor.Desktop;

namespace Vantor.Bench;

/// <summary>A window in which the world is drawn as the game does it.</summary>
sealed unsafe class WorldWindow : IDisposable
{
    readonly TextureStore textures = new();
    readonly WorldPainter painter;

    /// <param name="isUnhurried">Whether each frame waits until all is there that is seen in it.</param>
    public WorldWindow(string title, bool isUnhurried = false)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitWindow(1280, 720, title);
        painter = new(textures, isUnhurried, isFine: Display.HasGraphicsCard);
    }

    /// <summary>Draws what the camera sees, to the end.</summary>
    public void Draw()
    {
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        painter.Draw();
        Finish();
    }

    /// <summary>Waits for the graphics library, which works on after its calls return; a pixel can only be read when it is done.</summary>
    public static void Finish() => Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));

    public void Dispose()
    {
        painter.Dispose();
        textures.Dispose();
        Raylib.CloseWindow();
    }
}
