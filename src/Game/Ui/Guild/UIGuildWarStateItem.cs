using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>One of the guild's wars.</summary>
public sealed class UIGuildWarStateItem : Component
{
    const int AllTribes = 2;

    public Sprite? Sp_Amblem, Sp_GuildIcon;
    public Label? Lb_GuildName, Lb_GuildMemberAmount, Lb_GuildBoss, Lb_KillDeath;

    /// <summary>The objects that are shown while there is a war, and while there is none.</summary>
    public SceneObject? Obj_NotEmptyInfo, Obj_Peace;

    /// <summary>The name of the enemy; empty without a war.</summary>
    public string guildName { get; private set; } = "";

    static ref G_GUILD_INFO Guild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    /// <param name="index">Of the war in the guild's record.</param>
    public void Set_WarStateItem(string tguildName, int index)
    {
        if (guildName != tguildName) ShowDetails(false);                                 // they were the last enemy's
        guildName = tguildName;
        Obj_NotEmptyInfo?.IsActive = guildName != "";
        Obj_Peace?.IsActive = guildName == "";
        Lb_GuildName?.Text = Label.Escape(guildName);
        Lb_KillDeath?.Text = VynStringTable.Get(10697, Guild.mWarPoint[index, 0], Guild.mWarPoint[index, 1]);
    }

    public void Set_WarStateItemGuildInfo(in G_GUILD_INFO info, int index)
    {
        Set_WarStateItem(guildName, index);
        if (guildName == "") return;
        ShowDetails(true);
        ShowGuildMark(Sp_Amblem, Sp_GuildIcon, info);
        Lb_GuildBoss?.Text = Label.Escape(info.mMaster);
        Lb_GuildMemberAmount?.Text = GetGuildMemberAmount(info);
    }

    void ShowDetails(bool areKnown)
    {
        foreach (var detail in (Component?[])[Sp_Amblem, Sp_GuildIcon, Lb_GuildBoss, Lb_GuildMemberAmount]) detail.SetActive(areKnown);
    }

    // ---- surrendering ----

    public void Onclick_Surrender()
    {
        var enemy = guildName;                                           // another one may stand here when the player answers
        if (!MayForGuild(GuildPower.Surrender)) Global.SHOW_MESSAGE_1(10226);
        else UIController.Instance?.GuildPopup(GUILD_POPUP_TYPE.WAR_SURRENDER, enemy, () => Onclick_SurrenderYes(enemy), Onclick_SurrenderNo);
    }

    static void Onclick_SurrenderYes(string enemy)
    {
        var war = enemy == "" ? -1 : Array.IndexOf(Guild.mWarName, enemy);
        if (war < 0)
        {
            Global.SHOW_MESSAGE_1(10698);
            S02_NETWORK_OBJECT.Instance.T_GUILD_SEARCH(enemy, AllTribes, 1);
        }
        else if (Get_PastTime(Guild.mWarTime[war]).Days <= 0) Global.SHOW_MESSAGE_1(10699);          // not on its first day
        else if (!S02_NETWORK_OBJECT.Instance.T_GUILD_WAR_YIELD(enemy)) Global.SHOW_MESSAGE_1(10700);
        Onclick_SurrenderNo();
    }

    static void Onclick_SurrenderNo() => UIController.Instance?.ClearPopup();
}
