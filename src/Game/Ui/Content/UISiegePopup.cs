using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What the people of a castle have to say, on a page for each of them.</summary>
public sealed partial class UISiegePopup : UIObj
{
    const int Click = 3, Closed = -1;

    /// <summary>The pages, by their number.</summary>
    const int Prison = 0, Gates = 2, Capture = 3, Guards = 4, Lord = 5;

    public SceneObject?[] pages = [];

    /// <summary>Words that each language paints.</summary>
    public Sprite?[] localTextSprs = [];

    public Label? lbCastleCaptureDec;

    /// <summary>Texts that say who leads the guild that holds the castle, and how that is called.</summary>
    public Label? winMaster, winMasterGuild;

    public SceneObject? RespawnBlockObj;
    public Label? lbRespawnGateTimer;

    int popupType = Closed;
    string askedGuild = "";

    /// <summary>The castle from 0, or -1.</summary>
    static int Castle => Check_SiegeZone() ? Global.mZONE_NUMBER - FirstCastle : -1;

    const int FirstCastle = 65;

    protected override void Created()
    {
        foreach (var word in localTextSprs) word?.Atlas = S03_DATA_OBJECT.Instance.GetTextAtlas();
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_SIEGE_PRISON_STATE, Server_R_PrisonState);
        Listen(BCMsgID.SERVER_R_SIEGE_PRISON_STATE, DeActivateUI);
        Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT_ITEM, Server_GuildSearchInfo);
        Listen(BCMsgID.UI_DEAD, DeActivateUI);
    }

    /// <param name="npc">Of the page for guards: who hires them, and which of the zone's people that is.</param>
    public void ActivateUI(int pageOption, int npc, int opjectIndex)
    {
        (popupType, curGateType) = (pageOption, Closed);
        switch (pageOption)
        {
            case Prison: Server_R_PrisonState(Global.mCASTLE_PRISON_STATE, Global.mCASTLE_PRISON_TIME); break;
            case Gates: ComeToGate(); break;
            case Capture: SET_LABEL_FIXCOLOR(lbCastleCaptureDec, VynStringTable.Get(Check_SiegeAttack() ? 11157 : 11158)); break;
            case Guards: CountGuards(npc, opjectIndex); break;
            case Lord: AskForLord(); break;
        }
        for (var page = 0; page < pages.Length; page++) pages[page]?.IsActive = page == pageOption;
        Global.PLAY_UI_EFFECT_SOUND(Click);
        if (pageOption == Gates) TellOfBrokenGate();
        Object.IsActive = pageOption != Gates || curGateType != Closed;
    }

    public override void DeActivateUI()
    {
        popupType = Closed;
        Object.Hide();
        foreach (var page in pages) page?.Hide();
    }

    public void OnClick_Close()
    {
        DeActivateUI();
        UIController.Screen<UIMainMenu>()?.SetMenuClose();
    }

    /// <summary>Tells the player why not, and closes.</summary>
    void Refuse([TextId] int reason)
    {
        Global.SHOW_MESSAGE_2(VynStringTable.Get(reason), Color.White);
        OnClick_Close();
    }

    // ---- the prison ----

    /// <param name="state">1 when the prison stands open.</param>
    /// <param name="time">Seconds until it can be opened.</param>
    public void Server_R_PrisonState(int state, int time)
    {
        if (state is not (0 or 1)) return;
        RespawnBlockObj?.IsActive = state == 1 || time > 0;
        SET_LABEL_FIXCOLOR(lbRespawnGateTimer, VynStringTable.Get(11160, time));
    }

    public void OnClick_OpenRespawnGate()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        if (!Check_SiegeMasterGuild())
        {
            Refuse(11159);
            return;
        }
        if (Global.mCASTLE_PRISON_TIME < 1) Network.T_CASTLE_OPEN_PRISON();
        OnClick_Close();
    }

    // ---- the way out, and the seat ----

    public void OnClick_ToOutCastle()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        if (!Check_SiegeDefenseRelatedGuild())
        {
            Refuse(10194);
            return;
        }
        OnClick_Close();
        Network.T_CASTLE_OUTSIDE();
    }

    /// <summary>Leads the character to the seat; once he is there, he asks for it by himself.</summary>
    public void OnClick_CastleCapture()
    {
        const int firstKeeper = 463, toPerson = 1;
        Global.PLAY_UI_EFFECT_SOUND(Click);
        Global.SET_AUTO_MOVE_INFO(true, toPerson, Global.mZONE_NUMBER, Castle < 0 ? 0 : firstKeeper + Castle, 0, 0, 0);
        OnClick_Close();
    }

    // ---- the lord ----

    void AskForLord()
    {
        ref readonly var castles = ref Global.mG_CASTLE_INFO;
        askedGuild = Castle switch { 0 => castles.mCastle_1_Master_GuildName, 1 => castles.mCastle_2_Master_GuildName,
            2 => castles.mCastle_3_Master_GuildName, _ => "" };
        SET_LABEL_FIXCOLOR(winMaster, "");
        SET_LABEL_FIXCOLOR(winMasterGuild, Label.Escape(askedGuild));
        Network.T_GUILD_SEARCH(askedGuild, 2, 0);
    }

    /// <summary>Takes an answer about a guild, unless it is for others, who ask for guilds, too.</summary>
    public void Server_GuildSearchInfo(G_GUILD_INFO info)
    {
        if (info.mGuildName != askedGuild) return;
        SET_LABEL_FIXCOLOR(winMaster, Label.Escape(info.mMaster));
        SET_LABEL_FIXCOLOR(winMasterGuild, Label.Escape(info.mGuildName));
    }
}
