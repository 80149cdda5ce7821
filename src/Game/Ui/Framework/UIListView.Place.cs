namespace Vantor.Game;

/// <summary>Which part of the list is seen: after the data changed, and when the screen wants to show an entry.</summary>
public sealed partial class UIListView
{
    const float Strength = 8;

    /// <summary>Units of the view without its soft edges.</summary>
    float ViewLength => m_Panel is null ? 0
        : m_bHorizontal ? m_Panel.ClipRegion.Z - 2 * m_Panel.ClipSoftness.X : m_Panel.ClipRegion.W - 2 * m_Panel.ClipSoftness.Y;

    bool IsLongerThanView => GetContentsSize() >= ViewLength;

    /// <summary>Fills all rows again, after the data changed. A view behind the new end comes back to it.</summary>
    /// <param name="type">Means nothing.</param>
    public void Refresh(int type)
    {
        if (m_listItem.Count == 0) return;
        m_ScrollView?.InvalidateBounds();
        if (First >= Math.Max(Count, 1))
        {
            MoveView(Held(Center) - Center, isSudden: true);         // nothing is left in sight that could glide
            AnchorAround(Center);
        }
        else
        {
            Anchor(First / LineLength);
            ReturnToList();
        }
        ShowExtent();
    }

    /// <summary>Brings the view back to the list, unless a finger holds it.</summary>
    void ReturnToList()
    {
        var way = Held(Center) - Center;
        if (way != 0 && scrollingType != 1 && m_ScrollView is not { IsHeld: true }) MoveView(way, isSudden: false);
    }

    /// <summary>The nearest middle at which the view shows nothing but the list. A short list stands at its beginning.</summary>
    float Held(float center) => MathF.Max(MathF.Min(center, End - ViewLength / 2), Start + ViewLength / 2);

    /// <summary>Moves the view along the list. The content moves, so it goes the other way.</summary>
    void MoveView(float along, bool isSudden)
    {
        if (m_ItemList is null) return;
        var place = m_ItemList.LocalPosition - Way(along) * m_ItemList.LocalScale;
        if (isSudden) SpringMover.ForceSet(m_ItemList, place);
        else SpringMover.Begin(m_ItemList, place, Strength);
    }

    Vector3 Way(float along) => m_bHorizontal ? new(along, 0, 0) : new(0, -along, 0);

    /// <summary>Glides until an entry is seen, in the middle if there is enough list around it.</summary>
    public void SetFocus(int index)
    {
        if (index < Count) MoveView(WayTo(index), isSudden: false);
    }

    /// <summary>Shows an entry at once, in the middle if there is enough list around it. Beyond the end there is the last entry.</summary>
    public void SetFocusWithoutSpring(int index) => MoveView(WayTo(index), isSudden: true);

    /// <summary>Glides until an entry is seen, unless all entries are seen anyway.</summary>
    public void SetFocusLeft(int index)
    {
        if (IsLongerThanView) SetFocus(index);
    }

    /// <summary>How far the middle of the view must move to bring an entry into it.</summary>
    public Vector3 GetMovePosForSetFocus(int index) => Way(WayTo(index));

    float WayTo(int index) => LineLength == 0 ? 0 : Held(Start + Math.Min(index, Count - 1) / LineLength * LineStep) - Center;

    /// <summary>Glides to the place where the layout put the view.</summary>
    public void Reset_Test()
    {
        if (m_ItemList is not null) SpringMover.Begin(m_ItemList, Vector3.Zero, strength: 11);
    }

    public void PanelReset_Test()
    {
        if (m_ItemList is not null) SpringMover.ForceSet(m_ItemList, Vector3.Zero);
    }

    /// <summary>Lets the view scroll if the list is longer, and shows the text for an empty one.</summary>
    void ShowExtent()
    {
        m_ScrollView?.IsEnabled = IsLongerThanView;
        EmptyList?.Object.IsActive = Count == 0;
        UpdateScrollBars();
    }

    /// <summary>Moves the bar. What is out of sight on either side shortens it.</summary>
    void UpdateScrollBars()
    {
        if (m_Scrollbar is null || GetContentsSize() is var content && content <= 0) return;
        var before = Center - ViewLength / 2 - Start;
        var behind = content - before - ViewLength;
        (before, behind) = IsLongerThanView ? (Math.Clamp(before / content, 0, 1), Math.Clamp(behind / content, 0, 1)) : (0, 0);
        m_Scrollbar.BarSize = 1 - before - behind;
        m_Scrollbar.Value = before + behind > 0.001f ? before / (before + behind) : 0;
    }
}
