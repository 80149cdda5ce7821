/*
 * Watches a town through the messages a player receives on entering and while minutes pass, and
 * checks the places where people arrive in each zone of the client's table. The tests wait for a
 * zone's ground before they measure anything on it, since it is not there at once. Messages pile
 * up in the client during a test, so later counts include the earlier ones.
 */
using static Vantor.Game.ActionKind;
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>Watches who is in a town, and where people arrive.</summary>
public sealed class TownTests : IDisposable
{
    readonly TestClient client = new();

    public void Dispose() => client.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Townspeople_stand_in_a_home_town_and_others_live_there(int tribe)
    {
        const float marsh = 3;                                                   // height of its water
        client.Play(tribe: tribe);
        client.Game.StepUntil(() => client.Server.Player.Zone.Ground is not null);
        client.Game.Step(10);
        Assert.InRange(client.Heard<InsertNpcObjectMessage>().Count, 11, 20);
        var people = client.Heard<InsertAvatarObjectMessage>();
        Assert.InRange(people.Count, 24, 30);                                    // some hunt before the gates
        Assert.Equal(3, people.Select(static one => one.Object.mTribe[0]).Distinct().Count());

        var zone = client.Server.Player.Zone;
        for (var minute = 0; minute < 5; minute++)
        {
            // One minute at 30 steps a second. After each of the five, everybody must stand within
            // a quarter of a metre of the ground, or of the water's height where there is no
            // ground.
            client.Game.Step(60 * 30);
            // at its edge feet get wet
            foreach (var one in zone.Objects) Assert.InRange(one.Place.Y - (zone.Ground!.Below(one.Place)?.Y ?? marsh), -0.25f, 0.25f);
        }
        var actions = client.Heard<ActionMessage>().Select(static message => message.Action.mIndex).ToHashSet();
        Assert.Superset(new HashSet<int> { ActionKind.Runs, ActionKind.SitsDown, ActionKind.StandsUp, ActionKind.Greets }, actions);
        Assert.NotEmpty(client.Heard<DeleteAvatarObjectMessage>());              // somebody went away,
        Assert.True(client.Heard<InsertAvatarObjectMessage>().Count > 24);       // and somebody came back
    }

    /// <summary>Only those who have played for long are called like somebody of the town.</summary>
    [Fact]
    public void Nobody_in_town_bears_the_players_name()
    {
        // Signs in, creates and enters one by one instead of calling Play, because the name must
        // be changed between creating and entering.
        var session = client.SignIn().GameID;
        client.Create("Baram");
        // Written straight into the server's record, so the rules for new names are not asked.
        client.Server.Game.FindAvatar("Baram")!.Info.mAvatarName = "Miru";
        client.Enter(session);
        client.Game.StepUntil(() => client.Server.Player.Zone.Ground is not null);
        client.Game.Step(10);
        var names = client.Heard<InsertAvatarObjectMessage>().Select(static one => one.Object.mAvatarName).ToList();
        // Somebody who does live there must be seen first; an empty list would also lack "Miru".
        Assert.Contains("Seulgi", names);
        Assert.DoesNotContain("Miru", names);
    }

    /// <summary>Whoever stands near a portal is sent on at once; whoever stands in a rock stays there.</summary>
    [Fact]
    public void People_arrive_on_free_ground_and_away_from_portals()
    {
        // Faults are gathered and shown together, so one run names all the places that need care.
        var faults = new List<string>();
        foreach (var zone in S03_DATA_OBJECT.Instance.mZONE_INFO.Rows.ToArray().Select(static row => row.mIndex))
        {
            var portals = S03_DATA_OBJECT.Instance.GET_PORTAL_FOR_ZONE(zone) ?? [];
            client.Game.StepUntil(() => client.Server.Game.GroundOf(zone) is not null);
            var ground = client.Server.Game.GroundOf(zone)!;
            // Door 0 stands for arriving without a portal and is checked in each zone, also in one
            // that has no portals.
            foreach (var door in portals.Select(static portal => portal.mIndex).Append(0))
            {
                var place = Towns.Arrival(zone, door).Place;
                if (portals.Any(portal => Vector3.Distance(new(portal.mPos_X, portal.mPos_Y, portal.mPos_Z), place) <= 7.5f))
                    faults.Add($"{zone}/{door}: {place} is at a portal");
                // A place needs ground below it and a way out: if a metre towards +X and a metre
                // towards -X both end where they began, nobody could leave it.
                if (ground.Below(place) is not { } feet) faults.Add($"{zone}/{door}: {place} has no ground");
                else if (ground.Walk(feet, feet + Vector3.UnitX) == feet && ground.Walk(feet, feet - Vector3.UnitX) == feet)
                    faults.Add($"{zone}/{door}: {feet} is no place to go from");
            }
        }
        Assert.Empty(faults);
    }
}
