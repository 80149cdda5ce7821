namespace Vantor.Game;

/// <summary>Screens, the sheets of small pictures, and maps.</summary>
public static partial class AssetLoad
{
    const string Interface = "uiprefab";

    /// <summary>A screen, by a name such as "UIMail".</summary>
    public static SceneObject? UIPrefabLoad(string Name) => LoadAsset<SceneObject>(Interface, Name + ".prefab");

    /// <summary>Reads screens beside the frames, so that loading them takes no time.</summary>
    public static void PrepareScreens(IEnumerable<string> names) =>
        FindBundle(Interface)?.Prepare<SceneObject>(names.Select(static name => name + ".prefab"));

    /// <summary>Whether a screen is there, without reading it.</summary>
    public static bool HasUIPrefab(string Name) =>
        FindBundle(Interface)?.Has<SceneObject>(Name + ".prefab") == true || Resources.Has<SceneObject>($"{Interface}/{Name}.prefab");

    public static SceneObject? UIAtlasLoad(string Name) => LoadAsset<SceneObject>(Interface, Name + ".prefab");

    public static SceneObject? CreateUIPrefabLoad(string Name) => Copy(UIPrefabLoad(Name), "Screen", Name);

    /// <summary>The screen's template itself: what is changed in it shows in every later copy.</summary>
    public static SceneObject? CreateUIPrefabLoad_NEW(string Name) => S00_APP_DEF.ASSET_BUNDLE_MODE ? UIPrefabLoad(Name) : null;

    public static SceneObject? CreateUIAtlasLoad(string Name) => Copy(UIAtlasLoad(Name), "Atlas", Name);

    public static Atlas? LoadUIAtlas(string Name) => S00_APP_DEF.ASSET_BUNDLE_MODE ? UIAtlasLoad(Name)?.Get<Atlas>() : null;

    /// <summary>An atlas that stays for the whole run. A part of the name of one that is there already is enough.</summary>
    public static Atlas? GetAtlasPrefab(string Name)
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        var slots = global.mUI_ATLAS;
        foreach (var atlas in slots)
            if (atlas.Exists() && atlas.Name.Contains(Name, StringComparison.Ordinal)) return atlas.Get<Atlas>();

        var free = Array.FindIndex(slots, static atlas => !atlas.Exists());
        if (free < 0 || CreateUIAtlasLoad(Name) is not { } loaded) return null;
        UtilitySetting.AttachObj(loaded, global.Object);
        slots[free] = loaded;
        return loaded.Get<Atlas>();
    }

    public static Texture? LoadTexture(int zoneIndex) => LoadDownloaded<Texture>(Interface, $"Z{zoneIndex:D3}.png");

    /// <summary>The map of a zone; where there is none, that of the first zone.</summary>
    public static Texture? GetMapTexture(int zoneIndex)
    {
        var known = S01_GLOBAL_OBJECT.Instance.mMap_Textures;
        if (known.TryGetValue(zoneIndex, out var map)) return map;
        map = LoadTexture(zoneIndex) ?? (zoneIndex == 1 ? null : GetMapTexture(1));
        if (map is not null) known[zoneIndex] = map;
        return map;
    }

    /// <summary>The picture that whoever enters a zone sees; none for halls and courts.</summary>
    public static Texture? GetLandTexture(int zoneIndex) => LoadDownloaded<Texture>(Interface, $"View{zoneIndex:D3}.png");
}
