using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// The bag: everything in it, in the order that the player wants, and what he has put aside for trades. What can be done with a thing is
/// done in the character's window, which a touch opens.
/// </summary>
public sealed partial class UIInven : UIObj
{
    const int ThingsPage = 0, TradePage = 2, None = -1;

    readonly List<tempPotionItemData> potionItemList = [];
    List<tempInvenItemFactor> invenItemList = [];
    int currActiveStep = None, itemSortType = None;

    UIInven_Things? Things => FindCurrentActiveUIContents(ThingsPage) as UIInven_Things;

    /// <summary>What the character has put aside.</summary>
    public UIInven_Trade? tradeContents => FindCurrentActiveUIContents(TradePage) as UIInven_Trade;

    public override void Initialize(int depth)
    {
        resetInvenItemLists();
        base.Initialize(depth);
        Object.Hide();
    }

    public override void ActivateUI()
    {
        Object.Show();
        resetInvenItemLists();
        tradeContents?.Reset(0);
        TurnTo(ThingsPage);
    }

    public override void DeActivateUI() => Object.Hide();

    public void changeStep(int nextStep) => TurnTo(nextStep);

    // ---- the tabs that a layout may have ----

    public void OnClickPackUP() => changeStep(ThingsPage);
    public void OnClickRegistration() => changeStep(1);
    public void OnClickTrande() => changeStep(TradePage);
    public void OnClickEnhance() => changeStep(3);
    public void OnClickUpWard() => changeStep(4);
    public void OnClickDownWard() => changeStep(5);

    /// <summary>Turns to a page. That forgets which order was chosen, though the things still lie in it.</summary>
    public override void TurnTo(int page)
    {
        if (page == currActiveStep) return;
        (currActiveStep, itemSortType) = (page, None);
        base.TurnTo(page);
    }

    /// <summary>Called when things were put on or off.</summary>
    public void UpdateItem()
    {
        resetInvenItemLists();
        tradeContents?.UpdateTradeItem();
    }

    /// <summary>Called when a slot changed. What is new lies behind all others until the bag is opened again.</summary>
    public void UpdateInventory(int invenInfoSlotIndex, ITEM_FACTOR itemFactor)
    {
        if (!Object.IsActive)
        {
            resetInvenItemLists();
            return;
        }
        var place = invenItemList.FindIndex(row => row.invenItemSlotIndex == invenInfoSlotIndex);
        var row = new tempInvenItemFactor { invenItemSlotIndex = invenInfoSlotIndex, invenItemFactor = itemFactor.Kept() };
        if (itemFactor.mDuplication == 0)
        {
            if (place >= 0) invenItemList.RemoveAt(place);
        }
        else if (place >= 0) invenItemList[place] = row;
        else if (invenInfoSlotIndex < OpenSlots.Length) invenItemList.Add(row);
        resetInvenItemDatas();
        Things?.Refresh(itemSortType);
        tradeContents?.ScrollView?.Update_ScrollView(itemFactor, invenInfoSlotIndex);
    }

    void resetInvenItemLists()
    {
        itemSortType = None;
        invenItemList.Clear();
        var slots = OpenSlots;
        for (var i = 0; i < slots.Length; i++)
            if (slots[i].mIndex > 0) invenItemList.Add(new() { invenItemSlotIndex = i, invenItemFactor = slots[i] });
        resetInvenItemDatas();
        Things?.Refresh(itemSortType);
    }

    void resetInvenItemDatas()
    {
        potionItemList.Clear();
        var slots = OpenSlots;
        for (var i = 0; i < slots.Length; i++)
            if (KindOf(slots[i].mIndex) == E_ITEM_TYPE.E_POTION)
                potionItemList.Add(new() { InvenItemSlotIndex = i, InvenItemSlotItemIndex = slots[i].mIndex, Amount = slots[i].mDuplication });
    }

    public int GetCurrInvenItemCnt() => invenItemList.Count;

    /// <returns>Null when there is no such entry.</returns>
    public tempInvenItemFactor? GetCurrInvenItemData(int index) => index >= 0 && index < invenItemList.Count ? invenItemList[index] : null;

    public int GetCurrPotionItemCnt() => potionItemList.Count;

    /// <inheritdoc cref="GetCurrInvenItemData"/>
    public tempPotionItemData? GetCurrPotionItemData(int index) => index >= 0 && index < potionItemList.Count ? potionItemList[index] : null;

    /// <summary>Brings things of a sort to the front. All others stay as they lie.</summary>
    /// <param name="type">1 the weapons of the character's people, 2 armour, 3 jewellery, 4 hats, 5 cloaks, 6 pets.</param>
    public void ReSortItemListType(int type)
    {
        S01_GLOBAL_OBJECT.Instance.Click();
        itemSortType = type;
        invenItemList = [.. invenItemList.OrderBy(row => IsMeant(type, KindOf(row.invenItemFactor.mIndex)) ? 0 : 1)];
        Things?.Refresh(itemSortType);
    }

    static bool IsMeant(int type, E_ITEM_TYPE kind) => type switch
    {
        1 => CurrentAvatar.mTribe[0] switch
        {
            1 => kind is >= E_ITEM_TYPE.E_JUNG_SWORD and <= E_ITEM_TYPE.E_JUNG_MANDOLIN,
            2 => kind is >= E_ITEM_TYPE.E_SAPA_SABER and <= E_ITEM_TYPE.E_SAPA_MANDOLIN,
            3 => kind is >= E_ITEM_TYPE.E_MAKYO_SABER and <= E_ITEM_TYPE.E_MAKYO_MANDOLIN,
            _ => false,
        },
        2 => kind is E_ITEM_TYPE.E_CLOTH or E_ITEM_TYPE.E_GLOVES or E_ITEM_TYPE.E_BOOTS,
        3 => kind is E_ITEM_TYPE.E_NECKLACE or E_ITEM_TYPE.E_RING,
        4 => kind == E_ITEM_TYPE.E_DECORATION,
        5 => kind == E_ITEM_TYPE.E_CLOAK,
        6 => kind == E_ITEM_TYPE.E_MYSTIC,
        _ => false,
    };
}
