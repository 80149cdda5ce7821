using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Something that the guild's shop sells. What the next step brings lies under a cover, as does what is sold out for a while.</summary>
public sealed class UIGuildShopItem : UIShopSilverItem
{
    public SceneObject? BlockObj;

    /// <summary>The text on the cover.</summary>
    public Label? RequireGuildLevelLabel;

    public Label? CountLabel;

    /// <summary>The text that says how many come for the price.</summary>
    public Label? AmountLabel;

    public Sprite? CostIcon;

    int Index, ItemIndex, ShopType, BuyCostType, BuyDateType;
    Atlas? uiAtlas;

    /// <summary>The entry's own number, by which purchases are counted.</summary>
    public int mIndex { get; set; }

    static ref readonly G_GUILD_INFO Guild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    public void SetData(int index, int itemIndex, int shopType, int buyCostType, int buyDateType, Atlas? atlas)
    {
        (Index, ItemIndex, ShopType, BuyCostType, BuyDateType, uiAtlas) = (index, itemIndex, shopType, buyCostType, buyDateType, atlas);
        UpdateUI();
    }

    public void UpdateUI()
    {
        var step = Math.Min(Guild.mShopStep, GetMaxGuildStep());
        var isNext = ShopType == step + 1 && ShopType <= GetMaxGuildStep();
        Object.IsActive = ShopType == step || isNext;
        BlockObj?.IsActive = isNext;
        if (isNext) SET_LABEL_FIXCOLOR(RequireGuildLevelLabel, VynStringTable.Get(10635, ShopType));
        ShowPurchases();
        CostIcon?.SpriteName = SpriteOfCost(BuyCostType);
        ShowThing();
        LBType.SetActive(BlockObj is not { IsActive: true });            // the cover speaks in its place
    }

    /// <summary>Covers what is sold out for a while: what was bought lately decides, whatever the step.</summary>
    void ShowPurchases()
    {
        var (bought, limit, count) = (CurrentAvatar.mBuyCashItemInfo, GetDateLimitCount(mIndex), 0);
        for (var row = 0; row < bought.GetLength(0); row++)
        {
            if (mIndex == 0 || bought[row, 0] != mIndex) continue;
            var wait = SetRemainTime(bought[row, 1]);
            if (wait <= TimeSpan.Zero) bought[row, 2] = 0;
            count = bought[row, 2];
            var isSoldOut = limit - count < 1 && wait > TimeSpan.Zero;
            BlockObj?.IsActive = isSoldOut;
            if (isSoldOut) SET_LABEL_FIXCOLOR(RequireGuildLevelLabel, VynStringTable.Get(10348, TimeText(wait)));
            break;
        }
        SET_ACTIVE_GAMEOBJECT(BuyDateType != 0, CountLabel);
        SET_LABEL_FIXCOLOR(CountLabel, $"{count} / {limit}");
    }

    /// <summary>The time that is left, in parts.</summary>
    /// <returns>Days, hours, minutes and seconds, as far as there are any.</returns>
    static object[] TimeText(TimeSpan left) =>
    [
        left.Days > 0 ? VynStringTable.Get(10622, left.Days) + " " : "",
        left.Hours > 0 || left.Days > 0 ? VynStringTable.Get(10351, left.Hours) + " " : "",
        left.Minutes > 0 ? VynStringTable.Get(10624, left.Minutes) + " " : "",
        left.Seconds > 0 ? VynStringTable.Get(10347, left.Seconds) : "",
    ];

    void ShowThing()
    {
        var item = uiAtlas is null ? -1 : ItemIndex;
        setShopItemName(item);
        setShopItemSpr(uiAtlas, item);
        setShopItemTypeLabel(item);
        if (uiAtlas is not null)
        {
            var goods = Tables.GET_GUILD_SHOP_DATA(ItemIndex);
            setCostShopItemLabel(goods.mBuyCost);
            ShowAmount(AmountLabel, goods);
            setItemGradeSprColor(GetShopItemGradeColor_New(ItemIndex, ItemGradeSpr_Smoke));
        }
        setActiveItemGradeSpr(item);
    }

    public static void ShowAmount(Label? label, in GUILD_SHOP_DATA goods) =>
        SET_LABEL_FIXCOLOR(label, goods.mBuyCount > 1 ? $"{goods.mBuyCount}" : "");

    /// <summary>The number of the first entry with the thing; 0 when the shop does not have it.</summary>
    public static int GetmIndex(int itemindex) => Tables.GET_GUILD_SHOP_DATA(itemindex).mShopIndex;

    public static int GetDateLimitCount(int mIndex)
    {
        foreach (ref readonly var entry in Tables.mGUILDSHOP_DATA.Rows)
            if (entry.mShopIndex == mIndex) return entry.mBuyDateCount;
        return 0;
    }

    /// <param name="costType">As <see cref="GUILD_SHOP_DATA.mBuyCostType"/>.</param>
    public static string SpriteOfCost(int costType) => costType switch
    {
        GUILD_SHOP_DATA.PointsOfGuild => "UI_icon_contribution2",
        GUILD_SHOP_DATA.Gold => GoldCoin,
        _ => "UI_icon_contribution",
    };

    public override void OnClickShopItem_New()
    {
        if (BlockObj is { IsActive: true }) return;
        if (BuyCostType == GUILD_SHOP_DATA.PointsOfGuild && !Check_IsGuildMaster()) S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10636);
        else BroadCastMessenger<int, int, int, bool, Atlas>.Broadcast(BCMsgID.UI_GUILD_SHOP_CLICK_ITEM,
            Index, ItemIndex, Tables.GET_GUILD_SHOP_DATA(ItemIndex).mBuyCount, false, uiAtlas!);
    }
}
