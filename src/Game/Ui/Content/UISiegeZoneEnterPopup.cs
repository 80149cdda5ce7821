namespace Vantor.Game;

/// <summary>Leads into a castle that is about to be stormed.</summary>
public sealed partial class UISiegeZoneEnterPopup : UIObj
{
    /// <param name="npc">0 when no townsperson was asked.</param>
    public void ActivateUI(int npc) { }
}
