/*
 * Holds one ranked character; the fields travel in this order, each text taking 21 bytes.
 */
namespace Vantor.Game;

[Record]
public partial struct RANK_AVATAR_INFO_FACTOR
{
    public int mTribe_1, mTribe_2;               // tribe, then 1 for a vagabond
    [Text(21)] public string mGuildName;
    public int mMarkSort;
    public int mMarkColor;
    [Text(21)] public string mAvatarName;
    public int mLevel;
    public int mFightingPower;
}
