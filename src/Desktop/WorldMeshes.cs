using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Vantor.Desktop;

/// <summary>
/// The uploaded meshes: each once, as long as somebody in the program refers to it. Other threads read them, so that whoever comes into
/// view holds up no frame.
/// </summary>
/// <param name="isUnhurried">Whether each frame waits until all that it shows is there.</param>
sealed class WorldMeshes(bool isUnhurried) : IDisposable
{
    /// <summary>The time in a frame that arriving meshes may take.</summary>
    static readonly TimeSpan longestFetch = TimeSpan.FromMilliseconds(5);

    sealed class Uploaded(WorldMesh[] pieces)
    {
        public WorldMesh[] Pieces => pieces;

        /// <summary>The last world in which the mesh was wanted.</summary>
        public int World;
    }

    readonly ConditionalWeakTable<Mesh, Uploaded> pieces = [];
    readonly ConditionalWeakTable<Mesh, Task<List<MeshPiece>>> underway = [];
    readonly ConcurrentQueue<WorldMesh> orphans = new();
    int world;

    /// <summary>What there is to draw of a mesh; none while it is being read.</summary>
    /// <param name="canWait">Whether something else can be drawn meanwhile that looks the same.</param>
    public WorldMesh[]? Find(Mesh mesh, bool canWait = false)
    {
        if (FindHere(mesh) is { } uploaded) return uploaded;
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
            if (FindHere(mesh) is { } uploaded) other = uploaded;
            isFiner &= mesh != right;
        }
        return other;
    }

    /// <summary>The pieces of a mesh on the card, uploaded now if they are not there yet: for what cannot wait.</summary>
    public WorldMesh[] Get(Mesh mesh) => FindHere(mesh) ?? Upload(mesh);

    WorldMesh[]? FindHere(Mesh mesh)
    {
        if (pieces.TryGetValue(mesh, out var uploaded)) uploaded.World = world;
        return uploaded?.Pieces;
    }

    WorldMesh[] Upload(Mesh mesh)
    {
        var cut = underway.TryGetValue(mesh, out var reading) ? reading.Result : MeshPiece.Cut(mesh);      // other threads may be busy for a second
        WorldMesh[] uploaded = [.. cut.Select(piece => new WorldMesh(mesh, piece, orphans))];
        pieces.Add(mesh, new(uploaded) { World = world });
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
            if (FindHere(mesh) is null)
            {
                if (!Read(mesh).IsCompleted || Stopwatch.GetElapsedTime(started) > longestFetch) continue;
                Get(mesh);
            }
            expected.Remove(mesh);
        }
    }

    Task<List<MeshPiece>> Read(Mesh mesh) => underway.GetValue(mesh, static mesh => Task.Run(() => MeshPiece.Cut(mesh)));

    /// <summary>Lets go of meshes that nobody wanted in the last worlds. They can be read again.</summary>
    /// <param name="kept">How many worlds that were left count.</param>
    public void LeaveWorld(int kept)
    {
        world++;
        foreach (var (mesh, uploaded) in pieces)
            if (uploaded.World < world - kept) pieces.Remove(mesh);
    }

    /// <summary>Releases what is no longer used. To be called once a frame.</summary>
    public void Tidy()
    {
        while (orphans.TryDequeue(out var piece)) piece.Unload();
    }

    public void Dispose()
    {
        foreach (var (_, uploaded) in pieces)
            foreach (var piece in uploaded.Pieces) piece.Unload();
        pieces.Clear();
        Tidy();
    }
}
