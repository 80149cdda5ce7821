using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A thing that is sold, with its price. Other shops fill their rows by the same methods.</summary>
public class UIShopSilverItem : Component
{
    const int Click = 3;

    public Sprite? USIcon, SelectShopItemSpr, ItemGradeSpr, ItemGradeSpr_Smoke;
    public Label? LBName, LBType, LBCost;

    protected int currShopItemIndex { get; private set; } = -1;

    protected int currShopType { get; private set; } = -1;

    protected int shopItemIndex { get; private set; } = -1;

    protected Atlas? currShopItemAtlas { get; private set; }

    /// <param name="index">The row's place in the list.</param>
    /// <param name="shopType">0 for things that cost silver, else a pack of gold.</param>
    /// <param name="atlas">None for a row without a thing.</param>
    public virtual void SetData(int index, int itemIndex, int shopType, Atlas? atlas)
    {
        (currShopItemIndex, shopItemIndex, currShopType, currShopItemAtlas) = (index, itemIndex, shopType, atlas);
        if (atlas is null) itemIndex = -1;
        setShopItemName(itemIndex);
        setShopItemSpr(atlas, itemIndex);
        setShopItemTypeLabel(itemIndex);
        if (atlas is not null)
        {
            if (shopType == UIShop.SilverGoods) setCostShopItemLabel(Tables.GET_BUY_COST_WITH_ITEM_DATA(itemIndex));
            else if (UIShop.PriceOfPack(index) is > 0 and var price) setCostShopItemLabel(price);
            setItemGradeSprColor(GetShopItemGradeColor_New(itemIndex, ItemGradeSpr_Smoke));
        }
        setActiveItemGradeSpr(itemIndex);
    }

    public virtual void OnClickShopItem_New() => Choose(currShopType == UIShop.PacksOfGold ? currShopItemIndex : shopItemIndex);

    public void OnClickShopItem() => Choose(shopItemIndex);

    void Choose(int goods)
    {
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Click);
        UIController.Screen<UIShop>()?.OnCurrSelectShopItem(goods, currShopItemAtlas);
    }

    /// <summary>Does nothing, as no row is marked: the popup tells which thing it is about.</summary>
    public void SetActiveSelectSpr(bool isActive) { }

    protected void setShopItemName(int itemIndex) =>
        SET_LABEL_FIXCOLOR(LBName, $"{Tables.GET_NAME_WITH_ITEM_DATA(itemIndex)}({GetItemGradeLocalMessage(itemIndex)})");

    protected void setShopItemSpr(Atlas? atlas, int itemIndex)
    {
        if (atlas is not null) ItemLook.ShowIcon(USIcon, atlas, Tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(itemIndex));
    }

    protected void setShopItemTypeLabel(int itemIndex) => SET_LABEL(LBType, GetItemTypeLocalMessage(itemIndex), Color.White);

    protected void setCostShopItemLabel(int itemCost) => SET_LABEL(LBCost, Format.Text("{0:n0}", itemCost), Color.White);

    protected void setItemGradeSprColor(Color col) => ItemGradeSpr?.Color = col;

    protected void setActiveItemGradeSpr(int itemIndex) => SET_ACTIVE_GAMEOBJECT(itemIndex > 0, ItemGradeSpr);

    protected void setActivate(bool isActive) => Object.IsActive = isActive;
}
