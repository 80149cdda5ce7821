/*
 * Passes the use of a party skill to the input manager and runs a sweep over its button
 * afterwards. Each step first blocks or frees the button, then advances the sweep if a click has
 * started one.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A button of <see cref="UIPartySkillManager"/>.</summary>
public sealed class UIPartySkill : Component
{
    /// <summary>The sprite that sweeps over the button for a second after its use.</summary>
    public Sprite? PartySkillsBg;

    public Sprite? PartySkillsBlockSpr, PartySkillBlockLockSpr;

    /// <summary>The area that takes the touches while the skill cannot be used.</summary>
    public BoxCollider? PartySkillsBlockObj;

    int _currPartySkillIndex;
    float _deltaDelayT;
    bool _isActiveDelay;

    public void Initialize(int partySkillIndex)
    {
        _currPartySkillIndex = partySkillIndex;
        initialize();
    }

    public void initialize()
    {
        if (PartySkillsBlockSpr is not null && PartySkillsBlockObj is not null) reset();
    }

    void reset()
    {
        PartySkillsBg?.FillAmount = 0;
        (_isActiveDelay, _deltaDelayT) = (false, 0);
    }

    public void OnClickActivePartySkill()
    {
        PartySkillsBg?.FillAmount = 1;
        _isActiveDelay = true;
        InputManager.Instance?.ACT_SKILL(_currPartySkillIndex);
    }

    protected override void Step()
    {
        setPartySkillActive(HasPartySkill(_currPartySkillIndex));
        if (!_isActiveDelay) return;
        // Scaled time gathers towards 1 while the fill runs down: at 0.25 the sprite is still
        // three quarters full. Reaching 1 ends the sweep and clears the time for the next use.
        _deltaDelayT += Clock.FrameTime * GLOBAL_DELTA_T;
        PartySkillsBg?.FillAmount = 1 - _deltaDelayT;
        if (_deltaDelayT >= 1) reset();
    }

    void setPartySkillActive(bool isLearned)
    {
        var isUsable = isLearned && !IsRidingAnimal();
        PartySkillsBlockSpr?.SpriteName = isUsable ? "UI_IMG_SKILL_ICON_LIGHT" : "UI_JOYPAD_BTN_78X78";
        SET_ENABLE_BOXCOLLIDER(!isUsable, PartySkillsBlockObj);
        // Riding blocks a learned skill as well, but the lock shows only for one that is not
        // learned.
        PartySkillBlockLockSpr?.IsEnabled = !isLearned;
    }
}
