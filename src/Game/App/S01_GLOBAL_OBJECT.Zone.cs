namespace Vantor.Game;

/// <summary>The zone that the character is in, and its way through it.</summary>
public sealed partial class S01_GLOBAL_OBJECT
{
    public int mZONE_NUMBER;
    public ZONE_DATA mZONE_DATA;
    public string mZONE_IP = "";                                 // where the next zone is
    public int mZONE_PORT;
    public bool IsChangeZoneNumber;                              // on the way there
    public bool IsGuildRaidPlaying;
    public int mCASTLE_PRISON_STATE;
    public int mCASTLE_PRISON_TIME;

    // The own character in the zone: its place among the objects, its number, and how others see it.
    public int mMY_OBJECT_INDEX;
    public int mMY_UNIQUE_NUMEBR;
    public G_OBJECT_FOR_AVATAR mG_OBJECT_FOR_AVATAR;

    // The way points of the zone, what the way from one (row) to the other (column) costs, and what the search for the shortest way keeps for each: 1
    // while it is open, the whole metres to the goal, the next point on the way there or -1.
    public int mWAY_POINT_INFO_NUM;
    public float[,] mWAY_POINT_INFO = new float[MAX_WAY_POINT_INFO_NUM, 3];
    public float[,] mWAY_WEIGHT_INFO = new float[MAX_WAY_POINT_INFO_NUM, MAX_WAY_POINT_INFO_NUM];
    public int[] mWAY_WEIGHT_Q = new int[MAX_WAY_POINT_INFO_NUM];
    public int[] mWAY_WEIGHT_D = new int[MAX_WAY_POINT_INFO_NUM];
    public int[] mWAY_WEIGHT_P = new int[MAX_WAY_POINT_INFO_NUM];

    // Whether the character walks by itself, where to, and over which points.
    public bool mAUTO_MOVE_STATE;
    public int mAUTO_MOVE_DEST_SORT;
    public int mAUTO_MOVE_DEST_ZONE_NUMBER;
    public int mAUTO_MOVE_DEST_NPC_INDEX;
    public float[] mAUTO_MOVE_DEST_COORD_INFO = new float[3];
    public List<Vector3> mAUTO_MOVE_POINTS = [];
    public Vector3? WayBlockedAt;                                // by something that the search had missed by a hair
    public bool IsCurrQuestPurpose;                              // for its quest

    /// <summary>Ends the automatic walk, as the player or whatever befell him has put an end to it.</summary>
    public void GiveUpWay() => mAUTO_MOVE_STATE = IsCurrQuestPurpose = false;

    /// <summary>Takes a new goal for the automatic walk. Whoever goes for his quest says so afterwards.</summary>
    public void SET_AUTO_MOVE_INFO(bool state, int destSort, int destZoneNumber, int destNpcIndex, float x, float y, float z)
    {
        mAUTO_MOVE_STATE = state;
        IsCurrQuestPurpose = false;
        mAUTO_MOVE_DEST_SORT = destSort;
        mAUTO_MOVE_DEST_ZONE_NUMBER = destZoneNumber;
        mAUTO_MOVE_DEST_NPC_INDEX = destNpcIndex;
        (mAUTO_MOVE_DEST_COORD_INFO[0], mAUTO_MOVE_DEST_COORD_INFO[1], mAUTO_MOVE_DEST_COORD_INFO[2]) = (x, y, z);
        mAUTO_MOVE_POINTS.Clear();
        WayBlockedAt = null;
        InGameManager.Instance?.ForgetPostponed();
    }

    public bool CheckTribeWarZone() => mZONE_NUMBER is >= 80 and <= 85 or 42 or 43 or 198 or 199;

    /// <summary>Whether the player is where the peoples fight for the dragon, while they do.</summary>
    public bool IsDragonBattle => mZONE_NUMBER == ZoneNumber.DragonBattleZone && mG_WORLD_INFO.mTribeOccupationBattleState == 2;

    /// <summary>Whether the player is where the peoples fight for the dragon, while the battle is announced or goes on.</summary>
    public bool IsDragonBattleNear => mZONE_NUMBER == ZoneNumber.DragonBattleZone && mG_WORLD_INFO.mTribeOccupationBattleState != 0;

    /// <summary>Whether a point of the current zone lies where nobody is attacked.</summary>
    public bool CHECK_SAFE_REGION(float x, float z) => mZONE_NUMBER switch
    {
        >= 1 and <= 3 => S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_25)
            && IsInAny(safeTowns[mZONE_NUMBER - 1], x, z),
        65 or 66 or 67 => CastlePlan.IsInCamp(x, z),
        _ => false,
    };

    /// <summary>Safe rectangles of the three home towns: x from, x to, z from, z to. Their edges belong to them.</summary>
    static readonly float[][,] safeTowns =
    [
        new float[,]
        {
            { -170, 190, -260, 150 }, { 150, 225, -65, 65 }, { 170, 262.5f, -125, -95 }, { -240, -145, 55, 85 },
            { -17.5f, 17.5f, 120, 230 },
        },
        new float[,] { { -200, 160, -200, 230 }, { -35, -5, 180, 262.5f }, { -275, -145, 70, 95 }, { 110, 235, 70, 95 } },
        new float[,] { { -180, 190, -290, 120 }, { -220, -140, -12.5f, 12.5f }, { -12, 12, 80, 170 }, { 140, 220, -13.5f, 12 } },
    ];

    static bool IsInAny(float[,] rectangles, float x, float z)
    {
        for (var i = 0; i < rectangles.GetLength(0); i++)
            if (x >= rectangles[i, 0] && x <= rectangles[i, 1] && z >= rectangles[i, 2] && z <= rectangles[i, 3]) return true;
        return false;
    }
}
