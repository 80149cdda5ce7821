/*
 * Copies the vertices gathered in Geometry into one growing buffer on the graphics card, from
 * which Draw takes ranges. Upload must run before Draw, as it also creates the vertex array.
 */
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>The frame's rectangles on the graphics card: particles, trails and pictures, handed over anew each time.</summary>
sealed unsafe class WorldQuads : IDisposable
{
    uint vertexArray, buffer;
    int room;

    public QuadGeometry Geometry { get; } = new();

    public void Upload()
    {
        var vertices = Geometry.Vertices;
        if (vertices.IsEmpty) return;
        // At least doubles, so slow growth seldom reallocates: from 1000, 1001 vertices make room
        // for 2000.
        if (vertices.Length > room) MakeRoom(Math.Max(vertices.Length, room * 2));
        fixed (QuadVertex* data = vertices) Rlgl.UpdateVertexBuffer(buffer, data, vertices.Length * sizeof(QuadVertex), 0);
    }

    /// <summary>
    /// Both count vertices, three to a triangle.
    /// </summary>
    public void Draw(int first, int count)
    {
        Rlgl.EnableVertexArray(vertexArray);
        Rlgl.DrawVertexArray(first, count);
    }

    void MakeRoom(int vertices)
    {
        // Old contents need no copying, since Upload rewrites everything from the start.
        Dispose();
        room = vertices;
        vertexArray = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(vertexArray);
        buffer = Rlgl.LoadVertexBuffer(null, room * sizeof(QuadVertex), true);
        // QuadVertex must keep this order: floats at bytes 0 and 12, then four bytes at 20, read
        // as 0 to 1.
        Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, false, sizeof(QuadVertex), 0);
        Rlgl.SetVertexAttribute(1, 2, Rlgl.FLOAT, false, sizeof(QuadVertex), sizeof(Vector3));
        Rlgl.SetVertexAttribute(2, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(QuadVertex), sizeof(Vector3) + sizeof(Vector2));
        for (var i = 0u; i < 3; i++) Rlgl.EnableVertexAttribute(i);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        // Nothing exists before the first MakeRoom.
        if (room == 0) return;
        Rlgl.UnloadVertexArray(vertexArray);
        Rlgl.UnloadVertexBuffer(buffer);
    }
}
