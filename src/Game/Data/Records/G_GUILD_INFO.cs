/*
 * Holds one guild as plain values and groups of parallel arrays: up to 50 members, 30 donations
 * and 10 permits, with smaller groups for alliances and wars. Within a group the same index means
 * the same entry, so a member who moves or leaves has to be moved or cleared in every array of
 * members. The two methods at the end read and write the notice.
 */
namespace Vantor.Game;

/// <summary>A guild with its members, alliances and wars.</summary>
[Record]
public partial struct G_GUILD_INFO
{
    [Text(21)] public string mGuildName;
    public int mMarkSort;
    /// <summary>
    /// Red 255, green 128 and blue 0 give 255128000; dividing by 1,000,000, then by 1,000 with
    /// remainders, gets the parts back.
    /// </summary>
    public int mMarkColor;                       // red × 1,000,000 + green × 1,000 + blue
    public int mTribe;
    public int mFoundation;
    [Text(21)] public string mMaster;
    public int mGrade;
    public int mPerson;
    [Length(2)] public int[] mScore;             // the second is the one shown
    [Length(2)] public int[] mMoneySafe;
    public int mGoldSafe;
    public int mBidMoney;
    public int mShopTime;
    public int mShopStep;
    [Text(241)] public string mNotice;
    [Length(30)] public int[] mDonationTimeInfo;
    [Length(30), Text(21)] public string[] mDonationNameInfo;
    [Length(30)] public int[] mDonationSizeInfo;
    [Length(10)] public int[] mPermitTimeInfo;
    [Length(10), Text(21)] public string[] mPermitNameInfo;
    [Length(10)] public int[] mPermitLevelInfo;
    [Length(50), Text(21)] public string[] mMemberName;
    [Length(50)] public int[] mMemberLevel;
    [Length(50)] public int[] mMemberRole;
    /// <summary>
    /// The first index is the member's, as in the arrays around it; the second picks the
    /// permission, 0 to 9.
    /// </summary>
    [Length(50, 10)] public int[,] mMemberPower; // ten permissions of each member
    [Length(50), Text(21)] public string[] mMemberCallName;
    [Length(50)] public int[] mMemberLoginTime;
    [Length(50)] public int[] mMemberBidMoney;
    public int mDelegationTime;
    [Text(21)] public string mDelegationName;
    [Length(2)] public int[] mSendAllianceTime;
    [Length(2), Text(21)] public string[] mSendAllianceName;
    [Length(2)] public int[] mRecvAllianceTime;
    [Length(2), Text(21)] public string[] mRecvAllianceName;
    [Length(2), Text(21)] public string[] mAllianceName;
    [Length(10)] public int[] mBrokenAllianceTime;
    [Length(10), Text(21)] public string[] mBrokenAllianceName;
    [Length(3)] public int[] mSendWarTime;
    [Length(3)] public int[] mSendWarAutoCount;
    [Length(3), Text(21)] public string[] mSendWarName;
    [Length(3)] public int[] mRecvWarTime;
    [Length(3)] public int[] mRecvWarAutoCount;
    [Length(3), Text(21)] public string[] mRecvWarName;
    [Length(3)] public int[] mWarTime;
    [Length(3), Text(21)] public string[] mWarName;
    [Length(3, 2)] public int[,] mWarPoint;
    [WideText(482)] public string mNoticeUnicode;

    public readonly string GetNoticeInfo() => mNotice;

    /// <summary>
    /// Replaces mNotice only and leaves mNoticeUnicode as it was. Called through a readonly
    /// reference it would change a copy, and the new text would be lost.
    /// </summary>
    public void SetNoticeInfo(string value) => mNotice = value;
}
