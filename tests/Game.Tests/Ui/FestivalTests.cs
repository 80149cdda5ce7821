/*
 * Plays the event page from a bag of seals to two boxes and a hat, then repeats requests that must
 * change nothing. The constructor's chat line deals out the seals, and Count reads the bag after
 * each exchange. The steps build on one another: the counts expected later follow from the seals
 * that the earlier exchanges took.
 */
namespace Vantor.Game.Tests;

/// <summary>Seals that monsters leave are exchanged for boxes.</summary>
public sealed class FestivalTests : IDisposable
{
    const int Sun = 3001, Moon = 3002, Wave = 3003, Storm = 3008, Hat = 4001, Lacquered = 2004, DarkCabinet = 2051;
    const int Exchange = 604423, Take = 604424;

    readonly TestGame game =
        TestGame.InTown(says: $"//item {Sun} 3; //item {Moon} 2; //item {Wave} 4; //item 3004 2; //item 3005 2; //item 3006; //item 3007; //item {Storm}");

    public void Dispose() => game.Dispose();

    static UIEventPage Page => UIController.Screen<UIEventPage>()!;

    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    [Fact]
    public void Whole_sets_become_boxes_and_everybody_gets_one_hat()
    {
        game.PressHud("MainMenu");
        game.Press("Events");
        game.Step(2);
        Assert.Equal((2, 1), (Page.CheckRemainCount_veldor(), Page.CheckRemainCount_Christmas()));
        // Two buttons bear the same text, so they are told apart by their order: the second gives
        // the Dark Cabinet, the first the Lacquered box.
        var buttons = Page.Object.GetAllBelow<Button>(includeHidden: false)
            .Where(static button => button.Object.GetBelow<Label>()?.Text == VynStringTable.Get(Exchange)).ToList();
        game.Press(buttons[1].Object);
        game.StepUntil(static () => Count(DarkCabinet) == 1);
        game.Step(2);
        // One exchange lowers both counts, from 2 and 1 to 1 and 0, because the two sets draw on
        // the same seals.
        Assert.Equal((1, 0), (Page.CheckRemainCount_veldor(), Page.CheckRemainCount_Christmas()));
        Assert.Equal((2, 2, 0), (Count(Sun), Count(Wave), Count(Storm)));                // of one kind it takes two
        game.Press(buttons[0].Object);
        game.StepUntil(static () => Count(Lacquered) == 1);
        game.Press(VynStringTable.Get(Take));
        game.StepUntil(static () => Count(Hat) == 1);
        game.Reads(VynStringTable.Get(10440, S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(Hat)));

        // StepUntil repeats the request until the call returns true; the answer must then be a
        // refusal.
        game.StepUntil(static () => S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(-1, -1, -1));          // past the grey button
        game.Reads(VynStringTable.Get(10441));
        // Names a seal's slot this time. Sun went from 3 to 2 to 1 by the two exchanges and must
        // stay at 1.
        game.StepUntil(static () => S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(UtilitySetting.Get_InventoryInfoSlotIndex(Sun), -1, -1));
        game.Step(5);
        Assert.Equal((1, 1, 1), (Count(Hat), Count(Sun), Count(Lacquered)));
        Assert.Empty(game.Complaints);
    }
}
