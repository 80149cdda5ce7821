namespace Vantor.Game;

/// <summary>Where a portal is, and whom it takes along.</summary>
public partial struct PORTAL_DATA
{
    /// <summary>Metres within which somebody is carried away.</summary>
    public const float Reach = 7.5f;

    /// <summary>How portals look on the map, and so whom they are for.</summary>
    public const int OwnDoor = 1, ForeignDoor = 2, DungeonDoor = 3, ForestDoor = 4;

    public readonly Vector3 Place => new(mPos_X, mPos_Y, mPos_Z);

    /// <summary>Whether somebody who stands at a place is carried away, or as good as.</summary>
    public readonly bool IsNear(Vector3 place) => Vector3.DistanceSquared(Place, place) < (Reach + 1) * (Reach + 1);

    /// <summary>Whether somebody who only wants to pass by is carried away. Who starts there or wants to go there knows.</summary>
    public readonly bool IsOnWay(Vector3 from, Vector3 to)
    {
        if (IsNear(from) || IsNear(to)) return false;
        var (portal, way) = (Place, to - from);
        return IsNear(from + way * Math.Clamp(Vector3.Dot(portal - from, way) / way.LengthSquared(), 0, 1));
    }
}
