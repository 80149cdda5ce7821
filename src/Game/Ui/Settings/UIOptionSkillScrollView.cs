/*
 * Feeds the rows of the skill list to a list view and marks the chosen one. Initialize sets the
 * number of rows and two callbacks, through which the list view asks for the count and has its
 * rows filled. The skill of a row is fetched by index from the panel above. The chosen index is
 * kept here, so that a row filled later gets its mark as well.
 */
using static Vantor.Game.GlobalEnumList.E_UI_DETAIL_TYPE;

namespace Vantor.Game;

/// <summary>The rows of <see cref="UIOptionSkillList"/>.</summary>
public sealed class UIOptionSkillScrollView : Component
{
    const int None = -1, OfOptions = 1;

    public UIListView ListView = new();

    int currSkillItemMaxCnt, selected = None;
    UIOptionSkillList? optionSkillListPanel;

    public void Initialize(int scrollViewItemType, int scrollViewItemTypeMaxCnt)
    {
        optionSkillListPanel = Object.GetAbove<UIOptionSkillList>();
        // Count and callbacks are in place before Clear and Init, so the list view finds the new
        // ones if it asks at once.
        currSkillItemMaxCnt = scrollViewItemTypeMaxCnt;
        (ListView.OnUpdateItem, ListView.OnGetItemCount) = (OnUpdateItem, OnGetItemCount);
        ListView.Clear();
        ListView.Init(0);
    }

    public int OnGetItemCount() => currSkillItemMaxCnt;

    public void OnUpdateItem(int index, SceneObject obj)
    {
        if (ListView.E_UI_DetilType is not (E_SKILL_OPTION or (>= E_SKILL_COMMON and <= E_SKILL_PASSIVE))
            || obj.Get<UISkillItem_New>() is not { } row)
            return;
        // Without a panel the row gets skill -1.
        row.SetSkillDataType(optionSkillListPanel?.GetSkillDataIndex(index) ?? None, index, OfOptions);
        row.SetOnSelectSkillSpr(index == selected);
    }

    /// <summary>Fills the rows, of which none is chosen any more.</summary>
    public void Reset()
    {
        ListView.Refresh(0);
        // Must follow Refresh, during which rows can still be filled with the old mark.
        OnCurrSelectItem(None);
    }

    public void OnCurrSelectItem(int index)
    {
        selected = index;
        foreach (var row in ListView.GetList()) row.m_GameObject?.Get<UISkillItem_New>()?.SetOnSelectSkillSpr(row.m_Index == index);
    }
}
