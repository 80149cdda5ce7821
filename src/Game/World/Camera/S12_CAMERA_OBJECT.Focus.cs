namespace Vantor.Game;

/// <summary>How the point that the camera looks at follows the target, or moves freely.</summary>
public sealed partial class S12_CAMERA_OBJECT
{
    const float PressReach = 1000;
    const int HighPoints = 12;

    Vector3 wantedFocus, offset, shakeOffset;
    DoublePress movementPress, targetPress;
    float shakeLeft, shakeLoss;

    void MoveFocus()
    {
        if (!FocalPoint.Exists()) return;
        var isFree = allowEdgeMovement || allowEdgeKeys || allowMouseDrag;
        if (Controllable && (isFree || allowMovementDoubleClick)) MoveFreely(FocalPoint);
        if (!target.Exists()) return;

        if (Input.IsKeyDown(keyFollowTarget)) lockToTarget = true;
        else if (holdToLock) lockToTarget = false;
        if (setTargetDoubleClick && targetPress.IsComplete(targetDoubleClickDelay) && Pick(targetDoubleClickLayers, out var picked))
            (target, lockToTarget) = (picked.Object, lockOnNewTarget);
        if (isFree && !lockToTarget) return;

        var aim = Aim(target);
        FocalPoint.LocalPosition = (softTracking && softTrackingRadius > 0 ? Track(FocalPoint.LocalPosition, aim) : aim) + shakeOffset;
        wantedFocus = FocalPoint.LocalPosition;
    }

    void MoveFreely(SceneObject focus)
    {
        if (allowMovementDoubleClick && movementPress.IsComplete(movementDoubleClickDelay) && Pick(movementDoubleClickLayers, out var pressed))
            wantedFocus = pressed.Point;
        if (movementCollisionLayers != 0)
        {
            var height = GroundHeight() + movementHitBuffer;
            wantedFocus.Y = movementCollisionSmoothing
                ? Geometry.Lerp(wantedFocus.Y, height, Clock.FrameTime * movementCollisionSmoothingSpeed) : height;
        }
        if (limitBounds)
        {
            var middle = boundsOriginOnTarget && target.Exists() ? target.Position + boundOrigin : boundOrigin;
            wantedFocus = Vector3.Clamp(wantedFocus, middle - boundSize / 2, middle + boundSize / 2);
        }
        focus.LocalPosition = movementSmoothing
            ? Geometry.Lerp(focus.LocalPosition, wantedFocus, Clock.FrameTime * movementSmoothSpeed) : wantedFocus;
    }

    float GroundHeight()
    {
        var height = GroundBelow(wantedFocus) ?? 0;
        if (!highpointDetection) return height;
        for (var i = 0; i < HighPoints; i++)
            if (GroundBelow(Vector3.Lerp(wantedFocus, Object.Position, (float)i / HighPoints)) is { } found)
                height = Math.Max(height, found);
        return height;
    }

    float? GroundBelow(Vector3 point)
    {
        var start = point + Vector3.UnitY * movementHitDistance;
        return Physics.CastRay(new(start, -Vector3.UnitY), out var hit, movementHitDistance * 2, movementCollisionLayers) ? hit.Point.Y : null;
    }

    bool Pick(int layers, out RayHit hit)
    {
        hit = default;
        return view.Exists() && Physics.CastRay(view.ScreenRay(Input.MousePosition), out hit, PressReach, layers);
    }

    Vector3 Aim(SceneObject target)
    {
        var wanted = relativeOffset ? target.Rotation.Rotate(targetOffset) : targetOffset;
        offset = smoothOffset ? Geometry.Lerp(offset, wanted, smoothOffsetSpeed * Clock.FrameTime) : wanted;
        if (!focusOnAllTargets) return target.Position + offset;

        var sum = target.Position;
        foreach (var other in secondaryTargets)
            if (other.Exists()) sum += other.Position;
        return sum / (secondaryTargets.Count + 1) + offset;
    }

    /// <summary>The further the target is outside the radius, the quicker the focal point follows.</summary>
    Vector3 Track(Vector3 focus, Vector3 aim)
    {
        var away = Vector3.Distance(focus, aim);
        if (away <= softTrackingRadius) return focus;
        var way = softTrackingSpeed * Clock.FrameTime * away / softTrackingRadius;
        return Geometry.Lerp(focus, aim, way / away);
    }

    /// <param name="intensity">Metres at the beginning; 0 takes the camera's own, and so for the decay.</param>
    public void CameraShake(float intensity, float decay)
    {
        shakeLeft = intensity == 0 ? shakeIntensity : intensity;
        shakeLoss = decay == 0 ? shakeDecay : decay;
    }

    protected override void LateStep()
    {
        if (shakeLeft > 0)
        {
            shakeOffset = Chance.InSphere(shakeLeft);
            shakeLeft -= shakeLoss * shakeIntensity;
        }
        else shakeOffset = Vector3.Zero;
    }

    /// <summary>Two presses of the left mouse button, the second soon after the first.</summary>
    struct DoublePress
    {
        bool hasBegun;
        float time;

        public bool IsComplete(float delay)
        {
            if (hasBegun && (time += Clock.FrameTime) > delay) hasBegun = false;
            if (!Input.WasMousePressed(0)) return false;
            (hasBegun, time) = (!hasBegun, 0);
            return !hasBegun;
        }
    }
}
