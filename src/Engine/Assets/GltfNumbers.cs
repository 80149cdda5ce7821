using System.Buffers.Binary;
using SharpGLTF.Schema2;

namespace Vantor.Engine;

/// <summary>
/// What a model file holds behind its description: the numbers of its meshes. They are forgotten while nobody reads them, and then
/// fetched from the bundle again.
/// </summary>
sealed class GltfNumbers
{
    const int Header = 20, ChunkHeader = 8;

    readonly Bundle bundle;
    readonly string path;
    readonly int start;
    readonly WeakReference<byte[]> whole;
    readonly byte[]? kept;

    public GltfNumbers(AssetFile file, ModelRoot model)
    {
        (bundle, path, whole) = (file.Bundle, file.Path, new(file.Content));
        start = Header + BinaryPrimitives.ReadInt32LittleEndian(file.Content.AsSpan(Header - ChunkHeader)) + ChunkHeader;
        var buffer = model.LogicalBuffers is [var first, ..] ? first.Content : [];
        if (model.LogicalBuffers.Count > 1 || start + buffer.Length > file.Content.Length) kept = buffer;        // they stand in the description
    }

    public ArraySegment<byte> Fetch(int from, int length)
    {
        if (kept is not null) return new(kept, from, length);
        lock (whole)                                             // several meshes of a file are often wanted together
        {
            if (!whole.TryGetTarget(out var content)) whole.SetTarget(content = bundle.ContentOf(path));
            return new(content, start + from, length);
        }
    }
}
