/*
 * Runs the built program in a process of its own and judges it from outside, by its exit code, its
 * error output, its log and the picture it leaves. Most tests go through Start, which blocks until
 * the program has ended; the one that sends a signal handles its process itself. Each test has its
 * own data folder, which also takes the pictures and is deleted afterwards.
 */
using System.Diagnostics;
using System.Net.Sockets;
using SkiaSharp;

namespace Vantor.Desktop.Tests;

/// <summary>Starts the program as a player does. "./test" gives these a virtual screen and the built content.</summary>
public sealed class WindowTests : IDisposable
{
    /// <summary>Only a failing test ever waits that long.</summary>
    static readonly TimeSpan patience = TimeSpan.FromMinutes(10);

    readonly string folder = Directory.CreateTempSubdirectory("vantor-window-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_program_draws_for_a_while_and_leaves_a_picture()
    {
        var picture = Path.Combine(folder, "first.png");
        var (exit, output) = Start(display: null, "--seconds", "1", "--picture", picture);

        Assert.True(exit == 0, output);
        using var bitmap = SKBitmap.Decode(picture);
        Assert.Equal((1280, 720), (bitmap.Width, bitmap.Height));
        var colors = new HashSet<SKColor>();
        // Every tenth pixel each way gives 128 * 72 = 9216 samples, enough to tell a drawn scene
        // from a blank or nearly plain one.
        for (var x = 0; x < bitmap.Width; x += 10)
            for (var y = 0; y < bitmap.Height; y += 10) colors.Add(bitmap.GetPixel(x, y));
        Assert.True(colors.Count > 100, $"the picture has only {colors.Count} colours");
    }

    [Fact]
    public async Task A_click_counts_however_short_it_is()
    {
        const int width = 1024, height = 576;
        var picture = Path.Combine(folder, "asked.png");
        // Start blocks until the program ends, so it runs on another thread while this one clicks.
        var game = Task.Run(() =>
            Start(display: null, "--scene=M01_PATCH", "--seconds=5", $"--width={width}", $"--height={height}", "--picture", picture),
            TestContext.Current.CancellationToken);
        // Nobody knows when the window opens and the button is there, so the click is repeated
        // until the program ends. Click does nothing as long as no window has this width.
        while (!game.IsCompleted)
        {
            QuickHands.Click(width, x: 432, y: 440);                                 // on "Start"
            await Task.Delay(100, TestContext.Current.CancellationToken);
        }

        var (exit, output) = await game;
        Assert.True(exit == 0, output);
        using var bitmap = SKBitmap.Decode(picture);
        // One pixel of exactly this colour in row 403 is enough.
        Assert.Contains(new SKColor(0xFF, 0x8A, 0x6A), Enumerable.Range(0, width).Select(x => bitmap.GetPixel(x, 403)));      // "agree first"
    }

    [Theory]
    [InlineData("", "--seconds", "1")]
    [InlineData(":4711", "--seconds", "1")]
    [InlineData(null, "--secnds", "1")]
    [InlineData(null, "--seconds", "soon")]
    [InlineData(null, "--width", "-1")]
    [InlineData(null, "--every", "0")]
    [InlineData(null, "--data=")]
    [InlineData(null, "--content", "/nowhere")]
    public void What_keeps_it_from_starting_is_said_in_one_line(string? display, params string[] options)
    {
        var (exit, output) = Start(display, options);

        Assert.NotEqual(0, exit);
        // Trim takes off the final line break, which would otherwise count as a second line.
        Assert.Single(output.Trim().Split('\n'));
        Assert.DoesNotContain("Exception", output);
    }

    [Fact]
    public void It_ends_orderly_when_the_system_asks_and_a_sound_server_never_answers()
    {
        var address = Path.Combine(folder, "sound");
        // The socket listens but never accepts. A client can still connect, because the system
        // queues the connection, and then waits in vain for an answer.
        using var server = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        server.Bind(new UnixDomainSocketEndPoint(address));
        server.Listen();
        var start = new ProcessStartInfo("dotnet", [typeof(GameWindow).Assembly.Location, "--data=" + folder, "--scene=EFFECTS"]);
        start.Environment["PULSE_SERVER"] = "unix:" + address;

        using var program = Process.Start(start)!;
        // An early exit also ends the wait, so a program that fails to start does not use up the
        // whole patience.
        Assert.True(SpinWait.SpinUntil(() => HasOpened() || program.HasExited, patience));
        // Process.Kill would end the program by force; only TERM gives it the chance to shut down
        // by itself and return 0.
        using var kill = Process.Start("kill", ["-TERM", $"{program.Id}"]);

        var hasEnded = program.WaitForExit(patience);
        // Otherwise the process would outlive the failed test.
        if (!hasEnded) program.Kill();
        Assert.True(hasEnded);
        Assert.Equal(0, program.ExitCode);

        bool HasOpened()
        {
            Thread.Sleep(100);
            var log = Path.Combine(folder, "log", "vantor.log");
            if (!File.Exists(log)) return false;
            // The program still has its log open for writing, so the reader has to allow that.
            using var reader = new StreamReader(new FileStream(log, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            return reader.ReadToEnd().Contains("The scene EFFECTS is open");
        }
    }

    /// <param name="display">The display to open the window on; null for the test's own.</param>
    (int Exit, string Output) Start(string? display, params string[] options)
    {
        var start = new ProcessStartInfo("dotnet") { RedirectStandardError = true };
        start.ArgumentList.Add(typeof(GameWindow).Assembly.Location);
        start.ArgumentList.Add("--data=" + folder);
        foreach (var option in options) start.ArgumentList.Add(option);
        if (display is not null) start.Environment["DISPLAY"] = display;

        using var program = Process.Start(start)!;
        // Reading to the end has to come before waiting: a program that fills the pipe would block
        // on it and never exit.
        var output = program.StandardError.ReadToEnd();
        program.WaitForExit();
        return (program.ExitCode, output);
    }
}
