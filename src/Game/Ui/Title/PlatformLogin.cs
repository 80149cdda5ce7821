/*
 * Turns a press on a sign-in button into a call to SocialManager, a guest's sign-in, or the form
 * for account and password. A guest's data goes into the shared S01_GLOBAL_OBJECT, from which
 * LOGINPanelUI goes on to the servers. Of the handlers here, only OnClickPlatformLogin heeds the
 * retry timer.
 */
namespace Vantor.Game;

/// <summary>The buttons with which a phone signs in: a platform's account, or a guest that the phone remembers.</summary>
public sealed class PlatformLogin : Component
{
    /// <summary>The name under which the guest's identifier is remembered.</summary>
    public const string StoredGuest = "GuestID";

    const float SecondsBetweenTries = 10;

    public LoginBtnControl? androidRoot, iosRoot;

    /// <summary>The object that carries the <see cref="SocialManager"/>.</summary>
    public SceneObject? Gpgs { get; private set; }

    /// <summary>Whether the platform was asked a moment ago.</summary>
    public bool IsLoginButtonClick { get; private set; }

    static LOGINPanelUI? Login => UIController.Screen<LOGINPanelUI>();

    /// <summary>
    /// Decides for Apple and guests; the Google and Facebook handlers look at ASSET_BUNDLE_MODE
    /// alone.
    /// </summary>
    static bool HasOnlyTheForm => !S00_APP_DEF.SOCIAL_LOGIN_CHECK || !S00_APP_DEF.ASSET_BUNDLE_MODE;

    public void Initialize()
    {
        IsLoginButtonClick = false;
        Gpgs = SocialManager.Instance.Object;
        androidRoot?.Object.Show();
        iosRoot?.Object.Hide();
        androidRoot?.SetAndroidButtons();
    }

    public void SetActive(bool isActive) => Object.IsActive = isActive;

    public void OnClickPlatformLogin()
    {
        if (IsLoginButtonClick) return;
        // Starts before the mode is checked, so a press that only leads to the form also blocks
        // the next ones for ten seconds.
        PlayRetryLoginTimer();
        Click();
        if (!S00_APP_DEF.ASSET_BUNDLE_MODE)
        {
            Login?.ChangeStep(1);
            return;
        }
        S01_GLOBAL_OBJECT.Instance.mLoginType = GlobalEnumList.E_LOGIN_TYPE.E_GOOGLE;
        SocialManager.Instance.GPGS_Login();
    }

    public void PlayRetryLoginTimer()
    {
        IsLoginButtonClick = true;
        // Drops the pending call, so that a restart gets its full time: started at 0 and again at
        // 4 seconds, the block ends at 14, not at 10.
        CancelCalls(AllowRetry);
        CallAfter(SecondsBetweenTries, AllowRetry);
    }

    void AllowRetry() => IsLoginButtonClick = false;

    public void OnClickFacebookLogin()
    {
        Click();
        if (S00_APP_DEF.ASSET_BUNDLE_MODE) SocialManager.Instance.FacebookSignIn();
        else Login?.ChangeStep(1);
    }

    public void OnClick_IOSLogin()
    {
        Click();
        if (HasOnlyTheForm) Login?.ChangeStep(1);
        else SocialManager.Instance.AppleSignIn();
    }

    public void OnClick_GuestLogin()
    {
        // A remembered identifier signs in at once; a missing or empty one leads to the question
        // first.
        if (HasOnlyTheForm) Login?.ChangeStep(1);
        else if (Preferences.GetText(StoredGuest) is { Length: > 0 } guest) SignInAsGuest(guest);
        else
            UIController.Instance?.SetActive_ConfirmPopup(
                VynStringTable.Get(10517), VynStringTable.Get(11985), "", CreateGuest, RefuseGuest);       // "a guest lives on this device only"
    }

    void CreateGuest()
    {
        var guest = Guid.NewGuid().ToString();
        // Kept before signing in, so that the next press finds the same guest and asks nothing.
        Preferences.Set(StoredGuest, guest);
        SignInAsGuest(guest);
        UIController.Instance?.ClearPopup();
    }

    static void RefuseGuest()
    {
        S01_GLOBAL_OBJECT.Instance.mGuest = false;
        UIController.Instance?.ClearPopup();
    }

    static void SignInAsGuest(string guest)
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        (global.SocialID, global.UserEmailAdress) = (guest, "");
        (global.mGuest, global.mLoginType) = (true, GlobalEnumList.E_LOGIN_TYPE.E_GUEST);
        // Comes last, because step 0 starts a routine that waits for SocialID or mGuest; it does
        // so only while mPRESENT_DEVICE_STATE is 1.
        Login?.ChangeStep(0);
    }

    public void OnClickExit()
    {
        Click();
        Login?.ChangeStep(1);
    }

    static void Click() => S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(1);
}
