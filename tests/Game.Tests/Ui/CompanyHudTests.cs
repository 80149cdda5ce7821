/*
 * Plays duels, friendship, trade and party calls between the player and one other model that the
 * practice server puts before him and lets agree. The constructor waits until server and client
 * both know the model, then makes it the global target on which the Hud buttons act. Questions
 * come from those buttons, from "//ask" commands or from answers that the server is told to send.
 * Most checks concern what is left behind: popups, the mark of being occupied and the wait for a
 * packet must be gone at the end.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Baram and somebody who stands before him want something of each other.</summary>
public sealed class CompanyHudTests : IDisposable
{
    readonly TestGame game = TestGame.InTown(says: "//level 60; //parade 1; //answers yes");
    readonly Model other;

    public CompanyHudTests()
    {
        // Single would throw on an empty zone, so the wait comes first; it also makes sure that
        // there is exactly one model to deal with.
        game.StepUntil(() => game.Server.Player.Zone.Objects.OfType<Model>().Any());
        other = game.Server.Player.Zone.Objects.OfType<Model>().Single();
        // The client learns of the model later than the server, and a target it cannot find yet
        // would be of no use to the buttons.
        game.StepUntil(() => InGameManager.Instance!.Find(ObjectSort.Player, other.Index, other.Unique) is not null);
        (Global.tTargetAvatarObjectIndex, Global.tTargetAvatarObjectUniqIndex) = (other.Index, other.Unique);
    }

    public void Dispose() => game.Dispose();

    static UIInGame Hud => UIInGame.Instance!;

    [Fact]
    public void A_duel_is_asked_for_counted_down_fought_and_won()
    {
        Hud.UIActorInfo!.OnClickPVP();
        game.Press("OK");
        game.Reads(VynStringTable.Get(100458));
        game.Reads(VynStringTable.Get(100469));                              // the other one agrees
        game.Reads(VynStringTable.Get(600982));
        // Waits for the last picture of the countdown before waiting for the panel to vanish; a
        // panel not yet shown would otherwise pass for a finished count.
        game.StepUntil(static () => Hud.UIpvpInfo!.CountSpr[0] is { Object.IsActive: true, SpriteName: "UI_IMG_COUNT1" });
        game.StepUntil(static () => !Hud.UIpvpInfo!.Object.IsActive);
        Assert.True(TestGame.Player.CombatMode);
        Assert.True(InGameManager.Instance!.CHECK_ATTACK_TARGET_POSSIBLE(ObjectSort.Player, other.Index, other.Unique, 0));

        // One blow far beyond any need ends the duel on the server, which then has to tell the
        // client.
        other.Suffer(game.Server.Player.Self, 16, default, damage: 1_000_000);
        game.Reads(VynStringTable.Get(600980));                              // victory
        game.StepUntil(static () => !Hud.UIpvpInfo!.Object.IsActive);
        Assert.False(TestGame.Player.CombatMode || Global.IsPlayerOccupiedByNetwork);
    }

    [Fact]
    public void Whoever_is_asked_for_a_duel_decides_about_it_though_he_means_somebody_far_away()
    {
        // The target now stands 20 away, while the question comes from the model nearby.
        game.MeanOnlooker(game.Server.Player.Self.Place + new Vector3(20, 0, 0));
        // T_CHAT returns whether the line went out, so it is tried at each step until it does.
        game.StepUntil(() => S02_NETWORK_OBJECT.Instance.T_CHAT(2, $"//ask duel {other.Name}", ""));
        game.StepUntil(static () => UIController.Instance!.IsActiveCommunityResponsePopup());
        // Leaves time for the popup to be closed wrongly on account of the distant target.
        game.Step(30);
        Assert.True(UIController.Instance!.IsActiveCommunityResponsePopup());
    }

    [Fact]
    public void Whoever_asks_for_friendship_is_remembered()
    {
        game.StepUntil(() => S02_NETWORK_OBJECT.Instance.T_CHAT(2, $"//ask friend {other.Name}", ""));
        game.Press("OK");
        game.Reads(VynStringTable.Get(100501));
        Assert.Contains(other.Name, UtilitySetting.CurrentAvatar.mFriendInfo);
        Assert.False(UIController.Instance!.IsActiveCommunityResponsePopup());
    }

    [Fact]
    public void Whoever_follows_a_call_that_is_over_can_go_on()
    {
        // Nobody has called, so the server can only refuse. The loading screen appears at once,
        // before the answer, and has to go when the answer arrives.
        Assert.True(S02_NETWORK_OBJECT.Instance.T_PARTY_SUMMON_ANSWER(1));
        Assert.True(UIController.Instance!.IsActiveSetActiveServerLoadingSequence());
        game.StepUntil(static () => !S02_NETWORK_OBJECT.Instance.mWaitForPacketResult);
        Assert.False(UIController.Instance.IsActiveSetActiveServerLoadingSequence());
    }

    [Fact]
    public void A_question_taken_back_too_late_does_not_spoil_the_next_one()
    {
        const int takenBack = 11, tooLate = 1;
        // Arrives without an open question and leaves the player occupied; the friendship asked
        // for next must still be cancelled without leaving a popup or a wait.
        game.Server.Player.Tell(new CommunityAnswer { Sort = takenBack, Result = tooLate });
        game.StepUntil(static () => Global.IsPlayerOccupiedByNetwork);
        Hud.UIActorInfo!.OnClickFriend();
        Scenes.Find<UIPopUpCommon>()!.OnClickCancel();
        Assert.False(UIController.Instance!.IsActiveCommunityRequestPopup() || S02_NETWORK_OBJECT.Instance.mWaitForPacketResult);
    }

    [Fact]
    public void What_others_answer_closes_no_question_but_their_own()
    {
        const int takenBack = 2, agreed = 5;
        var screens = UIController.Instance!;
        (int Sort, int Result)[] answers =
            // a trade that begins has a page of its own
            [(2, takenBack), (5, takenBack), (11, takenBack), (16, takenBack), (12, takenBack), (12, agreed)];
        // None of these six answers belongs to the open popup, so its text must still be readable
        // after each. Cancel clears it for the next round.
        foreach (var (sort, result) in answers)
        {
            screens.SetActiveQAPopup(QA_POPUP_TYPE.PARTY_LEAVE, "", null, screens.ClearPopup);       // has the number of a friendship
            Answer(sort, result);
            game.Reads(VynStringTable.Get(10950));
            game.Press("Cancel");
        }

        // Now the other one is asking, with kind 0. An agreement of Sort 12 leaves the question
        // open, while a Sort 2 taken back belongs to it and closes it.
        screens.SetActiveCommunityResponsePopup(0, other.Name, null, null);
        Answer(12, agreed);
        Assert.True(screens.IsAskedFor(0));
        Answer(2, takenBack);
        Assert.Null(Scenes.Find<UIPopUpCommon>());

        void Answer(int sort, int result)
        {
            game.Server.Player.Tell(new CommunityAnswer { Sort = sort, Result = result, ObjectIndex = other.Index, UniqueNumber = other.Unique });
            // The answer has to be received and handled before the caller looks at the popup.
            game.Step(3);
        }
    }

    [Fact]
    public void A_trade_that_is_broken_off_leaves_both_free()
    {
        const int cancel = 100085;
        Hud.UIActorInfo!.OnClickTrade();
        game.Press("OK");
        game.StepUntil(static () => UIController.ShownScreen<UITrade>() is not null);
        game.Press(cancel);
        game.Reads(VynStringTable.Get(100472));
        game.StepUntil(static () => TestGame.Player.AvatarInfo.mCommunityObjectInfo[0] == 0);
        // Any of these left over would block the next dealing; -1 stands for no partner.
        Assert.Equal((false, -1, false), (Global.IsPlayerOccupiedByNetwork, Hud.TradePlayerIndex, S02_NETWORK_OBJECT.Instance.mWaitForPacketResult));
    }
}
