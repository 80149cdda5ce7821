/*
 * Checks which lines of a chat list are in view as paragraphs are added, scrolled, dragged, edited
 * and dropped. The label is three lines of 26 high, and each paragraph begins with a link named by
 * one letter, so the links found on the three lines tell what is shown.
 */
namespace Vantor.Engine.Tests;

public sealed class TextListTests : IDisposable
{
    readonly TestScreen screen = new();
    readonly TextList list;
    readonly Label label;

    public TextListTests()
    {
        var chat = TestScreen.Plate(screen.Panel("Panel").Object, "Chat", width: 300, height: 78).Object;
        label = chat.Add<Label>();
        (label.Width, label.Height, label.Alignment) = (300, 3 * 26, TextAlignment.Left);
        list = chat.Add<TextList>();
    }

    public void Dispose() => screen.Dispose();

    /// <summary>The first letters of the lines in view, found by the links they are.</summary>
    string Seen => string.Concat(new[] { 26, 0, -26 }.Select(y => label.LinkAt(App.ScreenSize / 2 + new Vector2(-147, y)) ?? "-"));

    void Add(string names)
    {
        foreach (var name in names) list.Add($"[url={name}]{name}[/url]> hello");
    }

    [Fact]
    public void New_lines_stay_in_view_unless_the_player_reads_older_ones()
    {
        Add("ab");
        // Two lines fit into three, and the value still stands at the newest end.
        Assert.Equal(1, list.ScrollValue);
        Add("cde");
        Assert.Equal("cde", Seen);

        list.ScrollValue = 0;
        Assert.Equal("abc", Seen);
        Add("f");
        Assert.Equal("abc", Seen);

        // Six lines leave three to scroll: 0.34 of that is about one line down from the oldest.
        list.ScrollValue = 0.34f;
        Assert.Equal("bcd", Seen);
        list.ScrollValue = 1;
        Add("g");
        Assert.Equal("efg", Seen);

        // Pulling down by 60 is two whole lines of 26, towards older ones.
        screen.Press(0, 0);
        screen.Move(0, -30);
        screen.Move(0, -60);
        screen.Release();
        Assert.Equal("cde", Seen);
    }

    [Fact]
    public void The_oldest_paragraphs_go_and_stored_ones_can_be_edited()
    {
        list.MaxParagraphs = 3;
        Add("abcd");
        Assert.Equal("bcd", Seen);

        // The first paragraph has gone, so index 1 is now c.
        list.Paragraphs[1].Text = "[url=x]x[/url] [ff0000]gone";
        list.Rebuild();
        Assert.Equal("bxd", Seen);

        list.Clear();
        Assert.Equal((0, "---"), (list.Paragraphs.Count, Seen));
    }
}
