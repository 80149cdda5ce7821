using static Vantor.Game.GlobalEnumList;

namespace Vantor.PracticeServer;

/// <summary>The ways into another zone, or to the same one on another channel: who may take them, and what they cost.</summary>
sealed partial class Player
{
    /// <param name="Portal">The one that he comes out of; 0 for none.</param>
    /// <param name="Tickets">One of these is taken.</param>
    readonly record struct Passage(int Zone, int Portal = 0, int Silver = 0, params int[] Tickets)
    {
        /// <summary>The place where he arrives and the degrees to which he looks, if not before the portal.</summary>
        public (Vector3 Place, float Front)? Arrival { get; init; }
    }

    const int Channels = 6, PeacefulChannel = 6, AnnouncedRaid = 1, OpenRaid = 2, AnnouncedBattle = 1, Tower = 1;

    public void Handle(in ZoneMoveRequest request)
    {
        if (!IsFree) return;
        if (request.Slot == ZoneMove.ToChannel)
        {
            ChangeChannel(request.Zone);
            return;
        }
        if (Plan(request.Slot, request.Zone, request.NpcCommand) is { } journey) Go(journey);
    }

    /// <summary>Whether the character can go away. Neither the dead can, nor whom a boss holds fast, nor prisoners.</summary>
    bool IsFree => Self is { Life: > 0, IsHeld: false } && Zone.Storm?.Imprisons(Self) != true;

    void Go(in Passage journey)
    {
        if (journey.Zone == ZoneNumber.ForestOfAnimals && !Server.IsForestOpenTo(Info.mTribe[0])) return;
        if (!Tables.mZONE_INFO.Has(journey.Zone)) return;
        if (journey.Zone != Home && Info.mLevel < Tables.GetZoneData(journey.Zone).mMinLevel || Info.mInventorySilverMoney < journey.Silver) return;
        if (journey.Tickets is { Length: > 0 } && !Consume(journey.Tickets)) return;
        if (journey.Silver > 0) Pay(journey.Silver);
        Leave(journey.Zone, journey.Arrival ?? Towns.Arrival(journey.Zone, journey.Portal));
    }

    public void Refuse(in ZoneMoveRequest _) => Tell(new ZoneMoveAnswer { Result = 3 });

    /// <summary>Brings the character to another channel of its zone. It stays where it is, among others.</summary>
    void ChangeChannel(int channel)
    {
        if (channel is < 1 or > Channels || channel == session!.Channel || !Tables.GetZoneData(Zone.Number).mActiveChannelChange) return;
        if (channel == PeacefulChannel && !MayBeInPeace(Zone.Number)) return;
        session.Channel = channel;
        Leave(Zone.Number, (Self.Place, Self.Action.mFront));
    }

    Passage? Plan(int move, int goal, int command)
    {
        var (here, there) = (Zone.Number, Tables.GetZoneData(goal));
        switch (move)
        {
            case ZoneMove.ThroughPortal when command == Tower || goal == 86:                 // whoever is asked at the gate of the tower pays as well
                return Journey.IsWithinTower(here, goal) ? new(goal, Silver: Journey.PriceOfFloor(here, goal)) : null;
            case ZoneMove.OutOfForest when goal == Home:                     // when it closes, wherever he is
            case ZoneMove.ThroughPortal or ZoneMove.IntoForest or ZoneMove.OutOfForest when IsBeforeDoorTo(goal):
                return GoThrough(Door(here, goal));
            case ZoneMove.ByItself when IsLedTo(goal):
                return new(goal);
            case ZoneMove.OverMap when !there.IsOpenTo(Info.GetTribe_Look()):
                return null;
            case ZoneMove.OverMap or ZoneMove.ByItself when goal != here
                && (there.IsField() || there.mZoneType == E_ZONT_TYPE.Paid_Dungeon && HasPaid):
                return new(goal, Silver: Journey.PriceOf(Tables.GetZoneData(here), there, Info.GetTribe_Look()));
            case ZoneMove.ToLevelBattle when UtilitySetting.Get_LevelCombatIndex(Info.mLevel) is >= 0 and var battle
                && Server.World.mTribeLevelBattleState[battle] == AnnouncedBattle:
                return new(battle < 6 ? 80 + battle : 36 + battle) { Arrival = Towns.ArrivalInArena(Info.GetTribe_Look()) };
            case ZoneMove.ToCastleKeeper or ZoneMove.ToCastleDefence or ZoneMove.ToCastleAttack when MayEnterCastle(move, goal):
                return new(goal) { Arrival = Towns.ArrivalAtCastle(move == ZoneMove.ToCastleDefence) };
            case ZoneMove.ToEvent when there.mZoneType == E_ZONT_TYPE.Event:
                return new(goal);
            case ZoneMove.ToHighRaid when TakesMore(ZoneNumber.HighRaid):
                return new(ZoneNumber.HighRaid, Tickets: [1548, 1547]);
            default:
                return null;
        }
    }

    /// <summary>
    /// Follows a friend's call. It leads only where the character could go himself, for the tickets that this takes; and in a war to where his side
    /// begins, before all gates.
    /// </summary>
    void Follow(int goal, (Vector3, float) arrival)
    {
        var passage = Tables.GetZoneData(goal).mZoneType switch
        {
            E_ZONT_TYPE.Raid => goal == ZoneNumber.HighRaid ? Plan(ZoneMove.ToHighRaid, goal, command: 0) : GoThrough(DoorOfRaid(goal)),
            E_ZONT_TYPE.Forces_War => Plan(ZoneMove.ToLevelBattle, goal, command: 0),
            E_ZONT_TYPE.Siege_Warfare => Plan(ZoneMove.ToCastleDefence, goal, command: 0) ?? Plan(ZoneMove.ToCastleAttack, goal, command: 0),
            E_ZONT_TYPE.Paid_Dungeon when !HasPaid => null,
            _ => new(goal),
        };
        if (passage is { } way && way.Zone == goal) Go(way with { Arrival = way.Arrival ?? arrival });
    }

    static PORTAL_DATA DoorOfRaid(int raid) =>
        Tables.mPORTAL_INFO.Values.SelectMany(static doors => doors).FirstOrDefault(door => door.mToZoneIndex == raid);

    /// <summary>The way through a portal. That to a raid takes a ticket, and is open only while the raid is.</summary>
    Passage? GoThrough(in PORTAL_DATA door)
    {
        const int higherTicket = 1518, ticket = 1514;
        if (door.mIndex == 0 || Info.mLevel < door.mLimitLevel) return null;
        if (Zone.Number == ZoneNumber.HighestRaid) return new(Home);
        if (door.mToZoneIndex is var raid && !UtilitySetting.IsTribeRaidZone(raid)) return new(door.mToZoneIndex, door.mToZonePortalIndex);
        return TakesMore(raid)
            ? new(raid, door.mToZonePortalIndex, Tickets: UtilitySetting.IsMiddleLevelRaidZone(raid) ? higherTicket : ticket) : null;
    }

    /// <summary>
    /// Leads out of a raid, as the client never asks to leave one. Whoever stands in the way out is brought before the door by which he came.
    /// </summary>
    void LeaveRaid()
    {
        var exit = Array.Find(Tables.GET_PORTAL_FOR_ZONE(Zone.Number) ?? [],
            portal => Vector3.Distance(portal.Place, Self.Place) <= PORTAL_DATA.Reach);
        if (exit.mIndex > 0 && UtilitySetting.IsHighLevelRaidZone(Zone.Number)) GoHome();
        else if (exit.mIndex > 0) Leave(exit.mToZoneIndex, Towns.Arrival(exit.mToZoneIndex, exit.mToZonePortalIndex));
    }

    int Home => UtilitySetting.GetHomeTownZoneNumber(Info.GetTribe_Look());

    /// <summary>Whether the game itself leads to a zone, for nothing: home, to where the story goes on, and to a raid that is announced.</summary>
    bool IsLedTo(int goal)
    {
        const int raidsOfTribe = 2;
        ref readonly var quest = ref QuestAt(Story.IsRunning ? Story.Number : Story.Number + 1);
        if (goal == Home || quest.mIndex > 0 && (goal == quest.mStartNPCZoneNumber || goal == quest.mProcessNPCZoneNumber
            || goal == quest.mEndNPCZoneNumber || goal == quest.mSummonInfo[0])) return true;
        var tribe = Info.mTribe[0];
        for (var step = 0; step < raidsOfTribe; step++)
            if (goal == UtilitySetting.GetZoneIndexDungeonEnterRaid(tribe, step)
                && Server.World.mDungeonRaidState[tribe - 1, 0, step] is AnnouncedRaid or OpenRaid) return true;
        return false;
    }

    bool IsBeforeDoorTo(int goal) =>
        Array.Exists(Tables.GET_PORTAL_FOR_ZONE(Zone.Number) ?? [], portal => portal.mToZoneIndex == goal && IsAbout(portal.Place));

    /// <summary>Whether the character can be at a place by now: a slow line holds back where it is.</summary>
    bool IsAbout(Vector3 place) => Vector3.Distance(place, Self.Place) <= LongestLeap;

    /// <summary>The portal that leads from one zone to another; one with no number when none does.</summary>
    static PORTAL_DATA Door(int from, int to) => Array.Find(Tables.GET_PORTAL_FOR_ZONE(from) ?? [], portal => portal.mToZoneIndex == to);

    /// <summary>Whether the hidden valleys are open to him.</summary>
    bool HasPaid => Info.mPremiumDungeonTime > 0 || Info.mPremiumDungeonDate > Server.Now;

    [Command("brings you to another zone, which is named by its number")]
    public static void Travel(Player player, int zone)
    {
        if (Tables.mZONE_INFO.Has(zone)) player.Leave(zone, Towns.Arrival(zone));
        else player.Hear("There is no such zone");
    }
}
