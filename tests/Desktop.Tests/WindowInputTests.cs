/*
 * Checks that WindowInput passes on keys, clicks and closing as they happened, even if all arrive
 * at once. QuickHands sends the events to the window, which it finds by its width; Report then
 * takes them in, and Frame makes them visible through Input. Report therefore has to come before
 * the Frame that is to show its events.
 */
using Raylib_cs;

namespace Vantor.Desktop.Tests;

[Collection(ShaderTests.OwnWindow)]
public sealed class WindowInputTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vantor-input-").FullName;
    readonly Runtime runtime;

    public WindowInputTests()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitWindow(QuickHands.OwnWidth, 70, "Input");
        runtime = new(new RuntimeOptions { DataFolder = folder });
    }

    public void Dispose()
    {
        runtime.Dispose();
        Raylib.CloseWindow();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Letters_and_clicks_keep_their_order_and_a_closed_window_is_closed_however_late_it_hears_of_them()
    {
        const string before = "thequickbrownfoxjumps", after = "overthelazydog";
        var text = new SceneObject("Text").Add<TextInput>();
        var window = new WindowInput();
        QuickHands.Close(QuickHands.OwnWidth);
        QuickHands.Click(QuickHands.OwnWidth, 10, 10, before, after);

        var story = "";
        for (var frame = 0; frame < 10; frame++)
        {
            // TypedText stays empty unless a text field is selected, so it is selected anew before
            // each Report.
            text.Select();                                     // clicking elsewhere has ended it
            window.Report();
            runtime.Frame();
            // The bar goes before the text of the same frame, so letters typed before the click
            // must have come out in an earlier frame.
            if (Input.WasMousePressed(0)) story += "|";
            story += Input.TypedText;
        }
        Assert.Equal($"{before}|{after}", story);
        Assert.True(window.IsClosed);
    }

    [Fact]
    public void Nobody_runs_on_when_he_lets_go_while_the_desktop_has_the_keyboard()
    {
        var window = new WindowInput();
        window.Report();
        QuickHands.PressAndLeave(QuickHands.OwnWidth, 'w');
        window.Report();
        window.Report();                                       // asks when there is nothing else to hear
        // Press and release both fall into this one frame: the key counts as pressed, yet is no
        // longer down.
        runtime.Frame();
        Assert.True(Input.WasKeyPressed(Key.W));
        Assert.False(Input.IsKeyDown(Key.W));
    }
}
