namespace Vantor.ContentArt;

/// <summary>Has the finished models and motions that paintings show.</summary>
/// <param name="made">By bundle and name.</param>
sealed class ModelStore(IEnumerable<(string Bundle, string File, string Path)> made)
{
    readonly Dictionary<string, string> files = made.ToDictionary(static file => $"{file.Bundle}/{file.File}", static file => file.Path);

    public ModelTextures Textures { get; } = new();

    public string File(string name) => files.GetValueOrDefault(name) ?? throw new ContentError($"There is no {name} for a painting");
}
