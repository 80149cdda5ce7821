namespace Vantor.PracticeServer;

/// <summary>Directions as messages give them: in degrees, from north over east.</summary>
static class Bearing
{
    public static float Of(Vector3 way) => (MathF.Atan2(way.X, way.Z) * 180 / MathF.PI + 360) % 360;

    /// <summary>One metre in a direction.</summary>
    public static Vector3 Way(float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new(sin, 0, cos);
    }

    public static Vector3 Any(Random chance) => Way(chance.NextSingle() * 360);
}
