namespace Vantor.Game;

/// <summary>How far the quest is that makes a vagabond.</summary>
public sealed partial class UIDeclareQuestInfo : Component
{
    public void Reset() { }
    public void CheckVagabondQuestUpdate(int tWorkSort) { }
}
