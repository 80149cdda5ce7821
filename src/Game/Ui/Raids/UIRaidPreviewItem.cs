/*
 * Fills one entry of the item list that UIRaidStepClearNoticePopup builds, which creates the
 * prefab, attaches it and then hands over the item.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Something that a boss left.</summary>
public sealed class UIRaidPreviewItem : Component
{
    public Sprite? ItemIcon, ItemGradeSlot;
    public Label? ItemNameLabel, ItemCountLabel;

    public void SetRaidPreviewItem(in ITEM_FACTOR item)
    {
        ItemLook.ShowIcon(ItemIcon, item.Get_Atlas(), item);
        ItemGradeSlot?.SpriteName = GET_ITEM_GRADE_BG(item.mIndex);
        SET_LABEL_FIXCOLOR(ItemNameLabel, S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(item.mIndex));
        // A count of 0 leaves the label empty, while 1 is written out.
        SET_LABEL_FIXCOLOR(ItemCountLabel, item.mDuplication == 0 ? "" : $"{item.mDuplication}");
    }
}
