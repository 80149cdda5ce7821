/*
 * Checks what becomes of a half-finished sale, question, chat or market when the player changes
 * pages. The sale tests open the character's window with OpenWindow, begin something, then call
 * Leave and Return with the same word, which says how he goes: by a tab, by the back button or by
 * news from the server. The last two tests start in the town without that window and use the menu
 * directly. OpenWindow or InTown must come first, since both set the game that the other helpers
 * use.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Ways between pages: what was begun on one is over when it is left, and nothing of it lies over the next.</summary>
public sealed class WaysTests : WindowTest
{
    const int Ring = 11003, Potion = 23, Confirm = 100086, Jewellery = 2, Others = 3;

    static UIMainMenu Menu => UIInGame.Instance!.Mainmenu!;

    static UIItemThrowAway Sale => Page.ItemThrowAwayInfo!;

    /// <summary>
    /// True for any common popup, be it the page's own question or one from another player.
    /// </summary>
    static bool IsAsking => Scenes.Find<UIPopUpCommon>() is not null;

    void Leave(string way)
    {
        if (way == "Values") Window.TurnTo(1);
        else if (way == "Menu") game.Press(Menu.TopMenuUI!.backBtn);
        else Menu.OpenSiegeResultPopup();                                // the server shows it in the middle of anything
        game.Step(2);
    }

    /// <summary>
    /// Only "Values" turns back a tab; after the menu or the news the character's page has to be
    /// opened again.
    /// </summary>
    void Return(string way)
    {
        if (way == "Values") Window.TurnTo(0);
        else Menu.OpenCharacterPage();
        game.Step(2);
    }

    [Theory]
    [InlineData("Values")]
    [InlineData("Menu")]
    [InlineData("News")]
    public void Whoever_comes_back_sells_nothing_that_he_marked_before(string way)
    {
        OpenWindow($"{Ring} {Potion}x40");
        // Tabs are counted from 0 here and from 1 in their names, so 2 presses "Tab3".
        OpenTab(Jewellery);
        Touch(Ring);
        game.Press(Page.SellButton);
        Assert.NotEmpty(Sale.ThrowAwayItemList);
        Leave(way);
        Return(way);
        Assert.Equal((false, 0), (Sale.GetIsActiveObj, Sale.ThrowAwayItemList.Count));

        // The second round leaves in the middle of typing: 3 is pressed but not confirmed.
        Touch(Potion);
        game.Press(Page.SellButton);
        game.Press("3");
        Leave(way);
        Return(way);
        Assert.False(Page.CalculaterInfo!.IsActivateCalculater);
        Touch(Potion);
        game.Press(Page.SellButton);
        game.Press("2");
        game.Press(Confirm);
        // A 3 left over from before would make 32 of it, and a mark left over would make two
        // entries.
        Assert.Equal(2, Assert.Single(Sale.ThrowAwayItemList).itemInventoryInfoSlotAmount);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void What_the_shop_has_begun_to_buy_it_buys_though_the_player_has_left()
    {
        OpenWindow($"{Ring} {Ring} {Ring}");
        OpenTab(Jewellery);
        Touch(Ring);
        game.Press(Page.SellButton);
        // Marks the equal things as well: one ring was touched, yet none of the three is left at
        // the end.
        game.Press(Sale.EqualItemCheckObj);
        // The server falls silent before the sale is sent, so the page is left while the answer is
        // outstanding.
        game.Server.IsSilent = true;
        game.Press(Sale.Object.Find("Sell"));
        Leave("News");
        game.Server.IsSilent = false;
        game.StepUntil(static () => !Sale.IsSelling);
        Return("News");
        Assert.Equal((0, false), (UtilitySetting.Get_inventoryItemTotalAmount(Ring), Sale.GetIsActiveObj));
    }

    /// <summary>When the player touches something worn, the list shows what could be worn instead.</summary>
    [Fact]
    public void Whoever_looks_at_something_worn_sells_nothing()
    {
        OpenWindow($"{Potion}x3");
        Touch(Potion);
        game.Press(Page.SellButton);
        game.Press("1");
        game.Press(Confirm);
        Assert.NotEmpty(Sale.ThrowAwayItemList);
        // No page is left here; touching the worn weapon alone must end the sale.
        game.Press(Page.Slots[EquipSlot.Weapon]!.Object);
        Assert.Equal((false, 0), (Sale.GetIsActiveObj, Sale.ThrowAwayItemList.Count));
    }

    [Fact]
    public void A_potion_that_is_drunk_meanwhile_is_neither_marked_nor_counted()
    {
        OpenWindow($"{Potion}x3");
        var slot = SlotOf(Potion);
        var count = Own.mInventoryInfo[slot].mDuplication;
        Touch(Potion);
        game.Press(Page.SellButton);
        // The number is typed digit by digit, as 12 would be "1" and then "2", and so covers the
        // whole stack.
        foreach (var digit in $"{count}") game.Press($"{digit}");
        game.Press(Confirm);
        game.Step(2);
        // Without this the last check would also hold if nothing had ever been marked.
        Assert.True(Sale.currTotalSilverCost > 0 && Page.ItemScrollView!.OnCurrSwitchCheckerItem(Page.ItemScrollView.RowOf(slot)));
        // With 3 marked and 2 left, the mark goes altogether; it does not shrink to 2.
        Becomes(slot, Potion, count - 1);
        Assert.Equal((0L, false), (Sale.currTotalSilverCost, Page.ItemScrollView!.OnCurrSwitchCheckerItem(Page.ItemScrollView.RowOf(slot))));
    }

    /// <summary>The thing above the marked one is gone when the player has thought it over.</summary>
    [Fact]
    public void A_mark_is_taken_from_the_thing_that_it_was_set_on()
    {
        const int better = 13003, plain = 13002, improved = 13001;
        OpenWindow($"{better} {plain} {improved}x1x5");
        OpenTab(0);
        Touch(plain);
        game.Press(Page.SellButton);
        Touch(improved);
        Assert.True(IsAsking);
        // Item 0 empties the slot, and the rows below move up while the question is open. A mark
        // kept by row number would now sit on the wrong thing.
        Becomes(SlotOf(better), 0);
        game.Press("Cancel");
        game.Step(2);
        var list = Page.ItemScrollView!;
        Assert.Equal([SlotOf(plain)],
            list.SortItemList.Where((_, row) => list.OnCurrSwitchCheckerItem(row)).Select(static row => row.inventoryInfoIndex));
    }

    /// <summary>Other players wait for an answer, wherever the player is.</summary>
    [Fact]
    public void A_question_goes_with_its_page_but_another_players_stays()
    {
        const int improved = 13001;
        OpenWindow($"{improved}x1x5");
        OpenTab(0);
        Touch(improved);
        game.Press(Page.SellButton);
        Assert.True(IsAsking);
        Leave("News");
        Assert.False(IsAsking);

        // Asked while the player is away, so the return has to leave the question open.
        Commands.Run(game.Server.Player, "//ask duel");
        game.StepUntil(static () => IsAsking);
        Return("News");
        Assert.True(IsAsking);
    }

    [Fact]
    public void Chat_and_party_make_room_for_a_page_and_a_line_half_typed_is_kept()
    {
        game = TestGame.InTown();
        var (hud, chat) = (UIInGame.Instance!, UIInGame.Instance!.UIIngameChat!.GetChat()!);
        hud.UIIngameChat!.OnClickChatDetaile();
        game.Type("Who sells");
        hud.LeftTopMenu!.partyMachInfo!.uiNonePartyState!.OnClickPartyCreate();
        game.Step(2);
        hud.OpenMainMenu();
        game.Step(2);
        // The chat is only hidden and keeps its text, while the party window can no longer be
        // found.
        Assert.Equal((false, null), (chat.Object.IsActive, Scenes.Find<UIPartyDefault>()));

        Menu.OpenFriendListPage();
        UIController.Open<UIChat>("UIChatting")!.SetWisper("Sora");      // a word to a friend
        game.Step(2);
        Assert.Equal((true, "Who sells"), (chat.Object.IsActiveInTree, chat.InputChat!.Value));
        // Checked without a step between: the chat must be hidden as soon as the page opens.
        Menu.OpenInvenPage();
        Assert.False(chat.Object.IsActive);
    }

    [Fact]
    public void The_market_closes_for_what_the_server_shows_and_opens_again_on_the_way_back()
    {
        game = TestGame.InTown();
        Menu.OpenMarketPage(MARKET_OPENTYPE.NPC);
        game.Step(2);
        // The same object is looked at before and after, so the market must be hidden and shown
        // again, not made anew.
        var market = Scenes.Find<UIMarketPage>()!;
        Menu.OpenSiegeResultPopup();
        game.Step(2);
        Assert.False(market.Object.IsActive);
        Menu.SetMenuBack();
        game.Step(2);
        Assert.Equal((true, false), (market.Object.IsActiveInTree, UIInGame.Instance!.Object.IsActive));
    }
}
