/*
 * Turns the results of the player's guild requests into news for the screens and texts for the
 * player. Nearly all go through two helpers: TellIfDone announces a success, which is result 0,
 * and Say shows a text if its condition holds. A few methods treat further results separately or
 * pass the result on as it is. None of them changes the guild's record.
 */
namespace Vantor.Game;

/// <summary>What became of what the player asked of his guild. Whatever has changed by it comes in messages of its own.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    /// <summary>
    /// Any other result passes silently here, so a caller that wants a refusal noticed has to see
    /// to it itself.
    /// </summary>
    static void TellIfDone(int result, int what)
    {
        if (result == 0) Announce(what);
    }

    /// <summary>
    /// The text is given by its number, and the caller decides by the condition which results
    /// deserve it.
    /// </summary>
    static void Say(bool isSo, [TextId] int text)
    {
        if (isSo) S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(text);
    }

    partial void R_GUILD_CREATE_OK(in GuildCreateAnswer message)
    {
        // Just one of these two lines takes effect: result 0 gives the news, anything else the
        // text.
        TellIfDone(message.Result, BCMsgID.SERVER_R_GUILD_CREATE_SUCCESS);
        Say(message.Result != 0, 604800);                                                // mostly the name is taken
    }

    /// <summary>
    /// Passes on result and count even after a failure, so those who listen have to check the
    /// result.
    /// </summary>
    partial void R_GUILD_SEARCH_OK(in GuildSearchAnswer message) => Announce(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT, message.Result, message.Count);

    partial void R_GUILD_PERMIT_OK(in GuildPermitAnswer message) => Announce(BCMsgID.SERVER_R_GUILD_JOINPERMIT, message.Result);

    partial void R_GUILD_PERMIT_CANCEL_OK(in GuildPermitCancelAnswer message) =>
        TellIfDone(message.Result, BCMsgID.SERVER_R_GUILD_JOINPERMIT_CANCEL);

    partial void R_GUILD_PERMIT_ANSWER_OK(in GuildPermitDecisionAnswer message) => TellIfDone(message.Result, BCMsgID.SERVER_R_GUILD_PERMIT_ANSWER);

    partial void R_GUILD_LEAVE_OK(in GuildLeaveAnswer message)
    {
        // Uses the same news as founding a guild, so the same listeners react to both.
        TellIfDone(message.Result, BCMsgID.SERVER_R_GUILD_CREATE_SUCCESS);
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(message.Result == 0 ? 10314 : 10315);
        UnlockGuildScreens();
    }

    partial void R_GUILD_BANISH_OK(in GuildBanishAnswer message)
    {
        TellIfDone(message.Result, BCMsgID.SERVER_R_GUILD_EXPEL_SUCCESS);
        // Happens after a refusal too; otherwise the screens would stay locked although the
        // request is over.
        UnlockGuildScreens();
    }

    /// <summary>
    /// False lifts the lock; leaving and banishing both end with it.
    /// </summary>
    static void UnlockGuildScreens() => Announce(BCMsgID.UI_GUILD_LOCK, false);

    partial void R_GUILD_EXPAND_OK(in GuildExpandAnswer message)
    {
        TellIfDone(message.Result, BCMsgID.SERVER_R_GUILD_EXTEND_SUCCESS);
        Say(message.Result != 0, 10316);
    }

    partial void R_GUILD_MEMBER_OK(in GuildMemberAnswer message) => TellIfDone(message.Result, BCMsgID.SERVER_R_GUILD_MEMBER_SUCCESS);

    /// <summary>
    /// Success brings no notice from here; only a refusal is told.
    /// </summary>
    partial void R_GUILD_WAR_ASK_OK(in GuildWarAskAnswer message) => Say(message.Result != 0, 10317);

    /// <summary>
    /// Only result 2 has a text; any other passes without a word.
    /// </summary>
    partial void R_GUILD_WAR_ANSWER_OK(in GuildWarAcceptAnswer message) => Say(message.Result == 2, 10318);

    /// <summary>Tells screens what came of a payment. They thank for it; after a refusal they only show the points again.</summary>
    partial void R_GUILD_SAFE_MONEY_OK(in GuildSafeMoneyAnswer message)
    {
        // The player sees the refusal first; after that the screens are told in either case, so
        // they never wait in vain.
        if (message.Result != 0) S01_GLOBAL_OBJECT.Instance.Refuse(10557);
        Announce(message.Result == 0 ? BCMsgID.SERVER_R_GUILD_CONTRIBUTION_SUCCESS : BCMsgID.SERVER_R_GUILD_CONTRIBUTION_INFO);
    }

    partial void R_GUILD_MEMBER_ROLE_OK(in GuildMemberRoleAnswer message) => TellIfDone(message.Result, BCMsgID.SERVER_R_GUILD_MEMBER_ROLE_SUCCESS);

    partial void R_GUILD_MEMBER_POWER_OK(in GuildMemberPowerAnswer message) =>
        TellIfDone(message.Result, BCMsgID.SERVER_R_GUILD_MEMBER_POWER_SUCCESS);

    partial void R_GUILD_MEMBER_CALLNAME_OK(in GuildMemberCallnameAnswer message)
    {
        TellIfDone(message.Result, BCMsgID.SERVER_R_GUILD_MEMBER_CALLNAME_SUCCESS);
        // Only result 1 is reported as a failure; higher ones pass silently.
        if (message.Result == 1) Announce(BCMsgID.SERVER_R_GUILD_MEMBER_CALLNAME_FAIL);
    }

    partial void R_GUILD_DELEGATION_OK(in GuildDelegationAnswer message) =>
        TellIfDone(message.Result, BCMsgID.SERVER_R_GUILD_MASTER_DELEGATION_SUCCESS);

    partial void R_GUILD_ALLIANCE_ASK_OK(in GuildAllianceAskAnswer message)
    {
        TellIfDone(message.Result, BCMsgID.SERVER_R_GUILD_ALLIANCE_ASK_SUCCESS);
        // Result 2 shows the same text as in R_GUILD_ALLIANCE_ANSWER_OK; result 1 has none here.
        Say(message.Result == 2, 10319);
    }

    partial void R_GUILD_ALLIANCE_CANCEL_OK(in GuildAllianceCancelAnswer message) =>
        TellIfDone(message.Result, BCMsgID.SERVER_R_GUILD_ALLIANCE_CANCEL_SUCCESS);

    partial void R_GUILD_ALLIANCE_ANSWER_OK(in GuildAllianceDecisionAnswer message)
    {
        TellIfDone(message.Result, BCMsgID.SERVER_R_GUILD_ALLIANCE_ACCEPT_SUCCESS);
        // Three results are told apart: 0 announces the alliance, 1 that it was not accepted, and
        // 2 shows only a text.
        if (message.Result == 1) Announce(BCMsgID.SERVER_R_GUILD_ALLIANCE_NOT_ACCEPT_SUCCESS);
        Say(message.Result == 2, 10319);
    }

    partial void R_GUILD_ALLIANCE_BREAK_OK(in GuildAllianceBreakAnswer message)
    {
        TellIfDone(message.Result, BCMsgID.SERVER_R_GUILD_ALLIANCE_BREAK_SUCCESS);
        // Here it is result 1 that has a text, not 2 as with the other alliance answers.
        Say(message.Result == 1, 10320);
    }

    partial void R_GUILD_GOLD_BOX_OK(in GuildGoldBoxAnswer message) => TellIfDone(message.Result, BCMsgID.SERVER_R_GUILD_SIEGE_REWARD_GOLD_SUCCESS);
}
