namespace Vantor.Game;

/// <summary>What all items of a number have in common.</summary>
[Table("ITEM_INFO", 56, FirstKey = 1)]
public partial struct ITEM_DATA
{
    public int mIndex;
    [TextId] public string mName;                // number of the text
    [TextId, Lines, Length(10)] public string[] mDescription;
    [Length(2), Named("Grade", "Kind")] public int[] mTypeInfo;
    [Named("Icon")] public int m2DDataNumber;
    [Named("Model")] public int m3DDataNumber;
    public int mLevel;                           // of the character that may use it
    public int mStep;                            // among items of the fourth grade; those of step 3 have set bonuses
    public int mJewelWeapon;
    public int mJewelSkill;
    public int mJewelSkillLevel;
    public int mUpgradeLevel;
    [Refers(typeof(ITEM_DATA))] public int mUpgradeIndex;
    [Refers(typeof(ITEM_DATA))] public int mDowngradeIndex;
    public int mCheckMonsterDrop;
    public int mCheckLock;
    public int mCheckImprove;                    // 1: never
    public int mCheckMelt;                       // 1: never, 2: not in this form
    public int mRecipeType;
    [Length(2), Named("Tribe", "Part"), Default(1)] public int[] mEquipInfo; // tribe: 1 any, then its number + 1; part: 1 the bag
    public int mBuyCost;
    public int mSellCost;
    public int mVitality;
    public int mKi;
    public int mStrength;
    public int mWisdom;

    // Set bonuses: up to ten improvements from which on each holds, and what it is worth from each.
    public int mStamina;
    [Length(10)] public int[] mStaminaSET;
    [Length(10)] public int[] mStaminaSETVAL;
    public int mMana;
    public int mAttackPower;
    [Length(10)] public int[] mAttackPowerSET;
    [Length(10)] public int[] mAttackPowerSETVAL;
    public int mDefensePower;
    [Length(10)] public int[] mDefensePowerSET;
    [Length(10)] public int[] mDefensePowerSETVAL;
    public int mAttackSuccess;
    [Length(10)] public int[] mAttackSuccessSET;
    [Length(10)] public int[] mAttackSuccessSETVAL;
    public int mAttackBlock;
    [Length(10)] public int[] mAttackBlockSET;
    [Length(10)] public int[] mAttackBlockSETVAL;
    public int mElementAttackPower;
    [Length(10)] public int[] mElementAttackPowerSET;
    [Length(10)] public int[] mElementAttackPowerSETVAL;
    public int mElementDefensePower;
    [Length(10)] public int[] mElementDefensePowerSET;
    [Length(10)] public int[] mElementDefensePowerSETVAL;
    public int mCritical;
    [Length(10)] public int[] mCriticalSET;
    [Length(10)] public int[] mCriticalSETVAL;

    public int mSocketSkill;
    [Length(9)] public int[] mAbilityFix;        // attack, defence, hit, block, element attack and defence, life, critical, mana
    [Length(2), Named("Potion", "Effect")] public int[] mPotionType;
    [Refers(typeof(SKILL_DATA)), Named("Teaches")] public int mGainSkillNumber;
    public int mMarketUsed;
}
