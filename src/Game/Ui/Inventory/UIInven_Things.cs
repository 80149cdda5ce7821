using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Everything in the bag, and the six orders in which it can lie.</summary>
public sealed class UIInven_Things : UIObjContents
{
    public UIListView ThingList = new();

    /// <summary>The objects that light up the button of the order that was chosen last.</summary>
    public SceneObject?[] OrderMarks = [];

    int order;
    bool isStale;

    static UIInven? Bag => UIController.Screen<UIInven>();

    public override void InitializeContents()
    {
        ThingList.OnGetItemCount = static () => OpenSlots.Length;            // what is free lies behind the things
        ThingList.OnUpdateItem = Fill;
        ThingList.Init(0);
        base.InitializeContents();
    }

    static void Fill(int index, SceneObject cell)
    {
        if (cell.Get<UIInvenItem>() is not { } shown) return;
        if (Bag?.GetCurrInvenItemData(index) is { invenItemFactor: var item, invenItemSlotIndex: var slot })
            shown.SetItemData(index, UIInvenItem.ShowsInWindow, item.mIndex, slot, item.mDuplication,
                S03_DATA_OBJECT.Instance.GetItemAtlas(item.mIndex), false, false, false, null);
        else shown.SetItemData(index, UIInvenItem.ShowsInWindow, -1, -1, -1, null, false, false, false, null);
    }

    public override void Reset(int type) => ThingList.Reset();

    /// <summary>Called when the things have changed, or their order. Many may do so in a frame.</summary>
    /// <param name="order">Chosen last, from 1; -1 for none.</param>
    public void Refresh(int order)
    {
        this.order = order;
        isStale = true;
    }

    protected override void LateStep()
    {
        if (!isStale) return;
        isStale = false;
        for (var i = 0; i < OrderMarks.Length; i++) SET_ACTIVE_GAMEOBJECT(i == order - 1, OrderMarks[i]);
        ThingList.Refresh(0);
    }
}
