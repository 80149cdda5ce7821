namespace Vantor.Game;

/// <summary>What a siege asks of its guilds.</summary>
public sealed partial class UISiegePopup : UIObj
{
    public void ActivateUI(int page, int npc, int objectIndex) { }
}
