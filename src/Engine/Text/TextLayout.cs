using System.Text;

namespace Vantor.Engine;

/// <summary>
/// Breaks a text into lines that fit a box. Letters are measured once, in shares of the font size; another box or size
/// only breaks the lines anew.
/// </summary>
sealed class TextLayout
{
    /// <summary>Distance of two lines as a share of the font size. Accents of one never touch the tails of the other.</summary>
    const float LineHeightShare = 1.3f;

    /// <summary>Height from the foot of a "g" to the accent of an "É", as a share of the font size.</summary>
    const float InkShare = 1.15f;

    const float SmallestSize = 8;

    /// <summary>How many dots stand in place of what was cut.</summary>
    public const int Dots = 3;

    /// <param name="Glyph">None for a line break.</param>
    /// <param name="Index">Where it stands in the text.</param>
    public readonly record struct Letter(Glyph? Glyph, int Index, float Advance, bool MayBeginLine);

    /// <param name="End">The letter after the last one.</param>
    /// <param name="Width">In widget units, without spaces at the end.</param>
    public readonly record struct Line(int Start, int End, float Width, bool HasDots = false);

    readonly List<Letter> letters = [];
    readonly List<Line> lines = [];
    FontFamily family = null!;
    TextBox box;

    public List<Letter> Letters => letters;
    public List<Line> Lines => lines;

    /// <summary>The font size that the text ended up with.</summary>
    public float FontSize { get; private set; }

    public Glyph Dot => family.Get('.');

    public float CapHeight => FontFace.CapHeight * FontSize;

    public float LineHeight => FontSize * LineHeightShare + box.LineSpacing;

    /// <summary>Width of the longest line.</summary>
    public float Width { get; private set; }

    public float Height => lines.Count * LineHeight;

    /// <summary>How many lines the box has room for, accents and tails included. A single one is always shown.</summary>
    public int Room => Math.Max(1, 1 + (int)MathF.Floor((box.Height - FontSize * InkShare + Tolerance) / LineHeight));

    /// <summary>How many lines begin at a place of the text or after it.</summary>
    public int LinesFrom(int index)
    {
        var first = lines.Count;
        while (first > 0 && (lines[first - 1].Start == letters.Count || letters[lines[first - 1].Start].Index >= index)) first--;
        return lines.Count - first;
    }

    public void Measure(ReadOnlySpan<char> text, FontFamily measure)
    {
        family = measure;
        letters.Clear();
        var index = 0;
        Glyph? before = null;
        foreach (var rune in text.EnumerateRunes())
        {
            var at = index;
            index += rune.Utf16SequenceLength;
            if (rune.Value == '\n') letters.Add(new(before = null, at, 0, MayBeginLine: false));
            if (IsInvisible(rune)) continue;

            var glyph = family.Get(rune.Value == '\t' ? ' ' : rune.Value);
            if (before is not null && FontFamily.Kerning(before, glyph) is var closer and not 0)
                letters[^1] = letters[^1] with { Advance = letters[^1].Advance + closer };
            letters.Add(new(glyph, at, glyph.Advance, before is not null && LineBreaks.IsAllowed(before.Letter, glyph.Letter)));
            before = glyph;
        }
    }

    static bool IsInvisible(Rune rune) =>
        rune.Value != '\t' && Rune.IsControl(rune) || rune.Value is >= 0x200B and <= 0x200F or 0x2060 or 0xFEFF or >= 0xFE00 and <= 0xFE0F;

    public void Fit(in TextBox room)
    {
        box = room;
        FontSize = box.FontSize;
        var isFitting = Break();
        if (box.Overflow == TextOverflow.Cut) Cut();
        if (box.Overflow != TextOverflow.Shrink) return;
        while (!isFitting && FontSize > SmallestSize)
        {
            FontSize = Math.Max(FontSize - 1, SmallestSize);
            isFitting = Break();
        }
    }

    /// <returns>Whether the text fits the box without a word broken in two.</returns>
    bool Break()
    {
        lines.Clear();
        Width = 0;
        var isWhole = true;
        int start = 0, wordStart = 0;
        float x = 0, wordX = 0;                                // where the pen stands, and stood at the last word's start
        for (var i = 0; i < letters.Count; i++)
        {
            var letter = letters[i];
            if (letter.Glyph is null)
            {
                AddLine(start, i);
                (start, wordStart, x, wordX) = (i + 1, i + 1, 0, 0);
                continue;
            }
            if (letter.MayBeginLine) (wordStart, wordX) = (i, x);
            var end = x + letter.Advance * FontSize;
            if (box.Wraps && end > box.Width + Tolerance && i > start && !IsSpace(letter))
            {
                if (wordStart == start)
                {
                    (wordStart, wordX) = (i, x);               // a word longer than the line
                    isWhole = false;
                }
                AddLine(start, wordStart);
                start = wordStart;
                end -= wordX;
                wordX = 0;
            }
            x = end + box.LetterSpacing;
        }
        AddLine(start, letters.Count);
        return isWhole && Width <= box.Width + Tolerance && FontSize <= box.Height && lines.Count <= Room;
    }

    const float Tolerance = 0.01f;

    void AddLine(int start, int end)
    {
        var width = WidthOf(start, end);
        Width = Math.Max(Width, width);
        lines.Add(new(start, end, width));
    }

    float WidthOf(int start, int end)
    {
        while (end > start && IsSpace(letters[end - 1])) end--;
        var width = Math.Max(end - start - 1, 0) * box.LetterSpacing;
        for (var i = start; i < end; i++) width += letters[i].Advance * FontSize;
        return width;
    }

    static bool IsSpace(in Letter letter) => letter.Glyph?.Letter is ' ' or 0x3000;

    /// <summary>Leaves out the lines that find no room, and the ends of those that are too long.</summary>
    void Cut()
    {
        var isShortened = lines.Count > Room;
        if (isShortened) lines.RemoveRange(Room, lines.Count - Room);
        Width = 0;
        for (var i = 0; i < lines.Count; i++)
        {
            if (lines[i].Width > box.Width + Tolerance || isShortened && i == lines.Count - 1) lines[i] = WithDots(lines[i]);
            Width = Math.Max(Width, lines[i].Width);
        }
    }

    Line WithDots(Line line)
    {
        var dots = DotsWidth;
        var end = line.End;
        while (end > line.Start && WidthOf(line.Start, end) + dots > box.Width + Tolerance) end--;
        while (end > line.Start && IsSpace(letters[end - 1])) end--;
        return new(line.Start, end, WidthOf(line.Start, end) + dots, HasDots: true);
    }

    float DotsWidth => Dots * (Dot.Advance * FontSize + box.LetterSpacing);
}
