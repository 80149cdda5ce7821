namespace Vantor.PracticeServer;

/// <summary>Passes that bring gold on each of their days.</summary>
sealed partial class Player
{
    const int DaysOfBlock = 5;

    [Command("begins a pass that brings gold on each of 20 or 7 days")]
    public static void Pass(Player player, int days)
    {
        if (days is not (GoldPass.Long or GoldPass.Week))
        {
            player.Hear("Passes last 20 or 7 days");
            return;
        }
        player.BeginPass(days);
        var kind = days == GoldPass.Long ? IAPManager.DailyGold : IAPManager.WeekOfGold;
        player.Tell(new BuyGoldAnswer { Sort = (int)PaidSort.Pass, Value = player.LastDayOf(kind), DailyKind = kind });
    }

    GoldPass PassOf(int days) => GoldPass.Of(Info, days, DateTime.UnixEpoch.AddSeconds(Server.Now));

    int LastDayOf(string kind) => kind switch
    {
        IAPManager.DailyGold => Info.mDayGoldBuyDate,
        IAPManager.WeekOfGold => Info.mDayGoldBuyDate_7Days,
        _ => 0,
    };

    void BeginPass(int days)
    {
        var pass = PassOf(days);
        Array.Clear(pass.Received);
        (days == GoldPass.Long ? ref Info.mDayGoldBuyDate : ref Info.mDayGoldBuyDate_7Days) = GoldPass.LastDayFrom(pass.Today, days);
    }

    /// <summary>Five days without a gap bring a thing as well.</summary>
    public void Handle(in DayGoldRequest _)
    {
        const int gold = 200;
        var pass = PassOf(GoldPass.Long);
        if (!pass.CanReceive) return;
        var (day, block) = (pass.DayOfToday - 1, (pass.DayOfToday - 1) / DaysOfBlock);
        var isLastOfBlock = pass.Days.AsSpan(block * DaysOfBlock, DaysOfBlock).Count(UIDayAttendance.State.CHECKED) == DaysOfBlock - 1;
        if (isLastOfBlock && !Give(Items.New(UIDayAttendance.BlockRewards[block]))) return;
        AddGold(gold);
        Tell(new DayGoldAnswer { Day = day, Value = pass.Received[day] = Server.Now });
    }

    public void Handle(in WeekGoldRequest _)
    {
        const int gold = 600;
        var pass = PassOf(GoldPass.Week);
        if (!pass.CanReceive) return;
        var day = pass.DayOfToday - 1;
        AddGold(gold);
        Tell(new WeekGoldAnswer { Day = day, Value = pass.Received[day] = Server.Now });
    }
}
