namespace Vantor.Game.Tests;

/// <summary>The player puts his bag in order and takes something out of it.</summary>
public sealed class BagTests : WindowTest
{
    const int Ring = 11003, OwnSword = 13003, OthersSword = 16003, Potion = 23;

    static int[] Bag
    {
        get
        {
            var bag = UIController.Screen<UIInven>()!;
            return [.. Enumerable.Range(0, bag.GetCurrInvenItemCnt()).Select(i => bag.GetCurrInvenItemData(i)!.invenItemFactor.mIndex)];
        }
    }

    [Fact]
    public void Things_come_to_the_front_by_their_sort_and_a_touch_opens_them_in_the_character_s_window()
    {
        game = TestGame.InTown(says: $"//level 60; //item {Potion}; //item {OthersSword}; //item {Ring}; //item {OwnSword}; //item {Ring + 1}");
        game.PressHud("Bag");
        game.Step(2);
        var asTheyLie = Bag;
        game.Press("Jewellery");
        Assert.Equal([Ring, Ring + 1, .. asTheyLie.Except([Ring, Ring + 1])], Bag);
        game.Press("Weapons");
        Assert.Equal([OwnSword, Ring, Ring + 1], Bag.Take(3));                       // others' weapons are no weapons for him

        var cells = game.Screen<UIInven>().Object.GetAllBelow<UIInvenItem>();
        game.Press(cells.First(static cell => cell.GetCurrItemIndex == Ring).Object);
        game.Screen<UICharacterPanel>();
        game.Press(PutOn);
        game.StepUntil(static () => Own.mEquipInfo[EquipSlot.Ring].mIndex == Ring);
        game.Press(game.Screen<UITopMenu>().backBtn);
        Assert.Equal(asTheyLie.Except([Ring]), Bag);
    }
}
