namespace Vantor.Game;

/// <summary>The classes by which lists of things to use up and of other things are filtered, each with a name and an icon.</summary>
public static partial class UtilitySetting
{
    readonly record struct ItemClass(int Name, string Atlas, string Sprite);

    static readonly ItemClass[][] consumableClasses =
    [
        [
            new(10109, "EXTRAAtlas", "002_00006"), new(10110, "EXTRAAtlas", "002_00012"), new(10111, "EXTRAAtlas", "002_01118"),
            new(10112, "EXTRAAtlas", "002_01121"), new(10113, "EXTRAAtlas", "002_00036"), new(10114, "EXTRAAtlas", "002_00227"),
            new(10115, "EXTRAAtlas", "002_01123"), new(10116, "EXTRAAtlas", "002_01124"), new(10117, "EXTRAAtlas", "002_01735"),
            new(301576, "EXTRAAtlas", "002_01130"), new(302007, "EXTRAAtlas", "002_01150"),
        ],
        [new(10118, "EXTRAAtlas", "002_01052")],
        [
            new(10119, "EXTRAAtlas", "002_00047"), new(10120, "EXTRAAtlas", "002_00049"), new(10121, "EXTRAAtlas", "002_00146"),
            new(10122, "EXTRAAtlas", "002_00147"), new(10123, "EXTRAAtlas", "002_00144"), new(10124, "EXTRAAtlas", "002_00140"),
            new(10125, "EXTRAAtlas", "002_01128"),
        ],
        [
            new(10126, "SOCKETJEWELAtlas", "002_40108"), new(10127, "SOCKETJEWELAtlas", "002_40208"), new(10128, "SOCKETJEWELAtlas", "002_40308"),
            new(10129, "SOCKETJEWELAtlas", "002_40408"), new(10130, "SOCKETJEWELAtlas", "002_40508"), new(10131, "SOCKETJEWELAtlas", "002_40608"),
            new(10132, "SOCKETJEWELAtlas", "002_40708"), new(10133, "SOCKETJEWELAtlas", "002_40808"),
        ],
    ];

    static readonly ItemClass[][] otherClasses =
    [
        [
            new(10134, "GachaBoxAtlas", "002_02003"), new(10135, "GachaBoxAtlas", "002_02004"), new(10136, "GachaBoxAtlas", "002_02010"),
            new(10137, "GachaBoxAtlas", "002_02021"), new(10138, "GachaBoxAtlas", "002_02022"), new(10139, "GachaBoxAtlas", "002_02023"),
            new(10140, "GachaBoxAtlas", "002_02024"), new(10141, "GachaBoxAtlas", "002_02025"), new(10142, "GachaBoxAtlas", "002_02026"),
            new(301874, "GachaBoxAtlas", "002_02065"), new(301968, "GachaBoxAtlas", "002_02072"),
        ],
        [
            new(10143, "GachaBoxAtlas", "002_02501"), new(10144, "GachaBoxAtlas", "002_02032"), new(10145, "GachaBoxAtlas", "002_02502"),
            new(10146, "GachaBoxAtlas", "002_02047"),
        ],
        [
            new(10147, "GachaBoxAtlas", "002_02043"), new(10148, "GachaBoxAtlas", "002_02044"), new(11976, "EXTRAAtlas", "002_03026"),
            new(301587, "EXTRAAtlas", "002_02050"), new(301776, "EXTRAAtlas", "002_03030"), new(301745, "GachaBoxAtlas", "002_02052"),
            new(301850, "EXTRAAtlas", "002_03031"), new(301852, "GachaBoxAtlas", "002_02056"), new(12163, "RECIPEAtlas", "002_01702"),
            new(12164, "GachaBoxAtlas", "002_02076"),
        ],
        [new(302005, "GachaBoxAtlas", "002_02079")],
    ];

    public static List<string> GetConsumeSubClassType(int secondType) => NamesOf(consumableClasses, secondType);

    /// <summary>The icons in the order of the names: atlases in row 0, sprites in row 1.</summary>
    public static string[,] GetConsumeItemSprName(int secondType) => IconsOf(consumableClasses, secondType);

    public static List<string> GetETCSubClassType(int secondType) => NamesOf(otherClasses, secondType);

    /// <summary>The icons in the order of the names: atlases in row 0, sprites in row 1.</summary>
    public static string[,] GetETCItemSpriteName(int secondType) => IconsOf(otherClasses, secondType);

    static List<string> NamesOf(ItemClass[][] classes, int index) =>
        [.. (classes.ElementAtOrDefault(index) ?? []).Select(static item => VynStringTable.Get(item.Name))];

    static string[,] IconsOf(ItemClass[][] classes, int index)
    {
        var items = classes.ElementAtOrDefault(index) ?? [];
        var icons = new string[2, items.Length];
        for (var i = 0; i < items.Length; i++) (icons[0, i], icons[1, i]) = (items[i].Atlas, items[i].Sprite);
        return icons;
    }
}
