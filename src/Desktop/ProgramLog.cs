using Microsoft.Extensions.Logging;
using Serilog;

namespace Vantor.Desktop;

/// <summary>
/// What the program tells about itself: on the console, and in a file of the data folder that a player can send along.
/// </summary>
static class ProgramLog
{
    const int LargestFile = 2_000_000, FilesKept = 3;

    public static ILoggerFactory Open(string dataFolder)
    {
        var file = new LoggerConfiguration()
            .WriteTo.File(Path.Combine(dataFolder, "log", "vantor.log"),
                fileSizeLimitBytes: LargestFile, rollOnFileSizeLimit: true, retainedFileCountLimit: FilesKept)
            .CreateLogger();
        return LoggerFactory.Create(log => log
            .AddSimpleConsole(static console => console.SingleLine = true)
            .AddSerilog(file, dispose: true));
    }
}
