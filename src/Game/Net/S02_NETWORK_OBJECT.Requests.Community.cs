/*
 * Sends what concerns other players: chat, party matters, dealings between two players, ranks and
 * the auction. Each method builds one request and returns whether Send took it, and none of them
 * changes anything on this side. Parties and their members are named by strings, while T_COMMUNITY
 * names a player in the world by index and unique number.
 */
namespace Vantor.Game;

/// <summary>Talk, parties and what two players agree on.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    public bool T_CHAT(int tChatType, string tChatInfo, string tAvatarName) =>
        Send(new ChatRequest { Type = tChatType, Line = tChatInfo, Target = tAvatarName });

    /// <summary>
    /// Takes the same arguments as T_CHAT but sends another kind of request. The choice between the
    /// two is left to the caller.
    /// </summary>
    public bool T_CHAT_UNICODE(int tChatType, string tChatInfo, string tAvatarName) =>
        Send(new ChatUnicodeRequest { Type = tChatType, Line = tChatInfo, Target = tAvatarName });

    /// <summary>
    /// The sort says what is wanted of the other player. Index and unique number belong together
    /// and must come from the same actor.
    /// </summary>
    public bool T_COMMUNITY(int tSort, int tObjectServerIndex, int tObjectUniqueNumber) =>
        Send(new CommunityRequest
        {
            Sort = tSort, ObjectIndex = tObjectServerIndex, UniqueNumber = tObjectUniqueNumber,
        });

    public bool T_PARTY_CREATE(int tMemberNum, int tItemRule, int tSerachRule) =>
        Send(new PartyCreateRequest { Members = tMemberNum, ItemRule = tItemRule, SearchRule = tSerachRule });

    /// <summary>
    /// Sends all three settings, so a caller changing one must pass the other two as they stand.
    /// </summary>
    public bool T_PARTY_OPTION(int tMemberNum, int tItemRule, int tSerachRule) =>
        Send(new PartyOptionRequest { Members = tMemberNum, ItemRule = tItemRule, SearchRule = tSerachRule });

    public bool T_PARTY_GATHER() => Send(new PartyGatherRequest());
    public bool T_PARTY_SEARCH() => Send(new PartySearchRequest());
    public bool T_PARTY_ENTER(string tPartyName) => Send(new PartyEnterRequest { Party = tPartyName });
    public bool T_PARTY_INSERT() => Send(new PartyInsertRequest());
    public bool T_PARTY_MEMBER() => Send(new PartyMemberRequest());
    public bool T_PARTY_LEAVE() => Send(new PartyLeaveRequest());
    public bool T_PARTY_BANISH(string tAvatarName) => Send(new PartyBanishRequest { Member = tAvatarName });
    public bool T_PARTY_SUMMON(string tAvatarName) => Send(new PartySummonRequest { Name = tAvatarName });
    /// <summary>
    /// Only the zone is sent, not the name of whoever summoned.
    /// </summary>
    public bool T_PARTY_SUMMON_ANSWER(int tZoneNumber) => Send(new PartySummonAnswerRequest { Zone = tZoneNumber });
    public bool T_DEMAND_RANK_INFO() => Send(new RankRequest());
    public bool T_AUCTION(int tGoldMoneySize) => Send(new AuctionRequest { Gold = tGoldMoneySize });
}
