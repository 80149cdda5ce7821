/*
 * Shows one of three castles at a time, with its two guilds and the bid of the player's guild.
 * Select sets CastleNum; UpdateSiegeUIDatas then reads the names and counts for it, drops the old
 * guild records, starts the lookup and draws. Each search result that matches a name fills one
 * record, asks for the next one if it is missing, and redraws. Whatever changes CastleNum must
 * call UpdateSiegeUIDatas afterwards, or the fields still describe the castle before.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The castles: who holds each, who will attack it, and what the player's guild bids for that.</summary>
public sealed partial class UIGuildSiegeTab : GuildTab
{
    /// <summary>The objects that light up the button of the castle that is shown.</summary>
    public SceneObject?[] CastleInfoTapObjs = [];

    public Sprite? CastleIcon;
    public Label? SiegeBiddingTicketLabel, SiegeBiddingTicketEmptyLabel, SiegeBiddinglabel, SiegeBiddingGuildCountLabel, SiegeBiddingGuildEmptyLabel;
    public SceneObject? SiegeBiddingObj, BiddingButtonObj, BiddingCancelButtonObj, castleFixBtn, castleDimmed;
    public UIGuildSiegeInfoItem? DefenseGuildInfoItem, AttackGuildInfoItem;

    /// <summary>The castle that is shown, from 0.</summary>
    int CastleNum;

    /// <summary>
    /// Taken for CastleNum by UpdateSiegeUIDatas. An empty guild name means that there is no such
    /// guild, and nobody is looked up for it.
    /// </summary>
    int BiddingTicketAmount, BiddingGuildCount;
    string DefenseGuildName = "", AttackGuildName = "";

    /// <summary>The two guilds as the server described them; nameless until then.</summary>
    G_GUILD_INFO DefenseGuildInfo, AttackGuildInfo;

    static ref readonly G_GUILD_INFO Guild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    /// <summary>
    /// Castles 0, 1 and 2 are zones 65, 66 and 67.
    /// </summary>
    int CastleZone => 65 + CastleNum;

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT_ITEM, UpdateSearchResultItem);
        Listen(BCMsgID.SERVER_SIEGE_BIDDING_UPDATE, UpdateSiegeUIDatas);
    }

    public override void ActivateUI()
    {
        Object.Show();
        Select(0);
    }

    public void OnClickSelectCastle1() => Select(0);
    public void OnClickSelectCastle2() => Select(1);
    public void OnClickSelectCastle3() => Select(2);

    void Select(int castle)
    {
        CastleNum = castle;
        UpdateSiegeUIDatas();
    }

    public void UpdateSiegeUIDatas()
    {
        // The repair button is there for the defending master while Check_SiegeAttackEnter is
        // false. Whether a repair is possible right now only changes the dimming, which is left
        // alone while the button is hidden.
        var mayFix = Check_SiegeDefenseMaster(CastleZone) && !Check_SiegeAttackEnter();
        castleFixBtn?.IsActive = mayFix;
        if (mayFix) castleDimmed?.IsActive = !Check_SiegeCanFix();
        (BiddingTicketAmount, BiddingGuildCount) = (GetAlreadyBiddingTicket(CastleNum), GetBiddingGuildCount());
        (DefenseGuildName, AttackGuildName) = (GetDefenseGuildName(), GetAttackGuildName());
        (DefenseGuildInfo, AttackGuildInfo) = (default, default);
        // Must come after the names are read and the records cleared: a cleared record matches no
        // name, so a guild is asked for anew even if it was known before.
        UpdateSiegeGuildDatas();
        UpdateUI();
    }

    public int GetBiddingGuildCount() => CountNames(GetBiddingGuildArr(CastleNum));

    public string GetDefenseGuildName() => MasterOfCastle(CastleZone);

    public string GetAttackGuildName() => AttackerOfCastle(CastleZone);

    // ---- the two guilds, one question after the other ----

    void UpdateSiegeGuildDatas()
    {
        // Ends a question that still waits for its turn, so that a guild of the castle shown
        // before is not asked for. The attacker's turn comes when there is no defender or the
        // defender's record has arrived.
        StopRoutine(nameof(Ask));
        if (DefenseGuildName != "" && DefenseGuildInfo.mGuildName != DefenseGuildName) StartRoutine(Ask(DefenseGuildName));
        else if (AttackGuildName != "" && AttackGuildInfo.mGuildName != AttackGuildName) StartRoutine(Ask(AttackGuildName));
    }

    /// <summary>Looks a guild up. Whoever else asks the server something comes first.</summary>
    static IEnumerator<Wait> Ask(string guild)
    {
        const int anyPeople = 2, first = 1;
        yield return Wait.Until(static () => !Network.mWaitForPacketResult);
        Network.T_GUILD_SEARCH(guild, anyPeople, first);
    }

    /// <summary>Takes a guild that was found, by whoever looked for it.</summary>
    void UpdateSearchResultItem(G_GUILD_INFO info)
    {
        if (info.mGuildName == DefenseGuildName) DefenseGuildInfo = info;
        else if (info.mGuildName == AttackGuildName) AttackGuildInfo = info;
        else return;
        // With both guilds named, the defender's record leads to the question about the attacker.
        // After the attacker's record both names match, and the chain ends.
        UpdateSiegeGuildDatas();
        UpdateUI();
    }

    void UpdateUI()
    {
        CastleIcon?.SpriteName = $"UI_IMG_CASTLE_{CastleNum + 1}";
        for (var i = 0; i < CastleInfoTapObjs.Length; i++) CastleInfoTapObjs[i]?.IsActive = i == CastleNum;
        BiddingButtonObj?.IsActive = Check_IsGuildMaster();
        BiddingCancelButtonObj?.IsActive = Check_IsGuildMaster();

        SiegeBiddingTicketEmptyLabel.SetActive(BiddingTicketAmount < 1);
        SiegeBiddingTicketLabel.SetActive(BiddingTicketAmount > 0);
        SiegeBiddingObj?.IsActive = BiddingTicketAmount > 0;
        // A bid that was given up still shows its ticket row, but with text 10647 in place of the
        // number.
        SiegeBiddinglabel?.Text = VynStringTable.Get(IsGivenUp() ? 10646 : 10645);
        SiegeBiddingTicketLabel?.Text = IsGivenUp() ? VynStringTable.Get(10647) : Format.Text("{0}", BiddingTicketAmount);
        SiegeBiddingGuildEmptyLabel.SetActive(BiddingGuildCount < 1);
        SiegeBiddingGuildCountLabel.SetActive(BiddingGuildCount > 0);
        SiegeBiddingGuildCountLabel?.Text = Format.Text("{0}", BiddingGuildCount);
        // A name whose record has not come yet counts as awaited, so the item shows neither a
        // guild nor its empty label until the answer is there.
        DefenseGuildInfoItem?.SetGuildInfo(DefenseGuildInfo, isAwaited: DefenseGuildName != "");
        AttackGuildInfoItem?.SetGuildInfo(AttackGuildInfo, isAwaited: AttackGuildName != "");
    }

    bool IsGivenUp()
    {
        // Both arrays share their positions: the place of the guild among the bidders is also the
        // place of its mark, where 1 means given up. A guild that did not bid gives -1, which the
        // check keeps from being used as an index.
        var place = Array.IndexOf(GetBiddingGuildArr(CastleNum), Guild.mGuildName);
        return Guild.mGuildName != "" && place >= 0 && GetBiddingGiveUpArr(CastleNum)[place] == 1;
    }
}
