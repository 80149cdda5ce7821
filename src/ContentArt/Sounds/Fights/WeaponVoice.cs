using Vantor.ContentArt.People;
using static Vantor.ContentArt.Sounds.Elements;

namespace Vantor.ContentArt.Sounds;

/// <summary>The voice of one of the nine weapons, by which it is known with closed eyes: its air, its material, and its blow.</summary>
sealed record WeaponVoice
{
    /// <summary>The second at which every swing is fastest: there it meets the blow.</summary>
    public const float Fastest = 0.3f;

    /// <summary>Hertz of the air beside the weapon before the swing and at its fastest, and how much it whistles.</summary>
    public required (float Slow, float Fast, float Whistle) Air { get; init; }

    /// <summary>Seconds in which the weapon speeds up; it stops in half of that.</summary>
    public required float Reach { get; init; }

    /// <summary>Seconds after which a second blade follows; 0 without one.</summary>
    public float Follows { get; init; }

    /// <summary>The weapon's own sound when it is fastest, and its decibels against the air.</summary>
    public required (float Decibels, Func<float, Random, Wave> Make) Edge { get; init; }

    /// <summary>Hertz and seconds of the low tone of a blow.</summary>
    public required (float Frequency, float Seconds) Weight { get; init; }

    /// <summary>The sound of the cut: high and thin, or low and wide for cleaving weapons.</summary>
    public required (float Frequency, float Sharpness, float Seconds) Cut { get; init; }

    /// <summary>The sound after the blow, which rings, knocks or hums.</summary>
    public required (float Decibels, Func<float, Random, Wave> Make) Tail { get; init; }

    static readonly WeaponVoice[] all =
    [
        // Sword: a clean ring of thin steel.
        new()
        {
            Air = (1100, 4600, 2.4f), Reach = 0.13f, Edge = (-5, static (tuned, _) => Steel(2350 * tuned, 0.8f)),
            Weight = (112, 0.15f), Cut = (5200, 1.3f, 0.07f), Tail = (-6, static (tuned, _) => Steel(2350 * tuned, 0.6f)),
        },
        // Sabre: a broad blade that shoves what it cuts.
        new()
        {
            Air = (420, 2100, 1.1f), Reach = 0.2f, Edge = (-9, static (tuned, _) => Steel(1240 * tuned, 0.45f)),
            Weight = (84, 0.22f), Cut = (2400, 0.8f, 0.1f), Tail = (-9, static (tuned, _) => Steel(1240 * tuned, 0.4f)),
        },
        // Gauntlets: a sleeve that snaps, and jade knuckles.
        new()
        {
            Air = (240, 980, 0.9f), Reach = 0.11f, Edge = (-3, static (_, chance) => Noises.Rustle(0.09f, 7, 0.02f, 1900, 0.9f, chance)),
            Weight = (98, 0.13f), Cut = (900, 0.7f, 0.045f),
            Tail = (-4, static (tuned, _) => Struck.Stone.Hit(560 * tuned, 0.12f).Add(Struck.Wood.Hit(310 * tuned, 0.08f))),
        },
        // Twin blades: two cuts, the second before the first is heard.
        new()
        {
            Air = (1900, 6800, 3.2f), Reach = 0.08f, Follows = 0.07f, Edge = (-10, static (tuned, _) => Steel(3700 * tuned, 0.25f)),
            Weight = (138, 0.09f), Cut = (6800, 2, 0.04f), Tail = (-9, static (tuned, _) => Steel(3700 * tuned, 0.2f)),
        },
        // Great sabre: slow, heavy iron.
        new()
        {
            Air = (130, 880, 1.3f), Reach = 0.24f, Edge = (-4, static (tuned, _) => Steel(470 * tuned, 1)),
            Weight = (54, 0.42f), Cut = (1250, 0.7f, 0.16f),
            Tail = (-5, static (tuned, chance) => Steel(470 * tuned, 0.9f).Add(Noises.Rustle(0.2f, 9, 0.03f, 800, 1, chance), 0.02f)),
        },
        // Lute: silk strings that cut.
        new()
        {
            Air = (700, 1500, 1), Reach = 0.1f,
            Edge = (7, static (tuned, chance) => Strum([0, 3, 7, 12], 262 * tuned, 0.022f, PluckedString.Lute, chance)),
            Weight = (124, 0.12f), Cut = (4200, 3, 0.03f), Tail = (1, static (tuned, chance) => Silk(523 * tuned, chance)),
        },
        // Glaive: a long shaft that hums, with fire behind the blade.
        new()
        {
            Air = (170, 1150, 2.2f), Reach = 0.24f, Edge = (-3, static (_, chance) => Fire(0.5f, chance)),
            Weight = (64, 0.32f), Cut = (1700, 0.8f, 0.12f), Tail = (-4, static (_, chance) => Fire(0.6f, chance)),
        },
        // Spear: a dart of air, and ash wood that trembles after it.
        new()
        {
            Air = (1300, 3300, 3.6f), Reach = 0.06f, Edge = (-2, static (tuned, _) => Shaft(235 * tuned)),
            Weight = (92, 0.11f), Cut = (3300, 1.2f, 0.025f), Tail = (-1, static (tuned, _) => Shaft(300 * tuned)),
        },
        // Zither: low strings over a long board, and bronze that answers.
        new()
        {
            Air = (200, 700, 0.8f), Reach = 0.16f,
            Edge = (7, static (tuned, chance) => Strum([0, 7, 12], 98 * tuned, 0.045f, PluckedString.Zither, chance)),
            Weight = (72, 0.26f), Cut = (700, 0.8f, 0.07f),
            Tail = (0, static (tuned, chance) => PluckedString.Zither.Pluck(147 * tuned, 0.8f, chance)
                .Add(Struck.Bell.Hit(294 * tuned, 0.8f), volume: 0.3f)),
        },
    ];

    public static WeaponVoice Of(WeaponKind kind) => all[(int)kind];

    /// <summary>The sound of the weapon in the air; it is fastest at <see cref="Fastest"/>.</summary>
    public Wave Swing(float force, Random chance)
    {
        var tuned = 0.93f + 0.14f * chance.NextSingle();
        var wave = new Wave().With(0, Pass(tuned, force, chance), Fastest - Reach * (1 + 0.2f * force));
        if (Follows > 0) wave.With(-1, Pass(tuned * 1.17f, force, chance), Fastest + Follows - Reach);
        return wave.With(Edge.Decibels + 2 * force, Edge.Make(tuned, chance), Fastest - 0.03f);
    }

    /// <summary>Air that swells until the weapon is here, and is cut off behind it.</summary>
    Wave Pass(float tuned, float force, Random chance)
    {
        var rise = Reach * (1 + 0.2f * force);
        var fall = 0.5f * rise + 0.05f;
        return Wave.Noise(rise + fall, chance).BandPass(Frequency, Air.Whistle).BandPass(Frequency, 0.8f)
            .Shape(time => time < rise ? MathF.Pow(time / rise, 2.6f) : MathF.Pow(1 - (time - rise) / fall, 1.8f));

        float Frequency(float time)
        {
            var away = time < rise ? (rise - time) / rise : (time - rise) / fall;
            return (Air.Fast * (1 - 0.12f * force) - (Air.Fast - Air.Slow) * away * away) * tuned;
        }
    }

    /// <summary>The sound of a blow that lands: the low tone, the cut, and what rings after it.</summary>
    public Wave Hit(float force, Random chance)
    {
        var tuned = 0.95f + 0.1f * chance.NextSingle();
        var wave = Strike(tuned, 1);
        if (Follows > 0) wave.With(-1, Strike(tuned * 1.12f, 0.8f), Follows);
        return wave.With(Tail.Decibels, Tail.Make(tuned, chance), 0.006f);

        Wave Strike(float tuned, float share) => new Wave()
            .With(3 + 3 * force, Body(Weight.Frequency * tuned * (1 - 0.2f * force), Weight.Seconds * (1 + 0.6f * force) * share))
            .With(1, Wave.Noise(0.1f, chance).BandPass(time => (1500 - 8000 * time) * tuned, 0.6f).Struck(0.001f, 0.09f))
            .With(3, Wave.Noise(Cut.Seconds * 1.6f, chance)
                .BandPass(time => Cut.Frequency * tuned * (1 - 0.5f * time / (Cut.Seconds * 1.6f)), Cut.Sharpness)
                .Struck(0.0008f, Cut.Seconds * 1.5f))
            .With(-3, Wave.Noise(0.008f, chance).HighPass(2200).Struck(0.0002f, 0.006f));
    }

    /// <summary>Steel, whose tones each beat with themselves, as a blade is never quite straight.</summary>
    static Wave Steel(float frequency, float seconds) =>
        Struck.Blade.Hit(frequency, seconds).Add(Struck.Blade.Hit(frequency * 1.006f, seconds * 0.8f), volume: 0.6f)
            .Shape(static time => Math.Min(time / 0.012f, 1));

    /// <summary>A wooden shaft that trembles after the thrust.</summary>
    static Wave Shaft(float frequency) =>
        Struck.Wood.Hit(frequency, 0.3f).Shape(static time => 0.6f + 0.4f * MathF.Cos(MathF.Tau * 27 * time));

    static Wave Strum(int[] halfTones, float key, float between, PluckedString kind, Random chance)
    {
        var wave = new Wave();
        foreach (var (i, step) in halfTones.Index()) wave.Add(kind.Pluck(key * MathF.Pow(2, step / 12f), 1, chance), i * between, 0.6f + 0.1f * i);
        return wave;
    }
}
