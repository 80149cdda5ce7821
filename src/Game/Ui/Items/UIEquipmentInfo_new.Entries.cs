/*
 * Fills the item panel for an animal's gear, a costume in the bag, a castle costume, or a thing in
 * a shop or on the market, and shows or hides it. An entry method writes the shared curr… fields,
 * then sets labels and icons, then has the sections laid out and the scroll view refreshed. The
 * fields come first because helpers such as isCheckEquipmentItem and refresh_CantEquipLabel take
 * no item and judge currItemType or currItemIndex. The market entry runs through the shop entry
 * and afterwards adds what the offered thing itself holds.
 */
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Ways to open the panel for things that are sold, offered, worn by an animal or only looked at.</summary>
public sealed partial class UIEquipmentInfo_new
{
    /// <summary>Opens or closes the panel for the gear of a soul animal.</summary>
    /// <param name="slotType">Whether the animal wears it, as <see cref="UISoulAnimalEquipPanel"/> counts.</param>
    public void SetActivateForAnimalEquip(bool isActive, int slotType, int itemID, int improve, Atlas? atlas, int invenIndex)
    {
        // The slot type serves both as the panel's type and as the action type of its buttons.
        currType = currSelectBtnActionType = slotType;
        (currItemIndex, currItemType) = (itemID, Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(itemID));
        (currImprove, currItemInvenSlotIndex) = (improve, invenIndex);
        // Closing leaves the labels as they were and only clears the selection in the animal's
        // grid, if there is one.
        if (isActive) ShowGear(itemID, improve, atlas, isWorn: slotType == UISoulAnimalEquipPanel.TYPE_EQUIPMENT);
        else AnimalEquipPanel?.Grid()?.DeselectAllItems();
        Object.IsActive = isActive;
        refresh_AbilityScrollView();
    }

    void ShowGear(int itemID, int improve, Atlas? atlas, bool isWorn)
    {
        setShopSelectItemNameLabel(itemID);
        setShopSelectItemGradeLabel(itemID);
        setSelectItemGradeBgWithItemIndex(itemID);
        SET_LABEL_FIXCOLOR(ItemNeedTribeLabel, VynStringTable.Get(100305));
        setItemTribeInfoLabel(GetTribeString(Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(itemID)));
        setNeedLvLabel(GET_ITEM_REQUIRE_LEVEL(itemID));
        SET_ACTIVE_GAMEOBJECT(isWorn, EquipMentingLabel);
        // A worn thing never gets this label. Otherwise the comparison is strict: a thing of level
        // 30 is marked at character level 29, but not at 30.
        SET_ACTIVE_GAMEOBJECT(!isWorn && CurrentAvatar.mLevel < LevelOf(itemID), cantEquipLabel);
        HideGrowth();
        HideSuperImprove();
        foreach (var mark in (ReadOnlySpan<Sprite?>)[CostumeCombineIcon, ShopIcon, jewelSkillSpr]) SET_ACTIVE_GAMEOBJECT(false, mark);
        ShowIcon(ItemIconSpr, atlas, Tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(itemID));
        // The level is written as it was passed, while setSelectItemEnchantLabel multiplies a
        // slot's own level by EHANCE_MULTIPLE_VALUE.
        setItemEnchantLabel(Format.Text("{0:n0}", improve));
        SET_ACTIVE_GAMEOBJECT(isCheckEquipmentItem(), ItemUpgradeIconSpr);
        // Reads currItemType, which the caller has set, and hides the refining widgets for gear of
        // soul animals.
        setJaeryunLabel();
        setMoreInfoMationLabel(itemID);
        setTypeBtnActByTypeInfo(itemID);
        reOrganizeItemPreset();
    }

    /// <summary>Opens or closes the panel for a costume in the bag, where costumes are combined. The buttons stay as they are.</summary>
    public void SetActivateForCostumeInfo(bool isActive, int type, int slotIndex, int itemInvenSlotIndex, Atlas? currSelectAtlas)
    {
        (currType, currEquipInfoSlotIndex, currItemInvenSlotIndex) = (type, slotIndex, itemInvenSlotIndex);
        // These start at zero so that nothing of the last thing remains. The enchant and refining
        // labels below fill them again, but only if the slot holds something.
        currImprove = currImproveSafeData = currMelt = 0;
        (currSelectBtnActionType, currIsSubWeapon, currSocketInfo) = (-1, false, null);
        currItemIndex = getCurrItemIndex(itemInvenSlotIndex);
        currItemType = Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(currItemIndex);
        // Taken from the bag whatever currType says, whereas the setSelect… label methods look
        // among the worn things when currType is Worn.
        var costume = GET_SELECT_ITEM_FACTOR(itemInvenSlotIndex, isEquip: false);

        setSelectItemNameLabel(itemInvenSlotIndex);
        setSelectItemGradeLabel(itemInvenSlotIndex);
        setSelectItemNeedTribeLabel(itemInvenSlotIndex);
        setSelectNeedLvLabel(itemInvenSlotIndex);
        // With -1 the thing's own level counts: this shows it and also writes currImprove and
        // currImproveSafeData.
        setSelectItemEnchantLabel(itemInvenSlotIndex, -1);
        setSelectJaeryunLabel(itemInvenSlotIndex);
        setSuperImprove(itemInvenSlotIndex);
        HideGrowth();
        // Must go off before the next call, which shows cantEquipLabel only while this label is
        // inactive.
        SET_ACTIVE_GAMEOBJECT(false, EquipMentingLabel);
        refresh_CantEquipLabel();
        setSelectItemSpr(itemInvenSlotIndex, currSelectAtlas);
        // For a costume, mExperience and mImproveSafeDate carry its options, not experience or a
        // level.
        ShowCostumeGrade(costume.mIndex, costume.mExperience, costume.mImproveSafeDate);
        SET_ACTIVE_GAMEOBJECT(getShopIcon(currItemIndex), ShopIcon);
        setMoreInfoMationLabel(currItemIndex);
        reOrganizeItemPreset();
        setSuperImproveInfo();
        setActivate(isActive);
        refresh_ScrollView();
    }

    /// <summary>
    /// Label, background, smoke and combine mark all follow from the same three numbers, so they
    /// have to be refreshed together.
    /// </summary>
    void ShowCostumeGrade(int costume, int options, int otherOptions)
    {
        SetCostumeGradeLabel(ItemGradeInfo, costume, options, otherOptions);
        SetCostumeGradeSmokeBgColor(ItemGradeBgSpr, costume, options, otherOptions);
        SetCostumeGradeSmokeBgColor(ItemGradeSmokeSpr, costume, options, otherOptions);
        SetActiveItemMarkIcon(CostumeCombineIcon, IsCombineCostume(costume, options, otherOptions), ITEM_MARK.COMBINED);
    }

    /// <summary>Opens or closes the panel for what the guild that holds a castle wears.</summary>
    public void SetSiegeCostumeInfo(bool isActive, int itemIndex, Action? callbackClosed)
    {
        mCallbackClosed = callbackClosed;
        currImprove = currImproveSafeData = currMelt = 0;
        (currType, currEquipInfoSlotIndex, currItemInvenSlotIndex, currIsSubWeapon) = (SiegeCostume, -1, -1, false);
        // Comes before the worn label is decided below, because ShowArticle switches that label
        // off.
        ShowArticle(itemIndex);
        // Also turns the refining widgets on, so HideRefiningIfClosed has to run later to take
        // them away again.
        ShowImprovementWidgets(true);
        // Written straight to the label: setItemEnchantLabel would also switch the widget by
        // currItemType, which this method does not set. With the fields zeroed above, the two
        // texts are "0" and "0/24".
        SET_LABEL_FIXCOLOR(ItemEnchantLvValueLabel, Format.Text("{0:n0}", currImprove));
        SET_LABEL_FIXCOLOR(ItemJaeryunLvValueLabel, Format.Text("{0:n0}/24", currMelt));
        SET_ACTIVE_GAMEOBJECT(Check_EquipedSiegeCostume(), EquipMentingLabel);
        // ShowArticle may just have turned cantEquipLabel on, judging by currItemIndex, which
        // still belongs to an earlier thing. Hiding it therefore has to follow that call.
        foreach (var hidden in (ReadOnlySpan<Widget?>)[ShopIcon, ItemDescMoreInfoLabel, cantEquipLabel, CostumeCombineIcon])
            SET_ACTIVE_GAMEOBJECT(false, hidden);
        HideGrowth();
        HideSuperImprove();
        // Done before the sections are laid out, since Fit counts button places only while BtnRoot
        // is active.
        BtnRoot?.Hide();
        setActivate(isActive);
        HideRefiningIfClosed();
        reOrganizeSiegeCostumePreset();
        refresh_ScrollView();
    }

    /// <summary>Shows a castle costume's abilities and description, with all the options that it can have.</summary>
    public void reOrganizeSiegeCostumePreset()
    {
        const int allOptions = 500;
        if (activeAbilities is null) return;
        for (var i = 0; i < activeAbilities.Length; i++)
        {
            // Row 0 takes the abilities and row 1 the descriptions. Any further row gets null and
            // is switched off.
            int? kind = i switch { 0 => ItemInfoSlot.Abilities, 1 => ItemInfoSlot.Descriptions, _ => null };
            activeAbilities[i].IsActive = kind is not null;
            if (kind is null || activeAbilities[i].Get<ItemInfoSlot>() is not { } section) continue;
            // The costume comes from Get_SiegeCostumeItemIndex, not from currItemIndex, and
            // allOptions stands in both option arguments.
            section.ResetData(kind.Value, Get_SiegeCostumeItemIndex(), currImprove, allOptions, currMelt, allOptions, currType,
                currItemInvenSlotIndex, petExp: -1, sin3Option: true, socketInfo: null);
        }
        // Runs once the rows are switched and filled, because Stack adds up the active ones. With
        // DeltaOffset 100 and 50 and a gap of 6, the second row starts at -106 and the sum is 156.
        Fit();
    }

    /// <summary>Opens or closes the panel for something that is sold.</summary>
    /// <param name="atlas">Does not matter: the thing's own is taken.</param>
    public void SetShopItemData(bool isActive, int itemIndex, Atlas? atlas, int itemExp, int type, int itemImproveSafeData, int[]? socketInfo)
    {
        // A type below Shop is raised to Shop; a higher one, such as a caller's own, is kept.
        currType = Math.Max(type, Shop);
        if (type <= Shop) currSocketInfo = null;
        // When closing, currItemIndex and currItemType keep their earlier values, and the steps
        // after this block still run with them.
        if (isActive)
        {
            (currItemIndex, currItemType, currSocketInfo) = (itemIndex, Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(itemIndex), socketInfo);
            ShowArticle(itemIndex);
            SET_ACTIVE_GAMEOBJECT(getShopIcon(itemIndex), ShopIcon);
            setMoreInfoMationLabel(itemIndex);
            SET_ACTIVE_GAMEOBJECT(false, EquipMentingLabel);
            refresh_CantEquipLabel();
            refresh_JewelSkillInfo(itemIndex);
            HideGrowth();
            HideSuperImprove();
        }
        var isCostume = (E_ITEM_TYPE)currItemType == E_ITEM_TYPE.E_COSTUME;
        // Here itemExp and itemImproveSafeData are read as the costume's options.
        if (isCostume) ShowCostumeGrade(itemIndex, itemExp, itemImproveSafeData);
        else
        {
            var isCap = (E_ITEM_TYPE)currItemType == E_ITEM_TYPE.E_DECORATION;
            // The "or" joins the two list patterns, so isCap applies to both. A cap with {0, 7} or
            // {7} counts as changed; {0, 0}, {0}, an empty array and null do not.
            var isChanged = isCap && socketInfo is [not 0, ..] or [_, not 0, ..];
            SetActiveItemMarkIcon(CostumeCombineIcon, isChanged, isChanged ? ITEM_MARK.CAP_CHANGED : ITEM_MARK.NONE);
            SetGradeBG_SmokeType(itemIndex);
        }
        SET_ACTIVE_GAMEOBJECT(isCheckEquipmentItem(), ItemUpgradeIconSpr);
        // Clears the text left by the last thing, as the label itself stays visible for equipment.
        // The market entry writes the real level afterwards.
        setItemEnchantLabel("");
        setJaeryunLabel();
        setBtnEnable(itemIndex);
        reOrganizeItemPreset();
        setActivate(isActive);
        refresh_ScrollView();
    }

    public void SetShopItemData(bool isActive, ref ITEM_FACTOR itemData, Atlas? atlas, int type)
    {
        // The picture is set again after this call because ShowArticle, inside it, shows the one
        // that the tables give for the index.
        SetShopItemData(isActive, itemData.mIndex, atlas, itemData.mExperience, type, itemData.mImproveSafeDate, itemData.mSocketInfo);
        ShowIcon(ItemIconSpr, Tables.GetItemAtlas(itemData.mIndex), itemData);              // a grown pet has a picture of its own
    }

    /// <summary>Opens or closes the panel for an offer of the market, or for what a raid may bring.</summary>
    public void SetItemData_Market(bool isActive, ITEM_FACTOR itemInfo, Atlas? atlas)
    {
        (currImprove, currImproveSafeData, currMelt) = (itemInfo.mImprove, itemInfo.mImproveSafeDate, itemInfo.mMelt);
        (currType, currSocketInfo) = (Market, itemInfo.mSocketInfo);
        // Has to come before the steps below: it sets currItemType, which they read, and blanks
        // the improvement text, which ShowImprovements then fills.
        SetShopItemData(isActive, ref itemInfo, atlas, Market);
        if (isActive && IsAnimal)
        {
            // Growth takes the place of improvement here: this hides the improvement and refining
            // widgets and shows the experience instead.
            setSelectItemExp(itemInfo);
            reOrganizeItemPreset(itemInfo);
        }
        else if (isActive)
        {
            // The refining text comes from currMelt, set at the top of this method, and not from
            // the argument.
            ShowImprovements(itemInfo);
            HideGrowth();
            if (itemInfo.Check_IsCostume())
            {
                HideSuperImprove();
                reOrganizeItemPreset(itemInfo);
            }
            else setSuperImprove(ref itemInfo);
        }
        HideRefiningIfClosed();
        refresh_ScrollView();
    }

    /// <summary>Shows what the tables know of a thing.</summary>
    void ShowArticle(int itemIndex)
    {
        setShopSelectItemNameLabel(itemIndex);
        setShopSelectItemGradeLabel(itemIndex);
        setShopSelectItemNeedTribeLabel(itemIndex);
        setShopSelectNeedLvLabel(itemIndex);
        setShopSelectItemSpr(itemIndex);
        SET_ACTIVE_GAMEOBJECT(false, EquipMentingLabel);
        // Judges currItemIndex rather than the parameter, so a caller that wants this label right
        // must set that field first.
        refresh_CantEquipLabel();
    }

    void setShopSelectItemNameLabel(int itemIndex) => setItemNameLabel(Tables.GET_NAME_WITH_ITEM_DATA(itemIndex));

    void setShopSelectItemGradeLabel(int itemIndex)
    {
        // Passes the grade's colour on, while setItemGradeTypeLabel lets the label keep its own
        // and appends a further text.
        SET_LABEL(ItemGradeInfo, GetItemGradeLocalMessage(itemIndex), GetItemGradeColor(itemIndex));
        setItemTypeInfoLabel(GetItemTypeLocalMessage(itemIndex));
    }

    void setShopSelectItemNeedTribeLabel(int itemIndex)
    {
        SET_LABEL_FIXCOLOR(ItemNeedTribeLabel, VynStringTable.Get(100305));
        // The table holds the tribe's number + 1: a thing with 3 is for tribe 2 and gets text
        // 100055. Values outside 2 to 5 give the text for everybody.
        setItemTribeInfoLabel(GetTribeString(Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(itemIndex)));
    }

    void setShopSelectNeedLvLabel(int itemIndex)
    {
        SET_LABEL_FIXCOLOR(ItemNeedLvLabel, VynStringTable.Get(100196));
        setNeedLvLabel(GET_ITEM_REQUIRE_LEVEL(itemIndex));
    }

    void setShopSelectItemSpr(int itemIndex) =>
        ShowIcon(ItemIconSpr, Tables.GetItemAtlas(itemIndex), Tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(itemIndex));

    void SetGradeBG_SmokeType(int itemIndex)
    {
        SET_ACTIVE_GAMEOBJECT(true, ItemGradeBgSpr);
        // One call deals with the smoke and returns the colour for the background. That tint stays
        // on the sprite until ShowGrade sets it back to white.
        var color = GetShopItemGradeColor_New(itemIndex, ItemGradeSmokeSpr);
        if (ItemGradeBgSpr.Exists()) ItemGradeBgSpr.Color = color;
    }

    void HideRefiningIfClosed()
    {
        // This only ever hides. When the content is open, the widgets stay as earlier steps left
        // them, so call it after those steps.
        if (IsOpen(S14_CONTENTS_KEY.CONTENTS_KEY_1000)) return;
        SET_ACTIVE_GAMEOBJECT(false, ItemJaeryunIconSpr);
        SET_ACTIVE_GAMEOBJECT(false, ItemJaeryunLvValueLabel);
    }
}
