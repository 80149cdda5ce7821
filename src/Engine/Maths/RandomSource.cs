namespace Vantor.Engine;

/// <summary>The program's random numbers. A test gives a seed and meets the same ones each time.</summary>
public sealed class RandomSource(int? seed)
{
    readonly Random random = seed is { } given ? new(given) : new();

    /// <summary>A whole number from <paramref name="lowest"/> up to, but not including, <paramref name="end"/>.</summary>
    public int Whole(int lowest, int end) => end <= lowest ? lowest : random.Next(lowest, end);

    public float Between(float lowest, float highest) => lowest + (highest - lowest) * random.NextSingle();

    public Vector3 InSphere(float radius = 1)
    {
        while (true)
        {
            var point = new Vector3(Between(-1, 1), Between(-1, 1), Between(-1, 1));
            if (point.LengthSquared() <= 1) return point * radius;
        }
    }
}
