/*
 * Plays a client against a practice server that the tests can reach directly, and checks journeys
 * over the map, channel changes, the end of a timed stay in a hidden zone, and the markers on the
 * maps. A test presses what a player would press, steps the game until the client's static state
 * shows the outcome, and then compares. Client and server keep separate copies of the player;
 * changing only one of them decides which side has to refuse. The static state outlives a test, so
 * Dispose and the party test put back what they changed.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The player finds his way on the maps, travels over them, and changes the channel.</summary>
public sealed class MapTravelTests : IDisposable
{
    const int ReedBanks = 4, MirrorTerraces = 5, HiddenTerraces = 50;

    readonly TestGame game = TestGame.InTown(says: "//level 30");

    public void Dispose()
    {
        game.Dispose();
        UtilitySetting.DELTA_CHANNEL_CHANGE_T = 0;                       // the next player need not wait
    }

    static int Silver => UtilitySetting.CurrentAvatar.mInventorySilverMoney;

    void OpenWorldMap()
    {
        game.PressHud("Land");
        game.Press(603000);                                              // the world
    }

    /// <summary>
    /// The zone number alone is not enough to go on: the player's own entry, index 0, must also be
    /// valid and in one of the listed actions. While InGameManager has no instance the pattern
    /// fails, so the wait simply goes on.
    /// </summary>
    void Arrive(int zone)
    {
        game.StepUntil(() => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER == zone
            && InGameManager.Instance?.Players[0] is { mValidState: true, ActionInfo.mIndex: 2 or 100 or 101 or 103 });
        game.Step(5);
    }

    [Fact]
    public void A_journey_over_the_map_costs_silver_and_needs_the_level_of_the_land()
    {
        // Both copies get 1499, one less than the journey's price of 1,500, so the client can
        // refuse by looking at its own purse.
        game.Server.Player.Info.mInventorySilverMoney = UtilitySetting.CurrentAvatar.mInventorySilverMoney = 1499;
        OpenWorldMap();
        game.Reads(VynStringTable.Get(603001));                          // you are here
        game.Press("Mirror Terraces");
        game.Reads(VynStringTable.Get(603002));                          // level 51
        game.Press("Reed Banks");
        game.Reads("1,500");
        game.Press(603003);
        game.Reads(VynStringTable.Get(10816));                           // not enough silver
        // No request over the map has reached the server, so it was the client that refused.
        Assert.DoesNotContain(game.Server.Requests<ZoneMoveRequest>(), static request => request.Slot == ZoneMove.OverMap);

        // Only the client's copy is raised. It now lets the request through, while the server
        // still counts 1499 and refuses, and the player stays in zone 1.
        UtilitySetting.CurrentAvatar.mInventorySilverMoney = 1500;       // the server knows better
        game.Press(603003);
        game.Reads(VynStringTable.Get(10224));
        Assert.Equal(1, S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER);

        // The client still believes in 1500 and would reach 0 by its own sum. The 100 expected
        // below is 1600 - 1500, so it shows that the server's balance has arrived.
        game.Server.Player.Info.mInventorySilverMoney = 1600;
        game.Press(603003);
        Arrive(ReedBanks);
        Assert.Equal(100, Silver);
        game.Reads("Reed Banks");
    }

    [Fact]
    public void Another_channel_has_other_people_and_the_next_one_has_to_wait_a_minute()
    {
        Touch(2);
        game.Reads(VynStringTable.Get(10926));                           // not in towns
        game.Travel(ReedBanks);
        var here = game.Server.Player.Self.Place;
        // The two strollers stand at the same place in different channels and differ by number, so
        // the list of names can tell one channel's people from the other's.
        Settle(channel: 1, number: 1);
        Settle(channel: 2, number: 2);
        game.StepUntil(static () => People() is [_]);
        var before = People();
        // This number lies only in the client's copy, so the request for channel 6 goes out and
        // the server turns it down.
        UtilitySetting.CurrentAvatar.mPeaceChannelTime = 9;              // the server knows of none
        Touch(6);
        game.Reads(VynStringTable.Get(10224));
        Assert.Equal(0, UtilitySetting.DELTA_CHANNEL_CHANGE_T);          // nobody waits for what did not happen

        Touch(2);
        game.StepUntil(static () => S01_GLOBAL_OBJECT.Instance.mCHANNEL_NUMBER == 2);
        Arrive(ReedBanks);
        game.Reads("(Ch.2)");
        game.StepUntil(static () => People() is [_]);
        Assert.NotEqual(before, People());
        Touch(3);
        game.Reads(VynStringTable.Get(100544));                          // once a minute
        // 200 steps of 0.33 seconds are 66 seconds, enough to run the minute's wait down to 0
        // before the next change.
        game.Step(200, seconds: 0.33);
        Assert.Equal(0, UtilitySetting.DELTA_CHANNEL_CHANGE_T);
        Touch(3);
        game.StepUntil(static () => S01_GLOBAL_OBJECT.Instance.mCHANNEL_NUMBER == 3);

        void Settle(int channel, int number) =>
            game.Server.Game.Zone(channel, ReedBanks).Add(new Stroller(here, 3, game.Server.Player.Zone.Ground!, number));

        // Index 0 is the player himself, so he is skipped. Invalid entries are left out, because
        // the array has places that nobody fills.
        static List<string> People() =>
            [.. InGameManager.Instance!.Players.Skip(1).Where(static player => player is { mValidState: true })
                .Select(static player => player!.AvatarInfo.mAvatarName)];
    }

    /// <summary>
    /// Channels count from 1 and ChannelSet from 0, hence the subtraction. The panel gets one step
    /// after it is opened, before its button is pressed.
    /// </summary>
    void Touch(int channel)
    {
        game.PressHud("Channels");
        game.Step();
        game.Press(UIInGame.Instance!.UIMiniMap!.ChannelSet[channel - 1]!.ChannelSelectSpr!.Object);
    }

    [Fact]
    public void Peace_ends_at_the_border_of_ones_own_land()
    {
        const int lanternMarsh = 7;
        // Channel 6 is refused in the test above, where no such call is made; here the call comes
        // first and the change succeeds.
        Player.Bonus(game.Server.Player, 10);
        game.Travel(ReedBanks);
        Touch(6);
        game.StepUntil(static () => S01_GLOBAL_OBJECT.Instance.mCHANNEL_NUMBER == 6);
        Arrive(ReedBanks);
        game.Travel(lanternMarsh);
        Assert.Equal(1, S01_GLOBAL_OBJECT.Instance.mCHANNEL_NUMBER);
    }

    [Fact]
    public void The_last_minute_in_a_hidden_valley_ends_in_its_field()
    {
        // The land asks for level 51, and the game was started at level 30.
        game.Server.Player.SetLevel(51);
        Player.Bonus(game.Server.Player, 1);
        game.Step();
        OpenWorldMap();
        game.Press("Mirror Terraces");
        game.Press(603004);                                              // the hidden valley
        Arrive(HiddenTerraces);
        game.Reads(VynStringTable.Get(10723, 150));                      // there is more to learn here
        // The stay is measured in three parts: 25 + 15 = 40 seconds leave him inside, and 20 more
        // complete the minute. Had the channel change started the minute anew, only 35 seconds
        // would have passed since then and he would not yet be put out.
        game.Step(25, seconds: 1);
        Touch(2);                                                        // its last minute goes on there
        game.StepUntil(static () => S01_GLOBAL_OBJECT.Instance.mCHANNEL_NUMBER == 2);
        Arrive(HiddenTerraces);
        game.Step(15, seconds: 1);
        Assert.Equal(HiddenTerraces, S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER);
        game.Server.Player.Self.Action.mIndex = ActionKind.Meditates;            // also in the middle of a rest
        game.Step(20, seconds: 1);
        Arrive(MirrorTerraces);
        Assert.Equal(0, UtilitySetting.CurrentAvatar.mPremiumDungeonTime);
    }

    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(1, 2, false)]
    [InlineData(5, 105, true)]                                           // there is no zone 105
    [InlineData(15, 115, false)]                                         // but there is a 115
    public void A_member_of_the_party_is_on_the_map_of_the_zone_in_which_he_is(int own, int his, bool isSeen)
    {
        game.PressHud("Land");
        game.Step();
        var (global, map) = (S01_GLOBAL_OBJECT.Instance, UIController.ShownScreen<UIMap>()!);
        // The zone and the party are written straight into the client's state, so the rule for the
        // marker is tested without a journey or a real party.
        global.mZONE_NUMBER = own;
        (UtilitySetting.CurrentAvatar.mPartyName, global.mG_PARTY_INFO.mMemberName[1]) = ("Baram", "Seulgi");
        // The map's y comes from the world's z, and both axes shrink alike: 150 becomes 130 and
        // -75 becomes -65. The position is expected even where the marker stays hidden.
        map.OnServer_PartyMemberInfo("", "Seulgi", default, his, new(150, 0, -75));
        // This name is not the one put into the party, though the zone is the player's own. The
        // report must not move or show Seulgi's marker, which the assertion checks after both
        // calls.
        map.OnServer_PartyMemberInfo("", "Nobody", default, own, default);
        Assert.Equal((isSeen, new Vector3(130, -65, 0)),
            (map.partyMemberPointSpr[1]!.Object.IsActive, map.partyMemberPointSpr[1]!.Object.LocalPosition));
        global.mZONE_NUMBER = 1;
    }

    [Fact]
    public void Only_monsters_near_the_player_have_a_marker()
    {
        game.Travel(ReedBanks);
        // Waits for more than three markers, so that the monster taken next is surely there.
        game.StepUntil(static () => Marked().Count > 3);
        var monster = Marked()[0];
        // Only the client's copy of the coordinates is overwritten, and a single step follows
        // before the check.
        new Vector3(290, 0, 290).CopyTo(InGameManager.Instance!.Enemys[monster]!.ActionInfo.mCoord_1);       // it runs off
        game.Step();
        Assert.DoesNotContain(monster, Marked());

        // Returns the monsters' indices, not the markers, so the result names the monster
        // whichever marker points at it.
        static List<int> Marked() =>
            [.. UIInGame.Instance!.UIMiniMap!.enemeyPoint.Where(static point => point!.IsActive).Select(static point => point!.EnemyIndex)];
    }
}
