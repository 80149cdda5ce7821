namespace Vantor.Engine;

/// <summary>The part that is seen of a text larger than its label: whole lines of a list, or a stretch of a long line.</summary>
public sealed partial class Label
{
    int linesBelow;

    int FirstLine => overflow == TextOverflow.Scroll ? Math.Max(layout.Lines.Count - layout.Room - linesBelow, 0) : 0;

    int EndLine => overflow == TextOverflow.Scroll ? Math.Min(FirstLine + layout.Room, layout.Lines.Count) : layout.Lines.Count;

    bool IsLongLine => overflow == TextOverflow.Scroll && !wraps;

    /// <summary>From 0, the beginning, to 1, the end.</summary>
    internal float ScrollValue
    {
        get => HiddenLines is > 0 and var hidden ? 1 - (float)Math.Min(linesBelow, hidden) / hidden : 1;
        set
        {
            if (value >= 1 && linesBelow == 0) return;
            ScrollLines(linesBelow - (int)MathF.Round((1 - Math.Clamp(value, 0, 1)) * HiddenLines));
        }
    }

    /// <param name="lines">Towards the end; below 0 towards the beginning.</param>
    internal void ScrollLines(int lines)
    {
        var below = Math.Clamp(Math.Min(linesBelow, HiddenLines) - lines, 0, HiddenLines);
        if (linesBelow == below) return;
        linesBelow = below;
        Redraw();
    }

    int HiddenLines => Math.Max(Lines.Lines.Count - layout.Room, 0);

    /// <summary>Shows texts below each other. What codes begin in one ends with it.</summary>
    /// <param name="isLastNew">The last one is new: lines that are being read above it stay where they are.</param>
    internal void ShowParagraphs(List<TextParagraph> paragraphs, bool isLastNew)
    {
        content.Clear();
        var last = 0;
        foreach (var paragraph in paragraphs)
        {
            if (paragraph != paragraphs[0]) content.AddPlain("\n");
            last = content.Plain.Length;
            content.Add(paragraph.Text);
        }
        (overflow, isRead, isMeasured) = (TextOverflow.Scroll, true, false);
        FormChanged();
        if (paragraphs.Count == 0) linesBelow = 0;
        if (isLastNew && linesBelow > 0) linesBelow = Math.Min(linesBelow + Lines.LinesFrom(last), HiddenLines);
    }
}
