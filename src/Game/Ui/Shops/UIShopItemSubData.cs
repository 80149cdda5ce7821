using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The list of a menu in the shop for silver, below the tabs that divide it.</summary>
public sealed class UIShopItemSubData : Component
{
    const int Click = 3;

    /// <summary>The marks of the chosen tab.</summary>
    public List<Sprite?> SelectSubMenuTabSpr = [];

    public List<UIShopSubTab?> SubMenuItem = [];
    public UIShopScrollView? ScrollView;

    int currMainTypeState, currActiveShopType;

    public void Initialize()
    {
        Mark(-1);
        ScrollView?.Initialize();
        Object.Hide();
    }

    public void Reset()
    {
        ScrollView?.ClearSortOrderShopItemList();
        ScrollView?.SortOrderRefresh();
        ScrollView?.Reset();
        foreach (var tab in SubMenuItem) tab?.Reset();
        Object.Hide();
    }

    /// <param name="menuIdx">One of the window's four menus.</param>
    /// <param name="subMenuIdx">The list of the tab that is marked.</param>
    /// <param name="shopType">1 for packs of gold, which have a single tab.</param>
    public void DefaultSelectedShopMenu(int menuIdx, int subMenuIdx, int shopType)
    {
        currActiveShopType = shopType;
        Open(menuIdx, subMenuIdx);
        SubMenuItem.FirstOrDefault()?.DefaultSelectedSubItem(menuIdx, 0, shopType);
        Object.Show();
    }

    /// <summary>Opens a menu with an empty list.</summary>
    public void SetSubMenuTabDataActive(int index)
    {
        Open(index, 0);
        Object.Show();
    }

    void Open(int menu, int list)
    {
        currMainTypeState = menu;
        ShowTabs(menu);
        ScrollView?.ClearSortOrderShopItemList();
        ScrollView?.Initialize();
        SetActiveSubTabSpr(list);
    }

    void ShowTabs(int menu)
    {
        var count = currActiveShopType == UIShop.SilverGoods ? UIShopSubTab.CountOf(menu) : menu == 0 ? 1 : 0;
        for (var i = 0; i < SubMenuItem.Count; i++)
        {
            SubMenuItem[i]?.Reset();
            if (i < count) SubMenuItem[i]?.Initialize(menu, i);
        }
    }

    public void SetActiveSubTabSpr(int currSubTabIndex)
    {
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Click);
        Mark(currSubTabIndex - UIShopSubTab.FirstListOf(currMainTypeState));
    }

    void Mark(int place)
    {
        for (var i = 0; i < SelectSubMenuTabSpr.Count; i++) SET_ACTIVE_GAMEOBJECT(i == place, SelectSubMenuTabSpr[i]);
    }

    public void OnCurrSelectShopItem(int currSelectShopItem)
    {
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Click);
        ScrollView?.OnCurrSelectItem(currSelectShopItem);
    }

    public void SetActivate(bool isActive) => Object.IsActive = isActive;
}
