namespace Vantor.Game;

/// <summary>The buttons of what everybody can do, whatever the weapon.</summary>
public sealed partial class UICommonSkill : Component
{
    public void OnClick_COMMONSKILL_1() { }
}
