/*
 * Sends world messages to a client in the play scene and checks three effects: the lines on the
 * scroll, the events raised and the fields of the stored world state. The constructor loads the
 * tables, enters a zone as Baram and gives him a tribe and a guild; each test then pushes messages
 * through TestWire, which runs a frame for each. Scroll puts the message on show before those
 * still in the queue, and the list of events collects what the subscribed handlers were told. Both
 * carry over from one message to the next, so a test that sends several has to clear them.
 */
namespace Vantor.Game.Tests;

/// <summary>Baram stands somewhere in the world, and the server tells what happens in all of it.</summary>
public sealed class WorldNewsTests : IDisposable
{
    const int Sapa = 2;

    readonly TestWire wire = new();
    readonly List<string> events = [];
    readonly HashSet<int> heard = [];

    public WorldNewsTests()
    {
        // The tables and the zone number come before the scene, and the answer to the zone entry
        // comes after three frames of it, as messages about the world are judged by where he
        // stands.
        S05_PATCH_LOGIC.LoadData();
        Global.mZONE_NUMBER = 1;
        Scenes.Load("M07_GAME_PLAY");
        wire.Step(3);
        wire.Receive(new ZoneEntryAnswer
            { ObjectIndex = 5, UniqueNumber = 1, Channel = 1, Object = TestGame.Person("Baram", action: 2, new(0, 10, 0)) });
        UtilitySetting.CurrentAvatar.mTribe[0] = Sapa;
        Global.mG_GUILD_INFO.mGuildName = "Cranes";
    }

    public void Dispose() => wire.Dispose();

    /// <summary>The scroll over the world, in the order in which it will be read.</summary>
    static string[] Scroll =>
        [.. UIController.Instance?.PopUpCommonMsg2 is { IsExcuteMsg: true } shown ? [shown.LBMsg!.Text] : (string[])[], .. Global.Queue_Msg];

    /// <summary>
    /// Fills several fields of the world state with values other than zero, whatever the sort. A
    /// handler that copied more than its sort is about would thus show up as a 7, 1 or 10 where a 0
    /// is expected.
    /// </summary>
    static WorldMessage World(int sort, int value = 5, int battle = 0, (int Tribe, int Channel, int Step) raid = default)
    {
        var world = TestGame.New<G_WORLD_INFO>();
        (world.mTribeLevelBattleState[2], world.mTribeOccupationBattleState, world.mMonsterStone, world.mTribeStoneWarTime_1) = (7, 7, 1, 10);
        // The place that raid (1, 0, 0) names. The cases treat raid tribe 1 as that of Baram,
        // whose own tribe is 2.
        world.mDungeonRaidState[1, 0, 0] = 7;
        return new() { Sort = sort, Value = value, Battle = battle, World = world, RaidTribe = raid.Tribe,
            RaidChannel = raid.Channel, RaidStep = raid.Step };
    }

    /// <summary>Events with a minus may not be told.</summary>
    void Hear(int id)
    {
        // An id may occur in several cases, such as 2004 and -2004. A second handler for it would
        // record the same event twice and spoil the count.
        if (!heard.Add(id)) return;
        const int progress = 2004, gateOpens = 3109;                         // which carry a number
        // The handler has to fit the arguments of its event: those with a number are noted like
        // 2004:value, the others by their id alone.
        Events.Add(id, id is progress or gateOpens ? new Action<int>(value => events.Add($"{id}:{value}")) : new Action(() => events.Add($"{id}")));
    }

    /// <summary>Sort, zone and level; then the text that he reads, and the event that screens hear of.</summary>
    static readonly (int Sort, int Zone, int Level, int Text, int Event)[] cases =
    [
        (1, 1, 60, 10259, 0),                                            // the combat of his level opens
        (1, 1, 30, 0, 0),                                                // that of others
        (8, 1, 1, 10261, 0),
        (12, 1, 1, 10263, 0),
        (12, 22, 1, 10263, 2007),
        (15, 22, 1, 0, 2004),
        (15, 1, 1, 0, -2004),
        (16, 1, 1, 0, 2006),                                             // everybody hears who has the dragon
        (30, 1, 1, 10267, 2108),
        (37, 1, 1, 10272, 0),
        (41, 1, 1, 10274, 2111),
        (18, 1, 1, 10264, 0),
        (19, 32, 1, 10265, 3000),                                        // before the raid of his tribe
        (21, 32, 1, 10266, 3003),
        (21, 71, 1, 0, 0),                                               // he is in
        (28, 71, 1, 0, 59),
        (28, 70, 1, 0, -59),                                             // that of another tribe
        (44, 1, 1, 12050, 0),
        (52, 76, 135, 12062, 3109),
        (52, 76, 134, 0, -3109),
    ];

    [Fact]
    public void Who_is_concerned_reads_what_happens()
    {
        foreach (var one in cases)
        {
            var (sort, zone, level, text, id) = one;
            (Global.mZONE_NUMBER, UtilitySetting.CurrentAvatar.mLevel) = (zone, level);
            // Subscribed before the message arrives. A negative id is listened to as well, since
            // only then does its silence prove anything: for -2004 the handler of 2004 must record
            // nothing.
            if (id != 0) Hear(Math.Abs(id));
            // Sorts from 43 on get raid tribe 0 at step 2, the lower ones tribe 1 at step 0.
            wire.Receive(World(sort, battle: 1, raid: sort >= 43 ? (0, 0, 2) : (1, 0, 0)));

            // Placeholders are filled in by the program, so only the words before the first brace
            // are compared. Without a text this is empty, which any string contains, and the count
            // of lines alone decides.
            var read = text == 0 ? "" : VynStringTable.Get(text).Split('{')[0];
            Assert.True(Scroll.Length == (text == 0 ? 0 : 1) && string.Concat(Scroll).Contains(read), $"{one}: {string.Concat(Scroll)}");
            Assert.True(events.Count == (id > 0 ? 1 : 0), $"{one}: {string.Join(' ', events)}");
            // Handlers, queue and pop-up outlive the case, so what it left would be counted with
            // the next one.
            events.Clear();
            Global.Queue_Msg.Clear();
            UIController.Instance!.PopUpCommonMsg2!.Object.Hide();
        }
        Assert.Empty(wire.Complaints);
    }

    [Fact]
    public void News_change_only_what_they_are_about()
    {
        // A reference to the field itself, so each assertion below reads what the latest message
        // has left there.
        ref readonly var world = ref Global.mG_WORLD_INFO;
        wire.Receive(World(2, battle: 2));
        // The message carried all the values, but sort 2 with battle 2 may take over only the
        // level battle at index 2; the zeros show that the rest was left alone.
        Assert.Equal((7, 0, 0, 0), (world.mTribeLevelBattleState[2], world.mTribeOccupationBattleState, world.mMonsterStone,
            world.mDungeonRaidState[1, 0, 0]));
        wire.Receive(World(10));
        wire.Receive(World(42));                                             // the stones of the tribes, in the midst of raids
        Assert.Equal((7, 10, 0, 0), (world.mTribeOccupationBattleState, world.mTribeStoneWarTime_1, world.mMonsterStone,
            world.mDungeonRaidState[1, 0, 0]));
        wire.Receive(World(20, raid: (1, 0, 0)));
        wire.Receive(World(63));
        // The raid's state has come with sort 20 and outlasts sort 63, while the monster stone is
        // still 0 although every message carried a 1.
        Assert.Equal((7, 0), (world.mDungeonRaidState[1, 0, 0], world.mMonsterStone));
    }

    /// <summary>A place that does not exist is no news but a broken message, and the line ends.</summary>
    [Theory]
    [InlineData(3, 14, 0)]
    [InlineData(20, 0, 5)]
    public void Places_that_do_not_exist_end_the_line(int sort, int battle, int channel)
    {
        // The first case names battle 14, the second channel 5. The socket must be gone after the
        // frame that handles the message.
        wire.Receive(World(sort, battle: battle, raid: (0, channel, 0)));
        Assert.Null(Network.mSocket);
    }

    [Fact]
    public void Somebody_has_won_a_rare_thing()
    {
        const int rare = 2078;
        wire.Receive(new PersonItemNews
            { Sort = 2, Guild = "", Name = "[b]Hyang", Item = new() { mIndex = rare, mImprove = 1, mSocketInfo = new int[5] } });
        // Single also proves that the news makes just one line, and hands that line on to be
        // searched.
        Assert.Contains(S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(rare), Assert.Single(Scroll));
        // The name contains a markup tag, which has to reach the scroll in escaped form so that it
        // is read as part of the name.
        Assert.Contains(Label.Escape("[b]Hyang"), Scroll[0]);
    }

    /// <summary>
    /// The message always carries the value 9. At time 3000 a line is read by all and the own
    /// guild's event tells 0; at 3001 there is no line and the event tells 9. Another guild gets no
    /// event in either case.
    /// </summary>
    [Theory]
    [InlineData("Cranes", 3000, 1, "8027:0")]
    [InlineData("Cranes", 3001, 0, "8027:9")]
    [InlineData("Wolves", 3000, 1, "")]                                      // everybody hears once
    [InlineData("Wolves", 2999, 0, "")]
    public void A_guilds_hunt_is_counted_for_its_own_people(string guild, int time, int lines, string heard)
    {
        Events.Add(8027, new Action<int, int>((_, value) => events.Add($"8027:{value}")));
        wire.Receive(new GuildRaidTimeNews { Sort = 30, Guild = guild, Place = 1001, Monster = 601, Time = time, Value = 9 });
        Assert.Equal((lines, heard), (Scroll.Length, string.Join(' ', events)));
    }
}
