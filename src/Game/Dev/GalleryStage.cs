namespace Vantor.Game;

/// <summary>Turns what stands in the gallery's picture, slowly by itself or with a finger.</summary>
public sealed class GalleryStage : Component, ITouchable
{
    const float DegreesPerPixel = 0.6f, DegreesPerSecond = 12;

    public SceneObject? Stand;

    bool isHeld;

    float ITouchable.DragThreshold => 0;

    void ITouchable.Pressed() => isHeld = true;

    void ITouchable.Released() => isHeld = false;

    void ITouchable.Dragged(Vector2 movement) => Turn(-movement.X * DegreesPerPixel);

    protected override void Step()
    {
        if (!isHeld) Turn(DegreesPerSecond * Clock.FrameTime);
    }

    void Turn(float degrees)
    {
        if (Stand is not null) Stand.LocalAngles += new Vector3(0, degrees, 0);
    }
}
