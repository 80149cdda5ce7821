namespace Vantor.Game;

/// <summary>A friend in the list.</summary>
public sealed class tempFriendItemData
{
    public string Name = "";
    public bool IsLogin;
    public int Lv;
    public int ZoneNumber = -1;                  // nobody knows yet
    public string GuildName = "";
    public int MarkSort, MarkColor;
    public int[] Tribe = new int[2];             // tribe, then 1 for a vagabond
}
