namespace Vantor.Engine;

/// <summary>Makes one of many small things that never move by themselves, so that they are drawn in one go.</summary>
public static class StaticBatch
{
    /// <summary>
    /// Joins the meshes of objects that are painted alike. What is drawn from then on stands below the root and moves
    /// with it; the objects stay, with all but their looks. Whoever is painted with several materials stays as it is.
    /// </summary>
    public static void Combine(IEnumerable<SceneObject> objects, SceneObject root)
    {
        var groups = objects.Distinct().Select(static part => part.Get<MeshRenderer>()).OfType<MeshRenderer>()
            .Where(static part => part is { IsRunning: true, Mesh: not null, Materials.Count: <= 1 })
            .GroupBy(static part => (part.Material, part.Object.Layer, part.CastsShadow, part.ReceivesShadow, part.IsLeftOut,
                part.SortingLayer, part.SortingOrder, part.LightMap, part.LightMapPlace));
        foreach (var group in groups)
            if (group.Skip(1).Any()) Join([.. group], root);
    }

    static void Join(MeshRenderer[] parts, SceneObject root)
    {
        var batch = new SceneObject("Batch") { Layer = parts[0].Object.Layer };
        batch.SetParent(root, keepWorldPlacement: false);
        var renderer = batch.Add<MeshRenderer>();
        ComponentFields.Copy(parts[0], renderer, []);
        renderer.Mesh = MeshOf(parts, root);
        foreach (var part in parts) part.IsEnabled = false;
    }

    static Mesh MeshOf(MeshRenderer[] parts, SceneObject root)
    {
        Matrix4x4.Invert(root.WorldMatrix, out var toRoot);
        var (corners, triangles) = (new List<MeshCorner>(), new List<int>());
        foreach (var part in parts)
        {
            var (shape, place, first) = (part.Mesh!.Shape, part.Object.WorldMatrix * toRoot, corners.Count);
            Matrix4x4.Invert(place, out var back);
            var turn = Matrix4x4.Transpose(back);                    // normals stay upright on what is stretched
            triangles.AddRange(shape.Triangles.Select(corner => first + corner));
            corners.AddRange(shape.Corners.Select(corner => corner with
            {
                Position = Vector3.Transform(corner.Position, place),
                Normal = MeshCorner.PackNormal(Vector3.TransformNormal(MeshCorner.UnpackNormal(corner.Normal), turn)),
            }));
        }
        return new(new MeshShape { Corners = [.. corners], Triangles = [.. triangles] }) { Name = "Batch" };
    }
}
