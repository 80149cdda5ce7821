/*
 * Declares the server's side of guild life: members, wars, alliances, money, notices and the
 * guild's inventory. Most answers carry a mere Result and free the General lock that the guild
 * requests take; the two that move items between the inventories free Item instead. What has
 * actually changed comes in separate messages without Frees, above all ObjectGuildMessage, whose
 * Change picks one of the GuildChange values. Code that handles an answer must therefore not
 * expect the new data in it.
 */
namespace Vantor.Game;

// The guild, its members, wars and alliances.

[Reply(91, "R_OBJECT_GUILD_FLAG_STATE")] public partial struct ObjectGuildFlagStateMessage { public int ObjectIndex, UniqueNumber, State; }

/// <summary>Something changed in the guild of somebody in view; the change says what.</summary>
[Reply(92, "R_OBJECT_GUILD_INFO")]
public partial struct ObjectGuildMessage
{
    /// <summary>
    /// Change is a GuildChange value and has to be looked at first. Two values can tell of the same
    /// sort of event for different people: 8 says that a character joined, for all who see it, and
    /// 7 brings the members the record with the new member.
    /// </summary>
    public int ObjectIndex, UniqueNumber, Change, MemberSlot;
    /// <summary>
    /// The guild's new record, meant for the changes that GuildChange lists for members, such as 15
    /// for an enlarged guild. With a change about a character, such as 12 for one who left, it
    /// should not be stored as the player's own guild.
    /// </summary>
    [Scratch] public G_GUILD_INFO Guild;
    public int CreateTime, PermitTime;
    /// <summary>
    /// The same size of 21 as the guild's name in GuildPermitRequest, so a name that fits the
    /// request fits here as well.
    /// </summary>
    [Text(21)] public string PermitGuild;
    public int EnterTime, LeaveTime;
}

[Reply(93, "R_GUILD_CREATE_OK", Frees = Locks.General)] public partial struct GuildCreateAnswer { public int Result; }

[Reply(94, "R_GUILD_SEARCH_OK", Frees = Locks.General)]
public partial struct GuildSearchAnswer
{
    /// <summary>
    /// Tells only how the search went and how much was found; the record has no field for the
    /// guilds themselves.
    /// </summary>
    public int Result;
    /// <summary>
    /// Not the number on one page. If 45 guilds fit the search, it is 45 whether the request's
    /// First asked for the start of the list or a later place, so it can serve to work out how many
    /// pages there are.
    /// </summary>
    public int Count;                            // of all that were found
}

[Reply(95, "R_GUILD_PERMIT_OK", Frees = Locks.General)] public partial struct GuildPermitAnswer { public int Result; }
[Reply(96, "R_GUILD_PERMIT_CANCEL_OK", Frees = Locks.General)] public partial struct GuildPermitCancelAnswer { public int Result; }
[Reply(97, "R_GUILD_PERMIT_ANSWER_OK", Frees = Locks.General)] public partial struct GuildPermitDecisionAnswer { public int Result; }
[Reply(98, "R_GUILD_LEAVE_OK", Frees = Locks.General)] public partial struct GuildLeaveAnswer { public int Result; }
[Reply(99, "R_GUILD_BANISH_OK", Frees = Locks.General)] public partial struct GuildBanishAnswer { public int Result; }
[Reply(100, "R_GUILD_EXPAND_OK", Frees = Locks.General)] public partial struct GuildExpandAnswer { public int Result; }
[Reply(101, "R_GUILD_MEMBER_OK", Frees = Locks.General)] public partial struct GuildMemberAnswer { public int Result; }

[Reply(102, "R_GUILD_MEMBER_INFO")]
public partial struct GuildMemberMessage
{
    /// <summary>
    /// Guild and member are told by name here, while GuildMemberLevelMessage and
    /// GuildMemberLoginTimeMessage use a MemberSlot, so the two kinds need different ways to find
    /// the member.
    /// </summary>
    [Text(21)] public string Guild;
    [Text(21)] public string Member;
    public int Tribe1, Tribe2, Level, Zone;
    /// <summary>
    /// Belongs together with Zone above: the same coordinates can occur in more than one zone, so
    /// compare the zone before the distance.
    /// </summary>
    public Vector3 Place;
    /// <summary>
    /// The upper limit comes first. Life 300 with MostLife 1,200 is a quarter, but both are whole
    /// numbers, so 300 / 1,200 gives 0 unless one is made a float; a MostLife of 0 must not be
    /// divided by.
    /// </summary>
    public int MostLife, Life;
}

[Reply(103, "R_GUILD_WAR_ASK_OK", Frees = Locks.General)] public partial struct GuildWarAskAnswer { public int Result; }
[Reply(104, "R_GUILD_WAR_CANCEL_OK", Frees = Locks.General)] public partial struct GuildWarCancelAnswer { public int Result; }
[Reply(105, "R_GUILD_WAR_ANSWER_OK", Frees = Locks.General)] public partial struct GuildWarAcceptAnswer { public int Result; }
[Reply(106, "R_GUILD_WAR_YIELD_OK", Frees = Locks.General)] public partial struct GuildWarYieldAnswer { public int Result; }
[Reply(107, "R_GUILD_SAFE_MONEY_OK", Frees = Locks.General)] public partial struct GuildSafeMoneyAnswer { public int Result; }
[Reply(108, "R_GUILD_NOTICE_OK", Frees = Locks.General)] public partial struct GuildNoticeAnswer { public int Result; }
[Reply(109, "R_GUILD_MEMBER_ROLE_OK", Frees = Locks.General)] public partial struct GuildMemberRoleAnswer { public int Result; }
[Reply(110, "R_GUILD_MEMBER_POWER_OK", Frees = Locks.General)] public partial struct GuildMemberPowerAnswer { public int Result; }
[Reply(111, "R_GUILD_MEMBER_CALLNAME_OK", Frees = Locks.General)] public partial struct GuildMemberCallnameAnswer { public int Result; }
[Reply(112, "R_GUILD_DELEGATION_OK", Frees = Locks.General)] public partial struct GuildDelegationAnswer { public int Result; }
[Reply(113, "R_GUILD_ALLIANCE_ASK_OK", Frees = Locks.General)] public partial struct GuildAllianceAskAnswer { public int Result; }
[Reply(114, "R_GUILD_ALLIANCE_CANCEL_OK", Frees = Locks.General)] public partial struct GuildAllianceCancelAnswer { public int Result; }
[Reply(115, "R_GUILD_ALLIANCE_ANSWER_OK", Frees = Locks.General)] public partial struct GuildAllianceDecisionAnswer { public int Result; }
[Reply(116, "R_GUILD_ALLIANCE_BREAK_OK", Frees = Locks.General)] public partial struct GuildAllianceBreakAnswer { public int Result; }
[Reply(117, "R_GUILD_SCORE_INFO")] public partial struct GuildScoreMessage { public int Score1, Score2; }
[Reply(118, "R_GUILD_MEMBER_LEVEL_INFO")] public partial struct GuildMemberLevelMessage { public int MemberSlot, Level; }
[Reply(119, "R_GUILD_MEMBER_LOGIN_TIME_INFO")] public partial struct GuildMemberLoginTimeMessage { public int MemberSlot, Time; }
[Reply(120, "R_GUILD_WAR_POINT_INFO")] public partial struct GuildWarPointMessage { public int War, Side, Points; }

[Reply(126, "R_GUILD_MONEY_SAFE_INFO")]
public partial struct GuildMoneySafeMessage
{
    /// <summary>
    /// GuildSafeMoneyAnswer brings only a result, so the sums have to be taken from here.
    /// MemberSlot and MemberBidMoney are about one member, and the fields before them about the
    /// guild.
    /// </summary>
    public int Score, Money1, Money2, Gold, BidMoney, MemberSlot, MemberBidMoney;
}

[Reply(127, "R_GUILD_NOTICE_INFO")] public partial struct GuildNoticeMessage { [Text(241)] public string Notice; }
[Reply(133, "R_CONTRIBUTION_INFO")] public partial struct ContributionMessage { public int Points; }
[Reply(154, "R_GUILD_SUMMON_ASK")] public partial struct GuildSummonAskMessage { public int Zone; }
[Reply(155, "R_GUILD_INVENTORY_INFO", Unused = 1801)] public partial struct GuildInventoryMessage;
[Reply(156, "R_GUILD_INVENTORY_OK", Frees = Locks.General)] public partial struct GuildInventoryAnswer { public int Result; }
[Reply(157, "R_GUILD_INVENTORY_FREE_OK", Frees = Locks.General)] public partial struct GuildInventoryFreeAnswer { public int Result; }
[Reply(158, "R_GUILD_INVENTORY_EXPAND_OK", Frees = Locks.General)] public partial struct GuildInventoryExpandAnswer { public int Result; }

[Reply(159, "R_GUILD_INVENTORY_FROM_INVENTORY_OK", Frees = Locks.Item)]
public partial struct GuildInventoryFromInventoryAnswer { public int Result; }

[Reply(160, "R_GUILD_INVENTORY_TO_INVENTORY_OK", Frees = Locks.Item)]
public partial struct GuildInventoryToInventoryAnswer { public int Result; }

[Reply(161, "R_GUILD_RAID_START_OK", Frees = Locks.General)] public partial struct GuildRaidStartAnswer { public int Result; }
[Reply(178, "R_GUILD_GOLD_BOX_OK", Frees = Locks.General)] public partial struct GuildGoldBoxAnswer { public int Result; }
[Reply(191, "R_GUILD_NOTICE_UNICODE_OK", Frees = Locks.General)] public partial struct GuildNoticeUnicodeAnswer { public int Result; }
[Reply(192, "R_GUILD_NOTICE_INFO_UNICODE")] public partial struct GuildNoticeUnicodeMessage { [Utf8Text(241)] public string Notice; }
