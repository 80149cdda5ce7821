using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What the server sells. The list for gold is asked for when the one for silver is there, since both need the same lock.</summary>
public sealed partial class UIShop
{
    const int GoldPacks = 5;

    List<SHOP_SILVER_FACTOR> silverShopItemLists = [], goldShopItemLists = [];

    /// <summary>A request for a list that may have to wait: whoever hunts by himself drinks potions meanwhile.</summary>
    Func<bool>? question;

    /// <summary>The goods that the panels sell.</summary>
    public List<SHOP_GOLD_FACTOR> ListGoldShopItem { get; } = [];

    public List<SHOP_GOLD_FACTOR> ListEventShopItem { get; } = [];

    public int GetSilverShopItemCnt() => silverShopItemLists.Count;

    /// <summary>The goods in a place; an empty entry for one that does not exist.</summary>
    public SHOP_SILVER_FACTOR GetSilverShopItem(int index) => silverShopItemLists.ElementAtOrDefault(index);

    public int GetGoldShopItemCnt() => goldShopItemLists.Count;

    public SHOP_SILVER_FACTOR GetGoldShopItem(int index) => goldShopItemLists.ElementAtOrDefault(index);

    void Ask(Func<bool> forGoods)
    {
        question = forGoods;
        Step();
    }

    protected override void Step()
    {
        if (question?.Invoke() == true) question = null;
    }

    /// <summary>Takes the list for silver, which is ready when the player turns to its page. What the server repeats stands there once.</summary>
    public void UpdateShopSilverItemResetData(G_SHOP_SILVER_INFO shopSilverInfo)
    {
        silverShopItemLists = [.. silverShopItemLists.Concat(shopSilverInfo.mShopSilverInfo)
            .DistinctBy(static entry => (entry.mShopIndex, entry.mShopType, entry.mItemIndex))];
        goldShopItemLists = [.. Enumerable.Range(0, GoldPacks)
            .Select(static pack => new SHOP_SILVER_FACTOR { mShopIndex = pack, mItemIndex = GoldPack })];
        ShowFirstMenu();
        BuyInfo?.Onclick_ClosePopup();
        base.ActivateUI();
    }

    void Server_SilverInfo() => Ask(Network.T_DEMAND_SHOP_GOLD_INFO);

    void Server_GoldInfo(G_SHOP_GOLD_INFO info)
    {
        var isFirst = ListGoldShopItem.Count == 0;
        ListGoldShopItem.Clear();
        ListEventShopItem.Clear();
        foreach (ref readonly var entry in info.mShopGoldInfo.AsSpan())
        {
            if (entry.mItemIndex == 0 || CheckAddSkip(entry.mShopIndex)) continue;
            if (entry.mShopType is 3 or 4)
            {
                if (IsForTribe(entry.mShopIndex, CurrentAvatar.mTribe[0])) ListEventShopItem.Add(entry);
            }
            else if (CheckGuildSiegeFlagItem(entry.mItemIndex)) ListGoldShopItem.Add(entry);
        }
        if (isFirst && gold_shop is { Object.IsActive: true }) gold_shop.ActivateUI();           // somebody was there before its goods
        if (event_shop is { Object.IsActive: true }) event_shop.RefreshEventShopItem();
    }

    static bool CheckAddSkip(int shopIndex) => Tables.GET_CONTENTS_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_100001).mScales.Contains(shopIndex);

    /// <summary>Whether a box of costumes is for a tribe: there are nine, three for each.</summary>
    static bool IsForTribe(int shopIndex, int tribe) => shopIndex switch
    {
        >= 30018 and <= 30020 => tribe == shopIndex - 30017,
        >= 30021 and <= 30026 => tribe == (shopIndex - 30021) / 2 + 1,
        _ => true,
    };

    /// <summary>Whether a war standard is that of the character's people, which has its own.</summary>
    internal static bool CheckGuildSiegeFlagItem(int item) =>
        ItemNumber.PeopleOfStandard(item) is var people && (people == 0 || people == CurrentAvatar.GetTribe_Look());
}
