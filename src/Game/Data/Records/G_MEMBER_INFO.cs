/*
 * Holds what belongs to the account as a whole and not to one character: its identifiers, block,
 * gold, mailbox and the marks of first gold purchases.
 */
namespace Vantor.Game;

/// <summary>The account.</summary>
[Record]
public partial struct G_MEMBER_INFO
{
    public int mIDType;
    [Text(101)] public string mID;
    [Text(101)] public string mGOOGLE_IDENTIFIER;
    public int mBlockType;
    public int mBlockInfo;                       // end of a block as digits: year - 2000, month, day, hour - 1
    public int mAdminState;
    /// <summary>
    /// G_AVATAR_INFO has a field of the same name, and Check_EnoughGold compares that one; a change
    /// made only here does not alter its answer.
    /// </summary>
    public int mGoldMoney;
    [Length(50)] public MAILBOX_FACTOR[] mMailboxInfo;
    /// <summary>
    /// These marks are kept apart for each shop; numbers 7 and 8 exist only in the last group.
    /// </summary>
    public int mFirstBuyGold_1, mFirstBuyGold_2, mFirstBuyGold_3, mFirstBuyGold_4, mFirstBuyGold_5, mFirstBuyGold_6;
    public int mEvent_1;
    public int mFirstBuyGold_1_for_onestore, mFirstBuyGold_2_for_onestore, mFirstBuyGold_3_for_onestore,
        mFirstBuyGold_4_for_onestore, mFirstBuyGold_5_for_onestore, mFirstBuyGold_6_for_onestore;
    public int mFirstBuyGold_1_for_appstore, mFirstBuyGold_2_for_appstore, mFirstBuyGold_3_for_appstore,
        mFirstBuyGold_4_for_appstore, mFirstBuyGold_5_for_appstore, mFirstBuyGold_6_for_appstore;
    public int mFirstBuyGold_1_for_mycard, mFirstBuyGold_2_for_mycard, mFirstBuyGold_3_for_mycard,
        mFirstBuyGold_4_for_mycard, mFirstBuyGold_5_for_mycard, mFirstBuyGold_6_for_mycard,
        mFirstBuyGold_7_for_mycard, mFirstBuyGold_8_for_mycard;
}
