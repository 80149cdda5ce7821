namespace Vantor.Game;

/// <summary>A kind of monster. Lengths and speeds are in tenths of a metre.</summary>
[Table("MONSTER_INFO", 37, FirstKey = 1)]
public partial struct MONSTER_DATA
{
    public int mIndex;
    [TextId] public string mName;                // number of the text
    [Length(2)] public string[] mChatInfo;
    [Length(4), Named("MainType", "Type2", "AttackType", "DamageType")] public int[] mTypeInfo; // attack type 6 is a boss
    [Named("Model"), Asset("M_{0:D3}_000_OBJECT.prefab")] public int m3DDataNumber;
    [Length(4)] public int[] mSizeInfo;          // diameter, height
    [Length(3)] public int[] mSpeedInfo;
    [Length(6)] public int[] mFrameInfo;         // of its motions
    public int mTotalHitNum;                     // hits of one attack, at most 4
    [Length(4)] public int[] mHitFrameInfo;
    public int mHaveSkillState;
    public int mSkillHitFrame;
    [Length(2)] public int[] mBulletInfo;        // kind, speed
    [Length(2)] public int[] mSummonTime;
    [Named("Level")] public int mItemLevel;
    public int mFightLevel;
    public int mLevelExperience;
    public int mPetExperience;
    public int mBeastExperience;                 // for soul animals
    [Length(2)] public int[] mRadiusInfo;        // reach of its attack
    [Length(2)] public int[] mFollowInfo;
    public int mLife;
    public int mAttackPower;
    public int mDefensePower;
    public int mAttackSuccess;
    public int mAttackBlock;
    public int mElementAttackPower;
    public int mElementDefensePower;
    public int mCritical;
    [Length(3)] public int[] mDropMoneyItemInfo;
    [Length(12)] public int[] mDropEquipItemInfo;
    [Length(200), Refers(typeof(ITEM_DATA), OrNumber = true)] public int[] mDropExtraItemInfo; // item, then its chance in a million
    [Length(2)] public int[] mExpInfo;
    [Length(2)] public int[] mGroupExpInfo;
    [Length(30)] public int[] mItemInfo;
    public int mTime;
    [Length(9)] public int[] mWeapon;            // the item that it can be fought with, if only one
}
