namespace Vantor.Game;

/// <summary>How far the character is on the way to its next level.</summary>
public partial class UIInGameExp : Component
{
    public void UpdateExpData() { }
}
