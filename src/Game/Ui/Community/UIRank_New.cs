/*
 * Keeps the ranking data and the two choices, which ranking and which people, for the panels
 * UIRank_Player and UIRank_Guild. Initialize must come first, as it prepares the data and makes
 * this screen the owner of both panels. ActivateUI takes in new data and goes through Show, which
 * sets the people back to TOTAL and activates one panel. A tab changes SelectDetailMenu and has
 * the visible panel refilled by Reset_DetailMenu, as the message UI_RESET_RANKING does too.
 * Answers to a guild search open that guild's window over the ranking or just lift the cover.
 */
using static Vantor.Game.UIRank_New.E_RANK_TYPE;
using static Vantor.Game.UIRank_New.E_TRIBE_TYPE;

namespace Vantor.Game;

/// <summary>Who is the strongest, and which guild: among all, or among one people.</summary>
public sealed class UIRank_New : GuildScreen
{
    /// <summary>
    /// The values are indexes into ArrObj_Menu, so the order here must match the objects there.
    /// </summary>
    public enum E_RANK_TYPE { PLAYER, GUILD }

    /// <summary>
    /// The values are indexes into Sp_DetailMenuBG and Lb_DetailMenu, and also the digits in the
    /// names of the tabs. Moving a member would light and choose the wrong tab.
    /// </summary>
    public enum E_TRIBE_TYPE { TOTAL, JEONGPA, SAPA, MAGYO, NANGIN }

    static readonly Color unlit = Color.FromBytes(184, 165, 130);

    public UIRank_Player? Rank_Player;
    public UIRank_Guild? Rank_Guild;

    /// <summary>The objects that light up the two rankings.</summary>
    public SceneObject?[] ArrObj_Menu = [];

    public Sprite?[] Sp_DetailMenuBG = [];
    public Label?[] Lb_DetailMenu = [];
    public SceneObject? Obj_VagabondTab, Obj_Lock, RankRewardWeekGuideObj;

    /// <summary>The window of another guild, which covers the ranking. Its close button ends it.</summary>
    public UIOtherGuild? OtherDetailGuildInfo;

    G_RANK_INFO rank_info;

    public E_RANK_TYPE SelectRankMenu { get; private set; }

    public E_TRIBE_TYPE SelectDetailMenu { get; private set; }

    /// <summary>
    /// Lets the panels read the current data in place, without being able to replace it.
    /// </summary>
    public ref readonly G_RANK_INFO Rank_info => ref rank_info;

    protected override SceneObject? Blocker => Obj_Lock;

    public override void Initialize(int depth)
    {
        setData(UtilitySetting.E_SCENE_TYPE.PLAY, Object);
        base.Initialize(depth);
        rank_info.Initialize();
        Rank_Player?.Init(this);
        Rank_Guild?.Init(this);
        Obj_VagabondTab?.IsActive = S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_404);
    }

    protected override void Enabled()
    {
        base.Enabled();
        Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT, Server_GuildSearch);
        Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT_ITEM, SetActive_OtherGuildInfo);
        Listen(BCMsgID.UI_RESET_RANKING, Reset_DetailMenu);
    }

    /// <summary>Shows a ranking, in lists of its own: the next one comes in the same.</summary>
    public void ActivateUI(in G_RANK_INFO info)
    {
        // Must come before Show, because the panel that Show activates reads rank_info at once.
        rank_info.Assign(info);
        Obj_Lock?.Hide();
        OtherDetailGuildInfo.SetActive(false);
        RankRewardWeekGuideObj?.Hide();
        Object.Show();
        Show(PLAYER);
    }

    public override void DeActivateUI()
    {
        base.DeActivateUI();
        Object.Hide();
    }

    // ---- choosing ----

    public void Onclick_PlayerRankMenu() => Turn(PLAYER);

    public void Onclick_GuildRankMenu() => Turn(GUILD);

    void Turn(E_RANK_TYPE ranking)
    {
        // A click on the ranking already shown does nothing; Show would throw away the chosen
        // people and page.
        if (ranking != SelectRankMenu) Show(ranking);
    }

    /// <summary>
    /// Both choices are set before a panel is activated. The panels start with TOTAL by themselves,
    /// so SelectDetailMenu has to be TOTAL here or the lit tab would not fit the list.
    /// </summary>
    void Show(E_RANK_TYPE ranking)
    {
        (SelectRankMenu, SelectDetailMenu) = (ranking, TOTAL);
        Rank_Player.SetActive(ranking == PLAYER);
        Rank_Guild.SetActive(ranking == GUILD);
        if (ranking == PLAYER) Rank_Player?.ActivateUI();
        else Rank_Guild?.ActivateUI();
        for (var i = 0; i < ArrObj_Menu.Length; i++) ArrObj_Menu[i]?.IsActive = i == (int)ranking;
        ShowTribeTabs();
    }

    /// <summary>Chooses a tab by the digit in its name.</summary>
    public void Onclick_DetailMenu()
    {
        // Gives up when there is no sender (null) or no such digit in its name (-1). The first
        // digit decides: "Tab3" gives '3' - '0' = 3, which is MAGYO.
        if (Pointer.Sender?.Name.IndexOfAny(['0', '1', '2', '3', '4']) is not (>= 0 and var place)) return;
        var tribe = (E_TRIBE_TYPE)(Pointer.Sender.Name[place] - '0');
        // Refilling would send the character ranking back to its first page, so the tab already
        // chosen is ignored.
        if (tribe == SelectDetailMenu) return;
        SelectDetailMenu = tribe;
        ShowTribeTabs();
        Reset_DetailMenu();
    }

    void ShowTribeTabs()
    {
        for (var i = 0; i < Sp_DetailMenuBG.Length; i++)
            Sp_DetailMenuBG[i]?.SpriteName = i == (int)SelectDetailMenu ? "UI_IMG_TAP_BG_ON" : "UI_IMG_TAP_BG_OFF";
        for (var i = 0; i < Lb_DetailMenu.Length; i++) Lb_DetailMenu[i]?.Color = i == (int)SelectDetailMenu ? Color.White : unlit;
    }

    void Reset_DetailMenu()
    {
        if (SelectRankMenu == GUILD) Rank_Guild?.Set_GuildDetail(SelectDetailMenu);
        else Rank_Player?.Set_PlayerDetail(SelectDetailMenu);
    }

    // ---- what lies over the ranking ----

    public void OpenRankRewardWeekPopup() => RankRewardWeekGuideObj?.Show();

    public void CloseRankRewardWeekPopup() => RankRewardWeekGuideObj?.Hide();

    /// <summary>Called when a guild was searched for. When there is no such guild, nothing follows that would lift the cover.</summary>
    void Server_GuildSearch(int result, int count)
    {
        // With result 0 and a count of 1 the cover stays on, until SetActive_OtherGuildInfo has
        // the guild and lifts it.
        if (result != 0 || count == 0) BlockGuild(false);
    }

    void SetActive_OtherGuildInfo(G_GUILD_INFO guild)
    {
        // The window is loaded when first needed and used again while it exists. If loading fails,
        // the cover is still lifted below.
        if (!OtherDetailGuildInfo.Exists() && AssetLoad.CreateUIPrefabLoad("UIOtherGuildInfo") is { } loaded)
        {
            UtilitySetting.AttachObj(loaded, Object);
            OtherDetailGuildInfo = loaded.Get<UIOtherGuild>();
            OtherDetailGuildInfo?.Init();
        }
        OtherDetailGuildInfo?.ActivateUI(guild);
        BlockGuild(false);
    }
}
