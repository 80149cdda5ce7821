using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>All guilds, five on a page, with what the player's can do about each.</summary>
public sealed class UIGuildSubDeclare : Component
{
    const int AllTribes = 2;

    public TextInput? Input_SearchName;
    public Label? Lb_Page;
    public Sprite? Sp_PrevPage, Sp_NextPage;

    /// <summary>The text that says that no guild was found.</summary>
    public SceneObject? Obj_EmptyList;

    public UIGuildWarSearchItem?[] Arr_SearchItem = [];

    public UIGuildWarTab? ownerTab;

    int currPage = 1;

    public int TotalPage { get; private set; } = 1;

    public void Init(UIGuildWarTab owner) => ownerTab = owner;

    public void OpenSubTab()
    {
        Object.Show();
        currPage = 1;
        Input_SearchName?.Value = "";
        Set_Page();
        Set_SearchItem();
        Obj_EmptyList?.Hide();
    }

    void Set_Page()
    {
        Lb_Page?.Text = $"{currPage}/{TotalPage}";
        ShowPageArrows(Sp_PrevPage, Sp_NextPage, hasPrevious: currPage > 1, hasNext: currPage == 1 || currPage != TotalPage);
    }

    public void Set_SearchItem()
    {
        if (ownerTab is not { ListGuildInfo: var guilds }) return;
        for (var i = 0; i < Arr_SearchItem.Length; i++) Arr_SearchItem[i]?.Set_SearchItem(i < guilds.Count ? guilds[i] : default, i);
    }

    // ---- searching ----

    public void SearchFirstPage() => Server_T_Search("", 1);

    public void Onclick_Search() => Turn(Input_SearchName?.Value ?? "", 1);

    public void Onclick_PrevPage()
    {
        if (currPage != 1) Leaf(currPage - 1);
    }

    public void Onclick_NextPage()
    {
        if (currPage != TotalPage) Leaf(currPage + 1);
    }

    /// <summary>Turns to a page. Pages are those of all guilds, so no name stays in the field.</summary>
    void Leaf(int page)
    {
        if (Turn("", page)) Input_SearchName?.Value = "";
    }

    bool Turn(string searchValue, int page)
    {
        if (!Server_T_Search(searchValue, page)) return false;
        Set_Page();
        return true;
    }

    /// <returns>Whether the server was asked. Otherwise everything stays as it is.</returns>
    bool Server_T_Search(string searchValue, int page)
    {
        if (!S02_NETWORK_OBJECT.Instance.T_GUILD_SEARCH(searchValue, AllTribes, (page - 1) * GUILD_SEARCH_COUNT + 1)) return false;
        currPage = page;
        GuildScreen.Cover(true);
        ownerTab?.Clear_ListGuildinfo();
        return true;
    }

    /// <param name="count">Of all guilds that were found; null when a single one was looked up, which changes no page.</param>
    public void Server_R_Search_Success(int result, int? count)
    {
        if (result == 0 && count is { } guilds)
        {
            TotalPage = Math.Max(1, (guilds + GUILD_SEARCH_COUNT - 1) / GUILD_SEARCH_COUNT);
            if (guilds <= 1) currPage = 1;
        }
        if (!Object.IsActiveInTree) return;
        if (result != 0)
        {
            GuildScreen.Cover(false);
            return;
        }
        Set_Page();
        StopRoutine(nameof(CoServer_SearchSuccess));
        StartRoutine(CoServer_SearchSuccess());
    }

    /// <summary>Shows the guilds when they are there. They come one by one behind the answer, and are drawn together.</summary>
    IEnumerator<Wait> CoServer_SearchSuccess()
    {
        const float secondsOfArrival = 0.6f;
        yield return Wait.Seconds(secondsOfArrival);
        Set_SearchItem();
        Obj_EmptyList?.IsActive = ownerTab is { ListGuildInfo.Count: 0 };
        GuildScreen.Cover(false);
    }
}
