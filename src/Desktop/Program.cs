/*
 * Starts the game and turns each outcome into an exit code: 0 after the help or a finished run, 2
 * when options, content, data folder or layout cannot be used, 3 without a display or window. The
 * window opens while a task makes the practice servers, and the game runs once both are done.
 * Disposal goes backwards: players, servers, window and last the claim on the data folder.
 */
using Vantor.Desktop;
using Vantor.Game;
using Vantor.PracticeServer;

if (args.Contains("--help"))
{
    Console.WriteLine(StartOptions.Help);
    Console.WriteLine("\nThe practice server obeys these lines in the chat, also behind --say:");
    foreach (var command in PracticeServers.Commands) Console.WriteLine(command);
    return 0;
}
if (StartOptions.Read(args, out var mistake) is not { } options)
{
    Console.Error.WriteLine(mistake);
    return 2;
}
if (!File.Exists(Path.Combine(options.Content, "resources")))
{
    Console.Error.WriteLine($"Vantor finds no content in {options.Content}; ./play builds it, and the option --content says where it is.");
    return 2;
}
ClaimedFolder data;
try { data = ClaimedFolder.Take(options.Data); }
catch (Exception e) when (e is IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine($"Vantor cannot use its data folder {options.Data}: {e.Message}");
    return 2;
}
// A using variable cannot be assigned inside the try, so this second one holds the claim until the
// end.
using var claim = data;
if (data.IsBeside) Console.WriteLine($"Another game uses {options.Data}; this one keeps its data in {data.Path}.");
// Kept before the next line swaps in the claimed folder, as the practice servers work with the one
// asked for.
var world = options.Data;                                        // others may play in it already
options = options with { Data = data.Path };
if (!Display.IsReachable)
{
    Console.Error.WriteLine("Vantor needs a display, and DISPLAY names none that runs. A picture can be taken without one: "
        + "xvfb-run -a ./play --as Baram --since 2 --picture town.png");
    return 3;
}

ProgramMemory.Prepare();
InputProgramSettings.Prepare();
var serving = Task.Run(() => options.Locate == "" ? new PracticeServers(options.Practice, options.Content, world) : null);       // beside the window
using var game = new GameWindow(options);
if (!game.IsOpen)
{
    Console.Error.WriteLine("Vantor could not open a window: the display offers no OpenGL 3.3.");
    return 3;
}
// Waits for the task, and throws here what went wrong in it.
using var practice = serving.Result;                             // ends while there is a log
S00_APP_DEF.Settings = practice?.Redirect(options) ?? options;
using var players = practice?.Run();
if (game.Run()) return 0;
Console.Error.WriteLine($"There is no layout {options.Layout}.");
return 2;
