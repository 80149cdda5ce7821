namespace Vantor.Game;

/// <summary>One of the three best of a battle of levels.</summary>
public sealed class LevelCombatRankInfo
{
    public int Tribe_1;
    public int Tribe_2;                          // 1 for a vagabond
    public string GuildName = "";
    public string NickName = "";
    public int Point;

    public int GetTribe_Look() => AVATAR_EXTENSIONS.GetTribe_Look(Tribe_1, Tribe_2);
}
