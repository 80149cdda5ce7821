namespace Vantor.Engine;

/// <summary>The rectangle around all widgets of a branch, such as the size of a row.</summary>
public static class WidgetBounds
{
    /// <summary>
    /// Measures in units of the branch's own object. Templates can be measured as well; of nothing it is empty.
    /// </summary>
    public static Bounds Of(SceneObject branch, bool includeHidden = true)
    {
        var bounds = Bounds.Empty;
        Add(branch, Placement.Origin, includeHidden, ref bounds);
        return bounds;
    }

    /// <summary>Measures what stands below the object, without the object's own widgets.</summary>
    internal static Bounds OfContent(SceneObject parent)
    {
        var bounds = Bounds.Empty;
        AddChildren(parent, Placement.Origin, includeHidden: false, ref bounds);
        return bounds;
    }

    static void Add(SceneObject branch, in Placement place, bool includeHidden, ref Bounds bounds)
    {
        for (var i = 0; i < branch.Components.Count; i++)
        {
            if (branch.Components[i] is not Widget widget || !includeHidden && !widget.IsRunning) continue;
            var area = widget.Area;
            bounds = bounds.With(new Bounds(new(area.X, area.Y, 0), new(area.Z, area.W, 0)).Transformed(place.Matrix));
        }
        AddChildren(branch, place, includeHidden, ref bounds);
    }

    static void AddChildren(SceneObject branch, in Placement place, bool includeHidden, ref Bounds bounds)
    {
        for (var i = 0; i < branch.Children.Count; i++)
        {
            var child = branch.Children[i];
            if (child.IsDoomed || !includeHidden && !child.IsActiveInTree) continue;
            Add(child, place.Child(child.LocalPosition, child.LocalRotation, child.LocalScale), includeHidden, ref bounds);
        }
    }
}
