using Microsoft.Extensions.Configuration;

namespace Vantor.Desktop;

/// <summary>
/// What can be asked of the program when it starts. Every option can also stand in "settings.json" beside the program
/// or in an environment variable that begins with VANTOR_; the command line counts most.
/// </summary>
public sealed record StartOptions
{
    /// <summary>Name of the scene to start in.</summary>
    public string Scene { get; init; } = "M00_LOGO";

    /// <summary>Name of a layout to show alone instead of a scene.</summary>
    public string? Layout { get; init; }

    /// <summary>Quits after this much game time.</summary>
    public float? Seconds { get; init; }

    /// <summary>File to write the last frame to, as PNG.</summary>
    public string? Picture { get; init; }

    /// <summary>Behaves as on a phone: touch forms, the mouse is a finger.</summary>
    public bool Phone { get; init; }

    /// <summary>Where options, preferences, caches and logs live.</summary>
    public string Data { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "vantor");

    /// <summary>Folder that the content build wrote its bundles to.</summary>
    public string Content { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;

    public static StartOptions? Read(string[] arguments, out string mistake)
    {
        mistake = "";
        var known = typeof(StartOptions).GetProperties().Select(property => property.Name.ToLowerInvariant()).ToList();
        foreach (var argument in arguments.Where(argument => argument.StartsWith("--", StringComparison.Ordinal)))
        {
            if (known.Contains(argument[2..].Split('=')[0].ToLowerInvariant())) continue;
            var unknown = argument == "--help" ? "" : $"Unknown option {argument}. ";
            mistake = $"{unknown}Options: {string.Join(' ', known.Select(name => "--" + name))}";
            return null;
        }

        try
        {
            return new ConfigurationBuilder()
                .AddJsonFile(Path.Combine(AppContext.BaseDirectory, "settings.json"), optional: true)
                .AddEnvironmentVariables("VANTOR_")
                .AddCommandLine([.. arguments.Select(argument => argument == "--phone" ? "--phone=true" : argument)])
                .Build()
                .Get<StartOptions>() ?? new();
        }
        catch (Exception e) when (e is InvalidOperationException or InvalidDataException or FormatException)
        {
            mistake = e.Message;
            return null;
        }
    }
}
