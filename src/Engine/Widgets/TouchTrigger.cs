namespace Vantor.Engine;

/// <summary>Calls methods when its object is touched. It can be added to any widget with a collider, at any time.</summary>
public sealed class TouchTrigger : Component, ITouchable
{
    public CallbackList Pressed = new();

    /// <summary>Run when the finger is lifted, also when it left the widget before.</summary>
    public CallbackList Released = new();

    public CallbackList Clicked = new();

    void ITouchable.Pressed() => Pressed.Run(Object);

    void ITouchable.Released() => Released.Run(Object);

    void ITouchable.Clicked() => Clicked.Run(Object);
}
