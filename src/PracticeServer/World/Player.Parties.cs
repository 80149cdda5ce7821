/*
 * Checks what a player asks of a party, passes it on to the Party object and then answers the
 * client. A request that fails its checks is dropped without an answer. The party hangs on the
 * session, and JoinPartyAgain ties the character to it once more after a change of zone. A call to
 * the leader takes two steps: the leader's request marks the member, and the member's own answer
 * then moves him.
 */
namespace Vantor.PracticeServer;

/// <summary>The player's party.</summary>
sealed partial class Player
{
    /// <summary>Seconds between two calls for members.</summary>
    const int SecondsBetweenCalls = 60;

    float sinceSecond;

    /// <summary>
    /// Reads as null without a session, but setting it needs one.
    /// </summary>
    public Party? Party { get => session?.Party; set => session!.Party = value; }

    /// <summary>Joins the party again when the character has come to another zone, or has just signed in.</summary>
    void JoinPartyAgain()
    {
        if (Party is { } party) party.Return(Self);
        else Info.mPartyName = Self.Look.mPartyName = "";
    }

    public void Handle(in PartyCreateRequest request)
    {
        if (Party is not null || !Party.IsPossible(request.Members, request.ItemRule, request.SearchRule)) return;
        Party.Create(Self, request.Members, request.ItemRule, request.SearchRule);
        Tell(new PartyCreateAnswer());
    }

    public void Handle(in PartyOptionRequest request)
    {
        if (Party?.IsLedBy(Self) != true || !Party.IsPossible(request.Members, request.ItemRule, request.SearchRule)) return;
        Party.SetRules(request.Members, request.ItemRule, request.SearchRule);
        Tell(new PartyOptionAnswer());
    }

    public void Handle(in PartyGatherRequest _)
    {
        // The comparison with true turns away both those without a party and members who do not
        // lead it.
        if (Party?.IsLedBy(Self) != true || Info.mPartyGatherTime > 0) return;
        Party.Advertise(Zone);
        Tell(new GatherTimeMessage { Time = Info.mPartyGatherTime = SecondsBetweenCalls });
        Tell(new PartyGatherAnswer());
    }

    /// <summary>Counts down to the next call. The client offers it again when it hears that the time is over.</summary>
    void WaitToCall(float seconds)
    {
        // Time adds up only while a wait is running. At most one second is taken off per call and
        // the rest is dropped: with steps of 0.4, every third step reaches 1.2 and counts as one,
        // so 60 last 72 seconds.
        if (Info.mPartyGatherTime <= 0 || (sinceSecond += seconds) < 1) return;
        sinceSecond = 0;
        if (--Info.mPartyGatherTime == 0) Tell(new GatherTimeMessage());
    }

    /// <summary>
    /// Members share one party, hence Distinct. Players' parties from the whole server come before
    /// the bots' of this zone, so PartyInsertRequest, which takes the first, prefers them.
    /// </summary>
    IEnumerable<Party> OpenParties =>
        Server.Players.Select(static player => player.Party).OfType<Party>().Concat(BotParties.In(Zone)).Distinct()
            .Where(static party => party.IsOpen);

    public void Handle(in PartySearchRequest _)
    {
        BotParties.Gather(Zone);
        var parties = OpenParties.ToList();
        if (parties.Count == 0) return;
        foreach (var party in parties) party.Introduce(Self);
        Tell(new PartySearchAnswer());
    }

    public void Handle(in PartyEnterRequest request)
    {
        // A lambda cannot capture an in parameter, so the name is copied first.
        var name = request.Party;
        if (!Enter(OpenParties.FirstOrDefault(party => party.Name == name))) return;
        Tell(new PartyEnterAnswer());
    }

    public void Handle(in PartyInsertRequest _)
    {
        BotParties.Gather(Zone);
        if (!Enter(OpenParties.FirstOrDefault())) return;
        Tell(new PartyInsertAnswer());
    }

    /// <summary>
    /// Accepts null, so that callers can pass on a search that found nothing.
    /// </summary>
    bool Enter(Party? party)
    {
        if (Party is not null || party is null) return false;
        party.Join(Self);
        return true;
    }

    public void Handle(in PartyMemberRequest _)
    {
        Party?.TellMembers(Self);
        Tell(new PartyMemberAnswer());
    }

    public void Handle(in PartyLeaveRequest _)
    {
        if (Party is not { } party) return;
        party.Leave(Self);
        Tell(new PartyLeaveAnswer());
    }

    public void Handle(in PartyBanishRequest request)
    {
        if (MemberOfOwnParty(request.Member) is not { } member) return;
        Party!.Banish(member);
        Tell(new PartyBanishAnswer());
    }

    /// <summary>Calls a member, who may come, for the leader.</summary>
    public void Handle(in PartySummonRequest request)
    {
        if (MemberOfOwnParty(request.Name) is not { } member) return;
        if (Server.FindPlayer(member.Name) is { } player) player.isCalledToLeader = true;
        member.Tell(new PartySummonAskMessage());
        Tell(new PartySummonAnswer());
    }

    /// <summary>
    /// Finds a member only for the leader, and never the leader himself; a result therefore also
    /// proves that Party is not null.
    /// </summary>
    Person? MemberOfOwnParty(string name) =>
        Party?.IsLedBy(Self) == true && name != Self.Name ? Party.Members.FirstOrDefault(member => member.Name == name) : null;

    /// <summary>
    /// Set by the leader's call and used up by the first answer, even one that leads nowhere.
    /// Without it a client could go to its leader uncalled.
    /// </summary>
    bool isCalledToLeader;

    public void Handle(in PartySummonAnswerRequest request)
    {
        if (!isCalledToLeader) return;
        isCalledToLeader = false;
        // The zone in the answer must be where the leader is now; if he has moved on since,
        // nothing happens.
        if (Party?.Members[0] is not { Zone: { } there } leader || leader == Self || there.Number != request.Zone || !IsFree) return;
        // Compares the zones themselves, not their numbers. Within one zone, shut gates still hold
        // the member back.
        if (there != Zone) Follow(there.Number, (leader.Place, leader.Action.mFront));
        else if (!IsBarred(leader.Place)) GoTo(leader.Place, highest: 2);
    }
}
