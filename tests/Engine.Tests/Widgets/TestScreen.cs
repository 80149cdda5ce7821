/*
 * Builds a small interface for widget tests and moves fingers over it. The constructor makes the
 * root and its camera, on which Panel, Object and Plate build, and the touch methods turn points
 * from the middle into screen points, report them to Input and step the host. A touch has
 * therefore been handled when the call returns.
 */
namespace Vantor.Engine.Tests;

/// <summary>
/// An interface as scenes have it: high above the world, seen by its own camera, one widget unit for a logical pixel.
/// Points count from the middle of the screen.
/// </summary>
public sealed class TestScreen : TestHost
{
    public TestScreen()
    {
        // The camera sees 2 world units in height, so this scale makes LogicalHeight widget units
        // fill the screen. The root must exist before the camera, which is its child.
        Root = new SceneObject("Interface") { Position = new(0, 10_000, 0), LocalScale = new(2f / Application.LogicalHeight) };
        var camera = Object(Root, "CAMERA").Add<Camera>();
        (camera.IsOrthographic, camera.Size, camera.Near, camera.Far) = (true, 1, -10, 10);
        camera.Layers = 1 << SceneLayer.Interface;
    }

    public SceneObject Root { get; }

    public static SceneObject Object(SceneObject parent, string name, float x = 0, float y = 0)
    {
        var child = new SceneObject(name) { Layer = SceneLayer.Interface };
        // Takes over the parent's place and scale. Keeping the world placement would undo the
        // root's small scale.
        child.SetParent(parent, keepWorldPlacement: false);
        child.LocalPosition = new(x, y, 0);
        return child;
    }

    public Panel Panel(string name, int depth = 0, SceneObject? parent = null)
    {
        var panel = Object(parent ?? Root, name).Add<Panel>();
        panel.Depth = depth;
        return panel;
    }

    /// <summary>A white rectangle that takes touches.</summary>
    public static Sprite Plate(
        SceneObject parent, string name, int depth = 0, float x = 0, float y = 0, int width = 100, int height = 100)
    {
        var plate = Object(parent, name, x, y).Add<Sprite>();
        (plate.Atlas, plate.SpriteName, plate.Depth, plate.Width, plate.Height) = (White, "White", depth, width, height);
        // As large as the picture, so a touch anywhere on the plate hits it.
        plate.Object.Add<BoxCollider>().Size = new(width, height, 0);
        return plate;
    }

    public static Atlas White
    {
        get
        {
            // Makes a new atlas at each reading, so plates share none. The sprite's name must
            // match the one Plate sets.
            var atlas = SceneObject.NewTemplate("White").Add<Atlas>();
            atlas.Texture = new(4, 4);
            atlas.Sprites.Add(new() { Name = "White", Width = 4, Height = 4 });
            return atlas;
        }
    }

    public void Press(float x, float y, int finger = 1) => Report(finger, x, y, Input.BeginTouch);

    public void Move(float x, float y, int finger = 1) => Report(finger, x, y, Input.MoveTouch);

    public void Release(int finger = 1)
    {
        // Takes no point: the finger is lifted where it was last reported.
        Input.EndTouch(finger);
        Step();
    }

    /// <summary>Taps later than the second touch of a double tap.</summary>
    public void Click(float x, float y)
    {
        while (Pointer.IsSlip(App.ScreenSize / 2 + new Vector2(x, y))) Step();
        Press(x, y);
        Release();
    }

    void Report(int finger, float x, float y, Action<int, Vector2> report)
    {
        report(finger, App.ScreenSize / 2 + new Vector2(x, y));
        Step();
    }
}
