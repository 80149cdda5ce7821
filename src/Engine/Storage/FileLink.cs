using System.Runtime.InteropServices;

namespace Vantor.Engine;

/// <summary>
/// Gives a file a second name, which takes no room. To write into it would change both: whoever wants another content writes a new file
/// and moves it there.
/// </summary>
static partial class FileLink
{
    /// <summary>Makes the second name, unless that is impossible, as between two disks or for another user's file.</summary>
    public static bool TryMake(string file, string name) => OperatingSystem.IsWindows() ? CreateHardLink(name, file, 0) : Link(file, name) == 0;

    /// <summary>Makes the second name. Where links are impossible, it gets a copy.</summary>
    /// <exception cref="IOException">The name is taken, or the disk is full.</exception>
    public static void Make(string file, string name)
    {
        if (TryMake(file, name)) return;
        var unfinished = name + ".new";
        try
        {
            File.Copy(file, unfinished, overwrite: true);
            File.Move(unfinished, name);
        }
        finally { File.Delete(unfinished); }
    }

    [LibraryImport("libc", EntryPoint = "link", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Link(string file, string name);

    [LibraryImport("kernel32.dll", EntryPoint = "CreateHardLinkW", StringMarshalling = StringMarshalling.Utf16)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool CreateHardLink(string name, string file, nint security);
}
