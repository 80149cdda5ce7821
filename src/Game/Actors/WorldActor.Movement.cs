namespace Vantor.Game;

/// <summary>The way of an actor between two messages: everybody goes on alone, over the ground and never through a wall.</summary>
public abstract partial class WorldActor
{
    /// <summary>The way the object faces, one metre long.</summary>
    protected Vector3 Forward => Geometry.Way(ActionInfo.mFront);

    protected Quaternion Facing => Geometry.Rotation(0, ActionInfo.mFront, 0);

    protected void MoveTo(Vector3 place) => place.CopyTo(ActionInfo.mCoord_1);

    /// <summary>The time of a frame in steps.</summary>
    protected virtual MotionSteps StepsOf(float tTime) => new(tTime);

    /// <summary>Runs on the way it faces, and along what it meets at a slant. What is straight ahead holds it up, but it goes on trying.</summary>
    protected void RunAhead(float tTime)
    {
        foreach (var seconds in StepsOf(tTime))
        {
            var length = ActionInfo.mSpeed * seconds;
            if (!TryStep(GetCoord1() + Forward * length)) PassAlong(length);
        }
    }

    /// <summary>Takes a step past what is in the way, as little aside as it can. It is the shorter, the less it leads ahead.</summary>
    void PassAlong(float length)
    {
        const float coarse = 10, most = 80, precision = 0.5f;            // degrees
        var (ground, place) = (S04_UTILITY_OBJECT.Instance, default(Vector3?));
        // The search goes outwards: a steep slope or the other wall of a gap may stop who turns far aside, though he passes nearer ahead
        for (var (nearer, aside) = (0f, coarse); aside <= most && place is null; (nearer, aside) = (aside, aside + coarse))
            foreach (var side in (ReadOnlySpan<int>)[1, -1])
            {
                if (!IsFree(side * aside)) continue;
                for (var blocked = nearer; aside - blocked > precision;)
                {
                    var middle = (blocked + aside) / 2;
                    if (IsFree(side * middle)) aside = middle;
                    else blocked = middle;
                }
                place = End(side * aside);
            }
        if (place is { } free) TryStep(free);

        Vector3 End(float degrees) =>
            GetCoord1() + Geometry.Way(ActionInfo.mFront + degrees) * (length * MathF.Cos(float.DegreesToRadians(degrees)));

        bool IsFree(float degrees)
        {
            TestStep(ground, GetCoord1(), End(degrees));
            return ground.mIS_MOVABLE;
        }
    }

    /// <summary>Slides towards its second point, slower and slower, until it stands or something stops it.</summary>
    protected void Slide(float tTime)
    {
        ref var action = ref ActionInfo;
        foreach (var seconds in StepsOf(tTime))
        {
            if (action.mSpeed <= 0) return;
            action.mSpeed -= action.mSkillIndex * seconds;               // here it says how much slower each second makes it
            var way = new Vector3(action.mCoord_2) - GetCoord1();
            if (action.mSpeed > 0 && TryStep(GetCoord1() + (way with { Y = 0 }).Normalized() * (action.mSpeed * seconds))) continue;
            (action.mSpeed, action.mSkillIndex) = (0, 0);
            return;
        }
    }

    /// <summary>Takes one step over the ground, if the way is free.</summary>
    protected virtual bool TryStep(Vector3 to)
    {
        var ground = S04_UTILITY_OBJECT.Instance;
        TestStep(ground, GetCoord1(), to);
        if (ground.mIS_MOVABLE) MoveTo(to with { Y = ground.mY_COORD });
        return ground.mIS_MOVABLE;
    }

    protected virtual void TestStep(S04_UTILITY_OBJECT ground, Vector3 from, Vector3 to) => ground.SET_MOVEMENT_VARIABLES(from, to);
}
