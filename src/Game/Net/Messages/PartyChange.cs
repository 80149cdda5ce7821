namespace Vantor.Game;

/// <summary>What has happened to a party, as <see cref="ObjectPartyMessage"/> tells it.</summary>
public static class PartyChange
{
    // Changes about a character, for all who see it.
    public const int Founded = 1, Joined = 6, Stays = 7, Left = 8, Banished = 10;

    // Changes of the party's record, for its members and for who looks for a party.
    public const int RulesChanged = 2, SeeksMembers = 3, FoundBySearch = 4, NewMember = 5, MemberBanished = 9;
}
