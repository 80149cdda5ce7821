/*
 * Times one pass over seventeen stat calculations for a single character and prints time,
 * allocated bytes and the sum of the results. Dress first adds item rows to the tables through
 * AddItem and puts the gear on UtilitySetting.CurrentAvatar. The measured pass then reads that
 * same avatar and those same tables, so Dress has to run before it and nothing is handed over but
 * this shared state.
 */
using Vantor.Game;

namespace Vantor.Bench;

/// <summary>What it costs to work out all stats of one character in full gear, as its page does each time it is shown.</summary>
public sealed class RulesBenchmark : Benchmark
{
    const int FirstPiece = 501, Jewel = 700;

    public override void Run()
    {
        using var runtime = StartRuntime();
        var tables = S03_DATA_OBJECT.Instance;
        Dress(tables);
        // Lives outside the lambda so that the total of a pass can be printed at the end; with the
        // same gear and rules, a different total shows that a result has changed.
        var sum = 0;
        var (microseconds, bytes) = Measure(() =>
        {
            // Both references are taken inside the lambda because C# lets no lambda capture a ref
            // local.
            ref var hero = ref UtilitySetting.CurrentAvatar;
            ref var seen = ref S01_GLOBAL_OBJECT.Instance.mG_OBJECT_FOR_AVATAR;
            sum = tables.GET_LIFE_WITH_MY_CHARACTER(ref hero, ref seen) + tables.GET_MANA_WITH_MY_CHARACTER(ref hero, ref seen)
                + tables.GET_ATTACK_POWER_WITH_MY_CHARACTER(ref hero, ref seen) + tables.GET_DEFENSE_POWER_WITH_MY_CHARACTER(ref hero, ref seen)
                + tables.GET_ATTACK_SUCCESS_WITH_MY_CHARACTER(ref hero, ref seen) + tables.GET_ATTACK_BLOCK_WITH_MY_CHARACTER(ref hero, ref seen)
                + tables.GET_ELEMENT_ATTACK_POWER_WITH_MY_CHARACTER(ref hero, ref seen)
                + tables.GET_ELEMENT_DEFENSE_POWER_WITH_MY_CHARACTER(ref hero, ref seen)
                + tables.GET_CRITICAL_WITH_MY_CHARACTER(ref hero, ref seen)
                + tables.GET_ATTACK_POWER_WITH_MY_CHARACTER_NoneBuf(ref hero, ref seen)
                + tables.GET_DEFENSE_POWER_WITH_MY_CHARACTER_NoneBuf(ref hero, ref seen)
                + tables.GET_ATTACK_SUCCESS_WITH_MY_CHARACTER_NoneBuf(ref hero, ref seen)
                + tables.GET_ATTACK_BLOCK_WITH_MY_CHARACTER_NoneBuf(ref hero, ref seen)
                + tables.GET_ELEMENT_ATTACK_POWER_WITH_MY_CHARACTER_NoneBuf(ref hero, ref seen)
                + tables.GET_ELEMENT_DEFENSE_POWER_WITH_MY_CHARACTER_NoneBuf(ref hero, ref seen)
                + tables.GET_CRITICAL_WITH_MY_CHARACTER_NoneBuf(ref hero, ref seen)
                + tables.GET_CHARACTER_FIGHTING_POWER(ref hero, ref seen);
        }, runs: 1000);
        Print("all stats of a character in full gear", microseconds, "µs");
        Print("bytes that they allocate", bytes, "B");
        Print("their sum", sum, "");
    }

    /// <summary>Dresses a character in a set of the third step, with a jewel in each socket, and pet, soul animal, costume and cap.</summary>
    static void Dress(S03_DATA_OBJECT tables)
    {
        // By reference, so that what is written here lands in the shared avatar that Run measures
        // and not in a copy.
        ref var hero = ref UtilitySetting.CurrentAvatar;
        hero.mLevel = 150;
        for (var slot = 0; slot < hero.mEquipInfo.Length; slot++)
        {
            // Each slot gets a row of its own, 501 for slot 0, 502 for slot 1 and so on, and the
            // piece refers to it by the same index.
            AddItem(tables, FirstPiece + slot, kind: 9);
            hero.mEquipInfo[slot] = new() { mIndex = FirstPiece + slot, mImprove = 30, mMelt = 7, mSocketInfo = [Jewel, Jewel, Jewel, Jewel, Jewel] };
        }
        AddItem(tables, Jewel, kind: 32);
        AddItem(tables, 2601, kind: 27);
        AddItem(tables, 3511, kind: 40);
        AddItem(tables, 3611, kind: 41);
        AddItem(tables, 3711, kind: 42);
        (hero.mEquipInfo[0].mIndex, hero.mEquipInfo[0].mExperience) = (1016, 160_000_000);
        // This slot is replaced whole, so nothing of what the loop gave it stays, while slots 0, 9
        // and 10 change only in the fields named and keep, for instance, their mImprove of 30.
        // These lines must therefore follow the loop, and they need at least eleven slots.
        hero.mEquipInfo[7] = new() { mIndex = 2601, mImprove = 2, mExperience = 50_000_000, mImproveSafeDate = 1,
            mSocketInfo = [3511, 3611, 3711, 0, 0] };
        (hero.mEquipInfo[9].mIndex, hero.mEquipInfo[9].mExperience) = (6190, 123456780);
        (hero.mEquipInfo[10].mIndex, hero.mEquipInfo[10].mSocketInfo) = (4020, [1, 5, 0, 0, 0]);
    }

    static void AddItem(S03_DATA_OBJECT tables, int index, int kind)
    {
        var row = new ITEM_DATA();
        // Comes before the values below, so that it cannot overwrite them.
        row.Initialize();
        (row.mTypeInfo, row.mStep, row.mAttackPower, row.mDefensePower, row.mStamina) = ([4, kind], 3, 300, 200, 100);
        tables.mITEM_INFO.Add(index, row);
    }
}
