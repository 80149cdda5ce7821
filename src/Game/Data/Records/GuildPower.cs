namespace Vantor.Game;

/// <summary>What a guild can allow a member to do, as the columns of <see cref="G_GUILD_INFO.mMemberPower"/> number it.</summary>
public static class GuildPower
{
    public const int EditNotice = 0, AnswerApplicants = 1, Expel = 2, Enlarge = 3, EnlargeShop = 4, GiveTitles = 5, DeclareWar = 6,
        Surrender = 7, UseWarItems = 8;

    /// <summary>How many permissions can be granted. A row has one more column, which means nothing.</summary>
    public const int Count = 9;
}
