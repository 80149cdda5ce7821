namespace Vantor.Game;

/// <summary>
/// The player's own character goes somewhere by itself, to one of the townspeople or to a place, also in another zone. It plans
/// while it stands, and runs from one way point to the next.
/// </summary>
public sealed partial class PlayerActor
{
    const int ToPerson = 1;                                              // a sort of goals
    const int NoWayThere = 10040, Arrived = 10041;                       // texts
    const float ArmsLengthSquared = 2.25f, QuestPlaceSquared = 9;

    Vector3 Goal => new(Global.mAUTO_MOVE_DEST_COORD_INFO);

    /// <summary>Decides where to run first.</summary>
    void PlanWay()
    {
        const float castleReachSquared = 4;
        if (Global.mAUTO_MOVE_DEST_ZONE_NUMBER != Global.mZONE_NUMBER)
        {
            if (InGameManager.Instance?.MainCamObj is { } camera) Global.SaveInGameCameraInfo(camera.CurrentDistance, camera.CurrentRotation);
            Network.T_ZONE_1(ZoneMove.ByItself, Global.mAUTO_MOVE_DEST_ZONE_NUMBER, 0);
            return;
        }
        ForgetTarget();
        var (here, goal) = (GetCoord1(), Goal);
        if (Global.mAUTO_MOVE_DEST_SORT == ToPerson)
        {
            if (FindPerson() is not { } person)
            {
                EndWay(NoWayThere);
                return;
            }
            goal = person.GetCoord1();
            if (Vector3.DistanceSquared(goal, here) < (IsOfCastle(person) ? castleReachSquared : ArmsLengthSquared))
            {
                Meet(person);
                return;
            }
        }
        else if (IsAtQuest || here.X == goal.X && here.Z == goal.Z)
        {
            EndWay(Arrived);
            return;
        }
        // tables know it by the metre, or are older than the land
        else goal.Y = S04_UTILITY_OBJECT.Instance.GET_Y_COORD_FOR_YJ(goal.X, goal.Y, goal.Z);
        if (Network.CHECK_NETWORK_LOCK_FOR_ACTION()) return;             // nobody would hear of the leg

        var way = WaySearch.IsLegFree(here, goal) ? [goal] : WaySearch.Find(here, goal);
        if (way is null) EndWay(NoWayThere);
        else if (way.Count == 0) EndWay();                               // above or below the goal
        else if (GoOnWith(Leg(way[0], IsRiding ? 104 : 6), hasEffect: true))
        {
            mAttackSkillIndex = 0;
            Global.mAUTO_MOVE_POINTS = way[1..];
        }
    }

    /// <summary>Runs on, and from each way point to the next.</summary>
    void FollowWay(float tTime)
    {
        ForgetTarget();
        if (Global.mAUTO_MOVE_DEST_ZONE_NUMBER != Global.mZONE_NUMBER)   // chosen in the middle of a run
        {
            Rest();
            return;
        }
        var end = new Vector3(ActionInfo.mCoord_2);
        var steps = new MotionSteps(tTime);
        var person = Global.mAUTO_MOVE_DEST_SORT == ToPerson ? FindPerson() : null;
        var isBlocked = false;
        while (!IsBeside(person) && steps.MoveNext())                                              // a long frame would lead into him
            isBlocked = !StepOver(Towards(end with { Y = GetCoord1().Y }, steps.Current), end);
        var here = GetCoord1();
        var isAtEnd = here.X == end.X && here.Z == end.Z;

        if (Global.mAUTO_MOVE_DEST_SORT == ToPerson)
        {
            if (person is null)
            {
                if (Rest()) EndWay(NoWayThere);
                return;
            }
            if (IsBeside(person) || isAtEnd && IsOfCastle(person))
            {
                if (IsOfCastle(person)) ActionInfo.mFront = 0;           // to its hall, as everyone who takes a castle
                if (Rest()) Meet(person);
                return;
            }
        }
        else if (IsAtQuest)
        {
            if (Rest()) EndWay(Arrived);
            return;
        }

        if (isBlocked)
        {
            const float furtherSquared = 1;
            if (!Rest()) return;                                         // then he looks for another way from here
            if (Global.WayBlockedAt is { } former && Vector3.DistanceSquared(former, here) < furtherSquared) EndWay(NoWayThere);
            Global.WayBlockedAt = here;
            return;
        }

        var run = IsRiding ? 104 : AvatarInfo.mWeapon + 6;
        if (!isAtEnd)
        {
            if (IsRiding || IsFastRunAction(ActionInfo.mIndex) == InGameManager.Instance?.mFAST_RUN_STATE
                || !CHECK_FAST_RUN_CHK_TIME(steps.Rest)) return;
            if (Leg(end, run) is var leg && leg.mIndex != ActionInfo.mIndex) GoOnWith(leg, hasEffect: false);
        }
        else if (Global.mAUTO_MOVE_POINTS is not [var next, ..]) Rest();
        else if (GoOnWith(Leg(next, run), hasEffect: false)) Global.mAUTO_MOVE_POINTS.RemoveAt(0);
    }

    bool IsBeside(NPCActor? person) => person is not null && Vector3.DistanceSquared(person.GetCoord1(), GetCoord1()) <= ArmsLengthSquared;

    /// <summary>
    /// Steps on, with a longer stride where the character cannot: ways were searched in such strides, which lead over small ledges.
    /// </summary>
    /// <returns>Whether he got on.</returns>
    bool StepOver(Vector3 next, Vector3 end)
    {
        const float stride = 1 / 3f;
        if (TryStep(next)) return true;
        var way = (end - GetCoord1()) with { Y = 0 };
        return TryStep(GetCoord1() + way.Normalized() * Math.Min(way.Length(), stride));
    }

    /// <summary>A run to a point, fast if the player likes to.</summary>
    G_ACTION_INFO Leg(Vector3 end, int move)
    {
        var wish = Wish(move, SpeedOf(move)) with { mFront = GET_FRONT_ANGLE(ActionInfo.mFront, end), mCoord_2 = [end.X, end.Y, end.Z] };
        set_FastRun(ref wish);
        return wish;
    }

    /// <summary>Stands still, which lets the character think anew.</summary>
    bool Rest() => GoOnWith(Wish(FreeIdleIndex, 0), hasEffect: false);

    bool GoOnWith(in G_ACTION_INFO wish, bool hasEffect)
    {
        if (!Request(wish)) return false;
        ActionInfo.Assign(wish);
        CHANGE_ACTION(wish.mIndex, true, false, hasEffect, false, 0);
        return true;
    }

    static NPCActor? FindPerson() => Array.Find(InGameManager.Instance?.Npcs ?? [],
        static person => person is { mValidState: true } && person.NpcInfo.mIndex == Global.mAUTO_MOVE_DEST_NPC_INDEX);

    /// <summary>Whether a townsman is one of those who hand over a castle.</summary>
    static bool IsOfCastle(NPCActor person) => PersonNumber.IsAtSeat(person.NpcInfo.mIndex);

    bool IsAtQuest => Global.IsCurrQuestPurpose && UtilitySetting.CurrentAvatar.mQuestInfo[2] == 5
        && Vector3.DistanceSquared(Goal, GetCoord1()) < QuestPlaceSquared;

    void Meet(NPCActor person)
    {
        if (IsOfCastle(person) && Network.CHECK_NETWORK_LOCK_FOR_ITEM()) return;
        var isForQuest = Global.IsCurrQuestPurpose;
        EndWay();
        if (IsOfCastle(person)) Network.T_CASTLE_OCCUPY();
        else if (isForQuest) UIInGame.Instance?.LeftTopMenu?.QuestInfoSetActiveDetail(true);
    }

    /// <summary>Ends the automatic way: the player decides again.</summary>
    /// <param name="message">What he is told; 0 for nothing.</param>
    public void EndWay([TextId] int message = 0)
    {
        if (message != 0) Global.SHOW_MESSAGE_1(message);
        Global.GiveUpWay();
        mAUTO_HUNT_POST_COORD = GetCoord1();
    }
}
