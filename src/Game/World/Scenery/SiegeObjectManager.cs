namespace Vantor.Game;

/// <summary>
/// What changes with the war at a castle: the fence before the attackers' camp, marks that leaders see, and all that belongs to a storm.
/// </summary>
public sealed class SiegeObjectManager : ZoneObjectManager
{
    const int Gathering = 6, Storm = 7;                              // of the war: first the attackers wait in their camp
    const int MusicOfStorms = 66;

    bool isStormed;
    SceneObject? storm;

    /// <summary>Runs forwards to open the fence.</summary>
    [Required] public ClipPlayer startFenceAni = null!;

    /// <summary>The marks of the places where standards and engines may stand.</summary>
    public SceneObject? flagAreaObj, summonAreaObj;

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_SIEGE_WAR_STATE, Server_R_SiegeGate);
        Listen(BCMsgID.SERVER_R_SIEGE_WAR_STATE, Server_R_SiegeNPC);
        Listen(BCMsgID.SERVER_R_SIEGE_WAR_STATE, Server_R_SiegeAttackUI);
        Listen(BCMsgID.SERVER_R_SIEGE_WAR_STATE, PlayMusic);
        Listen(BCMsgID.SERVER_R_SIEGE_WAR_STATE, ShowStorm);
        Listen(BCMsgID.SERVER_R_SIEGE_CAPTURE_FINISH, Server_R_RefreshZoneObj);
        var state = UtilitySetting.Get_SiegeWarState();
        Server_R_SiegeGate(state);
        Server_R_SiegeNPC(state);
        StartRoutine(JoinStorm());
        if (UtilitySetting.Check_SiegeAttackEnter()) Server_R_RefreshZoneObj();
    }

    /// <summary>Shows a storm that goes on already. It brings its own light, which must come after the zone's to be seen.</summary>
    protected override void FirstRun() => ShowStorm(UtilitySetting.Get_SiegeWarState());

    /// <summary>Shows the storm to whoever comes later, as soon as the server has let him in and he has a screen.</summary>
    IEnumerator<Wait> JoinStorm()
    {
        yield return Wait.Until(static () => InGameManager.Instance?.Players[0] is { mValidState: true });
        Server_R_SiegeAttackUI(UtilitySetting.Get_SiegeWarState());
        PlayMusic(UtilitySetting.Get_SiegeWarState());
    }

    /// <summary>Drums of war while the castle is stormed, and the music of its court as soon as its fate is decided.</summary>
    void PlayMusic(int state)
    {
        if (isStormed == (state == Storm)) return;
        isStormed = !isStormed;
        if (isStormed) S01_GLOBAL_OBJECT.Instance.PLAY_BGM_SOUND(MusicOfStorms, true);
        else UtilitySetting.SetBGM(true);
    }

    /// <summary>Shows men on the ramparts, ladders, engines, fire and smoke as long as the castle is stormed.</summary>
    void ShowStorm(int state)
    {
        var zone = S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER;
        if (UtilitySetting.Check_IsStormed(zone) == storm.Exists()) return;
        if (storm.Exists()) storm.SafeDestroy();
        else storm = AssetLoad.CreateStormLoad(zone);
    }

    /// <summary>Shuts the fence while the attackers gather, and opens it otherwise. One that moves is left alone.</summary>
    public void Server_R_SiegeGate(int state)
    {
        if (startFenceAni[startFenceAni.DefaultClip?.Name] is not { } fence) return;
        var closes = state == Gathering;
        if (closes ? fence.NormalizedTime < 1 : fence.NormalizedTime > 0) return;
        fence.Speed = closes ? -1 : 1;
        startFenceAni.Play();
    }

    /// <summary>Shows or hides two of the castle's people, who are there for its master alone, and not while it is attacked.</summary>
    public void Server_R_SiegeNPC(int state)
    {
        foreach (var person in InGameManager.Instance?.Npcs ?? [])
            if (person is { mValidState: true, NpcInfo.mIndex: 466 or 467 } && person.Check_ShowRenderer() is var isShown
                && isShown != person.IsRendererActive)
                person.ActivateRenderer(isShown);
    }

    /// <summary>Opens the page that says who fights on which side, when the storm begins.</summary>
    public void Server_R_SiegeAttackUI(int state)
    {
        if (UtilitySetting.Get_SiegeWarState() != Storm) return;
        if (UIController.Screen<UIMainMenu>() is not { } menu) return;
        menu.SetMenuClose();
        menu.SetUICombatType(E_COMBAT_TYPE.SIEGE_COMBAT);
        menu.SetMenuPage((int)UtilitySetting.eMainMenu_TYPE.eCombat, 0, 0, 0, 0);
    }

    /// <summary>
    /// Shows the marks to who may use them: masters plant standards, deputies of the attackers set up engines.
    /// </summary>
    public void Server_R_RefreshZoneObj()
    {
        var role = UtilitySetting.CurrentAvatar.Get_GuildRole();
        if (flagAreaObj is not null) flagAreaObj.IsActive = role == GuildRole.Master && !UtilitySetting.Check_SiegeMasterGuild();
        if (summonAreaObj is not null) summonAreaObj.IsActive = role == GuildRole.Deputy && UtilitySetting.Check_SiegeAttackGuild();
    }
}
