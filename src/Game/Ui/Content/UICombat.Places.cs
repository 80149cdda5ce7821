/*
 * Shows how long a place has still to be held, with one gauge for both the dragon's valley and
 * castles. In the valley a message names the occupier, others move the gauge, and a failure clears
 * both for the next attempt. Success announces the winner and, like the timeout, leads to End. The
 * names come from Global.mG_WORLD_INFO when the message is handled, so it must be up to date by
 * then.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Who stands in the dragon's place, or before a castle's seat, must hold out there. A gauge runs down meanwhile.</summary>
public sealed partial class UICombat
{
    /// <summary>Seconds for which a player must hold out in the dragon's place.</summary>
    public float Dragon_MaxTime = 180;

    public SceneObject? Dragon_Gauge;
    public ProgressBar? Gauage;
    public Label? Dragon_OccupyLabel, LB_GuageText, LB_Dragon_RemainTime;

    /// <summary>
    /// The cast drops the fraction: 59.9 seconds read as 59.
    /// </summary>
    void SetGaugeText(float seconds) => SET_LABEL_FIXCOLOR(LB_GuageText, VynStringTable.Get(10347, (int)seconds));

    void SetGauge(float seconds)
    {
        // The bar takes a share of Dragon_MaxTime: 90 of 180 seconds give 0.5. Castles are
        // measured by the same span.
        Gauage?.Value = seconds / Dragon_MaxTime;
        SetGaugeText(seconds);
    }

    // ---- the dragon's valley ----

    void OnServer_DragonCombat_RemainTime(int seconds) => ShowTime(LB_Dragon_RemainTime, seconds);

    void OnServer_DragonCombat_Occupation_Start()
    {
        Dragon_Gauge?.Show();
        SET_LABEL_FIXCOLOR(Dragon_OccupyLabel, OccupierOf(Global.mG_WORLD_INFO));
    }

    static string OccupierOf(in G_WORLD_INFO world)
    {
        var (tribe, guild) = (world.mTribeOccupationBattleOccupatioTribe, world.mTribeOccupationBattleOccupatioGuildName);
        // Leaves early, so that neither guild nor character of a vagabond is named.
        if (tribe == S15_GAME_DEF.Vagabond) return $"[00c800FF][{VynStringTable.Get(12192)}]";
        // The colour is used only with a guild: people 1, guild Oak and character Ann give
        // "[81B6FFFF][Oak] Ann". Without a guild the name of the people stands there instead.
        var color = tribe switch { 1 => "[81B6FFFF]", 2 => "[C7B6FFFF]", 3 => "[CE4C59FF]", _ => "" };
        return $"{(guild != "" ? $"{color}[{Label.Escape(guild)}]" : GetTribeName(tribe))} {Label.Escape(world.mTribeOccupationBattleOccupatioAvatarName)}";
    }

    void OnServer_DragonCombat_Occupation_RemainTime(int seconds)
    {
        // Shown here too, so that the gauge appears even if no start message came before.
        Dragon_Gauge?.Show();
        SetGauge(seconds);
    }

    void OnServer_DragonCombat_Occupation_Fail()
    {
        Dragon_Gauge?.Hide();
        // Filled up while hidden, so that the next attempt does not begin with the old remainder.
        SetGauge(Dragon_MaxTime);
        SET_LABEL_FIXCOLOR(Dragon_OccupyLabel, "");
    }

    void OnServer_DragonCombat_Occupation_Sucess()
    {
        ref readonly var world = ref Global.mG_WORLD_INFO;
        var tribe = world.mTribeOccupationBattleWinTribe;
        // Vagabonds get a text of their own without names; for the others the people, guild and
        // character are put into text 10526.
        Global.SHOW_MESSAGE_3(tribe == S15_GAME_DEF.Vagabond ? VynStringTable.Get(12230)
            : VynStringTable.Get(10526, WinnerOf(tribe), InAngles(world.mTribeOccupationBattleWinGuildName),
                InAngles(world.mTribeOccupationBattleWinAvatarName)));
        End();

        static string WinnerOf(int tribe) => tribe switch
        {
            1 => VynStringTable.Get(10523),
            2 => VynStringTable.Get(10524),
            3 => VynStringTable.Get(10525),
            _ => "",
        };

        // An empty name gives nothing at all, so that no bare <> appears in the message.
        static string InAngles(string name) => name == "" ? "" : $"<{Label.Escape(name)}>";
    }

    void OnServer_DragonCombat_Occupation_Fail_GameOver() => End();

    /// <summary>Ends the battle, after which heroes may fight by themselves again.</summary>
    void End()
    {
        Dragon_Gauge?.Hide();
        LB_Dragon_RemainTime?.Object.Hide();
        Grp_DragonCombat?.Hide();
        UIInGame.Instance?.ActiveAutoButton(true);
    }

    // ---- castles: only who attacks counts the seconds ----

    void OnServer_R_Siege_Occupation_RemainTime(int seconds)
    {
        // Decided anew with each message. The value is set even while the gauge is hidden.
        SET_ACTIVE_GAMEOBJECT(Check_SiegeAttackRelatedGuild(), Dragon_Gauge);
        SetGauge(seconds);
    }

    /// <summary>
    /// State 0 hides the gauge for everyone; any other state shows it only to the attacking side.
    /// </summary>
    void OnServer_R_Siege_Occuption_State_Change(int state) => SET_ACTIVE_GAMEOBJECT(state != 0 && Check_SiegeAttackRelatedGuild(), Dragon_Gauge);
}
