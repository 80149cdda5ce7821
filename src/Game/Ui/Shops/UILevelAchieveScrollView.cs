/*
 * Sorts the numbers of the level event's rewards into three lists and feeds the chosen one to the
 * list view. UILevelAchieveEvent sets sortIndex first and then calls Initialize, which rebuilds
 * the lists and resets the view; the view gets its count and rows through the two callbacks.
 */
using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>The rewards of the level event, one sort at a time. Gear and recipes are the character's own people's.</summary>
public sealed class UILevelAchieveScrollView : Component
{
    public UIListView ListView = new() { E_UI_DetilType = E_UI_DETAIL_TYPE.E_LEVEL_ACHIEVE_EVENT };

    /// <summary>The sort that is listed: 0 equipment, 1 recipes, 2 other things.</summary>
    public int sortIndex;

    readonly List<int> equipment = [], recipe = [], other = [];

    List<int> Rewards => sortIndex switch { 0 => equipment, 1 => recipe, 2 => other, _ => [] };

    public void Initialize()
    {
        Init_SortTypeList();
        (ListView.OnUpdateItem, ListView.OnGetItemCount) = (OnUpdateItem, OnGetItemCount);
        if (ListView.GetList().Count == 0) ListView.Init(0);
        Reset();
    }

    public void Init_SortTypeList()
    {
        // Initialize runs again at each change of tab, so without clearing the rewards would be
        // listed twice.
        equipment.Clear();
        recipe.Clear();
        other.Clear();
        var tribe = UtilitySetting.CurrentAvatar.mTribe[0];
        foreach (ref readonly var reward in S03_DATA_OBJECT.Instance.mLEVEL_EVENT_INFO.Rows)
        {
            // Type 0 suits everyone: tribe 2 gets types 0 and 2, but not 1. Sort 2 ignores this.
            var isForTribe = reward.mType == 0 || reward.mType == tribe;
            if (reward.mSort == 0 && isForTribe) equipment.Add(reward.mIndex);
            else if (reward.mSort == 1 && isForTribe) recipe.Add(reward.mIndex);
            else if (reward.mSort == 2) other.Add(reward.mIndex);
        }
    }

    public void Reset() => ListView.Reset();

    public int OnGetItemCount() => Rewards.Count;

    public void OnUpdateItem(int index, SceneObject row)
    {
        if (ListView.E_UI_DetilType == E_UI_DETAIL_TYPE.E_LEVEL_ACHIEVE_EVENT)
            row.Get<UILevelAchieveItem>()?.Set_ItemData(Rewards.ElementAtOrDefault(index));
    }
}
