namespace Vantor.Engine;

/// <summary>
/// The folder where the program keeps what must last. Files are named by their path inside it and cannot lie anywhere
/// else. A file is written beside the old one and then replaces it, so that a crash never leaves half a file.
/// </summary>
public sealed class DataFolder
{
    internal const UnixFileMode OnlyTheUser = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    const string Unfinished = ".new";

    readonly string root;

    public DataFolder(string root)
    {
        this.root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(root));
        Directory.CreateDirectory(root);
    }

    /// <summary>Makes a folder that others who use this machine cannot look into. One that is there stays as it is.</summary>
    internal static void MakePrivate(string path)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(path);
        else Directory.CreateDirectory(path, OnlyTheUser);
    }

    /// <summary>The whole path of a file or folder inside this one.</summary>
    /// <exception cref="ArgumentException">The path leads out of the folder.</exception>
    public string PathOf(string path)
    {
        var full = Path.GetFullPath(Path.Combine(root, path));
        return full.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? full
            : throw new ArgumentException($"\"{path}\" lies outside the data folder");
    }

    /// <summary>The file's content, or null when there is no such file.</summary>
    /// <exception cref="IOException">The file is there but cannot be read.</exception>
    public byte[]? Read(string path)
    {
        var file = PathOf(path);
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    }

    /// <summary>The file as text, or null when there is no such file.</summary>
    /// <exception cref="IOException">The file is there but cannot be read.</exception>
    public string? ReadText(string path)
    {
        var file = PathOf(path);
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }

    /// <exception cref="IOException">The disk is full or refuses; the old file stays as it was.</exception>
    public void Write(string path, ReadOnlySpan<byte> content)
    {
        var file = PathOf(path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using (var stream = File.Create(file + Unfinished))
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        File.Move(file + Unfinished, file, overwrite: true);
    }

    public void WriteText(string path, string text) => Write(path, Encodings.Utf8.GetBytes(text));

    public void Delete(string path)
    {
        var file = PathOf(path);
        if (File.Exists(file)) File.Delete(file);
    }
}
