using System.Runtime.InteropServices;

namespace Vantor.Engine;

/// <summary>
/// A named node of the scene: a place in a tree with components that give it a look and a behaviour. A template is
/// such a tree outside every scene; it runs no callbacks and is there to be copied.
/// </summary>
public sealed partial class SceneObject : IMortal
{
    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    Scene? scene;                        // of a root only
    bool isActive = true;
    int lastIndex;                       // where it stood among its siblings when somebody asked

    /// <summary>An empty object at the root of the running scene.</summary>
    public SceneObject(string name) : this(name, isTemplate: false)
    {
        EnterScene(Scenes.Current);
        IsActiveInTree = true;
    }

    SceneObject(string name, bool isTemplate)
    {
        Name = name;
        IsTemplate = isTemplate;
    }

    public static SceneObject NewTemplate(string name) => new(name, isTemplate: true);

    /// <summary>Names are data: rows carry their index in it, and screens are found by a fragment of it.</summary>
    public string Name { get; set; }

    /// <summary>Decides which cameras draw the object and which physics queries meet it.</summary>
    public int Layer { get; set; }

    /// <summary>Marks what never moves by itself and may be drawn together with others.</summary>
    public bool IsStatic { get; set; }

    public bool IsTemplate { get; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Whether the object is due to be destroyed at the end of this frame: it takes no place in lists any more.</summary>
    public bool IsDoomed { get; internal set; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>The children, for walks through thousands of objects a frame. Nothing may come or go meanwhile.</summary>
    internal ReadOnlySpan<SceneObject> ChildSpan => CollectionsMarshal.AsSpan(children);

    internal ReadOnlySpan<Component> ComponentSpan => CollectionsMarshal.AsSpan(components);

    /// <summary>The topmost object of the tree.</summary>
    public SceneObject Root => Parent is null ? this : Parent.Root;

    /// <summary>The place among the parent's children.</summary>
    public int SiblingIndex
    {
        get
        {
            var siblings = Siblings;
            if (lastIndex < siblings.Count && siblings[lastIndex] == this) return lastIndex;
            for (var i = 0; i < siblings.Count; i++) siblings[i].lastIndex = i;
            return lastIndex;
        }
        set
        {
            if (IsDestroyed) return;
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            TellPanels();
        }
    }

    List<SceneObject> Siblings => Parent?.children ?? scene?.Roots ?? [this];

    /// <summary>The object's own flag. It is shown when those of all its parents are set too.</summary>
    public bool IsActive
    {
        get => isActive && !IsDestroyed;
        set
        {
            if (isActive == value || IsDestroyed) return;
            isActive = value;
            SettleActivity();
        }
    }

    /// <summary>Whether the object is shown: its own flag and those of all its parents are set.</summary>
    public bool IsActiveInTree { get; private set; }

    public void Show() => IsActive = true;

    public void Hide() => IsActive = false;

    /// <summary>Sets the layer of the object and of everything below it.</summary>
    public void SetLayer(int layer)
    {
        Layer = layer;
        foreach (var child in children) child.SetLayer(layer);
    }

    /// <summary>
    /// Moves the object to another parent, or with none to the root of the scene. It stays where it is in the world,
    /// or keeps its local values and so takes the same place under the new parent.
    /// </summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlacement = true)
    {
        if (IsDestroyed || parent == Parent || parent is { IsDestroyed: true }) return;
        if (parent is not null && parent.IsTemplate != IsTemplate)
            throw new InvalidOperationException($"\"{Name}\" and \"{parent.Name}\" are not both templates or both in the scene");
        for (var above = parent; above is not null; above = above.Parent)
            if (above == this) throw new InvalidOperationException($"\"{Name}\" cannot stand below itself");

        var (position, rotation, scale) = (Position, Rotation, Scale);
        var home = Root.scene;
        TellPanels();
        Siblings.Remove(this);
        scene = null;
        Parent = parent;
        if (parent is not null) parent.children.Add(this);
        else if (home is not null) EnterScene(home);
        MarkMoved();
        TellPanels();
        if (keepWorldPlacement) (Position, Rotation, Scale) = (position, rotation, scale);
        SettleActivity();
    }

    /// <summary>Takes the object out of its scene, so that it stays when another one is loaded.</summary>
    public void KeepAcrossScenes()
    {
        if (IsDestroyed || IsTemplate) return;
        SetParent(null);
        scene?.Roots.Remove(this);
        EnterScene(Scenes.Kept);
    }

    /// <summary>Tells panels that the tree has changed: what is drawn over what follows from its order.</summary>
    void TellPanels()
    {
        if (!IsTemplate) Panels.Reorder(this);
    }

    void EnterScene(Scene entered)
    {
        scene = entered;
        entered.Roots.Add(this);
    }

    /// <summary>Destroys the object and everything below it, at the end of the frame or after some seconds.</summary>
    public void Destroy(float after = 0) => Runtime.Current.Graveyard.Add(this, after);

    public override string ToString() => $"\"{Name}\"";

    /// <summary>Brings the shown state of the branch up to date and runs the callbacks that follow from it.</summary>
    void SettleActivity()
    {
        if (IsTemplate) return;
        var isShown = isActive && (Parent?.IsActiveInTree ?? true);
        if (isShown == IsActiveInTree) return;
        if (isShown && IsDoomed) return;                       // detached in order to be destroyed: it must not wake up
        ChangeActivity(isShown);
    }

    void ChangeActivity(bool isShown)
    {
        var changed = Runtime.Current.RentList();
        MarkActivity(isShown, changed);
        if (isShown)
        {
            foreach (var component in changed) component.CreateIfDue();
            foreach (var component in changed) component.EnableIfDue();
        }
        else
        {
            foreach (var component in changed)
            {
                if (component.Object.IsActiveInTree) continue;      // an earlier callback showed it again
                component.StopRoutines();
                component.DisableIfRunning();
            }
        }
        Runtime.Current.ReturnList(changed);
    }

    void MarkActivity(bool isShown, List<Component> changed)
    {
        IsActiveInTree = isShown;
        changed.AddRange(components);
        foreach (var child in children)
            if (child.isActive && child.IsActiveInTree != isShown) child.MarkActivity(isShown, changed);
    }

    /// <summary>Ends the branch for good: everything is disabled first, then told that it is destroyed.</summary>
    internal void End()
    {
        if (IsDestroyed) return;
        isActive = false;
        if (IsActiveInTree) ChangeActivity(false);
        EndBranch();
        Siblings.Remove(this);
        Parent = null;
    }

    void EndBranch()
    {
        while (components.Count > 0) components[0].End();
        for (var i = 0; i < children.Count; i++) children[i].EndBranch();
        IsActiveInTree = false;
        IsDestroyed = true;
    }
}
