/*
 * Walks the player through a fixed run of pages, opening the real menu and options behind them as
 * he goes. Init collects the pages and closes what could cover them, but shows none;
 * SetTutorialStep then shows one. SetNextStep first does what the page being left talks about,
 * then moves on, until the step past the last page closes the popup.
 */
namespace Vantor.Game;

/// <summary>Explains automatic hunting in five pages. Behind them opens what they are about: the menu, and its options for hunting.</summary>
public sealed class UIAutoCombatTutorialPopup : UISubPopupBase
{
    const int Pages = 5;

    /// <summary>Parent of the pages.</summary>
    public SceneObject? StepObj;

    public new int Step { get; private set; }

    SceneObject?[] StepObjs = [];
    UIOption? OptionUI;

    public void Init()
    {
        Step = 0;
        StepObjs = StepObj is null ? [] : [.. StepObj.Children.Take(Pages)];
        UIInGame.Instance?.CloseAllMinimapMenu();
        UIInGame.Instance?.Guide?.OnClickClose_GuideMenu();
    }

    public void SetTutorialStep(int step)
    {
        Step = step;
        // Past the last page the loop is skipped, so that page stays as it is until the popup
        // closes.
        for (var page = 0; page < StepObjs.Length && step < Pages; page++) StepObjs[page]?.IsActive = page == step;
        if (step >= Pages) TutorialComplete();
    }

    public void SetNextStep()
    {
        // Steps 3 and 4 open nothing and only advance; from 4 the next step is 5, which equals
        // Pages and completes the tutorial.
        if (UIInGame.Instance is { } hud)
            switch (Step)
            {
                case 0:
                    hud.Mainmenu?.SetMenuOpen();
                    break;
                case 1:
                    hud.Mainmenu?.OpenSystemOptionPage();
                    OptionUI = hud.Mainmenu?.UiOptionPanel;
                    break;
                case 2:
                    OptionUI?.OnClickAutoHuntingOptionSetting();
                    break;
            }
        SetTutorialStep(Step + 1);
    }

    public void TutorialComplete()
    {
        UIInGame.ForgetAutoCombatTutorial();
        Close();
    }
}
