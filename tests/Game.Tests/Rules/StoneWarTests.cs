/*
 * Checks what the monster stone and the three war stones bring to a tribe: buffs, discounts, price
 * labels and the zones of the wars. Share hands out the stones and sets both reward times a minute
 * ahead, after which a test may change the war state, the clock or the avatar. Everything is read
 * back through UtilitySetting from the global world and avatar.
 */
namespace Vantor.Game.Tests;

/// <summary>The character belongs to the second tribe.</summary>
public sealed class StoneWarTests : IDisposable
{
    readonly TestHost host = new();

    /// <summary>
    /// The second place marks vagabonds; 0 makes the character a regular member of tribe 2.
    /// </summary>
    public StoneWarTests() => UtilitySetting.CurrentAvatar.mTribe = [2, 0];

    public void Dispose() => host.Dispose();

    static ref G_WORLD_INFO World => ref S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO;

    /// <summary>
    /// Worked out anew at every use, so it stays a minute ahead of the clock even after a test has
    /// let time pass.
    /// </summary>
    static int Soon => (int)(Clock.Utc - DateTime.UnixEpoch).TotalSeconds + 60;

    /// <summary>Gives the stones, written as the monster stone and the three war stones, to tribes. The wars are over.</summary>
    static void Share(string holders)
    {
        // "0132" leaves the monster stone to nobody and gives the war stones to tribes 1, 3 and 2.
        // Tribe 2 holds one there, but its own is the second.
        var tribes = holders.Select(static digit => digit - '0').ToArray();
        (World.mMonsterStone, World.mTribeStone_1, World.mTribeStone_2, World.mTribeStone_3) = (tribes[0], tribes[1], tribes[2], tribes[3]);
        World.mMonsterStoneWarRewardTime = World.mTribeStoneWarRewardTime = Soon;
    }

    [Theory]
    [InlineData("0122", 0, false, true, 0.1f, 1)]
    [InlineData("0222", 0, false, true, 0.15f, 1)]
    [InlineData("0132", 0, false, false, 0, 0)]                       // not that of its own land
    [InlineData("2222", 0, true, true, 0.05f, 1)]                     // the monster stone alone counts
    [InlineData("2100", 0, true, false, 0.05f, 1)]
    [InlineData("2222", 1, false, false, 0, 0)]                       // the wars go on
    public void Stones_help_the_tribe_that_holds_them(string holders, int war, bool monsterStone, bool warStone, float discount, int buffs)
    {
        Share(holders);
        // Set after Share, which leaves the war states alone. While a war goes on, even a tribe
        // that holds all the stones gets nothing.
        World.mMonsterStoneWarState = World.mTribeStoneWarState = war;
        Assert.Equal((monsterStone, warStone, buffs),
            (UtilitySetting.HasMonsterStoneBuff(), UtilitySetting.HasWarStoneBuff(), UtilitySetting.HasEtcBuffCount()));
        // The method returns the discount as a negative fraction: two war stones give -0.1, three
        // give -0.15. The tolerance allows for float rounding.
        Assert.Equal(-discount, UtilitySetting.GetStoneBuffDisCountPer(), 1e-6f);

        // Korean time is nine hours ahead, so a moment nine hours back would still be running. Ten
        // hours back, less the minute in Soon, is over by 59 minutes.
        World.mMonsterStoneWarRewardTime = World.mTribeStoneWarRewardTime = Soon - 10 * 3600;     // over, in Korean time
        Assert.Equal(0, UtilitySetting.HasEtcBuffCount());
    }

    [Fact]
    public void Vagabonds_hold_no_stone()
    {
        // Tribe 2 gets the monster stone, which would count as one buff if the avatar were no
        // vagabond.
        Share("2444");
        UtilitySetting.CurrentAvatar.mTribe[1] = 1;
        Assert.Equal(0, UtilitySetting.HasEtcBuffCount());
    }

    [Fact]
    public void Bonuses_are_counted_while_they_run()
    {
        ref var avatar = ref UtilitySetting.CurrentAvatar;
        (avatar.mPetDoubleTime, avatar.mAnimalDoubleTime_3, avatar.mLowLevelDoubleTime_4, avatar.mLowLevelDoubleTime) = (1, 60, 1, -1);
        (World.mTribeOccupationBattleWinTribe, World.mTribeOccupationBattleRewardTime) = (2, Soon);
        // Three bonus times above zero and the won battle make four; the time of -1 does not
        // count.
        Assert.Equal(4, UtilitySetting.HasEtcBuffCount());
        // This brings the clock exactly to the battle's reward time, and a reward that ends now no
        // longer counts.
        host.Time.Pass(60);
        Assert.Equal(3, UtilitySetting.HasEtcBuffCount());
    }

    [Theory]
    [InlineData("0122", 1, 1000, 0, 10, 810)]
    [InlineData("0222", 7, 1999, 0, 0, 1700)]                         // 299.85 off, of which 299 count
    [InlineData("0000", 1, 1, 0, 50, 1)]                              // nothing is free
    [InlineData("0222", 3, 1000, 0, 0, 1000)]
    [InlineData("0222", 3, 1000, 0, 10, 765)]
    [InlineData("0222", 1, 1000, 1, 10, 1000)]                        // real money
    [InlineData("0000", 1, 2_000_000_000, 0, 10, 1_800_000_000)]
    public void Stones_and_discounts_make_things_cheaper(string holders, int shop, int price, int cost, int rate, int toPay)
    {
        Share(holders);
        // The discounts are multiplied, not added: 1000 less 10 percent is 900, and less another
        // 10 percent for two stones 810. Shop 3 grants the stones' share only along with a rate of
        // its own, 765 against 1000. In the last case price times rate is 20,000,000,000, more
        // than an int can hold.
        Assert.Equal(toPay, UtilitySetting.GetDisCountGoldShopItemPrice(new() { mShopType = shop, mGoldMoney = price,
            mPointType = cost, mDiscountRate = rate }));
    }

    [Theory]
    [InlineData("0222", 1, SHOP_ITEM_TYPE.GOLD_ITEM, "1,000 less 15")]
    [InlineData("2000", 7, SHOP_ITEM_TYPE.SILVER_ITEM, "1,000 less 5")]
    [InlineData("0222", 3, SHOP_ITEM_TYPE.GOLD_ITEM, "1,000")]
    [InlineData("0222", 1, SHOP_ITEM_TYPE.PAY_ITEM, "1,000")]
    [InlineData("0000", 1, SHOP_ITEM_TYPE.GOLD_ITEM, "1,000")]
    public void Prices_say_what_the_stones_took_off(string holders, int shop, SHOP_ITEM_TYPE type, string label)
    {
        VynStringTable.Set(10160, "{0} less {1}");
        Share(holders);
        // The label names the discount in whole percent, 15 for three war stones. Where none
        // applies, the plain price is shown without the text from the table.
        Assert.Equal(label, UtilitySetting.GetDisCountGoldShopItemPriceName(shop, 1000, type));
    }

    [Fact]
    public void Wars_for_stones_have_their_zones()
    {
        (World.mMonsterStoneWarState, World.mTribeStoneWarState) = (1, 2);
        Assert.Equal([23, 29, 35], Where(UtilitySetting.CheckExpertReviveInMonsterStoneWar));
        Assert.Equal(Enumerable.Range(4, 9), Where(UtilitySetting.CheckExpertReviveInTribeStoneWar));
        // Of the zones 4 to 12, those from 7 to 9 are missing because they are no enemy land for
        // tribe 2.
        Assert.Equal([4, 5, 6, 10, 11, 12], Where(UtilitySetting.IsEnemyLowLevelZoneInTribeStoneWar));
        // Only these four zones are compared; what the method says of others is left open here.
        Assert.Equal([22, 23, 35], Where(UtilitySetting.IsEnemyHighLevelZoneInMonsterStoneWar).Intersect([22, 23, 29, 35]));
        World.mMonsterStoneWarState = World.mTribeStoneWarState = 0;
        Assert.Empty(Where(UtilitySetting.IsEnemyLowLevelZoneInTribeStoneWar));
        Assert.Empty(Where(UtilitySetting.IsEnemyHighLevelZoneInMonsterStoneWar));

        // Sets the global zone before each question and collects the answers at once, so the war
        // state at the time of the call decides. Afterwards the zone stays at 100.
        static int[] Where(Func<bool> question) => [.. Enumerable.Range(1, 100).Where(zone =>
        {
            S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER = zone;
            return question();
        })];
    }
}
