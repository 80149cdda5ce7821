namespace Vantor.PracticeServer;

/// <summary>
/// A zone on one of its channels, with everybody and everything in it. It goes on only while a player is there. Features add
/// objects of their own; who sees them is settled here.
/// </summary>
sealed class ZoneWorld(int channel, int number)
{
    /// <summary>Metres within which somebody comes into view, and beyond which he is lost again.</summary>
    const float Sight = 100, LostSight = 110;

    const float SecondsBetweenLooks = 0.25f;

    static int lastUnique;

    readonly List<WorldObject> objects = [];
    readonly List<Player> players = [];
    readonly PacketWriter packet = new(Encodings.Korean, 4096);
    float sinceLook;

    public int Channel => channel;

    public int Number => number;

    /// <summary>Seconds that have passed here.</summary>
    public double Clock { get; private set; }

    public IReadOnlyList<WorldObject> Objects => objects;

    public IReadOnlyList<Player> Players => players;

    /// <summary>Meetings of those who duel, trade or ask each other something.</summary>
    public List<Meeting> Meetings { get; } = [];

    /// <summary>How those who live here treat players.</summary>
    public Manner Manner { get; set; }

    /// <summary>The castle's storm; null where there is none.</summary>
    public Storm? Storm { get; set; }

    /// <summary>The ground on which one can stand; null until it is known.</summary>
    public ZoneGround? Ground { get; private set; }

    /// <summary>Takes the ground, on which those who live here can come.</summary>
    public void Settle(ZoneGround ground)
    {
        Ground = ground;
        Towns.Populate(this);
        Wilds.Populate(this);
        Posts.Populate(this);
    }

    public void Add(WorldObject newcomer)
    {
        if (newcomer is Bot bot && players.Exists(player => player.Self.Name == bot.Name)) return;
        newcomer.Zone = this;
        Renew(newcomer);
        newcomer.Index = 1;
        while (objects.Exists(other => other.Sort == newcomer.Sort && other.Index == newcomer.Index)) newcomer.Index++;
        objects.Add(newcomer);
    }

    /// <summary>Makes another one of an object that comes back.</summary>
    public void Renew(WorldObject one) => one.Unique = Interlocked.Increment(ref lastUnique);

    public void Remove(WorldObject gone)
    {
        if (gone is Person { Meeting: { } meeting } person) meeting.Leave(person);
        if (!objects.Remove(gone)) return;
        foreach (var player in players)
            if (player.InView.Remove(gone)) gone.HideFrom(player);
        gone.Zone = null;
    }

    /// <summary>Counts somebody who has fallen, or a monster.</summary>
    public void Count(WorldObject fallen, WorldObject by)
    {
        foreach (var happening in objects.OfType<Happening>().ToList()) happening.Count(fallen, by);
    }

    public WorldObject? Find(int sort, int index, int unique) =>
        objects.Find(one => one.Sort == sort && one.Index == index && one.Unique == unique);

    /// <summary>The player whose character somebody is; null for those who live by themselves.</summary>
    public Player? PlayerOf(Person one) => players.Find(player => player.Self == one);

    /// <summary>Takes a player in. Nobody who lives here by himself bears his name while he is there.</summary>
    public void Enter(Player player)
    {
        foreach (var namesake in objects.OfType<Bot>().Where(bot => bot.Name == player.Self.Name).ToList()) Remove(namesake);
        players.Add(player);
        Add(player.Self);
    }

    public void Leave(Player player)
    {
        players.Remove(player);
        Remove(player.Self);
    }

    public void Step(float seconds)
    {
        if (players.Count == 0) return;
        Clock += seconds;
        Unfailing.ForEach(objects, seconds, static (one, seconds) => one.Step(seconds));
        Unfailing.ForEach(players, seconds, static (player, seconds) => player.Step(seconds));
        Unfailing.ForEach(Meetings, seconds, static (meeting, seconds) => meeting.Step(seconds));
        Meetings.RemoveAll(static meeting => meeting.IsOver);
        sinceLook += seconds;
        if (sinceLook < SecondsBetweenLooks) return;
        sinceLook = 0;
        Unfailing.ForEach(players, seconds, (player, _) => LookAround(player));
    }

    /// <summary>Tells a player who has come into view and who has left it.</summary>
    public void LookAround(Player player)
    {
        var here = player.Self.Place;
        foreach (var seen in player.InView.Where(seen => !IsIn(LostSight, seen)).ToList())
        {
            player.InView.Remove(seen);
            seen.HideFrom(player);
        }
        foreach (var sort in (ReadOnlySpan<int>)[ObjectSort.Npc, ObjectSort.Monster, ObjectSort.Item, ObjectSort.Player])
        {
            var room = MostInView(sort) - player.InView.Count(seen => seen.Sort == sort);
            foreach (var one in objects)
            {
                if (room <= 0) break;
                if (one.Sort != sort || one == player.Self || !IsIn(Sight, one) || !player.InView.Add(one)) continue;
                one.ShowTo(player);
                room--;
            }
        }

        bool IsIn(float sight, WorldObject one) =>
            one.IsPresent && (one.IsLandmark || Vector3.DistanceSquared(one.Place, here) <= sight * sight);
    }

    /// <summary>The most objects of a sort that a client can show besides the player.</summary>
    static int MostInView(int sort) => sort switch
    {
        ObjectSort.Player => S01_GLOBAL_OBJECT.MAX_AVATAR_OBJECT_NUM - 1,
        ObjectSort.Npc => S01_GLOBAL_OBJECT.MAX_NPC_OBJECT_NUM,
        ObjectSort.Monster => S01_GLOBAL_OBJECT.MAX_MONSTER_OBJECT_NUM,
        _ => S01_GLOBAL_OBJECT.MAX_ITEM_OBJECT_NUM,
    };

    /// <summary>Tells everyone who sees an object what happened to it; a player's own character tells him too.</summary>
    /// <param name="except">Somebody who knows already.</param>
    public void Tell<T>(WorldObject about, in T news, Player? except = null) where T : struct, IReply
    {
        packet.Clear();
        packet.Reply(news);
        for (var i = 0; i < players.Count; i++)
        {
            var player = players[i];
            if (player == except) continue;
            if (player.Self == about) player.Tell(news);
            else if (player.InView.Contains(about)) player.Send(packet.Written);
        }
    }
}
