/*
 * Opens boxes of several kinds through the bag window and checks their show: cards to turn,
 * drawers with a door, and whole stacks that open by themselves. Open listens to the news of each
 * find and collects it in a list, and HasEverything holds that list against the bag on both sides.
 * The finds are in the bag before the show ends, so a test may press too early or leave in the
 * middle and still count them all.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Boxes are opened before the player's eyes. What was in them is in the bag from the first moment, whatever he does.</summary>
public sealed class BoxTests : WindowTest
{
    const int Others = 3, Bamboo = 2003, Lantern = 2065, Casket = 2081, Cabinet = 2042, DarkCabinet = 2051, Hide = 11003;
    const int TurnAll = 604400, Another = 604401, Done = 604402, OpenAll = 10550, Stop = 10549, NoRoom = 10477;

    /// <summary>
    /// Filled by the listener that Open adds, and never cleared within a test, so counts run over
    /// all boxes opened so far.
    /// </summary>
    readonly List<int> found = [];

    static UIGacha Cards => Scenes.Find<UIGacha>()!;

    static UIGacha_Six Places => Scenes.Find<UIGacha_Six>()!;

    /// <summary>
    /// Boxes with a single find have a table of their own; Bamboo with its three cards uses the
    /// other.
    /// </summary>
    static UIGachaResult Table(int box) => (UtilitySetting.CheckOneGacha(box) ? Cards.oneItemResult : Cards.Result)!;

    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    /// <summary>
    /// Listens before the box is used, so the first find is not missed. A test calls this once: a
    /// second listener would note each find twice. Further boxes are opened by the buttons of the
    /// show.
    /// </summary>
    void Open(int box)
    {
        Events.Add(BCMsgID.SERVER_R_ADDED_GACHA_ITEM_NOTICE, (Action<ITEM_FACTOR>)(item => found.Add(item.mIndex)));
        OpenTab(Others);
        Touch(box);
        game.Press(Use);
        game.StepUntil(static () => Window.Check_ActiveSubPanel());
    }

    /// <summary>The bag is the same on both sides, and has all that was found.</summary>
    void HasEverything(int finds)
    {
        // The number is the total since the test began, such as 12 after two cabinets of six.
        Assert.Equal(finds, found.Count);
        Assert.All(found, static item => Assert.True(Count(item) > 0));
        // Compares the bags slot by slot, by number and amount, so a thing in another place fails
        // too.
        Assert.Equal(game.Server.Player.Info.mInventoryInfo.Select(static slot => (slot.mIndex, slot.mDuplication)),
            Own.mInventoryInfo.Select(static slot => (slot.mIndex, slot.mDuplication)));
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void A_box_that_always_holds_the_same_says_so_and_the_others_speak_of_luck()
    {
        const int byLuck = 662001, always = 662002, openings = 20;
        game = new();
        // The tables must be loaded before their rows are read.
        S05_PATCH_LOGIC.LoadData();
        foreach (var box in S03_DATA_OBJECT.Instance.mITEM_INFO.Rows.ToArray())
        {
            if (!Player.IsBox((GlobalEnumList.E_ITEM_TYPE)box.mTypeInfo[1]) || ItemNumber.IsEgg(box.mIndex)) continue;
            // Each box is opened with the seeds 0 to 19, so a run can be repeated. Contents become
            // text to be compared: one distinct text means that the box always holds the same.
            var contents = Enumerable.Range(0, openings).Select(chance =>
                string.Join(' ', Boxes.Open(box.mIndex, level: 60, tribe: 1, new(chance)).Select(static find => (find.mIndex, find.mDuplication))));
            // The box number stands on both sides only so that a failure names the box.
            Assert.Equal((box.mIndex, VynStringTable.Get(contents.Distinct().Count() == 1 ? always : byLuck)),
                (box.mIndex, string.Concat(box.mDescription.Where(static line => line != "").Select(static line => $"({line})"))));
        }
    }

    [Theory]
    [InlineData(Bamboo, 3)]
    [InlineData(Lantern, 1)]
    [InlineData(Casket, 1)]
    public void Cards_fall_the_best_one_last_and_the_player_turns_them(int box, int finds)
    {
        OpenWindow($"{box}x2");
        Open(box);
        game.StepUntil(() => Table(box).Items[0]!.Object.IsActiveInTree);
        Assert.All(Table(box).Items, static card => Assert.True(card!.Object.IsActive));                 // it is the last
        // A press while the cards still fall must not turn one.
        game.Press(Table(box).Items[0]!.Covers[0]!.Object);
        game.Step(10);
        Assert.False(Face(0).IsActive);                                      // too early
        game.StepUntil(() => Table(box).finishAnim);
        // Turned from the last card to the first; with three cards that is 2, 1, 0, and 0 holds
        // the best.
        for (var i = finds - 1; i >= 0; i--)
        {
            game.Press(Table(box).Items[i]!.Covers[0]!.Object);
            game.StepUntil(() => Face(i).IsActive);
        }
        // A card shows only a name, so the find is looked up by it to compare its grade with the
        // highest.
        Assert.Equal(found.Max(UtilitySetting.GetItemGrade),
            UtilitySetting.GetItemGrade(found.First(item => Name(item) == Table(box).Items[0]!.itemName!.Text)));
        HasEverything(finds);
        game.Press(Done);
        game.Step();
        Assert.False(Window.Check_ActiveSubPanel());

        SceneObject Face(int card) => Table(box).Items[card]!.Object.Child("Card/Face")!;
    }

    static string Name(int item) => S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(item);

    [Theory]
    [InlineData(Cabinet)]
    [InlineData(DarkCabinet)]
    public void The_best_find_waits_behind_the_door_until_all_drawers_are_open(int box)
    {
        OpenWindow($"{box}x2", level: 100);
        Open(box);
        game.StepUntil(static () => Places.autoGachaBtn!.Object.IsActive);
        Assert.Equal(box == DarkCabinet, Places.slotMarkSprite[0]!.SpriteName.EndsWith("_51", StringComparison.Ordinal));
        var door = Places.Object.Find("Door5")!;
        // The door is tried first while the drawers are shut. It must stay closed and not spoil
        // the second press.
        game.Press(door);
        for (var i = 4; i >= 0; i--) game.Press(Places.coverColliders[i]!.Object);
        Assert.False(Places.rootBtn!.IsActive);
        game.Press(door);
        game.StepUntil(static () => Places.rootBtn!.IsActive);
        var grades = Places.results.Select(static cell => UtilitySetting.GetItemGrade(cell!.GetCurrItemIndex)).ToList();
        // The sixth result lies behind the door. Others may equal its grade, but none may exceed
        // it.
        Assert.Equal(grades.Max(), grades[5]);
        HasEverything(6);

        game.Press(Another);                                                 // the door has not shown its find long enough
        // Five frames are too few, so the second box is still there. After 90 more the same press
        // opens it.
        game.Step(5);
        Assert.Equal(1, Count(box));
        game.Step(90);
        game.Press(Another);
        game.StepUntil(() => Count(box) == 0);
        game.Step(2);
        Assert.False(Places.autoGachaBtn!.Object.IsActive || Places.retryButtonObj!.IsActive);            // it was the last one
        // The second box is left with its drawers shut, yet all twelve finds must be in the bag.
        game.Press(Places.Object.Find("Leave")!);                            // in the middle
        HasEverything(12);
        Assert.False(Details.Object.IsActive);
    }

    [Fact]
    public void After_the_last_box_one_button_is_left_and_stands_in_the_middle()
    {
        OpenWindow($"{Lantern}x2");
        Open(Lantern);
        // With a box left there are two buttons, 125 to either side of the middle. After the last
        // box the only one stands at 0.
        Assert.Equal([-125, 125], PlacesOfButtons());
        game.Press(Another);
        Assert.Equal([0], PlacesOfButtons());

        IEnumerable<float> PlacesOfButtons()
        {
            // The buttons appear only after the cards have landed and been turned. Their places
            // are copied at once, before the next press moves them.
            game.StepUntil(static () => Table(Lantern).finishAnim);
            game.Step(2);
            game.Press(TurnAll);
            game.StepUntil(static () => Cards.Btn_Root!.IsActive);
            return [.. Cards.Btn_Root!.Children.Where(static button => button.IsActive).Select(static button => button.LocalPosition.X)];
        }
    }

    [Theory]
    [InlineData(Bamboo, 3)]
    [InlineData(Lantern, 1)]
    [InlineData(Cabinet, 6)]
    public void A_whole_stack_opens_by_itself_until_the_bag_is_full(int box, int finds)
    {
        OpenWindow($"{box}x40", level: 100);
        var stack = Count(box);                                              // whoever is new has one already
        // Fills the bag until at most twice the finds of one box are free, six slots for Bamboo,
        // so that room runs out long before the stack does.
        var player = game.Server.Player;
        while (PracticeServer.Items.FreeSlots(ref player.Info) > 2 * finds) PracticeServer.Commands.Item(player, Hide);
        game.Step(2);
        Open(box);
        game.Press(OpenAll);
        // Gives the show up to 60 rounds of 30 frames, and the next line fails if it has not
        // stopped by then.
        for (var seconds = 0; seconds < 60 && IsGoingOn(); seconds++) game.Step(30);
        Assert.False(IsGoingOn());
        // The finds must match the boxes used: four Bamboo boxes gone would mean twelve finds.
        HasEverything(finds * (stack - Count(box)));
        // At least two boxes were opened, so it went on by itself, and at least one is left to be
        // refused.
        Assert.InRange(Count(box), 1, stack - 2);

        game.Press(Window.Object.GetAllBelow<Button>(includeHidden: false).First(static button => button.Object.Name == "Leave").Object);
        game.Step(40);
        Touch(box);
        game.Press(Use);
        game.Reads(VynStringTable.Get(NoRoom));
        // A refused box is neither used up nor opened, so the same count still holds.
        HasEverything(finds * (stack - Count(box)));

        // The show counts as running while a visible label offers to stop it.
        static bool IsGoingOn() => Window.Object.GetAllBelow<Label>(includeHidden: false).Any(static label => label.Text == VynStringTable.Get(Stop));
    }
}
