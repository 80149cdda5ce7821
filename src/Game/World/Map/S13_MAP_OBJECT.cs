using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>
/// The look of a zone, on its topmost object. Zones bring their own light, mist and sky; those in the open take sky and
/// light maps anew, by the zone's row in the table.
/// </summary>
public sealed partial class S13_MAP_OBJECT : Component
{
    const int ZoneWithoutTrees = 45;

    static readonly Vector3 straightDown = new(90, 0, 0);

    /// <summary>Names of what lands call their weather, or parts of them. In lands that others made, only they know what may be missing.</summary>
    static readonly string[] weather =
    [
        "Mist", "Haze", "Steam", "Vapour", "Breath", "Smoke", "Dust", "Spray", "Snow", "Drift", "Petals", "Leaves", "Embers", "Sparks",
        "Fireflies", "Glowworms", "Specks", "Fireworks", "Lanterns", "Souls",
    ];

    readonly List<ParticleSystem> stilled = [];

    public void Init(int zoneNumber)
    {
        ZoneSkyboxSetting(zoneNumber);
        if (zoneNumber != ZoneWithoutTrees) CollectTrees();
    }

    /// <summary>Shows or hides mist, petals, sparks and smoke, which a slow machine does better without. Fires burn on, and fountains play.</summary>
    public void ShowWeather(bool isShown)
    {
        if (!isShown) stilled.AddRange(Object.GetAllBelow<ParticleSystem>().Where(static drift => drift.IsEnabled && IsWeather(drift)));
        foreach (var drift in stilled) drift.IsEnabled = isShown;
        if (isShown) stilled.Clear();
    }

    static bool IsWeather(ParticleSystem drift) =>
        Array.Exists(weather, word => drift.Object.Name.Contains(word, StringComparison.OrdinalIgnoreCase));

    public void ZoneSkyboxSetting(int zoneIndex)
    {
        var zone = S03_DATA_OBJECT.Instance.GetZoneData(zoneIndex);
        if (zone.mZoneType is E_ZONT_TYPE.Dungeon or E_ZONT_TYPE.Paid_Dungeon
            or E_ZONT_TYPE.Gyu_Hwan_Noe_Og or E_ZONT_TYPE.Hyeol_Geom_Ma_Og)
            if (Find("Directional light") is { } light) light.Angles = straightDown;

        if (!zone.IsField() && zone.mZoneType != E_ZONT_TYPE.Siege_Warfare) return;
        if ((Object.GetBelow<Surroundings>() ?? Stage.Surroundings) is { } surroundings) SetSky(surroundings, zone.mResourceIndex);
        PlaceLight(zone.mResourceIndex);
    }

    /// <summary>An object by its name: the zone's own before one elsewhere, as the last zone may not be gone yet.</summary>
    SceneObject? Find(string name) => Object.Find(name) ?? Scenes.Find(name);

    static void SetSky(Surroundings surroundings, int place)
    {
        surroundings.Sky = AssetLoad.ZoneSkyMatLoad(place) ?? surroundings.Sky;
        for (var i = 0; i < surroundings.LightMaps.Count; i++)
            surroundings.LightMaps[i] = AssetLoad.ZoneLightTexture2DLoad(place, i);
    }

    /// <summary>Width, height and depth of the zone that the player is in.</summary>
    public Vector3 GetTerrainSize() => S01_GLOBAL_OBJECT.Instance.mZONE_DATA.mTerrainSize;
}
