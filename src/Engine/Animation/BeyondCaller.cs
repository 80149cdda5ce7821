namespace Vantor.Engine;

/// <summary>
/// Turns the object away from where the main camera is when its course begins: what appears ahead of it stands behind whoever called it, and hides
/// neither him nor itself, wherever the player looks from. The object does not turn with him.
/// </summary>
public sealed class BeyondCaller : Apparition
{
    Quaternion? away;

    protected override void Enabled()
    {
        base.Enabled();
        away = null;                                     // the object may still be on its way to whoever calls
    }

    protected override void Move(float passed)
    {
        // A quick blow lands before the course could begin.
        if ((passed <= 0 || away is null) && Camera.Main is { } camera)
            away = Geometry.Look((Object.Position - camera.Object.Position) with { Y = 0 });
        Object.Rotation = away ?? Quaternion.Identity;
    }
}
