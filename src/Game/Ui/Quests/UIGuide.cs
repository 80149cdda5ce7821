using static Vantor.Game.UIGuideWindow;

namespace Vantor.Game;

/// <summary>The menu of the guides: what every newcomer must know, a page for each.</summary>
public sealed class UIGuide : Component
{
    public const string WasRead = "GuideTutoial";

    public SceneObject? Obj_GuideMenu;

    public UIGuideWindow? GuideWindow { get; private set; }

    public void Init() => ResetGuide();

    public void ResetGuide() => Obj_GuideMenu?.Hide();

    public void OnClickSkill() => CheckExistentPrefab(eGuide.Skill);
    public void OnClickPotion() => CheckExistentPrefab(eGuide.Potion);
    public void OnClickSubWeapon() => CheckExistentPrefab(eGuide.SubWeapon);
    public void OnClickCharacter() => CheckExistentPrefab(eGuide.Character);
    public void OnClickAtkMode() => CheckExistentPrefab(eGuide.AtkMode);

    public void CheckExistentPrefab(eGuide page)
    {
        if (GuideWindow.Exists()) GuideWindow.ActivateUI();
        else GuideWindow = UIController.Load<UIGuideWindow>("UIGuideWindow");
        GuideWindow?.SelectGuideMenu(page);
    }

    public void OnClickClose_GuideMenu()
    {
        if (GuideWindow.Exists()) GuideWindow.GuideObjDestory();
        ResetGuide();
    }

    /// <summary>Leads a newcomer through all pages, in each zone anew until he has seen the last one.</summary>
    public void CheckTutorial()
    {
        CheckExistentPrefab(eGuide.None);
        GuideWindow?.CheckTutorial();
    }
}
