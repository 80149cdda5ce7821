using System.Security.Cryptography;
using System.Text;

namespace Vantor.ContentBuilder;

/// <summary>Tells for each recipe what it would be made of now: its sources, and those of the recipes that it needs.</summary>
sealed class Fingerprints(string repository)
{
    /// <summary>Code that all recipes are made with.</summary>
    internal static readonly string[] CommonSources =
    [
        "src/Engine/Maths", "src/ContentArt/Choices.cs", "src/ContentArt/Ease.cs", "src/ContentArt/PackedPicture.cs",
            "src/Engine/Assets/PackedModel.cs",
    ];

    readonly Dictionary<string, byte[]> files = [];

    /// <param name="needs">The fingerprints of the recipes that it needs.</param>
    public string Of(Recipe recipe, IEnumerable<string> needs)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var need in needs) hash.AppendData(Encoding.UTF8.GetBytes(need));
        var common = CommonSources.Where(source => Path.Exists(Path.Combine(repository, source)));
        var own = recipe.IsLast && Directory.Exists(Path.Combine(repository, ContentOutput.HandMade))
            ? recipe.Sources.Append(ContentOutput.HandMade) : recipe.Sources;
        foreach (var source in own.Concat(common))
            foreach (var file in FilesAt(Path.Combine(repository,
                source)) ?? throw new ContentError($"{recipe.Name}: the source {source} does not exist"))
            {
                hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(repository, file)));
                hash.AppendData(HashOf(file));
            }
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    /// <summary>The hash of a file. Most recipes share code, which is read once.</summary>
    byte[] HashOf(string file) => files.TryGetValue(file, out var known) ? known : files[file] = SHA256.HashData(File.ReadAllBytes(file));

    /// <summary>The files of a source, but for pages that only people read.</summary>
    /// <returns>Null if there is nothing with this name.</returns>
    static IEnumerable<string>? FilesAt(string path)
    {
        var (folder, isWhole) = Path.GetFileName(path) == Recipe.Alone ? (Path.GetDirectoryName(path), false) : (path, true);
        if (Directory.Exists(folder))
            return Directory.EnumerateFiles(folder, "*", isWhole ? SearchOption.AllDirectories : SearchOption.TopDirectoryOnly)
                .Where(static file => !file.EndsWith(".md", StringComparison.Ordinal)).Order(StringComparer.Ordinal);
        return File.Exists(path) ? [path] : null;
    }
}
