/*
 * Pairs each product for the store with the gold it brings, 0 where no amount is given. Item
 * builds each pair and uses one name for both the game and the store, except for goldmoney_100 on
 * Apple's platform.
 */
namespace Vantor.Game;

/// <summary>What is sold for real money, and the gold that each brings.</summary>
public sealed partial class IAPManager
{
    /// <summary>
    /// Built once, when the type's static fields are initialised, so Platform.Kind must be right by
    /// then. On Apple, goldmoney_100 is qor_goldmoney_100 in the store and brings 100 gold;
    /// dtime_100 keeps its name and has 0.
    /// </summary>
    static readonly (StoreProduct Product, int Gold)[] products =
    [
        Item("goldmoney_100", 100), Item("goldmoney_400", 400), Item("goldmoney_1300", 1300), Item("goldmoney_2200", 2200),
        Item("goldmoney_4500", 4500), Item("goldmoney_10000", 10000),
        Item("dtime_100"), Item("dtime_200"), Item("dtime_300"), Item("ddate_10"), Item("ddate_20"), Item("ddate_30"),
        Item("daygold"), Item("daygold_7days"), Item("dragonjade_00001"), Item("backlyun_00005"), Item("jigaksu_0050"),
        Item("event_unlimit_improve_surpport_box"), Item("event_craft_surpport_box"),
        Item("event_goldmoney_200", 200), Item("event_goldmoney_800", 800), Item("event_goldmoney_2600", 2600),
        Item("event_goldmoney_4400", 4400), Item("event_goldmoney_9000", 9000), Item("event_goldmoney_20000", 20000),
        Item("event_baekryong_costume_box"), Item("event_amryong_costume_box"), Item("event_hyeoryeom_costume_box"),
        Item("event_hanpu1_costume_box"), Item("event_mugwan_costume_box"), Item("event_hanpu2_costume_box"),
        Item("event_amhaeng_costume_box"), Item("event_hanpu3_costume_box"), Item("event_hyeolmu_costume_box"), Item("renameitem001"),
    ];

    /// <summary>Stores know the goods by the game's own names, but for one.</summary>
    static (StoreProduct Product, int Gold) Item(string id, int gold = 0) =>
        (new(id, id == "goldmoney_100" && Platform.Kind == PlatformKind.Apple ? "qor_" + id : id), gold);
}
