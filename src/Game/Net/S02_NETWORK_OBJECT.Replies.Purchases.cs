/*
 * Stores what the shop answers bring in CurrentAvatar or the global record, then announces it to
 * the screens. R_BUY_GOLD_MONEY_OK closes a paid purchase: it works out which article was meant,
 * applies the effect of its sort and ends with a popup. BeginDailyGold empties the list of
 * collected days that R_DAY_GOLD_OK and R_DAY_GOLD_7DAYS_OK later fill day by day.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The shops' lists, what was bought for real money, coupons, and the gold of each day.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    partial void R_SHOP_GOLD_INFO_OK(in ShopGoldAnswer message)
    {
        if (message.Result == 0) Announce(BCMsgID.SERVER_R_SHOP_GOLDINFO_SUCCESS, message.Shop);
    }

    partial void R_SHOP_SILVER_INFO_OK(in ShopSilverAnswer message)
    {
        if (message.Result != 0) return;
        var shop = message.Shop;
        // The reset data goes to the shop before the announcement, which itself carries nothing.
        Tell(() => UIController.Screen<UIShop>()?.UpdateShopSilverItemResetData(shop));
        Announce(BCMsgID.SERVER_R_SHOP_SILVERINFO_SUCCESS);
    }

    /// <summary>Takes the answer to whatever was paid for, whose popup ends the purchase.</summary>
    partial void R_BUY_GOLD_MONEY_OK(in BuyGoldAnswer message)
    {
        const int gold = 1, dungeonTime = 2, dungeonDays = 3, dailyGold = 4, refused = 10;
        var (sort, result, value) = (message.Sort, message.ResultType, message.Value);
        // Called for every result, refusals included, but only result 0 counts as received. When
        // it names no product, the daily kind is looked up instead, and failing that the article
        // remembered by IAPManager.
        var product = S01_GLOBAL_OBJECT.Instance.PurchaseAnswered(isReceived: result == 0);
        // The purchase may have begun in an earlier run.
        var article = PaidGoods.Find(product ?? message.DailyKind)?.ShopIndex ?? IAPManager.Instance.CurrBuyItemShopIndex;
        if (article == -1) Log.Info("IAPManager.Instance.CurrBuyItemShopIndex == -1 ");
        // Every result but 10 gets in here, so the cases that store a date test for 0 themselves.
        if (result != refused)
            switch (sort)
            {
                case gold: MarkAsBought(article); break;
                case dungeonTime: Announce(BCMsgID.SERVER_R_SHOP_DUNGEON_TIME_BUY_SUCCESS); break;
                case dungeonDays:
                    if (result == 0) CurrentAvatar.mPremiumDungeonDate = value;
                    Announce(BCMsgID.SERVER_R_SHOP_DUNGEON_DAY_BUY_SUCCESS);
                    break;
                case dailyGold when result == 0: BeginDailyGold(message.DailyKind, value); break;
            }
        // Reached for every result, refused ones too, since this popup ends the purchase.
        Tell(() => UIController.Instance?.SetActiveGoldBuyConfirmResultPopup(result, sort, article));
    }

    /// <summary>Marks a package as bought, as the first purchase of each brings more.</summary>
    static void MarkAsBought(int article)
    {
        // IndexOf gives -1 for an article that is not a first-purchase package, and nothing is
        // marked. Otherwise the position is also the index into mFirstBuyGold: an article third in
        // the list sets place 2, so both must keep the same order.
        if (PaidGoods.FirstPurchases.IndexOf(article) is not (>= 0 and var package)) return;
        S01_GLOBAL_OBJECT.Instance.mFirstBuyGold[package] = 1;
        Tell(static () => UIController.Screen<UIShop>()?.RefreshPAYItemState());
    }

    static void BeginDailyGold(string kind, int date)
    {
        ref var own = ref CurrentAvatar;
        if (kind == PaidGoods.DailyGold)
        {
            own.mDayGoldBuyDate = date;
            // A new purchase starts with no day collected, so marks left from the one before must
            // go.
            Array.Clear(own.mDayGoldAddDate);
            Announce(BCMsgID.SERVER_R_SHOP_DAYGOLD_BUY_SUCCESS);
        }
        else if (kind == PaidGoods.WeekOfGold)
        {
            own.mDayGoldBuyDate_7Days = date;
            Array.Clear(own.mDayGoldAddDate_7Days);
            Announce(BCMsgID.SERVER_R_SHOP_DAYGOLD_7_BUY_SUCCESS);
        }
    }

    partial void R_BUY_CASH_ITEM_INFO(in BuyCashItemMessage message)
    {
        var bought = CurrentAvatar.mBuyCashItemInfo;
        var row = Within(bought, message.Row);
        (bought[row, 0], bought[row, 1], bought[row, 2]) = (message.ShopIndex, message.Value, message.Count);
        Announce(BCMsgID.SERVER_R_SHOP_GOLD_ITEM_BUY_SUCCESS);
    }

    partial void R_COUPON_OK(in CouponAnswer message)
    {
        const int firstText = 10297;
        // Results 0 to 4 map onto texts 10297 to 10301, so 3 shows 10300. Any other result shows
        // nothing.
        if (message.Result is >= 0 and <= 4) ShowInWhite(firstText + message.Result);
    }

    partial void R_DAY_GOLD_OK(in DayGoldAnswer message)
    {
        var days = CurrentAvatar.mDayGoldAddDate;
        if (message.Result == 0) days[Within(days, message.Day)] = message.Value;
        // Announced after a failure too, with the list then unchanged.
        Announce(BCMsgID.SERVER_R_SHOP_DAYGOLD_CHECK_SUCCESS);
    }

    partial void R_DAY_GOLD_7DAYS_OK(in WeekGoldAnswer message)
    {
        var days = CurrentAvatar.mDayGoldAddDate_7Days;
        if (message.Result == 0) days[Within(days, message.Day)] = message.Value;
        Announce(BCMsgID.SERVER_R_SHOP_DAYGOLD_7_CHECK_SUCCESS);
    }
}
