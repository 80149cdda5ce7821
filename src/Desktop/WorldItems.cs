using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>One thing to draw: a piece of a mesh or, without one, the rectangles of a <see cref="QuadRenderer"/>.</summary>
readonly record struct WorldItem(Renderer Renderer, WorldMaterial Material, WorldMesh? Mesh, ShaderUse Use = ShaderUse.Near)
{
    /// <summary>What the mesh follows, where that is not the renderer's own.</summary>
    public List<SceneObject?>? Bones { get; init; }

    /// <summary>How much is seen of whom the item belongs to, from 0 to 1.</summary>
    public float Presence { get; init; } = 1;

    /// <summary>The shader that paints the mesh.</summary>
    public WorldShader Shader => Material.ShaderFor(Mesh!, Use);

    public Texture? Picture => Mesh is null ? ((QuadRenderer)Renderer).Texture : Material.Source.MainTexture;

    /// <summary>Whether the two items can be drawn in one go.</summary>
    public bool GoesWith(in WorldItem other) =>
        Mesh == other.Mesh && IsPaintedLike(other);

    /// <summary>Whether the same shader with the same settings paints both.</summary>
    public bool IsPaintedLike(in WorldItem other) =>
        Material == other.Material && Use == other.Use && Picture == other.Picture
        && (Mesh is not null || Renderer.GetType() == other.Renderer.GetType())
        && Renderer.LightMap == other.Renderer.LightMap && Renderer.ReceivesShadow == other.Renderer.ReceivesShadow
        && Renderer.Flare == other.Renderer.Flare && Presence == other.Presence;
}

/// <summary>Items that are drawn in one go.</summary>
/// <param name="Item">Stands for all of them.</param>
/// <param name="First">Where their records begin or, without a mesh, their corners.</param>
/// <param name="Count">How many copies of the mesh, or how many corners.</param>
readonly record struct WorldRun(WorldItem Item, int First, int Count);

/// <summary>
/// What a view draws, in its order: solid things in rings around the camera, so that the near ones save painting what they
/// cover, and in each ring by their kind; then see-through ones from far to near.
/// </summary>
sealed class WorldItems
{
    const ulong SeeThrough = 1UL << 63;

    /// <summary>Metres to the outer edge of the first ring, and how many follow until the distance has doubled.</summary>
    const float FirstRing = 16, RingsPerDoubling = 2;

    const int LastRing = 15;

    readonly List<ulong> keys = [];
    readonly List<WorldItem> items = [];
    readonly List<WorldRun> runs = [];

    public ReadOnlySpan<WorldRun> Runs => CollectionsMarshal.AsSpan(runs);

    public void Clear()
    {
        keys.Clear();
        items.Clear();
        runs.Clear();
    }

    /// <param name="distance">From the camera to its middle.</param>
    /// <param name="farthest">To its far end: the ground reaches farther than whoever stands on it.</param>
    public void Add(in WorldItem item, float distance, float farthest)
    {
        items.Add(item);
        keys.Add(item.Material.IsSeeThrough ? SeeThroughKey(item, distance) : SolidKey(item, farthest));
    }

    static ulong SolidKey(in WorldItem item, float farthest) =>
        (ulong)(item.Material.Queue & 0xFFF) << 50
        | (ulong)(item is { Use: ShaderUse.Far, Renderer: SkinnedRenderer } ? LastRing : RingAt(farthest)) << 46
        | (ulong)(item.Material.Number & 0xFFFF) << 30
        | (ulong)((item.Mesh?.Number ?? 0) & 0x7FFFF) << 11
        | (ulong)item.Use << 8
        | (byte)(item.Renderer.LightMap + 1);

    static int RingAt(float distance) => (int)Math.Clamp(RingsPerDoubling * MathF.Log2(distance / FirstRing), 0, LastRing);

    static ulong SeeThroughKey(in WorldItem item, float distance) =>
        SeeThrough
        | (ulong)(item.Material.Queue & 0xFFF) << 50
        | (ulong)(item.Renderer.SortingOrder + 0x8000 & 0xFFFF) << 32
        | ~BitConverter.SingleToUInt32Bits(distance);

    /// <summary>Puts all items into their order and writes down where they stand.</summary>
    public void Arrange(WorldRecords records, QuadGeometry quads, Camera camera, GroundLight? light = null)
    {
        var all = CollectionsMarshal.AsSpan(items);
        MemoryExtensions.Sort(CollectionsMarshal.AsSpan(keys), all);
        for (var i = 0; i < all.Length;)
        {
            var head = all[i];
            var first = head.Mesh is null ? quads.Count : records.Count;
            var start = i;
            do
            {
                if (head.Mesh is null) ((QuadRenderer)all[i].Renderer).Fill(quads, camera);
                else records.Add(all[i], camera.Object, light);
                i++;
            }
            while (i < all.Length && all[i].GoesWith(head));
            runs.Add(new(head, first, head.Mesh is null ? quads.Count - first : i - start));
        }
    }
}
