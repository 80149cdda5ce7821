using System.Globalization;
using System.Xml.Linq;
using Vantor.ContentArt.Creatures;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>
/// What shows while people strike with one of their weapons: each blade leaves its trace exactly where the motion leads
/// it, and each skill adds its own picture when it hits. Men and women of a people share their effects.
/// </summary>
sealed class FighterEffects
{
    /// <summary>The effects of the ten skills of each weapon; the third and the eighth strike all around.</summary>
    static readonly int[][] skillEffects =
    [
        [25, 26, 27, 28, 29, 66, 67, 88, 91, 92], [30, 31, 32, 33, 34, 68, 69, 89, 93, 94], [35, 38, 41, 42, 45, 70, 73, 90, 95, 98],
    ];

    const int NoSkill = -1, SecondArea = 7;

    /// <summary>How large the strokes of the three plain attacks are: a chain begins short and quick, swings wide and ends heavily.</summary>
    static readonly float[] chain = [1, 1.15f, 1.35f];

    /// <summary>How much broader the strokes of plain attacks are: nothing else shows beside them, and they must be read from afar.</summary>
    const float PlainBreadth = 1.5f;

    /// <summary>The number of the flourish with a people's weapon, as a motion and as an effect.</summary>
    const int Flourish = 125;

    /// <summary>
    /// How much larger than life the pictures of skills are, for the view stands some way off. Those of the last three arts are large by themselves.
    /// </summary>
    const float PictureSize = 1.65f, GreatPictureSize = 1.3f;

    /// <summary>Each people's hand: the picture of its blades' cuts, the colour, and how many seconds a cut is seen.</summary>
    static readonly (string Trace, string Color, float Seconds)[] hands =
        [("WaterCut", "1F86F0", 0.7f), ("DuskCut", "9A45FF", 0.7f), ("FireCut", "FF5A0C", 0.72f)];

    /// <summary>The colours of each people's cuts, which change from art to art.</summary>
    static readonly string[][] shades = [["1F86F0", "16A4E4", "3C84FF"], ["9A45FF", "D640E0", "5E50FF"], ["FF5A0C", "FF8C14", "F03018"]];

    const string OutcastColor = "E0C48C", SteelColor = "FFD8BC";

    /// <summary>The folder that says what skills show besides the cut of the blade, in a file for each kind of weapon.</summary>
    internal const string Arts = "content/arts";

    readonly int tribe, weapon;
    readonly WeaponKind kind;
    readonly Dictionary<string, Motion> motions;
    readonly XElement arts;

    FighterEffects(string repository, int tribe, int weapon, Dictionary<string, Motion> motions)
    {
        (this.tribe, this.weapon, this.motions) = (tribe, weapon, motions);
        kind = (WeaponKind)((tribe - 1) * 3 + weapon - 1);
        arts = XElement.Load(Path.Combine(repository, Arts, $"{kind}.xml"));
    }

    /// <summary>The effects of a people's weapons.</summary>
    public static IEnumerable<(string Asset, XElement Content)> Of(string repository, int tribe)
    {
        var motions = PeopleMotions.Of(tribe, Figure.Man).SelectMany(static motion => motion.Names.Select(name => (name, motion.Motion)))
            .ToDictionary(static named => named.name, static named => named.Motion);
        return Enumerable.Range(1, 3).SelectMany(weapon => new FighterEffects(repository, tribe, weapon, motions).Make());
    }

    IEnumerable<(string Asset, XElement Content)> Make()
    {
        for (var attack = 0; attack < 3; attack++)
        {
            var motion = 12 + 4 * weapon + attack;
            yield return ($"{1 + 3 * weapon + attack:D3}.prefab", Strike(motion, NoSkill, attack: attack));
        }
        for (var skill = 0; skill < 10; skill++)
        {
            var (motion, effect) = (56 + 10 * weapon + skill, skillEffects[weapon - 1][skill]);
            yield return ($"{effect:D3}.prefab", Strike(motion, skill));
            if (skill != SecondArea) continue;

            // Outcasts have their own great strike, and a festive dress turns it into blossoms.
            yield return ($"{effect:D3}_1.prefab", Strike(motion, skill, OutcastColor));
            yield return ($"{114 + weapon:D3}.prefab", Strike(motion, skill, scattered: "Petal"));
            yield return ($"{114 + weapon:D3}_1.prefab", Strike(motion, skill, OutcastColor, scattered: "Petal"));
        }

        yield return ($"{Flourish + weapon:D3}.prefab", Show());

        // Riders strike from the saddle: a first blow, and then those of the ten skills.
        for (var skill = 0; skill <= 10; skill++)
            foreach (var (number, motion) in new[] { (105, 12 + 4 * weapon), (106, 57 + 10 * weapon) })
                yield return ($"{number}_{tribe:D3}_{weapon:D3}{(skill == 0 ? "" : $"_{skill:D3}")}.prefab", Sweep(motion, skill));
    }

    /// <summary>The effects of robbers' plain attacks: a faint light where the steel went.</summary>
    public static IEnumerable<(string Asset, XElement Content)> OfRobbers => Brigand.Gang.Select(static (robber, way) =>
    {
        const int hit = Monsters.AttackHit;
        // Only the part around the hit, without the turn before it.
        var landing = robber.Cuts(hit).Select(static cut => cut with { Draw = cut.Hit - 2, End = cut.Hit + 1.5f });
        var strike = Element("Object", ("Layer", "EFFECT"));
        foreach (var (tip, heel, line, _) in BladeTrace.Of(robber.Attack(hit), WeaponKind.Sabre, landing, grade: 1))
            strike.Add(Element("Trace", ("Of", "SteelCut"), ("Color", SteelColor), ("Tip", tip), ("Heel", heel),
                ("Line", Text(0.3f * line)), ("Seconds", "0.4")));
        return ($"M_003_005_fx{(way > 0 ? $"_{way}" : "")}.prefab", strike);
    });

    /// <summary>The effect of a weapon while its master shows his art to the player.</summary>
    XElement Show()
    {
        var (hand, (from, to)) = (hands[tribe - 1], Gestures.SongOf(kind));
        var show = Element("Object", ("Layer", "EFFECT"));
        if (BladeTrace.IsLeftBy(kind))
        {
            var (tip, heel) = BladeTrace.Alone(motions[$"A_{Flourish + weapon:D3}"], kind, from, to);
            show.Add(Element("Trace", ("Of", hand.Trace), ("Color", hand.Color), ("Tip", tip), ("Heel", heel), ("Line", "0.55"),
                ("Seconds", Text(hand.Seconds * 1.3f))));
        }
        else
            show.Add(Element("Arc", ("Color", hand.Color), ("Delay", Text(from / Motion.FramesPerSecond)), ("Angles", "0 420"),
                ("Radius", "0.7 1.9"), ("Height", "0.9 1.1"), ("Seconds", "0.5"), ("Duration", "0.7")));
        return show;
    }

    /// <param name="color">The colour of everything, instead of the people's colours.</param>
    /// <param name="attack">The number of a plain attack, from 0; those without a picture of their own share the last one.</param>
    XElement Strike(int motion, int skill, string color = "", string scattered = "", int attack = 0)
    {
        var strike = Element("Object", ("Layer", "EFFECT"));
        var hand = hands[tribe - 1];
        var paint = color == "" ? hand.Color : color;
        var cuts = PeopleMotions.CutsOf(tribe, weapon, motion);
        var grade = skill == NoSkill ? chain[attack] : 1 + 0.05f * (skill + 1);
        var breadth = skill == NoSkill ? PlainBreadth : 1;
        var shade = color == "" ? shades[tribe - 1][(skill + 1) % 3] : color;
        if (BladeTrace.IsLeftBy(kind))
            foreach (var (cut, (tip, heel, line, flings)) in cuts.Zip(BladeTrace.Of(motions[$"A_{motion:D3}"], kind, cuts, grade)))
            {
                var seconds = cut.Soars ? 0.16f : hand.Seconds * grade;                             // short, to make room for the effects that follow
                for (var echo = 0; echo <= (cut.Soars ? 0 : (skill + 1) % 3); echo++)
                    strike.Add(Beside(echo, Element("Trace", ("Of", hand.Trace), ("Color", shade), ("Tip", tip),
                        ("Heel", echo == 0 ? heel : tip), ("Line", Text(breadth * line / (1 + 1.8f * echo))),
                        ("Seconds", Text(seconds / (1 + 0.25f * echo))))));
                if (skill != NoSkill) continue;
                foreach (var fling in flings)
                    strike.Add(Element("Flung", ("Hand", Text(tribe)), ("Color", paint), ("Count", Text(MathF.Round(7 * grade))),
                        ("At", Text(fling.Place)), ("Turn", Text(fling.Turn)), ("Delay", Text(fling.Time))));
            }
        if (BladeTrace.IsLeftBy(kind) && cuts[^1].Soars)
        {
            var (tip, heel) = BladeTrace.Alone(motions[$"A_{motion:D3}"], kind, cuts[^1].End + Fight.Kneels, cuts[^1].End + Fight.Rises);
            strike.Add(Element("Trace", ("Of", hand.Trace), ("Color", paint), ("Tip", tip), ("Heel", heel), ("Line", "0.4"), ("Seconds", "0.4")));
        }
        foreach (var cut in cuts)
        {
            var ahead = ("At", $"0 0 {Text(1.1f + cut.Blow.Step)}");
            strike.Add(Element("Gleam", ("Color", paint), ("Size", Text(grade)), ahead, ("Delay", Text(cut.Hit / Motion.FramesPerSecond))));
            if (cut.Blow.IsHeavy) strike.Add(Element("Smash", ("Color", paint), ("Size", Text(0.8f * grade)), ahead,
                ("Delay", Text(cut.Hit / Motion.FramesPerSecond))));
        }

        var hits = PeopleMotions.HitsOf(tribe, weapon, motion).ToList();
        if (skill != NoSkill) strike.Add(Element("Gather", ("Color", paint), ("Seconds", Text(hits[0]))));
        var art = skill == NoSkill ? arts.Elements("Attack").Take(attack + 1).Last() : arts.Elements("Art").ElementAt(skill);
        for (var hit = 0; hit < hits.Count; hit++)
        {
            var around = StandAt(motions[$"A_{motion:D3}"].At(hits[hit]), skill < SecondArea ? PictureSize : GreatPictureSize);
            around.Add(PartsAt(art, hit, hits, color));
            if (around.HasElements) strike.Add(around);
        }
        if (scattered != "") strike.Add(Element("Scatter", ("Of", scattered), ("Delay", Text(hits[^1]))));
        return strike;
    }

    /// <summary>The thinner cuts that some arts leave beside the blade's own, fanned out around the breast.</summary>
    static XElement Beside(int echo, XElement trace)
    {
        const int apart = 13;                                            // degrees
        if (echo == 0) return trace;
        var inside = Element("Object", ("At", "0 -1.1 0"));
        inside.Add(trace);
        var turned = Element("Object", ("At", "0 1.1 0"), ("Turn", $"0 0 {(echo == 1 ? apart : -apart)}"), ("Scale", Text(1 - 0.06f * echo)));
        turned.Add(inside);
        return turned;
    }

    /// <summary>A place for pictures around a fighter at the moment of a blow, for which he may have moved from where he began.</summary>
    static XElement StandAt(in Pose pose, float size)
    {
        var place = GltfSource.Mirror(pose.Place);
        return Element("Object", ("Scale", Text(size)), ("At", $"{Text(place.X)} 0 {Text(place.Z)}"), ("Turn", $"0 {Text(-pose.Spin)} 0"));
    }

    /// <summary>
    /// The parts of an art that belong to one of its blows: "On" says "each" or counts them from 1; without it, that is the
    /// last one. A part's "Delay" counts from there.
    /// </summary>
    static IEnumerable<XElement> PartsAt(XElement art, int hit, List<float> hits, string color)
    {
        foreach (var part in art.Elements())
        {
            var on = (string?)part.Attribute("On") ?? Text(hits.Count);
            if (on != "each" && on != Text(hit + 1)) continue;
            var timed = new XElement(part);
            timed.SetAttributeValue("On", null);
            foreach (var element in timed.DescendantsAndSelf().Where(static element => element.Name.LocalName != "Object"))
            {
                var later = (string?)element.Attribute("Delay") ?? "0";
                element.SetAttributeValue("Delay", later.StartsWith('{')
                    ? $"{{{Text(hits[hit])} + {later[1..]}" : Text(hits[hit] + float.Parse(later, CultureInfo.InvariantCulture)));
                if (color != "") element.SetAttributeValue("Color", color);
            }
            yield return timed;
        }
    }

    XElement Sweep(int motion, int skill)
    {
        var strike = Element("Object", ("Layer", "EFFECT"));
        foreach (var hit in PeopleMotions.HitsOf(tribe, weapon, motion))
            strike.Add(Element("Sweep", ("Of", riders[tribe - 1]), ("Color", hands[tribe - 1].Color), ("Delay", Text(hit)),
                ("Size", Text(1 + 0.06f * skill)), ("Hand", Text(skill == 0 ? 0 : tribe))));
        return strike;
    }

    /// <summary>The strokes of riders' blows, for each people.</summary>
    static readonly string[] riders = ["Stroke", "Razor", "Blaze"];

    static XElement Element(string name, params (string Name, string Value)[] attributes) =>
        new(name, attributes.Select(static attribute => new XAttribute(attribute.Name, attribute.Value)));

    static string Text(Vector3 numbers) => $"{Text(numbers.X)} {Text(numbers.Y)} {Text(numbers.Z)}";

    internal static string Text(float number) => number.ToString("0.###", CultureInfo.InvariantCulture);
}
