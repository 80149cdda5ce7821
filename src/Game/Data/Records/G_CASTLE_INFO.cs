/*
 * Keeps the state of the castle war with a separate set of fields for each of the four castles, so
 * code that has a castle number must choose the fields itself. The bids on one castle are spread
 * over three arrays of 50.
 */
namespace Vantor.Game;

/// <summary>The four castles: who holds them, who bids for the right to attack, who attacks.</summary>
[Record]
public partial struct G_CASTLE_INFO
{
    public int mCastleWarState;
    [Text(21)] public string mCastle_1_Master_GuildName, mCastle_2_Master_GuildName,
        mCastle_3_Master_GuildName, mCastle_4_Master_GuildName;
    /// <summary>
    /// The name, money and giveup arrays of a castle go together by index: entry 7 of each
    /// describes the same bid, so sorting or removing must treat all three alike.
    /// </summary>
    [Length(50), Text(21)] public string[] mCastle_1_Bid_GuildName;
    [Length(50)] public int[] mCastle_1_Bid_Money;
    [Length(50)] public int[] mCastle_1_Bid_Giveup;
    [Length(50), Text(21)] public string[] mCastle_2_Bid_GuildName;
    [Length(50)] public int[] mCastle_2_Bid_Money;
    [Length(50)] public int[] mCastle_2_Bid_Giveup;
    [Length(50), Text(21)] public string[] mCastle_3_Bid_GuildName;
    [Length(50)] public int[] mCastle_3_Bid_Money;
    [Length(50)] public int[] mCastle_3_Bid_Giveup;
    [Length(50), Text(21)] public string[] mCastle_4_Bid_GuildName;
    [Length(50)] public int[] mCastle_4_Bid_Money;
    [Length(50)] public int[] mCastle_4_Bid_Giveup;
    [Text(21)] public string mCastle_1_Attack_GuildName, mCastle_2_Attack_GuildName,
        mCastle_3_Attack_GuildName, mCastle_4_Attack_GuildName;
}
