namespace Vantor.Engine;

/// <summary>Draws a mesh where its object stands.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh;

    /// <summary>The simplest look of the mesh that strays by no more than so many metres; none where nothing of it is seen.</summary>
    public Mesh? MeshWithin(float tolerance)
    {
        ref readonly var place = ref Object.World;                   // what hangs in the wind may be stretched
        return Mesh?.Within(tolerance / MathF.Sqrt(Math.Max(place.X.LengthSquared(), Math.Max(place.Y.LengthSquared(), place.Z.LengthSquared()))));
    }

    public override Bounds WorldBounds => Mesh is null ? Bounds.Empty : Mesh.Bounds.Transformed(Object.WorldMatrix);
}
