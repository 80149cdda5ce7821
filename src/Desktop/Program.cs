using Vantor.Desktop;
using Vantor.Game;
using Vantor.PracticeServer;

if (args.Contains("--help"))
{
    Console.WriteLine(StartOptions.Help);
    return 0;
}
if (StartOptions.Read(args, out var mistake) is not { } options)
{
    Console.Error.WriteLine(mistake);
    return 2;
}
try { Directory.CreateDirectory(options.Data); }
catch (Exception e) when (e is IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine($"Vantor cannot use its data folder {options.Data}: {e.Message}");
    return 2;
}
if (!Display.IsReachable)
{
    Console.Error.WriteLine("Vantor needs a display and finds none: DISPLAY names no running X server.");
    return 3;
}

using var practice = options.Locate == "" ? new PracticeServers(options.Practice, options.Content, options.Data) : null;
using var game = new GameWindow(options);
if (!game.IsOpen)
{
    Console.Error.WriteLine("Vantor could not open a window: the display offers no OpenGL 3.3.");
    return 3;
}
S00_APP_DEF.Settings = practice?.Redirect(options) ?? options;
using var players = practice?.Run();
if (game.Run()) return 0;
Console.Error.WriteLine($"There is no layout {options.Layout}.");
return 2;
