namespace Vantor.Engine;

/// <summary>
/// A layer of the interface: it draws all widgets below it together. Panels lie over each other by their depth; a
/// nested one stays inside the panel around it, over that one's widgets.
/// </summary>
public sealed partial class Panel : Component
{
    [Saved] int depth;
    [Saved] float alpha = 1;
    int nearness;

    public int Depth
    {
        get => depth;
        set
        {
            if (depth == value) return;
            depth = value;
            Panels.Reorder(Object);
        }
    }

    /// <summary>Opacity of everything in the panel.</summary>
    public float Alpha { get => alpha; set => alpha = value; }

    /// <summary>The opacity that the player sees: the panel's own and that of all panels around it.</summary>
    public float FinalAlpha => alpha * (Outer?.FinalAlpha ?? 1);

    /// <summary>The panel around this one, or none.</summary>
    internal Panel? Outer { get; set; }

    /// <summary>Whether the panel waits to be brought up to date.</summary>
    internal bool IsTaken { get; set; }

    /// <summary>Draws everything in the panel anew. Widgets ask for it themselves; this is for what they cannot know of.</summary>
    public void Refresh()
    {
        isRenewed = true;
        Reorder();
    }

    protected override void Enabled()
    {
        Panels.Add(this);
        Refresh();
    }

    protected override void Disabled() => Panels.Remove(this);
}
