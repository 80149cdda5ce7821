/*
 * Shows the skill on one button and, once armed, asks the server to put the waiting skill there.
 * The manager fills it through SetSkillHotKeyData, arms it with SetReadyRegistrationHotSkill and
 * disarms it with Reset. A click only sends the request; the picture stays until the manager sets
 * the data again.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>One of the buttons in <see cref="UIQuickSlotManager"/>.</summary>
public sealed class UIQuickSlot : Component
{
    const int Shield = 82;                       // lies on one button only

    public Sprite? QuickSlotSkillIconSpr;

    /// <summary>The picture that is shown while a skill waits for a button.</summary>
    public Sprite? QuickSlotSkillSelectSpr;

    /// <summary>
    /// Counted from 0, as the manager numbers its buttons.
    /// </summary>
    int currSkillHotkeySlotIndex;
    bool isRegistrationReady;

    public void Initialize()
    {
        Reset();
        SET_ACTIVE_GAMEOBJECT(false, QuickSlotSkillIconSpr);
        setActiveSelectSpr(false);
    }

    public void SetSkillHotKeyData(int hotkeyIndex, int skillIndex, Atlas? currSprAtlas)
    {
        currSkillHotkeySlotIndex = hotkeyIndex;
        setSkillIconSpr(skillIndex, currSprAtlas);
    }

    /// <summary>
    /// A null atlas keeps the one already set. A skill below 1 means an empty button and gets the
    /// plus picture.
    /// </summary>
    public void setSkillIconSpr(int skillIndex, Atlas? sprAtlas)
    {
        if (sprAtlas is not null) QuickSlotSkillIconSpr?.Atlas = sprAtlas;
        QuickSlotSkillIconSpr?.SpriteName = skillIndex < 1 ? "UI_BTN_PLUS_42X42" : IconOfSkill(skillIndex);
        SET_ACTIVE_GAMEOBJECT(true, QuickSlotSkillIconSpr);
    }

    public void SetReadyRegistrationHotSkill(bool isRegistration)
    {
        isRegistrationReady = isRegistration;
        setActiveSelectSpr(true);
    }

    public void setActiveSelectSpr(bool isActive) => SET_ACTIVE_GAMEOBJECT(isActive, QuickSlotSkillSelectSpr);

    public void Reset() => isRegistrationReady = false;

    public void OnClickSelectSkillQuickSlot()
    {
        // Touches count only between arming and Reset; the skill itself is kept by the manager
        // above, not here.
        if (!isRegistrationReady || Object.GetAbove<UIQuickSlotManager>() is not { } slots) return;
        var skill = slots.CurrReadyRegistrationSkillIndex;
        // Refused whichever button was touched, since only the skill is looked up.
        if (skill == Shield && IsContainHotkeySkillInfo(Shield)) S01_GLOBAL_OBJECT.Instance.Refuse(100339);
        else
        {
            S01_GLOBAL_OBJECT.Instance.Click();
            setRegistrationSkill(currSkillHotkeySlotIndex, skill);
        }
    }

    /// <summary>
    /// The message counts buttons from 1, so button 0 goes out as 1 and button 3 as 4.
    /// </summary>
    public void setRegistrationSkill(int currRegistrationSlotIndex, int currRegistrationSkillIndex) =>
        S02_NETWORK_OBJECT.Instance.T_SET_SKILL_HOTKEY(currRegistrationSlotIndex + 1, currRegistrationSkillIndex);
}
