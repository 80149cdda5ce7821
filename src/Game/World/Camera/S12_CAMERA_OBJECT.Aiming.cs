namespace Vantor.Game;

/// <summary>What the game asks of the camera.</summary>
public sealed partial class S12_CAMERA_OBJECT
{
    const float PortraitDistance = 2.5f;

    /// <summary>Whether the camera is in its fixed mode: the player turns it only sideways and does not zoom.</summary>
    public bool IsFixedRotateY { get; private set; }

    /// <summary>Yaw and pitch of the camera. Setting them turns it at once.</summary>
    public Vector2 CurrentRotation
    {
        get => _angle;
        set
        {
            _angle = value;
            _oldRotation = WantedRotation;
        }
    }

    /// <summary>Metres from the camera to its target. Setting it moves the camera at once.</summary>
    public float CurrentDistance
    {
        get => distance;
        set
        {
            distance = value;
            _oldDistance = WantedDistance;
        }
    }

    public void SetTarget(SceneObject? newTarget, float tCAMERA_DISTANCE, float tCAMERA_ANGLE_X, float tCAMERA_ANGLE_Y)
    {
        target = newTarget;
        Begin();
        mounted = IsTargetRiding ? 1 : 0;
        CurrentDistance = Math.Clamp(tCAMERA_DISTANCE, minDistance, maxDistance);
        _angle = new(tCAMERA_ANGLE_X, tCAMERA_ANGLE_Y);
    }

    /// <summary>Looks at a character from near, also nearer than the player could.</summary>
    public void SetTarget(SceneObject? newTarget)
    {
        target = newTarget;
        Begin();
        distance = PortraitDistance;
    }

    public void Reset() => _angle = new(180, 0);

    public void SetFixCameraMode()
    {
        allowZoom = !allowZoom;
        IsFixedRotateY = !IsFixedRotateY;
    }

    /// <summary>Gives the player the turning back. Neither argument matters.</summary>
    public void FixedCamera(bool isallowRotation, bool isrotationTouch) =>
        allowRotation = rotationTouch = returnToOrigin = true;

    public void AddSecondaryTarget(SceneObject? t)
    {
        if (t.Exists()) secondaryTargets.Add(t);
    }

    public void RemoveSecondaryTarget(SceneObject t) => secondaryTargets.Remove(t);

    /// <summary>Brings each angle from -180 to 180, if it is not further than one turn away.</summary>
    public static Vector2 ClampAngle(Vector2 angles) => new(ClampAngle(angles.X), ClampAngle(angles.Y));

    public static Vector3 ClampAngle(Vector3 angles) =>
        new(ClampAngle(angles.X), ClampAngle(angles.Y), ClampAngle(angles.Z));

    static float ClampAngle(float angle) => angle < -180 ? angle + 360 : angle > 180 ? angle - 360 : angle;

    /// <summary>The direction between two points of a plane, from 0 to 360 degrees.</summary>
    public static float GetAngle(Vector2 from, Vector2 to) =>
        MathF.Atan2(from.Y - to.Y, from.X - to.X) * 180 / MathF.PI + 180;
}
