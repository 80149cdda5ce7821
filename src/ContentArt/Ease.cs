namespace Vantor.ContentArt;

/// <summary>Soft changes from one value to another.</summary>
static class Ease
{
    public static float Mix(float from, float to, float share) => from + (to - from) * share;

    /// <summary>A soft rise: 0 up to the first edge, 1 from the second one on.</summary>
    public static float Step(float from, float to, float value)
    {
        var share = Math.Clamp((value - from) / (to - from), 0, 1);
        return share * share * (3 - 2 * share);
    }

    /// <summary>A soft band: 1 between two values and 0 beyond them, with edges a fifth wide.</summary>
    public static float Band(float value, float from, float to) =>
        Step(from - 0.1f, from + 0.1f, value) * Step(to + 0.1f, to - 0.1f, value);
}
