using System.Xml.Linq;
using Vantor.ContentArt.Effects;
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Sounds;

/// <summary>
/// The sounds of people: their motions by number, and the blows they land. Men and women of a people sound alike; each weapon has its own voice,
/// heard where the motion strikes, and each skill sounds like its effects.
/// </summary>
public sealed class FighterSounds : Recipe
{
    const int NoSkill = -1;

    /// <summary>Motions that sound alike with every weapon.</summary>
    static readonly (int[] Motions, float Volume, Func<Random, Wave> Make)[] common =
    [
        ([1, 102], 0, static chance => GameSounds.Vanish(1, chance)),
        ([6, 7, 8, 9], Mix.Steps, static chance => GameSounds.Steps(0.3f, 6, 1, chance)),
        ([28, 29, 30], 0, static chance => GameSounds.Block(1, chance)),
        ([31], 0, static chance => GameSounds.Thrown(1, chance)),
        ([32], Mix.Clothes, static chance => GameSounds.Chime(0.5f, chance)),
        ([33, 108], 0, static chance => GameSounds.Fallen(1, chance)),
        ([34, 42, 44], Mix.Clothes, static chance => GameSounds.Cloth(0.9f, chance)),
        ([39], 0, static chance => WeaponVoice.Of(WeaponKind.Gauntlets).Swing(0.3f, chance)),
        ([40], Mix.Clothes, static chance => GameSounds.Gulp(1, chance)),
        ([45], Mix.Clothes, static chance => GameSounds.Cloth(1.1f, chance)),
        ([46], 0, static chance => GameSounds.Gather(1.2f, chance)),
        ([47], 0, static chance => GameSounds.Applause(1, chance)),
        ([48], 0, static chance => GameSounds.Calm(1, chance)),
        ([50], Mix.Clothes, static chance => GameSounds.Leap(1.2f, chance)),
        ([51], 0, static chance => GameSounds.Leap(0.8f, chance)),
        ([96], Mix.Clothes, static chance => GameSounds.Leap(1.1f, chance)),
        ([55], 0, static chance => GameSounds.Landed(0.85f, chance)),
        ([99], Mix.Clothes, static chance => GameSounds.Landed(1.1f, chance)),
        ([56, 57], 0, static chance => GameSounds.Cast(0.5f, 0.8f, chance)),
        ([58, 113], 0, static chance => GameSounds.Gather(0.9f, chance)),
        ([60], 0, static chance => GameSounds.Gather(0.7f, chance)),
        ([61, 62, 117, 118], 0, static chance => GameSounds.Cast(0.66f, 1, chance)),
        ([63, 64, 65, 119, 120, 121], 0, static chance => GameSounds.Cast(0.66f, 1.5f, chance)),
        ([104], Mix.Clothes, static chance => GameSounds.Spur(1, chance)),
        ([109, 110], Mix.Clothes, static chance => GameSounds.Swim(1, chance)),
        ([112, 122], 0, static chance => GameSounds.Vanish(0.75f, chance)),
    ];

    /// <summary>The number of sounds for each skill, of which the game draws one.</summary>
    const int SkillSounds = 2;

    /// <summary>
    /// The numbers of blows' sounds: of no weapon, of a normal attack, after which those of skills follow, and of an accent over them.
    /// </summary>
    const int Unarmed = 0, Normal = 1, Critical = 12;

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Sounds", "src/ContentArt/People", "src/ContentArt/Modelling", FighterEffects.Arts];

    public override void Make(ContentOutput output) => Parallel.ForEach(All(output.Repository), sound => sound.Write(output));

    internal static IEnumerable<NamedSound> All(string repository)
    {
        foreach (var (motions, volume, make) in common)
            yield return new([.. from tribe in Enumerable.Range(1, 3) from motion in motions from asset in Motion(tribe,
                $"{motion:D3}") select asset], volume, () => make(new(motions[0])));

        for (var tribe = 1; tribe <= 3; tribe++)
            for (var weapon = 1; weapon <= 3; weapon++)
                foreach (var sound in OfWeapon(repository, tribe, weapon)) yield return sound;
    }

    static IEnumerable<NamedSound> OfWeapon(string repository, int tribe, int weapon)
    {
        var kind = (WeaponKind)((tribe - 1) * 3 + weapon - 1);
        var voice = WeaponVoice.Of(kind);
        var arts = XElement.Load(Path.Combine(repository, FighterEffects.Arts, $"{kind}.xml"));
        var (firstAttack, firstSkill) = (12 + 4 * weapon, 56 + 10 * weapon);
        for (var attack = 0; attack < 3; attack++) yield return Blows(firstAttack + attack, NoSkill, $"{firstAttack + attack:D3}");
        for (var skill = 0; skill < 10; skill++)
            for (var take = 1; take <= SkillSounds; take++) yield return Blows(firstSkill + skill, skill, $"{firstSkill + skill:D3}_{take}");

        // Riders strike as on foot; their strongest blow has a number for each weapon.
        yield return Blows(firstAttack, NoSkill, weapon == 1 ? ["105", "106", "123", "124", "125", "126"] : [$"{125 + weapon}"]);

        for (var variant = 0; variant <= Critical; variant++)
        {
            var (number, seed) = (variant, variant + 100 * (int)kind);
            yield return new([.. Genders.Select(gender => $"hitsound/H_{tribe:D3}_{gender:D3}_{weapon:D3}_{number:D3}")],
                Mix.Hits + 0.25f * number, () => number switch
            {
                Critical => GameSounds.Critical(1, new(seed)),
                Unarmed => WeaponVoice.Of(WeaponKind.Gauntlets).Hit(0, new(seed)),
                Normal => voice.Hit(0, new(seed)),
                _ => Hall.Yard.Around(voice.Hit(0.1f * (number - Normal), new(seed)), 0.03f * number),
            });
        }

        NamedSound Blows(int motion, int skill, params string[] names) =>
            new([.. names.SelectMany(name => Motion(tribe, name))], skill == NoSkill ? Mix.Swings : Mix.Skills + 0.35f * skill, () =>
            {
                var chance = new Random(names[0].Aggregate(tribe, static (seed, letter) => seed * 31 + letter));
                float[] hits = [.. PeopleMotions.HitsOf(tribe, weapon, motion)];
                var wave = Swings(voice, hits, Math.Max(skill, 0) / 9f, chance);
                if (skill == NoSkill) ArtVoice.Add(wave, arts.Element("Attack")!, tribe, hits, 0.7f, -7, chance);
                else
                {
                    ArtVoice.Add(wave, arts.Elements("Art").ElementAt(skill), tribe, hits, 1 + 0.07f * skill, -2, chance);
                    ArtVoice.AddNote(wave, tribe, skill, hits[^1], chance);
                }

                // Few sounds can be heard at a time, so each is short enough to make room for the next.
                var rings = skill == NoSkill ? 0.45f : 0.9f + 0.06f * skill;
                return wave.Until(Math.Min(wave.Seconds, hits[^1] + rings)).Fade(end: rings * 0.6f);
            });
    }

    static readonly int[] Genders = [1, 2];

    static IEnumerable<string> Motion(int tribe, string name) =>
        Genders.Select(gender => $"c_{tribe:D3}_{gender:D3}_sound/C_{tribe:D3}_{gender:D3}_{name}");

    /// <summary>A swing for every blow, whose fastest moment meets the hit; the last one is the strongest.</summary>
    static Wave Swings(WeaponVoice voice, float[] hits, float force, Random chance)
    {
        var wave = new Wave();
        foreach (var (i, hit) in hits.Index())
        {
            var (swing, early) = (voice.Swing(Math.Min(force + 0.15f * i, 1), chance), WeaponVoice.Fastest - hit);
            wave.Add(early > 0 ? swing.From(early) : swing, Math.Max(-early, 0), 0.75f + 0.25f * (i + 1) / hits.Length);
        }
        return wave;
    }
}
