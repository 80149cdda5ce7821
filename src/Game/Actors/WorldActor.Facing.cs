namespace Vantor.Game;

/// <summary>Whoever does something to somebody looks at him all the while.</summary>
public abstract partial class WorldActor
{
    /// <summary>Whom or what the object does something to.</summary>
    protected WorldActor? Target =>
        InGameManager.Instance?.Find(ActionInfo.mTargetObjectSort, ActionInfo.mTargetObjectServerIndex, ActionInfo.mTargetObjectUniqueNumber);

    protected void FaceTarget()
    {
        if (Target is { } target) ActionInfo.mFront = GET_FRONT_ANGLE(ActionInfo.mFront, target.GetCoord1());
    }

    /// <summary>The way to an object in degrees, 0 to 360; the given one when it is gone or stands in the same place.</summary>
    public float GET_FRONT_ANGLE(float tPostFront, int tObjectSort, int tObjectServerIndex, int tObjectUniqueNumber) =>
        InGameManager.Instance?.Find(tObjectSort, tObjectServerIndex, tObjectUniqueNumber) is { } target
            ? GET_FRONT_ANGLE(tPostFront, target.GetCoord1())
            : tPostFront;

    public float GET_FRONT_ANGLE(float tPostFront, Vector3 tDestCoord)
    {
        var way = tDestCoord - GetCoord1();
        return way is { X: 0, Z: 0 } ? tPostFront : Geometry.Yaw(way);
    }
}
