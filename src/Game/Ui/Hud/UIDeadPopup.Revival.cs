using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Three ways back to life: where the character belongs, on the spot, and on the spot with everything he lost.</summary>
public sealed partial class UIDeadPopup
{
    const int LastRaid = 76;
    static readonly int[] expertItems = [1036, 1106, 1045], perfectItems = [1107, 1037, 1043];

    static bool Has(int[] items) => Array.Exists(items, static item => IsContainInventoryInfo(item, 0));

    void SetButtons(int seconds)
    {
        var canUseItems = seconds < 1 && Check_CanItemRevive();
        Enable(normalReviveBtnCollider, seconds < 1);
        Enable(expertReviveBtnCollider, canUseItems && Has(expertItems));
        Enable(perfectReviveBtnCollider, canUseItems && experiencePenalty > 0 && Has(perfectItems));
        SET_LABEL_FIXCOLOR(expertReviveAmount, $"{expertItems.Sum(Get_inventoryItemTotalAmount)}");
        SET_LABEL_FIXCOLOR(perfectReviveAmount, $"{perfectItems.Sum(Get_inventoryItemTotalAmount)}");

        static void Enable(BoxCollider? touched, bool isEnabled)
        {
            SET_ENABLE_BOXCOLLIDER(isEnabled, touched);
            touched?.Object.Get<Widget>()?.Color = isEnabled ? Color.White : Color.Grey;
        }
    }

    static bool Check_CanItemRevive()
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        return global.mZONE_NUMBER is not (ZoneNumber.DragonBattleZone or ZoneNumber.OldDragonRoad or >= 70 and <= LastRaid)
            && !global.CheckTribeWarZone()
            && !CheckExpertReviveInMonsterStoneWar() && !CheckExpertReviveInTribeStoneWar() && !Check_SiegeAttack() && !Check_InSoulAnimalBossArea();
    }

    public void OnClick_NORMAL_REVIVE() => Revive(0);

    public void OnClick_EXPERT_REVIVE()
    {
        if (S01_GLOBAL_OBJECT.Instance.IsDragonBattle) S01_GLOBAL_OBJECT.Instance.Refuse(10936);
        else if (S01_GLOBAL_OBJECT.Instance.CheckTribeWarZone()) S01_GLOBAL_OBJECT.Instance.Refuse(10937);
        else if (Check_SiegeZone()) S01_GLOBAL_OBJECT.Instance.Refuse(10938);
        else if (!Has(expertItems)) S01_GLOBAL_OBJECT.Instance.Refuse(100513);                          // nothing to do it with
        else Revive(1);
    }

    public void OnClick_PERFECT_REVIVE()
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        if (global.IsDragonBattle) global.Refuse(10939);
        else if (global.CheckTribeWarZone() || Check_SiegeAttack()) global.SHOW_MESSAGE_1(10940);
        else if (global.mZONE_NUMBER == ZoneNumber.OldDragonRoad) return;
        else if (!Has(perfectItems)) S01_GLOBAL_OBJECT.Instance.Refuse(100513);
        else Revive(2);
    }

    static void Revive(int kind)
    {
        ResetCameraAngle();
        S02_NETWORK_OBJECT.Instance.T_REVIVE(kind);
    }

    /// <summary>Turns the camera after a revival: in the last raid everybody looks into the hall when he comes back.</summary>
    static void ResetCameraAngle()
    {
        if (S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER != LastRaid || InGameManager.Instance is not { MainCamObj: { } camera } world) return;
        camera.CurrentRotation = camera.CurrentRotation with { X = 0 };
        if (world.Players[0] is { } own) own.AvatarInfo.mG_ACTION_INFO.mFront = 0;
    }

    /// <summary>Revives the character by itself in a war of tribes, which does not wait for anybody.</summary>
    protected override void Step()
    {
        if (leftTimer > 0 || autoReviveTimerLabel is not { } text || !S01_GLOBAL_OBJECT.Instance.CheckTribeWarZone()) return;
        autoReviveTime -= Clock.FrameTime;
        SetSkillOptionData(text, VynStringTable.Get(12007, autoReviveTime), true, Color.White);
        if (autoReviveTime > 0) return;
        (leftTimer, autoReviveTime) = (NewDeath, 3);                 // asks once, and after a refusal not before a moment has passed
        Revive(experiencePenalty > 0 && Has(perfectItems) ? 2 : 0);
    }
}
