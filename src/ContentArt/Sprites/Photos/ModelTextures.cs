using System.Collections.Concurrent;

namespace Vantor.ContentArt;

/// <summary>Reads the pictures of models, each once.</summary>
sealed class ModelTextures
{
    readonly ConcurrentDictionary<string, Lazy<ModelTexture?>> all = [];

    public ModelTexture? this[string file] => all.GetOrAdd(file, static file =>
        new(() => File.Exists(file) ? ModelTexture.Of(File.ReadAllBytes(file)) : null)).Value;
}
