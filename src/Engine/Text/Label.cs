namespace Vantor.Engine;

/// <summary>
/// A text with mark-up: "[RRGGBB]…[-]" colours a part of it and "[url=x]…[/url]" makes a link. Real line breaks count;
/// a backslash with an n is drawn as it is written.
/// </summary>
public partial class Label : Widget
{
    [Saved] string text = "";
    [Saved] int fixedText;
    [Saved] FontStyle font;
    [Saved] float fontSize = 20, letterSpacing, lineSpacing;
    [Saved] bool wraps = true, hasCodes = true, isOnDark;
    [Saved] TextOverflow overflow;
    [Saved] TextAlignment alignment = TextAlignment.Center;
    [Saved] VerticalAlignment verticalAlignment = VerticalAlignment.Middle;
    [Saved] TextEffect effect;
    [Saved] float effectSize = 1;
    [Saved] Color effectColor = Color.Black, topColor = Color.White, bottomColor = Color.White;

    public string Text
    {
        get
        {
            if (fixedText != 0 && !Object.IsTemplate) Text = Runtime.Current.TextOf(fixedText) ?? text;
            return text;
        }
        set
        {
            fixedText = 0;
            value ??= "";
            if (text == value) return;
            (text, paragraphs) = (value, null);
            isRead = isMeasured = false;
            FormChanged();
        }
    }

    /// <summary>
    /// The number of a text that the program never changes. It is looked up when a copy of the layout appears, and so
    /// speaks the player's language. Layouts write it as a text: "#600001".
    /// </summary>
    internal int FixedText
    {
        get => fixedText;
        set => (Text, fixedText) = ($"#{value}", value);
    }

    public FontStyle Font { get => font; set => SetLetters(ref font, value); }

    /// <summary>Height of a line's letters in widget units, from the foot of a "g" to the top of a "d".</summary>
    public float FontSize { get => fontSize; set => SetForm(ref fontSize, value); }

    /// <summary>Room between letters on top of their own, in widget units.</summary>
    public float LetterSpacing { get => letterSpacing; set => SetForm(ref letterSpacing, value); }

    /// <summary>Room between lines on top of their own, in widget units.</summary>
    public float LineSpacing { get => lineSpacing; set => SetForm(ref lineSpacing, value); }

    /// <summary>Whether lines that are too long go on in the next one.</summary>
    public bool Wraps { get => wraps; set => SetForm(ref wraps, value); }

    public TextOverflow Overflow { get => overflow; set => SetForm(ref overflow, value); }

    public TextAlignment Alignment { get => alignment; set => SetForm(ref alignment, value); }

    public VerticalAlignment VerticalAlignment { get => verticalAlignment; set => SetForm(ref verticalAlignment, value); }

    /// <summary>Whether codes act as such; else every bracket is drawn, as for what is being typed.</summary>
    public bool HasCodes { get => hasCodes; set => SetLetters(ref hasCodes, value); }

    public TextEffect Effect { get => effect; set => SetForm(ref effect, value); }

    public Color EffectColor { get => effectColor; set => Set(ref effectColor, value); }

    /// <summary>Width of the outline, or distance of the shadow.</summary>
    public float EffectSize { get => effectSize; set => SetForm(ref effectSize, value); }

    /// <summary>With <see cref="BottomColor"/> a gradient through each line, which tints the letters' own colours.</summary>
    public Color TopColor { get => topColor; set => Set(ref topColor, value); }

    public Color BottomColor { get => bottomColor; set => Set(ref bottomColor, value); }

    /// <summary>Whether the text lies on something dark: letters in a colour that would drown there are drawn brighter.</summary>
    public bool IsOnDark { get => isOnDark; set => Set(ref isOnDark, value); }

    protected override void Created() => _ = Text;

    /// <summary>
    /// Makes a text that a player typed safe to stand inside mark-up: its brackets are shown and never act as codes, and it has one line.
    /// </summary>
    public static string Escape(string text) => MarkedText.Escape(text);
}
