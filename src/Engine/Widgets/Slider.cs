namespace Vantor.Engine;

/// <summary>A bar whose value the player sets with a finger.</summary>
public class Slider : ProgressBar, ITouchable
{
    /// <summary>The object that follows the value along the bar.</summary>
    public SceneObject? Knob;

    float ITouchable.DragThreshold => 0;

    void ITouchable.Pressed() => Grasp(ShareAt(Pointer.Position));

    void ITouchable.Dragged(Vector2 movement) => Follow(ShareAt(Pointer.Position));

    /// <param name="share">Where the finger is on the way.</param>
    protected virtual void Grasp(float share) => Value = share;

    protected virtual void Follow(float share) => Value = share;

    protected override void Show()
    {
        base.Show();
        if (!Knob.Exists() || !Foreground.Exists()) return;
        var (end, place) = (Part(Value, Value), Knob.LocalPosition);
        Knob.LocalPosition = IsUpright ? place with { Y = end.Y } : place with { X = end.X };
    }
}
