/*
 * Maps font file names to full paths by searching the user's and the system's font folders once,
 * when Find or All is first used; a font installed later stays unknown until the program starts
 * again.
 */
namespace Vantor.Engine;

/// <summary>The font files that the system has, by file name.</summary>
static class FontFiles
{
    static readonly Lazy<Dictionary<string, string>> installed = new(Search);

    /// <summary>The first of these files that is installed.</summary>
    public static string? Find(params ReadOnlySpan<string> names)
    {
        // The order of the names is the order of preference: an earlier one wins wherever it lies.
        foreach (var name in names)
            if (installed.Value.TryGetValue(name, out var path)) return path;
        return null;
    }

    public static IEnumerable<string> All => installed.Value.Values;

    static Dictionary<string, string> Search()
    {
        var found = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        // Where a name occurs twice, TryAdd keeps the first path, so the order of Folders decides.
        // The pattern also lets through endings such as ".stl", which the check of the extension
        // drops.
        foreach (var folder in Folders().Where(Directory.Exists))
            foreach (var file in Directory.EnumerateFiles(folder, "*.?t?", options))
                if (Path.GetExtension(file).ToLowerInvariant() is ".ttf" or ".otf" or ".ttc") found.TryAdd(Path.GetFileName(file), file);
        return found;
    }

    static IEnumerable<string> Folders()
    {
        yield return Environment.GetFolderPath(Environment.SpecialFolder.Fonts);
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        yield return Path.Combine(home, ".fonts");
        yield return Path.Combine(home, "Library", "Fonts");
        yield return Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "fonts");
        var shared = Environment.GetEnvironmentVariable("XDG_DATA_DIRS");
        foreach (var folder in (string.IsNullOrEmpty(shared) ? "/usr/local/share:/usr/share" : shared).Split(':'))
            yield return Path.Combine(folder, "fonts");
        // Searched even if the variable leaves it out; a second visit adds nothing.
        yield return "/usr/share/fonts";
        yield return "/Library/Fonts";
        yield return "/System/Library/Fonts";
    }
}
