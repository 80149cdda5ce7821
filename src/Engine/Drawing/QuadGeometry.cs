namespace Vantor.Engine;

/// <summary>A corner of a rectangle in the world. The colour is packed as bytes, red lowest.</summary>
public readonly record struct QuadVertex(Vector3 Position, Vector2 TexCoord, uint Color);

/// <summary>Takes the rectangles of a frame, as two triangles each. It is filled anew for each view.</summary>
public sealed class QuadGeometry
{
    const int VerticesEach = 6;

    QuadVertex[] vertices = new QuadVertex[1024 * VerticesEach];

    public int Count { get; private set; }

    public ReadOnlySpan<QuadVertex> Vertices => vertices.AsSpan(0, Count);

    public void Clear() => Count = 0;

    /// <summary>Adds a rectangle by its corners, in order around it.</summary>
    public void Add(in QuadVertex a, in QuadVertex b, in QuadVertex c, in QuadVertex d)
    {
        if (Count == vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);
        var place = vertices.AsSpan(Count, VerticesEach);
        (place[0], place[1], place[2], place[3], place[4], place[5]) = (a, b, c, a, c, d);
        Count += VerticesEach;
    }

    /// <summary>Adds a picture around a point, given by half its width and half its height as vectors.</summary>
    /// <param name="from">The share of the texture's width where the picture begins.</param>
    public void Add(Vector3 center, Vector3 right, Vector3 up, uint color, float from = 0, float to = 1) => Add(
        new QuadVertex(center - right - up, new(from, 1), color), new QuadVertex(center - right + up, new(from, 0), color),
        new QuadVertex(center + right + up, new(to, 0), color), new QuadVertex(center + right - up, new(to, 1), color));
}
