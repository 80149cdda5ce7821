namespace Vantor.Game;

/// <summary>A skill that a button could hold.</summary>
public sealed class UIWeaponSkillItem : Component
{
    public Sprite? WeaponSkillIcon;

    int currSkillIndex;

    public void SetWeaponSkillData(int index, int currentSkillIndex)
    {
        currSkillIndex = currentSkillIndex;
        var tables = S03_DATA_OBJECT.Instance;
        if (tables.mSKILL_INFO.Has(currentSkillIndex))
            WeaponSkillIcon?.SpriteName = UtilitySetting.GET_SKILL_2DSPR_NAME(tables.GetSKillIconIndex(tables.GET_2D_DATA_NUMBER_WITH_SKILL_DATA(currentSkillIndex)));
    }

    public void OnSelectCurrSkill() => Object.GetAbove<UIWeaponScrollView>()?.GetSkillListPanel()?.OnSelectCurrWeaponSkill(currSkillIndex);
}
