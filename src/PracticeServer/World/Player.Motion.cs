using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>What the character does, and where it is. The client moves it; the server sees to it that it stays possible.</summary>
sealed partial class Player
{
    /// <summary>
    /// Metres that the character can have gone at once: a leap over roofs, or what a slow line has held back. They come back a little faster
    /// than the fastest animal runs, which is 14.3 m/s.
    /// </summary>
    const float LongestLeap = 40, Speed = 15;

    float reach;                                     // what is left of them

    void GainReach(float seconds) => reach = Math.Min(LongestLeap, reach + Speed * seconds);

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

    /// <summary>The ground below a place; above it for what lies deeper than all ground.</summary>
    Vector3? FeetAt(Vector3 place)
    {
        const float deepest = 60;
        return Zone.Ground is { } ground ? ground.Footing(place) ?? ground.Below(place, deepest) : null;
    }

    void GoOnTo(Vector3 place) => Self.Place = isKeptOnGround && FeetAt(place) is { } feet && !IsBarred(feet) ? feet : place;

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

    /// <summary>Whether a place is possible. What is no number is never within reach.</summary>
    bool IsPossible(Vector3 place) => Vector3.Distance(place, Self.Place) is var way
        && (IsGameMaster ? float.IsFinite(way) : way <= LongestLeap && !IsBarred(place));

    /// <summary>Whether gates that are shut lie between the character and a place.</summary>
    bool IsBarred(Vector3 place) => Zone.Storm?.Bars(Self.Place, place) == true;

    /// <summary>
    /// Takes the way to a place out of the reach. A report for which too little is left of it is heard later: so an honest one on a slow line
    /// always counts, and many at once lead no farther. Slopes make nobody slower, so only the way on the map counts.
    /// </summary>
    /// <returns>Whether the report counts now.</returns>
    bool Reaches(Vector3 place)
    {
        var way = IsGameMaster ? 0 : Vector2.Distance(new(place.X, place.Z), new(Self.Place.X, Self.Place.Z));
        if (way > reach)
        {
            Postpone();
            return false;
        }
        reach -= way;
        return true;
    }

    /// <summary>Whether an action is known: others could not show anything else.</summary>
    static bool IsKnown(int action) => action is > 0 and <= Last;

    static bool IsReal(in G_ACTION_INFO action) =>
        IsKnown(action.mIndex) && float.IsFinite(action.mFront + action.mSpeed + action.mCoord_1.Sum() + action.mCoord_2.Sum());
}
