namespace Vantor.Game;

/// <summary>
/// Where the character stands in a talk. Who runs up to somebody stands in his way from where the camera looks. So his body ends the run a step
/// beside his place, turned to the one who speaks, and comes back to it with the next run. Who comes from beyond him runs on to his side, or one
/// would see the speaker's back.
/// </summary>
public sealed partial class PlayerActor
{
    const float TalkBegins = 7;                                          // metres from which on he steps aside
    const float PaceAside = 2.6f;                                        // metres in a second

    /// <summary>Metres from the character's place to where his body is seen, and to where that is on its way.</summary>
    Vector3 beside, wishedBeside;

    /// <summary>Metres by which the body is still seen beside the character's place after a talk, when the view is his again.</summary>
    public Vector3 LeftBeside => beside != default && PlaceOfTalk is null ? beside : default;

    /// <summary>Metres by which the character must be out of the camera's way; an animal is broader.</summary>
    float FreeSight => IsRiding ? 1.5f : 0.9f;

    /// <summary>Metres by which the character stands beside the one who speaks.</summary>
    float FreeSide => IsRiding ? 1.8f : 1.3f;

    /// <summary>The place where somebody speaks to the character, or soon will.</summary>
    Vector3? PlaceOfTalk
    {
        get
        {
            if (!IsLocal) return null;
            if (UIInGame.Instance?.LeftTopMenu?.questInfo?.Speaker is { } speaker) return speaker.Position;
            var isOnWay = Global is { mAUTO_MOVE_STATE: true, IsCurrQuestPurpose: true, mAUTO_MOVE_DEST_SORT: ToPerson, mAUTO_MOVE_POINTS: [] };
            return isOnWay && FindPerson()?.GetCoord1() is { } place
                && Vector3.DistanceSquared(place, GetCoord1()) < TalkBegins * TalkBegins ? place : null;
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
        return talk is { } speaker ? Geometry.Aside(Geometry.Yaw(speaker - GetCoord1() - beside) - ActionInfo.mFront) : 0;
    }

    /// <summary>Puts the body where it is seen: on the animal, if there is one to see, which steps aside with it.</summary>
    void PlaceBody()
    {
        var aside = Quaternion.Inverse(Facing).Rotate(beside);
        var animal = mVehicleActor is { IsDestroyed: false, Object.IsActive: true } ? mVehicleActor : null;
        animal?.Object.LocalPosition = aside;
        mMODEL?.LocalPosition = aside + (animal?.OwnerCharOffset ?? default);
    }

    /// <summary>A free place to the side of the line between both, as the camera sees it; none if neither hides the other's face.</summary>
    Vector3 FindPlaceBeside(Vector3 talk)
    {
        if (InGameManager.Instance?.WorldCam is not { } camera) return default;
        var way = ((talk - GetCoord1()) with { Y = 0 }).Normalized() * MathF.Sqrt(ArmsLengthSquared);
        var (right, end) = (camera.Object.Rotation.Rotate(Vector3.UnitX), talk - way);
        var (apart, depth) = (Vector3.Dot(way, right), Vector3.Cross(way, right).Y);
        var side = apart > 0 ? -1 : 1;
        if (depth < -FreeSight) return FindFree(end, way + right * (side * FreeSide)) ?? FindFree(end, way - right * (side * FreeSide)) ?? default;
        if (MathF.Abs(apart) >= FreeSight) return default;
        return FindFree(end, right * (apart + side * FreeSight)) ?? FindFree(end, right * (apart - side * FreeSight)) ?? default;
    }

    /// <returns>The step, up or down to the ground there, if nothing is in its way.</returns>
    static Vector3? FindFree(Vector3 from, Vector3 step)
    {
        var ground = S04_UTILITY_OBJECT.Instance;
        ground.SET_MOVEMENT_VARIABLES(from, from + step);
        return ground.mIS_MOVABLE ? step with { Y = ground.mY_COORD - from.Y } : null;
    }
}
