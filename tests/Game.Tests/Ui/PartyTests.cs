using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The party at the left edge, from the first companion to the last.</summary>
public sealed class PartyTests : IDisposable
{
    const int PartyTab = 602801, Found = 606001, Find = 606002, Free = 606003, Join = 606004;
    const int Create = 100434, InTurn = 100442, Save = 100440, Leave = 100445;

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

    static S02_NETWORK_OBJECT Network => S02_NETWORK_OBJECT.Instance;

    Party? Party => game.Server.Player.Party;

    int FreePlaces => Own.members.Count(static place => place!.emptyPartyMember!.IsActiveInTree);

    void Answered()
    {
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

        var party = Panel.GetPartyInfoList()[0].PartyInfo.mPartyName;
        game.Press(Join);
        game.StepUntil(() => Party?.Name == party);
        Answered();
        Assert.Null(Scenes.Find<UIPartyDefault>());
        game.Reads(VynStringTable.Get(10537, party, 5, 5));
        Assert.Equal(4, Own.members.Count(static place => place!.existPartyMember!.Object.IsActiveInTree));
        Assert.False(Own.btnGatherMember!.IsActive || Own.members[0]!.memberkickOffBtn!.IsActive);        // another one leads

        game.Press(Own.btnOption);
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
        Press(Create);
        game.StepUntil(() => Party is not null);
        Answered();
        Assert.Equal((3, 1, 1), Rules);
        game.Reads(VynStringTable.Get(10537, "Baram", 1, 3));

        game.Press(Own.btnOption);
        game.Press(InTurn);
        game.Press(Save);
        game.StepUntil(() => Party!.Info.mItemRule == 2);
        Answered();
        Assert.Null(Scenes.Find<UIPartyDefault>());

        game.Press(Own.btnGatherMember);
        Answered();
        Assert.Single(game.Server.Requests<PartyGatherRequest>());
        Assert.False(Own.btnGatherMember!.IsActive);
        game.StepUntil(static () => Own.btnGatherMember!.IsActive);          // a minute later

        foreach (var bot in game.Server.Player.Zone.Objects.OfType<Bot>().Where(static bot => bot.IsPresent).Take(2).ToList()) Party!.Join(bot);
        game.StepUntil(() => FreePlaces == 0);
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

        void Press(int text) => game.Press(Scenes.Find<UIPartyDefault>()!.Btns[text == Create ? 0 : 2]);
    }

    (int, int, int) Rules => (Party!.Info.mMemberNum, Party.Info.mItemRule, Party.Info.mSearchRule);
}
