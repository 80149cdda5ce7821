using System.Globalization;

namespace Vantor.Game;

/// <summary>
/// Signs in as somebody and goes straight into the world, by requests alone. Whoever has no character yet gets one. For
/// developers, tests and pictures.
/// </summary>
public sealed class QuickStart : Component
{
    string name = "";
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
        (quick.name, quick.server, quick.tribe, quick.weapon, quick.isWoman) = (name, server, tribe, weapon, isWoman);
        quick.lines = new(lines.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries));
        quick.StartRoutine(quick.Enter());
    }

    IEnumerator<Wait> Enter()
    {
        IAPManager.Instance.Initialize();
        if (server is null) yield return Wait.For(Network.GetLocateInfo_2(static _ => { }));
        var (address, port) = server ?? (Network.mLOCATE_INFO[0].mServerIP, Network.mLOCATE_INFO[0].mServerPort);
        var result = 0;
        yield return Wait.For(Network.Connect_2(address, port, found => result = found));
        Network.T_LOAD(S00_APP_DEF.mVERSION_VALUE, GlobalEnumList.E_LOGIN_TYPE.E_EDITOR, name, "", name);
        LoginAnswer? answer = null;
        yield return Wait.For(Hear<LoginAnswer>(heard => answer = heard));
        if (answer is not { Result: 0 } account)
        {
            GiveUp($"{name} cannot sign in: connection {result}, login {answer?.Result}");
            yield break;
        }

        Preferences.Set(LOGINPanelUI.StoredId, name);            // whoever changes the character signs in again
        Secrets.Set(LOGINPanelUI.StoredPassword, name);
        Preferences.Set(UIGuide.WasRead, 1);                     // no newcomer is in such a hurry
        var global = S01_GLOBAL_OBJECT.Instance;
        (global.mG_ID, global.SelectRealServerNumber) = (account.GameID, 1);
        for (var i = 0; i < account.Avatars.Length; i++) global.mG_AVATAR_INFO[i].Assign(account.Avatars[i]);
        UtilitySetting.CURR_AVATAR_INDEX = Math.Max(0, Array.FindIndex(account.Avatars, static avatar => avatar.mAvatarName != ""));
        if (UtilitySetting.CurrentAvatar.mAvatarName == "")
        {
            Network.T_CREATE_AVATAR(1, name, tribe, isWoman ? 2 : 1, 1, 1, weapon);
            yield return Wait.For(Hear<CreateAvatarAnswer>(static answer => UtilitySetting.CurrentAvatar.Assign(answer.Avatar)));
            if (UtilitySetting.CurrentAvatar.mAvatarName == "")
            {
                GiveUp($"No character can be called \"{name}\"");
                yield break;
            }
        }

        Network.T_ZONE_1(UtilitySetting.CURR_AVATAR_INDEX + 1, 0, 0);
        yield return Wait.For(Hear<ZoneMoveAnswer>(static answer =>
        {
            var global = S01_GLOBAL_OBJECT.Instance;
            (global.mZONE_NUMBER, global.mZONE_IP, global.mZONE_PORT) = (answer.Zone, answer.Address, answer.Port);
            global.mZONE_DATA = S03_DATA_OBJECT.Instance.GetZoneData(answer.Zone);
        }));
        var world = AssetLoad.PrepareWorld(S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER);
        yield return Wait.For(S10_LOADING_LOGIC.LoadMotions(static _ => { }));
        S10_LOADING_LOGIC.setItemAtlas();
        foreach (var part in world) yield return Wait.For(part);
        Scenes.Load("M07_GAME_PLAY");
        yield return Wait.Until(static () => InGameManager.Instance?.Players[0] is { mValidState: true });
        while (lines.TryPeek(out var line))
        {
            var pause = float.TryParse(line, CultureInfo.InvariantCulture, out var seconds) ? Wait.Seconds(seconds) : Wait.Frame;
            if (seconds > 0 || Network.T_CHAT(ChatType.Nearby, line, "")) lines.Dequeue();
            yield return pause;
        }
        Object.Destroy();
    }

    /// <summary>Ends a start that came to nothing: films and presses wait for its end.</summary>
    void GiveUp(string reason)
    {
        Log.Warning(reason);
        Object.Destroy();
    }

    /// <summary>Waits for one reply, besides whoever handles it.</summary>
    static IEnumerator<Wait> Hear<T>(Action<T> take) where T : struct, IReply
    {
        var isThere = false;
        Network.Arrived = (number, content) =>
        {
            if (number != T.Declaration.Opcode) return;
            var packet = new PacketReader(content, Encodings.Korean);
            packet.Take(8);                                      // its length and number
            var answer = new T();
            answer.Initialize();
            answer.Read(ref packet);
            take(answer);
            isThere = true;
        };
        yield return Wait.Until(() => isThere || Network.mSocket is null);
        Network.Arrived = null;
    }
}
