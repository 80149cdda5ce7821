using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// The guilds of the character's people, five on a page. Whoever searches for a guild is answered for all to hear, so only what comes
/// soon after an answer and is of this people belongs here.
/// </summary>
public sealed class UIGuildJoin : Component
{
    const int AllOfOwnTribe = 1;
    const float SecondsOfArrival = 1, SecondsToDraw = 0.5f;

    public UIGuildSearchItem?[] Arr_JoinItem = new UIGuildSearchItem?[GUILD_SEARCH_COUNT];
    public TextInput? Input_SearchName;
    public Label? Lb_PermitName, Lb_Page;
    public Sprite? Sp_PrevPage, Sp_NextPage;

    /// <summary>The text that says that a search is still to come.</summary>
    public SceneObject? Obj_SearchingLabel;

    readonly List<G_GUILD_INFO> listGuildInfo = [];

    double searchSuccessTime;
    int currPage = 1, totalPage = 1;
    string applied = "";                         // to this guild, as it is shown

    public IReadOnlyList<G_GUILD_INFO> ListGuildInfo => listGuildInfo;

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT, Server_GuildSearch);
        Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT_ITEM, Server_GuildSearchInfo);
        Listen(BCMsgID.SERVER_R_GUILD_JOINPERMIT, Sever_JoinPermit);
        Listen(BCMsgID.SERVER_R_GUILD_JOINPERMIT_CANCEL, Sever_JoinPermitCancel);
    }

    public void ActivateUI()
    {
        Input_SearchName?.Value = "";
        listGuildInfo.Clear();
        Set_PermitLabel();
        currPage = 1;
        StopRoutine(nameof(Unlock_ServerBlock));
        Set_SearchItemList();
        Server_T_Search("");
        Set_Page();
    }

    // ---- searching ----

    void Server_T_Search(string name)
    {
        StopRoutine(nameof(SearchLater));
        if (Network.T_GUILD_SEARCH(name, AllOfOwnTribe, (currPage - 1) * GUILD_SEARCH_COUNT + 1)) GuildScreen.Cover(true);
        else
        {
            Obj_SearchingLabel?.Show();
            StartRoutine(SearchLater(name));
        }
    }

    /// <summary>Searches as soon as the server is free: the fight screen asks things as well, and was first.</summary>
    IEnumerator<Wait> SearchLater(string name)
    {
        yield return Wait.Seconds(SecondsToDraw);
        Server_T_Search(name);
    }

    public void OnClick_GuildSearch() => Turn(1);

    public void Onclick_PrevPage()
    {
        if (currPage > 1) Turn(currPage - 1);
    }

    public void Onclick_NextPage()
    {
        if (currPage < totalPage) Turn(currPage + 1);
    }

    void Turn(int page)
    {
        currPage = page;
        Server_T_Search(Input_SearchName?.Value ?? "");
        Set_Page();
    }

    /// <param name="count">Of the guilds on all pages.</param>
    void Server_GuildSearch(int result, int count)
    {
        StopRoutine(nameof(Unlock_ServerBlock));
        if (result != 0)
        {
            GuildScreen.Cover(false);
            return;
        }
        totalPage = Math.Max(1, (count + GUILD_SEARCH_COUNT - 1) / GUILD_SEARCH_COUNT);
        if (count <= 1) currPage = 1;
        listGuildInfo.Clear();                                                           // the new ones follow
        Set_Page();
        searchSuccessTime = Clock.Time;
        StartRoutine(Unlock_ServerBlock());
    }

    /// <summary>Lifts the cover when the guilds are there. They come one by one behind the answer, and are drawn together.</summary>
    IEnumerator<Wait> Unlock_ServerBlock()
    {
        yield return Wait.Seconds(SecondsToDraw);
        GuildScreen.Cover(false);
        Obj_SearchingLabel?.Hide();
        Set_SearchItemList();
    }

    void Server_GuildSearchInfo(G_GUILD_INFO info)
    {
        if (info.mTribe != CurrentAvatar.GetTribe_Look() || Clock.Time - searchSuccessTime > SecondsOfArrival) return;
        var known = listGuildInfo.FindIndex(guild => guild.mGuildName == info.mGuildName);
        if (known >= 0) listGuildInfo[known] = info;
        else listGuildInfo.Add(info);
    }

    // ---- showing ----

    void Set_SearchItemList()
    {
        for (var i = 0; i < Arr_JoinItem.Length; i++)
            if (i < listGuildInfo.Count) Arr_JoinItem[i]?.SetItem(listGuildInfo[i], (currPage - 1) * GUILD_SEARCH_COUNT + i);
            else Arr_JoinItem[i]?.SetItem(default, 0);
    }

    void Set_Page()
    {
        Lb_Page?.Text = $"{currPage}/{totalPage}";
        ShowPageArrows(Sp_PrevPage, Sp_NextPage, hasPrevious: currPage > 1, hasNext: currPage == 1 || currPage != totalPage);
    }

    void Set_PermitLabel()
    {
        applied = CurrentAvatar.mGuildNameForPermit;
        if (CurrentAvatar.mGuildName != "") return;
        Lb_PermitName?.Text = applied == "" ? VynStringTable.Get(10613) : VynStringTable.Get(10614, Label.Escape(applied));
    }

    // ---- what became of an application ----

    /// <summary>Watches the record: a guild that declines says so by it alone.</summary>
    protected override void Step()
    {
        if (CurrentAvatar.mGuildNameForPermit == applied) return;
        Set_SearchItemList();
        Set_PermitLabel();
    }

    void Sever_JoinPermit(int result)
    {
        Set_SearchItemList();
        if (result == 0)
        {
            Global.SHOW_MESSAGE_2(VynStringTable.Get(10615, Label.Escape(CurrentAvatar.mGuildNameForPermit)), Color.White);
            Set_PermitLabel();
            return;
        }
        Global.SHOW_MESSAGE_1(10616);
        if (SearchAnew()) Obj_SearchingLabel?.Show();
        else GuildScreen.Cover(false);
    }

    void Sever_JoinPermitCancel()
    {
        Set_SearchItemList();
        Global.SHOW_MESSAGE_2(VynStringTable.Get(10617), Color.White);
        Set_PermitLabel();
    }

    /// <summary>Searches anew, as what the player sees is not true any more. The first page shows how it is now.</summary>
    /// <returns>Whether the server was asked.</returns>
    public bool SearchAnew()
    {
        if (!Network.T_GUILD_SEARCH("", AllOfOwnTribe, 1)) return false;
        currPage = 1;
        return true;
    }
}
