namespace Vantor.PracticeServer;

/// <summary>What is sold for silver, in castles and for points: plain equipment, potions and tools, dresses, rewards.</summary>
static partial class Shops
{
    const int HighestLevel = 112, BestGrade = 2;     // noble things must be won

    /// <summary>The type of entries that stand with the odds and ends, whatever they are.</summary>
    const int Odds = 6;

    // Odds and ends: scrolls of return and revival, the vagabond's writ, talismans, whetstones, awls, the jeweller's hammer; then pills; an egg, and
    // plain gear for what hatches; at last recipes to begin with.
    static readonly int[] odds =
    [
        1030, 1036, 1037, 1054, 101, 1038, 1039, 1019, 1020, 1021, 1048, 1052, 2060, 1145,
        1028, 1029, 1046, 1047, 1104, 1118, 1119, 1120, 1121, 1123, 1124, 1125, 1126, 1130, 1131, 1148, 1149, 1150, 1151, 1152, 1153,
        2501, 3501, 3601, 3701,
        1601, 1604, 1610, 1611,
    ];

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

    static bool SellsForSilver(int item)
    {
        ref readonly var data = ref Tables.mITEM_INFO[item];
        if (data.mBuyCost <= 0) return false;
        return odds.Contains(item) || data.mPotionType[0] is >= 1 and <= 4
            || data.mLevel <= HighestLevel && data.mTypeInfo is [<= BestGrade, 9 or 10 or 12 or >= 13 and <= 21];
    }

    public static Offer ForSilver(int item, int count) =>
        SellsForSilver(item)
            ? new(item, count, (int)Math.Min((long)Tables.GET_BUY_COST_WITH_ITEM_DATA(item) * count, int.MaxValue), Purse.Silver) : default;

    /// <summary>An offer of the level event, for those who have come so far.</summary>
    public static Offer ForPoints(int entry, in G_AVATAR_INFO buyer)
    {
        const int other = 2;                         // sort that every tribe gets
        ref readonly var reward = ref Tables.mLEVEL_EVENT_INFO[entry];
        if (buyer.mLevel < reward.mLevel || reward.mSort != other && reward.mType != 0 && reward.mType != buyer.mTribe[0]) return default;
        return new(reward.mItemIndex, Math.Max(1, reward.mBuyCount), reward.mBuyCost, Purse.EventPoints) { Improve = reward.mItemImprove };
    }

    /// <summary>An offer of a castle's shop. Dresses are for the buyer's own people and rank.</summary>
    public static Offer InCastle(int entry, in G_AVATAR_INFO buyer)
    {
        const int paidWithSilver = 2;
        ref readonly var goods = ref Tables.mSHOP_CASTLE_DATA[entry];
        var masters = 2 * buyer.mTribe[0] + 1;
        if (UtilitySetting.IsCastleShopClothes(goods.mShopType)
            && goods.mShopType != (buyer.mGuildMemberRole == GuildRole.Master ? masters : masters + 1))
            return default;
        return new(goods.mItemIndex, goods.mBuyCount, goods.mBuyCost,
            goods.mPointType == paidWithSilver ? Purse.Silver : Purse.Gold) { Limit = goods.mBuyDateCount };
    }

    /// <summary>
    /// An offer of the guild's shop on its present step. The first entry with the thing names the price; points of the guild are its master's to
    /// spend.
    /// </summary>
    public static Offer InGuild(int item, Guild guild, string buyer)
    {
        var step = Math.Min(guild.Info.mShopStep, UtilitySetting.GetMaxGuildStep());
        var entry = Tables.GET_GUILD_SHOP_DATA(item);
        if (!Tables.mGUILDSHOP_DATA.Rows.ToArray().Any(one => one.mItemIndex == item && one.mShopType == step)) return default;
        var purse = entry.mBuyCostType switch { GUILD_SHOP_DATA.PointsOfGuild => Purse.GuildPoints, GUILD_SHOP_DATA.Gold => Purse.Gold,
            _ => Purse.Merits };
        if (purse == Purse.GuildPoints && buyer != guild.Info.mMaster) return default;
        return new(item, entry.mBuyCount, entry.mBuyCost, purse) { Entry = entry.mShopIndex,
            Limit = entry.mBuyDateType == 0 ? 0 : entry.mBuyDateCount };
    }
}
