namespace Vantor.Game;

/// <summary>What leads a newcomer, and whoever wants to belong to nobody.</summary>
public sealed partial class UIInGame
{
    public UIGuide? Guide;

    /// <summary>The popups that ask whoever leaves his people, when he begins and when he means it.</summary>
    public UIVagabondDeclarePopup? VagabondFirstDeclarePopup { get; private set; }

    public UIVagabondDeclarePopup? VagabondDeclarePopup { get; private set; }

    /// <summary>Whether the character has not accepted his first quest yet.</summary>
    public bool IsFirstLogin => new QuestProgress(UtilitySetting.CurrentAvatar.mQuestInfo).Number == 0;

    public void OnClickGuide()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        if (Guide is null) return;
        var isShown = Guide.Object.IsActive;
        if (!isShown) CloseAllMinimapMenu();
        Guide.Object.IsActive = !isShown;
    }

    public void OnClick_L_MENU_OPEN()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        LeftTopMenu?.OnOpenMenu();
    }

    void GuideNewcomer()
    {
        if (Preferences.GetInt(UIGuide.WasRead) == 0) Guide?.CheckTutorial();
    }

    public void VagabondPopupUIOpen()
    {
        VagabondDeclarePopup ??= UIController.Make<UIVagabondDeclarePopup>("UIVagabondDeclare");
        VagabondDeclarePopup?.ActivateUI();
    }

    public void VagabondQuestPopupUIOpen()
    {
        VagabondFirstDeclarePopup ??= UIController.Make<UIVagabondDeclarePopup>("UIVagabondFirstDeclare");
        VagabondFirstDeclarePopup?.ActivateUI();
    }
}
