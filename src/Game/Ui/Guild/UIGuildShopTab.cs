/*
 * Runs the page of the guild's shop: its step, the time left, the points, the goods and the
 * purchase. ActivateUI draws what is known and then asks the server for the guild's record; the
 * answers arrive as messages and draw the page again. A click on a thing comes as a message too
 * and opens BuyPopup. SetGuildShopInfo copies the step into GuildShopStep for the label, while the
 * rows read the step from the record themselves.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The guild's shop. Each step that it rises opens other goods; without care it falls again.</summary>
public sealed class UIGuildShopTab : GuildTab
{
    public UIGuildShopBuyPopup? BuyPopup;
    public UIGuildShopScrollView? GuildShopScrollView;
    public Label? GuildShopLevelLabel, GuildActivityLabel, ActivityLabel;

    /// <summary>The step of the shop when the player came here.</summary>
    int GuildShopStep;

    static ref G_GUILD_INFO Guild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_GUILD_SHOP_INFO, SetGuildShopInfo);
        Listen(BCMsgID.UI_GUILD_SHOP_CLICK_ITEM, OnClickBuyItem);
        Listen(BCMsgID.SERVER_R_SHOP_ITEM_BUY_SUCCESS, ServerBuySuccess);
        Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT_ITEM, Search_GuildSearchInfo);
        Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT, ServerUpdate);
    }

    public override void ActivateUI()
    {
        Object.Show();
        BuyPopup?.OnClick_Close();
        SetGuildShopInfo();
        GuildShopScrollView?.InitScrollView();
        GuildRemainTimeEnd();
    }

    public void SetGuildShopInfo()
    {
        GuildShopStep = Guild.mShopStep;
        UpdateUI();
    }

    public void UpdateUI()
    {
        GuildShopScrollView?.SetGuildShopItemInfo();
        ActivityLabel?.Text = Format.Text("{0:n0}", CurrentAvatar.mContributionPoint);
        GuildActivityLabel?.Text = Format.Text("{0:n0}", Guild.mScore[1]);

        var (left, most) = (SetRemainTime(Guild.mShopTime), GetMaxGuildStep());
        string[] time = [TwoDigits(left.Days), TwoDigits(left.Hours), TwoDigits(left.Minutes)];
        // GuildShopStep is also an index into GuildShopStepPoints, so it must lie below both the
        // highest step and the array's length. With a highest step of 5 and 4 entries, step 3
        // still has a next one and step 4 has not. The time left is added to that text from step 1
        // on.
        var hasNext = GuildShopStep >= 0 && GuildShopStep < Math.Min(most, GuildShopStepPoints.Length);
        if (!hasNext) GuildShopLevelLabel?.Text = VynStringTable.Get(10637, GuildShopStep, time[0], time[1], time[2]);
        else
            GuildShopLevelLabel?.Text =
                VynStringTable.Get(10638, GuildShopStep, GuildShopStep + 1, Format.Text("{0:n0}", GuildShopStepPoints[GuildShopStep]))
            + (GuildShopStep >= 1 ? VynStringTable.Get(10639, time[0], time[1], time[2]) : "");

        // Time that has run out has negative parts, which become 00; 3 hours become 03.
        static string TwoDigits(int number) => Format.Text("{0:00}", Math.Max(0, number));
    }

    void OnClickBuyItem(int index, int itemIndex, int amount, bool isImpossibleBuy, Atlas atlas)
    {
        // UIGuildShopItem sends false here, and a covered thing sends no message at all.
        if (!isImpossibleBuy) BuyPopup?.OpenBuyPopup(index, itemIndex, atlas);
    }

    void ServerBuySuccess(int result, int itemIdx)
    {
        // Only 0 means success. Any other result leaves the popup open and the page as it was.
        Global.SHOW_MESSAGE_1(result == 0 ? 10339 : 10340);
        if (result != 0) return;
        BuyPopup?.OnClick_Close();
        UpdateUI();
        GuildRemainTimeEnd();
    }

    /// <summary>
    /// Asks for the guild's record when the time of a step is over. Another question may be open; then the tab shows what is known.
    /// </summary>
    public void GuildRemainTimeEnd() => S02_NETWORK_OBJECT.Instance.T_GUILD_SEARCH(Guild.mGuildName, 1, 0);

    /// <summary>
    /// Serves as a signal only: UpdateUI reads the player's guild from the global record, not from
    /// info.
    /// </summary>
    void Search_GuildSearchInfo(G_GUILD_INFO info) => UpdateUI();

    void ServerUpdate(int result, int count)
    {
        if (result == 0) UpdateUI();
        else Global.SHOW_MESSAGE_1(10640);
    }
}
