using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Vantor.Desktop;

/// <summary>The uploaded meshes: each once, as long as somebody in the program refers to it.</summary>
sealed class WorldMeshes : IDisposable
{
    readonly ConditionalWeakTable<Mesh, WorldMesh[]> pieces = [];
    readonly ConcurrentQueue<WorldMesh> orphans = new();

    public WorldMesh[] Get(Mesh mesh)
    {
        if (!pieces.TryGetValue(mesh, out var uploaded)) pieces.Add(mesh, uploaded = WorldMesh.Upload(mesh, orphans));
        return uploaded;
    }

    /// <summary>Releases what is no longer used. To be called once a frame.</summary>
    public void Tidy()
    {
        while (orphans.TryDequeue(out var piece)) piece.Unload();
    }

    public void Dispose()
    {
        foreach (var (_, uploaded) in pieces)
            foreach (var piece in uploaded) piece.Unload();
        pieces.Clear();
        Tidy();
    }
}
