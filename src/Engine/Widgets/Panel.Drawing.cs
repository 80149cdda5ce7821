using System.Runtime.InteropServices;

namespace Vantor.Engine;

/// <summary>
/// The corners of all widgets of the panel in one array, cut into batches. A widget that changed is written over its old
/// corners; only when it needs another number of them, another paint or more room is everything arranged anew.
/// </summary>
public sealed partial class Panel
{
    readonly List<Widget> changed = [];
    readonly List<WidgetBatch> batches = [];
    readonly List<(Widget Widget, WidgetBatch Batch)> leaders = [];
    WidgetVertex[] vertices = [], formerVertices = [];
    int vertexCount, batchCount;
    bool isRenewed;                      // every widget is to be filled anew

    /// <summary>All corners, in units of the panel's object.</summary>
    public ReadOnlySpan<WidgetVertex> Vertices => vertices.AsSpan(0, vertexCount);

    /// <summary>Counts the changes of the corners, so that the window knows when to take them anew.</summary>
    public int Version { get; private set; }

    /// <summary>At least one, so that models in the panel always have a place.</summary>
    internal ReadOnlySpan<WidgetBatch> Batches => CollectionsMarshal.AsSpan(batches)[..batchCount];

    /// <summary>Widgets that want to know the batch that they are drawn with.</summary>
    internal List<(Widget Widget, WidgetBatch Batch)> Leaders => leaders;

    /// <summary>Notes that a widget wants to be filled anew.</summary>
    internal void Take(Widget widget)
    {
        if (!IsRunning) return;
        changed.Add(widget);
        Panels.Take(this);
    }

    /// <summary>Brings order and geometry up to date.</summary>
    /// <param name="geometry">For use while this runs.</param>
    /// <returns>Whether it has other batches than before.</returns>
    internal bool Update(WidgetGeometry geometry)
    {
        if (!isReordered) MoveMembers();
        var isArranged = !isReordered;
        if (isReordered) FindMembers();
        isReordered = false;
        moved.Clear();

        isArranged = isArranged && FillChanged(geometry);
        if (!isArranged) Arrange(geometry);
        changed.Clear();
        isRenewed = false;
        return !isArranged;
    }

    /// <summary>Writes changed widgets over their old corners.</summary>
    /// <returns>Whether all of them fitted.</returns>
    bool FillChanged(WidgetGeometry geometry)
    {
        var doAllFit = true;
        foreach (var widget in changed)
        {
            if (widget.Panel != this || !widget.IsOutdated) continue;
            geometry.Clear();
            if (!widget.Refill(geometry)) doAllFit = false;
            else if (widget.VertexCount > 0)                     // else it has no place among the corners
            {
                geometry.From(0).CopyTo(vertices.AsSpan(widget.FirstVertex));
                Version++;
            }
        }
        return doAllFit;
    }

    void Arrange(WidgetGeometry geometry)
    {
        geometry.Clear();
        leaders.Clear();
        drawn.Clear();
        batchCount = firstFree = 0;
        foreach (var member in members)
        {
            if (member.What is not Widget widget) continue;
            widget.IsFresh = isRenewed || widget.IsOutdated;
            if (widget.IsFresh) widget.FillIn(geometry);
            if (widget.VertexCount > 0) PutIntoBatch(widget);
        }
        if (batchCount == 0) BeginBatch(default);

        (vertices, formerVertices) = (formerVertices, vertices);
        vertexCount = 0;
        foreach (var batch in Batches)
        {
            batch.FirstVertex = vertexCount;
            vertexCount += batch.VertexCount;
            batch.VertexCount = 0;
        }
        if (vertexCount > vertices.Length) vertices = new WidgetVertex[Math.Max(vertexCount, vertices.Length * 2)];
        foreach (var widget in drawn)
        {
            var batch = batches[widget.Batch];
            var corners = widget.IsFresh ? geometry.From(widget.FirstVertex) : formerVertices.AsSpan(widget.FirstVertex);
            widget.FirstVertex = batch.FirstVertex + batch.VertexCount;
            batch.VertexCount += widget.VertexCount;
            corners[..widget.VertexCount].CopyTo(vertices.AsSpan(widget.FirstVertex));
        }
        Version++;
    }
}
