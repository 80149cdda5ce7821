/*
 * Offers an explanation of automatic hunting as long as no stored mark says that it was dealt
 * with. OfferAutoCombatTutorial asks, and its popup calls back either AutoCombatTutorialOK, which
 * builds the tutorial, or AutoCombatTutorialCancel, which sets the mark.
 */
namespace Vantor.Game;

/// <summary>Who hunts automatically for the first time can have it explained.</summary>
public sealed partial class UIInGame
{
    const string WasOffered = "AutoCombatTutoial";

    public void OfferAutoCombatTutorial()
    {
        if (Preferences.GetInt(WasOffered) == 0)
            UIController.Instance?.OpenCommonPopup(600920, 600921, Color.White, AutoCombatTutorialOK, AutoCombatTutorialCancel);
    }

    public void AutoCombatTutorialOK()
    {
        UIController.Instance?.ClearPopup();
        // Without a screen or a prefab nothing opens, and the mark is not set here, so the offer
        // can come again.
        if (UIController.Instance is not { } screens || AssetLoad.CreateUIPrefabLoad("UIAutoCombatTutorialPopup") is not { } popup) return;
        VynGlue.AttachChild(popup, screens.Object, Vector3.Zero, Quaternion.Identity, Vector3.One);
        if (popup.Get<UIAutoCombatTutorialPopup>() is not { } tutorial) return;
        tutorial.Init();
        tutorial.SetTutorialStep(0);
    }

    public void AutoCombatTutorialCancel()
    {
        UIController.Instance?.ClearPopup();
        ForgetAutoCombatTutorial();
    }

    /// <summary>Forgets the explanation, which was read or declined.</summary>
    internal static void ForgetAutoCombatTutorial() => Preferences.Set(WasOffered, 1);
}
