namespace Vantor.Engine;

/// <summary>
/// Lets one running program have something for itself, by a file that stands for it. The claim ends with the program, however it ends.
/// </summary>
public static class FileClaim
{
    /// <returns>The claim, or null while another program has it.</returns>
    /// <exception cref="IOException">The disk refuses.</exception>
    /// <exception cref="UnauthorizedAccessException">The file is not the user's.</exception>
    public static IDisposable? Take(string path)
    {
        const int onLinux = 11, onMac = 35, onWindows = unchecked((int)0x80070020);
        try { return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException e) when (e.HResult is onLinux or onMac or onWindows) { return null; }
    }

    /// <summary>
    /// Whether files of a folder can be locked. Some homes that lie on a network know no locks: there everybody gets his claim, and a database
    /// must not insist on its own.
    /// </summary>
    public static bool IsHeededIn(string folder)
    {
        if (!OperatingSystem.IsLinux()) return true;
        FileStream trial;
        try
        {
            trial = new(Path.Combine(folder, Path.GetRandomFileName()), FileMode.CreateNew, FileAccess.Write, FileShare.None, 1,
                FileOptions.DeleteOnClose);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return true; }      // it refuses for another reason
        using (trial)
            try { trial.Lock(0, 1); }
            catch (IOException) { return false; }
        return true;
    }
}
