/*
 * Counts the idle time in a tribe war or raid zone, warns through the last 30 seconds, then asks
 * the server to move the player to his home town. StartInputTimer arms it, and ResumeInputTimer
 * restarts the count only while it is armed. PauseInputTimer ends the count but leaves it armed;
 * StopInputTimer disarms it too.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Sends away who does nothing for too long in a war or a raid.</summary>
public sealed partial class UIInputTimer : Component
{
    const int LastSeconds = 30;
    static readonly int[] warnings = [LastSeconds, 20, 10, 5, 4, 3, 2, 1, 0];

    bool m_bActivate;
    Routine? m_InputTimer;

    public void StartInputTimer()
    {
        if (!Global.CheckTribeWarZone() && !IsRaidZone(Global.mZONE_NUMBER)) return;
        m_bActivate = true;
        ResumeInputTimer();
    }

    /// <summary>Begins the time anew, as the player did something.</summary>
    public void ResumeInputTimer()
    {
        if (!m_bActivate) return;
        PauseInputTimer();
        // No count runs during a move touch, so a later call must begin it again.
        if (UIInGame.Instance?.MoveControl is { mMOVE_TOUCH_STATE: true }) return;
        if (Global.CheckTribeWarZone()) m_InputTimer = StartRoutine(CountDown(60, 12084));
        else if (IsRaidZone(Global.mZONE_NUMBER)) m_InputTimer = StartRoutine(CountDown(300, 12088));
    }

    public void PauseInputTimer()
    {
        StopRoutine(m_InputTimer);
        m_InputTimer = null;
    }

    public void StopInputTimer()
    {
        m_bActivate = false;
        PauseInputTimer();
    }

    IEnumerator<Wait> CountDown(int seconds, [TextId] int warning)
    {
        yield return Wait.Seconds(seconds - LastSeconds);
        for (var i = 0; i < warnings.Length - 1; i++)
        {
            Global.SHOW_MESSAGE_1(warning, warnings[i]);
            // Waits for the gap to the next entry: 10 seconds from 30 to 20. The closing 0 only
            // ends the last wait.
            yield return Wait.Seconds(warnings[i] - warnings[i + 1]);
        }
        m_InputTimer = null;
        S02_NETWORK_OBJECT.Instance.T_ZONE_1(ZoneMove.ByItself, GetHomeTownZoneNumber(), 0);
    }
}
