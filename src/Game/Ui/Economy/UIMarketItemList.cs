/*
 * Turns the offers a search brought into sorted pages. When the result message arrives,
 * ServerR_SearchResult filters the list held by Network, sorts it, counts the pages and shows the
 * first. Filter and sort replace that shared list, so turning a page only draws another part of it
 * without asking the server. The same list can hold the player's own offers, and then neither a
 * result nor a page turn is handled here.
 */
using static Vantor.Game.UIMarketSearchFilter;

namespace Vantor.Game;

/// <summary>What a search has found, five offers to a page, ordered by what one piece costs.</summary>
public sealed class UIMarketItemList : Component
{
    const int ItemViewCount = 5;

    public SceneObject? Obj_Page;
    public Label? Lb_Page, Lb_EmptySearchList;
    public Sprite? Sp_PrevPagebutton, Sp_NextPagebutton;
    public UIMarketItem?[] ArrMarketItem = [];

    UIMarketBuyTab? _ownerTab;
    int currentPage = 1, currentTotalPage = 1, recvItemCount;
    SEARCH_SORT_TYPE SortType = SEARCH_SORT_TYPE.ORDERBY_GOLD;

    public void Init(UIMarketBuyTab owner) => _ownerTab = owner;

    protected override void Enabled() => Listen(BCMsgID.SERVER_R_MARKET_SEARCHRESULT, ServerR_SearchResult);

    /// <summary>Takes what a search has found. The answer to a question that the other tab has asked may come after this one was opened.</summary>
    public void ServerR_SearchResult()
    {
        if (Network.HoldsOwnOffers) return;
        // Without a filter at hand the last order stays in force.
        SortType = _ownerTab?.SearchFilter?.SelectSearchSortType ?? SortType;
        // Filtering precedes counting, so manuals that are dropped do not add pages.
        FilterSkillWeapon();
        SortMarketSearchList();
        // Offers with item index 0 are not counted. The page count is rounded up: 12 offers give
        // (12 + 4) / 5 = 3 pages, and none still give 1, so the label reads 1/1.
        recvItemCount = Network.ListMarketItemInfo.Count(static offer => offer.mItemFactor.mIndex != 0);
        (currentPage, currentTotalPage) = (1, Math.Max(1, (recvItemCount + ItemViewCount - 1) / ItemViewCount));
        SetPage(Network.ListMarketItemInfo);
    }

    /// <summary>Leaves the manuals for the chosen weapon, and those for everybody: the server finds those of a whole people.</summary>
    public void FilterSkillWeapon()
    {
        const int common = (int)SKILL_MARKET_SUBCLASS.SKILL_COMMON, any = 1;
        if (_ownerTab?.SearchFilter is not { SelectClassType: MARKET_CLASS_TYPE.SKILL, SelectSubClassType: not common } filter) return;
        // The second type counts within a people, the skill table across all of them. The switch
        // is worked out before the sum: second type 2 becomes 9 for MAGYO, 6 for SAPA and 3
        // otherwise.
        var weapon = filter.SelectSecondType + filter.SelectTribeType switch { TRIBE_TYPE.MAGYO => 7, TRIBE_TYPE.SAPA => 4, _ => 1 };
        // The test for everybody's manuals comes first, so the skill table is read only for the
        // others.
        Network.ListMarketItemInfo = Network.ListMarketItemInfo.FindAll(offer =>
            Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(offer.mItemFactor.mIndex) == any
            || Tables.mSKILL_INFO[Tables.GET_SKILLNUMBER_WITH_ITEM_DATA(offer.mItemFactor.mIndex)].mTribeInfo[1] == weapon);
    }

    /// <summary>Sorts the offers. Among equal ones the server's order stays. What costs nothing of the money that counts comes last.</summary>
    public void SortMarketSearchList()
    {
        var found = Network.ListMarketItemInfo;
        // False sorts before true, so the first key of the rising orders moves free offers to the
        // end: 0, 30, 10 become 10, 30, 0. The falling orders need no such key, since 0 is already
        // the lowest.
        Network.ListMarketItemInfo = SortType switch
        {
            SEARCH_SORT_TYPE.ORDERBY_SILVER => [.. found.OrderBy(static offer => offer.mSilverMoney == 0).ThenBy(SilverEach)],
            SEARCH_SORT_TYPE.ORDERBY_GOLD => [.. found.OrderBy(static offer => offer.mGoldMoney == 0).ThenBy(GoldEach)],
            SEARCH_SORT_TYPE.DESCENDING_SILVER => [.. found.OrderByDescending(SilverEach)],
            SEARCH_SORT_TYPE.DESCENDING_GOLD => [.. found.OrderByDescending(GoldEach)],
            _ => found,
        };
    }

    internal static int SilverEach(MARKET_ITEMINFO offer) => Each(offer.mSilverMoney, offer);

    internal static int GoldEach(MARKET_ITEMINFO offer) => Each(offer.mGoldMoney, offer);

    /// <summary>
    /// Whole division drops the rest, so 1000 and 996 for 12 pieces both count as 83 and rank as
    /// equal. An amount below 1 gives 0 instead of a division by zero.
    /// </summary>
    static int Each(int price, in MARKET_ITEMINFO offer) => offer.mItemFactor.mDuplication < 1 ? 0 : price / offer.mItemFactor.mDuplication;

    public void SetPage(List<MARKET_ITEMINFO> listinfo)
    {
        UtilitySetting.SET_ACTIVE_GAMEOBJECT(listinfo.Count == 0, Lb_EmptySearchList);
        for (var i = 0; i < ArrMarketItem.Length; i++)
        {
            if (ArrMarketItem[i] is not { } cell) continue;
            // Pages count from 1 and places from 0: the second cell of page 3 shows place (3 - 1)
            // * 5 + 1 = 11.
            var place = (currentPage - 1) * ItemViewCount + i;
            // Cells past the end of the list are hidden, as on a last page that is not full.
            cell.Object.IsActive = place < listinfo.Count;
            if (place >= listinfo.Count) continue;
            cell.SetItem(listinfo[place], Tables.GetItemAtlas(listinfo[place].mItemFactor.mIndex));
            // SetItem has written the remaining time, but a search result does not show it.
            UtilitySetting.SET_ACTIVE_GAMEOBJECT(false, cell.Lb_RemainTime);
        }
        SetPageLabelButton();
    }

    public void SetPageLabelButton()
    {
        Obj_Page?.Show();
        UtilitySetting.SET_LABEL_FIXCOLOR(Lb_Page, $"{currentPage}/{currentTotalPage}");
        // Only the colour changes at the first and last page; the refusal to turn further is in
        // TurnTo.
        Sp_PrevPagebutton?.Color = Shade(isLast: currentPage == 1);
        Sp_NextPagebutton?.Color = Shade(isLast: currentPage == currentTotalPage);
    }

    static Color Shade(bool isLast) => isLast ? Color.White.WithAlpha(0.5f) : Color.White;

    public void OnClickPrevPage() => TurnTo(currentPage - 1);

    public void OnClickNextPage() => TurnTo(currentPage + 1);

    void TurnTo(int page)
    {
        // While the shared list holds the player's own offers, a redraw would show them here as
        // things to buy.
        if (page < 1 || page > currentTotalPage || Network.HoldsOwnOffers) return;
        currentPage = page;
        SetPage(Network.ListMarketItemInfo);
    }
}
