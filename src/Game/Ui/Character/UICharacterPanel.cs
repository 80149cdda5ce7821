namespace Vantor.Game;

/// <summary>The character's window: what it wears and carries, its values and its skills. Each is a page.</summary>
public sealed partial class UICharacterPanel : UIObj
{
    const int EquipmentPage = 0, ValuesPage = 1, SkillsPage = 2, None = -1;
    const int Click = 3;

    public CharacterCam? CharModel;

    int currActiveStep = None;

    public UIEquiment_new? Equipment => FindCurrentActiveUIContents(EquipmentPage) as UIEquiment_new;
    public UIStat? Stat => FindCurrentActiveUIContents(ValuesPage) as UIStat;
    public UISkill? Skill => FindCurrentActiveUIContents(SkillsPage) as UISkill;

    /// <summary>Opens the window with something that the character carries.</summary>
    public static void Show(int inventorySlot)
    {
        UIController.ShownScreen<UIInven>()?.DeActivateUI();             // the bar leads back to it
        UIInGame.Instance?.Mainmenu?.OpenCharacterPage();
        UIController.ShownScreen<UICharacterPanel>()?.Equipment?.ShowFromBag(inventorySlot);
    }

    public override void Initialize(int depth)
    {
        base.Initialize(depth);
        CharModel?.Initialize1();
        Object.Hide();
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_USE_INVEN_ITEM, CreateUIGachaPrefab);
        Listen(BCMsgID.SERVER_R_ADDED_GACHA_ITEM_NOTICE, GetGachaItemInfo);
        Listen(BCMsgID.SERVER_R_ADDED_GACHA_ITEM_NOTICE, GetGachaItemAmount);
        Listen(BCMsgID.UI_USE_RENAME_ITEM, onCallReNameCharacter);
        Listen(BCMsgID.UI_USE_LOOKCHANGE_ITEM, onCallCharacterLookChange);
        ListenForChildren();
    }

    public override void ActivateUI()
    {
        Object.Show();
        TurnTo(EquipmentPage);
        ForgetBoxes();
    }

    public override void DeActivateUI()
    {
        CharModel?.SetActiveCharacterCamera1(false);
        CloseChildren();
        Object.Hide();
        UIInGame.Instance?.ResetInGameMainUI();                          // other potions, weapons and skills may be at hand now
    }

    public void OnClickClose() => DeActivateUI();

    public void changeStep(int nextStep) => TurnTo(nextStep);

    public override void TurnTo(int page)
    {
        currActiveStep = page;
        if (IsShown(jewelManager)) jewelManager!.Object.Hide();
        base.TurnTo(page);
        CharModel?.SetActiveCharacterCamera1(page == EquipmentPage);
    }

    public void OnClickEquipMenu() => TurnTo(EquipmentPage);
    public void OnClickStatMenu() => TurnTo(ValuesPage);
    public void OnClickSkillMenu() => TurnTo(SkillsPage);

    public void SetSelectEquipSlot(int currSelectSlotIndex)
    {
        if (currActiveStep == EquipmentPage) Equipment?.OnSelectSlotItem(currSelectSlotIndex);
    }

    /// <summary>To be called when the character wears something else.</summary>
    public void UpdateEquipmentInfo()
    {
        if (currActiveStep == EquipmentPage && Object.IsActive) CharModel?.SetActiveCharacterCamera1(true);
        Equipment?.UpdateEquipmentData();
    }

    /// <summary>To be called when the character's values changed.</summary>
    public void UpdateCharacterData() => Stat?.UpDataStatData();

    public void OnExit_ItemInfoPopup() => Equipment?.OnExit_ItemInfoPopup();

    /// <summary>Shows something that moves to its place by a tween, from the beginning of its way each time.</summary>
    public void OnButtonSetActive(SceneObject? button, bool isActive)
    {
        button?.IsActive = isActive;
        if (button?.Get<PositionTween>() is not { } way) return;
        way.ResetToBeginning();
        way.IsEnabled = isActive;
    }

    // ---- to the title, where a character gets another name or other looks ----

    public void onCallReNameCharacter() => S01_GLOBAL_OBJECT.Instance.ReturnToTitle(step: 2);

    public void onCallCharacterLookChange() => S01_GLOBAL_OBJECT.Instance.ReturnToTitle(step: 3);
}
