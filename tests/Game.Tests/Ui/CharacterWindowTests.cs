/*
 * Opens the character's window with a chosen bag and checks its values, lists, messages and sounds
 * against what the server and the client hold. OpenWindow takes the items as text, such as "23x5"
 * for five potions; OpenTab and Touch then choose one, and a button acts on it. An answer needs a
 * few steps to arrive and to be drawn, so tests wait for the state to change before they read the
 * page. Changes made by hand go either into the server's record, which must be told to the client,
 * or into Own, which the client uses directly.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>What the character's window tells before something is done, and what it does afterwards.</summary>
public sealed class CharacterWindowTests : WindowTest
{
    const int Ring = 11003, Box = 2005, Bundle = 2001, Potion = 23;

    static string NameOf(int item) => S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(item);

    /// <summary>
    /// Reads the labels anew at each use, arrows included. The order is that in which they lie on
    /// the page, so two readings can be compared one by one.
    /// </summary>
    static string[] Values =>
        Page.StatMinimum!.Object.GetAllBelow<Label>()
        .Where(static label => label.Object.Name.Contains("Value") || label.Object.Name == "LB_FightPower")
        .Select(static label => label.Text).ToArray();

    [Theory]
    [InlineData(13005)]
    [InlineData(14005)]                                                  // a sabre, which gains more from strength than the sword
    public void The_values_that_a_better_weapon_promises_are_kept_when_it_is_in_hand(int better)
    {
        const int worse = 13002, now = 13003;
        OpenWindow($"{worse} {now} {better}");
        OpenTab(0);
        // The middle weapon is put on first, so that there is one below it and one above it to
        // try.
        Touch(now);
        game.Press(MainHand);
        game.StepUntil(static () => Own.mEquipInfo[EquipSlot.Weapon].mIndex == now);

        Touch(worse);
        game.Step();
        Assert.EndsWith("▼", Page.StatMinimum!.LBAttackValue!.Text);
        Touch(better);
        game.Step();
        Assert.EndsWith("▲", Page.StatMinimum.LBAttackValue.Text);
        Assert.Equal(now, Own.mEquipInfo[EquipSlot.Weapon].mIndex);              // it was only tried on
        // Kept while the weapon is only tried on, before it is put in hand.
        var promised = Values;
        game.Press(MainHand);
        game.StepUntil(() => Own.mEquipInfo[EquipSlot.Weapon].mIndex == better);
        game.Step(2);
        // The promise carries arrows and the worn weapon does not, so "120▲" has to match "120".
        Assert.Equal(promised.Select(static value => value.TrimEnd('▲', '▼')), Values);
    }

    /// <summary>The player looked at his values while a buff still helped him.</summary>
    [Fact]
    public void What_equals_the_weapon_in_hand_makes_no_difference()
    {
        const int sword = 13003, power = 1;                              // a buff
        OpenWindow($"{sword} {sword}");
        OpenTab(0);
        Touch(sword);
        game.Press(MainHand);
        game.StepUntil(static () => Own.mEquipInfo[EquipSlot.Weapon].mIndex == sword);
        (TestGame.Player.AvatarInfo.mSkillBuffInfo[power, 0], TestGame.Player.AvatarInfo.mSkillBuffInfo[power, 1]) = (50, 60);
        // Makes the page work out its values while the buff is on. The buff is then taken away
        // without telling the page, which leaves old numbers in it.
        Page.StatMinimum!.Reset();
        game.Step(2);
        (TestGame.Player.AvatarInfo.mSkillBuffInfo[power, 0], TestGame.Player.AvatarInfo.mSkillBuffInfo[power, 1]) = (0, 0);
        Touch(sword);
        // The same sword in the same hand must show no arrow, so the comparison may not use the
        // numbers from the time of the buff.
        Assert.DoesNotContain(Values, static value => value.EndsWith('▼') || value.EndsWith('▲'));
    }

    [Fact]
    public void What_was_in_a_box_and_in_a_package_is_named()
    {
        OpenWindow($"{Box} {Bundle}");
        List<string> found = [];
        // Collects a name for each notice that something came out. Open counts them and expects
        // the same names, in the same order, in the message.
        BroadCastMessenger<ITEM_FACTOR>.AddListener(BCMsgID.SERVER_R_ADDED_GACHA_ITEM_NOTICE, item => found.Add(NameOf(item.mIndex)));
        Open(Box, count: 1);
        Open(Bundle, count: 4);
        Assert.Equal(-1, UtilitySetting.PREV_USE_ITEM_INDEX);

        void Open(int box, int count)
        {
            // Emptied for each box, or the names from the first one would be expected in the
            // second message too.
            found.Clear();
            Touch(box);
            game.Press(Use);
            game.StepUntil(() => SlotOf(box) < 0);
            Assert.Equal(count, found.Count);
            game.Reads(VynStringTable.Get(10440, string.Join(", ", found)));
        }
    }

    /// <summary>
    /// Each row holds an item, what is done to prevent its use, and the number of the text that
    /// must explain it. The action receives the test because filling the bag needs its game; the
    /// other two change the client's state alone.
    /// </summary>
    public static TheoryData<int, Action<CharacterWindowTests>, int> Refusals => new()
    {
        // not while he sits
        { Ring, static _ => TestGame.Player.ActionInfo.mIndex = ActionKind.StaysKneeling, 100391 },
        { Ring, static _ => Own.mLevel = 1, 100389 },                                                        // too low a level
        { Box, static test => test.Fill(), 10477 },                                                           // there is no room
    };

    void Fill()
    {
        // Give returns false once nothing more fits, and that ends the loop.
        while (game.Server.Player.Give(Items.New(Ring))) { }
    }

    [Theory]
    [MemberData(nameof(Refusals))]
    public void Whoever_cannot_do_it_is_told_why(int item, Action<CharacterWindowTests> prevent, int reason)
    {
        OpenWindow($"{item}");
        if (item == Ring) OpenTab(2);
        Touch(item);
        // The hindrance comes after the touch, so the button is already on offer and the refusal
        // has to come from pressing it.
        prevent(this);
        game.Step(2);
        game.Press(item == Box ? Use : PutOn);
        game.Reads(VynStringTable.Get(reason));
        // A refusal may cost nothing: the item is still in the bag and no ring is worn, where
        // index 0 means an empty place.
        Assert.Equal((true, 0), (SlotOf(item) >= 0, Own.mEquipInfo[EquipSlot.Ring].mIndex));
    }

    [Fact]
    public void Nothing_is_taken_off_into_a_full_bag()
    {
        OpenWindow($"{Ring}");
        OpenTab(2);
        Touch(Ring);
        game.Press(PutOn);
        game.StepUntil(static () => Own.mEquipInfo[EquipSlot.Ring].mIndex == Ring);
        game.Step(2);
        game.Press(Page.Slots[EquipSlot.Ring]!.Object);
        // Shrinks the bag to exactly what it holds. The ring left it when it was put on, so
        // without this there would be a free slot to take it back.
        Own.mInventoryInfoSize = UtilitySetting.GetCurrInventoryCount();
        game.Press(TakeOff);
        game.Reads(VynStringTable.Get(100541));
    }

    /// <summary>While the character hunts by himself with the window open, his finds come by the dozen.</summary>
    [Fact]
    public void However_much_changes_in_a_frame_the_list_is_filled_once()
    {
        OpenWindow($"{Potion}x5");
        var list = Page.ItemScrollView!;
        var (fill, fills) = (list.ListView.OnUpdateItem!, 0);
        // Wraps the list's own filler to count its calls and still lets it do its work.
        list.ListView.OnUpdateItem = (index, cell) =>
        {
            fills++;
            fill(index, cell);
        };
        for (var i = 0; i < 30; i++) game.Server.Player.Give(Items.New(Box + i % 2, 1));
        game.Server.Player.Give(Items.New(Potion));
        game.Step();
        // Thirty-one gifts arrive before one step. Filled once, the list makes at most one call
        // for each of its rows; filled again for each gift, it would make many times that.
        Assert.InRange(fills, 1, list.SortItemList.Count);
        game.Step(2);
        Assert.Equal($"{UtilitySetting.GetCurrInventoryCount()} / 60", Page.InventoryCountLabel!.Text);
    }

    [Fact]
    public void A_slot_that_holds_something_else_now_shows_it_or_leaves_the_list()
    {
        OpenWindow($"{Potion}x5");
        var slot = SlotOf(Potion);
        // The same slot turns from potions to a box, to a ring, back to a potion and to nothing.
        // The open tab does not list rings, so the row must leave, come back and leave again.
        foreach (var (item, isListed) in new[] { (Box, true), (Ring, false), (Potion, true), (0, false) })
        {
            game.Server.Player.Info.mInventoryInfo[slot].Assign(item == 0 ? TestGame.New<ITEM_FACTOR>() : Items.New(item));
            // Writing into the server's record alone shows nothing; this sends the slot to the
            // client.
            game.Server.Player.TellSlot(ItemChange.Used, slot);
            game.Step(2);
            // Cells that are not active are left out, as they may still hold the item they showed
            // last.
            var cells = Page.ItemScrollView!.ListView.GetList().Select(static row => row.m_GameObject!).Where(static cell => cell.IsActive)
                .Select(static cell => cell.Get<UIInvenItem>()!);
            Assert.Equal(isListed ? [item] : [], cells.Where(cell => cell.GetCurrInvenInventoryInfoIndex == slot)
                .Select(static cell => cell.GetCurrItemIndex));
        }
    }

    [Fact]
    public void While_things_are_sold_a_touch_marks_them_and_one_may_stand_for_all_like_it()
    {
        OpenWindow($"{Ring} {Ring} {Ring} {Ring + 1}");
        var sale = new SceneObject("Sale").Add<UIItemThrowAway>();
        Page.ItemThrowAwayInfo = sale;
        sale.SetActivate(false);
        OpenTab(2);
        // Touched before the sale begins, so it must be marked from the start; the next touch
        // takes the mark away.
        Touch(Ring + 1);
        Page.OnClickSellButton();
        Assert.Equal([Ring + 1], Marked());
        Touch(Ring + 1);
        Assert.Empty(Marked());
        sale.selectAllEqualItems = true;
        Touch(Ring);
        // One touch marks the three equal rings and leaves the fourth, Ring + 1, alone.
        Assert.Equal([Ring, Ring, Ring], Marked());

        IEnumerable<int> Marked()
        {
            // The marks are kept twice, on the rows and in the list of the sale. Both must name
            // the same slots, in whatever order they were touched.
            var marked = Page.ItemScrollView!.SortItemList.Where(static row => row.isSelectSellItem)
                .Select(static row => row.inventoryInfoIndex).Order().ToList();
            Assert.Equal(marked, sale.ThrowAwayItemList.Select(static entry => entry.itemInventoryInfoSlotIndex).Order());
            return marked.Select(static slot => Own.mInventoryInfo[slot].mIndex);
        }
    }

    [Fact]
    public void What_he_put_on_a_second_before_a_crash_he_wears_afterwards()
    {
        OpenWindow($"{Ring} {Box}");
        OpenTab(2);
        Touch(Ring);
        game.Press(PutOn);
        game.StepUntil(static () => Own.mEquipInfo[EquipSlot.Ring].mIndex == Ring);
        game.Step(40);
        // Read from the disk by a second store while the game still runs, as after a crash. The
        // bag is compared along with what he wears, so the ring may be neither lost nor in both
        // places.
        ref readonly var character = ref new WorldStore(game.DataFolder, isFresh: false).FindAvatar("Baram")!.Info;
        Assert.Equal(Own.mEquipInfo.Select(static item => item.mIndex), character.mEquipInfo.Select(static item => item.mIndex));
        Assert.Equal(Own.mInventoryInfo.Select(static item => (item.mIndex, item.mDuplication)),
            character.mInventoryInfo.Select(static item => (item.mIndex, item.mDuplication)));
    }

    [Fact]
    public void The_costume_of_a_castle_s_masters_takes_the_place_of_clothes_and_hair_until_it_is_hidden()
    {
        const int face = 2, costume = 16, hair = 1, body = 3, legs = 4, weapon = 5, dress = 1544;
        OpenWindow($"{Ring}");
        var network = S02_NETWORK_OBJECT.Instance;
        foreach (var line in new[] { "//join Cranes", "//castles 10", $"//item {dress}" })
        {
            // T_CHAT is tried again at each step until it returns true. The steps that follow let
            // one command take effect before the next.
            game.StepUntil(() => network.T_CHAT(ChatType.Nearby, line, ""));
            game.Step(5);
        }
        Assert.Equal([hair, face, body, legs, weapon], Parts());
        game.StepUntil(static () => S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(UtilitySetting.Get_InventoryInfoSlotIndex(dress), -1, -1));
        game.StepUntil(static () => Own.mCastleCostumeState == 1);
        game.Step(2);
        // Hair 1, body 3 and legs 4 give way to costume 16, while face 2 and weapon 5 stay. Hiding
        // the costume must bring the three back.
        Assert.Equal([face, weapon, costume], Parts());
        game.StepUntil(static () => S02_NETWORK_OBJECT.Instance.T_CASTLE_COSTUME_VIEW_STATE(1));
        game.StepUntil(static () => Own.mCastleCostumeViewState == 1);
        game.Step(2);
        Assert.Equal([hair, face, body, legs, weapon], Parts());

        // Takes the number from the fourth piece of a part's name: "a_b_c_016" gives 16. A piece
        // "000" means that nothing is worn there, and names with fewer pieces are passed over.
        static int[] Parts() =>
            [.. Window.CharModel!.Object.Children.Single().Children.Select(static part => part.Name.Split('_'))
                .Where(static name => name.Length > 3 && name[3] != "000").Select(static name => int.Parse(name[3])).Order()];
    }

    [Fact]
    public void A_finger_turns_the_character_which_looks_ahead_when_it_is_seen_again()
    {
        const int finger = 8;
        OpenWindow($"{Ring}");
        var (stand, start) = (Window.CharModel!.Object, Sight.PointOf(Window.CharModel.Object.Parent!));
        var ahead = stand.LocalAngles.Y;
        Input.BeginTouch(finger, start);
        game.Step();
        // A quarter of the screen's width to the right turns him by a quarter of a circle, to 90
        // degrees less than before; a drag across the whole width would turn him once around.
        Input.MoveTouch(finger, start + new Vector2(App.ScreenSize.X / 4f, 0));
        game.Step();
        Input.EndTouch(finger);
        game.Step();
        Assert.Equal(ahead - 90, stand.LocalAngles.Y, 0.5f);
        // Leaving the first page and coming back must undo the turn.
        Window.TurnTo(1);
        Window.TurnTo(0);
        Assert.Equal(ahead, stand.LocalAngles.Y, 0.5f);
    }

    [Fact]
    public void What_a_button_does_begins_with_a_click()
    {
        const int jewellery = 2;
        OpenWindow($"{Ring}");
        Hear(() => OpenTab(jewellery));
        Touch(Ring);
        Hear(() => game.Press(Page.SellButton));
        Hear(() => game.Press(Page.ItemThrowAwayInfo!.EqualItemCheckObj));

        void Hear(Action press)
        {
            // Waits for silence first, or the click of the press before would be taken for this
            // one.
            game.StepUntil(static () => !IsClickHeard());
            press();
            Assert.True(IsClickHeard());
        }

        static bool IsClickHeard() =>
            S01_GLOBAL_OBJECT.Instance.mUI_SOUND.Any(static carrier => carrier.Get<SoundSource>() is { IsPlaying: true, Clip.Name: "E_003" });
    }

    [Fact]
    public void A_scroll_leads_to_the_title_and_back_under_another_name()
    {
        const int play = 100105, newName = 1117, confirm = 100086;
        // Needs a game that begins at the title, since the scroll leads back there and the
        // character must be known to the selection.
        game = TestGame.WithCharacter();
        Preferences.Set(UIGuide.WasRead, 1);
        // Given on the server before he enters the world, so the scroll is in the bag when the
        // window opens.
        Items.Put(ref game.Server.Game.FindAvatar("Baram")!.Info, Items.New(newName));
        game.Press(play);
        game.StepUntil(static () => InGameManager.Instance?.Players[0] is { mValidState: true } && UIInGame.Instance is not null);
        game.PressHud("MainMenu");
        game.Press("Character");
        game.Step(2);
        Touch(newName);
        game.Press(Use);
        game.StepUntil(TestGame.IsShown<CHARRENAMEPanelUI>);
        game.Step(2);
        Scenes.Find<CHARRENAMEPanelUI>()!.charChangeName!.Value = "Dalnim";
        game.Press(confirm);
        // Nothing is pressed after the name is confirmed: the way back into the world must go on
        // by itself.
        game.StepUntil(static () => InGameManager.Instance?.Players[0] is { mValidState: true });
        Assert.Equal("Dalnim", TestGame.Player.AvatarInfo.mAvatarName);
    }
}
