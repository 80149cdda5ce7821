/*
 * Plays the ranking window through the running game against the practice server: its pages, tribes
 * and tabs, then a guild's details and an application made from its row, and lastly the weekly
 * chest. OpenRanking walks there from the HUD and waits until the screen is shown. After a guild's
 * row or button is pressed, the test waits with RankingAnswered or for the expected value or text,
 * since the answer comes some frames later.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The ranking, and the way from there to a guild.</summary>
public sealed class RankingTests : GuildWindowTest
{
    static UIRank_New Ranking => UIController.Screen<UIRank_New>()!;

    void OpenRanking(string says)
    {
        Begin(says);
        Game.PressHud("MainMenu");
        Game.Press(UIInGame.Instance!.Mainmenu!.Object.Find("Ranking"));
        Game.StepUntil(static () => UIController.ShownScreen<UIRank_New>() is not null);
        Game.Step(2);
    }

    /// <summary>Whether somebody stands in the list. His name stands over his head as well.</summary>
    static bool Lists(string name) => Sight.Labels().Any(label => label.Object.Name == "Lb_ItemName" && Sight.PlainOf(label) == name);

    /// <summary>
    /// Steps three frames before it looks, because the condition also holds while no request is
    /// under way and could end the wait too early. Then no packet may be outstanding and Obj_Lock
    /// may not be active; a missing Obj_Lock counts as unlocked.
    /// </summary>
    void RankingAnswered()
    {
        Game.Step(3);
        Game.StepUntil(static () => !S02_NETWORK_OBJECT.Instance.mWaitForPacketResult && Ranking.Obj_Lock is not { IsActive: true });
        Game.Step(2);
    }

    [Fact]
    public void Everybody_stands_in_the_ranking_a_hundred_on_a_page()
    {
        OpenRanking("//level 150; //dress 150");
        Assert.True(Lists("Baram"));
        var powers = Ranking.Rank_info.mRANK_TRIBE_0_AVATAR_INFO.Select(static one => one.mFightingPower).ToList();
        Assert.Equal(powers.OrderDescending(), powers);                  // which stands in golden figures at each name
        Game.Reads("1/3");
        Reads(12192);                                                    // vagabonds do not tell their names
        Press("Sp_NextPage");
        // With a hundred to a page, the second page begins at place 101.
        Game.Reads("101");
        Press("Tribe2");
        Game.Reads("1/1");
        Assert.False(Lists("Baram"));
        Press("Tribe1");
        Game.Step();
        Assert.True(Lists("Baram"));

        Game.Server.Tell(new RankAnswer { Rank = new() { mWorldNumber = 1 } });                    // the alliances have asked as well
        Game.Step(2);
        Press("Tab1");
        Game.Reads("Ironlotus");
        Press("Tribe4");
        Reads(607363);
        Press("Tab0");
        Game.Step();
        Assert.True(Lists("Baram"));
        // Tribe4 was pressed last, yet going back to the first tab has to set the choice to TOTAL
        // again.
        Assert.Equal(UIRank_New.E_TRIBE_TYPE.TOTAL, Ranking.SelectDetailMenu);
        Assert.Empty(Game.Complaints);
    }

    [Fact]
    public void A_guild_in_the_ranking_is_looked_at_and_applied_to()
    {
        OpenRanking("//level 30");
        Press("Tab1");
        Press("Row0");
        RankingAnswered();
        Game.Reads("Solbi");
        Assert.True(Ranking.OtherDetailGuildInfo!.Object.IsActive);
        Press("Close");
        Game.Step(2);

        Press("Obj_PermitButton0", "Mistgate");
        RankingAnswered();
        Assert.Equal("Mistgate", Character.mGuildNameForPermit);
        Press("Obj_PermitButton0", "Mistgate");                          // takes that back
        RankingAnswered();
        Assert.Equal("", Character.mGuildNameForPermit);
        Press("Obj_PermitButton0", "Ironlotus");
        // This guild takes him in without a pending application, so the wait is for his guild's
        // name and not for mGuildNameForPermit.
        Game.StepUntil(static () => Character.mGuildName == "Ironlotus");
        Press("Obj_PermitButton0", "Ironlotus");                         // the row does not know it yet
        Reads(11114);
        Reads(604820);
        Assert.Empty(Game.Complaints);
    }

    [Fact]
    public void A_place_among_the_first_hundred_is_worth_a_chest_each_week()
    {
        const int week = 7 * 24 * 60 * 60, jadeChest = 2025;
        Begin("//level 150; //dress 150");
        Assert.Empty(ChestsIn(Game));
        var later = TestGame.InTown(after: Game);                        // the same week
        Assert.Empty(ChestsIn(later));
        // The clock moves by 604800 seconds here, but the chest is looked for in a game that
        // begins after that.
        later.Time.Now += TimeSpan.FromSeconds(week);
        using var next = TestGame.InTown(after: later);
        Assert.Equal([("2", jadeChest)], ChestsIn(next));
    }

    /// <summary>
    /// Reads the mailbox in the server's account, not a window, and passes over mail from other
    /// senders.
    /// </summary>
    static IEnumerable<(string, int)> ChestsIn(TestGame game) => game.Server.Player.Account!.Info.mMailboxInfo
        .Where(static mail => mail.mSender == "[RANKING]").Select(static mail => (mail.mTitle, mail.mItemIndex));
}
