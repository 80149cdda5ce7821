using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What a zone adds to the screen and takes from it.</summary>
public sealed partial class UIInGame
{
    /// <summary>The button that leads home, while there is a scroll for it.</summary>
    public SceneObject? BtnWarp;

    public Label? warpAmountLabel;

    /// <summary>The background of the list of channels.</summary>
    public Sprite? channelBg;

    public void IsShowWarpBtnActive()
    {
        if (BtnWarp is null) return;
        var canLeave = Global.mZONE_NUMBER is not (ZoneNumber.DragonBattleZone or ZoneNumber.OldDragonRoad or ZoneNumber.VagabondsTown)
            && !IsOpenRaidZone(Global.mZONE_NUMBER) && !Global.CheckTribeWarZone() && !Check_SiegeZone();
        var scrolls = UICommonSkill.CountScrolls();
        BtnWarp.IsActive = canLeave && scrolls > 0;
        if (!canLeave) return;
        SET_LABEL_FIXCOLOR(warpAmountLabel, $"{scrolls}");
        bottomGrid?.ArrangeSoon();
    }

    /// <summary>Shows the buttons for a siege: who leads a guild has flags to set, who leads the attackers has engines.</summary>
    void Init_BottomQuick()
    {
        var role = Check_SiegeZone() ? CurrentAvatar.mGuildMemberRole : 0;
        int[] items = role == GuildRole.Master ? [1533] : role == GuildRole.Deputy && Check_SiegeAttackGuild() ? [1536, 1537] : [];
        for (var i = 0; i < bottomQuicks.Length; i++)
        {
            if (i < items.Length) bottomQuicks[i]?.InitInfo(items[i]);
            if (i < items.Length) bottomQuicks[i]?.Active();
            else bottomQuicks[i]?.DeActive();
        }
    }

    public void ActiveAutoButton(bool val)
    {
        AutoBtn?.IsActive = val;
        bottomGrid?.ArrangeSoon();
    }

    /// <summary>Shows the button of automatic hunting, whose place an open menu takes.</summary>
    public void autoBtnOpenMenu(bool isActive) => AutoBtn?.IsActive = !isActive;

    public void activeAttackBuffBtnEnable(bool isActive) => AttackBuffBtn?.IsActive = isActive;

    /// <summary>Turns the arrow behind a menu's button towards where the menu is.</summary>
    public static void openRootMenu(bool isOpenRootMenu, Sprite? rootMenuIconBG)
    {
        if (rootMenuIconBG?.Object is { } arrow) arrow.LocalScale = arrow.LocalScale with { X = isOpenRootMenu ? 1 : -1 };
    }

    public void ActiveTopRightMenu(bool val)
    {
        SET_ACTIVE_GAMEOBJECT(val, UIMiniMap);
        Grp_MenuIcons?.IsActive = val;
        bottomGrid?.ArrangeSoon();
    }

    /// <summary>Sizes the list of channels: with the peaceful one there is a further row.</summary>
    public void onClickSelectChnnel()
    {
        channelBg?.Width = 287;
        channelBg?.Height = S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_22) ? 159 : 117;
    }

    /// <summary>Shows the map, but not in a war of tribes, which needs the room; nobody runs home from it.</summary>
    public void CheckActiveMiniMap()
    {
        if (Global.CheckTribeWarZone())
        {
            ActiveTopRightMenu(false);
            BtnWarp?.Hide();
            Btn_CameraFix2?.Show();
            Obj_CameraFixOff_2?.IsActive = InGameManager.Instance?.MainCamObj is { IsFixedRotateY: true };
            SET_ACTIVE_GAMEOBJECT(false, LeftTopMenu);
            Obj_LevelBattleMenu?.Show();
        }
        else if (Global.mZONE_NUMBER is ZoneNumber.OldDragonRoad or ZoneNumber.DragonBattleZone) BtnWarp?.Hide();
    }

    public void CheckStartLevelBattle()
    {
        Obj_LevelBattleMenu?.Hide();
        BtnWarp?.Hide();
        TribeWarCharacterButton?.Show();
    }
}
