using System.Globalization;
using System.Xml.Linq;
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Effects;

/// <summary>
/// What shows while people strike with one of their weapons: each blade leaves its trace exactly where the motion leads
/// it, and skills add light to the moment in which they hit. Men and women of a people share their effects.
/// </summary>
sealed class FighterEffects
{
    /// <summary>The effects of the ten skills of each weapon; the third and the eighth strike all around.</summary>
    static readonly int[][] skillEffects =
    [
        [25, 26, 27, 28, 29, 66, 67, 88, 91, 92], [30, 31, 32, 33, 34, 68, 69, 89, 93, 94], [35, 38, 41, 42, 45, 70, 73, 90, 95, 98],
    ];

    const int NoSkill = -1, FirstArea = 2, SecondArea = 7;

    /// <summary>The colour of each people's effects.</summary>
    static readonly string[] paints = ["8FBCFF", "BC9DFF", "FF9C7C"];

    const string OutcastPaint = "E6D2AC";

    readonly int tribe, weapon;
    readonly string paint;
    readonly WeaponKind kind;
    readonly Dictionary<string, Motion> motions;

    FighterEffects(int tribe, int weapon, Dictionary<string, Motion> motions)
    {
        (this.tribe, this.weapon, this.motions, paint) = (tribe, weapon, motions, paints[tribe - 1]);
        kind = (WeaponKind)((tribe - 1) * 3 + weapon - 1);
    }

    bool HasBlade => BladeTrace.IsLeftBy(kind);

    /// <summary>The effects of a people's weapons.</summary>
    public static IEnumerable<(string Asset, XElement Content)> Of(int tribe)
    {
        var motions = PeopleMotions.Of(tribe, Figure.Man).SelectMany(static motion => motion.Names.Select(name => (name, motion.Motion)))
            .ToDictionary(static named => named.name, static named => named.Motion);
        return Enumerable.Range(1, 3).SelectMany(weapon => new FighterEffects(tribe, weapon, motions).Make());
    }

    IEnumerable<(string Asset, XElement Content)> Make()
    {
        for (var attack = 0; attack < 3; attack++)
        {
            var motion = 12 + 4 * weapon + attack;
            yield return ($"{1 + 3 * weapon + attack:D3}.prefab", Strike(motion, NoSkill, paint));
        }
        for (var skill = 0; skill < 10; skill++)
        {
            var (motion, effect) = (56 + 10 * weapon + skill, skillEffects[weapon - 1][skill]);
            yield return ($"{effect:D3}.prefab", Strike(motion, skill, paint));
            if (skill != SecondArea) continue;

            // Outcasts have their own great strike, and a festive dress turns it into blossoms.
            yield return ($"{effect:D3}_1.prefab", Strike(motion, skill, OutcastPaint));
            yield return ($"{114 + weapon:D3}.prefab", Strike(motion, skill, paint, scattered: "Petal"));
            yield return ($"{114 + weapon:D3}_1.prefab", Strike(motion, skill, OutcastPaint, scattered: "Petal"));
        }

        // Riders strike from the saddle: a first blow, and then those of the ten skills.
        for (var skill = 0; skill <= 10; skill++)
            foreach (var (number, motion) in new[] { (105, 12 + 4 * weapon), (106, 57 + 10 * weapon) })
                yield return ($"{number}_{tribe:D3}_{weapon:D3}{(skill == 0 ? "" : $"_{skill:D3}")}.prefab", Sweep(motion, skill));
    }

    XElement Strike(int motion, int skill, string color, string scattered = "")
    {
        var strike = Element("Object", ("Layer", "EFFECT"));
        if (HasBlade)
            foreach (var (tip, heel, line) in BladeTrace.Of(motions[$"A_{motion:D3}"], kind, PeopleMotions.CutsOf(tribe, weapon, motion)))
                strike.Add(Element("Trace", ("Color", color), ("Tip", tip), ("Heel", heel), ("Line", Text(line)), ("Seconds", Text(0.22f + 0.02f * skill))));
        var hits = PeopleMotions.HitsOf(tribe, weapon, motion).ToList();
        foreach (var hit in hits)
        {
            if (!HasBlade) strike.Add(Element("Tone", ("Color", color), ("Delay", Text(hit)), ("Size", Text(0.86f + 0.06f * skill))));
            else if (skill != NoSkill) strike.Add(Element("Flash", ("Color", color), ("Delay", Text(hit)), ("Size", Text(0.6f + 0.06f * skill))));
        }
        if (skill is FirstArea or SecondArea)
            strike.Add(Element("Release", ("Color", color), ("Delay", Text(hits[^1])), ("Size", skill == FirstArea ? "1.1" : "1.5")));
        if (scattered != "") strike.Add(Element("Scatter", ("Of", scattered), ("Delay", Text(hits[^1]))));
        return strike;
    }

    XElement Sweep(int motion, int skill)
    {
        var strike = Element("Object", ("Layer", "EFFECT"));
        foreach (var hit in PeopleMotions.HitsOf(tribe, weapon, motion))
            strike.Add(Element("Sweep", ("Color", paint), ("Delay", Text(hit)), ("Size", Text(1 + 0.06f * skill))));
        return strike;
    }

    static XElement Element(string name, params (string Name, string Value)[] attributes) =>
        new(name, attributes.Select(static attribute => new XAttribute(attribute.Name, attribute.Value)));

    internal static string Text(float number) => number.ToString("0.###", CultureInfo.InvariantCulture);
}
