using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Halls of a forgotten school under the mountains: hewn, flooded and overgrown, lit by lanterns that somebody still
/// tends, and by the day that falls through shafts.
/// </summary>
sealed partial class Cavern() : Zone(4, min, max)
{
    /// <summary>A hall by its middle, its half axes and the height of its floor.</summary>
    public readonly record struct Hall(Vector2 Middle, Vector2 Radius, float Floor)
    {
        /// <summary>Metres from the hall's edge, below 0 inside.</summary>
        public float Distance(Vector2 point) => new Oval(Middle, Radius).Distance(point);
    }

    /// <summary>The height of the river in metres, below all floors.</summary>
    const float RiverHeight = -1.5f;

    static readonly Vector2 min = new(-132), max = new(132);

    /// <summary>The place where people come in, and that of a sealed gate at the other end.</summary>
    public static readonly Vector2 Entrance = new(0, -108), Exit = new(20, 88);

    static readonly Hall
        entry = new(new(0, -102), new(21, 18), 3), temple = new(new(0, 74), new(35, 31), 3),
        fallen = new(new(-86, -46), new(27, 30), 0), grotto = new(new(86, -46), new(28, 28), -0.9f),
        crystals = new(new(-84, 64), new(26, 27), 1), roots = new(new(84, 62), new(27, 28), 1);

    /// <summary>The hall of pillars, which is hewn straight.</summary>
    public static readonly Area Pillars = new(-36, 36, -66, -14);

    public static readonly Hall[] Halls = [entry, temple, fallen, grotto, crystals, roots];

    static readonly Way
        river = new(9, new(-140, 26), new(-104, 20), new(-84, 12), new(-50, 4), new(-22, 10), new(0, 15), new(26, 18),
            new(58, 8), new(84, 12), new(108, 22), new(140, 18)),
        mainWay = new(11, new(0, -92), new(0, -60), new(0, -14), new(0, 15), new(0, 48)),
        westWay = new(8, new(-34, -40), new(-50, -42), new(-64, -46)),
        eastWay = new(8, new(34, -40), new(50, -42), new(64, -46)),
        northWestWay = new(8, new(-86, -22), new(-82, -8), new(-84, 12), new(-88, 30), new(-84, 44)),
        northEastWay = new(8, new(86, -22), new(82, -8), new(84, 12), new(88, 30), new(84, 42)),
        templeWestWay = new(8, new(-62, 66), new(-46, 72), new(-32, 74)),
        templeEastWay = new(8, new(62, 64), new(46, 70), new(32, 74));

    public static readonly Way[] Ways =
        [mainWay, westWay, eastWay, northWestWay, northEastWay, templeWestWay, templeEastWay];

    /// <summary>The place where water falls into the river.</summary>
    static readonly Vector2 spring = new(-28, 10);

    /// <summary>Holes in the vault through which the day falls: their middle and radius.</summary>
    static readonly (Vector2 Middle, float Radius)[] shafts =
    [
        (new(0, -40), 10), (new(-21, -40), 4), (new(21, -40), 4), (new(0, -97), 8), (new(0, 68), 12),
        (new(-90, -46), 11), (new(90, -42), 8), (new(-78, 60), 8), (new(84, 62), 13), (spring, 3.4f),
    ];

    readonly Noise noise = new(5);

    protected override float MapWidth => 300;

    protected override Vector3 SunTurn => new(90, 0, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" MainTexture="Dark.png"/>""";

    protected override void Build()
    {
        ShapeRock();
        AddVault();
        AddHalls();
        AddRiver();
        AddGrowth();
        AddLight(sun: "DBD0B1", sky: "CCD4D4", ground: "7C8082", mist: (18, 150), mistColor: "18323E");
        place.LightSpot = LightBeside;
    }
}
