/*
 * Keeps the gold shop's entries in one array of 300.
 */
namespace Vantor.Game;

[Record]
public partial struct G_SHOP_GOLD_INFO
{
    [Length(300)] public SHOP_GOLD_FACTOR[] mShopGoldInfo;
}
