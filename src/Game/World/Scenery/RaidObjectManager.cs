namespace Vantor.Game;

/// <summary>Behind one door the fighters wait for the raid to begin, behind the other for its second part.</summary>
public sealed class RaidObjectManager : ZoneObjectManager
{
    public ClipPlayer? AnimDoor, AnimDoor_2;

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_START_RAIDE, Server_RaidStart);
        Listen(BCMsgID.SERVER_START_RAIDE_2, Server_RaidStart_2);
    }

    public void Server_RaidStart() => AnimDoor?.Play();

    public void Server_RaidStart_2() => AnimDoor_2?.Play();
}
