using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>One thing to draw: a piece of a mesh or, without one, the rectangles of a <see cref="QuadRenderer"/>.</summary>
readonly record struct WorldItem(Renderer Renderer, WorldMaterial Material, WorldMesh? Mesh)
{
    /// <summary>Whether both can be drawn in one go.</summary>
    public bool GoesWith(in WorldItem other) =>
        Mesh == other.Mesh && Material == other.Material
        && (Mesh is null
            ? (Renderer as QuadRenderer)?.Texture == (other.Renderer as QuadRenderer)?.Texture
            : Renderer.LightMap == other.Renderer.LightMap && Renderer.ReceivesShadow == other.Renderer.ReceivesShadow);
}

/// <summary>What a pass draws, in its order: solid things by their kind, see-through ones from far to near.</summary>
sealed class WorldItems
{
    readonly List<ulong> keys = [];
    readonly List<WorldItem> items = [];

    /// <summary>Where the see-through ones begin.</summary>
    public int FirstSeeThrough { get; private set; }

    public ReadOnlySpan<WorldItem> All => CollectionsMarshal.AsSpan(items);

    public void Clear()
    {
        keys.Clear();
        items.Clear();
    }

    public void Add(in WorldItem item, float distance)
    {
        items.Add(item);
        keys.Add(item.Material.IsSeeThrough ? SeeThroughKey(item, distance) : SolidKey(item));
    }

    const ulong SeeThrough = 1UL << 63;

    static ulong SolidKey(in WorldItem item) =>
        (ulong)(item.Material.Queue & 0xFFF) << 50
        | (ulong)(item.Material.Shader.Number & 0x3F) << 44
        | (ulong)(item.Material.Number & 0xFFFF) << 28
        | (ulong)(item.Mesh!.Number & 0xFFFFF) << 8
        | (byte)(item.Renderer.LightMap + 1);

    static ulong SeeThroughKey(in WorldItem item, float distance) =>
        SeeThrough
        | (ulong)(item.Material.Queue & 0xFFF) << 50
        | (ulong)(item.Renderer.SortingOrder + 0x8000 & 0xFFFF) << 32
        | ~BitConverter.SingleToUInt32Bits(distance);

    public void Sort()
    {
        var order = CollectionsMarshal.AsSpan(keys);
        MemoryExtensions.Sort(order, CollectionsMarshal.AsSpan(items));
        var first = order.BinarySearch(SeeThrough);
        FirstSeeThrough = first < 0 ? ~first : first;
    }

    /// <summary>How many items from one on can be drawn together.</summary>
    public int RunFrom(int index)
    {
        var all = All;
        var end = index + 1;
        while (end < all.Length && all[end].GoesWith(all[index])) end++;
        return end - index;
    }
}
