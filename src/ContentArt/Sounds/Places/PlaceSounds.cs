using System.Globalization;
using System.Reflection;
using System.Xml.Linq;

namespace Vantor.ContentArt.Sounds;

/// <summary>
/// The sounds of places, as "content/places.csv" lists them. Each zone's bundle gets them as the asset "Sounds", which the game adds to the zone; all
/// zones share the clips.
/// </summary>
public sealed class PlaceSounds : Recipe
{
    const string Table = "content/places.csv";

    static readonly Dictionary<string, MethodInfo> voices = typeof(PlaceVoices).GetMethods(BindingFlags.Static | BindingFlags.Public)
        .ToDictionary(static method => method.Name);

    public override IEnumerable<string> Sources => ["src/ContentArt/Sounds", Table];

    public override void Make(ContentOutput output)
    {
        var rows = File.ReadLines(Path.Combine(output.Repository, Table)).Skip(1).Where(static line => line != "" && line[0] != '#')
            .Select(Choices.Cells).ToList();
        foreach (var zone in rows.GroupBy(static row => row[0]))
            output.Add(zone.Key, "Sounds.xml", new XElement("Object", new XAttribute("Name", "Sounds"), zone.Select(Source)).ToString());
        for (var step = 1; step <= 4; step++)
            foreach (var (ground, make) in new (string, Func<float, Random, Wave>)[] { ("Step", GameSounds.Step),
                ("Board", GameSounds.BoardStep), ("Gallop", GameSounds.Paws) })
                output.Add("extrasound", $"Place {ground} {step}.ogg",
                    VorbisFile.Write(make(1 - 0.06f * (step % 2), new(step)).Finish(NamedSound.Level + Mix.Steps)));
        Parallel.ForEach(rows.Select(static row => row[1]).Distinct(), name => output.Add("extrasound", $"Place {name}.ogg", Write(name)));
    }

    /// <summary>The file of a sound. One that is all around is there twice, for the left and for the right.</summary>
    static byte[] Write(string name)
    {
        const float beyond = 0.35f;                          // how much of it reaches the other ear
        if (!voices.TryGetValue(name, out var voice)) throw new ContentError($"{Table}: no place sounds like {name}");
        var seed = name.Sum(static letter => letter);
        var (first, decibels, isAround) = Play(seed);
        var level = NamedSound.Level + Mix.Places + decibels;
        if (!isAround) return VorbisFile.Write(first.Level(level));
        var second = Play(seed + 1).Sound;
        return VorbisFile.Write(first.Copy().Add(second, volume: beyond).Level(level), second.Copy().Add(first, volume: beyond).Level(level));

        PlaceVoice Play(int seed) => (PlaceVoice)voice.Invoke(null, [new Random(seed)])!;
    }

    static XElement Source(string[] row) => new("Object", new XAttribute("Name", row[1]), new XAttribute("With", "PlaceSound"),
        new XAttribute("PlaceSound.Sound", row[1]), new XAttribute("PlaceSound.Reach", float.Parse(row[2], CultureInfo.InvariantCulture)),
        row[3].Split('|', StringSplitOptions.TrimEntries)
            .Select(static spot => new XElement("Object", new XAttribute("At", spot.Replace(" ", " 0 ")))));
}
