using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The details of a thing offer the smith's work. Here it is decided whether he takes it, and his panel opens.</summary>
public sealed partial class UIEquiment_new
{
    const string FeedingPopup = "UIConsumePetAndAnimalPopup";

    public UIChar_Enhance? EnhanceInfo;
    public UIChar_Upward? UpwardInfo;
    public UIChar_Melt? MeltInfo;
    public UIChar_DownGrade? DownGradeInfo;
    public UIChar_ImproveCountReset? ImproveCountInfo;

    /// <summary>The panel that asks before something is used on the soul animal.</summary>
    public UIChar_UseDescription? useDescriptionPanel;

    static CharacterCam? Model => UIController.Screen<UICharacterPanel>()?.CharModel;

    ITEM_FACTOR Selected => GET_SELECT_ITEM_FACTOR(Get_SlotIndex(), isEquipItem);

    void ListenToSmith()
    {
        Listen(BCMsgID.UI_CLICK_EHANCE_BUTTON, OnClick_Ehance_Btn);
        Listen(BCMsgID.UI_CLICK_UPDOWN_BUTTON, OnClick_UpDown_Btn);
        Listen(BCMsgID.UI_CLICK_MELT_BUTTON, OnClick_Melt_Btn);
        Listen(BCMsgID.UI_CLICK_DOWN_GRADE_BUTTON, OnClick_DownGrade_Btn);
        Listen(BCMsgID.UI_CLICK_RESET_IMPROVE, OnClick_ResetImprove_Btn);
        Listen(BCMsgID.UI_CLICK_USE_DESCRIPTION_ITEM, OnClick_DescriptionUsePanel);
        if (AssetLoad.HasUIPrefab(FeedingPopup)) Listen(BCMsgID.UI_SOUL_ANIMAL_MERGE, OnClick_SoulAnimalMerge);
    }

    void InitializeSmith()
    {
        EnhanceInfo?.initialize();
        UpwardInfo?.initialize();
        MeltInfo?.initialize();
        DownGradeInfo?.initialize();
        ImproveCountInfo?.initialize();
        useDescriptionPanel?.OnClickClose();
        HideSmith(isAll: true);
    }

    /// <summary>Whether the hammer is in the air.</summary>
    public bool IsSmithAtWork => EnhanceInfo is { IsWorking: true } || UpwardInfo is { IsWorking: true } || MeltInfo is { IsWorking: true };

    /// <param name="isAll">Also the small panels. When the page comes back, something else may lie where their thing was.</param>
    void HideSmith(bool isAll)
    {
        foreach (var panel in (ReadOnlySpan<Component?>)[EnhanceInfo, UpwardInfo, MeltInfo]) SET_ACTIVE_GAMEOBJECT(false, panel);
        if (!isAll) return;
        SET_ACTIVE_GAMEOBJECT(false, DownGradeInfo);
        SET_ACTIVE_GAMEOBJECT(false, ImproveCountInfo);
    }

    public void OnClick_Ehance_Btn()
    {
        var item = Selected;
        var most = item.Check_IsCostume() ? MAX_LIMIT_IMPROVE_COSTUME
            : Tables.GET_STEP_WITH_ITEM_DATA(item.mIndex) == 3 ? MAX_LIMIT_IMPROVE_3SIN_SET
            : MAX_LIMIT_IMPROVE;
        if (item.mImprove >= most) Refuse(10446);                                                    // it can get no better
        // no safe attempt is left
        else if (IsSuperImproved(item.mIndex, item.mImprove) && item.Get_LeftSafeImproveCount() <= 0 && !item.IsSuperImproveEventApply())
            Refuse(10447);
        else if (EnhanceInfo is { } panel)
        {
            panel.Reset(0);
            Open(panel);
        }
    }

    public void OnClick_UpDown_Btn()
    {
        if (isEquipItem && currSelectItemEquipInfoSlotIndex == EquipSlot.Pet)
        {
            OnClick_SoulAnimalMerge();
            return;
        }
        var item = getCurrentSelectItemIndex();
        var next = Tables.GET_UPGRADE_NEXT_INDEX_WITH_ITEM_DATA(item);
        var level = CurrentAvatar.mLevel;
        if (next == -1) Refuse(10448);                                                               // the last of its line
        else if (next == 0) Refuse(10449);                                                           // it has no line
        // too low a level
        else if (level < Tables.GET_UPGRADE_LEVEL_WITH_ITEM_DATA(item) || level < Tables.GET_UPGRADE_LEVEL_WITH_ITEM_DATA(next)) Refuse(10450);
        else if (UpwardInfo is { } panel)
        {
            panel.Reset(0);
            Open(panel);
        }
    }

    /// <param name="invenIndex">Where the thing lies; -1 when it is worn.</param>
    public void OnClick_Melt_Btn(int invenIndex)
    {
        const int never = 2;
        var item = Selected;
        // no more goes into it
        if (!IsPossibleMelt(item.mIndex, item.mMelt) || Tables.GET_CHECK_MELT_WITH_ITEM_DATA(item.mIndex) == never) Refuse(10451);
        else if (MeltInfo is { } panel)
        {
            panel.Reset(-1);
            Open(panel);
        }
    }

    void Open(AnvilPanel panel)
    {
        Model?.SetActiveCharacterCamera1(false);
        var slot = Get_SlotIndex();
        if (!isEquipItem) panel.OnSelectInvenItem(Selected.mIndex, slot, Tables.GetItemAtlas(Selected.mIndex), isEquip: false);
        else if (slot == EquipSlot.SecondWeapon) panel.OnSelectInvenItem_Sub(Slots[slot]?.GetSlectSlotAtlas());
        else panel.OnSelectInvenItem(Selected.mIndex, slot, Slots[slot]?.GetSlectSlotAtlas(), isEquip: true);
        panel.Object.Show();
    }

    public void OnClick_DownGrade_Btn()
    {
        var item = getCurrentSelectItemIndex();
        if (!Check_HaveDownGradeItem()) Refuse(10452);                                               // no stone for it
        else if (!Get_DownGradePosibleIndex(item)) Refuse(10453);                                    // nothing comes before it
        else if (DownGradeInfo is { } panel)
        {
            panel.Reset(-1);
            panel.RegistItem(item, Get_SlotIndex(), isEquipItem);
            panel.setActivate(true);
        }
    }

    public void OnClick_ResetImprove_Btn()
    {
        var item = Selected;
        if (item.IsSuperImproveEventApply()) Refuse(12237);                                          // everything is safe now
        else if (item.Get_LeftSafeImproveCount() >= 1) Refuse(10454);                                // some attempts are left
        else if (Get_RemainTime(item.mImproveSafeDate) >= 0) Refuse(10455);                          // too soon after the last time
        else if (!Check_HaveImproveResetItem()) Refuse(10430);                                       // no stone for it
        else if (ImproveCountInfo is { } panel)
        {
            panel.Reset(0);
            panel.RegistItem(Get_SlotIndex(), isEquipItem);
            panel.setActivate(true);
        }
    }

    public void OnClick_DescriptionUsePanel(string title, string description, Action act, string btLabel) =>
        useDescriptionPanel?.SetUseDescription(title, description, act, btLabel);

    /// <summary>Feeds pets or soul animals to the one that the character has with it.</summary>
    public void OnClick_SoulAnimalMerge()
    {
        if (!isEquipItem || currSelectItemEquipInfoSlotIndex is not (EquipSlot.Pet or EquipSlot.Animal)) return;
        if (!AssetLoad.HasUIPrefab(FeedingPopup) || AssetLoad.CreateUIPrefabLoad(FeedingPopup) is not { } popup) return;
        AttachObj(popup, UIController.Instance?.Object);
        popup.Get<UIConsumePetAndAnimalPopup>()?.Init(currSelectItemEquipInfoSlotIndex == EquipSlot.Pet
            ? UIConsumePetAndAnimalPopup.ConsumeItemType.PET : UIConsumePetAndAnimalPopup.ConsumeItemType.ANIMAL);
        Model?.SetActiveCharacterCamera1(false);
    }
}
