namespace Vantor.Engine;

/// <summary>Keeps one of its object's children in the middle of the scroll view around it, such as a page.</summary>
public sealed class ChildCentering : Component
{
    const float Strength = 8;

    /// <summary>The child that is in the middle, or on its way there.</summary>
    public SceneObject? Centered { get; private set; }

    /// <summary>Glides to the child that is nearest to the middle.</summary>
    public void Recenter()
    {
        if (Object.GetAbove<Panel>() is not { } panel) return;
        var (nearest, distance) = ((SceneObject?)null, float.PositiveInfinity);
        foreach (var child in Object.Children)
        {
            if (!child.IsActive || Offset(panel, child).Length() is var found && found >= distance) continue;
            (nearest, distance) = (child, Offset(panel, child).Length());
        }
        if (nearest is not null) CenterOn(nearest);
    }

    public void CenterOn(SceneObject child)
    {
        if (Object.GetAbove<Panel>() is not { } panel) return;
        Centered = child;
        var offset = Offset(panel, child) * new Vector2(panel.Object.LocalScale.X, panel.Object.LocalScale.Y);
        SpringMover.Begin(panel.Object, panel.Object.LocalPosition - new Vector3(offset, 0), Strength);
    }

    /// <summary>The way from the middle of the panel's window to a child, along the directions in which the view scrolls.</summary>
    static Vector2 Offset(Panel panel, SceneObject child)
    {
        var place = panel.Object.ToLocal(child.Position);
        var region = panel.FinalClipRegion;
        var movement = panel.Object.Get<ScrollView>()?.Movement ?? ScrollMovement.Both;
        return new(
            movement == ScrollMovement.Vertical ? 0 : place.X - region.X,
            movement == ScrollMovement.Horizontal ? 0 : place.Y - region.Y);
    }
}
