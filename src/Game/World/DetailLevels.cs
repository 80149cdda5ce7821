namespace Vantor.Game;

/// <summary>
/// Shows a model's own renderer or one of its simpler replacements, and tells the models that are part of it to do the same.
/// </summary>
public abstract class DetailLevels<T> : Component where T : DetailLevels<T>
{
    const int None = -1;

    /// <summary>The renderer that shows the model in full.</summary>
    public Renderer? ThisRenderer;

    /// <summary>The replacements by level. The first place stands for the model itself: what is there stays hidden.</summary>
    public List<SceneObject?> LODObjs = [];

    public T? ParentLOD;
    public List<T> ChildLODs = [];

    /// <summary>The level applied last; -1 when any level is to be applied next.</summary>
    public int PrevLODLevel { get; private set; } = None;

    protected override void Created() => InitLOD(0);

    protected override void Enabled() => PrevLODLevel = None;

    /// <summary>Applies the level even if it is the present one.</summary>
    public void InitLOD(int level)
    {
        PrevLODLevel = None;
        SetLOD(level);
    }

    /// <param name="level">0 is the full model. Beyond its last level a model shows that one.</param>
    public void SetLOD(int level)
    {
        if (level == PrevLODLevel) return;
        PrevLODLevel = level;

        var shown = Math.Clamp(level, 0, Math.Max(LODObjs.Count - 1, 0));
        if (ThisRenderer.Exists()) ThisRenderer.IsEnabled = shown == 0;
        for (var i = 0; i < LODObjs.Count; i++)
            if (LODObjs[i] is { } replacement) replacement.IsActive = i > 0 && i == shown;
        foreach (var child in ChildLODs)
            if (child.Exists()) child.SetLOD(level);
    }
}
