namespace Vantor.Engine;

/// <summary>What a player can read on the screen, and where he would touch it. By this, tests and pictures play the game.</summary>
public static class Sight
{
    /// <summary>All labels that are seen at this moment.</summary>
    public static IEnumerable<Label> Labels() => Scenes.AllRoots()
        .SelectMany(static root => root.GetAllBelow<Label>(includeHidden: false))
        .Where(static label => label.IsRunning && label.FinalAlpha > 0 && IsSeen(label.Object));

    /// <summary>A label as it is read, without its mark-up.</summary>
    public static string PlainOf(Label label) => label.PlainText;

    public static string Plain(string text)
    {
        var marked = new MarkedText();
        marked.Add(text);
        return marked.Plain.ToString();
    }

    /// <summary>The label whose touch would reach what it stands on; a covered one only if there is no other.</summary>
    public static Label? Find(string text)
    {
        var found = Labels().Where(label => PlainOf(label) == Plain(text)).ToList();
        return found.Find(static label => Pointer.ColliderAt(PointOf(label.Object))?.Object is { } touched && IsPartOf(label.Object, touched))
            ?? found.LastOrDefault();
    }

    /// <summary>The object that carries these words; else one that is called so, as buttons may have a picture instead.</summary>
    public static SceneObject? FindButton(string word)
    {
        if (Find(word) is { } label) return label.Object;
        var found = Scenes.AllRoots().SelectMany(static root => root.GetAllBelow<BoxCollider>(includeHidden: false))
            .Where(button => button.Object.Name == word && IsSeen(button.Object)).ToList();
        return (found.Find(static button => Pointer.ColliderAt(PointOf(button.Object)) == button) ?? found.FirstOrDefault())?.Object;
    }

    static bool IsPartOf(SceneObject label, SceneObject touched)
    {
        for (var above = label; above is not null; above = above.Parent)
            if (above == touched) return true;
        return touched.Parent == label.Parent;
    }

    public static bool IsSeen(SceneObject widget)
    {
        if (widget.GetAbove<Panel>() is not { } panel || Camera.Of(SceneLayer.Interface) is not { } camera) return false;
        var (point, half, window) = (PointOf(widget) - App.ScreenSize / 2, App.ScreenSize / 2, panel.ViewFrom(camera).Window);
        return MathF.Abs(point.X) <= half.X && MathF.Abs(point.Y) <= half.Y
            && point.X >= window.X && point.Y >= window.Y && point.X <= window.Z && point.Y <= window.W;
    }

    /// <summary>The middle of what can be touched or seen of a widget, as it is drawn.</summary>
    public static Vector2 PointOf(SceneObject widget)
    {
        var panel = widget.GetAbove<Panel>()!;
        var middle = widget == panel.Object && panel.IsClipping ? new(panel.FinalClipRegion.X, panel.FinalClipRegion.Y)
            : widget.Get<BoxCollider>() is { } collider ? new(collider.Center.X, collider.Center.Y)
            : widget.Get<Widget>()?.Area is { } area ? new Vector2(area.X + area.Z, area.Y + area.W) / 2 : Vector2.Zero;
        return PointOf(widget, middle);
    }

    /// <summary>Where a point of a widget is on the screen.</summary>
    /// <param name="point">In widget units from the object's position.</param>
    public static Vector2 PointOf(SceneObject widget, Vector2 point)
    {
        var panel = widget.GetAbove<Panel>()!;
        var inPanel = Vector2.Transform(point, panel.PlaceOf(widget)!.Value.Flat);
        return App.ScreenSize / 2 + Vector2.Transform(inPanel, panel.ViewFrom(Camera.Of(SceneLayer.Interface)!).Place);
    }
}
