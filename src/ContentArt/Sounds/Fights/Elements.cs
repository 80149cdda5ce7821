namespace Vantor.ContentArt.Sounds;

/// <summary>
/// The sounds of the three peoples' arts: water and jade, silk and moonlight, fire and breaking ground. Each gets a size, where 1 is a gesture and 2
/// fills a square.
/// </summary>
static class Elements
{
    // ---- water and jade ----

    /// <summary>A stroke of water through the air: it rushes, and falls apart into drops.</summary>
    public static Wave Water(float size, Random chance)
    {
        var seconds = 0.32f + 0.16f * size;
        return new Wave()
            .With(0, Noises.Whoosh(seconds, 380 / size, 2300 / MathF.Sqrt(size), chance, 0.4f).Shape(Gurgle(chance)))
            .With(-6, Noises.Drops(seconds + 0.25f, (int)(16 * size), chance), 0.06f);
    }

    /// <summary>A wave that rises, breaks and runs out over the ground.</summary>
    public static Wave Surge(float size, Random chance) => new Wave()
        .With(-2, Wave.Noise(0.9f + 0.3f * size, chance).LowPass(520 / size).Swell(0.22f, 1.6f))
        .With(0, Wave.Noise(0.8f + 0.35f * size, chance).BandPass(time => 500 + 2600 * MathF.Exp(-time * 3.2f), 0.7f).Swell(0.2f, 2.2f)
            .Shape(Gurgle(chance)), 0.05f)
        .With(-7, Noises.Drops(0.9f, (int)(22 * size), chance), 0.25f);

    public static Wave Spray(float size, Random chance) => new Wave()
        .With(0, Wave.Noise(0.6f, chance).BandPass(static time => 4600 - 3600 * MathF.Min(time * 2, 1), 0.8f).Struck(0.012f, 0.5f))
        .With(-1, Noises.Drops(0.55f + 0.25f * size, (int)(26 * size), chance), 0.03f);

    /// <summary>Polished stone that sings: round and clear, with a tap of the hand before it.</summary>
    public static Wave Jade(float frequency, Random chance) => Hall.Yard.Around(
        Struck.Chime.Hit(frequency, 1.3f).Add(Struck.Glass.Hit(frequency * 2.01f, 0.5f), volume: 0.25f)
            .Add(Struck.Stone.Hit(frequency * 0.5f, 0.09f), volume: 0.6f).Add(Noises.Drops(0.3f, 3, chance), 0.05f, 0.2f), 0.3f);

    public static Wave Mist(float size, Random chance) =>
        Wave.Noise(0.9f + 0.3f * size, chance).BandPass(static time => 1700 + 900 * MathF.Sin(time * 5), 0.7f).Swell(0.35f, 1.4f);

    /// <summary>A wide wing that beats twice.</summary>
    public static Wave Wings(float size, Random chance)
    {
        return new Wave().With(0, Beat()).With(-4, Beat(), 0.19f);

        Wave Beat() => Noises.Whoosh(0.22f, 160, 980 / MathF.Sqrt(size), chance, 0.4f)
            .Add(Noises.Rustle(0.16f, 14, 0.025f, 2600, 1, chance), 0.04f, 0.25f);
    }

    // ---- silk, steel and moonlight ----

    /// <summary>A blade so thin that its cut is over at once.</summary>
    public static Wave Razor(float size, Random chance) => new Wave()
        .With(0, Wave.Noise(0.10f + 0.05f * size, chance)
            .BandPass(time => (7600 - 32000 * time) / MathF.Sqrt(size) + 900, 2.6f).Struck(0.006f, 0.13f))
        .With(-9, Struck.Blade.Hit((3300 + 500 * chance.NextSingle()) / MathF.Sqrt(size), 0.22f));

    /// <summary>A silk string that is torn, with another one half a tone beside it.</summary>
    public static Wave Silk(float frequency, Random chance) => new Wave()
        .With(0, PluckedString.Lute.Pluck(frequency, 0.9f, chance)).With(-5, PluckedString.Lute.Pluck(frequency * 1.0595f, 0.5f, chance), 0.035f)
        .With(-8, Wave.Noise(0.03f, chance).HighPass(2600).Struck(0.0005f, 0.026f));

    /// <summary>A crescent that spins through the air, and sings.</summary>
    public static Wave Moon(float size, Random chance)
    {
        var (seconds, spin, tone) = (0.5f + 0.14f * size, 17 / size, 830 / size);
        return new Wave()
            .With(0, Noises.Whoosh(seconds, 420 / size, 2400 / size, chance, 0.35f).Shape(Beat))
            .With(-5, Wave.Of(seconds,
                time => MathF.Sin(MathF.Tau * tone * time) + 0.6f * MathF.Sin(MathF.Tau * tone * 2.76f * time)
                + 0.4f * MathF.Sin(MathF.Tau * tone * 1.007f * time))
                .Swell(seconds * 0.35f, 1.8f).Shape(Beat));

        float Beat(float time) => 0.55f + 0.45f * MathF.Cos(MathF.Tau * spin * time);
    }

    public static Wave Petals(float size, Random chance)
    {
        var wave = new Wave().With(0, Noises.Rustle(0.5f + 0.2f * size, (int)(26 * size), 0.03f, 3600, 1.1f, chance));
        for (var i = 0; i < 4; i++)
            wave.With(-13 - 2 * i, Struck.Chime.Hit(1480 * MathF.Pow(2, (chance.Next(3) * 3 + i) / 12f), 0.5f), 0.05f + 0.11f * i);
        return wave;
    }

    /// <summary>Light that is drawn in until it is gone.</summary>
    public static Wave Eclipse(float size, Random chance) => new Wave()
        .With(0, Struck.Bell.Hit(155 / size, 1).Add(Wave.Noise(0.8f, chance).LowPass(360).Struck(0.01f, 0.7f), volume: 0.8f)
            .Backwards().Fade(end: 0.02f))
        .With(2, Body(46, 0.7f), 0.98f);

    public static Wave Crows(float size, Random chance)
    {
        var wave = new Wave();
        for (var i = 0; i < 2; i++)
        {
            var pitch = (430 + 90 * chance.NextSingle()) / MathF.Sqrt(size);
            wave.With(-3 * i, Noises.Throat(0.2f, at => pitch * (1 + 0.25f * MathF.Sin(MathF.PI * at)), static at => 1250 - 300 * at, 1,
                chance).Swell(0.05f, 0.9f), i * 0.19f);
        }
        return wave.With(-5, Wings(size, chance));
    }

    // ---- fire and breaking ground ----

    /// <summary>Flames that flare up, flutter and crackle.</summary>
    public static Wave Fire(float size, Random chance)
    {
        var seconds = 0.5f + 0.25f * size;
        var flutter = Wave.Noise(seconds, chance).LowPass(26).Samples;
        var roar = Wave.Noise(seconds, chance).BandPass(time => (260 + 900 * MathF.Exp(-time * 5)) / MathF.Sqrt(size), 0.6f).Swell(0.09f, 1.7f);
        for (var i = 0; i < roar.Samples.Length; i++) roar.Samples[i] *= Math.Clamp(0.7f + 18 * flutter[i], 0.15f, 1.6f);
        return new Wave().With(0, roar).With(-7, Crackle(seconds + 0.3f, (int)(20 * size), chance), 0.08f);
    }

    /// <summary>Dry snaps of burning wood, ever weaker.</summary>
    public static Wave Crackle(float seconds, int snaps, Random chance)
    {
        var wave = new Wave(seconds);
        for (var i = 0; i < snaps; i++)
        {
            var snap = Wave.Noise(0.012f, chance).BandPass(1100 + 3600 * chance.NextSingle(), 2)
                .Struck(0.0004f, 0.004f + 0.008f * chance.NextSingle());
            wave.Add(snap, (seconds - 0.02f) * (i + chance.NextSingle()) / snaps, MathF.Pow(chance.NextSingle(), 2.5f) * (1 - 0.9f * i / snaps));
        }
        return wave;
    }

    /// <summary>Ground that gives way: a blow from below, splitting stone, and debris.</summary>
    public static Wave Crack(float size, Random chance) => new Wave()
        .With(3, Body(58 / size, 0.35f + 0.2f * size))
        .With(-2, Noises.Rustle(0.35f, 16, 0.028f, 1500 / size, 1.2f, chance), 0.005f)
        .With(-5, Noises.Rustle(0.9f + 0.3f * size, (int)(30 * size), 0.04f, 620 / MathF.Sqrt(size), 1.2f, chance), 0.12f);

    public static Wave Eruption(float size, Random chance) => new Wave().With(0, Crack(size, chance)).With(1, Fire(size, chance), 0.03f);

    /// <summary>A narrow jet of fire, which hisses without flames.</summary>
    public static Wave Jet(float size, Random chance) => new Wave()
        .With(0, Wave.Noise(0.3f + 0.12f * size, chance).BandPass(time => 900 + 4200 / size * MathF.Exp(-time * 9), 1.2f).Struck(0.008f, 0.34f))
        .With(-4, Fire(0.6f * size, chance), 0.05f);

    /// <summary>A disc of heat, which hums like a bowl of bronze.</summary>
    public static Wave Sun(float size, Random chance) => new Wave()
        .With(0, Struck.Bell.Hit(294 / size, 1.1f + 0.3f * size)
            .Shape(static time => Math.Min(time / 0.05f, 1) * (0.8f + 0.2f * MathF.Cos(MathF.Tau * 7 * time))))
        .With(-3, Fire(size, chance));

    public static Wave Meteor(float size, Random chance) => new Wave()
        .With(-3, Wave.Noise(0.34f, chance).BandPass(static time => 2900 - 6600 * time, 7).Swell(0.3f, 1.3f))
        .With(2, Eruption(size, chance), 0.3f);

    public static Wave Dragon(float size, Random chance) => new Wave()
        .With(0, Noises.Throat(1.1f, at => (54 + 46 * MathF.Sin(MathF.PI * at)) / MathF.Sqrt(size),
            static at => 360 + 520 * MathF.Sin(MathF.PI * MathF.Sqrt(at)), 1, chance).Drive(1.8f).Swell(0.25f, 0.9f))
        .With(-2, Fire(1.4f * size, chance), 0.05f);

    // ---- of all three ----

    /// <summary>The part of a blow that one feels: a low tone that drops within a blink.</summary>
    public static Wave Body(float frequency, float seconds)
    {
        var phase = 0f;
        return Wave.Of(seconds, time => MathF.Sin(phase += MathF.Tau * frequency * (1 + 2.4f * MathF.Exp(-time * 42)) / Wave.Rate))
            .Struck(0.0012f, seconds).Drive(2.2f);
    }

    /// <summary>A factor that changes all the time, as running water does.</summary>
    static Func<float, float> Gurgle(Random chance)
    {
        var (first, second) = (15 + 8 * chance.NextSingle(), 31 + 12 * chance.NextSingle());
        return time => 0.72f + 0.28f * MathF.Sin(first * time) * MathF.Sin(second * time);
    }
}
