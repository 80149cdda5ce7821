/*
 * Answers questions about items by their number, from a table loaded out of ITEM_INFO. Most
 * methods read one field of the row, while names and descriptions pass through the helpers Named
 * and Line. The icon lookup for a concrete item also weighs its experience, using GetPetGrowth, so
 * two pets with one number can show different icons. The count of empty slots is the exception: it
 * reads the current avatar's inventory and not the table.
 */
namespace Vantor.Game;

/// <summary>What the items are.</summary>
public sealed partial class S03_DATA_OBJECT
{
    /// <summary>
    /// The callback prepares the row that stands in for unknown numbers. With -1 there,
    /// GET_ITEM_CHECK_LOCK can tell a missing item from one whose lock value is 0.
    /// </summary>
    public Table<ITEM_DATA> mITEM_INFO { get; } = new(static (ref none) => none.mCheckLock = -1);

    /// <summary>
    /// The numbers in these method names count from 1 and the arrays from 0, so INFO_1 is element 0
    /// and INFO_2 is element 1. The same holds for the equip info and potion types below.
    /// </summary>
    public int GET_TYPE_INFO_1_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mTypeInfo[0];
    public int GET_TYPE_INFO_2_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mTypeInfo[1];
    public int GET_MARKET_USED_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mMarketUsed;
    /// <summary>
    /// Gives the icon as the table has it, by number alone. The overload that takes an ITEM_FACTOR
    /// ends here unless the item is a pet in its final form.
    /// </summary>
    public int GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].m2DDataNumber;
    public int GET_3D_DATA_NUMBERE_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].m3DDataNumber;
    public int GET_LEVEL_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mLevel;
    public int GET_STEP_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mStep;
    public int GET_EQUIP_INFO_1_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mEquipInfo[0];
    public int GET_EQUIP_INFO_2_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mEquipInfo[1];
    public int GET_BUY_COST_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mBuyCost;
    public int GET_SELL_COST_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mSellCost;
    public int GET_VITALITY_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mVitality;
    public int GET_KI_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mKi;
    public int GET_STRENGTH_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mStrength;
    public int GET_WISDOM_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mWisdom;
    public int GET_STAMINA_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mStamina;
    public int GET_MANA_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mMana;
    public int GET_ATTACK_POWER_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mAttackPower;
    public int GET_DEFENSE_POWER_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mDefensePower;
    public int GET_ATTACK_SUCCESS_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mAttackSuccess;
    public int GET_ATTACK_BLOCK_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mAttackBlock;
    public int GET_ELEMENT_ATTACK_POWER_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mElementAttackPower;
    public int GET_ELEMENT_DEFENSE_POWER_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mElementDefensePower;
    public int GET_CRITICAL_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mCritical;
    public int GET_SOCKETSKILL_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mSocketSkill;
    /// <summary>
    /// Reads mGainSkillNumber, a different field from the mSocketSkill and mJewelSkill that the
    /// neighbouring methods return.
    /// </summary>
    public int GET_SKILLNUMBER_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mGainSkillNumber;
    public int GET_POTION_TYPE_1_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mPotionType[0];
    public int GET_POTION_TYPE_2_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mPotionType[1];
    public int GET_UPGRADE_LEVEL_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mUpgradeLevel;
    /// <summary>
    /// Gives the number of another item, not a level; the level is in mUpgradeLevel. The downgrade
    /// method below works the same way in the other direction.
    /// </summary>
    public int GET_UPGRADE_NEXT_INDEX_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mUpgradeIndex;
    public int GET_DOWNGRADE_NEXT_INDEX_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mDowngradeIndex;
    public int GET_CHECK_MELT_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mCheckMelt;
    public int GET_CHECK_IMPROVE_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mCheckImprove;
    public int GET_JEWEL_WEAPON_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mJewelWeapon;
    public int GET_JEWEL_SKILL_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mJewelSkill;
    public int GET_JEWEL_SKILL_LEVEL_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mJewelSkillLevel;
    public int GET_MONSTER_DROP_WITH_ITEM_DATA(int tItemNumber) => mITEM_INFO[tItemNumber].mCheckMonsterDrop;

    /// <summary>Whether an item is locked, as the table has it; -1 for an item that does not exist.</summary>
    public int GET_ITEM_CHECK_LOCK(int tItemNumber) => mITEM_INFO[tItemNumber].mCheckLock;

    public string GET_NAME_WITH_ITEM_DATA(int tItemNumber) =>
        mITEM_INFO.Has(tItemNumber) ? Named(mITEM_INFO[tItemNumber].mName) : "";

    /// <summary>
    /// Unlike the name, this makes no test with Has: the description of whatever row the table
    /// returns goes to Line, which picks the line.
    /// </summary>
    public string GET_DESCRIPTION_WITH_ITEM_DATA(int tItemNumber, int tLineNumber) =>
        Line(mITEM_INFO[tItemNumber].mDescription, tLineNumber);

    /// <summary>The icon of one item. A pet in its final form has one of its own.</summary>
    public int GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(ref ITEM_FACTOR itemFactor)
    {
        // An unknown number, such as that of an empty slot, gets icon 0 here, before any of the
        // pet rules are tried.
        if (!mITEM_INFO.Has(itemFactor.mIndex)) return 0;
        if (UtilitySetting.CHECK_CAN_PET_JEWEL_INSTALL(itemFactor.mIndex))
        {
            // Growth is a percentage with a fraction, and rounding up makes it a whole number from
            // 0 to 100. A pet that needs 40,000,000 experience and has 100,000 stands at 0.25
            // percent, which becomes 1, so only a pet without experience stays at 0.
            var growth = (int)MathF.Ceiling(GetPetGrowth(itemFactor.mIndex, itemFactor.mExperience));
            // For the final form the item's own number serves as the icon number, so the table's
            // icon column is not consulted.
            if (UtilitySetting.GetMysticModelName(ref itemFactor, growth) == UtilitySetting.FinalPetModel) return itemFactor.mIndex;
        }
        // Reached by items that take no pet jewels and by pets not yet in their final form.
        return GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(itemFactor.mIndex);
    }

    /// <summary>Whether items of this number can be worn.</summary>
    public bool CHECK_EQUIP_ITEM_INDEX(int tIndex) =>
        GET_TYPE_INFO_2_WITH_ITEM_DATA(tIndex) is >= 6 and <= 22 or 27 or 28 or 29 or 43 or 44;

    /// <summary>
    /// Counts afresh on each call by walking the whole inventory, so the result follows changes at
    /// once and nothing has to be kept in step.
    /// </summary>
    public int GET_INVENTORY_EMPTY_SLOT_SIZE()
    {
        var empty = 0;
        // Taking each slot by readonly reference avoids copying it. An item number of 0 is what
        // marks a slot as empty, whatever its other fields hold.
        foreach (ref readonly var slot in UtilitySetting.CurrentAvatar.mInventoryInfo.AsSpan())
            if (slot.mIndex == 0) empty++;
        return empty;
    }

    /// <summary>
    /// Until this has run, the methods above have no item rows to find.
    /// </summary>
    void LOAD_ITEM_INFO_FROM_CSV() => TableFile.Load(mITEM_INFO, "ITEM_INFO");
}
