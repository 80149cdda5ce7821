namespace Vantor.Game;

/// <summary>The buttons of the skills that the player has chosen.</summary>
public sealed partial class UIInGameSkill : Component
{
    public void Reset() { }
    public void ACT_SKILL_UI(int currActSkillIndex) { }
    public void SetActiveBuffBgSkillEffectSpr(int index) { }
}
