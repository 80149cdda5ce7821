namespace Vantor.Game;

/// <summary>After each boss of the high raid: who he was, and what he leaves.</summary>
public sealed partial class UIRaidStepClearNoticePopup : Component
{
    public void SetStep(int step) { }
}
