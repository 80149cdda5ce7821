/*
 * Shows one costume's details in a popup and hands its two buttons on to the UICostumeCombine
 * screen, which does the registering. Initialize writes the fixed texts and leaves the popup
 * hidden. SetActive then fills _itemData and sets the visibility, and Reset clears the details and
 * hides the popup again.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Everything about a costume, and the two buttons that lay it onto the table.</summary>
public sealed class UICostumeInfoPopup : Component
{
    public UIEquipmentInfo_new? _itemData;
    public Label? _itemAmountLabel, _warningDescLabel;
    public Label?[] BtnLabels = [];

    /// <summary>
    /// Looked up anew at each use, so a button does nothing while the lookup gives null.
    /// </summary>
    static UICostumeCombine? Screen => UIController.Screen<UICostumeCombine>();

    public void Initialize()
    {
        _itemData?.Initialize();
        SET_LABEL(_itemAmountLabel, "1", Color.White);
        SET_LABEL(_warningDescLabel, VynStringTable.Get(100579), Color.Red);         // the material will be gone
        SET_LABEL(BtnLabels.ElementAtOrDefault(0), VynStringTable.Get(100580), Color.White);
        SET_LABEL(BtnLabels.ElementAtOrDefault(1), VynStringTable.Get(100581), Color.White);
        Object.Hide();
    }

    public void SetActive(bool isActive, int type, int slotIndex, int itemInvenSlotIndex, Atlas? currSelectAtlas, bool isSubWeapon)
    {
        // A null atlas leaves everything as it was, visibility included; Reset hides the popup
        // without needing one.
        if (currSelectAtlas is null) return;
        Object.IsActive = isActive;
        _itemData?.SetActivateForCostumeInfo(isActive, type, slotIndex, itemInvenSlotIndex, currSelectAtlas);
        _itemData?.refresh_AbilityScrollView();
    }

    public void OnClickRegisterCostumeMainSlot() => Screen?.SetRegisterMainCostumeItemData();

    public void OnClickRegisterCostumeMaterialSlot() => Screen?.SetRegisterMaterialCostumeItemData();

    public void OnClickExit()
    {
        S01_GLOBAL_OBJECT.Instance.Click();
        Reset();
    }

    public void Reset()
    {
        _itemData?.Reset();
        Object.Hide();
    }
}
