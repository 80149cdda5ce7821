namespace Vantor.Engine;

/// <summary>
/// A folder that one running program has for itself. Preferences and secrets live in memory and are written as a whole,
/// so two programs on one folder would wipe out what the other one keeps.
/// </summary>
public sealed class ClaimedFolder : IDisposable
{
    const string Mark = "in-use";

    readonly IDisposable claim;

    ClaimedFolder(string path, IDisposable claim) => (Path, this.claim) = (path, claim);

    public string Path { get; }

    /// <summary>Whether another program has the folder that was asked for.</summary>
    public bool IsBeside { get; private init; }

    /// <summary>Takes the folder, or while others have it, the first free one of those beside it: "vantor-2", "vantor-3"…</summary>
    /// <exception cref="IOException">The disk refuses or is full.</exception>
    /// <exception cref="UnauthorizedAccessException">The folder is not the user's.</exception>
    public static ClaimedFolder Take(string folder)
    {
        folder = System.IO.Path.TrimEndingDirectorySeparator(System.IO.Path.GetFullPath(folder));
        for (var number = 1; ; number++)
        {
            var path = number == 1 ? folder : $"{folder}-{number}";
            DataFolder.MakePrivate(path);
            if (FileClaim.Take(System.IO.Path.Combine(path, Mark)) is not { } claim) continue;
            ProveRoom(System.IO.Path.Combine(path, "trial"));
            return new(path, claim) { IsBeside = number > 1 };
        }
    }

    /// <summary>Fails at once where nothing that the player does could be kept.</summary>
    static void ProveRoom(string file)
    {
        const int little = 1 << 20;                              // bytes
        try { File.WriteAllBytes(file, new byte[little]); }
        finally { File.Delete(file); }
    }

    public void Dispose() => claim.Dispose();
}
