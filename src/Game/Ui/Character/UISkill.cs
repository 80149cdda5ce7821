namespace Vantor.Game;

/// <summary>The page of the skills that the character has, and could learn.</summary>
public partial class UISkill : UIObjContents
{
    public void UpdateSkillInfoList() { }
}
