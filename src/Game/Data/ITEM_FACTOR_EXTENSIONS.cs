using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>What screens ask of one item.</summary>
public static class ITEM_FACTOR_EXTENSIONS
{
    const int SafeImprovements = 9, CertainRate = 1_000_000;

    /// <summary>The item as it is now, whatever becomes of its slot.</summary>
    public static ITEM_FACTOR Kept(this in ITEM_FACTOR item) => item with { mSocketInfo = [.. item.mSocketInfo ?? []] };

    public static bool Check_IsHundredRecipe(this in RECIPE_INFO recipe) => recipe.mRate == CertainRate;

    public static bool CheckHaveEquipMaterial(this in RECIPE_INFO recipe) => Array.Exists(recipe.mRecipeRes, UtilitySetting.Check_IsEquipmentItem);

    public static bool Check_IsCostume(this in ITEM_FACTOR item) => IsOf(E_ITEM_TYPE.E_COSTUME, item);

    public static bool Check_ITEM_IS_SOUL_ANIMAL(this in ITEM_FACTOR item) => IsOf(E_ITEM_TYPE.E_SOUL_ANIMAL, item);

    public static int Get_Improve(this in ITEM_FACTOR item) => item.mImprove;

    /// <summary>How many more improvements are safe; below 0 when more were made than are.</summary>
    public static int Get_LeftSafeImproveCount(this in ITEM_FACTOR item) => SafeImprovements - item.mImproveSafeNum;

    public static bool IsSuperImproveEventApply(this in ITEM_FACTOR item) =>
        Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(item.mIndex) != 3 && S01_GLOBAL_OBJECT.Instance.mSuperImproveEventTime > 0;

    /// <summary>The improvement as players see it, such as "+15".</summary>
    public static string Get_ImproveString(this in ITEM_FACTOR item) =>
        item.mImprove < 1 ? "" : $"+{item.mImprove * UtilitySetting.EHANCE_MULTIPLE_VALUE}";

    public static string Get_LevelString(this in ITEM_FACTOR item) => UtilitySetting.GET_ITEM_REQUIRE_LEVEL(item.mIndex);

    public static string Get_ItemSpriteName(this ITEM_FACTOR item) =>
        UtilitySetting.GET_ITEM_2DSPR_NAME(Tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(ref item));

    public static string Get_ItemGradeSpriteName(this in ITEM_FACTOR item) => UtilitySetting.GetItemGradeBGName(item.mIndex);

    public static Atlas? Get_Atlas(this in ITEM_FACTOR item) => Tables.GetItemAtlas(item.mIndex);

    /// <summary>How far a pet has grown, in percent.</summary>
    public static float Get_PetEXP(this in ITEM_FACTOR item) => Tables.GetPetGrowth(item.mIndex, item.mExperience);

    /// <summary>How far a soul animal has grown, in percent of all grades.</summary>
    public static float Get_AnimalEXP(this in ITEM_FACTOR item) => Tables.GetAnimalTotalGrowth(item.mIndex, item.mExperience, item.mImprove);

    /// <summary>How well a soul animal is fed; 0 for any other item.</summary>
    public static int Get_AnimalHungryParameter(this in ITEM_FACTOR item) => Check_ITEM_IS_SOUL_ANIMAL(item) ? item.mImproveSafeDate : 0;

    /// <summary>How well a soul animal is fed, from 0 to 1.</summary>
    public static float Get_AnimalHungerPercent(this in ITEM_FACTOR item) =>
        (float)Get_AnimalHungryParameter(item) / UtilitySetting.SOUL_ANIMAL_MAX_HUNGRY;

    /// <summary>Whether one of its jewels has a special option: those of the levels 7 to 9.</summary>
    public static bool Check_JewelActiveSpecialOption(this in ITEM_FACTOR item) => Array.Exists(item.mSocketInfo, static jewel => jewel % 10 > 6);

    static bool IsOf(E_ITEM_TYPE kind, in ITEM_FACTOR item) => Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(item.mIndex) == (int)kind;
}
