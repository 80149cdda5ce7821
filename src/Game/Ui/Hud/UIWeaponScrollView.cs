/*
 * Connects a list view to the UIWeaponSkillList on the parent object. Initialize takes the number
 * of skills, and OnUpdateItem asks the panel which skill belongs to a row, so the panel must fill
 * its list before it calls Initialize.
 */
using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>The rows of a <see cref="UIWeaponSkillList"/>.</summary>
public sealed class UIWeaponScrollView : Component
{
    public UIListView ListView = new();

    int currSkillItemMaxCnt;
    UIWeaponSkillList? weaponSkillPanel;

    public void Initialize(int scrollViewItemTypeMaxCnt)
    {
        weaponSkillPanel = Object.Parent?.Get<UIWeaponSkillList>();
        ListView.Clear();
        // Stored before Init, since the list learns its length through OnGetItemCount.
        currSkillItemMaxCnt = scrollViewItemTypeMaxCnt;
        (ListView.OnUpdateItem, ListView.OnGetItemCount) = (OnUpdateItem, OnGetItemCount);
        ListView.Init(0);
    }

    public void Clear() => ListView.Clear();

    public UIWeaponSkillList? GetSkillListPanel() => weaponSkillPanel;

    public int OnGetItemCount() => currSkillItemMaxCnt;

    public void OnUpdateItem(int index, SceneObject obj)
    {
        // Lists of other detail types leave their rows untouched.
        if (ListView.E_UI_DetilType is E_UI_DETAIL_TYPE.E_SKILL_OPTION or >= E_UI_DETAIL_TYPE.E_SKILL_COMMON and <= E_UI_DETAIL_TYPE.E_SKILL_PASSIVE)
            obj.Get<UIWeaponSkillItem>()?.SetWeaponSkillData(index, weaponSkillPanel?.GetSkillDataIndex(index) ?? -1);
    }
}
