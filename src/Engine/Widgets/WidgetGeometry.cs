namespace Vantor.Engine;

/// <summary>A corner of a widget's picture. Positions are in the widget's own units, y up.</summary>
public readonly record struct WidgetVertex(Vector3 Position, Vector2 TexCoord, uint Color);

/// <summary>Takes the corners that a widget is drawn with: four for each rectangle, in order around it.</summary>
public sealed class WidgetGeometry
{
    readonly List<WidgetVertex> vertices = [];

    public List<WidgetVertex> Vertices => vertices;

    public void Clear() => vertices.Clear();

    public void Add(Vector2 position, Vector2 texCoord, Color color) =>
        vertices.Add(new(new(position, 0), texCoord, color.Packed));

    /// <param name="area">Left, bottom, right, top in widget units.</param>
    /// <param name="texture">Left, bottom, right, top on the texture, from 0 to 1 with 0 at its top.</param>
    public void AddRectangle(Vector4 area, Vector4 texture, Color color)
    {
        Add(new(area.X, area.Y), new(texture.X, texture.Y), color);
        Add(new(area.X, area.W), new(texture.X, texture.W), color);
        Add(new(area.Z, area.W), new(texture.Z, texture.W), color);
        Add(new(area.Z, area.Y), new(texture.Z, texture.Y), color);
    }
}
