/*
 * Checks how step, improvement, grade and part of worn pieces decide set state, dragon count,
 * aura, weapon glow and upgrade price. The tests put invented rows into the item table with Add,
 * refer to them by index from the worn slots or from a loose ITEM_FACTOR, and then ask the static
 * methods of UtilitySetting. The table and the worn gear are global, while xUnit builds a new
 * instance, and with it a new TestHost, for every case.
 */
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

public sealed class SinItemTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    static void Add(int item, int step, int grade = 4, int part = 2, int level = 140) =>
        Data.mITEM_INFO.Add(item, (ref row) => (row.mTypeInfo, row.mStep, row.mEquipInfo, row.mLevel) = ([grade, 9], step, [1, part], level));

    // The last piece differs from the five others.
    [Theory]
    [InlineData(3, 30, 3, 30, 4, 2, true, "A_03_01_02")]
    [InlineData(3, 30, 3, 29, 3, 1, true, "A_03_01_01")]
    [InlineData(3, 30, 3, 9, 0, 0, false)]
    [InlineData(4, 25, 4, 25, 4, 2, false, "A_03_01_02")]
    [InlineData(4, 25, 4, 24, 3, 1, false, "A_03_01_01")]
    [InlineData(6, 50, 6, 50, 6, 0, true, "A_01")]
    [InlineData(6, 50, 5, 50, 0, 0, true)]                     // the fifth step breaks sets
    [InlineData(8, 50, 9, 70, 8, 2, true, "A_03_01_02")]
    [InlineData(1, 50, 1, 49, 0, 0, false)]
    public void A_set_is_as_good_as_its_least_piece(int step, int improve, int lastStep, int lastImprove, int state, int dragons,
        bool isSuper, string? aura = null)
    {
        Add(10, step);
        Add(11, lastStep);
        ref var seen = ref S01_GLOBAL_OBJECT.Instance.mG_OBJECT_FOR_AVATAR;
        // Five slots share item 10 and slot 8 alone holds item 11, so a lower result can only come
        // from that sixth piece: 29 instead of 30 there turns state 4 with two dragons into 3 with
        // one.
        foreach (var slot in new[] { 2, 3, 4, 5, 6 }) (seen.mEquipInfo[slot].mIndex, seen.mEquipInfo[slot].mImprove) = (10, improve);
        (seen.mEquipInfo[8].mIndex, seen.mEquipInfo[8].mImprove) = (11, lastImprove);
        Assert.Equal((state, dragons, isSuper),
            (UtilitySetting.Get_SinSetState(ref seen.mEquipInfo), UtilitySetting.GetDragonCount(ref seen),
                UtilitySetting.IsActiveSuperPower(ref seen.mEquipInfo)));

        // Riding loads no aura, whatever the set. This call comes first, while no complaint is
        // recorded, so that a later one must stem from the call on foot.
        UtilitySetting.LoadSuperPowerBodyEffect(ref seen.mEquipInfo, tribe: 2, isRiding: true);
        Assert.Empty(host.Complaints);
        UtilitySetting.LoadSuperPowerBodyEffect(ref seen.mEquipInfo, tribe: 2, isRiding: false);
        if (aura is null) Assert.Empty(host.Complaints);
        else Assert.EndsWith("PC_hi_Buff_" + aura, Assert.Single(host.Complaints));        // there are no assets here
    }

    [Theory]
    [InlineData(1, "-1 -1 1 1 2 2 4")]
    [InlineData(3, "6 7 7 7 9 9 9")]
    [InlineData(4, "10 11 11 11 13 13 13")]
    public void Weapons_glow_in_bands(int step, string bands)
    {
        Add(10, step);
        Assert.Equal(bands, string.Join(' ',
            new[] { 7, 9, 10, 14, 29, 39, 40 }.Select(improve => UtilitySetting.GetImproveEffectIndex(improve, 10, isSet: false))));
        // A full set raises the glow at 40 only for step 1, from 4 to 5; steps 3 and 4 stay at 9
        // and 13.
        Assert.Equal(step == 1 ? 5 : step == 3 ? 9 : 13, UtilitySetting.GetImproveEffectIndex(40, 10, isSet: true));
    }

    [Theory]
    [InlineData(10, 3, 2, 4, 0, 1, true)]
    [InlineData(10, 2, 2, 4, 40, 2, true)]
    [InlineData(10, 2, 2, 4, 39, 2, false)]
    [InlineData(10, 2, 2, 3, 40, 2, false)]
    [InlineData(10, 2, 3, 4, 40, 2, true)]
    [InlineData(10, 1, 3, 4, 39, 1, false)]
    [InlineData(10, 3, 3, 4, 40, 1, false)]
    [InlineData(10, 1, 8, 4, 40, 2, false)]
    [InlineData(4017, 1, 11, 4, 40, 1, false)]
    [InlineData(2081, 1, 1, 1, 0, 2, false)]
    [InlineData(2078, 1, 1, 1, 0, 1, false)]
    public void Upgrades_have_their_price_and_their_conditions(int index, int step, int part, int grade, int improve,
        int dragonBalls, bool isPossible)
    {
        // Add takes grade before part, the test's parameters come the other way round.
        Add(index, step, grade, part);
        var item = new ITEM_FACTOR { mIndex = index, mImprove = improve };
        // The price is told even when the upgrade is refused: step 2 of part 2 costs 2 at
        // improvement 39 and at 40, but only 40 may be upgraded.
        Assert.Equal((dragonBalls, isPossible), (UtilitySetting.Get_RequireDragonBall(item), UtilitySetting.Check_CanSinUpgradeItem(ref item)));
    }
}
