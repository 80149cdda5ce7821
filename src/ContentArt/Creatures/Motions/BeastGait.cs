using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// Four feet on the move. While a foot carries, it goes back exactly as fast as the ground passes by; that the feet do
/// not slide follows from it.
/// </summary>
/// <param name="Seconds">How long one round of all feet takes.</param>
/// <param name="Carrying">The share of the round that each foot stands.</param>
/// <param name="Landing">When the feet land, as shares of the round: left and right fore, left and right hind.</param>
/// <param name="Lift">How high the feet swing; <paramref name="Bounce"/> how far the body rises, as shares of the
/// height.</param>
/// <param name="Flex">Degrees that the back bends and stretches.</param>
sealed record BeastGait(float Seconds, float Carrying, float[] Landing, float Lift, float Bounce, float Flex)
{
    public static readonly BeastGait
        Walk = new(0.95f, 0.60f, [0.25f, 0.75f, 0, 0.50f], 0.10f, 0.008f, 1.5f),
        Trot = new(0.50f, 0.42f, [0.50f, 0, 0, 0.50f], 0.14f, 0.022f, 2),
        Gallop = new(0.46f, 0.22f, [0.80f, 0.92f, 0.38f, 0.50f], 0.22f, 0.035f, 9);

    /// <summary>Height, way and fold of a foot that swings from its last place to its next one.</summary>
    static readonly SmoothKeys swing = new(
        [(0, [0, -1, 22]), (0.22f, [0.50f, -1.06f, 66]), (0.55f, [1, 0.05f, 58]), (0.85f, [0.45f, 1.06f, 6]),
            (1, [0, 1, -6])], isLoop: false);

    /// <summary>Goes on at a speed, with steps as long as an animal of this size makes.</summary>
    public static BeastMotion At(Beast beast, float speed)
    {
        var pace = speed / MathF.Sqrt(beast.Height);
        var gait = pace < 2.2f ? Walk : pace < 4.6f ? Trot : Gallop;
        var longest = (gait == Walk ? 0.60f : gait == Trot ? 0.68f : 0.80f) * beast.Height / speed / gait.Carrying;
        var frames = Math.Min(longest, gait.Seconds * MathF.Sqrt(beast.Height / 0.85f)) * BeastMotion.FramesPerSecond;
        return (gait with { Seconds = MathF.Round(frames) / BeastMotion.FramesPerSecond }).On(beast, speed);
    }

    /// <param name="speed">Metres per second over the ground.</param>
    public BeastMotion On(Beast beast, float speed) => new(Seconds, time =>
    {
        var phase = time / Seconds % 1;
        var (sin, cos) = MathF.SinCos(phase * 2 * MathF.PI);
        var isGallop = Flex > 5;
        var reach = speed * Seconds * Carrying / beast.Height / 2;
        var bob = isGallop ? sin : -MathF.Cos((phase - Carrying / 2) * 4 * MathF.PI);
        return new Stance
        {
            Trunk = new(0, Bounce * bob - 0.012f - reach * reach * 0.30f, 0),
            Turn = new(isGallop ? 5 * cos : 0, isGallop ? 0 : 1.5f * sin, isGallop ? 0 : 1.5f * cos),
            Bend = new(isGallop ? Flex * sin : 0, isGallop ? 0 : -3 * sin, 0),
            Neck = new(isGallop ? 10 - 4 * cos - Flex * 0.6f * sin : 3 + 2 * bob, isGallop ? 0 : 1.5f * sin, 0),
            Head = new(isGallop ? -8 - 2 * sin : -2 - bob, 0, 0),
            TailRise = isGallop ? 26 - 10 * sin : -6, TailSide = isGallop ? 0 : 9 * sin,
            LeftFore = Foot(phase - Landing[0], reach, 0.02f), RightFore = Foot(phase - Landing[1], reach, 0.02f),
            LeftHind = Foot(phase - Landing[2], reach, 0.03f), RightHind = Foot(phase - Landing[3], reach, 0.03f),
        };
    }) { Wrap = "loop", Speed = speed };

    /// <param name="ahead">How far before its resting place a foot has the middle of its way.</param>
    Paw Foot(float phase, float reach, float ahead)
    {
        phase = (phase + 2) % 1;
        var inwards = -0.012f;
        if (phase < Carrying)
        {
            var share = phase / Carrying;
            var push = Math.Clamp(share * 2 - 1, 0, 1);
            return new() { At = new(inwards, 0, ahead + reach * (1 - 2 * share)), Fold = -6 * (1 - share) + 22
                * push * push };
        }
        Span<float> row = stackalloc float[3];
        var (key, part) = swing.At((phase - Carrying) / (1 - Carrying));
        swing.Read(key, part, row);
        return new() { At = new(inwards, row[0] * Lift, ahead + row[1] * reach), Fold = row[2] };
    }
}
