namespace Vantor.ContentArt.Sounds;

/// <summary>The sounds of things in the world: falling weapons, gates, water, work.</summary>
static partial class GameSounds
{
    /// <summary>Steel that lands flat.</summary>
    public static Wave Steel(float pitch, Random chance) =>
        Struck.Blade.Hit(1180 * pitch, 0.5f).Add(Struck.Blade.Hit(1260 * pitch, 0.35f), 0.075f, 0.5f)
            .Add(Noises.Thud(150, 0.08f, chance), volume: 0.5f);

    /// <summary>A blade that leaves its sheath.</summary>
    public static Wave Draw(float pitch, Random chance) =>
        Wave.Noise(0.24f, chance).BandPass(time => (2200 + 9000 * time) * pitch, 5).Swell(0.2f, 1.2f)
            .Add(Struck.Blade.Hit(1720 * pitch, 0.8f), 0.19f, 0.14f);

    /// <summary>An instrument that is put down: all its strings answer.</summary>
    public static Wave Strings(float pitch, Random chance)
    {
        var wave = Struck.Wood.Hit(190 * pitch, 0.14f);
        for (var i = 0; i < 4; i++) wave.Add(PluckedString.Lute.Pluck(Scale(i * 2) * 196 * pitch, 0.9f, chance), 0.01f + i * 0.012f, 0.35f);
        return wave;
    }

    public static Wave Splash(float pitch, Random chance) =>
        Wave.Noise(0.7f, chance).LowPass(2600 * pitch).Struck(0.02f, 0.55f).Add(Noises.Thud(85 * pitch, 0.2f, chance), volume: 0.9f)
            .Add(Wave.Noise(0.8f, chance).BandPass(time => 5200 - 3600 * time, 1).Struck(0.05f, 0.7f), 0.03f, 0.5f)
            .Add(Noises.Drops(0.8f, 26, chance), 0.1f, 0.5f);

    /// <summary>A heavy gate of stone and iron.</summary>
    public static Wave Gate(float pitch, Random chance)
    {
        var wave = Wave.Noise(2.6f, chance).LowPass(320 * pitch)
            .Shape(time => Math.Min(time * 3, 1) * (0.75f + 0.25f * MathF.Sin(time * 19) * MathF.Sin(time * 7)));
        return Hall.Cave.Around(wave.Times(0.9f).Add(Noises.Rustle(2.4f, 60, 0.03f, 700, 1.4f, chance), volume: 0.8f)
            .Add(Creak(1.4f, 75 * pitch, chance), 0.5f, 0.35f).Add(Noises.Thud(52 * pitch, 0.6f, chance), 2.45f, 1.8f).Fade(0.05f, 0.1f), 0.4f);
    }

    /// <summary>A catapult's arm that is let go and strikes its beam.</summary>
    public static Wave Catapult(float pitch, Random chance) => new Wave()
        .With(-4, Creak(0.35f, 120 * pitch, chance)).With(0, Noises.Whoosh(0.5f, 120, 800 * pitch, chance, 0.6f), 0.2f)
        .With(3, Elements.Body(64 * pitch, 0.35f).Add(Struck.Wood.Hit(150 * pitch, 0.3f), volume: 0.8f), 0.48f);

    /// <summary>A ram of wood and iron against a gate.</summary>
    public static Wave Ram(float pitch, Random chance) => Hall.Yard.Around(new Wave()
        .With(4, Elements.Body(50 * pitch, 0.5f)).With(0, Struck.Wood.Hit(118 * pitch, 0.4f))
        .With(-3, Noises.Rustle(0.4f, 14, 0.03f, 1300, 1.2f, chance), 0.02f), 0.3f);

    /// <summary>Walls that come down: the crack first, then stones, then dust.</summary>
    public static Wave Collapse(float pitch, Random chance)
    {
        var wave = new Wave().With(3, Elements.Crack(1.6f, chance)).With(-8, Wave.Noise(2.6f, chance).BandPass(1600, 0.6f).Swell(1.1f, 1.3f), 0.3f);
        for (var i = 0; i < 9; i++)
            wave.With(-1 - 0.8f * i, Elements.Body((45 + 40 * chance.NextSingle()) * pitch, 0.3f)
                .Add(Noises.Rustle(0.3f, 9, 0.03f, 700 + 500 * chance.NextSingle(), 1.3f, chance)), 0.25f + 0.17f * i + 0.1f * chance.NextSingle());
        return wave;
    }

    /// <summary>Wood on wood that sticks and slips.</summary>
    public static Wave Creak(float seconds, float frequency, Random chance)
    {
        var phase = 0f;
        var slips = Wave.Of(seconds, time =>
        {
            phase += frequency * (0.6f + 0.7f * time / seconds + 0.12f * MathF.Sin(time * 31)) / Wave.Rate;
            if (phase < 1) return 0;
            phase -= 1;
            return 0.6f + 0.8f * chance.NextSingle();
        });
        return slips.Copy().BandPass(780, 9).Add(slips.Copy().BandPass(1330, 8), volume: 0.8f).Add(slips.BandPass(2250, 6), volume: 0.5f)
            .Times(6).Swell(seconds * 0.5f, 0.7f);
    }

    /// <summary>Force that gathers and is let go, as when people join hands.</summary>
    public static Wave Gather(float pitch, Random chance) => Hall.Valley.Around(
        Noises.Whoosh(1.1f, 180, 1300 * pitch, chance, 0.8f).Add(Struck.Drum(58 * pitch, 1.1f, chance), 0.85f, 1.2f)
            .Add(Struck.Bell.Hit(220 * pitch, 2), 0.85f, 0.4f), 0.25f);

    /// <summary>A new level, with an echo as of a whole valley.</summary>
    public static Wave LevelUp(float pitch, Random chance) => Hall.Valley.Around(
        Climb([0, 7, 12, 16, 19, 24], 0.1f, pitch * 0.84f, chance).Add(Struck.Bell.Hit(185 * pitch, 2.6f), 0.55f, 0.7f)
            .Add(Struck.Drum(66, 1, chance), 0.55f, 1.1f).Add(Noises.Whoosh(0.9f, 400, 3000, chance, 0.6f), volume: 0.3f), 0.2f);

    /// <summary>Tools over an anvil and a hiss at the end.</summary>
    public static Wave Smithy(float pitch, Random chance)
    {
        var wave = new Wave();
        for (var i = 0; i < 3; i++)
            wave.Add(Struck.Blade.Hit((980 + i * 25) * pitch, 0.55f).Add(Noises.Thud(120, 0.08f, chance), volume: 0.7f), i * 0.42f, 0.7f + 0.15f * i);
        return Hall.Room.Around(wave.Add(Wave.Noise(0.8f, chance).HighPass(2800).Struck(0.03f, 0.8f), 1.2f, 0.22f), 0.3f);
    }

    /// <summary>Pestle and mortar.</summary>
    public static Wave Grind(float pitch, Random chance)
    {
        var wave = new Wave();
        for (var i = 0; i < 5; i++)
            wave.Add(Noises.Rustle(0.22f, 16, 0.03f, 1500 * pitch, 1, chance), i * 0.3f, 0.8f)
                .Add(Struck.Stone.Hit(620 * pitch, 0.06f), i * 0.3f + 0.2f, 0.6f);
        return wave.Add(Noises.Drops(0.6f, 9, chance), 1.4f, 0.4f);
    }

    /// <summary>High notes that scatter, for a wish or a gift.</summary>
    public static Wave Sparkle(float pitch, Random chance)
    {
        var wave = new Wave();
        for (var i = 0; i < 18; i++)
            wave.Add(Struck.Chime.Hit(Scale(chance.Next(10)) * 1047 * pitch, 0.6f), 0.9f * MathF.Pow(i / 18f, 1.2f), 0.3f * (1 - i / 24f));
        return Hall.Yard.Around(wave, 0.4f);
    }
}
