namespace Vantor.Game;

/// <summary>How items look by their grade.</summary>
public static partial class UtilitySetting
{
    /// <summary>The sprite of an icon by its number in the table.</summary>
    public static string GET_ITEM_2DSPR_NAME(int sprIndex) => $"002_{sprIndex:D5}.IMG";

    /// <summary>The sprite behind the icon.</summary>
    public static string GetItemGradeBGName(int itemIndex) => GET_ITEM_GRADE_BG(itemIndex);
}
