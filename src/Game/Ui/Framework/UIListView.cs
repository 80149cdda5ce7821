namespace Vantor.Game;

/// <summary>
/// A list of any length from a few rows. A screen keeps one in a field; its layout names the view, the pattern of a row
/// and the bar. The screen says how many entries there are and fills a row with one. A row that leaves the view comes
/// back on the other side with the next entry.
/// </summary>
[LayoutData]
public sealed partial class UIListView
{
    /// <summary>The kind of the list. Most kinds bring their own pattern of a row.</summary>
    public GlobalEnumList.E_UI_DETAIL_TYPE E_UI_DetilType;

    /// <summary>The view: a clipping panel that scrolls. The rows stand in it.</summary>
    public SceneObject? m_ItemList;

    /// <summary>The pattern of a row.</summary>
    public SceneObject? m_Item;

    /// <summary>Lines that there are beyond those in the view.</summary>
    public int m_AddRowORColumn = 2;

    /// <summary>The gap between two rows beside each other, and below each other.</summary>
    public Vector2 m_ItemPadding;

    /// <summary>The bar that shows which part of the list is seen. Nobody drags it.</summary>
    public ScrollBar? m_Scrollbar;

    /// <summary>The text that says what would stand here, as long as the list is empty.</summary>
    public Label? EmptyList;

    readonly LinkedList<ListViewItem> m_listItem = [];
    Panel? m_Panel;
    ScrollView? m_ScrollView;
    Vector3 m_Origin;                                // of the first row, whose widgets need not stand around it
    int scrollingType;

    /// <summary>Fills a row: the number of the entry, and the object that is to show it.</summary>
    public Action<int, SceneObject>? OnUpdateItem { get; set; }

    public Func<int>? OnGetItemCount { get; set; }

    /// <summary>The way from the middle of a row to that of the next, to the right and downwards.</summary>
    public Vector2 m_TotalItemSize { get; private set; }

    /// <summary>The middle of the first row.</summary>
    public Vector3 m_InitPosition { get; private set; }

    /// <summary>How high the middle of the first line stands now, for what a screen lays behind a list that scrolls downwards.</summary>
    public float FirstLine => (m_ItemList?.LocalPosition.Y ?? 0) + m_InitPosition.Y;

    /// <summary>The place where the content begins: the upper edge of the first row, or half a gap before its left one.</summary>
    public float m_InitBound { get; private set; }

    public int m_rowCount { get; private set; }

    public int m_columnCount { get; private set; }

    /// <summary>How many rows exist.</summary>
    public int m_MaxItemCount => m_rowCount * m_columnCount;

    public bool m_bHorizontal { get; private set; }

    int Count => OnGetItemCount?.Invoke() ?? 0;

    /// <summary>Rows that stand in a line across the way in which the list scrolls.</summary>
    int LineLength => m_bHorizontal ? m_rowCount : m_columnCount;

    /// <summary>Units from a line to the next.</summary>
    float LineStep => m_bHorizontal ? m_TotalItemSize.X : m_TotalItemSize.Y;

    /// <summary>Builds the rows, after the screen said how to count and to fill them.</summary>
    /// <param name="type">1: the view stays where it is when the list becomes shorter.</param>
    public void Init(int type)
    {
        Clear();
        scrollingType = type;
        if (m_ItemList is null) return;
        SetListViewItem();
        m_ScrollView = m_ItemList.Get<ScrollView>();
        m_Panel = m_ItemList.Get<Panel>();
        m_ScrollView?.WholeContent = WholeContent;
        m_Panel?.ClipMoved = OnMove;
        if (!Measure()) return;
        for (var i = 0; i < m_MaxItemCount; i++) m_listItem.AddLast(new ListViewItem { m_Index = -1, m_GameObject = MakeRow() });
        Reset();
    }

    /// <summary>Lays out the grid of rows.</summary>
    /// <returns>Whether there is any.</returns>
    bool Measure()
    {
        (m_rowCount, m_columnCount) = (0, 0);
        if (m_Panel is null || m_Item is null) return Complain("has no panel or no pattern of a row");
        m_Item.Hide();
        var item = WidgetBounds.Of(m_Item);
        var view = new Vector2(m_Panel.ClipRegion.Z, m_Panel.ClipRegion.W);
        var step = new Vector2(item.Size.X, item.Size.Y) + m_ItemPadding;
        if (item.IsEmpty || step.X <= 0 || step.Y <= 0) return Complain("has rows without a size");

        m_TotalItemSize = step;
        m_bHorizontal = m_ScrollView?.Movement == ScrollMovement.Horizontal;
        var (columns, rows) = ((int)MathF.Round(view.X / step.X), (int)MathF.Round(view.Y / step.Y));
        if ((m_bHorizontal ? rows : columns) < 1) return Complain("is too small for a row");

        (m_columnCount, m_rowCount) = m_bHorizontal ? (columns + m_AddRowORColumn, rows) : (columns, rows + m_AddRowORColumn);
        m_InitPosition = m_bHorizontal
            ? new((step.X - view.X) / 2, step.Y * (m_rowCount - 1) / 2, 0)
            : new(-step.X * (m_columnCount - 1) / 2, (view.Y - step.Y) / 2, 0);
        m_InitBound = m_bHorizontal ? -(view.X + m_ItemPadding.X) / 2 : (view.Y - m_ItemPadding.Y) / 2;
        m_Origin = Whole(m_InitPosition - item.Center);
        return true;
    }

    /// <summary>A place on whole pixels: between two of them, rows would stand now closer and now farther from each other.</summary>
    static Vector3 Whole(Vector3 place) => new(MathF.Floor(place.X), MathF.Floor(place.Y), 0);

    bool Complain(string fault)
    {
        Log.Warning($"The list {m_ItemList} {fault}");
        return false;
    }

    SceneObject MakeRow()
    {
        var row = m_Item!.Copy(m_ItemList);
        row.SetLocal(Vector3.Zero, Quaternion.Identity, Vector3.One);
        row.SetLayer(m_ItemList!.Layer);
        return row;
    }

    /// <summary>Begins anew at the first entry.</summary>
    public void Reset()
    {
        if (m_listItem.Count == 0) return;
        Anchor(0);
        m_ScrollView?.Rewind();
        ShowExtent();
    }

    /// <summary>Ends all rows. They are hidden first, as they would still be drawn in this frame, over those that take their places.</summary>
    public void Clear()
    {
        foreach (var row in m_listItem)
        {
            row.m_GameObject.OrNull()?.Hide();
            row.m_GameObject?.Destroy();
        }
        m_listItem.Clear();
    }

    public void clear() => Clear();

    public LinkedList<ListViewItem> GetList() => m_listItem;

    /// <summary>The row that shows an entry, if one does.</summary>
    public SceneObject? GetItem(int index)
    {
        foreach (var row in m_listItem)
            if (row.m_Index == index) return row.m_GameObject;
        return null;
    }

    /// <summary>All rows that exist.</summary>
    public IEnumerable<T> Cells<T>() where T : Component
    {
        foreach (var row in m_listItem)
            if (row.m_GameObject?.Get<T>() is { } cell) yield return cell;
    }

    /// <inheritdoc cref="GetItem"/>
    public T? Cell<T>(int index) where T : Component => GetItem(index)?.Get<T>();

    /// <summary>How long the content is, along the way in which it scrolls.</summary>
    public float GetContentsSize() => LinesOfEntries * LineStep - (m_bHorizontal ? 0 : m_ItemPadding.Y);
}
