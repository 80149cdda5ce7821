/*
 * Looks a picture up by its path, then by that path with an ending added, and remembers the
 * result, even a missing one as null.
 */
using System.Collections.Concurrent;
using Vantor.Engine;

namespace Vantor.ContentArt;

/// <summary>Reads the pictures of models, each once.</summary>
sealed class ModelTextures
{
    /// <summary>
    /// Threads that ask at once share one Lazy, so the file is decoded a single time.
    /// </summary>
    readonly ConcurrentDictionary<string, Lazy<ModelTexture?>> all = [];

    public ModelTexture? this[string file] => all.GetOrAdd(file, static file =>
        new(() => Array.Find([file, file + PackedFile.Picture], File.Exists) is { } found ? ModelTexture.Of(PackedFile.Read(found)) : null)).Value;
}
