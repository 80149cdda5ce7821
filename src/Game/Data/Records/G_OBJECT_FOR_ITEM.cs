namespace Vantor.Game;

/// <summary>An item lying in the zone.</summary>
[Record]
public partial struct G_OBJECT_FOR_ITEM
{
    public ITEM_FACTOR mITEM_FACTOR;
    public int mOwnerType;                       // one of ItemOwner
    [Text(21)] public string mOwnerName;
    public G_ACTION_INFO mG_ACTION_INFO;

    /// <summary>Whether somebody may take the thing, by his name and that of his party.</summary>
    public readonly bool IsFor(string character, string party) => mOwnerType switch
    {
        ItemOwner.Anybody => true,
        ItemOwner.Character => mOwnerName == character,
        ItemOwner.Party => mOwnerName == party,
        _ => false,
    };
}
