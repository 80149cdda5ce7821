namespace Vantor.Game;

/// <summary>A game server as the locate server lists it.</summary>
[Record]
public partial struct LOCATE_INFO
{
    [Reset] public int mActiveState;
    public int mServerNumber;
    [Text(16)] public string mServerIP;
    public int mServerPort;
    public int mPlayerLimitNum;
    public int mPlayerPresentNum;
}
