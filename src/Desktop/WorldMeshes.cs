using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Vantor.Desktop;

/// <summary>
/// The uploaded meshes: each once, as long as somebody in the program needs it. Other threads read them, so that whoever comes into
/// view holds up no frame.
/// </summary>
/// <param name="isUnhurried">Whether each frame waits until all that it shows is there.</param>
sealed class WorldMeshes(bool isUnhurried) : IDisposable
{
    /// <summary>The time in a frame that arriving meshes may take.</summary>
    static readonly TimeSpan longestFetch = TimeSpan.FromMilliseconds(5);

    readonly CardCopies<Mesh, WorldMesh[]> pieces = new();
    readonly ConditionalWeakTable<Mesh, Task<List<MeshPiece>>> underway = [];
    readonly ConcurrentQueue<WorldMesh> orphans = new();

    /// <summary>What there is to draw of a mesh; none while it is being read.</summary>
    /// <param name="canWait">Whether something else can be drawn meanwhile that looks the same.</param>
    public WorldMesh[]? Find(Mesh mesh, bool canWait = false)
    {
        if (pieces.Find(mesh) is { } uploaded) return uploaded;
        if (isUnhurried && !canWait) return Get(mesh);
        Stage.Expect(mesh);
        return null;
    }

    /// <summary>
    /// Another look of a mesh, for the moment until the right one is there: the next finer one or, without any, the next simpler one. Nothing when
    /// there is none, and the finest when none is the right one.
    /// </summary>
    public WorldMesh[] FindOther(Mesh whole, Mesh? right = null)
    {
        var (other, isFiner) = (Array.Empty<WorldMesh>(), right is not null);
        for (var mesh = whole; mesh is not null && (isFiner || other.Length == 0); mesh = mesh.Simpler?.Mesh)
        {
            if (pieces.Find(mesh) is { } uploaded) other = uploaded;
            isFiner &= mesh != right;
        }
        return other;
    }

    /// <summary>The pieces of a mesh on the card, uploaded now if they are not there yet: for what cannot wait.</summary>
    public WorldMesh[] Get(Mesh mesh) => pieces.Find(mesh) ?? Upload(mesh);

    WorldMesh[] Upload(Mesh mesh)
    {
        var cut = underway.TryGetValue(mesh, out var reading) ? reading.Result : MeshPiece.Cut(mesh);      // other threads may be busy for a second
        WorldMesh[] uploaded = [.. cut.Select(piece => new WorldMesh(mesh, piece, orphans))];
        pieces.Keep(mesh, uploaded);
        underway.Remove(mesh);
        return uploaded;
    }

    /// <summary>Gets meshes ready beside the frames. Those that have arrived are taken out of the set, a few in each frame.</summary>
    public void Fetch(HashSet<Asset> expected)
    {
        var started = Stopwatch.GetTimestamp();
        foreach (var asset in expected)
        {
            if (asset is not Mesh mesh) continue;
            if (pieces.Find(mesh) is null)
            {
                if (!Read(mesh).IsCompleted || Stopwatch.GetElapsedTime(started) > longestFetch) continue;
                Get(mesh);
            }
            expected.Remove(mesh);
        }
    }

    Task<List<MeshPiece>> Read(Mesh mesh) => underway.GetValue(mesh, static mesh => Task.Run(() => MeshPiece.Cut(mesh)));

    /// <inheritdoc cref="CardCopies{TAsset, TCopy}.LeaveWorld"/>
    public void LeaveWorld() => pieces.LeaveWorld();

    /// <summary>Releases what is no longer used. To be called once a frame.</summary>
    public void Tidy()
    {
        while (orphans.TryDequeue(out var piece)) piece.Unload();
    }

    public void Dispose()
    {
        foreach (var uploaded in pieces.All)
            foreach (var piece in uploaded) piece.Unload();
        pieces.Clear();
        Tidy();
    }
}
