/*
 * Works the party panel as a player does and compares it with the Party object on the practice
 * server. The constructor waits for the zone, opens the left menu and chooses the party tab, so a
 * test starts on the panel without a party. Changes then come from both sides: through buttons,
 * after which Answered waits for the reply, or straight on the server, after which the panel has
 * to follow. Panel, Own and Popup look up their objects at each use, because popups come and go
 * during a test.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The party at the left edge, from the first companion to the last.</summary>
public sealed class PartyTests : IDisposable
{
    /// <summary>
    /// These are numbers in the string table. A button is found by the text it shows, so the tests
    /// do not depend on the wording.
    /// </summary>
    const int PartyTab = 602801, Found = 606001, Find = 606002, Free = 606003, Join = 606004;
    const int InTurn = 100442, OpenToAll = 100444, Save = 100440, Leave = 100445;

    readonly TestGame game = TestGame.InTown();

    public PartyTests()
    {
        game.StepUntil(() => game.Server.Player.Zone.Ground is not null);
        if (!UIInGame.Instance!.LeftTopMenu!.IsActiveMenu) UIInGame.Instance.LeftTopMenu.OnOpenMenu();
        game.Press(PartyTab);
    }

    public void Dispose() => game.Dispose();

    static UIPartyMatching Panel => UIInGame.Instance!.LeftTopMenu!.partyMachInfo!;

    static UIExistPartyState Own => Panel.uiExistPartyState!;

    Party? Party => game.Server.Player.Party;

    /// <summary>
    /// The places are for the others, without the player himself. In a party of two with room for
    /// five, one of the four is taken and three are free; places beyond the party's limit do not
    /// count.
    /// </summary>
    int FreePlaces => Own.members.Count(static place => place!.emptyPartyMember!.IsActiveInTree);

    void Answered()
    {
        // The request has to be on its way before the flag is looked at, or the wait would end at
        // once. The two frames at the end let the panel take in the answer.
        game.Step(2);
        game.StepUntil(static () => !Network.mWaitForPacketResult);
        game.Step(2);
    }

    [Fact]
    public void A_party_is_found_joined_and_left()
    {
        game.Press(Find);
        game.Reads("4/5");
        game.Reads("2/5");
        var list = Scenes.Find<UIPartyDefault>();
        game.Step(30);
        Assert.Same(list, Scenes.Find<UIPartyDefault>());                    // later news did not build it again

        // Remembered before joining, because the popup with the list closes on success.
        var party = Panel.GetPartyInfoList()[0].PartyInfo.mPartyName;
        game.Press(Join);
        game.StepUntil(() => Party?.Name == party);
        Answered();
        Assert.Null(Scenes.Find<UIPartyDefault>());
        // The party stood at 4/5, and the player makes it 5 of 5.
        game.Reads(VynStringTable.Get(10537, party, 5, 5));
        Assert.Equal(4, Own.members.Count(static place => place!.existPartyMember!.Object.IsActiveInTree));
        Assert.False(Own.btnGatherMember!.IsActive || Own.members[0]!.memberkickOffBtn!.IsActive);        // another one leads

        UIController.Open<UIMap>("UIMap")!.OnClickActiveWorldMap();
        game.Press(UIController.Screen<UIMap>()!.Object.Find("ShowParty"));
        // Unlike the panel, the list on the map counts the player too: five entries against four
        // places.
        game.StepUntil(static () => Scenes.Find<UIMapPartyMemberInfo>()!.scrollView!.OnGetItemCount() == 5);
        Assert.Equal(party, Scenes.Find<UIMapPartyMemberInfo>()!.scrollView!.ListView.GetItem(0)!.Get<UIMapSignMemberItem>()!.LBName!.Text);
        var company = Party!;
        var points = UIController.Screen<UIMap>()!.partyMemberPointSpr;
        Assert.Contains(points, static point => point!.Object.IsActive);
        // Done on the server without a press, so the open map must learn of it by itself: the list
        // empties, the sign for being alone appears and the points vanish. Joining again takes the
        // sign away.
        company.Banish(game.Server.Player.Self);
        game.StepUntil(static () => Scenes.Find<UIMapPartyMemberInfo>() is { Alone.IsActive: true } list && list.scrollView!.OnGetItemCount() == 0);
        Assert.DoesNotContain(points, static point => point!.Object.IsActive);
        company.Join(game.Server.Player.Self);
        game.StepUntil(static () => Scenes.Find<UIMapPartyMemberInfo>() is { Alone.IsActive: false });
        UIController.Screen<UIMap>()!.DeActivateUI();

        game.Press(Own.btnOption);
        // Whoever does not lead sees the options without a button to save them.
        game.ReadsNot(VynStringTable.Get(Save));
        game.Press(Leave);
        game.StepUntil(() => Party is null);
        game.Reads(VynStringTable.Get(Found));
        Assert.Null(Scenes.Find<UIPartyDefault>());
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Whoever_founds_a_party_rules_it_calls_for_members_and_sends_them_away()
    {
        game.Press(Found);
        game.Press("3");
        game.Press(OpenToAll);
        game.Press(Popup.Btns[0]);
        game.StepUntil(() => Party is not null);
        Answered();
        // Room for three, the item rule that was there at first, and the search rule for a party
        // open to all.
        Assert.Equal((3, 1, 2), Rules);
        Assert.True(Party!.IsOpen);                                          // others find it
        game.Reads(VynStringTable.Get(10537, "Baram", 1, 3));

        game.Press(Own.btnOption);
        game.Press(InTurn);
        game.Press(Save);
        game.StepUntil(() => Party!.Info.mItemRule == 2);
        Answered();
        Assert.Null(Scenes.Find<UIPartyDefault>());

        game.Press(Own.btnGatherMember);
        Answered();
        // One press may send one call, and the button goes away until the next is allowed.
        Assert.Single(game.Server.Requests<PartyGatherRequest>());
        Assert.False(Own.btnGatherMember!.IsActive);
        game.StepUntil(static () => Own.btnGatherMember!.IsActive);          // a minute later

        foreach (var bot in game.Server.Player.Zone.Objects.OfType<Bot>().Where(static bot => bot.IsPresent).Take(2).ToList()) Party!.Join(bot);
        // With a limit of three, two companions fill the party.
        game.StepUntil(() => FreePlaces == 0);
        // The leader is at index 0 on the server but has no place in the panel, so Members[2] is
        // shown in members[1]. The names are kept because the list closes up after the dismissal.
        var (stays, goes) = (Party!.Members[1].Name, Party.Members[2].Name);
        game.StepUntil(() => Own.members[1]!.nameLabel!.Text == goes);
        game.Press(Own.members[1]!.memberkickOffBtn);
        game.Reads(VynStringTable.Get(10949, goes));
        game.Press("OK");
        game.StepUntil(() => Party.Members.Count == 2);
        Answered();
        Assert.Equal(stays, Party.Members[1].Name);
        game.Reads(VynStringTable.Get(Free));
        Assert.Empty(game.Complaints);
    }

    /// <summary>The player reads why. The popup stays open, and the next try works.</summary>
    [Fact]
    public void What_the_server_refuses_can_be_tried_again()
    {
        var player = game.Server.Player;
        // Kept as a list of its own, because the bots are still needed after they have been taken
        // out of the zone.
        var bots = player.Zone.Objects.OfType<Bot>().Where(static bot => bot.IsPresent).ToList();
        game.Press(Find);
        game.Reads("4/5");
        // The popup still shows the parties it was told of, so the press asks for one that the
        // server no longer has.
        foreach (var party in BotParties.In(player.Zone).ToList()) party.Leave(party.Members[0]);
        Refuses(Join, 10244);                                                // it is gone
        foreach (var bot in bots) player.Zone.Remove(bot);
        Refuses(Find, 10242);
        game.ReadsNot(VynStringTable.Get(Join));
        game.Press(Popup.Object.Find("Close"));
        Assert.Null(Scenes.Find<UIPartyDefault>());

        var another = Party.Create(bots[0]);
        game.Press(Found);
        // The server now counts the player as a member elsewhere while his screen still offers to
        // found a party. That provokes the refusal, and the same open popup must work once this is
        // undone.
        player.Party = another;
        game.Press(Popup.Btns[0]);
        game.Reads(VynStringTable.Get(10238));
        player.Party = null;
        game.Press(Popup.Btns[0]);
        game.StepUntil(() => Party is not null);
        Answered();

        var own = Party!;
        own.Join(bots[1]);
        game.StepUntil(() => FreePlaces == 0);
        // The screen still shows him as the leader of his own party, so the buttons can be
        // pressed, but the server judges by the other one.
        player.Party = another;                                              // there he has no say
        game.Press(Own.btnGatherMember);
        Answered();
        // A refused call must not use up the button.
        Assert.True(Own.btnGatherMember!.IsActive);
        game.Press(Own.members[0]!.memberkickOffBtn);
        Refuses("OK", 10250);
        game.Press(Own.btnOption);
        Refuses(Save, 10240);
        player.Party = null;
        Refuses(Leave, 10248);
        // With the real party back, the popup that was refused a moment ago has to succeed.
        player.Party = own;
        game.Press(Leave);
        game.StepUntil(() => Party is null);
        game.Reads(VynStringTable.Get(Found));
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void How_the_others_are_is_asked_for_and_seen_only_while_the_note_is_open()
    {
        var party = Party.Create(game.Server.Player.Self);
        var near = game.Server.Player.Zone.Objects.OfType<Bot>().First(static bot => bot.IsPresent);
        near.Come(game.Server.Player.Self, 3);
        party.Join(near);
        game.StepUntil(() => Own.members[0]!.nameLabel is { Object.IsActiveInTree: true } label && label.Text == near.Name);
        // Half of the life is taken, so the bar has to stand at 0.5.
        near.Life /= 2;
        near.TellLife();
        game.Step(40);                                                       // within a second
        Assert.Equal(0.5f, Own.members[0]!.hpProgressBar!.Value, 0.01f);

        // Thirty seconds with the panel open bring three questions, one in ten seconds; on another
        // tab there are none.
        Assert.Equal(3, Questions(seconds: 30));
        UIInGame.Instance!.LeftTopMenu!.SetActiveTab(0);
        Assert.Equal(0, Questions(seconds: 30));

        int Questions(int seconds)
        {
            // The server keeps all requests of the session, so the difference counts those of this
            // span.
            var before = game.Server.Requests<PartyMemberRequest>().Count();
            game.Step(seconds * FrameClock.FramesPerSecond);
            return game.Server.Requests<PartyMemberRequest>().Count() - before;
        }
    }

    [Fact]
    public void Whoever_is_sent_away_learns_of_it_and_has_no_say_any_more()
    {
        var player = game.Server.Player;
        var party = Party.Create(player.Zone.Objects.OfType<Bot>().First(static bot => bot.IsPresent));
        party.Join(player.Self);
        game.StepUntil(() => FreePlaces == 3);
        game.Press(Own.btnOption);
        game.Reads(VynStringTable.Get(Leave));
        // The options popup is open at this moment and must close along with the party it belonged
        // to.
        party.Banish(player.Self);
        game.Reads(VynStringTable.Get(10538));
        game.Reads(VynStringTable.Get(Found));
        Assert.Null(Scenes.Find<UIPartyDefault>());
    }

    /// <summary>The switch for whoever wants to join only keeps its value: friends and parties have their own.</summary>
    [Theory]
    [InlineData("friend")]
    [InlineData("party")]
    public void Whoever_refuses_those_who_join_still_hears_friends_and_parties(string asks)
    {
        // Set on the player's own options, without the window; the question from the other must
        // still reach the screen.
        OptionData.Instance.OptionSetting.SetEnableJoinRequest(false);
        Commands.Run(game.Server.Player, $"//ask {asks}");
        game.StepUntil(static () => Scenes.Find<UIPopUpCommon>() is { IsBetweenPlayers: true });
    }

    [Fact]
    public void Whoever_falls_sees_how_to_rise_and_no_party()
    {
        game.Press(Found);
        var self = game.Server.Player.Self;
        // The damage is far beyond any life, and the player is his own opponent, so no monster is
        // needed.
        self.Suffer(self, 16, default, damage: 1_000_000);
        game.StepUntil(static () => Scenes.Find<UIPartyDefault>() is null);
    }

    static UIPartyDefault Popup => Scenes.Find<UIPartyDefault>()!;

    /// <summary>
    /// The number is turned into the button's text; the other overload presses it and waits to read
    /// the reason.
    /// </summary>
    void Refuses(int button, int reason) => Refuses(VynStringTable.Get(button), reason);

    void Refuses(string button, int reason)
    {
        game.Press(button);
        game.Reads(VynStringTable.Get(reason));
    }

    (int, int, int) Rules => (Party!.Info.mMemberNum, Party.Info.mItemRule, Party.Info.mSearchRule);
}
