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

    /// <summary>
    /// How a foot moves. On the ground its cannon bone leans as much as the whole leg, which is straight when it lands and when it leaves;
    /// in the air it never folds so far that it would hide behind the bone above.
    /// </summary>
    /// <param name="Lands">Degrees that the cannon bone leans when the foot lands; <paramref name="Leaves"/> when it leaves the ground.</param>
    /// <param name="Swing">In the air: its height, its place from the last step at -1 to the next one at 1, and how far it leans.</param>
    sealed record Step(float Lands, float Leaves, params (float Share, float[] Row)[] Swing)
    {
        public SmoothKeys Air { get; } = new([(0, [0, -1, Leaves]), .. Swing, (1, [0, 1, Lands])], isLoop: false);
    }

    static readonly Step
        fore = new(-32, 34, (0.14f, [0.19f, -1.02f, 88]), (0.36f, [0.30f, -0.48f, 92]), (0.58f, [0.28f, 0.20f, 62]), (0.78f, [0.18f, 0.86f, 8]),
            (0.92f, [0.07f, 1.10f, -30])),
        hind = new(-30, 48, (0.14f, [0.16f, -1.20f, 76]), (0.36f, [0.23f, -0.55f, 82]), (0.60f, [0.19f, 0.30f, 48]), (0.84f, [0.08f, 1.02f, -10]));

    /// <param name="bounce">Metres by which rider and horse rise and fall.</param>
    public static BeastMotion On(Beast horse, float seconds, float speed, float bounce) => new(seconds, time =>
    {
        var phase = time / seconds % 1;
        var reach = speed * seconds * Carrying / horse.Height / 2;
        var (rises, flies) = (Wave(phase, 0.25f), Wave(phase, 0.22f));          // highest in the middle of the flight
        var bows = Wave(phase, 0.92f);                                          // over the forefeet
        return new Stance
        {
            Trunk = new(0, bounce / horse.Height * rises - 0.032f, 0), Turn = new(8 * bows, 0, 0), Bend = new(10 * flies - 1, 0, 0),
            Neck = new(23 + 12 * bows - 7 * flies, 0, 0), Head = new(-25 - 9 * bows + 3 * flies, 0, 0),
            TailRise = 62 + 12 * Wave(phase, 0.05f),
            LeftFore = Foot(fore, phase - LeftFore, reach, 0.04f), RightFore = Foot(fore, phase - RightFore, reach, 0.06f),
            LeftHind = Foot(hind, phase - LeftHind, reach, 0.10f), RightHind = Foot(hind, phase - RightHind, reach, 0.12f),
        };
    }) { Wrap = "loop", Speed = speed };

    /// <summary>A wave that goes up and down once in each round and is 1 at its top.</summary>
    static float Wave(float phase, float top) => MathF.Cos((phase - top) * MathF.Tau);

    static Paw Foot(Step step, float phase, float reach, float ahead)
    {
        const float Inwards = -0.014f;
        phase = (phase + 2) % 1;
        if (phase < Carrying)
        {
            var share = phase / Carrying;
            var leans = step.Lands + (step.Leaves - step.Lands) * share * (0.6f + 0.4f * share);          // faster and faster
            return new() { At = new(Inwards, 0, ahead + reach * (1 - 2 * share)), Fold = leans };
        }
        Span<float> row = stackalloc float[3];
        var (key, part) = step.Air.At((phase - Carrying) / (1 - Carrying));
        step.Air.Read(key, part, row);
        return new() { At = new(Inwards, row[0], ahead + row[1] * reach), Fold = row[2] };
    }
}
