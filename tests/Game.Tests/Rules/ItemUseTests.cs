/*
 * Checks the rules for using, counting, melting and describing items, and the names of the effects
 * on improved weapons. Tests that need an item put it into row 7 of the item table through Be, and
 * tests that need a character change UtilitySetting.CurrentAvatar by reference. The static
 * questions of UtilitySetting then read both. That state outlives a single call, so each test sets
 * the fields it relies on before it asks.
 */
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

public sealed class ItemUseTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The arguments are spread over two arrays: grade and kind go into mTypeInfo, tribe and part
    /// into mEquipInfo.
    /// </summary>
    static void Be(int kind, int part = 0, int grade = 1, int tribe = 1, int level = 1) =>
        Data.mITEM_INFO.Add(7, (ref row) => (row.mTypeInfo, row.mEquipInfo, row.mLevel) = ([grade, kind], [tribe, part], level));

    /// <summary>
    /// Item tribes are numbered one above the avatar's, so an avatar of tribe 2 wears items marked
    /// 3 and is refused those marked 2. Mark 5 opens once mTribe[1] is 1. Level 50 is still enough
    /// for an item of level 50.
    /// </summary>
    [Theory]
    [InlineData(11, 11, 3, 40, 0, false)]
    [InlineData(11, 11, 2, 40, 0, true)]                              // another tribe's
    [InlineData(11, 11, 5, 40, 0, true)]
    [InlineData(11, 11, 5, 40, 1, false)]                             // a vagabond's
    [InlineData(11, 11, 1, 51, 0, true)]
    [InlineData(5, 1, 3, 99, 0, false)]                               // books ask for no level
    [InlineData(31, 1, 2, 1, 0, true)]
    [InlineData(2, 1, 2, 99, 0, false)]                               // what is no equipment is for all
    [InlineData(40, 8, 2, 50, 0, false)]                              // an animal's gear asks for the level only
    [InlineData(40, 8, 2, 51, 0, true)]
    public void Items_are_for_levels_and_tribes(int kind, int part, int tribe, int level, int vagabond, bool isRefused)
    {
        ref var avatar = ref UtilitySetting.CurrentAvatar;
        (avatar.mLevel, avatar.mTribe[0], avatar.mTribe[1]) = (50, 2, vagabond);
        Be(kind, part, tribe: tribe, level: level);
        // IsAvailableItem answers true when the item is refused, so a caller has to read it that
        // way round.
        Assert.Equal(isRefused, UtilitySetting.IsAvailableItem(7));
    }

    [Fact]
    public void An_emptied_slot_keeps_its_sockets()
    {
        ref var avatar = ref UtilitySetting.CurrentAvatar;
        avatar.mInventoryInfoSize = 4;
        // The slot is a reference into the avatar's own array, so the assertions below see what
        // ForceToEmptyItem changes. Index 4 is counted as occupied although mInventoryInfoSize is
        // also 4.
        ref var slot = ref avatar.mInventoryInfo[4];
        (slot.mIndex, slot.mDuplication, slot.mSocketInfo[0]) = (7, 3, 9);
        Assert.Equal((false, true, 1), (UtilitySetting.IsContainInventoryInfo(7, 0), UtilitySetting.IsContainInventoryInfo(7, 4),
            UtilitySetting.GetOccupiedInventorySize()));
        UtilitySetting.ForceToEmptyItem(4);
        Assert.Equal((0, 0, 9, 0), (slot.mIndex, slot.mDuplication, slot.mSocketInfo[0], UtilitySetting.GetOccupiedInventorySize()));
        // An index far beyond the inventory gives false instead of an exception.
        Assert.False(UtilitySetting.IsContainInventoryInfo(7, 100_000));
    }

    /// <summary>
    /// A counter at 99 leaves room for one more elixir and a counter at 100 leaves none. For
    /// GetStatPotion, 518 reads the life counter and 516 the wisdom counter.
    /// </summary>
    [Fact]
    public void Elixirs_work_a_hundred_times()
    {
        ref var avatar = ref UtilitySetting.CurrentAvatar;
        (avatar.mLifePotion, avatar.mWisdomPotion) = (99, 100);
        Assert.Equal((true, false, false),
            (UtilitySetting.IsPossibleToUseStatPotion(506), UtilitySetting.IsPossibleToUseStatPotion(512),
                UtilitySetting.IsPossibleToUseStatPotion(514)));
        Assert.Equal((99, 100), (UtilitySetting.GetStatPotion(518), UtilitySetting.GetStatPotion(516)));
    }

    /// <summary>
    /// The two answers are separate and neither can be derived from the other. At level 113 a melt
    /// of 9 is cut to 6, at 143 a melt of 18 is kept but goes no further, and at 145 a melt of 24
    /// gives 0. At level 150 melting may go on while the kept value is 0.
    /// </summary>
    [Theory]
    [InlineData(113, 9, false, 6)]
    [InlineData(120, 0, false, 0)]
    [InlineData(131, 11, true, 11)]
    [InlineData(143, 18, false, 18)]
    [InlineData(145, 23, true, 23)]
    [InlineData(145, 24, false, 0)]
    [InlineData(150, 5, true, 0)]
    public void Melting_ends_by_level(int level, int melt, bool goesOn, int kept)
    {
        Be(kind: 13, level: level);
        Assert.Equal((goesOn, kept), (UtilitySetting.IsPossibleMelt(7, melt), UtilitySetting.Get_MeltLimit(7, melt)));
    }

    /// <summary>
    /// The number in the glow's name grows by six for every two improvements from 27 to 39: 29 and
    /// 30 both give 3 × 28 = 084, and 31 gives 3 × 30 = 090. It stays at 120 for both 40 and 51,
    /// while the haze loses its material name at 51.
    /// </summary>
    [Theory]
    [InlineData(9, null, null)]
    [InlineData(10, "Mat_weapon_Blue_1_030", "Mat_weapon_Blue_2_000")]
    [InlineData(28, "Mat_weapon_Blue_1_078", "Mat_weapon_Blue_2_000")]
    [InlineData(29, "Mat_weapon_Purple_1_084", "Mat_weapon_Purple_2_000")]
    [InlineData(30, "Mat_weapon_Purple_1_084", "Mat_weapon_Purple_2_000")]
    [InlineData(31, "Mat_weapon_Purple_1_090", "Mat_weapon_Purple_2_000")]
    [InlineData(39, "Mat_weapon_Purple_1_114", "Mat_weapon_Purple_2_000")]
    [InlineData(40, "Mat_weapon_Red_1_120", "Mat_weapon_Red_2_000")]
    [InlineData(51, "Mat_weapon_Red_1_120", "_000")]
    public void Improved_weapons_glow(int improve, string? glow, string? haze) =>
        Assert.Equal((glow, haze), (UtilitySetting.GlowName(improve), UtilitySetting.HazeName(improve)));

    [Fact]
    public void Finds_are_told_by_part_and_colour()
    {
        // The words "the " and "lute" do not belong in the first expected text, so a wrong choice
        // of article or noun would show.
        foreach (var (id, text) in new[] { (10085, "{0} x{1}"), (10060, "{0}{1}{2}"), (10061, "a "), (10081, "ring"), (10079, "the "),
            (10072, "lute") }) VynStringTable.Set(id, text);
        Be(kind: 11, part: 11, grade: 3);
        Assert.Equal("a [EEC30CFF]ring", UtilitySetting.GetItemMsg(7, 5));
        Assert.EndsWith(" x0", UtilitySetting.GetItemMsg(7, 0));
    }
}
