namespace Vantor.Game;

/// <summary>Turns what stands here after the finger. Whoever comes back sees it from the front.</summary>
public sealed class CharacterRotator : Component, ITouchable
{
    public SceneObject? Stand;

    Vector3 front;

    protected override void Created() => front = Stand?.LocalAngles ?? default;

    protected override void Enabled() => Stand?.LocalAngles = front;

    float ITouchable.DragThreshold => 0;

    /// <summary>Turns the model: across the whole screen is once around.</summary>
    void ITouchable.Dragged(Vector2 movement) => Stand?.LocalAngles -= new Vector3(0, movement.X * 360 / App.ScreenSize.X, 0);
}
