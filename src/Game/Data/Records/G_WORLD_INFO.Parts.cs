/*
 * Copies chosen parts of a received world state into the one that is kept, so that everything
 * outside the chosen part stays as it was. Level battles and raids are renewed one entry at a
 * time, by index; the occupation battle and the two kinds of stones are renewed whole. Arrays are
 * written element by element into those already there, so both states need theirs created before a
 * call.
 */
namespace Vantor.Game;

/// <summary>Each piece of news renews only a part of the world's state.</summary>
public partial struct G_WORLD_INFO
{
    /// <summary>
    /// It can be readonly because it writes into arrays and replaces no field; a copy of the struct
    /// that shares these arrays sees the change too. With battle 2, only entry 2 of each array
    /// changes.
    /// </summary>
    public readonly void AssignLevelBattle(in G_WORLD_INFO news, int battle)
    {
        mTribeLevelBattleState[battle] = news.mTribeLevelBattleState[battle];
        mTribeLevelBattleTime[battle] = news.mTribeLevelBattleTime[battle];
        mTribeLevelBattleRemainTime[battle] = news.mTribeLevelBattleRemainTime[battle];
        mTribeLevelBattleWinTime[battle] = news.mTribeLevelBattleWinTime[battle];
        mTribeLevelBattleWinTribe[battle] = news.mTribeLevelBattleWinTribe[battle];
        // The width of the point array sets the range for all three, so the two person arrays need
        // at least as many columns.
        for (var tribe = 0; tribe < mTribeLevelBattlePoint.GetLength(1); tribe++)
        {
            mTribeLevelBattleMaxPerson[battle, tribe] = news.mTribeLevelBattleMaxPerson[battle, tribe];
            mTribeLevelBattleNowPerson[battle, tribe] = news.mTribeLevelBattleNowPerson[battle, tribe];
            mTribeLevelBattlePoint[battle, tribe] = news.mTribeLevelBattlePoint[battle, tribe];
        }
    }

    /// <summary>
    /// CopyTo fills the existing arrays, so later changes to the news do not reach this state; it
    /// throws if a target is shorter than its source.
    /// </summary>
    public void AssignOccupation(in G_WORLD_INFO news)
    {
        news.mTribeOccupationBattleMaxPerson.CopyTo(mTribeOccupationBattleMaxPerson, 0);
        news.mTribeOccupationBattleNowPerson.CopyTo(mTribeOccupationBattleNowPerson, 0);
        mTribeOccupationBattleState = news.mTribeOccupationBattleState;
        mTribeOccupationBattleTime = news.mTribeOccupationBattleTime;
        mTribeOccupationBattleRemainTime = news.mTribeOccupationBattleRemainTime;
        mTribeOccupationBattleOccupatioTribe = news.mTribeOccupationBattleOccupatioTribe;
        mTribeOccupationBattleOccupatioGuildName = news.mTribeOccupationBattleOccupatioGuildName;
        mTribeOccupationBattleOccupatioAvatarName = news.mTribeOccupationBattleOccupatioAvatarName;
        mTribeOccupationBattleOccupatioTime = news.mTribeOccupationBattleOccupatioTime;
        mTribeOccupationBattleWinTime = news.mTribeOccupationBattleWinTime;
        mTribeOccupationBattleWinTribe = news.mTribeOccupationBattleWinTribe;
        mTribeOccupationBattleWinGuildName = news.mTribeOccupationBattleWinGuildName;
        mTribeOccupationBattleWinAvatarName = news.mTribeOccupationBattleWinAvatarName;
        mTribeOccupationBattleRewardTime = news.mTribeOccupationBattleRewardTime;
    }

    /// <summary>
    /// The three indexes name a single raid, and only that cell of the five arrays is renewed.
    /// Nothing checks them here; one out of range throws.
    /// </summary>
    public readonly void AssignRaid(in G_WORLD_INFO news, int tribe, int channel, int step)
    {
        mDungeonRaidState[tribe, channel, step] = news.mDungeonRaidState[tribe, channel, step];
        mDungeonRaidTime[tribe, channel, step] = news.mDungeonRaidTime[tribe, channel, step];
        mDungeonRaidMaxPerson[tribe, channel, step] = news.mDungeonRaidMaxPerson[tribe, channel, step];
        mDungeonRaidNowPerson[tribe, channel, step] = news.mDungeonRaidNowPerson[tribe, channel, step];
        mDungeonRaidRemainTime[tribe, channel, step] = news.mDungeonRaidRemainTime[tribe, channel, step];
    }

    /// <summary>
    /// Values pair up by position, so a new field must stand at the same place in both lists; two
    /// of one type swapped would still compile.
    /// </summary>
    public void AssignMonsterStone(in G_WORLD_INFO news) =>
        (mMonsterStone, mMonsterStoneWarState, mMonsterStoneWarTime_1, mMonsterStoneWarTime_2, mMonsterStoneWarRewardTime) =
        (news.mMonsterStone, news.mMonsterStoneWarState, news.mMonsterStoneWarTime_1, news.mMonsterStoneWarTime_2, news.mMonsterStoneWarRewardTime);

    /// <summary>
    /// Stones and the state and times of their war are renewed in one call, so they come from the
    /// same news.
    /// </summary>
    public void AssignTribeStones(in G_WORLD_INFO news)
    {
        (mTribeStone_1, mTribeStone_2, mTribeStone_3, mTribeStone_4) =
            (news.mTribeStone_1, news.mTribeStone_2, news.mTribeStone_3, news.mTribeStone_4);
        (mTribeStoneWarState, mTribeStoneWarTime_1, mTribeStoneWarTime_2, mTribeStoneWarRewardTime) =
            (news.mTribeStoneWarState, news.mTribeStoneWarTime_1, news.mTribeStoneWarTime_2, news.mTribeStoneWarRewardTime);
    }
}
