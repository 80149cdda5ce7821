/*
 * Declares what the client asks for to found and lead a guild, from members and notices to wars,
 * alliances and the guild's inventory. Nearly all wait for the General lock and take it, so one
 * guild request holds back the next until its answer in the guild replies frees it. The two that
 * move items wait for General and Item but take only Item. GuildMasterChangeRequest waits for
 * General and takes nothing. Guilds and members are named by text, not by index.
 */
namespace Vantor.Game;

// Founding and leading a guild, its wars and alliances.

[Request(54, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildCreateRequest
{
    [Text(21)] public string Guild;
    public int Mark;
    /// <summary>
    /// Red 255, green 128 and blue 0 make 255,128,000. To take it apart, blue is the value modulo
    /// 1,000, green the value / 1,000 modulo 1,000 and red the value / 1,000,000. This works as
    /// long as green and blue stay below 1,000.
    /// </summary>
    public int MarkColor;                        // red × 1,000,000 + green × 1,000 + blue
}

[Request(55, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildSearchRequest
{
    [Text(21)] public string Guild;              // empty: all
    public int Sort;
    /// <summary>
    /// Lets a long list be fetched piece by piece: keep Guild and Sort the same and move only this
    /// on. The answer's Count tells where the list ends.
    /// </summary>
    public int First;                            // place in the list of the first one wanted
}

/// <summary>The player wants to become a member.</summary>
[Request(56, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct GuildPermitRequest { [Text(21)] public string Guild; }

[Request(57, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct GuildPermitCancelRequest;

[Request(58, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildPermitDecisionRequest
{
    [Text(21)] public string Applicant;
    /// <summary>
    /// A no is 2 and not 0. A fresh struct holds 0, which is neither answer, so it has to be set in
    /// both cases.
    /// </summary>
    public int Answer;                           // 1 yes, 2 no
}

[Request(59, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct GuildLeaveRequest;
[Request(60, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct GuildBanishRequest { [Text(21)] public string Member; }

[Request(61, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildExpandRequest
{
    public int Work;                             // 1 the guild, 2 its shop
}

[Request(62, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct GuildMemberRequest;
[Request(63, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct GuildWarAskRequest { [Text(21)] public string Guild; }

[Request(64, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildWarCancelRequest { [Text(21)] public string Guild; }

[Request(65, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildWarAcceptRequest { [Text(21)] public string Guild; }

[Request(66, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildWarYieldRequest { [Text(21)] public string Guild; }

/// <summary>Pays into the guild, or bids for a castle.</summary>
[Request(67, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildSafeMoneyRequest
{
    /// <summary>
    /// Decides what Amount is for, and the values have gaps: 1, 3 and 5 are not among those named.
    /// A bid is placed with 7 and taken back with 8.
    /// </summary>
    public int Work;                             // 2 contribution, 4 raid tickets, 6 siege tickets, 7 a bid, 8 withdraws it
    public int Amount;
    /// <summary>
    /// The first castle is 1, so add one to an index that counts from 0; the default 0 names no
    /// castle.
    /// </summary>
    public int Castle;                           // from 1
}

[Request(68, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildNoticeRequest { [Text(241)] public string Notice; }

[Request(69, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildMemberRoleRequest
{
    [Text(21)] public string Member;
    /// <summary>
    /// A new master is not made with this: GuildDelegationRequest names the successor, and
    /// GuildMasterChangeRequest is sent when the day has come.
    /// </summary>
    public int Role;                             // 2 sub-master, 3 ordinary member
}

[Request(70, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildMemberPowerRequest
{
    [Text(21)] public string Member;
    /// <summary>
    /// There is no field to say which power changes, so all ten go together, the unchanged ones
    /// too. Start from the member's present powers, or the others are sent as 0.
    /// </summary>
    [Length(10)] public int[] Powers;
}

[Request(71, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildMemberCallnameRequest
{
    [Text(21)] public string Member;
    [Text(21)] public string CallName;
}

/// <summary>Names the next master of the guild, or takes that back.</summary>
[Request(72, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildDelegationRequest { [Text(21)] public string Member; }

[Request(73, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildAllianceAskRequest { [Text(21)] public string Guild; }

[Request(74, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildAllianceCancelRequest { [Text(21)] public string Guild; }

[Request(75, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildAllianceDecisionRequest
{
    [Text(21)] public string Guild;
    /// <summary>
    /// Numbered like the answer to an applicant, so an unset 0 is not a no.
    /// </summary>
    public int Answer;                           // 1 yes, 2 no
}

[Request(76, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildAllianceBreakRequest { [Text(21)] public string Guild; }

[Request(92, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct GuildSummonAnswerRequest { public int Zone; }
[Request(93, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct GuildInventoryRequest;
[Request(94, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct GuildInventoryFreeRequest;
[Request(95, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct GuildInventoryExpandRequest;

[Request(96, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct GuildInventoryFromInventoryRequest
{
    /// <summary>
    /// Where from, how many, where to. The slots belong to different inventories, so they must not
    /// be compared with each other.
    /// </summary>
    public int InventorySlot, Count, GuildSlot;
}

[Request(97, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct GuildInventoryToInventoryRequest
{
    /// <summary>
    /// The mirror image of the request above: the guild's slot now comes first, because it is the
    /// source. Code copied from one to the other has to swap the two slots.
    /// </summary>
    public int GuildSlot, Count, InventorySlot;
}

[Request(98, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct GuildRaidStartRequest;

/// <summary>The day has come on which the named one becomes master.</summary>
[Request(99, WaitsFor = Locks.General)] public partial struct GuildMasterChangeRequest;

/// <summary>Pays a member from the guild's gold.</summary>
[Request(108, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildGoldBoxRequest
{
    [Text(21)] public string Member;
    /// <summary>
    /// Comes out of the guild's gold, so it is the guild's total and not the player's that limits
    /// it.
    /// </summary>
    public int Gold;
}

[Request(122, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct GuildNoticeUnicodeRequest { [Text(241)] public string Notice; }
