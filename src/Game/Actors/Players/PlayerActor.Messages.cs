using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>What the server says that the character does, and what has happened to it.</summary>
public sealed partial class PlayerActor
{
    // Rows of G_OBJECT_FOR_AVATAR.mSkillBuffInfo. The last two are known only to the client: held fast, and set free.
    const int SpeedRow = 8, LockRow = 11, FreeRow = 12;

    const int Splash = 401;

    public override void R_G_ACTION_INFO_OK(in G_ACTION_INFO tG_ACTION_INFO)
    {
        ref var action = ref ActionInfo;
        var isNew = action.mIndex != tG_ACTION_INFO.mIndex;
        var wasOnWay = CHECK_MOVE_ACTION_STATE();
        action.Assign(tG_ACTION_INFO);
        if (IsOnWater)
        {
            if (action.mIndex == LongJumpStarts) StartEffect(13, 2);
            S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Splash);
        }
        if (IsStanding(action.mIndex) || action.mIndex == SitsMounted) ResetLockAndFreeSkill();
        CHANGE_ACTION(action.mIndex, false, isNew, isNew, isNew, 0);         // one that is repeated begins anew in silence
        if (action.mIndex == Appears) StartEffect(5, 0);
        if (action.mIndex == LongJumpFalls) mJumpPresentSpeed = 50;
        if (IsLocal) HearOfOwnAction(action, wasOnWay);
        if (action.mIndex == PartyStance && InGameManager.Instance is { } world && AvatarInfo.mPartyName == world.Players[0]?.AvatarInfo.mPartyName)
            world.CREATE_PARTY_SKILL_EFFECT_OBJECT(0, PartyStance, ClientIndex, Sort, ObjectIndex, UniqueNumber, action);
    }

    /// <summary>Whether the server only repeats what the player's own character does already: moves run ahead of it.</summary>
    public bool IsMereEcho(int tActionIndex) => tActionIndex switch
    {
        LongJumpFalls or Rides or Swims => true,
        SitsMounted or TreadsWater => tActionIndex == ActionInfo.mIndex,
        _ => IsRunning(tActionIndex) || IsStanding(tActionIndex) && tActionIndex == ActionInfo.mIndex,
    };

    void HearOfOwnAction(in G_ACTION_INFO action, bool wasOnWay)
    {
        // Whoever chose the way to a quest before this answer came, as in a fight, sets out afterwards.
        if (wasOnWay || action.mIndex is Dies or DiesMounted) S01_GLOBAL_OBJECT.Instance.GiveUpWay();
        else S01_GLOBAL_OBJECT.Instance.mAUTO_MOVE_STATE = false;
        if (IsStrikingPlainly) UIController.Instance?.InputTimer.ResumeInputTimer();         // who fights is not idle: blows follow by themselves
        switch (action.mIndex)
        {
            case Works or WorksMounted: ShowWork(action.mSkillIndex); break;
            case Teleports: StartEffect(41, 3); break;
            case TeleportsMounted: StartEffect(41, 2); break;
            case PartyStance: StopAutoCombat(); break;
        }
    }

    /// <summary>Shows how far work is that takes time.</summary>
    static void ShowWork(int work)
    {
        if (UIController.Screen<UITopMenu>() is { Object.IsActive: true } menu)
            menu.OnClickExitBtn();
        (float Seconds, int Text)? gauge = work switch
        {
            0 => (10, 10002),
            >= 1 and <= 4 => (5, 10002 + work),
            5 or 6 => (30, 10002 + work),
            >= 7 and <= 9 => (10, 12113),
            ItemNumber.DemonSeal or ItemNumber.GreatDemonSeal => (30, 12234),
            _ => null,
        };
        if (gauge is var (seconds, text)) S01_GLOBAL_OBJECT.Instance.SHOW_GAUGE(seconds, VynStringTable.Get(text));
    }

    static void StopAutoCombat()
    {
        if (InGameManager.Instance is { mAUTO_COMBAT_STATE: true }) UIInGame.Instance?.OnClickAutoCombat();
    }

    /// <summary>Whether a skill holds the character fast.</summary>
    public bool IsHeld => AvatarInfo.mSkillBuffInfo[LockRow, 0] > 0;

    /// <summary>Notes that a skill holds the character fast, or sets it free.</summary>
    public void MarkHeld(bool isFree)
    {
        var (buffs, row) = (AvatarInfo.mSkillBuffInfo, isFree ? FreeRow : LockRow);
        buffs[row, 0] = buffs[row, 1] = isFree ? 2 : 1;
        UIInGame.Instance?.UICharacterInfo?.UpdateCharacterBuffInfo();
    }

    /// <summary>Forgets that skills held or freed the character, now that he stands free.</summary>
    public void ResetLockAndFreeSkill()
    {
        var buffs = AvatarInfo.mSkillBuffInfo;
        foreach (var row in (ReadOnlySpan<int>)[LockRow, FreeRow])
            if (buffs[row, 1] > 0) buffs[row, 0] = buffs[row, 1] = 0;
        UIInGame.Instance?.UICharacterInfo?.UpdateCharacterBuffInfo();
    }

    /// <param name="type">0: the character has risen by a level; others: it has fallen.</param>
    public void LevelUpAndDown(int type) => StartEffect(type == 0 ? 6 : 7, 0);

    /// <summary>Shows the ring on the ground in which the two fight.</summary>
    public void EnterDuel() => StartEffect(13, 6);

    public void HitEffect(int tDamage) => Bleed(9, tDamage, AvatarInfo.mLifeInfo[0]);
}
