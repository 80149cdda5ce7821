namespace Vantor.Game;

/// <summary>Nobody flies all the time: after a long jump, the next one has to wait.</summary>
public sealed partial class InGameManager
{
    public bool isCoolTimeLJump;

    /// <summary>Seconds until the next long jump.</summary>
    public float LJumpCoolTime;

    public void OnLJumpCoolTime(int clientIndex)
    {
        if (clientIndex != 0 || isCoolTimeLJump) return;
        (isCoolTimeLJump, LJumpCoolTime) = (true, UtilitySetting.LJUMP_COOLTIME);
        TellLongJump();
    }

    /// <summary>Counts down to the next long jump: here and not on the button, which stands still while a page covers it.</summary>
    void CountLongJump()
    {
        if (!isCoolTimeLJump) return;
        LJumpCoolTime -= Clock.FrameTime;
        isCoolTimeLJump = LJumpCoolTime > 0;
        TellLongJump();
    }

    void TellLongJump() => BroadCastMessenger<bool, float>.Broadcast(BCMsgID.UI_ONOFF_LJUMPCOOLTIME, isCoolTimeLJump, LJumpCoolTime);
}
