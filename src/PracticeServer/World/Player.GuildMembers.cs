/*
 * Answers what a player asks within his guild: who is there, enlargements, the notice, roles,
 * rights, titles, the succession, gifts to the safe, summonses and payments in gold. A handler
 * typically takes the guild from the Guild property, returns early when rank, right or means are
 * missing, then changes guild.Info and the character's own Info, and only after that tells the
 * members through Server and answers the player. Hand removes tickets from the bag for the safe.
 * Summon and the handler of its answer share summonedTo, which ties a yes to the call that was
 * made.
 */
namespace Vantor.PracticeServer;

/// <summary>What the player may do within his guild: roles, permissions, titles, the notice, and what he gives to it.</summary>
sealed partial class Player
{
    /// <summary>
    /// Item indexes that Hand looks for in the bag when tickets go into the guild's safe.
    /// </summary>
    const int RaidTicket = 1519, BiddingTicket = 1525;

    /// <summary>Seconds between naming the next master and his taking over.</summary>
    const int SecondsToSuccession = SecondsOfDay;

    /// <summary>Tells who of the guild is there now.</summary>
    public void Handle(in GuildMemberRequest _)
    {
        if (Guild is not { } guild) return;
        // Goes over a copy of the names, so a change to the member list cannot disturb the loop.
        // Somebody found here whose look bears this guild's name is sent with his present values.
        // For one who is elsewhere only the guild's own records serve: its tribe, and the level
        // kept in his slot. Others are left out.
        foreach (var name in guild.Members.ToList())
            if (Server.FindPerson(name, Zone) is { } member && member.Look.mGuildName == guild.Name)
                Tell(new GuildMemberMessage
                {
                    Guild = guild.Name, Member = name, Tribe1 = member.Look.mTribe[0], Tribe2 = member.Look.mTribe[1], Level = member.Look.mLevel,
                    Zone = member.Zone?.Number ?? 0, Place = member.Place, MostLife = member.Look.mLifeInfo[0], Life = member.Life,
                });
            else if (Server.IsElsewhere(guild, name))
                Tell(new GuildMemberMessage { Guild = guild.Name, Member = name, Tribe1 = guild.Info.mTribe,
                    Level = guild.Info.mMemberLevel[guild.SlotOf(name)] });
        Tell(new GuildMemberAnswer());
    }

    /// <summary>
    /// Work 1 raises the guild's grade, work 2 its shop. Both helpers check first and pay
    /// afterwards, so false means that nothing was spent and nobody needs to be told.
    /// </summary>
    public void Handle(in GuildExpandRequest request)
    {
        const int grade = 1, shop = 2;
        if (Guild is not { } guild || request.Work is not (grade or shop)) return;
        if (request.Work == grade ? !Enlarge(guild) : !EnlargeShop(guild)) return;
        Server.TellMembers(guild, GuildChange.Enlarged);
        Tell(new GuildExpandAnswer());
    }

    /// <summary>
    /// Raises the guild by one grade, paid with the guild's score and with the silver of the player
    /// who asks.
    /// </summary>
    bool Enlarge(Guild guild)
    {
        const int highest = 3;
        // Grade 1 pays the first pair of prices and grade 2 the second. Grade 3 would read the
        // second as well, but the check below ends there.
        var (score, silver) = guild.Info.mGrade == 1 ? (UtilitySetting.GUILD_TO_HOE_SCORE, UtilitySetting.GUILD_TO_HOE_SILVER)
            : (UtilitySetting.GUILD_TO_MOON_SCORE, UtilitySetting.GUILD_TO_MOON_SILVER);
        // All conditions come before the first payment, because nothing below is undone.
        if (guild.Info.mGrade >= highest || !guild.MayDo(Self.Name, GuildPower.Enlarge) || guild.Info.mScore[1] < score
            || Info.mInventorySilverMoney < silver)
            return false;
        Pay(silver);
        guild.Info.mScore[1] -= score;
        guild.Info.mGrade++;
        return true;
    }

    /// <summary>
    /// Raises the shop by one step for score alone. The present step is the index of the price: a
    /// shop at step 0 pays prices[0] and comes to step 1.
    /// </summary>
    bool EnlargeShop(Guild guild)
    {
        var step = guild.Info.mShopStep;
        var prices = UtilitySetting.GuildShopStepPoints;
        // The bound must be checked before prices[step] is read, since the last step has no
        // further price.
        if (step >= Math.Min(prices.Length, UtilitySetting.GetMaxGuildStep()) || !guild.MayDo(Self.Name, GuildPower.EnlargeShop)) return false;
        if (guild.Info.mScore[1] < prices[step]) return false;
        guild.Info.mScore[1] -= prices[step];
        guild.TurnShop(step + 1, Server.Now);
        return true;
    }

    public void Handle(in GuildNoticeRequest request)
    {
        if (SetNotice(request.Notice)) Tell(new GuildNoticeAnswer());
    }

    public void Handle(in GuildNoticeUnicodeRequest request)
    {
        if (SetNotice(request.Notice)) Tell(new GuildNoticeUnicodeAnswer());
    }

    /// <summary>
    /// Serves both notice requests, which differ only in the answer they get. The text goes into
    /// both fields, whichever of the two messages carries it.
    /// </summary>
    bool SetNotice(string notice)
    {
        if (Guild is not { } guild || !guild.MayDo(Self.Name, GuildPower.EditNotice)) return false;
        (guild.Info.mNotice, guild.Info.mNoticeUnicode) = (notice, notice);
        // Decided once for the text, so all members told get the same kind of message: the plain
        // one if the Korean encoding keeps the notice, else the Unicode one.
        var isReadable = Encodings.Korean.Keeps(notice);
        foreach (var member in Server.MembersOf(guild))
            if (isReadable) member.Tell(new GuildNoticeMessage { Notice = notice });
            else member.Tell(new GuildNoticeUnicodeMessage { Notice = notice });
        return true;
    }

    public void Handle(in GuildMemberRoleRequest request)
    {
        if (Guild is not { } guild || guild.Info.mMaster != Self.Name || !guild.SetRole(request.Member, request.Role)) return;
        Server.ShowMember(request.Member, GuildChange.RoleChanged, guild);
        Server.TellMembers(guild, GuildChange.MemberChanged);
        Tell(new GuildMemberRoleAnswer());
    }

    /// <summary>Grants rights. Nobody grants what he may not do himself, and only to those below him.</summary>
    public void Handle(in GuildMemberPowerRequest request)
    {
        // The pattern lets only a slot of 0 or more through, so it can index the guild's arrays
        // below.
        if (Guild is not { } guild || guild.SlotOf(request.Member) is not (>= 0 and var slot)) return;
        // A smaller role number stands higher. Equal roles are turned away too, so nobody changes
        // his own rights here.
        if (guild.RoleOf(Self.Name) >= guild.RoleOf(request.Member)) return;
        // A right that the asker lacks keeps its old value, whatever the request says. Of the
        // others, 1 is stored as 1 and anything else as 0.
        for (var power = 0; power < request.Powers.Length; power++)
            if (guild.MayDo(Self.Name, power)) guild.Info.mMemberPower[slot, power] = request.Powers[power] == 1 ? 1 : 0;
        Server.TellMembers(guild, GuildChange.MemberChanged);
        Tell(new GuildMemberPowerAnswer());
    }

    public void Handle(in GuildMemberCallnameRequest request)
    {
        if (Guild is not { } guild || !guild.MayDo(Self.Name, GuildPower.GiveTitles)
            || guild.SlotOf(request.Member) is not (>= 0 and var slot))
            return;
        // An empty title skips the word check and so clears the old one.
        if (request.CallName != "" && S03_DATA_OBJECT.Instance.CheckBadLANGUAGE(request.CallName)) return;
        guild.Info.mMemberCallName[slot] = request.CallName;
        Server.ShowMember(request.Member, GuildChange.TitleChanged, guild);
        Server.TellMembers(guild, GuildChange.MemberChanged);
        Tell(new GuildMemberCallnameAnswer());
    }

    /// <summary>Names the next master; sent again for the same member, the request takes that back.</summary>
    public void Handle(in GuildDelegationRequest request)
    {
        if (Guild is not { } guild || guild.Info.mMaster != Self.Name || !guild.Has(request.Member) || request.Member == Self.Name) return;
        // The same name again clears name and time. Another name replaces the former one and
        // starts the day anew: named at 1000, the time kept is 1000 + 86400 = 87400.
        var isNamed = guild.Info.mDelegationName == request.Member;
        (guild.Info.mDelegationName, guild.Info.mDelegationTime) = isNamed ? ("", 0) : (request.Member, Server.Now + SecondsToSuccession);
        Server.TellMembers(guild, GuildChange.SuccessorNamed);
        Tell(new GuildDelegationAnswer());
    }

    public void Handle(in GuildMasterChangeRequest _)
    {
        // ChangeMaster returns the former master's name, or null if no change took place. By the
        // next lines mMaster is already the new one.
        if (Guild is not { } guild || guild.ChangeMaster(Server.Now) is not { } before) return;
        Server.ShowMember(before, GuildChange.MasterNoMore, guild);
        Server.ShowMember(guild.Info.mMaster, GuildChange.MasterNow, guild);
        Server.TellMembers(guild, GuildChange.MasterChanged);
    }

    public void Handle(in GuildSafeMoneyRequest request)
    {
        const int points = 2, raidTickets = 4, biddingTickets = 6, bid = 7, withdrawal = 8;
        if (Guild is not { } guild) return;
        // Stands before the check of the amount, because giving up a bid needs none. Castles count
        // from 1 in the request and from 0 in the call.
        if (request.Work == withdrawal) GiveUpBid(guild, request.Castle - 1);
        // A negative amount would turn a gift around: -5 points would add 5 to the giver.
        if (request.Amount < 1) return;
        var (amount, slot) = (request.Amount, guild.SlotOf(Self.Name));
        switch (request.Work)
        {
            case points when amount <= Info.mContributionPoint:
                AddContribution(-amount);
                guild.Info.mScore[1] = Sum(guild.Info.mScore[1], amount);
                guild.Thank(Self.Name, amount, Server.Now);
                Server.TellMembers(guild, GuildChange.GiftReceived);
                break;
            // Hand takes the tickets while the case is being chosen. If it returns false, the
            // default case ends the request without an answer from here.
            case raidTickets when Hand(RaidTicket, amount): guild.Info.mMoneySafe[1] = Sum(guild.Info.mMoneySafe[1], amount); break;
            // Time and limit are asked before Hand, which has already emptied slots when it
            // returns true.
            case biddingTickets when UtilitySetting.IsBiddingTime(Server.Castles.Info) && amount <= MostBiddingTickets(guild, slot)
                && Hand(BiddingTicket, amount):
                guild.Info.mBidMoney = Sum(guild.Info.mBidMoney, amount);
                guild.Info.mMemberBidMoney[slot] = Sum(guild.Info.mMemberBidMoney[slot], amount);
                break;
            case bid: Bid(guild, request.Castle - 1, amount); return;
            default: return;
        }
        Server.TellFunds(guild, slot);
        Tell(new GuildSafeMoneyAnswer());
    }

    /// <summary>
    /// What a member may still give: were the limit 10 and 7 given, 3 would be left. The master has
    /// no such limit.
    /// </summary>
    static int MostBiddingTickets(Guild guild, int slot) =>
        guild.Info.mMemberRole[slot] == GuildRole.Master ? int.MaxValue
            : UtilitySetting.MostTicketsOfMember - guild.Info.mMemberBidMoney[slot];

    /// <summary>
    /// Stores the new total and sends it in one expression. A negative number takes points away,
    /// and Sum stops at 0.
    /// </summary>
    public void AddContribution(int points) =>
        Tell(new ContributionMessage { Points = Info.mContributionPoint = Sum(Info.mContributionPoint, points) });

    /// <summary>Gives so many of a thing away, out of as many slots as it takes.</summary>
    /// <returns>Whether the character had them.</returns>
    bool Hand(int item, int amount)
    {
        // Counts all slots, as long against overflow, before anything is taken, so the loop below
        // does not run dry halfway.
        if (Items.Bag(ref Info).ToArray().Sum(slot => slot.mIndex == item ? (long)slot.mDuplication : 0) < amount) return false;
        while (amount > 0)
        {
            // For 5 out of slots holding 3 and 4, met in that order, the loop takes 3 and then 2.
            var slot = Items.Find(ref Info, item);
            var taken = Math.Min(amount, Items.CountOf(Info.mInventoryInfo[slot]));
            Take(ItemChange.Moved, slot, taken);
            amount -= taken;
        }
        return true;
    }

    /// <summary>
    /// The zone of the latest summons, numbered across channels; a newer call replaces it, and
    /// accepting sets it to 0.
    /// </summary>
    int summonedTo;

    /// <summary>Called when the guild's master calls the player to where he is.</summary>
    /// <returns>False when the player does not want to be called, which the master hears.</returns>
    public bool Summon(int zone)
    {
        const int calls = 5;                                             // among the player's options
        if (Info.mCommunityOptionInfo[calls] != 1) return false;
        // Channel 2 and zone 37 make 2037, from which the answer's handler gets 37 back by the
        // remainder.
        Tell(new GuildSummonAskMessage { Zone = summonedTo = session!.Channel * ZonesOfChannel + zone });
        return true;
    }

    bool MayGuildBeCalledTo(int zone) => UtilitySetting.CanGuildBeCalledTo(zone, Server.World);

    /// <summary>Asks all of his guild who are there to come to him.</summary>
    void CallGuild()
    {
        // Needs a guild, so the caller must have made sure of one. Members who do not want to be
        // called are passed over here.
        foreach (var member in Server.MembersOf(Guild!))
            if (member != this) member.Summon(Zone.Number);
    }

    /// <summary>The step from one channel's zones to the next, where the zones of all channels are numbered together.</summary>
    public const int ZonesOfChannel = 1000;

    public void Handle(in GuildSummonAnswerRequest request)
    {
        var zone = request.Zone % ZonesOfChannel;
        // The answer must bear the very number that was asked, channel included. If the player is
        // not free, summonedTo stays, and he can answer again.
        if (request.Zone != summonedTo || !IsFree || !MayGuildBeCalledTo(zone)) return;
        summonedTo = 0;
        Go(new(zone));
    }

    /// <summary>Pays a member out of the guild's gold. The master may also have chosen him for nothing.</summary>
    public void Handle(in GuildGoldBoxRequest request)
    {
        // The upper bound keeps the safe from falling below 0; a payment of 0 passes.
        if (Guild is not { } guild || guild.Info.mMaster != Self.Name || request.Gold < 0 || request.Gold > guild.Info.mGoldSafe) return;
        // PayGold must succeed before the safe is reduced, or the guild would lose gold that
        // nobody received.
        if (!guild.Has(request.Member) || !Server.PayGold(guild, request.Member, request.Gold)) return;
        guild.Info.mGoldSafe -= request.Gold;
        Server.TellMembers(guild, GuildChange.MemberChanged);
        Tell(new GuildGoldBoxAnswer());
    }
}
