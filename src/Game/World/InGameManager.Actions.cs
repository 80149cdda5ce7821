using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What the buttons of the screen make the player's own character do.</summary>
public sealed partial class InGameManager
{
    const int NotWhileRiding = 10182;

    public InputManager? inputManager { get; private set; }

    /// <summary>Whether the character fights by itself, or runs fast, until the player says otherwise.</summary>
    public bool mAUTO_COMBAT_STATE, mFAST_RUN_STATE;

    /// <summary>Whether the player goes for players of his own people.</summary>
    public bool IsCao;

    void PrepareActions()
    {
        var actions = inputManager = new();
        actions.RESERVE_NORMAL_ATK(On_ACTIVE_NORMAL_ATK);
        actions.RESERVE_SKILL_SLOT(On_ACTIVE_SKILL);
        actions.RESERVE_LJUMP(On_ACTIVE_LJUMP);
        actions.RESERVE_SJUMP(On_ACTIVE_SJUMP);
        actions.RESERVE_DICE(On_ACTIVE_DICE);
        actions.RESERVE_PICKUP(On_ACTIVE_ITEM_PICKUP);
        actions.RESERVE_GREET(On_ACTIVE_GREET);
        actions.RESERVE_CHARGESIGN(On_ACTIVE_CHARGESIGN);
        actions.RESERVE_CHEER(On_ACTIVE_CHEER);
        actions.RESERVE_SITDOWN(On_ACTIVE_SITDOWN);
        actions.RESERVE_DRINK(On_ACTIVE_DRINK);
        actions.RESERVE_AUTOCOMBAT(On_ACTIVE_AUTOCOMBAT);
        actions.RESERVE_BUFFSKILL(On_ACTIVE_BUFFSKILL);
        actions.RESERVE_HIGH_BUFFSKILL(On_ACTIVE_HIGH_BUFFSKILL);
        actions.RESERVE_CHARGINGSKILL(On_ACTIVE_CHARGINGSKILL);
    }

    /// <summary>The player's own character, while it is in the world.</summary>
    PlayerActor? Own => Players is [{ mValidState: true } own, ..] ? own : null;

    /// <summary>The player's own character for what nobody can do on an animal; null, with a word to the player, while it rides.</summary>
    PlayerActor? OwnOnFoot
    {
        get
        {
            if (Own is not { IsRiding: true }) return Own;
            Global.SHOW_MESSAGE_1(NotWhileRiding);
            return null;
        }
    }

    /// <summary>What the last button asked for and cannot be done yet, and what the player reads if it never can.</summary>
    (Action Act, Func<bool> IsTime, int Excuse)? postponed;

    /// <summary>Until when it makes sense to do what the last button asked for.</summary>
    double patienceEnds;

    /// <summary>Where the stick pointed when the last button was pressed; -1 if it has rested then or since, null if that was a jump.</summary>
    float? stickAtPress;

    /// <summary>
    /// Does what a button asks for as soon as the server can be asked. Each degree of a turn is a request as well, so whoever runs in a bend always
    /// awaits an answer.
    /// </summary>
    /// <typeparam name="TRequest">What the server is asked then.</typeparam>
    internal void DoWhenFree<TRequest>(Action act) where TRequest : IRequest => DoWhen(Network.CanSend<TRequest>, act);

    /// <summary>Does what a button asks for as soon as the character can break off, or has ended, what it does now.</summary>
    /// <param name="endsBlow">Whether it also cuts a blow short.</param>
    void DoWhenFree(Action act, bool endsBlow = true, bool isJump = false) => DoWhen(() => IsFree(endsBlow), act, isJump);

    /// <summary>Does what a button asks for as soon as the character is free, but not anew for each tap that comes before he has done it.</summary>
    /// <param name="isAtIt">Whether the character does it already.</param>
    void DoOnce(Func<bool> isAtIt, Action act) => DoWhen(() => isAtIt() || IsFree(endsBlow: true), () =>
    {
        if (!isAtIt()) act();
    });

    bool IsFree(bool endsBlow) => Network.CanSend<ActionRequest>() && Own?.CHECK_ACTION_COMMAND_POSSIBLE(endsBlow) == true;

    /// <param name="isJump">Whether it leads away: then the stick, which does so too, does not call it off.</param>
    void DoWhen(Func<bool> isTime, Action act, bool isJump = false)
    {
        const float patience = 1;                                        // seconds
        (postponed, patienceEnds) = ((act, isTime, 0), Clock.Time + patience);
        stickAtPress = isJump ? null : MoveController.Instance?.mMOVE_TOUCH_ANGLE ?? -1;
        DoPostponed();
    }

    /// <summary>Puts off what the last button asked for until its target is near. The player is told if that does not come to pass.</summary>
    internal void PutOffUntilNear(Func<bool> isNear, Action act)
    {
        const int tooFar = 10188;
        postponed = (act, () => Network.CanSend<ActionRequest>() && isNear(), tooFar);
    }

    /// <summary>To be called before the character steers on, which is a request again.</summary>
    void DoPostponed()
    {
        if (postponed is not var (act, isTime, excuse)) return;
        var isOver = Clock.Time > patienceEnds || Own is not { IsAlive: true };
        if (!isOver && !isTime())
        {
            MindStick();
            return;
        }
        postponed = null;
        if (!isOver) act();
        else if (excuse != 0 && Own is { IsAlive: true }) Global.SHOW_MESSAGE_1(excuse);
    }

    /// <summary>
    /// Forgets what a button asked for when the player then pushes the stick, or turns it, in a blow, an art or a jump: he wants to get away, not to
    /// strike once more.
    /// </summary>
    void MindStick()
    {
        const float bend = 45;                                           // degrees
        if (stickAtPress is not { } before) return;
        if (MoveController.Instance is not { mMOVE_TOUCH_ANGLE: >= 0 and var stick }) stickAtPress = -1;
        else if (Own?.CHECK_ACTION_COMMAND_POSSIBLE(tCheckDoSkill: false) == false
            && (before < 0 || MathF.Abs(Geometry.Aside(stick - before)) > bend)) ForgetPostponed();
    }

    /// <summary>Forgets what a button asked for and could not be done yet. Whatever turns the player to something else calls it.</summary>
    internal void ForgetPostponed() => postponed = null;

    void On_ACTIVE_NORMAL_ATK() => DoWhenFree(() => Own?.DO_NORMAL_ATTACK(tCheckMessageState: true, tCheckPresentTarget: false), endsBlow: false);
    void On_ACTIVE_SJUMP() => DoWhenFree(() => OwnOnFoot?.DO_S_JUMP(), isJump: true);
    void On_ACTIVE_DICE() => OwnOnFoot?.DO_DICE();
    void On_ACTIVE_GREET() => DoWhenFree(() => OwnOnFoot?.DO_GREET());
    void On_ACTIVE_CHARGESIGN() => DoWhenFree(() => OwnOnFoot?.DO_CHARGESIGN());
    void On_ACTIVE_CHEER() => DoWhenFree(() => OwnOnFoot?.DO_CHEER());
    void On_ACTIVE_DRINK() => DoWhenFree(() => OwnOnFoot?.DO_DRINK());

    void On_ACTIVE_SITDOWN() =>
        DoOnce(() => Own is { ActionInfo.mIndex: ActionKind.SitsDown or ActionKind.StandsUp }, () => OwnOnFoot?.DO_SITDOWN_AND_STAND());

    /// <summary>Means the nearest thing; whoever stands idle goes and takes what is meant.</summary>
    void On_ACTIVE_ITEM_PICKUP()
    {
        if (OwnOnFoot is not null) setTargetForFieldItemActorState(1, 1, 1, 1);
    }

    void On_ACTIVE_LJUMP() => JumpFar(() =>
    {
        if (OwnOnFoot is { } own) UseSkill(own, S03_DATA_OBJECT.Instance.GetJumpSkillIndex(own.AvatarInfo.mTribe[0]));
    });

    /// <summary>Jumps as soon as the character is free. Who is in a long jump already comes down by it, and swimmers need no firm ground.</summary>
    void JumpFar(Action jump) => DoWhen(() => IsFree(endsBlow: true) || Network.CanSend<ActionRequest>()
        && Own is { ActionInfo.mIndex: var action } && (ActionKind.IsLongJump(action) || action is ActionKind.TreadsWater or ActionKind.Swims),
        jump, isJump: true);

    void On_ACTIVE_BUFFSKILL() =>
        Strengthen(static own => S03_DATA_OBJECT.Instance.GetWeaponBuffSkillIndex(own.AvatarInfo.mTribe[0], own.AvatarInfo.mWeapon));

    void On_ACTIVE_HIGH_BUFFSKILL() => Strengthen(static _ => 83);

    void On_ACTIVE_CHARGINGSKILL() => Strengthen(static own => S03_DATA_OBJECT.Instance.GetDamageSkillIndex(own.AvatarInfo.mTribe[0]));

    void Strengthen(Func<PlayerActor, int> skillOf)
    {
        if (Own is { } own && skillOf(own) is var skill) DoOnce(() => own.IsUsing(skill), () => UseSkill(own, skill));
    }

    static bool UseSkill(PlayerActor own, int skill) =>
        own.DO_SKILL(skill, tCheckMessageState: true, tCheckPresentTarget: false, tLimitAttackObjectNum: 1);

    internal void On_ACTIVE_SKILL(int currSkillIndex)
    {
        if (Own is not { } own) return;
        var (tables, tribe, weapon) = (S03_DATA_OBJECT.Instance, own.AvatarInfo.mTribe[0], own.AvatarInfo.mWeapon);
        if (currSkillIndex == tables.GetRunSkillIndex(tribe)) ToggleFastRun();
        else if (currSkillIndex == tables.GetJumpSkillIndex(tribe)) JumpFar(Use);
        else if (currSkillIndex == tables.GetAttack03SkillIndex(tribe, weapon) || currSkillIndex == tables.GetAttack08SkillIndex(tribe, weapon))
            DoWhenFree(() => StrikeAround(own, currSkillIndex));
        else if (own.CheckAttackSkill(currSkillIndex)) DoWhenFree(Use);
        else DoOnce(() => own.IsUsing(currSkillIndex), Use);

        void Use()
        {
            if (UseSkill(own, currSkillIndex) && currSkillIndex is not (20 or 39)) UIController.Instance?.InputTimer.ResumeInputTimer();
        }
    }

    void ToggleFastRun()
    {
        if (OwnOnFoot is not null) SwitchFastRun(!mFAST_RUN_STATE);
    }

    void SwitchFastRun(bool isOn)
    {
        mFAST_RUN_STATE = isOn;
        Preferences.Set("IsRunState", isOn ? 1 : 0);
        BroadCastMessenger.Broadcast(BCMsgID.UI_FAST_RUN);
    }

    static void StrikeAround(PlayerActor own, int skill)
    {
        if (own.IsRiding) Global.SHOW_MESSAGE_1(10029);
        else if (Check_SiegeZone()) Global.SHOW_MESSAGE_1(10183);
        else if (own.DO_REGION_ATTACK_SKILL(skill)) UIController.Instance?.InputTimer.ResumeInputTimer();
    }

    void On_ACTIVE_AUTOCOMBAT()
    {
        if (Own is not { } own || inputManager is null) return;
        if (IsCao || pvpMode == PVPMODE.CAO || mAUTO_COMBAT_STATE) SwitchAutoCombat(false);
        else if (!own.IsInDuel)
        {
            SwitchAutoCombat(true);
            own.mAUTO_HUNT_POST_COORD = own.GetCoord1();
        }
        BroadCastMessenger.Broadcast(BCMsgID.UI_AUTO_COMBAT);
        inputManager.IsPressAuto = false;
    }

    void SwitchAutoCombat(bool isOn)
    {
        mAUTO_COMBAT_STATE = isOn;
        Preferences.Set("IsAutoState", isOn ? 1 : 0);
        INITIALIZE_CURR_SET_TARGET();
    }
}
