namespace Vantor.PracticeServer;

/// <summary>
/// What a boss left goes to the highest bidder among those who fought him, one thing after the other. Whoever wins pays and has the thing in
/// the same moment; if he cannot, it is sold once more.
/// </summary>
sealed class Auction
{
    const int FirstBid = 100, BiddingTime = 30;
    const float Pause = 4;

    // What news it sends, by their numbers.
    const int Opens = 16, Lists = 17, ListEnds = 18, Starts = 19, TimeGoesOn = 20, IsBid = 21, NobodyWants = 22, Restarts = 23, IsSold = 24;

    readonly Func<IEnumerable<Player>> bidders;
    readonly Queue<ITEM_FACTOR> things;
    readonly Random chance;
    readonly string[] rivals;

    float second, pause = Pause;
    int timeLeft, price, limit;
    (string Name, Player? Player) highest;

    public Auction(Func<IEnumerable<Player>> bidders, IEnumerable<ITEM_FACTOR> things, IEnumerable<string> rivals, Random chance)
    {
        (this.bidders, this.chance, this.rivals) = (bidders, chance, [.. rivals]);
        this.things = new(things);
        Tell(new SignalNews { Sort = Opens });
        foreach (var thing in this.things) Tell(new ItemNews { Sort = Lists, Item = thing });
        Tell(new SignalNews { Sort = ListEnds });
    }

    public bool IsOver => things.Count == 0 && pause <= 0;

    public void Step(float seconds)
    {
        if (timeLeft == 0)
        {
            if ((pause -= seconds) <= 0 && things.Count > 0) Start();
            return;
        }
        if ((second += seconds) < 1) return;
        second -= 1;
        LetRivalsBid();
        if (--timeLeft > 0) Tell(TimeGoesOn, timeLeft);
        else Settle();
    }

    /// <summary>Each thing is worth so much to others, and no more.</summary>
    void Start()
    {
        const int most = 4;
        (timeLeft, price, highest, second) = (BiddingTime, FirstBid, ("", null), 0);
        limit = FirstBid * chance.Next(1, 2 + most * S03_DATA_OBJECT.Instance.GET_TYPE_INFO_1_WITH_ITEM_DATA(things.Peek().mIndex));
        Tell(Starts, BiddingTime);
    }

    void LetRivalsBid()
    {
        const int oneInHowMany = 5, timeToAnswer = 5;
        if (rivals.Length == 0 || timeLeft <= timeToAnswer || chance.Next(oneInHowMany) != 0) return;
        var bid = highest.Name == "" ? FirstBid : price + price / 10;
        if (bid <= limit && chance.GetItems(rivals, 1)[0] is var rival && rival != highest.Name) Take(bid, (rival, null));
    }

    /// <returns>Whether the bid counts.</returns>
    public bool Bid(Player player, int gold)
    {
        var least = highest.Name == "" ? FirstBid : price + 1;
        if (timeLeft == 0 || gold < least || gold > player.Info.mGoldMoney || highest.Player == player || !bidders().Contains(player)) return false;
        Take(gold, (player.Self.Name, player));
        return true;
    }

    void Take(int bid, (string, Player?) bidder)
    {
        (price, highest) = (bid, bidder);
        Tell(IsBid, timeLeft);
    }

    void Settle()
    {
        (timeLeft, pause) = (0, Pause);
        if (highest.Name == "")
        {
            Tell(NobodyWants, 0);
            things.Dequeue();
        }
        else if (highest.Player is { } winner && Refusal(winner) is not 0 and var reason)
            Tell(new AuctionRestartNews { Sort = Restarts, Item = things.Peek(), Name = highest.Name, First = price, Third = reason });
        else
        {
            highest.Player?.Buy(things.Peek(), price);
            Tell(IsSold, 0);
            things.Dequeue();
        }
    }

    /// <returns>Why he cannot have it: 1 too little gold, 2 no room, 3 he is gone.</returns>
    int Refusal(Player winner) => !bidders().Contains(winner) ? 3
        : winner.Info.mGoldMoney < price ? 1
        : Items.HasRoomFor(ref winner.Info, [things.Peek()]) ? 0 : 2;

    void Tell(int sort, int seconds) =>
        Tell(new AuctionNews { Sort = sort, Item = things.Peek(), Name = highest.Name ?? "", First = price, Second = seconds });

    void Tell<T>(in T news) where T : struct, IReply
    {
        foreach (var player in bidders().ToList()) player.Tell(news);
    }
}
