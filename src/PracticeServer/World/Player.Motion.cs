namespace Vantor.PracticeServer;

/// <summary>What the character does, and where it is. The client moves it; the server sees to it that it stays possible.</summary>
sealed partial class Player
{
    const int Stands = 2, FirstGait = 6, LastGait = 9, LastAction = 125;

    // A skill of the whole party: its master calls, stands in the middle until four friends have taken their marks, and begins.
    public const int CallsParty = 58, PartyStance = 59, PartySkill = 60;

    /// <summary>Farther than anybody gets between two reports, however slow the line.</summary>
    const float LongestLeap = 40;

    /// <summary>The client waits for the echo and does nothing else until then.</summary>
    public void Handle(in ActionRequest request)
    {
        if (Self.Life <= 0 || !IsReal(request.Action)) return;
        if (Self.IsHeld)
        {
            Tell(new ActionRefusedMessage());
            return;
        }
        if (!IsAffordable(request.Action, out var mana)) return;
        if (!IsPossible(new(request.Action.mCoord_1))) PutBack();
        else
        {
            hasWorked = false;
            Self.Act(request.Action);
            Spend(mana);
        }
    }

    public void Refuse(in ActionRequest _) => Tell(new ActionRefusedMessage());

    /// <summary>The client has gone on by itself; only the others must hear of it.</summary>
    public void Handle(in ActionEndRequest request)
    {
        if (Self.Life <= 0 || Self.IsHeld || !IsKnown(request.Action) || !IsPossible(request.Position)) return;
        ref var action = ref Self.Action;
        if (action.mIndex == request.Action)                                 // it goes on, and a skill has come to its point
        {
            Work();
            return;
        }
        var hasWalked = action.mIndex is >= FirstGait and <= LastGait;
        var isMaster = action.mIndex == CallsParty && request.Action == PartyStance;      // his party sees by the skill where to stand
        (action.mIndex, action.mFront, action.mSpeed, action.mSkillIndex) = (request.Action, request.Front, 0, isMaster ? action.mSkillIndex : 0);
        Self.Place = request.Position;
        Zone.Tell(Self, Self.ActionMessage, except: this);
        if (hasWalked && UtilitySetting.IsRaidZone(Zone.Number)) LeaveRaid();          // a few steps are no report
    }

    public void Handle(in PositionRequest request)
    {
        if (!IsPossible(request.Position)) return;
        Self.Place = request.Position;
        if (UtilitySetting.IsRaidZone(Zone.Number)) LeaveRaid();
    }

    /// <summary>The character fell through the ground.</summary>
    public void Handle(in InvalidPositionRequest _) => PutBack();

    /// <summary>Shows the character where it was last, or on the ground there.</summary>
    void PutBack()
    {
        if (Zone.Ground?.Below(Self.Place, reach: 20) is { } ground) Self.Place = ground;
        ShowPlace();
    }

    /// <summary>The dead lie there.</summary>
    void ShowPlace() => Self.Act(Self.Life > 0 ? Self.Appears : Self.Action.mIndex);

    /// <summary>What is no number is never within reach.</summary>
    bool IsPossible(Vector3 place) => Vector3.Distance(place, Self.Place) <= (IsGameMaster ? float.MaxValue : LongestLeap);

    /// <summary>Others could not show anything else.</summary>
    static bool IsKnown(int action) => action is > 0 and <= LastAction;

    static bool IsReal(in G_ACTION_INFO action) =>
        IsKnown(action.mIndex) && float.IsFinite(action.mFront + action.mSpeed + action.mCoord_1.Sum() + action.mCoord_2.Sum());
}
