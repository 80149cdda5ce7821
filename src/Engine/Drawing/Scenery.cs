using System.Runtime.InteropServices;

namespace Vantor.Engine;

/// <summary>What there is to draw: the running cameras and renderers, and what lights them.</summary>
public sealed class Scenery
{
    readonly List<Camera> cameras = [];
    readonly List<Renderer> renderers = [];
    readonly List<ClipPlayer> latecomers = [];
    readonly List<DirectionalLight> suns = [];
    readonly List<PassingLight> passingLights = [];
    readonly List<Surroundings> surroundings = [];

    /// <summary>The running cameras, in the order in which they draw.</summary>
    public ReadOnlySpan<Camera> Cameras => CollectionsMarshal.AsSpan(cameras);

    public ReadOnlySpan<Renderer> Renderers => CollectionsMarshal.AsSpan(renderers);

    /// <summary>The latest one that is shown: a zone's goes before that of the scene around it.</summary>
    public DirectionalLight? Sun => suns.Count > 0 ? suns[^1] : null;

    public ReadOnlySpan<PassingLight> PassingLights => CollectionsMarshal.AsSpan(passingLights);

    public Surroundings? Surroundings => surroundings.Count > 0 ? surroundings[^1] : null;

    /// <summary>Pictures and meshes that the window fetches, best before anything shows them.</summary>
    public HashSet<Asset> Expected { get; } = [];

    /// <summary>
    /// Renderers of templates whose copies will be seen soon, and what light map lies on them: the window prepares for their kinds.
    /// </summary>
    public List<(Renderer Thing, Texture? LightMap)> Rehearsed { get; } = [];

    /// <summary>Whether there is a window. Without one, nothing waits for pictures and meshes.</summary>
    public bool IsDrawn { get; set; }

    public void Expect(Asset asset)
    {
        if (IsDrawn) Expected.Add(asset);
    }

    internal void Add(Camera camera)
    {
        var place = cameras.FindIndex(other => other.Depth > camera.Depth);
        cameras.Insert(place < 0 ? cameras.Count : place, camera);
    }

    internal void Remove(Camera camera) => cameras.Remove(camera);

    internal void Add(DirectionalLight sun) => suns.Add(sun);

    internal void Remove(DirectionalLight sun) => suns.Remove(sun);

    internal void Add(PassingLight light) => passingLights.Add(light);

    internal void Remove(PassingLight light) => passingLights.Remove(light);

    internal void Add(Surroundings around) => surroundings.Add(around);

    internal void Remove(Surroundings around) => surroundings.Remove(around);

    internal void Add(Renderer renderer)
    {
        renderer.StagePlace = renderers.Count;
        renderers.Add(renderer);
    }

    /// <summary>Takes a renderer out of the list. The last one takes the free place: hundreds come and go when a crowd does.</summary>
    internal void Remove(Renderer renderer)
    {
        var last = renderers[^1];
        renderers[last.StagePlace = renderer.StagePlace] = last;
        renderers.RemoveAt(renderers.Count - 1);
    }

    /// <summary>Finds out which renderers each camera sees in this frame.</summary>
    internal void Look()
    {
        foreach (var camera in cameras) camera.BeginLook();
        foreach (var renderer in Renderers)
        {
            var bounds = Bounds.Empty;
            foreach (var camera in Cameras)
            {
                if (!SceneLayer.IsIn(camera.Layers, renderer.Object.Layer)) continue;
                if (bounds.IsEmpty) bounds = renderer.WorldBounds;
                if (bounds.IsEmpty) break;
                camera.Look(renderer, bounds);
            }
        }
        foreach (var player in latecomers) player.CatchUp();
        latecomers.Clear();
    }

    /// <summary>Notes that a camera sees what nobody posed for a while.</summary>
    internal void AddLatecomer(ClipPlayer player) => latecomers.Add(player);
}
