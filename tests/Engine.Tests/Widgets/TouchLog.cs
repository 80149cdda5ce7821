/*
 * Collects what touch handlers are told as text such as "plate pressed", so that a test can
 * compare a whole run of touches with one string. The list is static, and reading it empties it.
 */
namespace Vantor.Engine.Tests;

/// <summary>Notes the touches that its object gets.</summary>
sealed class TouchLog : Component, ITouchable
{
    public static List<string> Lines { get; } = [];

    public bool TakesDrags;
    public Action? WhenClicked;

    /// <summary>What was noted since the last call.</summary>
    public static string Read()
    {
        var read = string.Join(", ", Lines);
        Lines.Clear();
        return read;
    }

    /// <summary>
    /// An infinite threshold is never passed, so such an object gets no drags.
    /// </summary>
    float ITouchable.DragThreshold => TakesDrags ? PointerState.ClickTolerance : float.PositiveInfinity;

    void ITouchable.Pressed() => Note("pressed");

    void ITouchable.Dragged(Vector2 movement) => Note($"dragged {movement.X} {movement.Y}");

    void ITouchable.Released() => Note("released");

    void ITouchable.Clicked()
    {
        Note("clicked");
        WhenClicked?.Invoke();
    }

    void Note(string what) => Lines.Add($"{Pointer.Sender!.Name} {what}");
}
