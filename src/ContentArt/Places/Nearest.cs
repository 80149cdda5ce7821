namespace Vantor.ContentArt.Places;

/// <summary>The same as Linq's, without its cost: each picture of the ground asks millions of times how far the nearest thing is.</summary>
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
