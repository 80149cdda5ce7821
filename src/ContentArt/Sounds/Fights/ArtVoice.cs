using System.Globalization;
using System.Xml.Linq;
using static Vantor.ContentArt.Sounds.Elements;

namespace Vantor.ContentArt.Sounds;

/// <summary>
/// The sounds of the arts' effects in "content/arts": each part is heard at the moment when it is seen. Over them lies a note by which one knows the
/// people.
/// </summary>
static class ArtVoice
{
    /// <summary>The sound of each part, and its decibels against the weapon; a part with many shapes names its own by "Of".</summary>
    static readonly Dictionary<string, (float Decibels, Func<float, Random, Wave> Make)> parts = new()
    {
        ["Enso"] = (-2, Water), ["Stroke"] = (-3, Water), ["Surge"] = (-1, Surge), ["Spray"] = (-3, Spray), ["Drop"] = (-8, Spray),
        ["Mist"] = (-7, Mist), ["Puff"] = (-8, Mist), ["Wings"] = (-3, Wings), ["Ripple"] = (-4, static (size, chance) => Jade(392 / size, chance)),
        ["Palm"] = (-3, static (size, chance) => Jade(660 / size, chance)), ["Seal"] = (-3, static (size, chance) => Jade(440 / size, chance)),
        ["Moon"] = (-3, static (size, chance) => Jade(784 / size, chance)),
        ["SwordRain"] = (-4, static (_, chance) => Needles(1750, chance)),
        ["Stars"] = (-4, Stars), ["CraneStoop"] = (-3, Wings), ["Crash"] = (-4, Surge),
        ["Ladle"] = (-5, static (size, chance) => Jade(587 / size, chance)),
        ["MoonFall"] = (-4, static (size, chance) => Jade(392 / size, chance).With(-2, Spray(size, chance))),
        ["WaveGlow"] = (-4, Flurry), ["SplashGlow"] = (-8, Spray),

        ["Razor"] = (-2, Razor), ["Cross"] = (-1, static (size, chance) => Razor(size, chance).With(-1, Razor(size * 0.8f, chance), 0.055f)),
        ["Strings"] = (0, static (size, chance) => Silk(587 / size, chance)), ["MoonBlade"] = (-1, Moon), ["Crescents"] = (-4, Moon),
        ["Eclipse"] = (-3, Eclipse), ["NightBloom"] = (-6, Petals), ["Petals"] = (-8, Petals), ["Crows"] = (-4, Crows),

        ["Blaze"] = (-2, Fire), ["FireArc"] = (-1, Fire), ["Flame"] = (-4, Fire), ["Flare"] = (-7, Fire),
            ["Embers"] = (-7, static (size, chance) => Crackle(0.8f, (int)(26 * size), chance)),
        ["Thrust"] = (-2, Jet), ["Serpent"] = (-3, Jet), ["Sun"] = (-2, Sun), ["Pillar"] = (0, Eruption), ["Eruption"] = (-1, Eruption),
        ["Lava"] = (-2, Crack), ["Crack"] = (0, Crack), ["Meteor"] = (0, Meteor), ["Dragon"] = (0, Dragon),

        ["GreatLotus"] = (0, Surge), ["SwordMoon"] = (0, Moon), ["GreatDragon"] = (1, Dragon),
    };

    /// <summary>The sounds of falling things: drops, needles or glass.</summary>
    static readonly Func<float, Random,
        Wave>[] rains = [Spray, static (_, chance) => Needles(2600, chance), static (_, chance) => Needles(1750, chance)];

    /// <summary>The note of each people: jade, silk, bronze.</summary>
    static readonly (float Decibels, Func<float, Random, Wave> Make)[] notes =
    [
        (-5, static (pitch, chance) => Jade(294 * pitch, chance)),
            (-5, static (pitch, chance) => Silk(220 * pitch, chance).With(-9, Struck.Glass.Hit(880 * pitch, 0.6f))),
        (-5, static (pitch, chance) => Struck.Bell.Hit(147 * pitch, 1.5f).Add(Struck.Drum(74 * pitch, 0.5f, chance))),
    ];

    /// <param name="art">An element of the file, for a skill or a normal attack.</param>
    /// <param name="hits">The seconds of its blows.</param>
    /// <param name="size">The size of the effects, from 1 on; larger ones are deeper and last longer.</param>
    public static void Add(Wave wave, XElement art, int tribe, float[] hits, float size, float decibels, Random chance)
    {
        foreach (var part in art.Elements())
        {
            var on = (string?)part.Attribute("On");
            foreach (var hit in on == "each" ? hits : [on is null ? hits[^1] : hits[int.Parse(on, CultureInfo.InvariantCulture) - 1]])
                AddPart(part, hit);
        }

        void AddPart(XElement part, float hit)
        {
            if (part.Name.LocalName == "Object")
            {
                foreach (var inner in part.Elements()) AddPart(inner, hit);
                return;
            }
            var (volume, make) = part.Name.LocalName == "Rain" ? (-5, rains[tribe - 1])
                : parts.TryGetValue((string?)part.Attribute("Of") ?? "", out var shape) ? shape
                : parts.TryGetValue(part.Name.LocalName, out var kind) ? kind
                : throw new ContentError($"Nobody knows what \"{part.Name.LocalName}\" sounds like");

            // Parts of a kind follow so quickly that more than three would be one noise.
            const int heard = 3;
            var times = Math.Min((int?)part.Attribute("Repeat") ?? 1, heard);
            for (var i = 0; i < times; i++)
                wave.With(decibels + volume - 2 * i, make(size * (1 + 0.12f * i), chance), Math.Max(hit + Delay(part) + 0.07f * i, 0));
        }
    }

    /// <summary>Adds the people's own note; great skills have the deepest ones.</summary>
    /// <param name="place">The number of the skill, from 0 to 9.</param>
    public static void AddNote(Wave wave, int tribe, int place, float at, Random chance)
    {
        var (decibels, make) = notes[tribe - 1];
        wave.With(decibels + 0.3f * place, make(GameSounds.Scale(9 - place), chance), at);
    }

    /// <summary>The seconds that a part waits, which for repeated parts are those from one to the next.</summary>
    static float Delay(XElement part) => float.TryParse((string?)part.Attribute("Delay"), CultureInfo.InvariantCulture, out var delay) ? delay : 0;

    static Wave Stars(float size, Random chance)
    {
        var wave = new Wave();
        for (var i = 0; i < 7; i++) wave.Add(Jade(GameSounds.Scale(i + 2) * 294, chance), i * 0.07f, 0.7f);
        return wave;
    }

    /// <summary>Many quick blows of hands.</summary>
    static Wave Flurry(float size, Random chance)
    {
        var wave = new Wave();
        for (var i = 0; i < 10; i++)
            wave.With(-4 + 4 * chance.NextSingle(), Struck.Stone.Hit(430 + 260 * chance.NextSingle(), 0.08f).Add(Body(120, 0.08f)), i * 0.036f);
        return wave;
    }

    static Wave Needles(float frequency, Random chance)
    {
        var wave = new Wave();
        for (var i = 0; i < 22; i++)
            wave.Add(Struck.Glass.Hit(frequency * (1 + 0.9f * chance.NextSingle()), 0.12f + 0.2f * chance.NextSingle()),
                0.6f * chance.NextSingle(), 0.2f + 0.5f * chance.NextSingle());
        return wave;
    }
}
