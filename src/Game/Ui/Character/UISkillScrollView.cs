/*
 * Feeds the rows of the skill page to a UIListView. Initialize stores the row count and hands over
 * the two callbacks; OnUpdateItem then asks UISkill for the skill at an index and fills the row
 * with it.
 */
using static Vantor.Game.GlobalEnumList.E_UI_DETAIL_TYPE;

namespace Vantor.Game;

/// <summary>The rows of <see cref="UISkill"/>.</summary>
public sealed class UISkillScrollView : Component
{
    public UIListView ListView = new();

    /// <summary>
    /// The marked row is kept as an index, not as an object, since objects are filled anew; -1
    /// matches no row.
    /// </summary>
    int currSkillItemMaxCnt, currSeleted = -1;
    UISkill? skillPanel;

    public void Initialize(int scrollViewItemType, int scrollViewItemTypeMaxCnt)
    {
        skillPanel = Object.GetAbove<UISkill>();
        currSkillItemMaxCnt = scrollViewItemTypeMaxCnt;
        (ListView.OnUpdateItem, ListView.OnGetItemCount) = (OnUpdateItem, OnGetItemCount);
        ListView.Clear();
        ListView.Init(0);
        SetScrollPosition();
    }

    /// <summary>Scrolls to the first row, wherever the list was on its way to.</summary>
    public void SetScrollPosition() => ListView.PanelReset_Test();

    public int OnGetItemCount() => currSkillItemMaxCnt;

    public void OnUpdateItem(int index, SceneObject obj)
    {
        if (ListView.E_UI_DetilType is not (E_SKILL_OPTION or (>= E_SKILL_COMMON and <= E_SKILL_PASSIVE))
            || obj.Get<UISkillItem_New>() is not { } row) return;
        // Without a page above, the row gets -1, the same value that GetSkillDataIndex gives for
        // an index out of range.
        row.SetSkillDataType(skillPanel?.GetSkillDataIndex(index) ?? -1, index, 0);
        row.SetOnSelectSkillSpr(index == currSeleted);
    }

    public void OnCurrSelectItem(int index)
    {
        // Stored for rows that OnUpdateItem fills later; the loop reaches only those the list
        // holds now.
        currSeleted = index;
        foreach (var row in ListView.GetList()) row.m_GameObject?.Get<UISkillItem_New>()?.SetOnSelectSkillSpr(row.m_Index == index);
    }

    /// <summary>Fills the rows anew, wherever the list stands.</summary>
    public void Reset() => ListView.Refresh(0);
}
