namespace Vantor.ContentArt.Places;

/// <summary>A rectangle on the map, by its western, eastern, southern and northern edge in metres.</summary>
readonly record struct Area(float West, float East, float South, float North)
{
    /// <summary>Metres from the nearest edge: above 0 outside, below 0 inside.</summary>
    public float Distance(Vector2 point)
    {
        var x = Math.Max(West - point.X, point.X - East);
        var z = Math.Max(South - point.Y, point.Y - North);
        return x > 0 && z > 0 ? new Vector2(x, z).Length() : Math.Max(x, z);
    }
}
