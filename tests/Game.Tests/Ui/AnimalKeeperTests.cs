/*
 * Hatches eggs, dresses and improves a soul animal, and feeds it, by pressing the game's own
 * windows against a practice server that runs in the same process. Own is the program's copy of
 * the player and Kept is the server's, so a test can check both sides of a request. Orders that
 * begin with // go out as chat and prepare money, things and animals. Since a request and its
 * answer need frames to travel, presses are followed by Step or StepUntil before anything is read.
 * Refusals are often tried twice: once through the window, and once by a request sent past it,
 * which the server must refuse by itself.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The player hatches soul animals, dresses one, makes its gear better and feeds it.</summary>
public sealed class AnimalKeeperTests : WindowTest
{
    /// <summary>
    /// Related things have neighbouring numbers, and the tests count on it: the three eggs are 2501
    /// to 2503, and an animal's number for the //animal order is its distance from Wolf plus one.
    /// </summary>
    const int Keeper = 53, BrownEgg = 2501, Wolf = 2601, GrownWolf = 2611, Awl = 2060, GuardingAwl = 2066;
    const int Ok = 600003, Gear = 100136, WearGear = 10762, TakeGearOff = 11372;

    /// <summary>
    /// Counts what the program believes is in the bag. What the server holds is read through Kept.
    /// </summary>
    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    /// <summary>
    /// Looked up anew at each use, so it yields a screen only while that one is shown; the same
    /// goes for the two below.
    /// </summary>
    static UISoulAnimalTrainer Trainer => UIController.ShownScreen<UISoulAnimalTrainer>()!;

    static UISoulAnimalEquipPanel Dressing => UIController.ShownScreen<UISoulAnimalEquipPanel>()!;

    static UISoulAnimalEquipEnhance Anvil => UIController.ShownScreen<UISoulAnimalEquipEnhance>()!;

    /// <summary>
    /// A reference into the server's own record: writing through it changes the server at once, but
    /// the program learns of it only when it is told, as with TellSlot.
    /// </summary>
    ref G_AVATAR_INFO Kept => ref game.Server.Player.Info;

    /// <summary>
    /// Only rows that are visible count, and First throws if none shows the item, so the list must
    /// have had its frames to fill.
    /// </summary>
    static SceneObject Cell(UIListView list, int item) =>
        list.GetList().Select(static row => row.m_GameObject!).First(row => row.IsActiveInTree && row.Get<UIInvenItem>()!.GetCurrItemIndex == item);

    /// <summary>Tries something while the bag has no room, here and at the server.</summary>
    void WithFullBag(Action attempt)
    {
        // Any thing that takes a slot would do as filling.
        const int necklace = 13003;
        // The free slots are listed before the first is filled. A lazy query would look for empty
        // slots again in the second loop and find none to clear.
        int[] free = [.. Enumerable.Range(0, Own.mInventoryInfoSize).Where(static slot => Own.mInventoryInfo[slot].mIndex == 0)];
        // Both copies are filled alike, so that the window and the server each have their own
        // reason to refuse.
        foreach (var slot in free) Kept.mInventoryInfo[slot].mIndex = Own.mInventoryInfo[slot].mIndex = necklace;
        attempt();
        // Clearing the number is enough, because these slots were empty before. The attempt must
        // therefore leave nothing of value in them.
        foreach (var slot in free) Kept.mInventoryInfo[slot].mIndex = Own.mInventoryInfo[slot].mIndex = 0;
    }

    // ---- eggs ----

    void PressCushion(int number)
    {
        // Cushions are counted from 0. The two frames let the window that answers the touch come
        // up.
        game.Press(Trainer._hatchingManager!._slots[number]!.Object);
        game.Step(2);
    }

    void Say(string line)
    {
        // The practice server takes a chat line that begins with // as an order. Three frames let
        // it get there and its effects come back.
        S02_NETWORK_OBJECT.Instance.T_CHAT(1, line, "");
        game.Step(3);
    }

    /// <summary>One of the question's buttons lies where the egg was touched.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_double_tap_on_an_egg_brings_up_the_question_and_does_not_answer_it(int place)
    {
        game = TestGame.InTown(says: $"//gold 850; //item {BrownEgg + place}");
        game.Meet(Keeper);
        PressCushion(0);
        game.Press(Ok);
        game.StepUntil(static () => Own.mEggInfoSize == 1);
        PressCushion(0);
        // The point is taken before the first tap, so the second lands on the same spot of the
        // screen, where the question may lie by then.
        var egg = Sight.PointOf(Trainer._selectionPop!.Object.Find($"Egg{place}")!);
        game.Tap(egg);
        game.Tap(egg);
        game.Step(5);
        Assert.NotNull(Scenes.Find<UIPopUpCommon>());
        // 850 less 500 for the cushion is 350. Had the second tap said yes, another 300 would be
        // gone.
        Assert.Equal(350, Own.mGoldMoney);
    }

    /// <summary>
    /// Follows each kind of egg from the bought place through hatching to the find, with a restart
    /// of the game in between.
    /// </summary>
    [Theory]
    [InlineData(2501)]
    [InlineData(2502)]
    [InlineData(2503)]
    public void An_egg_hatches_on_a_cushion_that_was_bought(int egg)
    {
        game = TestGame.InTown(says: $"//gold 850; //item {egg} 2");
        game.Meet(Keeper);
        PressCushion(0);
        game.Press(Ok);                                                  // 500 gold for a place
        game.StepUntil(static () => Own.mEggInfoSize == 1);
        Assert.True(Trainer._hatchingManager!._slots[0]!._eggIcon!.Alpha < 0.5f);        // no egg yet, only its place
        PressCushion(0);
        game.Press(Trainer._selectionPop!.Object.Find($"Egg{egg - BrownEgg}"));
        game.Press(Ok);                                                  // and 300 to hatch
        game.StepUntil(() => Own.mEggInfo[0, 0] == egg);
        // One of two eggs is used, and 850 - 500 - 300 leaves 50 gold.
        Assert.Equal((1, 50), (Count(egg), Own.mGoldMoney));
        // The first egg reads 00:59, the second 01:59 and the third 02:59, each just under a full
        // hour. The seconds are left out of the comparison.
        game.Reads($"{egg - BrownEgg:D2}:59:");                             // a busy machine may need some seconds
        PressCushion(0);                                                 // it takes its time

        game = TestGame.InTown(after: game, isKilled: true);             // and goes on while nobody plays
        Assert.Equal(egg, Own.mEggInfo[0, 0]);
        // Makes the egg ready at once, so that the test need not play through the hours that are
        // left.
        Say("//hatch");
        game.Meet(Keeper);
        game.Reads(VynStringTable.Get(605423));
        // The window refuses first. Then the same wish is sent without the window, and the egg
        // must still lie on the server's cushion.
        WithFullBag(() =>
        {
            PressCushion(0);
            game.Press(Ok);
            game.Reads(VynStringTable.Get(100541));
            S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(-3, 0, -1);
            game.Step(3);
            Assert.Equal(egg, Kept.mEggInfo[0, 0]);
        });
        PressCushion(0);
        game.Press(Ok);
        game.StepUntil(static () => Scenes.Find<UISoulAnimalEffect>() is { _resultObjs.IsActive: true });
        // Single proves that exactly one animal or piece of gear came out, whichever of the two it
        // was.
        var found = Assert.Single(Own.mInventoryInfo,
            static item => item.Check_ITEM_IS_SOUL_ANIMAL() || UtilitySetting.IsValidSoulAnimalEquip(item.mIndex));
        game.Reads(S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(found.mIndex));
        // The window is 2 units high in the world, so a tenth of it is 0.2. An animal that is
        // hardly visible would fail here.
        const float tenthOfWindow = 0.2f;
        if (found.Check_ITEM_IS_SOUL_ANIMAL())
            Assert.True(Scenes.Find<UISoulAnimalEffect>()!.Stand!.GetBelow<SkinnedRenderer>() is { WorldBounds: var animal }
                && animal.Max.Y - animal.Min.Y > tenthOfWindow);
        // The cushion is free again, and awls came along with the find.
        Assert.Equal((0, true), (Own.mEggInfo[0, 0], Count(Awl) > 0));
        game.Press(605431);
        game.Step(2);
        // 50 gold is left, and a place costs 500.
        PressCushion(1);
        game.Press(Ok);
        game.Reads(VynStringTable.Get(11180));                           // too little gold for another place
        Assert.Empty(game.Complaints);
    }

    /// <summary>
    /// Strikes the monsters at the server directly, without a fight on the screen, and looks at
    /// what they drop.
    /// </summary>
    [Fact]
    public void Whoever_hunts_in_the_valley_of_the_souls_finds_eggs_and_gear()
    {
        game = TestGame.InTown(says: $"//level 160; //travel {ZoneNumber.ForestOfAnimals}");
        // The journey and the arrival of the monsters take frames, so the test waits until the
        // valley has at least one.
        game.StepUntil(() => game.Server.Player.Zone is { Number: ZoneNumber.ForestOfAnimals } valley && valley.Objects.OfType<Monster>().Any());
        // This is the zone's living collection. The monsters are copied out of it with ToList,
        // because their drops join it while the loop runs.
        var things = game.Server.Player.Zone.Objects;
        foreach (var monster in things.OfType<Monster>().ToList())
            for (var blow = 0; blow < 5; blow++) monster.Suffer(game.Server.Player.Self, action: 5, art: 1000);
        int[] found = [.. things.OfType<DroppedItem>().Select(static thing => thing.Item.mIndex)];
        Assert.Contains(found, static item => item is >= BrownEgg and < BrownEgg + 3);
        Assert.Contains(found, UtilitySetting.IsValidSoulAnimalEquip);
    }

    // ---- gear ----

    void Dress(string things, int animal = GrownWolf)
    {
        // The order matters: the animal must be worn before its slot is pressed, and the details
        // must be open before their first button leads to the dressing screen. GrownWolf gives
        // 2611 - 2601 + 1 = 11 for the order.
        OpenWindow(things, level: 100);
        game.Server.Player.AddSilver(900_000);
        Say($"//animal {animal - Wolf + 1}");
        game.Press(Page.Slots[EquipSlot.Animal]!.Object);
        game.Press(Details.Object.Find("DetailButton0"));
        game.Step(2);
    }

    /// <summary>
    /// Picks a piece from the list of the kind that is shown; another kind needs its tab pressed
    /// first.
    /// </summary>
    void Choose(int piece)
    {
        game.Press(Cell(Dressing.EquipGrid!.ListView, piece));
        game.Step(2);
    }

    [Fact]
    public void An_animal_puts_on_three_pieces_and_gives_one_back()
    {
        const int helmet = 3511, saddle = 3611, gloves = 3711;
        Dress($"{helmet} {saddle} {gloves}");
        // Taken before the first piece is put on, to be compared with the server's figure at the
        // end.
        var life = InGameManager.Instance!.Players[0]!.AvatarInfo.mLifeInfo[0];
        Choose(helmet);
        Assert.False(Dressing.EquipInfoPopup!.ItemJaeryunIconSpr!.Object.IsActive);          // only what people wear is refined
        game.Press(WearGear);
        // The animal's gear is kept in the socket numbers of its equipment slot: 0 helmet, 1
        // saddle, 2 gloves.
        game.StepUntil(() => Own.mEquipInfo[EquipSlot.Animal].mSocketInfo[0] == helmet);
        game.Press(605403);
        Choose(saddle);
        game.Press(WearGear);
        game.Step(10);
        game.Press(605404);
        Choose(gloves);
        game.Press(WearGear);
        game.Step(10);
        Assert.Equal([helmet, saddle, gloves], Own.mEquipInfo[EquipSlot.Animal].mSocketInfo[..3]);
        Assert.True(Dressing.SetOption!.IsActive);                       // all are improved ten times
        Assert.True(game.Server.Player.Self.Look.mLifeInfo[0] > life);

        // The second place holds the saddle. Pressing it offers to take it off.
        game.Press(Dressing.EquipSlots[1]!.Object);
        game.Step(2);
        // Taking off needs a free slot in the bag. The window says so, and the server must keep
        // the saddle on when it is asked directly.
        WithFullBag(() =>
        {
            game.Press(TakeGearOff);
            game.Reads(VynStringTable.Get(10477));
            S02_NETWORK_OBJECT.Instance.T_ANIMAL_ITEM_EQUIP(-1, 0, 1, false);
            game.Step(3);
            Assert.Equal(saddle, Kept.mEquipInfo[EquipSlot.Animal].mSocketInfo[1]);
        });
        game.Press(TakeGearOff);
        game.StepUntil(() => Count(saddle) == 1);
        // With one piece gone the set is no longer whole, and its bonus goes out.
        Assert.False(Dressing.SetOption!.IsActive);
        game.Press(Dressing.Object.Find("CloseAnimal"));
        Assert.True(Window.Object.IsActiveInTree);
        Assert.Empty(game.Complaints);
    }

    /// <summary>Hammers once, and goes on as soon as the outcome is known.</summary>
    /// <param name="awl">0: the one that still lies there.</param>
    void Strike(int awl, bool works)
    {
        // Settles the outcome beforehand, so the test does not hang on chance.
        game.Server.Player.IsLucky = works;
        if (awl != 0) game.Press(Cell(Anvil.MaterialGrid!.ListView, awl));
        game.Step(2);
        game.Press(Anvil.Object.Find("Strike"));
        // Waits for the effect of the expected outcome only; the other one does not end the wait.
        game.StepUntil(() => (works ? Anvil.EffectSuccess : Anvil.EffectFail)!.Object.IsActive);
        game.Step(3);
        if (works) Assert.EndsWith(Anvil.Succ_EnhanceLabel!.Text, Anvil.Succ_ItemName!.Text);        // the better piece's name
        // Leaves the outcome and returns to the anvil, so that the next strike can follow.
        game.Press(605416);
        game.Step(3);
    }

    [Fact]
    public void Gear_gets_better_or_breaks_unless_it_is_guarded()
    {
        // The piece goes from 3501 to 3502 and 3503, survives one failure under the guarding awl
        // and breaks at the next.
        const int helmet = 3501;
        Dress($"{helmet} {Awl}x4 {GuardingAwl}x1");
        Choose(helmet);
        Assert.False(Dressing.EquipInfoPopup!.ItemJaeryunIconSpr!.Object.IsActive);          // only what people wear is refined
        game.Press(WearGear);
        game.StepUntil(() => Own.mEquipInfo[EquipSlot.Animal].mSocketInfo[0] == helmet);
        game.Press(Dressing.EquipSlots[0]!.Object);
        game.Step(2);
        game.Press(Dressing.EquipInfoPopup!.Object.Find("DetailButton0"));
        game.Step(2);
        game.Press(Anvil.Object.Find("Strike"));
        game.Reads(VynStringTable.Get(10421));                           // no awl is chosen

        Strike(Awl, works: true);
        Assert.Equal(helmet + 1, Kept.mEquipInfo[EquipSlot.Animal].mSocketInfo[0]);
        // This strike does not go through the helper, because the screen is to be closed in the
        // middle of it.
        game.Server.Player.IsLucky = true;
        game.Press(Anvil.Object.Find("Strike"));
        // Kept in a variable, since the property no longer finds the screen once it is closed.
        var leaving = Anvil;
        // While the answer is still out, closing has no effect. Once the arm moves the outcome is
        // known, and the screen may go.
        leaving.OnClickButton_Close();                                   // the server is asked
        Assert.True(leaving.Object.IsActive);
        game.StepUntil(() => leaving.EffectNormal!.Object.Find("Arm")!.IsActive);
        leaving.OnClickButton_Close();                                   // the hammer falls
        Assert.False(leaving.Object.IsActive);
        Assert.Equal(helmet + 2, Dressing.EquipSlots[0]!.ItemIndex);
        game.Press(Dressing.EquipSlots[0]!.Object);
        game.Step(2);
        game.Press(Dressing.EquipInfoPopup!.Object.Find("DetailButton0"));
        game.Step(2);
        // The guarding awl is used up, but the piece stays at 3503.
        Strike(GuardingAwl, works: false);
        Assert.Equal((helmet + 2, 0), (Own.mEquipInfo[EquipSlot.Animal].mSocketInfo[0], Count(GuardingAwl)));
        Strike(Awl, works: false);
        // Three of the four plain awls are spent, and the piece is gone on both sides.
        Assert.Equal((0, 0, 1), (Own.mEquipInfo[EquipSlot.Animal].mSocketInfo[0], Kept.mEquipInfo[EquipSlot.Animal].mSocketInfo[0], Count(Awl)));
        Assert.Null(UIController.ShownScreen<UISoulAnimalEquipEnhance>());       // nothing is left to hammer on
        // Of the 900,000 silver that was added, four strikes took 400,000. The last 500 was there
        // before.
        Assert.Equal(500_500, Own.mInventorySilverMoney);
    }

    [Fact]
    public void A_loose_piece_is_followed_to_where_it_lies()
    {
        // Two equal pieces lie in the bag, so it shows whether the anvil stays with the one it
        // improved.
        const int gloves = 3714;
        OpenWindow($"{gloves}x2 {Awl}x2", level: 100);
        game.Server.Player.AddSilver(900_000);
        OpenTab(1);
        Touch(gloves);
        game.Press(Details.Object.Find("DetailButton0"));
        game.Step(2);
        Strike(Awl, works: true);
        Assert.Equal((1, 1), (Count(gloves), Count(gloves + 1)));
        // The second strike must turn 3715 into 3716. Had the anvil lost its piece, it might have
        // taken the other 3714.
        Strike(0, works: true);
        Assert.Equal((1, 0, 1), (Count(gloves), Count(gloves + 1), Count(gloves + 2)));
        Assert.Null(UIController.ShownScreen<UISoulAnimalEquipEnhance>());       // it cannot get any better
    }

    // ---- food ----

    [Fact]
    public void Animals_are_fed_to_the_favourite()
    {
        // Twelve animals: ten to be eaten, one to be refused as the eleventh, and two left over at
        // the end.
        OpenWindow(string.Join(' ', Enumerable.Repeat("2602", 12)), level: 100);
        game.Server.Player.AddSilver(30_000_000);
        Say("//animal 1");
        for (var slot = 0; slot < 60; slot++)
            if (Kept.mInventoryInfo[slot].mIndex == 2602)
            {
                // Written straight into the server's record, so each slot has to be told to the
                // program afterwards.
                Kept.mInventoryInfo[slot].mExperience = 1_000_000;
                game.Server.Player.TellSlot(ItemChange.Moved, slot);
            }
        game.Step(3);
        game.Press(Page.Slots[EquipSlot.Animal]!.Object);
        BroadCastMessenger.Broadcast(BCMsgID.UI_SOUL_ANIMAL_MERGE);
        game.Step(2);
        var popup = Scenes.Find<UIConsumePetAndAnimalPopup>()!;
        game.Press(605444);
        game.Reads(VynStringTable.Get(11996));                           // nobody is chosen
        // The cells are copied before the first press, as pressing may change the list. The
        // eleventh press brings the refusal.
        foreach (var cell in popup.grid!.Object.Children.Take(11).ToList())
        {
            game.Press(cell);
            game.Step();
            if (Scenes.Find<UIPopUpCommon>() is not null) game.Press(Ok);            // it has learned something
            game.Step();
        }
        game.Reads(VynStringTable.Get(11997));                           // ten are enough
        game.Press(605444);
        game.StepUntil(() => Count(2602) == 2);
        // Ten animals give 1,425,000 each, 14,250,000 together, and the meal costs 10,000,000
        // silver.
        Assert.Equal((10 * (800_000 + 625_000), 20_000_500), (Own.mEquipInfo[EquipSlot.Animal].mExperience, Own.mInventorySilverMoney));
        game.StepUntil(static () => Scenes.Find<UIConsumePetAndAnimalPopup>() is null);

        Say($"//animal {GrownWolf - Wolf + 1}");                         // it has learned everything
        // Sent past the window with one animal and nine empty places, marked -1. The server must
        // take neither the animal nor the silver.
        S02_NETWORK_OBJECT.Instance.T_PET_ANIMAL_EXTRA_ADD_EXP(EquipSlot.Animal, 0,
            [UtilitySetting.Get_InventoryInfoSlotIndex(2602), -1, -1, -1, -1, -1, -1, -1, -1, -1]);
        game.Step(3);
        Assert.Equal((2, 20_000_500), (Count(2602), Own.mInventorySilverMoney));
    }

    /// <summary>What ten wise pets know together is more than a number holds.</summary>
    [Fact]
    public void Ten_wise_pets_can_be_offered_to_a_simple_one()
    {
        const int piglet = 1003, sunhorn = 1016;
        OpenWindow(string.Join(' ', Enumerable.Repeat($"{sunhorn}", 10)), level: 100);
        Say($"//wear {piglet}");
        // These are the server's slot numbers, used again below to offer the same pets in the
        // window.
        int[] food = [.. Enumerable.Range(0, 60).Where(slot => Kept.mInventoryInfo[slot].mIndex == sunhorn)];
        foreach (var slot in food)
        {
            Kept.mInventoryInfo[slot].mExperience = S03_DATA_OBJECT.Instance.GetMaxPetExperience(sunhorn);
            game.Server.Player.TellSlot(ItemChange.Moved, slot);
        }
        game.Step(3);
        game.Press(Page.Slots[EquipSlot.Pet]!.Object);
        BroadCastMessenger.Broadcast(BCMsgID.UI_SOUL_ANIMAL_MERGE);
        game.Step(2);
        // Chooses each pet by the message itself instead of by a press on its cell.
        foreach (var slot in food) BroadCastMessenger<int, int, bool>.Broadcast(BCMsgID.UI_SELECT_CONSUME_PET_OR_ANIMAL, sunhorn, slot, true);
        // Ten pets cost 1,000,000 each. The price is shown although the silver comes only
        // afterwards.
        Assert.Equal("10,000,000", Scenes.Find<UIConsumePetAndAnimalPopup>()!.CostLabel!.Text);
        // With enough silver, the refusal below can only be about learning.
        game.Server.Player.AddSilver(30_000_000);
        game.Step(3);
        game.Press(605444);
        game.Reads(VynStringTable.Get(605448));                          // it cannot learn anything, and nobody is eaten for nothing
        Assert.Equal(10, Count(sunhorn));
    }
}
