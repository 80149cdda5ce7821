/*
 * Checks how labels break, shrink, cut and grow their text, and how their letters get from the
 * shared glyph texture into geometry. The line tests read label.Lines through Seen, which turns
 * the layout back into plain strings. The others watch allocations, the pixels behind each letter,
 * and measuring on several threads. A host lives around each test, and the expected widths and
 * breaks depend on the font in use.
 */
namespace Vantor.Engine.Tests;

public sealed class LabelTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    static Label NewLabel(string text, int width = 200, int height = 100)
    {
        var label = new SceneObject("Label").Add<Label>();
        (label.Width, label.Height, label.Text) = (width, height, text);
        return label;
    }

    /// <summary>The lines as they are seen, with "…" for the dots of a cut one.</summary>
    static string[] Seen(Label label)
    {
        var layout = label.Lines;
        // Letters are code points, so one may become two chars. TrimEnd drops the space at which a
        // line was broken, and the dots are a flag of the line, not letters in it.
        return [.. layout.Lines.Select(line => string.Concat(
            layout.Letters[line.Start..line.End].Select(letter => char.ConvertFromUtf32(letter.Glyph!.Letter))).TrimEnd()
            + (line.HasDots ? "…" : ""))];
    }

    /// <summary>
    /// In the second case "\r\n" is one break, a backslash followed by n stays text, and breaks at
    /// either end give empty lines. In the third a word too long for the width is split between
    /// letters, five to a line.
    /// </summary>
    [Theory]
    [InlineData(110, "The road is long", "The road is|long")]
    [InlineData(1000, "\none\\n\r\ntwo\n", "|one\\n|two|")]
    [InlineData(60, "0000000000 1", "00000|00000|1")]
    [InlineData(100, "무림의 고수가 되는 길", "무림의|고수가 되는|길")]          // Korean words stay whole
    [InlineData(100, "武林高手之路，開始遊戲。", "武林高手之|路，開始遊|戲。")]     // no line begins with a comma
    [InlineData(80, "他說：「你走了」", "他說：|「你走|了」")]                        // nor ends with an opening bracket
    public void Long_lines_go_on_where_the_language_allows_it(int width, string text, string lines)
    {
        // The height leaves room for all lines, and Cut keeps the font size. The default would
        // shrink the letters and so move the breaks.
        var label = NewLabel(text, width, height: 1000);
        label.Overflow = TextOverflow.Cut;

        Assert.Equal(lines.Split('|'), Seen(label));
    }

    [Fact]
    public void A_text_too_large_for_its_label_shrinks_or_is_cut_or_enlarges_it()
    {
        const string text = "Усовершенствовать снаряжение";

        var small = NewLabel(text, width: 120, height: 30);
        Assert.InRange(small.Lines.FontSize, 8, 14);
        Assert.True(small.Lines.Width <= 120);
        // Joining with spaces gives back the text only if the break fell between the words and no
        // letter was lost.
        Assert.Equal(text, string.Join(" ", Seen(small)));

        small.Overflow = TextOverflow.Cut;
        // Cutting goes back to the full size of 20, so the shrunken size must not stick.
        Assert.Equal(20, small.Lines.FontSize);
        Assert.EndsWith("…", Assert.Single(Seen(small)));
        Assert.True(small.Lines.Width <= 120);

        small.Wraps = false;
        small.Overflow = TextOverflow.Grow;
        Assert.True(small.Width > 200 && small.Height == 26);
        var before = small.Width;
        // Growing has to follow each new text, not just the change of the setting.
        small.Text += "!";
        Assert.True(small.Width > before);
    }

    [Fact]
    public void Equal_texts_and_new_colours_allocate_nothing()
    {
        var label = NewLabel("[ff0000]Baram[-] [Guild]");
        label.Effect = TextEffect.Outline;
        var geometry = new WidgetGeometry();
        // An equal text in another object: the label has to compare the contents, not the
        // reference.
        var same = new string(label.Text);
        for (var i = 0; i < 2; i++) Recolour(i);                      // what the runtime makes once does not count

        // The counter belongs to this thread, so work elsewhere does not disturb it. The second
        // reading is taken before Assert.Equal runs, so what that allocates does not count.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 10; i++) Recolour(i / 10f);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.NotEmpty(geometry.Vertices);

        void Recolour(float red)
        {
            label.Text = same;
            label.Color = new(red, 1, 1);
            geometry.Clear();
            label.Fill(geometry, label.Color);
        }
    }

    [Fact]
    public void Letters_keep_their_pictures_when_the_texture_is_full_or_the_window_grows()
    {
        var labels = Enumerable.Range(0, 20).Select(i =>
        {
            // Label i takes syllables 25i to 25i + 24 in steps of 14, which makes 500 different
            // letters. The last is 6986 places after the first, still within the Hangul syllables.
            var label = NewLabel(string.Concat(Enumerable.Range(0, 25).Select(j => (char)('가' + (i * 25 + j) * 14))), 2000);
            label.FontSize = 50;
            return label;
        }).ToArray();
        AssertPainted();

        Glyphs.Scale = 1.5f;
        AssertPainted();

        void AssertPainted()
        {
            // Every label asks for its texture before the first is filled, since a later one may
            // move the letters of those before it. MoveLabels has to come between asking and
            // filling.
            foreach (var label in labels) _ = label.Texture;
            Glyphs.MoveLabels();
            foreach (var label in labels)
            {
                var geometry = new WidgetGeometry();
                label.Fill(geometry, Color.White);
                Assert.Same(Glyphs.Texture, label.Texture);
                Assert.Equal(25 * 4, geometry.Vertices.Count);
                // Four vertices make a letter. An empty place would give 0 and a solid one 1.
                for (var i = 0; i < 25; i++) Assert.InRange(Ink(geometry, i * 4), 0.1, 0.6);
            }
        }

        // How much of a rectangle the letter covers.
        double Ink(WidgetGeometry geometry, int first)
        {
            // Vertices 1 and 3 are opposite corners. The width serves for both directions, which
            // holds as long as the texture is square.
            var (from, to) = (geometry.Vertices[first + 1].TexCoord * Glyphs.Texture.Width,
                geometry.Vertices[first + 3].TexCoord * Glyphs.Texture.Width);
            double ink = 0;
            for (var y = (int)from.Y; y < to.Y; y++)
                for (var x = (int)from.X; x < to.X; x++) ink += Glyphs.Texture.Pixels[(y * Glyphs.Texture.Width + x) * 4 + 3] / 255.0;
            return ink / ((to.X - from.X) * (to.Y - from.Y));
        }
    }

    [Fact]
    public void Several_threads_measure_texts_at_once()
    {
        // The second number is a count, so the letters run from U+0100 to U+05FF.
        var letters = string.Concat(Enumerable.Range(0x100, 0x500).Select(static letter => (char)letter));
        var widths = new float[8];
        Parallel.For(0, widths.Length, i => widths[i] = WidthOf(letters));
        // The single-threaded width is measured last, so that the threads are the first to meet
        // these letters. Exact equality is fair because each sum adds the same numbers in the same
        // order.
        Assert.Equal(Enumerable.Repeat(WidthOf(letters), widths.Length), widths);

        static float WidthOf(string text)
        {
            var layout = new TextLayout();
            layout.Measure(text, FontFamily.Of(FontStyle.Title));
            return layout.Letters.Sum(static letter => letter.Advance);
        }
    }
}
