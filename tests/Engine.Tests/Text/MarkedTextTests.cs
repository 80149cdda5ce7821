/*
 * Pins down how codes in square brackets become colours and links, and how words from a player are
 * kept from being read as codes. The tests feed a string to a MarkedText and write its plain
 * letters, colour changes and links back as one string, so that a single comparison covers both
 * the letters and the places. What Label.Escape returns takes the same path and has to come out as
 * it was typed.
 */
using System.Text;

namespace Vantor.Engine.Tests;

public sealed class MarkedTextTests
{
    /// <summary>Writes what a player sees: each change of colour in round brackets, links in angle ones.</summary>
    static string Seen(string text)
    {
        var marked = new MarkedText();
        marked.Add(text);
        var seen = new StringBuilder();
        // Goes one past the last letter, since a link may end there: the one in
        // [url=Baram]Baram[/url] closes at 5, the plain length. A colour change at that place has
        // no letter to colour and is left out. At one place links close first, then the colour
        // changes, then links open.
        for (var i = 0; i <= marked.Plain.Length; i++)
        {
            foreach (var link in marked.Links) if (link.End == i) seen.Append('>');
            foreach (var change in marked.Colors)
                if (change.Start == i && i < marked.Plain.Length) seen.Append(change.Color is { } color ? $"({color.Packed:x8})" : "()");
            foreach (var link in marked.Links) if (link.Start == i) seen.Append($"<{link.Target}:");
            if (i < marked.Plain.Length) seen.Append(marked.Plain[i]);
        }
        return seen.ToString();
    }

    // Colours are read as stored: opacity, blue, green, red.
    [Theory]
    [InlineData("a[ff0000]b[-]c", "a(ff0000ff)b()c")]
    [InlineData("[FF0000]a[00ff0080]b[-]c[-]d", "(ff0000ff)a(8000ff00)b(ff0000ff)c()d")]
    [InlineData("a[ff0000]b", "a(ff0000ff)b")]
    [InlineData("a[-]b[-][-]c[/url]d", "abcd")]
    [InlineData("[ff0000][00ff00]a", "(ff00ff00)a")]
    [InlineData("[09:05] Name[Guild] [] [ [ff000] [ff00000] [gg0000] [--]", "[09:05] Name[Guild] [] [ [ff000] [ff00000] [gg0000] [--]")]
    [InlineData("[[ff0000]a[-]]", "[(ff0000ff)a()]")]
    [InlineData("[url=Baram]Baram[/url]>  hi", "<Baram:Baram>>  hi")]
    [InlineData("[ff0000][url=B]B[/url]> a[-]b", "(ff0000ff)<B:B>> a()b")]
    [InlineData("[url=a]b[url=c]d[/url]e", "<a:b<c:d>e>")]
    [InlineData("[url=]a[/url] [url=b", "a [url=b")]
    [InlineData("\na\\nb\n", "\na\\nb\n")]
    public void Codes_colour_and_link_and_every_other_bracket_is_text(string text, string seen) => Assert.Equal(seen, Seen(text));

    [Theory]
    [InlineData("plain")]
    [InlineData("[ff0000]red[-]")]
    [InlineData("[url=Baram]Baram[/url]")]
    [InlineData("[")]
    [InlineData("-]")]
    [InlineData("Facade")]
    [InlineData("ffffff80")]
    [InlineData("url=x")]
    [InlineData("[[ff0000]]")]
    [InlineData("[-")]
    [InlineData("Baram\t")]
    public void What_a_player_typed_is_shown_as_typed_wherever_it_stands(string typed)
    {
        var safe = Label.Escape(typed);

        Assert.Equal(typed, Seen(safe));
        // Brackets around it would turn -] or Facade, which is six hex digits, into a code.
        Assert.Equal($"[{typed}]", Seen($"[{safe}]"));
        // A lone [ would begin a colour code with the letters that follow it.
        Assert.Equal($"{typed}ff0000]", Seen($"{safe}ff0000]"));
        // The escaped text serves as the link's target too, which must read back as typed.
        Assert.Equal($"<{typed}:{typed}>!", Seen($"[url={safe}]{safe}[/url]!"));
    }

    /// <summary>Whatever stands at the beginning of a line reads as somebody else's name, or as the program's own words.</summary>
    [Fact]
    public void It_begins_no_line_of_its_own() =>
        Assert.Equal("a b c d e f", Seen(Label.Escape("a\nb\r\nc\u2028d          e \u2060 \ufe0f \u3164\u2800\u2800f")));
}
