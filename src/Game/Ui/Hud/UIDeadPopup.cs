namespace Vantor.Game;

/// <summary>Covers the world while the player's character is dead, and offers ways back to life.</summary>
public sealed partial class UIDeadPopup : Component
{
    public void initialize() => Object.Hide();

    /// <param name="count">Seconds until the character may be revived.</param>
    public void SetActiveDeadCommonPopup(int mExperiencePenalty, int outlawPoint, IReadOnlyList<ITEM_FACTOR> loseItems, int count) => Object.Show();
}
