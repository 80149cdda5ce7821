using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>
/// How those who live by themselves deal with others: they answer what they are asked, trade and fight duels, and now and then ask
/// a player who stands idle near them.
/// </summary>
partial class Bot
{
    /// <summary>Seconds between two wishes of a bot, at least and at most. A town has two dozen of them.</summary>
    const float LeastSecondsBetweenWishes = 600, MostSecondsBetweenWishes = 12_000;

    Meeting? company;
    Manner manner;
    float untilWish;

    public sealed override void Step(float seconds)
    {
        if (IsHeld)
        {
            PassHeld(seconds);
            return;
        }
        if (company != Meeting) Attend(Meeting);
        if (company is null)
        {
            if (FormUp(seconds)) return;
            Live(seconds);
            WishForCompany(seconds);
            return;
        }
        pause -= seconds;
        if (company is Duel duel) Fight(duel, seconds);
        else if (pause <= 0) Answer(company);
    }

    /// <summary>Lets time pass for the bot while it is alone.</summary>
    protected abstract void Live(float seconds);

    /// <summary>Turns to somebody who wants something, or away from him.</summary>
    void Attend(Meeting? next)
    {
        if (company is Duel && Life > 0) Recover();
        company = next;
        pause = Seconds(1, 3);
        if (next is null || Life <= 0) return;
        if (next is not Trade) manner = Zone!.Manner == Manner.Mixed ? AnyManner() : Zone.Manner;
        if (IsRiding) CallAnimal(0);
        Action.mFront = Bearing.Of(next.PartnerOf(this).Place - Place);
        Act(Stands);
    }

    Manner AnyManner() => chance.Next(10) switch
    {
        0 or 1 => Manner.Declining,
        2 => Manner.Silent,
        _ => Manner.Friendly,
    };

    void Recover()
    {
        Life = Look.mLifeInfo[0];
        TellLife();
    }

    void Fight(Duel duel, float seconds)
    {
        if (!duel.IsOn || manner == Manner.Silent) return;
        var rival = duel.PartnerOf(this);
        if (!IsGoing || CanStrike(rival) || !Run(seconds)) Fight(rival, seconds);
    }

    void Answer(Meeting meeting)
    {
        pause = Seconds(1, 3);
        if (manner == Manner.Silent) return;
        if (meeting is Question question && question.Other == this) question.Answer(manner == Manner.Friendly);
        else if (meeting is Trade trade) Deal(trade);
    }

    /// <summary>Offers something in a trade, and agrees when the other one does.</summary>
    void Deal(Trade trade)
    {
        var partner = trade.PartnerOf(this);
        if (manner == Manner.Declining) trade.Cancel(this);
        else if (Info.mTradeInfo[0].mIndex == 0 && Info.mTradeSilverMoney == 0 && !trade.HasRegistered(this)) Offer();
        else if (trade.HasRegistered(partner) && !trade.HasRegistered(this))
        {
            if (TradeBag.Worth(this) > TradeBag.Worth(partner)) OfferLess(TradeBag.Worth(partner));
            trade.Register(this);
        }
        else if (trade.HasAgreed(partner)) trade.Agree(this);
    }

    void Offer()
    {
        var slot = chance.Next(Items.Bag(ref Info).Length);
        if (Info.mInventoryInfo[slot].mIndex == 0 || !TradeBag.PutIn(this, slot, chance.Next(1, Items.CountOf(Info.mInventoryInfo[slot]) + 1), 0))
            TradeBag.PutIn(this, TradeBag.NoSlot, Math.Min(Info.mInventorySilverMoney, 100 * chance.Next(1, 10)), TradeBag.NoSlot);
    }

    /// <summary>Takes back what would be a present: only so much in silver stays on the table.</summary>
    void OfferLess(long worth)
    {
        var (thing, silver) = (Info.mTradeInfo[0], Info.mTradeSilverMoney);
        var count = thing.mIndex == 0 ? 0 : (int)(worth * Items.CountOf(thing) / Market.Worth(thing));
        TradeBag.Empty(this);
        if (count > 0) TradeBag.PutIn(this, Items.Find(ref Info, thing.mIndex), count, 0);
        else if (silver > 0) TradeBag.PutIn(this, TradeBag.NoSlot, (int)Math.Min(silver, worth), TradeBag.NoSlot);
    }

    void WishForCompany(float seconds)
    {
        const int nearby = 9;                        // metres
        if (untilWish == 0) untilWish = Seconds(LeastSecondsBetweenWishes, MostSecondsBetweenWishes);
        if ((untilWish -= seconds) > 0) return;
        untilWish = 0;
        if (Zone is not { Manner: Manner.Mixed } zone || !IsPresent) return;
        var idle = zone.Players.FirstOrDefault(player => player.IsIdle && Vector3.Distance(player.Self.Place, Place) < nearby);
        if (idle is not null) Wish.All[chance.Next(Wish.All.Length)].Ask(this, idle.Self);
    }
}
