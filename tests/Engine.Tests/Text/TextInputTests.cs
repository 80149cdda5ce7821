/*
 * Drives a text input as a player does, with keys, typed letters and touches, and checks its
 * value, its label, its caret and whether it is selected. Reports to Input wait until the host
 * steps, so a test decides by its steps whether they arrive frame by frame or all in one slow
 * frame. Type and Press step by themselves, while Tap leaves that to the test. The input is 200
 * wide at the middle of the screen and its text starts at the left, so letters begin at x = -100.
 */
namespace Vantor.Engine.Tests;

public sealed class TextInputTests : IDisposable
{
    readonly TestScreen host = new();
    readonly TextInput input;
    readonly Label label;

    public TextInputTests()
    {
        // The label gets its text before the input is added, and that text becomes the
        // placeholder.
        var plate = TestScreen.Plate(host.Panel("Panel").Object, "Input", width: 200, height: 40).Object;
        label = TestScreen.Object(plate, "Text").Add<Label>();
        (label.Width, label.Alignment, label.Text) = (200, TextAlignment.Left, "[ff0000]your name[-]");
        input = plate.Add<TextInput>();
    }

    public void Dispose() => host.Dispose();

    void Type(string text)
    {
        // Selecting an input that is selected already leaves its caret and its marked letters
        // alone, which the tests that type after moving the caret rely on.
        input.Select();
        Input.Type(text);
        host.Step();
    }

    void Press(params Key[] keys)
    {
        foreach (var key in keys)
        {
            Input.SetKey(key, true);
            host.Step();
            // The release gets no step of its own: it is heard in the next one, together with the
            // next key.
            Input.SetKey(key, false);
        }
    }

    /// <summary>Presses a key and lets it go, faster than a frame.</summary>
    static void Tap(Key key, string letter = "")
    {
        Input.SetKey(key, true);
        Input.Type(letter);
        Input.SetKey(key, false);
    }

    [Fact]
    public void The_label_shows_the_placeholder_or_what_is_typed_letter_by_letter()
    {
        (input.TypedColor, input.PlaceholderColor) = (Color.White, Color.Black);
        Assert.Equal(("[ff0000]your name[-]", Color.Black), (label.Text, label.Color));

        // Typed codes stay letters, unlike those of the placeholder, so the label must have its
        // codes switched off here.
        Type("[ff0000]");
        Assert.Equal(("[ff0000]", Color.White, false), (label.Text, label.Color, label.HasCodes));

        input.IsMasked = true;
        input.Value = "abc";
        Assert.Equal("•••", label.Text);

        // Masking is still on, yet the placeholder is shown in plain letters.
        input.Value = "";
        Assert.Equal("[ff0000]your name[-]", label.Text);
    }

    [Fact]
    public void Tab_leads_to_the_next_input_alone()
    {
        var second = TestScreen.Plate(host.Panel("Panel 2").Object, "Second", width: 200, height: 40).Object.Add<TextInput>();
        (input.Next, second.Next) = (second, input);
        // The two lead to each other, so a Tab that the second input also heard would end at the
        // first again.
        Type("a");
        Press(Key.Tab);
        Assert.True(second.IsSelected);
        Press(Key.Tab);
        Assert.True(input.IsSelected);
    }

    /// <summary>A slow frame hears of all at once.</summary>
    [Fact]
    public void Each_key_is_for_what_was_selected_when_it_went_down()
    {
        var second = TestScreen.Plate(host.Panel("Panel 2").Object, "Second", y: 100, width: 200, height: 40).Object.Add<TextInput>();
        (input.Next, second.Next) = (second, input);
        // Nothing is selected yet, so W is left for others. The touch at 0 then gives A to the
        // first input, Tab gives D to the second, and the touch at -100 hits neither, which leaves
        // S for others. After the next touch E goes to the first, and Escape frees Q.
        Tap(Key.W, "w");
        Click(0);
        Tap(Key.A, "a");
        Tap(Key.Tab);
        Tap(Key.D, "d");
        Click(-100);
        Tap(Key.S, "s");
        Click(0);
        Tap(Key.E, "e");
        Tap(Key.Escape);
        Tap(Key.Q, "q");

        var others = new List<Key>();
        // The reports may be spread over several frames, so pressed keys are gathered from all of
        // these.
        for (var frame = 0; frame < 20; frame++)
        {
            host.Step();
            others.AddRange(Enum.GetValues<Key>().Where(Input.WasKeyPressed));
        }
        Assert.Equal(("ae", "d"), (input.Value, second.Value));
        Assert.Equal([Key.W, Key.S, Key.Q], others);

        static void Click(float y)
        {
            // Begins and ends without a step between, so the whole touch lies among the keys in
            // the order of the calls.
            Input.BeginTouch(1, App.ScreenSize / 2 + new Vector2(0, y));
            Input.EndTouch(1);
        }
    }

    [Fact]
    public void Keys_edit_at_the_caret_and_reach_nobody_else()
    {
        Type("acd😀");
        Press(Key.Home, Key.Right);
        Type("b");
        Assert.Equal("abcd😀", input.Value);

        // Backspace takes both UTF-16 halves of the last letter and leaves abcd. Left then goes
        // before the d, which Delete removes.
        Press(Key.End, Key.Backspace, Key.Left, Key.Delete);
        Assert.Equal("abc", input.Value);

        // W stays down to the end of the test: hidden from others while the input is selected,
        // seen again once Escape has ended that.
        Input.SetKey(Key.W, true);
        host.Step();
        Assert.False(Input.IsKeyDown(Key.W));

        // With Shift held, two steps to the left mark bc, and the x replaces both.
        Input.SetKey(Key.Shift, true);
        Press(Key.Left, Key.Left);
        Type("x");
        Assert.Equal("ax", input.Value);

        Press(Key.Escape);
        Assert.False(input.IsSelected);
        Input.Type("y");
        host.Step();
        Assert.Equal("ax", input.Value);
        Assert.True(Input.IsKeyDown(Key.W));
    }

    /// <summary>A slow frame hears of several keys at once.</summary>
    [Fact]
    public void Quick_corrections_keep_their_order()
    {
        Type("xyz");
        // Step by step: xyz becomes x, then xa. Left and b make xba, Home and Delete make ba, and
        // Shift with Right marks the b, which c replaces. Any other order ends in another text.
        foreach (var _ in "yz") Tap(Key.Backspace);
        Input.Type("a");
        Tap(Key.Left);
        Input.Type("b");
        Tap(Key.Home);
        Tap(Key.Delete);
        Input.SetKey(Key.Shift, true);
        Tap(Key.Right);
        Input.SetKey(Key.Shift, false);
        Input.Type("c");
        host.Step(8);
        Assert.Equal("ca", input.Value);
    }

    /// <summary>Else it would go on long after it was let go.</summary>
    [Fact]
    public void A_held_key_edits_once_in_a_frame()
    {
        Type("abcdef");
        Input.SetKey(Key.Backspace, true);
        // One press and five repeats come before a single frame and count as one edit. The later
        // steps show that none was kept back.
        for (var repeat = 0; repeat < 5; repeat++) Input.RepeatKey(Key.Backspace);
        Input.SetKey(Key.Backspace, false);
        host.Step(6);
        Assert.Equal("abcde", input.Value);
    }

    [Fact]
    public void What_an_input_program_gathers_waits_in_the_label()
    {
        Type("한ㅋㅋ");
        Press(Key.Home);
        // Letters still being composed appear at the caret in the label, not in the value. The
        // finished text then takes their place, so they are not shown twice.
        Input.Compose("가");
        host.Step();
        Assert.Equal(("한ㅋㅋ", "가한ㅋㅋ"), (input.Value, label.Text));
        Type("각");
        Assert.Equal(("각한ㅋㅋ", "각한ㅋㅋ"), (input.Value, label.Text));
    }

    [Theory]
    [InlineData("ab\tc\nd", false, 0, "abcd")]
    [InlineData("Baram\t", true, 0, "Baram\t")]
    [InlineData("abcdef", false, 4, "abcd")]
    [InlineData("abc😀", false, 4, "abc")]
    public void The_value_keeps_only_what_the_input_allows(string text, bool keepsTabs, int limit, string value)
    {
        (input.KeepsTabs, input.Limit) = (keepsTabs, limit);

        // Typing and assigning must obey the same rules. A limit of 0 means none, and the limit
        // counts UTF-16 units: after abc a letter of two units would make five, so it is left out
        // whole.
        Type(text);
        Assert.Equal(value, input.Value);

        input.Value = "";
        input.Value = text;
        Assert.Equal(value, input.Value);
    }

    [Fact]
    public void What_is_refused_leaves_the_caret_where_it_is()
    {
        Type("ab");
        // Had the caret moved for the refused character, it would stand behind the end when c
        // comes.
        Type("\u0001");
        Type("c");
        Assert.Equal("abc", input.Value);
    }

    /// <summary>Half of a letter could not even be stored.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_finger_comes_between_the_halves_of_a_letter(bool isMasked)
    {
        (input.Value, input.IsMasked) = ("😀😀", isMasked);
        // Touches every third unit across the letters. An a put between two halves would break the
        // pair, and fewer than two whole letters would be counted.
        for (var x = 0; x < 60; x += 3)
        {
            host.Click(-100 + x, 0);
            Type("a");
            Assert.Equal(2, input.Value.EnumerateRunes().Count(static letter => letter.Value == 0x1F600));
        }
    }

    [Fact]
    public void A_callback_may_set_the_value_again()
    {
        var accepted = "";
        var runs = 0;
        input.Changed.Add(() =>
        {
            runs++;
            if (input.Value.Length > 3) input.Value = accepted;
            else accepted = input.Value;
        });

        // The runs are ab, abc and abcd. Setting abc a second time changes nothing and runs
        // nothing, and neither does the callback's own return to abc, which would make a fourth.
        Type("ab");
        input.Value = "abc";
        input.Value = "abc";
        Type("d");

        Assert.Equal(("abc", "abc", 3), (input.Value, label.Text, runs));
    }

    [Fact]
    public void A_finger_selects_the_input_puts_the_caret_and_marks_letters_while_the_collider_is_enabled()
    {
        input.Value = "0000";                                  // 11 units each
        // 23 is nearest to the edge at 22, behind two letters.
        host.Click(-100 + 23, 0);
        Type("a");
        Assert.Equal("00a00", input.Value);

        // From the left edge to 24 marks the first two letters, which the b replaces.
        host.Press(-100 + 1, 0);
        host.Move(-100 + 24, 0);
        host.Release();
        Type("b");
        Assert.Equal("ba00", input.Value);

        Input.Type("c");                                       // a slow frame hears of the last letter and the click at once
        host.Click(0, 200);
        Assert.Equal(("bca00", false), (input.Value, input.IsSelected));

        host.Click(0, 0);
        Assert.True(input.IsSelected);
        input.Object.Get<BoxCollider>()!.IsEnabled = false;
        host.Step();
        Assert.False(input.IsSelected);
        // Without an enabled collider even code cannot select it.
        input.Select();
        Assert.False(input.IsSelected);
    }
}
