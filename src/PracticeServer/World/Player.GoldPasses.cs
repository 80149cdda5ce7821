namespace Vantor.PracticeServer;

/// <summary>Passes that bring gold on each of their days.</summary>
sealed partial class Player
{
    const int DaysOfBlock = 5;

    [Command("begins a pass that brings gold on each of 20 or 7 days; of a later day, all before it but the seventh had their gold")]
    public static void Pass(Player player, int days, int day = 1)
    {
        const int missed = 7, secondsOfDay = 24 * 60 * 60;
        if (days is not (GoldPass.Long or GoldPass.Week))
        {
            player.Hear("Passes last 20 or 7 days");
            return;
        }
        var kind = days == GoldPass.Long ? IAPManager.DailyGold : IAPManager.WeekOfGold;
        var before = Math.Clamp(day, 1, days) - 1;
        player.BeginPass(days, before);
        player.Tell(new BuyGoldAnswer { Sort = (int)PaidSort.Pass, Value = player.LastDayOf(kind), DailyKind = kind });
        for (var i = 0; i < before; i++)
            if (i != missed - 1) player.Receive(days, i, player.Server.Now - (before - i) * secondsOfDay);
    }

    GoldPass PassOf(int days) => GoldPass.Of(Info, days, DateTime.UnixEpoch.AddSeconds(Server.Now));

    int LastDayOf(string kind) => kind switch
    {
        IAPManager.DailyGold => Info.mDayGoldBuyDate,
        IAPManager.WeekOfGold => Info.mDayGoldBuyDate_7Days,
        _ => 0,
    };

    /// <param name="before">Days of it that are over.</param>
    void BeginPass(int days, int before = 0)
    {
        var pass = PassOf(days);
        Array.Clear(pass.Received);
        (days == GoldPass.Long ? ref Info.mDayGoldBuyDate : ref Info.mDayGoldBuyDate_7Days) =
            GoldPass.LastDayFrom(pass.Today.AddDays(-before), days);
    }

    /// <summary>Five days without a gap bring a thing as well.</summary>
    public void Handle(in DayGoldRequest _)
    {
        const int gold = 200;
        var pass = PassOf(GoldPass.Long);
        if (!pass.CanReceive || !HasRoomFor(Info.mGoldMoney, gold)) return;
        var (day, block) = (pass.DayOfToday - 1, (pass.DayOfToday - 1) / DaysOfBlock);
        var isLastOfBlock = pass.Days.AsSpan(block * DaysOfBlock, DaysOfBlock).Count(UIDayAttendance.State.CHECKED) == DaysOfBlock - 1;
        if (isLastOfBlock && !Give(Items.New(UIDayAttendance.BlockRewards[block]))) return;
        AddGold(gold);
        Receive(GoldPass.Long, day, Server.Now);
    }

    public void Handle(in WeekGoldRequest _)
    {
        const int gold = 600;
        var pass = PassOf(GoldPass.Week);
        if (!pass.CanReceive || !HasRoomFor(Info.mGoldMoney, gold)) return;
        AddGold(gold);
        Receive(GoldPass.Week, pass.DayOfToday - 1, Server.Now);
    }

    void Receive(int days, int day, int moment)
    {
        PassOf(days).Received[day] = moment;
        if (days == GoldPass.Long) Tell(new DayGoldAnswer { Day = day, Value = moment });
        else Tell(new WeekGoldAnswer { Day = day, Value = moment });
    }
}
