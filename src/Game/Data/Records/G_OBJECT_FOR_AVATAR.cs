namespace Vantor.Game;

/// <summary>A character as others see it in the zone; the player's own actor has one too.</summary>
[Record]
public partial struct G_OBJECT_FOR_AVATAR
{
    [Text(21)] public string mAvatarName;
    [Length(2)] public int[] mKillPlayerPoint;
    public int mCostumeViewState;                // 1: shown
    public int mCapeViewState;                   // 0: shown
    public int mAnimalSummonState;
    public int mCastleCostumeState;
    public int mCastleCostumeViewState;          // 0: shown
    [FillsItem(nameof(mEquipInfo), EquipSlot.Mask)] public int mMaskDecoState;
    [FillsItem(nameof(mEquipInfo), EquipSlot.Ornament)] public int mOtherDecoState;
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
    [Length(15), SentRows(12)] public ITEM_FACTOR[] mEquipInfo;
    [Text(21)] public string mPartyName;
    [Text(21)] public string mUniteName;
    [Text(21)] public string mGuildName;
    public int mGuildMarkSort;
    public int mGuildMarkColor;
    public int mGuildMemberRole;
    [Text(21)] public string mGuildMemberCallName;
    public int mGuildFlagState;
    [Length(2)] public int[] mInvincibilityState;
    [Length(2)] public int[] mDivineAnimalState;
    [Length(13, 2), SentRows(11), AssignedRows(11)] public int[,] mSkillBuffInfo;     // the last two belong to the client
    [Length(4)] public int[] mCommunityObjectInfo; // a CommunityState, its step, the partner's index and unique number
    [Text(21)] public string mCommunityObjectName;
    [Length(3)] public float[] mCommunityCoordInfo;
    public G_ACTION_INFO mG_ACTION_INFO;
    [Length(2)] public int[] mLifeInfo;          // most, now
    [Length(2)] public int[] mManaInfo;
}
