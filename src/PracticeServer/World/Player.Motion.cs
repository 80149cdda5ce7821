using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>What the character does, and where it is. The client moves it; the server sees to it that it stays possible.</summary>
sealed partial class Player
{
    /// <summary>Metres of a leap over roofs; and those up and down beyond which there is no land.</summary>
    const float LongestLeap = 40, Sky = 500;

    /// <summary>
    /// Metres that the character can have gone: a leap at once, or what a slow line has held back, and in the long run a little more than the
    /// fastest animal runs, which is 14.3 m/s.
    /// </summary>
    static readonly Pace gait = new(AtOnce: LongestLeap, EachSecond: 15);

    double underWayUntil;

    /// <summary>Lets nobody come into a zone with a leap: else he would get ahead by coming again and again.</summary>
    void BeginOnFoot() => underWayUntil = Server.Clock + gait.AtOnce / gait.EachSecond;

    float sinceGround, offGround;
    bool isKeptOnGround;

    /// <summary>
    /// Brings the character to the ground. Nobody hangs in the air or hides below the ground, out of the reach of blades. Leaps are over much
    /// sooner. Who does it all the same is on his feet from then on, whatever his client reports.
    /// </summary>
    void ComeDown(float seconds)
    {
        const float high = 3, longEnough = 5;
        if ((sinceGround += seconds) < 1 || IsGameMaster) return;
        var isOff = FeetAt(Self.Place) is { } feet && MathF.Abs(Self.Place.Y - feet.Y) > high;
        offGround = isOff ? offGround + sinceGround : Math.Max(0, offGround - sinceGround / 2);
        sinceGround = 0;
        if (!isOff || offGround < longEnough) return;
        isKeptOnGround = true;
        GoOnTo(Self.Place);
        ShowPlace();
    }

    /// <summary>The ground below a place; the highest one for what lies deeper than all ground.</summary>
    Vector3? FeetAt(Vector3 place) =>
        Zone.Ground is { } ground ? ground.Footing(place) ?? ground.Below(place with { Y = Sky }) : null;

    void GoOnTo(Vector3 place)
    {
        isAwaited = false;
        Self.Place = isKeptOnGround && FeetAt(place) is { } feet && !IsBarred(feet) ? feet : place;
    }

    /// <summary>
    /// Whether the server has brought the character elsewhere, and its client was not heard from there yet. What that reports from any other place is
    /// older.
    /// </summary>
    bool isAwaited;

    /// <summary>Brings the character to another place of its zone.</summary>
    /// <param name="highest">Metres above the place, up to which its ground may lie.</param>
    public void GoTo(Vector3 place, float highest = 60)
    {
        Self.Place = Zone.Ground?.Below(place, highest) ?? place;
        isAwaited = true;
        ShowPlace();
    }

    /// <summary>Begins an action. The client waits for the echo and does nothing else until then.</summary>
    public void Handle(in ActionRequest request)
    {
        if (Self.Life <= 0 || !IsReal(request.Action)) return;
        if (Self.IsHeld)
        {
            Tell(new ActionRefusedMessage());
            return;
        }
        if (!IsAffordable(request.Action, out var mana)) return;
        var place = new Vector3(request.Action.mCoord_1);
        if (!IsPossible(place)) PutBack();
        else if (Reaches(place))
        {
            hasWorked = false;
            Self.Act(request.Action);
            GoOnTo(place);
            Spend(mana);
            if (mana > 0) paidBlows[request.Action.mSkillIndex] = PlayerActor.MostHitAround;
        }
    }

    public void Refuse(in ActionRequest _) => Tell(new ActionRefusedMessage());

    /// <summary>Notes that the client has gone on by itself; only the others must hear of it.</summary>
    public void Handle(in ActionEndRequest request)
    {
        if (Self.Life <= 0 || Self.IsHeld || !IsKnown(request.Action) || !IsPossible(request.Position) || !Reaches(request.Position)) return;
        ref var action = ref Self.Action;
        if (action.mIndex == request.Action)                                 // it goes on, and a skill has come to its point
        {
            Work();
            return;
        }
        var hasWalked = action.mIndex is >= Runs and < Draws;
        var isMaster = action.mIndex == CallsParty && request.Action == PartyStance;      // his party sees by the skill where to stand
        (action.mIndex, action.mFront, action.mSpeed, action.mSkillIndex) = (request.Action, request.Front, 0, isMaster ? action.mSkillIndex : 0);
        GoOnTo(request.Position);
        Zone.Tell(Self, Self.ActionMessage, except: this);
        if (hasWalked && UtilitySetting.IsRaidZone(Zone.Number)) LeaveRaid();          // a few steps are no report
    }

    public void Handle(in PositionRequest request)
    {
        if (Self.Life <= 0 || Self.IsHeld || !IsPossible(request.Position) || !Reaches(request.Position)) return;
        GoOnTo(request.Position);
        ListenOnTheWay();
        if (UtilitySetting.IsRaidZone(Zone.Number)) LeaveRaid();
    }

    /// <summary>Puts a character back that fell through the ground.</summary>
    public void Handle(in InvalidPositionRequest _) => PutBack();

    /// <summary>Shows the character where it was last, or on the ground there.</summary>
    void PutBack()
    {
        if (Zone.Ground?.Below(Self.Place, reach: 20) is { } ground && !IsBarred(ground)) Self.Place = ground;
        ShowPlace();
    }

    /// <summary>Shows the character where it stands, or lies when it is dead.</summary>
    void ShowPlace() => Self.Act(Self.Life > 0 ? Self.Appears : Self.Action.mIndex);

    /// <summary>
    /// Whether a place is possible, however much higher or lower it is: one can leap down from rocks, and who stays in the air is brought to the
    /// ground. What is no number is never within reach.
    /// </summary>
    bool IsPossible(Vector3 place)
    {
        const float there = 1;                                               // metres
        var way = WayTo(place);
        if (isAwaited && way > there) return false;
        return IsGameMaster ? float.IsFinite(way + place.Y) : way <= LongestLeap && MathF.Abs(place.Y) < Sky && !IsBarred(place);
    }

    /// <summary>Metres to a place on the map: slopes make nobody slower.</summary>
    float WayTo(Vector3 place) => Vector2.Distance(new(place.X, place.Z), new(Self.Place.X, Self.Place.Z));

    /// <summary>Whether gates that are shut lie between the character and a place.</summary>
    bool IsBarred(Vector3 place) => Zone.Storm?.Bars(Self.Place, place) == true;

    /// <summary>
    /// Notes that the character has gone to a place. A report that comes too early for that is heard later: so an honest one on a slow line always
    /// counts, and many at once lead no farther.
    /// </summary>
    /// <returns>Whether the report counts now.</returns>
    bool Reaches(Vector3 place)
    {
        if (IsGameMaster || gait.Admits(ref underWayUntil, Server.Clock, WayTo(place))) return true;
        Postpone();
        return false;
    }

    /// <summary>Whether an action is known: others could not show anything else.</summary>
    static bool IsKnown(int action) => action is > 0 and <= Last;

    static bool IsReal(in G_ACTION_INFO action) =>
        IsKnown(action.mIndex) && float.IsFinite(action.mFront + action.mSpeed + action.mCoord_1.Sum() + action.mCoord_2.Sum());
}
