/*
 * Holds one panel's corners in a single vertex buffer, seen through several vertex arrays whose
 * starts lie 65536 corners apart, so that 16-bit indexes reach them all. Update must come before
 * Draw, since it makes the arrays and fills the buffer; Draw binds only an array and leaves shader
 * and texture to its caller.
 */
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>The corners of a panel on the graphics card. They are sent there only after they changed.</summary>
sealed unsafe class InterfaceMesh : IDisposable
{
    /// <summary>Indexes have 16 bits: so many corners can be reached from one start.</summary>
    const int ReachableCorners = 65536;

    readonly List<uint> arrays = [];     // each sees the corners from a later start on
    uint buffer;
    int capacity, version;

    public void Update(Panel panel, uint indexes)
    {
        if (version == panel.Version) return;
        version = panel.Version;
        // Growing empties the buffer, so all corners are sent afterwards, not only changed ones.
        if (panel.Vertices.Length > capacity) Grow(panel.Vertices.Length, indexes);
        fixed (WidgetVertex* corners = panel.Vertices)
            Rlgl.UpdateVertexBuffer(buffer, corners, panel.Vertices.Length * sizeof(WidgetVertex), 0);
    }

    public void Draw(int first, int count)
    {
        while (count > 0)
        {
            // Both numbers must be multiples of four, as each rectangle has four corners and six
            // indexes. From 65532, 8 corners split: 4 through array 0 at index 98298, then 4
            // through array 1 at index 0.
            var start = first % ReachableCorners;
            var drawn = Math.Min(count, ReachableCorners - start);
            Rlgl.EnableVertexArray(arrays[first / ReachableCorners]);
            Rlgl.DrawVertexArrayElements(start / 4 * 6, drawn / 4 * 6, null);
            first += drawn;
            count -= drawn;
        }
    }

    void Grow(int corners, uint indexes)
    {
        Dispose();
        // 5000 corners reserve 8192, so slight growth needs no new buffer.
        capacity = (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)corners);
        buffer = Rlgl.LoadVertexBuffer(null, capacity * sizeof(WidgetVertex), true);
        for (var start = 0; start < capacity; start += ReachableCorners)
        {
            var array = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(array);
            // The array remembers the buffer bound while its attributes are set, and the index
            // buffer too.
            Rlgl.EnableVertexBuffer(buffer);
            AddAttribute(0, 2, Rlgl.FLOAT, start, 0);
            AddAttribute(1, 2, Rlgl.FLOAT, start, 2 * sizeof(float));
            AddAttribute(2, 4, Rlgl.UNSIGNED_BYTE, start, 4 * sizeof(float));
            Rlgl.EnableVertexBufferElement(indexes);
            arrays.Add(array);
        }
        Rlgl.DisableVertexArray();
    }

    static void AddAttribute(uint place, int count, int type, int start, int offset)
    {
        var isColor = type == Rlgl.UNSIGNED_BYTE;
        // Colour bytes are normalized to 0 to 1; floats stay as they are.
        Rlgl.SetVertexAttribute(place, count, type, isColor, sizeof(WidgetVertex), start * sizeof(WidgetVertex) + offset);
        Rlgl.EnableVertexAttribute(place);
    }

    public void Dispose()
    {
        // The index buffer is shared and stays with the caller.
        foreach (var array in arrays) Rlgl.UnloadVertexArray(array);
        arrays.Clear();
        if (buffer != 0) Rlgl.UnloadVertexBuffer(buffer);
        (buffer, capacity) = (0, 0);
    }
}
