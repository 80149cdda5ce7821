/*
 * Connects to the chosen server, logs in and leads on to the characters. OnServerConnect starts
 * the routine Connect, which opens the connection, begins the wait for an answer and sends the
 * login. That wait ends in EndWaiting, whether R_LOAD_OK brings the answer, the time runs out,
 * Step finds the socket gone or SendLogin lacks an identity to send. After a good answer the
 * avatars are copied to the global object, and ChooseCharacter picks the next step from them.
 */
using System.Globalization;
using Login = Vantor.Game.GlobalEnumList.E_LOGIN_TYPE;
using TitleStep = Vantor.Game.UtilitySetting.E_TITLESCENE_UI_TYPE;

namespace Vantor.Game;

/// <summary>The way from the chosen server to its characters.</summary>
public sealed partial class TITLEPanelUI
{
    /// <summary>
    /// Counted from the sending of the login, not from the start of connecting. When it runs out
    /// only the button and the display are released; the connection is not closed here.
    /// </summary>
    const float SecondsForAnswer = 3;

    bool waitConnectResult;                                      // a login was asked for a moment ago
    Routine? connecting;                                         // an answer that came late hides the panel and so ends it

    public void OnServerConnect()
    {
        // Covers the time while the connection is being made; waitConnectResult covers the time
        // after it, until the answer.
        if (connecting is { IsRunning: true }) return;
        // A negative index has to be caught here, since currentSelectServerIndex turns it into 0
        // and the first server would be taken. With an empty list even place 0 does not exist.
        if (serverIndex < 0 || ServerInfos.Length == 0) Log.Warning($"There is no server {serverIndex} to connect to");
        else if (ServerInfos[currentSelectServerIndex].mServerState == Closed) TitleController.Refuse(10382);      // "closed for maintenance"
        else if (waitConnectResult) TitleController.Refuse(12047);                                                 // "a moment, please"
        else connecting = StartRoutine(Connect(ServerInfos[currentSelectServerIndex]));
    }

    IEnumerator<Wait> Connect(SERVER_INFO server)
    {
        connectBtnCollider?.IsEnabled = false;
        Global.SelectRealServerNumber = server.mServerNumber;
        ShowWaiting(true);
        var result = 0;
        yield return Wait.For(S02_NETWORK_OBJECT.Instance.Connect_2(server.mServerIP, server.mServerPort, answer => result = answer));
        if (result == 0)
        {
            // The flag and the timer come before SendLogin, which may itself call EndWaiting when
            // the identity is incomplete. In the other order that wait would begin after it was
            // ended and block the button until the timer ran out.
            waitConnectResult = true;
            CallAfter(SecondsForAnswer, EndWaiting);
            SendLogin();
            yield break;
        }
        TitleController.Refuse(result == 1 ? 100011 : 100012);                           // "cannot be found", "the connection failed"
        S02_NETWORK_OBJECT.Instance.Close();
        EndWaiting();
    }

    /// <summary>Lets the player try again, also when no answer came.</summary>
    void EndWaiting()
    {
        // Otherwise the timer of a login already answered could cut short the wait of the next
        // one.
        CancelCalls(EndWaiting);
        waitConnectResult = false;
        connectBtnCollider?.IsEnabled = true;
        ShowWaiting(false);
    }

    /// <summary>Watches the connection: nobody else minds one that is lost here.</summary>
    protected override void Step()
    {
        // Looks at the socket only between the sending of a login and the end of its wait; while
        // Connect is still at work the flag is false and a missing socket means nothing.
        if (!waitConnectResult || S02_NETWORK_OBJECT.Instance.mSocket is not null) return;
        S02_NETWORK_OBJECT.Instance.mNetworkErrorState = false;
        EndWaiting();
        TitleController.Refuse(100012);                                                  // "the connection failed"
    }

    static void ShowWaiting(bool isWaiting) => UIController.Instance?.SetActiveServerLoadingSequence(isWaiting);

    /// <summary>Tells the server who plays. What it takes depends on how the player signed in.</summary>
    void SendLogin()
    {
        var network = S02_NETWORK_OBJECT.Instance;
        var (id, email) = (Global.SocialID ?? "", Global.UserEmailAdress ?? "");
        var servicePassword = S00_APP_DEF.Settings.ServicePassword;
        // The order decides: this case wins over any account, and a guest is asked for before the
        // login type is looked at. Here the stored name and password of the form are sent.
        if (Global.mPRESENT_DEVICE_STATE != 1 || !S00_APP_DEF.SOCIAL_LOGIN_CHECK)
            Send(Login.E_EDITOR, Preferences.GetText(LOGINPanelUI.StoredId), "", Secrets.Get(LOGINPanelUI.StoredPassword));
        else if (Global.mGuest) Send(Login.E_GUEST, Preferences.GetText(PlatformLogin.StoredGuest), "", servicePassword);
        else if (Global.mLoginType is Login.E_GOOGLE or Login.E_FACEBOOK && id != "" && email != "")
            Send(Global.mLoginType, email, id, servicePassword);
        else if (Global.mLoginType == Login.E_APPLE && id != "") Send(Login.E_APPLE, email, "", servicePassword);
        else if (Global.mLoginType is Login.E_GOOGLE or Login.E_APPLE or Login.E_FACEBOOK)
        {
            EndWaiting();
            TitleController.Refuse(11986);                                               // "sign in again"
            TitleController.Instance?.ChangeTitleStep(TitleStep.LOGIN);
        }

        void Send(Login kind, string account, string socialId, string password)
        {
            // Makes the global type agree with what is sent, also for the form and the guest,
            // whose cases are chosen without it.
            Global.mLoginType = kind;
            network.T_LOAD(S00_APP_DEF.mVERSION_VALUE, kind, account, socialId, password);
        }
    }

    /// <summary>The server's answer to the login. The records belong to the network and are copied.</summary>
    public void R_LOAD_OK(
        int result, int tBlockInfo, string tG_ID, G_AVATAR_INFO[] tG_AVATAR_INFO,
        int tLimitTotalCreateState, int tLimiTribe1CreateState, int tLimiTribe2CreateState, int tLimiTribe3CreateState)
    {
        // Comes before the socket is closed below: with the flag still set, Step would take the
        // missing socket for a lost connection and write its own text over the refusal.
        EndWaiting();
        if (result != 0)
        {
            TitleController.Refuse(RefusalOf(result, tBlockInfo));
            S02_NETWORK_OBJECT.Instance.Close();
            return;
        }
        Global.mG_ID = tG_ID;
        // Runs over the length of the global array, so the answer must bring at least as many
        // records.
        for (var i = 0; i < Global.mG_AVATAR_INFO.Length; i++) Global.mG_AVATAR_INFO[i].Assign(tG_AVATAR_INFO[i]);
        Global.LimitTotalCreateState = tLimitTotalCreateState;
        (Global.LimiTribe1_CreateState, Global.LimiTribe2_CreateState, Global.LimiTribe3_CreateState) =
            (tLimiTribe1CreateState, tLimiTribe2CreateState, tLimiTribe3CreateState);
        UtilitySetting.USE_HOSIN_SKILL_DELAY_T_INITIATE = false;
        UtilitySetting.DELTA_HOSIN_USE_T = UtilitySetting.HOSIN_UI_AMOUNT = 0;
        ReportReturn();
        ChooseCharacter();
    }

    /// <summary>
    /// Goes to the selection when any slot has a name, otherwise to the creation if the server
    /// still takes characters.
    /// </summary>
    static void ChooseCharacter()
    {
        var slots = Global.mG_AVATAR_INFO;
        if (Array.FindIndex(slots, IsFilled) is >= 0 and var first)
        {
            var saved = Math.Max(UtilitySetting.GetSavedAvatarSlot(), 1);
            // Saved slots count from 1, array places from 0. If slot 3 was saved but is empty now
            // and the first filled place is 0, slot 1 becomes the current one.
            UtilitySetting.SetCurrAvatarSlot(saved <= slots.Length && IsFilled(slots[saved - 1]) ? saved : first + 1);
            TitleController.Instance?.ChangeTitleStep(TitleStep.CHAR_SELECT);
            return;
        }
        // The total limit alone is enough to refuse, whereas the tribes' limits refuse only when
        // all three are 1; with one tribe open the creation is still shown.
        if (Global.LimitTotalCreateState == 1
            || (Global.LimiTribe1_CreateState, Global.LimiTribe2_CreateState, Global.LimiTribe3_CreateState) == (1, 1, 1))
        {
            TitleController.Refuse(10384);                                               // "takes no new characters"
            S02_NETWORK_OBJECT.Instance.Close();
            return;
        }
        UtilitySetting.SetCurrAvatarSlot(1);
        TitleController.Instance?.ChangeTitleStep(TitleStep.CHAR_CREATE);

        static bool IsFilled(G_AVATAR_INFO avatar) => avatar.mAvatarName != "";
    }

    /// <summary>
    /// Results 1 to 7 lie in a row, so 3 gives text 100033. Only 8 uses the time, and a number
    /// without a case, such as 11, gets the general text for a failed connection.
    /// </summary>
    internal static string RefusalOf(int result, int blockedUntil) => result switch
    {
        >= 1 and <= 7 => VynStringTable.Get(100030 + result),
        8 => BlockedUntil(blockedUntil),
        9 => VynStringTable.Get(100039),
        10 => VynStringTable.Get(100040),
        12 => VynStringTable.Get(100041),
        13 => VynStringTable.Get(12225),
        _ => VynStringTable.Get(100012),
    };

    /// <param name="time">Eight digits: year, month, day and hour, two each. Anything else is left out.</param>
    static string BlockedUntil(int time)
    {
        var blocked = VynStringTable.Get(10385);
        if (time is < 1_00_00_00 or > 99_99_99_99) return blocked;
        // Whole divisions cut the pairs out: 25031407 gives 2025, 3, 14 and 7 + 1 = 8, so the hour
        // shown is one above the stored one.
        return blocked + VynStringTable.Get(100038, time / 1_00_00_00 + 2000, time / 1_00_00 % 100, time / 100 % 100, time % 100 + 1);
    }

    /// <summary>Counts who comes back some days after making the first character.</summary>
    static void ReportReturn()
    {
        // The stored text needs at least three parts between underscores, the third a whole
        // number; otherwise nothing is counted.
        if (Preferences.GetText("FIRST_CONNECT_DAYTIME").Split('_') is not [_, _, var text, ..]
            || !int.TryParse(text, CultureInfo.InvariantCulture, out var day)) return;
        // The first day counts as day one: a stored 10 and today's 12 differ by 2 and give DAY_3.
        // Differences without a case, such as 3, report nothing.
        var happening = (Clock.Local.Day - day) switch { 1 => "DAY_2", 2 => "DAY_3", 4 => "DAY_5", 6 => "DAY_7", _ => null };
        if (happening is not null) Global.SetFirebaseLogEvent(3, happening);
    }
}
