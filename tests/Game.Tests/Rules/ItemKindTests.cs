/*
 * Checks what follows from an item's kind: whether it is worn, stacked or a jewel, which jewels
 * its sockets take, and whether it may serve as material. Be writes a table row for item 7, which
 * the test then asks about, so it has to run before the question. The last two tests do without it
 * and check level texts and the speed a cap gives.
 */
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

public sealed class ItemKindTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// mTypeInfo holds grade and then kind, mEquipInfo has the part in its second place; both
    /// orders matter to the methods under test.
    /// </summary>
    static void Be(int kind, int part = 0, int grade = 1) =>
        Data.mITEM_INFO.Add(7, (ref row) => (row.mTypeInfo, row.mEquipInfo) = ([grade, kind], [3, part]));

    [Theory]
    [InlineData(22, true, false, false)]
    [InlineData(27, true, false, false)]
    [InlineData(30, false, true, false)]
    [InlineData(32, false, true, true)]
    [InlineData(42, false, true, false)]
    [InlineData(44, true, false, false)]
    [InlineData(45, false, false, false)]
    [InlineData(46, false, true, true)]
    public void Kinds_are_worn_stacked_or_set_into_sockets(int kind, bool isWorn, bool isStacked, bool isJewel)
    {
        Be(kind);
        Assert.Equal((isWorn, isStacked, isJewel), (Data.CHECK_EQUIP_ITEM_INDEX(7), UtilitySetting.isDuplication(7), UtilitySetting.Check_Jewel(7)));
    }

    /// <summary>
    /// Colours map to kinds in two runs: 1, 6 and 8 give 32, 37 and 39, which is 31 more, while 10
    /// and 11 give 45 and 46, which is 35 more. A part without sockets has -1 for both.
    /// </summary>
    [Theory]
    [InlineData(9, "1 11", "32 46")]
    [InlineData(10, "10 10", "45 45")]
    [InlineData(6, "6 8", "37 39")]
    [InlineData(8, "-1 -1", "-1 -1")]
    public void Sockets_take_jewels_of_their_colours(int part, string colors, string kinds)
    {
        Be(kind: 13, part);
        Assert.Equal((colors, kinds),
            (string.Join(' ', UtilitySetting.GET_REQUIRE_JEWEL_COLOR(7)), string.Join(' ', UtilitySetting.GET_REQUIRE_JEWEL_TYPE(7))));
    }

    /// <summary>
    /// Ordinary equipment must have grade 1 and no improvement. A soul animal may have an
    /// improvement of 1, a pet is judged by experience alone whatever its improvement, and a
    /// costume is refused.
    /// </summary>
    [Theory]
    [InlineData(13, 1, 0, 0, true)]
    [InlineData(13, 1, 1, 0, false)]
    [InlineData(13, 4, 0, 0, false)]
    [InlineData(29, 1, 0, 0, false)]                          // a costume
    [InlineData(27, 1, 1, 0, true)]                           // a soul animal begins at grade 1
    [InlineData(27, 1, 2, 0, false)]
    [InlineData(22, 1, 5, 0, true)]                           // a pet counts by its experience
    [InlineData(22, 1, 0, 1, false)]
    public void Only_what_is_fresh_is_material_for_its_like(int kind, int grade, int improve, int experience, bool isMaterial)
    {
        Be(kind, grade: grade);
        Assert.Equal(isMaterial, UtilitySetting.IsSelectAvailableEqualItem(new() { mIndex = 7, mImprove = improve, mExperience = experience }));
    }

    /// <summary>
    /// Each rank starts again at 1 after 112, 145 and 157: level 145 is 145 - 112 = 33 of the
    /// second rank, and 158 is the first of the fourth.
    /// </summary>
    [Theory]
    [InlineData(112, "112a")]
    [InlineData(145, "33b")]
    [InlineData(157, "12c")]
    [InlineData(158, "1d")]
    public void Levels_count_anew_in_each_rank(int level, string text)
    {
        foreach (var (id, name) in new[] { (100198, "a"), (100404, "b"), (100405, "c"), (100406, "d") }) VynStringTable.Set(id, name);
        Assert.Equal(text, UtilitySetting.GET_LEVEL_STRING(level));
    }

    [Fact]
    public void A_cap_can_make_its_wearer_faster()
    {
        ref var cap = ref UtilitySetting.CurrentAvatar.mEquipInfo[10];
        (cap.mIndex, cap.mSocketInfo[1]) = (4020, 9);
        Assert.Equal(0.1f, Data.GetEquipMoveSpeed(ref UtilitySetting.CurrentAvatar));
        // Only the cap changes and the socket keeps its value, so the speed must depend on both
        // together and not on the socket alone.
        cap.mIndex = 4027;
        Assert.Equal(0, Data.GetEquipMoveSpeed(ref UtilitySetting.CurrentAvatar));
    }
}
