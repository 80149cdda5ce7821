using static Vantor.Game.S14_CONTENTS_KEY;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Icons for what goes on in the world, and for what the character enjoys for a while.</summary>
public sealed partial class UIInGame
{
    const int SharedRaid = 2, RaidAnnounced = 1, RaidOpen = 2;

    /// <summary>The icon that says that a battle among those of the character's level can be entered.</summary>
    public SceneObject? LevelCombatIcon;

    public SceneObject? DragonCombatBuffIcon, CombatBuffToolTip;
    public Label? EtcBuffCountLbl;

    public SceneObject? ObjRaidIcon;
    public Sprite? sp_guideButton;

    /// <summary>The text of what the character has done so far in a war for stones.</summary>
    public SceneObject? Obj_StoneWarDamage;

    public Label? Lb_StoneWarDamage, Lb_StoneWarRemainTime, Lb_StoneWarOccupy;
    public SceneObject? objSiege, Obj_PremiumDungeon, PremiumToolTip, Obj_SuperImprove, SuperImproveToolTip;

    /// <summary>The row of the icons and that of the lines about wars; those that show close up.</summary>
    public Grid? SignRow, WarLines;

    static ref readonly G_WORLD_INFO World => ref Global.mG_WORLD_INFO;

    static bool IsVagabond => CurrentAvatar.GetTribe1() == 1;

    static bool IsOpen(int contents) => S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(contents);

    /// <summary>Brings the icons up to date, every second, as most is known from the clock or comes without an event.</summary>
    public void CheckBattleIcon()
    {
        CheckLevelCombat();
        CheckDragonBuff();
        if (!IsRaidZone(Global.mZONE_NUMBER)) CheckRaidIcon();
        CheckStoneWarStatus();
        CheckSiege();
        SignRow?.ArrangeSoon();
        WarLines?.ArrangeSoon();
    }

    public void CheckLevelCombat()
    {
        const int lastWithoutVagabonds = 4;
        var bracket = Get_LevelCombatIndex();
        SET_ACTIVE_GAMEOBJECT(!Global.CheckTribeWarZone() && CanEnterLevelCombat(bracket)
            && !(bracket <= lastWithoutVagabonds && IsVagabond), LevelCombatIcon);
    }

    static bool CanEnterLevelCombat(int bracket) =>
        bracket >= 0 && World.mTribeLevelBattleState[bracket] == 1 && World.mTribeLevelBattleTime[bracket] is >= 1 and <= 5;

    public void CheckDragonBuff()
    {
        var count = HasEtcBuffCount();
        SET_ACTIVE_GAMEOBJECT(count > 0, DragonCombatBuffIcon);
        if (count > 0) SET_LABEL_FIXCOLOR(EtcBuffCountLbl, $"{count}");
        else CombatBuffToolTip?.Hide();
    }

    public void CheckRaidIcon()
    {
        var shared = World.mDungeonRaidState[0, 0, SharedRaid];
        if (shared == RaidOpen)
        {
            ShowRaid("Norn_UI3_Atlas", "UI_ICON_RAID_Lv23");
            var (now, most) = (World.mDungeonRaidNowPerson[0, 0, SharedRaid], World.mDungeonRaidMaxPerson[0, 0, SharedRaid]);
            BroadCastMessenger<int, float>.Broadcast(BCMsgID.SERVER_R_HIGH_RAID_PLAYER_COUNT, SharedRaid, most == 0 ? 0 : (float)now / most);
        }
        else if (shared == RaidAnnounced || !IsRaidEnterIcon()) ObjRaidIcon?.Hide();
        else if (GetRaidStep_Announced() == 0) ShowRaid("Norn_UI2_Atlas", "UI_ICON_RAID");
        else ShowRaid("Norn_UI2_Atlas", "UI_ICON_RAID_Lv12");
    }

    void ShowRaid(string atlas, string picture)
    {
        if (sp_guideButton is { } sign && sign.SpriteName != picture) (sign.Atlas, sign.SpriteName) = (AssetLoad.GetAtlasPrefab(atlas), picture);
        ObjRaidIcon?.Show();
    }

    public void CheckStoneWarStatus()
    {
        const int strongEnough = 113;
        var isForMonsterStone = World.mMonsterStoneWarState == 1 && IsOpen(CONTENTS_KEY_13);
        var isForTribeStones = World.mTribeStoneWarState == 2 && IsOpen(CONTENTS_KEY_14);
        var isStorm = Get_SiegeWarState() == 7 && Check_SiegeZone();
        var isWar = isForMonsterStone || isForTribeStones;

        var fights = isWar && CurrentAvatar.mLevel >= strongEnough && !IsVagabond;
        SET_ACTIVE_GAMEOBJECT(fights, Obj_StoneWarDamage);
        if (fights) SET_LABEL_FIXCOLOR(Lb_StoneWarDamage, $"{GetWarDamagePoint():n0}");

        var seconds = isForMonsterStone ? World.mMonsterStoneWarTime_1 : isForTribeStones ? World.mTribeStoneWarTime_2 : 0;
        var left = isStorm ? StormEnds(seconds) : isWar ? $"{seconds / 60:D2}:{seconds % 60:D2}" : "";
        SET_ACTIVE_GAMEOBJECT(left != "", Lb_StoneWarRemainTime);
        SET_LABEL_FIXCOLOR(Lb_StoneWarRemainTime, left);

        var isCarried = isForMonsterStone && World.mMonsterStone != 0;
        SET_ACTIVE_GAMEOBJECT(isCarried, Lb_StoneWarOccupy);
        if (isCarried)
            SET_LABEL_FIXCOLOR(Lb_StoneWarOccupy, VynStringTable.Get(10722, GetTransferMonsterStoneZoneName(World.mMonsterStone),
                World.mMonsterStoneWarTime_2 / 60, World.mMonsterStoneWarTime_2 % 60));
    }

    /// <summary>
    /// The text of when a storm ends. Castles are stormed from nine until eleven at night; of a storm at another time nobody knows it.
    /// </summary>
    static string StormEnds(int seconds)
    {
        const int longest = 120;
        var minutes = (Clock.Local.Date.AddHours(23) - Clock.Local).TotalMinutes;
        return minutes > longest ? "" : minutes > 1 ? VynStringTable.Get(10346, (int)minutes) : VynStringTable.Get(10721, seconds);
    }

    public void CheckSiege() => SET_ACTIVE_GAMEOBJECT(!Check_SiegeZone() && Get_SiegeWarState() == 6 && AssetLoad.HasUIPrefab(SiegeWindow), objSiege);

    public void Check_Premium()
    {
        var isWanted = CurrentAvatar.mPremiumDungeonTime > 0 || (int)SetRemainTime(CurrentAvatar.mPremiumDungeonDate).TotalSeconds >= 1;
        if (!isWanted) PremiumToolTip?.Hide();
        if (Obj_PremiumDungeon is not { } icon || icon.IsActive == isWanted) return;
        icon.IsActive = isWanted;
        ResetIconPosition();
    }

    /// <summary>Tells everybody that things are improved with more luck for a while: at the beginning, and every ten minutes.</summary>
    public void Check_SuperImproveEvent()
    {
        var minutes = Global.mSuperImproveEventTime;
        if (minutes <= 1)
        {
            Obj_SuperImprove?.Hide();
            SuperImproveToolTip?.Hide();
            Global.bSuperImprovePopup = false;
            return;
        }
        if (Obj_SuperImprove is { IsActive: false } icon)
        {
            icon.Show();
            ResetIconPosition();
        }
        if (Global.bSuperImprovePopup && !(minutes % 10 == 0 && Global.mSuperImprovePopupTime - minutes >= 4)) return;
        (Global.bSuperImprovePopup, Global.mSuperImprovePopupTime) = (true, minutes);
        Global.SHOW_MESSAGE_3(VynStringTable.Get(12236));
    }

    /// <summary>Closes the gap that the premium icon leaves.</summary>
    public void ResetIconPosition()
    {
        if (Obj_SuperImprove is { IsActive: true } icon) icon.LocalPosition = new(Obj_PremiumDungeon is { IsActive: true } ? 442 : 390, -43.5f, 0);
    }
}
