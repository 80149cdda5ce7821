using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The head of the panel: name, picture, grade, whom the thing is for, and how far it is improved or has grown.</summary>
public sealed partial class UIEquipmentInfo_new
{
    /// <summary>Finds what a slot holds. For one that is not open, or empty, the labels stay as they are.</summary>
    bool Holds(int slotIndex, out ITEM_FACTOR item)
    {
        item = GET_SELECT_ITEM_FACTOR(slotIndex, currType == Worn);
        return item.mIndex > 0 && (currType == Worn || slotIndex < CurrentAvatar.mInventoryInfoSize);
    }

    public void setSelectItemNameLabel(int slotIndex)
    {
        if (Holds(slotIndex, out var item)) setItemNameLabel(Tables.GET_NAME_WITH_ITEM_DATA(item.mIndex));
    }

    public void setSelectItemGradeLabel(int slotIndex)
    {
        if (!Holds(slotIndex, out var item)) return;
        setItemGradeTypeLabel(GetItemGradeLocalMessage(item.mIndex), GetItemGradeColor(item.mIndex));
        setItemTypeInfoLabel(GetItemTypeLocalMessage(item.mIndex));
    }

    public void setSelectItemNeedTribeLabel(int slotIndex)
    {
        SET_LABEL_FIXCOLOR(ItemNeedTribeLabel, VynStringTable.Get(100305));
        if (Holds(slotIndex, out _)) setItemTribeInfoLabel(getItemNeedTribeInfo(slotIndex));
    }

    public void setSelectNeedLvLabel(int slotIndex)
    {
        SET_LABEL_FIXCOLOR(ItemNeedLvLabel, VynStringTable.Get(100196));
        if (Holds(slotIndex, out var item)) setNeedLvLabel(GET_ITEM_REQUIRE_LEVEL(item.mIndex));
    }

    public void setSelectItemSpr(int slotIndex, Atlas? atlas)
    {
        if (atlas is not null && Holds(slotIndex, out var item)) ShowIcon(ItemIconSpr, atlas, item);
    }

    public void setSelectItemGradeBg(int slotIndex) => ShowGrade(GET_CURRENT_ITEMFACTOR());

    public void setSelectItemGradeBgWithItemIndex(int itemIndex) => ShowGrade(GET_CURRENT_ITEMFACTOR() with { mIndex = itemIndex });

    /// <summary>Shows a thing's grade. That of a costume is the number of its options, in whose colour it glows.</summary>
    void ShowGrade(ITEM_FACTOR item)
    {
        var isCostume = item.Check_IsCostume();
        if (isCostume)
        {
            SetCostumeGradeLabel(ItemGradeInfo, item.mIndex, item.mExperience, item.mImproveSafeDate);
            SetCostumeGradeSmokeBgColor(ItemGradeSmokeSpr, item.mIndex, item.mExperience, item.mImproveSafeDate);
        }
        else SET_ACTIVE_GAMEOBJECT(false, ItemGradeSmokeSpr);
        if (ItemGradeBgSpr.Exists()) ItemGradeBgSpr.Color = Color.White;             // shops tint it
        ItemLook.ShowGrade(ItemGradeBgSpr, item);
    }

    /// <param name="improve">The level to show; -1: that of the thing in the slot.</param>
    public void setSelectItemEnchantLabel(int slotIndex, int improve)
    {
        if (!Holds(slotIndex, out var item)) return;
        (currImprove, currImproveSafeData) = improve >= 0 ? (improve, improve) : (item.mImprove, item.mImproveSafeDate);
        setItemEnchantLabel(Format.Text("{0:n0}", improve >= 0 ? improve : item.mImprove * EHANCE_MULTIPLE_VALUE));
        SET_ACTIVE_GAMEOBJECT(isCheckEquipmentItem(), ItemUpgradeIconSpr);
    }

    public void setSelectJaeryunLabel(int slotIndex)
    {
        if (!Holds(slotIndex, out var item)) return;
        currMelt = item.mMelt;
        ShowRefining();
    }

    /// <summary>Shows how far a thing that lies in no slot is improved and refined.</summary>
    void ShowImprovements(in ITEM_FACTOR item)
    {
        var improvement = IsValidSoulAnimalEquipByType(currItemType) ? GetSoulAnimalEquipImprove(item.mIndex)
            : item.mImprove * EHANCE_MULTIPLE_VALUE;
        SET_ACTIVE_GAMEOBJECT(isCheckEquipmentItem(), ItemUpgradeIconSpr);
        setItemEnchantLabel(Format.Text("{0:n0}", improvement));
        ShowRefining();
    }

    void ShowRefining()
    {
        SET_LABEL_FIXCOLOR(ItemJaeryunLvValueLabel, Format.Text("{0:n0}/24", currMelt));
        setJaeryunLabel();
    }

    /// <summary>Shows how far a thing is refined, which only people's equipment can be.</summary>
    public void setJaeryunLabel()
    {
        var isShown = isCheckEquipmentItem() && !IsValidSoulAnimalEquipByType(currItemType) && IsOpen(S14_CONTENTS_KEY.CONTENTS_KEY_1000);
        SET_ACTIVE_GAMEOBJECT(isShown, ItemJaeryunIconSpr);
        SET_ACTIVE_GAMEOBJECT(isShown, ItemJaeryunLvValueLabel);
    }

    public void setItemNameLabel(string message) => SET_LABEL_FIXCOLOR(ItemNameLabel, message);

    /// <param name="color">The label keeps its own.</param>
    public void setItemGradeTypeLabel(string message, Color color) => SET_LABEL_FIXCOLOR(ItemGradeInfo, message + VynStringTable.Get(100304));

    public void setItemTypeInfoLabel(string message) => SET_LABEL_FIXCOLOR(ItemTypeInfo, message);

    public void setItemTribeInfoLabel(string message) => SET_LABEL_FIXCOLOR(ItemNeedTribeValueLabel, message);

    public void setNeedLvLabel(string message) => SET_LABEL_FIXCOLOR(ItemNeedLvValueLabel, message);

    public void setItemEnchantLabel(string message)
    {
        SET_LABEL_FIXCOLOR(ItemEnchantLvValueLabel, message);
        SET_ACTIVE_GAMEOBJECT(isCheckEquipmentItem(), ItemEnchantLvValueLabel);
    }

    public void setEquipMentingLabel() => SET_LABEL_FIXCOLOR(EquipMentingLabel, VynStringTable.Get(100175));

    public string getItemNeedTribeInfo(int slotIndex) => GetTribeString(Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(getCurrItemIndex(slotIndex)));

    /// <param name="tribe">As things say whom they are for: the number of the tribe + 1.</param>
    public static string GetTribeString(int tribe) => VynStringTable.Get(tribe switch
    {
        2 => 100053,
        3 => 100055,
        4 => 100057,
        5 => 12192,
        _ => 100165,                                                 // for everybody
    });

    /// <summary>Whether the thing is of a kind that has improvements. Others are used up, opened, read or set into a socket.</summary>
    public bool isCheckEquipmentItem() => !Check_JewelType(currItemType) && (E_ITEM_TYPE)currItemType is not
        (E_ITEM_TYPE.E_POTION or E_ITEM_TYPE.E_SUB_ITEM or E_ITEM_TYPE.E_QUEST or E_ITEM_TYPE.E_SKILL_BOOK
            or E_ITEM_TYPE.E_PACKAGE or E_ITEM_TYPE.E_GACHA or E_ITEM_TYPE.E_45_JEWEL_PET);

    /// <summary>Despite its name: whether the character can <b>not</b> wear the thing.</summary>
    public static bool getIsItemEquip(int ItemIndex)
    {
        var isTooHigh = CurrentAvatar.mLevel < LevelOf(ItemIndex);
        if (IsValidSoulAnimalEquip(ItemIndex)) return isTooHigh;
        return PartOf(ItemIndex) != 1 && (isTooHigh || !IsForTribe(Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(ItemIndex)));
    }

    /// <summary>Whether a thing is for everybody or for the character's people.</summary>
    internal static bool IsForTribe(int tribe) =>
        tribe == ForEverybody || tribe == CurrentAvatar.mTribe[0] + 1 || tribe == ForVagabonds && CurrentAvatar.mTribe[1] == 1;

    internal const int ForEverybody = 1, ForVagabonds = 5;

    public void refresh_CantEquipLabel() =>
        SET_ACTIVE_GAMEOBJECT(getIsItemEquip(currItemIndex) && EquipMentingLabel is not { Object.IsActive: true }, cantEquipLabel);

    public void refresh_JewelSkillInfo(int itemIndex) => ShowJewelSkill(jewelSkillSpr, itemIndex);

    public static bool getShopIcon(int itemIndex) => IsSoldInShops(itemIndex);

    public void setMoreInfoMationLabel(int itemIndex)
    {
        var line = Tables.GET_DESCRIPTION_WITH_ITEM_DATA(itemIndex, 10);
        SET_LABEL_FIXCOLOR(ItemDescMoreInfoLabel, line);
        SET_ACTIVE_GAMEOBJECT(line != "" && !isCheckEquipmentItem(), ItemDescMoreInfoLabel);
    }

    public void setSelectItemExp()
    {
        ShowGrowth(GET_CURRENT_ITEMFACTOR());
        Log.Detail($"ItemExp : {ItemExpLabel?.Text}");
    }

    public void setSelectItemExp(ITEM_FACTOR item)
    {
        HideSuperImprove();
        ShowGrowth(item);
    }

    void ShowGrowth(ITEM_FACTOR animal)
    {
        ShowImprovementWidgets(false);
        var growth = animal.Check_ITEM_IS_SOUL_ANIMAL() ? animal.Get_AnimalEXP() : GetPetExpPer(animal.mIndex, animal.mExperience);
        SET_LABEL_FIXCOLOR(ItemExpLabel, Format.Text("{0}%", MathF.Floor(growth * 100) / 100));          // only a grown one shows 100
        ItemExpProgressBar?.Value = growth / 100;
        SET_ACTIVE_GAMEOBJECT(animal.mIndex <= LastGrowingAnimal, ItemExpProgressBar);
        SET_ACTIVE_GAMEOBJECT(animal.mIndex > LastGrowingAnimal, ExpFullAnimalUIObj);
        ShowHunger(animal);
    }

    void ShowImprovementWidgets(bool isShown)
    {
        SET_ACTIVE_GAMEOBJECT(isShown, ItemUpgradeIconSpr);
        SET_ACTIVE_GAMEOBJECT(isShown, ItemEnchantLvValueLabel);
        SET_ACTIVE_GAMEOBJECT(isShown, ItemJaeryunIconSpr);
        SET_ACTIVE_GAMEOBJECT(isShown, ItemJaeryunLvValueLabel);
    }

    void HideGrowth()
    {
        SET_ACTIVE_GAMEOBJECT(false, ItemExpProgressBar);
        SET_ACTIVE_GAMEOBJECT(false, ExpFullAnimalUIObj);
        SET_ACTIVE_GAMEOBJECT(false, hungryInfoObj);
    }

    /// <summary>Shows an animal's hunger, which only soul animals know.</summary>
    void ShowHunger(ITEM_FACTOR animal)
    {
        var isSoulAnimal = animal.Check_ITEM_IS_SOUL_ANIMAL();
        if (isSoulAnimal)
        {
            SET_LABEL_FIXCOLOR(hungryLabel, Format.Text("{0:n1}%", animal.Get_AnimalHungerPercent() * 100));
            hungryProgressBar?.Value = animal.Get_AnimalHungerPercent();
        }
        SET_ACTIVE_GAMEOBJECT(isSoulAnimal, hungryInfoObj);
    }

    /// <summary>Called when the character's animal was fed, or grew hungrier.</summary>
    public void refresh_Exp()
    {
        var animal = GET_CURRENT_ITEMFACTOR();
        if (currType == Worn && KindOf(animal.mIndex) is E_ITEM_TYPE.E_SOUL_ANIMAL or E_ITEM_TYPE.E_MYSTIC) ShowHunger(animal);
    }
}
