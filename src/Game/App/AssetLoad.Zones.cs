namespace Vantor.Game;

/// <summary>The places of the world. Zones that look alike share one: its number is the zone's resource index.</summary>
public static partial class AssetLoad
{
    public static SceneObject? ZoneLoad(int ZoneIndex) => LoadAsset<SceneObject>($"z{ZoneIndex:D3}", $"z{ZoneIndex:D3}");

    /// <param name="ZoneIndex">The zone's own number.</param>
    public static SceneObject? CreateZoneLoad(int ZoneIndex)
    {
        var place = S03_DATA_OBJECT.Instance.GetZoneData(ZoneIndex).mResourceIndex;
        return Copy(ZoneLoad(place), "Zone", ZoneIndex, place);
    }

    /// <summary>People and animals that belong to a zone as its houses do; few zones have any.</summary>
    public static SceneObject? CreateZoneLifeLoad(int ZoneIndex) =>
        ZoneLifeLoad(S03_DATA_OBJECT.Instance.GetZoneData(ZoneIndex).mResourceIndex)?.Copy();

    /// <summary>What is seen of a castle only while it is stormed: men on its ramparts, ladders, fire.</summary>
    public static SceneObject? CreateStormLoad(int ZoneIndex) => StormLoad(ZoneIndex)?.Copy();

    static SceneObject? StormLoad(int ZoneIndex)
    {
        var (defenders, attackers) = UtilitySetting.Get_SiegeTribes(ZoneIndex);
        return LoadDownloaded<SceneObject>($"z{S03_DATA_OBJECT.Instance.GetZoneData(ZoneIndex).mResourceIndex:D3}",
            $"Storm {defenders} {attackers}.prefab");
    }

    /// <summary>What is heard where in a zone.</summary>
    public static SceneObject? CreateZoneSoundsLoad(int ZoneIndex) =>
        LoadDownloaded<SceneObject>($"z{S03_DATA_OBJECT.Instance.GetZoneData(ZoneIndex).mResourceIndex:D3}", "Sounds")?.Copy();

    static SceneObject? ZoneLifeLoad(int place) => LoadDownloaded<SceneObject>($"z{place:D3}", "Life");

    /// <summary>What is seen from the first moment in the world: the screen over it with its windows and icons, and the plates of names.</summary>
    static readonly string[] screens = ["InGameMainUIFourth", "MainMenu", "UIChatting", "MonsterHP", "SkillIcon", "EXTRAAtlas"];

    /// <summary>
    /// Gets a zone, those who live there, and the screen over it with its icons, ready beside the frames, so that the world
    /// opens at once.
    /// </summary>
    public static IReadOnlyList<Preparation> PrepareWorld(int ZoneIndex)
    {
        if (!S00_APP_DEF.ASSET_BUNDLE_MODE) return [];
        var tables = S03_DATA_OBJECT.Instance;
        var zone = tables.GetZoneData(ZoneIndex);
        var people = tables.mNPC_INFO.Rows.ToArray()
            .Where(person => zone.IsHomeTownZone(person.mTribe) || zone.IsHomeTown && PersonNumber.IsInAllTowns(person.mIndex))
            .Select(static person => person.m3DDataNumber);
        var monsters = tables.MonstersOf(zone).Select(static monster => (Look: monster.m3DDataNumber, Kind: monster.mIndex));
        return
        [
            new(() => ZoneLoad(zone.mResourceIndex)),
            new(() => ZoneLifeLoad(zone.mResourceIndex) ?? SceneObject.NewTemplate("Nobody")),
            .. UtilitySetting.Check_IsStormed(ZoneIndex)
                ? [new Preparation(() => StormLoad(ZoneIndex) ?? SceneObject.NewTemplate("Nobody"))] : Array.Empty<Preparation>(),
            .. screens.Select(static name => new Preparation(() => UIPrefabLoad(name))),
            .. people.Distinct().Select(static model => new Preparation(() => NPCWithMotionsLoad(model))),
            .. monsters.SelectMany(static monster => Enumerable.Range(0, Fellows),
                static (monster, fellow) => new Preparation(() => MonsterSkinLoad(monster.Look, monster.Kind, fellow))),
        ];
    }

    public static Material? ZoneSkyMatLoad(int ZoneNumber) => LoadDownloaded<Material>($"z{ZoneNumber:D3}", $"Z{ZoneNumber:D3}-Sky.mat");

    public static Texture? ZoneLightTexture2DLoad(int ZoneNumber, int number) =>
        LoadDownloaded<Texture>($"z{ZoneNumber:D3}", $"Lightmap-{number}_comp_light");

    /// <summary>The file of a zone's light, relative to the folder that the program was started in; only whoever bakes light has one.</summary>
    public static string ZoneLightJSONDataLoadToPath(int ZoneNumber) =>
        $"Assets/Resources/05_WORLD/ZoneLightMapData/Z{ZoneNumber:D3}.json";
}
