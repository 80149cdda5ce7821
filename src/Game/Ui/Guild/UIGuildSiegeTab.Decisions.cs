/*
 * Checks what the player asks for the shown castle against a chain of conditions; the first that
 * fails ends it, with a message or silently. Giving up a bid and repairing send their request only
 * from the callback of a confirm popup. Everything here reads CastleNum and the values that
 * UpdateSiegeUIDatas took for it, so that must have run first.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What the master decides: to bid, to give that up, and to repair the castle.</summary>
public sealed partial class UIGuildSiegeTab
{
    static void Close() => UIController.Instance?.ClearPopup();

    /// <summary>
    /// The first branch that matches ends the check, so their order decides which message appears.
    /// A castle without a defender needs a guild whose tribe is CastleNum + 1: castle 0 takes tribe
    /// 1, castle 2 takes tribe 3.
    /// </summary>
    public void OnClickOpenBiddingPopupButton()
    {
        if (!Check_IsGuildMaster()) Global.SHOW_MESSAGE_1(10226);
        else if (S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_401)) Global.SHOW_MESSAGE_1(10827);
        else if (!AvailableBidding(CastleNum)) return;
        else if (DefenseGuildName != "" && DefenseGuildInfo.mGuildName == DefenseGuildName && DefenseGuildInfo.mTribe == Guild.mTribe)
            Global.SHOW_MESSAGE_1(10652);
        else if (DefenseGuildName == "" && Guild.mTribe != CastleNum + 1)
            Global.SHOW_MESSAGE_1(10653);      // a free one is for its own people
        else if (DefenseGuildName == Guild.mGuildName) Global.SHOW_MESSAGE_1(10654);                                    // it is its own
        else UIController.Create<UIGuildSiegeBiddingPopup>("UIGuildSiegeBiddingPopup")?.Init(CastleNum);
    }

    public void OnClickCancelBiddingButton()
    {
        if (!Check_IsGuildMaster()) Global.SHOW_MESSAGE_1(10226);
        else if (!IsBiddingTime()) Global.SHOW_MESSAGE_1(10167);
        else if (BiddingTicketAmount < 1) return;
        else if (IsGivenUp()) Global.SHOW_MESSAGE_1(10655);
        else
        {
            // Taken now, because the callback runs later and another castle may be selected by
            // then. The request counts castles from 1.
            var castle = CastleNum + 1;
            UIController.Instance?.GuildPopup(GUILD_POPUP_TYPE.SIEGE_BIDDING_GIVE_UP, FindMapName(CastleZone), () => BiddingCancelYes(castle), Close);
        }
    }

    static void BiddingCancelYes(int castle)
    {
        const int giveUp = 8;
        Close();
        Network.T_GUILD_SAFE_MONEY(giveUp, 0, castle);
    }

    // ---- repairs ----

    public void OnClickCastleFix()
    {
        if (ReasonNotToFix() is { } reason) Global.SHOW_MESSAGE_1(reason);
        else
            UIController.Instance?.SetActive_ConfirmPopup(VynStringTable.Get(10659), VynStringTable.Get(10660, CASTLE_FIX_COST), "",
                onPress_Fix, Close);
    }

    void onPress_Fix()
    {
        // Checked again, since things may have changed while the question was open. After a
        // refusal, or when the request returns false, the popup stays.
        if (ReasonNotToFix(isPaying: true) is { } reason) Global.SHOW_MESSAGE_1(reason);
        else if (Network.T_CASTLE_FIX()) Close();
    }

    /// <summary>
    /// Gives the text of the first obstacle, or null when the repair may go ahead. Gold and a
    /// running attack count only with isPaying, so the question can open without enough gold.
    /// </summary>
    string? ReasonNotToFix(bool isPaying = false)
    {
        if (!Check_SiegeDefenseMaster(CastleZone)) return VynStringTable.Get(10656);
        if (Global.mZONE_NUMBER != CastleZone) return VynStringTable.Get(10657);
        if (isPaying && CurrentAvatar.mGoldMoney < CASTLE_FIX_COST) return VynStringTable.Get(10633);
        if (isPaying && Check_SiegeAttackEnter()) return VynStringTable.Get(10661);
        return Check_SiegeCanFix() ? null : VynStringTable.Get(10658);
    }
}
