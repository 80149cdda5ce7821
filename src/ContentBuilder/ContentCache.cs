using System.Diagnostics;
using System.IO.Compression;

namespace Vantor.ContentBuilder;

/// <summary>Keeps what recipes made for all checkouts of this user. Several builds may use it at once.</summary>
/// <param name="limit">How many bytes it may take; what was not used for longest goes first.</param>
/// <param name="worth">What is made quicker than this is not kept.</param>
public sealed class ContentCache(string folder, long limit, TimeSpan worth)
{
    const string Unfinished = ".new";

    public static ContentCache OfUser => new(Path.Combine(UserFolder, "vantor", "content"), limit: 2L << 30, worth: TimeSpan.FromSeconds(0.3));

    static string UserFolder => Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { } chosen && Path.IsPathFullyQualified(chosen)
        ? chosen
        : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache");

    /// <summary>Fills an empty folder with what was made under a name before, or makes it.</summary>
    /// <returns>Whether it had to be made.</returns>
    public bool Fill(string target, string name, Action make)
    {
        var entry = Path.Combine(folder, name + ".zip");
        if (Restore(entry, target)) return false;
        using var _ = new Turn(entry);
        if (Restore(entry, target)) return false;              // somebody was quicker

        var watch = Stopwatch.StartNew();
        make();
        if (watch.Elapsed >= worth) Keep(entry, target);
        return true;
    }

    static bool Restore(string entry, string target)
    {
        if (!File.Exists(entry)) return false;
        try
        {
            ZipFile.ExtractToDirectory(entry, target);
            File.SetLastWriteTimeUtc(entry, DateTime.UtcNow);
            return true;
        }
        catch (Exception e) when (IsOutside(e))                // damaged, or tidied away this very moment
        {
            Directory.Delete(target, recursive: true);
            Directory.CreateDirectory(target);
            return false;
        }
    }

    /// <summary>A full disk or a folder that cannot be written must not fail the build.</summary>
    void Keep(string entry, string made)
    {
        try
        {
            Directory.CreateDirectory(folder);
            var unfinished = $"{entry}.{Environment.ProcessId}{Unfinished}";
            ZipFile.CreateFromDirectory(made, unfinished, CompressionLevel.Fastest, includeBaseDirectory: false);
            File.Move(unfinished, entry, overwrite: true);
            Tidy();
        }
        catch (Exception e) when (IsOutside(e)) { Console.Error.WriteLine($"{folder} keeps nothing: {e.Message}"); }
    }

    void Tidy()
    {
        var size = 0L;
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles().OrderByDescending(static file => file.LastWriteTimeUtc))
        {
            var isAbandoned = file.Name.EndsWith(Unfinished, StringComparison.Ordinal) && file.LastWriteTimeUtc < DateTime.UtcNow.AddHours(-1);
            if ((size += file.Length) > limit || isAbandoned) file.Delete();
        }
    }

    static bool IsOutside(Exception e) => e is IOException or InvalidDataException or UnauthorizedAccessException;
}
