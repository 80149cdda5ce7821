using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A place on the table. A touch tells all about what lies there.</summary>
public sealed class UITradeSlotItem : Component
{
    const float SizeOfJewels = 0.4f;

    /// <summary>The number that tells the place from all others, on both sides.</summary>
    public int ItemIndex;

    public Sprite? itemBgSpr, itemIconSpr, ItemCheckSpr, CostumeCombineIconSpr;
    public Label? ItemCount;
    public SceneObject? jewelGrid;
    public Sprite?[] jewelsIcons = [], jewelSlots = [];

    ITEM_FACTOR CurrItemInfo;
    Atlas? currRegisterItemAtlas;

    /// <summary>The item that lies in the place; -1 for nothing.</summary>
    public int currRegisteredItemIndex { get; private set; } = -1;

    protected override void Enabled() => Listen(BCMsgID.UI_TRADE_REGIST_ITEM_CLICK, OnTradeItemClick);

    public bool CheckRegisterItem() => CurrItemInfo.mIndex != 0;

    public void Reset()
    {
        (CurrItemInfo, currRegisterItemAtlas, currRegisteredItemIndex) = (default, null, -1);
        foreach (var picture in (ReadOnlySpan<Widget?>)[itemBgSpr, ItemCheckSpr, itemIconSpr, ItemCount, CostumeCombineIconSpr])
            SET_ACTIVE_GAMEOBJECT(false, picture);
        jewelGrid?.Hide();
    }

    public void SetRegisterItem(ITEM_FACTOR iteminfo, Atlas? atlas)
    {
        (CurrItemInfo, currRegisterItemAtlas, currRegisteredItemIndex) = (iteminfo.Kept(), atlas, iteminfo.mIndex);
        ShowGrade(itemBgSpr, iteminfo);
        ShowIcon(itemIconSpr, atlas, iteminfo);
        SET_ACTIVE_GAMEOBJECT(atlas is not null, itemIconSpr);
        ShowMark(CostumeCombineIconSpr, iteminfo);
        SET_LABEL_FIXCOLOR(ItemCount, $"{iteminfo.mDuplication}");
        SET_ACTIVE_GAMEOBJECT(iteminfo.mDuplication > 1, ItemCount);
        ShowSockets(jewelGrid, jewelsIcons, jewelSlots, iteminfo.mIndex, CurrItemInfo.mSocketInfo, SizeOfJewels);
    }

    public void OnClickItem() => BroadCastMessenger<int>.Broadcast(BCMsgID.UI_TRADE_REGIST_ITEM_CLICK, ItemIndex);

    /// <summary>Called when some place was touched, or (-1) one of the player's other things.</summary>
    public void OnTradeItemClick(int index)
    {
        var isChosen = index == ItemIndex && CheckRegisterItem();
        SET_ACTIVE_GAMEOBJECT(isChosen, ItemCheckSpr);
        if (index != ItemIndex || UIController.Screen<UITrade>() is not { } table) return;
        table.uiEquipmentInfo?.SetActivate(isChosen, CurrItemInfo, currRegisterItemAtlas);
        table.OnTradeItemClick();
    }
}
