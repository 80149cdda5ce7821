/*
 * Builds the rows of the guild's shop from the shop table. SetGuildShopItemInfo keeps a fixed
 * order: read the entries, make rows if there are none, fill them, arrange the grid. Row and entry
 * belong together by their place in the two lists. Each UIGuildShopItem decides for itself whether
 * it shows, which is why arranging comes last.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The goods of the guild's shop. Rows are made once; what is not on offer is hidden.</summary>
public sealed class UIGuildShopScrollView : Component
{
    readonly record struct GuildShopItemInfo(int ShopIndex, int ShopType, int ItemIndex, int BuyCostType, int BuyDateType);

    public SceneObject? Obj_ShopItem;
    public Grid? Grid_Shop;

    readonly List<GuildShopItemInfo> GuildShopItemInfoList = [];
    readonly List<UIGuildShopItem> GuildShopItemList = [];
    ScrollView? scrollView;

    protected override void Created() => scrollView = Object.Get<ScrollView>();

    public void SetGuildShopItemInfo()
    {
        GuildShopItemInfoList.Clear();
        foreach (ref readonly var entry in S03_DATA_OBJECT.Instance.mGUILDSHOP_DATA.Rows)
            if (UIShop.CheckGuildSiegeFlagItem(entry.mItemIndex))
                GuildShopItemInfoList.Add(new(entry.mShopIndex, entry.mShopType, entry.mItemIndex, entry.mBuyCostType, entry.mBuyDateType));
        Create_GuildShopItem();
        SetGuildShopItemList();
        Reset();
    }

    void Create_GuildShopItem()
    {
        // Without the check of Count, each refresh would add another set of copies to the grid.
        if (Grid_Shop is null || Obj_ShopItem is null || GuildShopItemList.Count > 0) return;
        Obj_ShopItem.Hide();
        foreach (var _ in GuildShopItemInfoList)
        {
            var row = Obj_ShopItem.Copy(Grid_Shop.Object);
            row.SetLocal(Vector3.Zero, Quaternion.Identity, Vector3.One);
            GuildShopItemList.Add(row.Get<UIGuildShopItem>()!);
        }
    }

    void SetGuildShopItemList()
    {
        // Rows are counted once, but entries are filtered on each call, so the lengths can differ.
        // The smaller one keeps i valid in both lists.
        for (var i = 0; i < Math.Min(GuildShopItemInfoList.Count, GuildShopItemList.Count); i++)
        {
            var (row, info) = (GuildShopItemList[i], GuildShopItemInfoList[i]);
            // Has to be set before SetData, which draws at once and looks up purchases and limit
            // by mIndex.
            row.mIndex = info.ShopIndex;
            row.SetData(i, info.ItemIndex, info.ShopType, info.BuyCostType, info.BuyDateType, S03_DATA_OBJECT.Instance.GetItemAtlas(info.ItemIndex));
        }
    }

    void Reset()
    {
        Grid_Shop?.Arrange();
        // Arranging can move the rows, so the old bounds are dropped before the view is held
        // within them.
        scrollView?.InvalidateBounds();
        scrollView?.RestrictWithinBounds();
    }

    public void InitScrollView() => scrollView?.Rewind();
}
