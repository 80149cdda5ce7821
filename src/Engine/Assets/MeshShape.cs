namespace Vantor.Engine;

/// <summary>The corners of a mesh and the triangles between them, which are clockwise seen from outside.</summary>
public sealed class MeshShape
{
    public static readonly MeshShape Empty = new() { Corners = [], Triangles = [] };

    public required MeshCorner[] Corners { get; init; }

    /// <summary>Three corners for each triangle.</summary>
    public required int[] Triangles { get; init; }

    /// <summary>Where the triangles of each material begin and how many numbers they take in <see cref="Triangles"/>.</summary>
    public (int Start, int Count)[] Parts { get; init; } = [];

    /// <summary>The corners of the triangles of one material.</summary>
    public ReadOnlySpan<int> TrianglesOf(int part) =>
        Parts.Length > 0 ? Triangles.AsSpan(Parts[part].Start, Parts[part].Count) : Triangles;

    public Bounds Bounds
    {
        get
        {
            var bounds = Bounds.Empty;
            foreach (ref readonly var corner in Corners.AsSpan()) bounds = bounds.With(corner.Position);
            return bounds;
        }
    }
}
