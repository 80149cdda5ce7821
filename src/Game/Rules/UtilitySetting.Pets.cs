namespace Vantor.Game;

/// <summary>Pets.</summary>
public static partial class UtilitySetting
{
    public const int FinalPetModel = 6;

    public static bool CHECK_CAN_PET_JEWEL_INSTALL(int itemIndex) =>
        itemIndex is 1006 or 1012 or 1016 && S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_403);

    /// <summary>Which of its models a pet has, by its growth in percent. Only a jewel brings out the final one.</summary>
    public static int GetMysticModelName(ref ITEM_FACTOR petData, int petExpreience)
    {
        if (petExpreience is >= 0 and < 100) return petExpreience / 25 + 1;
        var isFinal = CHECK_CAN_PET_JEWEL_INSTALL(petData.mIndex) && petData.mSocketInfo[0] != 0
            && petData.mExperience == S03_DATA_OBJECT.Instance.GetMaxPetExperience(petData.mIndex);
        return isFinal ? FinalPetModel : 5;
    }

    /// <summary>How far a pet has grown, in percent. Only one that is fully grown shows 100.</summary>
    public static float GetPetExpPer(int itemIndex, int experience)
    {
        var most = Tables.GetMaxPetExperience(itemIndex);
        var isAlmostGrown = experience < most && (double)experience / most * 100 >= 99.99;
        return isAlmostGrown ? 99.99f : Tables.GetPetGrowth(itemIndex, experience);
    }

    public static string GetMystic3dDataPath(int pet3DIndex, int modelIndex) => $"09_PET/P_{pet3DIndex:D3}/P_{pet3DIndex:D3}_G_{modelIndex:D3}";
}
