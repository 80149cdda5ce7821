using Vantor.Engine;

namespace Vantor.ContentBuilder;

/// <summary>
/// Keeps what recipes made for all checkouts of this user, each file by its hash. What checkouts have are further names of these files, so
/// it takes no room beside them, and equal files are there once. Several builds may use it at once.
/// </summary>
/// <param name="limit">How many bytes it may take; what was not used for longest goes first.</param>
public sealed class ContentCache(string folder, long limit)
{
    /// <summary>The ending of lists, in which a recipe's files stand by hash and place.</summary>
    const string List = ".list";

    public static ContentCache OfUser => new(Path.Combine(UserFolder, "vantor", "made"), limit: 1L << 30);

    static string UserFolder => Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { } chosen && Path.IsPathFullyQualified(chosen)
        ? chosen
        : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache");

    /// <summary>Whether something was made under that name; it may still be damaged.</summary>
    public bool Has(string name) => File.Exists(ListOf(name));

    string ListOf(string name) => Path.Combine(folder, name + List);

    /// <summary>Fills an empty folder with what was made under a name before, or makes it.</summary>
    public void Fill(string target, string name, Action make)
    {
        var list = ListOf(name);
        if (Restore(list, target)) return;
        using var _ = new Turn(list);
        if (Restore(list, target)) return;                    // somebody was quicker
        make();
        Keep(list, target);
    }

    bool Restore(string list, string target)
    {
        if (!File.Exists(list)) return false;
        try
        {
            Parallel.ForEach(File.ReadAllLines(list), line =>
            {
                var file = Path.Combine(target, line[33..]);
                Directory.CreateDirectory(Path.GetDirectoryName(file)!);
                FileLink.Make(Path.Combine(folder, line[..32]), file);
                if (NameOf(File.ReadAllBytes(file)) != line[..32]) throw new InvalidDataException($"{file} is damaged");
            });
            File.SetLastWriteTimeUtc(list, DateTime.UtcNow);
            return true;
        }
        // damaged, or tidied away this very moment
        catch (Exception e) when (e is (AggregateException or IOException or UnauthorizedAccessException) && !FullDisk.IsReason(e))
        {
            Directory.Delete(target, recursive: true);
            Directory.CreateDirectory(target);
            return false;
        }
    }

    static string NameOf(byte[] content) => $"{BundleManifest.HashOf(content):x32}";

    /// <summary>Keeps what was made. A full disk or a folder that cannot be written must not fail the build.</summary>
    void Keep(string list, string made)
    {
        try
        {
            Directory.CreateDirectory(folder);
            var files = Directory.GetFiles(made, "*", SearchOption.AllDirectories).AsParallel()
                .Select(static file => (Path: file, Name: NameOf(File.ReadAllBytes(file)))).ToLookup(static file => file.Name,
                    static file => file.Path);
            Parallel.ForEach(files, same => Keep(same.Key, [.. same]));
            var lines = files.SelectMany(same => same.Select(file => $"{same.Key} {Path.GetRelativePath(made, file)}"));
            var unfinished = $"{list}.{Environment.ProcessId}";
            File.WriteAllLines(unfinished, lines);
            File.Move(unfinished, list, overwrite: true);
        }
        catch (Exception e) when (IsOutside(e) || e is AggregateException many && many.InnerExceptions.All(IsOutside))
        {
            Console.Error.WriteLine($"{folder} keeps nothing: {e.GetBaseException().Message}");
        }
    }

    /// <summary>
    /// Keeps a list's files. Equal ones become names of one. If that was there before, it stays as old as it was, so nothing is done again because of
    /// it.
    /// </summary>
    void Keep(string name, ReadOnlySpan<string> files)
    {
        var kept = Path.Combine(folder, name);
        if (!File.Exists(kept) || NameOf(File.ReadAllBytes(kept)) != name)
        {
            Replace(kept, files[0]);
            files = files[1..];
        }
        foreach (var file in files) Replace(file, kept);
    }

    static void Replace(string file, string other)
    {
        var link = $"{file}.{Path.GetRandomFileName()}";
        FileLink.Make(other, link);
        File.Move(link, file, overwrite: true);
    }

    /// <summary>Deletes what is too much. A build beside this one makes anew what it misses then.</summary>
    public void Tidy()
    {
        if (!Directory.Exists(folder)) return;
        using var _ = new Turn(folder);                          // another build may be deleting lists
        var (size, used) = (0L, new HashSet<string>());
        foreach (var list in new DirectoryInfo(folder).GetFiles("*" + List).OrderByDescending(static list => list.LastWriteTimeUtc))
        {
            var files = File.ReadLines(list.FullName).Select(static line => line.Split(' ')[0]).Where(file => !used.Contains(file)).ToHashSet();
            size += files.Sum(file => new FileInfo(Path.Combine(folder, file)) is { Exists: true } kept ? kept.Length : 0);
            if (size <= limit) used.UnionWith(files.Append(list.Name));
        }
        foreach (var file in Directory.EnumerateFiles(folder))
            if (!used.Contains(Path.GetFileName(file))) File.Delete(file);
    }

    static bool IsOutside(Exception e) => e is IOException or UnauthorizedAccessException;
}
