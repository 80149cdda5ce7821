/*
 * Gives each of three buttons a fixed skill number and turns a tap into the use of that skill. Use
 * runs its checks in order, and the first that fails shows its message and ends the tap. Only a
 * tap that passes them reaches the button's entry in partySkills.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The three skills that a party uses together.</summary>
public sealed class UIPartySkillManager : Component
{
    const int FirstSkill = 79, PortalSkill = 80;

    public UIPartySkill?[] partySkills = [];

    public void Initialize()
    {
        for (var i = 0; i < partySkills.Length; i++) partySkills[i]?.Initialize(FirstSkill + i);
    }

    public void OnClickPartySkill_0() => Use(0);
    public void OnClickPartySkill_1() => Use(1);
    public void OnClickPartySkill_2() => Use(2);

    void Use(int button)
    {
        // Button 1 gives 79 + 1 = 80, the portal skill, so it alone faces the distance check
        // below.
        var (skill, global) = (FirstSkill + button, S01_GLOBAL_OBJECT.Instance);
        if (!HasPartySkill(skill)) global.SHOW_MESSAGE_1(100350);
        else if (!HasParty()) global.SHOW_MESSAGE_1(100588);
        else if (!IsEnoughMemberForPartySkillActive()) global.SHOW_MESSAGE_1(100589);
        else if (!IsPossibleToUsePartySkill(skill)) global.SHOW_MESSAGE_1(100590);                       // no room for the others
        else if (skill == PortalSkill && !CheckDistanceWithPortal(skill)) global.SHOW_MESSAGE_1(100622);  // too near to a portal
        else
        {
            global.Click();
            partySkills.ElementAtOrDefault(button)?.OnClickActivePartySkill();
        }
    }
}
