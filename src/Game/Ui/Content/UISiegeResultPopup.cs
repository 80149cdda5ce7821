/*
 * Steps through the castles one at a time, naming each with the guild that holds it and that
 * guild's master. ActivateUI starts at the first, and Refresh_CastleInfo fills the labels, asks
 * the server about the guild and starts a countdown. The countdown's end and the button both go
 * through OnClick_OK, which moves on or closes the window. Answers arrive separately as messages
 * and are matched by askedGuild.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Who holds the castles, one after the other.</summary>
public sealed class UISiegeResultPopup : UIObj
{
    const int Castles = 3, SecondsForEach = 3;

    public Sprite? castleImage;
    public Label? lbCastleName, lbCastleMaster, lbCastleMasterGuild, lbCountTimer;

    int clickCount;                                          // the castle that shows, from 0
    string askedGuild = "";
    Routine? reCount;

    protected override void Enabled() => Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT_ITEM, Server_GuildSearchInfo);

    public override void ActivateUI()
    {
        clickCount = 0;
        Object.Show();
        Refresh_CastleInfo();
    }

    public override void DeActivateUI()
    {
        clickCount = 0;
        StopRoutine(reCount);
        Object.Hide();
    }

    /// <summary>Shows the next castle, and after the last one the way back.</summary>
    public void OnClick_OK()
    {
        clickCount++;
        // A clickCount of 1 or 2 shows the second or third castle; 3 closes, and DeActivateUI sets
        // it back to 0.
        if (clickCount < Castles) Refresh_CastleInfo();
        else Close();
    }

    public void Close()
    {
        DeActivateUI();
        UIController.Screen<UIMainMenu>()?.SetMenuClose();
    }

    void Refresh_CastleInfo()
    {
        ref readonly var castles = ref S01_GLOBAL_OBJECT.Instance.mG_CASTLE_INFO;
        (var name, askedGuild) = clickCount switch
        {
            0 => (10098, castles.mCastle_1_Master_GuildName),
            1 => (10099, castles.mCastle_2_Master_GuildName),
            _ => (10100, castles.mCastle_3_Master_GuildName),
        };
        castleImage?.SpriteName = $"UI_IMG_CASTLE_{clickCount + 1}";
        SET_LABEL_FIXCOLOR(lbCastleName, VynStringTable.Get(name));
        SET_LABEL_FIXCOLOR(lbCastleMaster, askedGuild == "" ? VynStringTable.Get(11169) : "...");
        SET_LABEL_FIXCOLOR(lbCastleMasterGuild, askedGuild == "" ? VynStringTable.Get(11170) : "...");
        // The lambda keeps its own guild, so it still asks for this castle if askedGuild changes
        // before it runs.
        if (askedGuild is not "" and var guild) Network.SendSoon(() => Network.T_GUILD_SEARCH(guild, 2, 0));
        // Without this, a click after two seconds would leave the old countdown running, and it
        // would skip the next castle after one.
        StopRoutine(reCount);
        reCount = StartRoutine(CountDown());
    }

    IEnumerator<Wait> CountDown()
    {
        for (var left = SecondsForEach; left > 0; left--)
        {
            SET_LABEL_FIXCOLOR(lbCountTimer, $"({left})");
            yield return Wait.Seconds(1);
        }
        OnClick_OK();
    }

    /// <summary>Takes an answer about a guild, unless it comes late and is about the castle before.</summary>
    public void Server_GuildSearchInfo(G_GUILD_INFO info)
    {
        if (info.mGuildName != askedGuild) return;
        SET_LABEL_FIXCOLOR(lbCastleMaster, Label.Escape(info.mMaster));
        SET_LABEL_FIXCOLOR(lbCastleMasterGuild, Label.Escape(info.mGuildName));
    }
}
