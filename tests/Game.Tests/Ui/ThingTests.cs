/*
 * Plays the bag window in the town: a test puts things into the bag with OpenWindow, picks a tab,
 * touches a thing and presses one of its buttons. The server decides the outcome, so StepUntil
 * waits until the player's own data (Own) shows the change before anything is asserted. A few more
 * frames then let the window catch up with that data. One test leaves the window out and calls the
 * network object directly for shop and market.
 */
namespace Vantor.Game.Tests;

/// <summary>The player opens his bag in the town, reads what he has, and does with it what can be done.</summary>
public sealed class ThingTests : WindowTest
{
    /// <summary>
    /// Item indexes. The name of a thing is the text at 610000 plus its index, so the ring is
    /// called by text 621003.
    /// </summary>
    const int Sword = 13003, Ring = 11003, Box = 2005, Potion = 23;

    /// <summary>Frames after which a button takes a second tap for a wish.</summary>
    const int DoubleTap = 10;

    [Fact]
    public void A_touch_tells_everything_about_a_thing_and_it_is_worn_and_taken_off()
    {
        OpenWindow($"{Ring} {Sword}");
        OpenTab(2);
        Touch(Ring);
        Assert.True(Details.Object.IsActive);
        // name, kind, for everybody, abilities
        foreach (var text in (int[])[610000 + Ring, 100137, 100165, 100122]) game.Reads(VynStringTable.Get(text));
        // This is the text a ring beyond the player's level shows, so it must be missing for one
        // he can wear.
        game.ReadsNot(VynStringTable.Get(600801));
        // Remembered before the press, because SlotOf no longer finds the ring once it is worn,
        // and the slot it left has to be checked for emptiness.
        var slot = SlotOf(Ring);
        game.Press(PutOn);
        game.StepUntil(static () => Own.mEquipInfo[8].mIndex == Ring);
        // The equipment data changes first. The details close and the count label follows within
        // these two frames.
        game.Step(2);
        Assert.Equal((0, false, $"{UtilitySetting.GetCurrInventoryCount()} / {Own.mInventoryInfoSize}"),
            (Own.mInventoryInfo[slot].mIndex, Details.Object.IsActive, Page.InventoryCountLabel!.Text));

        game.Press(Page.Slots[8]!.Object);
        game.Reads(VynStringTable.Get(100175));                              // worn
        game.Press(TakeOff);
        game.StepUntil(static () => Own.mEquipInfo[8].mIndex == 0);
        Assert.True(SlotOf(Ring) >= 0);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Heavens_Reliquary_opens_before_his_eyes_and_shows_what_was_in_it()
    {
        const int reliquary = 2079, open = 600805;
        OpenWindow($"{reliquary}", level: 113);
        OpenTab(3);
        Touch(reliquary);
        game.Press(open);
        // Holds when there is no broadcast as well as when it is hidden, so a missing object does
        // not block the wait.
        game.StepUntil(static () => Scenes.Find<UIBroadCast>() is not { Object.IsActiveInTree: true });
        // SlotOf gives -1 for a thing that is not in the bag. The details stay open and now show
        // what came out. The expected name is taken from the item they hold, so the test need not
        // fix which one it is.
        Assert.Equal((-1, true), (SlotOf(reliquary), Details.Object.IsActive));
        game.Reads(S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(Details.GET_CURRENT_ITEMFACTOR().mIndex));
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void A_weapon_goes_into_the_hand_or_into_reserve_and_the_two_change_places()
    {
        OpenWindow($"{Sword}");
        OpenTab(0);
        // The weapon worn from the start. The sword pushes it into the bag, where it can be
        // touched and sent to the reserve.
        var first = Own.mEquipInfo[5].mIndex;
        Touch(Sword);
        game.Press(MainHand);
        game.StepUntil(static () => Own.mEquipInfo[5].mIndex == Sword);
        game.Step(2);
        Touch(first);
        game.Press(Reserve);
        game.StepUntil(() => Own.mWeaponInfo.mIndex == first);
        game.Step(2);

        // The hand may not be emptied: the press is answered with a text, and the sword is still
        // there at the end. The reserve in slot 12 can be cleared, and its weapon returns to the
        // bag.
        game.Press(Page.Slots[5]!.Object);
        game.Press(TakeOff);
        game.Reads(VynStringTable.Get(100540));                              // only another one can take its place
        game.Press(Page.Slots[12]!.Object);
        game.Press(TakeOff);
        game.StepUntil(() => SlotOf(first) >= 0);
        Assert.Equal((Sword, 0), (Own.mEquipInfo[5].mIndex, Own.mWeaponInfo.mIndex));
    }

    [Fact]
    public void What_does_not_fit_says_so_and_has_no_button_to_wear_it()
    {
        OpenWindow("11010 9203", level: 5);                                     // a ring for later, clothes of another tribe
        OpenTab(2);
        Touch(11010);
        game.Reads(VynStringTable.Get(600801));
        Assert.False(Page.NormalEquipButton!.IsActive);
        OpenTab(1);
        Touch(9203);
        Assert.False(Page.NormalEquipButton!.IsActive);
    }

    [Fact]
    public void An_elixir_is_drunk_until_the_body_takes_no_more()
    {
        const int elixir = 506;
        OpenWindow($"{elixir}x2");
        Touch(elixir);
        game.Press(Use);
        game.StepUntil(static () => Own.mLifePotion == 1);
        game.Reads(VynStringTable.Get(100419));                              // used
        // Raises the count to where the next elixir is refused. Of the two elixirs one was drunk,
        // so exactly one must be left after the refusal.
        Own.mLifePotion = 100;
        // Without this pause the second press would come too soon after the first to count as a
        // press of its own.
        game.Step(DoubleTap);
        game.Press(Use);
        game.Reads(VynStringTable.Get(100417));
        Assert.Equal(1, Own.mInventoryInfo[SlotOf(elixir)].mDuplication);
    }

    [Theory]
    [InlineData(508, "Seed of Wisdom", 0, 1)]
    [InlineData(509, "Seed of Strength", 1, 0)]
    public void An_elixir_raises_what_it_is_called_after(int elixir, string name, int strength, int wisdom)
    {
        OpenWindow($"{elixir}");
        Touch(elixir);
        game.Reads(name);
        game.Press(Use);
        // Waits for either count to rise, so an elixir that raises the wrong one fails at the
        // comparison below and not in an endless wait.
        game.StepUntil(static () => Own.mStrengthPotion + Own.mWisdomPotion > 0);
        Assert.Equal((strength, wisdom), (Own.mStrengthPotion, Own.mWisdomPotion));
    }

    [Fact]
    public void Things_are_sold_bought_and_offered_to_others()
    {
        // The chat commands fill purse and bag: silver, one ring and a pile of five boxes.
        game = TestGame.InTown(says: $"//silver 5000; //item {Ring}; //item {Box} 5");
        var network = S02_NETWORK_OBJECT.Instance;
        var silver = Own.mInventorySilverMoney;
        Assert.True(network.T_INVENTORY_TO_SHOP(SlotOf(Box), 5));
        // All five boxes are sold, so the slot empties. The wait flag must be down too before the
        // next request is sent.
        game.StepUntil(static () => SlotOf(Box) < 0 && !S02_NETWORK_OBJECT.Instance.mWaitForItemPacket);
        Assert.True(Own.mInventorySilverMoney > silver);

        silver = Own.mInventorySilverMoney;
        const int tea = 2;
        Assert.True(network.T_SHOP_TO_INVENTORY(1, tea, 3, 0));
        game.StepUntil(static () => SlotOf(tea) >= 0 && !S02_NETWORK_OBJECT.Instance.mWaitForItemPacket);
        Assert.Equal((3, true), (Own.mInventoryInfo[SlotOf(tea)].mDuplication, Own.mInventorySilverMoney < silver));

        Assert.True(network.T_MARKET_REGISTER(SlotOf(Ring), 1, 10, 700));
        game.StepUntil(static () => SlotOf(Ring) < 0 && !S02_NETWORK_OBJECT.Instance.mWaitForPacketResult);
        Assert.True(network.T_MARKET_SEARCH(2, 0, 0, 0, 0, 0, 0, 0));
        game.StepUntil(static () => !S02_NETWORK_OBJECT.Instance.mWaitForPacketResult);
        // The search must give back exactly the ring offered above. Collecting that offer by its
        // index returns the ring to the bag.
        var offer = Assert.Single(network.ListMarketItemInfo);
        Assert.Equal((Ring, 700, "Baram"), (offer.mItemFactor.mIndex, offer.mSilverMoney, offer.mSeller));
        Assert.True(network.T_MARKET_COLLECT(offer.mMarketInfoIndex, 0));
        game.StepUntil(static () => SlotOf(Ring) >= 0);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void What_the_server_refuses_stays_as_it_is()
    {
        OpenWindow($"{Ring} {Box}");
        // Only the server's bag is emptied. The game still shows both things and sends the wish,
        // and after the refusal it must have changed nothing: place 8 stays empty and the ring
        // stays in the bag.
        Array.Clear(game.Server.Player.Info.mInventoryInfo);                 // it knows better than the game
        OpenTab(2);
        Touch(Ring);
        game.Press(PutOn);
        game.Reads(VynStringTable.Get(100393));
        Assert.Equal((0, true), (Own.mEquipInfo[8].mIndex, SlotOf(Ring) >= 0));
        OpenTab(3);
        Touch(Box);
        game.Press(Use);
        game.Reads(VynStringTable.Get(100420));
        Assert.True(Details.Object.IsActive);
    }

    [Fact]
    public void A_box_is_opened_until_none_is_left_and_the_list_follows()
    {
        OpenWindow($"{Box}x2 {Potion}x5");
        Touch(Box);
        game.Press(Use);
        // Two boxes become one, and the details stay open for the next press. The second press
        // uses up the pile, so the details close and the row leaves the list.
        game.StepUntil(static () => Own.mInventoryInfo[SlotOf(Box)].mDuplication == 1);
        game.Step(DoubleTap);
        Assert.True(Details.Object.IsActive);
        game.Press(Use);
        game.StepUntil(static () => SlotOf(Box) < 0);
        game.Step(2);
        Assert.False(Details.Object.IsActive);
        Assert.DoesNotContain(Page.ItemScrollView!.SortItemList, static row => row.inventoryInfoItemIndex == Box);
        // The potion can still be touched after the list has lost a row.
        Touch(Potion);
        game.Reads("35(%)");
    }
}
