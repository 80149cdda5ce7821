using System.Buffers.Binary;
using System.Globalization;
using System.Security.Cryptography;

namespace Vantor.Engine;

/// <summary>
/// The bundles that a server offers, in their order, each with the hash of its content. As a file it has a line for
/// each: "m001,5f0c…".
/// </summary>
public sealed class BundleManifest(IReadOnlyList<(string Name, UInt128 Hash)> bundles) : Asset
{
    public IReadOnlyList<(string Name, UInt128 Hash)> Bundles => bundles;

    public static UInt128 HashOf(ReadOnlySpan<byte> content) => Shorten(SHA256.HashData(content));

    public static UInt128 HashOf(Stream content) => Shorten(SHA256.HashData(content));

    static UInt128 Shorten(byte[] hash) => BinaryPrimitives.ReadUInt128BigEndian(hash);

    /// <exception cref="FormatException">A line is not "name,hash", or the name could lead to another place.</exception>
    public static BundleManifest Read(string text) => new([..
        from line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
        let comma = line.IndexOf(',')
        select (Checked(line[..Math.Max(comma, 0)]), UInt128.Parse(line[(comma + 1)..], NumberStyles.HexNumber))]);

    static string Checked(string name) => name != "" && name.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter == '_')
        ? name
        : throw new FormatException($"\"{name}\" is no name of a bundle");

    public string Write() => string.Concat(bundles.Select(static bundle => $"{bundle.Name},{bundle.Hash:x32}\n"));
}
