namespace Vantor.Game;

/// <summary>One offer of the player market.</summary>
[Record]
public partial struct MARKET_ITEMINFO
{
    public int mMarketInfoIndex;
    public int mState;                           // 3: sold, the proceeds can be collected
    [Text(21)] public string mSeller;
    [Shared] public ITEM_FACTOR mItemFactor;
    public int mGoldMoney;
    public int mSilverMoney;
    public int mPeriod;
    [Text(21)] public string mBuyer;
}
