/*
 * Declares what the client sends for talk, two-player dealings, parties, ranks and auctions. Every
 * request waits for the General lock. The chat requests and PartyMemberRequest take no lock
 * themselves, RankRequest takes Item, and the others take General, so a second one of those has to
 * wait until a reply frees it. The numbers in the attributes tell the requests apart.
 */
namespace Vantor.Game;

// Talk, parties and what two players agree on.

[Request(36, WaitsFor = Locks.General)]
public partial struct ChatRequest
{
    public int Type;
    [Text(101)] public string Line;
    [Text(21)] public string Target;             // of a whisper
}

[Request(121, WaitsFor = Locks.General)]
public partial struct ChatUnicodeRequest
{
    /// <summary>
    /// The same three fields as ChatRequest, sent under number 121 instead of 36, so a change to
    /// one layout does not reach the other.
    /// </summary>
    public int Type;
    [Text(101)] public string Line;
    [Text(21)] public string Target;
}

/// <summary>What two players agree on: duels, trades, friendships, parties. The sort says what is asked or answered.</summary>
[Request(38, WaitsFor = Locks.General, Locks = Locks.General, ShowsWait = true)]
public partial struct CommunityRequest
{
    /// <summary>
    /// One of the CommunitySort values. For a duel, 1 asks, 2 takes it back and 3 answers; for a
    /// party the same steps are 15, 16 and 17.
    /// </summary>
    public int Sort;
    /// <summary>
    /// Its meaning hangs on the sort: with Sort 3, a duel's answer, a 2 here is a no and not an
    /// object's index.
    /// </summary>
    public int ObjectIndex;                      // an answer: 1 yes, 2 no
    public int UniqueNumber;
}

[Request(39, WaitsFor = Locks.General, Locks = Locks.General, ShowsWait = true)]
public partial struct PartyCreateRequest
{
    public int Members;                          // 2 to 5
    public int ItemRule, SearchRule;
}

[Request(40, WaitsFor = Locks.General, Locks = Locks.General, ShowsWait = true)]
public partial struct PartyOptionRequest
{
    public int Members, ItemRule, SearchRule;
}

[Request(41, WaitsFor = Locks.General, Locks = Locks.General, ShowsWait = true)] public partial struct PartyGatherRequest;
[Request(42, WaitsFor = Locks.General, Locks = Locks.General, ShowsWait = true)] public partial struct PartySearchRequest;

[Request(43, WaitsFor = Locks.General, Locks = Locks.General, ShowsWait = true)]
public partial struct PartyEnterRequest { [Text(21)] public string Party; }

[Request(44, WaitsFor = Locks.General, Locks = Locks.General, ShowsWait = true)] public partial struct PartyInsertRequest;

/// <summary>How are the other members?</summary>
[Request(45, WaitsFor = Locks.General)] public partial struct PartyMemberRequest;

[Request(46, WaitsFor = Locks.General, Locks = Locks.General, ShowsWait = true)] public partial struct PartyLeaveRequest;

[Request(47, WaitsFor = Locks.General, Locks = Locks.General, ShowsWait = true)]
public partial struct PartyBanishRequest { [Text(21)] public string Member; }

[Request(48, WaitsFor = Locks.General, Locks = Locks.General, ShowsWait = true)]
public partial struct PartySummonRequest { [Text(21)] public string Name; }

[Request(49, WaitsFor = Locks.General, Locks = Locks.General, ShowsWait = true)]
public partial struct PartySummonAnswerRequest { public int Zone; }

[Request(31, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)] public partial struct RankRequest;
[Request(82, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct AuctionRequest { public int Gold; }
