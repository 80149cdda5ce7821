using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The guilds that have asked the player's for an alliance. What they are is looked up one after the other.</summary>
public sealed class UIGuildAllianceAcceptPopup : UISubPopupBase
{
    const int Nobody = 0, Somebody = 1;

    /// <summary>The view without a request, and that with some.</summary>
    public SceneObject?[] StatusObjs = [];

    public UIGuildAllianceAcceptItem?[] acceptItems = [];

    /// <summary>What is known of each guild that has asked, by its place in the own record.</summary>
    readonly G_GUILD_INFO[] GuildInfos = new G_GUILD_INFO[2];

    List<string> SearchList = [];
    string searched = "";

    /// <summary>The guilds of the player's people, the best one first.</summary>
    RANK_GUILD_INFO_FACTOR[] RankList = [];

    static string[] Askers => S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO.mRecvAllianceName;

    protected override void Enabled()
    {
        base.Enabled();
        Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT, ServerSearchEnd);
        Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT_ITEM, ServerSearchOk);
        Listen(BCMsgID.SERVER_R_GUILD_ALLIANCE_ACCEPT_SUCCESS, ServerAllianceAcceptSuccess);
        Listen(BCMsgID.SERVER_R_GUILD_ALLIANCE_NOT_ACCEPT_SUCCESS, ServerAllianceNotAcceptSuccess);
    }

    public void Init(RANK_GUILD_INFO_FACTOR[] rankList)
    {
        RankList = rankList;
        UpdateInfo();
    }

    void UpdateInfo()
    {
        SearchList = [.. Askers.Where(static name => name != "")];
        UpdateUI();
        ProcessAllianceList();
    }

    void ProcessAllianceList()
    {
        searched = SearchList.FirstOrDefault("");
        if (searched == "") return;
        SearchList.RemoveAt(0);
        SearchAllianceList(searched);
    }

    void SearchAllianceList(string guildName)
    {
        const int ownTribe = 1;
        if (S02_NETWORK_OBJECT.Instance.T_GUILD_SEARCH(guildName, ownTribe, 1)) return;
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10564);
        Close();
    }

    /// <summary>Called when a guild was searched for. Of one that is no more, nothing follows.</summary>
    void ServerSearchEnd(int result, int count)
    {
        if (searched != "" && (result != 0 || count == 0)) ProcessAllianceList();
    }

    void ServerSearchOk(G_GUILD_INFO info)
    {
        for (var i = 0; i < GuildInfos.Length; i++)
            if (Askers[i] == info.mGuildName) GuildInfos[i] = info;
        UpdateUI();
        if (info.mGuildName == searched) ProcessAllianceList();
    }

    /// <summary>Brings the requests up to date. Whoever has changed his mind is gone.</summary>
    public void UpdateUI()
    {
        var shown = CountNames(Askers) == 0 ? Nobody : Somebody;
        for (var i = 0; i < StatusObjs.Length; i++) StatusObjs[i]?.IsActive = i == shown;
        var row = 0;
        for (var i = 0; i < GuildInfos.Length; i++)
            if (Askers[i] != "") acceptItems.ElementAtOrDefault(row++)?.SetAllianceAcceptInfo(GetRank(Askers[i]), InfoOf(i));
        for (; row < acceptItems.Length; row++) acceptItems[row].SetActive(false);
    }

    /// <summary>What is known of a guild that has asked. One of which nothing is known yet can be answered too.</summary>
    G_GUILD_INFO InfoOf(int asker) => GuildInfos[asker].mGuildName == Askers[asker] ? GuildInfos[asker] : new() { mGuildName = Askers[asker] };

    /// <returns>From 1 on; 0 when it is not in the list.</returns>
    int GetRank(string name) => Array.FindLastIndex(RankList, guild => guild.mGuildName == name) + 1;

    void ServerAllianceAcceptSuccess()
    {
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10565);
        Close();
    }

    void ServerAllianceNotAcceptSuccess()
    {
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10566);
        UpdateInfo();
    }

    public void OnClickCloseButton() => Close();
}
