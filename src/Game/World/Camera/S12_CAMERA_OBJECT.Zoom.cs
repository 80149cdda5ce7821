/*
 * Changes only the wished distance; Follow, later in the same step, eases the camera there and
 * lets walls shorten it. Wheel or fingers give a direction, which the zoom keys can override.
 */
namespace Vantor.Game;

/// <summary>How the player brings the camera nearer.</summary>
public sealed partial class S12_CAMERA_OBJECT
{
    float _zoomInTimer, _zoomOutTimer;

    void Zoom()
    {
        if (!Controllable || !allowZoom && !allowZoomKeys) return;
        var direction = !allowZoom ? 0 : IsPhone ? mobilescrollDirection : Input.Axis("Mouse ScrollWheel");
        if (direction == 0 && !allowZoomKeys) return;
        if (disableZoomOverGui && !IsPhone && Pointer.IsOverInterface) return;

        var step = zoomSpeed;
        if (autoAdjustZoomSpeed)
            step = Geometry.Lerp(minZoomSpeed, maxZoomSpeed, (distance - minDistance) / (maxDistance - minDistance));
        if (allowZoomKeys) step *= ZoomByKeys(ref direction);
        if (direction == 0) return;
        // A positive direction means nearer unless invertZoom is set: from 5 with a step of 1 to
        // 4.
        distance = Math.Clamp(distance + (direction > 0 == invertZoom ? step : -step), minDistance, maxDistance);
    }

    /// <returns>The share of a step that keys make.</returns>
    float ZoomByKeys(ref float direction)
    {
        var (isIn, isOut) = (Input.IsKeyDown(keyZoomIn), Input.IsKeyDown(keyZoomOut));
        _zoomInTimer = isIn && !isOut ? _zoomInTimer + Clock.FrameTime : 0;
        _zoomOutTimer = isOut && !isIn ? _zoomOutTimer + Clock.FrameTime : 0;
        // A press counts at once, a held key again in each step after the delay; with both held
        // the timers stay at 0.
        if (Input.WasKeyPressed(keyZoomIn) || isIn && _zoomInTimer >= keyZoomDelay) direction = 1;
        if (Input.WasKeyPressed(keyZoomOut) || isOut && _zoomOutTimer >= keyZoomDelay) direction = -1;
        return isIn || isOut ? zoomKeySensitivity : 1;
    }
}
