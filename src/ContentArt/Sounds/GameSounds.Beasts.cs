namespace Vantor.ContentArt.Sounds;

/// <summary>The voices of animals, spirits and giants; a lower pitch makes a larger throat.</summary>
static partial class GameSounds
{
    /// <summary>The second at which the blows of all monsters land.</summary>
    const float Lands = 0.5f;

    // ---- a wolf ----

    /// <summary>A short snarl, and teeth that close on something.</summary>
    public static Wave Bark(float pitch, Random chance) => new Wave()
        .With(0, Noises.Throat(0.3f, at => (135 + 170 * MathF.Sin(MathF.PI * at)) * pitch,
            at => (480 + 620 * MathF.Sin(MathF.PI * at)) * MathF.Sqrt(pitch), 0.75f, chance).Swell(0.16f, 0.8f), Lands - 0.26f)
        .With(-6, Struck.Wood.Hit(1150 * pitch, 0.04f), Lands);

    public static Wave Yelp(float pitch, Random chance) =>
        Noises.Throat(0.24f, at => (560 + 330 * MathF.Sin(MathF.PI * MathF.Sqrt(at))) * pitch, at => 1150 + 500 * MathF.Sin(MathF.PI * at),
            0.15f, chance).Swell(0.05f, 0.8f);

    /// <summary>A dying wolf, which falls.</summary>
    public static Wave Whine(float pitch, Random chance) => new Wave()
        .With(0, Noises.Throat(0.75f, at => (690 - 400 * at + 18 * MathF.Sin(at * 44)) * pitch,
            at => (1250 - 500 * at) * MathF.Sqrt(pitch), 0.2f, chance).Swell(0.08f, 1))
        .With(-1, Thrown(pitch, chance), 0.5f);

    public static Wave Howl(float pitch, Random chance) => Hall.Yard.Around(
        Noises.Throat(1.6f, at => (250 + 190 * MathF.Sin(MathF.PI * MathF.Sqrt(at))) * pitch,
            at => (480 + 260 * MathF.Sin(MathF.PI * at)) * MathF.Sqrt(pitch), 0.1f, chance).Swell(0.5f, 0.8f), 0.35f);

    // ---- a boar ----

    public static Wave Grunt(float pitch, Random chance) =>
        Noises.Throat(0.3f, at => (95 + 45 * MathF.Sin(MathF.PI * at)) * pitch, at => (380 + 380 * at) * MathF.Sqrt(pitch), 0.95f, chance)
            .Swell(0.1f, 0.8f)
            .Add(Wave.Noise(0.22f, chance).BandPass(1500 * MathF.Sqrt(pitch), 1.5f).Swell(0.1f, 1.4f), 0.04f, 0.25f);

    /// <summary>A boar that runs into something.</summary>
    public static Wave Charge(float pitch, Random chance) => new Wave()
        .With(-4, Grunt(1.1f * pitch, chance)).With(0, Grunt(0.9f * pitch, chance), Lands - 0.2f).With(1, Elements.Body(82 * pitch, 0.2f), Lands);

    public static Wave Squeal(float pitch, Random chance) =>
        Noises.Throat(0.4f, at => (520 + 340 * MathF.Sin(MathF.PI * at) + 70 * MathF.Sin(at * 40)) * pitch,
            at => 1300 + 600 * at, 0.6f, chance).Swell(0.09f, 0.8f);

    public static Wave LastSqueal(float pitch, Random chance) => new Wave()
        .With(0, Noises.Throat(0.85f, at => (840 - 480 * at + 60 * MathF.Sin(at * 70)) * pitch, at => 1900 - 900 * at, 0.65f, chance)
            .Swell(0.1f, 0.9f))
        .With(2, Thrown(0.8f * pitch, chance), 0.55f);

    // ---- a man ----

    public static Wave Shout(float pitch, Random chance) =>
        Noises.Throat(0.24f, at => (128 + 60 * MathF.Sin(MathF.PI * at)) * pitch,
            at => (560 + 260 * MathF.Sin(MathF.PI * at)) * MathF.Sqrt(pitch), 0.45f, chance).Swell(0.05f, 0.9f);

    /// <summary>A dying man, who falls.</summary>
    public static Wave Cry(float pitch, Random chance) => new Wave()
        .With(0, Noises.Throat(0.7f, at => (190 - 95 * at) * pitch, at => (720 - 330 * at) * MathF.Sqrt(pitch), 0.5f, chance).Swell(0.08f, 0.9f))
        .With(-1, Fallen(1, chance), 0.15f);

    // ---- whoever is larger than a man ----

    public static Wave Growl(float pitch, Random chance) =>
        Noises.Throat(0.8f, at => (66 + 26 * at) * pitch, at => (400 + 330 * at) * MathF.Sqrt(pitch), 1, chance).Swell(0.4f, 0.7f);

    /// <summary>A giant's roar with two tones, of the chest and of the head.</summary>
    public static Wave Roar(float pitch, Random chance)
    {
        return Hall.Yard.Around(new Wave().With(0, Voice(1, 1)).With(-3, Voice(1.51f, 1.3f))
            .With(-5, Wave.Noise(1.2f, chance).BandPass(time => 900 + 500 * MathF.Sin(time * 3), 0.9f).Swell(0.3f, 1)).Drive(1.5f), 0.3f);

        Wave Voice(float higher, float wider) =>
            Noises.Throat(1.3f, at => (70 + 52 * MathF.Sin(MathF.PI * MathF.Sqrt(at))) * pitch * higher,
                at => (380 + 560 * MathF.Sin(MathF.PI * MathF.Sqrt(at))) * MathF.Sqrt(pitch) * wider, 1, chance).Swell(0.25f, 0.8f);
    }

    /// <summary>A giant's club on its way, with his breath.</summary>
    public static Wave Smash(float pitch, Random chance) => new Wave()
        .With(0, Growl(1.25f * pitch, chance).Until(0.6f).Fade(end: 0.2f))
        .With(-1, Noises.Whoosh(0.5f, 110, 900 * pitch, chance, 0.7f), Lands - 0.38f)
        .With(3, Elements.Body(52, 0.35f), Lands);

    /// <summary>A giant who falls like a tree.</summary>
    public static Wave Topple(float pitch, Random chance) => new Wave()
        .With(0, Noises.Throat(1.1f, at => (120 - 66 * at) * pitch, at => (880 - 520 * at) * MathF.Sqrt(pitch), 1, chance).Swell(0.15f, 0.9f))
        .With(2, Elements.Crack(1.2f, chance), 0.85f);

    /// <summary>A spirit's breath: air through bells that bend.</summary>
    public static Wave Moan(float pitch, Random chance) => Hall.Yard.Around(
        Wave.Noise(1.5f, chance).BandPass(time => (330 + 90 * MathF.Sin(time * 4)) * pitch, 22).Times(2.5f)
            .Add(Wave.Noise(1.5f, chance).BandPass(time => (495 + 120 * MathF.Sin(time * 3.1f + 1)) * pitch, 26), volume: 2)
            .Add(Struck.Bell.Hit(311 * pitch, 1.5f), volume: 0.1f).Swell(0.6f, 0.9f), 0.35f);

    /// <summary>A spirit's blow: the breath of <see cref="Moan"/>, sudden and short.</summary>
    public static Wave Gust(float pitch, Random chance) =>
        Moan(pitch, chance).Shape(static time => time < 0.4f ? 0 : MathF.Exp(-6 * (time - 0.4f))).From(0.38f)
            .Add(Noises.Whoosh(0.35f, 300, 1600 * pitch, chance, 0.4f));

    public static Wave ColdHand(float pitch, Random chance) => new Wave().Add(Gust(pitch, chance), Lands - 0.14f);
}
