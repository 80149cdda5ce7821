using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>
/// The expressions of faces during motions. A mood is a row of moments, with the second from which each expression holds. In a loop it repeats as
/// often as it fits in, so its last moment is its first. Motions without a mood keep the face of their own poses.
/// </summary>
static class Moods
{
    /// <summary>Seconds in which a face changes: in a fight, and elsewhere.</summary>
    const float Flash = 0.10f, Slowly = 0.35f;

    static readonly Mien calm = new(),
        breath = new() { Open = 0.08f, Grin = 0.08f },
        content = new() { Grin = 0.22f, Wide = 0.15f, Lids = 0.08f },
        smile = new() { Grin = 0.40f, Wide = 0.32f, Lids = 0.18f },
        talk = new() { Open = 0.35f, Grin = 0.25f, Wide = 0.10f, Frown = -0.20f },
        laughter = new() { Open = 0.55f, Grin = 0.80f, Wide = 0.45f, Lids = 0.45f },
        set = new() { Grin = -0.50f, Frown = 0.85f, Lids = 0.32f },
        watchful = new() { Grin = -0.15f, Frown = 0.40f, Lids = 0.12f },
        proud = new() { Grin = 0.10f, Wide = 0.15f, Frown = 0.35f, Lids = 0.15f },
        strained = new() { Open = 0.24f, Grin = 0.38f, Wide = 0.75f, Frown = 1.1f, Lids = 0.42f },
        shout = new() { Open = 0.80f, Grin = 0.45f, Wide = 0.35f, Frown = 1.2f, Lids = 0.30f },
        cry = new() { Open = 1.05f, Grin = 0.48f, Wide = 0.30f, Frown = 1.2f, Lids = 0.20f },
        startled = new() { Open = 0.50f, Wide = -0.20f, Frown = -0.80f, Lids = -0.20f },
        pain = new() { Open = 0.28f, Grin = 0.45f, Wide = 1, Frown = 1.2f, Lids = 1.05f },
        weak = new() { Open = 0.25f, Grin = 0.05f, Frown = -0.50f, Lids = 0.55f },
        senseless = new() { Open = 0.20f, Lids = 1.05f },
        asleep = new() { Lids = 1.05f },
        sad = new() { Grin = -0.50f, Frown = -0.70f, Lids = 0.30f },
        blowing = new() { Open = 0.15f, Grin = -0.10f, Wide = -0.80f };

    /// <summary>The moods between the blows of a fight, with a weapon in hand, while somebody shares something, and while he runs.</summary>
    static readonly (float, Mien)[] ready = [(0, set)], alert = [(0, watchful), (2, breath), (2.8f, watchful), (4, watchful)],
        sharing = [(0, content), (1, watchful), (2.3f, smile), (3.3f, content), (4.3f, smile), (5.6f, content), (6.6f, content)],
        running = [(0, set), (0.3f, strained with { Grin = 0.35f }), (0.5f, set)];

    /// <summary>The moods by the numbers of the peoples' motions; those of blows are added to them.</summary>
    static readonly Dictionary<int, (float Second, Mien Mien)[]> ofPeople = new()
    {
        [1] = [(0, content)],                                                                       // appears
        [2] = [(0, calm), (2.2f, content), (4, calm), (5.6f, breath), (6.4f, calm), (7.4f, content), (9, calm), (12, smile), (13.3f, calm)],
        [100] = [(0, calm), (2, content), (4, calm)], [101] = [(0, set with { Frown = 0.35f })],
        [3] = alert, [4] = alert, [5] = alert, [6] = [(0, watchful), (0.3f, breath), (0.6f, watchful)], [50] = [(0, set)],
        [7] = running, [8] = running, [9] = running,
        [10] = ready, [11] = ready, [12] = ready, [136] = ready, [137] = ready, [138] = ready,
        [28] = [(0, strained)], [29] = [(0, strained)], [30] = [(0, strained)],                     // parries
        [31] = [(0, pain), (0.6f, startled), (0.9f, strained)],                                     // thrown back
        [32] = [(0, strained)],                                                                     // held fast
        [33] = [(0, pain), (0.7f, weak), (1.3f, senseless)],
        [34] = [(0, set)], [35] = [(0, calm), (1.5f, breath), (2.5f, calm)],
        [37] = [(0, calm), (0.4f, laughter), (1.5f, smile)], [38] = [(0, calm), (0.4f, sad), (1.6f, calm)],
        [39] = [(0, set), (0.25f, shout), (0.7f, set)],
        [40] = [(0, calm), (0.6f, blowing with { Lids = 0.7f }), (1.7f, content)], [41] = [(0, breath), (1, laughter), (1.8f, smile)],
        [45] = [(0, smile), (0.9f, smile with { Lids = 0.55f }), (1.6f, smile)],                     // greets
        [46] = [(0, set), (0.7f, cry), (1.5f, set)],                                                // calls the others
        [47] = [(0, smile), (0.3f, laughter), (1.5f, smile)],                                       // cheers
        [48] = [(0, calm), (1, asleep)], [49] = [(0, asleep)],
        [51] = [(0, set)], [52] = [(0, set)], [54] = [(0, startled)], [55] = [(0, strained), (0.4f, calm)],
        [56] = [(0, set), (0.4f, cry), (1.2f, set)], [57] = [(0, set), (0.4f, cry), (1.2f, set)], [61] = [(0, set), (0.6f, cry), (1.4f, set)],
        [60] = [(0, set), (0.3f, cry), (1, set)],
        [109] = [(0, breath)], [110] = [(0, blowing), (0.5f, breath), (0.9f, blowing)],
        [129] = [(0, calm), (1.1f, smile), (3, content), (5, calm), (5.5f, smile), (7.4f, calm)],     // is looked at
        [130] = sharing, [131] = sharing, [132] = sharing,
        [139] = [(0, set with { Frown = 0.5f })],
    };

    /// <summary>The seconds of the strokes that each people shows on the screen where characters are made: on arrival, and in the encore.</summary>
    static readonly float[][] arrivals = [[1.9f, 10.2f], [1.6f, 6.8f, 8.4f], [1.7f, 8.4f]], encores = [[2.7f], [0.4f, 2], [1.4f, 3.3f]];

    /// <summary>The moods of foes by the numbers of monsters' motions.</summary>
    static readonly Dictionary<int, (float Second, Mien Mien)[]> ofFoes = new()
    {
        [1] = [(0, set)], [2] = [(0, set), (0.9f, strained), (1.5f, set)], [4] = [(0, shout)],
        [5] = Blows([0.5f], set), [6] = [(0, pain), (0.7f, strained)], [7] = [(0, pain), (0.5f, startled), (1.2f, senseless)],
        [8] = [(0, set), (0.6f, shout), (1.2f, strained), (1.9f, set)], [10] = [(0, pain), (0.6f, strained)],
        [11] = [(0, pain), (0.4f, startled), (1, pain)], [12] = [(0, pain), (0.4f, startled), (1, pain)], [13] = [(0, startled), (0.6f, set)],
        [101] = Blows([0.7f], set),
    };

    static readonly (float, Mien)[] speech =
            [(0, smile), (0.7f, talk), (1, breath), (1.2f, talk), (1.5f, content), (1.8f, talk), (2.1f, smile), (3, smile)],
        joy = [(0, smile), (0.9f, laughter), (2.2f, smile)], toil = [(0, set), (0.4f, strained), (1, breath), (1.3f, set)],
        friendliness = [(0, calm), (1.6f, content), (3, smile), (4.6f, content), (6, calm)];

    /// <summary>The moods of townspeople by their names; all others are friendly.</summary>
    static readonly Dictionary<string, (float, Mien)[]> ofFolk = Named(
        (speech, ["Talker", "Teller", "Hawker", "Haggler", "Fruit seller", "Guide", "Whisperer", "Gossip", "Greeter", "Suitor",
            "Grandfather", "Aunt"]),
        (joy, ["Giggler", "Onlooker", "Cheerer", "Small cheerer", "Waver", "Hostess", "Boy", "Girl", "Toddler", "Rider", "Reveller", "Ribbon dancer",
            "Pearl dancer", "Quick dancer", "Flower girl"]),
        (toil, ["Hammerer", "Porter", "Sack bearer", "Pupil", "Elder pupil", "Drummer", "Strong dancer", "Dragon dancer"]),
        ([(0, asleep)], ["Sleeper"]));

    static Dictionary<string, (float, Mien)[]> Named(params ((float, Mien)[] Mood, string[] Who)[] moods) =>
        moods.SelectMany(static mood => mood.Who, static (mood, who) => (who, mood.Mood)).ToDictionary();

    /// <summary>Gives a motion of a people its face.</summary>
    /// <param name="name">The name under which the game asks for the motion.</param>
    public static Motion OfPeople(Motion motion, string name, int tribe)
    {
        if (!int.TryParse(name.AsSpan(2), out var number)) return motion;
        for (var weapon = 1; weapon <= 3; weapon++)
            if (PeopleMotions.HitsOf(tribe, weapon, number).ToArray() is { Length: > 0 } hits) return Show(motion, Blows(hits, set), Flash);
        if (number is >= 126 and <= 128 or >= 133 and <= 135)
            return Show(motion, [.. Blows((number < 133 ? arrivals : encores)[tribe - 1], proud), (motion.Length - 1, content)], Flash);
        return ofPeople.TryGetValue(number, out var mood) ? Show(motion, mood, motion.Wrap == "loop" ? Slowly : Flash) : motion;
    }

    public static Motion OfFoe(Motion motion, int number) => ofFoes.TryGetValue(number, out var mood) ? Show(motion, mood, Flash) : motion;

    public static Motion OfFolk(Motion motion, string who) => Show(motion, ofFolk.GetValueOrDefault(who, friendliness), Slowly / 2);

    /// <summary>Gives a shopkeeper's motion its face: friendly, and speaking when somebody comes.</summary>
    public static Motion OfKeeper(Motion motion, int number) => Show(motion, number == 1 ? ofPeople[2] : speech, Slowly);

    /// <summary>The mood of blows: teeth are bared while a blow is drawn back, and it lands with a shout; the last one is the loudest.</summary>
    static (float, Mien)[] Blows(float[] hits, Mien between)
    {
        const float Gathers = 0.26f, Shouts = 0.09f, Holds = 0.42f;                                 // seconds before and after a blow
        var mood = new List<(float Second, Mien Mien)> { (0, between) };
        foreach (var (i, hit) in hits.Index())
        {
            var next = i + 1 < hits.Length ? hits[i + 1] - Gathers : float.PositiveInfinity;
            if (hit - Gathers > mood[^1].Second + Flash) mood.Add((hit - Gathers, strained));
            mood.Add((hit - Shouts, i + 1 < hits.Length ? shout : cry));
            if (hit + Holds + Flash < next) mood.Add((hit + Holds, strained));
            if (hit + 2 * Holds + Flash < next) mood.Add((hit + 2 * Holds, between));
        }
        return [.. mood];
    }

    static Motion Show(Motion motion, (float Second, Mien Mien)[] mood, float change)
    {
        var (isLoop, length) = (motion.Wrap == "loop", mood[^1].Second);
        var pace = isLoop && length > 0 ? MathF.Max(MathF.Round(motion.Length / length), 1) * length / motion.Length : 1;
        return motion.With((time, pose) =>
        {
            var moment = isLoop && length > 0 ? time * pace % length : time;
            var now = Math.Max(Array.FindLastIndex(mood, entry => entry.Second <= moment), 0);
            var before = now > 0 ? now - 1 : isLoop && mood.Length > 1 ? mood.Length - 2 : 0;             // the last moment is the first one again
            var share = Ease.Step(0, change, moment - mood[now].Second);
            return pose with { Face = Mien.Blend(mood[before].Mien, mood[now].Mien, share), Squint = 0 };
        });
    }
}
