namespace Vantor.Game;

/// <summary>
/// Equipment of the fourth grade, which has steps. Six pieces that were improved far enough make a set: it lights an aura
/// around the body and brings one or two dragons.
/// </summary>
public static partial class UtilitySetting
{
    const int SinGrade = 4;

    /// <summary>The places of the equipment at which the pieces of a set are worn.</summary>
    static ReadOnlySpan<int> SetSlots =>
        [EquipSlot.Clothes, EquipSlot.Necklace, EquipSlot.Gloves, EquipSlot.Weapon, EquipSlot.Boots, EquipSlot.Ring];

    /// <summary>The step of an item of the fourth grade; 0 for any other.</summary>
    public static int Get_SinLevelState(int itemIndex) =>
        Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(itemIndex) == SinGrade ? Tables.GET_STEP_WITH_ITEM_DATA(itemIndex) : 0;

    public static bool Check_3SinItem(ref ITEM_FACTOR item) => Get_SinLevelState(item.mIndex) == 3;

    public static bool Check_4SinItem(ref ITEM_FACTOR item) => Get_SinLevelState(item.mIndex) == 4;

    /// <summary>Whether dragon balls make anything of an item.</summary>
    public static bool CanBeUpgraded(ref ITEM_FACTOR item) =>
        Check_CanSinUpgradeItem(ref item) || Check_CanCapUpgradeItem(ref item) || Check_CanPetJewelUpgradeItem(ref item);

    /// <summary>Whether an item is the last of its line, which gains improvements alone, and has them all.</summary>
    public static bool IsFinest(in ITEM_FACTOR item) =>
        Tables.GET_STEP_WITH_ITEM_DATA(item.mIndex) == 4 && item.mImprove >= MAX_LIMIT_IMPROVE_3SIN_SET;

    /// <summary>What a piece contributes to its set.</summary>
    public static int Get_SuperSinItem(ref ITEM_FACTOR item) => (Get_SinLevelState(item.mIndex), item.mImprove) switch
    {
        (3, >= 30) or (4, >= 25) => 4,
        (3, >= 20) or (4, >= 15) => 3,
        (3, >= 10) or (4, >= 5) => 2,
        (3 or 4, _) => 0,
        (var step, >= SUPER_IMPROVE_VALUE) => step,
        _ => 0,
    };

    /// <summary>The state of the set, from 0 to 9: the least that a piece contributes. A piece with 0 or 5 breaks it.</summary>
    public static int Get_SinSetState(ref ITEM_FACTOR[] mEquipInfo)
    {
        var least = 9;
        foreach (var slot in SetSlots)
        {
            var piece = Get_SuperSinItem(ref mEquipInfo[slot]);
            if (piece is 0 or 5) return 0;
            least = Math.Min(least, piece);
        }
        return least;
    }

    public static int Get_SinSetState(ref G_AVATAR_INFO avatar) => Get_SinSetState(ref avatar.mEquipInfo);

    public static int Get_ActiveSuperPowerIndex(ref ITEM_FACTOR[] mEquipInfo) => Get_SinSetState(ref mEquipInfo);

    public static int Get_ActiveSuperPowerIndex() => Get_SinSetState(ref CurrentAvatar);

    public static bool IsActiveSuperPower(ref ITEM_FACTOR[] mEquipInfo)
    {
        foreach (var slot in SetSlots)
        {
            ref var item = ref mEquipInfo[slot];
            var needed = Check_3SinItem(ref item) ? SUPER_IMPROVE_VALUE_3_SET : SUPER_IMPROVE_VALUE;
            if (Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(item.mIndex) != SinGrade || item.mImprove < needed) return false;
        }
        return true;
    }

    /// <summary>The glow of a weapon, by its improvement as players see it; -1 for none.</summary>
    public static int GetImproveEffectIndex(int improve, int weaponItemIndex, bool isSet)
    {
        var shown = improve * EHANCE_MULTIPLE_VALUE;
        return Tables.GET_STEP_WITH_ITEM_DATA(weaponItemIndex) switch
        {
            3 => Band(6),
            4 => Band(10),
            _ => shown switch { < 30 => -1, < 87 => 1, < 120 => 2, _ => isSet ? 5 : 4 },
        };

        int Band(int first) => shown switch { < 0 => -1, <= 21 => first, <= 42 => first + 1, <= 57 => first + 2, _ => first + 3 };
    }

    public static int GetDragonCount(ref G_OBJECT_FOR_AVATAR avatar) => GetDragonCount(ref avatar.mEquipInfo);

    static int GetDragonCount(ref ITEM_FACTOR[] mEquipInfo)
    {
        var state = Get_SinSetState(ref mEquipInfo);
        if (state is not (3 or 4 or 8 or 9)) return 0;
        var forTwo = state == 4 ? SUPER_IMPROVE_4SIN_TWO_DRAGON_EFFECT : SUPER_IMPROVE_3SIN_TWO_DRAGON_EFFECT;
        foreach (var slot in SetSlots)
            if (mEquipInfo[slot].mImprove < forTwo) return 1;
        return 2;
    }

    /// <summary>The aura of a set, new for its wearer; none while riding.</summary>
    public static SceneObject? LoadSuperPowerBodyEffect(ref ITEM_FACTOR[] mEquipInfo, int tribe, bool isRiding)
    {
        var state = Get_SinSetState(ref mEquipInfo);
        if (state == 0 || isRiding) return null;
        return AssetLoad.CreateCommonNameEffect(GetDragonCount(ref mEquipInfo) is > 0 and var dragons
            ? $"PC_hi_Buff_A_03_{tribe - 1:D2}_{dragons:D2}"
            : $"PC_hi_Buff_A_{state % 5:D2}");
    }
}
