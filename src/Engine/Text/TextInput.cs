namespace Vantor.Engine;

/// <summary>
/// A line that the player types. Its label shows it, or the placeholder while it is empty. The player can type only
/// while the collider that he touches is enabled.
/// </summary>
public sealed partial class TextInput : Component
{
    const char MaskLetter = '•';

    /// <summary>The label that shows the text; without one in the layout, that of the same object or below it.</summary>
    public Label? Label;

    /// <summary>The most letters that the value can have; 0 for any number.</summary>
    public int Limit;

    /// <summary>Whether dots stand in place of the letters: for passwords.</summary>
    public bool IsMasked;

    /// <summary>Whether tabs may stand in the value. Nobody can type them, but the program appends one to some names.</summary>
    public bool KeepsTabs;

    /// <summary>The input to which the Tab key leads.</summary>
    public TextInput? Next;

    /// <summary>Run after each change of the value. They may set the value again.</summary>
    public CallbackList Changed = new();

    /// <summary>Run when the player presses Enter.</summary>
    public CallbackList Submitted = new();

    [Saved] string value = "";
    [Saved] string? placeholder;
    [Saved] Color typedColor = Color.White, placeholderColor = new(1, 1, 1, 0.5f);
    bool isTelling;

    public string Value
    {
        get => value;
        set
        {
            if (!Take(value ?? "")) return;
            caret = anchor = this.value.Length;
        }
    }

    /// <summary>The text of the label while the value is empty. Without one in the layout, it is the label's own text.</summary>
    public string Placeholder
    {
        get => placeholder ??= Shown?.Text ?? "";
        set
        {
            placeholder = value;
            Show();
        }
    }

    public Color TypedColor
    {
        get => typedColor;
        set
        {
            typedColor = value;
            Show();
        }
    }

    public Color PlaceholderColor
    {
        get => placeholderColor;
        set
        {
            placeholderColor = value;
            Show();
        }
    }

    /// <summary>Takes a new value as far as the input allows it, and tells those who want to know.</summary>
    /// <returns>Whether that changed anything.</returns>
    bool Take(string text)
    {
        text = Clean(text);
        if (Limit > 0) text = Cut(text, Limit);
        if (text == value) return false;
        value = text;
        (caret, anchor) = (GapAt(caret), GapAt(anchor));
        Show();
        if (isTelling) return true;                            // a callback corrects the value: it knows
        isTelling = true;
        try { Changed.Run(Object); }
        finally { isTelling = false; }
        return true;
    }

    string Clean(string text) => text.Any(IsRefused) ? string.Concat(text.Where(letter => !IsRefused(letter))) : text;

    /// <summary>The beginning of a text, without half of a letter that is two characters long.</summary>
    static string Cut(string text, int length)
    {
        if (text.Length <= length) return text;
        return text[..(length > 0 && char.IsHighSurrogate(text[length - 1]) ? length - 1 : length)];
    }

    bool IsRefused(char letter) => char.IsControl(letter) && !(KeepsTabs && letter == '\t');

    protected override void Created() => Show();

    void Show()
    {
        if (Object.IsTemplate || Shown is not { } label) return;
        placeholder ??= label.Text;
        var composed = Gathered;
        var isEmpty = value == "" && composed == "";
        (label.Overflow, label.Wraps, label.HasCodes) = (TextOverflow.Scroll, false, isEmpty);
        label.Color = isEmpty ? placeholderColor : typedColor;
        label.Text = isEmpty ? placeholder : IsMasked ? new(MaskLetter, value.Length + composed.Length) : value.Insert(caret, composed);
    }

    Label? Shown => (Label ??= Object.GetBelow<Label>()).OrNull();
}
