namespace Vantor.Game;

/// <summary>Sells or throws away several things at once.</summary>
public sealed partial class UIItemThrowAway : Component
{
    public SceneObject? EqualItemCheckObj;

    public bool selectAllEqualItems;

    public List<TempThrowAwayItemData> ThrowAwayItemList { get; } = [];

    public bool GetIsActiveObj => Object.IsActive;

    public void Initialize() => Reset();
    public void SetActivate(bool isActive) => Object.IsActive = isActive;
    public void Reset() => ThrowAwayItemList.Clear();
    public void UpdateSellItem() { }

    public void AddData(int amount, int itemIndex, int invenInfoSlotIndex) => ThrowAwayItemList.Add(new()
    {
        itemInventoryInfoSlotIndex = invenInfoSlotIndex,
        itemInventoryInfoSlotItemIndex = itemIndex,
        itemInventoryInfoSlotAmount = amount,
    });

    public void RemoveData(int amount, int itemIndex, int invenInfoSlotIndex)
    {
        if (FindTempThrowAwayItemData(invenInfoSlotIndex) is { } entry) ThrowAwayItemList.Remove(entry);
    }

    public TempThrowAwayItemData? FindTempThrowAwayItemData(int inventoryInfoSlotIndex) =>
        ThrowAwayItemList.Find(entry => entry.itemInventoryInfoSlotIndex == inventoryInfoSlotIndex);
}
