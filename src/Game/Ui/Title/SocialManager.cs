using System.Buffers.Text;
using System.Text.Json;
using Login = Vantor.Game.GlobalEnumList.E_LOGIN_TYPE;

namespace Vantor.Game;

/// <summary>
/// Signs in with other companies' accounts, or links a guest's characters to one. What a service tells is kept by the
/// global object, from which the request to the game server is made.
/// </summary>
public sealed class SocialManager : Component
{
    static readonly JsonSerializerOptions claims = new() { IncludeFields = true };

    static SocialManager? instance;

    public static SocialManager Instance => Lasting.Get(ref instance, "GPGS");

    protected override void Created()
    {
        if (!Platform.BeginReports("Google", shortestVisit: TimeSpan.FromSeconds(10), longestPause: TimeSpan.FromMinutes(30)))
            Log.Detail("There is no analytics service");
    }

    public void GPGS_Login() => Platform.SignIn.SignIn(SignInService.GooglePlay, answer =>
    {
        if (answer.Error is not null)
        {
            Log.Detail($"Signing in with Google Play: {answer.Error}");
            TitleController.Refuse(Platform.SignIn.IsSupported(SignInService.GooglePlay) ? 10181 : 11981);     // "failed", "not supported"
            return;
        }
        Keep(Login.E_GOOGLE, answer.UserId, answer.Email);
        if (answer.UserId == "" || answer.Email == "")
        {
            Global.Refuse(100542);                                                  // "no account was chosen"
            GPGS_LogOut();
            Global.STOP_BGM_SOUND();
            StartOver();
        }
        else GoOn();
    });

    /// <summary>Signs in with Google Play for somebody who only wants to know whether it worked.</summary>
    public void GPGS_LOGIN_PRE_RESERVATION(Action<bool> loginCallback) =>
        Platform.SignIn.SignIn(SignInService.GooglePlay, answer => loginCallback(answer.Error is null));

    public void GPGS_LogOut() => Platform.SignIn.SignOut(SignInService.GooglePlay);

    public void FacebookSignIn() => AskFacebook(answer =>
    {
        Keep(Login.E_FACEBOOK, answer.UserId, answer.UserId);
        GoOnOrStartOver(answer);
    });

    public void FacebookSignInLink() => AskFacebook(static answer =>
        Link(Login.E_FACEBOOK, linkId: answer.UserId, socialId: answer.UserId, email: answer.UserId));

    public void FaceBookSignOut() => Platform.SignIn.SignOut(SignInService.Facebook);

    static void AskFacebook(Action<SignInAnswer> signedIn) => Platform.SignIn.SignIn(SignInService.Facebook, answer =>
    {
        if (answer.Error is null) signedIn(answer);
        else if (Platform.SignIn.IsSupported(SignInService.Facebook)) Log.Detail($"Signing in with Facebook: {answer.Error}");
        else if (TitleController.Instance is null) Global.SHOW_MESSAGE_1(11981);         // "not supported": in the world the title's line is missing
        else TitleController.Refuse(11981);
    });

    public void AppleSignIn()
    {
        if (!Platform.SignIn.IsSupported(SignInService.Apple))
        {
            TitleController.Refuse(11981);
            return;
        }
        Platform.SignIn.SignIn(SignInService.Apple, static answer =>
        {
            if (answer.Error is not null)
            {
                TitleController.Refuse(11982);
                return;
            }
            Keep(Login.E_APPLE, answer.UserId, SubjectOf(answer.IdentityToken));
            GoOnOrStartOver(answer);
        });
    }

    public void AppleSignInLink() => Platform.SignIn.SignIn(SignInService.Apple, static answer =>
    {
        if (answer.Error is null) Link(Login.E_APPLE, linkId: answer.UserId, socialId: "", SubjectOf(answer.IdentityToken));
        else Global.SHOW_MESSAGE_1("Error");
    });

    /// <summary>The subject of an identity token. Its second part holds the claims; a broken token names nobody.</summary>
    public static string SubjectOf(string identityToken)
    {
        if (identityToken.Split('.') is not [_, var payload, _, ..]) return "";
        try { return JsonSerializer.Deserialize<JWTApple>(Base64Url.DecodeFromChars(payload), claims)?.sub ?? ""; }
        catch (Exception e) when (e is FormatException or JsonException)
        {
            Log.Warning("The identity token of a sign-in with Apple is damaged");
            return "";
        }
    }

    static void Keep(Login kind, string id, string email)
    {
        (Global.mLoginType, Global.SocialID, Global.UserEmailAdress) = (kind, id, email);
        Global.mGuest = false;                                   // else the next login would go in as the guest
    }

    static void Link(Login kind, string linkId, string socialId, string email)
    {
        (Global.mLoginType, Global.SocialID, Global.UserEmailAdress) = (kind, linkId, email);
        if (!S02_NETWORK_OBJECT.Instance.T_LINK(kind, linkId, socialId)) Global.SHOW_MESSAGE_1("Network Send Error");
    }

    static void GoOnOrStartOver(SignInAnswer answer)
    {
        if (answer.UserId == "") StartOver();
        else GoOn();
    }

    static void GoOn() => UIController.Screen<LOGINPanelUI>()?.ChangeStep(0);

    static void StartOver()
    {
        S02_NETWORK_OBJECT.Instance.Close();
        Scenes.Load("M02_LOGIN");
    }
}
