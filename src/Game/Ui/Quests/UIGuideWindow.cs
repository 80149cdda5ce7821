namespace Vantor.Game;

/// <summary>How to play, in five pages.</summary>
public sealed class UIGuideWindow : UIObj
{
    public enum eGuide { None = -1, Skill, Potion, SubWeapon, Character, AtkMode }

    /// <summary>The pages in the order of <see cref="eGuide"/>.</summary>
    public SceneObject?[] Obj_Guide = [];

    public SceneObject? CloseBtn, Obj_TutorialNextBtn;

    /// <summary>The last page that a newcomer has read.</summary>
    public eGuide eTutorial = eGuide.None;

    public override void ActivateUI()
    {
        Object.Show();
        base.ActivateUI();
    }

    public override void DeActivateUI()
    {
        Object.Hide();
        base.DeActivateUI();
    }

    public void SelectGuideMenu(eGuide page)
    {
        if (page is >= eGuide.Skill and <= eGuide.AtkMode) OnGuide(page);
    }

    public void OnGuide(eGuide page)
    {
        if (page != eGuide.None) Object.Show();
        for (var i = 0; i < Obj_Guide.Length; i++) Obj_Guide[i]?.IsActive = i == (int)page;
    }

    public void OnClickSkill() => OnGuide(eGuide.Skill);
    public void OnClickPotion() => OnGuide(eGuide.Potion);
    public void OnClickSubWeapon() => OnGuide(eGuide.SubWeapon);
    public void OnClickCharacter() => OnGuide(eGuide.Character);
    public void OnClickAtkMode() => OnGuide(eGuide.AtkMode);

    public void OnClickClose_GuideWindow() => DeActivateUI();

    public void OnClickNext_GuideTutorial() => CheckTutorial();

    /// <summary>Turns to the next page for a newcomer. Behind the last one he has read them all.</summary>
    public void CheckTutorial()
    {
        if (eTutorial == eGuide.AtkMode)
        {
            Preferences.Set(UIGuide.WasRead, 1);
            GuideObjDestory();
            return;
        }
        if (eTutorial == eGuide.None) ButtonSwap(false);
        OnGuide(++eTutorial);
    }

    public void ButtonSwap(bool isActive)
    {
        CloseBtn?.IsActive = isActive;
        Obj_TutorialNextBtn?.IsActive = !isActive;
    }

    public void GuideObjDestory()
    {
        UIController.Instance?.RemoveCurrentSceneUIPrefabs(this);
        Object.Destroy();
    }
}
