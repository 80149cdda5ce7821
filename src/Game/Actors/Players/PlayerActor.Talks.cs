namespace Vantor.Game;

/// <summary>
/// Who runs up to somebody for a talk stands in his way from where the camera looks. So his body ends the run a step beside his
/// place, turned to the one who speaks, and comes back to it with the next run.
/// </summary>
public sealed partial class PlayerActor
{
    const float TalkBegins = 4;                                          // metres from which on he steps aside
    const float PaceAside = 2.4f;                                        // metres in a second

    /// <summary>From his place to where the body is seen, and to where it is on its way.</summary>
    Vector3 beside, wishedBeside;

    /// <summary>Metres by which he must be out of the way; an animal is broader.</summary>
    float FreeSight => IsRiding ? 1.5f : 0.9f;

    /// <summary>Where somebody speaks to him, or soon will.</summary>
    Vector3? PlaceOfTalk
    {
        get
        {
            if (!IsLocal) return null;
            if (UIInGame.Instance?.LeftTopMenu?.questInfo?.Speaker is { } speaker) return speaker.Position;
            var isOnWay = Global.mAUTO_MOVE_STATE && Global is { IsCurrQuestPurpose: true, mAUTO_MOVE_DEST_SORT: ToPerson };
            return isOnWay && FindPerson()?.GetCoord1() is { } place && Vector3.DistanceSquared(place, GetCoord1()) < TalkBegins * TalkBegins ? place : null;
        }
    }

    /// <returns>The degrees that he turns from his front to who speaks.</returns>
    float StandBeside(float seconds, bool isRunning)
    {
        var talk = PlaceOfTalk;
        if (talk is null && isRunning) wishedBeside = default;
        else if (talk is { } place && wishedBeside == default) wishedBeside = FindPlaceBeside(place);
        if (beside == default && wishedBeside == default) return 0;

        var rest = wishedBeside - beside;
        beside = rest.Length() <= PaceAside * seconds ? wishedBeside : beside + rest.Normalized() * (PaceAside * seconds);
        PlaceBody();
        return talk is { } speaker ? MathF.IEEERemainder(Geometry.Yaw(speaker - GetCoord1() - beside) - ActionInfo.mFront, 360) : 0;
    }

    /// <summary>Puts the body where it is seen: on the animal, if there is one to see, which steps aside with it.</summary>
    void PlaceBody()
    {
        var aside = Quaternion.Inverse(Facing).Rotate(beside);
        var animal = mVehicleActor is { IsDestroyed: false, Object.IsActive: true } ? mVehicleActor : null;
        animal?.Object.LocalPosition = aside;
        mMODEL?.LocalPosition = aside + (animal?.OwnerCharOffset ?? default);
    }

    /// <summary>A free place to the side of the line between both, as the camera sees it; none if he hides nobody.</summary>
    Vector3 FindPlaceBeside(Vector3 talk)
    {
        if (InGameManager.Instance?.WorldCam is not { } camera) return default;
        var way = ((talk - GetCoord1()) with { Y = 0 }).Normalized() * MathF.Sqrt(ArmsLengthSquared);
        var (right, end) = (camera.Object.Rotation.Rotate(Vector3.UnitX), talk - way);
        var apart = Vector3.Dot(way, right);
        if (MathF.Abs(apart) >= FreeSight) return default;

        var ground = S04_UTILITY_OBJECT.Instance;
        foreach (var side in apart > 0 ? [apart - FreeSight, apart + FreeSight] : (ReadOnlySpan<float>)[apart + FreeSight, apart - FreeSight])
        {
            ground.SET_MOVEMENT_VARIABLES(end, end + right * side);
            if (ground.mIS_MOVABLE) return right * side + Vector3.UnitY * (ground.mY_COORD - end.Y);
        }
        return default;
    }
}
