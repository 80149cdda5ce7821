namespace Vantor.Engine;

/// <summary>A corner of a rectangle in the world. The colour is packed as bytes, red lowest.</summary>
public readonly record struct QuadVertex(Vector3 Position, Vector2 TexCoord, uint Color);

/// <summary>Takes the rectangles of a frame, four corners each, in order around them. It is filled anew each frame.</summary>
public sealed class QuadGeometry
{
    QuadVertex[] vertices = new QuadVertex[1024];

    public int Count { get; private set; }

    public ReadOnlySpan<QuadVertex> Vertices => vertices.AsSpan(0, Count);

    public void Clear() => Count = 0;

    /// <summary>Room for the corners of one more rectangle.</summary>
    public Span<QuadVertex> Add()
    {
        if (Count + 4 > vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);
        Count += 4;
        return vertices.AsSpan(Count - 4, 4);
    }

    /// <summary>A whole picture around a point, given by half its width and half its height as vectors.</summary>
    public void Add(Vector3 center, Vector3 right, Vector3 up, uint color)
    {
        var corners = Add();
        corners[0] = new(center - right - up, new(0, 1), color);
        corners[1] = new(center - right + up, new(0, 0), color);
        corners[2] = new(center + right + up, new(1, 0), color);
        corners[3] = new(center + right - up, new(1, 1), color);
    }
}
