/*
 * Holds two fixed tables of item classes, one for things to use up and one for other things, and
 * hands out their names and icons separately. The caller's second type is the zero-based index of
 * a group, and each table has four groups, 0 to 3. Names and icons come from the same rows in the
 * same order, so a caller pairs them by position and must ask for both with the same second type.
 * A second type outside the table gives empty results instead of an exception.
 */
namespace Vantor.Game;

/// <summary>The classes by which lists of things to use up and of other things are filtered, each with a name and an icon.</summary>
public static partial class UtilitySetting
{
    /// <summary>
    /// Name is the number of a text, not the text itself; it is looked up in the string table when
    /// names are asked for.
    /// </summary>
    readonly record struct ItemClass(int Name, string Atlas, string Sprite);

    /// <summary>
    /// The position of a group is its second type, and the position within it is the index callers
    /// see, so inserting or reordering rows shifts both. The groups hold 11, 1, 7 and 8 classes.
    /// </summary>
    static readonly ItemClass[][] consumableClasses =
    [
        [
            Class(10109, "EXTRAAtlas", "002_00006"), Class(10110, "EXTRAAtlas", "002_00012"), Class(10111, "EXTRAAtlas", "002_01118"),
            Class(10112, "EXTRAAtlas", "002_01121"), Class(10113, "EXTRAAtlas", "002_00036"), Class(10114, "EXTRAAtlas", "002_00227"),
            Class(10115, "EXTRAAtlas", "002_01123"), Class(10116, "EXTRAAtlas", "002_01124"), Class(10117, "EXTRAAtlas", "002_01735"),
            Class(301576, "EXTRAAtlas", "002_01130"), Class(302007, "EXTRAAtlas", "002_01150"),
        ],
        [Class(10118, "EXTRAAtlas", "002_01052")],
        [
            Class(10119, "EXTRAAtlas", "002_00047"), Class(10120, "EXTRAAtlas", "002_00049"), Class(10121, "EXTRAAtlas", "002_00146"),
            Class(10122, "EXTRAAtlas", "002_00147"), Class(10123, "EXTRAAtlas", "002_00144"), Class(10124, "EXTRAAtlas", "002_00140"),
            Class(10125, "EXTRAAtlas", "002_01128"),
        ],
        [
            Class(10126, "SOCKETJEWELAtlas", "002_40108"), Class(10127, "SOCKETJEWELAtlas", "002_40208"),
            Class(10128, "SOCKETJEWELAtlas", "002_40308"),
            Class(10129, "SOCKETJEWELAtlas", "002_40408"), Class(10130, "SOCKETJEWELAtlas", "002_40508"),
            Class(10131, "SOCKETJEWELAtlas", "002_40608"),
            Class(10132, "SOCKETJEWELAtlas", "002_40708"), Class(10133, "SOCKETJEWELAtlas", "002_40808"),
        ],
    ];

    /// <summary>
    /// Ordered by the same rule as the consumables, with groups of 11, 4, 10 and 1. Second type 1,
    /// position 3 is text 10146 with sprite 002_02047.
    /// </summary>
    static readonly ItemClass[][] otherClasses =
    [
        [
            Class(10134, "GachaBoxAtlas", "002_02003"), Class(10135, "GachaBoxAtlas", "002_02004"), Class(10136, "GachaBoxAtlas", "002_02010"),
            Class(10137, "GachaBoxAtlas", "002_02021"), Class(10138, "GachaBoxAtlas", "002_02022"), Class(10139, "GachaBoxAtlas", "002_02023"),
            Class(10140, "GachaBoxAtlas", "002_02024"), Class(10141, "GachaBoxAtlas", "002_02025"), Class(10142, "GachaBoxAtlas", "002_02026"),
            Class(301874, "GachaBoxAtlas", "002_02065"), Class(301968, "GachaBoxAtlas", "002_02072"),
        ],
        [
            Class(10143, "GachaBoxAtlas", "002_02501"), Class(10144, "GachaBoxAtlas", "002_02032"), Class(10145, "GachaBoxAtlas", "002_02502"),
            Class(10146, "GachaBoxAtlas", "002_02047"),
        ],
        [
            Class(10147, "GachaBoxAtlas", "002_02043"), Class(10148, "GachaBoxAtlas", "002_02044"), Class(11976, "EXTRAAtlas", "002_03026"),
            Class(301587, "EXTRAAtlas", "002_02050"), Class(301776, "EXTRAAtlas", "002_03030"), Class(301745, "GachaBoxAtlas", "002_02052"),
            Class(301850, "EXTRAAtlas", "002_03031"), Class(301852, "GachaBoxAtlas", "002_02056"), Class(12163, "RECIPEAtlas", "002_01702"),
            Class(12164, "GachaBoxAtlas", "002_02076"),
        ],
        [Class(302005, "GachaBoxAtlas", "002_02079")],
    ];

    /// <summary>
    /// Rows are built through here so that their text number passes a parameter marked TextId,
    /// which the record's own constructor lacks.
    /// </summary>
    static ItemClass Class([TextId] int name, string atlas, string sprite) => new(name, atlas, sprite);

    public static List<string> GetConsumeSubClassType(int secondType) => NamesOf(consumableClasses, secondType);

    /// <summary>The icons in the order of the names: atlases in row 0, sprites in row 1.</summary>
    public static string[,] GetConsumeItemSprName(int secondType) => IconsOf(consumableClasses, secondType);

    public static List<string> GetETCSubClassType(int secondType) => NamesOf(otherClasses, secondType);

    /// <summary>The icons in the order of the names: atlases in row 0, sprites in row 1.</summary>
    public static string[,] GetETCItemSpriteName(int secondType) => IconsOf(otherClasses, secondType);

    /// <summary>
    /// Builds a new list on each call, so a caller may change it without touching the table.
    /// </summary>
    static List<string> NamesOf(ItemClass[][] classes, int index) =>
        [.. (classes.ElementAtOrDefault(index) ?? []).Select(static item => VynStringTable.Get(item.Name))];

    static string[,] IconsOf(ItemClass[][] classes, int index)
    {
        // ElementAtOrDefault gives null for a negative or too large index, which becomes an empty
        // group here.
        var items = classes.ElementAtOrDefault(index) ?? [];
        // The row comes first, then the class: group 1 of the other things gives a 2 by 4 array,
        // an unknown group 2 by 0.
        var icons = new string[2, items.Length];
        for (var i = 0; i < items.Length; i++) (icons[0, i], icons[1, i]) = (items[i].Atlas, items[i].Sprite);
        return icons;
    }
}
