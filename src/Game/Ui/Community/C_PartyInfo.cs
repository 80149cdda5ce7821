namespace Vantor.Game;

/// <summary>A party that the player knows: his own, or one that he could join.</summary>
public sealed class C_PartyInfo
{
    public G_PARTY_INFO PartyInfo;

    /// <summary>The members of whom the server has told, in the order in which it did. The player himself is never among them.</summary>
    public readonly List<C_PartyMemberInfo> MemberList = [];

    /// <summary>Takes what is new of a member.</summary>
    public void Store(in C_PartyMemberInfo news)
    {
        var name = news.tMemberName;
        var place = MemberList.FindIndex(member => member.tMemberName == name);
        if (place < 0) MemberList.Add(news);
        else MemberList[place] = news;
    }
}

/// <summary>How a member of a party is.</summary>
/// <param name="tLifeInfo_1">The most that he can have.</param>
/// <param name="tLifeInfo_2">What he has.</param>
public record struct C_PartyMemberInfo(
    string tPartyName, string tMemberName, int tTribe_1, int tTribe_2, int tLevel, int tZoneNumber, Vector3 Pos, int tLifeInfo_1,
    int tLifeInfo_2, bool IsPartyOwner);
