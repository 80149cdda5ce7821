using System.Runtime.InteropServices;

namespace Vantor.Engine;

/// <summary>
/// The whole interface: all shown panels in their order. Once a frame it brings those up to date in which something
/// changed; a frame without changes costs it next to nothing.
/// </summary>
public sealed partial class PanelTree
{
    /// <summary>Widget units for one unit of the world: the interface camera sees two of the world in its height.</summary>
    const float UnitsPerWorld = Application.LogicalHeight / 2f;

    readonly List<Panel> running = [], changed = [];
    readonly List<PanelMember> roots = [];
    readonly List<Widget> homeless = [];
    readonly List<WidgetBatch> batches = [];
    readonly WidgetGeometry geometry = new();
    bool areRootsOutdated, areBatchesOutdated;
    float scale = 1;

    /// <summary>What is to be drawn, the undermost first.</summary>
    public ReadOnlySpan<WidgetBatch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>The panels that stand in no other, the undermost first.</summary>
    internal List<PanelMember> Roots => roots;

    internal void Add(Panel panel)
    {
        running.Add(panel);
        Reorder(panel.Object);
    }

    internal void Remove(Panel panel)
    {
        running.Remove(panel);
        Reorder(panel.Object);
    }

    /// <summary>Notes that an object came to the place where it is, or is about to leave it.</summary>
    internal void Reorder(SceneObject place)
    {
        if (place.Parent?.GetAbove<Panel>() is { } panel) panel.Reorder();
        else areRootsOutdated = true;
    }

    /// <summary>Notes that a widget or a collider came or went.</summary>
    internal void Reorder(Component member)
    {
        if (member.Object.GetAbove<Panel>() is { } panel) panel.Reorder();
        else if (member is Widget { IsRunning: true } widget) homeless.Add(widget);
    }

    /// <summary>Notes that something in a panel changed.</summary>
    internal void Take(Panel panel)
    {
        if (panel.IsTaken || !panel.IsRunning) return;
        panel.IsTaken = true;
        changed.Add(panel);
    }

    /// <summary>Grows whenever something may lie at another place than before.</summary>
    internal long ChangeCount { get; set; }

    internal void Update()
    {
        if (scale != Glyphs.Scale) Rescale();
        if (areRootsOutdated) FindRoots();
        else if (HaveRootsMoved()) SortRoots();
        ChangeCount += changed.Count;
        for (var i = 0; i < changed.Count; i++)
        {
            changed[i].IsTaken = false;
            if (changed[i].IsRunning) areBatchesOutdated |= changed[i].Update(geometry);
        }
        changed.Clear();
        if (areBatchesOutdated) ListBatches();
        if (homeless.Count > 0) ReportHomeless();
    }

    /// <summary>Logs the widgets that stand in no panel. Most have found one by now: they were made first and put into the tree afterwards.</summary>
    void ReportHomeless()
    {
        foreach (var widget in homeless)
            if (widget.IsRunning && widget.Object.GetAbove<Panel>() is null)
                Log.Warning($"{widget} stands in no panel and is not drawn");
        homeless.Clear();
    }

    /// <summary>Has everything drawn anew in another window size: widgets stand on whole pixels, and those are others now.</summary>
    void Rescale()
    {
        scale = Glyphs.Scale;
        foreach (var panel in running) panel.Refresh();
    }

    bool HaveRootsMoved()
    {
        foreach (var root in roots)
            if (NearnessOf(root.What) != root.Nearness) return true;
        return false;
    }

    /// <summary>Logical pixels of the screen for one of the object's units.</summary>
    internal static float PixelsOf(SceneObject inside) => inside.Scale.X * UnitsPerWorld;

    static int NearnessOf(Component root) => PanelMember.NearnessOf(root.Object.World.PositionZ * UnitsPerWorld);

    void FindRoots()
    {
        areRootsOutdated = false;
        roots.Clear();
        foreach (var panel in running)
        {
            if (panel.Object.Parent?.GetAbove<Panel>() is not null) continue;
            panel.Outer = null;
            roots.Add(new(panel, nearness: 0, order: 0));
        }
        roots.Sort(static (a, b) => CompareTreeOrder(a.What.Object, b.What.Object));
        for (var i = 0; i < roots.Count; i++) roots[i] = roots[i] with { Order = i };
        SortRoots();
    }

    void SortRoots()
    {
        areBatchesOutdated = true;
        ChangeCount++;
        for (var i = 0; i < roots.Count; i++) roots[i] = roots[i] with { Nearness = NearnessOf(roots[i].What) };
        roots.Sort();
    }

    /// <summary>Which of two objects comes first when the tree is read from top to bottom.</summary>
    static int CompareTreeOrder(SceneObject a, SceneObject b)
    {
        if (a == b) return 0;
        var (heightA, heightB) = (Height(a), Height(b));
        var (above, below) = (a, b);
        for (var height = heightA; height > heightB; height--) above = above.Parent!;
        for (var height = heightB; height > heightA; height--) below = below.Parent!;
        if (above == below) return heightA.CompareTo(heightB);
        while (above.Parent != below.Parent) (above, below) = (above.Parent!, below.Parent!);
        return above.SiblingIndex.CompareTo(below.SiblingIndex);

        static int Height(SceneObject thing) => thing.Parent is { } parent ? Height(parent) + 1 : 0;
    }

    void ListBatches()
    {
        areBatchesOutdated = false;
        batches.Clear();
        leaders.Clear();
        foreach (var root in roots) List((Panel)root.What);

        void List(Panel panel)
        {
            foreach (var batch in panel.Batches)
            {
                batch.SortingOrder = batches.Count;
                batches.Add(batch);
            }
            leaders.AddRange(panel.Leaders);
            foreach (var member in panel.Members)
                if (member.What is Panel nested) List(nested);
        }
    }
}
