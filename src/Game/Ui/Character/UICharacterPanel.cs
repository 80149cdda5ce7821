namespace Vantor.Game;

/// <summary>The character's window: what it wears and carries, its values and its skills. Each is a page.</summary>
public sealed partial class UICharacterPanel : UIObj
{
    const int EquipmentPage = 0, ValuesPage = 1, SkillsPage = 2, None = -1;

    public CharacterCam? CharModel;

    /// <summary>Sets jewels into things; made when it is first needed.</summary>
    public UIJewelManager? jewelManager { get; set; }

    int currActiveStep = None;

    /// <summary>Where the box lies that is being opened.</summary>
    public int InvenIndex_Gacha { get; set; }

    public UIEquiment_new? Equipment => FindCurrentActiveUIContents(EquipmentPage) as UIEquiment_new;
    public UIStat? Stat => FindCurrentActiveUIContents(ValuesPage) as UIStat;
    public UISkill? Skill => FindCurrentActiveUIContents(SkillsPage) as UISkill;

    /// <summary>The screen where the soul animal is dressed.</summary>
    public UISoulAnimalEquipPanel? AnimalEquipPanel { get; private set; }

    public UISoulAnimalEquipEnhance? AnimalEquipEnhance;

    /// <summary>Whether the soul animal's screen covers the character's model.</summary>
    public bool IsSubViewActive => AnimalEquipPanel is { Object.IsActive: true } || AnimalEquipEnhance is { Object.IsActive: true };

    /// <summary>Opens the window, or closes it.</summary>
    public static void Toggle()
    {
        if (UIController.ShownScreen<UICharacterPanel>() is { } window) window.DeActivateUI();
        else UIController.Open<UICharacterPanel>("UICharacter");
    }

    public override void Initialize(int depth)
    {
        base.Initialize(depth);
        Object.Hide();
    }

    public override void ActivateUI()
    {
        Object.Show();
        changeStep(EquipmentPage);
    }

    public override void DeActivateUI()
    {
        CharModel?.SetActiveCharacterCamera1(false);
        Object.Hide();
        UIInGame.Instance?.ResetInGameMainUI();                          // other potions, weapons and skills may be at hand now
    }

    public void changeStep(int nextStep) => TurnTo(nextStep);

    public override void TurnTo(int page)
    {
        currActiveStep = page;
        base.TurnTo(page);
        CharModel?.SetActiveCharacterCamera1(page == EquipmentPage);
    }

    public void OnClickEquipMenu() => TurnTo(EquipmentPage);
    public void OnClickStatMenu() => TurnTo(ValuesPage);
    public void OnClickSkillMenu() => TurnTo(SkillsPage);

    public void OnClickClose() => DeActivateUI();

    public void SetSelectEquipSlot(int currSelectSlotIndex)
    {
        if (currActiveStep == EquipmentPage) Equipment?.OnSelectSlotItem(currSelectSlotIndex);
    }

    /// <summary>The character wears something else.</summary>
    public void UpdateEquipmentInfo()
    {
        if (currActiveStep == EquipmentPage && Object.IsActive) CharModel?.SetActiveCharacterCamera1(true);
        Equipment?.UpdateEquipmentData();
    }

    /// <summary>Its values changed.</summary>
    public void UpdateCharacterData() => Stat?.UpDataStatData();

    public void OnExit_ItemInfoPopup() => Equipment?.OnExit_ItemInfoPopup();

    public void OnClick_Jewel(bool isEquip, int itemSlotIndex) { }

    public void ResetGachaItemList() { }

    /// <summary>Whether a box is just being opened.</summary>
    public bool Check_ActiveSubPanel() => false;
}
