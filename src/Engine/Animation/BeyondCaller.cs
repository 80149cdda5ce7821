namespace Vantor.Engine;

/// <summary>
/// Until its course begins, the object is turned away from the main camera: what appears ahead of it stands behind whoever called it, and
/// hides neither him nor itself, wherever the player looks from.
/// </summary>
public sealed class BeyondCaller : Apparition
{
    protected override void Move(float passed)
    {
        if (passed > 0 || Camera.Main is not { } camera) return;
        Object.Rotation = Geometry.Look((Object.Position - camera.Object.Position) with { Y = 0 });
    }
}
