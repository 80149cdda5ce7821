namespace Vantor.PracticeServer;

/// <summary>
/// Two exchange what they lay into their trade bags. First both register, which fixes what they offer, then both agree. The bags
/// belong to the characters, so goods are somebody's at any instant, whoever leaves.
/// </summary>
sealed class Trade : Meeting
{
    const int State = 6, Answer = 6;

    // Steps and ends that are told, each with the results that belong to it.
    const int Cancelled = 7, Registered = 8, Agreed = 9, Done = 0;

    readonly HashSet<Person> registered = [], agreed = [];
    bool isSealed;                                   // the goods are changing hands

    Trade(Person one, Person other) : base(one, other) { }

    public static int ObstacleBetween(Person one, Person other)
    {
        const int notNow = 1;
        return TradeBag.CanEmpty(one) && TradeBag.CanEmpty(other) ? Wish.Possible : notNow;
    }

    public static void Begin(Wish wish, Person one, Person other)
    {
        TradeBag.Empty(one);                         // the client begins with an empty one
        TradeBag.Empty(other);
        _ = new Trade(one, other);
        wish.TellAgreed(one, other);
        one.ShowWith(other, State);
        other.ShowWith(one, State);
    }

    public bool HasRegistered(Person who) => registered.Contains(who);

    public bool HasAgreed(Person who) => agreed.Contains(who);

    /// <summary>Somebody has laid out everything. From now on he can change nothing.</summary>
    public void Register(Person who)
    {
        const int already = 1;
        var partner = PartnerOf(who);
        who.TellCompany(partner, Registered, registered.Add(who) ? Done : already);
        who.ShowWith(partner, State, step: 1);
    }

    /// <summary>Somebody wants to have it so. The goods change hands when both do.</summary>
    public void Agree(Person who)
    {
        const int notRegistered = 1, already = 2, traded = 3, noRoom = 3;
        var partner = PartnerOf(who);
        var isReady = registered.Contains(who) && registered.Contains(partner);
        who.TellCompany(partner, Agreed, !isReady ? notRegistered : agreed.Add(who) ? Done : already);
        if (agreed.Count < 2) return;
        if (!TradeBag.HasRoomFor(who, partner) || !TradeBag.HasRoomFor(partner, who))
        {
            BreakOff(noRoom, noRoom);
            return;
        }
        isSealed = true;
        who.TellCompany(partner, Agreed, traded);
        partner.TellCompany(who, Agreed, traded);
        TradeBag.Exchange(One, Other);
        End();
    }

    public void Cancel(Person who)
    {
        const int byOther = 2;
        if (who == One) BreakOff(Done, byOther);
        else BreakOff(byOther, Done);
    }

    public override void Leave(Person who)
    {
        if (!isSealed) Cancel(who);
    }

    /// <summary>Each gets his goods back.</summary>
    void BreakOff(int toOne, int toOther)
    {
        One.TellCompany(Other, Cancelled, toOne);
        Other.TellCompany(One, Cancelled, toOther);
        TradeBag.Empty(One);
        TradeBag.Empty(Other);
        End();
    }
}
