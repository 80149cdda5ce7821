namespace Vantor.PracticeServer;

/// <summary>
/// A client of a zone server, and the character that it plays. One file for each subject: a method "Handle" answers a request,
/// a method "Refuse" says no to it.
/// </summary>
sealed partial class Player(GameServer server, IConnection line) : Client(server, line)
{
    static readonly RequestTable requests = RequestTable.Of<Player>(Servers.Zone);

    Session? session;
    Avatar? avatar;

    protected override RequestTable Requests => requests;

    /// <summary>The character as the zone shows it.</summary>
    public Hero Self => field ??= new(this);

    /// <summary>The objects that the client was told to show.</summary>
    public HashSet<WorldObject> InView { get; } = [];

    public bool IsInZone => Self.Zone is not null;

    /// <summary>The character's whole record.</summary>
    public ref G_AVATAR_INFO Info => ref avatar!.Info;

    public ZoneWorld Zone => Self.Zone!;

    public Random Chance => Server.Chance;

    /// <summary>Whether a request is allowed: whoever is not in the world yet can only enter it.</summary>
    protected override bool IsAllowed(RequestAttribute request) => IsInZone || request.Opcode == ZoneEntryRequest.Declaration.Opcode;

    protected override bool Frees<T>(in T reply) => reply switch
    {
        ActionMessage action => action.ObjectSort == ObjectSort.Player && action.ObjectIndex == Self.Index && action.UniqueNumber == Self.Unique,
        CommunityAnswer answer => S02_NETWORK_OBJECT.IsOwnCommunityAnswer(answer),
        _ => base.Frees(reply),
    };

    /// <summary>Lets time pass for the character.</summary>
    public void Step(float seconds)
    {
        ComeDown(seconds);
        WaitToCall(seconds);
        SpendRetreat(seconds);
        if (!IsInZone) return;                       // his time there is over
        RenewMission();
        SmallTalk.Step(seconds);
        RunDown(seconds);
        CalmDown(seconds);
        Labour(seconds);
        if (Self.Life <= 0) Lie(seconds);
        else
        {
            Breathe(seconds);
            Fade(seconds);
        }
    }

    /// <summary>Writes into the record what only the world knew.</summary>
    public void Remember()
    {
        if (avatar is null || !IsInZone) return;
        (avatar.Zone, avatar.Place, avatar.Front) = (Zone.Number, Self.Place, Self.Action.mFront);
        (avatar.Life, avatar.Mana) = (Self.Life, Self.Mana);
    }

    /// <summary>Takes the character out of the zone. Whoever is on the way to another one has left this before he hangs up.</summary>
    protected override void Left()
    {
        if (!IsInZone) return;
        Remember();
        AnnounceDeparture();
        Party?.Leave(Self);
        var zone = Zone;
        zone.Leave(this);
        CountRaid(zone);
    }
}
