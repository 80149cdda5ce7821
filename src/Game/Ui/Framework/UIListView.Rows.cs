using System.Globalization;

namespace Vantor.Game;

/// <summary>
/// Which row shows what, and where. The place of an entry follows from its number alone. "Along" is the way in which the
/// list scrolls, from its beginning on: to the right or downwards.
/// </summary>
public sealed partial class UIListView
{
    int Lines => m_bHorizontal ? m_columnCount : m_rowCount;

    float GridLength => Lines * LineStep;

    /// <summary>The entry in the first row.</summary>
    int First => m_listItem.First?.Value.m_Index ?? 0;

    /// <summary>Where the content begins and ends.</summary>
    float Start => m_bHorizontal ? m_InitBound + m_ItemPadding.X : -m_InitBound;

    float End => Start + LinesOfEntries * LineStep - (m_bHorizontal ? m_ItemPadding.X : m_ItemPadding.Y);

    int LinesOfEntries => LineLength == 0 ? 0 : (Count + LineLength - 1) / LineLength;

    /// <summary>The middle of what is seen.</summary>
    float Center => m_Panel is null ? 0 : m_bHorizontal ? m_Panel.FinalClipRegion.X : -m_Panel.FinalClipRegion.Y;

    /// <summary>The middle of an entry's line.</summary>
    float Along(int index) => (m_bHorizontal ? m_InitPosition.X : -m_InitPosition.Y) + index / LineLength * LineStep;

    Vector3 PlaceOf(int index)
    {
        var (line, place) = Math.DivRem(index, LineLength);
        var (column, row) = m_bHorizontal ? (line, place) : (place, line);
        return m_Origin + new Vector3(column * m_TotalItemSize.X, -row * m_TotalItemSize.Y, 0);
    }

    Bounds WholeContent() => LinesOfEntries == 0 ? Bounds.Empty
        : m_bHorizontal ? new(new(Start, 0, 0), new(End, 0, 0)) : new(new(0, -End, 0), new(0, -Start, 0));

    /// <summary>Called on each movement of the view.</summary>
    void OnMove(Panel panel)
    {
        Update();
        UpdateScrollBars();
    }

    /// <summary>
    /// Moves lines that left the view to its other end. Behind the last entry there is nothing to show, so the rows wait
    /// there.
    /// </summary>
    public void Update()
    {
        if (m_listItem.Count == 0) return;
        var (count, center) = (Count, Center);
        if (MathF.Abs(Along(First) + GridLength / 2 - center) > 2 * GridLength)
        {
            AnchorAround(center);
            return;
        }
        while (Along(First) - center < -GridLength / 2 && First + m_MaxItemCount < count)
            for (var i = 0; i < LineLength; i++) Turn(m_listItem.First!, m_MaxItemCount, count);
        while (Along(First) + GridLength - LineStep - center > GridLength / 2 && First > 0)
            for (var i = 0; i < LineLength; i++) Turn(m_listItem.Last!, -m_MaxItemCount, count);
    }

    /// <summary>Brings a row from one end of the grid to the other.</summary>
    void Turn(LinkedListNode<ListViewItem> row, int by, int count)
    {
        m_listItem.Remove(row);
        if (by > 0) m_listItem.AddLast(row);
        else m_listItem.AddFirst(row);
        Show(row.Value, row.Value.m_Index + by, count);
    }

    /// <summary>Puts the grid where the view is, as far as there are entries.</summary>
    void AnchorAround(float center)
    {
        var line = (int)MathF.Round((center - Along(0)) / LineStep) - Lines / 2;
        Anchor(Math.Clamp(line, 0, Math.Max(LinesOfEntries - Lines, 0)));
    }

    void Anchor(int firstLine)
    {
        var (index, count) = (firstLine * LineLength, Count);
        foreach (var row in m_listItem) Show(row, index++, count);
    }

    /// <summary>Shows a row, and then fills it, so that its components are ready.</summary>
    void Show(ListViewItem row, int index, int count)
    {
        if (row.m_GameObject is not { } shown) return;
        if (row.m_Index != index)
        {
            row.m_Index = index;
            shown.Name = index.ToString(CultureInfo.InvariantCulture);
            shown.LocalPosition = PlaceOf(index);
        }
        shown.IsActive = index < count;
        if (index < count) OnUpdateItem?.Invoke(index, shown);
    }
}
