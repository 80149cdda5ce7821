namespace Vantor.Engine;

/// <summary>
/// The object is turned away from where the main camera is when its course begins: what appears ahead of it stands behind whoever
/// called it, and hides neither him nor itself, wherever the player looks from. It does not turn with him.
/// </summary>
public sealed class BeyondCaller : Apparition
{
    /// <summary>What was put to the right stands on that side of the view on which the caller strikes, so a dragon breathes on his foes.</summary>
    public bool TakesSides;

    Quaternion? away;
    bool isMirrored;

    protected override void Enabled()
    {
        base.Enabled();
        away = null;                                     // the object may still be on its way to whoever calls
    }

    protected override void Move(float passed)
    {
        // A quick blow lands before the course could begin.
        if ((passed <= 0 || away is null) && Camera.Main is { } camera)
        {
            away = Geometry.Look((Object.Position - camera.Object.Position) with { Y = 0 });
            if (TakesSides && Object.Parent is { } caller) Mirror(Vector3.Dot(caller.Forward, away.Value.Rotate(Vector3.UnitX)) < 0);
        }
        Object.Rotation = away ?? Quaternion.Identity;
    }

    void Mirror(bool isLeft)
    {
        if (isMirrored == isLeft) return;
        isMirrored = isLeft;
        foreach (var child in Object.Children) child.LocalPosition = child.LocalPosition with { X = -child.LocalPosition.X };
        foreach (var swimmer in Object.GetAllBelow<SwimAlong>()) swimmer.IsMirrored = isLeft;
    }
}
