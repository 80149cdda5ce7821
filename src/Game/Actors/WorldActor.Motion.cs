namespace Vantor.Game;

/// <summary>The motion that an actor plays, and the effects that go with it.</summary>
public abstract partial class WorldActor
{
    /// <summary>Squared metres from the player's own character beyond which nothing is seen or heard.</summary>
    protected const float EarshotSquared = 900;

    protected const float FramesPerSecond = 30;                          // of the motions

    static readonly string[] motionNames = [.. Enumerable.Range(0, 800).Select(static motion => $"A_{motion:D3}")];

    /// <summary>Seconds since the motion began, and until its end. A motion that is missing is over at once.</summary>
    protected float mTimeForMotion, mTotalMotionTimeLength;

    /// <summary>Whether the one message that belongs to the motion was sent.</summary>
    protected bool mHIT_STATE;

    protected bool IsMotionOver => mTimeForMotion >= mTotalMotionTimeLength;

    protected bool IsHalfOver => mTimeForMotion > 0.5f * mTotalMotionTimeLength;

    /// <summary>
    /// Whether a blow lands now that does so at that frame of the motion. On a slow machine a single step leads across all the time for it.
    /// </summary>
    /// <param name="longer">How many frames later it still lands.</param>
    protected bool IsAt(int frame, int longer = 1)
    {
        var late = mTimeForMotion * FramesPerSecond - frame;
        return late >= -1 && late <= MathF.Max(longer, Clock.FrameTime * FramesPerSecond - 1);
    }

    /// <summary>Begins a motion, which has no length yet, and no message has gone out for it.</summary>
    protected void StartClock()
    {
        mTimeForMotion = mTotalMotionTimeLength = 0;
        mHIT_STATE = false;
    }

    protected float DistanceToPlayerSquared =>
        InGameManager.Instance?.Players[0] is { } player ? Vector3.DistanceSquared(GetCoord1(), player.GetCoord1()) : float.PositiveInfinity;

    /// <summary>The clip of an action.</summary>
    public static string MotionToString(int MotionIndex) =>
        (uint)MotionIndex < (uint)motionNames.Length ? motionNames[MotionIndex] : $"A_{MotionIndex:D3}";

    /// <param name="tAllowDuplicate">False: the effect that runs already is enough.</param>
    protected void StartEffect(int tSortValue_1, int tSortValue_2, int tPriority = 0, bool tAllowDuplicate = true) =>
        InGameManager.Instance?.CREATE_EFFECT_OBJECT(tSortValue_1, tSortValue_2, ClientIndex, Sort, ObjectIndex, UniqueNumber,
            ActionInfo, tPriority, tAllowDuplicate);

    /// <summary>Shows blood, more of it when the blow took a fifth of all life.</summary>
    protected void Bleed(int tSortValue_1, int damage, int mostLife)
    {
        if (damage < 1 || DistanceToPlayerSquared >= EarshotSquared) return;
        StartEffect(tSortValue_1, 100L * damage < 21L * Math.Max(1, mostLife) ? 1 : 3);
    }
}
