/*
 * Sends guild requests through a running client to the practice server and checks the answers, the
 * server's guild record and the messages that reach the client. A test usually signs in with
 * client.Play, prepares the character with chat words through Say, sends a request through Network
 * and reads the reply with client.Answer. Requests take effect only while the game is stepped, and
 * client.Forget drops older messages before those of the next request are judged. Where a second
 * player is needed, an OtherClient joins the same game. The rules for war and alliance are tested
 * directly on a GuildList, without a client.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>Guilds, as the messages tell of them.</summary>
public sealed class GuildTests : IDisposable
{
    readonly TestClient client = new();

    public void Dispose() => client.Dispose();

    /// <summary>What the client heard of the guild's record since the last question, by the numbers of the changes.</summary>
    List<int> Changes => [.. client.Heard<ObjectGuildMessage>().Select(static news => news.Change)];

    /// <summary>
    /// Two frames follow the line so that its effects are in place on return, and a test can check
    /// or send the next request at once.
    /// </summary>
    void Say(string line)
    {
        Network.T_CHAT(2, line, "");
        client.Game.Step(2);
    }

    [Fact]
    public void A_guild_is_found_takes_the_player_in_and_lets_him_go()
    {
        client.Play("Baram");
        Network.T_GUILD_SEARCH("", 1, 1);
        Assert.Equal(2, client.Answer<GuildSearchAnswer>().Count);
        // The answer carries only the count. The guilds themselves come as messages of their own,
        // and these two frames let them arrive.
        client.Game.Step(2);
        var names = client.Heard<ObjectGuildMessage>().ConvertAll(static news => news.Guild.mGuildName);
        Assert.Equal(["Ironlotus", "Mistgate"], names);

        Network.T_DEMAND_RANK_INFO();
        var rank = client.Answer<RankAnswer>().Rank;
        // Place 4 has no guild to show, which reads as an empty name.
        Assert.Equal(("Ironlotus", "Emberwing", ""),
            (rank.mRANK_TRIBE_0_GUILD_INFO[0].mGuildName, rank.mRANK_TRIBE_2_GUILD_INFO[0].mGuildName, rank.mRANK_TRIBE_4_GUILD_INFO[0].mGuildName));
        Assert.Contains(rank.mRANK_TRIBE_1_AVATAR_INFO, static one => one is { mAvatarName: "Baram", mFightingPower: > 0 });

        // Drops what the search brought, so that Changes begins with the first application.
        client.Forget();
        Network.T_GUILD_PERMIT("Mistgate");
        client.Game.Step(2);
        Network.T_GUILD_PERMIT_CANCEL();
        client.Game.Step(2);
        Network.T_GUILD_PERMIT("Ironlotus");
        // Nobody answers for the guild here: Ironlotus has to take the applicant in by itself
        // within these 300 frames.
        client.Game.Step(30 * 10);
        // In order: 4 for asking Mistgate, 6 for withdrawing, 4 for asking Ironlotus and 8 for
        // being taken in.
        Assert.Equal([4, 6, 4, 8], Changes);
        Assert.Equal("Ironlotus", client.Server.Player.Self.Look.mGuildName);

        client.Forget();
        Network.T_GUILD_LEAVE();
        Assert.Equal(0, client.Answer<GuildLeaveAnswer>().Result);
        Network.T_GUILD_PERMIT("Mistgate");                                          // not before tomorrow
        Assert.NotEqual(0, client.Answer<GuildPermitAnswer>().Result);
    }

    /// <summary>Who looks a guild up, wants to join it or sees one of its members sees no more of it than its window shows.</summary>
    [Fact]
    public void A_guild_tells_its_notice_wealth_and_applicants_to_members_alone()
    {
        client.Play("Baram");
        Say("//join Windhouse");
        var server = client.Server.Game;
        // Held by reference, so that the assignments below change the server's own record.
        ref var guild = ref server.Guilds.Find("Windhouse")!.Info;
        (guild.mNotice, guild.mGoldSafe, guild.mBidMoney, guild.mMoneySafe[1], guild.mPermitNameInfo[0]) = ("We strike at dawn", 7, 8, 9, "Sora");
        // Place 0 is Baram, who founded the guild. Like the fields above, this one gets a value
        // other than its default, so that AssertIsFace fails if it is shown to a stranger.
        guild.mMemberBidMoney[0] = 6;
        var stranger = new OtherClient(client.Game);
        stranger.Play("Dalnim");
        stranger.Send(new GuildSearchRequest { Guild = "Windhouse", Sort = 2, First = 1 });
        AssertIsFace(stranger.Answer<ObjectGuildMessage>().Guild);
        stranger.Send(new GuildPermitRequest { Guild = "Windhouse" });
        AssertIsFace(stranger.Answer<ObjectGuildMessage>().Guild);
        client.Forget();
        server.Decide(server.Guilds.Find("Windhouse")!, "Dalnim", isMember: true);
        client.Game.Step(2);
        Assert.All(client.Heard<ObjectGuildMessage>().Where(static news => news.Change == GuildChange.NewMember),
            static news => Assert.Equal(("We strike at dawn", 7), (news.Guild.mNotice, news.Guild.mGoldSafe)));
        // Once admitted, the former stranger is sent the record with the notice that was blank for
        // him before.
        Assert.Equal("We strike at dawn", stranger.Answer<ObjectGuildMessage>().Guild.mNotice);

        // An outsider gets the name, the master, the head count and the first member's name, while
        // the fields filled in above must read as empty or 0.
        static void AssertIsFace(in G_GUILD_INFO shown)
        {
            Assert.Equal(("Windhouse", "Baram", 1, "Baram"), (shown.mGuildName, shown.mMaster, shown.mPerson, shown.mMemberName[0]));
            Assert.Equal(("", 0, 0, 0, "", 0),
                (shown.mNotice, shown.mGoldSafe, shown.mBidMoney, shown.mMoneySafe[1], shown.mPermitNameInfo[0], shown.mMemberBidMoney[0]));
        }
    }

    /// <summary>
    /// With an unknown name //join founds the guild, with a known one it makes the player a member
    /// there and takes him out of his old guild, and without a name he only leaves.
    /// </summary>
    [Fact]
    public void A_word_founds_a_guild_or_leads_into_another()
    {
        client.Play("Baram");
        Say("//join Windhouse");
        Say("//castles 10");
        Assert.Equal("Windhouse", client.Heard<CastleMessage>()[^1].Castles.mCastle_1_Master_GuildName);
        Say("//join Mistgate");
        // Windhouse gives 0 whether it is gone or merely without Baram, because a guild that isn't
        // found counts as role 0.
        Assert.Equal([GuildRole.Member, 0],
            new[] { "Mistgate", "Windhouse" }.Select(name => client.Server.Game.Guilds.Find(name)?.RoleOf("Baram") ?? 0));
        Say("//join");
        Assert.Equal("", client.Server.Player.Self.Look.mGuildName);
    }

    [Fact]
    public void A_master_leads_his_guild_and_it_is_kept()
    {
        client.Play("Baram");
        Network.T_GUILD_CREATE("Windhouse", 3, 255_000_000);                          // neither strong nor rich enough
        Assert.NotEqual(0, client.Answer<GuildCreateAnswer>().Result);
        Say("//level 60");
        Say("//silver 2000000");
        // The same request as before now passes, so the refusal came from the player's level and
        // silver and not from the arguments.
        Network.T_GUILD_CREATE("Windhouse", 3, 255_000_000);
        Assert.Equal(0, client.Answer<GuildCreateAnswer>().Result);

        var other = new OtherClient(client.Game);
        other.Play("Dalnim");
        other.Send(new GuildPermitRequest { Guild = "Windhouse" });
        // The application must have reached the server before the master can decide on it.
        client.Game.Step(2);
        Ask<GuildPermitDecisionAnswer>(() => Network.T_GUILD_PERMIT_ANSWER("Dalnim", 1));
        Ask<GuildMemberRoleAnswer>(() => Network.T_GUILD_MEMBER_ROLE("Dalnim", 2));
        Ask<GuildMemberCallnameAnswer>(() => Network.T_GUILD_MEMBER_CALLNAME("Dalnim", "the Moon"));
        Ask<GuildMemberPowerAnswer>(() => Network.T_GUILD_MEMBER_POWER("Dalnim", 1, 0, 0, 0, 0, 0, 0, 0, 0, 0));
        Ask<GuildGoldBoxAnswer>(() => Network.T_GUILD_GOLD_BOX("Dalnim", 0));
        // Dalnim writes the notice, not the master, after the role and powers given to him above.
        // The master's client must hear of it.
        other.Send(new GuildNoticeRequest { Notice = "Bring lanterns" });
        Assert.Equal("Bring lanterns", client.Answer<GuildNoticeMessage>().Notice);
        Say("//merits 300");
        // All 300 merits go into the guild's score. The requests up to the next sign-in use 100 of
        // them, which leaves the 200 checked there.
        Ask<GuildSafeMoneyAnswer>(() => Network.T_GUILD_SAFE_MONEY(2, 300, 0));
        Ask<GuildExpandAnswer>(() => Network.T_GUILD_EXPAND(1));
        Ask<GuildWarAskAnswer>(() => Network.T_GUILD_WAR_ASK("Nightfern"));
        Ask<GuildAllianceAskAnswer>(() => Network.T_GUILD_ALLIANCE_ASK("Ironlotus"));
        // Time for Nightfern and Ironlotus to answer. Their names stand in the record below only
        // if they agree.
        client.Game.Step(30 * 10);

        // The game is served anew and Baram signs in again, so the checks below show what outlived
        // the first session.
        client.Game.Serve(new());
        var guild = client.Play("Baram").Guild;
        Assert.Equal(["Baram", "Dalnim"], guild.mMemberName[..2]);
        Assert.Equal((2, "the Moon", 2, 200), (guild.mMemberRole[1], guild.mMemberCallName[1], guild.mGrade, guild.mScore[1]));
        Assert.Equal(("Nightfern", "Ironlotus", "Bring lanterns"), (guild.mWarName[0], guild.mAllianceName[0], guild.mNotice));

        // With Dalnim banished the master is the last member. His leaving ends the guild, which
        // must also vanish from its ally's record.
        Ask<GuildBanishAnswer>(() => Network.T_GUILD_BANISH("Dalnim"));
        Ask<GuildLeaveAnswer>(() => Network.T_GUILD_LEAVE());
        Assert.Null(client.Server.Game.Guilds.Find("Windhouse"));
        Assert.Equal("", client.Server.Game.Guilds.Find("Ironlotus")!.Info.mAllianceName[0]);
    }

    /// <summary>One guild can ask another for both at once. What is taken up first ends the other.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Allies_await_no_war_and_enemies_no_alliance(bool isWarFirst)
    {
        var guilds = new GuildList();
        var (asker, asked) = (guilds.Found("Windhouse", 1, 1, 0, "Baram", 60, 0), guilds.Found("Mistgate", 1, 1, 0, "Namu", 60, 0));
        // Both requests must be able to stand open together, or the second acceptance below would
        // fail for the wrong reason.
        Assert.True(Relations.DeclareWar(asker, asked, 0) && Relations.AskForAlliance(asker, asked, 0));
        // The sides are swapped here because the guild that was asked is the one that accepts.
        Assert.True(isWarFirst ? Relations.AcceptWar(asked, asker, 0) : Relations.AcceptAlliance(asked, asker));
        Assert.False(isWarFirst ? Relations.AcceptAlliance(asked, asker) : Relations.AcceptWar(asked, asker, 0));
        Assert.Equal((isWarFirst, !isWarFirst), (Relations.AreAtWar(asker, asked), Relations.AreAllied(asked, asker)));
    }

    /// <summary>Somebody is called like a guild's master since before such names were kept for others.</summary>
    [Fact]
    public void A_members_namesake_has_no_part_in_the_guild_and_does_not_silence_it()
    {
        // The steps of signing in are taken one by one, because the name has to be changed after
        // the character is made and before he enters.
        var session = client.SignIn().GameID;
        client.Create("Baram");
        client.Server.Game.FindAvatar("Baram")!.Info.mAvatarName = "Solbi";
        client.Enter(session);
        var (server, namesake) = (client.Server.Game, client.Server.Player);
        var guild = server.Guilds.Find("Ironlotus")!;
        // Both calls look for the member by name while a stranger of that name is in the game. The
        // payment must succeed without reaching him.
        Assert.True(server.PayGold(guild, "Solbi", 100));
        server.ShowMember("Solbi", GuildChange.RoleChanged, guild);
        Assert.Equal(("", 0, null), (namesake.Info.mGuildName, namesake.Info.mGoldMoney, namesake.Guild));

        var other = new OtherClient(client.Game);
        other.Play("Dalnim");
        other.Send(new GuildPermitRequest { Guild = guild.Name });
        client.Game.StepUntil(() => guild.Has("Dalnim"));                              // its master still answers
    }

    /// <summary>A changed client can ask for anything.</summary>
    [Fact]
    public void A_member_who_asks_for_more_than_he_may_changes_nothing()
    {
        client.Play("Baram");
        foreach (var line in new[] { "//level 60", "//silver 5000000", "//join Mistgate", "//merits 100", "//item 1519 5" }) Say(line);
        var (own, guild) = (client.Server.Player, client.Server.Player.Guild!);
        // Gives the guild a score to spend, so that an expansion wrongly granted would show in
        // State.
        guild.Info.mScore[1] = 5000;
        var before = State();
        // He owns 100 merits: 101 is one too many, -100 would turn the payment round, and
        // int.MaxValue tries for an overflow. Most of the rest need rights that a plain member
        // lacks, or a player without a guild.
        foreach (var ask in (Func<bool>[])
        [
            () => Network.T_GUILD_SAFE_MONEY(2, 101, 0), () => Network.T_GUILD_SAFE_MONEY(2, -100, 0), () =>
                Network.T_GUILD_SAFE_MONEY(4, int.MaxValue, 0),
            () => Network.T_GUILD_SAFE_MONEY(6, 1, 0), () => Network.T_GUILD_SAFE_MONEY(int.MinValue, 1, int.MaxValue),
            () => Network.T_GUILD_EXPAND(1), () => Network.T_GUILD_EXPAND(2), () => Network.T_GUILD_EXPAND(-1), () =>
                Network.T_GUILD_NOTICE("I lead now"),
            () => Network.T_GUILD_MEMBER_ROLE("Baram", GuildRole.Master), () => Network.T_GUILD_MEMBER_POWER("Baram", 1, 1, 1, 1, 1, 1, 1, 1, 1, 1),
            () => Network.T_GUILD_DELEGATION("Baram"), () => Network.T_GUILD_BANISH(guild.Info.mMaster), () => Network.T_GUILD_GOLD_BOX("Baram", -5),
            () => Network.T_GUILD_PERMIT_ANSWER("Somebody", 1), () => Network.T_GUILD_PERMIT("Ironlotus"), () =>
                Network.T_GUILD_CREATE("Windhouse", 1, 0),
        ])
        {
            Assert.True(ask());
            client.Game.Step(2);
            // A refusal must still be answered, or the client would go on waiting for the result.
            Assert.False(Network.mWaitForPacketResult);
            Assert.Equal(before, State());
        }

        // Puts the player's and the guild's values into one string, so that one comparison covers
        // both. A new request in the list above needs the values it could change added here.
        string State() => string.Join(' ',
            [own.Info.mGuildName, own.Info.mGuildNameForPermit, own.Info.mContributionPoint, own.Info.mInventorySilverMoney,
                own.Info.mGoldMoney, UtilitySetting.Get_inventoryItemTotalAmount(1519), guild.RoleOf("Baram"),
                guild.MayDo("Baram", GuildPower.EditNotice), guild.Info.mMaster, guild.Info.mDelegationName,
            guild.Info.mPerson, guild.Info.mGrade, guild.Info.mShopStep, guild.Info.mScore[1], guild.Info.mMoneySafe[1],
            guild.Info.mBidMoney, guild.Info.mNotice]);
    }

    /// <summary>Makes a request that succeeds.</summary>
    void Ask<TAnswer>(Func<bool> request) where TAnswer : struct, IReply
    {
        // Without this, Answer could take an older reply of the same type for the new one.
        client.Forget();
        Assert.True(request());
        // Result is looked up by name, so TAnswer needs a public field called exactly that.
        // Otherwise the lookup gives null and the test ends in an exception.
        Assert.Equal(0, typeof(TAnswer).GetField("Result")!.GetValue(client.Answer<TAnswer>()));
    }
}
