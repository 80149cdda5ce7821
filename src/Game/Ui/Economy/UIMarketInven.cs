/*
 * Shows the sellable things of the bag under four tabs and keeps which tab is lit. Turn is the one
 * way to change the sort: it remembers it, has UIMarketInvenScrollview list it and recolours the
 * tabs. Opening starts at weapons, while the update message lists the present sort again.
 */
using static Vantor.Game.BagList;

namespace Vantor.Game;

/// <summary>What the character can sell, one of four sorts at a time.</summary>
public sealed class UIMarketInven : Component
{
    static readonly Color unlit = Color.FromBytes(128, 121, 141, 255);

    public Sprite?[] Sp_ItemType = [];
    public Label?[] Lb_ItemType = [];
    public UIMarketInvenScrollview? MarketScrollview;

    INVEN_TYPE selectInvenType;

    public void Init() => MarketScrollview?.Initialize();

    protected override void Enabled() => Listen(BCMsgID.UI_MARKETINVEN_UPDATE, MarketInven_Update);

    public void OpenTab() => Reset();

    public void Reset()
    {
        // The old rows and their marks are cleared before Turn fills the list anew.
        MarketScrollview?.Reset();
        Turn(INVEN_TYPE.WEAPON);
    }

    void Turn(INVEN_TYPE sort)
    {
        selectInvenType = sort;
        SetInvenTypeScrollList((int)sort);
        SetItemType((int)sort);
    }

    public void SetInvenTypeScrollList(int index)
    {
        // Anything outside the four sorts is ignored, and the list stays as it is.
        if (index is >= 0 and <= (int)INVEN_TYPE.ETC) MarketScrollview?.SetCurrSelectItemTypeSort(index);
    }

    public void SetItemType(int index)
    {
        for (var i = 0; i < Sp_ItemType.Length; i++) Sp_ItemType[i]?.SpriteName = i == index ? "UI_IMG_TAP_BG_ON" : "UI_IMG_TAP_BG_OFF";
        for (var i = 0; i < Lb_ItemType.Length; i++) Lb_ItemType[i]?.Color = i == index ? Color.White : unlit;
    }

    public void OnclickInvenType(SceneObject tab)
    {
        var sort = (INVEN_TYPE)UIMarketPage.NumberOf(tab, 0, 1, 2, 3);
        // Touching the lit tab does not rebuild the list. Reset calls Turn directly and so lists
        // the weapons even if they are already chosen.
        if (sort != selectInvenType) Turn(sort);
    }

    public void MarketInven_Update() => MarketScrollview?.Reset_ScrollView();
}
