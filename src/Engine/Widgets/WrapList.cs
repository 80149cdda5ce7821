namespace Vantor.Engine;

/// <summary>
/// A long list from a few rows: its object's children. A row that leaves the panel's window on one side comes back on
/// the other and is filled anew. Entries are numbered 0, -1, -2 … from the list's beginning on.
/// </summary>
public sealed class WrapList : Component
{
    /// <summary>Height of a row, or its width in a view that scrolls horizontally.</summary>
    public float RowSize = 100;

    /// <summary>The numbers of the last and the first entry. With the lowest above the highest there is none.</summary>
    public int LowestIndex, HighestIndex;

    readonly List<SceneObject> rows = [];
    Panel? panel;

    /// <summary>Fills a row: the object, its place among the rows, and the number of the entry that it is to show.</summary>
    public Action<SceneObject, int, int>? FillRow { get; set; }

    bool IsHorizontal => panel?.Object.Get<ScrollView>()?.Movement == ScrollMovement.Horizontal;

    protected override void FirstRun()
    {
        if (rows.Count == 0) SortByNameAndWrap();
    }

    /// <summary>Begins anew with so many entries.</summary>
    public void Show(int entries)
    {
        (LowestIndex, HighestIndex) = (1 - entries, 0);
        SortByNameAndWrap();
        panel?.Object.Get<ScrollView>()?.UpdateScrollBars(newBounds: true);              // the list is longer or shorter now
    }

    /// <summary>
    /// Puts the rows in the order of their names at the list's beginning and fills them all, hidden ones too: the
    /// callback decides which are shown.
    /// </summary>
    public void SortByNameAndWrap()
    {
        Watch();
        rows.Clear();
        foreach (var child in Object.Children)
            if (!child.IsDoomed) rows.Add(child);
        rows.SortByName();
        for (var i = 0; i < rows.Count; i++) Place(i, -i);
        Wrap();
    }

    /// <summary>Brings rows that left the window to its other side, as far as there are entries for them.</summary>
    public void Wrap()
    {
        if (panel is null || rows.Count == 0 || RowSize <= 0) return;
        var region = panel.FinalClipRegion;
        var middle = Object.ToLocal(panel.Object.ToWorld(new(region.X, region.Y, 0)));
        var center = IsHorizontal ? -middle.X / RowSize : middle.Y / RowSize;          // as an index
        for (var i = 0; i < rows.Count; i++)
        {
            var index = IndexOf(rows[i]);
            var wanted = index + (int)MathF.Round((center - index) / rows.Count) * rows.Count;
            while (wanted < LowestIndex) wanted += rows.Count;
            while (wanted > HighestIndex) wanted -= rows.Count;
            if (wanted != index && wanted >= LowestIndex) Place(i, wanted);
        }
    }

    void Watch()
    {
        if (panel.Exists()) return;
        panel = Object.GetAbove<Panel>();
        if (panel is not null) panel.ClipMoved = _ => Wrap();
    }

    /// <summary>Widens a rectangle to the room of all entries, in the units of an object above.</summary>
    internal Bounds Extend(Bounds bounds, SceneObject above)
    {
        if (LowestIndex > HighestIndex) return bounds;
        var (first, last) = ((HighestIndex + 0.5f) * RowSize, (LowestIndex - 0.5f) * RowSize);
        var way = IsHorizontal ? -Vector3.UnitX : Vector3.UnitY;
        return bounds.With(above.ToLocal(Object.ToWorld(way * first))).With(above.ToLocal(Object.ToWorld(way * last)));
    }

    int IndexOf(SceneObject row) =>
        (int)MathF.Round((IsHorizontal ? -row.LocalPosition.X : row.LocalPosition.Y) / RowSize);

    void Place(int row, int index)
    {
        var place = rows[row].LocalPosition;
        rows[row].LocalPosition = IsHorizontal ? place with { X = -index * RowSize } : place with { Y = index * RowSize };
        FillRow?.Invoke(rows[row], row, index);
    }
}
