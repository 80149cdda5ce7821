namespace Vantor.Game;

/// <summary>
/// A way that is blocked stays so while neither end of it moves. Without that memory, somebody who stands before a wall
/// would test the ways to all behind it in every frame.
/// </summary>
public abstract partial class WorldActor
{
    (Vector3 From, Vector3 To)? blockedWay;

    internal void RememberOutOfReach(WorldActor from) => blockedWay = (from.GetCoord1(), GetCoord1());

    internal bool IsKnownOutOfReach(WorldActor from) => blockedWay is { } way && way == (from.GetCoord1(), GetCoord1());
}
