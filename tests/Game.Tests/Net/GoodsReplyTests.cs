/*
 * Delivers server replies over a test wire and records what they set off. The constructor listens
 * to the numbers that screens listen to and writes each call into heard. Check empties that list,
 * delivers one message, and compares the text shown and the broadcasts, so each test reads as a
 * list of messages and their effects. Where a reply also changes the character, the test looks at
 * Own.
 */
namespace Vantor.Game.Tests;

/// <summary>What the player and the screens learn of things that were used, sold, bought and offered.</summary>
public sealed class GoodsReplyTests : IDisposable
{
    readonly TestWire wire = new();
    readonly TestToast toast;
    readonly List<string> heard = [];

    public GoodsReplyTests()
    {
        S05_PATCH_LOGIC.LoadData();
        toast = new();
        wire.Step(3);
        // Listeners are kept apart by the values they take, so each number is registered with the
        // kind that it is sent with. An entry reads "22:3" with a value and "67" without.
        foreach (var number in (int[])[6, 7, 17, 22, 81, 2210, 7002, 7003])
            BroadCastMessenger<int>.AddListener(number, value => heard.Add($"{number}:{value}"));
        foreach (var number in (int[])[67, 2102, 2104, 2105, 2106, 2112, 7000, 7004, 7005])
            BroadCastMessenger.AddListener(number, () => heard.Add($"{number}"));
        BroadCastMessenger<int, int>.AddListener(2103, (result, goods) => heard.Add($"2103:{result},{goods}"));
        BroadCastMessenger<bool>.AddListener(31, isLocked => heard.Add(isLocked ? "locked" : "open"));
    }

    public void Dispose()
    {
        Assert.DoesNotContain(wire.Complaints, static line => !line.Contains("no panel"));      // the test has no screen
        wire.Dispose();
    }

    /// <summary>
    /// Returned by reference, so that a test can write into the character itself.
    /// </summary>
    static ref G_AVATAR_INFO Own => ref UtilitySetting.CurrentAvatar;

    /// <summary>Proves what one message says and whom it tells.</summary>
    void Check<T>(in T message, int says, string tells) where T : struct, IReply
    {
        heard.Clear();
        wire.Receive(message);
        toast.Said(says);
        // The whole list is compared, so one broadcast too many, one missing or a different order
        // fails.
        Assert.Equal(tells, string.Join(' ', heard));
    }

    [Theory]
    [InlineData(0, 0, 100419, "22:0")]
    [InlineData(3, 0, 10231, "22:3")]
    [InlineData(1, 2, 100420, "22:1 67")]                                    // an upgrade failed
    public void What_was_used_is_told(int result, int extra, int says, string tells)
    {
        // The reply made here carries only a result and an extra, so the item that was used is set
        // beforehand.
        UtilitySetting.PREV_USE_ITEM_INDEX = 23;
        Check(new UseInventoryItemAnswer { Result = result, Extra = extra }, says, tells);
    }

    [Fact]
    public void Improvements_reach_their_screens_and_a_jewel_may_break()
    {
        Check(new ItemImproveAnswer { Result = 2 }, 0, "6:2");
        Check(new ItemLevelUpAnswer { Result = 1 }, 0, "7:1");
        // Only result 4 of a level-up is also told to 81. Melting and extracting share number 17.
        Check(new ItemLevelUpAnswer { Result = 4 }, 0, "7:4 81:4");
        Check(new ItemMeltAnswer { Result = 0 }, 0, "17:0");
        Check(new SocketExtractAnswer { Result = 1 }, 0, "17:1");
        Check(new ItemLevelDownAnswer { Result = 1 }, 0, "2210:1");
    }

    /// <summary>
    /// The same result has another text in another shop: 0 is 100381 in shop 1 but 10233 in shop 4.
    /// The broadcast 2103 goes out whatever the result.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 100381)]
    [InlineData(1, 1, 100380)]
    [InlineData(1, 2, 0)]
    [InlineData(4, 0, 10233)]
    [InlineData(4, 3, 100380)]                                               // whatever a later server may say
    public void Every_purchase_in_a_shop_is_told(int shop, int result, int says) =>
        Check(new ShopToInventoryAnswer { Shop = shop, Result = result, Goods = 23 }, says, $"2103:{result},23");

    [Fact]
    public void A_search_of_the_market_brings_each_offer_once()
    {
        // This offer comes before the search starts and must be gone at the end, since the start
        // empties the list. Of the two offers with number 9 the first stays, with 300, and the
        // order of arrival is kept.
        Find(7, silver: 100);
        Check(new MarketSearchStartMessage(), 0, "locked");
        Find(9, silver: 300);
        Find(9, silver: 1);
        Find(5, silver: 200);
        Check(new MarketSearchEndAnswer(), 0, "7000 open");
        Assert.Equal([(9, 300), (5, 200)],
            S02_NETWORK_OBJECT.Instance.ListMarketItemInfo.Select(static offer => (offer.mMarketInfoIndex, offer.mSilverMoney)));
    }

    void Find(int number, int silver)
    {
        var offer = TestGame.New<MARKET_ITEMINFO>();
        (offer.mMarketInfoIndex, offer.mSilverMoney, offer.mSeller, offer.mBuyer) = (number, silver, "Hyang", "");
        wire.Receive(new MarketSearchItemMessage { Offer = offer });
    }

    [Fact]
    public void Offers_are_bought_and_taken_back_or_the_player_hears_why_not()
    {
        // Each answer ends with "open", also after a refusal, or the player would stay locked out.
        // A collect with result 1 chooses its text by the slot: -1 gives 10255, slot 12 gives
        // 10256.
        Check(new MarketRegisterAnswer(), 0, "7004 open");
        Check(new MarketRegisterAnswer { Result = 1 }, 0, "open");
        Check(new MarketBuyAnswer(), 0, "7002:0 open");
        Check(new MarketBuyAnswer { Result = 4 }, 10254, "open");
        Check(new MarketBuyAnswer { Result = 5 }, 0, "open");
        Check(new MarketCollectAnswer { InventorySlot = -1 }, 0, "7003:-1 open");
        Check(new MarketCollectAnswer { Result = 1, InventorySlot = -1 }, 10255, "7005 open");
        Check(new MarketCollectAnswer { Result = 1, InventorySlot = 12 }, 10256, "7005 open");
    }

    /// <summary>
    /// The three dates start at 1, so that a date left alone can be told from one that was set or
    /// cleared.
    /// </summary>
    [Fact]
    public void What_was_paid_for_is_remembered_by_the_character()
    {
        (Own.mPremiumDungeonDate, Own.mDayGoldAddDate[3], Own.mDayGoldAddDate_7Days[3]) = (1, 1, 1);
        // Result 1 stores nothing, yet 2105 is still sent.
        Buy(sort: 3, result: 1, "", "2105");
        Assert.Equal(1, Own.mPremiumDungeonDate);
        Buy(sort: 3, result: 0, "", "2105");
        Buy(sort: 4, result: 1, "daygold", "");
        // Buying seven days stores the date of purchase and sets the matching add date back to 0.
        // The plain daily date keeps its 1.
        Buy(sort: 4, result: 0, "daygold_7days", "2112");
        Buy(sort: 2, result: 10, "", "");                                    // refused
        Assert.Equal((20261224, 20261224, 0, 1),
            (Own.mPremiumDungeonDate, Own.mDayGoldBuyDate_7Days, Own.mDayGoldAddDate_7Days[3], Own.mDayGoldAddDate[3]));
        Check(new CouponAnswer { Result = 2 }, 10299, "");
        // The row picks the line in the character's table, and shop index, value and count fill
        // its three columns.
        Check(new BuyCashItemMessage { Row = 29, ShopIndex = 7, Value = 8, Count = 9 }, 0, "2102");
        Assert.Equal((7, 8, 9), (Own.mBuyCashItemInfo[29, 0], Own.mBuyCashItemInfo[29, 1], Own.mBuyCashItemInfo[29, 2]));
    }

    void Buy(int sort, int result, string kind, string tells) =>
        Check(new BuyGoldAnswer { Sort = sort, ResultType = result, Value = 20261224, DailyKind = kind }, 0, tells);
}
