using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Vantor.Engine;

namespace Vantor.ContentBuilder;

/// <summary>
/// Remembers from build to build which layouts were right, and which files and classes that took. While all of these are
/// as they were, a layout need not be read again.
/// </summary>
sealed class KnownLayouts
{
    readonly string memory, readers;
    readonly FixedTexts texts;
    readonly Dictionary<string, Layout> files = [];
    readonly Dictionary<string, (string Fingerprint, string[] Files, string[] Classes)> known = [];
    readonly ConcurrentDictionary<string, string> lines = [];
    readonly ConcurrentDictionary<Layout, string> fingerprints = [];
    readonly ClassForms forms = new();

    /// <param name="memory">The file that lasts between builds.</param>
    /// <param name="all">Every file that layouts can refer to.</param>
    /// <param name="texts">What they say may need other room than before.</param>
    public KnownLayouts(string memory, IEnumerable<Layout> all, FixedTexts texts)
    {
        (this.memory, this.texts) = (memory, texts);
        foreach (var file in all) files.TryAdd(NameOf(file), file);
        readers = Hash([$"{typeof(Component).Module.ModuleVersionId} {typeof(KnownLayouts).Module.ModuleVersionId}",
            .. files.Keys.Order(StringComparer.Ordinal)]);         // a new file may be found before an old one
        if (!File.Exists(memory)) return;
        foreach (var line in File.ReadLines(memory))
            if (line.Split('\t') is [var name, var fingerprint, var used, var classes])
                known[name] = (fingerprint, used.Split('|', StringSplitOptions.RemoveEmptyEntries),
                    classes.Split('|', StringSplitOptions.RemoveEmptyEntries));
    }

    /// <summary>Whether a layout was right and nothing that it depends on has changed.</summary>
    public bool IsRight(Layout layout)
    {
        if (!known.TryGetValue(KeyOf(layout), out var proof) || FingerprintOf(layout, proof.Files, proof.Classes) != proof.Fingerprint) return false;
        Remember(layout, proof.Files, proof.Classes);
        return true;
    }

    public void Learn(Layout layout, IEnumerable<Layout> used, IEnumerable<Type> classes) => Remember(layout,
        [.. used.Select(NameOf).Distinct().Order(StringComparer.Ordinal)],
        [.. classes.Where(ClassForms.CanChange).Select(static type => type.FullName!).Distinct().Order(StringComparer.Ordinal)]);

    void Remember(Layout layout, string[] used, string[] classes) => lines[KeyOf(layout)] =
        $"{KeyOf(layout)}\t{FingerprintOf(layout, used, classes)}\t{string.Join('|', used)}\t{string.Join('|', classes)}";

    public void Save() => File.WriteAllLines(memory, lines.Values);

    string FingerprintOf(Layout layout, string[] used, string[] classes) => Hash(
        [readers, FingerprintOf(layout), .. used.Select(name => files.TryGetValue(name, out var file) ? FingerprintOf(file) : ""),
            .. classes.Select(forms.Of)]);

    /// <summary>The fingerprint of a file. What was made is written anew only when it changed, and is too large to be looked at each time.</summary>
    string FingerprintOf(Layout file) => fingerprints.GetOrAdd(file, file =>
        file.Root is not null ? Hash([file.Text, texts.In(file.Text)])
            : new FileInfo(file.Source) is var made ? $"{made.Length} {made.LastWriteTimeUtc.Ticks}" : "");

    /// <summary>The key of a layout in the memory. A template's sample may be called like what others make of it.</summary>
    static string KeyOf(Layout layout) => $"{layout.Source} {NameOf(layout)}";

    static string NameOf(Layout layout) => $"{layout.Bundle}/{layout.File}";

    static string Hash(IEnumerable<string> parts) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', parts))));
}
