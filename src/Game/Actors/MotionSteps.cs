namespace Vantor.Game;

/// <summary>
/// The time of a frame in pieces, each so short that nobody passes a wall between two of them. What is left after the whole
/// pieces makes one more; next to nothing is added to the last whole one, because each piece costs three questions to physics.
/// </summary>
/// <param name="whole">Seconds of a whole piece.</param>
public struct MotionSteps(float seconds, float whole = 0.0333f)
{
    const float NextToNothing = 0.001f;

    /// <summary>Seconds that somebody walks on for at most after a halt of the program.</summary>
    const float Longest = 2;

    float left = Math.Min(seconds, Longest);

    public float Current { get; private set; }

    /// <summary>Seconds that the whole pieces left of the frame. Some clocks advance by that alone.</summary>
    public float Rest { get; private set; }

    public readonly MotionSteps GetEnumerator() => this;

    public bool MoveNext()
    {
        if (left <= 0) return false;
        var isLast = left <= whole + NextToNothing;
        Current = isLast ? left : whole;
        Rest = left > whole ? left - whole : left;
        left -= Current;
        return true;
    }
}
