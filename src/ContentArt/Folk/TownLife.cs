using System.Xml.Linq;
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// The people who work, rest and trade in the three home towns without being anybody in particular. Each zone's bundle gets them as the asset "Life",
/// which the game adds to the zone: so no place must be built anew when people change.
/// </summary>
public sealed partial class TownLife : Recipe
{
    /// <summary>Somebody at a spot, in metres and degrees.</summary>
    /// <param name="Above">Metres over the town's ground.</param>
    readonly record struct Post(string Who, float X, float Z, float Yaw, float Above = 0)
    {
        /// <summary>Seconds by which people who keep time with each other are ahead of others who do the same elsewhere.</summary>
        public float Lead { get; init; }

        /// <summary>A post some metres ahead of this one and to its right.</summary>
        public Post Moved(float ahead, float aside, float turn = 0)
        {
            var (sin, cos) = MathF.SinCos(Yaw * MathF.PI / 180);
            return this with { X = X + sin * ahead + cos * aside, Z = Z + cos * ahead - sin * aside, Yaw = Yaw + turn };
        }
    }

    /// <param name="Height">Metres of the ground on which all of them stand.</param>
    /// <param name="Rounds">Closed ways of porters and others.</param>
    /// <param name="Hens">The places where a flock looks for food.</param>
    sealed record Town(string Bundle, int Tribe, float Height, Post[] People, Vector2[][] Rounds, Vector2[] Hens)
    {
        /// <summary>The places in the water where cranes stand.</summary>
        public Post[] Cranes { get; init; } = [];

        /// <summary>The point that three more cranes circle around, measured from the town's ground.</summary>
        public required Vector3 Flock { get; init; }

        /// <summary>The places where flocks of doves look for crumbs, and the direction of their flight.</summary>
        public Post[] Doves { get; init; } = [];

        /// <summary>Whether candles burn in the silk dragon that people carry.</summary>
        public bool HasLitDragon { get; init; }

        /// <summary>The middle of what a dragon of fire winds around, measured from the town's ground; null without one.</summary>
        public Vector3? Dragon { get; init; }

        /// <summary>The ways of people through the town.</summary>
        public Walk[] Walks { get; init; } = [];
    }

    /// <summary>People on one way, who follow each other with the same distance or, when they are children, at each other's heels.</summary>
    /// <param name="IsClosed">Whether the way leads around. Otherwise it begins and ends where nobody sees it.</param>
    sealed record Walk(string[] People, bool IsClosed, float Speed, params Vector2[] Way)
    {
        /// <summary>The pace of their steps, from 0 to 1: whoever strolls makes fewer of them.</summary>
        public float Pace => Math.Min(1, Speed / Trades.Walking);

        /// <summary>The share of the way between two walkers.</summary>
        public float Apart { get; init; } = 1f / People.Length;

        /// <summary>The share of the way that lies behind the first walker in the beginning.</summary>
        public float Start { get; init; }

        /// <summary>Seconds by which each walker is ahead in his motion, by his place in the row, so that nobody keeps step.</summary>
        public Func<int, float> Lead { get; init; } = static place => 0.37f * place;

        /// <summary>Metres of the way above the town's ground, where it leads over a bridge.</summary>
        public Func<Vector2, float>? Height { get; init; }
    }

    /// <summary>People who never walk alone, with their companion: metres to the right, and ahead.</summary>
    static readonly Dictionary<string, (string Who, float Aside, float Ahead)> company = new()
    {
        ["Shopper"] = ("Toddler", -0.52f, 0.05f), ["Lady"] = ("Gentleman", -0.62f, -0.12f),
        ["Fine lady"] = ("Gentleman", -0.62f, 0.10f),
    };

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Folk", "src/ContentArt/Modelling", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        var motions = Villager.All.AsParallel().Select(static who => (who.Name, Clips: who.Motions().ToArray())).ToList();

        var people = towns.SelectMany(static town => Villager.All.IntersectBy(NamesIn(town), static who => who.Name).Union(LooksOf(town)),
            static (town, who) => (Town: town, Who: who)).GroupBy(static one => one.Who, static one => one.Town);
        // A few at once, or hundreds of half dressed people would fill the memory.
        Parallel.ForEach(people, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, who =>
        {
            foreach (var (tribe, model) in who.Key.Models(who.Select(static town => town.Tribe)))
                output.Add(who.First(town => town.Tribe == tribe).Bundle, who.Key.Name + ".prefab.glb", model);
        });
        Parallel.ForEach(towns, town =>
        {
            output.Add(town.Bundle, PeopleModels.Picture, FolkFaces.Paint(town.Tribe, isPrinted: true));
            var names = NamesIn(town);
            foreach (var (name, clip) in motions.Where(motion => names.Contains(motion.Name)).SelectMany(static motion => motion.Clips))
                output.Add(town.Bundle, name + ".anim.glb", clip);
            foreach (var (name, mesh, phase) in PoleDragon.Kinds(Dyes.Of(town.Tribe)))
            {
                output.Add(town.Bundle, name + ".prefab.glb", PoleDragon.Model(name, mesh, town.HasLitDragon));
                output.Add(town.Bundle, name + ".anim.xml", PoleDragon.Clip(phase));
            }
            foreach (var (i, feathers) in new Color[] { new(0.72f, 0.42f, 0.22f), new(0.92f, 0.88f, 0.80f),
                new(0.36f, 0.26f, 0.22f) }.Index())
            {
                output.Add(town.Bundle, $"Hen {i + 1}.prefab.glb", Hen.Model(feathers));
                output.Add(town.Bundle, $"Hen {i + 1}.anim.xml", Hen.Clip(Hen.Rounds[i]));
            }
            foreach (var (walk, _, name, start, _) in WalkersOf(town))
            {
                var (places, turns) = Round.Walk(walk.Way, walk.IsClosed, walk.Speed, start, walk.Height);
                output.Add(town.Bundle, name + ".anim.xml", Round.Clip(("Place", "At", places), ("Place", "Turn", turns)));
            }
            if (town.Doves.Length > 0)
                foreach (var (i, feathers) in doves.Index())
                {
                    output.Add(town.Bundle, $"Dove {i + 1}.prefab.glb", Dove.Model(feathers));
                    output.Add(town.Bundle, $"Dove {i + 1}.anim.xml", Dove.Clip(Dove.Starts[i]));
                }
            AddCranes(output, town.Bundle);
            output.Add(town.Bundle, "Life.xml", Scene(town).ToString());
        });
    }

    static HashSet<string> NamesIn(Town town)
    {
        var walkers = WalkersOf(town).Select(static walker => walker.Who).ToHashSet();
        return [.. town.People.Select(static post => post.Who), .. walkers,
            .. company.Where(pair => walkers.Contains(pair.Key)).Select(static pair => pair.Value.Who)];
    }

    static readonly Color[] doves = [new(0.93f, 0.92f, 0.90f), new(0.66f, 0.68f, 0.74f), new(0.78f, 0.66f, 0.58f), new(0.50f, 0.53f, 0.60f)];

    /// <summary>Everybody who walks, with the name of his clip, the share of the way behind him in the beginning, and his lead in seconds.</summary>
    static IEnumerable<(Walk Walk, string Who, string Name, float Start, float Lead)> WalkersOf(Town town)
    {
        var walks = town.Rounds.Select(static round => new Walk(["Porter", "Fine lady", "Sack bearer", "Gardener"], IsClosed: true, Strolling, round))
            .Concat(town.Walks);
        return walks.SelectMany((walk, way) =>
            walk.People.Select((who, i) => (walk, who, $"Round {way + 1} {i + 1}", (walk.Start + i * walk.Apart) % 1,
            walk.Lead(i))));
    }

    static void AddCranes(ContentOutput output, string bundle)
    {
        output.Add(bundle, "Crane.prefab.glb", Crane.Standing());
        output.Add(bundle, "Crane.anim.xml", Crane.Watch);
        output.Add(bundle, "Flying crane.prefab.glb", Crane.Flying());
        output.Add(bundle, "Flying crane.anim.xml", Crane.Flight);
        output.Add(bundle, "Circle.anim.xml", Round.Clip(("", "Turn", "0: 0 0 0, 64: 0 360 0")));
    }

    static XElement Scene(Town town)
    {
        var life = new XElement("Object", new XAttribute("Name", "Life"), new XAttribute("At", Text(0, town.Height, 0)));
        foreach (var (i, (post, look)) in town.People.Zip(LooksOf(town)).Index())
            life.Add(Copy(look.Name, look.Plays, [.. At(post.X, post.Above, post.Z, post.Yaw), BuildOf(post, look, i), .. TimeOf(post, i)]));
        foreach (var (walk, who, name, _, lead) in WalkersOf(town))
        {
            var place = new XElement("Object", new XAttribute("Name", "Place"), Walker(who, walk, lead));
            if (company.TryGetValue(who, out var friend)) place.Add(Walker(friend.Who, walk, lead, At(friend.Aside, 0, friend.Ahead, 0)));
            life.Add(new XElement("Object", new XAttribute("Name", "Round"), new XAttribute("With", "ClipPlayer"),
                new XAttribute("ClipPlayer.Clips", name + ".anim"), new XAttribute("ClipPlayer.PlaysWhenShown", true), place));
        }
        foreach (var flock in town.Doves)
            for (var i = 0; i < 11; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                life.Add(Copy($"Dove {i % doves.Length + 1}",
                    At(flock.X + sin * 0.42f * MathF.Sqrt(i), flock.Above, flock.Z + cos * 0.42f * MathF.Sqrt(i), flock.Yaw + i * 17 % 40 - 20)));
            }
        foreach (var (x, z) in town.Hens.Select(static flock => (flock.X, flock.Y)))
            for (var i = 0; i < 5; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                life.Add(Copy($"Hen {i % 3 + 1}", At(x + sin * (1 + 0.7f * i), 0, z + cos * (1 + 0.7f * i), i * 77)));
            }
        foreach (var crane in town.Cranes) life.Add(Copy(crane.Who, At(crane.X, crane.Above, crane.Z, crane.Yaw)));
        life.Add(new XElement("Object", new XAttribute("Name", "Flock"),
            new XAttribute("At", Text(town.Flock.X, town.Flock.Y, town.Flock.Z)), new XAttribute("With", "ClipPlayer"),
            new XAttribute("ClipPlayer.Clips", "Circle.anim"), new XAttribute("ClipPlayer.PlaysWhenShown", true),
            new[] { (0f, 0f, 62f), (-3.5f, 1.2f, 65), (-6, 0.4f, 59) }
                .Select(static spot => Copy("Flying crane", At(spot.Item1, spot.Item2, spot.Item3, 90)))));
        if (town.Dragon is { } middle) life.Add(Circling(middle));
        return life;
    }

    /// <summary>The person at each post. People who do the same take turns with two neighbours, so that they look different.</summary>
    static IEnumerable<Villager> LooksOf(Town town)
    {
        var seen = new Dictionary<string, int>();
        return town.People.Select(post =>
        {
            var who = Villager.All.First(one => one.Name == post.Who);
            for (var other = seen[post.Who] = seen.GetValueOrDefault(post.Who, -1) + 1; other % 3 > 0; other--) who = who.Neighbour ?? who;
            return who;
        });
    }

    /// <summary>The size of a person at a post. Those whose hands meet nobody else's differ in height and width.</summary>
    static XAttribute BuildOf(Post post, Villager look, int place)
    {
        if (!IsFree(post)) return SizeOf(post.Who);
        var (tall, stout) = (look.Size * (0.92f + place * 0.067f % 0.15f), 0.93f + place * 0.071f % 0.19f);
        return new("Scale", Text(tall * stout, tall, tall * stout));
    }

    /// <summary>A dragon of fire that lies in coils around an axis and turns.</summary>
    static XElement Circling(Vector3 middle) =>
        new("Object", new XAttribute("Name", "Fire dragon"), new XAttribute("At", Text(middle.X, middle.Y, middle.Z)),
            new XElement("Object", new XAttribute("With", "ClipPlayer"), new XAttribute("ClipPlayer.Clips", "Circle.anim"),
                new XAttribute("ClipPlayer.Pace", 2), new XAttribute("ClipPlayer.PlaysWhenShown", true),
                new XElement("Object", new XAttribute("Copy", "Effects/ForgeDragon")),
                new XElement("PassingLight", new XAttribute("Color", "FF7A30"), new XAttribute("Reach", 36),
                    new XAttribute("Seconds", 0))));

    /// <summary>
    /// When and how fast a person's motion runs. Those who keep time with nobody begin at different moments and have a pace of their own.
    /// </summary>
    static XAttribute[] TimeOf(Post post, int place) =>
        post.Lead > 0 ? [new("ClipPlayer.Lead", post.Lead)]
            : IsFree(post) ? [new("ClipPlayer.Lead", place * 1.7f % 7 + 0.1f), new("ClipPlayer.Pace", 0.86f + place * 0.07f % 0.28f)] : [];

    /// <summary>Whether the hands of somebody at a post meet nobody else's.</summary>
    static bool IsFree(Post post) =>
        post.Who is "Sweeper" or "Talker" or "Hawker" or "Greeter" or "Teller" or "Tea drinker" or "Onlooker" or "Listener" or "Giggler"
            or "Whisperer" or "Guide" or "Gazer" or "Gossip" or "Cheerer" or "Waver" or "Small cheerer" or "Haggler" or "Grandfather"
            or "Sleeper" or "Chooser" or "Toper" or "Scholar" or "Wayfarer" or "Housewife" or "Day labourer";

    static XAttribute SizeOf(string who) =>
        new("Scale", FormattableString.Invariant($"{Villager.All.FirstOrDefault(one => one.Name == who)?.Size ?? 1:0.###}"));

    static XElement Walker(string who, Walk walk, float lead, params XAttribute[] beside) =>
        Copy(who, [SizeOf(who), new("ClipPlayer.Lead", FormattableString.Invariant($"{lead:0.##}")), new("ClipPlayer.Pace", walk.Pace), .. beside]);

    /// <summary>A model that plays the clip of its name.</summary>
    static XElement Copy(string model, params XAttribute[] place) => Copy(model, model, place);

    static XElement Copy(string model, string motion, params XAttribute[] place) =>
        new("Object", new XAttribute("Copy", model), new XAttribute("Name", model),
            new XAttribute("ClipPlayer.Clips", motion + ".anim"), place);

    static XAttribute[] At(float x, float y, float z, float yaw) => [new("At", Text(x, y, z)), new("Turn", Text(0, yaw, 0))];

    static string Text(float x, float y, float z) => FormattableString.Invariant($"{x:0.##} {y:0.##} {z:0.##}");
}
