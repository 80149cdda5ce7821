namespace Vantor.Game;

/// <summary>The form for account and password.</summary>
public sealed class AccountLogin : Component
{
    public TextInput? IdInput, PwInput;

    /// <summary>The area of the button, which takes no second press while the servers are looked for.</summary>
    public BoxCollider? LoginButton;

    public void Initialize()
    {
        S02_NETWORK_OBJECT.Instance.Close();
        FillInputs();
    }

    /// <summary>Fills the form with what was last signed in with.</summary>
    public void FillInputs()
    {
        IdInput?.Value = Preferences.GetText(LOGINPanelUI.StoredId);
        PwInput?.Value = Secrets.Get(LOGINPanelUI.StoredPassword);
    }

    public void SetActive(bool isActive)
    {
        Object.IsActive = isActive;
        if (isActive) UIController.Screen<BGPanelUI>()?.ChangeBgTexture(2);
    }

    public void OnClickAccountLogin()
    {
        if (LoginButton is { IsEnabled: false }) return;         // the Enter key asks too
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(1);
        if (IdInput?.Value is not { Length: > 0 } id) Ask(IdInput, 100005);                            // "enter an account"
        else if (PwInput?.Value is not { Length: > 0 } password) Ask(PwInput, 100006);                 // "enter a password"
        else StartRoutine(SignIn(id, password));
    }

    static void Ask(TextInput? missing, [TextId] int text)
    {
        TitleController.Refuse(text);
        missing?.Select();
    }

    IEnumerator<Wait> SignIn(string id, string password)
    {
        LoginButton?.IsEnabled = false;
        yield return Wait.For(LOGINPanelUI.FindServers(result =>
        {
            if (result == LocateAnswer.Success) UIController.Screen<LOGINPanelUI>()?.SetAccountData(id, password);
            LoginButton?.IsEnabled = true;                       // before the panel hides, which ends this routine
        }));
    }
}
