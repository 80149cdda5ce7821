using System.Runtime.InteropServices;

namespace Vantor.Engine;

/// <summary>A corner of a picture. Positions are in units of the widget that adds it, y up.</summary>
public readonly record struct WidgetVertex(Vector2 Position, Vector2 TexCoord, uint Color);

/// <summary>Takes the corners that a widget is drawn with: four for each rectangle, in order around it.</summary>
public sealed class WidgetGeometry
{
    readonly List<WidgetVertex> vertices = [];

    public IReadOnlyList<WidgetVertex> Vertices => vertices;

    internal int Count => vertices.Count;

    internal void Clear() => vertices.Clear();

    /// <summary>The corners that were added since there were so many.</summary>
    internal Span<WidgetVertex> From(int count) => CollectionsMarshal.AsSpan(vertices)[count..];

    public void Add(Vector2 position, Vector2 texCoord, Color color) => vertices.Add(new(position, texCoord, color.Packed));

    /// <param name="area">Left, bottom, right, top in widget units.</param>
    /// <param name="texture">Left, bottom, right, top on the texture, from 0 to 1 with 0 at its top.</param>
    public void AddRectangle(Vector4 area, Vector4 texture, Color color)
    {
        var packed = color.Packed;
        vertices.Add(new(new(area.X, area.Y), new(texture.X, texture.Y), packed));
        vertices.Add(new(new(area.X, area.W), new(texture.X, texture.W), packed));
        vertices.Add(new(new(area.Z, area.W), new(texture.Z, texture.W), packed));
        vertices.Add(new(new(area.Z, area.Y), new(texture.Z, texture.Y), packed));
    }
}
