namespace Vantor.Game;

/// <summary>One zone of the world, as its table describes it.</summary>
public partial struct ZONE_DATA
{
    public int mIndex;
    public bool mActiveZone;
    public GlobalEnumList.E_ZONT_TYPE mZoneType;
    public GlobalEnumList.E_TRIBE_TYPE mTribeType;
    public int mMinLevel;
    public int mResourceIndex;                   // its bundle, scene and map
    public int mBGMIndex;
    public Vector3 mTerrainSize;
    public Vector2 mMapCorrectionPos;
    public bool mActiveMiniMap;
    public bool mActiveBimu;                     // duels
    public bool mActivePvp;
    public bool mActiveJamp;
    public bool mActiveWarp;
    public bool mActiveChannelChange;
    public int mLoaclizationIndex;               // text with its name; 0: none

    /// <summary>A zone that the table does not have: it belongs to nobody and forbids nothing but changing the channel.</summary>
    public void Initialize()
    {
        this = new()
        {
            mActiveChannelChange = mActiveChannelChange,
            mActiveZone = true,
            mTribeType = GlobalEnumList.E_TRIBE_TYPE.End,
            mActiveMiniMap = true,
            mActiveBimu = true,
            mActivePvp = true,
            mActiveJamp = true,
            mActiveWarp = true,
        };
    }
}
