namespace Vantor.Game;

/// <summary>Lets a guest keep his characters by linking them to an account.</summary>
public sealed class UIAccountLinkPopup : UISubPopupBase
{
    public Grid? platformGrid;
    public SceneObject? iosCheck;

    protected override void Enabled() => Listen(BCMsgID.SERVER_SOCIAL_LINK_FINISH, DeActive);

    public void Init() { }

    public void DeActive() => Object.Hide();

    public void OnClickFacebookLinkButton() => SocialManager.Instance.FacebookSignInLink();

    public void OnClickGoogleLinkButton() { }

    public void OnClickIOSLinkButton() { }

    public void OnClickBackButton() => Close();
}
