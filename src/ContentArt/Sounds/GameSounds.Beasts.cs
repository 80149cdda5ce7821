namespace Vantor.ContentArt.Sounds;

/// <summary>The voices of animals, spirits and giants; a lower pitch makes a larger throat.</summary>
static partial class GameSounds
{
    /// <summary>A short bark or a snap.</summary>
    public static Wave Bark(float pitch, Random chance) =>
        Noises.Throat(0.26f, at => (150 + 190 * MathF.Sin(MathF.PI * at)) * pitch, at => (520 + 520 * MathF.Sin(MathF.PI * at)) * MathF.Sqrt(pitch), 0.7f, chance).Swell(0.07f, 0.8f);

    /// <summary>A man who strikes, or is struck.</summary>
    public static Wave Shout(float pitch, Random chance) =>
        Noises.Throat(0.24f, at => (128 + 60 * MathF.Sin(MathF.PI * at)) * pitch, at => (560 + 260 * MathF.Sin(MathF.PI * at)) * MathF.Sqrt(pitch), 0.45f, chance).Swell(0.05f, 0.9f);

    /// <summary>His last breath, and then the ground.</summary>
    public static Wave Cry(float pitch, Random chance) => new Wave()
        .With(0, Noises.Throat(0.7f, at => (190 - 95 * at) * pitch, at => (720 - 330 * at) * MathF.Sqrt(pitch), 0.5f, chance).Swell(0.08f, 0.9f))
        .With(-1, Fallen(1, chance), 0.15f);

    public static Wave Growl(float pitch, Random chance) =>
        Noises.Throat(0.9f, at => (62 + 22 * at) * pitch, at => (380 + 240 * at) * MathF.Sqrt(pitch), 1, chance)
            .Shape(time => 0.75f + 0.25f * MathF.Sin(time * 130 * pitch)).Swell(0.5f, 0.7f);

    public static Wave Whine(float pitch, Random chance) =>
        Noises.Throat(0.5f, at => (620 - 260 * at) * pitch, at => (1100 - 300 * at) * MathF.Sqrt(pitch), 0.35f, chance).Swell(0.08f, 0.8f);

    public static Wave Howl(float pitch, Random chance) => Hall.Valley.Around(
        Noises.Throat(1.6f, at => (250 + 190 * MathF.Sin(MathF.PI * MathF.Sqrt(at))) * pitch, at => (480 + 260 * MathF.Sin(MathF.PI * at)) * MathF.Sqrt(pitch), 0.12f, chance).Swell(0.5f, 0.8f), 0.2f);

    public static Wave Grunt(float pitch, Random chance) =>
        Noises.Throat(0.3f, at => (95 + 45 * MathF.Sin(MathF.PI * at)) * pitch, at => (320 + 330 * at) * MathF.Sqrt(pitch), 0.95f, chance).Swell(0.12f, 0.8f);

    public static Wave Squeal(float pitch, Random chance) =>
        Noises.Throat(0.7f, at => (480 + 320 * MathF.Sin(MathF.PI * at) + 60 * MathF.Sin(at * 60)) * pitch, at => 1250 + 500 * at, 0.55f, chance).Swell(0.2f, 0.8f);

    public static Wave Roar(float pitch, Random chance) => Hall.Valley.Around(
        Noises.Throat(1.4f, at => (66 + 46 * MathF.Sin(MathF.PI * at)) * pitch, at => (330 + 420 * MathF.Sin(MathF.PI * MathF.Sqrt(at))) * MathF.Sqrt(pitch), 1, chance)
            .Drive(1.6f).Swell(0.35f, 0.8f), 0.22f);

    /// <summary>A breath of the other world: air through bells that bend.</summary>
    public static Wave Moan(float pitch, Random chance) => Hall.Valley.Around(
        Wave.Noise(1.5f, chance).BandPass(time => (330 + 90 * MathF.Sin(time * 4)) * pitch, 22).Times(2.5f)
            .Add(Wave.Noise(1.5f, chance).BandPass(time => (495 + 120 * MathF.Sin(time * 3.1f + 1)) * pitch, 26), volume: 2)
            .Add(Struck.Bell.Hit(311 * pitch, 1.5f), volume: 0.1f).Swell(0.6f, 0.9f), 0.35f);

    /// <summary>The same breath as a blow.</summary>
    public static Wave Gust(float pitch, Random chance) =>
        Moan(pitch, chance).Shape(static time => time < 0.4f ? 0 : MathF.Exp(-6 * (time - 0.4f))).From(0.38f).Add(Noises.Whoosh(0.35f, 300, 1600 * pitch, chance, 0.4f));
}
