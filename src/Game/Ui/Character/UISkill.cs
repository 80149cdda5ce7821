using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The page of the skills that the character has, and could learn. Its rows ask the server; the page follows its answers.</summary>
public sealed partial class UISkill : UIObjContents
{
    const int None = -1, CommonTab = 0;

    static readonly Color dimmed = Color.FromBytes(128, 121, 141);

    /// <summary>The pictures that light up the buttons of the tabs.</summary>
    public Sprite?[] SelectMenuSpr = [];

    public Label?[] MenuLabel = [];
    public UIQuickSlotManager? QuickSlotManager;
    public UISkillScrollView? SkillScrollView;
    public UISkillInfo? UiSkillInfoSet;
    public UIWeaponPreset? WeaponPreset;
    public Label? SkillPointLabel;

    /// <summary>The text in the place of an empty list.</summary>
    public Label? NothingLabel;

    int currActiveStep = None;
    int currRegistSkillIndex = None, currRegistItemIndex = None;         // chosen last
    int learning = None;                                                 // the skill that is to be learnt

    public override void InitializeContents()
    {
        ReadOnlySpan<int> captions = [100165, 100150, 100166];
        for (var i = 0; i < captions.Length; i++) SET_LABEL(MenuLabel.ElementAtOrDefault(i), VynStringTable.Get(captions[i]), Color.White);
        setSkillPointLabel();
        QuickSlotManager?.Initialize();
        WeaponPreset?.Initialize();
        HideSides();
        base.InitializeContents();
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_CLICK_SKILL_INFO, SetSkillInfo);
        Listen(BCMsgID.UI_SET_REGISTRAT_SKILL, SetRegistrationCurrSkill);
        Listen(BCMsgID.UI_UPDATE_SKILL_LIST, UpdateSkillInfoList);
        Listen(BCMsgID.UI_SKILL_QUICKSLOT_CLOSE, OnCloseClikSlot);
        Listen(BCMsgID.UI_SKILL_POINT_CHANGE, setSkillPointLabel);
    }

    /// <summary>Fills the page, which must be shown already: a hidden list has no place for rows.</summary>
    public override void Reset(int type)
    {
        HideSides();
        WeaponPreset?.SelectWeaponPresetData(0);                         // another weapon may be in hand now
        changeStep(CommonTab);
        setSkillPointLabel();
        base.Reset(0);
    }

    void HideSides()
    {
        currActiveStep = None;
        QuickSlotManager?.SetActiveSkillQuickSlot(false);
        UiSkillInfoSet?.SetActiveSkillInfo(false);
    }

    public void OnClick_COMMON_Skill() => changeStep(CommonTab);
    public void OnClick_ATTACK_Skill() => changeStep(1);
    public void OnClick_BUFF_Skill() => changeStep(2);
    public void OnClick_PASSIVE_Skill() => changeStep(3);

    public void changeStep(int nextStep)
    {
        if (currActiveStep == nextStep) return;
        currActiveStep = nextStep;
        doActive(nextStep);
    }

    void doActive(int activeStep)
    {
        Global.Click();
        setCurrActivateSkillSetIndexs(activeStep);
        SkillScrollView?.Initialize(0, currActivateSkillIndexs.Count);
        for (var i = 0; i < SelectMenuSpr.Length; i++) LightTab(i, isLit: i == activeStep);
        SET_ACTIVE_GAMEOBJECT(currActivateSkillIndexs.Count == 0, NothingLabel);
        if (currActivateSkillIndexs.Count == 0) UiSkillInfoSet?.SetActiveSkillInfo(false);
        else SetSkillInfo(currActivateSkillIndexs[0], 0);
    }

    void LightTab(int tab, bool isLit)
    {
        SelectMenuSpr[tab]?.Object.Parent?.Get<Button>()?.NormalSprite = isLit ? "UI_IMG_TAP_BG_ON" : "UI_IMG_TAP_BG_OFF";
        MenuLabel.ElementAtOrDefault(tab)?.Color = isLit ? Color.White : dimmed;
    }

    /// <summary>Chooses a skill: its row is marked, and everything about it is told. A question where another one is to lie is over.</summary>
    public void SetSkillInfo(int currSelectSkillIndex, int currSelectItemIndex)
    {
        if (currSelectSkillIndex < 1) return;
        (currRegistSkillIndex, currRegistItemIndex) = (currSelectSkillIndex, currSelectItemIndex);
        SkillScrollView?.OnCurrSelectItem(currSelectItemIndex);
        QuickSlotManager?.SetActiveSkillQuickSlot(false);
        UiSkillInfoSet?.SetSkillInfoData(currSelectSkillIndex);
        UiSkillInfoSet?.SetActiveSkillInfo(true);
    }

    /// <summary>Asks on which button the skill is to lie. Closing that question chooses the former skill, so the new one comes after it.</summary>
    public void SetRegistrationCurrSkill(int currSelectSkillIndex, int currSelectItemIndex)
    {
        if (currSelectSkillIndex <= 0) return;
        QuickSlotManager?.Reset();
        SetSkillInfo(currSelectSkillIndex, currSelectItemIndex);
        QuickSlotManager?.SetRegistrationCurrSkill(currSelectSkillIndex);
        UiSkillInfoSet?.SetActiveSkillInfo(false);
    }

    /// <summary>The skill of a row, or -1.</summary>
    public int GetSkillDataIndex(int currSkillIndex) =>
        currSkillIndex >= 0 && currSkillIndex < currActivateSkillIndexs.Count ? currActivateSkillIndexs[currSkillIndex] : None;

    /// <summary>To be called when a skill was learnt or laid at hand. Rows keep their places until a tab is opened again.</summary>
    public void UpdateSkillInfoList()
    {
        const int changed = 286;
        if (learning > 0 && IsContainNetSkillInfo(learning))
        {
            Pointer.ChangeMeaning();                                     // the button that has taught it improves it from now on
            learning = None;
        }
        Global.PLAY_UI_EFFECT_SOUND(changed);
        SkillScrollView?.Reset();
        QuickSlotManager?.Reset();
        UiSkillInfoSet?.Reset();
        setSkillPointLabel();
    }

    public void OnCloseClikSlot()
    {
        SkillScrollView?.Reset();
        SetSkillInfo(currRegistSkillIndex, currRegistItemIndex);
    }

    public void setSkillPointLabel() => SET_LABEL(SkillPointLabel, $"{CurrentAvatar.mSkillPoint:n0}", Color.White);

    /// <summary>The points that the next grade of a skill costs, or learning it.</summary>
    public static int CostOf(int skill) => IsContainNetSkillInfo(skill) ? 1 : Tables.GetNeedLearnPoint(skill);

    public static bool CanLearn(int skill) => CurrentAvatar.mSkillPoint is > 0 and var points && points >= CostOf(skill)
        && GetCurrSkillLv(skill) < Tables.GetMaxUpgradePoint(skill);

    /// <summary>Spends points on a skill.</summary>
    public void Learn(int skill, int row)
    {
        if (CurrentAvatar.mSkillPoint < 1)
        {
            Global.Refuse(100335);                                       // no points
            return;
        }
        Global.Click();
        if (CurrentAvatar.mSkillPoint < CostOf(skill)) Global.Refuse(100335);
        else if (GetCurrSkillLv(skill) >= Tables.GetMaxUpgradePoint(skill)) Global.Refuse(100336);
        else
        {
            SetSkillInfo(skill, row);
            if (!IsContainNetSkillInfo(skill)) learning = skill;
            S02_NETWORK_OBJECT.Instance.T_USE_SKILL_POINT(CostOf(skill), skill);
        }
    }

    /// <summary>Learns the skill that was chosen last.</summary>
    public void LearnChosen() => Learn(currRegistSkillIndex, currRegistItemIndex);
}
