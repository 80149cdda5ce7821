using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>
/// A castle between cliffs, made to be besieged. Attackers come from a camp in the south over an open field to the rampart; behind it lie three
/// terraces, the highest one with the lord's hall. Gates, two stretches of the rampart and the keeps are monsters: the place leaves room for them.
/// </summary>
sealed partial class Castle(CastleSite site) : Zone(5, min, max)
{
    static readonly Vector2 min = new(-180, -450), max = new(180, 290);

    /// <summary>The z of each rampart's middle, from the field to the hall.</summary>
    const float OuterWall = -87.875f, InnerWall = 50, HallWall = 124;

    /// <summary>The heights in metres of the terraces behind the ramparts.</summary>
    const float OuterWard = 0, InnerWard = 6, InnerCourt = 10, HallWard = 20, HallFloor = 25;

    /// <summary>The z where the terrace of the hall rises once more.</summary>
    const float HallStep = 176;

    /// <summary>Metres from the middle to the gates of the inner rampart.</summary>
    const float SideGate = 70;

    static readonly Area
        field = new(-118, 118, -212, OuterWall), wards = new(-118, 118, OuterWall, 114),
        hallWard = new(-52, 52, 108, 236), prison = new(17, 43, 129, 156),
        campRoad = new(-79, -16, -332, -200), campSide = new(-79.6f, -15.5f, -417, -321);

    static readonly Vector2 camp = new(-75.3f, -376.5f);

    const float CampRadius = 46.5f;

    static readonly Way
        river = new(11, new(-180, -306), new(-132, -266), new(-92, -240), new(-48, -234), new(-8, -246), new(44, -266),
            new(104, -300), new(180, -312)),
        campWay = new(8, new(-75, -380), new(-48, -350), new(-46, -318), new(-40, -270), new(-14, -220), new(0, -170),
            new(0, -80)),
        innerWay = new(9, new(0, -82), new(0, -40), new(-24, -18), new(0, 8), new(24, -18), new(0, -40)),
        westWay = new(9, new(-24, -18), new(-52, 0), new(-SideGate, 16), new(-SideGate, 30)),
        eastWay = new(9, new(24, -18), new(52, 0), new(SideGate, 16), new(SideGate, 30)),
        wardWay = new(8, new(-SideGate, 57), new(-56, 70), new(-20, 82), new(0, 84), new(20, 82), new(56, 70),
            new(SideGate, 57));

    /// <summary>The rocks above the hall, on which a pagoda and the donjon stand.</summary>
    static readonly (Vector2 Point, float Height, float Radius)[] summits =
        [(new(-62, 256), 72, 10), (new(74, 258), 70, 20)];

    readonly Noise noise = new(47);
    readonly Random chance = new(17);

    /// <summary>The sun's direction: low in the west, along the ramparts.</summary>
    protected override Vector3 SunTurn => new(21, 74, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="FFC0AC90" Tint="E89A80"/>""";

    protected override int PictureSize => 2048;

    protected override float MapWidth => 900;

    /// <summary>The signs on the map, for attackers and defenders: where the attack begins, and what is to be taken.</summary>
    protected override IEnumerable<(MapSign Sign, Vector2 At)> MapSigns =>
    [
        (MapSign.Camp, camp), .. site.Gates.Select(static gate => (MapSign.Gate, Level(gate))),
        .. site.Keeps.Select(static keep => (MapSign.Keep, Level(keep))), (MapSign.Seat, Level(site.Seat)),
    ];

    static Vector2 Level(Vector3 place) => new(place.X, place.Z);

    protected override void Build()
    {
        ShapeLand();
        AddRamparts();
        AddWards();
        AddHall();
        AddField();
        AddSiege();
        KindleBraziers();
        AddWater();
        AddBridge("Bridge", campWay, river, length: 24, width: 7, rise: 2.2f);
        AddMountains();
        AddPlants();
        AddLight(sun: "FFBE78", sky: "7E88A8", ground: "70604E", mist: (70, 780), mistColor: "EBC9A6");
    }

    protected override float Tolerance(Vector2 point) =>
        0.16f + 0.6f * Ease.Step(0, 18, ToOpen(point)) + 1.4f * Ease.Step(0.3f, 0.7f, 1 - land.Normal(point).Y);

    /// <summary>Metres to the nearest place where people can go; below 0 there.</summary>
    static float ToOpen(Vector2 point)
    {
        var open = Math.Min(Math.Min(field.Distance(point), wards.Distance(point)), hallWard.Distance(point));
        open = Math.Min(open, Math.Min(campRoad.Distance(point), campSide.Distance(point) - 3));
        return Math.Min(open, Vector2.Distance(point, camp) - CampRadius - 3);
    }
}
