namespace Vantor.PracticeServer;

/// <summary>What guilds decide, and whom they tell.</summary>
public sealed partial class GameServer
{
    const float SecondsToDecide = 5;

    float sinceDecisions;

    internal GuildList Guilds => store.Guilds;

    internal Player? FindPlayer(string name) => Players.FirstOrDefault(player => player.Self.Name == name);

    internal IReadOnlyList<Player> MembersOf(Guild guild) => [.. Players.Where(player => player.Guild == guild)];

    /// <summary>All members who are there get the new record.</summary>
    internal void TellMembers(Guild guild, int change)
    {
        foreach (var member in MembersOf(guild)) member.HearOfGuild(guild, change);
    }

    /// <summary>Everybody hears of wars.</summary>
    internal void TellOfWar(int news, Guild one, Guild other) => TellAll(new TwoNamesNews { Sort = news, First = one.Name, Second = other.Name });

    /// <summary>A member will never come again. When it was the master, the next in rank leads on.</summary>
    void Bury(Guild guild, string member)
    {
        guild.Remove(member);
        if (guild.Info.mPerson == 0) Guilds.Dissolve(guild);
        else if (guild.Info.mMaster == member)
        {
            guild.Crown(guild.Members.MinBy(guild.RoleOf)!);
            FindPlayer(guild.Info.mMaster)?.ShowGuild(GuildChange.MasterNow, guild);
        }
        TellMembers(guild, GuildChange.MasterChanged);
    }

    /// <summary>The guild takes an applicant in, or not. He may be away.</summary>
    internal void Decide(Guild guild, string applicant, bool isMember)
    {
        var level = guild.Info.mPermitLevelInfo[Array.IndexOf(guild.Info.mPermitNameInfo, applicant)];
        guild.ForgetApplicant(applicant);
        if (isMember) guild.Add(applicant, level, GuildRole.Member, Now);
        TellMembers(guild, isMember ? GuildChange.NewMember : GuildChange.ApplicantRefused);
        FindPlayer(applicant)?.HearDecision(guild, isMember);
    }

    /// <summary>Guilds that no player leads are friendly to applicants and allies, and fear no war.</summary>
    void StepGuilds(float seconds)
    {
        sinceDecisions += seconds;
        if (sinceDecisions < SecondsToDecide) return;
        sinceDecisions = 0;
        foreach (var guild in BotGuilds.In(Guilds))
        {
            foreach (var applicant in guild.Info.mPermitNameInfo.Where(static name => name != "").ToList())
                if (FindPlayer(applicant)?.Zone.Manner is not Manner.Silent and var manner) Decide(guild, applicant, guild.HasRoom && manner != Manner.Declining);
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

    List<Guild> Askers(string[] names) => [.. names.Select(Guilds.Find).OfType<Guild>()];
}
