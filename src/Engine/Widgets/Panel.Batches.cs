namespace Vantor.Engine;

/// <summary>
/// Brings widgets of one texture together although others lie between them in the order: one that overlaps none of
/// those can as well be drawn before them. A list of rows with icons and texts so costs three draw calls, not three
/// for each row.
/// </summary>
public sealed partial class Panel
{
    /// <summary>How many widgets are looked at for an overlap.</summary>
    const int Lookback = 100;

    readonly List<Widget> drawn = [];
    int firstFree;                       // batches before this one are closed: something has its exact place after them

    void PutIntoBatch(Widget widget)
    {
        var hasExactPlace = widget.Paint.Material is not null || widget.WhenDrawn is not null;
        widget.Batch = hasExactPlace ? -1 : FindBatch(widget);
        if (widget.Batch < 0)
        {
            widget.Batch = batchCount;
            BeginBatch(widget.Paint);
        }
        if (hasExactPlace) firstFree = batchCount;
        if (widget.WhenDrawn is not null) leaders.Add((widget, batches[widget.Batch]));
        batches[widget.Batch].VertexCount += widget.VertexCount;
        drawn.Add(widget);
    }

    int FindBatch(Widget widget)
    {
        var last = batchCount - 1;
        if (last < firstFree) return -1;
        if (batches[last].IsPaintedWith(widget.Paint)) return last;

        var (lowest, start) = (firstFree, Math.Max(drawn.Count - Lookback, 0));
        for (var i = drawn.Count - 1; i >= start; i--)
            if (drawn[i].Batch > lowest && drawn[i].Overlaps(widget)) lowest = drawn[i].Batch;
        for (var i = last; i >= lowest; i--)
        {
            if (batches[i].IsPaintedWith(widget.Paint)) return i;
            if (batches[i].FirstWidget < start) break;         // it may have widgets that were not looked at
        }
        return -1;
    }

    void BeginBatch(in WidgetPaint paint)
    {
        if (batchCount == batches.Count) batches.Add(new(this));
        batches[batchCount++].Begin(paint, drawn.Count);
    }
}
