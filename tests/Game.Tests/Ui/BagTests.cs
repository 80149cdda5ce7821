/*
 * Sorts the bag by the buttons of its window and checks the order in which things are shown, then
 * fills the rows of a potion list by hand. Each test starts its own game in town, with things
 * ordered from the practice server.
 */
namespace Vantor.Game.Tests;

/// <summary>The player puts his bag in order and takes something out of it.</summary>
public sealed class BagTests : WindowTest
{
    const int Ring = 11003, OwnSword = 13003, OthersSword = 16003, Potion = 23;

    /// <summary>
    /// Read from the screen in the order shown, and anew at each use, so a result kept earlier
    /// stays as it was.
    /// </summary>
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
        game.Press("Accessories");
        // Except keeps the order of what remains, so all but the rings must lie as before.
        Assert.Equal([Ring, Ring + 1, .. asTheyLie.Except([Ring, Ring + 1])], Bag);
        game.Press("Weapons");
        // Sorting builds on the last sort: the rings stay ahead of the rest.
        Assert.Equal([OwnSword, Ring, Ring + 1], Bag.Take(3));                       // others' weapons are no weapons for him

        var cells = game.Screen<UIInven>().Object.GetAllBelow<UIInvenItem>();
        game.Press(cells.First(static cell => cell.GetCurrItemIndex == Ring).Object);
        game.Screen<UICharacterPanel>();
        game.Press(PutOn);
        game.StepUntil(static () => Own.mEquipInfo[EquipSlot.Ring].mIndex == Ring);
        game.Press(game.Screen<UITopMenu>().backBtn);
        // Coming back to the bag drops the sorting.
        Assert.Equal(asTheyLie.Except([Ring]), Bag);
    }

    [Fact]
    public void Potions_can_be_listed_before_the_free_places()
    {
        game = TestGame.InTown(says: $"//item {OwnSword}; //item {Potion}");
        game.PressHud("Bag");
        var page = new SceneObject("Page");
        page.SetParent(game.Screen<UIInven>().Object);
        var (frame, view, row) = (new SceneObject("Frame"), new SceneObject("View"), AssetLoad.CreateUIPrefabLoad("InvenItem")!);
        frame.SetParent(page);
        view.SetParent(frame);
        var potions = view.Add<UIPotionScrollView>();
        potions.Atlas = S03_DATA_OBJECT.Instance.GetItemAtlas(Potion);
        potions.Initialize();
        // One row serves for all places, so its item is read right after each update.
        var shown = Enumerable.Range(0, potions.OnGetItemCount()).Select(place =>
        {
            potions.OnUpdateItem(place, row);
            return row.Get<UIInvenItem>()!.GetCurrItemIndex;
        }).ToList();
        Assert.Contains(Potion, shown);
        Assert.DoesNotContain(OwnSword, shown);
        // A free place has the number -1 and comes last.
        Assert.Equal(-1, shown[^1]);
    }
}
