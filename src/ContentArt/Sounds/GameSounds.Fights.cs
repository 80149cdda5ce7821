using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Sounds;

/// <summary>The sounds of weapons and bodies.</summary>
static partial class GameSounds
{
    /// <summary>The accent over the hardest blows.</summary>
    public static Wave Critical(float pitch, Random chance) => Hall.Yard.Around(new Wave()
        .With(6, Elements.Body(48 * pitch, 0.6f)).With(0, Wave.Noise(0.2f, chance).BandPass(time => 4800 - 15000 * time, 0.7f).Struck(0.0005f, 0.16f))
        .With(-4, Struck.Blade.Hit(1660 * pitch, 0.9f)), 0.35f);

    public static Wave Block(float pitch, Random chance) => Hall.Yard.Around(new Wave()
        .With(0, Struck.Blade.Hit(1380 * pitch, 0.8f).Add(Struck.Blade.Hit(1530 * pitch, 0.6f), 0.004f, 0.7f))
        .With(1, Elements.Body(120 * pitch, 0.12f)).With(-6, Wave.Noise(0.16f, chance).BandPass(6200, 3).Struck(0.001f, 0.15f), 0.01f), 0.2f);

    /// <summary>One blow of a bandit's blade, and the breath that he spends on it.</summary>
    public static Wave Slash(float pitch, Random chance) =>
        new Wave().Add(WeaponVoice.Of(WeaponKind.Sabre).Swing(0.4f * pitch, chance), Lands - WeaponVoice.Fastest)
            .With(-3, Shout(pitch, chance), Lands - 0.22f);

    /// <summary>A warlord's blade, with a low tone below it.</summary>
    public static Wave SlashHeavy(float pitch, Random chance) =>
        new Wave().Add(WeaponVoice.Of(WeaponKind.GreatSabre).Swing(1, chance), Lands - WeaponVoice.Fastest)
            .With(-2, Growl(0.8f * pitch, chance)).With(3, Elements.Body(50 * pitch, 0.4f), Lands);

    /// <summary>Somebody huge who lands and breaks the ground.</summary>
    public static Wave Quake(float pitch, Random chance) => Hall.Valley.Around(
        Noises.Thud(44 * pitch, 0.9f, chance).Times(1.6f).Add(Noises.Rustle(1.3f, 70, 0.04f, 420 * pitch, 1.1f, chance), 0.03f)
            .Add(Noises.Rustle(1.6f, 40, 0.03f, 1400 * pitch, 1, chance), 0.2f, 0.4f), 0.25f);

    /// <summary>Feet that slide over the ground, and the body that follows.</summary>
    public static Wave Thrown(float pitch, Random chance) =>
        Noises.Thud(90 * pitch, 0.2f, chance).Add(Noises.Rustle(0.5f, 46, 0.03f, 1300 * pitch, 0.8f, chance), 0.04f, 0.7f);

    /// <summary>Knees, body, and the cloth that settles over them.</summary>
    public static Wave Fallen(float pitch, Random chance) =>
        Cloth(pitch, chance).Times(0.6f).Add(Noises.Thud(80 * pitch, 0.2f, chance), 0.45f, 0.8f)
            .Add(Noises.Thud(62 * pitch, 0.32f, chance), 0.86f, 1.3f).Add(Noises.Rustle(0.4f, 20, 0.04f, 1100, 0.9f, chance), 0.9f, 0.5f);

    /// <summary>One foot on trodden earth.</summary>
    public static Wave Step(float pitch, Random chance) =>
        Noises.Thud(115 * pitch, 0.07f, chance).Add(Noises.Rustle(0.13f, 12, 0.018f, 2100 * pitch, 0.8f, chance), 0.012f, 1.2f);

    /// <summary>One foot on a floor of boards, which is hollow below.</summary>
    public static Wave BoardStep(float pitch, Random chance) => new Wave()
        .With(0, Struck.Wood.Hit((150 + 30 * chance.NextSingle()) * pitch, 0.13f)).With(-1, Noises.Thud(82 * pitch, 0.1f, chance))
        .With(-8, Struck.Wood.Hit((410 + 90 * chance.NextSingle()) * pitch, 0.06f), 0.035f);

    /// <summary>Some steps that grow quieter, since one soon stops listening to somebody who runs on.</summary>
    public static Wave Steps(float between, int count, float pitch, Random chance)
    {
        var wave = new Wave();
        for (var i = 0; i < count; i++) wave.Add(Step(pitch * (i % 2 == 0 ? 1 : 0.93f), chance), i * between, 1 - (float)i / count);
        return wave;
    }

    /// <summary>Two paws of an animal that carries a rider.</summary>
    public static Wave Paws(float pitch, Random chance) =>
        Step(0.72f * pitch, chance).Add(Step(0.78f * pitch, chance), 0.075f + 0.02f * chance.NextSingle(), 0.8f);

    /// <summary>An animal that snorts and leans into its harness.</summary>
    public static Wave Spur(float pitch, Random chance) => new Wave()
        .With(0, Wave.Noise(0.42f, chance).BandPass(time => (1500 - 1100 * time) * pitch, 1.1f).Swell(0.07f, 1.5f))
        .With(-3, Leather(pitch, chance), 0.1f);

    public static Wave Leap(float pitch, Random chance) =>
        Noises.Thud(130 * pitch, 0.07f, chance).Times(0.6f).Add(Noises.Whoosh(0.42f, 260, 1250 * pitch, chance, 0.35f), 0.02f)
            .Add(Cloth(pitch * 1.2f, chance), 0.05f, 0.4f);

    public static Wave Landed(float pitch, Random chance) =>
        Noises.Thud(78 * pitch, 0.22f, chance).Add(Noises.Rustle(0.3f, 22, 0.025f, 1700, 0.8f, chance), 0.015f, 0.7f);

    /// <summary>Inner force that is drawn together and let go.</summary>
    /// <param name="release">The second in which the force leaves the hands.</param>
    public static Wave Cast(float release, float pitch, Random chance) => Hall.Yard.Around(
        Noises.Whoosh(release + 0.3f, 200, 1500 * pitch, chance, release / (release + 0.3f))
            .Add(Struck.Bell.Hit(330 * pitch, 1.4f), release, 0.45f).Add(Struck.Chime.Hit(990 * pitch, 0.9f), release + 0.03f, 0.2f)
            .Add(Struck.Drum(70 * pitch, 0.4f, chance), release, 0.7f), 0.35f);

    /// <summary>A voice that heals: bell and flute over each other.</summary>
    public static Wave Calm(float pitch, Random chance) => Hall.Valley.Around(
        Struck.Bell.Hit(262 * pitch, 3).Times(0.6f)
            .Add(BambooFlute.Low.Play([new(0, 0.7f, 523 * pitch, 0.5f), new(0.7f, 1.1f, 587 * pitch, 0.4f)], chance), 0.15f, 0.5f), 0.3f);

    /// <summary>Somebody who appears or vanishes.</summary>
    public static Wave Vanish(float pitch, Random chance) =>
        Hall.Valley.Around(Noises.Whoosh(0.9f, 300, 2700 * pitch, chance, 0.6f).Add(Sparkle(pitch, chance), 0.25f, 0.45f), 0.25f);

    /// <summary>Arms through water.</summary>
    public static Wave Swim(float pitch, Random chance) =>
        Wave.Noise(0.6f, chance).BandPass(time => 700 + 900 * time, 0.9f).Swell(0.2f).Add(Noises.Drops(0.9f, 16, chance), 0.15f, 0.6f);

    public static Wave Applause(float pitch, Random chance)
    {
        var wave = Struck.Drum(82 * pitch, 0.5f, chance);
        for (var i = 0; i < 7; i++)
            wave.Add(Wave.Noise(0.04f, chance).BandPass(1500 * pitch * (0.9f + 0.2f * chance.NextSingle()), 1.6f)
                .Struck(0.001f, 0.035f), 0.15f + i * 0.14f, 0.8f);
        return wave.Add(Struck.Drum(82 * pitch, 0.5f, chance), 0.55f, 0.8f);
    }
}
