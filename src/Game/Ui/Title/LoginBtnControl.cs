/*
 * Shows or hides sign-in buttons for a platform and then arranges the grid again; buttons that a
 * method does not name stay as they were.
 */
namespace Vantor.Game;

/// <summary>A platform's row of sign-in buttons.</summary>
public sealed class LoginBtnControl : Component
{
    const float FirstWithApple = 13;

    public Grid? grid;
    public SceneObject? googleBtn, facebookBtn, guestBtn, iosBtn;

    public void SetAndroidButtons()
    {
        googleBtn?.Show();
        facebookBtn?.Hide();
        grid?.Arrange();
    }

    public void SetIosButtons()
    {
        facebookBtn?.Show();
        guestBtn?.Show();
        // 13 shows the button, 12 hides it.
        iosBtn?.IsActive = S01_GLOBAL_OBJECT.Instance.iosDeviceVersion >= FirstWithApple;
        grid?.Arrange();
    }
}
