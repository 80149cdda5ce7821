/*
 * Runs tools/prepare with the argument test in a child process and judges it by its standard
 * error: empty when the packages are found, one line with the install command when something is
 * missing. A temporary folder at the head of PATH hides sudo, apt-get and the commands a test
 * calls broken behind links to /bin/false, so they fail whatever the system has.
 */
using System.Diagnostics;

namespace Vantor.ContentBuilder.Tests;

/// <summary>Looks for what ./play and ./test need of the system, as an ordinary user does. Nothing is installed here.</summary>
public sealed class PrepareTests : IDisposable
{
    readonly string commands = Directory.CreateTempSubdirectory("vantor-commands-").FullName;

    public void Dispose() => Directory.Delete(commands, recursive: true);

    [Fact]
    public void What_is_there_is_found_without_the_commands_of_root() => Assert.Equal("", Complaint());

    [Fact]
    public void What_cannot_be_installed_is_named_in_one_line() =>
        Assert.Equal("Vantor needs some packages first. As root: apt-get install fonts-noto-cjk\n", Complaint("fc-list"));

    string Complaint(params string[] broken)
    {
        foreach (var command in (string[])["sudo", "apt-get", .. broken]) File.CreateSymbolicLink(Path.Combine(commands, command), "/bin/false");
        // Folders such as /usr/sbin are dropped, so a tool that lies only there is not found.
        var path = Environment.GetEnvironmentVariable("PATH")!.Split(':').Where(static folder => !folder.EndsWith("sbin", StringComparison.Ordinal));
        using var prepare = Process.Start(new ProcessStartInfo(Path.Combine(Repository.Folder, "tools/prepare"), "test")
        {
            Environment = { ["PATH"] = string.Join(':', path.Prepend(commands)) },
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        return prepare.StandardError.ReadToEnd();
    }
}
