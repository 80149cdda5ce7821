using System.Diagnostics;

namespace Vantor.Desktop.Tests;

/// <summary>Starts the program as a player does. "./test" gives these a virtual screen and the built content.</summary>
public sealed class WindowTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vantor-window-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("", "--seconds", "1")]
    [InlineData(":4711", "--seconds", "1")]
    [InlineData(null, "--secnds", "1")]
    [InlineData(null, "--seconds", "soon")]
    public void What_keeps_it_from_starting_is_said_in_one_line(string? display, params string[] options)
    {
        var (exit, output) = Start(display, options);

        Assert.NotEqual(0, exit);
        Assert.Single(output.Trim().Split('\n'));
        Assert.DoesNotContain("Exception", output);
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
        var output = program.StandardError.ReadToEnd();
        program.WaitForExit();
        return (program.ExitCode, output);
    }
}
