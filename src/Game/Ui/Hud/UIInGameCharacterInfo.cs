namespace Vantor.Game;

/// <summary>Life, mana, level and buffs of the player's own character.</summary>
public sealed partial class UIInGameCharacterInfo : Component
{
    public void SetHP(int currentHp, int maxHp, int deltaHp) { }
    public void SetMP(int currentMp, int maxMp, int deltaMp) { }
    public void SetTribeSymbol() { }
    public void UpdateCharacterBuffInfo() { }
    public void UpdateCharacterInfo() { }
}
