using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Whether something is sold to the character now: how often he may have it, whether his ticket still runs, how many are left.</summary>
public sealed partial class UIShopItem
{
    const int Tickets = 8, WeekTicket = 1129, LongTicket = 1114;     // the tab, and the things in it that bring gold every day
    const int Week = 7, DaysBetweenTickets = 11;

    public Label? Lb_BuyRemainTime, Lb_BuyRemainCount, Lb_LimitTimeItem, Lb_RemainCount;
    public SceneObject? Obj_ImpossibleBuy, SoldOutObj;

    bool isImpossibleBuy;

    void ShowWhetherItIsSold(UIShopScrollView_New.ShopItem_Info info)
    {
        SetImpossible(false);
        SET_ACTIVE_GAMEOBJECT(info.DateLimitType != 0, Lb_LimitTimeItem);
        SET_ACTIVE_GAMEOBJECT(false, Lb_RemainCount);
        if (info.DateLimitType != 0) ShowPurchasesLeft(info);
        else if (info is { ShopType: Tickets, ItemIndex: WeekTicket }) ShowWeekTicket(CurrentAvatar.mDayGoldBuyDate_7Days);
        else if (info is { ShopType: Tickets, ItemIndex: LongTicket }) ShowLongTicket(CurrentAvatar.mDayGoldBuyDate);
        if (Lb_RemainCount.Exists() && SoldOutObj is not null) ShowStock(info);
    }

    void SetImpossible(bool isImpossible)
    {
        isImpossibleBuy = isImpossible;
        Obj_ImpossibleBuy?.IsActive = isImpossible;
    }

    void Block(string until)
    {
        SetImpossible(true);
        SET_LABEL_FIXCOLOR(Lb_BuyRemainCount, VynStringTable.Get(10342));                            // not now
        SET_LABEL_FIXCOLOR(Lb_BuyRemainTime, until);
    }

    void ShowPurchasesLeft(UIShopScrollView_New.ShopItem_Info info)
    {
        var bought = PurchasesOf(info.ShopIndex);
        var left = info.DateLimitCount - (bought?.Count ?? 0);
        var wait = bought is null ? TimeSpan.Zero : SetRemainTime(bought.Value.Until);
        var isBlocked = left < 1 && wait > TimeSpan.Zero;
        SET_ACTIVE_GAMEOBJECT(info.DateLimitCount > 0, Lb_RemainCount);
        SET_LABEL_FIXCOLOR(Lb_RemainCount, isBlocked ? VynStringTable.Get(10342) : VynStringTable.Get(11149, left < 1 ? info.DateLimitCount : left));
        if (!isBlocked) return;
        var isMute = info.ShopIndex is 40001 or 40004 or 40007;
        var isSilent = isMute || info.ShopClassType == SHOP_CLASS_TYPE.EVENT_SHOP;
        Block(isSilent ? "" : VynStringTable.Get(10352,
            wait.Days >= 1 ? VynStringTable.Get(10622, wait.Days) + " " : "",
            wait.TotalHours >= 1 ? VynStringTable.Get(10351, wait.Hours) + " " : "",
            VynStringTable.Get(10624, wait.Minutes)));
        if (isMute) SET_LABEL_FIXCOLOR(Lb_BuyRemainCount, "");
    }

    /// <summary>Shows whether another ticket for a week can be had: on the last day, once its gold was received.</summary>
    void ShowWeekTicket(int lastDay)
    {
        var left = TimeSpan.Zero;
        if (IsImPossibleToBuyGoldPremiumTicket(lastDay, 0, ref left) || GetDayGoldAttendanceCount(Week) >= Week
            && AvailableDayGold(lastDay) && TodayGoldDoNotReceived(Week))
            Block(VynStringTable.Get(12011));
    }

    void ShowLongTicket(int lastDay)
    {
        var left = TimeSpan.Zero;
        if (IsImPossibleToBuyGoldPremiumTicket(lastDay, 0, ref left)) Block(VynStringTable.Get(11147));
        else if (IsImPossibleToBuyGoldPremiumTicket(lastDay, DaysBetweenTickets, ref left))
            Block(VynStringTable.Get(11148, left.Days, left.Hours, left.Minutes));
    }

    // The days of a ticket, which are counted where they are paid out.
    public bool AvailableDayGold(int buyDay) => UIMainMenu.AvailableDayGold(buyDay);

    public int GetDayGoldAttendanceCount(int totalDay) => UIMainMenu.GetDayGoldAttendanceCount(totalDay);

    public bool TodayGoldDoNotReceived(int goldDayType) => UIMainMenu.TodayGoldDoNotReceived(goldDayType);

    /// <summary>Shows how many there are for all, which is so only during events; then their number stands in the place of one's own.</summary>
    void ShowStock(UIShopScrollView_New.ShopItem_Info info)
    {
        var isCounted = info.ShopClassType == SHOP_CLASS_TYPE.EVENT_SHOP && Tables.GET_GOLD_SHOP_DATA(info.ShopIndex).mBuyLimitTime < 1;
        SoldOutObj?.IsActive = isCounted && info.RemainCount < 1;
        SET_ACTIVE_GAMEOBJECT(isCounted && info.RemainCount >= 1, Lb_RemainCount);
        if (isCounted) SET_LABEL_FIXCOLOR(Lb_RemainCount, VynStringTable.Get(11150, info.RemainCount));
    }
}
