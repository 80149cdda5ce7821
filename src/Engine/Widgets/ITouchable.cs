namespace Vantor.Engine;

/// <summary>
/// A component that answers when the collider of its object is touched. The events of a finger come in this order:
/// pressed, dragged, released, clicked; the last only when it was lifted over the object and dragged nothing.
/// </summary>
public interface ITouchable
{
    /// <summary>
    /// How far a finger must move to drag, in logical pixels; from then on it does not click any more. Infinite for what
    /// cannot be dragged.
    /// </summary>
    float DragThreshold => float.PositiveInfinity;

    void Pressed() { }

    /// <param name="movement">Of the finger in this frame, in logical pixels.</param>
    void Dragged(Vector2 movement) { }

    /// <summary>Comes after every press, also when the finger left the object.</summary>
    void Released() { }

    void Clicked() { }

    /// <summary>The mouse came over the object or left it. Fingers do not hover.</summary>
    void Hovered(bool isOver) { }
}
