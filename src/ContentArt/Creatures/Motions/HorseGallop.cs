using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// A horse in full gallop with somebody on its back: one hind foot and then the other, one forefoot and then the other, which the horse
/// vaults over; then, with all four gathered under its belly, it flies. Back, neck and tail go with it.
/// </summary>
static class HorseGallop
{
    /// <summary>The share of a round that each foot stands, and when the feet land: left and right hind, left and right fore.</summary>
    const float Carrying = 0.17f, LeftHind = 0.42f, RightHind = 0.55f, LeftFore = 0.70f, RightFore = 0.86f;

    /// <summary>A foot in the air: its height, its place from the last step at -1 to the next one at 1, and how far it folds.</summary>
    static readonly SmoothKeys fore = new([(0, [0, -1, 24]), (0.14f, [0.16f, -1.12f, 74]), (0.38f, [0.37f, -0.45f, 112]),
        (0.60f, [0.38f, 0.42f, 92]), (0.78f, [0.28f, 1.02f, 38]), (0.92f, [0.10f, 1.14f, 4]), (1, [0, 1, -8])], isLoop: false),
        hind = new([(0, [0, -1, 34]), (0.14f, [0.15f, -1.14f, 76]), (0.36f, [0.27f, -0.55f, 84]), (0.62f, [0.22f, 0.50f, 50]),
            (0.86f, [0.09f, 1.10f, 8]), (1, [0, 1, -8])], isLoop: false);

    /// <param name="bounce">Metres by which rider and horse rise and fall.</param>
    public static BeastMotion On(Beast horse, float seconds, float speed, float bounce) => new(seconds, time =>
    {
        var phase = time / seconds % 1;
        var reach = speed * seconds * Carrying / horse.Height / 2;
        var (rises, flies) = (Wave(phase, 0.25f), Wave(phase, 0.22f));          // highest in the middle of the flight
        var bows = Wave(phase, 0.92f);                                          // over the forefeet
        return new Stance
        {
            Trunk = new(0, bounce / horse.Height * rises - 0.045f, 0), Turn = new(6.5f * bows, 0, 0), Bend = new(9 * flies - 1, 0, 0),
            Neck = new(17 + 9 * bows - 7 * flies, 0, 0), Head = new(-22 - 7 * bows + 3 * flies, 0, 0),
            TailRise = 62 + 12 * Wave(phase, 0.05f),
            LeftFore = Foot(fore, phase - LeftFore, reach, 0.04f), RightFore = Foot(fore, phase - RightFore, reach, 0.06f),
            LeftHind = Foot(hind, phase - LeftHind, reach, 0.10f), RightHind = Foot(hind, phase - RightHind, reach, 0.12f),
        };
    }) { Wrap = "loop", Speed = speed };

    /// <summary>Goes up and down once in each round, and is 1 at its top.</summary>
    static float Wave(float phase, float top) => MathF.Cos((phase - top) * MathF.Tau);

    static Paw Foot(SmoothKeys swing, float phase, float reach, float ahead)
    {
        const float Inwards = -0.014f;
        phase = (phase + 2) % 1;
        if (phase < Carrying)
        {
            var share = phase / Carrying;
            return new() { At = new(Inwards, 0, ahead + reach * (1 - 2 * share)), Fold = -8 + 32 * share * share };
        }
        Span<float> row = stackalloc float[3];
        var (key, part) = swing.At((phase - Carrying) / (1 - Carrying));
        swing.Read(key, part, row);
        return new() { At = new(Inwards, row[0], ahead + row[1] * reach), Fold = row[2] };
    }
}
