using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>What the character may do with an item, and where it goes.</summary>
public static partial class UtilitySetting
{
    const int ForEveryTribe = 1, ForVagabonds = 5;

    /// <summary>Despite its name: whether the character may <b>not</b> use the item.</summary>
    public static bool IsAvailableItem(int ItemIndex)
    {
        if (ItemNumber.IsCastleBanner(ItemIndex)) return !Check_SiegeDefenseRelatedGuild(FirstCastleZone + ItemIndex - ItemNumber.CastleBanner);
        ref readonly var avatar = ref CurrentAvatar;
        var isTooHigh = avatar.mLevel < Tables.GET_LEVEL_WITH_ITEM_DATA(ItemIndex);
        if (IsValidSoulAnimalEquip(ItemIndex)) return isTooHigh;

        var tribe = Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(ItemIndex);
        var isForOthers = tribe != ForEveryTribe && tribe != avatar.mTribe[0] + 1;
        if (Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(ItemIndex) == 1)
            return isForOthers && KindOf(ItemIndex) is E_ITEM_TYPE.E_SKILL_BOOK or E_ITEM_TYPE.E_GACHA;
        return isTooHigh || isForOthers && !(tribe == ForVagabonds && avatar.mTribe[1] == 1);
    }

    /// <summary>The place at which an item is worn, or -1.</summary>
    public static int GetItemEquipmentSlotIndex(int itemIndex) => KindOf(itemIndex) switch
    {
        E_ITEM_TYPE.E_DECORATION => EquipSlot.Hat,
        E_ITEM_TYPE.E_NECKLACE => EquipSlot.Necklace,
        E_ITEM_TYPE.E_CLOAK => EquipSlot.Cloak,
        E_ITEM_TYPE.E_CLOTH => EquipSlot.Clothes,
        E_ITEM_TYPE.E_GLOVES => EquipSlot.Gloves,
        E_ITEM_TYPE.E_RING => EquipSlot.Ring,
        E_ITEM_TYPE.E_BOOTS => EquipSlot.Boots,
        >= E_ITEM_TYPE.E_JUNG_SWORD and <= E_ITEM_TYPE.E_MAKYO_MANDOLIN => EquipSlot.Weapon,
        E_ITEM_TYPE.E_MYSTIC => EquipSlot.Pet,
        E_ITEM_TYPE.E_SOUL_ANIMAL => EquipSlot.Animal,
        E_ITEM_TYPE.E_DECO_BOTTOM => EquipSlot.BackOrnament,
        E_ITEM_TYPE.E_COSTUME => EquipSlot.Costume,
        (E_ITEM_TYPE)43 => EquipSlot.Mask,
        (E_ITEM_TYPE)44 => EquipSlot.Ornament,
        _ => -1,
    };

    /// <summary>Which of its tribe's three weapons an item is, from 1; 0 for none.</summary>
    public static int GetWeaponKind(int itemIndex) => KindOf(itemIndex) switch
    {
        E_ITEM_TYPE.E_JUNG_SWORD or E_ITEM_TYPE.E_SAPA_KNIFE or E_ITEM_TYPE.E_MAKYO_SABER => 1,
        E_ITEM_TYPE.E_JUNG_KNIFE or E_ITEM_TYPE.E_SAPA_SABER or E_ITEM_TYPE.E_MAKYO_KNIFE => 2,
        E_ITEM_TYPE.E_JUNG_MANDOLIN or E_ITEM_TYPE.E_SAPA_MANDOLIN or E_ITEM_TYPE.E_MAKYO_MANDOLIN => 3,
        _ => 0,
    };

    /// <summary>Whether a slot holds the item; with slot 0, whether any open one does.</summary>
    public static bool IsContainInventoryInfo(int itemIndex, int invenIndex)
    {
        if (invenIndex == 0) return Check_HaveItemInInventory(itemIndex);
        return invenIndex > 0 && invenIndex < AllSlots.Length && AllSlots[invenIndex].mIndex == itemIndex;
    }

    /// <summary>How many slots are taken, also among those that are not open.</summary>
    public static int GetOccupiedInventorySize()
    {
        var count = 0;
        foreach (ref readonly var slot in AllSlots)
            if (slot.mIndex > 0) count++;
        return count;
    }

    /// <summary>Empties a slot without asking the server. The sockets keep what they hold.</summary>
    public static void ForceToEmptyItem(int itemInfoSlotIndex)
    {
        if (itemInfoSlotIndex < 0 || itemInfoSlotIndex >= AllSlots.Length) return;
        ref var slot = ref AllSlots[itemInfoSlotIndex];
        slot.mIndex = slot.mDuplication = slot.mImprove = slot.mMelt = 0;
        slot.mImproveSafeNum = slot.mImproveSafeDate = slot.mExperience = 0;
    }

    public static bool IsCurrSelectItemIsStatPotion(int itemIndex) => itemIndex is 1017 or 1018 or 1092 or 1093;

    /// <summary>How many elixirs of this kind the character drank.</summary>
    public static int GetStatPotion(int itemIndex) => itemIndex switch
    {
        514 or 518 => CurrentAvatar.mLifePotion,
        515 or 519 => CurrentAvatar.mManaPotion,
        516 or 520 => CurrentAvatar.mWisdomPotion,
        517 or 521 => CurrentAvatar.mStrengthPotion,
        _ => 0,
    };

    public static bool IsPossibleToUseStatPotion(int itemIndex) => itemIndex switch
    {
        506 or 510 => CurrentAvatar.mLifePotion,
        507 or 511 => CurrentAvatar.mManaPotion,
        508 or 512 => CurrentAvatar.mWisdomPotion,
        509 or 513 => CurrentAvatar.mStrengthPotion,
        _ => int.MaxValue,
    } < LIMIT_MAX_STAT_POTIONITEM_VALUE;

    public static bool IsCurrSelectItemSkillBook(int itemIndex) => KindOf(itemIndex) == E_ITEM_TYPE.E_SKILL_BOOK;

    public static bool IsSkillBookTribeMatch(int itemIndex)
    {
        var tribe = GetMyTribe() is 2 or 3 ? GetMyTribe() : 1;
        var wanted = Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(itemIndex);
        return wanted == ForEveryTribe || wanted == tribe + 1;
    }

    /// <summary>Whether the character has the points to learn what the book teaches.</summary>
    public static bool IsPossibleToUseSkillBook(int itemIndex) => Tables.GET_SKILLNUMBER_WITH_ITEM_DATA(itemIndex) is not 0 and var skill
        && CurrentAvatar.mSkillPoint >= Tables.GET_NEED_LEARN_POINT_WITH_SKILL_DATA(skill);

    public static bool IsSoulAnimalHasEquipment(ITEM_FACTOR animal) => animal.mSocketInfo.AsSpan(0, 3).ContainsAnyExcept(0);

    static E_ITEM_TYPE KindOf(int itemIndex) => (E_ITEM_TYPE)Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(itemIndex);
}
