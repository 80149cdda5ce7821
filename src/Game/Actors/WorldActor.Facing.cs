namespace Vantor.Game;

/// <summary>Whoever does something to somebody looks at him all the while.</summary>
public abstract partial class WorldActor
{
    protected void FaceTarget()
    {
        ref var action = ref ActionInfo;
        action.mFront = GET_FRONT_ANGLE(action.mFront, action.mTargetObjectSort, action.mTargetObjectServerIndex, action.mTargetObjectUniqueNumber);
    }

    /// <summary>The way to an object in degrees, 0 to 360; the given one when it is gone or stands in the same place.</summary>
    public float GET_FRONT_ANGLE(float tPostFront, int tObjectSort, int tObjectServerIndex, int tObjectUniqueNumber) =>
        InGameManager.Instance?.Find(tObjectSort, tObjectServerIndex, tObjectUniqueNumber) is { } target
            ? GET_FRONT_ANGLE(tPostFront, target.GetCoord1())
            : tPostFront;

    public float GET_FRONT_ANGLE(float tPostFront, Vector3 tDestCoord)
    {
        var way = tDestCoord - GetCoord1();
        if (way is { X: 0, Z: 0 }) return tPostFront;
        var angle = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
        return angle < 0 ? angle + 360 : angle;
    }
}
