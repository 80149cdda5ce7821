namespace Vantor.PracticeServer;

/// <summary>
/// What a boss left goes to the highest bidder among those who fought him, one thing after the other. Whoever wins pays and has the thing in
/// the same moment; if he cannot, it is sold once more.
/// </summary>
sealed class Auction
{
    const int FirstBid = 100, BiddingTime = 30;
    const float Pause = 4;

    // Numbers of the news that an auction sends.
    const int Opens = 16, Lists = 17, ListEnds = 18, Starts = 19, TimeGoesOn = 20, IsBid = 21, NobodyWants = 22, Restarts = 23, IsSold = 24;

    readonly Func<IEnumerable<Player>> bidders;
    readonly Queue<ITEM_FACTOR> things;
    readonly List<AuctionNews> sold = [];            // or unwanted, the first one first
    readonly Random chance;
    readonly string[] rivals;

    float second, pause = Pause;
    int timeLeft, price, limit;
    (string Name, bool IsPlayer) highest;
    readonly List<string> unable = [];               // who won the thing at hand and could not take it

    public Auction(Func<IEnumerable<Player>> bidders, IEnumerable<ITEM_FACTOR> things, IEnumerable<string> rivals, Random chance)
    {
        (this.bidders, this.chance, this.rivals) = (bidders, chance, [.. rivals]);
        this.things = new(things);
        foreach (var player in bidders().ToList()) Open(player);
    }

    /// <summary>Opens the window of a bidder, with what there is.</summary>
    void Open(Player player)
    {
        player.Tell(new SignalNews { Sort = Opens });
        foreach (var thing in sold.Select(static news => news.Item).Concat(things)) player.Tell(new ItemNews { Sort = Lists, Item = thing });
        player.Tell(new SignalNews { Sort = ListEnds });
        foreach (var news in sold) player.Tell(news);
    }

    /// <summary>Greets a bidder who comes back in the middle of it.</summary>
    public void Greet(Player player)
    {
        if (things.Count == 0 || !bidders().Contains(player)) return;
        Open(player);
        if (timeLeft == 0) return;
        player.Tell(NewsOf(Starts, timeLeft));
        if (highest.Name != "") player.Tell(NewsOf(IsBid, timeLeft));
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

    /// <summary>Begins to sell the next thing, which is worth so much to others, and no more.</summary>
    void Start()
    {
        const int most = 4;
        (timeLeft, price, highest, second) = (BiddingTime, FirstBid, ("", false), 0);
        limit = FirstBid * chance.Next(1, 2 + most * S03_DATA_OBJECT.Instance.GET_TYPE_INFO_1_WITH_ITEM_DATA(things.Peek().mIndex));
        Tell(Starts, BiddingTime);
    }

    void LetRivalsBid()
    {
        const int oneInHowMany = 5, timeToAnswer = 5;
        if (rivals.Length == 0 || timeLeft <= timeToAnswer || chance.Next(oneInHowMany) != 0) return;
        var bid = highest.Name == "" ? FirstBid : price + price / 10;
        if (bid <= limit && chance.GetItems(rivals, 1)[0] is var rival && rival != highest.Name) Take(bid, (rival, false));
    }

    /// <returns>The result that the bidder hears.</returns>
    public int Bid(Player player, int gold)
    {
        const int counts = 0, isImpossible = 1, isTooLow = 3;
        var name = player.Self.Name;
        if (timeLeft == 0 || highest == (name, true) || unable.Contains(name) || !bidders().Contains(player)) return isImpossible;
        if (highest.Name != "" && gold <= price) return isTooLow;
        if (gold < FirstBid || ObstacleFor(player, gold) != 0) return isImpossible;
        Take(gold, (name, true));
        return counts;
    }

    void Take(int bid, (string, bool) bidder)
    {
        if (highest.IsPlayer) BidderNamed(highest.Name)?.HearNotice(VynStringTable.Get(10303));      // somebody has bid more
        (price, highest) = (bid, bidder);
        Tell(IsBid, timeLeft);
    }

    void Settle()
    {
        (timeLeft, pause) = (0, Pause);
        const int isGone = 3;
        var winner = highest.IsPlayer ? BidderNamed(highest.Name) : null;
        var obstacle = !highest.IsPlayer ? 0 : winner is null ? isGone : ObstacleFor(winner, price);
        if (obstacle != 0)
        {
            unable.Add(highest.Name);
            Tell(new AuctionRestartNews { Sort = Restarts, Item = things.Peek(), Name = highest.Name, First = price, Third = obstacle });
            return;
        }
        winner?.Buy(things.Peek(), price);
        Tell(highest.Name == "" ? NobodyWants : IsSold, 0);
        sold.Add(NewsOf(IsSold, 0) with { First = highest.Name == "" ? 0 : price });
        things.Dequeue();
        unable.Clear();
    }

    Player? BidderNamed(string name) => bidders().FirstOrDefault(player => player.Self.Name == name);

    /// <returns>Why he cannot have the thing for that: 1 too little gold, 2 no room; 0 when he can.</returns>
    int ObstacleFor(Player player, int gold) => player.Info.mGoldMoney < gold ? 1 : Items.HasRoomFor(ref player.Info, [things.Peek()]) ? 0 : 2;

    AuctionNews NewsOf(int sort, int seconds) =>
        new() { Sort = sort, Item = things.Peek(), Name = highest.Name ?? "", First = price, Second = seconds };

    void Tell(int sort, int seconds) => Tell(NewsOf(sort, seconds));

    void Tell<T>(in T news) where T : struct, IReply
    {
        foreach (var player in bidders().ToList()) player.Tell(news);
    }
}
