/*
 * Sets the depth of the Camera on its own object by scene type, and offers the controller created
 * last through Instance. Other scene types keep the depth they had.
 */
namespace Vantor.Game;

/// <summary>Sets the drawing order of its camera for a kind of scene.</summary>
public sealed class CameraController : Component
{
    public static CameraController? Instance { get; private set; }

    protected override void Created() => Instance = this;

    protected override void Destroyed()
    {
        // A newer controller may have taken over Instance, and the end of an older one must not
        // clear it.
        if (Instance == this) Instance = null;
    }

    public void ChangeCamera(UtilitySetting.E_SCENE_TYPE type)
    {
        if (!Object.TryGet<Camera>(out var camera)) return;
        camera.Depth = type switch
        {
            UtilitySetting.E_SCENE_TYPE.PATCH => -1,
            UtilitySetting.E_SCENE_TYPE.TITLE or UtilitySetting.E_SCENE_TYPE.PLAY => 1,
            _ => camera.Depth,
        };
    }

    public void reset() { }
}
