/*
 * Builds one row per section from a hidden template, then fills and shows the rows that suit the
 * thing on display. Both reOrganizeItemPreset overloads collect their values into a Details and
 * hand it to Arrange, which asks the matching isVisibleAbility about each row. loadItemDatas has
 * to run first, since Arrange returns at once without its array. The setSuperImprove methods
 * separately drive the enhance button's caption and the line about safe improvements. Both halves
 * read the panel's current type, item and improvement, so these must be set before a call.
 */
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The sections of details below the head, and how improvements go on beyond the usual.</summary>
public sealed partial class UIEquipmentInfo_new
{
    const int Sections = 7;

    /// <summary>What the sections are filled with.</summary>
    /// <param name="Sockets">For the section that shows them.</param>
    /// <param name="SocketsOfOthers">For all other sections.</param>
    /// <param name="PetExperience">-1: as the character's record has it.</param>
    readonly record struct Details(int[]? Sockets, int[]? SocketsOfOthers, int SafeData, int Experience, int Slot = 0, int PetExperience = -1);

    void loadItemDatas()
    {
        activeAbilities = new SceneObject[Sections];
        if (ItemDataPreset is null) return;
        ItemDataPreset.Hide();
        for (var i = 0; i < Sections; i++)
        {
            var row = activeAbilities[i] = ItemDataPreset.Copy(ItemDataListRoot);
            // The row's position is its section number here and again in Arrange, so the order of
            // the children must not change.
            row.Get<ItemInfoSlot>()?.SetData(i);
            row.SetLocal(default, Quaternion.Identity, Vector3.One);
            row.Show();
        }
    }

    /// <summary>Ends the sections for good.</summary>
    public void ClearItemDatas()
    {
        // Walks a copy of the child list, so that destroying rows cannot disturb the loop.
        foreach (var row in ItemDataListRoot?.Children.ToList() ?? []) row.Destroy();
    }

    /// <summary>
    /// The result is ignored: success and failure both refill the rows.
    /// </summary>
    public void refresh_ItemPreset(int result) => reOrganizeItemPreset();

    /// <summary>Fills the sections for what the panel shows.</summary>
    public void reOrganizeItemPreset()
    {
        var item = GET_CURRENT_ITEMFACTOR();
        // Carried and traded things take everything from their record, and only they pass a slot.
        // Shop and market use the panel's own sockets with experience 0. The default mixes both:
        // the panel's sockets for the socket section, the record's for the others.
        Arrange(row => isVisibleAbility(row, currItemIndex), currType switch
        {
            Carried or Traded or 10 => new(item.mSocketInfo, item.mSocketInfo, item.mImproveSafeDate, item.mExperience, currItemInvenSlotIndex),
            Shop or Market => new(currSocketInfo, currSocketInfo, currImproveSafeData, 0),
            UISoulAnimalEquipPanel.TYPE_EQUIPMENT or UISoulAnimalEquipPanel.TYPE_INVENTORY => new(currSocketInfo, null, currImproveSafeData, 0),
            _ => new(currSocketInfo, item.mSocketInfo, item.mImproveSafeDate, item.mExperience),
        });
    }

    /// <summary>Fills the rows for a thing that lies in no slot.</summary>
    public void reOrganizeItemPreset(ITEM_FACTOR itemInfo)
    {
        var details = new Details(itemInfo.mSocketInfo, itemInfo.mSocketInfo, currImproveSafeData, itemInfo.mExperience, 0, itemInfo.mExperience);
        // A carried thing does have a slot, so it is passed on, and -1 replaces the pet experience
        // set just above.
        if (currType == Carried) details = details with { Slot = currItemInvenSlotIndex, PetExperience = -1 };
        Arrange(row => isVisibleAbility(row, itemInfo), details);
    }

    void Arrange(Func<int, bool> isVisible, in Details details)
    {
        if (ItemDataListRoot is null || activeAbilities is null) return;
        for (var i = 0; i < Math.Min(ItemDataListRoot.Children.Count, Sections); i++)
        {
            // Visibility comes first because a hidden row is not filled; it keeps its old values
            // until a later call shows it.
            activeAbilities[i].IsActive = isVisible(i);
            if (!activeAbilities[i].IsActive || activeAbilities[i].Get<ItemInfoSlot>() is not { } section) continue;
            if (i == ItemInfoSlot.Sockets) section.Set_SocketAbilities(currItemIndex, details.Sockets);
            else section.ResetData(i, currItemIndex, currImprove, details.SafeData, currMelt, details.Experience, currType, details.Slot,
                details.PetExperience, sin3Option: true, details.SocketsOfOthers);
        }
        // Comes after the loop, when it is settled which rows are shown.
        Fit();
    }

    public void refresh_AbilityScrollView()
    {
        if (ItemDataListRoot?.Parent?.Get<ScrollView>() is { IsRunning: true } view) view.Rewind();
    }

    /// <summary>Whether a section is shown for what the panel shows.</summary>
    /// <param name="itemIndex">Does not matter.</param>
    public bool isVisibleAbility(int idx, int itemIndex)
    {
        var item = GET_CURRENT_ITEMFACTOR();
        // For these types a bare record stands in, with only index and sockets set; without
        // sockets it gets five zeros.
        if (currType is Closed or Shop or Market or UISoulAnimalEquipPanel.TYPE_EQUIPMENT)
            item = new ITEM_FACTOR { mIndex = currItemIndex, mSocketInfo = currSocketInfo ?? new int[5] };
        // Part 16 counts for abilities here, while the overload for a loose thing stops at 15.
        return idx switch
        {
            ItemInfoSlot.Abilities => Check_CanPetJewelEquipableItem(item.mIndex) || HasAbilities(item, lastPart: 16),
            ItemInfoSlot.UseEffects => Check_IsPosition(Tables.GET_POTION_TYPE_1_WITH_ITEM_DATA(item.mIndex)),
            _ => IsVisible(idx, item),
        };
    }

    /// <summary>Whether a section is shown for a thing that lies in no slot.</summary>
    public bool isVisibleAbility(int idx, ITEM_FACTOR currItem) => idx switch
    {
        ItemInfoSlot.Abilities => HasAbilities(currItem, lastPart: 15),
        ItemInfoSlot.UseEffects => KindOf(currItem.mIndex) == E_ITEM_TYPE.E_POTION,
        _ => IsVisible(idx, currItem),
    };

    /// <summary>
    /// Callers settle abilities and use effects before coming here. Descriptions appear for parts
    /// below 2, for 8 and from 10 up, so not for 2 to 7 or 9.
    /// </summary>
    static bool IsVisible(int section, in ITEM_FACTOR item) => section switch
    {
        ItemInfoSlot.Sockets => CHECK_CAN_JEWEL_INSTALL(item.mIndex, enabledAnimal: true) || CHECK_CAN_PET_JEWEL_INSTALL(item.mIndex),
        ItemInfoSlot.Descriptions => PartOf(item.mIndex) is < 2 or 8 or > 9,
        _ => false,
    };

    static bool HasAbilities(ITEM_FACTOR item, int lastPart)
    {
        const int headgear = 11;
        var kind = Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(item.mIndex);
        var part = PartOf(item.mIndex);
        if (Check_JewelType(kind) || IsValidSoulAnimalEquipByType(kind)) return true;
        // Headgear must also pass check_HaveState: part 12 shows at once, part 11 only with
        // something to list.
        return part >= 2 && part <= lastPart && (part != headgear || check_HaveState(ref item));
    }

    // ---- improvements beyond the usual ----

    public void setSuperImprove(int slotIndex)
    {
        var item = GET_SELECT_ITEM_FACTOR(slotIndex, currType == Worn);
        setSuperImprove(ref item);
    }

    /// <summary>Tells how many improvements are still safe, or when they will be again.</summary>
    public void setSuperImprove(ref ITEM_FACTOR selectItem)
    {
        var isSpecial = IsSuperImproved(selectItem.mIndex, currImprove);
        var isCostume = selectItem.Check_IsCostume();
        var caption = VynStringTable.Get(isSpecial && !isCostume ? 10498 : (int)BtnText.Enhance);
        SET_LABEL(BtnsLabel.ElementAtOrDefault(BTN_INDEX_ENHANCE), caption, Color.White);
        if (!isSpecial && !IsAnimal) SET_ACTIVE_GAMEOBJECT(false, hungryInfoObj);
        // The caption is already set by now, so it changes even while this content is closed.
        if (!isSpecial || isCostume || !IsOpen(S14_CONTENTS_KEY.CONTENTS_KEY_306))
        {
            HideSuperImprove();
            return;
        }
        var (left, time) = (selectItem.Get_LeftSafeImproveCount(), Get_RemainTime(selectItem.mImproveSafeDate));
        var count = VynStringTable.Get(10423, left);                                 // "Safe improvements left: 5"
        // An event outranks everything. The waiting time shows only when no safe improvement is
        // left: 0 left with time running gives the time, 2 left gives the count.
        var text = selectItem.IsSuperImproveEventApply() ? $"{count} [FFFF00FF]{VynStringTable.Get(12241)}[-]"
            : left < 1 && time > 0 ? Get_RemainTimeString(time)
            : count;
        SET_LABEL(superImproveInfoLabel, text, Color.White);
        ShowSuperImprove(true);
    }

    /// <summary>
    /// Switches visibility only; the label keeps the text setSuperImprove last gave it.
    /// </summary>
    public void setSuperImproveInfo() =>
        ShowSuperImprove(checkShowSuperImproveInfo() && IsOpen(S14_CONTENTS_KEY.CONTENTS_KEY_306));

    public bool checkShowSuperImproveInfo() =>
        GET_CURRENT_ITEMFACTOR() is var item && !item.Check_IsCostume() && IsSuperImproved(item.mIndex, currImprove);

    void HideSuperImprove() => ShowSuperImprove(false);

    void ShowSuperImprove(bool isShown)
    {
        SET_ACTIVE_GAMEOBJECT(isShown, suerImproveObj);
        SET_ACTIVE_GAMEOBJECT(isShown, superImproveInfoLabel);
    }
}
