namespace Vantor.Engine;

/// <summary>Draws a mesh where its object stands.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh;

    public override Bounds WorldBounds => Mesh is null ? Bounds.Empty : Mesh.Bounds.Transformed(Object.WorldMatrix);
}
