namespace Vantor.PracticeServer;

/// <summary>What guilds decide, and whom they tell.</summary>
public sealed partial class GameServer
{
    const float SecondsToDecide = 5;

    float sinceDecisions;

    internal GuildList Guilds => store.Guilds;

    internal Player? FindPlayer(string name) => Players.FirstOrDefault(player => player.Self.Name == name);

    internal IReadOnlyList<Player> MembersOf(Guild guild) => [.. Players.Where(player => player.Guild == guild)];

    /// <summary>Tells all members who are there the new record.</summary>
    internal void TellMembers(Guild guild, int change)
    {
        foreach (var member in MembersOf(guild)) member.HearOfGuild(guild, change);
    }

    /// <summary>Tells all members what the guild owns now.</summary>
    /// <param name="member">The place of one who has given something.</param>
    internal void TellFunds(Guild guild, int member = 0)
    {
        ref readonly var info = ref guild.Info;
        foreach (var player in MembersOf(guild))
            player.Tell(new GuildMoneySafeMessage
            {
                Score = info.mScore[1], Money1 = info.mMoneySafe[0], Money2 = info.mMoneySafe[1], Gold = info.mGoldSafe,
                BidMoney = info.mBidMoney, MemberSlot = member, MemberBidMoney = info.mMemberBidMoney[member],
            });
    }

    /// <summary>
    /// The player's character who is a member; null when nobody plays that one. A namesake of his is a stranger: the character's own record
    /// must name the guild, or that it applied there and was taken in while it was away.
    /// </summary>
    internal Avatar? FindMember(Guild guild, string name) =>
        FindAvatar(name) is { } one && one.Name == name && (one.Info.mGuildName == guild.Name || one.Info.mGuildNameForPermit == guild.Name)
            ? one : null;

    /// <summary>Gives gold to a member, also while he is away. What those get who live by themselves nobody counts.</summary>
    /// <returns>Whether his purse has room for it.</returns>
    internal bool PayGold(Guild guild, string member, int gold)
    {
        if (FindMember(guild, member) is null || FindOwner(member) is not { } owner) return true;
        if (owner.Info.mGoldMoney > S01_GLOBAL_OBJECT.MAX_INTEGER_NUMBER - gold) return false;
        if (Players.FirstOrDefault(player => player.Account == owner) is { } player) player.AddGold(gold);
        else owner.Info.mGoldMoney += gold;
        return true;
    }

    /// <summary>Lets the shop of a guild fall by a step, as a month has passed.</summary>
    void AgeShop(Guild guild)
    {
        if (guild.Info.mShopStep < 1 || guild.Info.mShopTime > Now) return;
        guild.TurnShop(guild.Info.mShopTime == 0 ? guild.Info.mShopStep : guild.Info.mShopStep - 1, Now);          // older worlds knew no such time
        TellMembers(guild, GuildChange.Enlarged);
    }

    /// <summary>Tells everybody of a war.</summary>
    internal void TellOfWar(int news, Guild one, Guild other) => TellAll(new TwoNamesNews { Sort = news, First = one.Name, Second = other.Name });

    /// <summary>Takes out a member who will never come again. When it was the master, the next in rank leads on.</summary>
    void Bury(Guild guild, string member)
    {
        guild.Remove(member);
        if (guild.Info.mPerson == 0) Dissolve(guild);
        else if (guild.Info.mMaster == member)
        {
            guild.Crown(guild.Members.MinBy(guild.RoleOf)!);
            ShowMember(guild.Info.mMaster, GuildChange.MasterNow, guild);
        }
        TellMembers(guild, GuildChange.MasterChanged);
    }

    /// <summary>Decides on an applicant, who may be away: takes him in, or not.</summary>
    internal void Decide(Guild guild, string applicant, bool isMember)
    {
        var level = guild.Info.mPermitLevelInfo[Array.IndexOf(guild.Info.mPermitNameInfo, applicant)];
        guild.ForgetApplicant(applicant);
        if (isMember) guild.Add(applicant, level, GuildRole.Member, Now);
        TellMembers(guild, isMember ? GuildChange.NewMember : GuildChange.ApplicantRefused);
        if (FindPlayer(applicant) is { } player && player.Info.mGuildNameForPermit == guild.Name) player.HearDecision(guild, isMember);
        else if (isMember) ShowMember(applicant, GuildChange.Joined, guild);
    }

    /// <summary>Shows everybody what has changed for a member. Whoever lives by himself can be seen in several zones.</summary>
    /// <param name="guild">Null when he is none any more.</param>
    internal void ShowMember(string name, int change, Guild? guild)
    {
        if (guild is not null && FindPlayer(name) is { } player && player.Guild == guild) player.Self.ShowGuild(change, guild);
        else
            foreach (var bot in People.OfType<Bot>().Where(bot => bot.Name == name).ToList()) bot.ShowGuild(change, guild);
    }

    /// <summary>Shows the marks of their guilds on those who live in a zone by themselves.</summary>
    internal void MarkMembers(ZoneWorld zone)
    {
        foreach (var bot in zone.Objects.OfType<Bot>()) Guild.Mark(bot, Guilds.Of(bot.Name));
    }

    internal bool IsOfPlayers(Guild guild) => FindMember(guild, guild.Info.mMaster) is not null;

    /// <summary>Leads the guilds that no player leads: they are friendly to applicants and allies, and fear no war.</summary>
    void StepGuilds(float seconds)
    {
        sinceDecisions += seconds;
        if (sinceDecisions < SecondsToDecide) return;
        sinceDecisions = 0;
        LetGuildsBid();
        foreach (var guild in Guilds.All.Values.ToList())
        {
            AgeShop(guild);
            RewardHunters(guild);
            if (IsOfPlayers(guild))
            {
                AwaitApplicant(guild);
                continue;
            }
            foreach (var applicant in guild.Info.mPermitNameInfo.Where(static name => name != "").ToList())
                if (FindPlayer(applicant)?.Zone.Manner is not Manner.Silent and var manner)
                    Decide(guild, applicant, guild.HasRoom && manner != Manner.Declining);
            foreach (var enemy in Askers(guild.Info.mRecvWarName))
                if (Relations.AcceptWar(guild, enemy, Now))
                {
                    TellMembers(enemy, GuildChange.WarAccepted);
                    TellOfWar(WarNews.TakenUp, guild, enemy);
                }
            foreach (var friend in Askers(guild.Info.mRecvAllianceName))
                if (Relations.AcceptAlliance(guild, friend)) TellMembers(friend, GuildChange.AllianceChanged);
        }
    }

    /// <summary>Sends somebody now and then who wants to join a guild that a player leads, while members are there to hear of it.</summary>
    void AwaitApplicant(Guild guild)
    {
        const int mostAtOnce = 3, chances = 12;
        if (Chance.Next(chances) != 0 || MembersOf(guild).Count == 0 || !guild.HasRoom
            || UtilitySetting.CountNames(guild.Info.mPermitNameInfo) >= mostAtOnce)
            return;
        const int leastLevel = 20, mostLevel = 60;
        var near = People.OfType<Bot>()
            .Where(bot => bot.Look.mTribe[0] == guild.Info.mTribe && !guild.HasApplicant(bot.Name) && Guilds.Of(bot.Name) is null
                && !IsNameTaken(bot.Name))
            .Select(static bot => (bot.Name, bot.Look.mLevel)).ToList();
        var all = near.Count > 0 ? near : [.. BotGuilds.StrangersTo(guild).Where(name => !IsNameTaken(name))
            .Select(name => (name, Chance.Next(leastLevel, mostLevel)))];
        if (all.Count == 0) return;
        var (applicant, level) = all[Chance.Next(all.Count)];
        if (guild.Apply(applicant, level, Now)) TellMembers(guild, GuildChange.NewApplicant);
    }

    /// <summary>Whether a member whom nobody ever meets is somewhere else now: for an hour after he was taken in, then two hours of three.</summary>
    internal bool IsElsewhere(Guild guild, string member)
    {
        const int hour = 60 * 60;
        return FindMember(guild, member) is null && (Now - guild.Info.mMemberLoginTime[guild.SlotOf(member)] < hour
            || (member.Sum(static letter => letter) + Now / hour) % 3 > 0);
    }

    List<Guild> Askers(string[] names) => [.. names.Select(Guilds.Find).OfType<Guild>()];
}
