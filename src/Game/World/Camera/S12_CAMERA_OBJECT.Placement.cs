namespace Vantor.Game;

/// <summary>Where the camera stands in the end: eased, beside obstacles and before walls.</summary>
public sealed partial class S12_CAMERA_OBJECT
{
    const float PhoneSmoothing = 5.3f, LeastSmoothing = 3;

    Quaternion _oldRotation = Quaternion.Identity;
    float _oldDistance;
    bool _avoidingObject, _avoidingLeft;

    Quaternion WantedRotation
    {
        get
        {
            var rotation = Geometry.Rotation(_angle.Y + steeper, _angle.X, 0);
            return useTargetAxis && target.Exists() ? target.Rotation * rotation : rotation;
        }
    }

    float WantedDistance => OwnDistance + farther;

    float OwnDistance => distance * Setback;

    float Setback => 1 + setback + RidersShare * mounted;

    /// <summary>Metres by which the point that the camera looks at lies before its target, as in a fight with a giant.</summary>
    float Ahead => share == 0 || !target.Exists() || !FocalPoint.Exists() ? 0 : Vector3.Distance(FocalPoint.Position, target.Position + _currentOffset);

    /// <summary>Metres between the camera and that point when it is as near to the target as the player could bring it.</summary>
    float Nearest => Ahead + minDistance * Setback;

    void Follow()
    {
        if (!target.Exists() || !FocalPoint.Exists()) return;
        Avoid(FocalPoint.LocalPosition);
        if (autoSmoothing) rotationSmoothing = Smoothing;
        var isReturning = !_userInControl && _returnTimer >= returnDelay && (returnToOrigin || stayBehindTarget);
        _oldRotation = Geometry.Slerp(_oldRotation, WantedRotation,
            Clock.FrameTime * (isReturning ? returnSmoothing : rotationSmoothing));

        var wanted = Math.Min(WantedDistance, VisibleLength(FocalPoint.LocalPosition));
        _oldDistance = Geometry.Lerp(_oldDistance, wanted, Clock.FrameTime * zoomSmoothing);
        if (MathF.Abs(_oldDistance - wanted) < 0.001f) _oldDistance = wanted;
        var free = FreeLength(FocalPoint.LocalPosition);
        if (_oldDistance > free) _oldDistance = clampCollision ? Math.Max(Math.Min(free, maxDistance), Nearest) : free;
        Place();
    }

    void Place()
    {
        if (!FocalPoint.Exists()) return;
        Object.Position = FocalPoint.LocalPosition - _oldRotation.Rotate(Vector3.UnitZ) * _oldDistance;
        Object.Rotation = _oldRotation;
        var away = share == 0 || !target.Exists() ? _oldDistance : Vector3.Distance(Object.Position, target.Position + _currentOffset);
        _camera?.Clearance = Math.Min(away, _oldDistance) * 0.7f;        // he himself reaches back with arms and weapons
        _camera?.Subject = target;
        _camera?.Company = Speaker;
        _camera?.Foe = Giant?.Body;
    }

    float Smoothing => IsPhone ? PhoneSmoothing
        : Larger(rotationSensitivity) + LeastSmoothing + (useJoystick ? Larger(joystickSensitivity) + LeastSmoothing : 0);

    static float Larger(Vector2 pair) => Math.Max(pair.X, pair.Y);

    /// <summary>Turns around what stands in the way, to the side where the view is free sooner.</summary>
    void Avoid(Vector3 focus)
    {
        if (_userInControl || !Physics.CastLine(focus, Object.Position, out _, avoidanceLayers))
        {
            _avoidingObject = _avoidingLeft = false;
            return;
        }
        if (_avoidingObject)
        {
            _angle.X += _avoidingLeft ? -avoidanceSpeed : avoidanceSpeed;
            return;
        }
        _avoidingObject = true;
        var isBlockedWest = Physics.CastLine(focus, Object.Position - Vector3.UnitX, out var west, avoidanceLayers);
        var isBlockedEast = Physics.CastLine(focus, Object.Position + Vector3.UnitX, out var east, avoidanceLayers);
        _avoidingLeft = !isBlockedEast || isBlockedWest
            && Vector3.Distance(east.Point, Object.Position) < Vector3.Distance(west.Point, Object.Position);
    }

    /// <summary>Metres behind the focal point at which the camera can stand before a wall.</summary>
    float FreeLength(Vector3 focus)
    {
        var reach = WantedDistance + collisionBuffer;
        var backwards = new Ray(focus, -_oldRotation.Rotate(Vector3.UnitZ));
        var isBlocked = Physics.CastRay(backwards, out var wall, reach, collisionLayers);
        if (collisionClipping && _camera.Exists()) _camera.Near = NearPlane(isBlocked, backwards.At(reach));
        return isBlocked ? wall.Distance - collisionBuffer : float.PositiveInfinity;
    }

    float NearPlane(bool isBlocked, Vector3 end)
    {
        if (isBlocked) return collisionNearClipping;
        if (!collisionClippingDetection) return collisionNoClipping;
        return Physics.CastRay(new(end, -Vector3.UnitY), out var ground, collisionNoClipping, collisionLayers)
            ? Math.Max(ground.Distance, collisionNearClipping) : collisionNoClipping;
    }
}
