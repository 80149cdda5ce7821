namespace Vantor.Game;

/// <summary>Nobody flies all the time: after a long jump, the next one has to wait.</summary>
public sealed partial class InGameManager
{
    public bool isCoolTimeLJump;

    /// <summary>Seconds that are left. The button counts them down.</summary>
    public float LJumpCoolTime;

    public void OnLJumpCoolTime(int clientIndex)
    {
        if (clientIndex != 0 || isCoolTimeLJump) return;
        (isCoolTimeLJump, LJumpCoolTime) = (true, UtilitySetting.LJUMP_COOLTIME);
        BroadCastMessenger<bool, float>.Broadcast(BCMsgID.UI_ONOFF_LJUMPCOOLTIME, true, LJumpCoolTime);
    }
}
