using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Asks on which of the four buttons of the weapon in hand a skill is to lie.</summary>
public sealed class UIQuickSlotManager : Component
{
    const int None = -1, KeysOfWeapon = 4;

    public UIQuickSlot?[] QuickSlots = [];
    public Label? TitleLabel, SubTitleLabel;

    /// <summary>The atlas with the picture of an empty button.</summary>
    public Atlas? defaultAtlas;

    Atlas? skillAtlas;
    int[]? reservationSkillList;                 // the skill on each button

    /// <summary>The skill that waits for a button.</summary>
    public int CurrReadyRegistrationSkillIndex { get; private set; } = None;

    public void Initialize()
    {
        skillAtlas = AssetLoad.LoadUIAtlas("SkillIcon") ?? skillAtlas;
        reservationSkillList ??= new int[QuickSlots.Length];
        foreach (var slot in QuickSlots) slot?.Initialize();
        SET_LABEL(TitleLabel, VynStringTable.Get(100348), Color.White);
        SET_LABEL(SubTitleLabel, VynStringTable.Get(100349), Color.FromBytes(132, 159, 178));
        setQuickSlotSkills();
    }

    /// <summary>Shows the skills on their buttons. What cannot lie on one leaves it as it was.</summary>
    void setQuickSlotSkills()
    {
        if (reservationSkillList is null) return;
        var first = CurrentAvatar.mWeapon is (2 or 3) and var weapon ? KeysOfWeapon * (weapon - 1) : 0;
        for (var i = 0; i < QuickSlots.Length; i++)
        {
            var skill = i < KeysOfWeapon ? CurrentAvatar.mSkillHotkeyInfo[first + i] : 0;
            if (checkCurrSkillReservePossible(skill)) reservationSkillList[i] = skill;
            QuickSlots[i]?.SetSkillHotKeyData(i, reservationSkillList[i], reservationSkillList[i] != 0 ? skillAtlas : defaultAtlas);
        }
    }

    public bool checkCurrSkillReservePossible(int currSkillIndex) => IsCurrSkillTypeAttack(currSkillIndex);

    public void SetRegistrationCurrSkill(int skillIndex)
    {
        CurrReadyRegistrationSkillIndex = skillIndex;
        foreach (var slot in QuickSlots) slot?.SetReadyRegistrationHotSkill(true);
        SetActiveSkillQuickSlot(true);
    }

    public void SetActiveSkillQuickSlot(bool isActive) => Object.IsActive = isActive;

    public void Reset()
    {
        setQuickSlotSkills();
        OnClickClose();
    }

    public void OnClickClose()
    {
        CurrReadyRegistrationSkillIndex = None;
        foreach (var slot in QuickSlots) slot?.Reset();
        SetActiveSkillQuickSlot(false);
        BroadCastMessenger.Broadcast(BCMsgID.UI_SKILL_QUICKSLOT_CLOSE);
    }
}
