namespace Vantor.Game;

/// <summary>
/// A skill. Pairs and rows hold what it does at the grade at which it is learned, then at its highest.
/// </summary>
[Table("SKILL_INFO", 27, FirstKey = 1)]
public partial struct SKILL_DATA
{
    public int mIndex;
    [TextId] public string mName;                // number of the text
    [TextId, Lines, Length(10)] public string[] mDescription;
    [Length(2), Named("Type", "Targets")] public int[] mTypeInfo;  // 1 common, 2 attack, 3 buff, 4 passive
    [Named("Icon"), Asset("003_{0:D5}.IMG")] public int m2DDataNumber;
    [Length(2), Named("Tribe", "Weapon")] public int[] mTribeInfo; // 1: any
    public int mNeedLearnPoint;                  // its first grade, and what learning it costs
    public int mMaxUpgradePoint;                 // its highest grade
    public int mRadius;                          // tenths of a metre
    [Length(2)] public int[] mMana;
    [Length(2, 2)] public int[,] mRecoverInfo;
    [Length(2)] public int[] mFastRunSpeed;      // tenths of a metre a second
    [Length(2)] public int[] mStunAttack;
    [Length(2)] public int[] mStunDefense;
    [Length(2, 3)] public int[,] mAttackInfo;    // attack power, element attack power
    [Length(2)] public int[] mBuffTime;
    [Length(2)] public int[] mChargingDamageUp;
    [Length(2)] public int[] mAttackPowerUp;
    [Length(2)] public int[] mDefensePowerUp;
    [Length(2)] public int[] mAttackSuccessUp;
    [Length(2)] public int[] mAttackBlockUp;
    [Length(2)] public int[] mElementAttackPowerUp;
    [Length(2)] public int[] mElementDefensePowerUp;
    [Length(2)] public int[] mCriticalUp;
    [Length(2)] public int[] mMoveSpeedUp;
    [Length(2)] public int[] mShieldLifeUp;
    [Length(2)] public int[] mDestroyShieldUp;
}
