namespace Vantor.Game;

/// <summary>What an object of the world is doing, where, and to whom.</summary>
[Record]
public partial struct G_ACTION_INFO
{
    [Reset] public int mIndex;
    public float mFront;                         // facing, in degrees
    [Length(3)] public float[] mCoord_1;         // where it is
    [Length(3)] public float[] mCoord_2;         // where the action leads
    public float mSpeed;
    public int mSkillIndex;
    public int mTargetObjectSort;                // 0: no target
    public int mTargetObjectServerIndex;
    public int mTargetObjectUniqueNumber;        // tells apart two objects that had the same index one after the other
}
