namespace Vantor.Game;

/// <summary>What the world calls. Each member moves to the file of its subject then.</summary>
public sealed partial class UIInGame
{
    public void Initialize() { }
    public void OnClickAutoCombat() { }
    public void OnClickCamFixRotBtn() { }
    public void SetActivateOutLawBtn(int state) { }
    public void ActiveAutoButton(bool isActive) { }
    public void CheckActiveMiniMap() { }
    public void Check_SuperImproveEvent() { }
}
