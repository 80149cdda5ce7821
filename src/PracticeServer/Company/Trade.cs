namespace Vantor.PracticeServer;

/// <summary>
/// Two exchange what they lay into their trade bags. First both register, which fixes what they offer, then both agree. The bags
/// belong to the characters, so goods are somebody's at any instant, whoever leaves.
/// </summary>
sealed class Trade : Meeting
{
    /// <summary>Metres to which hands can reach, with some steps aside.</summary>
    const float Away = 30;

    const int Done = 0;                              // the result of a step

    readonly HashSet<Person> registered = [], agreed = [];

    Trade(Person one, Person other) : base(one, other) => one.IsTrading = other.IsTrading = true;

    public static int ObstacleBetween(Person one, Person other)
    {
        const int notNow = 1;
        return Vector3.Distance(one.Place, other.Place) <= Away && TradeBag.CanEmpty(one) && TradeBag.CanEmpty(other) ? Wish.Possible : notNow;
    }

    public static void Begin(Wish wish, Person one, Person other)
    {
        TradeBag.Empty(one);                         // the client begins with an empty one
        TradeBag.Empty(other);
        _ = new Trade(one, other);
        wish.TellAgreed(one, other);
        one.ShowWith(other, CommunityState.Trades);
        other.ShowWith(one, CommunityState.Trades);
    }

    protected override void Go(float seconds)
    {
        const int tooFar = 5;
        if (Vector3.Distance(One.Place, Other.Place) > Away) BreakOff(tooFar, tooFar);
    }

    public bool HasRegistered(Person who) => registered.Contains(who);

    public bool HasAgreed(Person who) => agreed.Contains(who);

    /// <summary>Fixes what somebody has laid out. From now on he can change nothing.</summary>
    public void Register(Person who)
    {
        if (!registered.Add(who)) return;
        who.TellCompany(PartnerOf(who), CommunitySort.RegisterGoods, Done);
        who.ShowWith(PartnerOf(who), CommunityState.Trades, step: 1);
    }

    /// <summary>Notes that somebody agrees. The goods change hands when both do.</summary>
    public void Agree(Person who)
    {
        const int notRegistered = 1, tooMuchSilver = 2, traded = 3, noRoom = 3;
        var partner = PartnerOf(who);
        if (agreed.Contains(who)) return;
        var obstacle = registered.Count < 2 ? notRegistered : TradeBag.CanCarrySilver(who, partner) ? Done : tooMuchSilver;
        who.TellCompany(partner, CommunitySort.AgreeToTrade, obstacle);
        if (obstacle != Done) return;
        agreed.Add(who);
        if (agreed.Count < 2) return;
        if (!TradeBag.HasRoomFor(who, partner) || !TradeBag.HasRoomFor(partner, who))
        {
            BreakOff(noRoom, noRoom);
            return;
        }
        who.TellCompany(partner, CommunitySort.AgreeToTrade, traded);
        partner.TellCompany(who, CommunitySort.AgreeToTrade, traded);
        TradeBag.Exchange(One, Other);
        Close();
    }

    public void Cancel(Person who)
    {
        const int byOther = 2;
        if (who == One) BreakOff(Done, byOther);
        else BreakOff(byOther, Done);
    }

    public override void Leave(Person who) => Cancel(who);

    /// <summary>Breaks the trade off. Each gets his goods back.</summary>
    void BreakOff(int toOne, int toOther)
    {
        One.TellCompany(Other, CommunitySort.CancelTrade, toOne);
        Other.TellCompany(One, CommunitySort.CancelTrade, toOther);
        TradeBag.Empty(One);
        TradeBag.Empty(Other);
        Close();
    }

    void Close()
    {
        One.IsTrading = Other.IsTrading = false;
        End();
    }
}
