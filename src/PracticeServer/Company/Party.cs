namespace Vantor.PracticeServer;

/// <summary>Up to five who travel together. It bears the name of whoever leads it.</summary>
sealed class Party
{
    public const int MostMembers = 5;

    /// <summary>The rule of a search that lets in whoever comes.</summary>
    public const int OpenToAll = 2;

    const int FewestMembers = 2;

    readonly List<Person> members = [];
    G_PARTY_INFO info;
    int turn;

    Party() => info.Initialize();

    public string Name => info.mPartyName;

    public IReadOnlyList<Person> Members => members;

    /// <summary>Whether anybody may come in without being asked.</summary>
    public bool IsOpen => info.mSearchRule == OpenToAll && HasRoom;

    bool HasRoom => members.Count < info.mMemberNum;

    public ref readonly G_PARTY_INFO Info => ref info;

    public bool IsLedBy(Person who) => who.Name == Name;

    public static bool IsPossible(int size, int itemRule, int searchRule) =>
        size is >= FewestMembers and <= MostMembers && itemRule is ItemRule.ToFinder or ItemRule.InTurn && searchRule is 1 or 2;

    public static Party Create(Person leader, int size = MostMembers, int itemRule = ItemRule.ToFinder, int searchRule = 1)
    {
        var party = new Party();
        (party.info.mMemberNum, party.info.mItemRule, party.info.mSearchRule) = (size, itemRule, searchRule);
        party.Take(leader);
        party.TellInView(leader, PartyChange.Founded);
        return party;
    }

    public static int ObstacleBetween(Person one, Person other)
    {
        const int notPossible = 4;
        return one is Hero && one.Party is null || one.Party is { HasRoom: false } || other.Party is not null ? notPossible : Wish.Possible;
    }

    /// <summary>Lets somebody join a party. Who lives by himself founds one when he has found somebody.</summary>
    public static void Begin(Wish wish, Person one, Person other)
    {
        wish.TellAgreed(one, other);
        (one.Party ?? Create(one)).Join(other);
    }

    public void Join(Person newcomer)
    {
        Take(newcomer);
        foreach (var member in members)
            if (member != newcomer) Tell(member, PartyChange.NewMember);
        TellInView(newcomer, PartyChange.Joined);
    }

    void Take(Person newcomer)
    {
        members.Add(newcomer);
        newcomer.Party = this;
        Rename();
    }

    /// <summary>Gives the party the name of its first member, who leads it. All who are in it bear that.</summary>
    void Rename()
    {
        info.mPartyName = members.Count == 0 ? "" : members[0].Name;
        for (var i = 0; i < info.mMemberName.Length; i++) info.mMemberName[i] = i < members.Count ? members[i].Name : "";
        foreach (var member in members) Bear(member, Name);
    }

    static void Bear(Person member, string name) => member.Info.mPartyName = member.Look.mPartyName = name;

    public void SetRules(int size, int itemRule, int searchRule)
    {
        (info.mMemberNum, info.mItemRule, info.mSearchRule) = (Math.Max(size, members.Count), itemRule, searchRule);
        foreach (var member in members) Tell(member, PartyChange.RulesChanged);
    }

    public void Leave(Person member)
    {
        if (!Lose(member)) return;
        TellInView(member, PartyChange.Left);
        if (!members.Exists(static one => one is Hero)) Disband();
        foreach (var other in members) TellInView(other, PartyChange.Stays);
    }

    public void Leave(string name)
    {
        if (members.Find(member => member.Name == name) is { } member) Leave(member);
    }

    public void Banish(Person member)
    {
        if (!Lose(member)) return;
        TellInView(member, PartyChange.Banished);
        foreach (var other in members) Tell(other, PartyChange.MemberBanished);
    }

    bool Lose(Person member)
    {
        if (!members.Remove(member)) return false;
        member.Party = null;
        Bear(member, "");
        Rename();
        return true;
    }

    /// <summary>Ends the party. Those who live by themselves don't stay without a player.</summary>
    void Disband()
    {
        foreach (var bot in members.ToList())
        {
            Lose(bot);
            TellInView(bot, PartyChange.Left);
        }
    }

    /// <summary>Takes a member back who has come to another zone, where his character is another object.</summary>
    public void Return(Person member)
    {
        var place = members.FindIndex(one => one is Hero && one.Name == member.Name);
        if (place < 0) member.Party = null;
        else members[place] = member;
        Bear(member, member.Party?.Name ?? "");
    }

    /// <summary>
    /// To whom a thing belongs that a member has won: as the leader has settled, to whoever of the party finds it, or to one after the other of the
    /// players who are near.
    /// </summary>
    /// <returns>One of <see cref="ItemOwner"/>, and its name.</returns>
    public (int Type, string Name) OwnerOfFind(Player winner)
    {
        if (info.mItemRule == ItemRule.ToFinder) return (ItemOwner.Party, Name);
        var near = members.Where(member => member == winner.Self || member is Hero && winner.InView.Contains(member)).ToList();
        return (ItemOwner.Character, near[turn++ % near.Count].Name);
    }

    /// <summary>Tells everybody in the zone that the party looks for members.</summary>
    public void Advertise(ZoneWorld zone)
    {
        foreach (var player in zone.Players) Tell(player.Self, PartyChange.SeeksMembers);
    }

    /// <summary>Introduces the party to somebody who looks for one.</summary>
    public void Introduce(Person seeker)
    {
        Tell(seeker, PartyChange.FoundBySearch);
        TellMembers(seeker);
    }

    /// <summary>Tells a member how all others are.</summary>
    public void TellMembers(Person asker)
    {
        foreach (var member in members)
            asker.Tell(new PartyMemberMessage
            {
                Party = Name, Member = member.Name, Tribe1 = member.Look.mTribe[0], Tribe2 = member.Look.mTribe[1], Level = member.Look.mLevel,
                Zone = member.Zone?.Number ?? 0, Place = member.Place, MostLife = member.Look.mLifeInfo[0], Life = member.Life,
            });
    }

    void Tell(Person member, int change) => member.Tell(News(member, change));

    void TellInView(Person about, int change) => about.Zone?.Tell(about, News(about, change));

    ObjectPartyMessage News(Person about, int change) =>
        new() { ObjectIndex = about.Index, UniqueNumber = about.Unique, Change = change, Party = info };
}
