namespace Vantor.Game;

/// <summary>
/// How low the view is aimed. While somebody speaks to the target, both stand above the window with his words; from near the target fills
/// the picture.
/// </summary>
public sealed partial class S12_CAMERA_OBJECT
{
    /// <summary>The one who speaks to the target.</summary>
    public SceneObject? Speaker;

    /// <summary>The way from the target's place to where its body stands after a talk.</summary>
    public Vector3 TargetAside;

    const float Lowering = 8;                                            // degrees: the lower end of the screen has the words
    const float Pace = 2.6f;                                             // how much of the way the view goes in a second

    const float Near = 3.5f;                                             // metres

    /// <summary>Degrees by which the view is aimed lower than the scene has set it, and by which it would be without a fight.</summary>
    float lowered, loweredInPeace;

    float lens;
    Vector3 aside;

    /// <summary>Takes a portrait through a lens that sees so many degrees: the eyes lie at a third of the picture's height.</summary>
    public void Portray(float degrees)
    {
        lens = degrees;
        if (_camera.Exists()) _camera.FieldOfView = degrees;
    }

    void StepAside() => aside = Vector3.Distance(aside, TargetAside) < 0.01f ? TargetAside
        : Vector3.Lerp(aside, TargetAside, Math.Min(Clock.FrameTime * Pace, 1));

    void Lower()
    {
        if (!_camera.Exists()) return;
        var wished = WishedLowering();
        loweredInPeace = MathF.Abs(wished - loweredInPeace) < 0.01f ? wished
            : Geometry.Lerp(loweredInPeace, wished, Math.Min(Clock.FrameTime * Pace, 1));
        if (share > 0) AimAtBoth();
        var next = Geometry.Lerp(loweredInPeace, loweredForGiant, share);
        _camera.Rise += lowered - next;
        lowered = next;
    }

    float WishedLowering()
    {
        if (Speaker.Exists()) return Lowering + (target.Exists() ? Math.Max(DegreesBelow(Speaker.Position) - DegreesBelow(target.Position), 0) : 0);
        if (lens > 0 && _camera.Exists()) return _camera.Rise + lowered + lens / 6 - EyesAbove();
        var near = Math.Min(distance, _oldDistance / Setback);               // a wall behind the camera may hold it nearer than the player wants
        var nearness = Math.Clamp((Near - near) / (Near - minDistance), 0, 1);
        return Geometry.Lerp(portraitLowering * nearness, RidersLowering * (1 - nearness), mounted);
    }

    /// <summary>Degrees by which a place lies lower than the view: who stands before the target is seen there.</summary>
    float DegreesBelow(Vector3 place) => Geometry.Pitch(place - Object.Position);

    /// <summary>Degrees by which the target's eyes lie over the point that the camera looks at: men are taller.</summary>
    float EyesAbove() => target?.Find("Lids") is { } eyes && FocalPoint.Exists()
        ? MathF.Atan2(eyes.Position.Y - FocalPoint.Position.Y, Vector3.Distance(Object.Position, FocalPoint.Position)) * 180 / MathF.PI : 0;
}
