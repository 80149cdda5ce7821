namespace Vantor.ContentArt.Places;

/// <summary>The spots to which the story sends hunters, by the number of the place. Nothing may stand there, or they would never arrive.</summary>
static class Hunts
{
    /// <summary>Metres around a spot that stay free.</summary>
    public const float Room = 4;

    static readonly Dictionary<int, Vector2[]> spots = new()
    {
        [1] = [new(9, 190), new(-171, 180), new(124, 165), new(214, 170), new(-211, -110)],
        [6] = [new(-5, 22), new(-165, 137), new(-120, 62), new(90, -138), new(-150, -173)],
        [7] = [new(-10, -29), new(-135, -89), new(-160, -4), new(160, -139), new(40, -179)],
        [8] = [new(21, 5), new(151, -60)],
        [9] = [new(-39, 20), new(216, -30)],
        [10] = [new(-14, 55), new(131, -130)],
        [20] = [new(21, 5), new(31, 45), new(151, -60), new(236, 40)],
        [21] = [new(-39, 20), new(11, 100), new(216, -30), new(121, -210)],
        [22] = [new(-14, 55), new(-44, -130), new(131, -130), new(136, -165)],
        [25] = [new(21, 5), new(31, 45), new(151, -60)],
        [26] = [new(-39, 20), new(11, 100), new(216, -30)],
        [27] = [new(-14, 55), new(-44, -130), new(131, -130)],
    };

    public static Vector2[] In(int place) => spots.GetValueOrDefault(place, []);
}
