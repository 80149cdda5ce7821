namespace Vantor.Engine;

/// <summary>Lets a finger on its object's collider drag the scroll view around it, or the one in it between whose rows it came down.</summary>
public sealed class DragHandle : Component, ITouchable
{
    /// <summary>The scroll view that is dragged; without one in the layout, the nearest above or below.</summary>
    public ScrollView? ScrollView;

    ScrollView? View => (ScrollView ??= Object.GetAbove<ScrollView>() ?? Object.GetBelow<ScrollView>()) is { IsRunning: true } view ? view : null;

    float ITouchable.DragThreshold => View is null ? float.PositiveInfinity : PointerState.ClickTolerance;

    void ITouchable.Pressed() => View?.Hold();

    void ITouchable.Dragged(Vector2 movement) => View?.Drag(movement);

    void ITouchable.Released() => View?.LetGo();
}
