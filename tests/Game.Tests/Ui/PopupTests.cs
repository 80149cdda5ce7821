/*
 * Drives the shared question popup in a simulated game and checks which callbacks run, when, and
 * what the popup shows. xUnit builds the class anew for each test, so a test starts with its own
 * game, a freshly loaded scene and an empty answer list. A test typically opens a question through
 * Screens, presses buttons or lets frames pass, and compares the list with the words expected in
 * order. The last tests reach the popup's neighbours: the way out, the loading overlay and the
 * store's messages.
 */
namespace Vantor.Game.Tests;

/// <summary>Asks the player questions and answers them as he would.</summary>
public sealed class PopupTests : IDisposable
{
    /// <summary>
    /// Second is a number of frames, so 15 * Second passed to game.Step is fifteen seconds of play.
    /// </summary>
    const int Second = FrameClock.FramesPerSecond, Ok = 600003, Cancel = 600004;

    readonly TestGame game = new();
    readonly List<string> answers = [];

    static UIController Screens => UIController.Instance!;

    public PopupTests()
    {
        VynLocalization.Initialize();
        Scenes.Load("NOTICES");
        game.Step(2);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Nothing is recorded until the returned callback runs, and running it twice records the word
    /// twice.
    /// </summary>
    Action Note(string answer) => () => answers.Add(answer);

    /// <summary>
    /// Searches the scene again at each use, so after ClearPopup it can turn null instead of
    /// holding on to a popup that is gone.
    /// </summary>
    static UIPopUpCommon? Popup => Scenes.Find<UIPopUpCommon>();

    [Fact]
    public void A_question_stays_until_the_asker_takes_it_away()
    {
        Screens.SetActiveQAPopup(QA_POPUP_TYPE.PARTY_BAN, "Ba[b]ram", Note("yes"), Note("no"));
        // The name contains square brackets, so the label must hold the escaped form and not the
        // raw name.
        Assert.Contains(Label.Escape("Ba[b]ram"), Popup!.LBCenterMsg!.Text);
        Assert.True(Screens.IsActiveCommunityResponsePopup() && Screens.IsOpenUI());

        game.Press(Ok);
        // Answering doesn't close the popup: the second Ok runs the same callback again and Cancel
        // still works, which gives three answers.
        game.Press(Ok);
        game.Press(Cancel);
        Assert.Equal(["yes", "yes", "no"], answers);

        Screens.ClearPopup();
        game.Step();
        Assert.Null(Popup);
        Assert.False(Screens.IsActiveCommunityResponsePopup() || Screens.IsOpenUI());
    }

    [Fact]
    public void A_question_without_a_refusal_of_its_own_keeps_the_one_before()
    {
        Screens.OpenCommonPopup("a", "b", Color.White, Note("old yes"), Note("old no"));
        // The null refusal doesn't overwrite the stored one, while the new consent does: Ok gives
        // "yes" and Cancel still gives "old no".
        Screens.OutLawPopupOpen(0, Note("yes"), null);
        game.Press(Ok);
        game.Press(Cancel);
        Assert.Equal(["yes", "old no"], answers);
    }

    /// <summary>The next question comes in the same popup.</summary>
    [Fact]
    public void A_double_tap_answers_one_question_and_not_the_next()
    {
        Screens.OpenCommonPopup("a", "b", Color.White, Ask, Note("no"));
        game.Press(Ok);
        // Ok has just run Ask, which put the second question under the same button. A tap at that
        // point straight afterwards must be ignored; the later Press is taken.
        game.Tap(Sight.PointOf(Popup!.OKBtn!));
        Assert.Empty(answers);
        game.Press(Ok);
        Assert.Equal(["yes"], answers);

        void Ask() => Screens.OpenCommonPopup("c", "d", Color.White, Note("yes"), Note("no"));
    }

    /// <summary>
    /// Null stands for a button that is not visible. Two answers put the buttons at -100 and 100,
    /// consent alone centres Ok at 0, and without consent Cancel is centred, even if no refusal was
    /// given either.
    /// </summary>
    [Theory]
    [InlineData(true, true, -100f, 100f)]
    [InlineData(true, false, null, 0f)]
    [InlineData(false, true, 0f, null)]
    [InlineData(false, false, 0f, null)]
    public void There_is_a_button_for_each_answer(bool hasYes, bool hasNo, float? cancelAt, float? okAt)
    {
        Screens.OpenCommonPopup("a", "b", Color.White, hasYes ? Note("yes") : null, hasNo ? Note("no") : null);
        Assert.Equal((cancelAt, okAt), (Place(Popup!.CancelBtn), Place(Popup.OKBtn)));

        static float? Place(SceneObject? button) => button is { IsActiveInTree: true } ? button.LocalPosition.X : null;
    }

    [Fact]
    public void Silence_refuses_a_request_but_not_an_invitation_to_a_party()
    {
        Screens.SetActiveCommunityResponsePopup(3, "Baram", Note("join"), Note("stay"));
        game.Step(15 * Second);
        Assert.Empty(answers);

        Screens.SetActiveCommunityResponsePopup(0, "Baram", Note("fight"), Note("flee"));
        game.Step(9 * Second);
        // The second question starts the wait afresh. After 9 + 9 seconds nothing is answered, and
        // by 11 seconds after the second question only "refuse" has run, so "flee" is dropped
        // along with its question.
        Screens.SetActiveCommunityResponsePopup(1, "Nari", Note("trade"), Note("refuse"));       // asked over the first
        game.Step(9 * Second);
        Assert.Empty(answers);
        game.Step(2 * Second);
        Assert.Equal(["refuse"], answers);
    }

    [Fact]
    public void A_request_waits_for_its_answer_until_the_player_falls()
    {
        Screens.SetActiveCommunityRequestPopup(1, "Nari", Note("sent"), Note("taken back"));
        game.Press(Ok);
        // State 1 turns the question into a wait: Ok goes, the gauge appears and the type stays 1.
        // Only the broadcast of the player's death then runs the refusal.
        Screens.SetChangeRequestPopupState(1);
        game.Step(Second);
        Assert.Equal((false, true, 1), (Popup!.OKBtn!.IsActive, Popup.Guage!.Object.IsActive, Screens.CurrActiveCommunityRequestPopupType));
        BroadCastMessenger.Broadcast(BCMsgID.UI_DEAD);
        Assert.Equal(["sent", "taken back"], answers);
    }

    [Fact]
    public void The_call_of_the_guild_lets_nothing_end_a_gauge_early()
    {
        S01_GLOBAL_OBJECT.Instance.SHOW_GAUGE(20, "steeping");
        Screens.SetActiveCommunityResponsePopup(4, "", Note("go"), Note("stay"));
        game.Step(Second);
        // For type 4 the broadcast of death must leave both gauges running, the common one and the
        // popup's. The refusal comes later, when the popup's own time is up.
        BroadCastMessenger.Broadcast(BCMsgID.UI_DEAD);
        Assert.True(Screens.commonGauge!.Object.IsActive && Popup!.Guage!.Object.IsActive);
        game.Step(10 * Second);
        Assert.Equal(["stay"], answers);
    }

    [Fact]
    public void No_popup_is_made_for_a_question_that_does_not_exist()
    {
        Screens.SetActiveQAPopup(QA_POPUP_TYPE.NONE, "", null, null);
        Screens.GuildPopup(GUILD_POPUP_TYPE.NONE, "", null, null);
        // The unknown type 9 makes no popup, yet its parameter 5 is still stored.
        Screens.CommonPopup(9, "", 5, null, null);
        Screens.SetChangeRequestPopupState(0);
        Assert.Null(Popup);
        Assert.Equal(5, Screens.Parameter);
    }

    /// <summary>
    /// Steps 0 to 6 can grow; -1 and 7 lie just outside. The popup opens in all four cases and only
    /// its Ok button differs.
    /// </summary>
    [Theory]
    [InlineData(-1, false)]
    [InlineData(0, true)]
    [InlineData(6, true)]
    [InlineData(7, false)]
    public void The_guild_shop_grows_as_far_as_it_can(int step, bool canGrow)
    {
        S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO.mShopStep = step;
        Screens.GuildPopup(GUILD_POPUP_TYPE.EXPANSION_GUILD_SHOP, "", null, null);
        Assert.Equal(canGrow, Popup!.OKBtn!.IsActive);
    }

    [Fact]
    public void One_press_of_Escape_opens_or_closes_the_way_out()
    {
        for (var i = 0; i < 3; i++)
        {
            Escape();
            Assert.NotNull(Scenes.Find<UIPopupQuit>());
            Escape();
            Assert.Null(Scenes.Find<UIPopupQuit>());
        }

        void Escape()
        {
            // The key is held for three frames and must still count as one press. The release lets
            // the next call count as a new one.
            Input.SetKey(Key.Escape, isDown: true);
            game.Step(3);
            Input.SetKey(Key.Escape, isDown: false);
            game.Step();
        }
    }

    [Fact]
    public void The_overlay_covers_everything_until_the_first_answer()
    {
        Screens.SetActiveQAPopup(QA_POPUP_TYPE.SELL_ITEM, "", Note("yes"), null);
        Screens.SetActiveServerLoadingSequence(true);
        // Switching the overlay on twice needs only one switching off, so the calls are not
        // counted.
        Screens.SetActiveServerLoadingSequence(true);
        game.Press(Ok);
        Assert.Empty(answers);
        Screens.SetActiveServerLoadingSequence(false);
        Assert.False(Screens.IsActiveSetActiveServerLoadingSequence());
        game.Press(Ok);
        Assert.Equal(["yes"], answers);
    }

    [Fact]
    public void Whoever_buys_reads_that_the_store_is_closed_or_does_not_sell_it()
    {
        const int noMoreSold = 10013;
        S03_DATA_OBJECT.Instance.Setup();
        IAPManager.Instance.BuyIAPItem(new() { mShopIndex = 10001 });
        game.Press(Ok);
        game.Reads(VynStringTable.Get(11039));                           // closed
        game.Press(Ok);
        game.Step();
        Assert.Null(Popup);

        // The store is now open but has an empty list of products, so the same purchase ends in a
        // different message.
        Runtime.Platform.Store.Open([], IAPManager.Instance);
        game.Step();
        IAPManager.Instance.BuyIAPItem(new() { mShopIndex = 10001 });
        game.Press(Ok);
        game.Reads(VynStringTable.Get(11041));                           // not sold now
        game.Press(Ok);
        IAPManager.Instance.BuyIAPItem(new() { mShopIndex = noMoreSold });
        game.Press(Ok);
        game.Step();
        Assert.Equal((null, -1), (Popup, IAPManager.Instance.CurrBuyItemShopIndex));
    }
}
