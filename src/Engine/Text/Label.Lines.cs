namespace Vantor.Engine;

/// <summary>From the text to its lines. Each stage is passed again only when something it depends on changed.</summary>
public partial class Label
{
    readonly MarkedText content = new();
    readonly TextLayout layout = new();
    bool isRead, isMeasured;
    TextBox fitted;

    /// <summary>The lines as they stand in the label now.</summary>
    internal TextLayout Lines
    {
        get
        {
            if (!isRead) Read();
            var room = new TextBox(Width, Height, fontSize, wraps, overflow, letterSpacing, lineSpacing);
            if (overflow == TextOverflow.Grow) room = room with { Width = wraps ? Width : 0, Height = 0 };
            if (isMeasured && fitted == room) return layout;

            if (!isMeasured) layout.Measure(content.Plain, FontFamily.Of(font));
            layout.Fit(fitted = room);
            isMeasured = true;
            isPlaced = false;
            StayWhereRead();
            return layout;
        }
    }

    /// <summary>How high the text is that is seen, for whoever lays something under it.</summary>
    public float TextHeight => Math.Min(Lines.Height, Height);

    /// <summary>The width of the longest line that is seen.</summary>
    public float TextWidth => Math.Min(Lines.Width, Width);

    /// <summary>Everything that stands in the label, without its mark-up.</summary>
    internal string PlainText
    {
        get
        {
            if (!isRead) Read();
            return content.Plain.ToString();
        }
    }

    void Read()
    {
        content.Clear();
        if (paragraphs is not null) ReadParagraphs();
        else if (hasCodes) content.Add(text);
        else content.AddPlain(text);
        isRead = true;
    }

    void SetLetters<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        isRead = isMeasured = false;
        FormChanged();
    }

    void SetForm<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        FormChanged();
    }

    /// <summary>
    /// To be called when the text's form changed. A label that grows has its new size at once, for whoever places something beside it.
    /// </summary>
    void FormChanged()
    {
        isPlaced = false;
        Resized();
        Invalidate();
    }

    protected override void Resized()
    {
        if (overflow != TextOverflow.Grow) return;
        var lines = Lines;
        if (!wraps) Width = (int)MathF.Ceiling(lines.Width);
        Height = (int)MathF.Ceiling(lines.Height);
    }
}
