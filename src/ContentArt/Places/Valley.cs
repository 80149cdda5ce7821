namespace Vantor.ContentArt.Places;

/// <summary>The home of the first tribe: a town between mountains, with a river and a lake.</summary>
sealed partial class Valley() : Zone(1, min, max)
{
    static readonly Vector2 min = new(-275, -290), max = new(262, 262);

    static readonly Area town = new(-170, 190, -260, 150);

    /// <summary>The areas where nobody is attacked: the town with its gardens, and the roads from its gates to the passes.</summary>
    public static readonly Area[] Peaceful =
    [
        town, new(150, 225, -65, 65),
        new(170, 262, -125, -95), new(-240, -145, 55, 85), new(-17.5f, 17.5f, 120, 230),
    ];

    const float TownHeight = 6, HallHeight = 10, LakeHeight = 4.2f;

    static readonly Area square = new(-34, 34, -34, 34), court = new(160, 220, -44, 44);

    /// <summary>The street between the houses beyond the arch.</summary>
    static readonly Area street = new(-10.4f, 10.4f, 34, 96);

    /// <summary>The fields of the farms, with rows from west to east.</summary>
    static readonly Area[] fields = [new(-166, -138, 106, 132), new(134, 172, -140, -119), new(-82, -69, -49, -28),
        new(72, 94, -66, -42)];

    static readonly Vector2 lake = new(-34, -165), island = new(-12, -166), meadow = new(50, -152),
        pagodaHill = new(122, 98);

    static readonly Way
        northRoad = new(12, new(0, 30), new(0, 90), new(0, 150), new(3, 200), new(0, 262)),
        hallRoad = new(14, new(30, 0), new(90, 0), new(151, 0)),
        westRoad = new(9, new(-30, 0), new(-62, 6), new(-90, 34), new(-113, 54), new(-140, 67), new(-172, 70),
            new(-275, 70)),
        eastRoad = new(9, new(14, -30), new(26, -58), new(70, -92), new(130, -110), new(190, -110), new(262, -110)),
        lakePath = new(4, new(-8, -30), new(-14, -66), new(0, -100), new(26, -132), new(36, -165), new(34, -200),
            new(18, -236), new(-6, -247), new(-44, -246), new(-92, -236), new(-120, -196), new(-124, -140),
            new(-140, -60), new(-142, 10), new(-136, 64)),
        gardenPath = new(4, new(6, 100), new(50, 108), new(96, 84), new(112, 50), new(104, 4)),
        river = new(13, new(-22, -264), new(-24, -232), lake, new(-70, -128), new(-98, -90), new(-112, -40),
            new(-115, 10), new(-112, 56), new(-110, 100), new(-106, 150), new(-122, 194), new(-150, 232),
            new(-166, 262));

    public static readonly Way[] Roads = [northRoad, hallRoad, westRoad, eastRoad, lakePath, gardenPath];

    protected override int PictureSize => 2048;

    protected override float MapWidth => 600;

    /// <summary>
    /// The sun's direction: from behind the players who arrive, so that all fronts around the square and on one side of the street shine.
    /// </summary>
    protected override Vector3 SunTurn => new(39, 328, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="B2D6FF" Tint="C6DCF6"/>""";

    protected override void Build()
    {
        ShapeLand();
        AddTown();
        AddWalls();
        AddGateHall();
        AddWater();
        AddFall();
        AddMountains();
        AddPlants();
        AddLight(sun: "FFE4BA", sky: "9CAFE0", ground: "A48E7C", mist: (55, 820), mistColor: "E8E8E6");
    }

    /// <summary>Metres by which the ground's triangles may be off: few in the town, most in the cliffs, which nobody sees from near.</summary>
    protected override float Tolerance(Vector2 point) => Math.Min(square.Distance(point), street.Distance(point)) < 0 ? 0.015f :
        0.24f + 1.1f * Ease.Step(0, 30, ToPeace(point)) + 2.4f * Ease.Step(0.35f, 0.8f, 1 - land.Normal(point).Y);

    protected override float ToOpening(Vector2 point) => Vector2.Distance(point, lotus) - LotusPond.Shore - 0.1f;

    /// <summary>Metres to the nearest place where nobody is attacked.</summary>
    static float ToPeace(Vector2 point) => Peaceful.Min(area => area.Distance(point));
}
