using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>One zone of the world. One that the table does not have belongs to nobody and forbids nothing but changing the channel.</summary>
[Table("ZONE_INFO", 17, FirstKey = 0)]
public partial struct ZONE_DATA
{
    public int mIndex;
    [Default(true)] public bool mActiveZone;
    public E_ZONT_TYPE mZoneType;
    [Default(E_TRIBE_TYPE.End)] public E_TRIBE_TYPE mTribeType;
    public int mMinLevel;
    [Named("Resource"), Asset("z{0:D3}")] public int mResourceIndex; // its bundle, scene and map
    [Named("Music")] public int mBGMIndex;
    public Vector3 mTerrainSize;
    public Vector2 mMapCorrectionPos;
    [Default(true)] public bool mActiveMiniMap;
    [Default(true)] public bool mActiveBimu;     // duels
    [Default(true)] public bool mActivePvp;
    [Default(true)] public bool mActiveJamp;
    [Default(true)] public bool mActiveWarp;
    public bool mActiveChannelChange;
    [TextId, Named("Name")] public int mLoaclizationIndex; // 0: none
}
