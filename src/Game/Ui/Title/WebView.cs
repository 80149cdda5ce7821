/*
 * Opens the help page with a query made of name and value pairs, and the privacy page inside the
 * game through WebViewBG. The full set of player and device details goes out on the first run;
 * ServiceCenter sends the game code alone.
 */
namespace Vantor.Game;

/// <summary>Leads to the help desk, and tells it who asks and on what he plays.</summary>
public sealed class WebView : Component
{
    protected override void FirstRun() => OpenHelpDesk();

    public static void OpenHelpDesk() => Open(
        ("n", Global.GameCode),
        ("user_app_id", Global.UserEmailAdress),
        ("user_nickname", UtilitySetting.CurrentAvatar.mAvatarName),
        ("device_info", Platform.DeviceModel),
        ("game_ver", Global.ClientVersion ?? App.Version),
        ("os_ver", Platform.SystemText),
        ("platform", $"{Global.PlatformCode}"));

    public void Login() => WebViewBG.Open(S00_APP_DEF.Settings.PrivacyPage, UIController.Instance?.Object);

    public void ServiceCenter() => Open(("n", Global.GameCode));

    static void Open(params ReadOnlySpan<(string Name, string? Value)> about)
    {
        // Only values are escaped, so names must already suit a URL. The value "a&b" becomes
        // a%26b, and null becomes empty.
        var query = string.Join('&', about.ToArray().Select(static one => $"{one.Name}={Uri.EscapeDataString(one.Value ?? "")}"));
        WebPage.Open($"{S00_APP_DEF.Settings.HelpPage}?{query}");
    }
}
