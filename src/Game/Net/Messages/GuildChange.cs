namespace Vantor.Game;

/// <summary>
/// What has happened to a guild, as <see cref="ObjectGuildMessage"/> tells it. Some are about a character, for all who see it; the
/// others bring the members of the guild its new record.
/// </summary>
public static class GuildChange
{
    // Changes about a character, for all who see it.
    public const int Founded = 1, Applied = 4, ApplicationEnded = 6, Joined = 8, Refused = 10, Stays = 11, Left = 12, Expelled = 14,
        RoleChanged = 24, TitleChanged = 27, MasterNoMore = 41, MasterNow = 42;

    // Changes of the guild's record, for its members.
    public const int FoundBySearch = 2, NewApplicant = 3, ApplicantGone = 5, NewMember = 7, ApplicantRefused = 9, MemberExpelled = 13, Enlarged = 15,
        WarDeclared = 16, WarWithdrawn = 18, WarReceived = 19, WarAccepted = 20, WarWithdrawnByOther = 17, Surrendered = 22, OtherSurrendered = 23,
        GiftReceived = 25, MemberChanged = 26, SuccessorNamed = 28, AllianceChanged = 30, MasterChanged = 43;
}
