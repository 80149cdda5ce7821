/*
 * Shows one skill's icon and, when chosen, passes its number through the enclosing
 * UIWeaponScrollView to the UIWeaponSkillList.
 */
namespace Vantor.Game;

/// <summary>A skill that a button could hold.</summary>
public sealed class UIWeaponSkillItem : Component
{
    public Sprite? WeaponSkillIcon;

    int currSkillIndex;

    public void SetWeaponSkillData(int index, int currentSkillIndex)
    {
        currSkillIndex = currentSkillIndex;
        // An index that the skill table lacks, such as -1, leaves the icon unchanged.
        if (S03_DATA_OBJECT.Instance.mSKILL_INFO.Has(currentSkillIndex)) WeaponSkillIcon?.SpriteName = UtilitySetting.IconOfSkill(currentSkillIndex);
    }

    public void OnSelectCurrSkill() => Object.GetAbove<UIWeaponScrollView>()?.GetSkillListPanel()?.OnSelectCurrWeaponSkill(currSkillIndex);
}
