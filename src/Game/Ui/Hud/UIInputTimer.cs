namespace Vantor.Game;

/// <summary>Sends away who does nothing for too long in a war or a raid.</summary>
public sealed partial class UIInputTimer : Component
{
    public void StopInputTimer() { }
    public void PauseInputTimer() { }
    public void ResumeInputTimer() { }
}
