using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The screen over the running world.</summary>
public sealed partial class UIInGame : UIObj
{
    const float MailEvery = 600;                 // seconds

    static UIInGame? latest;

    public static UIInGame? Instance => latest.OrNull();

    // Panels of the screen. A layout may do without any of them.
    public UIInGameActorInfo? UIActorInfo;
    public UIInGameCharacterInfo? UICharacterInfo;
    public UIInGameMiniMap? UIMiniMap;
    public UIInGameUseItem? UIUseItem;
    public UIInGameSkill? UISkillBtns;
    public UIInGameExp? UIExp;
    public UIInGameInternetStatus? UIInternetStatus;
    public UIInGameChat? UIIngameChat;
    public UICommonSkill? UICommonSKills;
    public MoveController? MoveControl;
    public UIAutoCombat? AutoCombat;
    public UI_LEFT_MENU? LeftTopMenu;
    public UIRaidBossStausBar? UIRaidBossStatus;
    public UIPvp? UIpvpInfo;
    public UIItemExpEvent? uiItemExpEvent;
    public UIBottomQuick?[] bottomQuicks = [];

    /// <summary>The row of buttons that come and go.</summary>
    public Grid? bottomGrid;

    public SceneObject? Obj_CameraFixOff, Obj_CameraFixOff_2, Btn_CameraFix2;
    public SceneObject? AutoBtn, AttackBuffBtn, Grp_MenuIcons, Obj_LevelBattleMenu, TribeWarCharacterButton, EmotionObj;
    public SceneObject?[] ObjNewMark = [];

    /// <summary>The parts of the screen that a window in the middle of the world would cut into.</summary>
    public SceneObject? Notes, Controls;

    /// <summary>Bosses have a bar of their own, if there is one; other monsters are shown as the target.</summary>
    public bool HasOwnBar(int monster) => UIRaidBossStatus is not null && S03_DATA_OBJECT.Instance.CHECK_BOSS_MONSTER(monster);

    protected override void Created()
    {
        latest = this;
        IsHUDUI = true;
        CallAfter(0, CheckMailBoxRepeat, every: MailEvery);
    }

    public override void ActivateUI()
    {
        base.ActivateUI();
        bottomGrid?.ArrangeSoon();
    }

    protected override void Enabled()
    {
        CallAfter(0, CheckBattleIcon, every: 1);
        Listen(BCMsgID.SERVER_R_SHOP_DUNGEON_DAY_BUY_SUCCESS, Check_Premium);
        Listen(BCMsgID.SERVER_R_SHOP_DUNGEON_TIME_BUY_SUCCESS, Check_Premium);
        Listen(BCMsgID.SERVER_R_PREMIUMDUNGEONTIME, Check_Premium);
        Listen(BCMsgID.UI_REFRESH_ANIMALINFO, refresh_SoulAnimal);
        Listen(BCMsgID.UI_LEVEL_UP_DOWN, ShowEvents);
        Listen(BCMsgID.SERVER_R_MAILINFO_OK, OnOffNewMark);
        Listen(BCMsgID.UI_SOUL_ANIMAL_CHANGED_OK, ServerSoulAnimalStateChanged);
        Listen(BCMsgID.INGAME_GM_STATE_UPDATED, ShowGameMaster);
        OnOffNewMark();
        refresh_SoulAnimal();
        ServerSoulAnimalStateChanged();                  // he may have got off while a page covered the screen
    }

    protected override void Disabled() => CancelCalls(CheckBattleIcon);

    void ShowEvents() => uiItemExpEvent?.SetEvent();

    static void ShowGameMaster() => InGameManager.Instance?.YJ_OnRidazEvVisibleChange();

    /// <summary>Prepares the screen when the character has entered a zone.</summary>
    public void Initialize()
    {
        reset();
        openMainMenu((int)eMainMenu_TYPE.eNONE, 0);
        Mainmenu?.SetMenuClose();
        GuideNewcomer();                                 // the menu would have closed it
        UICommonSKills?.Init();
        ShowEvents();
    }

    void reset()
    {
        MoveControl?.Initialize();
        UICharacterInfo?.InitializeSetData();
        UIUseItem?.InitializeSetData();
        UISkillBtns?.InitializeSetData();
        UIExp?.InitialzeSetData();
        UIIngameChat?.Initialize();
        UIMiniMap?.Initialize();
        UICommonSKills?.Initialize();
        UIActorInfo?.Reset();
        UIpvpInfo?.Initialize();
        UIRaidBossStatus?.Initialize();
        AutoCombat?.Init();
        Guide?.Init();
        LeftTopMenu?.Initialize();
        IsShowWarpBtnActive();
        Init_BottomQuick();
        SET_ACTIVE_GAMEOBJECT(InGameManager.Instance?.MainCamObj is { IsFixedRotateY: true }, Obj_CameraFixOff);
        Check_Premium();
        bottomGrid?.ArrangeSoon();
    }

    /// <summary>Shows or hides the sign for what is new. What is new in a shop counts once there is one.</summary>
    void OnOffNewMark()
    {
        var isNew = IS_ON_MENU_NEWMARK && (HasMyMail() || UIMainMenu.Has(eMainMenu_TYPE.eShop));
        foreach (var mark in ObjNewMark) mark?.IsActive = isNew;
    }

    /// <summary>Asks for the mails, also while another page covers the screen. When the character has just come, another answer is due.</summary>
    void CheckMailBoxRepeat() => Network.SendSoon(Network.T_GET_MAILBOX_INFO);

    public void SetOpenInGameMainUI() => Setactivate(true);

    /// <summary>Leaves only the corners with menu, map and character beside a window.</summary>
    public void MakeRoom(bool isNeeded)
    {
        if (isNeeded) MoveControl?.Reset();
        SET_ACTIVE_GAMEOBJECT(!isNeeded, Notes);
        SET_ACTIVE_GAMEOBJECT(!isNeeded, Controls);
    }

    /// <summary>Brings potions and skills up to date after the menu, where others may have been chosen.</summary>
    public void ResetInGameMainUI()
    {
        UIUseItem?.InitializeSetData();
        UISkillBtns?.Reset();
        UIMiniMap?.Reset();
        if (InGameManager.Instance is { } world) UIMiniMap?.ResetPosition(world.CurrZoneTerrainSize);
        UIpvpInfo?.Reset();
        Check_Premium();
        Check_SuperImproveEvent();
    }

    public void CloseAllMinimapMenu()
    {
        Mainmenu?.SetMenuClose();
        Guide?.Object.Hide();
        UIMiniMap?.ResetChannel();
        UIIngameChat?.OnClickEmotionClose();
        UIUseItem?.ClosePotionPopups();
        UISkillBtns?.WeaponSkillLists?.Reset();
    }
}
