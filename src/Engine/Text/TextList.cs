namespace Vantor.Engine;

/// <summary>
/// A chat: paragraphs below each other, of which a label shows as many lines as it has room for. A player who reads
/// older ones is not disturbed by new ones.
/// </summary>
public sealed class TextList : Component, ITouchable
{
    /// <summary>The label that shows the text; without one in the layout, that of the same object.</summary>
    public Label? Label;

    /// <summary>How many paragraphs are kept; a new one drops the oldest.</summary>
    public int MaxParagraphs = 50;

    const int LinesOfWheel = 3;

    readonly List<TextParagraph> paragraphs = [];
    float pulled;
    bool isHovered;

    /// <summary>The paragraphs, the oldest first. After changing their texts call <see cref="Rebuild"/>.</summary>
    public IReadOnlyList<TextParagraph> Paragraphs => paragraphs;

    /// <summary>How far the list is scrolled: from 0, the beginning, to 1, the end, which then stays in view.</summary>
    public float ScrollValue
    {
        get => Shown?.ScrollValue ?? 1;
        set { if (Shown is { } label) label.ScrollValue = value; }
    }

    /// <param name="text">May have mark-up; what its codes begin ends with it.</param>
    public void Add(string text)
    {
        paragraphs.Add(new(text));
        if (paragraphs.Count > MaxParagraphs) paragraphs.RemoveRange(0, paragraphs.Count - MaxParagraphs);
        Shown?.ShowParagraphs(paragraphs, isLastNew: true);
    }

    public void Clear()
    {
        paragraphs.Clear();
        Rebuild();
    }

    public void Rebuild() => Shown?.ShowParagraphs(paragraphs, isLastNew: false);

    float ITouchable.DragThreshold => PointerState.ClickTolerance;

    void ITouchable.Dragged(Vector2 movement) => Scroll(movement.Y);

    void ITouchable.Hovered(bool isOver) => isHovered = isOver;

    protected override void Step()
    {
        if (isHovered && Input.Axis("Mouse ScrollWheel") is var steps && steps != 0 && Shown is { } label)
            Scroll(-steps * LinesOfWheel * label.Lines.LineHeight);
    }

    /// <param name="distance">Upwards, in widget units. Whole lines move; the rest waits for the next movement.</param>
    void Scroll(float distance)
    {
        if (Shown is not { } label) return;
        pulled += distance;
        var lines = (int)(pulled / label.Lines.LineHeight);
        pulled -= lines * label.Lines.LineHeight;
        label.ScrollLines(lines);
    }

    Label? Shown => (Label ??= Object.Get<Label>()).OrNull();
}
