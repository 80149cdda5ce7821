namespace Vantor.Game;

/// <summary>How improved weapons glow, and how far equipment can be melted.</summary>
public static partial class UtilitySetting
{
    const int FirstGlow = 30;

    /// <summary>The glow on the blade; none below improvement 10.</summary>
    public static Material? WeaponEnhanceMaterial(int improve) => GlowName(improve) is { } name ? AssetLoad.GetEnhanceMaterialLoad(name) : null;

    public static Material? WeaponEnhanceMaterial_New(int improve) =>
        GlowName(improve) is { } name ? AssetLoad.GetEnhanceMaterialLoad_New(name) : null;

    /// <summary>The haze around the blade; none below improvement 10.</summary>
    public static Material? WeaponSpiritMaterial(int improve) => HazeName(improve) is { } name ? AssetLoad.GetEnhanceMaterialLoad(name) : null;

    public static Material? WeaponSpiritMaterial_New(int improve) =>
        HazeName(improve) is { } name ? AssetLoad.GetEnhanceMaterialLoad_New(name) : null;

    public static bool IsPossibleMelt(int itemIndex, int currMelt) => currMelt < MostMelt(Tables.GET_LEVEL_WITH_ITEM_DATA(itemIndex));

    /// <summary>Whether a thing is improved so far that only some more attempts are safe.</summary>
    public static bool IsSuperImproved(int itemIndex, int improve) =>
        improve >= (Get_SinLevelState(itemIndex) is 3 or 4 ? SUPER_IMPROVE_VALUE_3_SET : SUPER_IMPROVE_VALUE);

    /// <summary>Whether a thing can be melted into another one: salts, and good equipment that nothing was put into.</summary>
    public static bool CanBeMelted(in ITEM_FACTOR item) =>
        item is { mIndex: >= 1, mImprove: <= 0, mMelt: <= 0 } && Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(item.mIndex) >= 3
        && (Check_MeltStoneType(item.mIndex) || Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(item.mIndex) is 2 or 4 or 5 or 6 or 7 or 9);

    /// <summary>How much of its melt an item keeps when it becomes another one.</summary>
    public static int Get_MeltLimit(int resultItemIndex, int currMelt)
    {
        var level = Tables.GET_LEVEL_WITH_ITEM_DATA(resultItemIndex);
        var most = MostMelt(level);
        return level switch
        {
            > 145 => 0,
            145 => currMelt < most ? currMelt : 0,
            _ => most == 0 ? 0 : Math.Min(currMelt, most),
        };
    }

    static int MostMelt(int level) => level switch
    {
        >= 113 and <= 119 => 6,
        >= 122 and <= 131 => 12,
        >= 134 and <= 143 => 18,
        >= 145 => 24,
        _ => 0,
    };

    /// <summary>The material of the glow, whose colour and strength follow the improvement.</summary>
    public static string? GlowName(int improve)
    {
        var value = improve * EHANCE_MULTIPLE_VALUE;
        if (value < FirstGlow) return null;
        var step = value switch
        {
            >= 118 => 120,
            >= 114 => 114,
            >= 108 => 108,
            >= 102 => 102,
            >= 97 => 97,
            >= 92 => 90,
            >= 85 => 84,
            >= 78 => 78,
            >= 73 => 73,
            >= 67 => 67,
            >= 61 => 61,
            >= 54 => 54,
            >= 48 => 48,
            >= 42 => 42,
            >= 36 => 36,
            _ => 30,
        };
        return $"{GlowColor(value)}1_{step:D3}";
    }

    /// <summary>The material of the haze. Beyond the highest band the name has no colour, and no such material exists.</summary>
    public static string? HazeName(int improve) => (improve * EHANCE_MULTIPLE_VALUE) switch
    {
        < FirstGlow => null,
        > 150 => "_000",
        var value => $"{GlowColor(value)}2_000",
    };

    static string GlowColor(int value) => value switch
    {
        >= 150 => MAX_ENHANCE_EF_NAME,
        >= 118 => HIGH_ENHANCE_EF_NAME,
        >= 86 => MEDIUM_ENHANCE_EF_NAME,
        _ => LOW_ENHANCE_EF_NAME,
    };
}
