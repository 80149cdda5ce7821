/*
 * Plays what a guild does with its riches: the shop, bids and repairs for castles, gold and titles
 * for members, and the hunt for a boss. Most steps press buttons in the guild window, while funds
 * and damage are often set on the server and told to the client by Changed or TellFunds. Kept and
 * Return check what survives: the first reads the data folder as a new store, the second goes on
 * with the same or another character. Amounts carry over from step to step within a test, so
 * changing one shifts the later ones.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>What a guild buys, bids, pays and hunts.</summary>
public sealed class GuildRichesTests : GuildWindowTest
{
    const int Elixir = 35, DragonBall = 1515, MastersBox = 2034, RaidBox = 2032;

    /// <summary>All members hear of a change that the test has made.</summary>
    void Changed()
    {
        Game.Server.Game.TellMembers(Own, GuildChange.MemberChanged);
        Game.Step(3);
    }

    /// <summary>
    /// Steps some frames first so that changes can reach the folder, then reads it into a second
    /// store. Checks on that store see what was written, not what the running server holds in
    /// memory.
    /// </summary>
    WorldStore Kept()
    {
        Game.Step(40);
        return new(Game.DataFolder, isFresh: false);                     // what a killed server leaves
    }

    // ---- the shop ----

    [Fact]
    public void The_shop_sells_for_merits_gold_and_points_of_the_guild()
    {
        const int wolf = 1;                                              // each that falls is a merit
        Open("//level 60; //guild 3; //merits 100");
        Own.TurnShop(7, Game.Server.Game.Now);
        Own.Info.mScore[1] = 100;
        Changed();
        Press("Tab4");
        Answered();
        // Each thing is refused first, then the missing means are earned and the same button must
        // sell it. The three are paid with merits, gold and guild points.
        foreach (var (thing, refusal, earn) in new (string, int, Action)[]
            { ("Phoenix Elixir", 10634, () => { Say("//merits 899"); Game.Server.Player.CountKill(wolf); }),
                ("Dragon Ball", 10633, () => Say("//gold 1000")), ("Guild Master’s Box", 10632, () => Own.Info.mScore[1] = 5000) })
        {
            Press("USIcon", thing);
            Press("BuyButton");
            Reads(refusal);
            earn();
            Changed();
            Press("BuyButton");
            Reads(10339);
            Answered();
        }
        // Gold goes from 1000 to 700 and the guild's points from 5000 to 2600.
        Assert.Equal((200, 700, 2600), (Character.mContributionPoint, Character.mGoldMoney, Own.Info.mScore[1]));
        Assert.Equal((5, 1, 1), (UtilitySetting.Get_inventoryItemTotalAmount(Elixir),
            UtilitySetting.Get_inventoryItemTotalAmount(DragonBall), UtilitySetting.Get_inventoryItemTotalAmount(MastersBox)));
        Game.Reads("1 / 3");

        // The player is master no longer, so the box that he has just bought is now refused to
        // him.
        Own.Crown(Own.Members.Last());
        Changed();
        Press("USIcon", "Guild Master’s Box");
        Reads(10636);
        S02_NETWORK_OBJECT.Instance.T_SHOP_TO_INVENTORY(3, MastersBox, 1, 10);                     // the server knows, too
        Reads(10340);
        Assert.Empty(Game.Complaints);
    }

    [Fact]
    public void What_is_sold_out_or_comes_later_lies_under_a_cover_and_the_shop_falls_after_a_month()
    {
        const string scroll = "Guild Scroll of Return";
        Open("//level 60; //guild 3; //merits 1000");
        Press("Tab0");
        // Without this extension the shop would stay at step 0 and the scrolls could not be
        // bought.
        Press("Obj_GuildShopExtend");
        Confirm();
        Press("Tab4");
        Answered();
        Reads(10635, 2);
        // Three is the limit for this scroll; the merits fall by 100 each, from 1000 to 700.
        for (var i = 0; i < 3; i++)
        {
            Press("USIcon", scroll);
            Press("BuyButton");
            Answered();
        }
        Game.Reads("3 / 3");
        Game.Reads("Again in");
        // Neither the one sold out nor the one that comes later may open the popup for buying.
        Press("USIcon", scroll);
        Press("USIcon", "Blue Whetstone");
        Assert.False(Window.GuildInfo!.GuildShopTab!.Object.Find("BuyPopup")!.IsActive);
        Assert.Equal((1, 700), (Own.Info.mShopStep, Character.mContributionPoint));

        // 29 days leave the shop as it is, and the 200 steps give it time to fall if it wrongly
        // would. The thirtieth day closes it.
        Say("//days 29");
        Game.Step(200);
        Assert.Equal(1, Own.Info.mShopStep);
        Say("//days 1");
        Game.StepUntil(() => Own.Info.mShopStep == 0);
    }

    // ---- castles ----

    [Fact]
    public void The_highest_bid_for_a_castle_is_paid_once_and_its_guild_attacks()
    {
        Begin("//level 130; //guild 34");
        OthersHaveBid();
        OpenWindow();
        Press("Tab5");
        Answered();
        Game.Reads("Ironlotus");
        Press("BiddingButtonObj");
        Reads(10652);                                                    // they are of his own people
        Press("Castle1");
        Answered();
        Press("BiddingButtonObj");
        Press("Bid");
        Reads(10561);
        Enter("301", "Amount");
        Press("Bid");
        Reads(10561);
        Enter("100", "Amount");
        Press("Bid");
        Answered();
        Assert.Null(Scenes.Find<UIGuildSiegeBiddingPopup>());
        Press("BiddingButtonObj");
        Game.Reads("200");
        Enter("50", "Amount");
        Press("Bid");
        Answered();
        Game.Reads("150");

        Press("Castle2");
        Answered();
        Press("BiddingButtonObj");
        Enter("90", "Amount");
        Press("Bid");
        Answered();
        // After withdrawing, neither a second withdrawal nor a new bid for this castle is
        // accepted.
        Press("BiddingCancelButtonObj");
        Game.Reads("bid for Ember Castle");
        Confirm();
        Reads(10647);
        Press("BiddingCancelButtonObj");
        Reads(10655);
        Press("BiddingButtonObj");
        Reads(10172);
        // Bids are counted apart: the stock still holds 300 although 150 are promised, and is
        // charged when the attackers are settled.
        Assert.Equal((300, 150), (Own.Info.mBidMoney, Game.Server.Game.Castles.BidsOf(Own.Name)));

        // Makes sure that Quietwater holds the highest bid for the castle from which the player
        // has withdrawn.
        Game.Server.Game.Castles.Raise(2, "Quietwater", 1);
        // Runs the settling twice; the stock must fall from 300 to 150 once and not to 0.
        for (var i = 0; i < 2; i++) Say("//castles 8");
        var castles = Kept().Castles;
        Assert.Equal((Own.Name, CastleWar.Gathering), (castles.Attacker(1), castles.Info.mCastleWarState));
        Assert.Equal("Quietwater", castles.Attacker(2));
        Assert.Equal(150, Kept().Guilds.Find(Own.Name)!.Info.mBidMoney);
        Press("Castle1");
        Press("BiddingButtonObj");
        Reads(10167);

        Say("//castles 10");
        Assert.Equal((20_300, 0), (Kept().Guilds.Find(Own.Name)!.Info.mGoldSafe, Kept().Castles.BidsOf(Own.Name)));
        Assert.Empty(Game.Complaints);
    }

    /// <summary>Lets all other guilds bid, so that none does while the player types his amount: that would close the popup.</summary>
    void OthersHaveBid()
    {
        // One unit from each rival on each castle is far below the player's 100, so his bid still
        // wins.
        var castles = Game.Server.Game.Castles;
        for (var castle = 0; castle < CastleList.Count; castle++)
            foreach (var rival in Guilds.All.Keys.Where(name => name != Own.Name).ToList()) castles.Raise(castle, rival, 1);
    }

    [Fact]
    public void Other_guilds_bid_against_the_players()
    {
        Open("//level 130; //guild 34");
        // The arguments after the 7 are the amount and the castle counted from one: 2 is the
        // castle that the server calls 1.
        Assert.True(S02_NETWORK_OBJECT.Instance.T_GUILD_SAFE_MONEY(7, 1, 2));
        Game.StepUntil(() => Game.Server.Game.Castles.BestBid(1).Guild is not "" and var best && best != Own.Name);
        Say("//castles 8");
        Assert.NotEqual(Own.Name, Game.Server.Game.Castles.Attacker(1));
        // Whoever is outbid keeps his whole stock.
        Assert.Equal(300, Own.Info.mBidMoney);
    }

    [Fact]
    public void The_lord_of_a_castle_goes_there_and_pays_for_its_repair()
    {
        const int someGate = 5, damage = 100;
        Begin("//level 130; //guild 3; //castles 10");
        // Set before the window opens, so that the page shows the damage from the start.
        Game.Server.Game.Castles.Damage[0, someGate] = damage;
        OpenWindow();
        Press("Tab5");
        Answered();
        Press("castleFixBtn");
        Reads(10657);
        // The repair was refused from afar; in the castle's own zone the question about its price
        // comes up.
        Game.Travel(65);
        OpenWindow();
        Press("Tab5");
        Answered();
        Press("castleFixBtn");
        Reads(10660, 500);
        // The player has no gold yet. The question stays open after the refusal, so Confirm can
        // accept it once he has some.
        Game.Press("OK");
        Reads(10633);
        Say("//gold 700");
        Confirm();
        Reads(10311);
        // The damage of 100 costs 500, which leaves 200 of the 700.
        Assert.Equal((0, 200), (Game.Server.Game.Castles.Damage[0, someGate], Character.mGoldMoney));
        Press("Castle1");
        Answered();
        // This castle belongs to others, so no repair is offered.
        Assert.False(Window.GuildInfo!.SiegeTab!.Object.Find("castleFixBtn")!.IsActive);
        Assert.Empty(Game.Complaints);
    }

    [Fact]
    public void After_a_crash_nobody_has_paid_or_was_paid_twice()
    {
        Begin("//level 130; //guild 34");
        Assert.True(S02_NETWORK_OBJECT.Instance.T_GUILD_SAFE_MONEY(7, 120, 2));
        Game.Step(3);
        Say("//castles 8");
        Assert.True(S02_NETWORK_OBJECT.Instance.T_GUILD_GOLD_BOX("Baram", 50));
        // Does by hand what the start of a hunt does: the price leaves the funds and is noted in
        // HuntPrice, from which it can be given back.
        Own.Info.mMoneySafe[1] -= GuildHunt.Price;                       // a hunt has begun
        Own.HuntPrice = GuildHunt.Price;
        Return(says: "//castles 8");
        // 300 less the bid of 120 is 180, although the castles were settled again after the
        // return. The 50 were paid once, from 20,000 down to 19,950, and the price of the broken
        // hunt is back, making 300.
        Assert.Equal((180, 19_950, 50, 300), (Own.Info.mBidMoney, Own.Info.mGoldSafe, Character.mGoldMoney, Own.Info.mMoneySafe[1]));
        Assert.Equal(Own.Name, Game.Server.Game.Castles.Attacker(1));
    }

    // ---- gold and titles ----

    [Fact]
    public void Gold_reaches_who_is_away()
    {
        Begin("//level 60; //guild 2");
        // A second character joins the guild and leaves the game again, so that the payment finds
        // him away.
        Return("Dalnim", "//level 60; //join Cloudgate");
        Return();
        OpenWindow();
        Press("Obj_SiegeTaxButton");
        Answered();
        Press("More", "Dalnim");
        Press("Pay");
        Game.StepUntil(static () => Scenes.Find<UIGuildTaxPayment>() is null);
        Return("Dalnim");
        Assert.Equal(1, Character.mGoldMoney);
    }

    [Fact]
    public void Gold_is_shared_out_until_somebody_cannot_be_paid()
    {
        Open("//level 60; //guild 5");
        Press("Obj_SiegeTaxButton");
        Answered();
        // Nobody has an amount yet, so there is nothing to pay.
        Press("Pay");
        Reads(10665);
        var names = Own.Members.Skip(1).Take(3).ToArray();
        foreach (var name in names)
            for (var i = 0; i < 3; i++) Press("More", name);
        // Three times 3 makes 9, one more than the guild has, so not even the first member may be
        // paid.
        Own.Info.mGoldSafe = 8;
        Changed();
        Own.Remove(names[1]);                                            // he has left, and the player has not heard of it
        Press("Pay");
        Reads(10667);
        Own.Info.mGoldSafe = 100;
        // The client's copy is set by hand, because Changed would also tell it that a member has
        // left.
        Global.mG_GUILD_INFO.mGoldSafe = 100;
        Press("Pay");
        Game.StepUntil(static () => Scenes.Find<UIGuildTaxPayment>() is { BlockObj.IsActive: false });
        Reads(605000, names[1]);
        // The first member got his 3 and the second could not be paid, so it stops at 97 with the
        // popup still open.
        Assert.Equal(97, Own.Info.mGoldSafe);
        Press("Pay");
        Game.StepUntil(static () => Scenes.Find<UIGuildTaxPayment>() is null);
        Reads(10664);
        // The second Pay goes on with the third member: nobody is asked for twice, and the one who
        // failed is not tried again.
        Assert.Equal([(names[0], 3), (names[1], 3), (names[2], 3)], Game.Server.Requests<GuildGoldBoxRequest>()
            .Select(static request => (request.Member, request.Gold)));
        Assert.Equal(94, Kept().Guilds.Find(Own.Name)!.Info.mGoldSafe);
    }

    [Fact]
    public void What_is_entered_for_one_of_the_chosen_goes_for_all()
    {
        Open("//level 60; //guild 2");
        Press("Obj_SiegeTaxButton");
        Answered();
        Press("SelectAll");
        Press("More", "Baram");
        Press("Choose", Own.Members.Last());                             // begins anew
        Press("More", "Baram");
        Press("Choose", Own.Members.Last());
        // Both are chosen again, so this raises both to 1 and Less on the other lowers both to 0,
        // which Pay refuses. One more press gives 1 to each, 2 in all.
        Press("More", "Baram");
        Press("Less", Own.Members.Last());
        Press("Pay");
        Reads(10666);
        Press("More", "Baram");
        Press("Pay");
        Game.StepUntil(static () => Scenes.Find<UIGuildTaxPayment>() is null);
        Assert.Equal((1, 19_998), (Character.mGoldMoney, Own.Info.mGoldSafe));
    }

    [Fact]
    public void Three_members_get_one_title_unless_something_is_wrong_with_it()
    {
        Open("//level 60; //guild 5");
        Press("CallName");
        Answered();
        var names = Own.Members.Take(3).ToArray();
        foreach (var name in names) Press("Choose", name);
        Press("GiveTitle");
        // Thirteen Latin letters are too many, and so are seven Korean ones, while the seven of
        // "Lantern" pass below. A space or an exclamation mark is refused with a text of its own.
        foreach (var (title, refusal) in new[] { ("Lanternbearer", 10679), ("등불을든사람들", 10675), ("two words", 10677), ("gm!", 10677) })
        {
            Retype(title);
            Press("Confirm");
            Reads(refusal);
        }
        Retype("Lantern");
        Press("Confirm");
        Game.StepUntil(static () => Scenes.Find<UIGuildSubTitleInputPopup>() is null);
        Reads(10671);
        // The fourth member was not chosen and keeps an empty title.
        Assert.Equal(["Lantern", "Lantern", "Lantern", ""], Own.Info.mMemberCallName[..4]);
        Assert.Contains("Lantern", TestGame.Player.mUIInfo!.NameLabel!.Text);

        Press("GiveTitle");
        Press("Confirm");                                                // an empty one takes it away
        Game.StepUntil(static () => Scenes.Find<UIGuildSubTitleInputPopup>() is null);
        Assert.Equal("", string.Concat(Own.Info.mMemberCallName));

        // Clears the field key by key first, since the refused title still stands in it and typing
        // would add to it.
        void Retype(string text)
        {
            var field = Game.Screen<UIGuildSubTitleInputPopup>().Input!;
            if (field.Value != "") Press("Input");                       // a new one awaits it already
            while (field.Value != "") Game.Press(Key.Backspace);
            Game.Type(text);
        }
    }

    // ---- the hunt ----

    [Fact]
    public void The_guild_fells_its_boss_and_everybody_gets_a_box()
    {
        Begin("//level 130; //guild 3");
        Game.Travel(87);
        Game.Meet(5);
        // One less than the price of 100, so the summons must fail.
        Own.Info.mMoneySafe[1] = 99;
        Game.Server.Game.TellFunds(Own);
        Game.Step(3);
        Reads(10702, "Bandit King");
        Press("Summon");
        Reads(10706);
        Own.Info.mMoneySafe[1] = 130;
        Game.Server.Game.TellFunds(Own);
        Game.Step(3);
        Press("Summon");
        Game.StepUntil(static () => Global.IsGuildRaidPlaying);
        // 130 less 100 leaves 30, and the price is already noted in the folder while the hunt
        // still runs.
        Reads(10289, "Bandit King", UtilitySetting.FindMapName(87));
        // a server that ends now gives it back
        Assert.Equal((30, GuildHunt.Price), (Own.Info.mMoneySafe[1], Kept().Guilds.Find(Own.Name)!.HuntPrice));

        var boss = Game.Server.Player.Zone.Objects.OfType<Boss>().Single();
        while (boss.Life > 0) boss.Suffer(Game.Server.Player.Self, 51, art: 100_000);
        Game.StepUntil(static () => !Global.IsGuildRaidPlaying);
        Game.StepUntil(() => Game.Server.Player.Account!.Info.mMailboxInfo.Any(static mail => mail is { mSender: "[GUILD_RAID]",
            mItemIndex: RaidBox }));
        // A hunt that was won keeps its price; the 30 must not have grown.
        Assert.Equal(30, Own.Info.mMoneySafe[1]);

        Own.Info.mMoneySafe[1] = GuildHunt.Price;
        Game.Server.Game.TellFunds(Own);
        Game.Meet(5);
        Press("Summon");
        Game.StepUntil(static () => Global.IsGuildRaidPlaying);
        // Leaving ends the hunt without a victory. The price is lost, and HuntPrice must be 0 so
        // that it is not given back later.
        Game.Travel(1);                                                  // nobody stands before the next one
        Game.StepUntil(static () => !Global.IsGuildRaidPlaying);
        Assert.Equal((0, 0), (Own.Info.mMoneySafe[1], Own.HuntPrice));
    }
}
