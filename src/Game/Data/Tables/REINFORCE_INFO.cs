/*
 * Describes a twelve-cell table in which one item number may stand on several rows; the indexer of
 * Table answers with the first of them, so the others are reached only through Rows.
 */
namespace Vantor.Game;

/// <summary>What an item of the fourth step gains from an improvement.</summary>
[Table("REINFORCE_INFO", 12, FirstKey = 0, CanRepeat = true)]
public partial struct REINFORCE_INFO
{
    [Refers(typeof(ITEM_DATA))] public int mIndex;
    [Lenient] public int mReinforceLevel;
    [Lenient] public int mRate;
    [Lenient] public int mStamina;
    [Lenient] public int mMana;
    [Lenient] public int mAttackPower;
    [Lenient] public int mDefensePower;
    [Lenient] public int mAttackSuccess;
    [Lenient] public int mAttackBlock;
    [Lenient] public int mElementAttackPower;
    [Lenient] public int mElementDefensePower;
    [Lenient] public int mSilverCost;
}
