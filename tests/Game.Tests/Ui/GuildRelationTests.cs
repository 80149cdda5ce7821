/*
 * Plays alliances and wars of the player's guild through its window, against guilds that live on
 * the practice server. Tests often write straight into a guild's Info on the server; the client
 * learns of that through Changed, which tells the members and steps on. Leaving Changed out is
 * used on purpose where the player shall act on old knowledge. Texts are checked by number with
 * Reads, and the guilds' own state is checked on the server.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Friends and enemies of the player's guild.</summary>
public sealed class GuildRelationTests : GuildWindowTest
{
    /// <summary>All members hear of a change that the test has made.</summary>
    void Changed(int change = GuildChange.AllianceChanged)
    {
        Game.Server.Game.TellMembers(Own, change);
        Game.Step(3);
    }

    void OpenTab(int tab)
    {
        Press($"Tab{tab}");
        Answered();
    }

    /// <summary>
    /// The field is pressed first, as typing goes to whatever has the focus.
    /// </summary>
    void Search(string field, string name)
    {
        Press(field);
        Game.Type(name);
        Press("Search");
        Answered();
    }

    // ---- allies ----

    [Fact]
    public void An_ally_is_found_and_its_enemies_are_known_until_both_part()
    {
        Open("//level 60; //guild 12");
        OpenTab(2);
        Game.Reads("Solbi");
        Game.Reads("Mistgate");
        Game.ReadsNot("Cloudgate");
        Assert.Null(UIController.ShownScreen<UIRank_New>());             // the same answer opens it, when the menu has asked
        Search("SearchInputLabel", "iron");
        Game.ReadsNot("Mistgate");
        // Nothing is found, yet the row from the search before stays: the next press is on
        // Ironlotus.
        Search("SearchInputLabel", "rust");
        Reads(607300);

        Press("ButtonObjs0", "Ironlotus");
        Reads(10572);
        Answered();
        // Takes the request back, so that the same guild can be asked a second time below.
        Press("ButtonObjs1", "Ironlotus");
        Reads(10573);
        Answered();
        Press("ButtonObjs0", "Ironlotus");
        Game.StepUntil(() => Own.Info.mAllianceName[0] != "");           // the others have thought about it
        Game.Reads("18/30");
        Press("Enemies");
        Game.Reads("Nightfern");
        Game.Reads("14");
        Press("Close");

        Press("Break");
        Reads(10992, "Ironlotus");
        Confirm();
        Game.Reads("Mistgate");
        // Parting moves the name from the allies to the broken alliances.
        Assert.Equal(("", "Ironlotus"), (Own.Info.mAllianceName[0], Own.Info.mBrokenAllianceName[0]));
        Assert.Empty(Game.Complaints);
    }

    [Fact]
    public void The_guilds_own_page_names_its_ally_as_soon_as_there_is_one()
    {
        Open("//level 60; //guild 12");
        // First an ally, then none, so that both halves of the page are seen to change places
        // while it stays open.
        foreach (var name in (string[])["Mistgate", ""])
        {
            Own.Info.mAllianceName[0] = name;
            Changed();
            Game.StepUntil(() => Window.GuildInfo!.GuildInfoTab!.AllianceObjs[1]!.IsActive == (name != ""));
            Assert.Equal(name == "", Window.GuildInfo!.GuildInfoTab!.AllianceObjs[0]!.IsActive);
        }
    }

    /// <summary>
    /// Goes through the refusals one after the other, each from a state written on the server: an
    /// enemy cannot be asked, nor anybody once two requests are out, and a member who is not master
    /// can neither break an alliance nor open the tab without one.
    /// </summary>
    [Fact]
    public void Who_has_asked_enough_or_is_at_war_asks_nobody_and_only_the_master_parts()
    {
        Open("//level 60; //guild 12");
        Relations.DeclareWar(Own, Guilds.Find("Ironlotus")!, 0);
        Relations.AcceptWar(Guilds.Find("Ironlotus")!, Own, 0);
        Changed();
        OpenTab(2);
        Press("ButtonObjs0", "Ironlotus");
        Reads(10552);
        Own.Info.mSendAllianceName = ["Here", "There"];
        Changed();
        Press("ButtonObjs0", "Mistgate");
        Reads(10551);

        Own.Info.mAllianceName[0] = "Mistgate";
        // Another member becomes master, so from here on the player has lost the right.
        Own.Crown(Own.Members.Last());
        Changed();
        Game.Reads("4/10");
        Press("Break");
        Reads(10570);
        Own.Info.mAllianceName[0] = "";
        Changed();
        // Goes back to the first tab, so that the refused presses can be seen to leave the window
        // there.
        OpenTab(0);
        Press("Tab2");
        Reads(10683);
        Press("Tab6");                                                   // hunts begin elsewhere
        Reads(10682);
        Assert.Equal(UIGuildTotalInfo.GUILD_TABTYPE.INFO, Window.GuildInfo!.tabType);
    }

    [Fact]
    public void A_trade_that_begins_takes_away_what_lay_over_the_guilds_window()
    {
        Open("//level 60; //guild 12; //ask alliance Ironlotus");
        OpenTab(2);
        Press("Requests");
        Assert.NotNull(Scenes.Find<UIGuildAllianceAcceptPopup>());
        // Opening the trade must take the popup along, though nobody has closed it.
        UIInGame.Instance!.Mainmenu!.OpenTradeInven();
        Game.StepUntil(static () => Scenes.Find<UIGuildAllianceAcceptPopup>() is null);
    }

    [Fact]
    public void Guilds_that_ask_are_answered_one_by_one_even_when_one_of_them_is_no_more()
    {
        Open("//level 60; //guild 12; //ask alliance Mistgate; //ask alliance Ironlotus");
        OpenTab(2);
        Assert.True(Window.GuildInfo!.Object.Find("AcceptDot")!.IsActive);
        Guilds.All.Remove("Mistgate");                                   // the player's guild does not know it yet
        Press("Requests");
        Game.Reads("18/30");
        // Mistgate is founded again under its old name with a request to the player's guild, so
        // that declining meets a guild that exists.
        Guilds.Add(Guilds.Found("Mistgate", 1, 1, 0, "Namu", 20, 0));
        Guilds.Find("Mistgate")!.Info.mSendAllianceName[0] = "Cloudgate";
        Press("Decline", "Mistgate");
        Reads(10566);
        Answered();
        Assert.Equal(["Ironlotus"], Own.Info.mRecvAllianceName.Where(static name => name != ""));

        var asker = Guilds.Find("Ironlotus")!;
        // Changed is not called, so the popup still offers Ironlotus and the refusal has to come
        // from the server.
        asker.Info.mAllianceName[0] = "Mistgate";                        // it did not wait
        Press("Agree", "Ironlotus");
        Reads(10319);
        asker.Info.mAllianceName[0] = "";
        // Free again, but no longer asking: this time the client is told, and the popup reports
        // it.
        Relations.WithdrawAlliance(asker, Own);
        Changed();
        Reads(607310);
        Relations.AskForAlliance(asker, Own, 0);
        Changed();
        Press("Agree", "Ironlotus");
        Reads(10565);
        // One guild was declined and the other accepted, so no request is left and the popup has
        // gone.
        Assert.Null(Scenes.Find<UIGuildAllianceAcceptPopup>());
        Game.Reads("Solbi");
        Assert.Equal("Cloudgate", Guilds.Find("Ironlotus")!.Info.mAllianceName[0]);
        Assert.Empty(Game.Complaints);
    }

    // ---- wars ----

    [Fact]
    public void A_war_is_declared_taken_up_counted_and_given_up()
    {
        Open("//level 60; //guild 9");
        // Pressed directly and not by OpenTab, because the tab stays shut: the text names 10, and
        // the guild stands at 9.
        Press("Tab3");
        Reads(10684, 10);
        Say("//guild 12");
        OpenTab(3);
        Reads(607338);
        Press("SubTab1");
        Answered();
        Press("Obj_Button1", "Emberwing");
        Reads(10977, "Emberwing");
        Confirm();
        Press("Obj_Button2", "Emberwing");
        Reads(10685);
        // The other guild takes up the war in its own time.
        Game.StepUntil(() => Own.Info.mWarName[0] != "");
        Reads(607335);

        Press("SubTab0");
        Answered();
        Game.Reads("Gureum");                                            // its master
        // Tells the client alone; the points on the server stay as they were.
        Game.Server.Tell(new GuildWarPointMessage { War = 0, Side = 0, Points = 3 });
        Reads(10697, 3, 0);
        // Giving up is refused on the day the war began and goes through once a day has passed.
        Press("Surrender", "Emberwing");
        Confirm();
        Reads(10699);
        Say("//days 1");
        Press("Surrender", "Emberwing");
        Confirm();
        Assert.All(WarTab.WarStateTab!.Arr_WarStateItem, static war => Assert.False(war!.Obj_NotEmptyInfo!.IsActive));
        // Both guilds must have lost the entry, not just the one that gave up.
        Assert.Equal(("", ""), (Own.Info.mWarName[0], Guilds.Find("Emberwing")!.Info.mWarName[0]));
        Assert.Empty(Game.Complaints);
    }

    /// <summary>
    /// While the question about Emberwing is open, that war ends and Nightfern moves into its slot.
    /// Confirming must then send nothing, or the player would surrender to a guild he was never
    /// asked about.
    /// </summary>
    [Fact]
    public void Who_surrenders_does_so_to_the_guild_in_the_question()
    {
        Open("//level 60; //guild 12");
        (Own.Info.mWarName[0], Own.Info.mWarName[1]) = ("Emberwing", "Nightfern");
        Own.Info.mWarTime.AsSpan().Fill(1);
        Changed(GuildChange.WarAccepted);
        OpenTab(3);
        Press("Surrender", "Emberwing");
        (Own.Info.mWarName[0], Own.Info.mWarName[1]) = ("Nightfern", "");
        Changed(GuildChange.OtherSurrendered);
        Confirm();
        Assert.Empty(Game.Server.Requests<GuildWarYieldRequest>());
    }

    [Fact]
    public void Whoever_fells_an_enemy_scores_for_his_guild()
    {
        const int reedBanks = 4, slash = 16, solbi = 0;
        Begin("//level 60; //guild 10");
        var enemies = Guilds.Find("Ironlotus")!;
        Relations.DeclareWar(Own, enemies, 0);
        Relations.AcceptWar(enemies, Own, 0);
        Changed();
        Game.Travel(reedBanks);
        var player = Game.Server.Player;
        var enemy = new Stroller(player.Self.Place, 5, player.Zone.Ground!, solbi);
        // The enemy gets his guild before he enters the zone.
        Guild.Mark(enemy, enemies);
        player.Zone.Add(enemy);
        // The condition does the work on each call: it puts the enemy beside the player, cuts his
        // life to at most 1 and strikes. One blow that lands is enough, and Math.Min leaves a dead
        // one at 0.
        Game.StepUntil(() =>
        {
            (enemy.Place, enemy.Life) = (player.Self.Place + Vector3.UnitX, Math.Min(1, enemy.Life));
            var own = player.Self.Place;
            S02_NETWORK_OBJECT.Instance.T_HIT(1, own.X, own.Y, own.Z, enemy.Sort, enemy.Index, enemy.Unique, slash, 0);
            return enemy.Life == 0;
        });
        Game.Step(2);
        // The same war may lie in different slots of the two guilds, so the enemy's slot is looked
        // up by name.
        var war = Array.IndexOf(enemies.Info.mWarName, Own.Name);
        // Side 0 is a guild itself and side 1 its enemy, so one point appears as [0, 0] here and
        // as [war, 1] over there.
        Assert.Equal((1, 1), (S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO.mWarPoint[0, 0], enemies.Info.mWarPoint[war, 1]));
    }

    /// <summary>What has happened since the player looked is found out when he presses. That renews the guild and leaves his page alone.</summary>
    [Fact]
    public void A_guild_that_is_looked_up_stays_on_its_page()
    {
        Open("//level 60; //guild 12");
        BotGuilds.Fill(Guilds.Find("Dustbloom")!, 10, Game.Server.Game, 30);
        OpenTab(3);
        Press("SubTab1");
        Answered();
        // A second press on the open tab must not put out its light.
        Press("SubTab1");
        Assert.Equal("UI_IMG_TAP_BG_ON", WarTab.ArrSp_SubTab[1]!.SpriteName);        // it stays lit under the finger
        Press("Sp_NextPage");
        Answered();
        Game.Reads("2/2");
        Press("Obj_Button1", "Dustbloom");
        // The other guild declares war while the player's question is open, so his OK comes too
        // late and brings another question.
        Relations.DeclareWar(Guilds.Find("Dustbloom")!, Own, 0);
        Changed(GuildChange.WarReceived);
        Game.Press("OK");
        Reads(10689);
        Game.Press("Cancel");
        Answered();
        Game.Reads("2/2");
        Game.Reads("Mistgate");
        // Dustbloom's row now offers another button, with which its declaration is taken up.
        Press("Obj_Button3", "Dustbloom");
        Answered();
        Assert.Equal("Dustbloom", Own.Info.mWarName[0]);

        Search("Input_SearchName", "night");                             // begins on its first page
        Game.Reads("1/1");
        Game.Reads("Nightfern");
        Press("Arr_SearchItem0");
        Game.Reads("Haneulbit");
        Assert.True(Window.GuildInfo!.OtherDetailInfo!.Object.IsActive);
        UIInGame.Instance!.Mainmenu!.SetMenuBack();
        OpenGuild();
        Assert.False(Window.GuildInfo.OtherDetailInfo.Exists());         // he looks for his own
    }

    [Fact]
    public void Three_wars_and_declarations_are_enough_for_either_side_and_only_a_right_of_ones_own_declares_one()
    {
        Open("//level 60; //guild 12; //ask war Ironlotus; //ask war Nightfern");
        var emberwing = Guilds.Find("Emberwing")!;
        OpenTab(3);
        Press("SubTab1");
        Answered();
        // With two declarations received the question still opens; it is cancelled so that no war
        // is counted.
        Press("Obj_Button1", "Emberwing");
        Game.Press("Cancel");

        // Takes the right from the player alone. SetPowers gives it back below, so the next
        // refusal comes from the number of declarations.
        Own.Info.mMemberPower[Own.SlotOf("Baram"), GuildPower.DeclareWar] = 0;
        Changed(GuildChange.WarReceived);
        Assert.Equal(UIGuildWarSearchItem.GUILD_WAR_SEARCH_STATE.IMPOSSIBLE_DECLARE, StateOf("Emberwing"));
        Own.SetPowers("Baram", 1);
        // The third declaration, after the two from the opening line, reaches the limit.
        Say("//ask war Quietwater");
        Assert.Equal(UIGuildWarSearchItem.GUILD_WAR_SEARCH_STATE.IMPOSSIBLE_DECLARE, StateOf("Emberwing"));
        // Sent past the window, to see that the server refuses as well and nothing reaches
        // Emberwing.
        S02_NETWORK_OBJECT.Instance.T_GUILD_WAR_ASK("Emberwing");
        Reads(10317);
        Assert.DoesNotContain("Cloudgate", emberwing.Info.mRecvWarName);
    }

    static UIGuildWarTab WarTab => (UIGuildWarTab)Window.GuildInfo!.WarTab!;

    /// <summary>
    /// Finds the guild among the rows now shown; First throws if it is on another page.
    /// </summary>
    static UIGuildWarSearchItem.GUILD_WAR_SEARCH_STATE StateOf(string guild) =>
        WarTab.WarDeclareTab!.Arr_SearchItem.First(row => row!.guildName == guild)!.searchState;
}
