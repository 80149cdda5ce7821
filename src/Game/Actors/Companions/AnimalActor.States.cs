/*
 * Gives each state of the animal a routine, which moves it a step per frame or waits. ChangeState
 * stops the routine under way and starts the one that Live hands out; a routine that ends asks for
 * the next state through GotoState. Idle is the hub: it leads to Follow when the owner is far and
 * to Patrol when its time is up, and both come back to it. MoveToItem leads to Eat on arrival, and
 * Vanish ends the animal's stay. Watch may break in with a thing to fetch or a reason to hide.
 */
namespace Vantor.Game;

/// <summary>What a soul animal does all day.</summary>
public sealed partial class AnimalActor
{
    // Numbers of the animal's motions. Of the first two, chance takes one.
    const int LookAround = 2, Eating = 3, Trotting = 4, Running = 5, Appearing = 6, Disappearing = 7;

    const float Trot = 3;                                                // metres per second
    /// <summary>
    /// All three are squared, so 0.25 is half a metre, 0.5 about 0.71 m and 16 is 4 m.
    /// </summary>
    const float ARRIVE_DIST_SQ_TH = 0.25f, ItemReachSquared = 0.5f, SPEED_DOWN_DIST_SQ_TH = 16;
    const float LongestWay = 10;                                         // seconds

    /// <summary>
    /// The parameter is read when the state begins and stays with the routine as its argument, so a
    /// later request may overwrite _NextStateParam without disturbing it.
    /// </summary>
    protected override IEnumerator<Wait>? Live(EState state) => state switch
    {
        EState.Idle => Proc_Idle(),
        EState.MoveToItem => Proc_MoveToItem(_NextStateParam),
        EState.Eat => Proc_Eat(_NextStateParam),
        EState.Follow => Proc_Follow(),
        EState.Patrol => Proc_Patrol(),
        EState.Hide => Proc_Hide(_NextStateParam),
        EState.Summon => Proc_Summon(),
        EState.Vanish => Proc_Vanish(),
        _ => null,
    };

    IEnumerator<Wait> Proc_Idle()
    {
        var end = Clock.Time + PlayAnim(Chance.Whole(1, LookAround + 1)) + Chance.Whole(2, 5);
        while (true)
        {
            var distance = DistSqToTargetPos();
            if (distance > WARP_DIST_SQ_TH)
            {
                WarpToTarget();
                yield return Wait.Frame;
            }
            if (distance > FOLLOW_DIST_SQ_TH) GotoState(EState.Follow);
            else if (Clock.Time > end) GotoState(EState.Patrol);
            else
            {
                yield return Wait.Seconds(0.2f);
                continue;
            }
            yield break;
        }
    }

    /// <summary>The thing in a place of the pool, if this animal may have it.</summary>
    ItemActor? ThingAt(int slot) => IsOwn && InGameManager.Instance?.Items.ElementAtOrDefault(slot) is { mValidState: true } thing ? thing : null;

    /// <summary>
    /// The goal is where the thing lay at the start. At 3 m/s for 10 seconds the animal gets some
    /// 30 m at most; Eat looks into the slot anew.
    /// </summary>
    IEnumerator<Wait> Proc_MoveToItem(int slot)
    {
        if (ThingAt(slot) is { } thing)
        {
            var (goal, end) = (thing.GetCoord1(), Clock.Time + LongestWay);
            PlayAnim(Trotting);
            while (Clock.Time <= end)
            {
                if (StepTo(goal, Trot, ItemReachSquared))
                {
                    GotoState(EState.Eat, slot, immediately: false);
                    yield break;
                }
                yield return Wait.Frame;
            }
        }
        GotoState(EState.Idle);
    }

    /// <summary>Asks for the thing until the question has gone out.</summary>
    IEnumerator<Wait> Proc_Eat(int slot)
    {
        if (ThingAt(slot) is { } thing)
        {
            var (index, unique, isSent) = (thing.ObjectIndex, thing.UniqueNumber, false);
            var end = Clock.Time + PlayAnim(Eating);
            while (true)
            {
                // Once it is sent, the || keeps it from being sent again; until then it is tried
                // every 0.1 s. Trying comes before the look at the clock, so even a missing clip
                // of length 0 leaves one try.
                isSent = isSent || S02_NETWORK_OBJECT.Instance.T_ANIMAL_PICK_ITEM(ObjectSort.Item, index, unique);
                if (Clock.Time > end) break;
                yield return Wait.Seconds(0.1f);
            }
        }
        GotoState(EState.Idle);
    }

    /// <summary>Runs to a point near its owner, which changes now and then, and takes on his speed.</summary>
    IEnumerator<Wait> Proc_Follow()
    {
        const float gain = 10, loss = 5, steepest = 4;
        var (speed, offset, retarget) = (Trot, GetFollowTargetOffset(), NextRetarget());
        PlayAnim(Running);
        while (IsOwnerValid())
        {
            if (Clock.Time > retarget) (offset, retarget) = (GetFollowTargetOffset(), NextRetarget());
            var goal = GetTargetPos() + offset;
            var way = goal - Object.Position;
            var distance = (way with { Y = 0 }).LengthSquared();
            // StepTo ignores height and would count an animal far below its owner as arrived,
            // hence the second test.
            if (distance > WARP_DIST_SQ_TH || MathF.Abs(way.Y) > steepest)
            {
                WarpToTarget();
                break;
            }
            var owners = _OwnerPlayer!.ActionInfo.mSpeed;
            // Beside an owner at 6 m/s, a trot of 3 grows to 6 in 0.3 s; a slower owner caps it at
            // once. When he stands, the speed holds until the animal is within 4 m, then falls by
            // 5 m/s each second down to the trot.
            if (owners > 0) speed = MathF.Min(speed + gain * Clock.FrameTime, owners);
            else if (distance < SPEED_DOWN_DIST_SQ_TH) speed = MathF.Max(speed - loss * Clock.FrameTime, Trot);
            if (StepTo(goal, speed, ARRIVE_DIST_SQ_TH)) break;
            yield return Wait.Frame;
        }
        GotoState(EState.Idle);

        static double NextRetarget() => Clock.Time + Chance.Between(2, 5);
    }

    Vector3 GetFollowTargetOffset() => IsOwnerValid() ? AnyWay() * DistanceTo(_OwnerPlayer!) : Vector3.Zero;

    IEnumerator<Wait> Proc_Patrol()
    {
        if (IsOwnerValid() && ChooseWalk() is { } goal)
        {
            PlayAnim(Trotting);
            for (var end = Clock.Time + LongestWay; Clock.Time <= end && !StepTo(goal, Trot, ARRIVE_DIST_SQ_TH);) yield return Wait.Frame;
        }
        GotoState(EState.Idle);
    }

    /// <returns>The first of three points around its owner that is worth the way.</returns>
    Vector3? ChooseWalk()
    {
        const float shortestSquared = 4;
        var angle = Chance.Whole(0, 360);
        // The third try points opposite to the first. Those goals lie at least 4 m apart, so the
        // animal is hardly ever within 2 m of both, and null is rare.
        for (var tries = 0; tries < 3; tries++, angle += 90)
        {
            var goal = GetTargetPos() + Geometry.Way(angle) * Chance.Between(2, 2.5f);
            if (((goal - Object.Position) with { Y = 0 }).LengthSquared() > shortestSquared) return goal;
        }
        return null;
    }

    /// <summary>Hides the animal until its owner lands.</summary>
    IEnumerator<Wait> Proc_Hide(int reason)
    {
        // From here on ChangeState lets no state but Hide begin. Usually Watch sees the landing,
        // lifts the flag and has this routine stopped; the time limit serves when no landing is
        // seen. The flag must go before Idle can begin.
        SetHiddenState(reason);
        Object.Position = nowhere;
        for (var end = Clock.Time + LongestWay; Clock.Time <= end;) yield return Wait.Seconds(1);
        ClearHiddenState();
        WarpToTarget();
        GotoState(EState.Idle);
    }

    IEnumerator<Wait> Proc_Summon()
    {
        if (IsOwn && !_OwnerPlayer!.IsRidazEvButIsInvisible())
        {
            var length = PlayAnim(Appearing);
            yield return Wait.Frame;
            ShowMagic();
            yield return Wait.Seconds(length);
        }
        GotoState(EState.Idle);
    }

    IEnumerator<Wait> Proc_Vanish()
    {
        if (IsOwn)
        {
            ShowMagic();
            yield return Wait.Seconds(PlayAnim(Disappearing));
        }
        // No state is asked for here, as GotoState refuses everything after Vanish. Without an
        // owner to free it, the animal removes itself.
        if (_OwnerPlayer.Exists()) _OwnerPlayer.FreeAnimal();
        else Object.SafeDestroy();
    }

    void ShowMagic()
    {
        if (_OwnerPlayer is { } owner)
            InGameManager.Instance?.CREATE_EFFECT_OBJECT_FOR_ANIMAL(30, 0, owner.ClientIndex, owner.Sort, owner.ObjectIndex, owner.UniqueNumber, 1);
    }

    /// <summary>Goes as far over the ground as it does in one frame.</summary>
    /// <returns>Whether it is there.</returns>
    bool StepTo(Vector3 goal, float speed, float arriveSquared)
    {
        var way = (goal - Object.Position) with { Y = 0 };
        var step = speed * Clock.FrameTime;
        // A rest shorter than one step counts as arrival, or the animal would overshoot and turn
        // back: at 10 m/s and 0.1 s a step is 1 m, so 0.8 m is near enough. It also keeps a way of
        // length 0 from being normalized below.
        if (way.LengthSquared() <= arriveSquared || way.LengthSquared() < step * step) return true;
        Object.Position = OnGround(Object.Position + way.Normalized() * step);
        Object.Rotation = Geometry.Look(way);
        return false;
    }
}
