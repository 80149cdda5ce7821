namespace Vantor.Game;

/// <summary>A member who can get a title.</summary>
public sealed class GuildSubTitleInfo : GuildMemberData
{
    public bool IsSelected { get; set; }
}
