/*
 * Sends letters with things to the player's character and checks that each thing ends up in the
 * bag exactly once, whatever happens between the request and the answer. Open shows the mail
 * screen and waits for the server's list, which must have come before a button is pressed. The
 * tests then change the server's own records, silence it, cut the line or read its saved data, and
 * compare the mailbox with the bag. Letters counts on the server, Count on the side of the game.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>What was sent to the character gets into its bag, once.</summary>
public sealed class MailTests : IDisposable
{
    const int Herb = 23, Ring = 11003, TakeAll = 603803, Take = 603804;

    /// <summary>
    /// Not readonly, because a test that loses its line goes on in a new game that starts from the
    /// old one, and Dispose has to end the latest.
    /// </summary>
    TestGame game = TestGame.InTown(says: "//mail 11003 1; //mail 23 5; //mail 11005 1 Baekdu");

    public void Dispose() => game.Dispose();

    void Open()
    {
        UIController.Open<UIMail>("UIMail");
        game.StepUntil(static () => !S02_NETWORK_OBJECT.Instance.mWaitForPacketResult);
        game.Step(3);
    }

    /// <summary>
    /// A place in the mailbox without a sender is empty and does not count.
    /// </summary>
    int Letters => game.Server.Player.Account!.Info.mMailboxInfo.Count(static mail => mail.mSender != "");

    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    [Fact]
    public void Letters_are_taken_one_by_one_or_all_at_once()
    {
        var (letters, herbs) = (Letters, Count(Herb));
        Open();
        game.Reads($"{letters}/50");
        game.Press(Take);
        game.StepUntil(() => Letters == letters - 1);
        game.Reads($"{letters - 1}/50");

        game.Press(TakeAll);
        game.StepUntil(() => Letters == 0);
        game.Reads(VynStringTable.Get(603802));                          // nothing is left
        Assert.True(Count(Ring) == 1 && Count(Herb) > herbs);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void What_finds_no_room_stays_and_a_server_that_refuses_is_asked_once()
    {
        var letters = Letters;
        Open();
        // the server finds them too old
        foreach (ref var mail in game.Server.Player.Account!.Info.mMailboxInfo.AsSpan()) mail.mLimitTime = mail.mLimitTime == 0 ? 0 : 1;
        game.Step(40);
        game.Press(TakeAll);
        game.Step(30);
        // A refused letter must not be asked for again by itself, or the game would send requests
        // without end.
        Assert.Single(game.Server.Requests<MailboxToInventoryRequest>());

        foreach (ref var mail in game.Server.Player.Account.Info.mMailboxInfo.AsSpan()) mail.mLimitTime = mail.mLimitTime == 0 ? 0 : 10_000;
        // The server's bag and the game's copy are filled alike, so that both sides agree that
        // there is room for one thing only.
        LeaveOnePlace(game.Server.Player.Info.mInventoryInfo);
        LeaveOnePlace(UtilitySetting.CurrentAvatar.mInventoryInfo);
        UIController.Screen<UIMail>()!.OnClickRefresh();
        game.Step(5);
        game.Press(TakeAll);
        game.Reads(VynStringTable.Get(10388));
        game.Step(30);
        // One request is the refused one from above, the other took the letter that found the free
        // place. For the next letter no request is sent.
        Assert.Equal(2, game.Server.Requests<MailboxToInventoryRequest>().Count());
        Assert.Equal(letters - 1, Letters);
        game.Reads($"{letters - 1}/50");
    }

    static void LeaveOnePlace(ITEM_FACTOR[] bag)
    {
        // Every place gets a thing, then place 7 is emptied again.
        foreach (ref var slot in bag.AsSpan()) (slot.mIndex, slot.mDuplication) = (13003, 1);
        bag[7].Initialize();
    }

    [Fact]
    public void A_server_killed_at_any_moment_leaves_each_thing_once()
    {
        game.Step(40);
        var account = game.Server.Player.Account!;
        Open();
        game.Press(TakeAll);
        var (wasThere, wasTaken) = (false, false);
        // Looks at 30 moments, two frames apart, while the letters are being taken.
        for (var moment = 0; moment < 30; moment++)
        {
            // Opens the saved data anew each time, as a server would that starts after being
            // killed at this moment.
            var left = new WorldStore(game.DataFolder, isFresh: false).Find(account.Name, account.Type)!;
            var letters = left.Info.mMailboxInfo.Count(static mail => mail.mSender != "" && mail.mItemIndex == Ring);
            Assert.Equal(1, letters + left.Avatars.Values.Single().Info.mInventoryInfo.Count(static thing => thing.mIndex == Ring));
            (wasThere, wasTaken) = (wasThere || letters == 1, letters == 0);
            game.Step(2);
        }
        // Without both states the loop might have looked only before or only after the taking, and
        // would prove nothing about the change.
        Assert.True(wasThere && wasTaken);
    }

    /// <param name="frames">Between the touch and the end of the line.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_line_that_is_cut_before_the_answer_leaves_each_thing_once(int frames)
    {
        Open();
        UIController.Screen<UIMail>()!.OnClickReceiveAllItems();
        game.Step(frames);
        S02_NETWORK_OBJECT.Instance.Close();
        game.StepUntil(static () => Scenes.Current.Name == "M02_LOGIN");
        game = TestGame.InTown(after: game);
        Open();
        // The request may or may not have reached the server before the cut. Both are allowed, and
        // what is left is taken now.
        if (Letters > 0) game.Press(TakeAll);
        game.StepUntil(() => Letters == 0);
        Assert.Equal(1, Count(Ring));
    }

    [Fact]
    public void An_answer_that_is_late_or_never_comes_stops_nobody_for_good()
    {
        var letters = Letters;
        Open();
        game.Server.IsSilent = true;
        game.Press(TakeAll);
        game.Press(TakeAll);
        game.Step(21 * FrameClock.FramesPerSecond);                      // nobody waits longer
        game.Press(TakeAll);
        UIController.Screen<UIMail>()!.OnClickCloseButton();
        UIController.Open<UIMail>("UIMail");
        game.Step(5);
        game.Server.IsSilent = false;
        game.Reads($"{letters - 1}/50");
        // Three presses made two requests, and the mailbox is only one letter shorter, so pressing
        // again took nothing twice.
        Assert.Equal(2, game.Server.Requests<MailboxToInventoryRequest>().Count());

        game.Press(TakeAll);
        game.StepUntil(() => Letters == 0);
        Assert.Equal(1, Count(Ring));
    }
}
