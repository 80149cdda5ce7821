namespace Vantor.Engine;

/// <summary>
/// A component that answers when the collider of its object is touched. The events of a finger come in this order:
/// pressed, dragged, released, clicked; the last only when it was lifted over the object and dragged nothing.
/// </summary>
public interface ITouchable
{
    /// <summary>Whether a finger that moves drags it. Then it does not click any more.</summary>
    bool IsDraggable => false;

    void Pressed() { }

    /// <param name="movement">Of the finger in this frame, in logical pixels.</param>
    void Dragged(Vector2 movement) { }

    /// <summary>Comes after every press, also when the finger left the object.</summary>
    void Released() { }

    void Clicked() { }

    /// <summary>The mouse came over the object or left it. Fingers do not hover.</summary>
    void Hovered(bool isOver) { }
}
