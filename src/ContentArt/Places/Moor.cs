using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The home of the second tribe at dusk: a town of lanterns on a lake, a marsh that boards lead through, and between
/// wooded hills a moor where old stones stand.
/// </summary>
sealed partial class Moor() : Zone(7, min, max)
{
    static readonly Vector2 min = new(-275), max = new(275);

    /// <summary>
    /// Heights of the water and of the boards over it, in metres. In the marsh the boards lie so low that one steps up and down anywhere.
    /// </summary>
    const float Water = 3, Boards = 4.5f, LowBoards = 3.46f;

    /// <summary>The z of the bridges from the west of the town to its east.</summary>
    const float BridgeRow = 82;

    const float PassHeight = 6;

    static readonly Oval
        lake = new(new(0, 84), new(124, 84)), marsh = new(new(0, -126), new(122, 88)),
        heath = new(new(-182, 34), new(56, 96)), glade = new(new(186, 26), new(54, 92));

    /// <summary>The open fields, where one hunts.</summary>
    public static readonly Oval[] Fields = [marsh, heath, glade];

    /// <summary>The town's floors, with canals between them.</summary>
    static readonly Area
        square = new(-33, 33, 50, 110), market = new(-94, -45, 58, 104), quarter = new(45, 94, 58, 104),
        shrine = new(-25, 25, 124, 158), court = new(-10.5f, 10.5f, 14, 38);

    static readonly Area[] decks = [square, market, quarter, shrine, court];

    /// <summary>The middle of the town.</summary>
    public static readonly Vector2 Square = new(0, 60);

    static readonly Way
        southRoad = new(8, new(0, 16), new(0, -14), new(-16, -62), new(10, -118), new(-8, -180), new(0, -236),
            new(0, -275)),
        westRoad = new(8, new(-92, 82), new(-122, 80), new(-152, 64), new(-180, 42), new(-216, 24), new(-275, 20)),
        eastRoad = new(8, new(92, 82), new(122, 78), new(152, 62), new(184, 38), new(218, 16), new(275, 10)),
        heathWay = new(6.5f, new(-182, 42), new(-198, -30), new(-172, -98), new(-122, -140), new(-60, -134), new(8, -118)),
        gladeWay = new(6.5f, new(186, 36), new(202, -32), new(174, -102), new(122, -146), new(64, -132), new(10, -118));

    public static readonly Way[] Roads = [southRoad, westRoad, eastRoad, heathWay, gladeWay];

    /// <summary>The light of the dusk sky.</summary>
    static readonly Color evening = new(0.46f, 0.50f, 0.70f);

    readonly HashSet<string> inEvening = [];
    readonly Noise noise = new(17);
    readonly Random chance = new(19);

    /// <summary>
    /// The colours of the land at dusk. Its moon stands over the gate beyond the first bridge, where players look when they arrive.
    /// </summary>
    protected override Paints Paints => Paints.Dusk;

    protected override Vector3 SunTurn => new(28.2f, 0, 0);

    protected override int PictureSize => 1440;

    protected override float MapWidth => 600;

    protected override string SkyMaterial => """<Material Shader="Sky" Color="6A6CD07B" Tint="C8A0FF"/>""";

    protected override void Build()
    {
        ShapeLand();
        AddWater();
        AddRim();
        AddBoards();
        AddTown();
        AddStones();
        AddPlants();
        AddAir();
        AddLight(sun: "B08A68", sky: "E2DEEA", ground: "8A8496", mist: (60, 620), mistColor: "8A7CA8", back: "D8C0FF");
        place.LightSpot = thing => inEvening.Contains(thing.Model) || Shines(thing.Model) ? null
            : LightBeside(thing, point => thing.Model == "Bridge" ? Math.Max(0, decks.Min(deck => deck.Distance(point)))
                : -Vector2.Distance(point, Blind(thing)));
    }

    /// <summary>Paints a model with the evening's light, for places away from all lamps.</summary>
    MeshSketch InEvening(string model, MeshSketch mesh, Color? tint = null)
    {
        inEvening.Add(model);
        var color = evening * (tint ?? Color.White);
        return mesh.Paint(corner => corner.Color * color);
    }

    protected override MeshSketch FarFromLamps(string model, MeshSketch mesh) => InEvening(model, mesh);

    /// <summary>A spot behind a thing, on the side away from its light.</summary>
    static Vector2 Blind(in Place.Thing thing) => Before(new(thing.At.X, thing.At.Z), thing.Turn.Y, -5);

    protected override Color SkyLight(Vector3 point) => evening;

    /// <summary>How far aside of the moon a point is as seen from the square, from 0 to 1: nothing high may stand before the moon.</summary>
    static float AsideOfMoon(Vector2 point)
    {
        var way = point - Square;
        return Ease.Step(14, 34, MathF.Abs(MathF.Atan2(-way.X, -way.Y) * 180 / MathF.PI));
    }

    protected override float Tolerance(Vector2 point) =>
        0.34f + 0.8f * Ease.Step(-6, -14, lake.Distance(point)) + 0.7f * Ease.Step(0, 30, ToOpen(point))
            + 2.2f * Ease.Step(0.35f, 0.8f, 1 - land.Normal(point).Y);

    protected override Color WaterTint(Vector2 point) => new(0.44f, 0.40f, 0.62f);
}
