/*
 * Walks through the game's windows at random, 400 acts to a seed, against a practice server, and
 * checks after each act that nothing was left open, sold unseen or marked wrongly. Next draws an
 * act and its name; the loop notes the name, counts the spending requests, does the act, steps the
 * game and compares the count before Check looks at the windows. The draws come from one Random,
 * so a seed repeats its walk, and one draw more or less changes what follows it. The fields place
 * and isFallen carry over from act to act.
 */
using Vantor.PracticeServer;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game.Tests;

/// <summary>
/// A player opens windows, touches whatever is there, is interrupted, leaves and comes back, in ways that nobody would think of. The seed
/// says which. Whatever fails is worth a test of its own.
/// </summary>
public sealed class WanderTests : WindowTest
{
    /// <summary>
    /// Steps is the length of one walk; MostRemembered limits how many of its last acts a failure
    /// prints.
    /// </summary>
    const int Ring = 11003, Potion = 23, Whetstone = 1019, Sword = 13003, Steps = 400, MostRemembered = 25;

    /// <summary>
    /// A page that stands here more than once is drawn more often: eCharacter has 3 of the 22
    /// entries, eRanking 1.
    /// </summary>
    static readonly eMainMenu_TYPE[] pages = [eMainMenu_TYPE.eCharacter, eMainMenu_TYPE.eCharacter, eMainMenu_TYPE.eCharacter, eMainMenu_TYPE.eInven,
        eMainMenu_TYPE.eInven, eMainMenu_TYPE.eFriends, eMainMenu_TYPE.eGuild, eMainMenu_TYPE.eShop, eMainMenu_TYPE.eShop, eMainMenu_TYPE.eQuestList,
        eMainMenu_TYPE.eBlackSmithPopup, eMainMenu_TYPE.eSiegeResultPopup, eMainMenu_TYPE.eNONE, eMainMenu_TYPE._MAX, eMainMenu_TYPE.eMiniMap,
        eMainMenu_TYPE.eSoulAnimalTrainer, eMainMenu_TYPE.eCastleShop, eMainMenu_TYPE.eRanking, eMainMenu_TYPE.eRaidCombine,
        eMainMenu_TYPE.eCombineCostume, eMainMenu_TYPE.eGuildRaidSummoner, eMainMenu_TYPE.eGuild];

    /// <summary>Objects of the interface that lead out of the world, or out of the program.</summary>
    static readonly string[] exits = ["Exits", "UIPopUpQuit", "UIMap", "UIOption", "WarpBtn", "UIGuideWindow", "UIDeadPopup"];

    /// <summary>
    /// The names of the acts so far, oldest first; Tell prints the end of it.
    /// </summary>
    readonly List<string> way = [];
    Random random = null!;
    (eMainMenu_TYPE, int, int) place;
    /// <summary>
    /// Decides whether the next draw of this kind lets the player fall or rise, and whether
    /// LoseLine must raise him first.
    /// </summary>
    bool isFallen;

    static UIMainMenu Menu => UIInGame.Instance!.Mainmenu!;

    /// <summary>WANDER="100 101 102" ./test Wander walks other ways than these.</summary>
    public static TheoryData<int> Seeds =>
        [.. (Environment.GetEnvironmentVariable("WANDER") ?? "12 16 18").Split(' ').Select(int.Parse)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Nothing_stays_behind_and_nothing_is_sold_unseen(int seed)
    {
        random = new(seed);
        game = TestGame.InTown(says: $"//level 60; //silver 900000; //gold 90000; //slots 300; //item {Ring} 3; //item {Potion} 40; "
            + $"//item {Whetstone} 40; //item {Sword}; //item {Sword} 1 5; //item 13001 1 3; //befriend 3; //join Mistgate; //animal 3 1; //mail {Ring} 1; //mail {Potion} 5");
        // The starting place is noted before the first act, or Check would take the first look for
        // a change of page.
        place = Place;
        for (var i = 0; i < Steps; i++)
        {
            var act = Next();
            way.Add(act.Name);
            // Both are read before the act, because the act itself may end the silence. Requests
            // that follow on late answers are then excused for this step.
            var (spent, isHeardLater) = (Spent, game.Server.IsSilent);
            act.Do();
            // The upper bound is excluded, so 1, 2 or 3 steps pass, and the next act can come
            // while a window is still opening.
            game.Step(random.Next(1, 4));
            // Only names made by Touch begin with this word, and they alone may spend. Another act
            // named so would escape the check.
            var isTouch = act.Name.StartsWith("touch", StringComparison.Ordinal);
            Assert.True(isTouch || isHeardLater || spent == Spent, Tell("spends something that nobody touched"));
            Check();
        }
        // LoseLine cuts the connection on purpose, so complaints about that are expected; any
        // other fails the walk.
        Assert.DoesNotContain(game.Complaints, static complaint => !complaint.StartsWith("The connection was lost", StringComparison.Ordinal));
    }

    (string Name, Action Do) Next() => random.Next(24) switch
    {
        0 or 1 when pages[random.Next(pages.Length)] is var page => ($"page {page}", () => Menu.SetMenuPage((int)page, 0, 0, 0, 0)),
        2 => ("back", () => Menu.SetMenuBack()),
        3 => ("potion drunk", () => Drink(Potion)),
        4 => ("whetstone found", () => game.Server.Player.Give(Items.New(Whetstone))),
        5 when new[] { "duel", "trade", "friend", "party" }[random.Next(4)] is var wish =>
            ($"asked for {wish}", () => Commands.Run(game.Server.Player, $"//ask {wish}")),
        6 => ("late answers", () => game.Server.IsSilent = !game.Server.IsSilent),
        7 when random.Next(4) == 0 => isFallen ? ("rises", Rise) : ("falls", Fall),
        8 => ("market", () => Menu.OpenMarketPage(MARKET_OPENTYPE.NPC)),
        9 => ("chat", () => UIInGame.Instance!.UIIngameChat!.OnClickChatDetaile()),
        10 => ("selling", Mark),
        11 => ("letters", static () => UIController.Open<UIMail>("UIMail")),
        12 when random.Next(3) == 0 => ("a raid's sale", Sell),
        13 when random.Next(10) == 0 => ("loses the line", LoseLine),
        _ => Touch(),
    };

    /// <summary>
    /// Adds up the requests of eight kinds that the server has received. Only the difference
    /// between two readings counts. A new way of spending goes unnoticed until its request is added
    /// here.
    /// </summary>
    int Spent => game.Server.Requests<ShopToInventoryRequest>().Count() + game.Server.Requests<ItemImproveRequest>().Count()
        + game.Server.Requests<ItemLevelUpRequest>().Count() + game.Server.Requests<ItemMeltRequest>().Count()
        + game.Server.Requests<MarketRegisterRequest>().Count() + game.Server.Requests<MarketBuyRequest>().Count()
        + game.Server.Requests<FeedRequest>().Count() + game.Server.Requests<AuctionRequest>().Count();

    void Drink(int item)
    {
        // With none left in the bag the slot is negative and the act does nothing.
        if (SlotOf(item) is not (>= 0 and var slot)) return;
        // One time in three the slot turns into whetstones, otherwise one potion is gone. The
        // count stops at 1, so 40 becomes 39 but 1 stays 1, and the slot is not emptied.
        Becomes(slot, random.Next(3) == 0 ? Whetstone : item, Math.Max(1, Own.mInventoryInfo[slot].mDuplication - 1));
    }

    /// <summary>
    /// Rare: 7 must be drawn of 24 and then 0 of 4, once in 96 acts. The other sevens end in Touch.
    /// </summary>
    void Fall()
    {
        game.Server.IsSilent = false;
        game.Server.Player.Fall(game.Server.Player.Self);
        isFallen = true;
        // Between 0 and 59 steps, so the next act may come at once or long after the fall.
        game.Step(random.Next(60));
    }

    void Rise()
    {
        game.Server.IsSilent = isFallen = false;
        game.Server.Player.Rise(isHere: true);
        game.Step(60);
    }

    /// <summary>The news of a sale: it begins, its things, the end of their list, the first of them.</summary>
    void Sell()
    {
        foreach (var news in new[] { "16", $"17 {Sword}", $"17 {Ring}", "18", $"19 {Sword}" }) Commands.Run(game.Server.Player, $"//news {news}");
    }

    void LoseLine()
    {
        // A fallen player rises first, so that isFallen still fits him after the line is lost.
        if (isFallen) Rise();
        game.Server.IsSilent = false;
        game.LoseLine();
        // Losing the line may change the page by itself; a new starting place keeps Check from
        // blaming the windows for it.
        place = Place;
    }

    void Mark()
    {
        // Does nothing unless the character's window shows its sell button. The tap goes to a
        // point, so whatever lies over the button receives it.
        if (UIController.ShownScreen<UICharacterPanel>()?.Equipment?.SellButton is not { IsActiveInTree: true } button) return;
        Panels.Update();
        game.Tap(Sight.PointOf(button));
    }

    /// <summary>Touches something of what lies on top.</summary>
    (string, Action) Touch()
    {
        // About half of all acts end here: draws 14 to 23, and the lower ones whose condition
        // fails.
        Panels.Update();
        var areas = UIController.Instance!.Object.GetAllBelow<BoxCollider>(includeHidden: false)
            .Where(static area => Sight.IsSeen(area.Object)).ToList();
        // At least one collider must be in sight, or the index fails on an empty list.
        var point = Sight.PointOf(areas[random.Next(areas.Count)].Object);
        // Something else may lie over the area that was drawn, so the path is that of the collider
        // really met at the point.
        var path = Pointer.ColliderAt(point) is { Object: var touched } ? PathOf(touched) : "";
        // The whole path is searched, so what lies below an exit is spared too. The act then does
        // nothing, but still takes its steps and its check.
        return exits.Any(path.Contains) ? ("nothing", static () => { }) : ("touch " + path, () => game.Tap(point));
    }

    static string PathOf(SceneObject one)
    {
        var path = one.Name;
        // Climbs to the interface's root and leaves that out: a Sell below a Panel gives
        // "Panel/Sell".
        for (var above = one.Parent; above is not null && above != UIController.Instance!.Object; above = above.Parent) path = $"{above.Name}/{path}";
        return path;
    }

    /// <summary>
    /// A window that is not shown counts as -1, so a change of tab alone makes another place, just
    /// as a change of page does.
    /// </summary>
    static (eMainMenu_TYPE, int, int) Place =>
        (Menu.CurrActiveMenuType, UIController.ShownScreen<UICharacterPanel>()?.CurrentActiveContentsIndex ?? -1,
            UIController.ShownScreen<UIInven>()?.CurrentActiveContentsIndex ?? -1);

    /// <summary>The open windows that ask for something, or lie over a page. The tutorial of automatic hunting leads to one itself.</summary>
    static IEnumerable<Component> Begun() => UIController.Instance!.Object.GetAllBelow<Component>(includeHidden: false).Where(static one =>
        one is UIInven_Calculater or UICalculator or UISubPopupBase and not UIAutoCombatTutorialPopup or UIChar_UseDescription or UIItemThrowAway
            or UIPartyDefault or UIChat or UIMail or UIMarketBuyPopup or UIMarketRegistPopup or UIShopSilverBuyPopup or UIShopGoldBuyPopup
            or AnvilPanel or SmallAnvilPanel or UIQuickSlotManager or UIPopUpCommon { IsBetweenPlayers: false });

    void Check()
    {
        Assert.True(Scenes.Current.Name == "M07_GAME_PLAY", Tell("has left the world"));
        // Open windows are a fault only after a change of place; while the player stays they may
        // be what he is busy with.
        if (place != Place)
        {
            var isBack = Menu.CurrActiveMenuType == eMainMenu_TYPE._MAX;
            // Two things may remain: the chat when no page is open, and a sale that already waits
            // for its answer.
            var left = Begun().Where(one => !(isBack && one is UIChat) && !(one is UIItemThrowAway { IsSelling: true })).ToList();
            Assert.True(left.Count == 0, Tell($"{string.Join(", ", left)} from {place} in {Place}"));
            place = Place;
        }
        var shown = UIController.Instance!.Object.GetAllBelow<UIObj>(includeHidden: false).Where(static one =>
            one is UICharacterPanel or UIInven or UIFriends or UIGuild_New or UIShop or UIQuest or UITrade or UISinItemUpgrade
                or UISiegeResultPopup or UIMarketPage).ToList();
        Assert.True(shown.Count <= 1, Tell($"{string.Join(", ", shown)} lie over each other"));
        CheckMarks();
    }

    void CheckMarks()
    {
        if (UIController.ShownScreen<UICharacterPanel>()?.Equipment is not { Object.IsActiveInTree: true } page) return;
        var (sale, list) = (page.ItemThrowAwayInfo!, page.ItemScrollView!);
        // Marks come in the order in which they were set and ticks in that of the rows, so both
        // are sorted by slot before they are compared.
        var entries = sale.ThrowAwayItemList.Select(static entry => entry.itemInventoryInfoSlotIndex).Order().ToList();
        // While a sale runs, a question is open or a number is typed, marks and ticks may differ
        // for a moment.
        if (sale.IsSelling || Scenes.Find<UIPopUpCommon>() is not null || page.CalculaterInfo!.IsActivateCalculater) return;
        Assert.True(entries.Count == 0 || sale.GetIsActiveObj, Tell("marks without their panel"));
        // The tick is asked for by row, but the slot in the bag is compared, since rows move when
        // the list changes.
        var ticked = list.SortItemList.Where((_, row) => list.OnCurrSwitchCheckerItem(row)).Select(static row => row.inventoryInfoIndex).Order();
        Assert.True(entries.SequenceEqual(ticked), Tell($"{string.Join(' ', entries)} are marked, {string.Join(' ', ticked)} are ticked"));
    }

    string Tell(string fault) => $"{fault}\n{string.Join('\n', way.TakeLast(MostRemembered))}";
}
