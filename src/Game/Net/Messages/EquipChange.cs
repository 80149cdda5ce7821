namespace Vantor.Game;

/// <summary>Why the player's character wears something else.</summary>
public static class EquipChange
{
    public const int PutOn = 1, TakenOff = 2, Improved = 3, LostAtDeath = 10, ImprovementReset = 12, JewelChanged = 13;
}
