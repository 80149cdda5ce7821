/*
 * Holds the world's battles, occupation, dungeon raids and stone wars as one flat record that goes
 * through packets in the order of declaration, so moving a field or changing a length changes what
 * is read and written. Fields of one contest stand side by side and belong together by index. No
 * number here is marked for reset, so Initialize leaves them as they were. A plain copy shares the
 * arrays: an element written through one copy changes in the other.
 */
namespace Vantor.Game;

/// <summary>The state of the whole world. Lists of four go by tribe; the last entry is the vagabonds'.</summary>
[Record]
public partial struct G_WORLD_INFO
{
    public int mWorldNumber;
    [Length(4)] public float[] mEventTribeLevelExperienceUpRatioInfo;
    [Length(4)] public float[] mEventTribePetExperienceUpRatioInfo;
    [Length(4)] public float[] mEventTribeItemDropUpRatioInfo;
    [Length(14)] public int[] mTribeLevelBattleState;            // 14 battles, one for each band of levels
    [Length(14)] public int[] mTribeLevelBattleTime;
    /// <summary>
    /// The battle comes first, then the tribe: [13, 3] is the vagabonds' number in the last band of
    /// levels.
    /// </summary>
    [Length(14, 4)] public int[,] mTribeLevelBattleMaxPerson;
    [Length(14, 4)] public int[,] mTribeLevelBattleNowPerson;
    [Length(14)] public int[] mTribeLevelBattleRemainTime;
    [Length(14, 4)] public int[,] mTribeLevelBattlePoint;
    [Length(14)] public int[] mTribeLevelBattleWinTime;
    [Length(14)] public int[] mTribeLevelBattleWinTribe;
    public int mTribeOccupationBattleState;
    public int mTribeOccupationBattleTime;
    /// <summary>
    /// There is one occupation battle, so only its head counts are lists.
    /// </summary>
    [Length(4)] public int[] mTribeOccupationBattleMaxPerson;
    [Length(4)] public int[] mTribeOccupationBattleNowPerson;
    public int mTribeOccupationBattleRemainTime;
    public int mTribeOccupationBattleOccupatioTribe;
    [Text(21)] public string mTribeOccupationBattleOccupatioGuildName;
    [Text(21)] public string mTribeOccupationBattleOccupatioAvatarName;
    public int mTribeOccupationBattleOccupatioTime;
    public int mTribeOccupationBattleWinTime;
    public int mTribeOccupationBattleWinTribe;
    [Text(21)] public string mTribeOccupationBattleWinGuildName;
    [Text(21)] public string mTribeOccupationBattleWinAvatarName;
    public int mTribeOccupationBattleRewardTime;
    /// <summary>
    /// The first length is 3, not 4: vagabonds have no row, and index 3 would throw.
    /// </summary>
    [Length(3, 5, 3)] public int[,,] mDungeonRaidState;          // tribe, channel, step; all from 0
    [Length(3, 5, 3)] public int[,,] mDungeonRaidTime;
    [Length(3, 5, 3)] public int[,,] mDungeonRaidMaxPerson;
    [Length(3, 5, 3)] public int[,,] mDungeonRaidNowPerson;
    [Length(3, 5, 3)] public int[,,] mDungeonRaidRemainTime;
    public int mMonsterStone;
    public int mTribeStone_1, mTribeStone_2, mTribeStone_3, mTribeStone_4;
    public int mMonsterStoneWarState;
    public int mMonsterStoneWarTime_1, mMonsterStoneWarTime_2;
    public int mMonsterStoneWarRewardTime;
    public int mTribeStoneWarState;
    public int mTribeStoneWarTime_1, mTribeStoneWarTime_2;
    public int mTribeStoneWarRewardTime;
}
