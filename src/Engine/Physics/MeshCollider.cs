using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Vantor.Engine;

/// <summary>
/// Ground, walls and other things that stand still. Triangles are met from their front only. Moving one is allowed but
/// makes its index anew.
/// </summary>
public sealed class MeshCollider : Collider
{
    /// <summary>The trees of templates, by mesh and place. Copies that stand there take them.</summary>
    static readonly ConditionalWeakTable<Mesh, ConcurrentDictionary<Matrix4x4, TriangleTree>> prepared = [];

    [Saved] Mesh? mesh;
    TriangleTree? tree;
    (Mesh Mesh, Matrix4x4 Place) built;

    /// <summary>The mesh that is met; without one of its own, that which the object shows.</summary>
    public Mesh? Mesh
    {
        get => mesh ?? Object.Get<MeshRenderer>()?.Mesh;
        set
        {
            if (mesh == value) return;
            mesh = value;
            Changed();
        }
    }

    public override Bounds WorldBounds => Mesh is { } shown ? shown.Bounds.Transformed(Object.WorldMatrix) : Bounds.Empty;

    private protected override void Shape()
    {
        if (Mesh is not { } current)
        {
            tree = null;
            return;
        }
        var wanted = (current, Object.WorldMatrix);
        if (tree is not null && built == wanted) return;
        built = wanted;
        tree = prepared.TryGetValue(current, out var trees) && trees.TryGetValue(wanted.WorldMatrix, out var ready) ? ready
            : new(current, wanted.WorldMatrix);
        if (Object.IsTemplate) prepared.GetOrCreateValue(current).TryAdd(wanted.WorldMatrix, tree);
    }

    internal override float Meet(in Course course, float limit) => tree?.Meet(course, limit) ?? float.PositiveInfinity;

    internal override bool Stops(in Course course) => tree?.Stops(course) ?? false;

    internal override float DistanceTo(Vector3 point, float limit) => tree?.DistanceTo(point, limit) ?? limit;
}
