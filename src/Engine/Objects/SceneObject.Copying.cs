namespace Vantor.Engine;

/// <summary>Copying a template, or an object of the scene, with everything below it.</summary>
public sealed partial class SceneObject
{
    /// <summary>The end of the name of a copy's root, so that a copy is never taken for its template.</summary>
    public const string CopySuffix = " copy";

    /// <summary>
    /// Makes a copy in the scene: the whole tree with its flags, names, layers, components and values. References
    /// inside the tree point into the copy. When it returns, the created and enabled callbacks of shown objects ran.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null) => Copy(Name + CopySuffix, parent);

    /// <summary>Makes a template of its own that begins as this one.</summary>
    internal SceneObject CopyTemplate() => CopyTree(isTemplate: true);

    internal SceneObject Copy(string name, SceneObject? parent)
    {
        var copy = CopyTree(isTemplate: parent?.IsTemplate ?? false);
        copy.Name = name;
        copy.Parent = parent;
        if (parent is not null) parent.children.Add(copy);
        else copy.EnterScene(Scenes.Current);
        copy.SettleActivity();
        return copy;
    }

    SceneObject CopyTree(bool isTemplate)
    {
        var map = new Dictionary<object, object>();
        var copy = CopyBranch(isTemplate, map);
        foreach (var (original, twin) in map)
            if (original is Component component) ComponentFields.Copy(component, (Component)twin, map);
        return copy;
    }

    SceneObject CopyBranch(bool isTemplate, Dictionary<object, object> map)
    {
        var copy = new SceneObject(Name, isTemplate)
        {
            Layer = Layer,
            IsStatic = IsStatic,
            isActive = isActive,
            localPosition = localPosition,
            localRotation = localRotation,
            localScale = localScale,
        };
        map.Add(this, copy);
        foreach (var component in components)
        {
            var made = copy.Attach(ComponentKind.Of(component.GetType()).Make());
            made.IsEnabled = component.IsEnabled;
            map.Add(component, made);
        }
        foreach (var child in children)
        {
            if (child.IsDoomed) continue;
            var twin = child.CopyBranch(isTemplate, map);
            twin.Parent = copy;
            copy.children.Add(twin);
        }
        return copy;
    }
}
