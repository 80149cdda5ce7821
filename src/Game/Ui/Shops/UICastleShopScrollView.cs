/*
 * Fills the grid of the castle shop from the table of goods. SetShopItemInfo keeps the order that
 * the steps need: copy the table, make the rows, give them their data, then arrange the grid and
 * rewind. Later calls use the same rows again, and row i always takes the goods at place i.
 */
namespace Vantor.Game;

/// <summary>The goods of a castle's shop. Rows are made once.</summary>
public sealed class UICastleShopScrollView : Component
{
    public SceneObject? Obj_ShopItem;
    public Grid? Grid_Shop;

    readonly List<SHOP_CASTLE_DATA> CastleShopItemInfoList = [];
    readonly List<UICastleShopItem> CastleShopItemList = [];
    ScrollView? scrollView;

    protected override void Created() => scrollView = Object.Get<ScrollView>();

    public void SetShopItemInfo()
    {
        CastleShopItemInfoList.Clear();
        CastleShopItemInfoList.AddRange(S03_DATA_OBJECT.Instance.mSHOP_CASTLE_DATA.Rows);
        Create_ShopItem();
        SetShopItemList();
        Reset();
    }

    public void Create_ShopItem()
    {
        // Rows that exist end the method, so their number stays that of the first filling. An
        // empty table makes none, and the next call tries again.
        if (Grid_Shop is null || Obj_ShopItem is null || CastleShopItemList.Count > 0) return;
        // The template stays hidden, and each copy is shown by itself.
        Obj_ShopItem.Hide();
        for (var i = 0; i < CastleShopItemInfoList.Count; i++)
        {
            var row = Obj_ShopItem.Copy(Grid_Shop.Object);
            row.SetLocal(Vector3.Zero, Quaternion.Identity, Vector3.One);
            row.Show();
            CastleShopItemList.Add(row.Get<UICastleShopItem>()!);
        }
    }

    public void SetShopItemList()
    {
        // The goods may have changed in number since the rows were made. The lower count keeps
        // both lists in range: 8 rows and 6 goods fill rows 0 to 5.
        for (var i = 0; i < Math.Min(CastleShopItemInfoList.Count, CastleShopItemList.Count); i++)
            CastleShopItemList[i].SetData(i, CastleShopItemInfoList[i], S03_DATA_OBJECT.Instance.GetItemAtlas(CastleShopItemInfoList[i].mItemIndex));
    }

    public void Reset()
    {
        // Runs after SetData has hidden the dresses of other tribes, so the grid is arranged with
        // the final choice of rows.
        Grid_Shop?.Arrange();
        scrollView?.Rewind();
    }
}
