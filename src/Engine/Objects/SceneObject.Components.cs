using System.Diagnostics.CodeAnalysis;

namespace Vantor.Engine;

/// <summary>Adding components and finding them, and finding objects by name.</summary>
public sealed partial class SceneObject
{
    /// <summary>Adds a component. On a shown object its created and enabled callbacks have run when it returns.</summary>
    public T Add<T>() where T : Component, new() => (T)Add(typeof(T));

    public Component Add(Type type)
    {
        var component = Attach(ComponentKind.Of(type).Make());
        component.CreateIfDue();
        component.EnableIfDue();
        return component;
    }

    /// <summary>Puts a component on the object without running anything yet.</summary>
    internal Component Attach(Component component)
    {
        component.Object = this;
        components.Add(component);
        return component;
    }

    internal void Forget(Component component) => components.Remove(component);

    /// <summary>The first component of a class on this object, or none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found) return found;
        return null;
    }

    public bool TryGet<T>([NotNullWhen(true)] out T? component) where T : class => (component = Get<T>()) is not null;

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first component of a class on this object or above it.</summary>
    public T? GetAbove<T>() where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    /// <summary>The first component of a class here or below: parents before children, in child order.</summary>
    public T? GetBelow<T>(bool includeHidden = true) where T : class
    {
        if (!includeHidden && !isActive) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if (child.GetBelow<T>(includeHidden) is { } found) return found;
        return null;
    }

    /// <summary>All components of a class here and below, in the same order.</summary>
    public List<T> GetAllBelow<T>(bool includeHidden = true) where T : class
    {
        var found = new List<T>();
        GetAllBelow(found, includeHidden);
        return found;
    }

    /// <summary>Adds all components of a class here and below to a list of the caller's, who may use it again each frame.</summary>
    public void GetAllBelow<T>(List<T> found, bool includeHidden = true) where T : class
    {
        if (!includeHidden && !isActive) return;
        foreach (var component in components)
            if (component is T match) found.Add(match);
        foreach (var child in children) child.GetAllBelow(found, includeHidden);
    }

    /// <summary>The object itself or the first one below it that has exactly this name.</summary>
    public SceneObject? Find(string name)
    {
        if (Name == name) return this;
        foreach (var child in children)
            if (child.Find(name) is { } found) return found;
        return null;
    }

    /// <summary>A child by name or, with slashes, an object further down: "Top/Count".</summary>
    public SceneObject? Child(ReadOnlySpan<char> path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var child in children)
            if (name.SequenceEqual(child.Name)) return slash < 0 ? child : child.Child(path[(slash + 1)..]);
        return null;
    }
}
