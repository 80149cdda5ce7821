/*
 * Takes equipment through the smith's panels: improving, upgrading, refining, lowering and
 * renewing safe attempts, and feeding the soul animal. A test opens the character window with a
 * given bag, selects a piece, opens a panel with Open, lays material with Lay and strikes with
 * Strike. Own is the avatar as the client sees it and Kept the server's; several tests compare the
 * two, or start a new game from the old one to see what was kept. The refusals are tested by
 * writing into the client's bag and calling the handlers directly.
 */
namespace Vantor.Game.Tests;

/// <summary>The player brings the smith what he wears and carries.</summary>
public sealed class SmithTests : WindowTest
{
    /// <summary>
    /// Numbers of buttons, which Open takes. The line below holds items.
    /// </summary>
    const int Improve = 10497, Upgrade = 11378, Refine = 100201, Lower = 11380, Renew = 11381;
    const int Sword = 13003, Whetstone = 1019, Violet = 1021;

    static UIChar_Enhance Anvil => Page.EnhanceInfo!;

    static int Silver => Own.mInventorySilverMoney;

    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    static int Power => S03_DATA_OBJECT.Instance.GET_ATTACK_POWER_WITH_MY_CHARACTER(ref Own, ref InGameManager.Instance!.Players[0]!.AvatarInfo);

    /// <summary>
    /// A reference into the server's avatar. Writing here makes server and client disagree, which
    /// some tests want.
    /// </summary>
    ref G_AVATAR_INFO Kept => ref game.Server.Player.Info;

    /// <summary>Touches something in a list of the smith's.</summary>
    void Lay(AnvilPanel panel, int material)
    {
        // The list fills only after its panel has opened.
        game.Step(2);
        // Only visible rows count, and First throws when the material is not offered, so a missing
        // stone fails here and not at the blow.
        game.Press(panel.ScrollView_Material!.ListView.GetList().Select(static row => row.m_GameObject!)
            .First(row => row.IsActiveInTree && row.Get<UIInvenItem>()!.GetCurrItemIndex == material));
    }

    /// <summary>Lets the hammer fall, and looks at the result until the player has seen it.</summary>
    string Strike(AnvilPanel panel, bool works)
    {
        // Luck is decided on the server, so it has to be set before the request leaves.
        game.Server.Player.IsLucky = works;
        game.Press(panel.Object.Find("Strike"));
        game.StepUntil(() => panel.EnhanceResult!.Object.IsActive);
        game.Step(3);
        // The effect of failure must show exactly when the blow was meant to fail.
        Assert.Equal(works, !panel.EnhanceResult!.Fail_Efect_Change!.IsActive);
        // Read before the result is dismissed. The text holds the old and the new value with its
        // colour mark, such as "147 [FFF392FF]150[-]".
        var told = $"{panel.EnhanceResult.LBLarge_Value_1!.Text} {panel.EnhanceResult.LBLarge_Value_2!.Text}";
        game.Press(603610);
        game.Step(2);
        // The panel is locked from the blow until the result is dismissed. A lock that stayed
        // would stop every later blow.
        Assert.False(panel.BlockObj!.IsActive);
        return told;
    }

    void Open(int button)
    {
        game.Press(button);
        game.Step(2);
    }

    [Fact]
    public void A_worn_sword_gets_better_for_stones_and_silver_until_the_stones_run_out()
    {
        OpenWindow("1019x3");
        game.Server.Player.AddSilver(1_000_000);
        game.Press(Page.Slots[EquipSlot.Weapon]!.Object);
        Open(Improve);
        var (silver, power) = (Silver, Power);

        Lay(Anvil, Whetstone);
        // One of the three stones lies on the anvil, and the list counts only the other two.
        Assert.Equal(2, Anvil.ScrollView_Material!.GetEhanceMaterialAmount(Whetstone));
        game.Server.Player.IsLucky = true;
        // Not done through Strike, because the back button has to be pressed while the result is
        // still open.
        game.Press(Anvil.Object.Find("Strike"));
        game.Press(UIController.Screen<UITopMenu>()!.backBtn);           // nobody leaves before he has seen what he paid for
        game.Reads(VynStringTable.Get(603601));
        game.Press(603610);
        // The panel shows three times mImprove. After one success that is 3, and a failure leaves
        // it at 3.
        Assert.Equal("3 [9C9C9CFF]3[-]", Strike(Anvil, works: false));
        Assert.True(Anvil.EnhanceButton!.IsActive);                      // the last stone lies there already
        Strike(Anvil, works: true);
        Assert.False(Anvil.EnhanceButton!.IsActive);
        game.Reads(VynStringTable.Get(603615));                          // where there are more

        // Three blows cost three stones and 15,000 silver whatever their outcome; two of them
        // worked, hence 2.
        Assert.Equal((0, silver - 3 * 5_000, 2), (Count(Whetstone), Silver, Own.mEquipInfo[EquipSlot.Weapon].mImprove));
        Assert.Equal((Silver, 2), (Kept.mInventorySilverMoney, Kept.mEquipInfo[EquipSlot.Weapon].mImprove));
        Assert.True(Power > power);
        Assert.Empty(game.Complaints);

        game = TestGame.InTown(after: game, isKilled: true);                             // nothing of it was lost
        Assert.Equal((0, silver - 3 * 5_000, 2), (Count(Whetstone), Silver, Own.mEquipInfo[EquipSlot.Weapon].mImprove));
    }

    [Fact]
    public void What_gets_better_than_147_is_news_and_from_then_on_nine_attempts_are_safe()
    {
        const int noble = 13010;
        // An entry is item, count and improvement: one noble sword at 49, which the panel shows as
        // 147.
        OpenWindow($"{noble}x1x49 {Violet}x30 1122", level: 113);
        game.Server.Player.AddSilver(90_000_000);
        OpenTab(0);
        Touch(noble);
        Open(Improve);
        Lay(Anvil, Violet);
        Assert.Equal("147 [FFF392FF]150[-]", Strike(Anvil, works: true));
        Assert.Equal((1, noble, 50),
            (game.Server.LastRequest<NewsRequest>().Sort, game.Server.LastRequest<NewsRequest>().Item,
                game.Server.LastRequest<NewsRequest>().Improve));
        // These failures take nothing from the sword, which is still at 50 further down, but they
        // use up its safe attempts.
        for (var attempt = 0; attempt < 9; attempt++) Strike(Anvil, works: false);
        game.Press(Anvil.Object.Find("Strike"));
        game.Reads(VynStringTable.Get(10419));                           // no safe attempt is left
        PracticeServer.Player.News(game.Server.Player, 48, 5);
        Strike(Anvil, works: false);                                     // but while the event runs, none is needed
        // The event has to end before the renewal, which is meant to happen under ordinary
        // conditions.
        PracticeServer.Player.News(game.Server.Player, 48, 0);
        game.Press(Anvil.ExitButton);

        game.Step(2);
        Touch(noble);
        Open(Renew);
        // Pressed twice on purpose. There is one 1122 to pay with, and the second press must not
        // lead to a complaint.
        game.Press(Page.ImproveCountInfo!.Object.Find("Go"));
        game.Press(Page.ImproveCountInfo!.Object.Find("Go"));
        game.Step(100);
        Assert.False(Page.ImproveCountInfo.Object.IsActive);
        var improved = Own.mInventoryInfo[SlotOf(noble)];
        Assert.Equal((50, 9, 0), (improved.mImprove, improved.Get_LeftSafeImproveCount(), Count(1122)));
        Assert.InRange(UtilitySetting.Get_RemainTime(improved.mImproveSafeDate), 3_500, 3_600);      // an hour, wherever the player lives
        Assert.Empty(game.Complaints);
        game = TestGame.InTown(after: game, isKilled: true);
        Assert.Equal((50, 9, 0),
            (Own.mInventoryInfo[SlotOf(noble)].mImprove, Own.mInventoryInfo[SlotOf(noble)].Get_LeftSafeImproveCount(), Count(1122)));
    }

    /// <summary>The whole line of a sword: upgraded by two piles of stones, refined by salt and by another piece, and back again.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_piece_goes_up_and_down_its_line_and_gets_purer(bool isWorn)
    {
        // Three neighbouring steps are not needed: the piece goes from second to third and back.
        const int second = 13011, third = 13012, star = 1035, salt = 1048, other = 14011;
        OpenWindow($"{second}x1x40 {star}x998 {star}x2 {salt} {other} 1115", level: 146);
        game.Server.Player.AddSilver(90_000_000);
        OpenTab(0);
        Touch(second);
        if (isWorn) game.Press(MainHand);
        game.Step(5);

        // Looked up at each call, as the item number changes on the way. For a worn piece the
        // argument plays no part, which is why the tests compare mIndex too.
        ITEM_FACTOR Piece(int item) => isWorn ? Own.mEquipInfo[EquipSlot.Weapon] : Own.mInventoryInfo[SlotOf(item)];
        // Selects the piece where it is, worn or in the bag, and opens the panel; the panel before
        // it must have been left.
        void Bring(int item, int button)
        {
            game.Step(2);
            if (isWorn) game.Press(Page.Slots[EquipSlot.Weapon]!.Object);
            else Touch(item);
            Open(button);
        }

        Bring(second, Upgrade);
        var (up, power) = (Page.UpwardInfo!, Power);
        // The upgrade costs part of the improvement: 40, shown as 120, becomes 33, shown as 99.
        game.Reads(VynStringTable.Get(604629, 99));                      // of its +120
        Lay(up, star);
        // The client still believes in level 146 and sends the request, so this refusal comes from
        // the server. The level is put back before the real blow.
        Kept.mLevel = 1;
        game.Press(up.Object.Find("Strike"));
        game.Reads(VynStringTable.Get(10439));                           // the server has the last word, and nothing stays locked
        Kept.mLevel = 146;
        Strike(up, works: true);
        // 998 and 2 stars lay in two piles, and the upgrade took three of the thousand.
        Assert.Equal((997, third, 33), (Count(star), Piece(third).mIndex, Piece(third).mImprove));
        game.ReadsNot(VynStringTable.Get(604629, 99));
        game.Press(up.ExitButton);

        Bring(third, Refine);
        var melt = Page.MeltInfo!;
        // The piece must not be offered as material for its own refining. The first nine places
        // are looked at, and empty ones give null.
        Assert.DoesNotContain(Enumerable.Range(0, 9).Select(melt.ScrollView_Material!.GetCurrInvenItemData_Melt_Material),
            static row => row?.InvenItemSlotItemIndex_Material == third);
        Lay(melt, salt);
        // Refining is shown as it is, not threefold: salt brings it from 0 to 1, the other piece
        // from 1 to 2.
        Assert.Equal("0 [FFF392FF]1[-]", Strike(melt, works: true));
        Assert.False(melt.EnhanceButton!.IsActive);                      // that was the last of it
        Lay(melt, other);
        Assert.Equal("1 [FFF392FF]2[-]", Strike(melt, works: true));
        game.Press(melt.ExitButton);
        // Power is that of the equipped player, so a piece in the bag cannot change it.
        if (isWorn) Assert.True(Power > power);

        power = Power;
        Bring(third, Lower);
        game.Press(Page.DownGradeInfo!.Object.Find("Go"));
        game.Step(100);
        Assert.False(Page.DownGradeInfo.Object.IsActive);
        if (isWorn) Assert.True(Power < power);
        Assert.Empty(game.Complaints);

        // Lowering brings back the item number but not the improvement lost on the way up: it
        // stays at 33, and the refining at 2. Silver and power are taken here so that the
        // restarted game can be compared with them.
        var before = (second, 33, 2, 0, 0, 0, Silver, Power);
        Assert.Equal(before, After());
        game = TestGame.InTown(after: game, isKilled: true);
        Assert.Equal(before, After());

        (int, int, int, int, int, int, int, int) After() =>
            (Piece(second).mIndex, Piece(second).mImprove, Piece(second).mMelt, Count(1115), Count(salt), Count(other), Silver, Power);
    }

    [Fact]
    public void The_second_weapon_gets_better_and_whoever_leaves_or_falls_meanwhile_is_not_locked_out()
    {
        OpenWindow($"{Sword} {Whetstone}x30 23x5");
        game.Server.Player.AddSilver(90_000_000);
        OpenTab(0);
        Touch(Sword);
        game.Press(Reserve);
        game.Step(5);
        game.Press(Page.Slots[EquipSlot.SecondWeapon]!.Object);
        Open(Improve);
        Lay(Anvil, Whetstone);
        Strike(Anvil, works: true);
        Assert.Equal(UtilitySetting.GET_LEVEL_STRING(18), Anvil.NeedLevel!.Text);
        // The second weapon keeps its improvement in mWeaponInfo, and the request has to name its
        // place, or the server would work on another piece.
        Assert.Equal((1, EquipSlot.SecondWeapon), (Own.mWeaponInfo.mImprove, game.Server.LastRequest<ItemImproveRequest>().EquipSlot));

        // Two ways to be interrupted: the window closes, or the player falls. Both happen while
        // the panel is locked and the answer is still to come.
        foreach (var leave in (Action[])[Window.DeActivateUI, () => game.Server.Player.Fall(game.Server.Player.Self)])
        {
            game.Press(Anvil.Object.Find("Strike"));
            Assert.True(Anvil.BlockObj!.IsActive);
            leave();
            game.Step(60);
            // Called after both ways, though only the second has made him fall.
            game.Server.Player.Rise(isHere: true);
            game.Step(60);
            UIController.Open<UICharacterPanel>("UICharacter");
            game.Step(2);
            game.Press(Page.Slots[EquipSlot.SecondWeapon]!.Object);
            Open(Improve);
            Lay(Anvil, Whetstone);
        }
        Strike(Anvil, works: true);
        // One blow before the loop, two in it and one after it make 4, and 30 - 4 = 26 stones. The
        // interrupted blows therefore count, and the luck set at the first one still holds.
        Assert.Equal((4, 26), (Own.mWeaponInfo.mImprove, Count(Whetstone)));
        Assert.Equal(Kept.mWeaponInfo.mImprove, Own.mWeaponInfo.mImprove);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Stones_that_are_touched_again_are_not_too_few()
    {
        const int noble = 13010, needed = 7;
        OpenWindow($"{noble}x1x40 {Whetstone}x8", level: 113);
        OpenTab(0);
        Touch(noble);
        Open(Improve);
        // The second touch must start from the full pile again: 8 - 7 = 1 is left both times.
        // Taking 7 from the 1 that remained would bring the message about too few stones.
        for (var touch = 0; touch < 2; touch++)
        {
            Lay(Anvil, Whetstone);
            game.Step(2);
            game.ReadsNot(VynStringTable.Get(10415, needed));
            Assert.Equal(8 - needed, Anvil.ScrollView_Material!.GetEhanceMaterialAmount(Whetstone));
        }
    }

    [Fact]
    public void Whoever_has_left_and_is_back_before_the_answer_reads_what_the_next_blow_costs()
    {
        const int noble = 13010;
        OpenWindow($"{noble}x1x48 {Violet}x9", level: 113);
        game.Server.Player.AddSilver(5_000_000);
        LayBoth();
        game.Server.Player.IsLucky = true;
        // Holds the answer back long enough to close the window, open it again and lay everything
        // anew, still at 48.
        game.Server.Delay = 60;
        game.Press(Anvil.Object.Find("Strike"));
        Window.DeActivateUI();
        game.Step(2);
        UIController.Open<UICharacterPanel>("UICharacter");
        game.Step(2);
        LayBoth();
        // The answer to the first blow arrives while the piece already lies on the anvil again, so
        // the panel has to work out its price afresh.
        game.StepUntil(static () => Own.mInventoryInfo[SlotOf(noble)].mImprove == 49);
        game.Server.Delay = 0;
        game.Step(60);
        // The price is read before the blow and compared with the silver that the blow really
        // takes. Two blows leave 7 of 9 stones.
        var (price, silver) = (Anvil.EnhanceCostLabel!.Text, Silver);
        Assert.Equal("147 [FFF392FF]150[-]", Strike(Anvil, works: true));
        Assert.Equal((price, 7), (Format.Text("{0:n0}", silver - Silver), Count(Violet)));

        void LayBoth()
        {
            OpenTab(0);
            Touch(noble);
            Open(Improve);
            Lay(Anvil, Violet);
        }
    }

    /// <summary>Each change comes up as the one before it floats away; the last is not followed by any.</summary>
    [Fact]
    public void Changes_are_told_one_after_the_other()
    {
        game = TestGame.InTown();
        // Nothing but the component is added and no value is handed to it; the four changes have
        // to come up by themselves, in this order.
        var teller = new SceneObject("Changes");
        VynGlue.AttachChild(teller, UIInGame.Instance!.Object);
        teller.Add<UIEnhanceStatMsg>();
        foreach (var value in (int[])[2000, 3000, 4000, 5000]) game.Reads(VynStringTable.Get(10530, value, 100));
        game.StepUntil(static () => Scenes.Find<UIEnhanceMsg>() is null);
        // The wait above could also end in a gap between two messages, so the test looks again 60
        // steps later.
        game.Step(60);
        Assert.Null(Scenes.Find<UIEnhanceMsg>());
    }

    /// <summary>What was said since the last question.</summary>
    static void Said(int text, params object[] values)
    {
        // Compares at once, without a step, and then empties the label. Otherwise a message left
        // from the case before could pass for a new one.
        var label = UIController.Instance!.PopUpCommonMsg!.LBMsg!;
        Assert.Equal(VynStringTable.Get(text, values), label.Text);
        label.Text = "";
    }

    [Fact]
    public void The_smith_says_why_he_refuses()
    {
        const int plain = 13001, noble = 13010, second = 13011, third = 13012, last = 13013, costume = 6181, star = 1025, salt = 1048;
        OpenWindow("23 1115", level: 100);
        // The place of item 23 becomes the piece under test, and that of 1115 holds the stone or
        // material.
        var slot = SlotOf(23);
        // The bag is an array, so writing through this variable changes the client's avatar. The
        // server knows nothing of it and keeps the items given above.
        var (returnStone, bag) = (SlotOf(1115), Own.mInventoryInfo);

        // Puts a piece into the slot, selects it on the page and sends the message of the button.
        // The text has to appear before any panel opens.
        void Refuses(int item, int improve, int safe, int date, int button, int text)
        {
            (bag[slot].mIndex, bag[slot].mImprove, bag[slot].mImproveSafeNum, bag[slot].mImproveSafeDate) = (item, improve, safe, date);
            Page.OnSelectInvenItem(-1, -1, slot);
            // The melt message carries the slot as its value and so goes through the messenger
            // with one argument; the others carry none.
            if (button == BCMsgID.UI_CLICK_MELT_BUTTON) BroadCastMessenger<int>.Broadcast(BCMsgID.UI_CLICK_MELT_BUTTON, slot);
            else BroadCastMessenger.Broadcast(button);
            Said(text);
        }

        Refuses(noble, 70, 0, 0, BCMsgID.UI_CLICK_EHANCE_BUTTON, 10446);
        // The third number counts safe attempts already used: nine used are refused here, and
        // eight are too few to be renewed further down.
        Refuses(noble, 50, 9, 0, BCMsgID.UI_CLICK_EHANCE_BUTTON, 10447);
        Refuses(plain, 0, 0, 0, BCMsgID.UI_CLICK_UPDOWN_BUTTON, 10449);
        Refuses(last, 0, 0, 0, BCMsgID.UI_CLICK_UPDOWN_BUTTON, 10448);
        Refuses(second, 0, 0, 0, BCMsgID.UI_CLICK_UPDOWN_BUTTON, 10450);
        Refuses(plain, 0, 0, 0, BCMsgID.UI_CLICK_MELT_BUTTON, 10451);
        Refuses(plain, 0, 0, 0, BCMsgID.UI_CLICK_DOWN_GRADE_BUTTON, 10453);
        // Without the stone the same piece gets another answer, so the stone is looked at before
        // the piece.
        bag[returnStone].mIndex = 0;
        Refuses(plain, 0, 0, 0, BCMsgID.UI_CLICK_DOWN_GRADE_BUTTON, 10452);
        Refuses(noble, 50, 8, 0, BCMsgID.UI_CLICK_RESET_IMPROVE, 10454);
        Refuses(noble, 50, 9, int.MaxValue, BCMsgID.UI_CLICK_RESET_IMPROVE, 10455);
        Refuses(noble, 50, 9, 0, BCMsgID.UI_CLICK_RESET_IMPROVE, 10430);
        S01_GLOBAL_OBJECT.Instance.mSuperImproveEventTime = 9;
        Refuses(noble, 50, 9, 0, BCMsgID.UI_CLICK_RESET_IMPROVE, 12237);
        // Back to 0, because the object is shared and the cases on the anvil below expect no
        // event.
        S01_GLOBAL_OBJECT.Instance.mSuperImproveEventTime = 0;

        // On the anvil
        void Strikes(int item, int improve, int safe, int text, int silver = 90_000_000, int stones = 9, int stone = Violet)
        {
            // Everything is written anew, as the case before may have emptied a slot.
            Own.mInventorySilverMoney = silver;
            (bag[slot].mIndex, bag[slot].mImprove, bag[slot].mImproveSafeNum) = (item, improve, safe);
            (bag[returnStone].mIndex, bag[returnStone].mDuplication) = (stone, stones);
            Anvil.Reset(0);
            Anvil.OnSelectInvenItem(item, slot, S03_DATA_OBJECT.Instance.GetItemAtlas(item), isEquip: false);
            Anvil.OnSelectInvenItem_Material(stone, 0, returnStone, S03_DATA_OBJECT.Instance.GetItemAtlas(stone));
            // Taken away after it was laid on the anvil: the blow has to look into the bag again
            // and not trust what was laid. The same goes for the piece below.
            if (text == 10421) bag[returnStone].mIndex = 0;
            if (text == 10420) bag[slot].mIndex = 0;
            // These two texts come as soon as the stone is laid, so nothing is struck for them.
            if (text is not (10414 or 10415)) Anvil.OnClickEnchanceBtn();
            if (text == 10415) Said(text, 10);
            else Said(text);
        }

        Strikes(noble, 50, 0, 10414, stone: Whetstone);
        // At 38 the blow needs 10 whetstones, and the bag holds 9.
        Strikes(noble, 38, 0, 10415, stone: Whetstone);
        Strikes(noble, 70, 0, 10416);
        // A costume is refused at 40, while the noble sword is refused for its height only at 70
        // in these cases.
        Strikes(costume, 40, 0, 10417);
        Strikes(noble, 50, 0, 10418, silver: 399_999);
        Strikes(noble, 50, 9, 10419);
        Strikes(noble, 0, 0, 10420);
        Strikes(noble, 0, 0, 10421);
        // None of these refusals may have cost a request.
        Assert.Empty(game.Server.Requests<ItemImproveRequest>());

        // The same for upgrading and refining. The defaults give enough level, silver and
        // material, so a case spoils one of them, or takes a piece that can go no further.
        void Works(AnvilPanel panel, Action press, int item, int material, int text, int melt = 0, int level = 146,
            int silver = 90_000_000, int count = 9)
        {
            (Own.mLevel, Own.mInventorySilverMoney) = (level, silver);
            (bag[slot].mIndex, bag[slot].mImprove, bag[slot].mMelt) = (item, 0, melt);
            (bag[returnStone].mIndex, bag[returnStone].mDuplication) = (material, count);
            panel.Reset(panel == Page.MeltInfo ? -1 : 0);
            panel.OnSelectInvenItem(item, slot, S03_DATA_OBJECT.Instance.GetItemAtlas(item), isEquip: false);
            panel.OnSelectInvenItem_Material(material, 0, returnStone, S03_DATA_OBJECT.Instance.GetItemAtlas(material));
            // Too little material is told on laying it, before the button is pressed.
            if (text is not (10434 or 10435)) press();
            Said(text);
        }

        var (up, pure) = (Page.UpwardInfo!, Page.MeltInfo!);
        // The second piece needs three stars, so 2 are too few; for the third even 3 do not
        // suffice.
        Works(up, up.OnClickUpGrade, second, star, 10434, count: 2);
        Works(up, up.OnClickUpGrade, third, star, 10435, count: 3);
        Works(up, up.OnClickUpGrade, last, star, 10436);
        Works(up, up.OnClickUpGrade, second, star, 10437, level: 142);
        Works(up, up.OnClickUpGrade, second, star, 10438, silver: 399_999);
        Works(pure, pure.OnClickEnchanceBtn, last, salt, 10431, melt: 24);
        Works(pure, pure.OnClickEnchanceBtn, noble, salt, 10432, silver: 49_999);

        // What cannot be lowered, and what the server does not lower
        var lower = Page.DownGradeInfo!;
        lower.RegistItem(second, slot, isWorn: false);
        Said(100596);
        (bag[slot].mIndex, bag[returnStone].mIndex) = (third, 1115);
        lower.RegistItem(third, slot, isWorn: false);
        lower.setActivate(true);
        lower.OnClick_MeltDown();
        // In the client's bag all is in order, so the request goes out. The server still has the
        // items from the beginning in those slots and refuses, and its answer needs some steps.
        game.Step(5);
        Said(10408);
    }

    [Fact]
    public void A_hungry_soul_animal_is_fed_once_the_player_has_agreed()
    {
        const int hay = 1145, food = 10114;
        OpenWindow("1145x5");
        PracticeServer.Player.Animal(game.Server.Player, 1, 0);
        game.Step(5);
        // Written on both sides, since each has its own copy, and only after the animal has
        // arrived in its slot. A date this low has long passed, and feeding has to raise it.
        Own.mEquipInfo[EquipSlot.Animal].mImproveSafeDate = Kept.mEquipInfo[EquipSlot.Animal].mImproveSafeDate = 1_000;
        game.Press(Page.Slots[EquipSlot.Animal]!.Object);
        Open(food);
        game.Press(Page.useDescriptionPanel!.button!.Object);
        game.Step(10);
        // One of five is eaten, and the panel that asked for consent is closed.
        Assert.Equal((4, false), (Count(hay), Page.useDescriptionPanel.Object.IsActive));
        Assert.True(Own.mEquipInfo[EquipSlot.Animal].mImproveSafeDate > 1_000);
    }
}
