namespace Vantor.Game;

/// <summary>
/// The view of a rider. He sits high, and his animal reaches back towards the eye: the view takes in its feet from a little farther off and aims
/// lower.
/// </summary>
public sealed partial class S12_CAMERA_OBJECT
{
    public bool IsTargetRiding;

    const float Mounting = 0.9f;                                         // seconds
    const float RidersShare = 0.24f, RidersLowering = 3;                 // of the distance; degrees

    /// <summary>How far the target is in the saddle, from 0 to 1 on the way up and back on the way down.</summary>
    float mounted;

    void FollowRider() => mounted = Math.Clamp(mounted + (IsTargetRiding ? 1 : -1) * Clock.FrameTime / Mounting, 0, 1);
}
