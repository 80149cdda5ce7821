/*
 * Opens the friends page with three friends and checks removing, whispering and a friend who
 * leaves by himself. The constructor waits until all three names have arrived before it opens the
 * page, so each test starts from a full list. Names reads the client's list as it is now, which is
 * why the tests keep a copy from before the change.
 */
namespace Vantor.Game.Tests;

/// <summary>Who the player's friends are, where they are, and the way to each of them.</summary>
public sealed class FriendListTests : IDisposable
{
    readonly TestGame game = TestGame.InTown(says: "//befriend 3");

    public FriendListTests()
    {
        game.StepUntil(static () => Names.Length == 3);
        UIController.Open<UIFriends>("UIFriends");
        game.Step(10);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Empty slots are dropped and the order is kept, so positions can be compared before and after
    /// a removal.
    /// </summary>
    static string[] Names => [.. UtilitySetting.CurrentAvatar.mFriendInfo.Where(static name => !string.IsNullOrEmpty(name))];

    static UIFriends Page => UIController.Screen<UIFriends>()!;

    [Fact]
    public void Only_the_chosen_friend_goes_however_often_the_button_is_pressed()
    {
        var names = Names;
        foreach (var name in names) game.Reads(name);
        game.Reads(UtilitySetting.FindMapName(S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER));
        game.Press(Page.Object.Find("Remove"));                          // nobody is chosen yet
        game.Press(names[1]);
        game.Press(Page.Object.Find("Remove"));
        game.StepUntil(static () => Names.Length == 2);
        game.Step(5);
        // The chosen friend is gone by now, and this press must not pass the choice on to whoever
        // took his row.
        game.Press(Page.Object.Find("Remove"));
        game.Step(10);
        Assert.Equal([names[0], names[2]], Names);
        // Three presses, one request: the first had nobody chosen and the last nobody any more.
        Assert.Single(game.Server.Requests<CommunityRequest>(), static request => request.Sort == 13);
    }

    [Fact]
    public void A_whisper_is_one_touch_away_and_a_friend_who_leaves_opens_no_page()
    {
        var names = Names;
        game.Press(names[2]);
        game.Press(Page.Object.Find("Whisper"));
        game.StepUntil(static () => UIController.ShownScreen<UIChat>() is not null);
        Page.DeActivateUI();
        // The page was closed just before; the news must shorten its list to two without showing
        // it again.
        game.Server.Tell(new FriendMessage { Sort = 4, Slot = 0, Name = names[0] });
        game.Step(5);
        Assert.Null(UIController.ShownScreen<UIFriends>());
        Assert.Equal(2, Page.GetFriendDataMaxCnt());
    }

    /// <summary>The next friend's row moves up under the finger.</summary>
    [Fact]
    public void A_second_touch_of_the_cross_spares_the_next_friend()
    {
        var names = Names;
        game.Step(20);
        // One and the same button object is pressed three times, while the friend behind it
        // changes as the rows move up.
        var cross = Page.scrollView!.ListView.GetItem(0)!.Get<UIParty_Friends_Item>()!.USPartyQuitBtn!.Object;
        game.Press(cross);
        game.StepUntil(static () => Names.Length == 2);
        // Comes as soon as the first friend is gone and must do nothing. The same press twenty
        // frames later removes the next one.
        game.Press(cross);
        game.Step(20);
        Assert.Equal(names[1..], Names);
        game.Press(cross);
        game.StepUntil(() => Names.SequenceEqual(names[2..]));
    }
}
