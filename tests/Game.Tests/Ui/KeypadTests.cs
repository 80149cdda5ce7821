/*
 * Opens a UICalculator keypad with a maximum of 3500 over a result label, and checks what it shows
 * while keys are pressed and what the label holds after confirmation. The constructor loads a
 * scene and steps the game before it opens the keys, and every key test drives the keypad opened
 * there. ValueIn is tried apart from the keys, on text put straight into the label.
 */
namespace Vantor.Game.Tests;

/// <summary>Enters numbers on the keys that the game shows for them.</summary>
public sealed class KeypadTests : IDisposable
{
    readonly TestGame game = new();
    readonly Label result;
    readonly UICalculator keys;

    public KeypadTests()
    {
        VynLocalization.Initialize();
        Scenes.Load("NOTICES");
        game.Step(2);
        result = new SceneObject("Result").Add<Label>();
        keys = UICalculator.Open(3500, result)!;
        game.Step();
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("12", "12")]
    [InlineData("00", "0")]
    [InlineData("0070", "70")]
    [InlineData("12345678901234567", "1234567890123456")]
    [InlineData("12<", "1")]
    [InlineData("1<", "1")]                          // the last digit stays
    [InlineData("M", "3500")]
    [InlineData("M1", "35001")]
    [InlineData("12C", "0")]
    public void Keys_enter_a_number(string pressed, string shown)
    {
        // Digits are pressed on the child object named after them, while the other three keys call
        // their handlers. The maximum does not hold back typing: M1 gives 35001, and confirming
        // hands over just that.
        foreach (var key in pressed)
        {
            if (key == '<') keys.OnClick_BackSpace();
            else if (key == 'M') keys.OnClick_Max();
            else if (key == 'C') keys.OnClick_Reset();
            else game.Press(keys.Object.Find($"{key}"));
        }
        Assert.Equal(shown, keys.ValueLabel!.Text);
        keys.OnClick_Confirm();
        game.Step();
        Assert.Equal((shown, true), (result.Text, keys.Object.IsDestroyed));
    }

    /// <summary>
    /// The limit is applied on reading, so 3501 becomes 3500, and a negative number, a word or an
    /// empty text reads as 0.
    /// </summary>
    [Theory]
    [InlineData("12", 12)]
    [InlineData("3501", 3500)]
    [InlineData("1234567890123456", 3500)]
    [InlineData("-3", 0)]
    [InlineData("tea", 0)]
    [InlineData("", 0)]
    public void The_screen_reads_no_more_than_it_allows(string text, int value)
    {
        result.Text = text;
        Assert.Equal(value, UICalculator.ValueIn(result, 3500));
    }

    [Fact]
    public void Death_takes_the_keys_away_without_a_result()
    {
        // The former text must survive, which shows that nothing was written when the keys went
        // away.
        result.Text = "old";
        game.Press(keys.Object.Find("7"));
        BroadCastMessenger.Broadcast(BCMsgID.UI_DEAD);
        game.Step();
        Assert.Equal(("old", true), (result.Text, keys.Object.IsDestroyed));
    }
}
