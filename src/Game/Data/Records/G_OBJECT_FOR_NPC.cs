namespace Vantor.Game;

[Record]
public partial struct G_OBJECT_FOR_NPC
{
    [Reset] public int mIndex;
    [Reset] public int mState;                   // 0: the player may use it
    public G_ACTION_INFO mG_ACTION_INFO;
}
