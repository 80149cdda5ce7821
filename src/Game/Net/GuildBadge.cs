/*
 * Carries the five guild fields of a name plate between records that name them differently: Of
 * reads them from a character or a guild, PinTo writes them into a character's record.
 */
namespace Vantor.Game;

/// <summary>What somebody's name plate tells of his guild.</summary>
readonly record struct GuildBadge(string Guild, int Mark, int Color, int Role, string CallName)
{
    public static readonly GuildBadge None = new("", 0, 0, 0, "");

    public static GuildBadge Of(in G_OBJECT_FOR_AVATAR who) =>
        new(who.mGuildName, who.mGuildMarkSort, who.mGuildMarkColor, who.mGuildMemberRole, who.mGuildMemberCallName);

    /// <summary>
    /// One index picks both role and call name, so it must be valid in both lists.
    /// </summary>
    public static GuildBadge Of(in G_GUILD_INFO guild, int member) =>
        new(guild.mGuildName, guild.mMarkSort, guild.mMarkColor, guild.mMemberRole[member], guild.mMemberCallName[member]);

    /// <summary>
    /// Changes the caller's own struct through ref; pinning None overwrites an earlier badge.
    /// </summary>
    public void PinTo(ref G_OBJECT_FOR_AVATAR who) =>
        (who.mGuildName, who.mGuildMarkSort, who.mGuildMarkColor, who.mGuildMemberRole, who.mGuildMemberCallName) =
            (Guild, Mark, Color, Role, CallName);

    public void PinTo(ref G_AVATAR_INFO who) =>
        (who.mGuildName, who.mGuildMarkSort, who.mGuildMarkColor, who.mGuildMemberRole, who.mGuildMemberCallName) =
            (Guild, Mark, Color, Role, CallName);
}
