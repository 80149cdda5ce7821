namespace Vantor.Game;

/// <summary>Which servers there are, and how each is doing.</summary>
public sealed partial class TITLEPanelUI
{
    const int Closed = 1, Open = 2, New = 3;                     // of a server, as the locate server tells
    const int HiddenServers = 1000001;                           // the content switch that lists them
    const float Busy = 0.3f, Full = 0.7f;                        // shares of the players that fit

    static SERVER_INFO[] ListServers()
    {
        var network = S02_NETWORK_OBJECT.Instance;
        var hidden = S03_DATA_OBJECT.Instance.GET_CONTENTS_DATA(HiddenServers).mScales ?? [];
        var found = network.mLOCATE_INFO.Take(network.mTOTAL_LOCATE_INFO_NUM)
            .Where(server => server.mActiveState != 0 && !hidden.Contains(server.mServerNumber))
            .ToArray();
        var servers = Array.ConvertAll(found, static server => new SERVER_INFO
        {
            mServerNumber = server.mServerNumber,
            mServerIP = server.mServerIP,
            mServerPort = server.mServerPort,
            mServerState = StateOf(server),
            mServerName = S03_DATA_OBJECT.Instance.GET_SERVER_NAME(server.mServerNumber),
        });
        if (servers.Length == 0) return servers;

        var emptiest = Enumerable.Range(0, servers.Length)
            .Where(i => servers[i].mServerState != Closed)
            .OrderBy(i => found[i].mPlayerPresentNum)
            .FirstOrDefault();
        servers[emptiest].mServerRecomand = 1;
        return servers;
    }

    /// <summary>The state of a server: 0 unknown, 1 closed, 2 to 4 open with room, busy or full, 5 to 7 the same for a new server.</summary>
    static int StateOf(in LOCATE_INFO server)
    {
        var load = (float)server.mPlayerPresentNum / server.mPlayerLimitNum;
        var band = load >= Full ? 2 : load >= Busy ? 1 : 0;
        return server.mActiveState switch { Closed => 1, Open => 2 + band, New => 5 + band, _ => 0 };
    }

    /// <summary>Red that is bright enough for the dark plate.</summary>
    static readonly Color red = Color.FromBytes(255, 120, 103);

    /// <summary>Writes how a server is doing, in its colour.</summary>
    public void SetServerStateLabel(Label? label, int state)
    {
        var (text, color) = state switch
        {
            1 => (100022, Color.Grey),                           // "closed"
            2 => (100023, Color.Green),                          // "room"
            3 => (100024, Color.Yellow),                         // "busy"
            4 => (100025, red),                                  // "full"
            5 => (100026, Color.Green),                          // "new"
            6 => (100026, Color.Yellow),
            7 => (100026, red),
            _ => (0, red),
        };
        UtilitySetting.SET_LABEL(label, text == 0 ? "" : VynStringTable.Get(text), color);
    }
}
