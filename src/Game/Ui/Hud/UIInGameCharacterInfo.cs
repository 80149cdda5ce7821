namespace Vantor.Game;

/// <summary>Life, mana, level and buffs of the player's own character.</summary>
public sealed partial class UIInGameCharacterInfo : Component
{
    public void SetTribeSymbol() { }
    public void UpdateCharacterBuffInfo() { }
}
