namespace Vantor.ContentArt.Places;

/// <summary>Finds the least of some distances, as Linq does but without its cost: each picture of the ground asks millions of times.</summary>
static class Nearest
{
    public static float Min<T>(this T[] all, Func<T, float> distance)
    {
        var nearest = float.PositiveInfinity;
        foreach (var one in all) nearest = Math.Min(nearest, distance(one));
        return nearest;
    }

    public static float Min<T>(this List<T> all, Func<T, float> distance)
    {
        var nearest = float.PositiveInfinity;
        foreach (var one in all) nearest = Math.Min(nearest, distance(one));
        return nearest;
    }
}
