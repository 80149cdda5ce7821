namespace Vantor.PracticeServer;

/// <summary>Directions as messages give them: in degrees, from north over east.</summary>
static class Bearing
{
    public static float Of(Vector3 way) => Geometry.Yaw(way);

    /// <summary>One metre in a direction.</summary>
    public static Vector3 Way(float degrees) => Geometry.Way(degrees);

    public static Vector3 Any(Random chance) => Way(chance.NextSingle() * 360);
}
