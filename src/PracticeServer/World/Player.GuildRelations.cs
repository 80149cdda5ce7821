/*
 * Carries a guild's wars and alliances from request to news. Pair demands a certain right for
 * deeds of war, MasterPair demands the master himself for alliances, and both give null if the
 * other guild is not found or the player is out of breath. Relations then makes the change or
 * returns false, which ends the request; after a success both guilds are told and the player gets
 * his answer. The Refuse methods send answers with a result that marks failure. CountVictory keeps
 * the score of a war in the records of both guilds.
 */
namespace Vantor.PracticeServer;

/// <summary>Wars and alliances that the player leads his guild into.</summary>
sealed partial class Player
{
    bool IsMasterOf(Guild guild) => guild.Info.mMaster == Self.Name;

    /// <summary>The player's guild and the one he means, if he may act for his own.</summary>
    (Guild Own, Guild Other)? Pair(string other, int deed) =>
        Guild is { } guild && guild.MayDo(Self.Name, deed) && Server.Guilds.Find(other) is { } found && !IsOutOfBreath() ? (guild, found) : null;

    void TellBoth(Guild one, int change, Guild other, int changeForOther)
    {
        Server.TellMembers(one, change);
        Server.TellMembers(other, changeForOther);
    }

    public void Handle(in GuildWarAskRequest request)
    {
        // A null pair fails the pattern, so own and other are set from here on. DeclareWar both
        // checks and changes, so it comes last in the condition and the news only after it.
        if (Pair(request.Guild, GuildPower.DeclareWar) is not var (own, other) || !Relations.DeclareWar(own, other, Server.Now)) return;
        TellBoth(own, GuildChange.WarDeclared, other, GuildChange.WarReceived);
        Server.TellOfWar(WarNews.Declared, own, other);
        Tell(new GuildWarAskAnswer());
    }

    /// <summary>
    /// Taking a declaration back is told to the two guilds only, without the TellOfWar that follows
    /// declaring, accepting and surrendering.
    /// </summary>
    public void Handle(in GuildWarCancelRequest request)
    {
        if (Pair(request.Guild, GuildPower.DeclareWar) is not var (own, other) || !Relations.WithdrawWar(own, other)) return;
        TellBoth(own, GuildChange.WarWithdrawn, other, GuildChange.WarWithdrawnByOther);
        Tell(new GuildWarCancelAnswer());
    }

    /// <summary>
    /// Here own is the guild that accepts and other the one it answers. Accepting needs the same
    /// right as declaring.
    /// </summary>
    public void Handle(in GuildWarAcceptRequest request)
    {
        if (Pair(request.Guild, GuildPower.DeclareWar) is not var (own, other) || !Relations.AcceptWar(own, other, Server.Now)) return;
        TellBoth(own, GuildChange.WarAccepted, other, GuildChange.WarAccepted);
        Server.TellOfWar(WarNews.TakenUp, own, other);
        Tell(new GuildWarAcceptAnswer());
    }

    public void Refuse(in GuildWarAcceptRequest _) => Tell(new GuildWarAcceptAnswer { Result = 2 });

    public void Handle(in GuildWarYieldRequest request)
    {
        // AreAtWar is asked before EndWar, so only a guild that is at war can yield.
        if (Pair(request.Guild, GuildPower.Surrender) is not var (own, other) || !Relations.AreAtWar(own, other)
            || !Relations.EndWar(own, other))
            return;
        TellBoth(own, GuildChange.Surrendered, other, GuildChange.OtherSurrendered);
        Server.TellOfWar(WarNews.Surrendered, own, other);
        Tell(new GuildWarYieldAnswer());
    }

    public void Handle(in GuildAllianceAskRequest request)
    {
        if (MasterPair(request.Guild) is not var (own, other) || !Relations.AskForAlliance(own, other, Server.Now)) return;
        TellOfAlliance(own, other);
        Tell(new GuildAllianceAskAnswer());
    }

    /// <summary>Refuses with the usual reason, which the client has a text for.</summary>
    public void Refuse(in GuildAllianceAskRequest request)
    {
        const int failed = 1, hasAnAlly = 2;
        // Looks at the guild that was asked, not at the player's own: if its first alliance name
        // is filled, the result is 2. An unknown guild gives 1.
        var isTaken = Server.Guilds.Find(request.Guild) is { } guild && guild.Info.mAllianceName[0] != "";
        Tell(new GuildAllianceAskAnswer { Result = isTaken ? hasAnAlly : failed });
    }

    public void Handle(in GuildAllianceCancelRequest request)
    {
        if (MasterPair(request.Guild) is not var (own, other) || !Relations.WithdrawAlliance(own, other)) return;
        TellOfAlliance(own, other);
        Tell(new GuildAllianceCancelAnswer());
    }

    /// <summary>Answers a request for an alliance. A no is an answer of its own, with a result that the client does not take for a refusal.</summary>
    public void Handle(in GuildAllianceDecisionRequest request)
    {
        const int yes = 1, declined = 1;
        if (MasterPair(request.Guild) is not var (own, other)) return;
        // WithdrawAlliance takes the guild that asked first. The player's guild was the one asked,
        // so a no passes other before own, the reverse of the cancelling handler. An answer other
        // than 1 counts as a no.
        if (request.Answer == yes ? !Relations.AcceptAlliance(own, other) : !Relations.WithdrawAlliance(other, own)) return;
        TellOfAlliance(own, other);
        // Accepting gives 0 and declining 1, while Refuse gives 2 when the decision itself failed.
        Tell(new GuildAllianceDecisionAnswer { Result = request.Answer == yes ? 0 : declined });
    }

    public void Refuse(in GuildAllianceDecisionRequest _) => Tell(new GuildAllianceDecisionAnswer { Result = 2 });

    public void Handle(in GuildAllianceBreakRequest request)
    {
        // Only guilds already allied get as far as EndAlliance; a request still open is ended by
        // cancelling or declining.
        if (MasterPair(request.Guild) is not var (own, other) || !Relations.AreAllied(own, other)
            || !Relations.EndAlliance(own, other, Server.Now))
            return;
        TellOfAlliance(own, other);
        Tell(new GuildAllianceBreakAnswer());
    }

    (Guild Own, Guild Other)? MasterPair(string other) =>
        Guild is { } guild && IsMasterOf(guild) && Server.Guilds.Find(other) is { } found && !IsOutOfBreath() ? (guild, found) : null;

    void TellOfAlliance(Guild own, Guild other) => TellBoth(own, GuildChange.AllianceChanged, other, GuildChange.AllianceChanged);

    /// <summary>
    /// False as well when either of the two has no guild that can be found.
    /// </summary>
    bool IsEnemyOf(Person other) => Guild is { } guild && Server.Guilds.Find(other.Look.mGuildName) is { } enemy && Relations.AreAtWar(guild, enemy);

    /// <summary>Counts somebody of a guild at war who has fallen by this character.</summary>
    void CountVictory(Person victim)
    {
        const int kills = 0, deaths = 1;
        // Past this check both guilds exist and are at war, which the null-forgiving marks below
        // and the search in Count rely on.
        if (!IsEnemyOf(victim)) return;
        var enemy = Server.Guilds.Find(victim.Look.mGuildName)!;
        // One fall is written down twice: as a kill for the player's guild and as a death for the
        // victim's.
        Count(Guild!, enemy, kills);
        Count(enemy, Guild!, deaths);
        Server.TellAll(new GuildWarNews { Sort = 9, KillerGuild = Guild!.Name, Killer = Self.Name, VictimGuild = enemy.Name, Victim = victim.Name });
    }

    void Count(Guild guild, Guild enemy, int side)
    {
        // Each guild has its own list of wars, so the enemy's place is looked up anew for each
        // side. The name must be in it: -1 would be no valid index.
        var war = Array.IndexOf(guild.Info.mWarName, enemy.Name);
        // Raised before it is read, so the members hear the new total: 4 becomes 5, and 5 is sent.
        var points = ++guild.Info.mWarPoint[war, side];
        foreach (var member in Server.MembersOf(guild)) member.Tell(new GuildWarPointMessage { War = war, Side = side, Points = points });
    }
}
