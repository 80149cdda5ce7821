using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Shows all at once what was in one of the guild's boxes, or in one like them.</summary>
public sealed class UIGuildGacha : UISubPopupBase
{
    const int None = -1;

    public Grid? grid;

    /// <summary>The pattern of a cell.</summary>
    public UIInvenItem? itemCell;

    /// <summary>The effect that shines for boxes of an event.</summary>
    public SceneObject? EventEffect;

    readonly List<UIInvenItem> obtainItemObject = [];
    int useItemTableIndex, itemSlotIndex;

    /// <param name="slotIndex">Where the box lies, if there are more.</param>
    public void SetResultInfo(List<ITEM_FACTOR> itemList, int slotIndex, int prevUseItem)
    {
        (useItemTableIndex, itemSlotIndex) = (prevUseItem, slotIndex);
        EventEffect?.IsActive = BoxNumber.IsOfEvent(prevUseItem);
        if (grid is null || itemCell is null) return;
        itemCell.Object.Hide();
        while (obtainItemObject.Count < itemList.Count)
        {
            var made = itemCell.Object.Copy(grid.Object);
            made.SetLocal(Vector3.Zero, Quaternion.Identity, Vector3.One);
            obtainItemObject.Add(made.Get<UIInvenItem>()!);
        }
        while (obtainItemObject.Count > itemList.Count)
        {
            obtainItemObject[0].Object.Hide();                           // it goes at the end of the frame
            obtainItemObject[0].Object.Destroy();
            obtainItemObject.RemoveAt(0);
        }
        for (var i = 0; i < itemList.Count; i++)
        {
            var item = itemList[i];
            obtainItemObject[i].Object.Show();
            obtainItemObject[i].SetItemData_New(None, slotIndex, None, item, S03_DATA_OBJECT.Instance.GetItemAtlas(item.mIndex), false,
                false, false, item.mDuplication, null);
        }
        grid.Arrange();
    }

    public void OnClick_OK() => OnClose();

    /// <summary>Closes the window, and with the last box of its slot also what the character's window tells about it.</summary>
    public void OnClose()
    {
        Object.Hide();
        var slots = CurrentAvatar.mInventoryInfo;
        if (itemSlotIndex < 0 || itemSlotIndex >= slots.Length || slots[itemSlotIndex].mIndex != useItemTableIndex)
            UIController.Screen<UICharacterPanel>()?.OnExit_ItemInfoPopup();
        Close();
    }
}
