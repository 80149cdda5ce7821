using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>What improving, melting and jewels add to an item, and how a line of its abilities tells it.</summary>
public static partial class UtilitySetting
{
    /// <summary>What an item of the third step has from its set, for one stat.</summary>
    public static int Get_3SinItemFixedAndImproveValue(int key, ref ITEM_FACTOR item)
    {
        if (key is not (>= 5 and <= 10 or 21)) return 0;
        ref readonly var row = ref Tables.mITEM_INFO[item.mIndex];
        return row.GetSetValue((E_STAT_TYPE)key, item.mImprove) + row.GetFixedValue((E_STAT_TYPE)key);
    }

    /// <summary>What an item of the fourth step gained from its improvements.</summary>
    public static int Get_4SinItemImprovedValue(int key, ref ITEM_FACTOR item)
    {
        if (item.mImprove == 0 || Tables.GET_STEP_WITH_ITEM_DATA(item.mIndex) != 4) return 0;
        var gain = Tables.GET_ITEM_REINFORCE_INFO(item.mIndex, item.mImprove);
        return key switch
        {
            5 => gain.mAttackPower,
            6 => gain.mDefensePower,
            7 => gain.mAttackSuccess,
            8 => gain.mAttackBlock,
            9 => gain.mElementAttackPower,
            10 => gain.mElementDefensePower,
            21 => gain.mStamina,
            22 => gain.mMana,
            _ => 0,
        };
    }

    /// <summary>What an item of the fourth step gained from being melted.</summary>
    public static int Get_4SinItemMeltValue(int key, ref ITEM_FACTOR item)
    {
        if (item.mMelt == 0 || Tables.GET_STEP_WITH_ITEM_DATA(item.mIndex) != 4) return 0;
        var gain = Tables.GET_ITEM_MELT_INFO(item.mIndex, item.mMelt);
        return key switch
        {
            5 => gain.mAttackPower,
            6 => gain.mDefensePower,
            7 => gain.mAttackSuccess,
            8 => gain.mAttackBlock,
            9 => gain.mElementAttackPower,
            10 => gain.mElementDefensePower,
            21 => gain.mStamina,
            22 => gain.mMana,
            _ => 0,
        };
    }

    /// <summary>The value in one line of an item's abilities, such as "300(+179)".</summary>
    /// <param name="keys">The stats of the lines. Those that only jewels bring are appended.</param>
    /// <param name="addedJewel">A jewel that is about to be set in; -1: none.</param>
    public static string GetItemOption(ref ITEM_FACTOR item, ref List<int> keys, int line, bool isShowJewel, int addedJewel)
    {
        var key = keys[line];
        var isCap = Check_CanCapUpgradeItem(ref item);
        float value = isCap ? 0 : FindValidAbilitiesValue(key, item.mIndex, item.mImprove);
        var bonus = 0f;
        if (isShowJewel)
        {
            Span<G_ITEM_JEWEL_STAT> jewels = stackalloc G_ITEM_JEWEL_STAT[6];
            FindJewelStats(ref item, keys, addedJewel, jewels);
            if (value == 0) value = SumOf(jewels, key);
            else bonus = SumOf(jewels, key) + (key == 5 ? SumOf(jewels, 24) : 0);
        }
        if (value == -1) return "";

        if (item is { mImprove: 0, mMelt: 0 } && !isCap) return WithBonus(value, bonus + Get_3SinItemFixedAndImproveValue(key, ref item));

        const float improving = 0.025f, melting = 0.0084f;
        switch (Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(item.mIndex), key)
        {
            case (2, 10) or (4, 6 or 8) or (5, 6 or 7) or (6, 9) or (7, 6 or 8):
                return Format.Text("{0:n0}(+{1:n0})", value, bonus + Gain(key, ref item, value, improving, melting));
            case (9, 5 or 7):
                return Format.Text("{0:n0}(+{1:n0})", value, bonus + Gain(key, ref item, value, 0.03f, 0.0042f));
            case (3, 6 or 10 or 21):
                return WithBonus(value, bonus + Gain(key, ref item, value, improving, melting));
            case (2, 22) or (4, 21) or (6, 6):
                return WithBonus(value, bonus + Gain(key, ref item, value, improving, null));
            case (6, 11) when bonus != 0:
                return Format.Text("{0:0.##}(+{1:0.##})", value, bonus);
            case (>= 2 and <= 9, _):
                return WithBonus(value, 0);
            case (11, _) when line is 0 or 1:
                return WithBonus(GetCapSocketStat(item.mSocketInfo, line), 0);
            default:
                return "";
        }
    }

    /// <summary>How many materials a recipe takes; 0 when the item is none.</summary>
    public static int GetRecipeResourceCount(int itemIndex)
    {
        var recipe = Tables.GET_RECIPE_INFO(itemIndex);
        return recipe.mIndex == 0 ? 0 : recipe.mRecipeRes.Length - recipe.mRecipeRes.AsSpan().Count(0);
    }

    public static bool Check_Is3Recipe(int itemIndex) => GetRecipeResourceCount(itemIndex) == 3;

    /// <summary>
    /// What improving and melting add to a stat. Each part is cut to a whole number by itself. Without a melting factor only improvements count.
    /// </summary>
    static int Gain(int key, ref ITEM_FACTOR item, float value, float improving, float? melting)
    {
        var step = Tables.GET_STEP_WITH_ITEM_DATA(item.mIndex);
        if (step == 4) return Get_4SinItemImprovedValue(key, ref item) + (melting is null ? 0 : Get_4SinItemMeltValue(key, ref item));
        return (int)(value * (item.mMelt * (melting ?? 0))) + (int)(value * (item.mImprove * improving))
            + (step == 3 ? Get_3SinItemFixedAndImproveValue(key, ref item) : 0);
    }

    static string WithBonus(float value, float bonus) =>
        bonus == 0 ? Format.Text("{0:n0}", value) : Format.Text("{0:n0}(+{1:n0})", value, bonus);

    /// <summary>Lists what jewels add: the item's sockets come first, the jewel to be added last.</summary>
    static void FindJewelStats(ref ITEM_FACTOR item, List<int> keys, int addedJewel, Span<G_ITEM_JEWEL_STAT> jewels)
    {
        var count = Math.Min(GET_JEWEL_INSTALL_LIMIT(item.mIndex), item.mSocketInfo.Length);
        for (var i = 0; i < count; i++)
            if (item.mSocketInfo[i] != 0) jewels[i] = JewelStat(item.mSocketInfo[i], keys);
        if (addedJewel != -1) jewels[^1] = JewelStat(addedJewel, keys);
    }

    static G_ITEM_JEWEL_STAT JewelStat(int jewel, List<int> keys)
    {
        var key = GetFindJewelStat(jewel);
        var isKnown = keys.Contains(key);
        if (!isKnown) keys.Add(key);
        return new() { key = key, value = FindValidAbilitiesValue_Jewel(key, jewel), itemHave = isKnown };
    }

    static float SumOf(ReadOnlySpan<G_ITEM_JEWEL_STAT> jewels, int key)
    {
        var sum = 0f;
        foreach (ref readonly var jewel in jewels)
            if (jewel.key == key) sum += jewel.value;
        return sum;
    }
}
