namespace Vantor.Game;

/// <summary>How pets grow.</summary>
public sealed partial class S03_DATA_OBJECT
{
    /// <summary>The experience at which a pet is grown up; 0 for an item that does not grow.</summary>
    public int GetMaxPetExperience(int tItemIndex) => tItemIndex switch
    {
        1002 or 1005 or 1017 => 40_000_000,
        >= 1006 and <= 1009 => 80_000_000,
        >= 1012 and <= 1015 => 160_000_000,
        1016 => 320_000_000,
        _ => 0,
    };

    /// <summary>Percent.</summary>
    public float GetPetGrowth(int tItemIndex, int tPetExperience)
    {
        var most = GetMaxPetExperience(tItemIndex);
        if (tPetExperience <= 0 || most == 0) return 0;
        return tPetExperience < most ? (float)tPetExperience / most * 100 : 100;
    }
}
