namespace Vantor.Game;

/// <summary>The player's party.</summary>
[Record]
public partial struct G_PARTY_INFO
{
    [Text(21)] public string mPartyName;         // empty: no party
    [Text(21)] public string mUniteName;
    public int mMemberNum;
    public int mItemRule;                        // one of ItemRule
    public int mSearchRule;
    [Length(5), Text(21)] public string[] mMemberName;
}
