/*
 * Declares what the server sends about ranks, chat, friends, parties and dealings between two
 * players, as partial structs that hold only data here. The Reply attribute gives each its number
 * and name. Frees and EndsWait are separate settings: RankAnswer and AuctionAnswer free a lock
 * without ending a wait, while GatherTimeMessage and PartyMemberMessage do the reverse. Check both
 * when adding an answer.
 */
namespace Vantor.Game;

// Talk, friends, parties, ranks and what two players agree on.

[Reply(57, "R_RANK_INFO_OK", Frees = Locks.Item)]
public partial struct RankAnswer
{
    public int Result;
    [Scratch] public G_RANK_INFO Rank;
}

[Reply(62, "R_CHAT_INFO")]
public partial struct ChatMessage
{
    /// <summary>
    /// One of the numbers in ChatType: 3 is a whisper, 9 a whisper refused.
    /// </summary>
    public int Type;
    [Text(21)] public string Sender;
    [Text(101)] public string Line;
}

[Reply(64, "R_OBJECT_COMMUNITY_INFO")]
public partial struct ObjectCommunityMessage
{
    /// <summary>
    /// Two identities, each an index with its unique number: first the object's, then its
    /// partner's.
    /// </summary>
    public int ObjectIndex, UniqueNumber, State, Step, PartnerIndex, PartnerUnique;
    [Text(21)] public string Partner;
    public Vector3 Place;
}

/// <summary>How a request between two players went, or what another player asks.</summary>
[Reply(65, "R_COMMUNITY_OK", Frees = Locks.General, EndsWait = true, FreesIf = nameof(S02_NETWORK_OBJECT.IsOwnCommunityAnswer))]
public partial struct CommunityAnswer
{
    /// <summary>
    /// Sort and Result together are the key of CommunityOutcome.All, but there Sort comes first:
    /// Sort Party with Result 4 finds text 100518. Since the same message also brings questions
    /// from others, FreesIf makes the freeing of the lock depend on whether the answer is the
    /// player's own.
    /// </summary>
    public int Result, Sort, ObjectIndex, UniqueNumber;
}

[Reply(66, "R_FRIEND_INFO")]
public partial struct FriendMessage
{
    public int Sort;                             // 1 and 2: new, 3 and 4: gone, 5: how he is
    public int Slot;
    [Text(21)] public string Name;
    public int Zone, Tribe1, Tribe2, Level;
    [Text(21)] public string Guild;
    public int Mark, MarkColor;
}

[Reply(67, "R_LOGIN_INFO")]
public partial struct LoginMessage
{
    [Text(21)] public string Name;
    public int Value;                            // for the log alone
}

[Reply(68, "R_LOGOUT_INFO")]
public partial struct LogoutMessage
{
    [Text(21)] public string Name;
    public int Value;
}

[Reply(69, "R_GATHER_TIME_INFO", EndsWait = true)] public partial struct GatherTimeMessage { public int Time; }

[Reply(70, "R_OBJECT_PARTY_INFO")]
public partial struct ObjectPartyMessage
{
    public int ObjectIndex, UniqueNumber, Change;
    /// <summary>
    /// The whole party record, whereas PartyMemberMessage names the party and describes a single
    /// member.
    /// </summary>
    [Scratch] public G_PARTY_INFO Party;
}

[Reply(71, "R_PARTY_MEMBER_INFO", EndsWait = true)]
public partial struct PartyMemberMessage
{
    [Text(21)] public string Party;
    [Text(21)] public string Member;
    public int Tribe1, Tribe2, Level, Zone;
    public Vector3 Place;
    /// <summary>
    /// The maximum stands before the present value; both are ints, so swapping them would still
    /// compile.
    /// </summary>
    public int MostLife, Life;
}

[Reply(72, "R_PARTY_CREATE_OK", Frees = Locks.General, EndsWait = true)] public partial struct PartyCreateAnswer { public int Result; }
[Reply(73, "R_PARTY_OPTION_OK", Frees = Locks.General, EndsWait = true)] public partial struct PartyOptionAnswer { public int Result; }
[Reply(74, "R_PARTY_GATHER_OK", Frees = Locks.General, EndsWait = true)] public partial struct PartyGatherAnswer { public int Result; }
[Reply(75, "R_PARTY_SEARCH_OK", Frees = Locks.General, EndsWait = true)] public partial struct PartySearchAnswer { public int Result; }
[Reply(76, "R_PARTY_ENTER_OK", Frees = Locks.General, EndsWait = true)] public partial struct PartyEnterAnswer { public int Result; }
[Reply(77, "R_PARTY_INSERT_OK", Frees = Locks.General, EndsWait = true)] public partial struct PartyInsertAnswer { public int Result; }
[Reply(78, "R_PARTY_MEMBER_OK")] public partial struct PartyMemberAnswer { public int Result; }
[Reply(79, "R_PARTY_LEAVE_OK", Frees = Locks.General, EndsWait = true)] public partial struct PartyLeaveAnswer { public int Result; }
[Reply(80, "R_PARTY_BANISH_OK", Frees = Locks.General, EndsWait = true)] public partial struct PartyBanishAnswer { public int Result; }
[Reply(81, "R_PARTY_SUMMON_OK", Frees = Locks.General, EndsWait = true)] public partial struct PartySummonAnswer { public int Result; }
[Reply(82, "R_PARTY_SUMMON_ASK")] public partial struct PartySummonAskMessage { public int Result; }
[Reply(131, "R_AUCTION_OK", Frees = Locks.General)] public partial struct AuctionAnswer { public int Result; }

[Reply(190, "R_CHAT_INFO_UNICODE")]
public partial struct ChatUnicodeMessage
{
    public int Type;
    [Text(21)] public string Sender;
    /// <summary>
    /// ChatMessage has the same three fields, but its Line is Text(101); this one is wide text with
    /// twice that number, 202. A change to how chat lines are handled concerns both.
    /// </summary>
    [WideText(202)] public string Line;
}
