/*
 * Keeps one quit popup at a time, separate from the shared question popup.
 */
namespace Vantor.Game;

/// <summary>Asks whether to end the game.</summary>
public sealed partial class UIController
{
    SceneObject? objQuitPopup;

    public void OpenQuitPopup()
    {
        if (objQuitPopup is null) loadQuitPopup();
    }

    void loadQuitPopup()
    {
        objQuitPopup = Attach(AssetLoad.CreateUIPrefabLoad("UIPopUpQuit"), Object, InFrontOfAll);
        objQuitPopup?.Show();
    }

    public void OnCloseQuitPopup()
    {
        objQuitPopup?.Destroy();
        // OpenQuitPopup and IsWindowOpen test this for null, so it must not outlast the popup.
        objQuitPopup = null;
    }
}
