/*
 * Plays the ways of turning things into others: recipes, the exchange, joining costumes and
 * raising equipment with dragon balls. A test starts a town with the needed things, opens the
 * screen as a player would, sets the server's luck where the outcome depends on it, and waits for
 * the result to be shown. Count gives what the game believes the player has, and Kept is the
 * record on the server. The last tests go past the screens or break off in the middle, and check
 * that nothing is lost or won.
 */
namespace Vantor.Game.Tests;

/// <summary>The player makes new things out of what he has.</summary>
public sealed class MakingTests : WindowTest
{
    const int Tailor = 107, Smith = 106, Exchanger = 427;
    const int Whetstone = 1019, BoundWhetstone = 1042, BlueWhetstone = 1020, DragonBall = 1515;

    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    static T Screen<T>() where T : UIObj => UIController.ShownScreen<T>()!;

    static T Part<T>() where T : Component => Scenes.Find<T>()!;

    /// <summary>
    /// Returned by reference, so an assignment changes the server's record itself. The game hears
    /// nothing of it until the slot is told.
    /// </summary>
    ref G_AVATAR_INFO Kept => ref game.Server.Player.Info;

    static SceneObject Cell(UIListView list, int item) =>
        list.GetList().Select(static row => row.m_GameObject!).First(row => row.IsActiveInTree && row.Get<UIInvenItem>()!.GetCurrItemIndex == item);

    /// <summary>Gives the player the materials of a recipe, all but pieces of equipment.</summary>
    void GiveMaterials(RECIPE_INFO recipe, int times)
    {
        // A material of 0 is an unused place in the recipe. Equipment is left out because its
        // improvement matters, so the test has to supply the piece itself.
        foreach (var (material, count) in recipe.mRecipeRes.Zip(recipe.mRecipeResCount))
            if (material != 0 && !UtilitySetting.Check_IsEquipmentItem(material))
                game.Server.Player.Give(Vantor.PracticeServer.Items.New(material, times * count));
    }

    void UseRecipe(int recipe)
    {
        OpenTab(3);
        Touch(recipe);
        game.Press(Use);
        game.Step(2);
    }

    /// <summary>Lets the kettle boil until the outcome has been seen.</summary>
    void Boil(UIRecipe recipe, bool works = true)
    {
        // The luck has to be set before the button is pressed, since the server may decide as soon
        // as the request arrives.
        game.Server.Player.IsLucky = works;
        game.Press(recipe.ObjCombineButton!);
        game.StepUntil(() => recipe.ObjCompleteBlock!.IsActive);
        Assert.Equal((works, !works), (recipe.Obj_ResultSuccess!.IsActive, recipe.Obj_ResultFail!.IsActive));
        game.Press(604606);
        game.Step(2);
    }

    // ---- recipes ----

    [Fact]
    public void A_recipe_turns_stones_into_a_better_one_and_counts_the_bound_ones()
    {
        // Five free and four bound stones are 9 together. The recipe takes 8 of them, more than
        // either kind alone could give, so one stone must be left and the recipe itself is used
        // up.
        OpenWindow($"1601 {Whetstone}x5 {BoundWhetstone}x4");
        UseRecipe(1601);
        game.Reads("8");
        game.Reads("Chance: 100%");
        Boil(Part<UIRecipe>());
        Assert.Equal((1, 1, 0), (Count(Whetstone) + Count(BoundWhetstone), Count(BlueWhetstone), Count(1601)));
        game.Reads(VynStringTable.Get(11117));                           // nothing is left for another one
        game.Press(Part<UIRecipe>().ObjCombineButton!);
        game.Reads(VynStringTable.Get(11121));
        game.Press(Part<UIRecipe>().ObjClose!);

        game = TestGame.InTown(after: game);                             // nothing of it was lost
        Assert.Equal((1, 1), (Count(Whetstone) + Count(BoundWhetstone), Count(BlueWhetstone)));
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void A_recipe_that_fails_costs_the_materials_alone()
    {
        OpenWindow($"1616 {Whetstone}x9");
        var recipe = S03_DATA_OBJECT.Instance.GET_RECIPE_INFO(1616);
        // Counted before the materials are given. The same number after the failure means that
        // exactly the given ones were spent.
        var boxes = Count(recipe.mRecipeRes[0]);
        GiveMaterials(recipe, times: 1);
        UseRecipe(1616);
        game.Reads("Chance: 60%");
        Boil(Part<UIRecipe>(), works: false);
        // The recipe is still there, unlike after a success, and the nine whetstones are
        // untouched.
        Assert.Equal((9, 1, 0), (Count(Whetstone), Count(1616), Count(recipe.mItemIndex)));
        Assert.Equal(boxes, Count(recipe.mRecipeRes[0]));
    }

    [Fact]
    public void Of_several_swords_the_player_chooses_the_one_that_goes_into_the_kettle()
    {
        const int sword = 13009, better = 13010;
        // Three swords that differ only in their improvement: 41, 39 and 44. The one with 39 is
        // too weak for the recipe, so the list below offers two.
        OpenWindow($"1621 {sword}x1x41 {sword}x1x39 {sword}x1x44", level: 113);
        GiveMaterials(S03_DATA_OBJECT.Instance.GET_RECIPE_INFO(1621), times: 1);
        UseRecipe(1621);
        var recipe = Part<UIRecipe>();
        game.Press(recipe.ObjCombineButton!);
        game.Reads(VynStringTable.Get(11121));                           // none is chosen
        game.Press(604604);
        game.Step(2);
        Assert.Equal(2, recipe.equipMaterialItemList!.grid!.Object.Children.Count(static row => row.IsActive));
        // The improvement is shown threefold, so +132 is the sword with 44, and those with 39 and
        // 41 have to remain.
        game.Press("+132");
        game.Press(recipe.equipMaterialItemList.Object.Find("CloseList"));
        Boil(recipe);
        int[] left = [.. Own.mInventoryInfo.Where(static item => item.mIndex == sword).Select(static item => item.mImprove).Order()];
        Assert.Equal([39, 41], left);
        Assert.Equal(1, Count(better));
    }

    [Fact]
    public void Letters_are_mixed_on_a_reliquary_as_often_as_there_is_one()
    {
        // Two recipes with materials for both, but a single reliquary. After the first mix only
        // the reliquary is missing, so the refusal can have no other reason.
        OpenWindow("1703x2 1702");
        var recipe = S03_DATA_OBJECT.Instance.GET_RECIPE_INFO(1703);
        GiveMaterials(recipe, times: 2);
        UseRecipe(1703);
        var mix = Part<UIRecipe_LetterMix>();
        game.Press(mix.ObjCombineButton!);
        game.StepUntil(() => Count(recipe.mItemIndex) == 1);
        // The button is hidden during the mix and has to be back before it can be pressed again.
        game.StepUntil(() => mix.ObjCombineButton!.IsActive);
        Assert.Equal((1, 0), (Count(1703), Count(1702)));
        game.Press(mix.ObjCombineButton!);
        game.Reads(VynStringTable.Get(11124));                           // no reliquary
    }

    /// <summary>Each recipe opens the popup that fits it, and everything that it names is there.</summary>
    [Fact]
    public void All_recipes_and_exchanges_can_be_made()
    {
        game = TestGame.InTown();
        var tables = S03_DATA_OBJECT.Instance;
        foreach (ref readonly var recipe in tables.mRECIPE_INFO.Rows)
        {
            // Recipes 1531 and 1532 take 3 materials and 1703 takes 4; no other recipe may have 3
            // or 4. The comparison reads from the left: whether there are 4 must equal whether it
            // is 1703.
            var materials = UtilitySetting.GetRecipeResourceCount(recipe.mIndex);
            Assert.True(recipe.mIndex is 1531 or 1532 ? materials == 3 : materials == 4 == (recipe.mIndex == 1703) && materials is not 3,
                $"{recipe.mIndex} takes {materials}");
            Assert.All(recipe.mRecipeRes.Append(recipe.mItemIndex).Where(static item => item != 0),
                item => Assert.NotNull(tables.GetItemAtlas(item)));
            // FindIndex gives -1 if the recipe needs no equipment. A piece of equipment is allowed
            // only in the last place, index 6, and only with a rate of 1,000,000.
            var equipment = Array.FindIndex(recipe.mRecipeRes, UtilitySetting.Check_IsEquipmentItem);
            Assert.True(equipment < 0 || equipment == 6 && recipe.mRate == 1_000_000, $"{recipe.mIndex} could never be made");
        }
        // The name of the prefab is made from the number of materials, so a row with an unusual
        // number would find no window.
        Assert.All(tables.mEXCHANGE_DATA.Rows.ToArray(), row => Assert.True(AssetLoad.HasUIPrefab($"Prefab_{row.mReadMaterialCount}_Exchange_item")));
    }

    // ---- exchange ----

    [Fact]
    public void Whetstones_are_exchanged_for_a_better_one()
    {
        // 4 and 17 stones are 21, and an exchange takes 10, bound or not. That makes two exchanges
        // with one stone left over.
        game = TestGame.InTown(says: $"//item {Whetstone} 4; //item {BoundWhetstone} 17");
        game.Meet(Exchanger);
        game.Reads("Possible: 2");
        game.Press(604613);
        game.StepUntil(static () => Count(BlueWhetstone) == 1);
        game.Reads(VynStringTable.Get(10758));
        game.Reads("Possible: 1");
        game.Step(10);                                                   // no double tap
        game.Press(604613);
        game.StepUntil(static () => Count(BlueWhetstone) == 2);
        Assert.Equal(1, Count(Whetstone) + Count(BoundWhetstone));
        game.Press(604613);                                              // nothing is left for a third time
        game.Step(10);
        // Asks the server's record and not the game's, so that a third exchange would be found
        // even if the game had not heard of it.
        Assert.Equal(2, Kept.mInventoryInfo.Where(static item => item.mIndex == BlueWhetstone).Sum(static item => item.mDuplication));
    }

    // ---- costumes ----

    const int MainCostume = 6181, MaterialCostume = 6182;

    /// <summary>The tailor's table, and two costumes with different gifts.</summary>
    UICostumeCombine MeetTailor(string says = "")
    {
        game = TestGame.InTown(says: $"//gold 1500; //item {MainCostume}; //item {MaterialCostume}; {says}");
        // References into the bag, so that the gifts are written into the slots and not into
        // copies.
        ref var first = ref Kept.mInventoryInfo[SlotOf(MainCostume)];
        ref var second = ref Kept.mInventoryInfo[SlotOf(MaterialCostume)];
        (first.mExperience, first.mImproveSafeDate, first.mImprove) = (201_000_000, 0, 10);          // attack, and life twice
        (second.mExperience, second.mImproveSafeDate) = (30, 100_000_000);               // an element, and critical blows
        // The game still has the costumes as they were before the gifts, and would show the old
        // ones without this.
        foreach (var slot in new[] { SlotOf(MainCostume), SlotOf(MaterialCostume) }) game.Server.Player.TellSlot(ItemChange.Moved, slot);
        game.Meet(Tailor);
        return Screen<UICostumeCombine>();
    }

    /// <summary>
    /// The last number is the text of the button in the popup: 100580 lays the costume down as the
    /// main one, 100581 as the material.
    /// </summary>
    void Lay(int costume, int way)
    {
        game.Press(Cell(Screen<UICostumeCombine>()._scrollView!.ListView, costume));
        game.Step(2);
        game.Press(way);
        game.Step(2);
    }

    [Fact]
    public void Two_costumes_become_one_that_carries_the_gifts_of_both()
    {
        var table = MeetTailor("//item 6183");

        // The button is pressed too early twice, with nothing laid down and with the main costume
        // alone, and each time the message names what is missing.
        game.Press(604619);
        game.Reads(VynStringTable.Get(100576));                          // first a main costume
        Lay(MainCostume, 100580);
        game.Press(604619);
        game.Reads(VynStringTable.Get(100577));
        Lay(MaterialCostume, 100581);
        Assert.Equal(4, table._resultCostumeOptionLabels.Count(static label => label!.Object.IsActive));

        game.Press(604619);
        game.StepUntil(() => table._resultCostumeOptionValues[0]!.Object.IsActive);
        game.StepUntil(() => table._blockBG!.Object.IsActive);
        // Joining costs 1000 of the 1500 gold. The 500 that remain are too little for the second
        // attempt further down.
        Assert.Equal((1, 0, 500), (Count(MainCostume), Count(MaterialCostume), Own.mGoldMoney));
        // The gifts are added up field by field: 201,000,000 and 30 give 201,000,030, while the
        // other field goes from 0 to the material's 100,000,000.
        Assert.Equal((201_000_030, 100_000_000),
            (Own.mInventoryInfo[SlotOf(MainCostume)].mExperience, Own.mInventoryInfo[SlotOf(MainCostume)].mImproveSafeDate));
        game.Step(150);
        game.Press(604627);
        game.StepUntil(() => !table._blockBG!.Object.IsActive);
        game.Step(30);

        Lay(MainCostume, 100580);
        Lay(6183, 100581);
        game.Press(604619);
        game.Reads(VynStringTable.Get(100578));                          // too little gold
    }

    [Fact]
    public void The_new_costume_is_shown_even_if_the_table_was_cleared_before_the_answer()
    {
        var table = MeetTailor();
        Lay(MainCostume, 100580);
        Lay(MaterialCostume, 100581);
        table.OnClickCostumeCombineGo();
        // No frame passes between the request and the clearing, so the answer finds both places of
        // the table empty and has to bring the costume along itself.
        table.SetClearSelectItem(0);
        table.SetClearSelectItem(1);
        game.StepUntil(() => table._blockBG!.Object.IsActive);
        // The material is gone from the list, and the joined costume is the single entry left.
        Assert.Equal(1, table._scrollView!.OnGetItemCount());
    }

    // ---- dragon balls ----

    [Fact]
    public void Dragon_balls_raise_a_sword_and_a_hat_and_failing_costs_only_them()
    {
        const int sword = 13011, next = 13012, hat = 4017;
        const int korean = 23;
        // Every attempt costs two dragon balls, whether it succeeds or not. The 8 balls last for
        // two failures and one success with the sword, then for the hat, and the 2 given back by
        // none of them would be missed by the last raise.
        game = TestGame.InTown(says: $"//level 145; //item {DragonBall} 8; //item {sword} 1 45; //item {hat}");
        OptionData.Instance.OptionSetting.Language = korean;
        game.Meet(Smith);
        var forge = Screen<UISinItemUpgrade>();

        Choose(sword);
        game.Reads("2/8");
        Raise(works: false);
        Assert.Equal((1, 6), (Count(sword), Count(DragonBall)));
        var english = S03_DATA_OBJECT.Instance.GetTextAtlas(VynLocalization.English);
        // With Korean chosen, the words in the picture of the failure must not come from the
        // English atlas.
        Assert.All(forge.animFailResult!.Object.GetAllBelow<Sprite>(), word => Assert.NotSame(english, word.Atlas));
        Choose(hat);
        game.ReadsNot(VynStringTable.Get(604625));                       // it would mean the hat, which the result does not show
        Choose(sword);
        Raise(works: false);
        Assert.Equal((1, 4), (Count(sword), Count(DragonBall)));
        game.Server.Player.IsLucky = true;
        game.Press(604625);                                              // once more
        game.StepUntil(() => Count(next) == 1);
        // The raised sword is a different item, and it starts with an improvement of 33 instead of
        // the 45 of the old one.
        Assert.Equal((33, 2), (Own.mInventoryInfo[SlotOf(next)].mImprove, Count(DragonBall)));
        game.StepUntil(() => forge.animResult!.Object.IsActive);
        game.Step(60);
        Assert.True(Sight.IsSeen(forge.iteminfo!.InfoSlotName!.Object));
        game.Press(604606);

        Choose(hat);
        Raise(works: true);
        // The hat stays the same item and gains two options, unlike the sword, which turns into
        // the next one.
        Assert.Equal(2, Own.mInventoryInfo[SlotOf(hat)].mSocketInfo.Count(static option => option != 0));
        game.Press(604606);
        Choose(next);
        Raise(works: true);
        Assert.Equal((1, 0), (Count(13013), Count(DragonBall)));
        game.Press(604606);
        Choose(13013);
        game.Press(604623);
        game.Reads(VynStringTable.Get(12012));                           // no dragon balls
        // Without a ball the refusal is about the balls, as just seen. One is given so that the
        // refusal about the last sword can be reached.
        game.Server.Player.Give(Vantor.PracticeServer.Items.New(DragonBall));
        Choose(13013);
        game.Press(604623);
        game.Reads(VynStringTable.Get(12014));                           // it has reached the end

        void Choose(int item)
        {
            game.Step(2);
            game.Press(Cell(forge.upgradeAbleItemScrollView!.ListView, item));
            game.Step(2);
        }

        void Raise(bool works)
        {
            // Waits for the picture that belongs to the outcome and leaves it open, so the caller
            // presses the next button there.
            game.Server.Player.IsLucky = works;
            game.Press(604623);
            game.StepUntil(() => (works ? forge.animResult : forge.animFailResult)!.Object.IsActive);
            game.Step(60);
        }
    }

    // ---- what must not happen ----

    /// <summary>Whoever talks to the server without the screens wins nothing, and loses nothing.</summary>
    [Fact]
    public void Wrong_requests_change_nothing()
    {
        const int swordRecipe = 1621, weak = 13009, jewelled = 13010, costume = 6181, last = 13013;
        game = TestGame.InTown(says: $"//level 145; //gold 999; //item 1601; //item {Whetstone} 7; //item {swordRecipe}; //item {weak} 1 39; //item {jewelled} 1 45; "
            + $"//item {costume}; //item 6182; //item {last} 1 33; //item {DragonBall} 20; //item 1703");
        GiveMaterials(S03_DATA_OBJECT.Instance.GET_RECIPE_INFO(swordRecipe), times: 1);
        GiveMaterials(S03_DATA_OBJECT.Instance.GET_RECIPE_INFO(1703), times: 1);
        // A sword with a jewel must not vanish in the kettle, so this one, though strong enough
        // with 45, has to be refused as well.
        Kept.mInventoryInfo[SlotOf(jewelled)].mSocketInfo[0] = 40103;
        // Taken after all gifts and changes, so that any later difference comes from a request.
        var before = Bag();
        (int Slot, int Other)[] requests =
        [
            (SlotOf(1601), -1), (SlotOf(swordRecipe), SlotOf(weak)), (SlotOf(swordRecipe), SlotOf(jewelled)),
                (SlotOf(swordRecipe), SlotOf(Whetstone)),
            (SlotOf(swordRecipe), -1), (SlotOf(swordRecipe), int.MaxValue), (SlotOf(1703), -1),
            (SlotOf(Whetstone), 1), (SlotOf(Whetstone), 2), (SlotOf(DragonBall), 8), (SlotOf(DragonBall), int.MinValue),
            (SlotOf(costume), SlotOf(6182)), (SlotOf(costume), SlotOf(costume)), (SlotOf(costume), int.MaxValue),
            (SlotOf(last), -1), (SlotOf(jewelled), -1), (int.MaxValue, 1), (-7, 1),
        ];
        foreach (var (slot, other) in requests)
        {
            // The condition is the sending itself, which is tried again in each step until it
            // returns true. Then the answer is awaited, since a comparison before it would prove
            // nothing.
            game.StepUntil(() => S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(slot, other, -1));
            game.StepUntil(static () => !S02_NETWORK_OBJECT.Instance.mWaitForPacketResult);
            Assert.Equal(before, Bag());
        }
        Assert.Equal(999, Kept.mGoldMoney);

        string Bag() => string.Join(' ',
            Kept.mInventoryInfo.Select(static item => $"{item.mIndex}x{item.mDuplication}+{item.mImprove}/{item.mExperience}"));
    }

    /// <summary>Either everything is as before, or all of it is done.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(35)]
    public void Who_is_thrown_out_while_it_boils_has_either_the_stones_or_what_became_of_them(int frames)
    {
        OpenWindow($"1601 {Whetstone}x8");
        UseRecipe(1601);
        Part<UIRecipe>().OnclickCombine();
        game.Step(frames);
        game = TestGame.InTown(after: game, isKilled: true);
        // Whether the request was carried out depends on the moment, so both outcomes are right:
        // recipe and 8 stones, or the blue one alone. A mixture of the two would mean that
        // something was lost or doubled.
        Assert.Contains((Count(1601), Count(Whetstone), Count(BlueWhetstone)), new[] { (1, 8, 0), (0, 0, 1) });
    }
}
