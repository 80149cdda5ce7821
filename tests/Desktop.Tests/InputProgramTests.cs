/*
 * Starts nabi, a Korean input program, under a name of its own, opens a window that is connected
 * to it and sends real key presses and clicks. QuickHands types, WindowInput reports what reached
 * the window, and the runtime's frames pass it on to a TextInput. The constructor's order matters:
 * the program must be ready and chosen in the environment before the window opens. PlayUntilLeft
 * runs frames until the text has been selected and left again.
 */
using System.Diagnostics;
using Raylib_cs;

namespace Vantor.Desktop.Tests;

/// <summary>Types with a real input program, one that makes Korean syllables from the beginning on.</summary>
[Collection(ShaderTests.OwnWindow)]
public sealed class InputProgramTests : IDisposable
{
    const string Choice = "XMODIFIERS";

    static readonly string name = $"vantor{Environment.ProcessId}";      // other tests may have theirs on the same screen
    readonly string folder = Directory.CreateTempSubdirectory("vantor-korean-").FullName;
    readonly string? chosen = Environment.GetEnvironmentVariable(Choice);
    readonly Process program;
    readonly Runtime runtime;

    public InputProgramTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, ".nabi"));
        // HOME points to this folder below, so nabi reads this setting and not the user's, and
        // composes syllables from the first key.
        File.WriteAllText(Path.Combine(folder, ".nabi", "config"), "default_input_mode=compose\n");
        var start = new ProcessStartInfo("nabi", "--xim-name=" + name) { RedirectStandardError = true };
        (start.Environment["HOME"], start.Environment["LC_ALL"]) = (folder, "C.UTF-8");
        program = Process.Start(start)!;
        // Starting the process does not mean that it can be reached yet, so this waits up to a
        // minute.
        Assert.True(SpinWait.SpinUntil(static () => QuickHands.IsReady(name), TimeSpan.FromMinutes(1)));

        Environment.SetEnvironmentVariable(Choice, "@im=" + name);
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        InputProgramSettings.Prepare();
        Raylib.InitWindow(QuickHands.OwnWidth, 70, "Korean");
        runtime = new(new RuntimeOptions { DataFolder = folder });
    }

    /// <summary>
    /// The window goes before the program it is connected to. The folder goes last, since it is the
    /// program's home and the runtime's data folder.
    /// </summary>
    public void Dispose()
    {
        runtime.Dispose();
        Raylib.CloseWindow();
        Environment.SetEnvironmentVariable(Choice, chosen);
        // Kill also ends a program that a test has stopped.
        program.Kill();
        program.WaitForExit();
        program.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Opens its text as the chat does.</summary>
    sealed class Chat : Component
    {
        public TextInput Text = null!;

        protected override void Step()
        {
            // Keys pressed before Enter find no selected text, so the first wasd must not show up
            // in it.
            if (Input.WasKeyPressed(Key.Enter)) Text.Select();
        }
    }

    /// <summary>Somebody runs, opens the chat, writes a syllable that he corrects, and clicks on a button before the last one is finished.</summary>
    [Fact]
    public void A_Korean_line_arrives_as_it_was_typed()
    {
        var text = new SceneObject("Text").Add<TextInput>();
        new SceneObject("Chat").Add<Chat>().Text = text;
        // The letters are keys of the Korean layout. The d before Backspace turns 요 into 용, and
        // Backspace takes only that last letter away again.
        var line = $"{QuickHands.Enter}dkssudgktpdyd{QuickHands.Backspace} qksrkqtmqslek";
        // The click comes while 다 is still being composed: it must be kept, and the wasd after it
        // must not arrive.
        QuickHands.Click(QuickHands.OwnWidth, 10, 10, before: "wasd" + line, after: "wasd");
        PlayUntilLeft(text);
        Assert.Equal("안녕하세요 반갑습니다", text.Value);
    }

    [Fact]
    public void Letters_arrive_although_the_program_hangs()
    {
        // STOP freezes the program without ending it, so it no longer answers. The letters must
        // then arrive as plain Latin ones.
        using (var stop = Process.Start("kill", ["-STOP", $"{program.Id}"])) stop.WaitForExit();
        var text = new SceneObject("Text").Add<TextInput>();
        text.Select();
        QuickHands.Click(QuickHands.OwnWidth, 10, 10, before: "hello");
        PlayUntilLeft(text);
        Assert.Equal("hello", text.Value);
    }

    /// <summary>Shows frames until a text has been selected and left.</summary>
    void PlayUntilLeft(TextInput text)
    {
        var window = new WindowInput();
        var wasSelected = false;
        // The text may not be selected in the first frames, so the loop ends only once it has
        // been. Report runs before Frame, so a frame sees the newest input.
        for (var watch = Stopwatch.StartNew(); text.IsSelected || !wasSelected; runtime.Frame())
        {
            // If a key or the click got lost, the loop would never end; after a minute it fails
            // and shows what came.
            Assert.True(watch.Elapsed < TimeSpan.FromMinutes(1), $"Only {text.Value} has arrived");
            wasSelected |= text.IsSelected;
            window.Report();
        }
    }
}
