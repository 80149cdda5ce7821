/*
 * Builds a small zone by hand and lets the map set it up: sky, light maps, lights, trees, shadows
 * and weather. The constructor provides the bundle and the surroundings before the map is added; a
 * test then adds its things and calls Enter, which writes the zone's table row and starts the map.
 * Things have to be there before Enter, since the map deals with those it finds while it starts.
 */
using SkiaSharp;
using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game.Tests;

public sealed class MapTests : IDisposable
{
    readonly TestHost host = new();
    readonly SceneObject zone = new("Z007");
    readonly Surroundings surroundings = new SceneObject("Surroundings").Add<Surroundings>();
    readonly S13_MAP_OBJECT map;

    public MapTests()
    {
        using var light = new SKBitmap(1, 1);
        // The bundle is named after resource 3, the one that Enter gives to each zone, and not
        // after the zone's own number. It holds one sky and one light map of a single pixel.
        S01_GLOBAL_OBJECT.Instance.New_AssetBundles["z003"] = Bundle.Open("z003", TestBundle.Pack(
            ("Z003-Sky.mat.xml", """<Material Shader="Sky"/>"""u8.ToArray()),
            ("Lightmap-0_comp_light.png", light.Encode(SKEncodedImageFormat.Png, 100).ToArray())));
        // Two empty slots show which light maps get filled: the bundle can serve the first, and
        // the second has to stay null.
        surroundings.LightMaps = [null, null];
        map = zone.Add<S13_MAP_OBJECT>();
    }

    public void Dispose() => host.Dispose();

    MeshRenderer Thing(string name, Vector3 place = default, int layer = 0)
    {
        var thing = new SceneObject(name) { LocalPosition = place, Layer = layer };
        thing.SetParent(zone);
        return thing.Add<MeshRenderer>();
    }

    void Enter(E_ZONT_TYPE type, int number = 7)
    {
        // The row must be in the table before Init asks for it by number.
        TestTables.Data.mZONE_INFO.Add(number, (ref row) => (row.mZoneType, row.mResourceIndex) = (type, 3));
        map.Init(number);
    }

    [Theory]
    [InlineData(E_ZONT_TYPE.Field, true, false)]
    [InlineData(E_ZONT_TYPE.Yong_Pog_Jin, true, false)]
    [InlineData(E_ZONT_TYPE.Siege_Warfare, true, false)]
    [InlineData(E_ZONT_TYPE.Dungeon, false, true)]
    [InlineData(E_ZONT_TYPE.Paid_Dungeon, false, true)]
    [InlineData(E_ZONT_TYPE.Gyu_Hwan_Noe_Og, false, true)]
    [InlineData(E_ZONT_TYPE.Hyeol_Geom_Ma_Og, false, true)]
    [InlineData(E_ZONT_TYPE.Raid, false, false)]
    [InlineData(E_ZONT_TYPE.None, false, false)]
    public void Open_land_has_a_sky_of_its_own_and_dungeons_light_from_above(E_ZONT_TYPE type, bool hasSky, bool isLitFromAbove)
    {
        // The light begins at 30 degrees, so a zone that leaves it alone can be told from a
        // dungeon, which turns it to 90.
        var light = new SceneObject("Directional light") { LocalAngles = new(30, 0, 0) };
        Enter(type);
        Assert.Equal(hasSky, surroundings.Sky is not null);
        Assert.Equal(hasSky, surroundings.LightMaps[0] is not null);
        Assert.Null(surroundings.LightMaps[1]);                          // the zone has but one
        Assert.Equal(isLitFromAbove ? 90 : 30, light.Angles.X, 1);
    }

    [Fact]
    public void Trees_are_drawn_within_100_metres_and_throw_shadows_if_the_player_likes()
    {
        // The trees stand just on and just beyond the limit of 100 m from the origin, where the
        // hero begins. The house is twice as far off and shows that the limit is for trees alone.
        var (near, far, house) = (Thing("Tree 1", new(100, 0, 0)), Thing("Old trees", new(100.01f, 0, 0)), Thing("House", new(200, 0, 0)));
        // The option has to be set before Enter, as the shadows are checked right after it,
        // without any other call.
        OptionData.Instance.OptionSetting.EnableShadow = 0;
        Enter(E_ZONT_TYPE.Dungeon);
        Assert.Equal((false, false, true), (near.CastsShadow, far.CastsShadow, house.CastsShadow));
        map.ResetTreeShadowCastState(true);
        Assert.True(near.CastsShadow && far.CastsShadow);

        var world = new SceneObject("World").Add<InGameManager>();
        world.Players[0] = new SceneObject("Hero").Add<PlayerActor>();
        map.Logic(0);
        Assert.Equal((true, false, true), (near.IsEnabled, far.IsEnabled, house.IsEnabled));
        // From x = 50 the farther tree is 50.01 m away, so it has to be switched on again.
        world.Players[0]!.AvatarInfo.mG_ACTION_INFO.mCoord_1[0] = 50;
        map.Logic(0);
        Assert.True(far.IsEnabled);
    }

    [Fact]
    public void Fires_burn_on_when_the_player_wants_no_weather()
    {
        var (mist, fire, torch) = (Drift("Mist"), Drift("Flames"), Drift("Torch_fx_01"));              // that is by others
        map.ShowWeather(false);
        // Only the mist goes out. Flames and torch are spared by their names, as nothing else sets
        // the three apart.
        Assert.Equal((false, true, true), (mist.IsEnabled, fire.IsEnabled, torch.IsEnabled));
        map.ShowWeather(true);
        Assert.True(mist.IsEnabled);

        ParticleSystem Drift(string name)
        {
            var drift = new SceneObject(name);
            drift.SetParent(zone);
            return drift.Add<ParticleSystem>();
        }
    }

    [Fact]
    public void Zone_45_has_its_sky_but_no_trees()
    {
        Thing("Tree");
        Enter(E_ZONT_TYPE.Field, 45);
        Assert.NotNull(surroundings.Sky);
        Assert.Empty(map.trees);
    }

    [Fact]
    public void A_light_file_places_what_is_neither_water_nor_unlit_until_a_line_makes_no_sense()
    {
        // The order matters: lines of the file that bear no name still go to a thing, the next one
        // that may have a light map.
        var things = new[] { Thing("House"), Thing("Water 1"), Thing("Sign", layer: 14), Thing("Rock"), Thing("Gate"), Thing("Wall") };
        var home = Environment.CurrentDirectory;
        // The current directory belongs to the whole process, so it is put back even when the test
        // fails.
        Environment.CurrentDirectory = host.DataFolder;
        try
        {
            var path = AssetLoad.ZoneLightJSONDataLoadToPath(3);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            // House takes the first line, water and sign are passed over, and Rock takes the
            // second. Gate meets the broken third line, which ends the reading, so Wall gets
            // nothing although the fourth line is sound.
            File.WriteAllText(path, """
                {"objName":"House","mapIndex":1,"uvX":0.5,"uvY":0.25,"uvW":0.1,"uvH":0.2}
                {"mapIndex":0}
                {"mapIndex":
                {"mapIndex":0}
                """);
            Enter(E_ZONT_TYPE.Field);
        }
        finally { Environment.CurrentDirectory = home; }

        // Things without a light map keep -1, while 0 is a real index.
        Assert.Equal([1, -1, -1, 0, -1, -1], things.Select(static thing => thing.LightMap));
        Assert.Equal(new(0.5f, 0.25f, 0.1f, 0.2f), things[0].LightMapPlace);
        Assert.Contains(host.Complaints, static line => line.Contains("READJsonFile error"));
    }
}
