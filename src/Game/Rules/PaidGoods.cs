using System.Collections.Immutable;

namespace Vantor.Game;

/// <summary>What is sold for real money. The store, the windows and the server know the goods from here.</summary>
public static class PaidGoods
{
    /// <param name="ShopIndex">Its entry in the gold shop.</param>
    /// <param name="Amount">How much one gets: pieces of gold, minutes, days or things.</param>
    public sealed record Article(int ShopIndex, string Id, int Amount = 1, bool IsGold = false);

    /// <summary>The passes, as the server's answer calls them too.</summary>
    public const string DailyGold = "daygold", WeekOfGold = "daygold_7days";

    public static IReadOnlyList<Article> Articles { get; } =
    [
        Gold(10001, "goldmoney_100", 100), Gold(10002, "goldmoney_400", 400), Gold(10003, "goldmoney_1300", 1300),
        Gold(10004, "goldmoney_2200", 2200), Gold(10005, "goldmoney_4500", 4500), Gold(10019, "goldmoney_10000", 10000),
        new(10006, "dtime_100", 100), new(10007, "dtime_200", 200), new(10008, "dtime_300", 300),
        new(10009, "ddate_10", 10), new(10010, "ddate_20", 20), new(10011, "ddate_30", 30),
        new(10012, DailyGold, GoldPass.Long), new(10021, WeekOfGold, GoldPass.Week),
        new(30012, "dragonjade_00001"), new(30013, "backlyun_00005", 5), new(30014, "jigaksu_0050", 50),
        new(30016, "event_unlimit_improve_surpport_box"), new(30017, "event_craft_surpport_box"),
        Gold(10014, "event_goldmoney_200", 200), Gold(10016, "event_goldmoney_800", 800), Gold(10018, "event_goldmoney_2600", 2600),
        Gold(10015, "event_goldmoney_4400", 4400), Gold(10017, "event_goldmoney_9000", 9000), Gold(10020, "event_goldmoney_20000", 20000),
        new(30018, "event_baekryong_costume_box"), new(30019, "event_amryong_costume_box"), new(30020, "event_hyeoryeom_costume_box"),
        new(30021, "event_hanpu1_costume_box"), new(30022, "event_mugwan_costume_box"), new(30023, "event_hanpu2_costume_box"),
        new(30024, "event_amhaeng_costume_box"), new(30025, "event_hanpu3_costume_box"), new(30026, "event_hyeolmu_costume_box"),
        new(10022, "renameitem001"),
    ];

    /// <summary>The packs that bring twice as much, once for an account. The account marks them in this order.</summary>
    public static ImmutableArray<int> FirstPurchases { get; } = [10014, 10016, 10018, 10015, 10017, 10020];

    /// <returns>Null for what is not sold, or not any more.</returns>
    public static Article? Find(string id) => Articles.FirstOrDefault(article => article.Id == id);

    /// <inheritdoc cref="Find(string)"/>
    public static Article? Find(int shopIndex) => Articles.FirstOrDefault(article => article.ShopIndex == shopIndex);

    static Article Gold(int shopIndex, string id, int amount) => new(shopIndex, id, amount, IsGold: true);
}
