using Vantor.ContentBuilder.Modelling;
using Vantor.Engine;

namespace Vantor.ContentBuilder.Places;

/// <summary>
/// The home of the first tribe: a town between mountains, with a river and a lake. All places on the map are metres, x to
/// the east and z to the north.
/// </summary>
sealed partial class Valley
{
    /// <summary>Where nobody is attacked: the town with its gardens, and the roads from its gates to the passes.</summary>
    public static readonly Area Town = new(-170, 190, -260, 150), HallGrounds = new(150, 225, -65, 65),
        EastPass = new(170, 262, -125, -95), WestPass = new(-240, -145, 55, 85), NorthPass = new(-17.5f, 17.5f, 120, 230);

    static readonly Area[] peaceful = [Town, HallGrounds, EastPass, WestPass, NorthPass];

    static readonly Vector2 min = new(-275, -290), max = new(262, 262);

    const float TownHeight = 6, HallHeight = 10, LakeHeight = 4.2f;

    static readonly Area square = new(-34, 34, -34, 34), court = new(160, 220, -44, 44);

    static readonly Vector2 lake = new(-34, -165), island = new(-12, -166), meadow = new(66, -160);

    static readonly Way
        northRoad = new(12, new(0, 30), new(0, 90), new(0, 150), new(3, 200), new(0, 262)),
        hallRoad = new(14, new(30, 0), new(90, 0), new(151, 0)),
        westRoad = new(9, new(-30, 0), new(-62, 6), new(-90, 34), new(-113, 54), new(-140, 67), new(-172, 70), new(-275, 70)),
        eastRoad = new(9, new(14, -30), new(26, -58), new(70, -92), new(130, -110), new(190, -110), new(262, -110)),
        lakePath = new(4, new(-8, -30), new(-14, -66), new(0, -100), new(26, -132), new(36, -165), new(34, -200), new(18, -236), new(-6, -247), new(-44, -244), new(-88, -218), new(-104, -170), new(-122, -128), new(-140, -60), new(-142, 10), new(-136, 64)),
        gardenPath = new(4, new(6, 100), new(50, 108), new(96, 84), new(112, 50), new(104, 4)),
        river = new(13, new(-22, -264), new(-24, -232), lake, new(-70, -128), new(-98, -90), new(-112, -40), new(-115, 10), new(-112, 56), new(-110, 100), new(-106, 150), new(-122, 194), new(-150, 232), new(-166, 262));

    static readonly Way[] roads = [northRoad, hallRoad, westRoad, eastRoad, lakePath, gardenPath];

    /// <summary>The direction that the sun shines in, as pitch and yaw.</summary>
    const float SunPitch = 38, SunYaw = 60;

    internal readonly Place place = new("z001");

    public void Make(ContentOutput output)
    {
        Build();
        var sun = -Geometry.Rotation(SunPitch, SunYaw, 0).Rotate(Vector3.UnitZ);
        Parallel.Invoke(
            () => place.Write(output),
            () => output.Add("z001", "Ground.png", GroundPicture.Paint(land, 2048, Ground)),
            () => output.Add("z001", "Lightmap-0_comp_light.png", new LightMap(land, place.Obstacles(), sun).Paint()));
        output.Add("z001", "Ground.mat.xml", """<Material Shader="Ground" MainTexture="Ground.png" Grain="Grain.tile.png"/>""");
        output.Add("z001", "Z001-Sky.mat.xml", """<Material Shader="Sky"/>""");
    }

    public Place Build()
    {
        ShapeLand();
        AddGround();
        AddTown();
        AddWalls();
        AddWater();
        AddMountains();
        AddPlants();
        return place;
    }

    internal void AddGround()
    {
        var ground = place.Model("Ground");
        foreach (var (number, piece) in new GroundMesh(land, Tolerance).Pieces().Index())
            ground.Add(
            [
                new ModelNode($"Ground {number + 1}")
                {
                    Mesh = piece.Mirror(),
                    Attributes = { ["MeshRenderer.Material"] = "Ground.mat", ["MeshRenderer.LightMap"] = "0" },
                }.AsSolid(Solid.Ground),
            ]);
        place.Put("Ground");
    }

    /// <summary>People look at the ground of the town from near, at the cliffs never.</summary>
    float Tolerance(Vector2 point) => 0.07f + 0.5f * Ease.Step(0.35f, 0.8f, 1 - land.Normal(point).Y) + 0.12f * Ease.Step(0, 30, peaceful.Min(area => area.Distance(point)));

    /// <summary>Puts a model on the ground.</summary>
    void Stand(string model, Vector2 point, float yaw = 0, float scale = 1, float sunk = 0, string? name = null) =>
        place.Put(model, land.On(point) - new Vector3(0, sunk, 0), yaw, scale, name);
}
