namespace Vantor.Game;

/// <summary>What things cost in the gold shop. The stones that the character's tribe holds make most of them cheaper.</summary>
public static partial class UtilitySetting
{
    internal const int RealMoney = 1;                                // cost type without any discount

    /// <summary>The coins beside a price.</summary>
    internal const string GoldCoin = "UI_ICON_GOLD-COIN_40X40", SilverCoin = "UI_ICON_SILVER-COIN_40X40";

    public static int GetDisCountGoldShopItemPrice(SHOP_GOLD_FACTOR shopfactor) =>
        GetDisCountGoldShopItemPrice(shopfactor.mShopType, shopfactor.mGoldMoney, shopfactor.mPointType, shopfactor.mDiscountRate);

    /// <summary>The price that the player pays.</summary>
    /// <param name="discountRate">Percent. In the other tabs a thing without it has no discount at all.</param>
    public static int GetDisCountGoldShopItemPrice(int shoptype, int price, int costType, int discountRate) =>
        GetDisCountGoldShopItemPrice(shoptype, price, costType, discountRate, GetStoneBuffDisCountPer());

    /// <summary>The price to pay.</summary>
    /// <param name="ofStones">What the buyer's stones take off, as <see cref="GetStoneBuffDisCountPer()"/> says it.</param>
    public static int GetDisCountGoldShopItemPrice(int shoptype, int price, int costType, int discountRate, float ofStones)
    {
        if (costType == RealMoney || !IsCheaperWithStones(shoptype) && discountRate < 1) return price;
        var reduced = (100L - discountRate) * price / 100;
        return (int)Math.Clamp(reduced + (long)(reduced * ofStones), 1, int.MaxValue);
    }

    public static string GetDisCountGoldShopItemPriceName(int shoptype, int price, SHOP_ITEM_TYPE type) =>
        GetDisCountGoldShopItemPriceName(shoptype, price, type is SHOP_ITEM_TYPE.SILVER_ITEM or SHOP_ITEM_TYPE.GOLD_ITEM ? 0 : RealMoney);

    /// <summary>The price as it is given, and how much the stones took off it.</summary>
    public static string GetDisCountGoldShopItemPriceName(int shoptype, int price, int type)
    {
        var name = Format.Text("{0:n0}", price);
        var percent = Math.Abs(GetStoneBuffDisCountPer() * 100);
        return type != RealMoney && percent > 0 && IsCheaperWithStones(shoptype) ? VynStringTable.Get(10160, name, percent) : name;
    }

    /// <summary>How often the character bought something that can be had so many times in a while, and until when this counts.</summary>
    /// <returns>Null when it did not, or when that while is over.</returns>
    public static (int Until, int Count)? PurchasesOf(int shopIndex)
    {
        var bought = CurrentAvatar.mBuyCashItemInfo;
        for (var row = 0; row < bought.GetLength(0); row++)
            if (bought[row, 0] == shopIndex)
                return bought[row, 1] != 0 && SetRemainTime(bought[row, 1]) <= TimeSpan.Zero ? null : (bought[row, 1], bought[row, 2]);
        return null;
    }

    static bool IsCheaperWithStones(int shopType) => shopType is 1 or 2 or 5 or 6 or 7;
}
