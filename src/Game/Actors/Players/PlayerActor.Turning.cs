using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>A character faces its way at once; its body needs a moment for that, and leans into the turn when it runs.</summary>
public sealed partial class PlayerActor
{
    /// <summary>Shares of the way that the body turns in a second.</summary>
    const float TurningHaste = 14;

    const float Lean = 0.22f, MostLean = 14;                     // degrees, for each by which the body is behind
    const float Jump = 3;                                        // metres; nobody runs so far in a frame

    float bodyFront;                                             // in degrees, as the character's own
    Vector3 bodyPlace;

    /// <summary>The degrees to which the body is turned: he strikes at where his foe is seen, and waits for him there.</summary>
    protected override float SeenFront => ActionInfo.mFront + (IsLocal && IsStriking && Target is EnemyActor foe ? foe.Round : towardsFoe);

    bool IsStriking => IsBlow(ActionInfo.mIndex) || IsAttackSkill(ActionInfo.mIndex);

    /// <summary>Turns the body after the character was placed.</summary>
    public void TurnBody(float seconds)
    {
        var place = GetCoord1();
        var isRunning = place != bodyPlace;
        var towards = StandBeside(seconds, isRunning);
        var front = SeenFront + towards;
        var behind = Geometry.Aside(bodyFront - front) * MathF.Exp(-TurningHaste * seconds);
        if (IsRiding || MathF.Abs(behind) < 0.5f || Vector3.DistanceSquared(place, bodyPlace) > Jump * Jump) behind = 0;
        (bodyFront, bodyPlace) = (front + behind, place);
        if (!mMODEL.Exists()) return;
        mMODEL.LocalRotation = behind == 0 && towards == 0 ? Quaternion.Identity
            : Geometry.Rotation(0, towards + behind, isRunning ? Math.Clamp(behind * Lean, -MostLean, MostLean) : 0);
        if (IsRiding) mVehicleActor!.Object.LocalRotation = mMODEL.LocalRotation;
    }
}
