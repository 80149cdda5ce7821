namespace Vantor.Game;

/// <summary>Offers the skills with which the character could hunt by itself. Its rows are <see cref="UISkillItem_New"/>.</summary>
public partial class UIOptionSkillList : Component
{
    public void SetSkillInfo(int currSelectSkillIndex, int currSelectItemIndex) { }
    public void SetRegistrationCurrSkill(int skillIndex) { }
}
