/*
 * Turns each guild action into one typed request and hands it to the generic Send. Send refuses it
 * while there is no connection or while an answer is due that this type of request waits for. True
 * therefore means that the request went out, not that the server agreed. What is waited for,
 * locked and shown comes from the declaration of the request's type, so the type chosen in a
 * method matters as much as its fields. The methods keep nothing themselves and pass their
 * arguments on unchanged.
 */
namespace Vantor.Game;

/// <summary>Founding and leading a guild, its wars and alliances.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    /// <summary>
    /// Mark and its colour are both plain numbers, so the compiler does not notice when a caller
    /// swaps them.
    /// </summary>
    public bool T_GUILD_CREATE(string tGuildName, int tMarkSort, int tMarkColor) =>
        Send(new GuildCreateRequest { Guild = tGuildName, Mark = tMarkSort, MarkColor = tMarkColor });

    /// <summary>
    /// The last argument goes out as First, whatever its own name suggests.
    /// </summary>
    public bool T_GUILD_SEARCH(string tGuildName, int tSort, int tRank) =>
        Send(new GuildSearchRequest { Guild = tGuildName, Sort = tSort, First = tRank });

    public bool T_GUILD_PERMIT(string tGuildName) => Send(new GuildPermitRequest { Guild = tGuildName });
    /// <summary>
    /// Carries no guild name, unlike T_GUILD_PERMIT, so a caller cannot say here which application
    /// is meant.
    /// </summary>
    public bool T_GUILD_PERMIT_CANCEL() => Send(new GuildPermitCancelRequest());

    public bool T_GUILD_PERMIT_ANSWER(string tAvatarName, int tAnswer) =>
        Send(new GuildPermitDecisionRequest { Applicant = tAvatarName, Answer = tAnswer });

    public bool T_GUILD_LEAVE() => Send(new GuildLeaveRequest());
    public bool T_GUILD_BANISH(string tAvatarName) => Send(new GuildBanishRequest { Member = tAvatarName });
    public bool T_GUILD_EXPAND(int tWorkSort) => Send(new GuildExpandRequest { Work = tWorkSort });
    public bool T_GUILD_MEMBER() => Send(new GuildMemberRequest());
    public bool T_GUILD_WAR_ASK(string tGuildName) => Send(new GuildWarAskRequest { Guild = tGuildName });
    public bool T_GUILD_WAR_CANCEL(string tGuildName) => Send(new GuildWarCancelRequest { Guild = tGuildName });
    /// <summary>
    /// Goes out as an acceptance. There is no answer to pass, as T_GUILD_ALLIANCE_ANSWER has one,
    /// so a caller must not use it to refuse.
    /// </summary>
    public bool T_GUILD_WAR_ANSWER(string tGuildName) => Send(new GuildWarAcceptRequest { Guild = tGuildName });
    public bool T_GUILD_WAR_YIELD(string tGuildName) => Send(new GuildWarYieldRequest { Guild = tGuildName });

    /// <summary>
    /// One request serves several kinds of work; tWorkSort tells them apart, and amount and castle
    /// are sent with each of them.
    /// </summary>
    public bool T_GUILD_SAFE_MONEY(int tWorkSort, int tWorkValue, int tCastleNumber) =>
        Send(new GuildSafeMoneyRequest { Work = tWorkSort, Amount = tWorkValue, Castle = tCastleNumber });

    public bool T_GUILD_NOTICE(string tNotice) => Send(new GuildNoticeRequest { Notice = tNotice });

    public bool T_GUILD_MEMBER_ROLE(string tAvatarName, int tRole) =>
        Send(new GuildMemberRoleRequest { Member = tAvatarName, Role = tRole });

    /// <summary>
    /// The ten values become one list in the order of the parameters, so only its place tells which
    /// power a value belongs to: tPowerInfoValue_03 is always at index 2. A caller has to supply
    /// all ten, as there is no way to send a single one.
    /// </summary>
    public bool T_GUILD_MEMBER_POWER(
        string tAvatarName, int tPowerInfoValue_01, int tPowerInfoValue_02, int tPowerInfoValue_03,
        int tPowerInfoValue_04, int tPowerInfoValue_05, int tPowerInfoValue_06, int tPowerInfoValue_07,
        int tPowerInfoValue_08, int tPowerInfoValue_09, int tPowerInfoValue_10) =>
        Send(new GuildMemberPowerRequest
        {
            Member = tAvatarName,
            Powers =
            [
                tPowerInfoValue_01, tPowerInfoValue_02, tPowerInfoValue_03, tPowerInfoValue_04, tPowerInfoValue_05,
                tPowerInfoValue_06, tPowerInfoValue_07, tPowerInfoValue_08, tPowerInfoValue_09, tPowerInfoValue_10,
            ],
        });

    public bool T_GUILD_MEMBER_CALLNAME(string tAvatarName, string tCallName) =>
        Send(new GuildMemberCallnameRequest { Member = tAvatarName, CallName = tCallName });

    public bool T_GUILD_DELEGATION(string tAvatarName) => Send(new GuildDelegationRequest { Member = tAvatarName });
    public bool T_GUILD_ALLIANCE_ASK(string tGuildName) => Send(new GuildAllianceAskRequest { Guild = tGuildName });

    public bool T_GUILD_ALLIANCE_CANCEL(string tGuildName) =>
        Send(new GuildAllianceCancelRequest { Guild = tGuildName });

    /// <summary>
    /// Yes and no share this one request; the number in tAnswer makes the difference.
    /// </summary>
    public bool T_GUILD_ALLIANCE_ANSWER(string tGuildName, int tAnswer) =>
        Send(new GuildAllianceDecisionRequest { Guild = tGuildName, Answer = tAnswer });

    public bool T_GUILD_ALLIANCE_BREAK(string tGuildName) => Send(new GuildAllianceBreakRequest { Guild = tGuildName });
    public bool T_GUILD_SUMMON_ANSWER(int tZoneNumber) => Send(new GuildSummonAnswerRequest { Zone = tZoneNumber });
    public bool T_GUILD_INVENTORY() => Send(new GuildInventoryRequest());
    public bool T_GUILD_INVENTORY_FREE() => Send(new GuildInventoryFreeRequest());
    public bool T_GUILD_INVENTORY_EXPAND() => Send(new GuildInventoryExpandRequest());

    /// <summary>
    /// Arguments run from source to target with the count between them: (4, 10, 7) sends inventory
    /// slot 4, count 10 and guild slot 7.
    /// </summary>
    public bool T_GUILD_INVENTORY_FROM_INVENTORY(
        int tInventoryInfoIndex, int tDuplication, int tGuildInventoryInfoIndex) =>
        Send(new GuildInventoryFromInventoryRequest
        {
            InventorySlot = tInventoryInfoIndex, Count = tDuplication, GuildSlot = tGuildInventoryInfoIndex,
        });

    /// <summary>
    /// The way back, with the two slots in the opposite order: (7, 10, 4) undoes the example of (4,
    /// 10, 7) above. All three are numbers, so a mix-up compiles.
    /// </summary>
    public bool T_GUILD_INVENTORY_TO_INVENTORY(int tGuildInventoryInfoIndex, int tDuplication, int tInventoryInfoIndex) =>
        Send(new GuildInventoryToInventoryRequest
        {
            GuildSlot = tGuildInventoryInfoIndex, Count = tDuplication, InventorySlot = tInventoryInfoIndex,
        });

    public bool T_GUILD_RAID_START() => Send(new GuildRaidStartRequest());
    public bool T_GUILD_MASTER_CHANGE() => Send(new GuildMasterChangeRequest());

    public bool T_GUILD_GOLD_BOX(string tAvatarName, int tGoldBoxSize) =>
        Send(new GuildGoldBoxRequest { Member = tAvatarName, Gold = tGoldBoxSize });

    /// <summary>
    /// Takes the same text as T_GUILD_NOTICE, but as another type of request, whose own declaration
    /// decides what it waits for and locks.
    /// </summary>
    public bool T_GUILD_NOTICE_UNICODE(string tNotice) => Send(new GuildNoticeUnicodeRequest { Notice = tNotice });
}
