namespace Vantor.Game;

/// <summary>What an item of the fourth step gains from a melt level.</summary>
[Table("MELT_INFO", 10, FirstKey = 0, CanRepeat = true)]
public partial struct MELT_INFO
{
    [Refers(typeof(ITEM_DATA))] public int mIndex;
    [Lenient] public int mMeltLevel;
    [Lenient] public int mStamina;
    [Lenient] public int mMana;
    [Lenient] public int mAttackPower;
    [Lenient] public int mDefensePower;
    [Lenient] public int mAttackSuccess;
    [Lenient] public int mAttackBlock;
    [Lenient] public int mElementAttackPower;
    [Lenient] public int mElementDefensePower;
}
