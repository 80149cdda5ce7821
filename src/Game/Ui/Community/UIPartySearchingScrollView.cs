/*
 * Links the list to the panel that holds the parties: the list gets its count and the content of
 * its rows through two callbacks, and both read from that panel. Until Initialize has set the
 * panel, the count is 0.
 */
using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>The parties that a search has found.</summary>
public sealed class UIPartySearchingScrollView : Component
{
    public UIListView ListView = new() { E_UI_DetilType = E_UI_DETAIL_TYPE.E_PARTY };

    UINonePartyState? nonePartyPanel;

    public void Initialize(UINonePartyState uiNonePartyState)
    {
        nonePartyPanel = uiNonePartyState;
        (ListView.OnGetItemCount, ListView.OnUpdateItem) = (OnGetItemCount, OnUpdateItem);
        ListView.Init(0);
    }

    public void Reset() => ListView.Refresh(0);

    public int OnGetItemCount() => nonePartyPanel?.GetPartyInfoMaxCnt() ?? 0;

    public void OnUpdateItem(int index, SceneObject row)
    {
        // An index for which the panel has no party leaves the row as it was.
        if (ListView.E_UI_DetilType == E_UI_DETAIL_TYPE.E_PARTY && nonePartyPanel?.GetPartyInfo(index) is { } party)
            row.Get<UIPartySearchingItem>()?.Initialize(0, party);
    }
}
