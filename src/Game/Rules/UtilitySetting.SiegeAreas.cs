namespace Vantor.Game;

/// <summary>Where engines of war may stand. The castle's ground is marked by the same numbers.</summary>
public static partial class UtilitySetting
{
    public static readonly float[] siegeCatapultPos = [-118, -205, 118, -124]; // where a catapult may stand: x from, z from, x to, z to
    public static readonly float[] siegeRamPos0 = [-30, -150, 30, -130]; // where rams may stand
    public static readonly float[] siegeRamPos1 = [-79, 11, -61, 27];
    public static readonly float[] siegeRamPos2 = [61, 11, 79, 27];
}
