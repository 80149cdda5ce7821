/*
 * Drives a game in town with one companion and checks how duels, trades, friendships, parties and
 * guild applications begin and end. Say sends chat lines that tell the companion how to answer or
 * make it ask first, while AskOther goes through the player's own menu. HasBegun then reads the
 * client's state, and End undoes what has begun and checks that nothing blocks the next request.
 * Manner and target have to be set before the menu is touched, and IsFree has to hold again before
 * the next request.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The player and somebody beside him ask each other for everything, by what the player touches and reads.</summary>
public sealed class ExchangeTests : IDisposable
{
    const int Ok = 600003, Cancel = 600004;

    readonly TestGame game = TestGame.InTown(says: "//parade 1");

    public void Dispose() => game.Dispose();

    static UIController Screens => UIController.Instance!;

    Person Self => game.Server.Player.Self;

    /// <summary>
    /// Looked up anew at each use; Single throws unless exactly one Model stands in the zone.
    /// </summary>
    Model Other => Self.Zone!.Objects.OfType<Model>().Single();

    /// <summary>What keeps the player from asking again.</summary>
    static string Open => string.Join(", ", new (bool Is, string What)[]
    {
        (S02_NETWORK_OBJECT.Instance.mWaitForPacketResult, "a request waits"), (Screens.IsActiveSetActiveServerLoadingSequence(), "the overlay"),
        (Global.IsPlayerOccupiedByNetwork, "he is busy"), (Scenes.Find<UIPopUpCommon>() is not null, "a question"),
    }.Where(static one => one.Is).Select(static one => one.What));

    static bool IsFree => Open == "";

    [Theory]
    [InlineData("duel")]
    [InlineData("trade")]
    [InlineData("friend")]
    [InlineData("party")]
    public void A_wish_ends_with_a_yes_a_no_or_silence_on_either_side(string wish)
    {
        // Inviting needs a party to invite into, and HasBegun looks for a party with a name.
        if (wish == "party") S02_NETWORK_OBJECT.Instance.T_PARTY_CREATE(5, 1, 1);
        game.Step(2);
        AskOther("no");
        game.StepUntil(static () => IsFree);
        AskOther("nothing");
        Wait(5);
        Assert.Equal(wish != "party", Screens.IsActiveCommunityRequestPopup());      // an invitation is out of the player's hands
        // The player takes his own request back; a party invitation has no such popup, so the next
        // line waits until it has lapsed.
        if (wish != "party") game.Press(Cancel);
        game.StepUntil(static () => IsFree);
        AskOther("nothing");
        // Five seconds left the request open, eleven must be enough for it to lapse without a
        // touch.
        Wait(11);
        Assert.True(IsFree && Self.Meeting is null);
        AskOther("yes");
        game.StepUntil(() => HasBegun(wish));
        End(wish);

        // Null stands for silence. Ok comes last because it leaves the wish begun, which End after
        // the loop needs.
        foreach (var answer in new int?[] { Cancel, null, Ok })
        {
            Say($"//ask {wish} {Other.Name}");
            Assert.True(Screens.IsActiveCommunityResponsePopup());
            if (answer is { } button) game.Press(button);
            if (answer == Ok) game.StepUntil(() => HasBegun(wish));
            else
            {
                Wait(11);
                Assert.True(IsFree && !HasBegun(wish));
            }
        }
        End(wish);

        void AskOther(string manner)
        {
            // The manner must be known before the menu sends the request, or the companion would
            // answer in the former way.
            Say($"//answers {manner}");
            (Global.tTargetAvatarObjectIndex, Global.tTargetAvatarObjectUniqIndex) = (Other.Index, Other.Unique);
            var menu = UIInGame.Instance!.UIActorInfo!;
            (wish switch { "duel" => (Action)menu.OnClickPVP, "trade" => menu.OnClickTrade,
                "friend" => menu.OnClickFriend, _ => menu.OnClickParty })();
            game.Press(Ok);
        }
    }

    /// <summary>The two live in peace, and fight each other as long as the duel lasts.</summary>
    [Fact]
    public void A_duel_is_fought_with_blows_until_one_has_won()
    {
        Say("//level 30");
        Say("//answers yes");
        Say("//ask duel " + Other.Name);
        game.Press(Ok);
        game.StepUntil(() => Self.Meeting is Duel { IsOn: true });
        // Keeps the lowest life seen of each, so that recovering during the fight cannot hide a
        // blow.
        var (own, his) = (Self.Life, Other.Life);
        // At most 300 rounds of one second; a duel still running then fails the check on Meeting
        // below.
        for (var second = 0; second < 300 && Self.Meeting is Duel; second++)
        {
            (own, his) = (Math.Min(own, Self.Life), Math.Min(his, Other.Life));
            game.PressHud("Strike");
            game.Step(FrameClock.FramesPerSecond);
        }
        game.StepUntil(static () => IsFree);
        Assert.True(own < Self.Look.mLifeInfo[0] && his < Other.Look.mLifeInfo[0], "both have struck");
        Assert.True(Self is { Meeting: null, Life: > 0 } && Other.Life > 0, "and both live on");
    }

    /// <summary>Holds whoever leaves, falls or keeps silent, and whatever the player touches meanwhile.</summary>
    [Fact]
    public void After_an_hour_of_random_questions_nothing_is_left_open()
    {
        const int hour = 60 * 60;
        // The fixed seed repeats the same choices on each run, so a failure can be followed again.
        var chance = new Random(4);
        var menu = UIInGame.Instance!.UIActorInfo!;
        for (var start = Self.Zone!.Clock; Self.Zone!.Clock - start < hour;)
        {
            var other = Other;
            var (name, ask) = chance.GetItems([("duel", menu.OnClickPVP), ("trade", menu.OnClickTrade), ("friend", menu.OnClickFriend),
                ("party", (Action)menu.OnClickParty)], 1)[0];
            Say($"//answers {chance.GetItems(["yes", "no", "nothing"], 1)[0]}");
            if (chance.Next(2) == 0) Say($"//ask {name} {other.Name}");
            else
            {
                (Global.tTargetAvatarObjectIndex, Global.tTargetAvatarObjectUniqIndex) = (other.Index, other.Unique);
                ask();
                // Asking may bring up no question, hence the null check.
                Scenes.Find<UIPopUpCommon>()?.OnClickOK();
            }
            // Next(15) gives 0 to 14 seconds, so some rounds go on at once and others outlast the
            // silence.
            for (var second = chance.Next(15); second > 0; second--)
            {
                Wait(1);
                // Each second a question is answered with a chance of one in four: two times in
                // three with OK if that button is shown, otherwise with Cancel.
                if (Scenes.Find<UIPopUpCommon>() is { } question && chance.Next(4) == 0)
                    (question.OKBtn!.IsActive && chance.Next(3) > 0 ? (Action)question.OnClickOK : question.OnClickCancel)();
                // Of the forty fates only 0, 1 and 2 do anything, so about one second in thirteen
                // brings trouble.
                Befall(chance.Next(40), other);
            }
            Wait(12);                                                        // whoever was asked has answered now
            // A duel or trade that was agreed on is ended here, since it would rightly keep
            // Meeting set. Friendships and parties are left to stand.
            if (Self.Meeting is Duel) other.Suffer(Self, 0, HitResult.Hit, other.Life);
            if (Self.Meeting is Trade) End("trade");
            Wait(1);
            // Compares the text and not IsFree, so that a failure names what still blocks the
            // player.
            Assert.Equal("", Open);
            Assert.True(Self.Meeting is null && other.Meeting is null && TestGame.Player.AvatarInfo.mCommunityObjectInfo[0] == 0);
        }

        // Fate 0 kills the companion, 1 takes him out of the zone and back, 2 kills the player and
        // revives him. Whatever the cause, a dead companion gets his life back for the next round.
        void Befall(int fate, Model other)
        {
            if (fate == 0) other.Suffer(other, 0, HitResult.Hit, other.Life);
            if (fate == 1)
            {
                var zone = Self.Zone!;
                zone.Remove(other);
                zone.Add(other);
            }
            if (fate == 2)
            {
                Self.Suffer(Self, 0, HitResult.Hit, Self.Life);
                Wait(6);
                game.StepUntil(static () => S02_NETWORK_OBJECT.Instance.T_REVIVE(0));
                game.StepUntil(() => Self.Life > 0);
            }
            if (other.Life == 0) other.Life = other.Look.mLifeInfo[0];
        }
    }

    /// <summary>
    /// Four steps of a quarter second make one second, so Wait(11) is 44 steps.
    /// </summary>
    void Wait(int seconds) => game.Step(4 * seconds, seconds: 0.25);

    /// <summary>Guilds think for some seconds, and one that keeps silent can be left again.</summary>
    [Theory]
    [InlineData("yes", "Mistgate", "")]
    [InlineData("no", "", "")]
    [InlineData("nothing", "", "Mistgate")]
    public void A_guild_takes_the_player_in_or_not(string answer, string guild, string applied)
    {
        var network = S02_NETWORK_OBJECT.Instance;
        // A reference and not a copy, so the later checks see what the server's answers have
        // changed.
        ref var own = ref UtilitySetting.CurrentAvatar;
        Say($"//answers {answer}");
        network.T_GUILD_PERMIT("Mistgate");
        game.Step(2);
        Assert.Equal("Mistgate", own.mGuildNameForPermit);
        Wait(10);
        Assert.Equal((guild, applied), (own.mGuildName, own.mGuildNameForPermit));
        Assert.Equal(guild, Global.mG_GUILD_INFO.mGuildName);
        Assert.Equal(guild, TestGame.Player.AvatarInfo.mGuildName);

        // After "no" neither branch runs, since there is nothing to leave or to cancel.
        if (guild != "") network.T_GUILD_LEAVE();
        else if (applied != "") network.T_GUILD_PERMIT_CANCEL();
        game.Step(2);
        Assert.Equal(("", "", ""), (own.mGuildName, own.mGuildNameForPermit, Global.mG_GUILD_INFO.mGuildName));
        Assert.True(IsFree);
    }

    void Say(string line)
    {
        S02_NETWORK_OBJECT.Instance.T_CHAT(2, line, "");
        game.Step(2);
    }

    /// <summary>
    /// Reads what the client was told, not the server's Meeting. The first community number is 3 in
    /// a duel, 6 in a trade and 0 when nothing goes on.
    /// </summary>
    bool HasBegun(string wish) => wish switch
    {
        "duel" => TestGame.Player.AvatarInfo.mCommunityObjectInfo[0] == 3,
        "trade" => TestGame.Player.AvatarInfo.mCommunityObjectInfo[0] == 6,
        "friend" => UtilitySetting.CurrentAvatar.mFriendInfo.Contains(Other.Name),
        _ => Global.mG_PARTY_INFO.mPartyName != "" && Global.mG_PARTY_INFO.mMemberName.Contains(Other.Name),
    };

    /// <summary>
    /// Call it once HasBegun holds: a duel is lost by a deadly blow, the others end by request.
    /// </summary>
    void End(string wish)
    {
        var network = S02_NETWORK_OBJECT.Instance;
        switch (wish)
        {
            case "duel": Self.Suffer(Other, 0, HitResult.Hit, Self.Life); break;
            case "trade": network.T_COMMUNITY(7, Other.Index, Other.Unique); break;
            // A friend is removed by his slot; IndexOf would give -1 for somebody who is not in
            // the list.
            case "friend": network.T_COMMUNITY(13, Array.IndexOf(UtilitySetting.CurrentAvatar.mFriendInfo, Other.Name), 0); break;
            default: network.T_PARTY_LEAVE(); break;
        }
        game.Step(30);
        Assert.True(IsFree && !HasBegun(wish));
    }
}
