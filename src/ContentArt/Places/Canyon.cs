namespace Vantor.ContentArt.Places;

/// <summary>
/// The home of the third tribe: gorges between tables of red rock, a slow river, and a town of dark timber below the
/// cliff.
/// </summary>
sealed partial class Canyon() : Zone(6, min, max)
{
    static readonly Vector2 min = new(-285), max = new(285);

    const float PlainHeight = 5, TownHeight = 12, HallHeight = 17, RiverHeight = 1.4f;

    /// <summary>The bay in the cliff that the town fills. Only a wall closes its front towards the plain.</summary>
    static readonly Oval bay = new(new(0, 146), new(92, 84));

    const float WallLine = 99;

    static readonly Area
        square = new(-29, 29, 101, 170), stairs = new(-8, 8, 168, 188), terrace = new(-48, 48, 187, 224);

    /// <summary>The paved ground around the houses of the square.</summary>
    static readonly Area yards = new(-50, 50, 114, 186.4f);

    /// <summary>The middle of the town.</summary>
    public static readonly Vector2 Square = new(0, 122);

    static readonly Oval
        plain = new(new(0, 38), new(122, 54)), clayPits = new(new(-186, 94), new(62, 58)),
        kilnField = new(new(186, 86), new(64, 56)), springs = new(new(-166, -122), new(78, 66)),
        ashes = new(new(162, -130), new(84, 72));

    /// <summary>The open fields, where one hunts.</summary>
    public static readonly Oval[] Fields = [plain, clayPits, kilnField, springs, ashes];

    /// <summary>Tables of rock that stand alone in the fields, with their radius.</summary>
    static readonly (Vector2 Middle, float Radius)[] tables =
    [
        (new(-78, 14), 10), (new(88, 20), 8), (new(-118, -150), 9), (new(-228, -132), 7), (new(178, -150), 13),
        (new(136, -108), 8), (new(214, 118), 8), (new(-206, 128), 7),
    ];

    static readonly Way
        mainRoad = new(12, new(0, 116), new(0, 84), new(-3, 40), new(0, -6), new(8, -50), new(-14, -100), new(10, -156),
            new(-6, -206), new(0, -240), new(0, -285)),
        westRoad = new(8, new(-2, 52), new(-60, 46), new(-122, 72), new(-186, 92), new(-236, 92), new(-285, 92)),
        eastRoad = new(8, new(-2, 52), new(60, 50), new(122, 68), new(186, 84), new(236, 84), new(285, 84)),
        springWay = new(7, new(-12, -96), new(-58, -110), new(-110, -112), new(-158, -104), new(-200, -74),
            new(-200, -20), new(-206, 30), new(-186, 92)),
        ashWay = new(7, new(9, -150), new(58, -156), new(110, -134), new(162, -128), new(204, -74), new(196, -20),
            new(206, 30), new(186, 84));

    static readonly Way river = new(15, new(-285, 0), new(-200, -18), new(-120, 0), new(-52, -16), new(0, -8),
        new(60, -20), new(130, -2), new(200, -18), new(285, -10));

    public static readonly Way[] Roads = [mainRoad, westRoad, eastRoad, springWay, ashWay];

    readonly Noise noise = new(23);
    readonly Random chance = new(29);

    /// <summary>The colours of an evening whose sun stands behind those who look out over the land, so that gate, houses and rock glow.</summary>
    protected override Paints Paints => Paints.Ember;

    protected override Vector3 SunTurn => new(28, 230, 0);

    protected override int PictureSize => 1728;

    protected override float MapWidth => 600;

    protected override string SkyMaterial => """<Material Shader="Sky" Color="94609C66" Tint="5A3458"/>""";

    protected override void Build()
    {
        ShapeLand();
        AddWater();
        AddRocks();
        AddAir();
        AddVolcano();
        AddRiver();
        AddTown();
        AddWorks();
        AddPlants();
        AddLight(sun: "F2AE7C", sky: "7E8CCC", ground: "8C6656", mist: (90, 1100), mistColor: "C4786C");
    }

    protected override float Tolerance(Vector2 point) =>
        0.18f + 0.22f * Ease.Step(0, 20, ToBay(point)) + 1.5f * Ease.Step(0, 4, ToOpen(point))
        + 2.8f * Ease.Step(14, 32, ToOpen(point)) + (point.Y > Square.Y ? 5 * Ease.Step(14, 24, ToBay(point)) : 0);
}
