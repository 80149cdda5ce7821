namespace Vantor.Game;

/// <summary>Which atlas has an item's icon, and which the words that are pictures.</summary>
public sealed partial class S03_DATA_OBJECT
{
    /// <summary>The icons of items by their families. The loading scene fills it.</summary>
    public Atlas?[] ArrItemAtlas = new Atlas?[7];

    public Atlas?[] textAtlas = new Atlas?[2];

    /// <summary>The names of the atlases in the order of <see cref="ArrItemAtlas"/>.</summary>
    public static readonly string[] ItemAtlasNames =
    [
        "WEAPONAtlas", "CLOTHAtlas", "GLOVESAtlas", "SHOESAtlas", "JEWELRYAtlas", "CLOAKAtlas", "EXTRAAtlas", "SOULPETAtlas",
        "RECIPEAtlas", "FOLLOWPETAtlas", "COSTUMEAtlas", "SOCKETJEWELAtlas", "GachaBoxAtlas",
    ];

    /// <summary>The atlas with the item's icon; null for an item that does not exist, or before the atlases are there.</summary>
    public Atlas? GetItemAtlas(int itemIndex) =>
        ItemAtlasPlace(mITEM_INFO[itemIndex], mRECIPE_INFO.Has(itemIndex)) is { } place ? ArrItemAtlas.ElementAtOrDefault(place) : null;

    /// <summary>The place of an item's atlas in <see cref="ItemAtlasNames"/>.</summary>
    public static int? ItemAtlasPlace(in ITEM_DATA item, bool isRecipe) => (item.mEquipInfo[1], item.mTypeInfo[1]) switch
    {
        ( < 1, _) => null,
        (2 or 6, _) => 4,
        (3, _) => 5,
        (4, _) => 1,
        (5, _) => 2,
        (7, _) => 3,
        (8, _) => 7,
        (9, _) => 0,
        (10, _) => 9,
        ( >= 11 and <= 14, _) => 6,
        (15, _) => 10,
        (_, var kind) when UtilitySetting.Check_JewelType(kind) => 11,
        (_, 45) => 6,
        (_, 31) => 12,
        _ => isRecipe ? 8 : 6,
    };

    /// <summary>The atlas with the words that are pictures, in the chosen language. Russians and Turks read the English ones.</summary>
    public Atlas? GetTextAtlas() =>
        GetTextAtlas(OptionData.Instance.OptionSetting.Language is not (30 or 37) and var language ? language : VynLocalization.English);

    public Atlas? GetTextAtlas(int lang) => textAtlas.ElementAtOrDefault(lang switch { 41 => 1, VynLocalization.English => 2, _ => 0 });

    public void LOAD_TextAtlas() => textAtlas =
    [
        .. new[] { "QOR_KR_LocalizeText", "QOR_TW_LocalizeText", "QOR_EN_LocalizeText" }
            .Select(static name => AssetLoad.LoadAsset<SceneObject>("uiprefab", name + ".prefab")?.Get<Atlas>()),
    ];
}
