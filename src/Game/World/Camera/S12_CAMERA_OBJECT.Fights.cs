namespace Vantor.Game;

/// <summary>In a fight the view takes in both: nobody stands at its edge, and neither hides the other.</summary>
public sealed partial class S12_CAMERA_OBJECT
{
    /// <summary>Whom the target fights with.</summary>
    public SceneObject? Opponent;

    const float Pace = 2.6f;                                             // how much of the way the view goes in a second
    const float LeastAngle = 42, WidestAngle = 84;                       // degrees between the view and the way to the opponent
    const float LeastForGiant = 24, WidestForGiant = 46;                 // he is seen over whoever stands before him, and never stands before the view
    const float Man = 2.2f, TallestSeen = 8;                             // metres
    const float FastestTurn = 48, Gentleness = 3.5f;                     // degrees per second; how soon a turn gets as fast as it wants to be
    const float SecondsLeftAlone = 1.5f, Widening = -0.18f, WideningByDistance = 0.13f, Near = 2, WideningByMetre = 0.31f, RisingByMetre = 0.27f;

    Vector3 towardsOpponent;
    float lastYaw, turning, sinceTurned, sinceFight, widening;

    void LookAtFight(SceneObject target)
    {
        const float secondsUntilNext = 1.5f;                            // between two opponents the view stays as it is
        const float farthest = 2, lower = 1.1f;                         // metres: buttons cover what lies at the lower edge
        sinceFight = Opponent.Exists() ? 0 : sinceFight + Clock.FrameTime;
        if (sinceFight > 0 && sinceFight < secondsUntilNext && widening != 0)
        {
            TurnToFight(default, LeastAngle, WidestAngle);
            return;
        }
        var way = Opponent.Exists() ? (Opponent.Position - target.Position) with { Y = 0 } : default;
        var middle = way.Length() > 2 * farthest ? way.Normalized() * farthest : way / 2;
        var beyond = way == default ? 0 : Math.Clamp((Opponent!.Get<WorldActor>()?.ObjectHeight ?? 0) - Man, 0, TallestSeen);
        if (way != default) middle.Y += RisingByMetre * beyond - lower;
        var share = Math.Min(Clock.FrameTime * Pace, 1);
        towardsOpponent = Vector3.Lerp(towardsOpponent, middle, share);
        widening += ((way == default ? 0 : Widening + WideningByMetre * beyond + WideningByDistance * Math.Clamp(way.Length() - Near, 0, 3)) - widening) * share;
        if (beyond > 0) TurnToFight(way, LeastForGiant, WidestForGiant);
        else TurnToFight(way, LeastAngle, WidestAngle);
    }

    /// <summary>Whoever has fixed the view or turns it himself is left alone, and so is whoever steers: his way would bend with the view.</summary>
    void TurnToFight(Vector3 way, float leastAngle, float widestAngle)
    {
        var isLeftAlone = IsFixedRotateY || lastYaw != _angle.X || MoveController.Instance is { mMOVE_TOUCH_STATE: true };
        sinceTurned = isLeftAlone ? 0 : sinceTurned + Clock.FrameTime;
        var wanted = 0f;
        if (way != default && sinceTurned > SecondsLeftAlone)
        {
            var ahead = appliedRotation.Rotate(Vector3.UnitZ);
            var aside = MathF.Atan2(ahead.Z * way.X - ahead.X * way.Z, ahead.X * way.X + ahead.Z * way.Z) * 180 / MathF.PI;
            var beyond = MathF.Sign(aside) * (MathF.Abs(aside) - Math.Clamp(MathF.Abs(aside), leastAngle, widestAngle));
            wanted = Math.Clamp(beyond * Pace, -FastestTurn, FastestTurn);
        }
        if (isLeftAlone) turning = 0;
        turning += (wanted - turning) * Math.Min(1, Gentleness * Clock.FrameTime);
        if (MathF.Abs(turning) > 0.5f) _angle.X = ClampAngle(_angle.X + turning * Clock.FrameTime);
        lastYaw = _angle.X;
    }
}
