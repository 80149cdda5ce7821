namespace Vantor.ContentArt;

/// <summary>A road between two places, and the points towards which it leaves the one and from which it arrives at the other.</summary>
readonly record struct MapRoad(Vector2 Start, Vector2 Leave, Vector2 Arrive, Vector2 End)
{
    public Vector2 At(float share)
    {
        var middle = Vector2.Lerp(Leave, Arrive, share);
        var first = Vector2.Lerp(Vector2.Lerp(Start, Leave, share), middle, share);
        var last = Vector2.Lerp(middle, Vector2.Lerp(Arrive, End, share), share);
        return Vector2.Lerp(first, last, share);
    }
}
