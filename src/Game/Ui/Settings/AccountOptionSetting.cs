using System.Text;
using static Vantor.Game.S14_CONTENTS_KEY;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Who plays, in which language, and the way to everything around the game.</summary>
public sealed class AccountOptionSetting : UIObjContents
{
    /// <summary>Letters that the server's field for a coupon's code holds.</summary>
    const int LongestCoupon = 23;

    static readonly Color yellow = Color.FromBytes(255, 235, 4);

    /// <summary>The switches that open a language, in the order of the rows.</summary>
    static readonly int[] languageFeatures = [CONTENTS_KEY_16, CONTENTS_KEY_17, CONTENTS_KEY_18, CONTENTS_KEY_28, CONTENTS_KEY_29];

    public Label? CharacterNameValueLabel, UserMemeberNumberValueLabel, UserAccountValueLabel, VersionInfoValueLabel;

    /// <summary>The button that links an account, for guests, who alone can do so.</summary>
    public SceneObject? AccountLinkButtonObj;

    public SceneObject? cupponFieldObj;
    public TextInput? CupponInput;
    public Grid? languageGrid, btnsGrid;
    public UILanguageCheckBox?[] LanguageCheckBoxs = [];

    /// <summary>The picture that tells for whom the game is made.</summary>
    public SceneObject? GradeInfoImg;

    UIAccountLinkPopup? accountLink;

    static GameSettings Settings => S00_APP_DEF.Settings;

    public override void InitializeContents()
    {
        initialize();
        base.InitializeContents();
    }

    protected override void Enabled() => Listen(BCMsgID.SERVER_SOCIAL_LINK_FINISH, initialize);

    public override void Reset(int type)
    {
        initialize();
        base.Reset(type);
    }

    void initialize()
    {
        SET_LABEL(CharacterNameValueLabel, Label.Escape(CurrentAvatar.mAvatarName), yellow);
        SET_LABEL(UserMemeberNumberValueLabel, Global.UserEmailAdress is { Length: > 0 } number ? Label.Escape(number) : "–", yellow);
        SET_LABEL(UserAccountValueLabel, Label.Escape(AccountText), yellow);
        SET_LABEL(VersionInfoValueLabel, Global.ClientVersion ?? App.Version, yellow);
        SET_ACTIVE_GAMEOBJECT(true, cupponFieldObj);
        SET_ACTIVE_GAMEOBJECT(Global.mGuest, AccountLinkButtonObj);
        for (var i = 0; i < LanguageCheckBoxs.Length; i++)
        {
            LanguageCheckBoxs[i]?.UpdateUI(OptionData.Instance.OptionSetting.Language);
            var isOffered = i < languageFeatures.Length && S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(languageFeatures[i]);
            SET_ACTIVE_GAMEOBJECT(isOffered, LanguageCheckBoxs[i]);
        }
        languageGrid?.Arrange();
        SET_ACTIVE_GAMEOBJECT(false, GradeInfoImg);
        btnsGrid?.Arrange();
    }

    /// <summary>
    /// The account as the player reads it. A guest signs in with nothing else, so whoever reads all of it could take his characters.
    /// </summary>
    static string AccountText => Global switch
    {
        { mGuest: true, SocialID: { Length: > 4 } key } => $"…{key[^4..]}",
        { SocialID: { Length: > 0 } id } => id,
        _ => Preferences.GetText(LOGINPanelUI.StoredId),
    };

    // ---- leaving ----

    public void OnClickLogout()
    {
        UIController.Instance?.SetActiveQAPopup(QA_POPUP_TYPE.LOG_OUT, "", UserLogout, OnClick_LogoutCancel);
        Click();
    }

    public void OnClick_LogoutCancel() => UIController.Instance?.ClearPopup();

    /// <summary>Signs out. The connection is closed on purpose, so nobody hears of a lost one.</summary>
    public void UserLogout()
    {
        S02_NETWORK_OBJECT.Instance.Close();
        if (Global.mLoginType == GlobalEnumList.E_LOGIN_TYPE.E_GOOGLE) GoogleLogOut();
        else if (Global.mLoginType == GlobalEnumList.E_LOGIN_TYPE.E_FACEBOOK) SocialManager.Instance.FaceBookSignOut();
        Global.STOP_BGM_SOUND();
        UIInGame.Instance?.OnClickLogOut();
    }

    public static void GoogleLogOut() => SocialManager.Instance.GPGS_LogOut();

    // ---- coupons and accounts ----

    public void OnClickCupponInputConfirm()
    {
        if (CupponInput?.Value is { Length: > 0 } code && Encoding.UTF8.GetByteCount(code) <= LongestCoupon)
            S02_NETWORK_OBJECT.Instance.T_COUPON(code);
    }

    public void OnClickAccountLinkButton()
    {
        if (!accountLink.Exists()) accountLink = UIController.Create<UIAccountLinkPopup>("UIAccountLinkPopup");      // its cross destroys it
        accountLink?.Init();
        accountLink?.Object.Show();
    }

    public void OnClickUnpaidItemRequest() => S02_NETWORK_OBJECT.Instance.T_BUY_GOLD_MONEY_FOR_MYCARD_UNPAID();

    // ---- pages ----

    public void OnClickGradeInfo() => GradeInfoImg?.Show();
    public void OnCloseGradeInfo() => GradeInfoImg?.Hide();
    public void OnClickProbabilityInfo() => CreateWebView(Settings.ChancesPage);
    public void OnClickOpenCafe() => CreateWebView(Settings.CommunityPage);
    public void OnClickManagePolicy() => CreateWebView(Settings.ConductPage);
    public void OnClickEventPolicy() => CreateWebView(Settings.EventsPage);
    public void OnClickTermsConditions() => CreateWebView(Settings.TermsPage);
    public void OnClickPersnalInfoRemedy() => CreateWebView(Settings.RemedyPage);
    public void OnClickOpenServiceCenter() => WebView.OpenHelpDesk();

    public static void CreateWebView(string address) => WebViewBG.Open(address, UIController.Instance?.Object);

    public void OnClickQuestionRequest() => Click();

    /// <summary>Does nothing: the number cannot be copied yet.</summary>
    public void OnClickMemberNumberCopy() { }

    static void Click() => Global.Click();
}
