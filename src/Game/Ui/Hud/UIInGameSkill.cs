using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The buttons of the skills that the player has chosen, four for each kind of weapon.</summary>
public sealed partial class UIInGameSkill : Component
{
    const int Slots = 4, Shield = 82, HighBuff = 83, HighBreaker = 105;

    public UISkillHotBtn?[] SkillHotBtn = [];
    public Sprite? mainWeaponIconSpr;

    /// <summary>The list that offers other skills for a button.</summary>
    public UIWeaponSkillList? WeaponSkillLists;

    // The three special buttons. A lock lies over one whose skill the character does not know.
    public Sprite? Sp_HighclassBuffSkill;
    public SceneObject? Obj_HighclassBuffLock, Obj_ChargingSkillLock, Obj_BuffSkillLock;

    /// <summary>The sweeps over the special buttons: high buff, charge, buff.</summary>
    public UIBuffSkillEffector?[] sprBuffBgEffect = [];

    int[]? reservationSkillList;                 // the skill on each button

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_EQUIPMENT_JEWEL_CHANGE, Refresh_HighSkillSprite);
        Refresh_HighSkillSprite();
    }

    public void InitializeSetData()
    {
        reservationSkillList ??= new int[SkillHotBtn.Length];
        WeaponSkillLists?.Initialize();
        Fill();
    }

    public void Reset()
    {
        Fill();
        WeaponSkillLists?.Reset();
    }

    void Fill()
    {
        setReserveSkillData();
        reset(0);
        ShowLocks();
    }

    /// <summary>Shows the locks over skills that the character has not learned.</summary>
    public void ShowLocks()
    {
        Reset_HighclassBuffSkill();
        Reset_BuffSkill();
        Reset_ChargingSkill();
    }

    /// <summary>Shows the skills on their buttons. A basic blow among the keys leaves its button as it was.</summary>
    void setReserveSkillData()
    {
        if (reservationSkillList is null || CurrentAvatar.mWeapon is not (>= 1 and <= 3 and var weapon)) return;
        var keys = CurrentAvatar.mSkillHotkeyInfo.AsSpan(Slots * (weapon - 1), Slots);
        for (var i = 0; i < Slots && i < reservationSkillList.Length; i++)
            if (IsPossibleToReservationHotSKill(keys[i])) reservationSkillList[i] = keys[i];
    }

    void reset(int startindex)
    {
        for (var i = 0; i < SkillHotBtn.Length; i++) SkillHotBtn[i]?.Initialize(startindex + i, reservationSkillList?[i] ?? 0);
    }

    public void Reset_HighclassBuffSkill()
    {
        SET_ACTIVE_GAMEOBJECT(!IsContainNetSkillInfo(HighBuff) && !IsContainNetSkillInfo(HighBreaker), Obj_HighclassBuffLock);
        EndSweep(0);
    }

    public void Reset_ChargingSkill()
    {
        SET_ACTIVE_GAMEOBJECT(!IsContainNetSkillInfo(Tables.GetDamageSkillIndex(CurrentAvatar.mTribe[0])), Obj_ChargingSkillLock);
        EndSweep(1);
    }

    public void Reset_BuffSkill()
    {
        var (tribe, weapon) = (CurrentAvatar.mTribe[0], CurrentAvatar.mWeapon);
        var isLearned = IsContainNetSkillInfo(Tables.GetWeaponBuffSkillIndex(tribe, weapon))
            || IsContainNetSkillInfo(Tables.GetTribeCommonBuffSkillIndex(tribe));
        SET_ACTIVE_GAMEOBJECT(!isLearned, Obj_BuffSkillLock);
        EndSweep(2);
    }

    void EndSweep(int index) => sprBuffBgEffect.ElementAtOrDefault(index)?.Initialze(false);

    /// <summary>Shows the picture of the high buff, which tells whether a master's jewel is in the weapon.</summary>
    public void Refresh_HighSkillSprite() => Sp_HighclassBuffSkill?.SpriteName = GET_SKILL_2DSPR_NAME(411);

    /// <summary>Called when a button was held: offers other skills for it.</summary>
    public void SetActiveWeaponSkillLists(int tryChangeSkillSlotIndex)
    {
        if (WeaponSkillLists is not { } chooser) return;
        if (chooser.IsActiveState())
        {
            S01_GLOBAL_OBJECT.Instance.Refuse(100374);         // it is open
            return;
        }
        UIInGame.Instance?.CloseAllMinimapMenu();
        chooser.SetActivate(tryChangeSkillSlotIndex, true);
    }

    /// <summary>Called when the player picked a skill for a button.</summary>
    public void SetRetistrationSkill(int tryChangeSkillSlotIndex, int tryChangeSkillIndex)
    {
        if (IsPossibleToReservationHotSKill(tryChangeSkillIndex)) setRegistrationSkill(tryChangeSkillSlotIndex + 1, tryChangeSkillIndex);
        else S01_GLOBAL_OBJECT.Instance.Refuse(100410);        // not on a button
    }

    /// <param name="tryChangeSkillSlotIndex">From 1 on; the server knows the weapon.</param>
    public void setRegistrationSkill(int tryChangeSkillSlotIndex, int tryChangeSkillIndex) =>
        S02_NETWORK_OBJECT.Instance.T_SET_SKILL_HOTKEY(tryChangeSkillSlotIndex, tryChangeSkillIndex);

    /// <summary>The character used a skill: its buttons, and those of the same kind, rest for a moment.</summary>
    public void ACT_SKILL_UI(int currActSkillIndex)
    {
        if (reservationSkillList is null) return;
        if (currActSkillIndex == Shield)
        {
            for (var i = 0; i < SkillHotBtn.Length; i++)
                if (reservationSkillList[i] == Shield && SkillHotBtn[i] is { IsWaitingForSkill: true } tapped)
                {
                    tapped.SetActiveSkillActEffect();
                    return;
                }
            return;
        }
        Tables.GET_TYPE_INFO_WITH_SKILL_DATA(currActSkillIndex, out var type0, out var type1);
        for (var i = 0; i < SkillHotBtn.Length; i++)
        {
            Tables.GET_TYPE_INFO_WITH_SKILL_DATA(reservationSkillList[i], out var t0, out var t1);
            var rests = type1 is 4 or 5 ? t1 is 4 or 5 : t0 == type0 && t1 == type1 || reservationSkillList[i] == currActSkillIndex;
            if (rests) SkillHotBtn[i]?.SetActiveSkillActEffect();
        }
    }

    public void SetActiveBuffBgSkillEffectSpr(int index)
    {
        if (index >= 0) sprBuffBgEffect.ElementAtOrDefault(index)?.Initialze(true);
    }

    /// <summary>Shows which skills a rider can use, as the character mounted or dismounted.</summary>
    public void ResetHotBtnBlocks()
    {
        foreach (var button in SkillHotBtn) button?.SetBlockObj();
    }

    public void setMainWeapnIconSpr() => mainWeaponIconSpr?.SpriteName = "UI_Icon_normal_attack";

    /// <summary>Does nothing, as there is one page of skills.</summary>
    public void OnSkillChange(int dir) { }
}
