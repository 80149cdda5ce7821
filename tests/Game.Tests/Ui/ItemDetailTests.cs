/*
 * Checks which sections, buttons and values the detail panel shows for things in the bag, worn, or
 * offered elsewhere. One panel is copied out of the character prefab and shown again and again.
 * Show writes a thing into the avatar's record and opens the panel on it, then Buttons and Titles
 * read back what is visible. Some buttons appear only while somebody listens for the message they
 * send, so the constructor registers empty listeners for the usual ones. Tests add the others when
 * they need them.
 */
namespace Vantor.Game.Tests;

/// <summary>The details of a thing: which sections and buttons there are for what.</summary>
public sealed class ItemDetailTests : IDisposable
{
    /// <summary>
    /// Slot is a place in the bag. The others are numbers of texts, by which HasButtons recognises
    /// a button.
    /// </summary>
    const int Slot = 4, Improve = 10497, Upgrade = 11378, Refine = 100201, Lower = 11380, Gear = 100121, Food = 10114, Merge = 12002;

    readonly TestGame game = new();
    readonly UIEquipmentInfo_new details;

    public ItemDetailTests()
    {
        S05_PATCH_LOGIC.LoadData();
        S10_LOADING_LOGIC.setItemAtlas();
        // The scene is loaded and given two frames before UIController.Instance is used as the
        // parent of the panel.
        Scenes.Load("NOTICES");
        game.Step(2);
        Own = TestGame.New<G_AVATAR_INFO>();
        (Own.mLevel, Own.mTribe[0], Own.mInventoryInfoSize) = (60, 1, 300);
        details = AssetLoad.UIPrefabLoad("UICharacter")!.GetBelow<UIEquipmentInfo_new>()!.Object.Copy(UIController.Instance!.Object)
            .Get<UIEquipmentInfo_new>()!;
        details.Object.GetOrAdd<Panel>().Depth = 2000;
        details.Object.Show();
        details.Initialize();
        int[] begun = [BCMsgID.UI_CLICK_EHANCE_BUTTON, BCMsgID.UI_CLICK_UPDOWN_BUTTON, BCMsgID.UI_CLICK_DOWN_GRADE_BUTTON,
            BCMsgID.UI_SOUL_ANIMAL_MERGE];
        foreach (var number in begun) BroadCastMessenger.AddListener(number, static () => { });
        // The type arguments have to match those of the message: each set of them is a type with
        // static members of its own, so a listener without an argument would not count here.
        BroadCastMessenger<int>.AddListener(BCMsgID.UI_CLICK_MELT_BUTTON, static _ => { });
        BroadCastMessenger<int, int>.AddListener(BCMsgID.UI_SOUL_ANIMAL_EQUIP_OPEN, static (_, _) => { });
        BroadCastMessenger<string, string, Action, string>.AddListener(BCMsgID.UI_CLICK_USE_DESCRIPTION_ITEM, static (_, _, _, _) => { });
    }

    public void Dispose() => game.Dispose();

    static ref G_AVATAR_INFO Own => ref UtilitySetting.CurrentAvatar;

    void Show(int item, int? wornAt = null, int improve = 0, int experience = 0, params int[] sockets)
    {
        // Chooses by reference between a worn place and the bag, so the lines below write into the
        // avatar's record itself. SetActivate then gets 0 and the worn place or 1 and the bag
        // place, with -1 for the one that does not apply.
        ref var place = ref wornAt is { } worn ? ref Own.mEquipInfo[worn] : ref Own.mInventoryInfo[Slot];
        place = TestGame.New<ITEM_FACTOR>();
        (place.mIndex, place.mDuplication, place.mImprove, place.mExperience, place.mImproveSafeDate) =
            (item, 1, improve, experience, wornAt == 7 ? 50_000 : 0);
        sockets.CopyTo(place.mSocketInfo, 0);
        details.SetActivate(true, wornAt is null ? 1 : 0, wornAt ?? -1, wornAt is null ? Slot : -1,
            S03_DATA_OBJECT.Instance.GetItemAtlas(item), false);
        game.Step();
    }

    static string NameOf(int item) => S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(item);

    /// <summary>The buttons that are shown, each with its place in the column.</summary>
    IEnumerable<(string Text, float Place)> Buttons =>
        from label in details.BtnsLabel
        where label.Object.IsActiveInTree
        select (label.Text, -label.Object.Parent!.LocalPosition.Y / 55);

    /// <summary>
    /// A row is 55 high, so a button at -110 stands at place 2. Sorting by place makes the order of
    /// the labels irrelevant, but a gap between buttons counts.
    /// </summary>
    void HasButtons(params (int Text, float Place)[] buttons) =>
        Assert.Equal(buttons.Select(static button => (VynStringTable.Get(button.Text), button.Place)),
            Buttons.OrderBy(static button => button.Place));

    [Fact]
    public void Buttons_stand_below_each_other_also_after_another_kind_of_thing()
    {
        Show(13012, improve: 4);
        HasButtons((Improve, 0), (Upgrade, 1), (Refine, 2), (Lower, 3));
        // Three buttons follow four and one follows three, so a button left over from the thing
        // before would be noticed.
        Show(2603, wornAt: 7);
        HasButtons((Gear, 0), (Food, 1), (Merge, 2));
        Show(13001);
        HasButtons((Improve, 0));
        Show(1016, wornAt: 0);
        // Without jewels Gear is missing, but Merge stays at place 1 and does not move up.
        HasButtons(UICharacterPanel.CanSetJewels ? [(Gear, 0), (Merge, 1)] : [(Merge, 1)]);
        Show(23);
        HasButtons();
        Show(2003);
        HasButtons((100416, 0));
    }

    [Fact]
    public void What_another_screen_has_to_end_can_be_begun_as_soon_as_there_is_one()
    {
        const int use = 100416, cutFiner = 10495;
        (int Item, int Begins, int Button)[] things =
        [
            (1601, BCMsgID.UI_USE_RECIPE_ITEM, use), (1531, BCMsgID.UI_USE_SIEGE_RECIPE_ITEM, use),
                (1703, BCMsgID.UI_USE_LETTER_MIX_RECIPE_ITEM, use),
            (40104, BCMsgID.UI_USE_JEWEL_LEVELUP, cutFiner), (1116, BCMsgID.UI_USE_LOOKCHANGE_ITEM, use), (1117, BCMsgID.UI_USE_RENAME_ITEM, use),
        ];
        // Listeners stay once they are added, but each thing waits for a message of its own. So
        // its button is missing the first time and there the second.
        foreach (var (item, begins, button) in things)
        {
            Show(item);
            HasButtons();
            // These two messages carry no argument, the others carry a number.
            if (item is 1116 or 1117) BroadCastMessenger.AddListener(begins, static () => { });
            else BroadCastMessenger<int>.AddListener(begins, static _ => { });
            Show(item);
            HasButtons((button, 0));
        }
    }

    [Fact]
    public void An_animal_stays_hungry_when_an_event_for_improvements_begins()
    {
        Show(2603, wornAt: 7);
        // The message arrives while the panel is open on a worn animal; what it does for
        // improvements must not hide the hunger.
        BroadCastMessenger.Broadcast(BCMsgID.SUPER_IMPROVE_EVENT);
        Assert.True(details.hungryInfoObj!.IsActive);
    }

    [Fact]
    public void What_is_closed_for_now_keeps_its_place()
    {
        // Clearing the table closes what depends on it, and one row is opened again. Improve stays
        // without a row, and Lower keeps place 3 although 1 and 2 are empty.
        S03_DATA_OBJECT.Instance.mCONTENTS_ACTIVE_INFO.Clear();
        S03_DATA_OBJECT.Instance.mCONTENTS_ACTIVE_INFO.Add(1001, static (ref row) => row.mActive = true);        // only lowering
        Show(13012, improve: 4);
        HasButtons((Improve, 0), (Lower, 3));
    }

    [Fact]
    public void Sections_say_what_the_thing_does()
    {
        foreach (var (show, titles) in new (Action, int[])[]
        {
            (() => Show(13012, sockets: [40107]), [100122, 10393]),          // abilities, jewels
            (() => Show(23), [100297, 100300]),                              // effect, description
            (() => Show(2603, wornAt: 7, sockets: [3506, 3611]), [100122, 11369, 100300]),           // abilities, gear, description
            (() => Show(40104), [100122, 100300]),
            (() => Show(4018, sockets: [4, 9]), [100122, 100300]),
            (() => Show(4018), [100300]),                                    // a hat without options
        })
        {
            show();
            // Compared in order, so the sections also have to stand in the right sequence. The
            // last hat follows the same one with options, whose abilities must be gone.
            Assert.Equal(titles.Select(VynStringTable.Get), Titles);
        }
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void The_only_option_of_a_hat_is_read_from_the_socket_that_holds_it()
    {
        // Socket 0 is empty and the option is in socket 1, where 9 is shown as "10". Stopping at
        // the first socket would find nothing.
        Show(4018, sockets: [0, 9]);
        Assert.Equal("10", details.ItemDataListRoot!.GetBelow<ItemInfoSlot>()!.InfoSlotValueLabel[0]!.Text);
    }

    [Fact]
    public void The_second_weapon_is_read_from_its_own_place_and_a_bag_has_a_twelfth_slot_too()
    {
        (Own.mWeaponInfo.mIndex, Own.mWeaponInfo.mImprove, Own.mInventoryInfo[12].mIndex) = (13003, 7, 23);
        // The kind 0 makes 12 a worn place, which is read from mWeaponInfo; its improvement of 7
        // is shown as 21.
        details.SetActivate(true, 0, 12, -1, null, false);
        Assert.Equal((NameOf(13003), "21"), (details.ItemNameLabel!.Text, details.ItemEnchantLvValueLabel!.Text));
        // The kind is now 1, so the same number 12 means the bag, where thing 23 lies.
        details.SetActivate(true, 1, 12, 12, null, false);
        Assert.Equal(NameOf(23), details.ItemNameLabel!.Text);
    }

    [Fact]
    public void Things_of_shops_markets_and_animals_have_no_buttons_but_their_own()
    {
        // Opens the panel with buttons first, so that the shop's offer has something to clear
        // away.
        Show(13012);
        details.SetShopItemData(true, 11003, null, 0, 9, -1, null);
        Reads(11003, 100122);
        var offer = TestGame.New<ITEM_FACTOR>();
        (offer.mIndex, offer.mImprove, offer.mExperience) = (3506, 9, 0);
        details.SetItemData_Market(true, offer, null);
        Reads(3506, 100122, 100300);
        Assert.Equal("5", details.ItemEnchantLvValueLabel!.Text);            // which its number tells, not its record
        Show(3506);
        details.SetActivateForAnimalEquip(true, UISoulAnimalEquipPanel.TYPE_INVENTORY, 3506, 5, null, Slot);
        Reads(3506, 100122, 100300);
        details.SetSiegeCostumeInfo(true, 1544, null);
        Assert.Equal(("0", "0/24"), (details.ItemEnchantLvValueLabel.Text, details.ItemJaeryunLvValueLabel!.Text));
        Reads(1544, 100122, 100300);

        // Checks the name and the sections, and for each caller also that no button is visible.
        void Reads(int item, params int[] titles)
        {
            game.Step();
            Assert.Equal((NameOf(item), 0), (details.ItemNameLabel!.Text, Buttons.Count()));
            Assert.Equal(titles.Select(VynStringTable.Get), Titles);
        }
    }

    /// <summary>
    /// Read from top to bottom in the order of the children; rows that are switched off are passed
    /// over.
    /// </summary>
    IEnumerable<string> Titles =>
        details.ItemDataListRoot!.Children.Where(static row => row.IsActive).Select(static row => row.Get<ItemInfoSlot>()!.InfoSlotName!.Text);

    [Fact]
    public void Even_the_longest_names_are_not_smaller_than_what_stands_below_them()
    {
        const int russian = 30;
        var options = new OptionData();
        options.OptionSetting.Language = russian;
        // The language has to be saved before the data is loaded again, because the names are read
        // in that language.
        options.SaveOptionSettingData();
        S05_PATCH_LOGIC.LoadData();
        foreach (var item in Enumerable.Range(1, 12_000).Where(S03_DATA_OBJECT.Instance.mITEM_INFO.Has))
        {
            details.ItemNameLabel!.Text = NameOf(item);
            // Lines.FontSize is the size after a long name was made to fit, and the grade below
            // sets the limit. The message names the thing that fails.
            Assert.True(details.ItemNameLabel.Lines.FontSize >= details.ItemGradeInfo!.FontSize, NameOf(item));
        }
    }

    [Fact]
    public void Only_the_search_that_was_made_for_it_leads_to_a_new_name()
    {
        var renames = 0;
        // This listener does two things: it counts, and by being there it makes the button for
        // 1117 appear.
        BroadCastMessenger.AddListener(BCMsgID.UI_USE_RENAME_ITEM, () => renames++);
        Own.mAvatarName = "Baram";
        Show(1117);
        // A result that nobody asked for from here must not count as an answer.
        BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_MARKET_SEARCHRESULT);
        Assert.Equal(0, renames);
        game.Press(100416);                                                  // without a server nothing is asked
        BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_MARKET_SEARCHRESULT);
        Assert.Equal((0, true), (renames, details.Object.IsActive));
    }
}
