/*
 * Moves FocalPoint, first by the player's free movement and then, unless that is allowed and no
 * lock holds, onto the target. Free movement works towards _wantedFocalPosition; following
 * overwrites that goal, so the focus does not run back to an old one when the lock ends.
 * CameraShake only stores strength and decay, LateStep makes an offset of them, and MoveFocus adds
 * it while it follows.
 */
namespace Vantor.Game;

/// <summary>How the point that the camera looks at follows the target, or moves freely.</summary>
public sealed partial class S12_CAMERA_OBJECT
{
    const float PressReach = 1000;
    const int HighPoints = 12;

    Vector3 _wantedFocalPosition, _currentOffset, _shakeOffset;
    DoublePress movementPress, targetPress;
    float _shakeIntensity, _shakeDecay;

    void MoveFocus()
    {
        if (!FocalPoint.Exists()) return;
        var isFree = allowEdgeMovement || allowEdgeKeys || allowMouseDrag;
        if (Controllable && (isFree || allowMovementDoubleClick)) MoveFreely(FocalPoint);
        if (!target.Exists()) return;

        // With holdToLock the lock lasts only while the key is down; without it, one press leaves
        // the lock on.
        if (Input.IsKeyDown(keyFollowTarget)) lockToTarget = true;
        else if (holdToLock) lockToTarget = false;
        if (setTargetDoubleClick && targetPress.IsComplete(targetDoubleClickDelay) && Pick(targetDoubleClickLayers, out var picked))
            (target, lockToTarget) = (picked.Object, lockOnNewTarget);
        if (isFree && !lockToTarget) return;

        var aim = Aim(target);
        FocalPoint.LocalPosition = (softTracking && softTrackingRadius > 0 ? Track(FocalPoint.LocalPosition, aim) : aim) + _shakeOffset;
        _wantedFocalPosition = FocalPoint.LocalPosition;
    }

    void MoveFreely(SceneObject focus)
    {
        if (allowMovementDoubleClick && movementPress.IsComplete(movementDoubleClickDelay) && Pick(movementDoubleClickLayers, out var pressed))
            _wantedFocalPosition = pressed.Point;
        if (movementCollisionLayers != 0)
        {
            var height = GroundHeight() + movementHitBuffer;
            _wantedFocalPosition.Y = movementCollisionSmoothing
                ? Geometry.Lerp(_wantedFocalPosition.Y, height, Clock.FrameTime * movementCollisionSmoothingSpeed) : height;
        }
        if (limitBounds)
        {
            // The bounds come after the ground height and so overrule it. boundSize is the full
            // extent: 10 allows 5 to either side of the middle.
            var middle = boundsOriginOnTarget && target.Exists() ? target.Position + boundOrigin : boundOrigin;
            _wantedFocalPosition = Vector3.Clamp(_wantedFocalPosition, middle - boundSize / 2, middle + boundSize / 2);
        }
        focus.LocalPosition = movementSmoothing
            ? Geometry.Lerp(focus.LocalPosition, _wantedFocalPosition, Clock.FrameTime * movementSmoothSpeed) : _wantedFocalPosition;
    }

    float GroundHeight()
    {
        var height = GroundBelow(_wantedFocalPosition) ?? 0;
        if (!highpointDetection) return height;
        // Samples the line towards the camera from 0/12 to 11/12 of the way, so that a hill
        // between the two lifts the focus as well.
        for (var i = 0; i < HighPoints; i++)
            if (GroundBelow(Vector3.Lerp(_wantedFocalPosition, Object.Position, (float)i / HighPoints)) is { } found)
                height = Math.Max(height, found);
        return height;
    }

    float? GroundBelow(Vector3 point)
    {
        // Starts above the point and casts twice the distance, so ground is found as far above the
        // point as below it. A distance of 5 covers 5 up and 5 down.
        var start = point + Vector3.UnitY * movementHitDistance;
        return Physics.CastRay(new(start, -Vector3.UnitY), out var hit, movementHitDistance * 2, movementCollisionLayers) ? hit.Point.Y : null;
    }

    bool Pick(int layers, out RayHit hit)
    {
        hit = default;
        return _camera.Exists() && Physics.CastRay(_camera.ScreenRay(Input.MousePosition), out hit, PressReach, layers);
    }

    Vector3 Aim(SceneObject target)
    {
        var wanted = relativeOffset ? target.Rotation.Rotate(targetOffset) : targetOffset;
        _currentOffset = smoothOffset ? Geometry.Lerp(_currentOffset, wanted, smoothOffsetSpeed * Clock.FrameTime) : wanted;
        // With several targets the focus is their mean position, and aside is left out.
        if (!focusOnAllTargets) return target.Position + aside + _currentOffset;

        var sum = target.Position;
        foreach (var other in secondaryTargets)
            if (other.Exists()) sum += other.Position;
        return sum / (secondaryTargets.Count + 1) + _currentOffset;
    }

    /// <summary>The focal point after it followed the target: the further that is outside the radius, the quicker.</summary>
    Vector3 Track(Vector3 focus, Vector3 aim)
    {
        var away = Vector3.Distance(focus, aim);
        if (away <= softTrackingRadius) return focus;
        // The distance cancels out in way / away, so each frame covers the same share of the way.
        // Speed 5, radius 2 and a frame of 0.02 s give 0.05: from 4 m off the focus moves 0.2 m.
        var way = softTrackingSpeed * Clock.FrameTime * away / softTrackingRadius;
        return Geometry.Lerp(focus, aim, way / away);
    }

    /// <param name="intensity">Metres at the beginning; 0 takes the camera's own, and so for the decay.</param>
    public void CameraShake(float intensity, float decay)
    {
        _shakeIntensity = intensity == 0 ? shakeIntensity : intensity;
        _shakeDecay = decay == 0 ? shakeDecay : decay;
    }

    protected override void LateStep()
    {
        if (_shakeIntensity > 0)
        {
            _shakeOffset = Chance.InSphere(_shakeIntensity);
            // The loss is taken per step, not per second, and scales with the camera's own
            // shakeIntensity, also when CameraShake was given another strength.
            _shakeIntensity -= _shakeDecay * shakeIntensity;
        }
        else _shakeOffset = Vector3.Zero;
    }

    /// <summary>Two presses of the left mouse button, the second soon after the first.</summary>
    struct DoublePress
    {
        bool hasBegun;
        float time;

        public bool IsComplete(float delay)
        {
            // Time counts only while this is called, so it must be asked every frame. With a delay
            // of 0.3 s, a second press after 0.2 s completes the pair; one after 0.5 s begins a
            // new pair.
            if (hasBegun && (time += Clock.FrameTime) > delay) hasBegun = false;
            if (!Input.WasMousePressed(0)) return false;
            (hasBegun, time) = (!hasBegun, 0);
            return !hasBegun;
        }
    }
}
