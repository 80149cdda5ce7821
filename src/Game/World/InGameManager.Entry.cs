using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The way into a zone and on to the next one.</summary>
public sealed partial class InGameManager
{
    const int BattleRuns = 2, DragonBattlePage = 14;
    const string HudLayout = "InGameMainUIFourth";

    /// <summary>The screen over the world until the character is in it.</summary>
    SceneObject? preparedHud;

    /// <summary>Takes the answer whether the player may go to another zone. Its server is connected when the play scene opens again.</summary>
    public void R_ZONE_1_OK(int tResult, int tZoneNumber, string tZoneIP, int tZonePort)
    {
        const int noServer = 100015, failed = 100012;
        if (tResult != 0)
        {
            Global.Refuse(tResult == 1 ? noServer : failed);
            return;
        }
        if (tZoneNumber != Global.mAUTO_MOVE_DEST_ZONE_NUMBER) Global.GiveUpWay();       // or it would lead him back at once
        Global.mZONE_NUMBER = tZoneNumber;
        Global.mZONE_DATA = S03_DATA_OBJECT.Instance.GetZoneData(tZoneNumber);
        (Global.mZONE_IP, Global.mZONE_PORT) = (tZoneIP, tZonePort);
        Network.mNetworkErrorState = false;                              // this connection ends on purpose
        Network.Close();
        Scenes.Load("M06_LOADING");
        Global.mAUTO_MOVE_DEST_ZONE_NUMBER += 100;                       // the loading scene takes them off
    }

    /// <summary>Enters the world, as the server has let the character in and told everything about him.</summary>
    public void R_ZONE_2_OK()
    {
        if (Players[0] is not { } player) return;
        mLastRealTime = Clock.RealTime;
        checkIAPpreOrderData();
        TakeOffForeignCostume();
        player.Set(0, Global.mMY_OBJECT_INDEX, Global.mMY_UNIQUE_NUMEBR, Global.mG_OBJECT_FOR_AVATAR, true);
        player.Place();
        if (MainCamObj is { } view)
        {
            view.IsTargetRiding = player.IsRiding;
            view.SetTarget(player.Object, Global.InGameCameraDist, player.ActionInfo.mFront, Global.InGameCameraAngle.Y);
            view.CurrentRotation = view._angle;                          // or the first frames would show how it swings there
            view.UPDATE_FOR_LOGIC();
        }
        loadPortalData();
        CurrZoneTerrainSize = MapObject?.GetTerrainSize() ?? default;
        ShowHud();
        PrepareActions();
        pvpMode = player.AvatarInfo.mOutlawState != 0 ? PVPMODE.CAO : PVPMODE.PEACE;
        BroadCastMessenger.Broadcast(BCMsgID.UI_AUTO_COMBAT);
        BroadCastMessenger.Broadcast(BCMsgID.UI_TOGGLE_SPAWN_SOUL_ANIMAL);
        UIInGame.Instance?.UIMiniMap?.ResetPosition(CurrZoneTerrainSize);
        PressStoredButtons();
        DelayForTexture?.Object.Hide();

        if (CurrentAvatar.mPartyName == "") UIInGame.Instance?.LeftTopMenu?.SetActiveTab(1);
        else Network.T_PARTY_MEMBER();
        UIInGame.Instance?.LeftTopMenu?.ShowTask();
        if (TakePartInBattles()) LookRound();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);            // what the way here has left behind, beside the frames
    }

    /// <summary>Asks again for what the store was paid for and nobody has handed out yet.</summary>
    public static void checkIAPpreOrderData() => Global.RestorePurchase();

    /// <summary>Takes a castle's costume off from whoever is not of the guild that owns it.</summary>
    static void TakeOffForeignCostume()
    {
        if (Check_SiegeMasterGuild(65) || Check_SiegeMasterGuild(66) || Check_SiegeMasterGuild(67) || !Check_EquipedSiegeCostume()) return;
        Global.mG_OBJECT_FOR_AVATAR.mCastleCostumeState = 0;
        Network.T_CASTLE_COSTUME_STATE(0);
    }

    /// <summary>
    /// Makes the screen over the world, of which nothing runs yet. To be called while the server answers, or it would hold up the frame in which the
    /// world appears.
    /// </summary>
    public void PrepareHud()
    {
        var hidden = new SceneObject("HUD");
        hidden.Hide();
        preparedHud = AssetLoad.CreateUIPrefabLoad_NEW(HudLayout)?.Copy(hidden);
    }

    void ShowHud()
    {
        if (UIController.Instance is not { } screens) return;
        screens.Object.Position = new(0, 10_000, 0);
        if ((UIInGame.Instance?.Object ?? preparedHud ?? AssetLoad.CreateUIPrefabLoad(HudLayout)) is not { } hud) return;
        VynGlue.AttachChild(hud, screens.Object);
        hud.Get<UIInGame>()?.Initialize();
        screens.InputTimer.StopInputTimer();
    }

    /// <summary>Switches on again what the player had switched on before, which is off in a new scene.</summary>
    void PressStoredButtons()
    {
        if (Preferences.GetInt("IsRunState") == 1) SwitchFastRun(true);         // riders cannot press its button
        if (Preferences.GetInt("IsAutoState") == 1) UIInGame.Instance?.OnClickAutoCombat();
        if (Preferences.GetInt("CAM_FIX_ENALBE") == 1) UIInGame.Instance?.OnClickCamFixRotBtn();
    }

    /// <returns>Whether the character may be here at all: a war of tribes has no place for every level.</returns>
    static bool TakePartInBattles()
    {
        ref readonly var world = ref Global.mG_WORLD_INFO;
        if (Global.IsDragonBattle) JoinDragonBattle();
        if (!Global.CheckTribeWarZone()) return true;
        if (Get_LevelCombatIndex() is not (>= 0 and var battle)) return false;
        if (world.mTribeLevelBattleState.ElementAtOrDefault(battle) > 0) EndPvp();
        return true;
    }

    /// <summary>Joins the battle for the dragon: for whoever comes to it, and whoever stands there when it begins.</summary>
    internal static void JoinDragonBattle()
    {
        UIInGame.Instance?.Mainmenu?.SetUICombatType(E_COMBAT_TYPE.DRAGON_COMBAT);
        UIInGame.Instance?.Mainmenu?.SetMenuPage(DragonBattlePage, 0, 0, 0, 0);
        EndPvp();
    }

    static void EndPvp()
    {
        if (CurrentAvatar.mOutlawState == 1) Network.T_OUTLAW_STATE(0);
        else UIInGame.Instance?.SetActivateOutLawBtn(0);
        UIInGame.Instance?.ActiveAutoButton(false);
    }

    void LookRound()
    {
        var zone = Global.mZONE_NUMBER;
        for (var tribe = 1; tribe <= 3; tribe++)
        {
            if (!IsAnyRaidEnteredHere(tribe)) continue;
            if (IsPossibleRaidEnter_RaidState()) BroadCastMessenger.Broadcast(BCMsgID.SERVER_NOTI_START_RAIDENTER);
            CheckDungeonRaidPortal();
        }
        if (GuildDeclereAvailable()) Log.Detail(Network.T_GUILD_MASTER_CHANGE() ? "문주 위임 성공" : "문주 위임 실패");
        UIInGame.Instance?.CheckActiveMiniMap();
        INITIALIZE_CURR_SET_TARGET();
        if (Global.mG_WORLD_INFO.mTribeStoneWarState == 1 && (CheckInEnemyTribeLowLevelZone(zone) || CheckInEnemyTribeLowLevelDungeon(zone)))
            Network.T_ZONE_1(ZoneMove.ByItself, GetHomeTownZoneNumber(), 0);
        Network.T_GET_EXTREME_IMPROVE_EVENT_STATE_BY_ONE_USER();

        bool IsAnyRaidEnteredHere(int tribe) =>
            IsZoneIndexDungeonEnterRaid(tribe, 0, zone) || IsZoneIndexDungeonEnterRaid(tribe, 1, zone)
                || IsZoneIndexDungeonEnterRaid(tribe, 2, zone);
    }
}
