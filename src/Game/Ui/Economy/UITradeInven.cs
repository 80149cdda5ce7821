using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Everything that the character may give away, as it lies in the bag, for an <see cref="UIInvenScrollView"/>. Before something goes onto
/// the table, the player is asked.
/// </summary>
public sealed class UITradeInven : Component
{
    const int None = -1;

    /// <summary>The buttons that lay a thing on the table, and silver.</summary>
    public SceneObject?[] BtnObjs = [];

    public int CurrSelectItemIndex = None, CurrSelectItemInventorySlotIndex = None;

    readonly List<tempInvenItemFactor> invenItemList = [];

    static UITrade? Table => UIController.Screen<UITrade>();

    public void Initialize()
    {
        Reset();
        Object.Hide();
    }

    public void Reset()
    {
        invenItemList.Clear();
        var slots = OpenSlots;
        for (var i = 0; i < slots.Length; i++)
            if (slots[i].mIndex > 0 && S03_DATA_OBJECT.Instance.GET_ITEM_CHECK_LOCK(slots[i].mIndex) == 0)
                invenItemList.Add(new() { invenItemSlotIndex = i, invenItemFactor = slots[i].Kept() });
        SetCurrSelectItem(None, None);
    }

    public int GetCurrInvenItemCnt() => invenItemList.Count;

    /// <returns>Null when there is no such row.</returns>
    public tempInvenItemFactor? GetItemData(int index) => invenItemList.ElementAtOrDefault(index);

    public void SetCurrSelectItem(int selectItemIndex, int selectItemInventorySlotIndex) =>
        (CurrSelectItemIndex, CurrSelectItemInventorySlotIndex) = (selectItemIndex, selectItemInventorySlotIndex);

    public void SetActivate(bool isActive)
    {
        SetLockTradeInven(!isActive);
        Object.IsActive = isActive;
    }

    /// <summary>Notes that what is offered is settled, or not any more.</summary>
    public void SetLockTradeInven(bool isLock)
    {
        foreach (var button in BtnObjs) SET_ACTIVE_GAMEOBJECT(!isLock, button);
    }

    public void OnClickRegister()
    {
        if (CurrSelectItemIndex < 0) S01_GLOBAL_OBJECT.Instance.Refuse(100368);                      // nothing is marked
        else Ask(onRegisterItemConfirmCallback, onRegisterItemCancelCallback);
    }

    public void OnClickSilverRegister() => Ask(onRegisterSilverItemConfirmCallback, onRegisterSilverItemCancelCallback);

    static void Ask(Action confirm, Action cancel) => UIController.Instance?.SetActiveQAPopup(QA_POPUP_TYPE.REGIST_ITEM, "", confirm, cancel);

    void onRegisterItemConfirmCallback()
    {
        Table?.SetRegisterItem(CurrSelectItemIndex, CurrSelectItemInventorySlotIndex, 1);
        onRegisterSilverItemCancelCallback();
    }

    void onRegisterItemCancelCallback()
    {
        Table?.Reset();
        onRegisterSilverItemCancelCallback();
    }

    void onRegisterSilverItemConfirmCallback()
    {
        Table?.SetActiveCalculater();
        onRegisterSilverItemCancelCallback();
    }

    void onRegisterSilverItemCancelCallback()
    {
        SetCurrSelectItem(None, None);
        UIController.Instance?.ClearPopup();
    }
}
