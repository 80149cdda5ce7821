namespace Vantor.Game;

/// <summary>What a recipe accepts for the materials that it names.</summary>
public static partial class UtilitySetting
{
    /// <summary>Improvements that a piece of equipment must have before a recipe takes it.</summary>
    public const int RECIPE_EQUIP_IMPROVE = 40;

    const int PiecesOfLine = 13;

    /// <summary>The numbers of a material and of what counts like it, such as the same thing bound to the character.</summary>
    public static int[] GetRecipeSubstitutes(int material) => material switch
    {
        1019 => [1019, 1042],
        1020 => [1020, 1031, 1033],
        1515 => [1515, 1516],
        _ => [material],
    };

    /// <summary>
    /// The pieces of equipment that will do for a place of the recipe: the named one and those after it in its line. A bound recipe takes
    /// the bound pieces of the same kind, too.
    /// </summary>
    public static int[] GetRecipePieces(in RECIPE_INFO recipe, int place)
    {
        var piece = recipe.mRecipeRes[place];
        int[] line = [.. Enumerable.Range(piece, PiecesOfLine)];
        return Tables.GET_ITEM_CHECK_LOCK(recipe.mIndex) >= 1 && FirstBoundPiece(piece) is > 0 and var first
            ? [.. line, .. Enumerable.Range(first, PiecesOfLine)] : line;
    }

    static int FirstBoundPiece(int piece) => (Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(piece), Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(piece)) switch
    {
        (7, _) => 33101,
        (11, _) => 33151,
        (9, >= 2 and <= 4 and var tribe) => 33201 + 50 * (tribe - 2),
        (10, >= 2 and <= 4 and var tribe) => 33351 + 50 * (tribe - 2),
        (12, >= 2 and <= 4 and var tribe) => 33501 + 50 * (tribe - 2),
        (>= 13 and <= 21 and var kind, _) => 33651 + 50 * (kind - 13),
        _ => 0,
    };
}
