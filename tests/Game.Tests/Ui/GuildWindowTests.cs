/*
 * Plays the guild window from search to dissolution, with the real client and the practice server
 * in one process. Each test sets up a character with chat commands, presses buttons by name, reads
 * texts by their number in the string table, and then compares the server's state through Own and
 * Guilds. Edits made straight on that state are unknown to the client until a message such as
 * TellMembers or an answer brings them. After a request, Answered lets the waiting flag and the
 * cover clear before the next press. Some tests open the data folder again to see what was saved.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>From a search to a guild of one's own, and what its members do there.</summary>
public sealed class GuildWindowTests : GuildWindowTest
{
    /// <summary>
    /// The //item commands below write the same two numbers out, so a change here must be made
    /// there too.
    /// </summary>
    const int RaidTicket = 1519, BiddingTicket = 1525;

    [Fact]
    public void A_guild_is_found_on_any_page_and_takes_in_who_applies()
    {
        Open("//level 20");
        // The paging steps need a list of two pages with Ironlotus on the first; these five guilds
        // lengthen it.
        for (var i = 0; i < 5; i++) Guilds.Found($"Lantern{i}", 1, 5, 0, $"Nobody{i}", 30, 0);
        Press("Join");
        Answered();
        Game.Reads("Ironlotus");
        Game.Reads("1/2");
        Press("Sp_NextPage");
        Answered();
        Reads(10554, 6);
        Game.ReadsNot("Ironlotus");
        Press("Sp_NextPage");                                            // there is none
        Answered();
        Game.Reads("2/2");

        Press("Input_SearchName");
        Game.Type("mist");
        Press("Search");
        Answered();
        Game.Reads("1/1");
        Game.Step(30);                                                   // guilds decide every five seconds: they have just done so
        Press("Obj_JoinState1");
        Reads(10614, "Mistgate");
        Press("Obj_JoinState3");
        Reads(10617);
        Reads(10613);

        Guilds.Dissolve(Guilds.Find("Mistgate")!);                       // the player does not know it yet
        // The window still shows the dissolved guild, so the press gets a refusal. The search had
        // narrowed the list to one page for "mist", and Ironlotus can be read again only because
        // the refusal brings a new list.
        Press("Obj_JoinState1");
        Reads(10616);
        Game.Reads("Ironlotus");                                         // what the player sees is true again
        Press("Obj_JoinState1", "Lantern2");
        Reads(10614, "Lantern2");
        // Withdrawing from a guild that has gone meanwhile must end in the same text, 10613, as
        // withdrawing from one that still stands.
        Guilds.Dissolve(Guilds.Find("Lantern2")!);
        Press("Obj_JoinState3");
        Reads(10613);
        Press("Obj_JoinState1", "Ironlotus");
        Reads(10614, "Ironlotus");
        // Nothing is pressed here: the guild decides by itself, and the window must turn from the
        // search to the guild's own page.
        Game.StepUntil(static () => Character.mGuildName == "Ironlotus");
        Game.Step(3);
        Assert.True(Window.GuildInfo is { tabType: UIGuildTotalInfo.GUILD_TABTYPE.INFO } && Window.JoinCreate is null);
        Reads(10610);
        Assert.Empty(Game.Complaints);
    }

    [Fact]
    public void Whoever_has_left_a_guild_waits_a_day_to_found_one_and_four_to_join_one()
    {
        // The commands run in order: the character joins Mistgate, and the bare //join takes him
        // out again, which starts both waits.
        Open("//level 60; //join Mistgate; //join");
        Press("Found");
        Reads(10620);
        Press("Join");
        Answered();
        Reads(604820);
        Game.ReadsNot(VynStringTable.Get(604818));
        Say("//days 4");
        Press("Search");
        Answered();
        Press("Obj_JoinState1", "Ironlotus");
        Reads(10614, "Ironlotus");
        // The server turns him down directly, without waiting for the guild's own decision. The
        // row must then accept a second application.
        Game.Server.Game.Decide(Guilds.Find("Ironlotus")!, "Baram", isMember: false);
        Reads(10613);                                                    // nothing is pending any more
        Press("Obj_JoinState1", "Ironlotus");
        Reads(10614, "Ironlotus");
        Press("Back");
        // The four days are over, but an application is out, so founding is refused with 10619 and
        // not with the 10620 of the first try.
        Press("Found");
        Reads(10619);
    }

    [Fact]
    public void A_new_guild_gets_its_name_mark_and_colour_unless_something_is_wrong_with_them()
    {
        // Level 50 is one short of the 51 that the refusal names. At 51 the page opens, and the
        // next thing to stop him is 10584, before he gets his silver.
        Open("//level 50");
        Press("Found");
        Reads(10618, 51);
        Say("//level 51");
        Press("Found");
        Press("Create");
        Reads(10584);
        Say("//silver 200000");
        // Each row breaks one rule and expects its own text: no name, 13 characters, a comma,
        // letters that are not accepted, and a name that another guild bears.
        foreach (var (name, refusal) in new[] { ("", 10585), ("Thirteenlong0", 10586), ("Wind,house", 10587),
            ("Işıklar", 10588), ("Ironlotus", 604800) })
        {
            // A refused name stays in the field, so it is erased before the next one is typed.
            // Lifting the limit lets all 13 characters in; otherwise the field would cut the name
            // and the check for length would not be reached.
            Press("Input_Name");
            while (Window.JoinCreate!.GuildCreate!.Input_Name!.Value != "") Game.Press(Key.Backspace);
            Window.JoinCreate.GuildCreate.Input_Name.Limit = 0;          // as for letters that take two bytes
            if (name != "") Game.Type(name);
            Press("Create");
            Reads(refusal);
        }
        Press("Input_Name");
        // Nine presses erase the nine letters of "Ironlotus", the last name refused.
        for (var i = 0; i < 9; i++) Game.Press(Key.Backspace);
        Game.Type("Windhouse");
        // The 7 in this label is the mark that the server must have stored as mMarkSort below.
        Game.Press(VynStringTable.Get(10589, 7));
        Press("ColourButton");
        Press("Picker");
        Press("Close");
        Press("Create");
        Game.StepUntil(static () => Character.mGuildName == "Windhouse");
        Answered();
        Game.Reads("1/10");
        // The stored number is turned into a colour the way the client does it, then both sides
        // are rounded, so that the icon in the window is compared with what the server keeps.
        var color = UtilitySetting.Get_GuildColor(Own.Info.mMarkColor);
        Assert.Equal((7, 100_500, GuildRole.Master), (Own.Info.mMarkSort, Character.mInventorySilverMoney, Character.mGuildMemberRole));
        Assert.Equal(color.Rounded, Window.GuildInfo!.GuildInfoTab!.Sp_GuildIcon!.Color.Rounded);
        Assert.NotEqual(240_200_096, Own.Info.mMarkColor);
        Assert.Empty(Game.Complaints);
    }

    [Fact]
    public void Members_give_what_they_have_and_the_guild_grows_by_it()
    {
        // The amounts below are measured against this stock: 901 of 900 merits, 13 of 12 raid
        // tickets and 31 of 30 bidding tickets are each one too many and are refused with a text
        // of their own.
        Open("//level 60; //join Windhouse; //item 1519 12; //item 1525 30; //merits 900; //castles 6");
        Press("Give");
        Press("Give0");
        Reads(10555);
        Enter("901", "Amount0");
        Press("Give0");
        Reads(10556);
        Press("Give1");
        Reads(10558);
        Enter("13", "Amount1");
        Press("Give1");
        Reads(10559);
        Press("Give2");
        Reads(10560);                                                    // not the time

        Enter("800", "Amount0");
        // The client still counts 900 points, so 800 passes its own check and the refusal 10557
        // has to come from the server. The typed 800 stays in the field for the next try.
        Game.Server.Player.Info.mContributionPoint = 0;                  // the server knows better
        Press("Give0");
        Reads(10557);
        Game.Reads("800");
        Game.Server.Player.Info.mContributionPoint = 900;
        Game.Step(40);
        Press("Give0");
        Reads(10612);
        Game.StepUntil(() =>                                             // killed at any moment, the server has it here or there
        {
            // The files are read afresh at each look. They may hold 0 and 900 or 800 and 100; a
            // sum of 100 would mean points lost, and 1700 points counted twice.
            var left = new WorldStore(Game.DataFolder, isFresh: false);
            var score = left.Guilds.Find("Windhouse")!.Info.mScore[1];
            Assert.Equal(900, score + left.FindAvatar("Baram")!.Info.mContributionPoint);
            return score > 0;
        });
        Answered();
        Assert.Equal((800, 100), (Own.Info.mScore[1], Character.mContributionPoint));

        Press("Give");
        Enter("5", "Amount1");
        Press("Give1");
        Answered();
        Say("//castles 1");                                              // guilds bid
        Press("Give");
        Enter("31", "Amount2");
        Press("Give2");
        Reads(10561);
        Enter("12", "Amount2");
        Press("Give2");                                                  // the master may give more than others
        Answered();
        // Of 12 raid tickets 5 are given and 7 remain; of 30 bidding tickets 12 are given and 18
        // remain.
        Assert.Equal((5, 12, 7, 18),
            (Own.Info.mMoneySafe[1], Own.Info.mBidMoney, UtilitySetting.Get_inventoryItemTotalAmount(RaidTicket),
                UtilitySetting.Get_inventoryItemTotalAmount(BiddingTicket)));

        Press("Obj_Extend");
        Game.Press("OK");
        Reads(10602);
        // With silver the guild grows to 30 places and pays 100 of its 800 points, which leaves
        // the 700 checked at the end.
        Say("//silver 1000000");
        Press("Obj_Extend");
        Confirm();
        Reads(10607);
        Game.Reads("1/30");
        Press("Obj_Extend");
        Game.Press("OK");
        Reads(10602);                                                    // 700 points are left, but no silver

        // These steps give the server time to save before the folder is read. The character keeps
        // 900 - 800 = 100 points.
        Game.Step(40);
        var kept = new WorldStore(Game.DataFolder, isFresh: false);      // what a killed server leaves
        Assert.Equal((700, 5, 12, 2, 100),
            (kept.Guilds.Find("Windhouse")!.Info.mScore[1], kept.Guilds.Find("Windhouse")!.Info.mMoneySafe[1],
                kept.Guilds.Find("Windhouse")!.Info.mBidMoney, kept.Guilds.Find("Windhouse")!.Info.mGrade,
                kept.FindAvatar("Baram")!.Info.mContributionPoint));
    }

    [Fact]
    public void A_member_gives_ten_tickets_for_a_bidding_and_no_more()
    {
        // In Mistgate the player is an ordinary member, unlike in Windhouse, where as master he
        // could give 12.
        Open("//level 60; //join Mistgate; //item 1525 30; //castles 1");
        Press("Give");
        Enter("11", "Amount2");
        Press("Give2");
        Reads(10563);
        Enter("10", "Amount2");
        Press("Give2");
        Answered();
        Press("Give");
        Game.Reads("10/10");
        // The limit counts what was given before: 11 at once is refused with 10563, and after 10
        // even one more with 10562. So 30 - 10 = 20 tickets remain.
        Enter("1", "Amount2");
        Press("Give2");
        Reads(10562);
        Assert.Equal(20, UtilitySetting.Get_inventoryItemTotalAmount(BiddingTicket));
    }

    [Fact]
    public void The_master_takes_people_in_and_sends_them_away()
    {
        Open("//level 60; //join Windhouse");
        Press("Obj_JoinPermitButton");
        Reads(604852);
        Press("Close");
        Game.StepUntil(() => Own.Info.mPermitNameInfo[0] != "");         // somebody who lives in town has heard of it
        Game.Step(3);
        Assert.True(Window.GuildInfo!.GuildInfoTab!.Sp_GuildPermitNewDot!.Object.IsActive);
        var first = Own.Info.mPermitNameInfo[0];
        Press("Obj_JoinPermitButton");
        Press("Refuse", first);
        Answered();
        Assert.False(Own.HasApplicant(first) || Own.Has(first));

        Game.StepUntil(() => Own.Info.mPermitNameInfo[0] != "");
        var second = Own.Info.mPermitNameInfo[0];
        // At grade 1 there are ten places. The master and nine invented members fill them, so
        // taking in the applicant must fail with 10626.
        Own.Info.mGrade = 1;
        for (var i = 0; i < 9; i++) Own.Add($"Nobody{i}", 1, GuildRole.Member, 0);
        Game.Server.Game.TellMembers(Own, GuildChange.NewMember);
        Game.Step(3);
        Press("TakeIn", second);
        Reads(10626);
        Own.ForgetApplicant(second);                                     // he has thought better of it
        // The window still lists him, so this refuses somebody whom the server no longer has as an
        // applicant.
        Press("Refuse", second);
        Own.Apply(second, 10, 0);
        // Nine members remain, which frees the place that the second try needs.
        Own.Remove("Nobody0");
        Game.Server.Game.TellMembers(Own, GuildChange.MemberExpelled);
        Game.Step(3);
        Press("TakeIn", second);
        Answered();
        Assert.True(Own.Has(second));
        // If he is not in the zone, body is null and the comparison below fails at once; later
        // lines may therefore use body! freely.
        var body = Game.Server.Player.Zone.Objects.OfType<Bot>().FirstOrDefault(bot => bot.Name == second);
        Assert.Equal("Windhouse", body?.Look.mGuildName);

        Press("Close");
        Press("Tab1");
        Answered();
        Game.Reads(second);
        Press("Obj_Expel", second);
        Reads(10973, second);
        Confirm();
        Game.StepUntil(() => !IsInWindow(second));                       // he himself may stand in the square
        Game.Reads("ONLINE");                                            // the new list knows who is here
        Assert.Equal((false, ""), (Own.Has(second), body!.Look.mGuildName));
        Assert.Empty(Game.Complaints);
    }

    [Fact]
    public void Ranks_and_rights_are_shared_out_and_one_day_another_one_leads()
    {
        Open("//level 60; //guild 6");
        // A copy of the names without the player's own. It keeps its order and still holds
        // members[3] after he is removed; the steps below use indexes 0 to 4.
        var members = Own.Members.Where(static name => name != "Baram").ToArray();
        Press("Authority");
        Answered();
        foreach (var name in members[..2])
        {
            Press("SubButtons0", name);
            Confirm();
            Reads(10582);
        }
        // Two deputies are already named, so the third is refused with 10577 at once, and there is
        // no question to confirm.
        Press("SubButtons0", members[2]);
        Reads(10577);
        Assert.Equal([GuildRole.Deputy, GuildRole.Deputy, GuildRole.Member], members[..3].Select(Own.RoleOf));

        Press("SubButtons2", members[0]);
        // Right0 and Right2 stand for editing the notice and expelling. Buttons1 gives them to all
        // the others, not only to the member whose row was opened, with one request for each in
        // the order of the list.
        Press("Right0");
        Press("Right2");
        Press("Buttons1");
        Reads(10581);
        Assert.Equal(members, Game.Server.Requests<GuildMemberPowerRequest>().Select(static request => request.Member));
        Assert.All(members, name =>
            Assert.True(Own.MayDo(name, GuildPower.EditNotice) && Own.MayDo(name, GuildPower.Expel) && !Own.MayDo(name, GuildPower.Enlarge)));

        Press("Right3");
        Own.Remove(members[3]);                                          // he has left, and the player has not heard of it
        // The requests go out one after another and stop at the first refusal: members[2] already
        // has the new right, members[3] is gone, and members[4] is not reached. The popup must be
        // uncovered although the series broke off.
        Press("Buttons1");
        Reads(604801);
        Assert.True(Own.MayDo(members[2], GuildPower.Enlarge) && !Own.MayDo(members[4], GuildPower.Enlarge));
        Assert.False(Game.Screen<UIGuildAuthorityPlayerPopup>().BlockObj!.IsActive);
        Press("Close");

        Press("SubButtons1", members[2]);
        Confirm();
        Press("Authority");
        // SubButtons1 names a successor and SubButtons3 takes that back, which empties
        // mDelegationName. The popup closes after each naming, so it has to be opened again.
        Press("SubButtons3", members[2]);                                // he would rather go on himself
        Reads(10986, members[2]);
        Confirm();
        Assert.Equal("", Own.Info.mDelegationName);
        Press("Authority");
        Answered();
        Press("SubButtons1", members[1]);
        Confirm();
        Assert.Null(Scenes.Find<UIGuildAuthorityPopup>());
        Press("Tab1");
        Reads(10625, members[1], "23 h 59 min");
        // The handover takes a day, of which the text has just shown 23 h 59 min. With the day
        // passed, the server itself changes the master.
        Say("//days 1");
        Press("Tab0");
        Game.StepUntil(() => Own.Info.mMaster == members[1]);
        Answered();
        Reads(10610);                                                    // what remains are his own rights
        Assert.Equal((GuildRole.Member, false), (Character.mGuildMemberRole, Own.MayDo("Baram", GuildPower.EditNotice)));
        Press("Authority");
        Reads(10226);

        // The rights given earlier must outlast both the change of master and a new start from the
        // disk.
        Game.Step(40);
        var kept = new WorldStore(Game.DataFolder, isFresh: false).Guilds.Of("Baram")!;
        Assert.True(kept.Info.mMaster == members[1] && kept.MayDo(members[0], GuildPower.Expel) && !kept.MayDo(members[0], GuildPower.GiveTitles));
    }

    [Fact]
    public void A_notice_reaches_everybody_and_news_of_gifts_leave_alone_what_is_being_typed()
    {
        const string notice = "Işıklar köprüde yanacak!";                // some of these letters are not Korean
        Open("//level 60; //join Windhouse");
        Press("Obj_NoticeComplete");
        Press("Input_Notice");
        Game.Type(notice);
        // News of the score arrives while the notice is only typed and not yet sent. The page must
        // show the 77 without writing the old notice over the field.
        Game.Server.Tell(new GuildMoneySafeMessage { Score = 77 });
        Game.Step(2);
        Game.Reads("77");
        Press("Obj_NoticeComplete");
        Reads(10609);
        Say("//merits 1");
        Press("Tab1");
        Press("Tab0");
        Game.Reads(notice);

        Press("Input_Notice");
        foreach (var _ in notice) Game.Press(Key.Backspace);
        Press("Obj_NoticeComplete");
        Reads(10605);
        Press("Input_Notice");
        Game.Type(new('무', 100));
        // The letter takes three bytes in UTF-8, so 100 of them would need 300. Only 240 in this
        // range is a multiple of three: the field stops after 80 whole letters.
        Assert.InRange(Encodings.Utf8.GetByteCount(Window.GuildInfo!.GuildInfoTab!.Input_Notice!.Value), 238, 240);
        Press("Obj_NoticeComplete");
        // 80 letters against the 24 of the first notice show that the new one has arrived.
        Game.StepUntil(() => Own.Info.mNotice.Length > notice.Length);
        Assert.Equal(Window.GuildInfo.GuildInfoTab.Input_Notice.Value, Own.Info.mNotice);
    }

    [Fact]
    public void The_last_member_ends_his_guild_when_nobody_waits_for_it()
    {
        Open("//level 60; //guild 2");
        Press("Leave");
        Reads(10600);
        // With a second member leaving is refused with 10600. Alone, the master is still held back
        // with 10592 while an applicant and a request for an alliance are open; once both are
        // withdrawn he is asked to confirm.
        Own.Remove(Own.Members.Last());
        Own.Apply("Somebody", 20, 0);
        Relations.AskForAlliance(Own, Guilds.Find("Ironlotus")!, 0);
        Changed();
        Press("Leave");
        Reads(10592);
        Own.ForgetApplicant("Somebody");
        Relations.WithdrawAlliance(Own, Guilds.Find("Ironlotus")!);
        Changed();
        Press("Leave");
        Reads(10966, "Cloudgate");
        Confirm();
        Assert.Equal((null, ""), (Guilds.Find("Cloudgate"), Character.mGuildName));
        Assert.True(Window.GuildInfo is null && Window.JoinCreate is not null);
        Reads(604810);

        void Changed()
        {
            // The edits above touch only the server's guild; this message and the steps after it
            // bring them to the window.
            Game.Server.Game.TellMembers(Own, GuildChange.MemberChanged);
            Game.Step(3);
        }
    }

    /// <summary>A window that is hidden hears no answer, and one that turns to another page may have waited for it.</summary>
    [Fact]
    public void Nothing_stays_covered_when_the_player_goes_away_or_is_sent_away()
    {
        Open("//level 60; //guild 3");
        Press("Tab1");
        Answered();
        Press("Obj_Expel", Own.Members.Last());
        // Confirm would wait for the answer and so uncover the window. Here it must still be
        // covered when it is hidden, so that the answer comes while nobody listens.
        Game.Press("OK");
        Assert.True(Window.Obj_Block!.IsActive);
        Window.DeActivateUI();
        Game.StepUntil(static () => !S02_NETWORK_OBJECT.Instance.mWaitForPacketResult);
        Window.ActivateUI();
        Assert.False(Window.Obj_Block.IsActive);

        Press("Authority");
        // The rights popup, the number keys and the cover are all open when the expulsion comes.
        // The guild's page and the rights popup must go with it, while the keys stay and their OK
        // must do no harm.
        Window.GuildInfo!.GuildInfoTab!.Obj_Contribution!.OnClickOpenContributionCalculatorPopup();
        GuildScreen.Cover(true);
        Own.Remove("Baram");
        Game.Server.Player.LoseGuild(GuildChange.Expelled);
        Game.Step(3);
        Assert.True(Window.GuildInfo is null && Scenes.Find<UIGuildAuthorityPopup>() is null);
        Game.Press("OK");                                                // of the keys, whose page is gone
        Answered();
        Assert.Empty(Game.Complaints);
        S02_NETWORK_OBJECT.Instance.mWaitForPacketResult = true;         // the fight screen has asked something
        // The button is pressed once, while another request holds the flag. The list must come by
        // itself when the flag falls, without a second press.
        Press("Join");
        Game.Step(10);
        S02_NETWORK_OBJECT.Instance.mWaitForPacketResult = false;
        Game.Reads("Ironlotus");
    }

    [Fact]
    public void What_others_do_for_the_guild_is_seen_at_once()
    {
        Open("//level 60; //join Mistgate");
        var tab = Window.GuildInfo!.GuildInfoTab!;
        Game.Reads("5/10");
        // Only the server's record changes here; the window must go from 5/10 to 5/30 on the
        // message alone, with no button pressed.
        Own.Info.mGrade = 2;
        Game.Server.Game.TellMembers(Own, GuildChange.Enlarged);
        Game.Step(3);
        Game.Reads("5/30");
        Own.Apply("Somebody", 20, 0);
        // The player is no master in Mistgate, so the button for applicants depends on this right,
        // which is kept by his slot in the guild.
        Own.Info.mMemberPower[Own.SlotOf("Baram"), GuildPower.AnswerApplicants] = 1;
        Game.Server.Game.TellMembers(Own, GuildChange.MemberChanged);
        Game.Step(3);
        Assert.True(tab.Obj_JoinPermitButton!.IsActive && tab.Sp_GuildPermitNewDot!.Object.IsActive);
        Game.Server.Game.Decide(Own, "Somebody", isMember: true);        // the master was quicker
        Game.Step(3);
        Game.Reads("6/30");
        Assert.False(tab.Sp_GuildPermitNewDot.Object.IsActive);
        // The list of members is open before the removal, so the name must vanish from a page
        // already drawn.
        Press("Tab1");
        Answered();
        Game.Reads("Somebody");
        Own.Remove("Somebody");
        Game.Server.Game.TellMembers(Own, GuildChange.MemberExpelled);
        Game.Step(3);
        Game.ReadsNot("Somebody");
    }

    [Fact]
    public void Another_guild_is_looked_at_again_after_either_way_back()
    {
        Open("//level 60; //join Windhouse");
        // A look after "Back" and one after "Close" show that neither way out blocks the next. The
        // empty entry is no button but an expulsion, and it comes last because it ends his
        // membership.
        foreach (var way in new[] { "Back", "Close", "Back", "" })
        {
            BroadCastMessenger<G_GUILD_INFO>.Broadcast(BCMsgID.UI_CLICK_OTHER_GUILD_INFO, Guilds.Find("Emberwing")!.Info);
            Game.Reads("Emberwing");
            Game.Reads(Guilds.Find("Emberwing")!.Info.mMaster);
            if (way == "") Game.Server.Player.LoseGuild(GuildChange.Expelled);
            else Press(way);
            Game.Step(3);
            Game.ReadsNot("Emberwing");
        }
    }
}
