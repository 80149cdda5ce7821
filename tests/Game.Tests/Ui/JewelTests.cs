/*
 * Sets jewels into things and pets, takes them out and cuts them finer, through the character
 * window and with the practice server answering. OpenSockets leads to the page of sockets. Set
 * chooses a socket, lets TouchJewel find the jewel in the list and presses the action button.
 * Cutting goes through the popup UIJewelMelt instead. After each action a few frames pass before
 * the client's records of bag, sockets and money are compared.
 */
namespace Vantor.Game.Tests;

/// <summary>Jewels go into things and pets and out of them, and are cut finer until they break.</summary>
public sealed class JewelTests : WindowTest
{
    /// <summary>
    /// A jewel's next finer kind has the next number: Red + 1 is what cutting Red gives, and the
    /// tests count on it.
    /// </summary>
    const int Sword = 13008, Chipped = 40101, Red = 40103, DarkStone = 41102, Purple = 40201, Hammer = 1052;
    const int OldPet = 1006, Orb = 2080, OtherOrb = 2082;
    const int Weapons = 0, Others = 3, Cut = 603422, GoOn = 603423;

    static UIJewelManager Sockets => Window.jewelManager!;

    static UIJewelMelt Popup => Scenes.Find<UIJewelMelt>()!;

    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    void OpenSockets()
    {
        game.Press(Page.jewelBtn);
        game.Step(2);
    }

    /// <summary>Chooses a socket and one of the jewels that fit.</summary>
    void Set(int socket, int jewel)
    {
        // The socket comes first, because it decides which jewels the list offers.
        game.Press(Sockets.jewelSlotInfo[socket]!.Object);
        TouchJewel(jewel);
        game.Press(Sockets.jewelInfo!.actionBtn!.Object);
        game.Step(5);
    }

    /// <summary>
    /// The rows are not searched by number: each is pressed in turn until the details show the
    /// wanted name. The row found stays chosen, and the action button of the callers relies on
    /// that. A jewel that is not offered fails the test.
    /// </summary>
    void TouchJewel(int jewel)
    {
        game.Step(2);
        var list = Sockets.jewelScrollView!.ListView;
        var (row, name) = (0, S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(jewel));
        for (; row < list.OnGetItemCount!(); row++)
        {
            game.Press(list.GetItem(row)!);
            game.Step();
            if (Sockets.jewelInfo!.itemNameLb!.Text == name) return;
        }
        Assert.Fail($"{name} is not offered");
    }

    [Theory]
    [InlineData("MainHand")]
    [InlineData("Reserve")]
    [InlineData("")]
    public void Jewels_go_into_a_thing_wherever_it_is_and_come_out_again(string worn)
    {
        OpenWindow($"{Sword} {Chipped} {Red}x3 {DarkStone}x2 {Purple}", level: 100);
        game.Server.Player.AddGold(500);
        OpenTab(Weapons);
        Touch(Sword);
        // For a thing left in the bag this place is set but not used.
        var place = worn == "MainHand" ? EquipSlot.Weapon : EquipSlot.SecondWeapon;
        if (worn != "")
        {
            game.Press(worn == "MainHand" ? MainHand : Reserve);
            game.Step(5);
            game.Press(Page.Slots[place]!.Object);
        }
        // A function and not a variable, so that each call reads the record as it is after the
        // latest answer.
        ITEM_FACTOR Item() => UtilitySetting.GET_SELECT_ITEM_FACTOR(worn == "" ? SlotOf(Sword) : place, worn != "");
        OpenSockets();
        game.Press(Sockets.jewelSlotInfo[0]!.Object);
        TouchJewel(Chipped);
        game.Reads(VynStringTable.Get(603424));                          // it has to be cut first
        Assert.True(Sight.IsSeen(Sockets.jewelInfo!.ItemDataListRoot!.GetBelow<ItemInfoSlot>()!.InfoSlotValueLabel[0]!.Object));
        // The chipped jewel is offered and described, but there must be no button to set it.
        Assert.False(Sockets.jewelInfo!.actionBtn!.Object.IsActive);
        Set(1, DarkStone);
        Set(0, Red);
        Assert.Equal([Red, DarkStone, 0, 0, 0], Item().mSocketInfo);
        // One of three red ones and one of two dark ones have left the bag.
        Assert.Equal((2, 1), (Count(Red), Count(DarkStone)));

        game.Press(Sockets.jewelSlotInfo[0]!.extractBtn);
        game.Press(Scenes.Find<UIPopUpCommon>()!.OKBtn);
        game.Step(5);
        Assert.Equal([0, DarkStone, 0, 0, 0], Item().mSocketInfo);
        // The jewel is back, so there are three again, and 300 of the 500 gold are left.
        Assert.Equal((3, 300), (Count(Red), Own.mGoldMoney));
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void A_weapon_whose_jewel_makes_an_art_stronger_says_so()
    {
        OpenWindow($"{Sword} {DarkStone}", level: 100);
        OpenTab(Weapons);
        Touch(Sword);
        OpenSockets();
        Assert.False(Sockets.specialOptionObj!.IsActive);
        Set(1, DarkStone);
        game.Reads(VynStringTable.Get(100638));
    }

    [Fact]
    public void A_pet_changes_its_orb()
    {
        OpenWindow($"{OldPet} {Orb} {OtherOrb}", level: 100);
        var grown = PracticeServer.Items.New(OldPet) with { mExperience = S03_DATA_OBJECT.Instance.GetMaxPetExperience(OldPet) };
        // The full-grown pet is written into both records by hand, since no message carries it
        // from one to the other.
        game.Server.Player.Info.mEquipInfo[EquipSlot.Pet].Assign(grown);
        Own.mEquipInfo[EquipSlot.Pet].Assign(grown);
        Window.OnClick_Jewel(true, EquipSlot.Pet);
        foreach (var orb in (ReadOnlySpan<int>)[Orb, OtherOrb])
        {
            TouchJewel(orb);
            game.Press(Sockets.jewelInfo!.actionBtn!.Object);
            game.Step(5);
            Assert.Equal((orb, 0), (Own.mEquipInfo[EquipSlot.Pet].mSocketInfo[0], Count(orb)));
            Assert.Equal(orb == Orb, Sockets.petJewelEquipEffect!.IsActive);             // it takes on its final form once
            // Lets the effect run out, so that the second orb can be seen not to start it again.
            game.Step(40);
        }
        // The first orb was replaced by the second and came back into the bag; it was not lost.
        Assert.Equal(1, Count(Orb));
        game.Press(Sockets.petJewelSlotInfo[0]!.extractBtn);
        game.Step(5);
        Assert.Equal((0, 1, 1), (Own.mEquipInfo[EquipSlot.Pet].mSocketInfo[0], Count(Orb), Count(OtherOrb)));
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void The_finest_jewel_is_news_and_cannot_be_cut_any_more()
    {
        const int flawless = 40107, celestial = 40108;
        OpenWindow($"{flawless} {Hammer}x5", level: 60);
        game.Server.Player.AddSilver(5_000_000);
        // Takes chance out of it: the only jewel must not break.
        game.Server.Player.IsLucky = true;
        OpenTab(Others);
        Touch(flawless);
        game.Press(Details.Object.Find("BtnsLabel3")!.Parent);
        game.Press(Cut);
        game.Press(GoOn);
        game.Step(2);
        Assert.Equal((1, celestial), (Count(celestial), game.Server.LastRequest<NewsRequest>().Item));
        Touch(celestial);
        // The pattern is false both for a button that is not found and for one that is hidden.
        Assert.False(Details.Object.Find("BtnsLabel3") is { IsActiveInTree: true });
    }

    /// <summary>The first that works takes the last free place; the others join it there, and a finer one of those finds none.</summary>
    [Fact]
    public void A_stack_is_cut_from_the_last_free_place_on_until_one_breaks_and_until_there_is_no_room()
    {
        OpenWindow($"{Red}x9 {Hammer}x50", level: 60);
        var player = game.Server.Player;
        player.AddSilver(5_000_000);
        while (PracticeServer.Items.FreeSlots(ref player.Info) > 1) PracticeServer.Commands.Item(player, 11003);
        // The bag has just been filled with other things until one place is free, which the first
        // finer jewel will take.
        game.Step(2);
        OpenTab(Others);
        Touch(Red);
        game.Press(Details.Object.Find("BtnsLabel3")!.Parent);
        game.Step(2);
        var hasBroken = false;
        // Stops at the last red jewel, so nine allow eight cuts at most. The one that remains
        // keeps its place taken, and the bag stays full for the end.
        while (Scenes.Find<UIJewelMelt>().Exists() && Count(Red) > 1)
        {
            var (left, finer, silver) = (Count(Red), Count(Red + 1), Own.mInventorySilverMoney);
            game.Press(Cut);
            game.StepUntil(static () => Popup.animMeltSuccess!.Object.IsActive || Popup.animMeltFail!.Object.IsActive);
            var works = Popup.animMeltSuccess!.Object.IsActive;
            hasBroken |= !works;
            // With nine red jewels a cut that works leaves 8 and 1 finer one, a cut that breaks
            // leaves 8 and 0. The 100,000 silver are paid either way.
            Assert.Equal((left - 1, finer + (works ? 1 : 0), silver - 100_000), (Count(Red), Count(Red + 1), Own.mInventorySilverMoney));
            game.Step(2);
            game.Press(GoOn);
            game.Step(2);
        }
        Assert.True(hasBroken);
        Assert.Empty(game.Complaints);

        // The popup may have closed by itself, depending on how the loop ended.
        if (Popup.Exists()) Popup.OnClick_ForceClose();
        game.Step(2);
        Touch(Red + 1);
        // Cutting one of these would need a place for a still finer kind. There is none, so the
        // refusal comes at once and the popup does not open.
        game.Press(Details.Object.Find("BtnsLabel3")!.Parent);
        game.Reads("Your bag is full");
        Assert.Null(Scenes.Find<UIJewelMelt>());
    }
}
