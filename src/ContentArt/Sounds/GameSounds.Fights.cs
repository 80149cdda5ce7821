using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Sounds;

/// <summary>What weapons and bodies do.</summary>
static partial class GameSounds
{
    /// <summary>The air that a weapon parts on its way; it is fastest just before the end.</summary>
    public static Wave Swing(WeaponKind weapon, float force, Random chance)
    {
        var (low, high, seconds, ring) = weapon switch
        {
            WeaponKind.Sword => (600, 3400, 0.24f, 2300),
            WeaponKind.Sabre => (450, 2500, 0.26f, 1750),
            WeaponKind.TwinBlades => (700, 3800, 0.20f, 2600),
            WeaponKind.GreatSabre => (260, 1700, 0.32f, 1250),
            WeaponKind.Glaive => (220, 1450, 0.34f, 1050),
            WeaponKind.Spear => (380, 2100, 0.22f, 1900),
            _ => (350, 1500, 0.22f, 0),
        };
        var tuned = 0.92f + 0.16f * chance.NextSingle();
        var wave = Noises.Whoosh(seconds * (0.9f + 0.25f * force), low, high * tuned, chance, 0.7f);
        if (ring > 0) wave.Add(Struck.Blade.Hit(ring * tuned, 0.35f).Struck(0.08f, 0.3f), seconds * 0.35f, 0.012f + 0.02f * force);
        if (weapon is WeaponKind.Lute) wave.Times(0.35f).Add(Strum([0, 2, 4, 5], 196, PluckedString.Lute, chance), seconds * 0.5f);
        if (weapon is WeaponKind.Zither) wave.Times(0.35f).Add(Strum([0, 3, 5, 7], 147, PluckedString.Zither, chance), seconds * 0.5f);
        return wave;
    }

    static Wave Strum(int[] steps, float key, PluckedString kind, Random chance)
    {
        var wave = new Wave();
        foreach (var (i, step) in steps.Index()) wave.Add(kind.Pluck(key * Scale(step + chance.Next(2)), 1.2f, chance), i * 0.014f, 0.7f);
        return wave;
    }

    /// <summary>A weapon meets a body: the cut, the blow under it and what the weapon itself does.</summary>
    public static Wave Hit(WeaponKind weapon, float force, Random chance)
    {
        var tuned = 0.9f + 0.2f * chance.NextSingle();
        var blow = Noises.Thud((105 - 25 * force) * tuned, 0.16f + 0.12f * force, chance);
        var cut = Wave.Noise(0.12f, chance).BandPass(time => (5200 - 26000 * time) * tuned, 1.1f).Struck(0.002f, 0.11f);
        return weapon switch
        {
            WeaponKind.Gauntlets => blow.Times(1.2f).Add(Struck.Stone.Hit(540 * tuned, 0.08f), volume: 0.35f).Add(cut, volume: 0.25f),
            WeaponKind.Lute or WeaponKind.Zither =>
                blow.Add(Struck.Bell.Hit(330 * tuned, 0.5f), volume: 0.22f).Add(PluckedString.Lute.Pluck(165 * tuned, 0.5f, chance), volume: 0.6f),
            WeaponKind.Spear => blow.Add(cut, volume: 0.8f).Add(Struck.Wood.Hit(300 * tuned, 0.08f), volume: 0.35f),
            _ => blow.Add(cut, volume: 1.1f).Add(Struck.Blade.Hit((weapon is WeaponKind.GreatSabre or WeaponKind.Glaive ? 1150 : 1900) * tuned, 0.28f), volume: 0.10f),
        };
    }

    /// <summary>The accent over a blow that hits hardest.</summary>
    public static Wave Critical(float pitch, Random chance) => Hall.Yard.Around(
        Struck.Drum(64 * pitch, 0.6f, chance).Times(1.2f).Add(Struck.Blade.Hit(2100 * pitch, 0.9f), volume: 0.22f)
            .Add(Wave.Noise(0.2f, chance).HighPass(3000).Struck(0.001f, 0.14f), volume: 0.5f), 0.3f);

    /// <summary>Blade on blade.</summary>
    public static Wave Block(float pitch, Random chance) => Hall.Yard.Around(
        Struck.Blade.Hit(1380 * pitch, 0.8f).Add(Struck.Blade.Hit(1530 * pitch, 0.6f), 0.004f, 0.7f)
            .Add(Noises.Thud(140 * pitch, 0.1f, chance), volume: 1.2f), 0.2f);

    /// <summary>One blow of a bandit's blade.</summary>
    public static Wave Slash(float pitch, Random chance) => Swing(WeaponKind.Sabre, 0.4f * pitch, chance);

    /// <summary>A warlord's blade, with the ground under it.</summary>
    public static Wave SlashHeavy(float pitch, Random chance) =>
        Swing(WeaponKind.Glaive, 1, chance).Add(Growl(0.7f * pitch, chance), volume: 0.35f).Add(Noises.Thud(70 * pitch, 0.3f, chance), 0.28f, 0.7f);

    /// <summary>Someone huge lands: earth breaks and stones roll.</summary>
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
        Noises.Thud(115 * pitch, 0.07f, chance).Add(Noises.Rustle(0.1f, 9, 0.018f, 1900 * pitch, 0.8f, chance), 0.012f, 0.55f);

    /// <summary>Some steps that grow quieter: whoever runs on is soon no longer listened to.</summary>
    public static Wave Steps(float between, int count, float pitch, Random chance)
    {
        var wave = new Wave();
        for (var i = 0; i < count; i++) wave.Add(Step(pitch * (i % 2 == 0 ? 1 : 0.93f), chance), i * between, 1 - (float)i / count);
        return wave;
    }

    public static Wave Hooves(float pitch, Random chance)
    {
        var wave = new Wave();
        for (var i = 0; i < 18; i++)
        {
            var hoof = Struck.Wood.Hit((240 + 40 * (i % 3)) * pitch, 0.06f).Times(0.5f).Add(Noises.Thud(100 * pitch, 0.08f, chance));
            wave.Add(hoof, i / 3 * 0.6f + i % 3 * 0.13f, 1 - i / 20f);
        }
        return wave;
    }

    public static Wave Leap(float pitch, Random chance) =>
        Noises.Thud(130 * pitch, 0.07f, chance).Times(0.6f).Add(Noises.Whoosh(0.42f, 260, 1250 * pitch, chance, 0.35f), 0.02f).Add(Cloth(pitch * 1.2f, chance), 0.05f, 0.4f);

    public static Wave Landed(float pitch, Random chance) =>
        Noises.Thud(78 * pitch, 0.22f, chance).Add(Noises.Rustle(0.3f, 22, 0.025f, 1700, 0.8f, chance), 0.015f, 0.7f);

    /// <summary>Inner force that is drawn together and let go.</summary>
    /// <param name="release">The second in which it leaves the hands.</param>
    public static Wave Cast(float release, float pitch, Random chance) => Hall.Yard.Around(
        Noises.Whoosh(release + 0.3f, 200, 1500 * pitch, chance, release / (release + 0.3f))
            .Add(Struck.Bell.Hit(330 * pitch, 1.4f), release, 0.45f).Add(Struck.Chime.Hit(990 * pitch, 0.9f), release + 0.03f, 0.2f)
            .Add(Struck.Drum(70 * pitch, 0.4f, chance), release, 0.7f), 0.35f);

    /// <summary>A voice that heals: bell and flute over each other.</summary>
    public static Wave Calm(float pitch, Random chance) => Hall.Valley.Around(
        Struck.Bell.Hit(262 * pitch, 3).Times(0.6f).Add(BambooFlute.Low.Play([new(0, 0.7f, 523 * pitch, 0.5f), new(0.7f, 1.1f, 587 * pitch, 0.4f)], chance), 0.15f, 0.5f), 0.3f);

    /// <summary>Someone comes out of nothing, or goes there.</summary>
    public static Wave Vanish(float pitch, Random chance) =>
        Hall.Valley.Around(Noises.Whoosh(0.9f, 300, 2700 * pitch, chance, 0.6f).Add(Sparkle(pitch, chance), 0.25f, 0.45f), 0.25f);

    /// <summary>Arms through water.</summary>
    public static Wave Swim(float pitch, Random chance) =>
        Wave.Noise(0.6f, chance).BandPass(time => 700 + 900 * time, 0.9f).Swell(0.2f).Add(Noises.Drops(0.9f, 16, chance), 0.15f, 0.6f);

    public static Wave Applause(float pitch, Random chance)
    {
        var wave = Struck.Drum(82 * pitch, 0.5f, chance);
        for (var i = 0; i < 7; i++) wave.Add(Wave.Noise(0.04f, chance).BandPass(1500 * pitch * (0.9f + 0.2f * chance.NextSingle()), 1.6f).Struck(0.001f, 0.035f), 0.15f + i * 0.14f, 0.8f);
        return wave.Add(Struck.Drum(82 * pitch, 0.5f, chance), 0.55f, 0.8f);
    }
}
