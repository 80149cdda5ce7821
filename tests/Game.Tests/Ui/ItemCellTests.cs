/*
 * Checks the numbers, marks and pictures that an inventory cell shows for a thing, and how much
 * memory it takes to fill one. The constructor loads the item data and the atlas, sets up the
 * avatar and makes one cell from its prefab. Show writes a thing into the avatar's bag and hands
 * it to that cell. Within a test the cell is used again and again, so each case also shows that
 * nothing is left of the one before.
 */
namespace Vantor.Game.Tests;

/// <summary>What a cell tells at a glance.</summary>
public sealed class ItemCellTests : IDisposable
{
    readonly TestGame game = new();
    readonly UIInvenItem cell;

    public ItemCellTests()
    {
        S05_PATCH_LOGIC.LoadData();
        S10_LOADING_LOGIC.setItemAtlas();
        // Own is a ref to UtilitySetting.CurrentAvatar, so this replaces the shared record. Level
        // 60 and tribe 1, set right after it, are what the marks are judged by.
        Own = TestGame.New<G_AVATAR_INFO>();
        (Own.mLevel, Own.mTribe[0], Own.mInventoryInfoSize) = (60, 1, 300);
        cell = AssetLoad.CreateUIPrefabLoad("InvenItem_new")!.Get<UIInvenItem>()!;
        game.Step();
    }

    public void Dispose() => game.Dispose();

    static ref G_AVATAR_INFO Own => ref UtilitySetting.CurrentAvatar;

    /// <summary>
    /// The amount is 3 for each thing, so a cell that writes it where it does not belong is caught:
    /// 23 shows "3", while 13001 shows only its level.
    /// </summary>
    static ITEM_FACTOR New(int item, int improve = 0, int experience = 0, int socket = 0)
    {
        var made = TestGame.New<ITEM_FACTOR>();
        (made.mIndex, made.mDuplication, made.mImprove, made.mExperience, made.mSocketInfo[0]) = (item, 3, improve, experience, socket);
        return made;
    }

    void Show(in ITEM_FACTOR item, int type = 0)
    {
        // SetItemData receives no improvement and no sockets. The cell finds them through place 4,
        // so the record has to be there first.
        Own.mInventoryInfo[4] = item;
        cell.SetItemData(0, type, item.mIndex, 4, item.mDuplication, S03_DATA_OBJECT.Instance.GetItemAtlas(item.mIndex), false, false, false, null);
    }

    /// <summary>The texts on the cell: improvement, level, amount.</summary>
    string Texts => string.Join(' ', new[] { cell.EnhanceLabel, cell.NeedLevelLabel, cell.AmountLabel }
        .Where(static label => label!.Object.IsActive).Select(static label => label!.Text));

    [Fact]
    public void Each_kind_of_thing_has_its_numbers()
    {
        // Each step of improvement counts for three: 5 is shown as "+15".
        foreach (var (item, texts) in new[]
        {
            (New(13001), Level(1)),
            (New(13003, improve: 5), $"+15 {Level(18)}"),
            (New(13009), Level(98)),
            (New(13010), "1 Adept"),                                         // levels count anew
            (New(23), "3"),
            (New(3506), "+5 3"),                                             // an animal's gear has it in its number
            (New(1002, experience: 0), "0%"),
            (New(2611), ""),                                                 // it no longer grows
        })
        {
            Show(item);
            // The item number stands on both sides only so that a failure names the thing.
            Assert.Equal((item.mIndex, texts), (item.mIndex, Texts));
        }

        static string Level(int level) => VynStringTable.Get(10422, level);
    }

    [Fact]
    public void Marks_tell_what_the_character_cannot_use_and_what_cannot_be_traded()
    {
        const int market = UIInvenItem.GRID_TYPE_MARKET;
        // The same thing comes with and without what matters: 2603 with a filled socket is marked
        // in the market but not in the bag.
        foreach (var (item, type, isMarked) in new[]
        {
            (New(13003), 0, false), (New(13010), 0, true), (New(16003), 0, true),                    // too high a level, another tribe
            (New(2603), market, false), (New(2603, socket: 3506), market, true), (New(2603, socket: 3506), 0, false),
            (New(1016, socket: 2085), market, true), (New(1016), market, false),
        })
        {
            Show(item, type);
            Assert.Equal((item.mIndex, type, isMarked), (item.mIndex, type, cell.IsEquipAble!.Object.IsActive));
        }
    }

    [Fact]
    public void An_empty_cell_shows_nothing_of_the_last_thing_and_takes_no_touch()
    {
        // The cell is filled with as much as possible first; without that, the checks for
        // emptiness would hold for a cell that never showed anything.
        Show(New(13012, improve: 9, socket: 40107));
        Assert.True(cell.jewelGrid!.IsActive);
        cell.SetItemData(1, 0, -1, -1, -1, null, false, false, false, null);
        Assert.Equal("", Texts);
        Assert.All(new SceneObject[] { cell.jewelGrid, cell.Icon!.Object, cell.GradeSpr!.Object, cell.ShopIcon!.Object,
            cell.IsEquipAble!.Object, cell.LockIcon!.Object },
            static part => Assert.False(part.IsActive));
        // Nothing is compared here: the touch passes if it does not throw.
        cell.OnSelectItem();
    }

    [Fact]
    public void Three_hundred_cells_scroll_past_for_the_price_of_their_names()
    {
        const int cells = 300, bytesOfNames = 400;
        var things = new[] { New(13012, improve: 9, socket: 40107), New(23), New(9109), New(40104), New(6181, experience: 11120011) };
        // Each thing is shown once before the count begins, so that what is made only the first
        // time is not charged to the cells.
        foreach (var thing in things) Show(thing);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < cells; i++) Show(things[i % things.Length]);
        // An average over 300 cells: together they must stay below 120,000 bytes.
        var each = (GC.GetAllocatedBytesForCurrentThread() - before) / cells;
        Assert.True(each < bytesOfNames, $"a cell costs {each} bytes");
    }
}
