namespace Vantor.Engine;

/// <summary>The part that is seen of a text larger than its label: whole lines of a list, or a stretch of a long line.</summary>
public partial class Label
{
    List<TextParagraph>? paragraphs;
    int linesBelow, newParagraphs, newLetters;                 // the new ones are at the end; how far their letters are from the beginning

    int FirstLine => overflow == TextOverflow.Scroll ? Math.Max(layout.Lines.Count - layout.Room - linesBelow, 0) : 0;

    int EndLine => overflow == TextOverflow.Scroll ? Math.Min(FirstLine + layout.Room, layout.Lines.Count) : layout.Lines.Count;

    bool IsLongLine => overflow == TextOverflow.Scroll && !wraps;

    /// <summary>How far the text is scrolled: from 0, the beginning, to 1, the end.</summary>
    internal float ScrollValue
    {
        get => HiddenLines is > 0 and var hidden ? 1 - (float)Math.Min(linesBelow, hidden) / hidden : 1;
        set
        {
            if (value >= 1 && linesBelow == 0) return;
            var below = (int)MathF.Round((1 - Math.Clamp(value, 0, 1)) * HiddenLines);
            ScrollLines(linesBelow - below);
        }
    }

    /// <param name="lines">Towards the end; below 0 towards the beginning.</param>
    internal void ScrollLines(int lines)
    {
        var hidden = HiddenLines;
        var below = Math.Clamp(Math.Min(linesBelow, hidden) - lines, 0, hidden);
        if (linesBelow == below) return;
        linesBelow = below;
        Redraw();
    }

    int HiddenLines => Math.Max(Lines.Lines.Count - layout.Room, 0);

    /// <summary>
    /// Shows texts below each other. What codes begin in one ends with it. They are read when somebody looks: most lists of a chat
    /// are hidden, and many lines can come in one frame.
    /// </summary>
    /// <param name="isLastNew">The last one is new: lines that are being read above it stay where they are.</param>
    internal void ShowParagraphs(List<TextParagraph> shown, bool isLastNew)
    {
        paragraphs = shown;
        if (isLastNew) newParagraphs++;
        if (shown.Count == 0) linesBelow = newParagraphs = 0;
        (overflow, isRead, isMeasured) = (TextOverflow.Scroll, false, false);
        FormChanged();
    }

    void ReadParagraphs()
    {
        for (var i = 0; i < paragraphs!.Count; i++)
        {
            if (i > 0) content.AddPlain("\n");
            if (paragraphs.Count - i == newParagraphs) newLetters = content.Plain.Length;
            content.Add(paragraphs[i].Text);
        }
        if (newParagraphs > paragraphs.Count) newLetters = 0;
    }

    void StayWhereRead()
    {
        if (newParagraphs > 0 && linesBelow > 0)
            linesBelow = Math.Min(linesBelow + layout.LinesFrom(newLetters), Math.Max(layout.Lines.Count - layout.Room, 0));
        newParagraphs = 0;
    }
}
