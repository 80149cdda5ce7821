namespace Vantor.Game;

/// <summary>Who killed the player's character.</summary>
public sealed class KillerInfo
{
    public int HitSort;
    public string AvatarName = "";
    public int Tribe;
    public string GuildName = "";
}
