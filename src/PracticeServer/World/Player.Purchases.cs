namespace Vantor.PracticeServer;

/// <summary>Hands out what the store was paid for.</summary>
sealed partial class Player
{
    /// <summary>
    /// Hands out what was paid for. Each payment counts once. The client asks until it hears that the player has everything, so the second answer is
    /// as good as the first; and it hears so only when the world will know of it after a crash.
    /// </summary>
    public void Handle(in BuyGoldRequest request)
    {
        const int received = 0, noRoom = 1, unconfirmed = 10;
        if (request.Token == "" || PaidGoods.Find(request.Product) is not { } article) return;
        var isNew = !Market.IsPaidOut(request.Token);
        var isReceived = !isNew || HandOut(article);
        if (isReceived) Market.PayOut(request.Token);
        Tell(new BuyGoldAnswer
        {
            Sort = (int)SortOf(article),
            ResultType = !isReceived ? noRoom : Server.Keep() ? received : unconfirmed,
            Value = SortOf(article) == PaidSort.Days ? Info.mPremiumDungeonDate : LastDayOf(article.Id),
            DailyKind = isNew && isReceived ? article.Id : "",               // another one would begin the pass anew
        });
    }

    /// <summary>Sorts of what is sold for money, as the client tells them apart.</summary>
    enum PaidSort { Gold = 1, Minutes, Days, Pass, Thing }

    static PaidSort SortOf(PaidGoods.Article article) => article.ShopIndex switch
    {
        _ when article.IsGold => PaidSort.Gold,
        >= 10006 and <= 10008 => PaidSort.Minutes,
        >= 10009 and <= 10011 => PaidSort.Days,
        10012 or 10021 => PaidSort.Pass,
        _ => PaidSort.Thing,
    };

    /// <returns>Whether there was room for all of it. If not, the purchase waits.</returns>
    bool HandOut(PaidGoods.Article article)
    {
        const int day = 24 * 60 * 60;
        var amount = article.Amount;
        switch (SortOf(article))
        {
            case PaidSort.Gold:
                if (Info.mGoldMoney > S01_GLOBAL_OBJECT.MAX_INTEGER_NUMBER - amount) return false;
                AddGold(amount);
                if (PaidGoods.FirstPurchases.IndexOf(article.ShopIndex) is >= 0 and var pack) FirstPurchase(pack) = 1;
                return true;
            case PaidSort.Minutes:
                Tell(new PremiumDungeonTimeMessage { Time = Info.mPremiumDungeonTime += amount });
                return true;
            case PaidSort.Days:
                Info.mPremiumDungeonDate = Math.Max(Info.mPremiumDungeonDate, Server.Now) + amount * day;
                return true;
            case PaidSort.Pass:
                if (PassOf(amount) is { IsRunning: true } pass && (pass.CanReceive || pass.DayOfToday < amount)) return false;
                BeginPass(amount);
                return true;
            default:
                if (Shops.PaidThing(article.ShopIndex) is not { } thing || !Give(thing)) return false;
                Market.SellInEvent(article.ShopIndex, Server.Now);           // whoever has paid gets one, even when none is left
                return true;
        }
    }

    ref int FirstPurchase(int pack)
    {
        ref var account = ref Account!.Info;
        switch (pack)
        {
            case 0: return ref account.mFirstBuyGold_1;
            case 1: return ref account.mFirstBuyGold_2;
            case 2: return ref account.mFirstBuyGold_3;
            case 3: return ref account.mFirstBuyGold_4;
            case 4: return ref account.mFirstBuyGold_5;
            default: return ref account.mFirstBuyGold_6;
        }
    }
}
