/*
 * Runs two passes, one of 20 days and one of 7, each kept as its last day and a moment of receipt
 * per day. PassOf builds a view of them from Info and the server's clock, by which the two
 * requests see whether gold is due. Receive then marks the day and tells the client. The command
 * begins a pass in the past and marks its earlier days the same way.
 */
namespace Vantor.PracticeServer;

/// <summary>Passes that bring gold on each of their days.</summary>
sealed partial class Player
{
    [Command("begins a pass that brings gold on each of 20 or 7 days; of a later day, all before it but the seventh had their gold")]
    public static void Pass(Player player, int days, int day = 1)
    {
        const int missed = 7, secondsOfDay = 24 * 60 * 60;
        if (days is not (GoldPass.Long or GoldPass.Week))
        {
            player.Hear("Passes last 20 or 7 days");
            return;
        }
        var kind = days == GoldPass.Long ? PaidGoods.DailyGold : PaidGoods.WeekOfGold;
        // Days that are over: day 10 gives 9, and 0 or less counts as day 1.
        var before = Math.Clamp(day, 1, days) - 1;
        player.BeginPass(days, before);
        player.Tell(new BuyGoldAnswer { Sort = (int)PaidSort.Pass, Value = player.LastDayOf(kind), DailyKind = kind });
        // For day 10 this marks indexes 0 to 8 without 6, the first as nine days ago, the last as
        // yesterday. A week never gets as far as the gap.
        for (var i = 0; i < before; i++)
            if (i != missed - 1) player.Receive(days, i, player.Server.Now - (before - i) * secondsOfDay);
    }

    GoldPass PassOf(int days) => GoldPass.Of(Info, days, DateTime.UnixEpoch.AddSeconds(Server.Now));

    int LastDayOf(string kind) => kind switch
    {
        PaidGoods.DailyGold => Info.mDayGoldBuyDate,
        PaidGoods.WeekOfGold => Info.mDayGoldBuyDate_7Days,
        _ => 0,
    };

    /// <param name="before">Days of it that are over.</param>
    void BeginPass(int days, int before = 0)
    {
        var pass = PassOf(days);
        // Marks of an earlier pass must not count for the new one.
        Array.Clear(pass.Received);
        (days == GoldPass.Long ? ref Info.mDayGoldBuyDate : ref Info.mDayGoldBuyDate_7Days) =
            GoldPass.LastDayFrom(pass.Today.AddDays(-before), days);
    }

    /// <summary>Hands out the gold of a day. Five days without a gap bring a thing as well.</summary>
    public void Handle(in DayGoldRequest _)
    {
        var (pass, gold) = (PassOf(GoldPass.Long), GoldPass.GoldPerDay(GoldPass.Long));
        if (!pass.CanReceive || !HasRoomFor(Info.mGoldMoney, gold)) return;
        var day = pass.DayOfToday - 1;
        // Room for the gold is certain by now; if the thing cannot be given, the day stays
        // unmarked and no gold is paid.
        if (pass.CompletesBlock && !Give(Items.New(GoldPass.BlockRewards[day / GoldPass.DaysOfBlock]))) return;
        AddGold(gold);
        Receive(GoldPass.Long, day, Server.Now);
    }

    public void Handle(in WeekGoldRequest _)
    {
        var (pass, gold) = (PassOf(GoldPass.Week), GoldPass.GoldPerDay(GoldPass.Week));
        if (!pass.CanReceive || !HasRoomFor(Info.mGoldMoney, gold)) return;
        AddGold(gold);
        Receive(GoldPass.Week, pass.DayOfToday - 1, Server.Now);
    }

    void Receive(int days, int day, int moment)
    {
        // PassOf makes its pass anew, so the mark lasts only if Received is the array kept in
        // Info. Days count from 0.
        PassOf(days).Received[day] = moment;
        if (days == GoldPass.Long) Tell(new DayGoldAnswer { Day = day, Value = moment });
        else Tell(new WeekGoldAnswer { Day = day, Value = moment });
    }
}
