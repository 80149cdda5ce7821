namespace Vantor.ContentArt.Sounds;

/// <summary>The sounds of buttons, boxes and books.</summary>
static partial class GameSounds
{
    /// <summary>A fingertip on lacquered wood.</summary>
    public static Wave Tap(float pitch, Random chance) =>
        Struck.Wood.Hit(620 * pitch, 0.09f).Add(Struck.Wood.Hit(210 * pitch, 0.12f), volume: 0.7f)
            .Add(Wave.Noise(0.012f, chance).LowPass(2600).Struck(0.001f, 0.010f), volume: 0.25f);

    /// <summary>A hand on the gate of the game, with a small bell behind it.</summary>
    public static Wave Gong(float pitch, Random chance) =>
        Hall.Yard.Around(Tap(pitch * 0.8f, chance).Add(Struck.Bell.Hit(392 * pitch, 1.6f), volume: 0.35f), 0.3f);

    public static Wave Coins(float pitch, Random chance)
    {
        var wave = new Wave(0.1f);
        for (var i = 0; i < 5; i++)
            wave.Add(Struck.Glass.Hit((2450 + 900 * chance.NextSingle()) * pitch, 0.16f + 0.12f * chance.NextSingle()),
                i * 0.045f + 0.02f * chance.NextSingle(), 1 - i * 0.14f);
        return wave.Add(Noises.Rustle(0.2f, 8, 0.02f, 5000, 2, chance), volume: 0.3f);
    }

    /// <summary>A small jar that is set down.</summary>
    public static Wave Jar(float pitch, Random chance) =>
        Struck.Glass.Hit(1250 * pitch, 0.22f).Add(Struck.Glass.Hit(1690 * pitch, 0.16f), 0.055f, 0.6f)
            .Add(Noises.Drops(0.3f, 4, chance), 0.03f, 0.35f);

    /// <summary>Somebody who drinks.</summary>
    public static Wave Gulp(float pitch, Random chance)
    {
        var wave = Struck.Glass.Hit(1500 * pitch, 0.12f).Times(0.3f);
        for (var i = 0; i < 3; i++)
        {
            var (from, to) = (190 * pitch + i * 14, 420 * pitch + i * 22);
            var phase = 0f;
            var gulp = Wave.Of(0.12f, time => MathF.Sin(phase += MathF.Tau * (from + (to - from) * MathF.Pow(time / 0.12f, 2)) / Wave.Rate))
                .Swell(0.07f, 1);
            wave.Add(gulp.Add(Wave.Noise(0.1f, chance).BandPass(900 * pitch, 3).Swell(0.06f), volume: 0.5f), 0.08f + i * 0.17f);
        }
        return wave;
    }

    public static Wave Cloth(float pitch, Random chance) =>
        Noises.Rustle(0.28f, 22, 0.035f, 2100 * pitch, 0.9f, chance).Add(Noises.Thud(130 * pitch, 0.09f, chance), 0.12f, 0.16f);

    public static Wave Leather(float pitch, Random chance) =>
        Noises.Rustle(0.22f, 10, 0.045f, 900 * pitch, 1.2f, chance).Add(Struck.Wood.Hit(330 * pitch, 0.07f), 0.13f, 0.4f);

    public static Wave Paper(float pitch, Random chance) =>
        Noises.Rustle(0.34f, 34, 0.016f, 4200 * pitch, 0.8f, chance).Add(Noises.Whoosh(0.3f, 900, 2600 * pitch, chance), volume: 0.25f);

    /// <summary>A wooden box that falls and settles.</summary>
    public static Wave Box(float pitch, Random chance) =>
        Struck.Wood.Hit(260 * pitch, 0.16f).Add(Noises.Thud(95 * pitch, 0.15f, chance), volume: 0.6f)
            .Add(Struck.Wood.Hit(310 * pitch, 0.12f), 0.11f, 0.45f).Add(Struck.Wood.Hit(290 * pitch, 0.1f), 0.18f, 0.2f);

    public static Wave Pebble(float pitch, Random chance) =>
        Struck.Stone.Hit(840 * pitch, 0.07f).Add(Struck.Stone.Hit(910 * pitch, 0.06f), 0.09f, 0.5f)
            .Add(Struck.Stone.Hit(880 * pitch, 0.05f), 0.15f, 0.3f).Add(Noises.Rustle(0.12f, 6, 0.015f, 2600, 1, chance), volume: 0.2f);

    /// <summary>A card of stiff paper that is laid on the table.</summary>
    public static Wave Card(float pitch, Random chance) =>
        Noises.Whoosh(0.16f, 800, 3200 * pitch, chance, 0.7f).Add(Struck.Wood.Hit(420 * pitch, 0.05f), 0.12f, 0.8f)
            .Add(Wave.Noise(0.02f, chance).HighPass(2000).Struck(0.001f, 0.018f), 0.12f, 0.5f);

    /// <summary>Climbing bells for a success.</summary>
    public static Wave Success(float pitch, Random chance) => Climb([0, 4, 7, 12], 0.09f, pitch, chance);

    /// <summary>Bells that climb far, with a drum below them, for a great success.</summary>
    public static Wave Triumph(float pitch, Random chance) =>
        Climb([0, 4, 7, 12, 16, 19, 24], 0.085f, pitch * 0.75f, chance).Add(Struck.Drum(72, 0.9f, chance), volume: 1.1f)
            .Add(Struck.Drum(72, 0.9f, chance), 0.6f, 1.3f).Add(Struck.Bell.Hit(294 * pitch, 2.2f), 0.6f, 0.6f);

    /// <summary>Two muffled steps down, for a failure.</summary>
    public static Wave Failure(float pitch, Random chance) => Hall.Yard.Around(
        PluckedString.Bass.Pluck(147 * pitch, 0.7f, chance).Add(PluckedString.Bass.Pluck(110 * pitch, 1.1f, chance), 0.22f)
            .Add(Struck.Drum(60 * pitch, 0.6f, chance), 0.22f, 0.5f), 0.35f);

    /// <summary>A sound for work in progress: a rising glow with more and more small bells.</summary>
    public static Wave Working(float pitch, Random chance)
    {
        const float seconds = 1.8f;
        var wave = Noises.Whoosh(seconds, 300, 2400 * pitch, chance, 0.85f).Times(0.35f);
        for (var i = 0; i < 14; i++)
            wave.Add(Struck.Chime.Hit(Scale(i % 5 + i / 5 * 5) * 587 * pitch, 0.5f), seconds * MathF.Pow(i / 14f, 0.8f), 0.12f + 0.02f * i);
        return Hall.Yard.Around(wave, 0.4f);
    }

    public static Wave Chime(float pitch, Random chance) =>
        Hall.Yard.Around(Struck.Chime.Hit(1175 * pitch, 1.1f).Add(Struck.Chime.Hit(1760 * pitch, 0.9f), 0.07f, 0.6f), 0.3f);

    /// <summary>The lid of a chest goes up, and light comes out.</summary>
    public static Wave Chest(float pitch, Random chance) =>
        Creak(0.5f, 190 * pitch, chance).Add(Success(pitch, chance), 0.45f, 0.8f);

    /// <summary>A heavy box that lands, trembles, and bursts open; it is silent when the cards come.</summary>
    public static Wave BoxOpens(float pitch, Random chance)
    {
        const float lands = 0.35f, trembles = 0.6f, opens = 1.3f, cards = 2.1f;
        const int knocks = 13;
        var wave = new Wave().Add(Struck.Drum(76 * pitch, 0.6f, chance), lands).Add(Struck.Wood.Hit(160 * pitch, 0.2f), lands, 0.8f);
        for (var i = 0; i < knocks; i++)
            wave.Add(Struck.Wood.Hit((240 + 14 * i) * pitch, 0.06f),
                trembles + (opens - trembles) * MathF.Sqrt(i / (float)knocks), 0.12f + 0.035f * i);
        return wave.Add(Creak(0.35f, 190 * pitch, chance), opens - 0.3f, 0.7f)
            .Add(Noises.Whoosh(0.9f, 500, 5200 * pitch, chance, 0.2f), opens - 0.08f, 0.5f)
            .Add(Struck.Drum(64 * pitch, 1.1f, chance), opens).Add(Climb([0, 4, 7, 12, 16, 19], 0.07f, pitch, chance), opens, 0.85f)
            .Shape(static second => Math.Clamp((cards - second) / 0.45f, 0, 1));
    }

    /// <summary>A cabinet that comes to rest, and whose places light up one after the other.</summary>
    public static Wave CabinetWakes(float pitch, Random chance) =>
        new Wave().Add(Struck.Drum(70 * pitch, 0.7f, chance), 0.4f).Add(Struck.Wood.Hit(140 * pitch, 0.25f), 0.4f, 0.9f)
            .Add(Climb([0, 4, 7, 12, 16, 24], 0.17f, pitch, chance), 0.8f, 0.8f).Add(Struck.Bell.Hit(294 * pitch, 1.8f), 1.65f, 0.4f);

    static Wave Climb(int[] steps, float between, float pitch, Random chance)
    {
        var wave = new Wave();
        foreach (var (i, step) in steps.Index())
        {
            var frequency = 440 * pitch * MathF.Pow(2, step / 12f);
            wave.Add(PluckedString.Zither.Pluck(frequency, 1.1f, chance), i * between, 0.8f)
                .Add(Struck.Chime.Hit(frequency * 2, 0.8f), i * between, 0.22f);
        }
        return Hall.Yard.Around(wave, 0.35f);
    }

    /// <summary>The factor from the key note to a step of the five-tone scale.</summary>
    internal static float Scale(int step) => MathF.Pow(2, step / 5 + new[] { 0, 2, 4, 7, 9 }[step % 5] / 12f);
}
