namespace Vantor.Game;

/// <summary>The quest that the character has, at the left edge.</summary>
public sealed partial class UIQuestInfo : Component
{
    public void UpdateData(int tWorkSort) { }
}
