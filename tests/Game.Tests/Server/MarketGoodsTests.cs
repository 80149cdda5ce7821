/*
 * Offers one of every item that may be sold and then runs the searches that the market's table of
 * entries allows. The set of hidden items starts full and loses whatever a search returns and the
 * client would show, so anything left at the end could be sold but never found. Afterwards the
 * market's stock and the grouping of goods by icon are checked.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>Whatever somebody sells can be found by somebody else.</summary>
public sealed class MarketGoodsTests : IDisposable
{
    readonly TestClient client = new();

    public void Dispose() => client.Dispose();

    [Fact]
    public void Every_thing_that_can_be_sold_is_found_by_some_search()
    {
        var market = new Market();
        foreach (var item in Tables.mITEM_INFO.Rows.ToArray())
            if (item.mMarketUsed != 0 && item.mCheckLock == 0) market.Add("Baram", Items.New(item.mIndex), 10, 0, now: 0);
        var hidden = market.Offers.Values.Select(static offer => offer.mItemFactor.mIndex).ToHashSet();

        (int, int)[] bands = [(1, 112), (113, 145), (146, 157), (158, 169)];
        // Each entry is tried with four grades and four level bands, which join without a gap from
        // 1 to 169. An entry for all tribes is searched as tribes 2, 3 and 4.
        foreach (var entry in Tables.mMARKET_INFO.Rows.ToArray())
            foreach (var tribe in entry.mTribe == TRIBE_TYPE.COMMON ? [2, 3, 4] : (ReadOnlySpan<int>)[(int)entry.mTribe])
                for (var grade = 1; grade <= 4; grade++)
                    foreach (var (low, high) in bands)
                    {
                        // From category 9 on the entry's own number moves down to the third place,
                        // and its second category takes the second. Below that the number is the
                        // second category and the third is 0.
                        var (isDeep, number) = ((int)entry.mItemCategory1 >= 9, entry.mMarketSearchIndex);
                        var found = market.Search(new()
                        {
                            Tribe = tribe, Grade = grade, Category1 = (int)entry.mItemCategory1, Category2 = isDeep ? entry.mItemCategory2 : number,
                            Category3 = isDeep ? number : 0, LowLevel = low, HighLevel = high,
                        }, now: 0);
                        hidden.ExceptWith(found.Where(offer => IsShown(entry, offer.mItemFactor.mIndex))
                            .Select(static offer => offer.mItemFactor.mIndex));
                    }
        Assert.Empty(hidden);
        Assert.InRange(market.Stock.Count, 150, 300);

        var kinds = Tables.mMARKET_INFO.Rows.ToArray().Select(static entry => entry.mItemIconIndex).Distinct().SelectMany(Goods.Like).ToList();
        // The lists of all kinds are laid end to end, so an item that belongs to two kinds would
        // appear twice and make the counts differ.
        Assert.Equal(kinds.Distinct().Count(), kinds.Count);             // who looks for whetstones finds nothing else
    }

    /// <summary>The client leaves out manuals for other weapons than that of the entry's group.</summary>
    static bool IsShown(in MARKET_DATA entry, int item) =>
        entry.mItemCategory1 != MARKET_CLASS_TYPE.SKILL || Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(item) == 1
        || Tables.mSKILL_INFO[Tables.GET_SKILLNUMBER_WITH_ITEM_DATA(item)].mTribeInfo[1] == 3 * ((int)entry.mTribe - 2) + entry.mItemCategory2 + 1;
}
