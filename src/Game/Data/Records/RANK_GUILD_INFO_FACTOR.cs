/*
 * Holds one ranked guild; the fields are sent in the order declared here.
 */
namespace Vantor.Game;

[Record]
public partial struct RANK_GUILD_INFO_FACTOR
{
    [Text(21)] public string mGuildName;
    public int mMarkSort;
    public int mMarkColor;
    public int mTribe;
    [Text(21)] public string mMaster;
    public int mGrade;
    public int mPerson;
}
