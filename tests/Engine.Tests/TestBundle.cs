/*
 * Builds a zip archive in memory; the overload for texts encodes them as UTF-8 and hands them to
 * the one for bytes.
 */
using System.IO.Compression;
using System.Text;

namespace Vantor.Engine.Tests;

/// <summary>Packs bundles for tests.</summary>
static class TestBundle
{
    public static byte[] Pack(params (string File, string Text)[] files) =>
        Pack([.. files.Select(file => (file.File, Encoding.UTF8.GetBytes(file.Text)))]);

    public static byte[] Pack(params (string File, byte[] Content)[] files)
    {
        var bytes = new MemoryStream();
        // The archive writes its directory when disposed of, so this block must end before
        // ToArray.
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
            foreach (var (file, content) in files)
            {
                using var stream = archive.CreateEntry(file).Open();
                stream.Write(content);
            }
        return bytes.ToArray();
    }
}
