/*
 * Shows a thing from the guild's shop with its price and sends the purchase. OpenBuyPopup keeps
 * the shop entry in goods, and OnClick_Buy and Held work from it, so the popup has to be opened
 * before a purchase. A request goes out only with a place in the bag and enough of the right
 * currency. It does not close the popup; UIGuildShopTab does that when the server reports success.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Buys something in the guild's shop, as many at once as the shop gives.</summary>
public sealed class UIGuildShopBuyPopup : Component
{
    const int GuildShop = 3;

    public Sprite? Sp_ItemIcon, Sp_GradeBG, CostDescIcon, CostIcon;
    /// <summary>The text that says how many come for the price.</summary>
    public Label? AmountLabel;

    public Label? Lb_ItemName, Lb_Price, Lb_CostTypeIcon, Lb_Description, Lb_TotalCount, Lb_TotalPrice;

    GUILD_SHOP_DATA goods;

    /// <summary>Asks whether to buy a thing. The first entry with it counts, here as for the server.</summary>
    public void OpenBuyPopup(int index, int itemIndex, Atlas? atlas)
    {
        goods = Tables.GET_GUILD_SHOP_DATA(itemIndex);
        Object.Show();
        SET_LABEL_FIXCOLOR(Lb_ItemName, $"{Tables.GET_NAME_WITH_ITEM_DATA(itemIndex)}({GetItemGradeLocalMessage(itemIndex)})");
        if (Sp_ItemIcon is not null && atlas is not null)
            ItemLook.ShowIcon(Sp_ItemIcon, atlas, Tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(itemIndex));
        UIGuildShopItem.ShowAmount(AmountLabel, goods);
        SET_LABEL(Lb_CostTypeIcon, GetItemTypeLocalMessage(itemIndex), Color.White);
        SET_LABEL(Lb_Price, Format.Text("{0:n0}", goods.mBuyCost), Color.White);
        SET_LABEL_FIXCOLOR(Lb_Description, S03_DATA_OBJECT.Named(goods.mDescription));
        Sp_GradeBG?.Color = GetShopItemGradeColor_New(itemIndex, Sp_GradeBG);
        foreach (var icon in (ReadOnlySpan<Sprite?>)[CostDescIcon, CostIcon]) icon?.SpriteName = UIGuildShopItem.SpriteOfCost(goods.mBuyCostType);
        // A purchase is one bundle: the count stays 1 and the total is the price once, even if
        // mBuyCount is 10.
        SET_LABEL_FIXCOLOR(Lb_TotalCount, "1");
        SET_LABEL_FIXCOLOR(Lb_TotalPrice, Format.Text("{0}", goods.mBuyCost));
    }

    public void OnClick_Buy()
    {
        // The slot found for this thing and amount is also the one sent with the request.
        var slot = Get_InventoryEmptySlotIndex(goods.mItemIndex, goods.mBuyCount);
        // At least 1 must be held, even for a price of 0: holding 0 is refused, since 0 < 1. At a
        // price of 50, holding 50 is enough.
        if (slot < 0) Global.SHOW_MESSAGE_1(10301);                                      // the bag is full
        else if (Held() < Math.Max(1, goods.mBuyCost)) Global.SHOW_MESSAGE_1(goods.mBuyCostType switch
        {
            GUILD_SHOP_DATA.Gold => VynStringTable.Get(10633),
            GUILD_SHOP_DATA.PointsOfGuild => VynStringTable.Get(10632),
            _ => VynStringTable.Get(10634),
        });
        else S02_NETWORK_OBJECT.Instance.T_SHOP_TO_INVENTORY(GuildShop, goods.mItemIndex, goods.mBuyCount, slot);
    }

    /// <summary>
    /// Gold and contribution are the player's own, while the guild's points lie in its record. Any
    /// other cost type falls to contribution, just as the messages in OnClick_Buy do.
    /// </summary>
    int Held() => goods.mBuyCostType switch
    {
        GUILD_SHOP_DATA.Gold => CurrentAvatar.mGoldMoney,
        GUILD_SHOP_DATA.PointsOfGuild => S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO.mScore[1],
        _ => CurrentAvatar.mContributionPoint,
    };

    public void OnClick_Close() => Object.Hide();
}
