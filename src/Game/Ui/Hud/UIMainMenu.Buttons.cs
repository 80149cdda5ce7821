using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What the menu's buttons ask before they lead on.</summary>
public sealed partial class UIMainMenu
{
    /// <summary>The grid of the buttons; those that lead nowhere yet are hidden.</summary>
    public Grid? Grid;

    /// <summary>The board on which the buttons stand, and the ways out of the world below them.</summary>
    public Sprite? Board;

    public SceneObject? Exits;

    public SceneObject? ObjLevelEvent, SoulAnimalIconObj;

    /// <summary>The buttons that look pale for guests, who cannot use them.</summary>
    public Widget?[] guestAlphaSpr = [];

    void ShowButtons()
    {
        foreach (var button in Grid?.Object.Children ?? [])
            if (button.Get<MenuEntry>() is { } entry) button.IsActive = entry.LeadsSomewhere;
        if (!Tables.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_303)) SoulAnimalIconObj?.Hide();
        if (!Tables.GET_CONTENTS_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_10).CheckIsLevelAchieve() || !CHECK_CURRENT_IS_LEADER_AVATAR())
            ObjLevelEvent?.Hide();
    }

    /// <summary>Makes the board as long as its buttons need.</summary>
    void Arrange()
    {
        const int edges = 158, leastRows = 2;
        if (Grid is null || Board is null) return;
        Grid.ArrangeSoon();
        var shown = Grid.Object.Children.Count(static button => button.IsActive);
        var rows = Math.Max(leastRows, (shown + Grid.LineLength - 1) / Grid.LineLength);
        Board.Height = edges + (int)(rows * Grid.CellHeight);
        Exits?.LocalPosition = new(0, 46 - Board.Height, 0);
        if (Board.Object.TryGet<BoxCollider>(out var area))
            (area.Size, area.Center) = (new(Board.Width, Board.Height, 0), new(0, Board.Height / -2f, 0));
    }

    bool opensRanking;

    /// <summary>Asks for the ranking. The list opens with the server's answer, if the menu is still there then.</summary>
    public void OpenRankingPage()
    {
        opensRanking = S02_NETWORK_OBJECT.Instance.T_DEMAND_RANK_INFO();
        if (!opensRanking) Global.SHOW_MESSAGE_1(10807);                                                 // one moment
    }

    /// <summary>Opens the ranking if it was asked for here: others ask for it as well.</summary>
    void Server_R_RankInfoOK(G_RANK_INFO info)
    {
        if (!opensRanking) return;
        opensRanking = false;
        Turn(eMainMenu_TYPE.eRanking);
        UIController.Screen<UIRank_New>()?.ActivateUI(info);
    }

    public void OpenGuildPage()
    {
        if (!RefusesGuest()) Turn(eMainMenu_TYPE.eGuild);
    }

    public void OpenShopPage()
    {
        Turn(eMainMenu_TYPE.eShop);
        Preferences.Set(UPDATE_FIRST_CONNENT_NEWMARK, S00_APP_DEF.mVERSION_VALUE);
    }

    public void OpenMarketPage_MainMenu()
    {
        if (RefusesGuest()) return;
        if (Tables.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_100004) && !S16_APP_CONFIG.Check_APP_INSPECTION())
            Global.SHOW_MESSAGE_1(10827);
        else OpenMarketPage(MARKET_OPENTYPE.NPC);
    }

    public void OpenMarketPage(MARKET_OPENTYPE type)
    {
        if (RefusesGuest()) return;
        if (uiMarketPage is null)
        {
            uiMarketPage = UIController.Create<UIMarketPage>("UIMarket_New");
            uiMarketPage?.Init();
        }
        marketType = type;
        Turn(eMainMenu_TYPE.eMarket);
    }

    public void OpenMailPopup()
    {
        TopMenuUI?.Setactivate(false);
        UIController.Open<UIMail>("UIMail");
    }

    /// <summary>Opens the shop of the castle, which sells to the guild that holds it.</summary>
    public void OpenCaslteShop()
    {
        if (Check_StartSiegeCastle()) Global.SHOW_MESSAGE_1(100643);                             // not while it is besieged
        else if (CurrentAvatar.mGuildMemberRole == 0) Global.SHOW_MESSAGE_1(100642);             // not your castle
        else if (!Check_EnterGuildOver7Day()) Global.SHOW_MESSAGE_1(100644);                     // not long enough in the guild
        else if (Check_SiegeDefenseMaster() || Check_SiegeMasterGuild()) Turn(eMainMenu_TYPE.eCastleShop);
        else Global.SHOW_MESSAGE_1(100642);
    }

    public void OnClickCharacterChange() => Hud?.OnClickCharacterChange();

    public void OnClickLogOut() => Hud?.OnClickLogOut();

    static bool RefusesGuest()
    {
        if (Global.mGuest) Global.SHOW_MESSAGE_1(12006);                                         // link your account first
        return Global.mGuest;
    }
}
