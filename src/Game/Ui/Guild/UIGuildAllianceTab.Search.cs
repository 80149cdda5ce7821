using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The guilds of the player's people by their rank, five on a page: each can be asked for an alliance.</summary>
public sealed partial class UIGuildAllianceTab
{
    public TextInput? SearchInputLabel;
    public Label? SearchCountLabel;
    public UIAllianceSearchItem?[] SearchItems = [];

    /// <summary>The sign that guilds wait for an answer.</summary>
    public SceneObject? AcceptDot;

    readonly HashSet<string> found = [];

    RANK_GUILD_INFO_FACTOR[] RankDatas = [];
    List<RANK_GUILD_INFO_FACTOR> SearchRankList = [];
    UIGuildAllianceAcceptPopup? requests;
    int currPage;
    bool isSearching;

    int Pages => (SearchRankList.Count + GUILD_SEARCH_COUNT - 1) / GUILD_SEARCH_COUNT;

    void RequestAllianceSearch() => AskSoon(Network.T_DEMAND_RANK_INFO);

    /// <summary>Shows the ranking. The next one comes in the same lists, so these are copies.</summary>
    void UpdateAllianceSearch(G_RANK_INFO rankInfo)
    {
        if (AllianceGuildName != "") return;                                             // found in the meantime
        ShowPanel(ListPanel);
        RankDatas = [.. GetRankSubInfo(rankInfo, CurrentAvatar.GetTribe_Look())];
        UpdateRankListUI();
    }

    static RANK_GUILD_INFO_FACTOR[] GetRankSubInfo(in G_RANK_INFO rankInfo, int type) => type switch
    {
        0 => rankInfo.mRANK_TRIBE_0_GUILD_INFO,
        1 => rankInfo.mRANK_TRIBE_1_GUILD_INFO,
        2 => rankInfo.mRANK_TRIBE_2_GUILD_INFO,
        3 => rankInfo.mRANK_TRIBE_3_GUILD_INFO,
        4 => rankInfo.mRANK_TRIBE_4_GUILD_INFO,
        _ => [],
    };

    void UpdateRankListUI()
    {
        SearchRankList = [.. RankDatas.Where(static guild => CanBeAsked(guild.mGuildName))];
        UpdateSearchPage();
    }

    /// <summary>Whether a guild can be asked for an alliance. Whoever has asked stands in a list of his own.</summary>
    static bool CanBeAsked(string guild) => guild != "" && guild != CurrentAvatar.mGuildName && !Guild.mRecvAllianceName.Contains(guild);

    public void OnClickSearchGuild()
    {
        currPage = 0;
        var name = SearchInputLabel?.Value ?? "";
        if (name == "") UpdateRankListUI();
        else isSearching = Network.T_GUILD_SEARCH(name, OwnTribe, 1);
    }

    /// <summary>Called when a guild was searched for. The guilds follow one by one.</summary>
    void Server_GuildSearch(int result, int count)
    {
        if (!isSearching) return;
        isSearching = false;
        found.Clear();
        if (result == 0 && count > 0) return;
        Global.SHOW_MESSAGE_1(607300);                                                   // nobody is called that
        UpdateSearchPage();
    }

    void UpdateAllianceSearch(in G_GUILD_INFO info)
    {
        if (Guild.mRecvAllianceName.Contains(info.mGuildName)) return;
        found.Add(info.mGuildName);
        SearchRankList = [.. RankDatas.Where(guild => CanBeAsked(guild.mGuildName) && found.Contains(guild.mGuildName))];
        UpdateSearchPage();
    }

    void UpdateSearchPage()
    {
        currPage = Math.Clamp(currPage, 0, Math.Max(0, Pages - 1));
        for (var i = 0; i < SearchItems.Length; i++)
        {
            var place = currPage * GUILD_SEARCH_COUNT + i;
            SearchItems[i].SetActive(place < SearchRankList.Count);
            if (place < SearchRankList.Count) SearchItems[i]?.Init(place + 1, SearchRankList[place]);
        }
        SearchCountLabel?.Text = $"{currPage + 1}/{Pages}";
        AcceptDot?.IsActive = CountNames(Guild.mRecvAllianceName) > 0;
    }

    public void OnClickMovePrevPage() => Turn(currPage - 1);

    public void OnClickMoveNextPage() => Turn(currPage + 1);

    void Turn(int page)
    {
        if (page < 0 || page >= Pages) return;
        currPage = page;
        UpdateSearchPage();
    }

    public void OnClickOpenAllianceAcceptPopup()
    {
        requests = UIController.Create<UIGuildAllianceAcceptPopup>("UIGuildAllianceAcceptPopup");
        requests?.Init(RankDatas);
    }

    void AllianceRequestSuccess()
    {
        Global.SHOW_MESSAGE_1(10572);
        RequestAllianceSearch();
    }

    void AllianceCancelSuccess()
    {
        Global.SHOW_MESSAGE_1(10573);
        RequestAllianceSearch();
    }
}
