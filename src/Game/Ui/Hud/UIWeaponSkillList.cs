using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Offers the skills that the character could put on a button: those of the weapon in hand.</summary>
public sealed class UIWeaponSkillList : Component
{
    const int Attack = 2, AnyWeapon = 1;

    public UIWeaponScrollView? ScrollView;

    /// <summary>The text in the place of an empty list.</summary>
    public Label? NothingLabel;

    List<int> weaponSkillList = [];
    int currTryChangeSkillSlotIndex = -1;        // the button that is to change

    public void Initialize()
    {
        weaponSkillList = [];
        Reset();
    }

    public void Reset()
    {
        currTryChangeSkillSlotIndex = -1;
        resetWeaponSkillScrollView(except: -1);
        setActivate(false);
    }

    public void SetActivate(int tryChangeSkillSlotIndex, bool isActive)
    {
        currTryChangeSkillSlotIndex = tryChangeSkillSlotIndex;
        var present = CurrentAvatar.mWeapon is >= 1 and <= 3 and var weapon
            ? CurrentAvatar.mSkillHotkeyInfo[4 * (weapon - 1) + tryChangeSkillSlotIndex] : -1;
        setActivate(isActive);                                       // before it is filled: hidden lists have no place for rows
        resetWeaponSkillScrollView(present);
        if (ScrollView is not null) SpringMover.Begin(ScrollView.Object, default, 8);
    }

    void resetWeaponSkillScrollView(int except)
    {
        weaponSkillList.Clear();
        var skills = CurrentAvatar.mSkillInfo;
        for (var row = 0; row < skills.GetLength(0); row++)
            if (skills[row, 0] is > 0 and var skill && skill != except && IsOffered(skill) && !weaponSkillList.Contains(skill))
                weaponSkillList.Add(skill);
        ScrollView?.Initialize(weaponSkillList.Count);
        SET_ACTIVE_GAMEOBJECT(weaponSkillList.Count == 0, NothingLabel);
    }

    static bool IsOffered(int skill) => Tables.GET_TYPE_INFO_1_WITH_SKILL_DATA(skill) == Attack
        && Tables.GET_TRIBE_INFO_2_WITH_SKILL_DATA(skill) is var weapon
        && (weapon == AnyWeapon || weapon == FindCurrCharacterSkillTribeCondition(1, 0));

    void setActivate(bool isActive) => Object.IsActive = isActive;

    public bool IsActiveState() => Object.IsActive;

    /// <returns>-1 outside the list.</returns>
    public int GetSkillDataIndex(int itemIndex) => itemIndex >= 0 && itemIndex < weaponSkillList.Count ? weaponSkillList[itemIndex] : -1;

    /// <summary>Lays a skill on the button. The server's answer closes the list.</summary>
    public void OnSelectCurrWeaponSkill(int currSkillIndex)
    {
        S01_GLOBAL_OBJECT.Instance.Click();
        UIInGame.Instance?.UISkillBtns?.SetRetistrationSkill(currTryChangeSkillSlotIndex, currSkillIndex);
    }

    public void OnClickExitBtn()
    {
        S01_GLOBAL_OBJECT.Instance.Click();
        currTryChangeSkillSlotIndex = -1;
        setActivate(false);
    }
}
