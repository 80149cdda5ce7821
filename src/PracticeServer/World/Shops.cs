namespace Vantor.PracticeServer;

/// <summary>What is sold: plain equipment, potions and tools for silver, packages and boxes for gold.</summary>
static class Shops
{
    /// <summary>What a price buys.</summary>
    public readonly record struct Offer(int Item, int Count, int Price);

    const int HighestLevel = 112, BestGrade = 2;     // noble things must be won

    /// <summary>Entries of this type stand with the odds and ends, whatever they are.</summary>
    const int Odds = 6;

    const int PaidWithGold = 2;

    // Scrolls of return and revival, talismans, whetstones, awls, the jeweller's hammer
    static readonly int[] odds = [1030, 1036, 1037, 1038, 1134, 1019, 1020, 1021, 1048, 1052, 2060, 1145];

    /// <summary>What the table of prices does not say: which thing an entry is.</summary>
    static readonly Dictionary<int, int> goods = new()
    {
        [101] = 2001, [102] = 2002, [103] = 2028, [201] = 2021, [202] = 2022, [203] = 2023, [204] = 2024, [205] = 2025, [206] = 2026,
        [301] = 2031, [302] = 2038, [303] = 2039, [304] = 2040, [305] = 2027, [306] = 2030, [801] = 1514, [802] = 1518, [803] = 1547, [804] = 1548,
    };

    static S03_DATA_OBJECT Tables => S03_DATA_OBJECT.Instance;

    public static G_SHOP_SILVER_INFO Silver
    {
        get
        {
            var shop = new G_SHOP_SILVER_INFO();
            shop.Initialize();
            var entries = shop.mShopSilverInfo!;
            var place = 0;
            foreach (ref readonly var item in Tables.mITEM_INFO.Rows)
                if (SellsForSilver(item.mIndex) && place < entries.Length)
                    entries[place] = new() { mShopIndex = ++place, mShopType = odds.Contains(item.mIndex) ? Odds : 1, mItemIndex = item.mIndex };
            return shop;
        }
    }

    public static bool SellsForSilver(int item)
    {
        ref readonly var data = ref Tables.mITEM_INFO[item];
        if (data.mBuyCost <= 0) return false;
        return odds.Contains(item) || data.mPotionType[0] is >= 1 and <= 4
            || data.mLevel <= HighestLevel && data.mTypeInfo is [<= BestGrade, 9 or 10 or 12 or >= 13 and <= 21];
    }

    public static G_SHOP_GOLD_INFO Gold
    {
        get
        {
            var shop = new G_SHOP_GOLD_INFO();
            shop.Initialize();
            var entries = shop.mShopGoldInfo!;
            var place = 0;
            foreach (ref readonly var entry in Tables.mGOLDSHOP_DATA.Rows)
            {
                if (!goods.TryGetValue(entry.mShopItemIndex, out var item)) continue;
                ref var shown = ref entries[place++];
                (shown.mShopIndex, shown.mShopType, shown.mPointType, shown.mDiscountRate) = (entry.mShopItemIndex, entry.mShopType, PaidWithGold, entry.mDiscountRate);
                (shown.mName, shown.m2DDataNumber) = (Tables.mITEM_INFO[item].mName, Tables.mITEM_INFO[item].m2DDataNumber);
                (shown.mItemIndex, shown.mItemDuplication, shown.mGoldMoney) = (item, 1, entry.mBuyCost);
                (shown.mRemainNum, shown.mNewSymbol) = (Items.LargestStack, entry.mNewSymbol);
            }
            return shop;
        }
    }

    public static Offer ForGold(int entry) => goods.TryGetValue(entry, out var item)
        ? new(item, 1, UtilitySetting.GetDisCountGoldShopItemPrice(Tables.mGOLDSHOP_DATA[entry].mShopType, Tables.mGOLDSHOP_DATA[entry].mBuyCost, PaidWithGold, Tables.mGOLDSHOP_DATA[entry].mDiscountRate))
        : default;

    /// <summary>The rewards of the level event.</summary>
    public static Offer ForPoints(int entry) =>
        Tables.mLEVEL_EVENT_INFO.Has(entry) && Tables.mLEVEL_EVENT_INFO[entry] is var reward ? new(reward.mItemIndex, Math.Max(1, reward.mBuyCount), reward.mBuyCost) : default;
}
