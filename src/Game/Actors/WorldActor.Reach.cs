namespace Vantor.Game;

/// <summary>
/// Remembers which ways are blocked, as one stays so while neither end of it moves: else somebody who stands before a wall would test the ways to all
/// behind it in every frame. In automatic combat water is in the way, too.
/// </summary>
public abstract partial class WorldActor
{
    (Vector3 From, Vector3 To, bool IsDry)? blockedWay;

    internal void RememberOutOfReach(WorldActor from) => blockedWay = WayFrom(from);

    internal bool IsKnownOutOfReach(WorldActor from) => blockedWay is { } way && way == WayFrom(from);

    (Vector3, Vector3, bool) WayFrom(WorldActor from) => (from.GetCoord1(), GetCoord1(), InGameManager.Instance is { mAUTO_COMBAT_STATE: true });
}
