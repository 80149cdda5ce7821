namespace Vantor.Game;

/// <summary>Everything the client knows about one of the account's characters.</summary>
[Record]
public partial struct G_AVATAR_INFO
{
    public int mDeleteTime;                      // other than 0: it is due to be deleted
    [Text(101)] public string mID;
    [Text(21)] public string mAvatarName;        // empty: the character slot is free
    public int mLoginTime;
    public int mAdminState;
    public int mGoldMoney;
    [Length(7)] public float[] mLogoutInfo;
    public int mPlayTime;
    public int mCastleCostumeViewState;          // 0: shown
    [Length(2)] public int[] mKillPlayerPoint;   // while the second is above 0 the zone cannot be left
    public int mContributionPoint;
    public int mCapeViewState;                   // 0: shown
    public int mPeaceChannelTime;
    public int mPremiumDungeonDate;
    public int mPremiumDungeonTime;
    public int mDayGoldBuyDate;
    [Length(20)] public int[] mDayGoldAddDate;
    public int mGachaBoxInfo_1, mGachaBoxInfo_2, mGachaBoxInfo_3, mGachaBoxInfo_4, mGachaBoxInfo_5, mGachaBoxInfo_6;
    public int mPetDoubleTime;
    public int mLowLevelDoubleTime;
    public int mCostumeViewState;                // 1: shown
    public int mPetDoubleTime_2;
    public int mWarDamagePoint;
    public int mEggInfoSize;                     // open slots of the next
    [Length(10, 2)] public int[,] mEggInfo;      // egg, then hatching time
    public int mAnimalSummonState;
    public int mAnimalDoubleTime_1, mAnimalDoubleTime_2;
    public int mLevelEventState;
    public int mLevelEventPoint;
    public int mCastleCostumeState;
    [FillsItem(nameof(mEquipInfo), EquipSlot.Mask, Renews = true)] public int mMaskDecoState;
    [FillsItem(nameof(mEquipInfo), EquipSlot.Ornament, Renews = true)] public int mOtherDecoState;
    public int mGMState;                         // 0: no game master, 1: one who can be seen
    public int mHideState;
    public int mOutlawState;
    public int mOutlawPoint;
    public int mOutlawReadyState;
    public int mOutlawReadyTime;
    [Length(2)] public int[] mTribe;             // tribe, then 1 for a vagabond
    public int mGender;
    public int mHead;
    public int mFace;
    public int mWeapon;
    public int mLevel;
    public int mExperience;
    public int mExperiencePenalty;
    public int mStatPoint;
    public int mVitality, mKi, mStrength, mWisdom;
    public int mLifePotion, mManaPotion, mStrengthPotion, mWisdomPotion;
    public int mSkillPoint;
    [Length(100, 2)] public int[,] mSkillInfo;   // skill, then its grade
    [Length(15), SentRows(12)] public ITEM_FACTOR[] mEquipInfo;
    public ITEM_FACTOR mWeaponInfo;              // the second weapon
    public int mInventorySilverMoney;
    public int mInventoryInfoSize;               // open slots of the next
    [Length(300)] public ITEM_FACTOR[] mInventoryInfo;
    public int mTradeSilverMoney;
    [Length(5)] public ITEM_FACTOR[] mTradeInfo;
    [Length(2)] public int[] mItemHotkeyInfo;
    public int mAutoRecoveryLifeRatio;           // percent under which a potion is drunk
    public int mAutoRecoveryManaRatio;
    [Length(12)] public int[] mSkillHotkeyInfo;
    [Length(5)] public int[] mQuestInfo;
    [Length(5)] public int[] mDayQuestInfo;
    [Length(5)] public int[] mDeclareQuestInfo;
    [Length(7)] public int[] mCommunityOptionInfo;
    [Length(12)] public int[] mAutoHuntInfo;
    [Length(30, 3)] public int[,] mBuyCashItemInfo;      // shop entry, a value of the server's, how many were bought
    public int mPartyGatherTime;
    [Length(30), Text(21)] public string[] mFriendInfo;
    [Text(21)] public string mPartyName;
    [Text(21)] public string mUniteName;
    public int mGuildCreateTime;
    public int mGuildPermitTime;
    [Text(21)] public string mGuildNameForPermit;
    public int mGuildEnterTime;
    public int mGuildLeaveTime;
    [Text(21)] public string mGuildName;
    public int mGuildMarkSort;
    public int mGuildMarkColor;
    public int mGuildMemberRole;
    [Text(21)] public string mGuildMemberCallName;
    public int mGuildFlagState;
    [Reset] public int mAnimalDoubleTime_3;
    [Reset] public int mDayGoldBuyDate_7Days;
    [Length(7)] public int[] mDayGoldAddDate_7Days;
    [Reset] public int mLowLevelDoubleTime_2, mLowLevelDoubleTime_3, mLowLevelDoubleTime_4;
}
