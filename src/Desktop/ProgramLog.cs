using Microsoft.Extensions.Logging;
using Serilog;
using Serilog.Events;
using Serilog.Extensions.Logging;

namespace Vantor.Desktop;

/// <summary>
/// What the program tells about itself: on the console, and in a file of the data folder that a player can send along.
/// </summary>
static class ProgramLog
{
    const int LargestFile = 2_000_000, FilesKept = 3;

    public static ILoggerFactory Open(string dataFolder)
    {
        var logger = new LoggerConfiguration()
            .MinimumLevel.Debug()
            .WriteTo.Console(LogEventLevel.Information, outputTemplate: "{Level}: {Message:lj}{NewLine}{Exception}")
            .WriteTo.File(Path.Combine(dataFolder, "log", "vantor.log"),
                fileSizeLimitBytes: LargestFile, rollOnFileSizeLimit: true, retainedFileCountLimit: FilesKept)
            .CreateLogger();
        AppDomain.CurrentDomain.UnhandledException += (_, end) =>
            logger.Fatal(end.ExceptionObject as Exception, "The program crashed");
        return new SerilogLoggerFactory(logger, dispose: true);
    }
}
