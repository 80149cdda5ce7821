using System.Text.RegularExpressions;

namespace Vantor.Engine;

/// <summary>
/// A text without its mark-up codes, and what they said: <c>[RRGGBB]</c> or <c>[RRGGBBAA]</c> begins a colour,
/// <c>[-]</c> ends it, <c>[url=x]…[/url]</c> makes a link. All other brackets belong to the text.
/// </summary>
sealed partial class MarkedText
{
    /// <summary>
    /// An invisible letter that is never drawn. It says that the next one is no part of a code: <see cref="Escape"/> puts it into texts that players
    /// typed.
    /// </summary>
    const char Guard = '\u2060';

    const string LinkOpening = "[url=", LinkEnd = "[/url]", ColorEnd = "[-]";

    /// <summary>From <c>Start</c> on, letters have this colour, or the label's own when there is none.</summary>
    public readonly record struct ColorChange(int Start, Color? Color);

    public readonly record struct Link(int Start, int End, string Target);

    readonly List<ColorChange> colors = [];
    readonly List<Link> links = [];
    readonly Stack<Color> openColors = new();
    readonly Stack<(int Start, string Target)> openLinks = new();
    char[] letters = [];
    int length;

    public ReadOnlySpan<char> Plain => letters.AsSpan(0, length);

    /// <summary>In the order in which they begin. The first letters have the label's colour unless one says otherwise.</summary>
    public IReadOnlyList<ColorChange> Colors => colors;

    public IReadOnlyList<Link> Links => links;

    public void Clear()
    {
        length = 0;
        colors.Clear();
        links.Clear();
    }

    /// <summary>Adds a text. What its codes began ends with it.</summary>
    public void Add(ReadOnlySpan<char> text)
    {
        while (text.IndexOfAny('[', Guard) is >= 0 and var next)
        {
            AddPlain(text[..next]);
            text = text[next..];
            if (text[0] == '[' && TakeCode(text) is > 0 and var taken)
            {
                text = text[taken..];
                continue;
            }
            if (text[0] == Guard) text = text[1..];
            if (text.IsEmpty) break;
            AddPlain(text[..1]);
            text = text[1..];
        }
        AddPlain(text);
        EndAll();
    }

    public void AddPlain(ReadOnlySpan<char> text)
    {
        if (letters.Length < length + text.Length) Array.Resize(ref letters, Math.Max(length + text.Length, letters.Length * 2));
        text.CopyTo(letters.AsSpan(length));
        length += text.Length;
    }

    /// <summary>What the links at a place in the plain text lead to: the innermost one, or none.</summary>
    public string? LinkAt(int index)
    {
        foreach (var link in links)              // inner links end first and so stand before those around them
            if (link.Start <= index && index < link.End) return link.Target;
        return null;
    }

    /// <returns>The length of the code that the text begins with; 0 when the bracket belongs to the text.</returns>
    int TakeCode(ReadOnlySpan<char> text)
    {
        if (text.StartsWith(ColorEnd))
        {
            if (openColors.TryPop(out _)) ChangeColor(openColors.TryPeek(out var outer) ? outer : null);
            return ColorEnd.Length;
        }
        if (text.StartsWith(LinkEnd))
        {
            EndLink();
            return LinkEnd.Length;
        }
        var end = EndOfCode(text);
        if (end < 0) return 0;
        if (text.StartsWith(LinkOpening))
        {
            openLinks.Push((length, text[LinkOpening.Length..end].ToString().Replace($"{Guard}", "")));
            return end + 1;
        }
        if (!Color.TryParse(text[1..end], out var color)) return 0;
        openColors.Push(color);
        ChangeColor(color);
        return end + 1;
    }

    /// <summary>The bracket that closes the code; guarded ones stand inside a link's target.</summary>
    static int EndOfCode(ReadOnlySpan<char> text)
    {
        for (var i = 1; i < text.Length; i++)
            if (text[i] == ']' && text[i - 1] != Guard) return i;
        return -1;
    }

    void ChangeColor(Color? color)
    {
        if (colors.Count > 0 && colors[^1].Start == length) colors.RemoveAt(colors.Count - 1);
        colors.Add(new(length, color));
    }

    void EndLink()
    {
        if (openLinks.TryPop(out var link) && link.Target != "") links.Add(new(link.Start, length, link.Target));
    }

    void EndAll()
    {
        while (openLinks.Count > 0) EndLink();
        if (openColors.Count == 0) return;
        openColors.Clear();
        ChangeColor(null);
    }

    /// <summary>
    /// Makes a text that somebody typed safe to stand inside mark-up: it is shown letter by letter, whatever brackets
    /// it has and whatever brackets the program puts around it. No line ends and no gap lead a part of it to the beginning of a
    /// line, where it would read as another one's words.
    /// </summary>
    public static string Escape(string text)
    {
        text = Gaps().Replace(text, " ");
        if (text.AsSpan().IndexOfAny('[', ']', Guard) >= 0)
            text = text.Replace($"{Guard}", "").Replace("[", $"{Guard}[").Replace("]", $"{Guard}]");
        return IsCode(text) ? Guard + text : text;
    }

    /// <summary>Ends of lines, and gaps of several letters, with or without unseen ones between them. Names can end with a tab, which stays.</summary>
    [GeneratedRegex(@"[\s\u2800\u3164\uFFA0]([\p{Cc}\p{Cf}\uFE00-\uFE0F]*[\s\u2800\u3164\uFFA0])+|[^\S \t]")]
    private static partial Regex Gaps();

    /// <summary>Whether brackets around the text would make a code of it: there are guilds called "Facade".</summary>
    static bool IsCode(string text) =>
        text is "-" or "/url" || text.StartsWith("url=") || Color.TryParse(text, out _);
}
