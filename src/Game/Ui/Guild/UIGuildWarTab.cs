using static Vantor.Game.UIGuildWarTab.WARSUBTAB;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The guild's wars, and all guilds that it could have one with. It keeps what the server tells of them.</summary>
public sealed class UIGuildWarTab : GuildTab
{
    public enum WARSUBTAB { NONE = -1, SUB_WARSTATE, SUB_DECLARE }

    public UIGuildSubWarState? WarStateTab;
    public UIGuildSubDeclare? WarDeclareTab;
    public Sprite?[] ArrSp_SubTab = [];

    readonly List<G_GUILD_INFO> listGuildInfo = [];
    bool isPageAwaited, isPageArriving;

    public WARSUBTAB currSubTab { get; private set; } = NONE;

    /// <summary>The guilds on the page that was searched last.</summary>
    public IReadOnlyList<G_GUILD_INFO> ListGuildInfo => listGuildInfo;

    static ref G_GUILD_INFO Guild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    public override void Init() => WarDeclareTab?.Init(this);

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT, Server_R_SearchSuccess);
        Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT_ITEM, Search_GuildSearchInfo);
        Listen(BCMsgID.SERVER_R_GUILD_WAR_DECLARE_SUCCESS, Server_R_DeclareSuccess);
        Listen(BCMsgID.SERVER_R_GUILD_WAR_BE_DECLARED, Server_R_DeclareSuccess);
        Listen(BCMsgID.SERVER_R_GUILD_WAR_ACCEPT, Server_R_WarAccept);
        Listen(BCMsgID.SERVER_R_GUILD_SURRENDER, Server_R_Surrender);
        Listen(BCMsgID.SERVER_R_OTHER_GUILD_SURRENDER, Server_R_Surrender);
    }

    /// <summary>Whether the player may open the tab. A small guild sees it only when it has to do with a war.</summary>
    public override bool MayOpen()
    {
        if (CountNames(Guild.mWarName) + CountNames(Guild.mRecvWarName) + CountNames(Guild.mSendWarName) > 0) return true;
        if (CountNames(Guild.mMemberName) >= GUILD_WAR_MEMBER_LIMIT) return true;
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10684, GUILD_WAR_MEMBER_LIMIT);
        return false;
    }

    public override void ActivateUI()
    {
        Object.Show();
        currSubTab = NONE;
        Onclick_SubWarState();
    }

    public void Onclick_SubWarState()
    {
        if (currSubTab == SUB_WARSTATE) return;
        StopRoutine(nameof(CoOnclick_SubWarDeclare));
        currSubTab = SUB_WARSTATE;
        WarDeclareTab.SetActive(false);
        WarStateTab?.OpenSubTab();
        OnOffSubTab(SUB_WARSTATE);
    }

    public void Onclick_SubWarDeclare()
    {
        if (currSubTab == SUB_DECLARE) return;
        if (!MayForGuild(GuildPower.DeclareWar))
        {
            S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10226);
            return;
        }
        GuildScreen.Cover(true);
        StopRoutine(nameof(CoOnclick_SubWarDeclare));
        StartRoutine(CoOnclick_SubWarDeclare());
    }

    /// <summary>Opens the page when its guilds are there.</summary>
    IEnumerator<Wait> CoOnclick_SubWarDeclare()
    {
        const float secondsOfArrival = 0.7f;
        yield return Wait.Until(static () => !S02_NETWORK_OBJECT.Instance.mWaitForPacketResult);
        WarDeclareTab?.SearchFirstPage();
        yield return Wait.Seconds(secondsOfArrival);
        currSubTab = SUB_DECLARE;
        WarStateTab.SetActive(false);
        WarDeclareTab?.OpenSubTab();
        OnOffSubTab(SUB_DECLARE);
        GuildScreen.Cover(false);
    }

    void OnOffSubTab(WARSUBTAB shown)
    {
        for (var i = 0; i < ArrSp_SubTab.Length; i++) ArrSp_SubTab[i]?.SpriteName = i == (int)shown ? "UI_IMG_TAP_BG_ON" : "UI_IMG_TAP_BG_OFF";
    }

    // ---- what the server tells ----

    /// <summary>Empties the list, as a page was asked for whose guilds replace those of the last one.</summary>
    public void Clear_ListGuildinfo()
    {
        listGuildInfo.Clear();
        isPageAwaited = true;
    }

    /// <summary>Called when guilds were searched for. One question is open at a time, so the next answer belongs to the last one.</summary>
    void Server_R_SearchSuccess(int result, int count)
    {
        (isPageArriving, isPageAwaited) = (isPageAwaited, false);
        WarDeclareTab?.Server_R_Search_Success(result, isPageArriving ? count : null);
    }

    /// <summary>Takes a guild that was found. Single guilds are looked up as well; of those, only what stands on the page is renewed.</summary>
    void Search_GuildSearchInfo(G_GUILD_INFO info)
    {
        var known = listGuildInfo.FindIndex(guild => guild.mGuildName == info.mGuildName);
        if (known >= 0) listGuildInfo[known] = info;
        else if (isPageArriving) listGuildInfo.Add(info);
    }

    void Server_R_DeclareSuccess() => WarDeclareTab?.Set_SearchItem();

    void Server_R_WarAccept()
    {
        WarDeclareTab?.Set_SearchItem();
        if (currSubTab == SUB_WARSTATE) WarStateTab?.OpenSubTab();                       // the enemy is a new one
    }

    void Server_R_Surrender()
    {
        WarStateTab?.Set_WarState();
        WarDeclareTab?.Set_SearchItem();
    }
}
