namespace Vantor.Engine;

/// <summary>
/// Changes from one scene to the next. A request only notes the name: the rest of the frame still runs in the old
/// scene.
/// </summary>
public sealed class SceneLoader
{
    const string Folder = "Scenes/";

    readonly Dictionary<string, SceneObject> defined = [];
    string? requested;
    SceneLoad? background;

    public Scene Current { get; private set; } = new("");

    /// <summary>Objects that outlive the scenes.</summary>
    internal Scene Kept { get; } = new("kept");

    public void Load(string name) => requested = name;

    /// <summary>Prepares a scene while the running one goes on; it opens when the caller allows it.</summary>
    public SceneLoad LoadInBackground(string name) =>
        background = new(name, defined.ContainsKey(name) ? null : new(() => Resources.Load<SceneObject>(Folder + name)));

    /// <summary>Gives a scene that stands in no file: those of tests and tools.</summary>
    public void Define(SceneObject template) => defined[template.Name] = template;

    /// <summary>The first object of exactly this name, hidden ones included.</summary>
    public SceneObject? Find(string name) =>
        AllRoots().Select(root => root.Find(name)).FirstOrDefault(found => found is not null);

    /// <summary>The first component of a class among the shown objects.</summary>
    public T? Find<T>() where T : class =>
        AllRoots().Select(root => root.GetBelow<T>(includeHidden: false)).FirstOrDefault(found => found is not null);

    public IEnumerable<SceneObject> AllRoots() => Current.Roots.Concat(Kept.Roots);

    /// <summary>Carries out what was asked for in this frame.</summary>
    internal void ChangeIfAsked()
    {
        if (background is not null) Prepare(background);
        if (requested is null) return;

        var name = requested;
        requested = null;
        if (Template(name) is { } template) Open(name, template);
        else Log.Warning($"There is no scene \"{name}\"; \"{Current.Name}\" goes on");
    }

    void Prepare(SceneLoad load)
    {
        if (load.Progress < SceneLoad.Ready) load.Progress = SceneLoad.Ready * (load.Reading?.Progress ?? 1);
        else if (load.IsActivationAllowed)
        {
            background = null;
            if (!load.HasFailed) requested = load.Name;
            load.Progress = 1;
        }
    }

    SceneObject? Template(string name) =>
        defined.GetValueOrDefault(name) ?? Resources.Load<SceneObject>(Folder + name);

    void Open(string name, SceneObject template)
    {
        Close(Current);
        Current = new(name);
        template.Copy(name, parent: null);
        Log.Detail($"The scene {name} is open");
    }

    internal void CloseAll()
    {
        Close(Current);
        Close(Kept);
    }

    static void Close(Scene scene)
    {
        while (scene.Roots.Count > 0) scene.Roots[0].End();
    }
}
