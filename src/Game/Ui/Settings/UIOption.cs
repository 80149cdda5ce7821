namespace Vantor.Game;

/// <summary>What the player can choose about the game.</summary>
public partial class UIOption : UIObj
{
    public void UpdateData() { }
    public void OnClickAutoHuntingOptionSetting() { }
}
