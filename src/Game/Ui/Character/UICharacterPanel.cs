namespace Vantor.Game;

/// <summary>The character's window: what it wears and carries, beside its model.</summary>
public sealed partial class UICharacterPanel : UIObj
{
    const int EquipmentPage = 0;

    public CharacterCam? CharModel;

    /// <summary>Sets jewels into things; made when it is first needed.</summary>
    public UIJewelManager? jewelManager { get; set; }

    UIEquiment_new? equipMentContents;
    int currActiveStep = -1;

    /// <summary>Where the box lies that is being opened.</summary>
    public int InvenIndex_Gacha { get; set; }

    /// <summary>The page with the equipment.</summary>
    public UIEquiment_new? Equipment => equipMentContents;

    /// <summary>The screen where the soul animal is dressed.</summary>
    public UISoulAnimalEquipPanel? AnimalEquipPanel { get; private set; }

    public UISoulAnimalEquipEnhance? AnimalEquipEnhance;
    public UISkill? Skill;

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
        equipMentContents = FindCurrentActiveUIContents(EquipmentPage) as UIEquiment_new;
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

    public void changeStep(int nextStep)
    {
        const int click = 3;
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(click);
        currActiveStep = nextStep;
        ActiveUIObjContentsOnlyOne(nextStep);
        CharModel?.SetActiveCharacterCamera1(nextStep == EquipmentPage);
        FindCurrentActiveUIContents(nextStep)?.Reset(0);
    }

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

    public void UpdateCharacterData() { }

    public void OnExit_ItemInfoPopup() => Equipment?.OnExit_ItemInfoPopup();

    public void OnClick_Jewel(bool isEquip, int itemSlotIndex) { }

    public void ResetGachaItemList() { }

    /// <summary>Whether a box is just being opened.</summary>
    public bool Check_ActiveSubPanel() => false;
}
