namespace Vantor.Game;

/// <summary>One language in the options. Choosing another one starts the title again in it.</summary>
public sealed class UILanguageCheckBox : Component
{
    const int Taiwan = 41, Korean = 23, English = 10, Russian = 30, Turkish = 37;

    public Label? Label;
    public SceneObject? CheckObj;

    /// <summary>Number of the language.</summary>
    public int Lang;

    /// <summary>Whether the language is the one that the game speaks.</summary>
    public bool IsChecked { get; private set; }

    public void UpdateUI(int lang)
    {
        IsChecked = lang == Lang;
        CheckObj?.IsActive = IsChecked;
        Label?.Color = IsChecked ? Color.FromBytes(255, 235, 4, 255) : Color.White;
    }

    public void OnClickChangeLanguageTW() => Ask(ChangeLanguageTW);
    public void OnClickChangeLanguageKR() => Ask(ChangeLanguageKR);
    public void OnClickChangeLanguageEN() => Ask(ChangeLanguageEN);
    public void OnClickChangeLanguageRUS() => Ask(ChangeLanguageRUS);
    public void OnClickChangeLanguageTUR() => Ask(ChangeLanguageTUR);

    void Ask(Action change)
    {
        if (!IsChecked) UIController.Instance?.SetActiveQAPopup(QA_POPUP_TYPE.CHANGE_LANGUAGE, "", change, ChangeLanguageCancel);
    }

    public void ChangeLanguageTW() => ChangeLanguage(Taiwan);
    public void ChangeLanguageKR() => ChangeLanguage(Korean);
    public void ChangeLanguageEN() => ChangeLanguage(English);
    public void ChangeLanguageRUS() => ChangeLanguage(Russian);
    public void ChangeLanguageTUR() => ChangeLanguage(Turkish);

    public void ChangeLanguageCancel() => UIController.Instance?.ClearPopup();

    /// <summary>Changes the language: texts and tables change together or not at all.</summary>
    void ChangeLanguage(int lang)
    {
        var (options, global) = (OptionData.Instance, S01_GLOBAL_OBJECT.Instance);
        var previous = options.OptionSetting.Language;
        options.OptionSetting.Language = lang;
        if (!S05_PATCH_LOGIC.LoadData())
        {
            options.OptionSetting.Language = previous;
            S05_PATCH_LOGIC.LoadData();
            ChangeLanguageCancel();
            global.SHOW_MESSAGE_1(600020);                           // it could not be changed
            return;
        }
        options.SaveOptionSettingData();
        global.ReturnToTitle(step: 1);
    }
}
