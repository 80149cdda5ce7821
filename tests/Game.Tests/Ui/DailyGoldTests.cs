/*
 * Fetches daily gold from passes of twenty and of seven days by moving the game's clock and
 * pressing through the menu. Begin sets the clock and grants a pass, Open leads to its window, and
 * the tests then compare gold, gifts and the state of the days. Days change at midnight in Korea,
 * nine hours ahead of the UTC times written here.
 */
using Vantor.PracticeServer;
using static Vantor.Game.UIDayAttendance;

namespace Vantor.Game.Tests;

/// <summary>Fetches the gold of passes day after day, on a machine that keeps another time than the server.</summary>
public sealed class DailyGoldTests : IDisposable
{
    const int Receive = 605762, Ok = 600003, ComeBackTomorrow = 605765;

    readonly TestGame game = TestGame.InTown(says: "//level 30");

    public void Dispose() => game.Dispose();

    static ref G_AVATAR_INFO Own => ref UtilitySetting.CurrentAvatar;

    void Begin(int days)
    {
        // Set before the pass is granted, since its days count from this date.
        game.Time.Now = new(2024, 2, 20, 16, 0, 0, TimeSpan.Zero);       // in Korea it is the 21st already
        Player.Pass(game.Server.Player, days);
        game.Press(Ok);
    }

    /// <summary>
    /// Presses the button inside the menu, then steps once so that the window exists when it is
    /// looked up.
    /// </summary>
    T Open<T>(string button) where T : Component
    {
        game.PressHud("MainMenu");
        game.Press(UIInGame.Instance!.Mainmenu!.Object.Find(button));
        game.Step();
        return Scenes.Find<T>()!;
    }

    [Fact]
    public void Twenty_days_bring_gold_and_each_five_without_a_gap_a_gift()
    {
        const int missed = 8;
        Begin(GoldPass.Long);
        for (var day = 1; day <= GoldPass.Long; day++, game.Time.Now = game.Time.Now.AddDays(1))
        {
            // The clock still moves on, as the loop's own step does that, so day 8 passes without
            // gold.
            if (day == missed) continue;
            var window = Open<UIDayAttendance>("DayGold_Obj");
            game.Press(Receive);
            game.Reads(VynStringTable.Get(ComeBackTomorrow));
            Assert.Equal(State.CHECKED, GetItemStateArr()[day - 1]);
            window.ClosePopup();
            game.Step();
        }
        Assert.Equal(19 * 200, Own.mGoldMoney);
        // Blocks are days 1 to 5, 6 to 10, 11 to 15 and 16 to 20; the missed day 8 costs the
        // second gift alone.
        Assert.Equal([1, 0, 1, 1], GoldPass.BlockRewards.Select(UtilitySetting.Get_inventoryItemTotalAmount));
        game.PressHud("MainMenu");
        Assert.False(UIInGame.Instance!.Mainmenu!.Object.Find("LongPass")!.IsActive);      // it is over
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void A_day_begins_at_midnight_in_Korea_and_pays_once()
    {
        Begin(GoldPass.Week);
        Open<UIDay7AttendancePopup>("Day7Gold_Obj");
        game.Press(Receive);
        game.Reads(VynStringTable.Get(ComeBackTomorrow));
        // Asks again past the window, so it is the server that must not pay twice.
        S02_NETWORK_OBJECT.Instance.T_DAY_GOLD_7DAYS();
        game.Step(5);
        Assert.Equal(600, Own.mGoldMoney);
        Scenes.Find<UIDay7AttendancePopup>()!.OnClickCloseButton();

        // 23:59 in Korea, still the day already paid; one minute later the next one begins.
        game.Time.Now = new(2024, 2, 21, 14, 59, 0, TimeSpan.Zero);
        game.PressHud("MainMenu");
        Assert.False(UIInGame.Instance!.Mainmenu!.Object.Find("Day7Gold_Obj")!.IsActive);
        // Closes the menu, because Open presses the same button to open it.
        game.PressHud("MainMenu");
        game.Time.Now = new(2024, 2, 21, 15, 0, 0, TimeSpan.Zero);
        Open<UIDay7AttendancePopup>("Day7Gold_Obj");
        game.Press(Receive);
        game.StepUntil(static () => Own.mGoldMoney == 1200);
    }

    /// <summary>The next window may open by itself: a trade begins when somebody else wants it.</summary>
    [Fact]
    public void A_calendar_makes_room_for_the_next_window()
    {
        Begin(GoldPass.Long);
        Open<UIDayAttendance>("DayGold_Obj");
        UIInGame.Instance!.OnClickBag();
        game.Step(2);
        Assert.Null(Scenes.Find<UIDayAttendance>());
    }

    [Fact]
    public void The_gift_of_a_block_needs_room_and_a_refusal_is_no_success()
    {
        // The 5 puts the player on the fifth day, which completes a block; its state is at index
        // 4.
        Player.Pass(game.Server.Player, GoldPass.Long, 5);
        game.Press(Ok);
        // Fills the bag so that the gift finds no room.
        for (var i = 0; i < 60; i++) game.Server.Player.Give(Items.New(6181));
        game.Step(3);
        Open<UIDayAttendance>("DayGold_Obj");
        game.Press(Receive);
        game.Reads(VynStringTable.Get(10388));                           // no room
        // The client refuses by itself; T_DAY_GOLD below goes round that check to reach the
        // server's.
        Assert.Empty(game.Server.Requests<DayGoldRequest>());

        S02_NETWORK_OBJECT.Instance.T_DAY_GOLD();                        // the server refuses as well
        game.Step(5);
        game.ReadsNot(VynStringTable.Get(10390));
        Assert.Equal((0, State.AVAILABLE), (Own.mGoldMoney, GetItemStateArr()[4]));
    }
}
