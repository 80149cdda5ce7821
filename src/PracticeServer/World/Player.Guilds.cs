/*
 * Takes a character into a guild and out of it again, by founding, applying, being accepted,
 * leaving or being expelled. Membership is held on two sides, the guild's member list and the
 * character's Info, and the Guild property counts it only where both agree. An application
 * likewise stands in the guild and in mGuildNameForPermit until it is cancelled or decided.
 * JoinGuildAgain brings the character's side into line after an absence. Leaving and expulsion of
 * a player who is there end in LoseGuild, whose time MayJoinGuild later counts from.
 */
namespace Vantor.PracticeServer;

/// <summary>The player founds guilds, looks for them, joins and leaves them.</summary>
sealed partial class Player
{
    /// <summary>
    /// The highest mark a founder may choose; the lowest is 1.
    /// </summary>
    const int MostMarks = 50;

    /// <summary>The character's guild, as long as that has it among its members.</summary>
    public Guild? Guild => Server.Guilds.Find(Info.mGuildName) is { } guild && guild.Has(Self.Name) ? guild : null;

    /// <summary>Brings the character's guild up to date: while the player was away, he may have been taken in or expelled.</summary>
    void JoinGuildAgain()
    {
        var applied = Server.Guilds.Find(Info.mGuildNameForPermit);
        if (applied?.Has(Self.Name) == true) (Info.mGuildName, Info.mGuildEnterTime) = (applied.Name, Server.Now);
        // A guild that no longer exists gives null, which is not true either, so an application to
        // it is cleared like one that was decided.
        if (applied?.HasApplicant(Self.Name) != true) (Info.mGuildNameForPermit, Info.mGuildPermitTime) = ("", 0);
        // Comes last, because the Guild property reads the name that may just have been set. For
        // somebody expelled it gives null.
        Guild.Mark(Self, Guild);
    }

    /// <summary>Tells the guild that he is here. The others see in their lists when he was there last.</summary>
    void TellGuildOfPresence()
    {
        if (Guild is not { } guild) return;
        // SetLevel calls this too, so a new level reaches the guild's records and the members'
        // lists as well.
        var slot = guild.SlotOf(Self.Name);
        (guild.Info.mMemberLoginTime[slot], guild.Info.mMemberLevel[slot]) = (Server.Now, Info.mLevel);
        foreach (var member in Server.MembersOf(guild))
        {
            member.Tell(new GuildMemberLoginTimeMessage { MemberSlot = slot, Time = Server.Now });
            member.Tell(new GuildMemberLevelMessage { MemberSlot = slot, Level = Info.mLevel });
        }
    }

    /// <summary>Days that somebody who has left a guild waits before he founds one, and longer until another one takes him.</summary>
    const int DaysToFound = 1, DaysToApply = 4;

    /// <summary>
    /// Demands no guild, no open application and enough days since the last guild. With 4 days,
    /// somebody who left at 1000 may apply from 1000 + 345600 = 346600.
    /// </summary>
    bool MayJoinGuild(int days) => Guild is null && Info.mGuildNameForPermit == "" && Server.Now - Info.mGuildLeaveTime >= days * SecondsOfDay;

    const int SecondsOfDay = 24 * 60 * 60;

    public void Handle(in GuildCreateRequest request)
    {
        var name = request.Guild.Trim();
        if (!MayJoinGuild(DaysToFound) || Info.mLevel < UtilitySetting.GUILD_CREATE_LV
            || Info.mInventorySilverMoney < UtilitySetting.GUILD_CREATE_SILVER)
            return;
        // The last checks before the silver is paid. The trimmed name is the one tested and
        // founded.
        if (request.Mark is < 1 or > MostMarks || !GuildList.CanBeNamed(name) || Server.IsNameOfGuild(name)) return;
        Pay(UtilitySetting.GUILD_CREATE_SILVER);
        Info.mGuildCreateTime = Info.mGuildEnterTime = Server.Now;
        // The guild is founded while the arguments are worked out, so it exists before the
        // character is shown with it.
        Self.ShowGuild(GuildChange.Founded,
            Server.Guilds.Found(name, Info.GetTribe_Look(), request.Mark, request.MarkColor, Self.Name, Info.mLevel, Server.Now));
        Tell(new GuildCreateAnswer());
    }

    public void Handle(in GuildSearchRequest request)
    {
        const int ownTribe = 1;
        // A search among all tribes passes 0 in place of a tribe.
        var (count, page) = Server.Guilds.Search(request.Guild, request.Sort == ownTribe ? Info.GetTribe_Look() : 0, request.First);
        Tell(new GuildSearchAnswer { Count = count });                       // the client empties its list first
        foreach (var guild in page) Tell(Self.GuildNews(GuildChange.FoundBySearch, guild));
    }

    public void Handle(in GuildPermitRequest request)
    {
        if (!MayJoinGuild(DaysToApply) || Server.Guilds.Find(request.Guild) is not { } guild || guild.Info.mTribe != Info.GetTribe_Look()) return;
        if (IsOutOfBreath()) return;
        // Apply enters the player on the guild's side; only if that succeeds does the character's
        // own record follow.
        if (guild.Has(Self.Name) || !guild.Apply(Self.Name, Info.mLevel, Server.Now)) return;      // a namesake would have his rights
        (Info.mGuildNameForPermit, Info.mGuildPermitTime) = (guild.Name, Server.Now);
        Server.TellMembers(guild, GuildChange.NewApplicant);
        Tell(Self.GuildNews(GuildChange.Applied, guild));
        Tell(new GuildPermitAnswer());
    }

    public void Handle(in GuildPermitCancelRequest _)
    {
        if (Info.mGuildNameForPermit == "" || IsOutOfBreath()) return;
        var guild = Server.Guilds.Find(Info.mGuildNameForPermit);                    // it may have ended
        guild?.ForgetApplicant(Self.Name);
        if (guild is not null) Server.TellMembers(guild, GuildChange.ApplicantGone);
        // Done even if the guild is gone, or the character could never apply elsewhere.
        EndApplication(GuildChange.ApplicationEnded, guild);
        Tell(new GuildPermitCancelAnswer());
    }

    void EndApplication(int change, Guild? guild)
    {
        (Info.mGuildNameForPermit, Info.mGuildPermitTime) = ("", 0);
        Tell(Self.GuildNews(change, guild));
    }

    public void Handle(in GuildPermitDecisionRequest request)
    {
        const int yes = 1;
        if (Guild is not { } guild || !guild.MayDo(Self.Name, GuildPower.AnswerApplicants) || !guild.HasApplicant(request.Applicant)) return;
        // Room matters only for a yes; a full guild can still refuse.
        if (request.Answer == yes && !guild.HasRoom) return;
        Server.Decide(guild, request.Applicant, request.Answer == yes);
        Tell(new GuildPermitDecisionAnswer());
    }

    /// <summary>Tells the character whether the guild has taken it in.</summary>
    public void HearDecision(Guild guild, bool isMember)
    {
        if (!isMember) EndApplication(GuildChange.Refused, guild);
        else
        {
            (Info.mGuildNameForPermit, Info.mGuildPermitTime, Info.mGuildEnterTime) = ("", 0, Server.Now);
            // The application is cleared and the time of entry set before the new guild is shown.
            Self.ShowGuild(GuildChange.Joined, guild);
        }
    }

    public void HearOfGuild(Guild guild, int change) => Tell(Self.GuildNews(change, guild, isForMember: true));

    public void Handle(in GuildLeaveRequest _)
    {
        // A master may leave only as the last member; && binds tighter than ||, so the count
        // concerns him alone.
        if (Guild is not { } guild || guild.Info.mMaster == Self.Name && guild.Info.mPerson > 1) return;
        // The member goes first, so a count of 0 then means that the guild is empty and is
        // dissolved. The local variable is needed from here on, since the Guild property no longer
        // finds the player in it.
        guild.Remove(Self.Name);
        if (guild.Info.mPerson == 0) Server.Dissolve(guild);
        LoseGuild(GuildChange.Left);
        Server.TellMembers(guild, GuildChange.Stays);
        Tell(new GuildLeaveAnswer());
    }

    [Command("takes you into the guild of that name, which is founded if there is none. Without a name you leave yours")]
    public static void Join(Player player, string guild = "")
    {
        const int someMark = 7, someColor = 230_180_060;
        var (server, name, level) = (player.Server, player.Self.Name, player.Info.mLevel);
        if (player.Guild is { } old)
        {
            // The leaving handler turns away a master who still has members, so another one is
            // crowned first. More than one person means that First finds somebody.
            if (old.Info.mMaster == name && old.Info.mPerson > 1) old.Crown(old.Members.First(member => member != name));
            player.Handle(new GuildLeaveRequest());
        }
        if (guild == "") return;
        player.Handle(new GuildPermitCancelRequest());                   // another guild would take him in as well
        if (server.Guilds.Find(guild) is { } known)
        {
            // Goes by way of an application that is accepted at once, without asking for tribe or
            // days of waiting.
            if (known.HasRoom && !known.Has(name) && known.Apply(name, level, server.Now))
            {
                player.Info.mGuildNameForPermit = known.Name;
                server.Decide(known, name, isMember: true);
            }
            else player.Hear("That guild has no room");
        }
        else if (!GuildList.CanBeNamed(guild)) player.Hear("No guild can have that name");
        else
            player.Self.ShowGuild(GuildChange.Founded,
                server.Guilds.Found(guild, player.Info.GetTribe_Look(), someMark, someColor, name, level, server.Now));
    }

    /// <summary>
    /// Notes when the guild was lost, which starts the waiting days, and shows the character
    /// without one.
    /// </summary>
    public void LoseGuild(int change)
    {
        Info.mGuildLeaveTime = Server.Now;
        Self.ShowGuild(change, null);
    }

    public void Handle(in GuildBanishRequest request)
    {
        var name = request.Member;
        if (Guild is not { } guild || !guild.MayDo(Self.Name, GuildPower.Expel) || !guild.Has(name) || name == guild.Info.mMaster
            || name == Self.Name)
            return;
        // Looked up before Remove, while he still counts among the members. Null means that he is
        // not there; then ShowMember is called by name, and JoinGuildAgain corrects his mark when
        // he returns.
        var player = Server.MembersOf(guild).FirstOrDefault(member => member.Self.Name == name);
        guild.Remove(name);
        if (player is not null) player.LoseGuild(GuildChange.Expelled);
        else Server.ShowMember(name, GuildChange.Expelled, null);
        Server.TellMembers(guild, GuildChange.MemberExpelled);
        Tell(new GuildBanishAnswer());
    }
}
