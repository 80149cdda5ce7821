namespace Vantor.Game;

/// <summary>An item lying in the zone.</summary>
[Record]
public partial struct G_OBJECT_FOR_ITEM
{
    public ITEM_FACTOR mITEM_FACTOR;
    public int mOwnerType;                       // who may take it: 0 all, 1 the character, 2 the party of that name
    [Text(21)] public string mOwnerName;
    public G_ACTION_INFO mG_ACTION_INFO;
}
