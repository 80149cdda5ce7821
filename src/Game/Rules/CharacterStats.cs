using static Vantor.Game.EquipSlot;
using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>
/// What a character has of each stat, as the screens show it. Sums are kept in single precision and in a fixed order: another
/// one gives other last digits.
/// </summary>
readonly ref partial struct CharacterStats
{
    readonly S03_DATA_OBJECT tables;
    readonly ref G_AVATAR_INFO info;
    readonly ref G_OBJECT_FOR_AVATAR seen;       // the same character as the zone shows it, with its buffs

    public CharacterStats(S03_DATA_OBJECT tables, ref G_AVATAR_INFO info, ref G_OBJECT_FOR_AVATAR seen)
    {
        this.tables = tables;
        this.info = ref info;
        this.seen = ref seen;
    }

    /// <summary>The ways in which an item's improvements count for a stat. Only the third step has set bonuses.</summary>
    enum Gain { None, ImprovedThirdStep, ThirdStep, All, AllWithoutSet }

    ref ITEM_FACTOR Pet => ref info.mEquipInfo[EquipSlot.Pet];

    ref ITEM_FACTOR Animal => ref info.mEquipInfo[EquipSlot.Animal];

    ref ITEM_FACTOR Costume => ref info.mEquipInfo[EquipSlot.Costume];

    /// <summary>The factor of a full set of sin items.</summary>
    float SetFactor => tables.GetSinItemSetState(ref info) switch { 1 => 1.05f, 2 => 1.07f, 3 => 1.09f, 4 => 1.11f, _ => 1 };

    /// <summary>The character's own points of an attribute and those of its items.</summary>
    int Attribute(E_STAT_TYPE attribute)
    {
        var sum = attribute switch
        {
            E_STAT_TYPE.E1_Stat_Helth => info.mVitality,
            E_STAT_TYPE.E2_Stat_Ki => info.mKi,
            E_STAT_TYPE.E3_Stat_Power => info.mStrength,
            _ => info.mWisdom,
        };
        foreach (ref readonly var item in info.mEquipInfo.AsSpan())
            if (Counts(item)) sum += tables.mITEM_INFO[item.mIndex].Get(attribute);
        return sum;
    }

    /// <summary>Whether the character is strong enough for an item to count: from one level below its own.</summary>
    bool Counts(in ITEM_FACTOR item) => info.mLevel >= tables.GET_LEVEL_WITH_ITEM_DATA(item.mIndex) - 1;

    /// <summary>Adds what each item gives of a stat, and what it gained.</summary>
    /// <param name="isCloakPlain">The cloak's set bonus of element defence is left out.</param>
    float AddEquipment(float value, E_STAT_TYPE stat, bool isCloakPlain = false)
    {
        for (var slot = 0; slot < info.mEquipInfo.Length; slot++)
        {
            ref var item = ref info.mEquipInfo[slot];
            if (!Counts(item)) continue;
            value += tables.mITEM_INFO[item.mIndex].Get(stat);
            var gain = isCloakPlain && slot == Cloak ? Gain.AllWithoutSet : GainOf(stat, slot);
            if (gain != Gain.None) value = AddGain(value, stat, gain, ref item);
        }
        return value;
    }

    static Gain GainOf(E_STAT_TYPE stat, int slot) => (stat, slot) switch
    {
        (E_STAT_TYPE.E21_C_Stamina, Cloak) => Gain.ThirdStep,
        (E_STAT_TYPE.E21_C_Stamina, Clothes) or (E_STAT_TYPE.E22_C_Mana, Necklace) or (E_STAT_TYPE.E6_Defense, Ring) => Gain.ImprovedThirdStep,
        (E_STAT_TYPE.E5_AttackPower, Weapon) => Gain.All,
        (E_STAT_TYPE.E6_Defense, Cloak or Clothes or Gloves or Boots) => Gain.All,
        (E_STAT_TYPE.E7_AttackSuccess, Gloves or Weapon) => Gain.All,
        (E_STAT_TYPE.E8_Evasion, Clothes or Boots) => Gain.All,
        (E_STAT_TYPE.E9_ElementalPower, Ring) => Gain.All,
        (E_STAT_TYPE.E10_ElementalDefense, Cloak or Necklace) => Gain.All,
        _ => Gain.None,
    };

    float AddGain(float value, E_STAT_TYPE stat, Gain gain, ref ITEM_FACTOR item)
    {
        var step = UtilitySetting.Get_SinLevelState(item.mIndex);
        if (step == 4)
        {
            value += UtilitySetting.Get_4SinItemImprovedValue((int)stat, ref item);
            return gain == Gain.ImprovedThirdStep ? value : value + UtilitySetting.Get_4SinItemMeltValue((int)stat, ref item);
        }
        if (step != 3 && gain is Gain.ThirdStep or Gain.ImprovedThirdStep) return value;

        ref readonly var row = ref tables.mITEM_INFO[item.mIndex];
        var isAttack = stat == E_STAT_TYPE.E5_AttackPower;
        value += row.Get(stat) * (item.mImprove * (isAttack ? 0.03f : 0.025f));
        if (gain == Gain.ImprovedThirdStep) return value;
        value += row.Get(stat) * (item.mMelt * (isAttack ? 0.0042f : 0.0084f));
        if (step != 3 || gain == Gain.AllWithoutSet) return value;
        value += row.GetSetValue(stat, item.mImprove);
        return value + row.GetFixedValue(stat);
    }

    /// <summary>Adds the jewels of a stat, which are summed by themselves. Those in a cap are none: its sockets hold options.</summary>
    float AddJewels(float sum, E_STAT_TYPE stat, float divisor = 1)
    {
        foreach (ref var item in info.mEquipInfo.AsSpan())
        {
            if (!Counts(item) || UtilitySetting.Check_CanCapUpgradeItem(ref item)) continue;
            foreach (var jewel in item.mSocketInfo)
            {
                if (jewel == 0) continue;
                ref readonly var row = ref tables.mITEM_INFO[jewel];
                if (StatOfJewel((E_ITEM_TYPE)row.mTypeInfo[1]) == stat) sum += row.Get(stat) / divisor;
            }
        }
        return sum;
    }

    static E_STAT_TYPE StatOfJewel(E_ITEM_TYPE kind) => kind switch
    {
        E_ITEM_TYPE.E_32_JEWEL_RED or E_ITEM_TYPE.E_46_JEWEL_DARKSTONE => E_STAT_TYPE.E5_AttackPower,
        E_ITEM_TYPE.E_33_JEWEL_PERPLE => E_STAT_TYPE.E6_Defense,
        E_ITEM_TYPE.E_34_JEWEL_GREEN => E_STAT_TYPE.E21_C_Stamina,
        E_ITEM_TYPE.E_35_JEWEL_TOPAZ => E_STAT_TYPE.E7_AttackSuccess,
        E_ITEM_TYPE.E_36_JEWEL_JASPER => E_STAT_TYPE.E8_Evasion,
        E_ITEM_TYPE.E_37_JEWEL_ONYX => E_STAT_TYPE.E9_ElementalPower,
        E_ITEM_TYPE.E_38_JEWEL_LAZURITE => E_STAT_TYPE.E10_ElementalDefense,
        E_ITEM_TYPE.E_39_JEWEL_AMETHYST => E_STAT_TYPE.E11_Critical,
        _ => E_STAT_TYPE.E_None,
    };

    /// <summary>One of the cap's options: 0 element attack, 1 element defence, 2 life, 3 mana.</summary>
    float CapOption(int option) => tables.GetCapSocketStat(ref info.mEquipInfo[Hat], option);

    float CostumeOption(E_STAT_TYPE stat) => tables.CostumeOption(stat, Costume.mIndex, Costume.mExperience, Costume.mImprove);

    int CostumeDefense => tables.Get_CostumeAddDefensePower(Costume.mIndex, Costume.mImproveSafeDate);

    /// <summary>What the costume and a full set add to critical hits.</summary>
    float AddCriticalExtras(float critical)
    {
        critical += tables.GetCostumeCritical(Costume.mIndex, Costume.mImproveSafeDate);
        return critical + tables.GetSinItemSetState(ref info) switch { 1 => 1, 2 => 1.5f, 3 => 2, 4 => 5, _ => 0 };
    }

    /// <summary>The factor of a buff, by its row from 1: attack power, defence, hit, block, element attack and defence, critical.</summary>
    float BuffFactor(int row) => 1 + seen.mSkillBuffInfo[row, 0] * 0.01f;

    /// <summary>The share that a soul animal adds, with its gear; 0 while it is hungry.</summary>
    float AnimalShare(E_STAT_TYPE stat) => IsAnimalFed ? AnimalPercent(stat) * 0.01f + tables.GET_ANIMAL_EQUIP_SET_STAT_UP(ref Animal) : 0;

    /// <summary>The percentage that a soul animal adds; 0 while it is hungry.</summary>
    float AnimalPercent(E_STAT_TYPE stat) =>
        tables.AnimalPercent(stat, Animal.mIndex, Animal.mImprove, Animal.mExperience, Animal.mImproveSafeDate);

    bool IsAnimalFed => Animal is { mIndex: not 0, mImproveSafeDate: >= 1 };

    /// <summary>What a piece of the animal's gear gives by itself, also while it is hungry.</summary>
    int AnimalGear(int socket, E_STAT_TYPE stat) => Animal.mIndex == 0 ? 0 : tables.mITEM_INFO[Animal.mSocketInfo[socket]].Get(stat);

    /// <summary>What the animal adds to a stat as a number; most add none.</summary>
    float AnimalAddition(E_STAT_TYPE stat) =>
        MathF.Max(0, UtilitySetting.GetFixedAnimalStatValue((int)stat, Animal.mIndex, Animal.mImprove, Animal.mExperience, Animal.mImproveSafeDate));
}
