/*
 * Lets the character walk by itself in a running game and checks that it arrives, gives up or
 * stops when it should. A test hands a goal to Global.SET_AUTO_MOVE_INFO and steps the game until
 * mAUTO_MOVE_STATE falls or the character's action changes. Run is the common start for tests that
 * interfere in the middle of a run. The last two tests walk nowhere: they ask WaySearch for ways
 * between places of the real zones, to guard the maps and the quest table.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>A character goes somewhere by itself.</summary>
public sealed class AutoWayTests : IDisposable
{
    /// <summary>
    /// With ToPerson the goal is the person's number and the coordinates stay 0; with ToPlace it is
    /// the other way round.
    /// </summary>
    const int ToPerson = 1, ToPlace = 2, Lanternfall = 2, ForTheStrong = 22;

    readonly TestGame game = TestGame.InTown();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Looked up anew at each use, so after a change of zone it gives the people of the new one.
    /// Empty and invalid places are left out.
    /// </summary>
    static IEnumerable<NPCActor> People => InGameManager.Instance!.Npcs.Where(static person => person is { mValidState: true })!;

    [Fact]
    public void It_changes_the_zone_and_walks_up_to_somebody_there()
    {
        const int trader = 206;
        game.Server.Player.AddSilver(100_000);                                   // the way costs as much as over the map
        Global.SET_AUTO_MOVE_INFO(true, ToPerson, Lanternfall, trader, 0, 0, 0);
        // Both are needed: the zone changes first, and the walk to the person still follows.
        game.StepUntil(static () => Global.mZONE_NUMBER == Lanternfall && !Global.mAUTO_MOVE_STATE);
        Assert.InRange(Vector3.Distance(People.Single(static person => person.NpcInfo.mIndex == trader).GetCoord1(),
            TestGame.Player.GetCoord1()), 0, 1.5f);
        // Slot 4 marks the request of an automatic way; the tests of refusal and of a lost line
        // look for the same number.
        Assert.Equal(4, game.Server.LastRequest<ZoneMoveRequest>().Slot);
    }

    [Fact]
    public void It_gives_up_when_the_other_zone_is_refused()
    {
        Global.SET_AUTO_MOVE_INFO(true, ToPerson, ForTheStrong, 1, 0, 0, 0);
        game.StepUntil(static () => !Global.mAUTO_MOVE_STATE);
        game.Step(60);
        // Exactly one request even after 60 more steps: a refused way is not tried again.
        Assert.Single(game.Server.Requests<ZoneMoveRequest>(), static request => request.Slot == 4);
    }

    /// <summary>
    /// The goal lies in zone 1, where the player starts. It returns only when he is really running,
    /// so callers can interfere at once.
    /// </summary>
    void Run()
    {
        Global.SET_AUTO_MOVE_INFO(true, ToPlace, 1, 0, -140, 0, -150);
        game.StepUntil(static () => ActionKind.IsRunning(TestGame.Player.ActionInfo.mIndex));
    }

    [Fact]
    public void It_leads_to_another_zone_from_the_middle_of_a_run()
    {
        game.Server.Player.AddSilver(100_000);
        Run();
        // A second goal replaces the first while he still runs towards it.
        Global.SET_AUTO_MOVE_INFO(true, ToPerson, Lanternfall, 206, 0, 0, 0);
        game.StepUntil(static () => Global.mZONE_NUMBER == Lanternfall);
    }

    [Fact]
    public void It_does_not_lead_back_whoever_went_to_another_zone_meanwhile()
    {
        Run();
        game.Travel(Lanternfall);
        // The old goal was in zone 1; these steps give it time to draw him back if it were still
        // alive.
        game.Step(60);
        Assert.Equal(Lanternfall, Global.mZONE_NUMBER);
    }

    [Theory]
    [InlineData("Sits")]
    [InlineData("Meditates")]
    public void Who_rests_gets_up_when_he_chooses_a_way(string rest)
    {
        if (rest == "Sits") InputManager.Instance!.ACT_SITDOWN();
        else TestGame.Player.DO_SKILL(S03_DATA_OBJECT.Instance.GetRecoverySkillIndex(1), true, false, 1);
        game.StepUntil(static () => TestGame.Player.ActionInfo.mIndex is ActionKind.Sits or ActionKind.Meditates);
        game.Step(30);
        // Still at rest after 30 steps, so it is the new way that gets him up and not the end of
        // the rest.
        Assert.True(TestGame.Player.ActionInfo.mIndex is ActionKind.Sits or ActionKind.Meditates);
        // The check lies in Run itself, which waits until he runs.
        Run();
    }

    [Theory]
    [InlineData(false)]                                                          // while he thinks about the way
    [InlineData(true)]
    public void Who_greets_somebody_on_the_way_to_his_quest_is_not_led_on(bool isRunning)
    {
        // In the other case no step passes between the choice of the way and the greeting, so he
        // has not set out yet.
        if (isRunning) Run();
        else Global.SET_AUTO_MOVE_INFO(true, ToPlace, 1, 0, -140, 0, -150);
        Global.IsCurrQuestPurpose = true;
        InputManager.Instance!.ACT_GREET();
        game.StepUntil(static () => TestGame.Player.ActionInfo.mIndex == ActionKind.Greets);
        game.StepUntil(static () => ActionKind.IsStanding(TestGame.Player.ActionInfo.mIndex));
        // A way that was only put off would go on in these steps.
        game.Step(30);
        Assert.True(ActionKind.IsStanding(TestGame.Player.ActionInfo.mIndex));
    }

    /// <summary>A gallop can also graze what the search missed by a hair.</summary>
    [Fact]
    public void Nobody_runs_on_against_what_stands_in_his_way()
    {
        const int wall = 16;
        Run();
        // Copied before anything changes, since the coordinates in the action are overwritten by
        // later moves.
        var (own, end) = (TestGame.Player, new Vector3(TestGame.Player.ActionInfo.mCoord_2));
        var way = (end - own.GetCoord1()).Normalized();
        // Put on his line only after the way was found, so the search could not go round it.
        var cart = new SceneObject("Cart") { Position = own.GetCoord1() + way * 4, Layer = wall };
        cart.Add<BoxCollider>().Size = new(3, 4, 3);
        game.StepUntil(() => !ActionKind.IsRunning(own.ActionInfo.mIndex));

        // Hidden while the same way is searched again, and shown only when he runs, so that he
        // meets it unprepared a second time.
        cart.Hide();
        Global.SET_AUTO_MOVE_INFO(true, ToPlace, 1, 0, end.X, end.Y, end.Z);
        game.StepUntil(() => ActionKind.IsRunning(own.ActionInfo.mIndex));
        cart.Position += way * 0.3f;
        cart.Show();
        game.StepUntil(() => !ActionKind.IsRunning(own.ActionInfo.mIndex));
        // He must have stopped at the cart, not somewhere before it.
        Assert.InRange(Vector3.Distance(own.GetCoord1(), cart.Position), 0, 4);
        Assert.True(Global.mAUTO_MOVE_STATE);                                    // he looks for another way, though a former one ended here

        game.StepUntil(static () => !Global.mAUTO_MOVE_STATE);
        game.Step(30);
        Assert.False(ActionKind.IsRunning(own.ActionInfo.mIndex));
    }

    /// <summary>Ways are searched in strides, which miss a tip of the lake.</summary>
    [Fact]
    public void Nobody_swims_where_his_way_grazes_the_water()
    {
        Run();
        var (own, end) = (TestGame.Player, new Vector3(TestGame.Player.ActionInfo.mCoord_2));
        var way = (end - own.GetCoord1()).Normalized();
        // Turned to face the way, so that he crosses its thin side of 0.25, which a stride of the
        // search can step over.
        new SceneObject("Tip") { Position = own.GetCoord1() + way * 2, Rotation = Geometry.Look(way), Layer = SceneLayer.Water }
            .Add<BoxCollider>().Size = new(3, 0.1f, 0.25f);
        for (var frame = 0; frame < 30; frame++)
        {
            game.Step();
            // Looked at in each step, since a short moment of swimming would be over by the end.
            Assert.True(ActionKind.IsRunning(own.ActionInfo.mIndex), $"{own.ActionInfo.mIndex}");
        }
    }

    /// <summary>At the water's edge, where he comes ashore, hardly any dry way begins.</summary>
    [Fact]
    public void Who_is_in_the_river_swims_ashore_and_goes_on_from_there()
    {
        game.Travel(Lanternfall);
        S02_NETWORK_OBJECT.Instance.T_CHAT(1, "//go 21 -129", "");
        // The way may be set only when he is in the water, or it would begin on land.
        game.StepUntil(static () => TestGame.Player.ActionInfo.mIndex == ActionKind.TreadsWater);
        Global.SET_AUTO_MOVE_INFO(true, ToPlace, Lanternfall, 0, -135, 9, -89);
        game.StepUntil(static () => !Global.mAUTO_MOVE_STATE);
        // The state also falls when a way is given up; only this message tells that he arrived.
        game.Reads(VynStringTable.Get(10041));                                   // he is there
    }

    [Fact]
    public void It_ends_when_the_line_is_lost()
    {
        Run();
        game.LoseLine();
        game.Step(60);
        Assert.DoesNotContain(game.Server.Requests<ZoneMoveRequest>(), static request => request.Slot == 4);
    }

    [Fact]
    public void It_runs_round_houses_and_the_lake_to_a_far_place()
    {
        var place = new Vector3(-140, 0, -150);
        // The ground's height is looked up from 50 above. The last check measures in three
        // dimensions to 0.1, so a height of 0 would not do.
        place.Y = S04_UTILITY_OBJECT.Instance.GET_Y_COORD_FOR_YJ(place.X, 50, place.Z);
        // If the straight line were free, the test would prove nothing about going round.
        Assert.False(WaySearch.IsLegFree(TestGame.Player.GetCoord1(), place));
        Global.SET_AUTO_MOVE_INFO(true, ToPlace, 1, 0, place.X, place.Y, place.Z);
        game.StepUntil(() =>
        {
            // Runs in each step of the wait, so a short swim fails too.
            Assert.NotEqual(110, TestGame.Player.ActionInfo.mIndex);             // the way is dry
            return !Global.mAUTO_MOVE_STATE;
        });
        Assert.Equal(0, Vector3.Distance(place, TestGame.Player.GetCoord1()), 0.1f);
        game.Reads(VynStringTable.Get(10041));
    }

    /// <summary>A place that is remade must keep its people, its portals and what the story hunts within reach.</summary>
    [Fact]
    public void In_every_place_a_way_leads_from_each_portal_to_each_other_to_everybody_and_to_every_hunt()
    {
        static int doors(int zone) => S03_DATA_OBJECT.Instance.GET_PORTAL_FOR_ZONE(zone)?.Length ?? 0;
        // Zones with the same resource and the same number of portals are tried once: of two with
        // resource 5 and 3 portals only the first is visited.
        var zones = S03_DATA_OBJECT.Instance.mZONE_INFO.Rows.ToArray().Where(static zone => doors(zone.mIndex) > 0)
            .DistinctBy(static zone => (zone.mResourceIndex, doors(zone.mIndex))).Select(static zone => zone.mIndex).ToList();
        // An empty or short list would let the loops below pass without having tried much.
        Assert.True(zones.Count > 5);
        foreach (var zone in zones)
        {
            game.Travel(zone);
            var portals = InGameManager.Instance!.PORTAL!;
            // Read after the journey, since portals and people are those of the zone that the
            // player is in.
            var goals = portals.Select(static portal => new Vector3(portal.mPos_X, portal.mPos_Y, portal.mPos_Z))
                .Concat(People.Select(static person => person.GetCoord1())).Concat(HuntsIn(zone)).ToList();
            foreach (var hunt in HuntsIn(zone))
                Assert.True(MathF.Abs(S04_UTILITY_OBJECT.Instance.GET_Y_COORD_FOR_YJ(hunt.X, hunt.Y, hunt.Z) - hunt.Y) < 1.5f,
                    $"In zone {zone} the hunt at {hunt} is not on the ground");
            // Ways begin where a portal sets the player down, not at the portal itself, and both
            // ends are put on the ground first. With 3 portals, 20 people and 5 hunts that makes 3
            // times 28 searches.
            foreach (var portal in portals)
                foreach (var goal in goals)
                    Assert.True(WaySearch.Find(OnGround(Towns.Arrival(zone, portal.mIndex).Place), OnGround(goal)) is not null,
                        $"In zone {zone} no way leads from portal {portal.mIndex} to {goal}");
        }

        // The first value is the zone and the next three are the place. Quests that share a place
        // count once.
        static IEnumerable<Vector3> HuntsIn(int zone) => S03_DATA_OBJECT.Instance.mQUEST_INFO.Rows.ToArray()
            .Where(quest => quest.mSummonInfo[0] == zone)
            .Select(static quest => new Vector3(quest.mSummonInfo[1], quest.mSummonInfo[2], quest.mSummonInfo[3])).Distinct();

        static Vector3 OnGround(Vector3 place) => place with { Y = S04_UTILITY_OBJECT.Instance.GET_Y_COORD(place.X, place.Y, place.Z) };
    }

    /// <summary>Ways around Cranewater lead over the two bridges of its river.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void No_hunt_around_a_town_lies_farther_than_a_run_of_ninety_seconds(int town)
    {
        const float farthest = 90 * S01_GLOBAL_OBJECT.DEFAULT_CHARACTER_RUN_SPEED;
        // The game begins in town 1, so only the others need a journey.
        if (town != 1) game.Travel(town);
        foreach (var quest in S03_DATA_OBJECT.Instance.mQUEST_INFO.Rows.ToArray()
            .Where(quest => QuestType.IsHunt(quest.mType) && quest.mSummonInfo[0] == town))
        {
            var (here, length) = (Towns.Arrival(town).Place, 0f);
            // The right side is worked out before either value is replaced, so the distance runs
            // from the former point to the next: points at 0, 3 and 7 on a line give 3 + 4 = 7.
            // Where no way is found the loop fails on null, and the test with it.
            foreach (var next in WaySearch.Find(here, new(quest.mSummonInfo[1], quest.mSummonInfo[2], quest.mSummonInfo[3]))!)
                (here, length) = (next, length + Vector3.Distance(here, next));
            Assert.True(length < farthest, $"Quest {quest.mStep} leads {length:0} metres away");
        }
    }
}
