namespace Vantor.Game;

[Record]
public partial struct G_OBJECT_FOR_MONSTER
{
    [Reset] public int mIndex;
    [Length(2)] public int[] mInvincibilityState;
    public G_ACTION_INFO mG_ACTION_INFO;
    [Length(2)] public int[] mLifeInfo;          // most, now
    [Text(21)] public string mItemSummonAvatarName;      // who summoned it with an item; empty for a wild one
    public int mItemSummonType;                  // who may attack it: 0 all, 1 the summoner, 2 his party, 3 his guild
}
