namespace Vantor.Game;

/// <summary>How high the ground lies. Water is ground. Where there is none, the height that was asked with is the answer.</summary>
public sealed partial class S04_UTILITY_OBJECT
{
    /// <summary>The ground below a point, or up to 2 m above it.</summary>
    public float GET_Y_COORD(float tX, float tY, float tZ) => FindBelow(tX, tY + 2, tZ, out var ground) ? ground.Point.Y : tY;

    /// <summary>Puts a place on the ground, if there is any.</summary>
    /// <param name="place">x, y and z.</param>
    public void Ground(float[] place) => place[1] = GET_Y_COORD(place[0], place[1], place[2]);

    /// <summary>
    /// The height at which a soul animal stands. It is found by ground up to 5 m above, and swims a little below the surface of water.
    /// </summary>
    public float GET_Y_COORD_FOR_ANIMAL(float tX, float tY, float tZ) => HeightForSwimmer(tX, tY + 5, tZ) ?? tY;

    static float? HeightForSwimmer(float x, float y, float z) =>
        FindBelow(x, y, z, out var ground) ? ground.Object.Layer == SceneLayer.Water ? ground.Point.Y - 0.35f : ground.Point.Y : null;

    /// <summary>The height of the ground below; where nothing lies there, that of the highest ground above.</summary>
    public float GET_Y_COORD_FOR_YJ(float tX, float tY, float tZ)
    {
        if (FindBelow(tX, tY + 2, tZ, out var ground)) return ground.Point.Y;
        if (!FindBelow(tX, tY + 99999, tZ, out ground)) return tY;
        return GET_Y_COORD(tX, ground.Point.Y, tZ);                  // from so far up, a height is a centimetre off
    }

    /// <summary>Whether somebody at this point is in water: below its surface, or at most 0.1 m above.</summary>
    /// <param name="height">How far above the point the search begins.</param>
    public bool IsCurrCheckOnWater(Vector3 tCURRENT_POSITION, float height) =>
        FindBelow(tCURRENT_POSITION.X, tCURRENT_POSITION.Y + height, tCURRENT_POSITION.Z, out var ground)
        && ground.Object.Layer == SceneLayer.Water && tCURRENT_POSITION.Y - ground.Point.Y <= 0.1f + Rounding;

    /// <summary>Whether somebody at this point stands where grass grows: not on stone, sand, snow or boards.</summary>
    public bool IsOnGrass(Vector3 place) =>
        FindBelow(place.X, place.Y + 0.5f, place.Z, out var ground) && ground.Object.Get<MeshRenderer>() is { Material.Shader: "Meadow" };

    /// <summary>Beginnings of the names of what is laid of boards.</summary>
    static readonly string[] boards = ["Deck", "Boardwalk", "Bridge", "Footbridge", "Jetty", "Stilt house"];

    /// <summary>Whether somebody at this point has wood under his feet.</summary>
    public bool IsOnBoards(Vector3 place)
    {
        if (!FindBelow(place.X, place.Y + 0.5f, place.Z, out var ground) || ground.Object.Parent is not { } floor) return false;
        foreach (var name in boards)
            if (floor.Name.StartsWith(name, StringComparison.Ordinal)) return true;
        return false;
    }
}
