/*
 * Keeps a growing set of rows for the equipment a recipe could take. Reset copies the pattern
 * until there is a row for each item, fills the first rows and hides the surplus, so rows are
 * reused and not destroyed.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The pieces of equipment that a recipe could take. It stays open until the player closes it.</summary>
public sealed class UIRecipe_EquipItemList : Component
{
    /// <summary>The pattern of a row.</summary>
    public SceneObject? equipItem;

    public ScrollView? scroll;
    public Grid? grid;

    readonly List<UIRecipe_EquipItemInfo> equipMaterialItemList = [];

    public void Reset(List<SELECT_ITEM_DATA> items)
    {
        // The loop also ends when the grid, the pattern or the row component is missing, so it
        // can't run forever; items without a row aren't shown.
        while (equipMaterialItemList.Count < items.Count && grid.Exists() && equipItem?.Copy(grid.Object).Get<UIRecipe_EquipItemInfo>() is { } row)
            equipMaterialItemList.Add(row);
        for (var i = 0; i < equipMaterialItemList.Count; i++)
        {
            if (i < items.Count) equipMaterialItemList[i].Set_ItemInfo(items[i]);
            else equipMaterialItemList[i].Set_ItemInfo(i);
            equipMaterialItemList[i].Object.Get<Toggle>()?.IsOn = false;
        }
        Object.Show();
        ShowFromStart();
    }

    public void OnClick_ScrollViewClose()
    {
        ShowFromStart();
        Object.Hide();
    }

    void ShowFromStart()
    {
        grid?.ArrangeSoon();
        scroll?.Rewind();
    }
}
