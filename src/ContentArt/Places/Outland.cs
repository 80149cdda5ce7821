using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Open country beyond a town, where one hunts. Roads meet at its landmark and end at gates in the west, in the east and in the north; some lands
/// have a fourth one in the south. Each land fills the space between them.
/// </summary>
/// <param name="half">Metres from the middle of the map to its edges.</param>
/// <param name="west">The bends of the western road, from the middle on; the others alike.</param>
abstract partial class Outland(int number, int seed, Vector2 half, Vector2 middle, Vector2[] west, Vector2[] east,
    Vector2[] north, Vector2[]? south = null)
    : Zone(number, -half, half)
{
    /// <summary>Metres from the middle of most lands to their edges.</summary>
    protected static readonly Vector2 Usual = new(275);

    /// <summary>Height of the land before the gates, where portals stand.</summary>
    public const float GateHeight = 6;

    /// <summary>Metres from the edge of the map to a portal, to the gate behind it, and to the first rocks.</summary>
    const float ToPortal = 31, ToGate = 11, ToRocks = 69;

    readonly Vector2[] portals = [.. Ends(half - new Vector2(ToPortal), south is not null)];

    protected readonly Noise noise = new(seed);
    protected readonly Random chance = new(seed);

    protected readonly Way[] roads =
        [.. new[] { west, east, north, south }.OfType<Vector2[]>()
            .Zip(Ends(half, south is not null), (bends, end) => new Way(7.5f, [middle, .. bends, end * (1 - 43 / end.Length()), end]))];

    /// <summary>Metres to the edge of the nearest road, below 0 on it; far distances are not measured.</summary>
    protected readonly Field toRoad = new(-half, half);

    static IEnumerable<Vector2> Ends(Vector2 half, bool hasSouth)
    {
        yield return new(-half.X, 0);
        yield return new(half.X, 0);
        yield return new(0, half.Y);
        if (hasSouth) yield return new(0, -half.Y);
    }

    /// <summary>The open land, without the rocks around it.</summary>
    protected Oval Open => new(Vector2.Zero, land.Max - new Vector2(ToRocks));

    protected Vector2 Middle => middle;

    protected override int PictureSize => 1440;

    protected override bool HasGrass => true;

    protected override float MapWidth => 600;

    /// <summary>The land's height before roads are laid.</summary>
    protected abstract float Floor(Vector2 point);

    /// <summary>The land's height after water and people have taken from it.</summary>
    protected abstract float Dig(Vector2 point, float height);

    /// <summary>One of the rocks that stand around the land.</summary>
    protected abstract MeshSketch Mountain(int kind);

    /// <summary>One of those rocks as it is seen from afar, if that needs fewer triangles.</summary>
    protected virtual MeshSketch? FarMountain(int kind) => null;

    /// <summary>Adds the things that make the land what it is.</summary>
    protected abstract void Furnish();

    protected override void Build()
    {
        ShapeLand();
        AddRim();
        AddSmokeModel(SmokeColor);
        Furnish();
        AddMeres();
        AddSights();
        AddButtresses();
        AddHerds();
        AddRests();
        AddHamlets();
        AddVerges();
        AddMeadows();
    }

    void ShapeLand()
    {
        toRoad.Shape((point, _) => Way.ToEdge(point, roads));
        land.Shape((point, _) => Floor(point) + Hills(point));
        foreach (var road in roads) land.Level(road, edge: road.Width);
        foreach (var portal in portals) land.Level(new Area(portal.X - 5, portal.X + 5, portal.Y - 5, portal.Y + 5), GateHeight, edge: 14);
        land.Shape(Dig);
        RaiseGates();
        LevelRests();
        LevelHamlets();
        DigMeres();
        FindSights();
        land.Shape((point, height) => height + Cliffs(point));
    }

    /// <summary>How much the land rises towards the rocks, from 0 to 1; it does not at the gates.</summary>
    float Hills(Vector2 point) => Ease.Step(-10, 60, Open.Distance(point)) * Ease.Step(3, 38, toRoad.At(point))
        * (14 + 12 * noise.Cloud(point.X / 52 + 9, point.Y / 52, 3));

    float Cliffs(Vector2 point) => Rim(point, noise, 26, Math.Min(Open.Distance(point), toRoad.At(point) - 6), roads);

    /// <summary>How far a place is barred though no rock lies there; above 1 nobody can go there.</summary>
    protected virtual float Barred(Vector2 point) => 0;

    protected void AddLight(Weather weather) => AddLight(weather.Sun, weather.Above, weather.Below, weather.Mist, weather.MistColor, weather.Edges);

    void AddRim()
    {
        const int Kinds = 5;
        place.Model("Border").WithBorder(land, point => Math.Max(Cliffs(point), Barred(point)));
        place.Put("Border");
        AddGates([.. Ends(land.Max - new Vector2(ToGate), roads.Length > 3)
            .Zip([East, West, South, North], static (end, yaw) => (end.X, end.Y, yaw))]);
        for (var kind = 0; kind < Kinds; kind++)
        {
            place.Model($"Mountain {kind + 1}", Mountain(kind).Occlude(12, 0.4f, 24)).WithoutShadow();
            if (FarMountain(kind) is { } far) place.Model($"{Afar}Mountain {kind + 1}", far.Occlude(12, 0.4f, 24)).WithoutShadow();
        }
        AddRanges("Mountain", Kinds, new(seed), MountainSize);
    }

    /// <summary>The scale of the rocks around the land; 0 leaves a gap.</summary>
    protected virtual float MountainSize(Vector2 point) => 0.85f;

    protected virtual void AddGates((float X, float Z, float Yaw)[] ends) => AddFarGates(ends);

    /// <summary>Metres by which the ground's triangles may be off: few on the roads, more in the rocks, which nobody sees from near.</summary>
    protected override float Tolerance(Vector2 point) =>
        Ease.Mix(0.05f, 0.11f, Ease.Step(-1, 2, toRoad.At(point))) + 0.42f * Ease.Step(12, 34, toRoad.At(point))
            + 0.3f * Ease.Step(0, 30, Open.Distance(point)) + 1.2f * Ease.Step(0.35f, 0.8f, 1 - land.Normal(point).Y);

    /// <summary>Whether nothing is trodden, flooded or steep within some metres.</summary>
    protected bool IsFree(Vector2 point, float distance) => ToTrodden(point) > distance && Vector2.Distance(point, middle) > 16 + distance
        && rests.TrueForAll(rest => Vector2.Distance(point, rest.At) > RestSize + 1 + distance) && ToHamlet(point) > distance
        && land.At(point) > WaterHeight(point) + 0.25f && land.Normal(point).Y > 0.8f;

    /// <summary>How many trees grow at a point, from 0 to 1: many below the rocks, loose groves elsewhere.</summary>
    protected float Groves(Vector2 point) =>
        Math.Clamp(0.12f + 0.8f * noise.Cloud(point.X / 40 + 7, point.Y / 40, 2) + 0.4f * Ease.Step(-50, 10, Open.Distance(point)), 0.03f, 0.7f);

    protected float Meadows(Vector2 point) => 0.5f * Math.Clamp(0.4f + 0.9f * noise.Cloud(point.X / 12, point.Y / 12 + 80, 2), 0, 1);

    /// <summary>
    /// Plants trees of several kinds, named by their number, with simpler ones far from roads. The game hides everything called a tree 100 metres
    /// away; trees that make the view from afar are called wood.
    /// </summary>
    /// <param name="afar">The simpler look of each kind; null for that of <see cref="Tree.Afar"/>.</param>
    protected void Plant(string tree, int kinds, float spacing, Func<Vector2, float> density, Func<int, MeshSketch>? afar = null)
    {
        var isLeafy = tree is "Blossom" or "Fir" or "Maple" or "Pine";
        if (isLeafy)
        {
            this.tree ??= tree;
            for (var kind = 1; kind <= kinds; kind++)
            {
                var near = place.Models[$"{tree} {kind}"];
                place.Model($"Far {tree} {kind}", afar?.Invoke(kind) ?? Tree.Afar(near.Mesh!, tree == "Pine" ? 3 : 4)).Add(near.Children);
                near.Mesh!.Add(new Tree(kind + 60).Bushes());
            }
        }
        land.Scatter(spacing, chance, point => IsFree(point, 3) && !IsKeptFree(point) ? density(point) * (IsFar(point) ? 1.6f : 1) : 0, point =>
        {
            var isFar = IsFar(point);
            // high ones beside a road would hide the land
            var young = tree == "Fir" ? Ease.Mix(0.42f, 1, Ease.Step(4, 17, toRoad.At(point))) : 1;
            var (kind, yaw, size) = (chance.Next(kinds) + 1, chance.Next(360), (0.62f + 0.8f * chance.NextSingle()) * young);
            var name = chance.Next(isFar ? 2 : 3) == 0 ? $"Wood {tree}" : $"Tree {tree}";
            if (!IsGrazed(point)) Stand($"{(isFar ? "Far " : "")}{tree} {kind}", point, yaw, size, name: name);
        });

        bool IsFar(Vector2 point) => isLeafy && toRoad.At(point) > 30 && Welcome(point, 80) == 0;
    }

    /// <summary>Plants low plants, fewer away from the roads.</summary>
    protected void Sow(string plant, float spacing, Func<Vector2, float> density) =>
        land.Scatter(spacing, chance,
            point => IsFree(point, 0.4f) ? density(point) * Ease.Mix(1, 0.18f, Ease.Step(12, 42, toRoad.At(point))) : 0, point =>
            Lay(plant, point, chance));

    /// <summary>Lines shallow water with reeds.</summary>
    protected void AddReeds(float height, float spacing)
    {
        place.Model("Reeds", Meadow.Tufts(3, Leaf.Reed, 6, height)).WithoutShadow();
        land.Scatter(spacing, chance, point => WaterHeight(point) - land.At(point) is > -0.3f and < 0.6f && toRoad.At(point) > 1
            ? Math.Clamp(0.3f + 1.2f * noise.Cloud(point.X / 14 + 4, point.Y / 14, 2), 0, 0.65f) : 0, point => Lay("Reeds", point, chance));
    }

    /// <param name="glade">Metres around each portal without boulders.</param>
    protected void AddBoulders(Func<Corner, Color>? paint = null, float glade = 0)
    {
        const float Near = 70;                                                 // metres around a portal in which most people walk
        foreach (var isNear in new[] { false, true })
            for (var kind = 1; kind <= 2; kind++)
            {
                var boulder = Rock.Boulder(kind + seed, isNear);
                place.Model(Name(kind, isNear), paint is null ? boulder : boulder.Paint(paint))
                    .WithBox(Solid.Obstacle, new(0, 0.4f, 0), new(1.5f, 1.5f, 1.5f));
            }
        land.Scatter(31, chance, point => IsFree(point, 2) && Array.TrueForAll(portals, portal => Vector2.Distance(point, portal) > glade) ? 0.5f : 0,
            point => Stand(Name(chance.Next(2) + 1, Array.Exists(portals, portal => Vector2.Distance(point, portal) < Near)), point,
                chance.Next(360), 0.7f + 1.2f * chance.NextSingle(), sunk: 0.2f));

        static string Name(int kind, bool isNear) => isNear ? $"Near boulder {kind}" : $"Boulder {kind}";
    }
}
