using System.Runtime.InteropServices;

namespace Vantor.Engine;

/// <summary>
/// The corners of all widgets of the panel in one array, cut into batches. A widget that changed is written over its old
/// corners; only when it needs another number of them, or another paint, is everything arranged anew.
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
            var paint = widget.FillIn(geometry);
            if (geometry.Span.Length != widget.VertexCount || paint != widget.Paint)
            {
                widget.IsOutdated = true;
                doAllFit = false;
                continue;
            }
            geometry.Span.CopyTo(vertices.AsSpan(widget.FirstVertex));
            Version++;
        }
        return doAllFit;
    }

    void Arrange(WidgetGeometry geometry)
    {
        (vertices, formerVertices) = (formerVertices, vertices);
        vertexCount = batchCount = 0;
        leaders.Clear();
        foreach (var member in members)
        {
            if (member.What is not Widget widget) continue;
            if (isRenewed || widget.IsOutdated)
            {
                widget.Paint = widget.FillIn(geometry);
                Append(widget, geometry.Span);
            }
            else Append(widget, formerVertices.AsSpan(widget.FirstVertex, widget.VertexCount));
        }
        if (batchCount == 0) BeginBatch(default);
        Version++;
    }

    void Append(Widget widget, ReadOnlySpan<WidgetVertex> corners)
    {
        if (vertexCount + corners.Length > vertices.Length)
            Array.Resize(ref vertices, Math.Max(vertices.Length * 2, vertexCount + corners.Length));
        corners.CopyTo(vertices.AsSpan(vertexCount));
        (widget.FirstVertex, widget.VertexCount) = (vertexCount, corners.Length);
        if (corners.IsEmpty) return;

        if (batchCount == 0 || !batches[batchCount - 1].IsPaintedWith(widget.Paint)) BeginBatch(widget.Paint);
        vertexCount += corners.Length;
        batches[batchCount - 1].Grow(corners.Length);
        if (widget.WhenDrawn is not null) leaders.Add((widget, batches[batchCount - 1]));
    }

    void BeginBatch(in WidgetPaint paint)
    {
        if (batchCount == batches.Count) batches.Add(new(this));
        batches[batchCount++].Begin(paint, vertexCount);
    }
}
