/*
 * Plays raids on the practice server from the boss's coming to the sale of what he leaves. Win
 * brings a strong player to the raid, waits for the boss and fells him; WaitForThing then waits
 * until the auction takes bids. Tests of the sale compare Own, the client's view, with Kept, the
 * server's record, and may change Kept to create trouble in the middle of a sale. The remaining
 * tests watch the fight itself: targets, throws, clocks, the ring around a soul and the way home.
 * Several tests replace the game field, so helpers look up the current game at each use.
 */
using static Vantor.Game.ActionKind;
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>What comes after a raid's boss has fallen.</summary>
public sealed class RaidSaleTests : WindowTest
{
    /// <summary>
    /// Lake is the zone's number. The other three number texts in the string table, and game.Press
    /// finds the buttons by them.
    /// </summary>
    const int Lake = 70, Raise = 605815, Bid = 605816, NotWanted = 605817;

    /// <summary>
    /// Null when no auction window is shown, so reading a member then throws; wait for the window
    /// first.
    /// </summary>
    static UI_Popup_Raid_Auction Sale => UIController.ShownScreen<UI_Popup_Raid_Auction>()!;

    /// <summary>
    /// A reference into the server's record, so writing through it changes what the server holds
    /// and not the client's copy. It follows the game field when a test replaces it.
    /// </summary>
    ref G_AVATAR_INFO Kept => ref game.Server.Player.Info;

    Boss WaitForBoss()
    {
        Boss? boss = null;
        // The boss isn't there on arrival, so each step searches the zone again until one appears.
        game.StepUntil(() => (boss = game.Server.Player.Zone.Objects.OfType<Boss>().FirstOrDefault()) is not null);
        return boss!;
    }

    /// <summary>Waits in the yard until the boss comes, and fells him, or lets another do it.</summary>
    void Win(string says = "//gold 9000", bool alone = true)
    {
        game = TestGame.InTown(says: $"//level 150; {says}");
        game.Travel(Lake);
        var zone = game.Server.Player.Zone;
        var boss = WaitForBoss();
        // A single blow strong enough to fell him. With alone set to false another hunter in the
        // zone strikes it, and the player has no share in the fight.
        boss.Suffer(alone ? game.Server.Player.Self : zone.Objects.OfType<Hunter>().First(), action: 1, art: 1e5f);
    }

    /// <summary>
    /// The window alone is not enough: while the input block is active, no bid can be made.
    /// </summary>
    void WaitForThing() => game.StepUntil(static () =>
        UIController.ShownScreen<UI_Popup_Raid_Auction>() is { Obj_Auction.IsActiveInTree: true, Obj_InputBlock.IsActive: false });

    [Fact]
    public void The_highest_bidder_pays_and_has_the_thing()
    {
        Win();
        WaitForThing();
        Assert.Equal(3, Sale.ItemList!.Object.Children.Count);
        var (before, thing) = (Own.mGoldMoney, Sale.Lb_ItemName!.Text);
        // The input block appearing ends the bidding for this thing. Until then the player raises
        // only when somebody else leads, so he never outbids himself, and the ten frames give the
        // answer time to come back.
        while (Sale.Obj_InputBlock!.IsActive is false)
        {
            if (Sale.Lb_CurBidder!.Text != Own.mAvatarName)                   // others bid too; nobody reads their names
            {
                game.Press(Raise);
                game.Press(Bid);
            }
            game.Step(10);
        }
        var price = before - Own.mGoldMoney;
        // Win gave him 9000 gold, so he can't have paid more; 100 is the lowest price accepted
        // here.
        Assert.InRange(price, 100, 9000);
        Assert.Contains(Own.mInventoryInfo, item => item.mIndex > 0 && S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(item.mIndex) == thing);
        Assert.Equal(Kept.mGoldMoney, Own.mGoldMoney);
        game.Reads($"{price:n0}");

        WaitForThing();
        game.Press(NotWanted);                                               // the others can have the rest
        game.StepUntil(static () => Sale.Obj_Msg!.IsActive);
        Assert.Equal(before - price, Own.mGoldMoney);
        game.Press(Sale.Object.Find("CloseAuction"));
        Assert.Null(UIController.ShownScreen<UI_Popup_Raid_Auction>());
        Assert.Empty(game.Complaints);
    }

    /// <summary>Bids more than anybody else would give.</summary>
    void BidAll()
    {
        WaitForThing();
        // Sends the bid directly, past the buttons. It is all the gold that Win gives, and the bid
        // has arrived once the label shows his name.
        S02_NETWORK_OBJECT.Instance.T_AUCTION(9000);
        game.StepUntil(static () => Sale.Lb_CurBidder!.Text == Own.mAvatarName);
    }

    [Fact]
    public void Who_has_a_full_bag_makes_room_while_the_sale_goes_on()
    {
        Win();
        WaitForThing();
        game.PressHud("MainMenu");
        game.Step();
        Assert.Equal(UtilitySetting.eMainMenu_TYPE.eNONE, UIInGame.Instance!.Mainmenu!.CurrActiveMenuType);
        game.PressHud("MainMenu");
        game.PressHud("Bag");
        game.Step();
        game.Press(UIController.ShownScreen<UIInven>()!.Object.Find("ThingsTab"));       // nothing lies over it
        game.Press(UIInGame.Instance.Mainmenu.TopMenuUI!.exitBtn);
        // With the bag closed again the sale's own buttons must be within reach.
        game.Press(Raise);

        var (thing, hud) = (Sale.Lb_ItemName!.Text, UIInGame.Instance);
        Assert.False(hud.Notes!.IsActive || hud.Controls!.IsActive);         // the window would cut into them
        // Closing only puts the window away. The sale goes on, the notes and controls return, and
        // the window opens by itself for the next thing.
        game.Press(Sale.Object.Find("CloseAuction"));
        game.ReadsNot(VynStringTable.Get(Bid));
        game.Reads(VynStringTable.Get(605819));                              // it comes back with the next thing
        Assert.True(hud.Notes.IsActive && hud.Controls!.IsActive);
        game.StepUntil(static () => Sale.Window!.IsActive);                      // the next thing
        game.Reads(VynStringTable.Get(Bid));
    }

    [Fact]
    public void Who_is_outbid_hears_of_it_also_when_he_does_not_look()
    {
        const int peerless = 2068, rivalsBid = 1;
        game = TestGame.InTown(says: "//gold 9000");
        var player = game.Server.Player;
        // A sale made by hand with one thing and one rival, without a raid. The seed fixes the
        // rival's choices, so that he outbids the player in each run.
        var sale = new Auction(() => [player], [Items.New(peerless)], ["Solbi"], new Random(rivalsBid));
        game.StepUntil(static () => Sale is { Window.IsActive: true });
        game.Press(Sale.Object.Find("CloseAuction"));
        game.Reads(VynStringTable.Get(605819));                              // it comes back, with the only thing
        // This sale moves on only by the steps given here, counted in seconds. The bid of 100 is
        // accepted, which the 0 shows, and within the next 24 seconds the rival tops it.
        sale.Step(5);
        Assert.Equal(0, sale.Bid(player, 100));
        for (var second = 0; second < 24; second++) sale.Step(1);
        game.Reads(VynStringTable.Get(10303));
    }

    [Theory]
    [InlineData(true, 11102)]
    [InlineData(false, 11103)]
    public void Who_cannot_pay_or_carry_it_in_the_end_gets_nothing_and_it_is_sold_again(bool isPoor, int reason)
    {
        Win();
        BidAll();
        var thing = Sale.Lb_ItemName!.Text;
        // The trouble is made on the server after the bid was accepted. Either the gold is gone,
        // or each empty slot, known by index 0, is filled with a ring.
        if (isPoor) Kept.mGoldMoney = 0;                                     // he has spent it meanwhile
        else for (var slot = 0; slot < Kept.mInventoryInfoSize; slot++)
            if (Kept.mInventoryInfo[slot].mIndex == 0) Kept.mInventoryInfo[slot] = Items.New(11003);
        game.Reads(VynStringTable.Get(reason));
        WaitForThing();
        // The same thing is on sale again and no gold was taken: a rich bidder with a full bag
        // still has his 9000.
        Assert.Equal((thing, isPoor ? 0 : 9000), (Sale.Lb_ItemName.Text, Kept.mGoldMoney));

        (Kept.mGoldMoney, Kept.mInventoryInfo[0]) = (9000, Items.None());
        // He now has the gold and a free slot again, yet his bid on this thing is refused and no
        // bidder is shown.
        S02_NETWORK_OBJECT.Instance.T_AUCTION(9000);                         // he would hold up the others for good
        game.Reads(VynStringTable.Get(10302, 1));
        Assert.Equal("", Sale.Lb_CurBidder!.Text);
    }

    [Fact]
    public void Who_comes_back_in_the_middle_of_a_sale_finds_it_as_it_is_for_the_others_and_his_bid()
    {
        Win();
        BidAll();
        var thing = Sale.Lb_ItemName!.Text;
        game.LoseLine();
        game.StepUntil(static () => UIController.ShownScreen<UI_Popup_Raid_Auction>() is { Obj_Auction.IsActiveInTree: true });
        Assert.Equal((thing, Own.mAvatarName, "9,000", 3),
            (Sale.Lb_ItemName!.Text, Sale.Lb_CurBidder!.Text, Sale.Lb_MaxPrice!.Text, Sale.ItemList!.Object.Children.Count));
        // The bid of 9000 was all he had, so an empty purse shows that the sale was completed
        // after his return.
        game.StepUntil(static () => Own.mGoldMoney == 0);                    // and the thing is his

        WaitForThing();
        // By now one thing is sold and another on offer. The rows must read the same after a
        // second break, including the price and buyer of the sold one.
        var rows = Rows();
        game.LoseLine();
        WaitForThing();
        Assert.Equal(rows, Rows());

        string[] Rows() => [.. Sale.ItemList!.Object.Children.Select(static row => row.Get<UI_Item_Raid_Auction>()!)
            .Select(static row => $"{row.Lb_ItemName!.Text} {row.Lb_Status!.Text} {row.Lb_BuyPrice!.Text} {row.Lb_BuyName!.Text}")];
    }

    [Fact]
    public void Whoever_leaves_while_his_bid_is_the_highest_has_lost_nothing()
    {
        Win();
        BidAll();
        var things = Kept.mInventoryInfo.Count(static item => item.mIndex > 0);
        // Leading a sale must cost nothing until it ends, so the new game's record still holds
        // 9000 gold and as many things as before.
        game = TestGame.InTown(after: game, isKilled: true);
        Assert.Equal((9000, things), (Kept.mGoldMoney, Kept.mInventoryInfo.Count(static item => item.mIndex > 0)));
    }

    [Fact]
    public void Who_did_not_fight_is_sent_home()
    {
        Win(alone: false);
        game.StepUntil(static () => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER != Lake);
        Assert.Null(UIController.ShownScreen<UI_Popup_Raid_Auction>());
    }

    [Fact]
    public void The_next_foe_in_a_raid_is_its_boss_and_no_comrade()
    {
        game = TestGame.InTown(says: "//level 124");
        game.Travel(Lake);
        game.Server.Player.GoTo(new(0, 4, 0));
        game.StepUntil(() => game.Server.Player.Zone.Objects.OfType<Boss>().Any());
        game.Step(10);
        // Comrades stand in the raid as well, so the target's sort must be Monster for the button
        // to have chosen the boss.
        game.PressHud("NextTarget");
        Assert.Equal(ObjectSort.Monster, InGameManager.Instance!.TargetForActorObjectSort);
    }

    [Fact]
    public void A_raid_is_won_by_those_who_fight_on_when_one_of_them_has_fallen()
    {
        const int longest = 4 * 60;
        game = TestGame.InTown(says: "//level 124");
        game.Travel(Lake);
        var own = game.Server.Player.Self;
        var boss = WaitForBoss();
        // He strikes a small blow first, so that his share is above nothing when he falls. At the
        // end it must be unchanged while the boss's life is 0: the others did the rest.
        boss.Suffer(own, action: 1, art: 10);
        var done = boss.DamageBy(own);
        own.Suffer(boss, action: 5, HitResult.Hit, own.Life);
        // So much life keeps the comrades standing until the boss falls.
        foreach (var fellow in own.Zone!.Objects.OfType<Hunter>()) fellow.Look.mLifeInfo[0] = fellow.Life = 10_000_000;          // they stand
        for (var second = 0; second < longest && boss.Life > 0; second++) game.Step(FrameClock.FramesPerSecond);
        Assert.Equal((0, done), (boss.Life, boss.DamageBy(own)));
    }

    [Fact]
    public void Nobody_has_won_because_the_boss_finds_no_way_back_to_his_court()
    {
        game = TestGame.InTown(says: "//level 124");
        game.Travel(Lake);
        var boss = WaitForBoss();
        var yard = boss.Place = game.Server.Player.Self.Place;               // behind its wall
        // Wait until he has got more than 15 away from where he was put, and only then check that
        // he still lives.
        game.StepUntil(() => Vector3.Distance(boss.Place, yard) > 15);
        Assert.InRange(boss.Life, 1, int.MaxValue);
    }

    [Fact]
    public void A_boss_throws_back_and_holds_fast_until_a_comrade_comes()
    {
        game = TestGame.InTown(says: "//level 150");
        game.Travel(Lake);
        var (player, own) = (game.Server.Player, TestGame.Player);
        var boss = WaitForBoss();
        var before = own.GetCoord1();
        boss.Place = player.Self.Place + new Vector3(0, 0, 1);
        player.Self.BeThrown(boss);
        // Two waits are needed: the first sees the throw begin, the second sees it end. With the
        // second alone, the test could go on before he was thrown.
        game.StepUntil(() => own.ActionInfo.mIndex == ActionKind.Thrown);
        game.StepUntil(() => own.ActionInfo.mIndex != ActionKind.Thrown);
        Assert.InRange(Vector3.Distance(before, own.GetCoord1()), 3, 8);
        // Server and client work out the landing place separately, and they may differ by no more
        // than 1.
        Assert.InRange(Vector3.Distance(player.Self.Place, own.GetCoord1()), 0, 1);

        player.Self.BeHeld(1000);
        game.StepUntil(() => own.ActionInfo.mIndex == ActionKind.Held);
        player.Self.BeThrown(boss);                                          // who is held stays where he is
        game.StepUntil(() => own.ActionInfo.mIndex == ActionKind.Stands);               // one of those who fight with him has seen it
        Assert.False(own.IsHeld);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Who_loses_the_high_raid_hears_so_and_its_clock_is_gone()
    {
        const int limit = 16 * 60;
        game = TestGame.InTown(says: "//level 150");
        game.Travel(76);
        game.Server.Player.Self.Look.mGMState = 1;                           // no blow falls on him
        var boss = WaitForBoss();
        game.StepUntil(static () => UIInGame.Instance!.UIRaidBossStatus!._raidTimerObj!.IsActive);
        // ToList copies the comrades first, because removing them changes the collection that is
        // being walked through.
        foreach (var fellow in boss.Zone!.Objects.OfType<Hunter>().ToList()) fellow.Zone!.Remove(fellow);
        // Steps the server by whole seconds without drawing the client's frames, so up to sixteen
        // minutes pass quickly. It stops early once the boss has left his zone.
        for (var second = 0; second < limit && boss.Zone is not null; second++) game.Server.Game.Step(1);
        game.Reads(VynStringTable.Get(605825));
        Assert.False(UIInGame.Instance!.UIRaidBossStatus!._raidTimerObj!.IsActive);
    }

    [Fact]
    public void The_great_souls_ring_is_there_as_soon_as_it_and_goes_with_it()
    {
        const int untilComing = 30, soon = 2;
        game = TestGame.InTown(says: "//level 150");
        game.Travel(46);
        game.Server.Player.Self.Look.mGMState = 1;
        for (var second = 0; second < untilComing; second++) game.Server.Game.Step(1);
        var soul = WaitForBoss();
        game.Step(soon * FrameClock.FramesPerSecond);
        // Single also fails when two such rings lie in the scene.
        var ring = Scenes.Current.Roots.Single(static one => one.Name.StartsWith("Zon_Effect_FX_01", StringComparison.Ordinal));
        Assert.True(ring.IsActive && UIInGame.Instance!.UIRaidBossStatus!.raidDmgScoreObj!.IsActive);
        var before = soul.Place;
        // The slight blow only draws the soul towards the player; the ring must then follow it.
        // Height is left out of the distance, since the ring lies on the ground.
        soul.Suffer(game.Server.Player.Self, action: 1, art: 1);             // it comes to him
        game.StepUntil(() => Vector3.Distance(before, soul.Place) > 5);
        Assert.InRange(Vector2.Distance(new(ring.Position.X, ring.Position.Z), new(soul.Place.X, soul.Place.Z)), 0, 3);

        const int another = 21;                                              // whom its actor plays when it is out of sight
        // Only the client's record is changed to another monster. The actor itself stays, so the
        // ring must go by the monster's number and not by the actor's presence.
        Array.Find(InGameManager.Instance!.Enemys, static one => one?.MonsterInfo.mIndex == 315)!.MonsterInfo.mIndex = another;
        game.Step(2);
        Assert.False(ring.IsActive);
    }

    [Theory]
    [InlineData(76, 2, -134)]
    [InlineData(181, 3, -82)]
    public void Everybody_finds_his_way_home_from_the_high_raids(int raid, int people, int yard)
    {
        game = TestGame.InTown(says: "//level 158", tribe: people);
        game.Travel(raid);
        const int soon = 20;
        S01_GLOBAL_OBJECT.Instance.SET_AUTO_MOVE_INFO(true, 2, raid, 0, 0, 3, yard);
        // The number of the player's people is also that of their home zone, so reaching it ends
        // the loop. Otherwise it stops after twenty seconds and the assertion fails.
        for (var second = 0; second < soon && S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER != people; second++) game.Step(FrameClock.FramesPerSecond);
        Assert.Equal(people, S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER);                 // before he is sent away because he does nothing
        Assert.Empty(game.Complaints);
    }
}
