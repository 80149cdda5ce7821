namespace Vantor.Game;

/// <summary>A portal of a zone.</summary>
[Table("Z{0:D3}_PORTAL", 10, CanRepeat = true)]
public partial struct PORTAL_DATA
{
    public int mIndex;
    [Named("X")] public float mPos_X;
    [Named("Y")] public float mPos_Y;
    [Named("Z")] public float mPos_Z;
    public float mAngle;                         // degrees that arrivals face
    [Named("To"), Refers(typeof(ZONE_DATA))] public int mToZoneIndex;
    [Named("ToPortal")] public int mToZonePortalIndex;
    public int mLimitLevel;                      // lowest level that may pass
    [Named("Icon")] public int mMinimapIcon;
    public string mDesc;
}
