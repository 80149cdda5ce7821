using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The menus of the page that sells for silver: weapons, armour, potions, and everything else.</summary>
public sealed partial class UIShop
{
    /// <summary>What the lists show: goods for silver, or packs of gold.</summary>
    internal const int SilverGoods = 0, PacksOfGold = 1;

    internal const int Weapons = 0, Armour = 1, Potions = 2, Others = 3;

    /// <summary>The item that stands for a pack of gold.</summary>
    internal const int GoldPack = 1;

    static readonly int[] packs = [100, 400, 1300, 2200, 4500];

    /// <summary>The marks of the chosen menu.</summary>
    public List<Sprite?> SelectMenuTabSpr = [], SelectMenuTabSpr_Gold = [];

    public List<Label?> SelectMenuTabLabel = [], SelectMenuTabLabel_Gold = [];

    /// <summary>The list in use, and the two that there are.</summary>
    public UIShopItemSubData? SelectItemSubData, silverItemSubData, goldItemSubData;

    int currShopActiveType;

    /// <summary>0 while goods are listed, 1 for packs of gold.</summary>
    public int GetCurrActiveShopType() => currShopActiveType;

    /// <summary>What a pack of gold costs, by its place; 0 for a place without one.</summary>
    internal static int PriceOfPack(int place) => packs.ElementAtOrDefault(place);

    void NameMenus()
    {
        string[] names = [VynStringTable.Get(100121), VynStringTable.Get(100134), VynStringTable.Get(100303), VynStringTable.Get(100398)];
        for (var i = 0; i < names.Length; i++) SET_LABEL(SelectMenuTabLabel.ElementAtOrDefault(i), names[i], Color.White);
    }

    void ShowFirstMenu()
    {
        currShopActiveType = SilverGoods;
        OpenMenu(Others);
    }

    public void OnClickShopEquipment() => Choose(Weapons);
    public void OnClickShopWeapon() => Choose(Armour);
    public void OnClickShopPotion() => Choose(Potions);
    public void OnClickShopEtc() => Choose(Others);

    /// <summary>Opens a menu. Where packs of gold are listed, they stand in the place of the potions.</summary>
    void Choose(int menu)
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        if (currShopActiveType == SilverGoods) OpenMenu(menu);
        else if (menu == Potions) OpenMenu(0);
    }

    void OpenMenu(int menu)
    {
        Mark(currShopActiveType == SilverGoods ? SelectMenuTabSpr : SelectMenuTabSpr_Gold, menu);
        BuyInfo?.Onclick_ClosePopup();                                                     // it is about a thing of another menu
        SelectItemSubData?.DefaultSelectedShopMenu(menu, UIShopSubTab.FirstListOf(menu), currShopActiveType);
    }

    static void Mark(List<Sprite?> marks, int menu)
    {
        for (var i = 0; i < marks.Count; i++) SET_ACTIVE_GAMEOBJECT(i == menu, marks[i]);
    }

    /// <summary>Called when a thing in the list was touched.</summary>
    public void OnCurrSelectShopItem(int currItemIndex, Atlas? atlas) => BuyInfo?.ActivatePopup(currItemIndex);
}
