namespace Vantor.Game;

/// <summary>A game server as the title screen lists it.</summary>
public struct SERVER_INFO
{
    public int mServerNumber;
    public string mServerIP;
    public int mServerPort;
    public int mServerState;
    public string mServerName;
    public int mServerRecomand;                  // 1: the one to choose

    public void Initialize()
    {
        mServerNumber = 0;
        mServerIP = mServerName = "";
    }
}
