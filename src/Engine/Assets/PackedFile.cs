using System.IO.Compression;

namespace Vantor.Engine;

/// <summary>
/// Files that take less room than those they stand for. Their names have one more ending, which nobody asks for: "Z001.png.webp" is the picture
/// "Z001.png", and "A_001.anim.glb.br" the motion "A_001.anim.glb". "A_002.ogg.link" names an equal file, in its bundle or the program's own.
/// </summary>
public static class PackedFile
{
    public const string Picture = ".webp", Model = ".br", Link = ".link";

    public static string NameOf(string path) => path[..^EndingOf(path).Length];

    /// <summary>The ending of a packed file's name; empty for a file that is not packed.</summary>
    public static string EndingOf(string path) =>
        path.EndsWith(".png" + Picture, StringComparison.Ordinal) ? Picture
        : path.EndsWith(".glb" + Model, StringComparison.Ordinal) ? Model
        : path.EndsWith(Link, StringComparison.Ordinal) ? Link
        : "";

    /// <returns>The file that it stands for. A packed picture needs nothing: whoever reads PNG reads it as well.</returns>
    public static byte[] Unpack(string path, byte[] content, int largest = int.MaxValue) =>
        EndingOf(path) == Model ? PackedModel.Unpack(content, largest) : content;

    /// <summary>Reads a file of the content build.</summary>
    public static byte[] Read(string path) => Unpack(path, File.ReadAllBytes(path));

    /// <summary>Lays a bundle's files into a folder, so that ordinary tools open them.</summary>
    public static void UnpackAll(string bundle, string folder)
    {
        ZipFile.ExtractToDirectory(bundle, folder, overwriteFiles: true);
        using var common = ZipFile.OpenRead(Path.Combine(Path.GetDirectoryName(Path.GetFullPath(bundle))!, "resources"));
        foreach (var link in Directory.GetFiles(folder, "*" + Link, SearchOption.AllDirectories))
        {
            var other = File.ReadAllText(link);
            var (here, file) = (Path.Combine(folder, other), NameOf(link) + EndingOf(other));
            if (File.Exists(here)) File.Copy(here, file, overwrite: true);
            else common.GetEntry(other)!.ExtractToFile(file, overwrite: true);
            File.Delete(link);
        }
        foreach (var path in Directory.GetFiles(folder, "*" + Model, SearchOption.AllDirectories))
        {
            File.WriteAllBytes(NameOf(path), Read(path));
            File.Delete(path);
        }
    }
}
