namespace Vantor.Game;

/// <summary>Costumes: their grade is the number of their options, which are of three kinds.</summary>
public static partial class UtilitySetting
{
    /// <summary>Whether the costume does not have options of exactly one kind.</summary>
    public static bool IsCombineCostume(int itemIndex, int itemExp, int itemImproveSafeData) =>
        KindsOfOptions(itemIndex, itemExp, itemImproveSafeData) is not (1 or 2 or 4);

    /// <summary>Whether two costumes have options of the same kinds.</summary>
    public static bool IsRegisteredCostumeCombineSameTime(int mainCostumeItemIndex, int mainCostumeItemExp, int materialCostumeItemIndex,
        int materialCostumeItemExp, int mainCostumeItemImproveSafeData, int materialCostumeItemImproveSafeData) =>
        KindsOfOptions(mainCostumeItemIndex, mainCostumeItemExp, mainCostumeItemImproveSafeData)
        == KindsOfOptions(materialCostumeItemIndex, materialCostumeItemExp, materialCostumeItemImproveSafeData);

    public static void SetCostumeGradeBgSpr(Sprite? sprite, int costumeItemIndex, int costumeItemExp, int costumeImproveSafeData) =>
        ShowCostumeGrade(sprite, GradeOfCostume(costumeItemIndex, costumeItemExp, costumeImproveSafeData));

    /// <summary>Shows the grade of a costume by the number of its options, on a sprite that may be hidden.</summary>
    public static void SetCostumeGradeBgSpr(Sprite? sprite, int costumeGrade)
    {
        ShowCostumeGrade(sprite, costumeGrade < 0 ? 4 : GradeOfOptions(costumeGrade));
        SET_ACTIVE_GAMEOBJECT(true, sprite);
    }

    public static void SetCostumeGradeLabel(Label? label, int costumeItemIndex, int costumeItemExp, int costumeItemImproveSafeData)
    {
        var grade = VynStringTable.Get(GradeOfCostume(costumeItemIndex, costumeItemExp, costumeItemImproveSafeData) switch
        {
            3 => 100178,
            4 => 100179,
            _ => 100176,
        });
        SET_LABEL_FIXCOLOR(label, grade + VynStringTable.Get(100304));
        SET_ACTIVE_GAMEOBJECT(true, label);
    }

    /// <summary>Tints the smoke, which shows for every costume.</summary>
    public static void SetCostumeGradeSmokeBgColor(Sprite? sprite, int costumeItemIndex, int costumeItemExp, int costumeItemImproveSafeData)
    {
        GetShopItemGradeColor_ForCostume(GradeOfCostume(costumeItemIndex, costumeItemExp, costumeItemImproveSafeData), sprite);
        SET_ACTIVE_GAMEOBJECT(true, sprite);
    }

    static void ShowCostumeGrade(Sprite? sprite, int grade)
    {
        if (!sprite.Exists()) return;
        if (!sprite.Atlas.Exists()) sprite.Atlas = AssetLoad.GetAtlasPrefab("Norn_UI2_Atlas");
        sprite.SpriteName = $"UI_SLOT_ITEM0{grade}";
    }

    static int GradeOfCostume(int item, int experience, int safeData) =>
        GradeOfOptions(Tables.GET_MAX_COSTUME_OptionCount(item, experience, safeData));

    /// <summary>The grade whose look a costume has, by the number of its options: the first, third or fourth.</summary>
    static int GradeOfOptions(int count) => count switch
    {
        <= 1 => 1,
        2 => 3,
        _ => 4,
    };

    /// <summary>1: strength and life, 2: blows and elements, 4: critical blows and protection; together a sum.</summary>
    static int KindsOfOptions(int item, int experience, int safeData)
    {
        var hasStrength = Tables.GetCostumeAttackPowerUp(item, experience) > 0 || Tables.GetCostumeDefensePowerUp(item, experience) > 0
            || Tables.GetCostumeLifeUp(item, experience) is 1 or 2 || Tables.GetCostumeManaUp(item, experience) is 1 or 2;
        var hasSkill = Tables.GetCostumeAttackSuccessUp(item, experience) > 0 || Tables.GetCostumeAttackBlockUp(item, experience) > 0
            || Tables.GetCostumeElementAttackPowerUp(item, experience) > 0 || Tables.GetCostumeElementDefensePowerUp(item, experience) > 0;
        var hasProtection = Tables.GetCostumeStunDefense(item, safeData) >= 1 || Tables.GetCostumeAddDefensePowerUp(item, safeData) > 0
            || Tables.GetCostumeCritical(item, safeData) > 0;
        return (hasStrength ? 1 : 0) + (hasSkill ? 2 : 0) + (hasProtection ? 4 : 0);
    }
}
