/*
 * Keeps the silver shop's entries in one array of 300.
 */
namespace Vantor.Game;

[Record]
public partial struct G_SHOP_SILVER_INFO
{
    [Length(300)] public SHOP_SILVER_FACTOR[] mShopSilverInfo;
}
