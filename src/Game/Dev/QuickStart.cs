using System.Globalization;

namespace Vantor.Game;

/// <summary>
/// Signs in as somebody and goes straight into the world, by requests alone. Whoever has no character yet gets one. Where that
/// fails, the player reads why and signs in by hand. For developers, tests and pictures.
/// </summary>
public sealed class QuickStart : Component
{
    string name = "", password = "", obstacle = "";
    (string Address, int Port)? server;
    Queue<string> lines = [];
    int tribe, weapon;
    bool isWoman;

    /// <param name="name">Account, password and character.</param>
    /// <param name="lines">What the character says once he is there, separated by semicolons. A number is a pause, in seconds.</param>
    /// <param name="tribe">That of a new character.</param>
    /// <param name="weapon">That of a new character, from 1 to 3.</param>
    /// <param name="isWoman">Whether a new character is one.</param>
    /// <param name="server">The login server; without one, the first that the locate server names.</param>
    public static void Begin(string name, string lines = "", (string Address, int Port)? server = null, int tribe = 1,
        int weapon = 1, bool isWoman = false)
    {
        var start = new SceneObject("QuickStart");
        start.KeepAcrossScenes();
        var quick = start.Add<QuickStart>();
        (quick.name, quick.password, quick.server) = (name, name, server);
        (quick.tribe, quick.weapon, quick.isWoman) = (tribe, weapon, isWoman);
        quick.lines = new(lines.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries));
        quick.StartRoutine(quick.Enter());
    }

    IEnumerator<Wait> Enter()
    {
        IAPManager.Instance.Initialize();
        Func<IEnumerator<Wait>>[] way = [FindServer, SignIn, TakeCharacter, FindZone];
        foreach (var step in way)
        {
            yield return Wait.For(step());
            if (obstacle == "") continue;
            yield return Wait.For(LeaveToPlayer());
            Object.Destroy();
            yield break;
        }
        yield return Wait.For(OpenWorld());
        yield return Wait.For(Speak());
        Object.Destroy();
    }

    IEnumerator<Wait> FindServer()
    {
        if (server is not null) yield break;
        var result = LocateAnswer.Success;
        yield return Wait.For(Network.GetLocateInfo_2(answer => result = answer));
        if (result != LocateAnswer.Success) obstacle = LOGINPanelUI.MessageOf(result);
        server = (Network.mLOCATE_INFO[0].mServerIP, Network.mLOCATE_INFO[0].mServerPort);
    }

    IEnumerator<Wait> SignIn()
    {
        var (address, port) = server!.Value;
        yield return Wait.For(Network.Connect_2(address, port, static _ => { }));
        Network.T_LOAD(S00_APP_DEF.mVERSION_VALUE, GlobalEnumList.E_LOGIN_TYPE.E_EDITOR, name, "", password);
        yield return Wait.For(Hear<LoginAnswer>(Take));
    }

    void Take(LoginAnswer account)
    {
        const int wrongPassword = 3;
        if (account.Result != 0)
        {
            if (account.Result == wrongPassword) password = "";              // only the player knows it
            obstacle = TITLEPanelUI.RefusalOf(account.Result, account.Account.mBlockInfo);
            return;
        }
        Remember();                                              // whoever changes the character signs in again
        Preferences.Set(UIGuide.WasRead, 1);                     // no newcomer is in such a hurry
        var global = S01_GLOBAL_OBJECT.Instance;
        (global.mG_ID, global.SelectRealServerNumber) = (account.GameID, 1);
        for (var i = 0; i < account.Avatars.Length; i++) global.mG_AVATAR_INFO[i].Assign(account.Avatars[i]);
        UtilitySetting.CURR_AVATAR_INDEX = Math.Max(0, Array.FindIndex(account.Avatars, static avatar => avatar.mAvatarName != ""));
    }

    IEnumerator<Wait> TakeCharacter()
    {
        if (UtilitySetting.CurrentAvatar.mAvatarName != "") yield break;
        Network.T_CREATE_AVATAR(1, name, tribe, isWoman ? 2 : 1, 1, 1, weapon);
        yield return Wait.For(Hear<CreateAvatarAnswer>(made =>
        {
            if (made.Result == 0) UtilitySetting.CurrentAvatar.Assign(made.Avatar);
            else obstacle = CHARCREATEPanelUI.RefusalOf(made.Result);
        }));
    }

    IEnumerator<Wait> FindZone()
    {
        Network.T_ZONE_1(UtilitySetting.CURR_AVATAR_INDEX + 1, 0, 0);
        yield return Wait.For(Hear<ZoneMoveAnswer>(way =>
        {
            if (way.Result != 0) obstacle = VynStringTable.Get(100537);                  // "the way into the world is closed"
            var global = S01_GLOBAL_OBJECT.Instance;
            (global.mZONE_NUMBER, global.mZONE_IP, global.mZONE_PORT) = (way.Zone, way.Address, way.Port);
            global.mZONE_DATA = S03_DATA_OBJECT.Instance.GetZoneData(way.Zone);
        }));
    }

    /// <summary>Opens the form to sign in, with the name in it, and says there what was in the way.</summary>
    IEnumerator<Wait> LeaveToPlayer()
    {
        Log.Warning($"{name} cannot enter the world at once: {obstacle}");
        var hasOwnPassword = Preferences.GetText(LOGINPanelUI.StoredId) == name && Secrets.Get(LOGINPanelUI.StoredPassword) != name;
        if (!hasOwnPassword) Remember();
        Scenes.Load("M02_LOGIN");
        yield return Wait.Until(static () => IsAtTitle);
        TitleController.Refuse(obstacle);
    }

    /// <summary>Fills the form to sign in, whenever it is shown.</summary>
    void Remember()
    {
        Preferences.Set(LOGINPanelUI.StoredId, name);
        Secrets.Set(LOGINPanelUI.StoredPassword, password);
    }

    static IEnumerator<Wait> OpenWorld()
    {
        var world = AssetLoad.PrepareWorld(S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER);
        yield return Wait.For(S10_LOADING_LOGIC.LoadMotions(static _ => { }));
        S10_LOADING_LOGIC.setItemAtlas();
        foreach (var part in world) yield return Wait.For(part);
        Scenes.Load("M07_GAME_PLAY");
        yield return Wait.Frame;                                 // until then, a title may still be there
        yield return Wait.Until(static () => IsAtTitle || InGameManager.Instance?.Players[0] is { mValidState: true });
    }

    /// <summary>Whether the player is where all that fails in the world leads back to.</summary>
    static bool IsAtTitle => TitleController.Instance is not null;

    IEnumerator<Wait> Speak()
    {
        while (!IsAtTitle && lines.TryPeek(out var line))
        {
            var pause = float.TryParse(line, CultureInfo.InvariantCulture, out var seconds) ? Wait.Seconds(seconds) : Wait.Frame;
            if (seconds > 0 || Network.T_CHAT(ChatType.Nearby, line, "")) lines.Dequeue();
            yield return pause;
        }
    }

    /// <summary>Waits for one reply, besides whoever handles it, until the line breaks or the server has been silent for too long.</summary>
    IEnumerator<Wait> Hear<T>(Action<T> take) where T : struct, IReply
    {
        T? heard = null;
        Network.Arrived = (number, content) =>
        {
            if (number != T.Declaration.Opcode) return;
            var packet = new PacketReader(content, Encodings.Korean);
            packet.Take(8);                                      // its length and number
            var answer = new T();
            answer.Initialize();
            answer.Read(ref packet);
            heard = answer;
        };
        yield return Wait.Until(() => heard is not null || Network.mSocket is null || !Network.mWaitForPacketResult);
        Network.Arrived = null;
        if (heard is { } reply) take(reply);
        else obstacle = VynStringTable.Get(100012);              // "the connection failed"
    }
}
