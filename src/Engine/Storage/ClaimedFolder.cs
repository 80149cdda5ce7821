namespace Vantor.Engine;

/// <summary>
/// A folder that one running program has for itself. Preferences and secrets live in memory and are written as a whole,
/// so two programs on one folder would wipe out what the other one keeps. The claim ends with the program, however it ends.
/// </summary>
public sealed class ClaimedFolder : IDisposable
{
    const string Mark = "in-use";
    const int MostPrograms = 20;

    readonly FileStream mark;

    ClaimedFolder(string path, bool isBeside)
    {
        IsBeside = isBeside;
        Directory.CreateDirectory(path);
        mark = new(System.IO.Path.Combine(path, Mark), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        Path = path;
    }

    public string Path { get; }

    /// <summary>Another program has the folder that was asked for.</summary>
    public bool IsBeside { get; }

    /// <summary>Takes the folder, or while others have it, the first free one of those beside it: "vantor-2", "vantor-3"…</summary>
    /// <exception cref="IOException">The disk refuses.</exception>
    /// <exception cref="UnauthorizedAccessException">The folder is not the user's.</exception>
    public static ClaimedFolder Take(string folder)
    {
        folder = System.IO.Path.TrimEndingDirectorySeparator(System.IO.Path.GetFullPath(folder));
        for (var number = 1; ; number++)
            try { return number == 1 ? new(folder, isBeside: false) : new($"{folder}-{number}", isBeside: true); }
            catch (IOException) when (number < MostPrograms && Directory.Exists(folder)) { }
    }

    public void Dispose() => mark.Dispose();
}
