/*
 * Checks on a practice server who may go to which zone, at what price and where he arrives, and
 * what players in one zone learn of each other. A move has two halves: T_ZONE_1 asks, and its
 * ZoneMoveAnswer has Result 0 when the door is open; then EnterAt goes through that door with the
 * session from SignIn. Requests go out through the game's own network object, while levels,
 * silver, raids and castles are often set directly on the server's objects. Where no answer is
 * awaited, Game.Step has to run before the effect can be checked.
 */
using System.Reflection;
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>Is in a zone, with others.</summary>
public sealed class ZoneTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test and each row of a theory, so levels, silver and
    /// server state set by one case don't reach the next through this client.
    /// </summary>
    readonly TestClient client = new();

    public void Dispose() => client.Dispose();

    [Fact]
    public void Players_see_and_hear_each_other_until_one_leaves()
    {
        client.Play("Baram");
        var other = new OtherClient(client.Game);
        var entry = other.Play("Dalnim");
        client.Game.Step(10);
        Assert.Contains(client.Heard<InsertAvatarObjectMessage>(),
            one => one.UniqueNumber == entry.UniqueNumber && one.Object.mAvatarName == "Dalnim");

        // Both action requests name the place from his own entry message, so he runs and stops
        // without leaving the spot.
        var place = new Vector3(entry.Object.mG_ACTION_INFO.mCoord_1);
        other.Send(new ActionRequest { Action = new() { mIndex = ActionKind.Runs, mSpeed = 5, mCoord_1 = [place.X, place.Y, place.Z] } });
        other.Send(new ActionEndRequest { Action = 2, Front = 90, Position = place });
        other.Send(new ChatRequest { Type = 2, Line = "hello" });
        other.Send(new ChatRequest { Type = 3, Line = "psst", Target = "Baram" });
        other.Send(new ChatRequest { Type = 11, Line = "tribe" });
        client.Game.Step(2);
        // Order and number both count: the run must arrive as 6, then the end as the 2 that its
        // request names. A message sent twice would fail here. The filter drops the actions of
        // anybody else.
        Assert.Equal([6, 2], client.Heard<ActionMessage>().Where(action => action.UniqueNumber == entry.UniqueNumber)
            .Select(static action => action.Action.mIndex));
        Assert.Equal([(2, "hello"), (3, "psst"), (11, "tribe")], client.Heard<ChatMessage>().Select(static line => (line.Type, line.Line)));

        other.HangUp();
        client.Game.Step(2);
        Assert.Contains(client.Heard<DeleteAvatarObjectMessage>(), one => one.UniqueNumber == entry.UniqueNumber);
    }

    [Fact]
    public void A_portal_leads_to_its_other_side_and_back()
    {
        var session = client.SignIn().GameID;
        client.Create("Baram");
        client.Enter(session);
        Network.T_ZONE_1(2, 4, 0);
        Assert.NotEqual(0, client.Answer<ZoneMoveAnswer>().Result);                  // only from level 20 on
        Network.T_CHAT(2, "//level 20", "");
        // The level alone is not relied on: the server's player is put onto the first portal of
        // zone 1 before he asks again with the same numbers.
        client.Server.Player.Self.Place = S03_DATA_OBJECT.Instance.GET_PORTAL_FOR_ZONE(1)![0].Place;
        Network.T_ZONE_1(2, 4, 0);
        var door = client.Answer<ZoneMoveAnswer>();
        Assert.Equal((0, 4), (door.Result, door.Zone));
        var there = new Vector3(client.EnterAt(door, session).Object.mG_ACTION_INFO.mCoord_1);
        Assert.Equal(4, client.Server.Player.Zone.Number);
        Assert.Equal(Towns.Arrival(4, 1).Place, there);

        Network.T_ZONE_1(2, 3, 0);                                                   // no portal leads there
        Assert.NotEqual(0, client.Answer<ZoneMoveAnswer>().Result);
        // A refusal has to release the wait for an answer as well, or the game would stay locked
        // after it.
        Assert.False(Network.mWaitForPacketResult);
    }

    /// <summary>
    /// The character's level and silver, the way and its goal, the zone that he comes to (0 when he is refused) and the silver that it
    /// takes.
    /// </summary>
    [Theory]
    [InlineData(51, 3000, 3, 5, 0, 5, 3000)]                                     // over the map, two borders away
    [InlineData(51, 2999, 3, 5, 0, 0, 0)]
    [InlineData(50, 3000, 3, 5, 0, 0, 0)]
    [InlineData(51, 3000, 4, 5, 0, 5, 3000)]                                     // by himself, where nothing leads him
    [InlineData(51, 2999, 4, 5, 0, 0, 0)]
    [InlineData(113, 0, 2, 86, 0, 0, 0)]                                         // the gate of the tower is not free either
    [InlineData(124, 0, 3, 70, 0, 0, 0)]                                         // no map leads into a raid
    [InlineData(113, 600_000, 2, 88, 1, 88, 600_000)]                            // to the third floor of the tower
    [InlineData(113, 599_999, 2, 88, 1, 0, 0)]
    [InlineData(20, 0, 5, 0, 0, 80, 0)]                                          // to the battle of his level
    [InlineData(51, 0, 5, 0, 0, 0, 0)]                                           // which is not announced
    [InlineData(124, 0, 12, 76, 0, 0, 0)]
    [InlineData(124, 0, 9, 65, 0, 0, 0)]                                         // a castle of others
    [InlineData(1, 0, 1, 3, 0, 1, 0)]                                            // another channel
    [InlineData(1, 0, 1, 1, 0, 0, 0)]                                            // the one that he is on
    [InlineData(1, 0, 1, 6, 0, 0, 0)]                                            // the peaceful one has its price
    public void Zones_are_reached_by_those_who_may_and_can_pay(int level, int silver, int way, int zone, int command, int reached, int price)
    {
        // Row one: level 51 with 3000 silver asks way 3 to zone 5, gets Result 0 and Zone 5, and
        // 3000 - 0 left gives the price 3000. With 2999 he is refused, so Zone must be 0 and the
        // silver untouched. For way 1 the second number is a channel, which is why asking for 3
        // answers with zone 1.
        client.Play("Baram");
        var player = client.Server.Player;
        player.SetLevel(level);
        player.Info.mInventorySilverMoney = silver;
        // Opens only entry 0. Level 20 gets into zone 80 by way 5 through it, while level 51 is
        // refused on the same way.
        client.Server.Game.World.mTribeLevelBattleState[0] = 1;
        Network.T_ZONE_1(way, zone, command);
        var answer = client.Answer<ZoneMoveAnswer>();
        Assert.Equal((reached > 0, reached), (answer.Result == 0, answer.Zone));
        Assert.Equal(price, silver - player.Info.mInventorySilverMoney);
    }

    [Fact]
    public void A_full_raid_takes_nobody_until_there_is_room()
    {
        const int ticket = 1548, way = 12, raid = 76, open = 2, most = 40;
        var session = client.SignIn().GameID;
        client.Create("Baram");
        client.Enter(session);
        var (player, server) = (client.Server.Player, client.Server.Game);
        player.SetLevel(150);
        player.Give(Items.New(ticket));
        (server.World.mDungeonRaidState[0, 0, 2], server.World.mDungeonRaidMaxPerson[0, 0, 2]) = (open, most);
        // Now 40 of 40 are inside, so level and ticket don't help.
        server.World.mDungeonRaidNowPerson[0, 0, 2] = most;
        Network.T_ZONE_1(way, raid, 0);
        Assert.NotEqual(0, client.Answer<ZoneMoveAnswer>().Result);
        // The ticket must survive the refusal, since the second request needs it again.
        Assert.Contains(player.Info.mInventoryInfo, static item => item.mIndex == ticket);
        // 39 of 40 leaves room for exactly one.
        server.World.mDungeonRaidNowPerson[0, 0, 2] = most - 1;
        Network.T_ZONE_1(way, raid, 0);
        client.EnterAt(client.Answer<ZoneMoveAnswer>(), session);
        // Counting up from the 39 set by hand would give 40 and fail. The check passes only if the
        // entry has replaced that number with a small one.
        Assert.InRange(server.World.mDungeonRaidNowPerson[0, 0, 2], 1, 6);                // some fight there already
    }

    /// <summary>
    /// The player joins Lanterns, which holds the castle for way 9 and attacks it for way 10. The
    /// two ranges of the third coordinate, -88 to 0 and -417 to -321, don't overlap, so arriving on
    /// the wrong side fails.
    /// </summary>
    [Theory]
    [InlineData(9, -88, 0)]                                                      // behind the outer wall
    [InlineData(10, -417, -321)]                                                 // behind the fence of the camp
    public void A_castle_is_entered_on_the_side_for_which_one_fights(int way, float south, float north)
    {
        var session = client.SignIn().GameID;
        client.Create("Baram");
        client.Enter(session);
        client.Server.Player.SetLevel(124);
        Network.T_CHAT(2, "//join Lanterns", "");
        // The join command has to be handled before the castle's sides are set and the gate is
        // asked.
        client.Game.Step(3);
        var castles = client.Server.Game.Castles;
        (castles.Master(0), castles.Attacker(0)) = way == 9 ? ("Lanterns", "Cranes") : ("Cranes", "Lanterns");
        castles.Info.mCastleWarState = CastleWar.Storm;
        Network.T_ZONE_1(way, 65, 0);
        Assert.InRange(client.EnterAt(client.Answer<ZoneMoveAnswer>(), session).Object.mG_ACTION_INFO.mCoord_1[2], south, north);
    }

    [Fact]
    public void Nobody_arrives_so_near_to_a_portal_that_it_takes_him_away()
    {
        foreach (var zone in S03_DATA_OBJECT.Instance.mZONE_INFO.Rows)
        {
            // A zone without portals gives null here; it becomes an empty list, and the check
            // passes with nothing to compare.
            var portals = S03_DATA_OBJECT.Instance.GET_PORTAL_FOR_ZONE(zone.mIndex) ?? [];
            // Index 0 stands beside the portals' own indexes as one more arrival. Every arrival is
            // held against every portal of the zone, also the one it belongs to: two portals make
            // three arrivals and six comparisons.
            foreach (var exit in portals.Select(static portal => portal.mIndex).Append(0))
                Assert.All(portals, portal =>
                    Assert.False(portal.IsNear(Towns.Arrival(zone.mIndex, exit).Place), $"zone {zone.mIndex}, portal {exit}"));
        }
    }

    [Fact]
    public void A_session_belongs_to_the_last_who_signed_in()
    {
        var old = client.SignIn().GameID;
        var session = client.SignIn().GameID;
        client.Create("Baram");
        Network.T_ZONE_1(1, 0, 0);
        var door = client.Answer<ZoneMoveAnswer>();
        // The old session ended with the second sign-in. The lower-case one demands an exact
        // comparison, which tests something only while a session contains a capital letter.
        foreach (var wrong in new[] { "", old, session.ToLowerInvariant() })
        {
            // A wrong session costs the line, as the null socket below shows, so each attempt
            // needs a new connection to the same port.
            client.Connect(door.Port);
            Network.T_ZONE_2(wrong);
            client.Game.Step(3);
            Assert.Null(Network.mSocket);
        }
        // The refused attempts must not use up the door: the right session still gets in with it,
        // and with the character made after the second sign-in.
        Assert.Equal("Baram", client.EnterAt(door, session).Avatar.mAvatarName);
    }

    /// <summary>Whatever a client asks for, and however silly: it gets an answer that frees all that it has locked.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(-1)]
    [InlineData(int.MaxValue)]
    public void No_request_leaves_a_lock(int value)
    {
        client.Play("Baram");
        client.Game.Step(3, seconds: 1);                                             // nobody gets far at once
        var faults = new List<string>();
        // Senders are found by their prefix, so a new public T_ method is tested without being
        // listed. It must return a bool, or the cast below throws. They run one after another on
        // the same client, so what one changes is there for the next.
        foreach (var sender in typeof(S02_NETWORK_OBJECT).GetMethods().Where(static method => method.Name.StartsWith("T_", StringComparison.Ordinal)))
        {
            if (sender.Name is "T_ZONE_1" or "T_ZONE_2" or "T_LOAD" or "T_CREATE_AVATAR" or "T_DELETE_AVATAR" or "T_CHANGE_NAME" or "T_CHANGE_LOOK" or "T_LEVEL_EVENT_STATE") continue;
            if (!(bool)sender.Invoke(Network, [.. sender.GetParameters().Select(parameter => Argument(parameter, value))])!)
                faults.Add($"{sender.Name} was not sent");
            // Gives the server time to answer before the locks are read.
            client.Game.Step(2);
            if (IsWaiting) faults.Add($"{sender.Name} waits");
            if (Network.mSocket is null) faults.Add($"{sender.Name} has ended the line");
            // Faults are collected so that one run names several senders. A lost line would spoil
            // the rest too, hence the stop; as one sender can add three faults, the list ends at
            // eight at most.
            if (faults.Count > 5) break;
        }
        Assert.Empty(faults);
        Assert.Empty(client.Game.Complaints);
    }

    /// <summary>
    /// One flag still set is enough to count as waiting. A new lock in the network object has to be
    /// added here, or the test won't notice it.
    /// </summary>
    static bool IsWaiting =>
        Network.mWaitForPacketResult || Network.mWaitForActionPacket || Network.mWaitForItemPacket
        || Network.mWaitForGoldPacket || Network.mWaitForMyCardInfo || Network.mWaitForAnimalSummonPacket;

    /// <summary>
    /// Turns the row's number into whatever type a parameter has: -1 becomes "-1", ten times -1, or
    /// true. Enums need their own arm before the last, because Convert.ChangeType can't make them
    /// from an int. That last arm throws on overflow, so a byte or short parameter would end the
    /// test at int.MaxValue instead of wrapping.
    /// </summary>
    static object Argument(ParameterInfo parameter, int value) => parameter.ParameterType switch
    {
        var type when type == typeof(string) => $"{value}",
        var type when type == typeof(int[]) => Enumerable.Repeat(value, 10).ToArray(),
        var type when type == typeof(bool) => value != 0,
        { IsEnum: true } type => Enum.ToObject(type, value),
        var type => Convert.ChangeType(value, type),
    };
}
