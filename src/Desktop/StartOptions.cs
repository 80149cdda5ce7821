/*
 * Declares the options as properties whose defaults hold when no source sets them. Read first
 * compares the names on the command line with the list that Help also prints, then merges settings
 * file, environment and command line into one record, and lastly lets Mistake check the merged
 * values. The caller gets either a record or null with a message to show.
 */
using System.ComponentModel;
using Microsoft.Extensions.Configuration;
using Vantor.Game;
using Vantor.PracticeServer;

namespace Vantor.Desktop;

/// <summary>
/// What can be asked of the program when it starts. Every option can also stand in "settings.json" beside the program
/// or in an environment variable that begins with VANTOR_; the command line counts most.
/// </summary>
public sealed partial record StartOptions : GameSettings
{
    /// <summary>
    /// Whether the program starts as players do, with the two scenes that fetch texts and tables. Every other start is a developer's.
    /// </summary>
    public bool IsWholeStart => Layout is null && As is null && Scene is "M00_LOGO" or "M01_PATCH";

    /// <summary>
    /// IsWholeStart compares this name exactly, capitals included, so the default counts as a
    /// player's start unless Layout or As is set.
    /// </summary>
    [Description("starts in that scene")]
    public string Scene { get; init; } = "M00_LOGO";

    [Description("shows that layout alone instead of a scene")]
    public string? Layout { get; init; }

    [Description("reads that layout from the sources in that folder, and again whenever they are saved")]
    public string? Sources { get; init; }

    [Description("signs in as that player, with his name as password, and enters the world at once")]
    public string? As { get; init; }

    [Description("people that his character is of when he has none yet, from 1 to 3")]
    public int Tribe { get; init; } = 1;

    [Description("weapon that such a character begins with, from 1 to 3")]
    public int Weapon { get; init; } = 1;

    /// <summary>
    /// A switch without a value: Read has to name it to add "=true", as for each other bool that
    /// may stand alone on the command line.
    /// </summary>
    [Description("makes that character a woman")]
    public bool Woman { get; init; }

    [Description("what he says there, as \"//level 30; 5; Hello\" with a pause of 5 seconds")]
    public string Say { get; init; } = "";

    [Description("presses what carries these words, or somebody or a skill of that name, one after the other, as \"Bag, Accessories\"; \"Look "
        + "150 5 3\" looks at him from 150 degrees aside, 5 above and 3 metres away (a fourth number is the angle of a lens for "
        + "portraits), \"Turn 30 -5 4 2\" turns the view by 30 degrees aside and 5 down in 2 seconds and goes to 4 metres, while "
        + "what follows goes on, \"Run 5 86 0 45\" lets him run from place to place, \"Wheel 2\" turns the wheel, \"Type Baram\" writes, "
        + "\"Say //heal\" speaks, \"Picture bag\" takes bag.png on the way, \"Hold S 0.4\" holds a key and \"Wait 2\" pauses, both in seconds")]
    public string Press { get; init; } = "";

    [Description("quits after so many seconds of game time")]
    public float? Seconds { get; init; }

    [Description("writes the last frame to that file, as PNG")]
    public string? Picture { get; init; }

    /// <summary>
    /// Null means no series of pictures; zero or less is refused by Mistake.
    /// </summary>
    [Description("writes a picture each so many seconds as well, with its number in the name")]
    public float? Every { get; init; }

    [Description("begins the film so many seconds after he has said all that; --seconds counts from there")]
    public float? Since { get; init; }

    [Description("shows the world alone, without the interface that lies over it")]
    public bool Bare { get; init; }

    [Description("behaves as on a phone: touch forms, the mouse is a finger")]
    public bool Phone { get; init; }

    /// <summary>
    /// DoNotVerify gives the path even when the folder does not exist yet; without it the result
    /// would be empty and "vantor" would be relative to the working directory.
    /// </summary>
    [Description("keeps options, preferences, downloads and logs in that folder")]
    public string Data { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "vantor");

    [Description("finds what the content build made in that folder")]
    public string Content { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    [Description("width of the window; without it, what suits the screen")]
    public int? Width { get; init; }

    [Description("height of the window")]
    public int? Height { get; init; }

    /// <summary>
    /// Has no Description, so All goes into its type and lists what it finds there with the prefix
    /// "practice:".
    /// </summary>
    public PracticeSettings Practice { get; init; } = new();

    /// <summary>What is wrong with the options, so that no window can be made of them; empty when everything is fine.</summary>
    string Mistake =>
        Data.Trim() == "" || Content.Trim() == "" ? "The options --data and --content need the name of a folder"
        : Width is < 1 or > LargestWindow || Height is < 1 or > LargestWindow
        ? $"The options --width and --height can be 1 to {LargestWindow}"
        : Tribe is < 1 or > 3 || Weapon is < 1 or > 3 ? "Peoples and weapons of new characters are numbered from 1 to 3"
        : Every is null or > 0 ? ""
        : "Between two pictures of --every some time has to pass";

    /// <summary>
    /// Largest width or height in pixels that Mistake lets through; the limit itself is allowed.
    /// </summary>
    const int LargestWindow = 16384;

    /// <summary>
    /// Returns null whenever the start has to be given up, with the reason in mistake; otherwise
    /// mistake is empty.
    /// </summary>
    public static StartOptions? Read(string[] arguments, out string mistake)
    {
        mistake = "";
        // Built from the Description attributes, so a new property without one is refused on the
        // command line as unknown.
        var known = All(typeof(StartOptions)).Select(static option => option.Name).ToList();
        foreach (var argument in arguments.Where(static argument => argument.StartsWith("--", StringComparison.Ordinal)))
        {
            // Cuts the dashes and any value and ignores case: "--Width=800" is looked up as
            // "width". Values given as separate arguments are not looked up unless they begin with
            // two dashes themselves.
            if (known.Contains(argument[2..].Split('=')[0].ToLowerInvariant())) continue;
            mistake = $"Unknown option {argument}; --help lists them all";
            return null;
        }

        try
        {
            // Later sources override earlier ones, so this order makes the command line count
            // most. Its parser takes the argument after a bare name as the value: "--phone --width
            // 800" would set phone to "--width", hence the "=true". Get returns null when no
            // source holds anything, and then the defaults serve.
            var options = new ConfigurationBuilder()
                .AddJsonFile(Path.Combine(AppContext.BaseDirectory, "settings.json"), optional: true)
                .AddEnvironmentVariables("VANTOR_")
                .AddCommandLine([.. arguments.Select(argument => argument is "--phone" or "--woman" or "--bare" ? argument + "=true" : argument)])
                .Build()
                .Get<StartOptions>() ?? new();
            // Checked after merging, so bad numbers from the settings file or the environment are
            // caught too.
            mistake = options.Mistake;
            return mistake == "" ? options : null;
        }
        catch (Exception e) when (e is InvalidOperationException or InvalidDataException or FormatException)
        {
            // Values that do not convert, such as a word for the width, and a malformed settings
            // file end here as a message instead of a crash.
            mistake = e.Message;
            return null;
        }
    }
}
