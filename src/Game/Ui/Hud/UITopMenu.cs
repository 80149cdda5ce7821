namespace Vantor.Game;

/// <summary>The bar over the pages of the main menu.</summary>
public sealed partial class UITopMenu : UIObj
{
    public void OnClickExitBtn() { }
    public void UpdateTopMenu() { }
    public void SetMenuNameLabel(int menuIndex, int isShorcut) { }
}
