using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A button of a skill. A tap uses it; who holds it for a second is offered other skills. An empty one cannot be touched.</summary>
public sealed class UISkillHotBtn : Component
{
    const int Shield = 82;                       // cools down for long, wherever it lies

    /// <summary>The sprite that darkens the button while the skill rests.</summary>
    public Sprite? SkillDeActiveBgSpr;

    /// <summary>The sprite that lights the button up while it is held.</summary>
    public Sprite? SkillBgSpr;

    public Sprite? SkillSpr;
    public BoxCollider? touchCollider;

    /// <summary>The object over a skill that a rider cannot use.</summary>
    public SceneObject? BlockObj;

    bool isPressed;
    int currSkillIndex, currSkillSlotIndex;
    int actCurrSkillSlotIndex = -1;              // of a tap that waits until the character acts
    bool activatePressedEffect;                  // it was held long enough
    float delayT = 1, delayDeltaT;               // in seconds
    bool deActiveSkillEffect;

    /// <summary>Whether the button was tapped, and the character did not act yet.</summary>
    public bool IsWaitingForSkill => actCurrSkillSlotIndex != -1;

    public void Initialize(int index, int skillIndex)
    {
        (currSkillSlotIndex, currSkillIndex) = (index, skillIndex);
        reset();
        setSkillSpr(skillIndex);
    }

    public void Reset()
    {
        SET_ACTIVE_GAMEOBJECT(false, SkillSpr);
        reset();
    }

    void reset()
    {
        (isPressed, activatePressedEffect, actCurrSkillSlotIndex, delayT, delayDeltaT) = (false, false, -1, 1, 0);
        SkillBgSpr?.FillAmount = 1;
        setDeActiveSkillBgSpr(false);
        SET_ENABLE_BOXCOLLIDER(false, touchCollider);
        SetBlockObj();
    }

    void setSkillSpr(int skillIndex)
    {
        SET_ACTIVE_GAMEOBJECT(skillIndex > 0, SkillSpr);
        SET_ENABLE_BOXCOLLIDER(skillIndex > 0, touchCollider);
        setDeActiveSkillBgSpr(skillIndex == Shield && USE_HOSIN_SKILL_DELAY_T_INITIATE);
        if (skillIndex > 0) SkillSpr?.SpriteName = IconOfSkill(skillIndex);
        else SkillBgSpr?.FillAmount = 0;
    }

    void setDeActiveSkillBgSpr(bool isActive)
    {
        SkillDeActiveBgSpr?.FillAmount = currSkillIndex == Shield && isActive ? HOSIN_UI_AMOUNT : 1;
        deActiveSkillEffect = isActive;
        SET_ACTIVE_GAMEOBJECT(isActive, SkillDeActiveBgSpr);
    }

    public void SetBlockObj()
    {
        if (BlockObj is null) return;
        S03_DATA_OBJECT.Instance.GET_TYPE_INFO_WITH_SKILL_DATA(currSkillIndex, out var type0, out var type1);
        BlockObj.IsActive = currSkillIndex != 0 && IsRidingAnimal() && (type1 == 1 && type0 < 3 || type1 is 4 or 5);
    }

    public void OnPressed() => Hold(true);

    public void OnReleased() => Hold(false);

    void Hold(bool isHeld)
    {
        isPressed = isHeld;
        SkillBgSpr?.FillAmount = 1;
    }

    public void OnClickSkillBtnAction()
    {
        if (isPressed || currSkillIndex < 1) return;                 // keys press empty ones, too
        S01_GLOBAL_OBJECT.Instance.Click();
        if (currSkillIndex == Shield)
        {
            if (USE_HOSIN_SKILL_DELAY_T_INITIATE)
            {
                S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10743);                // it rests
                return;
            }
            SkillDeActiveBgSpr?.FillAmount = HOSIN_UI_AMOUNT = 1;
        }
        actCurrSkillSlotIndex = currSkillSlotIndex;
        InputManager.Instance?.ACT_SKILL(currSkillIndex);
    }

    public void SetActiveSkillActEffect()
    {
        Hold(false);
        setDeActiveSkillBgSpr(true);
        actCurrSkillSlotIndex = -1;
    }

    protected override void Step()
    {
        if (currSkillIndex < 1)
        {
            SkillDeActiveBgSpr?.FillAmount = 1;
            SkillBgSpr?.FillAmount = 0;
            return;
        }
        if (deActiveSkillEffect && !isPressed && SkillDeActiveBgSpr is { } overlay) Rest(overlay);
        if (!isPressed)
        {
            (delayDeltaT, activatePressedEffect) = (0, false);
            SkillBgSpr?.FillAmount = 0;
        }
        else if (SkillBgSpr is { } light) BeHeld(light);
    }

    void Rest(Sprite overlay)
    {
        if (currSkillIndex != Shield) overlay.FillAmount -= Clock.FrameTime * GLOBAL_DELTA_T;
        else if (USE_HOSIN_SKILL_DELAY_T_INITIATE) overlay.FillAmount = HOSIN_UI_AMOUNT;
        if (currSkillIndex == Shield ? !USE_HOSIN_SKILL_DELAY_T_INITIATE : overlay.FillAmount <= 0) setDeActiveSkillBgSpr(false);
    }

    void BeHeld(Sprite light)
    {
        if (!activatePressedEffect)
        {
            delayDeltaT += Clock.FrameTime * GLOBAL_DELTA_T;
            if (delayDeltaT >= delayT) (delayDeltaT, activatePressedEffect) = (0, true);
            return;
        }
        light.FillAmount += Clock.FrameTime * GLOBAL_DELTA_T;
        if (light.FillAmount < 1) return;
        (activatePressedEffect, delayDeltaT, isPressed) = (false, 0, false);
        Pointer.AnswerHolds();                     // letting go must not use the skill
        UIInGame.Instance?.UISkillBtns?.SetActiveWeaponSkillLists(currSkillSlotIndex);
    }
}
